/*
 * Shows a continue button, alone or, on a desktop, inside a card that sums up what was entered.
 * The button is written once as a template and rendered in either branch, so its label, disabled
 * state and click stay the same in both. The card's part on the contribution is left out for null
 * and undefined but shown for 0. The component keeps no state of its own: values come in through
 * inputs, and clicks go out as two outputs that the parent has to act on.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { ProductAmount } from './product-amount';

/** Leads on from a step in which savings are placed. A desktop has room for a summary around the button. */
@Component({
  selector: 'app-products-placement-card',
  imports: [Button, Card, Heading, Link, NgTemplateOutlet, Paragraph, ProductAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ng-template #button>
      <app-button
        class="w-full"
        label="component.common.i-continue"
        [disabled]="disabled()"
        (click)="continue.emit()"
      />
    </ng-template>
    @if (media.isDesktop()) {
      @let contribution = contributionAmount() ?? null;
      <app-card>
        <div class="card-text">
          <app-heading variant="h4">{{ amountLabel() | translate }}</app-heading>
          <app-product-amount weight="bold" [amount]="amount()" [unit]="contextUnit()" />
          <hr class="divider" />
          @if (contribution !== null) {
            <app-heading variant="h4">
              {{ 'component.transaction.bo.estimated-gross-employer-contribution' | translate }}
            </app-heading>
            <app-product-amount
              weight="bold"
              tooltip="component.transaction.bo.choice.invest-all.tooltip-content"
              [amount]="contribution"
            />
            <hr class="divider" />
          }
          <div class="grid gap-4">
            <app-paragraph variant="p3">
              {{ 'component.products-placement-card.submit-info' | translate }}
            </app-paragraph>
            <ng-container [ngTemplateOutlet]="button" />
            @if (amount() > 0) {
              <app-link align="center" (click)="resetPlacement.emit()">
                {{ 'component.products-placement-card.reset' | translate }}
              </app-link>
            }
          </div>
        </div>
      </app-card>
    } @else {
      <ng-container [ngTemplateOutlet]="button" />
    }
  `,
})
export class ProductsPlacementCard {
  /** The total entered, in `contextUnit`. */
  readonly amount = input(0);
  /**
   * A translation key, not a finished text, since the template pipes it through `translate`.
   */
  readonly amountLabel = input('component.products-placement-card.placement.to-place');
  /**
   * Goes to the entered amount only; the contribution's line is given no unit.
   */
  readonly contextUnit = input<ContextUnit>(ContextUnit.EUR);
  /** The estimated gross employer contribution, in euros. */
  readonly contributionAmount = input<number | null>();
  /**
   * Reaches the continue button alone; the reset link depends on `amount` instead.
   */
  readonly disabled = input(false);
  /**
   * Asks the parent to clear the entries. The link disappears only once the parent passes an
   * `amount` of 0.
   */
  readonly resetPlacement = output();
  /**
   * Carries no value, so the parent must already know what was entered.
   */
  readonly continue = output();

  /**
   * Protected, not private, because the template reads it.
   */
  protected readonly media = inject(MediaProvider);
}
