import type { Amount } from '@core/models/common';
import type { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { EsgAllocationCode } from './esg-allocation';
import type { FundPerformances } from './fund-by-fcp';

// The fields that the fund builders read from the records of the savings, which is a later feature.

export interface PositionProduct {
  code?: string;
  displayableProductCode?: string;
  displayableProductLabel?: string;
}

export interface PositionFund extends FundPerformances {
  fundId?: number;
  label: string;
  displayOrderNumber?: number;
  assetClass?: AssetClass;
  levelOfRisk?: number;
  minimumInvestmentPeriod?: { value?: number; unit?: InvestmentPeriodUnit };
  statusPlan?: string;
  lastValue?: { amount?: Amount; date?: string };
  esgAllocationCode?: EsgAllocationCode;
  amount?: Amount;
  units?: number;
  gainsOrLossesAmount?: Amount;
}

/** What the employee holds of one fund in one compartment of a plan. */
export interface SavedPosition {
  product: PositionProduct;
  fund: PositionFund;
}

/** A directed scheme with the funds that it holds. */
export interface SchemePosition {
  adhesionFundList?: readonly AdhesionPosition[] | null;
}

interface AdhesionPosition extends Pick<
  PositionFund,
  'label' | 'assetClass' | 'amount' | 'units' | 'gainsOrLossesAmount'
> {
  id: string | number;
}
