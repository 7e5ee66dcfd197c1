/*
 * Draws the card of what leaves the issuing product, entirely from the recap handed in by the
 * parent. The header gives the product title and the total; below it come a row for each option,
 * the floor value notice, and the lines on availability and compartment. These last two, like the
 * title, are taken from the first option, and each disappears when that option doesn't carry it.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ProductCompartmentComponent } from '@design-system/links/product-compartment-component';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Icon } from '@design-system/text/icon';
import { ProductAmount } from '@widgets/placement/product-amount';
import type { TransferRecap } from '../../builders/transfer-recap';
import { ProductAvailabilityComponent } from '../product-availability-component';

const TEXTS = 'component.transferable-products.synthesis';

/**
 * The number of options decides what a row shows. With two options of 30 and 20, the rows show 30
 * and 20, without the recap's unit or conversion ratio; with a single option, the row repeats the
 * header's total with both. A trigger floor value is drawn under its own option, while the notice
 * about floor values comes once, after the rows.
 */
@Component({
  selector: 'app-transferable-products-synthesis-issuing-card-component',
  imports: [
    ContextUnitPipe,
    ExpansionCard,
    ExternalLinks,
    Icon,
    ProductAmount,
    ProductAvailabilityComponent,
    ProductCompartmentComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @let shown = recap();
    <app-expansion-card leftBorderColor="purple" [expanded]="true">
      <div app-expansion-card-header class="flex flex-wrap items-baseline justify-between gap-x-4">
        <span class="tq5-component-heading brand min-w-0">{{ shown.options[0]?.productTitle }}</span>
        <app-product-amount
          weight="bold"
          [amount]="shown.totalEntered"
          [unit]="shown.unit"
          [conversionRatio]="shown.conversionRatio"
        />
      </div>
      <div class="grid grid-cols-1 gap-3">
        @for (option of shown.options; track $index) {
          <div class="flex flex-wrap items-baseline justify-between gap-x-4">
            <p class="caps tq5-theme-p2-bold min-w-0">{{ option.label }}</p>
            <!-- Only a saved demand has several options, and it knows what leaves each of them. -->
            @if (shown.options.length > 1) {
              <app-product-amount [amount]="option.amount" />
            } @else {
              <app-product-amount
                [amount]="shown.totalEntered"
                [unit]="shown.unit"
                [conversionRatio]="shown.conversionRatio"
              />
            }
            @if (option.triggerFloorValue; as floorValue) {
              <p class="mt-1 w-full font-semibold">
                {{ '${TEXTS}.floor-value' | translate: { amount: floorValue | contextUnit } }}
              </p>
            }
          </div>
        }
        @if (shown.hasTriggerFloorValue) {
          <p
            class="soft tq5-theme-p2 border-(--app-line) max-md:border-t max-md:pt-3"
            [appExternalLinks]="'${TEXTS}.floor-value-notice' | translate"
          ></p>
        }
        @if (availability(); as part) {
          <div class="flex items-center gap-2 border-t border-(--app-line) pt-3">
            <app-icon name="date_range" color="primary" />
            <app-product-availability-component
              class="min-w-0"
              [available]="part.isAvailable"
              [date]="part.date"
            />
          </div>
        }
        @if (compartment(); as part) {
          <div class="flex items-center gap-2 border-t border-(--app-line) pt-3">
            <app-icon name="pie_chart" color="primary" />
            <app-product-compartment-component class="min-w-0" [type]="part.componentType" />
          </div>
        }
      </div>
    </app-expansion-card>
  `,
})
export class TransferableProductsSynthesisIssuingCardComponent {
  /**
   * An empty option list is tolerated: the header has no title, no row is drawn and both values
   * derived below are undefined.
   */
  readonly recap = input.required<TransferRecap>();

  /**
   * Options come in shapes with and without this field, so the `in` test must precede the read: it
   * also narrows the type. The template then hands the part's `isAvailable` and `date` to the
   * availability component.
   */
  protected readonly availability = computed(() => {
    const [option] = this.recap().options;
    return option && 'availability' in option ? option.availability : undefined;
  });
  /**
   * Follows the same route as `availability`, so the first option speaks for the whole card here
   * too. Of the part found, the template uses just `componentType`.
   */
  protected readonly compartment = computed(() => {
    const [option] = this.recap().options;
    return option && 'compartment' in option ? option.compartment : undefined;
  });
}
