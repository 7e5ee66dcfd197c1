/*
 * Shows a title, an available amount, a ratio of filled funds and the amount asked as one
 * clickable card. It keeps no state and calculates nothing, so it serves plans and origins alike,
 * with figures their pages get from the placement rules. It declares no output: parents bind the
 * native click, which bubbles from the card to the host element.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';

const TEXTS = 'component.redemption.place';

/** A plan or an origin, with what is asked on it. Its host listens to the click. */
@Component({
  selector: 'app-redemption-place-component',
  imports: [Card, ContextUnitPipe, Icon, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <app-card [interactive]="true">
      <div class="card-text">
        <div class="flex items-center gap-3">
          <p class="min-w-0 flex-1 text-lg/6 font-semibold text-primary-600">{{ title() }}</p>
          <app-icon name="keyboard_arrow_right" color="primary" />
        </div>
        <hr class="divider mt-3" />
        <dl class="rows">
          <div>
            <dt>{{ '${TEXTS}.savings-on-product' | translate }}</dt>
            <dd class="amount">{{ availableAmount() | contextUnit }}</dd>
          </div>
          <div>
            <dt>{{ '${TEXTS}.selected-funds' | translate }}</dt>
            <dd>{{ filledOptionCount() }}/{{ totalOptionCount() }}</dd>
          </div>
          <div>
            <dt>{{ '${TEXTS}.asked-amount' | translate }}</dt>
            <dd class="amount" [class]="askedAmount() ? 'text-lg/6 text-primary-600' : 'soft'">
              {{ askedAmount() | contextUnit }}
            </dd>
          </div>
        </dl>
      </div>
    </app-card>
  `,
})
export class RedemptionPlaceComponent {
  /**
   * Shares its name with the HTML title attribute, which the host binding sets to null so that the
   * browser shows no tooltip over the card.
   */
  readonly title = input.required<string>();
  readonly availableAmount = input.required<number>();
  /**
   * Displayed before the total, so 3 filled out of 12 reads 3/12.
   */
  readonly filledOptionCount = input.required<number>();
  readonly totalOptionCount = input.required<number>();
  /**
   * Zero is still displayed, in the soft style; another amount is highlighted.
   */
  readonly askedAmount = input.required<number>();
}
