/*
 * Describes the data of a redemption from the offer to the follow-up: what may be taken out, the
 * reasons for an early release, the demand that is sent or simulated, and the demand and its
 * timeline as read back. Offer and demand share one nesting, product, then compartment, then
 * investment option, so a choice made on the offer can be carried over level by level. The types
 * are imported as types only and leave nothing at run time.
 */
import type { Amount, HateoasLink, ItemsList } from './common';
import type { LockedPart } from './demands';
import type { AccountManagerCompanyCode } from './profile-values';
import type {
  PayoutMethod,
  RedemptionAllocationCode,
  RedemptionCode,
  RedemptionInputMode,
  RedemptionUnitType,
} from './redemption-values';
import type { AppliedValue } from './transfer';

/** What the employee may take out, and within which limits. */
export interface RedeemableSavings extends ItemsList<RedeemableSaving> {
  additionalInformation?: {
    inputModesAvailable?: RedemptionInputMode[];
    amount?: Amount;
    netAmount?: Amount;
    maximumAmount?: Amount;
    availableAmount?: Amount;
    maximumAvailableAmount?: Amount;
    lockedInAmount?: Amount;
    withoutDeductibleVoluntaryPaymentsAmount?: Amount;
    accountManagerCompanyAmounts?: { code: AccountManagerCompanyCode; amount: Amount }[];
    excludedMandatoryPaymentsCompartment?: boolean;
    /**
     * Rates are listed by compartment type, with the same codes as `RedeemableCompartment.type`.
     * Each rate is optional, and an absent one is not the same as a rate of 0.
     */
    compartmentTaxations?: {
      type: RedemptionAllocationCode;
      contributionsRate?: number;
      socialContributionsRate?: number;
      pfuRate?: number;
      incomeTax?: boolean;
    }[];
    socialSecurityNumberRequired?: boolean;
    retirementLegalAge?: number;
    date?: string;
  };
}

/**
 * The amounts that a product and a compartment have in common. All are optional, so a reader has
 * to handle a missing figure at either level.
 */
interface RedeemableAmounts {
  amount?: Amount;
  availableAmount?: Amount;
  lockedInAmount?: Amount;
}

export interface RedeemableSaving extends RedeemableAmounts {
  id: string;
  displayableProductCode?: string;
  displayableProductLabel?: string;
  accountManagerCompany?: { code: AccountManagerCompanyCode; label: string };
  partnerContractId?: string;
  version?: number;
  hasInvestmentOnOldVersion?: boolean;
  compartments?: RedeemableCompartment[];
}

/** Savings of one origin; "EMPTY" where a plan does not tell origins apart. */
export interface RedeemableCompartment extends RedeemableAmounts {
  type: RedemptionAllocationCode;
  /**
   * Also present on the whole of the savings, in `additionalInformation`; here it concerns one
   * compartment only.
   */
  socialSecurityNumberRequired?: boolean;
  investmentOptions?: RedeemableOption[];
}

/**
 * Has no locked amount of its own: `Omit` takes that field away, and reading it on an option does
 * not compile.
 */
export interface RedeemableOption extends Omit<RedeemableAmounts, 'lockedInAmount'> {
  id: string;
  label: string;
  type: RedemptionAllocationCode;
  gainsOrLossesAmount?: Amount;
  units?: number;
  availableUnits?: number;
  lastValue?: AppliedValue;
  /**
   * Precision goes with the unit: an option may list "AMOUNT" with 2 decimals and "UNIT" with 4,
   * so look up the entry of the chosen type before rounding.
   */
  authorizedAllocationUnits?: { type: RedemptionUnitType; decimalPlaces: number }[];
  numberDecimalToDisplay?: number;
  specificities?: string[];
  forbiddenFloorValue?: boolean;
  underlyingShare?: { lastValue?: AppliedValue & { type: RedemptionAllocationCode } };
}

/** Reasons to release locked savings, by kind. */
export interface EarlyReleaseFamily {
  id: number;
  code: string;
  /** The key of the CMS page about the reason. */
  featureCode?: string;
  earlyReleases?: EarlyReleaseCase[];
}

export interface EarlyReleaseCase {
  id: number;
  code: string;
  /** One document of each group has to be sent; "OTHER" takes what is sent besides. */
  supportingDocuments?: {
    /**
     * May be a number or a string such as "OTHER". A strict comparison of 1 with "1" fails, so
     * bring both sides to one type first.
     */
    id: string | number;
    documents?: { id: number; code: string; _links?: { validationLink?: HateoasLink } }[];
  }[];
  modelDownload: boolean;
  maxSupportingDocuments: number;
  /** In kilobytes. */
  filesMaxSize: number;
  filesFormats?: { fileExtensions: string[] }[];
  products?: { code: string; delayInMonth?: number }[];
  provideDateOfEvent: boolean;
  providePersonalContribution: boolean;
  provideNameChange: boolean;
  minimumEventDate?: string;
}

