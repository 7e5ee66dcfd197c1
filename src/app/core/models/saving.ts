import type { Amount, ItemsList } from './common';
import type { AggregatedAccountSource, AggregatedProductType } from './aggregation-values';
import type { AssetClass, GraphPeriod, InvestmentPeriodUnit } from './fund-values';
import type { DirectedSchemeManagementType, DirectedSchemeSubtype } from './payment-values';
import type { BcaInterestMode, CompositionGroup, SavingFamily } from './saving-values';

export interface SavingsAmounts {
  amount?: Amount;
  availableAmount?: Amount;
  /** Held as cash, on its way into a fund or out of one. */
  cashAmount?: Amount;
  lockedInAmount?: Amount;
  gainsOrLossesAmount?: Amount;
  taxesAmount?: Amount;
  amountAfterTaxesContribution?: Amount;
}

export interface SavingsInformation extends SavingsAmounts {
  /** Of the valuation. */
  date?: string;
  hasPER?: boolean;
  hasOldVersion?: boolean;
  incomeTaxesRate?: number;
  socialContributionsRate?: number;
  socialContributionsStartDate?: string;
}

/** All that the employee holds at the keeper, and for the keeper at its insurers. */
export interface Savings extends ItemsList<SavingsProduct> {
  additionalInformation: SavingsInformation;
}

export interface SavingsProduct extends SavingsAmounts {
  id: string;
  /** "PEE", "PEI", "PERCO", "PERCOI", "RSP" … */
  code: string;
  displayableProductCode: string;
  displayableProductLabel?: string;
  family: SavingFamily;
  /** The id "1" is the keeper itself. */
  accountManagerCompany?: { id: string; label: string };
  agreementNumber?: string;
  conventionNumber?: number | string;
  conventionDenomination?: string;
  partnerContractId?: string;
  version?: number;
  compartments?: SavingsCompartment[];
}

/** Holds its options itself, or splits into sub-compartments that do. */
export interface SavingsCompartment {
  type: CompositionGroup;
  label: string;
  amount?: Amount;
  investmentOptions?: SavingsInvestmentOption[];
  subCompartments?: SavingsCompartment[];
}

export interface SavedFund {
  id: string | number;
  label: string;
  type: CompositionGroup;
  assetClass?: AssetClass;
  amount?: Amount;
  availableAmount?: Amount;
  lockedInAmount?: Amount;
  gainsOrLossesAmount?: Amount;
  units?: number;
  availableUnits?: number;
  lockedInUnits?: number;
  lastValue?: UnitValue;
  levelOfRisk?: number;
  minimumInvestmentPeriod?: { unit: InvestmentPeriodUnit; value: number };
  /** In percent. */
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
  availabilities?: SavingsAvailability[];
  /** Marks such as "SHAREHOLDING". */
  specificities?: string[];
  statusPlan?: string;
  displayOrderNumber?: number;
  /** "6", "8" or "9": an article of the European rules on sustainable finance. */
  esgAllocationCode?: string;
}

/** A fund, the interest-bearing account, or a directed scheme with funds of its own. */
export interface SavingsInvestmentOption extends SavedFund {
  /** 0 stands for the interest-bearing account. */
  fundId?: number;
  retirementDate?: string;
  horizonType?: string;
  managementType?: string;
  /** Begins with the id of the plan. */
  directedSchemeId?: string;
  subscribed?: boolean;
  adhesionFundList?: SavedFund[];
}

export interface UnitValue {
  amount?: Amount;
  date: string;
}

export interface SavingsAvailability {
  /** Absent: at retirement. */
  availabilityDate?: string;
  available: boolean;
  amount?: Amount;
  units?: number;
  gainsOrLossesAmount?: Amount;
  origins?: {
    originFamily: string;
    amount?: Amount;
    units?: number;
    gainsOrLossesAmount?: Amount;
    transferAvailabilities?: { availabilityDate: string; amount: Amount; units?: number }[];
  }[];
}

/** What the employee held on a day of the past. */
export interface ArchivedSavings extends ItemsList<ArchivedProduct> {
  additionalInformation?: SavingsInformation;
}

export interface ArchivedProduct extends Omit<SavingsProduct, 'compartments'> {
  investmentOptions?: Omit<SavingsInvestmentOption, 'adhesionFundList' | 'availabilities'>[];
}

/** The interest-bearing account of a company, one period per financial year. */
export interface BcaDetailRecord {
  bcaAmount?: Amount;
  cutoffDateOfSimpleInterests?: string;
  totalOfSimpleInterest?: Amount;
  periods?: BcaPeriodRecord[];
}

export interface BcaPeriodRecord {
  taxYear?: { start: string; end: string };
  initialCapital?: Amount;
  interestRate?: number;
  interestsTreatment?: BcaInterestMode;
  interestsAlreadyCapitalized?: Amount;
  amountOfSimpleInterests?: Amount;
  cutoffDateOfSimpleInterests?: string;
  cutoffDateOfCapitalizedInterests?: string;
}

export interface ProductAmounts {
  total?: Amount;
  lockedIn?: Amount & { availability?: { type: string; date?: string } };
  available?: Amount;
  taxes?: Amount;
  afterTaxesContributions?: Amount;
  beingTransferred?: Amount;
  gainsOrLosses?: Amount;
}

/** Every plan with its amounts alone, those held elsewhere as well when asked for. */
export interface Products extends ItemsList<ProductRecord> {
  additionalInformation?: { globalAmounts?: ProductAmounts; externalAmounts?: ProductAmounts };
}

