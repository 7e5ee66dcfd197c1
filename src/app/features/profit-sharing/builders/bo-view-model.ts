/*
 * Assembles the page model of one allocation from the API record. `buildBo` gathers the amounts,
 * subtitle, deadline, answer state and choices, then hands the finished model to the info builder,
 * which needs those fields to be set. The helpers return partial objects that are spread in, so a
 * key they omit stays absent from the model. Two further methods tell whether an option contains
 * shareholding funds or a product open to advice.
 */
import { inject, Injectable } from '@angular/core';
import { ParisTime } from '@core/helpers/paris-time';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import { ProfitSharingHelper } from '@widgets/savings/profit-sharing-helper';
import { BoAllocatedAmounts, BoChoice, BoInfoCalculated, BoModel, BoState } from '../models/bo-model';
import { AdvisorProvider } from '../models/bo-values';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { BoChoicesBuilder } from './bo-choices-builder';
import { BoInfoBuilder } from './bo-info-builder';
import { BoTitleFactory } from './bo-title-factory';

type MaybeOption = Partial<ProfitSharingOption> | null | undefined;

/**
 * Shared by the state and the deadline, so that an allocation shown as not modifiable does not
 * also show a date to answer by.
 */
const isPaidWithoutReply = ({ lowerShares, replyType }: ProfitSharingVM): boolean =>
  !!lowerShares || replyType === ProfitSharingReplyType.PAYMENT_REQUIRED;

/**
 * Payment without reply is tested first: an allocation with `lowerShares` is not modifiable even
 * if its reply type says that no answer was given. Without a reply type, neither `state` nor
 * `answered` is set.
 */
function stateOf(allocation: ProfitSharingVM): Pick<BoModel, 'state' | 'answered'> {
  if (isPaidWithoutReply(allocation)) return { state: BoState.ANSWERED_NOT_MODIFIABLE, answered: true };
  if (allocation.replyType === ProfitSharingReplyType.NO_RESPONDED) return { state: BoState.NOT_ANSWERED };
  return allocation.replyType ? { state: BoState.ANSWERED_MODIFIABLE, answered: true } : {};
}

/**
 * An absent amount, or one with a null value, becomes 0 so that later sums need no checks.
 */
const amountsOf = (allocation: ProfitSharingVM): BoAllocatedAmounts => ({
  companyGlobalAllocatedAmount: allocation.companyGlobalAllocatedAmount?.value ?? 0,
  employeeGrossAllocatedAmount: allocation.employeeGrossAllocatedAmount?.value ?? 0,
  averageAllocatedAmount: allocation.averageAllocatedAmount?.value ?? 0,
  employeeTaxAmount: allocation.employeeTaxAmount?.value ?? 0,
  legalNetAmountAllocated: allocation.legalNetAmountAllocated?.value ?? 0,
  derogationNetAmountAllocated: allocation.derogationNetAmountAllocated?.value ?? 0,
  netAmountAllocated: allocation.netAmountAllocated?.value ?? 0,
});

@Injectable({ providedIn: 'root' })
export class BoViewModel {
  private readonly texts = inject(Texts);
  private readonly boTitleFactory = inject(BoTitleFactory);
  private readonly choices = inject(BoChoicesBuilder);
  private readonly info = inject(BoInfoBuilder);

  /** `tmi` is the marginal tax rate in percent; the estimate is absent when no simulation is known. */
  buildBo(allocation: ProfitSharingVM, tmi: number, employerEstimatedAmount?: number): BoModel {
    const mandatory = ProfitSharingHelper.isMandatory(allocation);
    const amounts = amountsOf(allocation);
    // `netAmountAllocated` is 0 when unknown, whereas `netAmount` stays undefined, so the two can
    // be told apart; a real 0 is kept in both. The legal and derogatory amounts also appear under
    // a second name with the same value.
    const bo: BoModel = {
      profitSharingId: allocation.profitSharingId,
      mandatory,
      profitSharingType: allocation.type,
      processing: allocation.processing,
      splittingMethod: allocation.splittingMethod,
      lowershare: allocation.lowerShares,
      donationAvailable: allocation.donationAvailable,
      profitSharingOrganizationNumber: allocation.organizationNumber,
      periodStart: allocation.periodStart,
      ...amounts,
      netAmount: allocation.netAmountAllocated?.value ?? undefined,
      legalNetAmount: amounts.legalNetAmountAllocated,
      derogationAllocatedAmount: amounts.derogationNetAmountAllocated,
      title: mandatory
        ? 'component.transaction.bo.title-mandatory'
        : 'component.transaction.bo.title-complementary',
      subtitle: this.boTitleFactory.buildSubTitle(allocation),
      ...this.buildDeadline(allocation),
      ...stateOf(allocation),
      choices: this.buildCardChoices(allocation, tmi, employerEstimatedAmount),
    };
    // The info is computed from the complete model and added to a copy, so the info builder
    // receives a model without `boInfoCalculated`.
    return { ...bo, boInfoCalculated: this.buildBoInfoCalculated(bo) };
  }

  /**
   * Public so that the choices can be rebuilt alone, for instance with another estimate, without
   * rebuilding the model.
   */
  buildCardChoices(allocation: ProfitSharingVM, tmi: number, employerEstimatedAmount?: number): BoChoice[] {
    return this.choices.build(allocation, tmi, employerEstimatedAmount);
  }

  buildBoInfoCalculated(bo: BoModel): BoInfoCalculated {
    return this.info.build(bo);
  }

  /**
   * A null option, or one without products or funds, counts as having none.
   */
  hasShareholding(option: MaybeOption): boolean {
    return !!option?.products?.some(({ investmentOptions }) =>
      investmentOptions?.some((fund) => fund.shareholding),
    );
  }

  /**
   * One product with the matching advisor code is enough.
   */
  hasAdvisableProduct(option: MaybeOption): boolean {
    return !!option?.products?.some(
      ({ advisorProvider }) => advisorProvider?.code === AdvisorProvider.OSKIVOR,
    );
  }

  /**
   * The short date doubles as the check: when it comes out empty, or the allocation takes no
   * reply, none of the three fields is set. Date and time are both formatted in Paris time, so
   * they describe the same moment whatever the device's zone.
   */
  private buildDeadline(allocation: ProfitSharingVM): Partial<BoModel> {
    const { replyDeadline } = allocation;
    const deadlineDate = replyDeadline && ParisTime.format(replyDeadline, 'L');
    if (!deadlineDate || isPaidWithoutReply(allocation)) return {};
    const time = ParisTime.format(replyDeadline, 'LT');
    const date = ParisTime.format(replyDeadline, 'LL');
    return {
      deadlineDate,
      deadlineTime: time,
      displayedDeadlineDate: this.texts.get('component.common.date-time', { date, time }),
    };
  }
}
