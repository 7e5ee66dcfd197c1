/*
 * Shows a product as a plan line with its total, and under it the funds that have received a
 * share. The note and the list of funds are derived from the product input, so the host updates
 * the card by passing a new product object. The unit and ratio go unchanged to the total and to
 * the funds, which keeps their amounts comparable. A press is passed on without a payload, since
 * the host knows which product it bound.
 */
import { Component, computed, input, output } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { PlanLine } from './plan-line';
import { ProductAmount } from './product-amount';
import type { ReceivingProduct } from './receiving-product';

const BLOCKING = 'component.products-place-container.blocking-period';

/** One product that savings can be placed in, with what has been placed so far. */
@Component({
  selector: 'app-product-card-item',
  imports: [Paragraph, PlanLine, ProductAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let product = investmentProduct();
    <app-plan-line
      class="tq5-component-product-item-card-container"
      [class.disabled]="product.disabled"
      [name]="product.title"
      [note]="blockingPeriod() | translate: { years: product.blockingPeriodYears }"
      [disabled]="!!product.disabled"
      (openPlan)="openFundPlacementForProduct.emit()"
    >
      @if (!product.disabled) {
        <app-product-amount
          class="ml-auto [&_p]:text-right"
          weight="bold"
          [amount]="product.value"
          [unit]="unit()"
          [conversionRatio]="conversionRatio()"
        />
      }
    </app-plan-line>
    @if (placed().length) {
      <ul>
        @for (option of placed(); track $index) {
          <li class="row">
            <app-paragraph class="min-w-0">{{ option.label || option.fundDetail?.title }}</app-paragraph>
            <app-product-amount
              class="[&_p]:text-right"
              [amount]="option.value"
              [unit]="unit()"
              [conversionRatio]="conversionRatio()"
            />
          </li>
        }
      </ul>
    }
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: 0 1rem;
      padding: 0.5rem 0.5rem 0;
    }
    .row > :first-child {
      flex: 1 1 40%;
    }
  `,
})
export class ProductCardItem {
  readonly investmentProduct = input.required<ReceivingProduct>();
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  /**
   * Euros for one of the unit. The amounts ignore it while the unit is euros.
   */
  readonly conversionRatio = input<number | null>();
  readonly openFundPlacementForProduct = output();

  /**
   * Gives a translation key, not a text; the template adds the number of years. Retirement is
   * tested first, so a product with 5 years and the retirement flag reads as available upon
   * retirement. Zero or missing years give undefined, which the translate pipe returns as it is,
   * and the plan line then shows no note.
   */
  protected readonly blockingPeriod = computed(() => {
    const { blockingPeriodRetirement, blockingPeriodYears } = this.investmentProduct();
    if (blockingPeriodRetirement) return `${BLOCKING}.available-at-retirement`;
    return blockingPeriodYears ? `${BLOCKING}.blocked-n-years` : undefined;
  });
  /**
   * With a total of 30 and options of 20, 0 and 10, two rows remain. A total of zero gives an
   * empty list whatever the options hold, and the template then renders no list element at all.
   */
  protected readonly placed = computed(() => {
    const { options, value } = this.investmentProduct();
    return value > 0 ? options.filter((option) => option.value > 0) : [];
  });
}