export interface AccountManager {
  /** "KVO" is the keeper itself. */
  code: string;
  label: string;
}

export interface ProductRecord {
  id: string;
  code: string;
  displayableCode: string;
  displayableLabel: string;
  family?: { code: string };
  amounts?: ProductAmounts;
  onlyBCA?: boolean;
  accountManagerCompany?: AccountManager;
  date?: string;
  /** Held at the keeper. */
  internalAccount?: boolean;
  companyLabel?: string;
}

export interface InvestmentsPage extends ItemsList<InvestmentRecord> {
  page?: { pageNumber: number; totalPages: number };
}

export interface InvestmentRecord {
  dataSource?: { code: string };
  product?: { id: string; displayableCode: string; displayableLabel: string; family?: { code: string } };
  companyLabel?: string;
  accountManagerCompany?: AccountManager;
  accountingDate?: string;
  investmentOption?: {
    id: string;
    type?: string;
    assetClass?: string;
    levelOfRisk?: number;
    label: string;
    minimumInvestmentPeriod?: { value?: number; unit?: InvestmentPeriodUnit; label?: string };
    percentagePerformances?: { since: string; value: number }[];
  };
  amounts?: Pick<ProductAmounts, 'total' | 'gainsOrLosses' | 'available' | 'lockedIn'>;
  unit?: number;
  lastValue?: { amount?: Amount };
}

/** Its amounts are plain numbers of euros. */
export interface SavingsEvolutionPoint {
  valueDate: string;
  savingsAmount: number;
  savingsPerProduct?: { productCode: string; displayableProductCode: string; savingsAmount: number }[];
}

export interface MovementsOfDay {
  date: string;
  accountMovements?: {
    product?: { productCode: string; displayableProductCode: string };
    natureCode: string;
    originFamily?: string;
    regularized?: boolean;
    type: string;
    amount?: Amount;
    requestingDate?: string;
  }[];
}

/** The plans with the funds that they offer, whether the employee holds some or not. */
export interface FundSynthesis {
  availableProducts?: AvailableProduct[];
}

export interface AvailableProduct {
  code: string;
  conventionDenomination?: string;
  conventionNumber?: number | string;
  displayableProductCode: string;
  displayableProductLabel: string;
  bca?: { alreadyCapitalizedInterest?: Amount; amount?: Amount; investmentOpened?: boolean };
  funds?: AvailableFund[];
}

export interface AvailableFund extends Pick<
  SavedFund,
  'label' | 'assetClass' | 'levelOfRisk' | 'minimumInvestmentPeriod' | 'lastValue'
> {
  id: number;
  /** A number on this route. */
  esgAllocationCode?: number;
  percentagePerformance1year?: Amount;
  percentagePerformance3years?: Amount;
  percentagePerformance5years?: Amount;
  planStatus?: string;
  savingAmount?: Amount;
  savingUnits?: number;
  gainsOrLossesAmount?: Amount;
  investmentOpened?: boolean;
}

/** The employee's savings at the keeper and elsewhere, by product. */
export interface AggregatedSavings extends ItemsList<AggregatedProduct> {
  additionalInformation?: { amounts?: ProductAmounts };
}

/** One product held with one account manager for one company. */
export interface AggregatedProduct {
  code: AggregatedProductType;
  displayableCode: string;
  displayableLabel: string;
  family: SavingFamily;
  source: AggregatedAccountSource;
  amounts?: ProductAmounts;
  company?: { id: string; label: string };
  accountManagerCompany?: { id: string; label: string };
  lastUpdate?: string;
  investmentOptions?: AggregatedInvestmentOption[];
}

export interface AggregatedInvestmentOption {
  fundId?: number;
  id: string;
  label: string;
  /** As its provider names it. */
  assetClass?: string;
  riskLevel?: number;
  minimumInvestmentPeriod?: { value: number; unit: InvestmentPeriodUnit };
  minimumInvestmentPeriodLabel?: string;
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
  amounts?: ProductAmounts;
  availabilityDate?: string;
  units?: number;
  unitValue?: number;
}

/** A way to spread savings over funds that the keeper follows by itself, up to a date. */
export interface DirectedScheme {
  id: string;
  label: string;
  amount?: Amount;
  product?: {
    displayableCode: string;
    displayableLabel: string;
    family: SavingFamily;
    partnerContractId?: string;
  };
  subtype: DirectedSchemeSubtype;
  managementType: DirectedSchemeManagementType;
  accountManagerCompany?: { code?: string };
  /** `breakdownUnitsLeft` counts the periods of the board until the date. */
  retirement?: { date?: string; breakdownUnitsLeft?: { value: number } };
  breakdownBoard?: DirectedSchemeBoard;
  investmentSupports?: { id: string; label: string; assetClass?: AssetClass }[];
  /** The employee's present choice. */
  subscribed: boolean;
  /** Counts as the present choice while none is subscribed. */
  defaultSubscription: boolean;
  defaultScheme?: boolean;
  freeManagementAllowed: boolean;
  automaticReallocation?: boolean;
}

/** The share of each support by the periods left: the n-th breakdown applies when n periods are left. */
export interface DirectedSchemeBoard {
  type: CompositionGroup;
  unit: GraphPeriod;
  url?: string;
  supports?: { id: string; breakdowns?: { rate: number }[] }[];
}

export interface DirectedSchemeUpdate {
  subscribed?: boolean;
  /** "YYYY-MM-DD" */
  retirement?: { date?: string };
}
