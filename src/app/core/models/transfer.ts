/*
 * These are the shapes for moving savings, in three flows: transfers between products, reblocking
 * of available savings, and consolidation of savings held elsewhere. In the first two, a list of
 * what can leave and where it can go is read first, then a demand is sent that refers to products
 * and options by id and gives each receiving option a TransferShare. A transfer can also be
 * simulated for its dates, and is later read back as a TransferRecord. Consolidation instead pairs
 * a document context with the papers attached for it.
 */
import type { Amount, HateoasLink, ItemsList } from './common';
import type { AssetClass, InvestmentPeriodUnit } from './fund-values';
import type {
  DirectedSchemeManagementType,
  DirectedSchemeSubtype,
  ProductFamily,
  TaxDeductibility,
} from './payment-values';
import type { AccountManagerCompanyCode } from './profile-values';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  ConsolidationProductFamily,
  InvestmentOptionType,
  RelockingKind,
  TransferCode,
  TransferKind,
  TransferStatus,
} from './transfer-values';

export interface PlanNames {
  id: string;
  productCode: string;
  displayableCode?: string;
  displayableLabel?: string;
}

/** The price at which units were bought or sold, and its day. */
export interface AppliedValue {
  amount?: Amount;
  date?: string;
}

/** Years, or until retirement. */
export interface LockPeriod {
  retirement: boolean;
  years?: number;
}

/**
 * Shared by the receiving, issuing and relockable options, so one display can serve all three.
 * Every figure is optional, and code that shows them has to cope with each being absent.
 */
interface FundFigures {
  fundId?: number;
  assetClass?: AssetClass;
  levelOfRisk?: number;
  esgAllocationCode?: number;
  gainsOrLossesAmount?: Amount;
  percentagePerformance1year?: number;
  percentagePerformance3years?: number;
  percentagePerformance5years?: number;
}

/** A unit in which a share of the savings may be given. */
export interface AllocationUnit {
  /**
   * `Extract` keeps this tied to TransferCode: a misspelt unit would vanish from the union instead
   * of raising an error here.
   */
  type: Extract<TransferCode, 'AMOUNT' | 'PERCENTAGE' | 'UNIT'>;
  decimalPlaces?: number;
}

/** A fund or directed scheme that savings can go to. */
export interface ReceivingOption extends FundFigures {
  id: string;
  type: InvestmentOptionType;
  subtype?: DirectedSchemeSubtype;
  label: string;
  savingAmount?: Amount;
  minimumInvestmentPeriod?: { value: number; unit: InvestmentPeriodUnit };
  directedSchemeId?: string;
  subscribed?: boolean;
  retirementDate?: string;
  horizonType?: string;
  managementType?: DirectedSchemeManagementType;
}

export interface ReceivingProduct extends PlanNames {
  blockingPeriod?: LockPeriod;
  receivingInvestmentOptions?: ReceivingOption[];
}

/** A fund, blocked account or directed scheme that savings can leave. */
export interface IssuingOption extends FundFigures {
  id: string;
  type: InvestmentOptionType;
  label: string;
  subscribed?: boolean;
  retirementDate?: string;
  lastValue?: AppliedValue;
  forbiddenFloorValue: boolean;
  underlyingShare?: { lastValue?: AppliedValue & { type: string } };
  authorizedAllocationUnits?: AllocationUnit[];
  isInvestmentOptionAvailable: boolean;
  transferableSavingAmount?: Amount;
  transferableUnits: number;
  valorization?: { periodicity?: string };
  receivingProducts?: ReceivingProduct[];
  /**
   * Each entry adds figures to a CompartmentReference, and a demand takes the reference alone.
   * Passing a whole entry compiles too, but would send its amounts along, so copy just the
   * reference fields.
   */
  frenchInvestmentCompartments?: (CompartmentReference & {
    savingAmount?: Amount;
    transferableUnits: number;
  })[];
  /**
   * The same savings seen by release date rather than by compartment. As above, only the
   * AvailabilityReference part belongs in a demand.
   */
  availabilities?: (AvailabilityReference & {
    isBlockedUntilRetirement: boolean;
    amount?: Amount;
    transferableUnits: number;
  })[];
}

export interface CompartmentReference {
  type: string;
  isFrenchTaxFreeOpportunity: boolean;
}

export interface AvailabilityReference {
  isAvailable: boolean;
  date?: string;
}

