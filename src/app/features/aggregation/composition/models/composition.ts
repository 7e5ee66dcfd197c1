import type { AggregatedAccountSource, AggregatedProductType } from '@core/models/aggregation-values';
import type { ProductAmounts } from '@core/models/saving';
import type { SavingFamily } from '@core/models/saving-values';
import type { NavigationLink } from '@design-system/links/navigation-link';
import type { FundByFcp } from '@features/funds/public';
import type { DropdownMenuOptions } from './dropdown-menu';

/** All that the employee holds, at the keeper and elsewhere. */
export interface AggregatedAssetsCompositionByProductFamily {
  generalProducts: AggregatedSavingProductComposition[];
  retirementProducts: AggregatedSavingProductComposition[];
}

export interface AggregatedSavingProductComposition {
  label: string;
  code: AggregatedProductType;
  displayableCode: string;
  family: SavingFamily;
  amounts: ProductAmounts;
  compositionByCompany: AggregatedCompanyAssetsComposition[];
}

/** One product that is held with one account manager for one company. */
export interface AggregatedCompanyAssetsComposition {
  company?: { id: string; label: string };
  /** Where the plan has another name than its product. */
  planLabel?: string;
  accountManager?: { id: string; label: string };
  amounts: ProductAmounts;
  productFamily: SavingFamily;
  productSource: AggregatedAccountSource;
  productCode: AggregatedProductType;
  /** As received: a date, with or without a time. Absent when nobody knows how old the amounts are. */
  lastUpdate?: string;
  /** Empty for shares, which have the two lists below. */
  funds: FundByFcp[];
  availableShareHoldingFunds: FundByFcp[];
  blockedShareHoldingFunds: FundByFcp[];
  navigationLink?: NavigationLink;
  menuOptions?: DropdownMenuOptions;
}
