/*
 * Shows the net amount of an allocation in a card with two places for projected content. Content
 * marked `caption` goes above the figure and replaces the translated subtitle, which is only the
 * fallback. Everything else lands below the figure, as the deadline and the answer button do on
 * the start page.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import type { BoModel } from '../../models/bo-model';

/** The net amount of an allocation as the page's large figure, above what the page has to say about it. */
@Component({
  selector: 'app-bo-amount-card',
  imports: [Card, ContextUnitPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let netAmount = bo().netAmount;
    <app-card>
      <div class="card-text grid grid-cols-1 gap-4">
        <div class="pt-2 text-center">
          <ng-content select="[caption]">
            @if (bo().subtitle; as subtitle) {
              <p class="soft">{{ subtitle | translate }}</p>
            }
          </ng-content>
          @if (netAmount !== undefined) {
            <h2 class="tq5-component-heading amount m-0">{{ netAmount | contextUnit }}</h2>
          } @else {
            <p class="mt-2">{{ 'component.transaction.bo.amount-unknown' | translate }}</p>
          }
        </div>
        <ng-content />
      </div>
    </app-card>
  `,
  styles: `
    h2 {
      font-size: min(2.5rem, 11vw);
      line-height: 1.3;
    }
  `,
})
export class BoAmountCard {
  /**
   * A net amount of 0 is still shown as a figure; only an undefined one gives way to the text for
   * an unknown amount.
   */
  readonly bo = input.required<BoModel>();
}