export interface TransferableProduct extends PlanNames {
  type: Extract<TransferCode, 'INTERNAL' | 'EXTERNAL'>;
  blockingPeriod?: LockPeriod;
  hasInvestmentOnOldVersion?: boolean;
  accountManagerCompany?: { code: AccountManagerCompanyCode; label: string };
  partnerContractId?: string;
  compartments?: { type: string; directedSchemeId?: string; directedSchemeSubscription: boolean }[];
  issuingInvestmentOptions?: IssuingOption[];
}

/** What may be moved, and where to. */
export interface TransferableProducts extends ItemsList<TransferableProduct> {
  /**
   * Stated once for the whole list, not per product, so it has to be kept when the items are taken
   * out of their wrapper.
   */
  additionalInformation?: { disvestmentType: DisvestmentType };
}

/** Which savings leave first: the oldest or the newest. */
export type DisvestmentType = 'FIFO' | 'LIFO';

/** The share of one option, in the unit that the employee has chosen. */
export interface TransferShare {
  id: string;
  /**
   * `amount`, `rate` and `unit` are alternatives that the type does not enforce. For a quarter of
   * the savings, fill in `rate: 25`, not 0.25, and leave the other two out.
   */
  amount?: Amount;
  /** In percent. */
  rate?: number;
  unit?: number;
}

export interface TransferDemandRequest {
  /**
   * One demand takes savings out of a single option and into a single product, though it may
   * spread them over several options there. Emptying two funds therefore takes two demands.
   */
  issuingProduct: {
    id: string;
    issuingInvestmentOption: {
      id: string;
      floorValue?: number;
      availability?: AvailabilityReference;
      /**
       * Partial because a demand may name the compartment by only one of its two fields; the lists
       * of issuing options give both.
       */
      frenchInvestmentCompartment?: Partial<CompartmentReference>;
    };
  };
  receivingProduct: { id: string; receivingInvestmentOptions: TransferShare[] };
}

/** A step of a transfer; its date is an estimate until it has happened. */
export interface TransferStep {
  date?: string;
  status: 'ESTIMATED' | 'EXECUTED';
}

/** Savings moved from some funds into others, asked for or done. */
export interface TransferRecord {
  id: string;
  type: TransferKind;
  status: TransferStatus;
  date: string;
  /** Of the day, when known. */
  time?: string;
  isDeletable?: boolean;
  /** The deadline for cancelling it. */
  deadlineTime?: string;
  /**
   * Both sides are optional lists, so a reader must allow for a record with neither.
   */
  issuingProducts?: TransferIssuingProduct[];
  receivingProducts?: TransferReceivingProduct[];
  _links?: { self?: HateoasLink };
}

export interface TransferIssuingProduct extends PlanNames {
  conventionNumber?: number;
  conventionDenomination?: string;
  issuingInvestmentOptions?: TransferIssuingOption[];
}

export interface TransferReceivingProduct extends PlanNames {
  family?: ProductFamily;
  frenchTaxFreeOpportunity?: TaxDeductibility;
  receivingInvestmentOptions?: TransferReceivingOption[];
  /**
   * These options sit one level deeper and outside `receivingInvestmentOptions`, so a sum over
   * that list alone leaves them out.
   */
  additionalInvestments?: { additionalInvestmentOptions: TransferReceivingOption[] }[];
}

export interface TransferIssuingOption {
  id: string;
  label: string;
  type: InvestmentOptionType;
  amount?: Amount;
  redemptionFees?: Amount;
  transferFees?: Amount;
  socialContributions?: Amount;
  units?: number;
  lastValue?: AppliedValue;
  disvestmentValue?: AppliedValue;
  /** In euros: nothing is sold below it. */
  floorValue?: number;
  availability?: AvailabilityReference;
  frenchInvestmentCompartment?: Partial<CompartmentReference>;
  divestment?: TransferStep;
  nextValorization?: string;
}

export interface TransferReceivingOption extends TransferShare {
  /**
   * Narrows the inherited amount by adding a display precision; it still fits wherever a
   * TransferShare is expected.
   */
  amount?: Amount & { numberDecimalToDisplay?: number };
  label: string;
  type?: InvestmentOptionType;
  fundId?: number;
  entranceFees?: Amount;
  socialContributions?: Amount;
  reinvestmentValue?: AppliedValue;
  investment?: TransferStep;
}