/** What a demand takes, fund by fund. */
export interface RedemptionDemandProduct {
  id: string;
  compartments: {
    /**
     * A compartment carries no id; within its product it is told apart by this type alone.
     */
    type: RedemptionAllocationCode;
    investmentOptions: {
      id: string;
      /**
       * The compiler does not tie the unit to the fields below: "UNIT" without `units` still
       * compiles, so the code that builds the demand has to keep them consistent.
       */
      allocationUnitType?: RedemptionUnitType;
      units?: number;
      amount?: Amount;
      floorValue?: number;
    }[];
  }[];
}

/**
 * Fields that admit null can be sent as explicitly empty: JSON keeps a null but drops an undefined
 * property. `amount` and `products` are both optional, and the type does not demand that one of
 * them be filled.
 */
export interface RedemptionDemandRequest {
  /** Asked for as a whole. */
  amount?: Amount | null;
  type: 'AVAILABLE' | 'LOCKED';
  inputMode: RedemptionInputMode;
  products?: RedemptionDemandProduct[] | null;
  paymentMethod?: PayoutMethod;
  locked?: LockedPart | null;
  taxExemptionDemand: boolean;
  socialSecurityNumber?: string | null;
}

/**
 * Picked from the demand so that the shared fields cannot drift apart. The overall amount, the
 * payment method, the tax exemption and the social security number are not part of a simulation.
 */
export type RedemptionSimulationRequest = Pick<
  RedemptionDemandRequest,
  'type' | 'inputMode' | 'products' | 'locked'
>;

/** Has the keeper read an uploaded document by machine, and hold it against the demand. */
export interface DocumentValidationRequest {
  fileId: string;
  earlyReleaseId: number;
  /** "YYYY-MM-DD" */
  redemptionDemandEventDate?: string;
  redemptionDemandPersonalContributionAmount?: Amount | null;
  redemptionDemandNewName?: string | null;
}

export interface RedemptionDemand {
  id: string;
  type: 'AVAILABLE' | 'LOCKED';
  inputMode: RedemptionInputMode;
  status: RedemptionCode;
  creationDate: string;
  receiptDate?: string;
  paymentNature?: string;
  paymentMethod?: PayoutMethod;
  paymentReasonCode?: string;
  amount?: Amount;
  /**
   * Absent and empty are both possible, so test for a given action rather than for the presence of
   * the list.
   */
  availableActions?: ('EDIT' | 'COMPLETE' | 'DELETE' | 'DELETE_FLOOR_VALUE')[];
  products?: {
    id: string;
    code: string;
    displayableCode?: string;
    displayableLabel?: string;
    compartments?: { type: RedemptionAllocationCode; investmentOptions?: RedemptionDemandOption[] }[];
  }[];
  /**
   * The attachments are omitted before being declared anew, because a plain intersection would
   * require them to satisfy the sent shape and this one at once.
   */
  locked?: Omit<LockedPart, 'attachments'> & {
    earlyReleaseLabelCode?: string;
    attachments?: {
      documentId: number;
      code: string;
      creationDate: string;
      /** Refused by the keeper. */
      inError: boolean;
      _links?: { downloadLink?: HateoasLink };
    }[];
    /**
     * The text sits one level deeper than its name suggests, at `decline.comment.comment`.
     */
    decline?: { reasonIds?: number[]; comment?: { comment: string } };
  };
}

export interface RedemptionDemandOption {
  id: string;
  type: RedemptionAllocationCode;
  fundId?: number;
  label: string;
  /**
   * Required here, although `RedemptionDemandProduct` leaves it optional, so an option read back
   * always states its unit.
   */
  allocationUnitType: RedemptionUnitType;
  amount?: Amount;
  units?: number;
  unitValue?: AppliedValue;
  floorValue?: number;
  floorValueDeletionDate?: string;
  decimalPlaces?: number;
}

export interface RedemptionEvent {
  code: RedemptionCode;
  date?: string;
  /** The kind of price that is awaited. */
  valorization?: string;
  investmentOptions?: { type: RedemptionAllocationCode; label: string }[];
  netAmount?: Amount;
  grossAmount?: Amount;
  totalCost?: Amount;
}

export interface RedemptionTimeline extends ItemsList<RedemptionEvent> {
  /**
   * The method is wrapped in an object here, whereas `RedemptionDemand.paymentMethod` is the bare
   * code.
   */
  additionalInformation?: { numberOfPayments?: number; paymentMethod?: { method: PayoutMethod } };
}

/**
 * Holds the same events as `RedemptionTimeline`, but flat: the number of payments and the method
 * are not under `additionalInformation`, so code that shows both has to bring them to one shape.
 */
export interface RedemptionTimelineSimulation {
  events?: RedemptionEvent[];
  numberOfPayments?: number;
  paymentMethod?: { method: PayoutMethod };
}
