import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';

type Rates = ReturnType<ProfitSharingTransactionFacade['getMinAndMaxTaxBenefitRate']>;

/** Loads the options of all allocations, which hold the terms of their charities. */
export function injectDonationOptions(): Signal<readonly ProfitSharingOption[] | undefined> {
  const transactionFacade = inject(ProfitSharingTransactionFacade);
  transactionFacade.loadProfitSharingOptions();
  return toSignal(transactionFacade.profitSharingOptions$);
}

/** The sentence for one rate or for a range; none without a rate. */
export function taxBenefitText(
  { minTaxBenefitRate, maxTaxBenefitRate }: Rates,
  keys: Record<'single' | 'double', string>,
): { key: string; params: Record<string, number> } | undefined {
  if (minTaxBenefitRate === null || maxTaxBenefitRate === null) return undefined;
  return minTaxBenefitRate < maxTaxBenefitRate
    ? { key: keys.double, params: { minTaxBenefitRate, maxTaxBenefitRate } }
    : { key: keys.single, params: { taxBenefitRate: minTaxBenefitRate } };
}
