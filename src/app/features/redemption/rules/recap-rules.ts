import type { RedemptionInputMode } from '@core/models/redemption-values';
import type { InProgressDemandVm } from '../models/demand-views';
import type { RedeemableSavingCompartment, RedeemableSavingData } from '../models/redeemable-savings';
import type { RedemptionType } from '../models/redemption-values';
import { isOptionFilled } from './placement-rules';
import { compartmentsOf, isDeductible, isVoluntary } from './savings-tree';

const isAsked = ({ investmentOptions }: RedeemableSavingCompartment): boolean =>
  investmentOptions.some(isOptionFilled);

const isTaxedVoluntary = (compartment: RedeemableSavingCompartment): boolean =>
  isVoluntary(compartment) && !!compartment.taxation?.incomeTax;

/** A simplified demand has no timeline, on either course. */
export const askForTimeLineRecapDatas = (_type?: RedemptionType, inputMode?: RedemptionInputMode): boolean =>
  inputMode !== 'PARTIAL';

export const askForTimeLineDatas = ({ type, inputMode }: InProgressDemandVm): boolean =>
  askForTimeLineRecapDatas(type, inputMode);

export function isTaxExemptionAvailable(
  inputMode?: RedemptionInputMode,
  data?: RedeemableSavingData,
  type?: RedemptionType,
): boolean {
  const savings = data?.redeemableSavings ?? [];
  const isAvailable = type === 'AVAILABLE';
  switch (inputMode) {
    case 'TOTAL':
    case 'PARTIAL':
      return savings.some(
        (saving) =>
          saving.hasVoluntaryPaymentsCompartment &&
          (isAvailable || saving.compartments.some(isTaxedVoluntary)),
      );
    case 'TOTAL_LOCKED':
      return savings.some(
        (saving) =>
          saving.hasLockedVoluntaryPaymentsCompartment && saving.compartments.some(isTaxedVoluntary),
      );
    case 'QUALIFIED':
      return compartmentsOf(savings)
        .filter(isAvailable ? isVoluntary : isTaxedVoluntary)
        .some(isAsked);
    case undefined:
      return false;
  }
}

export function requiresSocialSecurityNumber(
  inputMode?: RedemptionInputMode,
  data?: RedeemableSavingData,
): boolean {
  if (inputMode === 'TOTAL' || inputMode === 'PARTIAL') return !!data?.socialSecurityNumberRequired;
  return (
    inputMode === 'QUALIFIED' &&
    compartmentsOf(data?.redeemableSavings ?? []).some(
      (compartment) =>
        isDeductible(compartment) && compartment.socialSecurityNumberRequired && isAsked(compartment),
    )
  );
}
