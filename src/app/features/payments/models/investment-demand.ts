import type { TaxDeductibility } from '@core/models/payment-values';
import type { FundByFcp } from '@features/funds/public';
import type { AmountControl, InvestmentOptionVm, InvestmentProductVm } from './investment-product';

/** A line with its amount. The lines of a recurring payment opened for change have only a few of the fields. */
export interface DemandOption extends Partial<Omit<InvestmentOptionVm, 'formControl' | 'fundDetailByFcp'>> {
  investmentOptionId: string;
  amount: number;
  fundDetailByFcp: Pick<FundByFcp, 'title'> & Partial<FundByFcp>;
}

export interface DemandProduct extends Partial<Omit<InvestmentProductVm, 'investmentOptions'>> {
  id: string;
  investmentOptions: DemandOption[];
}

/** The payment being built. It holds plain records, never a form control. */
export interface CreateVoluntaryInvestmentDemand {
  /** Only while an existing recurring payment is changed. */
  id?: string;
  /** In months; none for a one-time payment. */
  periodicity?: number | null;
  products: DemandProduct[];
  taxFreeOpportunity?: TaxDeductibility | null;
}

export function toDemandOption(line: DemandOption & { formControl?: AmountControl }): DemandOption {
  const copy = { ...line };
  delete copy.formControl;
  return copy;
}

export const amountPlacedOn = (product: DemandProduct | undefined, optionId: string): number | undefined =>
  product?.investmentOptions.find(({ investmentOptionId }) => investmentOptionId === optionId)?.amount;
