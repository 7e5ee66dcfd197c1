/*
 * Lists the products that can receive the transfer, under the amount to transfer and the unit
 * selector, once a unit is selected. Products and totals come from the facade; `groups` derives
 * the lists from them and marks which products are closed. A pick goes to the facade and then to
 * the parent, while a request to open a directed scheme is passed straight up.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ObjectUtils } from '@core/helpers/object-utils';
import { EmptyState } from '@design-system/feedback/empty-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ProductList } from '@widgets/placement/product-list';
import type { ReceivingProductVM } from '../../../models/transfer-options';
import { conversionRatioOf } from '../../../builders/transfer-shares';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';
import { TransferUnitSelector } from './transfer-unit-selector';

const TEXTS = 'component.transferable-products.receiving';

@Component({
  selector: 'app-transferable-products-receiving-product-choice-component',
  imports: [ContextUnitPipe, EmptyState, ProductList, TransferUnitSelector, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (unit(); as selected) {
      <h2 class="tq5-component-heading m-0 px-1 text-xl">
        {{
          'component.products-place-container.title'
            | translate: { amount: totalAmountToTransfer() | contextUnit }
        }}
      </h2>
      <app-transfer-unit-selector class="px-1" />
      <p class="soft px-1">{{ '${TEXTS}.one-product' | translate }}</p>
      @for (group of groups(); track $index) {
        <app-product-list
          [products]="group"
          [unit]="selected.unit"
          [conversionRatio]="conversionRatio()"
          (selectProduct)="onProductSelect($event)"
          (navigateToDirectedScheme)="navigateToDirectedScheme.emit($event)"
        />
      } @empty {
        <app-empty-state class="py-6" title="${TEXTS}.none.title" text="${TEXTS}.none.text" />
      }
      <p class="soft tq5-theme-p2 px-1">{{ '${TEXTS}.social-contrib' | translate }}</p>
    }
  `,
})
export class TransferableProductsReceivingProductChoiceComponent {
  readonly selectProduct = output<ReceivingProductVM>();
  readonly navigateToDirectedScheme = output<string>();

  private readonly facade = inject(TransferableProductsFacade);
  /**
   * Starts as an empty list, so with a unit selected the template shows its empty state until the
   * source emits.
   */
  private readonly products = toSignal(this.facade.selectedReceivingProducts$, { initialValue: [] });
  private readonly totalEntered = toSignal(this.facade.totalEntered$, { requireSync: true });
  private readonly totalToPlace = toSignal(this.facade.totalToPlace$, { requireSync: true });

  protected readonly unit = toSignal(this.facade.selectedUnit$);
  protected readonly totalAmountToTransfer = toSignal(this.facade.totalAmountToTransfer$, {
    requireSync: true,
  });
  /**
   * Sets the whole amount to transfer against the total to place, and follows a change of either.
   * The lists receive the same ratio whatever the group.
   */
  protected readonly conversionRatio = computed(() =>
    conversionRatioOf(this.totalAmountToTransfer(), this.totalToPlace()),
  );
  /** A demand goes to one product: once one is filled, the others close. */
  protected readonly groups = computed(() => {
    // With 50 entered, the product whose value is 50 stays open and one with no value, or 0, is
    // disabled; with 0 entered, none is. Each product is copied first, so the objects received
    // from the facade aren't altered.
    const products = this.products().map((product) => ({
      ...product,
      disabled: this.totalEntered() > 0 && !product.value,
    }));
    // Products with the same code share a list: codes A, B and A give two lists, one of them
    // holding two products.
    return [...ObjectUtils.groupBy(products, ({ code }) => code).values()];
  });

  protected onProductSelect(product: ReceivingProductVM): void {
    // The facade gets the product before the parent is told, so a parent that moves on at once
    // does so after the choice has been handed over.
    this.facade.setSelectedProduct(product);
    this.selectProduct.emit(product);
  }
}
