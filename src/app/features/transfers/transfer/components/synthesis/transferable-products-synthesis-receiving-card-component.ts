/*
 * Draws the card of what the transfer brings in: the total in the header, then the receiving
 * products, each with its options and their amounts. The parent's recap is the one source; the
 * card keeps no state and reads nothing from the facade.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Icon } from '@design-system/text/icon';
import { ProductAmount } from '@widgets/placement/product-amount';
import type { TransferRecap } from '../../builders/transfer-recap';

const TEXTS = 'component.transferable-products.synthesis';

/**
 * Header and rows take the same unit and conversion ratio from the recap, so a product's options
 * read on the same scale as the total. The availability value ends a translation key, so a new
 * value needs a text of its own; a product without one gets no line. Tracking by index reuses the
 * rows by position when a new recap arrives.
 */
@Component({
  selector: 'app-transferable-products-synthesis-receiving-card-component',
  imports: [ExpansionCard, Icon, ProductAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let shown = recap();
    <app-expansion-card leftBorderColor="blue" [expanded]="true">
      <div app-expansion-card-header class="flex flex-wrap items-baseline justify-between gap-x-4">
        <span class="font-semibold">{{ '${TEXTS}.total' | translate }}</span>
        <app-product-amount
          weight="bold"
          [amount]="shown.totalEntered"
          [unit]="shown.unit"
          [conversionRatio]="shown.conversionRatio"
        />
      </div>
      @for (product of shown.products; track $index) {
        <div class="grid grid-cols-1 gap-3 not-first:mt-4 md:mt-2">
          <h3 class="tq5-component-heading m-0 rounded-md bg-secondary-A200 px-3 py-2 text-base">
            {{ product.title }}
          </h3>
          @for (option of product.options; track $index) {
            <div class="flex flex-wrap items-baseline justify-between gap-x-4">
              <p class="caps tq5-theme-p2-bold min-w-0">{{ option.label }}</p>
              <app-product-amount
                [amount]="option.value"
                [unit]="shown.unit"
                [conversionRatio]="shown.conversionRatio"
              />
            </div>
          }
          @if (product.availability; as availability) {
            <p class="flex items-center gap-2 border-t border-(--app-line) pt-3">
              <app-icon name="visibility" color="primary" />
              <span class="min-w-0">{{ '${TEXTS}.availability.' + availability | translate }}</span>
            </p>
          }
        </div>
      }
    </app-expansion-card>
  `,
})
export class TransferableProductsSynthesisReceivingCardComponent {
  /**
   * Required, so the template can read it without a guard against undefined.
   */
  readonly recap = input.required<TransferRecap>();
}
