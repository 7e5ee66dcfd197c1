import type {
  BcaIncomesRecord,
  FundDividendRecord,
  InvestmentDemandRecord,
  PaymentDemandRecord,
  UnitsAdjustmentRecord,
} from '@core/models/operation-records';
import type { TransferRecord } from '@core/models/transfer';

/** The record behind a transaction's link, for each kind that has a detail page. */
export interface DetailRecords {
  INVESTMENT_DEMANDS: InvestmentDemandRecord;
  PAYMENT_DEMANDS: PaymentDemandRecord;
  TRANSFERS: TransferRecord;
  DIVIDENDS: FundDividendRecord;
  INCOMES: BcaIncomesRecord;
  UNIT_ADJUSTMENTS: UnitsAdjustmentRecord;
}

export type DetailKind = keyof DetailRecords;
