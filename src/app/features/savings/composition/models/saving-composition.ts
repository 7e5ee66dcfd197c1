import type { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { FundByAssetsClass, FundByFcp, FundInvestmentOptionVm } from '@features/funds/public';
import type { ProductVm } from '../../models/savings';

/** The funds and asset classes in which the money of some plans sits. Amounts are in euros. */
export interface SavingCompositionVm {
  /** The lines to show; the funds of directed schemes are not among them. */
  byFcp: FundByFcp[];
  byAssetsClass: FundByAssetsClass[];
  byFcpDistributionDonut: FundByFcp[];
  byFcpDistributionDonutWithoutDirectedSchemes?: FundByFcp[];
  byAssetsClassDistributionDonut: FundByAssetsClass[];
  byAssetsClassDistributionDonutWithoutDirectedSchemes?: FundByAssetsClass[];
  investmentOptions: FundInvestmentOptionVm[];
  products: ProductVm[];
  /** It is one plan, and that plan holds directed schemes with funds. */
  withAdhesion: boolean;
  showDirectedScheme: boolean;
  /** Directed schemes included, cash not. */
  amount?: number;
  shares?: number;
  gainOrLoss?: number;
  nbrOfProduct?: number;
  validityDate?: string;
  title?: string;
  /** Translation key. */
  tooltip?: string;
  productCode?: string;
  /** Translation key; only where the retirement plans have several account managers. */
  accountManagerLabel?: string;
  /** This and the next are the directed scheme's, in directed-scheme mode. */
  label?: string;
  retirementDate?: string;
  traceOrigin?: SavingTraceOrigin;
  /** Derived from `products`. */
  readonly isArchiveSavings: boolean;
  /** Money being transferred, derived from `products`. */
  readonly cash: number;
}

/** Fills in the defaults and the derived fields: use it, not a spread, for a copy with other `products`. */
export function createSavingComposition(fields: Partial<SavingCompositionVm> = {}): SavingCompositionVm {
  const { products = [] } = fields;
  return {
    byFcp: [],
    byAssetsClass: [],
    byFcpDistributionDonut: [],
    byAssetsClassDistributionDonut: [],
    investmentOptions: [],
    withAdhesion: false,
    showDirectedScheme: false,
    ...fields,
    products,
    isArchiveSavings: products.some(({ isArchiveProduct }) => isArchiveProduct),
    cash: AmountHelper.sum(products.map(({ cashAmount }) => Math.max(cashAmount?.value ?? 0, 0))),
  };
}

/** Both maps have the key "all", then one key per plan name. */
export interface SavingCompositionMobileVm {
  compositionsByFund: Map<string, FundByFcp[]>;
  compositionsByClass: Map<string, FundByAssetsClass[]>;
}
