/*
 * Decides what the recap of a demand has to ask or show: a timeline, a tax exemption, a social
 * security number. The exemption starts from the origins the input mode draws on, then narrows
 * them to voluntary payments; the number goes by the mode first.
 */
import type { RedemptionInputMode } from '@core/models/redemption-values';
import type { InProgressDemandVm } from '../models/demand-views';
import type {
  RedeemableSaving,
  RedeemableSavingCompartment,
  RedeemableSavingData,
} from '../models/redeemable-savings';
import type { RedemptionType } from '../models/redemption-values';
import { isOptionFilled } from './placement-rules';
import { compartmentsOf, isDeductible, isVoluntary } from './savings-tree';

const isAsked = ({ investmentOptions }: RedeemableSavingCompartment): boolean =>
  investmentOptions.some(isOptionFilled);

/** The origins that a demand of this mode takes money from, or may take it from. */
export function drawnOrigins(
  savings: readonly RedeemableSaving[],
  inputMode?: RedemptionInputMode,
): RedeemableSavingCompartment[] {
  // A qualified demand draws on the origins with a filled option. Other modes, and no mode at all,
  // go by the money held, so an origin at 0 is left out.
  return compartmentsOf(savings).filter((origin) => {
    if (inputMode === 'QUALIFIED') return isAsked(origin);
    return (inputMode === 'TOTAL_LOCKED' ? origin.lockedAmount : origin.referenceAmount) > 0;
  });
}

/** A simplified demand has no timeline, on either course. */
export const askForTimeLineRecapDatas = (_type?: RedemptionType, inputMode?: RedemptionInputMode): boolean =>
  inputMode !== 'PARTIAL';

export const askForTimeLineDatas = ({ type, inputMode }: InProgressDemandVm): boolean =>
  askForTimeLineRecapDatas(type, inputMode);

/**
 * Available voluntary payments qualify whatever their taxation; on another type the origin must
 * carry income tax. Without a mode the answer is false.
 */
export const isTaxExemptionAvailable = (
  inputMode?: RedemptionInputMode,
  data?: RedeemableSavingData,
  type?: RedemptionType,
): boolean =>
  !!inputMode &&
  drawnOrigins(data?.redeemableSavings ?? [], inputMode)
    .filter(isVoluntary)
    .some(({ taxation }) => type === 'AVAILABLE' || taxation?.incomeTax);

export function requiresSocialSecurityNumber(
  inputMode?: RedemptionInputMode,
  data?: RedeemableSavingData,
): boolean {
  // These two modes take one flag for all the savings, whereas a qualified demand looks for an
  // asked deductible origin that needs the number. Any other mode gives false.
  if (inputMode === 'TOTAL' || inputMode === 'PARTIAL') return !!data?.socialSecurityNumberRequired;
  return (
    inputMode === 'QUALIFIED' &&
    compartmentsOf(data?.redeemableSavings ?? []).some(
      (compartment) =>
        isDeductible(compartment) && compartment.socialSecurityNumberRequired && isAsked(compartment),
    )
  );
}
