import type { Amount } from '@core/models/common';
import type {
  SavedFund,
  SavingsCompartment,
  SavingsInformation,
  SavingsInvestmentOption,
  SavingsProduct,
  UnitValue,
} from '@core/models/saving';

// The API's records with their lists always present. All features share one held saving: never write into it.

export interface SavingsVm {
  additionalInformation: SavingsAdditionalInformationVm;
  /** By convention number, empty plans last. */
  items: ProductVm[];
}

export type SavingsAdditionalInformationVm = SavingsInformation;

/** One plan. */
export interface ProductVm extends Omit<SavingsProduct, 'accountManagerCompany' | 'compartments'> {
  accountManagerCompany: CompanyVm;
  /** Empty on an archived plan. */
  compartments: CompartmentVm[];
  /** On an archived plan only; the options of a current plan are in its compartments. */
  investmentOptions?: ArchiveInvestmentOptionVm[];
  isArchiveProduct: boolean;
}

/** Who keeps a plan: the id "1" is the keeper, any other an insurer. */
export interface CompanyVm {
  id?: string;
  label?: string;
}

/** The money of one origin. It holds its options itself, or splits into sub-compartments that do. */
export interface CompartmentVm extends Pick<SavingsCompartment, 'type' | 'label'> {
  amount?: Amount;
  investmentOptions: SavingsInvestmentOptionVm[];
  subCompartments: CompartmentVm[];
}

/** A fund of a directed scheme; its `id` is the fund id. */
export interface AdhesionFundVm extends Omit<
  SavedFund,
  'lastValue' | 'minimumInvestmentPeriod' | 'availabilities'
> {
  lastValue: UnitValueVm;
  minimumInvestmentPeriod: InvestmentPeriodVm;
  availabilities: AvailabilityVm[];
  specificities: string[];
}

/** A fund, the interest-bearing holding or a directed scheme, within one compartment. */
export interface SavingsInvestmentOptionVm
  extends AdhesionFundVm, Omit<SavingsInvestmentOption, keyof SavedFund | 'adhesionFundList'> {
  adhesionFundList: AdhesionFundVm[];
  /** Set only on the copies that the directed-scheme views hand on. */
  productId?: string;
}

export type ArchiveInvestmentOptionVm = Pick<
  SavingsInvestmentOptionVm,
  | 'id'
  | 'fundId'
  | 'label'
  | 'type'
  | 'assetClass'
  | 'amount'
  | 'units'
  | 'lastValue'
  | 'specificities'
  | 'statusPlan'
  | 'displayOrderNumber'
>;

export interface AvailabilityVm {
  /** Absent on a locked part: at retirement. */
  availabilityDate?: string;
  available?: boolean;
  amount?: Amount;
  units?: number;
  gainsOrLossesAmount?: Amount;
  origins: AvailabilityOriginVm[];
}

export interface AvailabilityOriginVm {
  originFamily?: string;
  amount?: Amount;
  units?: number;
  gainsOrLossesAmount?: Amount;
  transferAvailabilities: TransferAvailabilityVm[];
}

export interface TransferAvailabilityVm {
  availabilityDate?: string;
  amount?: Amount;
  units?: number;
}

export type UnitValueVm = Partial<UnitValue>;
export type InvestmentPeriodVm = Partial<NonNullable<SavedFund['minimumInvestmentPeriod']>>;
