/*
 * Shows one directed scheme as a card on the phone, where its funds open elsewhere and not below
 * it. A tap on the card's upper part asks for the fund list, and the link under the date asks to
 * change that date. Both events carry the scheme's id only, and the list above completes them with
 * the plan.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { FundFigures } from '@features/funds/public-ui/fund-figures';
import type { SchemeReference } from '../models/scheme-reference';
import { SchemeItemBase } from './scheme-item-base';

/**
 * The button's stretched area is measured from the relative wrapper, so the date link has to stay
 * outside that wrapper to keep its own clicks. The date rows appear only when retirementDate gives
 * a value, which a profiled scheme never does.
 */
@Component({
  selector: 'app-saving-directed-scheme-item-mobile',
  imports: [Card, FundFigures, Icon, Link, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block', role: 'group', '[attr.aria-label]': 'directedScheme().label' },
  template: `
    @let scheme = directedScheme();
    <app-card>
      <div class="card-text">
        <div class="relative">
          <!-- Its pseudo-element makes the figures part of the tap target. -->
          <button
            type="button"
            class="flex w-full cursor-pointer items-center justify-between gap-2 text-left font-semibold text-primary-600 after:absolute after:-inset-3"
            (click)="onNavigateAdhesionFundList()"
          >
            <span class="min-w-0">{{ scheme.label }}</span>
            <app-icon name="keyboard_arrow_right" />
          </button>
          @if (!showShares()) {
            <app-fund-figures
              class="mt-1"
              label="component.saving-directed-scheme.labels.epargne-sur-ce-fonds"
              [amount]="scheme.amount?.value"
              [gainOrLoss]="gain()"
            />
          }
        </div>
        @if (retirementDate(); as date) {
          <dl class="rows my-3 border-y border-(--app-line) pt-1.5 pb-3">
            <div>
              <dt>{{ 'component.directed-scheme.my-horizon-date' | translate }}</dt>
              <dd>{{ date | localDateFormat }}</dd>
            </div>
          </dl>
          <app-link class="block" variant="p1" align="center" (click)="onChangeRetirementDate()">
            {{ 'component.saving-directed-scheme.links.retirement-date-modify' | translate }}
          </app-link>
        }
      </div>
    </app-card>
  `,
})
export class SavingDirectedSchemeItemMobile extends SchemeItemBase {
  /**
   * When true, the amount and the gain are both left out, and the card keeps its label, arrow and
   * date.
   */
  readonly showShares = input(true);

  readonly navAdhesionFundList = output<SchemeReference>();

  /**
   * The item does not know its plan, so productId is absent here. A listener that needs it must
   * take the event from the list instead.
   */
  protected onNavigateAdhesionFundList(): void {
    this.navAdhesionFundList.emit({ directedSchemeId: this.directedScheme().directedSchemeId });
  }
}
