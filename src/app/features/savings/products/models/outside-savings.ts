import type { Dayjs } from 'dayjs';
import type { AggregatedDataSourceCode } from '@core/models/aggregation-values';
import type { AccountManager } from '@core/models/saving';
import type { SavingFamily } from '@core/models/saving-values';
import type { FundByFcp } from '@features/funds/public';

/** What the employee holds at the keeper and elsewhere, in one glance. */
export interface SavingProductsDetail {
  total?: number | null;
  gainsOrLoss?: number | null;
  hasExternalProducts: boolean;
  internalAmount?: number;
  externalAmount?: number;
  /** The day of the newest valuation. */
  estimatedDate?: Dayjs;
  families?: SavingFamilyProducts[];
}

export interface SavingFamilyProducts {
  family?: SavingFamily;
  displayableProductCodes: string[];
}

/** A slice; one with details is made of several. */
export interface SavingDonutEntry {
  type: 'simple' | 'detailed';
  label: string;
  value: number;
  details?: SavingDonutEntry[];
}

export interface AggregatedAmounts {
  total: number;
  available: number;
  /** Absent when nobody knows them. */
  gainsOrLosses?: number;
}

/** A savings product held elsewhere, company by company. */
export interface AggregatedProductInvestments {
  id: string;
  label: string;
  amounts: AggregatedAmounts;
  companiesInvestments: CompanyInvestments[];
}

export interface CompanyInvestments {
  companyLabel?: string;
  accountManagerCompany?: AccountManager;
  associatedAccountId: string;
  lastUpdateDate?: string;
  globalAmounts: AggregatedAmounts;
  dataSource: AggregatedDataSourceCode;
  isAvailableAtRetirement: boolean;
  funds: FundByFcp[];
  fundsContainsShares: boolean;
  shareholdings?: AggregatedShareholdings;
}

export interface AggregatedShareholdings {
  acquired: HeldShares[];
  /** They count in no sum until they are the employee's. */
  acquisitionInProgress: (HeldShares & { availabilityDate?: string })[];
}

export interface HeldShares {
  totalUnits?: number;
  unitAmount?: number | null;
  totalAmount?: number | null;
}