/** The answer to a new demand: it names its one product and option. */
export interface CreatedTransfer extends Omit<TransferRecord, 'issuingProducts'> {
  /**
   * Singular where TransferRecord has lists. To show a new demand with the code for records, wrap
   * both levels: the product in a one-element array, and its option in another.
   */
  issuingProduct: Omit<TransferIssuingProduct, 'issuingInvestmentOptions'> & {
    issuingInvestmentOption: TransferIssuingOption;
  };
}

export interface TransferSimulationRequest {
  issuingProduct: { id: string; issuingInvestmentOption: { id: string; floorValue?: number } };
  /**
   * Carries ids without shares, and unlike TransferDemandRequest it accepts several receiving
   * products.
   */
  receivingProducts: { id: string; receivingInvestmentOptions: { id: string }[] }[];
  date: string;
  transferType: RelockingKind;
}

/** What will happen when, if the demand is made now. */
export interface TransferSimulation {
  transferDate: string;
  divestment: TransferStep & { issuingInvestmentOption: { label: string } };
  /**
   * One entry per step, each with the labels of the options it covers: two funds bought on the
   * same day can share an entry, while different days need separate ones.
   */
  investments?: (TransferStep & { receivingInvestmentOptions: { label: string }[] })[];
}

/** Available savings that can be reblocked. */
export interface RelockableIssuingOption {
  id: string;
  /**
   * The options are left out because the single option stands beside the product. Mind the three
   * ids: the entry's own, the product's and the option's; a RelockingDemandRequest has places for
   * a product id and an option id.
   */
  issuingProduct?: Omit<TransferIssuingProduct, 'issuingInvestmentOptions'>;
  issuingInvestmentOption: FundFigures & {
    id: string;
    directedSchemeId?: string;
    label: string;
    type: InvestmentOptionType;
    subtype?: DirectedSchemeSubtype;
    horizonType?: string;
    retirementDate?: string;
    managementType?: DirectedSchemeManagementType;
    transferableSavingAmount?: Amount;
    transferableUnits?: number;
    nextValorization?: string;
    authorizedAllocationUnits?: AllocationUnit[];
    lastValue?: AppliedValue;
  };
}

export interface RelockableIssuingOptions extends ItemsList<RelockableIssuingOption> {
  additionalInformation?: { disvestmentType: DisvestmentType };
}

export interface RelockableReceivingOption {
  /**
   * Each entry pairs one product with one option, whereas a demand nests options under their
   * product. Two entries with the same product id become one element of `receivingProducts` with
   * two shares.
   */
  receivingInvestmentProduct: PlanNames & {
    family: ProductFamily;
    /**
     * Lists the possible tax treatments; the demand has room for one, so a choice must be made
     * when there are several.
     */
    frenchTaxFreeOpportunity?: { status: boolean; types: TaxDeductibility[] };
    blockingPeriod?: LockPeriod;
  };
  receivingInvestmentOption: ReceivingOption & {
    employerContribution: boolean;
    availability?: { type: string; date?: string };
    blockingPeriod?: LockPeriod;
    specificities?: string[];
  };
}

export interface RelockingDemandRequest {
  issuingProduct: { id: string; issuingInvestmentOption: { id: string } };
  receivingProducts: {
    id: string;
    frenchTaxFreeOpportunity?: TaxDeductibility;
    receivingInvestmentOptions: TransferShare[];
  }[];
}

/** Savings at a former employer's that could join the present ones. */
export interface Consolidation {
  id: string;
  issuingProduct?: { family?: { code: ConsolidationProductFamily } };
  receiverProduct?: { displayableCode: string };
  receiverProductAccountManagerCompany?: { code: AccountManagerCompanyCode };
  receiverProductPartnerContractIds?: string[];
  /** Where the form to fill in can be read. */
  formUrl: string;
  demandChannels?: { channel: 'SELF_SERVICE' | 'CUSTOMER_SERVICE' }[];
  /**
   * Grouped by situation: the context picked here is the one to repeat in
   * ConsolidationDemandRequest, with attachments of the types listed under it.
   */
  requiredDocuments?: {
    documentContext: ConsolidationDocumentContext;
    documents?: { type: ConsolidationDocumentType }[];
  }[];
}

export interface ConsolidationDemandRequest {
  attachmentDocuments: { type: ConsolidationDocumentType; fileId: string }[];
  documentContext: ConsolidationDocumentContext;
  /**
   * Required here but optional on Consolidation, so a demand can't be built from a record without
   * a receiving company until a code is found.
   */
  receiverAccountManagerCompanyCode: AccountManagerCompanyCode;
}
