/*
 * Draws the strip at the bottom of a card: the state's icon, up to four indicators and a way to
 * act. What stands at the end depends first on whether the card can be answered, then on whether
 * the card takes the tap itself, and last on where the footer leads. The history card bypasses all
 * of this with a fixed row of its own.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CardFooter, CardState, outsideLinkOf } from './dashboard-card';
import {
  DashboardCardActionButton,
  DashboardCardActionLink,
  DashboardCardActionRoute,
} from './dashboard-card-actions';

/**
 * NOT_ANSWERABLE and CONSULT have no entry, so their footers begin without an icon.
 */
const STATE_ICONS: Readonly<Partial<Record<CardState, string>>> = {
  ANSWERED: 'done',
  NOT_ANSWERED_WITH_WARNING: 'warning',
  WARNING: 'warning',
  NOT_ANSWERED_NO_WARNING: 'access_alarm',
};

@Component({
  selector: 'app-dashboard-card-footer',
  imports: [
    DashboardCardActionButton,
    DashboardCardActionLink,
    DashboardCardActionRoute,
    Icon,
    NgTemplateOutlet,
    TranslatePipe,
  ],
  host: {
    class: 'block',
    '[class]': 'footer().footerColor ? "on-brand text-white" : "border-t border-(--app-line)"',
    '[style.background-color]': 'footer().footerColor',
  },
  template: `
    @let footer = this.footer();
    @if (operationHistoryTemplate()) {
      <ng-template #history>
        <app-icon name="access_alarm" />
        <span class="min-w-0 grow">{{ footer.actionLabel ?? '' | translate }}</span>
        <app-icon name="keyboard_arrow_right" />
      </ng-template>
      @if (clickableCard()) {
        <div class="operation-footer text-inherit"><ng-container [ngTemplateOutlet]="history" /></div>
      } @else {
        <!-- The card would clip the shared focus ring. -->
        <button
          type="button"
          class="operation-footer w-full text-left text-inherit -outline-offset-6 focus-visible:outline-3"
          (click)="operationHistoryCardClick.emit()"
        >
          <ng-container [ngTemplateOutlet]="history" />
        </button>
      }
    } @else {
      <div class="operation-footer text-inherit" [class.flex-wrap]="!clickableCard()">
        @if (icon(); as icon) {
          <app-icon [name]="icon" />
        }
        <div class="min-w-0 flex-[1_1_8rem]">
          @if (footer.warningIndicator) {
            <p>{{ footer.warningIndicator | translate }}</p>
          }
          @if (footer.defaultIndicator) {
            <p>{{ footer.defaultIndicator | translate }}</p>
          }
          @if (footer.additionalIndicator) {
            <p class="text-sm font-normal">{{ footer.additionalIndicator | translate }}</p>
          }
          @if (footer.primaryIndicator) {
            <p class="font-bold">{{ footer.primaryIndicator | translate }}</p>
          }
        </div>
        @if (isAnswerable()) {
          @if (clickableCard()) {
            <app-icon name="keyboard_arrow_right" />
          } @else if (outsideLink(); as link) {
            <app-dashboard-card-action-link [footer]="footer" [link]="link.url" [target]="link.target" />
          } @else if (footer.navigationUrl) {
            <app-dashboard-card-action-route [footer]="footer" [link]="footer.navigationUrl" />
          } @else if (media.isDesktop()) {
            <app-dashboard-card-action-button [footer]="footer" (cardClick)="cardClick.emit()" />
          }
        }
      </div>
    }
  `,
})
export class DashboardCardFooter {
  readonly footer = input.required<CardFooter>();
  /**
   * The shell around a clickable card is already a link or a button, so the footer then draws a
   * chevron and no control of its own inside it.
   */
  readonly clickableCard = input(false);
  readonly cardState = input<CardState>();
  /**
   * The history row reads the action label alone; state, indicators and noFooterIcon have no
   * effect on it.
   */
  readonly operationHistoryTemplate = input(false);
  /**
   * Emitted by the plain action button, the last choice: it appears on a desktop when the footer
   * has neither an outside link nor a route. The parent adds the card's id.
   */
  readonly cardClick = output();
  /** Only on a card that does not take the tap itself. */
  readonly operationHistoryCardClick = output();

  protected readonly media = inject(MediaProvider);
  protected readonly outsideLink = computed(() => outsideLinkOf(this.footer()));
  /**
   * A missing state counts as not answerable, so such a card shows neither chevron nor action.
   * CONSULT and ANSWERED do count, which lets a card be opened for reading or for a change.
   */
  protected readonly isAnswerable = computed(() => {
    const state = this.cardState();
    return !!state && state !== CardState.NOT_ANSWERABLE;
  });
  /**
   * noFooterIcon hides the state's icon and leaves the chevron: an answered, clickable card goes
   * from "done" and "keyboard_arrow_right" to the arrow alone.
   */
  protected readonly icon = computed(() => {
    const state = this.cardState();
    return state && !this.footer().noFooterIcon ? STATE_ICONS[state] : undefined;
  });
}
