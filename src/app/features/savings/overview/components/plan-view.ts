/*
 * Works out what one family of plans displays: the gain, whether to offer the estimate, and the
 * traces of two actions. All of it is computed from the `view` input, so it follows when the
 * parent binds another view. The cards come in through `compositions`, and the two outputs hand
 * the user's choices to the parent, as nothing here navigates.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SavingTraceBuilder, SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import type { Trace } from '@core/analytics/trace';
import { UserProvider } from '@core/context/user-provider';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { GainRow } from '@widgets/savings/gain-row';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import type { SavingDetailModel } from '../../models/saving-detail';
import { SavingInvestmentsMobile } from './saving-investments-mobile';
import { SimpleInterests } from './simple-interests';

/** The figures of the company plans or of the retirement plans, above their cards. */
@Component({
  selector: 'app-plan-view',
  imports: [
    Card,
    ContextUnitPipe,
    GainRow,
    Link,
    LocalDateFormatPipe,
    SavingInvestmentsMobile,
    SimpleInterests,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'page-column block pt-4 pb-7' },
  templateUrl: './plan-view.html',
})
export class PlanView {
  readonly view = input.required<SavingDetailModel>();
  readonly compositions = input.required<readonly SavingCompositionVm[]>();
  readonly showFunds = output<SavingCompositionVm>();
  readonly showEstimate = output();

  private readonly plans = inject(SavingProductViewmodel);
  private readonly user = inject(UserProvider);

  protected readonly isInsured = computed(() => this.plans.hasInsuranceProduct(this.view().products));
  /** Insurers report no gains. */
  protected readonly gain = computed(() => {
    const { products, gainsOrLossesAmount } = this.view();
    // Undefined rather than 0 keeps an unreported gain apart from a real gain of zero.
    return this.plans.hasOnlyInsuranceProducts(products) ? undefined : gainsOrLossesAmount;
  });
  protected readonly offersEstimate = computed(() => {
    const { incomeTaxesRate, socialContributionsRate, savingAmountAfterTaxesContribution } = this.view();
    // One rate other than 0 is enough, but the amount after deductions and the right are both
    // required. Rates of 0 and 17 with an amount of 900 pass for an authorized user; two rates of
    // 0 fail whatever the amount.
    return (
      (incomeTaxesRate !== 0 || socialContributionsRate !== 0) &&
      savingAmountAfterTaxesContribution !== 0 &&
      this.user.isAuthorized('SAVINGS_DETAIL_CARD')
    );
  });
  protected readonly netTrace = computed(() => this.traceOf(SavingTraceCode.SAVING_ACTION_TOOLTIP_NET));
  protected readonly estimateTrace = computed(() => this.traceOf(SavingTraceCode.SAVING_ESTIMATE));

  /**
   * Reads a required input, which throws until the parent has bound it, so call this from a
   * computed and not from a field initializer or the constructor.
   */
  private traceOf(code: SavingTraceCode): Trace {
    return SavingTraceBuilder.createSavingMobileContextualTrace(this.view().traceOrigin, code);
  }
}
