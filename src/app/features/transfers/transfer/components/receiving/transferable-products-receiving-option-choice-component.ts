/*
 * Shows the selected receiving product with a card for each of its options, and reports to the
 * parent how the amount is spread over them. The stored product, unit and totals feed
 * `allocation`, which builds a form; the cards edit that form's controls, and `formChange` turns
 * its status changes into readings. Typed figures leave through that output: nothing here writes
 * them to the facade.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { outputFromObservable, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, startWith, switchMap } from 'rxjs';
import { ExternalLinks } from '@design-system/directives/external-links';
import type { PerformancePeriod } from '@features/funds/public';
import { createAllocationForm, readAllocation } from '../../builders/allocation-form';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';
import { ReceivingOptionCard } from './receiving-option-card';
import { TransferUnitSelector } from './transfer-unit-selector';

/**
 * Merged into the template while Angular builds it, so it must stay a constant known at that time.
 */
const TEXTS = 'component.transferable-products.receiving';

/**
 * Controls are matched to options by position, so the form must hold one control per option, in
 * the order of `product.options`. The text on multiple funds is added from two options up.
 */
@Component({
  selector: 'app-transferable-products-receiving-option-choice-component',
  imports: [ExternalLinks, ReceivingOptionCard, TransferUnitSelector, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (allocation(); as current) {
      @let precision = current.product.options.length > 1 ? ('${TEXTS}.info-multiple-funds' | translate) : '';
      @let info =
        issuingOptions().length === 1 ? '${TEXTS}.info-single-option' : '${TEXTS}.info-multiple-options';
      <app-transfer-unit-selector class="px-1" />
      <p class="soft px-1" [appExternalLinks]="info | translate: { precision }"></p>
      <h2 class="tq5-component-heading brand mt-2 mb-0 px-1 text-xl">{{ current.product.title }}</h2>
      @for (option of current.product.options; track option) {
        <app-receiving-option-card
          [product]="current.product"
          [option]="option"
          [control]="current.form.at($index)"
          [unit]="current.unit"
          [(period)]="performanceUnit"
        />
      } @empty {
        <p class="px-1">{{ '${TEXTS}.no-option' | translate }}</p>
      }
    }
  `,
})
export class TransferableProductsReceivingOptionChoiceComponent {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly product = toSignal(this.facade.selectedProduct$);
  private readonly unit = toSignal(this.facade.selectedUnit$);
  private readonly totalEntered = toSignal(this.facade.totalEntered$, { requireSync: true });
  private readonly totalToPlace = toSignal(this.facade.totalToPlace$, { requireSync: true });

  protected readonly issuingOptions = toSignal(this.facade.selectedIssuingOptions$, { requireSync: true });
  /**
   * Shared by the cards through a two-way binding: changing the period in one changes it in the
   * others.
   */
  protected readonly performanceUnit = signal<PerformancePeriod>('one');
  /** A new form whenever the stored figures or their unit change. */
  protected readonly allocation = computed(() => {
    const [product, unit] = [this.product(), this.unit()];
    // Without a product or a unit there is no form: the template stays blank and `formChange` has
    // nothing to read.
    if (!product || !unit) return undefined;
    // The totals travel with the form built beside them, so `readAllocation` gets figures and form
    // of the same moment.
    const totals = { entered: this.totalEntered(), toPlace: this.totalToPlace() };
    return { product, totals, unit: unit.unit, form: createAllocationForm(product, unit) };
  });

  /**
   * `switchMap` leaves the previous form when a new one is built, so an old form can no longer
   * report. `startWith` gives a reading at once; without it the parent would hear nothing until
   * the first edit.
   */
  readonly formChange = outputFromObservable(
    toObservable(this.allocation).pipe(
      filter(Boolean),
      switchMap(({ form, product, totals }) =>
        form.statusChanges.pipe(
          startWith(null),
          map(() => readAllocation(form, product, totals)),
        ),
      ),
    ),
  );
}
