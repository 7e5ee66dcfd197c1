import type { DateInput } from '@core/helpers/date-helper';
import type { CmsMessage } from '@core/models/cms';
import type { AccountManagerCompanyCode } from '@core/models/profile-values';
import type { PayoutMethod, RedemptionInputMode } from '@core/models/redemption-values';
import type { PaymentMethod } from '@core/models/transaction';
import type { Alert } from '@design-system/alerts/alert';
import type { PaymentMethodsVm } from '@features/payouts/public';
import type {
  InProgressCompletableDemandVm,
  InProgressDemandVm,
  NotReceivableDemandVm,
  RedemptionTimelineData,
} from './demand-views';
import type {
  AttestationDocument,
  EarlyReleaseFamily,
  EarlyReleaseItem,
  UploadedDocuments,
} from './early-release-family';
import type { PaymentMethodCheck } from './payment-method-check';
import type {
  RedeemableSaving,
  RedeemableSavingCompartment,
  RedeemableSavingData,
  RedeemableSavingsAmounts,
  RedemptionHomeDonut,
} from './redeemable-savings';
import type { RedemptionMode, RedemptionType } from './redemption-values';

/** A demand under construction. */
interface Draft {
  redemptionType?: RedemptionType;
  redemptionInputMode?: RedemptionInputMode;
  redemptionMode?: RedemptionMode;
  /** Of a total or a simplified demand. */
  simplePlaceAmount?: number;
  excludeDeductibleVoluntaryPayments: boolean;
  enableFloorValue: boolean;
  accountManagerCompany?: AccountManagerCompanyCode;
  redeemableSavingsAmounts?: RedeemableSavingsAmounts;
  redeemableSavingData?: RedeemableSavingData;
  /** The whole tree, while `redeemableSavingData` is the selection of "all but the deductible payments". */
  setAsideSavingData?: RedeemableSavingData;
  inputModesAvailable: RedemptionInputMode[];
  hasKvoSavings: boolean;
  hasInsurerSavings: boolean;
  /** These two are the key under which the tree is kept. */
  loadedAccountManagerCompany?: AccountManagerCompanyCode;
  loadedRedemptionEarlyReleaseId?: number;
  /** A working copy, until it is written back into the tree. */
  selectedRedeemableSaving?: RedeemableSaving;
  selectedCompartment?: RedeemableSavingCompartment;
  selectedRedemptionEarlyReleaseFamily?: EarlyReleaseFamily;
  selectedRedemptionEarlyRelease?: EarlyReleaseItem;
  earlyReleaseDateOfEvent?: DateInput;
  earlyReleasePersonalContribution?: number;
  attestationDocuments?: AttestationDocument[];
  documents: UploadedDocuments;
  otherName?: string;
  taxExemptionAvailable: boolean;
  taxExemptionDemand: boolean;
  socialSecurityNumberRequired: boolean;
  socialSecurityNumber?: string;
  /** The amount for which the payout methods were asked last. */
  payoutAmount: number;
  timelineRecapDatas?: RedemptionTimelineData;
  /** The keeper has accepted this demand: its steps are closed. */
  isDemandPosted: boolean;
}

/** What every demand begins with. It names each field, so that nothing stays of a demand that was given up. */
export const newDraft = (): { [K in keyof Required<Draft>]: Draft[K] } => ({
  redemptionType: undefined,
  redemptionInputMode: undefined,
  redemptionMode: undefined,
  simplePlaceAmount: undefined,
  excludeDeductibleVoluntaryPayments: false,
  enableFloorValue: false,
  accountManagerCompany: undefined,
  redeemableSavingsAmounts: undefined,
  redeemableSavingData: undefined,
  setAsideSavingData: undefined,
  inputModesAvailable: [],
  hasKvoSavings: true,
  hasInsurerSavings: false,
  loadedAccountManagerCompany: undefined,
  loadedRedemptionEarlyReleaseId: undefined,
  selectedRedeemableSaving: undefined,
  selectedCompartment: undefined,
  selectedRedemptionEarlyReleaseFamily: undefined,
  selectedRedemptionEarlyRelease: undefined,
  earlyReleaseDateOfEvent: undefined,
  earlyReleasePersonalContribution: undefined,
  attestationDocuments: undefined,
  documents: new Map(),
  otherName: undefined,
  taxExemptionAvailable: false,
  taxExemptionDemand: false,
  socialSecurityNumberRequired: false,
  socialSecurityNumber: undefined,
  payoutAmount: 0,
  timelineRecapDatas: undefined,
  isDemandPosted: false,
});

interface PayoutState {
  /** The latest answer, from which the three fields below are built. */
  payoutItems?: readonly PaymentMethod[];
  paymentMethods?: PaymentMethodsVm;
  paymentMethod?: PayoutMethod;
  paymentMethodCheck?: PaymentMethodCheck;
}

interface FollowUpState {
  /** Absent until the keeper has said either. */
  hasInProgressDemand?: boolean;
  inProgressDemand?: InProgressDemandVm;
  inProgressDemandToBeCompleted: boolean;
  inProgressCompletableDemand?: InProgressCompletableDemandVm;
  timelineDatas?: RedemptionTimelineData;
  notReceivableDemand?: NotReceivableDemandVm;
  retraction?: { phoneNumber?: string };
  blockingJaliosMessage?: Omit<CmsMessage, 'type'>;
  investmentOptionIdsWithFloorValueToDelete: readonly string[];
  inProgressDemandAlertMessage?: string;
  /** Becomes `inProgressDemandAlertMessage` at the next reset. */
  nextEntryAlertMessage?: string;
  showMobileDeleteFloorValuesDialog: boolean;
  showMobileDeleteRedemptionDemand: boolean;
}

export interface RedemptionState extends Draft, PayoutState, FollowUpState {
  redemptionEarlyReleaseFamilies: EarlyReleaseFamily[];
  redemptionHomeDonut?: RedemptionHomeDonut;
  redemptionHomeAlert?: Alert;
  pageUnavailable?: boolean;
}

export const initialRedemptionState = (): RedemptionState => ({
  ...newDraft(),
  redemptionEarlyReleaseFamilies: [],
  inProgressDemandToBeCompleted: false,
  investmentOptionIdsWithFloorValueToDelete: [],
  showMobileDeleteFloorValuesDialog: false,
  showMobileDeleteRedemptionDemand: false,
});
