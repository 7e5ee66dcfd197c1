import type { Dayjs } from 'dayjs';
import type { AssetClass } from '@core/models/fund-values';
import type {
  DirectedSchemeManagementType,
  DirectedSchemeSubtype,
  TaxDeductibility,
} from '@core/models/payment-values';
import type { InvestmentOptionType, RelockingKind, TransferStatus } from '@core/models/transfer-values';
import type { FundByFcp } from '@features/funds/public';
import type { TransferTimeline } from '../../models/transfer-demand';
import type { ReceivingProductVM, TransferableUnitVM } from '../../models/transfer-options';

/** Tells the contribution simulations where the money comes from. */
export const REBLOCKING_ORIGIN = 'TRANSFER_ASSETS_WITH_REBLOCKING';

export type ReblockingUnitVM = TransferableUnitVM;

export interface ContributionCeiling {
  maxReached: boolean;
}

/** The receiving plans, one list for each product code. */
export type ReceivingGroups = readonly ReblockingReceivingProductVM[][];

/** A plan whose available savings can be locked again. */
export interface ReblockingIssuingProductVM {
  id: string;
  title: string;
  conventionNumber?: number | string;
  conventionDenomination?: string;
  productCode: string;
  displayableProductCode?: string;
  displayableProductLabel?: string;
  options: ReblockingIssuingOptionVM[];
  isPEEOrPEI: boolean;
  /** Of all its options, as are the units. */
  transferableSavingAmount: number;
  transferableUnits: number;
}

export interface ReblockingIssuingOptionVM {
  simulationTransferType: RelockingKind;
  id: string;
  productId: string;
  /** Of the option together with its plan. */
  fullId: string;
  fundId?: number;
  directedSchemeId?: string;
  label: string;
  type?: InvestmentOptionType;
  subtype?: DirectedSchemeSubtype;
  horizonType?: string;
  retirementDate?: string;
  assetClass?: AssetClass;
  levelOfRisk?: number;
  managementType?: DirectedSchemeManagementType;
  transferableSavingAmount: number;
  transferableUnits: number;
  nextValorization?: string;
  authorizedAllocationUnits: ReblockingUnitVM[];
  lastValueDate?: string;
}

export interface ReblockingReceivingProductVM extends Omit<ReceivingProductVM, 'options'> {
  family?: string;
  frenchTaxFreeOpportunityTypes: TaxDeductibility[];
  /** In demands only. */
  selectedFrenchTaxFreeOpportunityType?: TaxDeductibility;
  options: ReblockingReceivingOptionVM[];
  allowFrenchTaxFreeOpportunity: boolean;
  /** Only where each plan has a ceiling of its own. */
  globalEmployerContribution?: ContributionCeiling;
}

export interface ReblockingReceivingOptionVM {
  id: string;
  employerContribution?: boolean;
  type?: InvestmentOptionType;
  subtype?: DirectedSchemeSubtype;
  fundDetail: FundByFcp;
  shareHolding?: boolean;
  /** Typed by the employee, in the unit of the demand. */
  value: number;
  directedSchemeId?: string;
  directedSchemeDisabledMessage?: string | null;
  directedSchemeHide?: boolean;
  directedSchemeLabel?: string;
}

/** A demand to lock savings again. */
export interface RelockingInvestmentVM {
  id: string;
  date: Dayjs;
  deadlineDate?: Dayjs;
  status: TransferStatus;
  isDeletable: boolean;
  issuingProduct?: ReblockingIssuingProductVM;
  receivingProducts: ReceivingGroups;
  timeline: TransferTimeline | null;
  amount?: number;
  contextUnit?: ReblockingUnitVM['unit'];
}
