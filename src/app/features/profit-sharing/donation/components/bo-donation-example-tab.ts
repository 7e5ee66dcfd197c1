/*
 * Shows what a sample donation brings the charity and what it changes in the donor's taxes. The
 * component asks the facade to load the allocations, and the example worked out from them comes
 * back through a stream into a signal. Whether taxes are deducted at source decides both the
 * sentence under the heading and which figures are drawn. Until an example exists nothing is
 * rendered, and the empty host is hidden.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextProvider } from '@core/context/context-provider';
import { Icon } from '@design-system/text/icon';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';
import { BoDonationFigure } from './bo-donation-figure';

/**
 * Put into the template string when the class is defined, so the template holds complete
 * translation keys.
 */
const TEXTS = 'component.transaction.bo-donation-example-tab';

/** A worked example: the charity's side on the left, the taxpayer's on the right. */
@Component({
  selector: 'app-bo-donation-example-tab',
  imports: [BoDonationFigure, Icon, TranslatePipe],
  host: { class: 'block empty:hidden' },
  styles: `
    .connector {
      border-left: 2px solid var(--color-primary-200);
    }
  `,
  template: `
    @if (example(); as example) {
      <section class="tq5-theme-layer-xs p-4">
        <h4 class="tq5-component-heading m-0">{{ '${TEXTS}.example' | translate }}</h4>
        @if (explanation(); as text) {
          <p class="soft tq5-theme-p2">{{ text.key | translate: text.params }}</p>
        }
        <hr class="divider my-4" />
        <div class="mx-auto max-w-md">
          <app-bo-donation-figure label="${TEXTS}.i-donate" [amount]="example.donationAmount">
            <app-icon name="tq5:donation" color="purple" />
          </app-bo-donation-figure>
          @if (example.isTaxesDeductedAtSource) {
            <div class="connector ml-[50%] h-4"></div>
            <app-bo-donation-figure
              label="${TEXTS}.i-donate-after-taxes"
              [amount]="example.donationAmountAfterTaxes"
              [isResult]="true"
            />
          }
          <div class="grid grid-cols-2">
            <div>
              <div class="connector ml-[12px] py-3 pl-[8px]">
                @if (example.companyContribution !== undefined) {
                  <app-bo-donation-figure
                    label="${TEXTS}.company-amount"
                    [amount]="example.companyContribution"
                  />
                }
              </div>
              <app-bo-donation-figure
                label="${TEXTS}.amount-charity-receives"
                [amount]="example.amountTheCharityReceives"
                [isResult]="true"
              />
            </div>
            <div class="connector row-span-2 ml-[50%]"></div>
            <p
              class="soft tq5-theme-p2 my-4 w-[200%] border-0 border-b border-dashed border-grey-100 pr-[55%] font-semibold"
            >
              {{ '${TEXTS}.next-year' | translate }}
            </p>
            <div class="col-start-2 grid gap-2">
              <app-bo-donation-figure
                label="${TEXTS}.declared-donation-amount"
                [amount]="example.declaredDonationAmount"
              />
              @if (!example.isTaxesDeductedAtSource) {
                <app-bo-donation-figure
                  label="${TEXTS}.taxes-for-payment"
                  [amount]="example.addedTaxesForPayment"
                />
              }
              @if (example.taxesReductionAmount !== undefined) {
                <app-bo-donation-figure
                  label="${TEXTS}.taxes-reduction-amount"
                  [amount]="example.taxesReductionAmount"
                  [isResult]="true"
                />
              }
            </div>
          </div>
        </div>
      </section>
    }
  `,
})
export class BoDonationExampleTab {
  private readonly transactionFacade = inject(ProfitSharingTransactionFacade);
  /**
   * Read once, when the component is created, and used for the number format.
   */
  private readonly language = inject(ContextProvider).currentLanguage;

  /**
   * Undefined until the first example, as the facade's stream leaves out the initial null.
   */
  protected readonly example = toSignal(this.transactionFacade.boDonationExampleTab$);
  /**
   * Picks the translation key and its parameters for the sentence under the heading. Deduction at
   * source goes first, so its sentence wins even when a benefit rate is known too.
   */
  protected readonly explanation = computed(() => {
    const example = this.example();
    if (example?.isTaxesDeductedAtSource) {
      // Two decimals at least: a rate of 0.1 reads as 10.00 percent.
      const rate = this.percent(example.taxesRateAtSource, { minimumFractionDigits: 2 });
      return { key: `${TEXTS}.simulation-taxes-rate-source`, params: { rate } };
    }
    // Covers both a missing example and one without a benefit rate; the paragraph is then left
    // out. A rate of 0 is not undefined and still gets its sentence.
    if (example?.taxBenefitRate === undefined) return undefined;
    // Both rates get at least two integer digits, so 0.05 reads as 05 percent and 0.3 as 30.
    const [rate, taxBenefitRate] = [example.marginalTaxRate, example.taxBenefitRate].map((fraction) =>
      this.percent(fraction, { minimumIntegerDigits: 2 }),
    );
    return { key: `${TEXTS}.simulation-income-taxes-rate`, params: { rate, taxBenefitRate } };
  });

  constructor() {
    // Nothing is awaited here, as the result arrives through `example`. When the store already
    // holds this employee's allocations, opening the tab again makes no request.
    this.transactionFacade.loadProfitSharings();
  }

  /**
   * Takes a fraction, not a percentage: the percent style multiplies by 100, so 0.66 becomes 66
   * percent. The sign and its spacing follow the language. Unless `digits` asks for decimals, the
   * result is rounded to a whole percent, so 0.304 reads as 30.
   */
  private percent(fraction: number, digits: Intl.NumberFormatOptions): string {
    return fraction.toLocaleString(this.language, { style: 'percent', ...digits });
  }
}
