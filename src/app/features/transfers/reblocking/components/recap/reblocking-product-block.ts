/*
 * Draws one plan of the recap with its total, short notes on availability and tax, and the options
 * that receive something. Everything derives from the inputs through computed signals, so the
 * block holds no state of its own and serves new and saved demands alike.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { TaxDeductibility } from '@core/models/payment-values';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { ProductAmount } from '@widgets/placement/product-amount';
import { isFilled } from '../../../builders/transfer-shares';
import type { ReblockingReceivingProductVM } from '../../models/reblocking';

const TEXTS = 'component.investment.reblocking.synthesis';

/** What one plan receives, in the recap. */
@Component({
  selector: 'app-reblocking-product-block',
  imports: [LocalDateFormatPipe, ProductAmount, TranslatePipe],
  host: { class: 'block rounded-md bg-primary-A100 p-3' },
  template: `
    <div class="flex flex-wrap items-baseline justify-between gap-x-4">
      <h3 class="tq5-component-heading brand m-0 min-w-0 text-base">{{ product().title }}</h3>
      <app-product-amount
        weight="bold"
        [amount]="product().value"
        [unit]="unit()"
        [conversionRatio]="conversionRatio()"
      />
    </div>
    @for (note of notes(); track note) {
      <p class="soft tq5-theme-p2">{{ note | translate }}</p>
    }
    <ul class="mt-2">
      @for (option of options(); track $index) {
        <li
          class="flex flex-wrap items-baseline justify-between gap-x-4 border-t border-(--app-line) py-2 last:pb-0"
        >
          <p class="tq5-theme-p2 min-w-0 flex-[1_1_40%]">
            <span class="caps font-bold">{{ option.fundDetail.title }}</span>
            @if (option.fundDetail.availabilityDate; as date) {
              <span class="soft block">
                {{ '${TEXTS}.availability.option-suffix' | translate: { date: date | localDateFormat } }}
              </span>
            }
          </p>
          <app-product-amount [amount]="option.value" [unit]="unit()" [conversionRatio]="conversionRatio()" />
        </li>
      }
    </ul>
  `,
})
export class ReblockingProductBlock {
  readonly product = input.required<ReblockingReceivingProductVM>();
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  /**
   * Passed on unchanged to the amounts of the plan and of its options, so they all convert at the
   * same rate.
   */
  readonly conversionRatio = input<number | null>();
  /** The answer given for a new demand. A saved one follows its own record. */
  readonly taxDeductibility = input<TaxDeductibility>();

  /**
   * Only for the list on screen. The notes read the unfiltered options, so they do not depend on
   * which ones were filled.
   */
  protected readonly options = computed(() => this.product().options.filter(isFilled));
  protected readonly notes = computed(() => {
    const { options, allowFrenchTaxFreeOpportunity, selectedFrenchTaxFreeOpportunityType } = this.product();
    // The first option speaks for the whole plan. Three outcomes must stay apart: null gives the
    // retirement note, a date gives the variable one, and undefined, as with a plan without
    // options, gives neither.
    const available = options[0]?.fundDetail.availabilityDate;
    // The plan's own record wins, and the input steps in only when that record is null or
    // undefined.
    const tax = selectedFrenchTaxFreeOpportunityType ?? this.taxDeductibility();
    const notes: string[] = [];
    // The strict comparison is needed: a loose one would also match undefined and show the
    // retirement note for a plan without options.
    if (available === null) notes.push(`${TEXTS}.availability.retirement`);
    if (available) notes.push(`${TEXTS}.availability.variable`);
    // Plans without the tax question get no tax note. For the others only NONE reads as not
    // deductible; any other value, undefined included, gives the deductible text.
    if (allowFrenchTaxFreeOpportunity)
      notes.push(tax === TaxDeductibility.NONE ? `${TEXTS}.not-deductible` : `${TEXTS}.deductible`);
    return notes;
  });
}
