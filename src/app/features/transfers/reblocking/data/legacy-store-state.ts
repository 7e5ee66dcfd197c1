import type { Dayjs } from 'dayjs';
import type { TaxDeductibility } from '@core/models/payment-values';
import type {
  ContributionCeiling,
  ReblockingIssuingOptionVM,
  ReblockingIssuingProductVM,
  ReblockingReceivingProductVM,
  ReblockingUnitVM,
  ReceivingGroups,
  RelockingInvestmentVM,
} from '../models/reblocking';

export interface LegacyStoreState {
  /** The issuing load has ended, well or badly. */
  initIssuingInvestmentOptionsDone: boolean;
  /** Null after a failed load. */
  issuingProducts: readonly ReblockingIssuingProductVM[] | null;
  additionalInformation: { disvestmentFirstInFirstOut: boolean | null; transferNotAvailable: boolean } | null;
  issuingSelection: { product: ReblockingIssuingProductVM; option: ReblockingIssuingOptionVM } | null;

  initReceivingInvestmentOptionsDone: boolean;
  receivingLoadFailed: boolean;
  /** Of the selected option, or of the open demand. */
  receivingProducts: ReceivingGroups;
  /** The plan whose amounts are being typed. */
  placeProduct: ReblockingReceivingProductVM | null;
  selectedUnit: ReblockingUnitVM | null;
  selectedTaxDeductibility: TaxDeductibility | null;

  /** The global simulation has answered, failed or been skipped. */
  initGlobalEmployerContribution: boolean;
  /** Only where one ceiling holds for all plans. */
  globalEmployerContribution: ContributionCeiling | null;
  hasComputedEmployerContribution: boolean;

  initInvestmentsDone: boolean;
  investmentsLoadFailed: boolean;
  investments: readonly RelockingInvestmentVM[];
  /** The saved demand that the recap shows. */
  modifyInvestmentId: string | null;
  /** Of the demand just sent; null when its answer could not be read. */
  relockingInvestmentResponse: { id: string; deadline: Dayjs } | null;
  showDeletionAlert: boolean;
  deletionDate: Dayjs | null;
}

/** The plans are to be loaded again, and then take over the figures typed so far. */
export const OUTDATED_RECEIVING_SIDE = {
  initReceivingInvestmentOptionsDone: false,
  receivingLoadFailed: false,
  initGlobalEmployerContribution: false,
  globalEmployerContribution: null,
} satisfies Partial<LegacyStoreState>;

/** Nothing is known yet of where the savings can go. */
export const NO_RECEIVING_SIDE = {
  ...OUTDATED_RECEIVING_SIDE,
  receivingProducts: [],
} satisfies Partial<LegacyStoreState>;

export const INITIAL_STATE: LegacyStoreState = {
  ...NO_RECEIVING_SIDE,
  initIssuingInvestmentOptionsDone: false,
  issuingProducts: [],
  additionalInformation: null,
  issuingSelection: null,
  placeProduct: null,
  selectedUnit: null,
  selectedTaxDeductibility: null,
  hasComputedEmployerContribution: false,
  initInvestmentsDone: false,
  investmentsLoadFailed: false,
  investments: [],
  modifyInvestmentId: null,
  relockingInvestmentResponse: null,
  showDeletionAlert: false,
  deletionDate: null,
};
