import { Component, computed, input, output } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { CardPanel } from '@design-system/cards/card-panel';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { ProductAmount } from './product-amount';
import type { ReceivingProduct } from './receiving-product';

const BLOCKING = 'component.products-place-container.blocking-period';

/** One product that savings can be placed in, with what has been placed so far. */
@Component({
  selector: 'app-product-card-item',
  imports: [CardPanel, Icon, Paragraph, ProductAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let product = investmentProduct();
    <div class="tq5-component-product-item-card-container" [class.disabled]="product.disabled">
      <app-card-panel backgroundColor="lightpurple">
        <h4 class="tq5-component-heading m-0">
          <button type="button" [disabled]="product.disabled" (click)="openFundPlacementForProduct.emit()">
            <span class="min-w-0">{{ product.title }}</span>
            @if (!product.disabled) {
              <app-icon name="chevron_right" />
            }
          </button>
        </h4>
      </app-card-panel>
      <div class="row">
        @if (blockingPeriod(); as text) {
          <app-paragraph class="min-w-0" color="grey">{{
            text | translate: { years: product.blockingPeriodYears }
          }}</app-paragraph>
        }
        @if (!product.disabled) {
          <app-product-amount
            class="ml-auto [&_p]:text-right"
            weight="bold"
            [amount]="product.value"
            [unit]="unit()"
            [conversionRatio]="conversionRatio()"
          />
        }
      </div>
    </div>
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
    .tq5-component-product-item-card-container {
      position: relative;
      border-radius: var(--radius-md);
    }
    .tq5-component-product-item-card-container:has(:focus-visible) {
      box-shadow: var(--app-focus-ring);
    }
    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 0.5rem;
      width: 100%;
      color: var(--color-purple-600);
    }
    button:disabled {
      color: var(--color-grey-400);
      cursor: default;
    }
    button:focus-visible {
      box-shadow: none;
    }
    /* A press anywhere on the product counts. */
    button::after {
      position: absolute;
      inset: 0;
      content: '';
    }
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: 0 1rem;
      padding: 0.5rem 0.5rem 0;
    }
    .row > :first-child {
      flex: 1 1 40%;
    }
    .row:empty {
      display: none;
    }
  `,
})
export class ProductCardItem {
  readonly investmentProduct = input.required<ReceivingProduct>();
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  readonly conversionRatio = input<number | null>();
  readonly openFundPlacementForProduct = output();

  protected readonly blockingPeriod = computed(() => {
    const { blockingPeriodRetirement, blockingPeriodYears } = this.investmentProduct();
    if (blockingPeriodRetirement) return `${BLOCKING}.available-at-retirement`;
    return blockingPeriodYears ? `${BLOCKING}.blocked-n-years` : undefined;
  });
  protected readonly placed = computed(() => {
    const { options, value } = this.investmentProduct();
    return value > 0 ? options.filter((option) => option.value > 0) : [];
  });
}
