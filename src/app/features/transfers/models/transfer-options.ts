import type { Dayjs } from 'dayjs';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { ContextUnit } from '@core/models/context-unit';
import type { AssetClass } from '@core/models/fund-values';
import type { DirectedSchemeSubtype } from '@core/models/payment-values';
import { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { InvestmentOptionType, RelockingKind } from '@core/models/transfer-values';
import { ValueOf, valueSet } from '@core/models/value-set';
import type {
  CompartmentSourceType,
  ProductCompartmentType,
} from '@design-system/links/product-compartment-type';
import type { EsgAllocation } from '@features/funds/public';

/** In which a transfer is typed. */
export interface TransferableUnitVM {
  unit: ContextUnit;
  decimalPlaces?: number;
}

interface FundFigures {
  fundId?: number;
  assetClass?: AssetClass;
  esgAllocation?: EsgAllocation | null;
  gainOrLoss?: number | null;
  /** In percent, over one, three and five years. */
  performances?: { one?: number; three?: number; five?: number };
}

/** What savings can leave: a fund, a blocked account or a directed scheme of a plan. */
export interface IssuingInvestmentOptionVM extends FundFigures {
  id: string;
  type: InvestmentOptionType;
  label: string;
  productId: string;
  productCode?: string;
  productTitle: string;
  /** In years. */
  blockingPeriod?: number;
  lastValue?: { amount: number; date?: Dayjs } | null;
  subscribed?: boolean;
  retirementDate?: string;
  levelOfRisk?: number;
  sharePeriodicity?: string;
  isTransferable?: boolean;
  authorizedAllocationUnits: TransferableUnitVM[];
  /** How to tell it from the other options, and from its own parts, in a selection. */
  selectionId: string;
  /** What can leave, in euros and in units: of the whole option, or of the one part that it stands for. */
  amount: number;
  shares?: number;
  receivingProducts?: ReceivingProductVM[];
  simulationTransferType: RelockingKind;
  /** The price of a unit below which nothing is sold. */
  triggerFloorValue?: number;
  forbiddenFloorValue?: boolean;
  underlyingShare?: { type: string; amount: number; date?: Dayjs } | null;
  lowerWarningAmount?: number;
  upperWarningAmount?: number;
}

/** The part of an option that lies in one compartment of a retirement plan. */
export interface IssuingOptionWithCompartmentVM extends IssuingInvestmentOptionVM {
  compartment: OptionCompartmentVM;
}

/** A demand tells no more than how the employee reads it. */
export interface OptionCompartmentVM {
  componentType: ProductCompartmentType;
  type?: CompartmentSourceType;
  isFrenchTaxFreeOpportunity?: boolean;
  savingAmount?: number;
  transferableUnits?: number;
}

/** The part of an option that becomes available on one day. */
export interface IssuingOptionWithAvailabilityVM extends IssuingInvestmentOptionVM {
  availability: OptionAvailabilityVM;
}

/** A demand tells no more than whether and when. */
export interface OptionAvailabilityVM {
  isAvailable: boolean;
  date: Dayjs | null;
  isBlockedUntilRetirement?: boolean;
  amount?: number;
  transferableUnits?: number;
}

export type IssuingOption =
  IssuingInvestmentOptionVM | IssuingOptionWithCompartmentVM | IssuingOptionWithAvailabilityVM;

export interface OptionsByCompartmentVM {
  id: string;
  productId: string;
  compartmentType: ProductCompartmentType;
  options: IssuingOptionWithCompartmentVM[];
  amount: number;
  shares: number;
}

export interface OptionsByAvailabilityDateVM {
  id: string;
  productId: string;
  isAvailable: boolean;
  /** Null for what waits for the retirement. */
  date: Dayjs | null;
  options: IssuingOptionWithAvailabilityVM[];
  amount: number;
  shares: number;
}

export interface ReceivingInvestmentOptionVM extends FundFigures {
  id: string;
  type: InvestmentOptionType;
  subtype?: DirectedSchemeSubtype;
  label: string;
  savingsAmount?: number;
  riskLevel?: number;
  horizon?: { type: string; amount: number } | null;
  directedSchemeDateType?: 'retirement' | 'horizon' | 'withdrawal' | 'project';
  directedSchemeSubscribed?: boolean;
  directedSchemeHide?: boolean;
  /** Typed by the employee, in the unit of the transfer. */
  value: number;
}

export interface ReceivingProductVM {
  id: string;
  title: string;
  code?: string;
  label?: string;
  displayableCode?: string;
  blockingPeriodRetirement?: boolean;
  blockingPeriodYears?: number;
  options: ReceivingInvestmentOptionVM[];
  /** Of all its options. */
  value: number;
  /** Only with a directed scheme among the options. */
  isInsurance?: boolean;
  insuranceDisplay?: boolean;
  directedSchemeId?: string;
  directedSchemeOnly?: boolean;
  retirementDate?: string;
  retirementDateLabel?: string;
  disabled?: boolean;
}

/** Outside products are offered even when nothing can leave them here. */
export const TransferableProductKind = valueSet('INTERNAL', 'EXTERNAL');
export type TransferableProductKind = ValueOf<typeof TransferableProductKind>;

/** The compartments that a demand may name. */
export const TransferCompartmentType = valueSet(
  'EMPLOYEE_SAVINGS',
  'COMPULSORY_CONTRIBUTIONS',
  'VOLUNTARY_INVESTMENT',
  'UNKNOWN',
);
export type TransferCompartmentType = ValueOf<typeof TransferCompartmentType>;

/** The compartments of a plan at a partner insurer. */
export const TransferableCompartmentType = valueSet(
  'EMPLOYEE_SAVINGS',
  'ALLOWABLE_PAYMENTS',
  'PER_INVESTMENTS',
  'COMPULSORY_CONTRIBUTIONS',
  'UNKNOWN',
);
export type TransferableCompartmentType = ValueOf<typeof TransferableCompartmentType>;

/** A plan that savings can leave. */
export interface TransferableProductVM {
  id: string;
  title: string;
  type: TransferableProductKind;
  productCode: string;
  displayableCode?: string;
  /** In years. */
  blockingPeriod?: number;
  blockingPeriodRetirement?: boolean;
  hasInvestmentOnOldVersion?: boolean;
  accountManagerCompanyCode?: string | null;
  accountManagerCompanyLabel?: string | null;
  partnerContractId?: string;
  compartments?: TransferableProductCompartmentVM[];
  options?: IssuingInvestmentOptionVM[];
  /** The same, split by compartment or by day. */
  optionsByDetails?: OptionsByCompartmentVM[] | OptionsByAvailabilityDateVM[];
  hasSocialContribution: boolean;
  isManagedInternally: boolean;
  savingAmount?: number;
}

export interface TransferableProductCompartmentVM {
  type: string;
  directedSchemeId?: string;
  directedSchemeSubscription?: boolean;
}

const WITH_SOCIAL_CONTRIBUTION = ['PEE', 'PEI', 'RSP'];

const totalsOf = (options: readonly IssuingInvestmentOptionVM[]) => ({
  amount: AmountHelper.sum(options.map(({ amount }) => amount)),
  shares: AmountHelper.sum(options.map(({ shares }) => shares)),
});

/** Makes the records whose fields follow from one another. They are never changed, only made again. */
export class TransferOptions {
  static ofCompartment(
    option: IssuingInvestmentOptionVM,
    compartment: OptionCompartmentVM,
  ): IssuingOptionWithCompartmentVM {
    return {
      ...option,
      compartment,
      selectionId: [option.productId, option.id, compartment.componentType].join('%'),
      amount: compartment.savingAmount ?? option.amount,
      shares: compartment.transferableUnits ?? option.shares,
    };
  }

  static ofAvailability(
    option: IssuingInvestmentOptionVM,
    availability: OptionAvailabilityVM,
  ): IssuingOptionWithAvailabilityVM {
    const day = availability.isAvailable ? 'AVAILABLE' : availability.date?.toISOString();
    return {
      ...option,
      availability,
      selectionId: [option.productId, option.id, day].join('%'),
      amount: availability.amount ?? option.amount,
      shares: availability.transferableUnits ?? option.shares,
    };
  }

  static byCompartment(
    group: Omit<OptionsByCompartmentVM, 'id' | 'amount' | 'shares'>,
  ): OptionsByCompartmentVM {
    return { ...group, ...totalsOf(group.options), id: `${group.productId}-${group.compartmentType}` };
  }

  static byAvailabilityDate(
    group: Omit<OptionsByAvailabilityDateVM, 'id' | 'amount' | 'shares'>,
  ): OptionsByAvailabilityDateVM {
    const id = [group.productId, group.date?.valueOf()].join('-');
    return { ...group, ...totalsOf(group.options), id };
  }

  static transferableProduct(
    product: Omit<TransferableProductVM, 'hasSocialContribution' | 'isManagedInternally' | 'savingAmount'>,
  ): TransferableProductVM {
    const { productCode, accountManagerCompanyCode, options } = product;
    return {
      ...product,
      hasSocialContribution: WITH_SOCIAL_CONTRIBUTION.includes(productCode),
      isManagedInternally:
        !accountManagerCompanyCode || accountManagerCompanyCode === AccountManagerCompanyCode.KVO,
      savingAmount: options && totalsOf(options).amount,
    };
  }

  static receivingProduct<P extends { options: readonly { value: number }[] }>(
    product: P,
  ): P & { value: number } {
    return { ...product, value: AmountHelper.sum(product.options.map(({ value }) => value)) };
  }
}
