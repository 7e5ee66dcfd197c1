/*
 * Builds the display view of a demand in progress: flattened amounts, formatted texts and flags
 * for the actions on offer. Product records are converted first, and the floor value lookup then
 * runs on those converted products rather than on the raw demand. The same lookup, the explanation
 * and the deletion message can also be called on their own with an already built view.
 */
import { inject, Injectable } from '@angular/core';
import { isNil, pick } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import type { RedemptionDemand, RedemptionDemandOption } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import type { DemandOptionVm, DemandProductVm, InProgressDemandVm } from '../models/demand-views';
import { RedemptionDemandAction } from '../models/redemption-values';
import { buildDateOfEventLabel } from '../rules/case-rules';

const DEMAND = 'component.redemption.redemption-in-progress-demand';

/** The options of a demand, plan by plan and origin by origin. */
export const demandOptionsOf = (
  products: readonly Pick<DemandProductVm, 'compartments'>[],
): DemandOptionVm[] =>
  products.flatMap(({ compartments }) => compartments).flatMap(({ investmentOptions }) => investmentOptions);

@Injectable({ providedIn: 'root' })
export class InProgressDemandViewModel {
  private readonly texts = inject(Texts);

  buildInProgressDemand(demand: RedemptionDemand, isReceivable = true): InProgressDemandVm {
    const { locked } = demand;
    const amount = demand.amount?.value ?? undefined;
    const products = (demand.products ?? []).map(buildProduct);
    // A missing contribution counts as 0 for the formatted text, which is null unless the value is
    // above 0. The raw personalContribution is passed on unchanged.
    const contribution = locked?.personalContribution ?? 0;
    // A demand that lists no available actions offers none, so the four flags come out false.
    const offers = (action: RedemptionDemandAction): boolean => !!demand.availableActions?.includes(action);
    return {
      isReceivable,
      ...pick(demand, ['id', 'type', 'inputMode', 'status', 'creationDate', 'receiptDate']),
      ...pick(demand, ['paymentNature', 'paymentMethod', 'paymentReasonCode']),
      amount,
      products,
      isEditable: offers(RedemptionDemandAction.EDIT),
      isDeletable: offers(RedemptionDemandAction.DELETE),
      isCompletable: offers(RedemptionDemandAction.COMPLETE),
      isFloorValuesDeletable: offers(RedemptionDemandAction.DELETE_FLOOR_VALUE),
      isLockedDemand: demand.type === 'LOCKED',
      eventDate: locked?.eventDate,
      personalContribution: locked?.personalContribution,
      newName: locked?.newName,
      personalContributionValue: contribution > 0 ? this.texts.euros(contribution) : null,
      earlyReleaseLabel:
        this.texts.find(`component.early-release.items.${locked?.earlyReleaseLabelCode ?? ''}`) ?? null,
      dateLabel: this.texts.get(`${DEMAND}.date-data`, {
        dateLabel: this.texts.get(buildDateOfEventLabel(locked?.earlyReleaseId)),
        dateValue: this.texts.day(DateHelper.createMoment(locked?.eventDate)),
      }),
      amountValue: this.texts.euros(amount),
      floorValueDeletionDate: this.getInvestmentOptionsWithDeletedFloorValue({ products })[0]
        ?.floorValueDeletionDate,
      explanation: this.getExplanation(demand),
    };
  }

  /**
   * Any type other than AVAILABLE is worded as locked.
   */
  getExplanation(demand: Pick<InProgressDemandVm, 'type' | 'inputMode' | 'creationDate'>): string {
    const course = demand.type === 'AVAILABLE' ? 'available' : 'locked';
    // The later checks overwrite this default. TOTAL_LOCKED on a LOCKED demand gives the
    // total-locked text, while on an AVAILABLE demand it keeps the partial-or-qualified one.
    let extent = 'partial-or-qualified';
    if (demand.inputMode === 'TOTAL') extent = 'total';
    if (demand.inputMode === 'TOTAL_LOCKED' && course === 'locked') extent = 'total-locked';
    return this.texts.get(
      `${DEMAND}.${course}.${extent}-explanation`,
      this.texts.inParis(demand.creationDate),
    );
  }

  /**
   * The result follows the order of plans, then origins, then options. The first entry, whose date
   * buildInProgressDemand shows, is therefore first in the tree and not necessarily the earliest
   * deletion.
   */
  getInvestmentOptionsWithDeletedFloorValue(demand?: Pick<InProgressDemandVm, 'products'>): DemandOptionVm[] {
    return demandOptionsOf(demand?.products ?? []).filter((option) => option.floorValueDeletionDate);
  }

  /**
   * An amount of 0 is still a known amount and takes the message that states it; null and
   * undefined take the other.
   */
  getDeleteDemandMessage({ amount, creationDate }: InProgressDemandVm): string {
    const { date } = this.texts.inParis(creationDate);
    return isNil(amount)
      ? this.texts.get(`${DEMAND}.delete-dialog.info-without-amount`, { date })
      : this.texts.get(`${DEMAND}.delete-dialog.info-with-amount`, {
          date,
          amount: this.texts.euros(amount),
        });
  }
}

/**
 * The converted fields come after the spread, so they replace fields of the same name on the
 * record.
 */
function buildProduct(product: NonNullable<RedemptionDemand['products']>[number]): DemandProductVm {
  const compartments = (product.compartments ?? []).map(({ type, investmentOptions }) => ({
    type,
    investmentOptions: (investmentOptions ?? []).map(buildInvestmentOption),
  }));
  // One unknown option amount makes the product total unknown: 100 and undefined give null, not
  // 100. A product without options also gives null instead of a misleading 0.
  const amounts = demandOptionsOf([{ compartments }]).map(({ amount }) => amount);
  return {
    ...product,
    compartments,
    amount: !amounts.length || amounts.some(isNil) ? null : AmountHelper.sum(amounts),
  };
}

/**
 * Taking amount and unitValue out of the spread keeps the nested records out of the view, which
 * holds plain numbers. A null amount becomes undefined, while 0 stays 0.
 */
function buildInvestmentOption({ amount, unitValue, ...option }: RedemptionDemandOption): DemandOptionVm {
  return {
    ...option,
    amount: amount?.value ?? undefined,
    lastValue: unitValue?.amount?.value ?? undefined,
    lastValueDate: unitValue?.date,
  };
}
