/*
 * Draws one item as a card with its title and a badge for each product, and passes the item on
 * when the card is pressed. Whether the item has a reason decides most of it: without one the card
 * shows no link icon and no badges, isn't interactive and ignores presses. In a badge,
 * productChecked selects the colour, the icon and the text for screen readers together, so the
 * state isn't told by colour alone. Badges are tracked by product code, which therefore has to be
 * unique within an item.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';
import type { EarlyReleaseInfoItem } from '../models/early-release-info';

/** One reason for an early release, with the plans that it opens. */
@Component({
  selector: 'app-early-release',
  imports: [Card, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (earlyReleaseItem(); as item) {
      <app-card class="h-full" [interactive]="!!item.reason" (click)="press(item)">
        <div class="card-text grid gap-2">
          <div class="flex items-start justify-between gap-3 empty:hidden">
            @if (item.title) {
              <span class="min-w-0 font-bold">{{ item.title }}</span>
            }
            @if (item.reason) {
              <app-icon class="brand mt-0.5" size="sm" name="tq5:link" />
            }
          </div>
          <div class="flex flex-wrap items-center gap-2">
            <span class="soft mr-1 text-sm">{{
              'component.early-release.home.cases.products' | translate
            }}</span>
            @for (product of item.reason?.products; track product.code) {
              <span
                class="badge gap-1 pr-3 pl-2"
                [class]="product.productChecked ? 'success font-semibold' : ''"
              >
                <app-icon size="xs" [name]="product.productChecked ? 'check' : 'close'" />
                <span class="sr-only">
                  {{
                    'component.early-release.home.cases.product-list.' +
                      (product.productChecked ? 'allowed' : 'refused') | translate
                  }}
                </span>
                @if (product.excludingMandatoryInvestment) {
                  <sup>{{
                    'component.early-release.home.cases.product-list.excludingMandatoryPayments' | translate
                  }}</sup>
                }
                {{ product.displayableCode }}
              </span>
            }
          </div>
        </div>
      </app-card>
    }
  `,
})
export class EarlyReleaseComponent {
  /**
   * While this is undefined nothing is drawn, not even an empty card.
   */
  readonly earlyReleaseItem = input<EarlyReleaseInfoItem>();
  /**
   * Hands over the very object received, with its reason and table row.
   */
  readonly earlyReleaseItemClick = output<EarlyReleaseInfoItem>();

  /**
   * The click is bound on cards without a reason too, so the check has to be made here as well. A
   * bare item such as {} ends here without an event.
   */
  protected press(item: EarlyReleaseInfoItem): void {
    if (item.reason) this.earlyReleaseItemClick.emit(item);
  }
}
