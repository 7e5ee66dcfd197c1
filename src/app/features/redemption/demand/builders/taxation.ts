/*
 * Works out which parts of a demand are taxed, for the recap to explain. One path reduces the
 * savings tree to one entry per product and kind of payment; the other decides from the state
 * whether deductible voluntary payments will add to the taxable income. The functions are pure:
 * they read what they are given and write to no store.
 */
import { uniq, uniqBy } from 'es-toolkit';
import type { RedemptionInputMode } from '@core/models/redemption-values';
import type {
  RedeemableSaving,
  RedeemableSavingCompartment as Compartment,
} from '../../models/redeemable-savings';
import type { RedemptionState } from '../../models/redemption-state';
import { RedemptionMode } from '../../models/redemption-values';
import { getAskedAmountOfDeductibleVoluntaryPayments } from '../../rules/placement-rules';
import { drawnOrigins } from '../../rules/recap-rules';
import { isVoluntary } from '../../rules/savings-tree';

export interface TaxationEntry {
  product: string;
  compartment: Compartment;
}

type Modes = Pick<RedemptionState, 'redemptionInputMode' | 'redemptionMode'>;
type NoteSource = Modes &
  Pick<
    RedemptionState,
    'redeemableSavingData' | 'redeemableSavingsAmounts' | 'excludeDeductibleVoluntaryPayments'
  >;

/** Whether the demand names its funds. */
export const isExpandedDisplay = ({ redemptionInputMode, redemptionMode }: Modes): boolean =>
  redemptionInputMode === 'QUALIFIED' && redemptionMode === RedemptionMode.DETAILED;

/**
 * An origin of type EMPTY is treated as an employee savings payment, so its product appears in the
 * list too.
 */
export const isEmployeeSavingPayment = ({ type }: Compartment): boolean =>
  type === 'EMPTY' || type === 'EMPLOYEE_SAVINGS_PAYMENTS';

export const isMandatoryPayment = ({ type }: Compartment): boolean => type === 'MANDATORY_PAYMENTS';

/** The first taxed origin of each product and kind that the demand draws on. */
export function buildTaxationEntries(
  savings: readonly RedeemableSaving[],
  inputMode?: RedemptionInputMode,
): TaxationEntry[] {
  // Each saving is passed alone, because the origins that come back are paired here with the
  // product code of their saving.
  const entries = savings.flatMap((saving) =>
    drawnOrigins([saving], inputMode)
      .filter(({ taxation }) => taxation)
      .map((compartment) => ({ product: saving.productCode, compartment })),
  );
  // All voluntary origins of a product share one key, whatever their type: two of them in PEE give
  // a single "PEE VOLUNTARY" entry, and the first one met stays.
  return uniqBy(
    entries,
    ({ product, compartment }) => `${product} ${isVoluntary(compartment) ? 'VOLUNTARY' : compartment.type}`,
  );
}

/** Such as "(PEE, PERCO)". */
export function buildEmployeeSavingsProductList(entries: readonly TaxationEntry[]): string | undefined {
  const products = entries.filter(({ compartment }) => isEmployeeSavingPayment(compartment));
  return products.length > 0 ? `(${uniq(products.map(({ product }) => product)).join(', ')})` : undefined;
}

/** Set when the demand adds to the taxable income; how much is unknown for a single amount. */
export function findTaxedPayments(state: NoteSource): { amount?: number } | undefined {
  const { redeemableSavingData: data, redeemableSavingsAmounts: amounts } = state;
  if (!data?.hasVoluntaryInvestments || !data.hasIncomeTax || state.excludeDeductibleVoluntaryPayments)
    return undefined;
  // A missing amount counts as 0, and 0 gives undefined, meaning that there is nothing to tell.
  const ifAny = (amount = 0) => (amount > 0 ? { amount } : undefined);
  switch (state.redemptionInputMode) {
    case 'TOTAL':
      return ifAny(amounts?.deductibleVoluntaryPaymentsAmount);
    case 'QUALIFIED':
      return ifAny(getAskedAmountOfDeductibleVoluntaryPayments(data.redeemableSavings));
    case 'PARTIAL':
      // The empty object says taxed, amount unknown. It must stay distinct from undefined, which
      // says not taxed.
      return state.redemptionMode === RedemptionMode.SIMPLIFIED ? {} : undefined;
    default:
      return undefined;
  }
}
