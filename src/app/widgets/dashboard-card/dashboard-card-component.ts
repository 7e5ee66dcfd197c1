/*
 * Draws one card and decides which element takes the tap. Header, content and footer are declared
 * once as a template and placed in one of three shells: an anchor for an outside link, a focusable
 * div for any other clickable card, or a plain div. In the plain shell the footer brings its own
 * action, whose click comes up through the same output as a tap on the clickable shell. Without a
 * card nothing is drawn.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { clickByKey } from '@design-system/directives/click-by-key';
import { DashboardCard, outsideLinkOf } from './dashboard-card';
import { DashboardCardContent } from './dashboard-card-content';
import { DashboardCardFooter } from './dashboard-card-footer';
import { DashboardCardHeader } from './dashboard-card-header';

/** What, how much, until when; the footer tells the state. It fills the height that its host gives it. */
@Component({
  selector: 'app-dashboard-card',
  imports: [DashboardCardContent, DashboardCardFooter, DashboardCardHeader, NgTemplateOutlet],
  host: {
    class: 'block',
    '[class.tq5-mobile-operation-history-template]': 'card()?.operationHistoryTemplate',
  },
  template: `
    @if (card(); as card) {
      <ng-template #parts>
        @if (card.header; as header) {
          <app-dashboard-card-header class="px-4 pt-4" [header]="header" />
        }
        <app-dashboard-card-content
          [alert]="card.alert"
          [contents]="card.content"
          [hasFooter]="!!card.footer"
          [operationhistoryCardTemplate]="card.operationHistoryTemplate"
        />
        @if (card.footer; as footer) {
          <app-dashboard-card-footer
            [footer]="footer"
            [clickableCard]="clickableCard()"
            [cardState]="card.state"
            [operationHistoryTemplate]="!!card.operationHistoryTemplate && !link()"
            (cardClick)="cardClick.emit(card.id)"
            (operationHistoryCardClick)="operationHistoryCardClick.emit()"
          />
        }
      </ng-template>
      @if (link(); as link) {
        <a
          class="tq5-component-card tq5-theme-layer-xs interactive h-full text-inherit no-underline"
          rel="noopener"
          [href]="link.url"
          [target]="link.target"
        >
          <ng-container [ngTemplateOutlet]="parts" />
        </a>
      } @else if (clickableCard()) {
        <div
          class="tq5-component-card tq5-theme-layer-xs interactive h-full cursor-pointer"
          role="button"
          tabindex="0"
          (click)="cardClick.emit(card.id)"
          (keydown.enter)="press($event)"
          (keydown.space)="press($event)"
        >
          <ng-container [ngTemplateOutlet]="parts" />
        </div>
      } @else {
        <div class="tq5-component-card tq5-theme-layer-xs h-full">
          <ng-container [ngTemplateOutlet]="parts" />
        </div>
      }
    }
  `,
})
export class DashboardCardComponent {
  readonly card = input<DashboardCard | null>();
  /** The whole card takes the tap, and its footer shows a chevron instead of an action. */
  readonly clickableCard = input(false);
  /** The card's id. A card that is an outside link emits nothing. */
  readonly cardClick = output<string | undefined>();
  /**
   * Comes from the footer's history button, which exists when the card itself is not clickable,
   * and carries no id.
   */
  readonly operationHistoryCardClick = output();

  /**
   * A div gets no click from Enter or Space, whatever its role, so the keys are handled here. It
   * is a field because the template reaches members of the class, not imports.
   */
  protected readonly press = clickByKey;
  /**
   * Set when the card is clickable and its footer has both redirect and a URL; with redirect alone
   * the card falls back to the clickable div and emits its id. A card that is not clickable leaves
   * the link to its footer. While this is set, the footer is also kept out of its history layout.
   */
  protected readonly link = computed(() =>
    this.clickableCard() ? outsideLinkOf(this.card()?.footer) : undefined,
  );
}
