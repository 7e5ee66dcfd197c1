import { AmountHelper } from '@core/helpers/amount-helper';
import type { RedemptionAllocationCode } from '@core/models/redemption-values';
import type {
  RedeemableInvestmentOption,
  RedeemableSaving,
  RedeemableSavingCompartment,
  RedeemableSavingData,
} from '../models/redeemable-savings';

interface Origin {
  type: RedemptionAllocationCode;
}

export const isDeductible = ({ type }: Origin): boolean => type === 'DEDUCTIBLE_VOLUNTARY_PAYMENTS';

export const isVoluntary = (origin: Origin): boolean =>
  isDeductible(origin) || origin.type === 'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS';

export const compartmentsOf = (savings: readonly RedeemableSaving[]): RedeemableSavingCompartment[] =>
  savings.flatMap(({ compartments }) => compartments);

export const optionsOf = (savings: readonly RedeemableSaving[]): RedeemableInvestmentOption[] =>
  compartmentsOf(savings).flatMap(({ investmentOptions }) => investmentOptions);

/** Leaves out the deductible payments only. The copy shares its compartments with the source. */
export const filterRedeemableSavingDataWithoutVoluntaryPayments = (
  data: RedeemableSavingData,
): RedeemableSavingData => keepOrigins(data, (origin) => !isDeductible(origin));

/** Keeps both kinds of voluntary payments. The copy shares its compartments with the source. */
export const filterRedeemableSavingDataOnlyC1 = (data: RedeemableSavingData): RedeemableSavingData =>
  keepOrigins(data, isVoluntary);

function keepOrigins(data: RedeemableSavingData, keep: (origin: Origin) => boolean): RedeemableSavingData {
  const redeemableSavings = data.redeemableSavings.flatMap((saving) => {
    const compartments = saving.compartments.filter(keep);
    if (compartments.length === 0) return [];
    return {
      ...saving,
      compartments,
      referenceAmount: AmountHelper.sum(compartments.map(({ referenceAmount }) => referenceAmount)),
      availableAmount: AmountHelper.sum(compartments.map(({ availableAmount }) => availableAmount)),
      lockedInAmount: AmountHelper.sum(compartments.map(({ lockedAmount }) => lockedAmount)),
    };
  });
  return { ...data, redeemableSavings, hasVoluntaryInvestments: false };
}

/** A copy of the plan in which these origins replace those of their type; its other origins stay. */
export const withOrigins = (
  saving: RedeemableSaving,
  origins: readonly RedeemableSavingCompartment[],
): RedeemableSaving => ({
  ...saving,
  compartments: saving.compartments.map((held) =>
    structuredClone(origins.find(({ type }) => type === held.type) ?? held),
  ),
});
