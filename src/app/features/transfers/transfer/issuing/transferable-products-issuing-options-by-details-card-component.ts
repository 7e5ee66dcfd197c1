/*
 * Sums up one group of options as a pressable card with its kind, its total saving and its number
 * of funds. A group is read either as a compartment or as an availability, and the two helpers
 * decide which heading is drawn. The card has no output of its own: the native click bubbles to
 * the host element, where the parent listens. It writes nothing to the facade, because choosing
 * happens among the parts on the next page.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ProductCompartmentComponent } from '@design-system/links/product-compartment-component';
import { Icon } from '@design-system/text/icon';
import type { TransferableProductVM } from '../../models/transfer-options';
import { ProductAvailabilityComponent } from '../components/product-availability-component';
import {
  getOptionsByAvailability,
  getOptionsByCompartment,
  type OptionsByDetails,
  savingIn,
} from './options-by-details';

const TEXTS = 'component.transferable-products.issuing.mobile';

/** One compartment or one day of availability. Hosts listen to its click. */
@Component({
  selector: 'app-transferable-products-issuing-options-by-details-card-component',
  imports: [
    Card,
    ContextUnitPipe,
    Icon,
    ProductAvailabilityComponent,
    ProductCompartmentComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <app-card [interactive]="true">
      <div class="card-text flex items-center gap-2">
        <div class="min-w-0 flex-1">
          @if (byCompartment(); as group) {
            <app-product-compartment-component [type]="group.compartmentType" />
          }
          @if (byAvailability(); as group) {
            <app-product-availability-component
              class="text-lg/6 font-semibold"
              [class]="group.isAvailable ? 'text-secondary-600' : 'text-primary-600'"
              [available]="group.isAvailable"
              [date]="group.date"
            />
          }
          <dl class="rows">
            @if (total(); as total) {
              <div>
                <dt>{{ '${TEXTS}.total-savings' | translate }}</dt>
                <dd class="amount">{{ total | contextUnit: selectedUnit() }}</dd>
              </div>
            }
            <div>
              <dt>{{ '${TEXTS}.fund-count' | translate }}</dt>
              <dd>{{ options().options.length }}</dd>
            </div>
          </dl>
        </div>
        <app-icon name="chevron_right" color="primary" />
      </div>
    </app-card>
  `,
})
export class TransferableProductsIssuingOptionsByDetailsCardComponent {
  /**
   * Needed only for hasSocialContribution, which decides whether a future day may be named.
   */
  readonly product = input.required<TransferableProductVM>();
  readonly options = input.required<OptionsByDetails>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);

  /** A retirement plan's card names no day, but tells what is available from what waits for the retirement. */
  protected readonly byAvailability = computed(() => {
    const group = getOptionsByAvailability(this.options());
    // True only for a group that has a date and is not available yet. An available group gives
    // false even when it is dated, and so does a missing group.
    const namesDay = !!group?.date && !group.isAvailable;
    // A dated group still waiting is dropped when the plan has no social contribution, so its card
    // shows no availability line. The same group is kept when the plan has one, and an available
    // or undated group is kept in both cases.
    return namesDay && !this.product().hasSocialContribution ? null : group;
  });
  protected readonly byCompartment = computed(() => getOptionsByCompartment(this.options()));
  /**
   * Takes the group itself and not its options one by one. A total of 0 leaves its row out, while
   * the fund count is shown regardless.
   */
  protected readonly total = computed(() => savingIn(this.selectedUnit(), this.options()));
}
