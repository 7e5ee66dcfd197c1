/*
 * Draws a card from a model and makes its whole surface one button. Each click that reaches the
 * host emits `navClick`, and Enter arrives there as a click too, so mouse and keyboard share one
 * path. That lets a single capturing listener, added in the constructor, silence a disabled card
 * for the page and for `navClick` alike. The footer and the arrow are templates that the card
 * places where the model asks for them.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, ElementRef, inject, input, output, TemplateRef } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CardFooter } from '../cards/card-footer';
import type { CardBackground } from '../cards/card-style-maps';
import { clickByKey } from '../directives/click-by-key';
import { Icon } from '../text/icon';
import type { NavigationCardModel } from './navigation-card-model';

/**
 * Shown in this order when the model sets `hasBankCardLogos`; the template puts 'tq5:' before each
 * name, as in 'tq5:visa'.
 */
const BANK_CARDS = ['cb', 'visa', 'electron', 'mastercard', 'maestro', 'ecartebleue'];

/**
 * A card that leads somewhere: a press anywhere on it counts, as does the Enter key. Pages listen to the element's
 * click or to `navClick`; a disabled card lets neither through.
 */
@Component({
  selector: 'app-navigation-card',
  imports: [CardFooter, Icon, NgTemplateOutlet, TranslatePipe],
  host: { class: 'block', '(click)': 'navClick.emit()' },
  template: `
    @if (card(); as card) {
      @if (card.isDisplayed) {
        <div
          role="button"
          class="tq5-component-navigation-card-container"
          [class]="card.useTile ? '' : card.menuClass"
          [class.disabled]="card.disabled"
          [tabindex]="card.disabled ? -1 : 0"
          [attr.aria-disabled]="card.disabled"
          (keydown.enter)="press($event)"
          (keydown.space)="press($event)"
        >
          <div class="tq5-component-navigation-card-content-container">
            @for (icon of icons(); track icon) {
              <span class="ring-icon relative" [class.self-start]="card.iconAlignTop">
                <app-icon [name]="icon" />
                @if (card.badge; as badge) {
                  <span
                    class="count absolute -top-1 -right-1"
                    [class.bg-primary-600]="badge.color === 'primary'"
                    >{{ badge.value }}</span
                  >
                }
              </span>
            }
            <div class="min-w-0 flex-1">
              @if (card.label || card.labelIcon) {
                <p class="tq5-component-navigation-card-label flex items-center gap-2">
                  <span class="min-w-0">{{ card.label ?? '' | translate }}</span>
                  @if (card.labelIcon) {
                    <app-icon class="max-w-2/5" [name]="card.labelIcon" />
                  }
                </p>
              }
              <ng-content />
              @if (card.suffix) {
                <p class="tq5-component-navigation-card-suffix">{{ card.suffix | translate }}</p>
              }
              @if (card.actionLabel) {
                <p
                  class="flex items-center justify-between gap-2"
                  [class]="card.disabled ? '' : 'font-semibold text-primary-600'"
                  [class.mt-2]="card.label || card.suffix"
                >
                  <span class="min-w-0">{{ card.actionLabel | translate }}</span>
                  <ng-container [ngTemplateOutlet]="arrow" />
                </p>
              }
              @if (card.hasBankCardLogos) {
                <p class="mt-2 flex flex-wrap gap-3">
                  @for (name of bankCards; track name) {
                    <app-icon size="lg" [name]="'tq5:' + name" />
                  }
                </p>
              }
            </div>
            @if (!card.actionLabel) {
              <ng-container [ngTemplateOutlet]="arrow" />
            }
          </div>
          @if (footerContent(); as footer) {
            <app-card-footer [backgroundColor]="footerBackgroundColor()">
              <ng-container [ngTemplateOutlet]="footer" />
            </app-card-footer>
          }
        </div>
        <ng-template #arrow>
          @if (!card.disabled) {
            <app-icon color="primary" [name]="card.navIcon || card.svgNavIcon || 'keyboard_arrow_right'" />
          }
        </ng-template>
      }
    }
  `,
})
export class NavigationCard {
  /**
   * Nothing is drawn without a model or while `isDisplayed` is not set, though the host element
   * itself stays in the page. The arrow sits in the row of `actionLabel` if there is one,
   * otherwise at the card's end, and a disabled card has none.
   */
  readonly card = input<NavigationCardModel | null>();
  /**
   * Has no effect unless `footerContent` is given.
   */
  readonly footerBackgroundColor = input<CardBackground>('white');
  readonly footerContent = input<TemplateRef<unknown> | null>();
  /**
   * Fires for the same press as the element's own click, so a page should act on one of the two;
   * listening to both handles each press twice.
   */
  readonly navClick = output();

  /**
   * A template reaches only members of its class, so the imported function and the constant below
   * are exposed as fields.
   */
  protected readonly press = clickByKey;
  protected readonly bankCards = BANK_CARDS;
  /**
   * Leaves unset or empty names out, so the template draws no empty ring. With both names set two
   * rings appear, `svgIcon` first, and each carries the badge.
   */
  protected readonly icons = computed(() =>
    [this.card()?.svgIcon, this.card()?.icon].filter((name) => !!name),
  );

  /**
   * The listener is added by hand because it must run in the capture phase, before the handlers
   * inside the card and the bubbling ones on the host.
   */
  constructor() {
    // Reads the model at each click, so a card that is disabled or enabled later behaves
    // accordingly. Stopping only the propagation would not do: `navClick` and the page's own
    // handler sit on this same element, and `stopImmediatePropagation` is what holds back the
    // other listeners there.
    const stop = (event: Event): void => {
      // A tooltip may say why the card is disabled, and keeps its click to itself.
      if (this.card()?.disabled && !(event.target as Element).closest('app-tooltip'))
        event.stopImmediatePropagation();
    };
    // In the capture phase: the page listens on this same element.
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    // Belongs to the card's own element and lives as long as it does, so there is no matching
    // removal.
    nativeElement.addEventListener('click', stop, { capture: true });
  }
}
