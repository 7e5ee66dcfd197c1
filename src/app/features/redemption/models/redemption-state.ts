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

/** What the employee has chosen along the demand. */
interface ChoicesState {
  redemptionType?: RedemptionType;
  redemptionInputMode?: RedemptionInputMode;
  redemptionMode?: RedemptionMode;
  /** Of a total or a simplified demand. */
  simplePlaceAmount?: number;
  excludeDeductibleVoluntaryPayments: boolean;
  enableFloorValue: boolean;
  accountManagerCompany?: AccountManagerCompanyCode;
  otherName?: string;
  socialSecurityNumber?: string;
  taxExemptionDemand: boolean;
  /** The keeper has accepted this demand: its steps are closed. */
  isDemandPosted: boolean;
}

interface SavingsState {
  redeemableSavingsAmounts?: RedeemableSavingsAmounts;
  redeemableSavingData?: RedeemableSavingData;
  /** The whole tree, while `redeemableSavingData` is the selection of "all but the deductible payments". */
  setAsideSavingData?: RedeemableSavingData;
  inputModesAvailable: RedemptionInputMode[];
  hasKvoSavings: boolean;
  hasInsurerSavings: boolean;
  /** These three are the key under which the tree is cached. */
  loadedAccountManagerCompany?: AccountManagerCompanyCode;
  loadedRedemptionEarlyReleaseId?: number;
  loadedRedemptionType?: RedemptionType;
  /** A working copy, until it is written back into the tree. */
  selectedRedeemableSaving?: RedeemableSaving;
  selectedCompartment?: RedeemableSavingCompartment;
  taxExemptionAvailable: boolean;
  socialSecurityNumberRequired: boolean;
}

interface EarlyReleaseCaseState {
  redemptionEarlyReleaseFamilies: EarlyReleaseFamily[];
  selectedRedemptionEarlyReleaseFamily?: EarlyReleaseFamily;
  selectedRedemptionEarlyRelease?: EarlyReleaseItem;
  earlyReleaseDateOfEvent?: DateInput;
  earlyReleasePersonalContribution?: number;
  attestationDocuments?: AttestationDocument[];
  documents: UploadedDocuments;
}

interface PayoutState {
  /** The amount asked about last. */
  payoutAmount: number;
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
  timelineRecapDatas?: RedemptionTimelineData;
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

export interface RedemptionState
  extends ChoicesState, SavingsState, EarlyReleaseCaseState, PayoutState, FollowUpState {
  redemptionHomeDonut?: RedemptionHomeDonut;
  redemptionHomeAlert?: Alert;
  pageUnavailable?: boolean;
}

export const initialRedemptionState = (): RedemptionState => ({
  excludeDeductibleVoluntaryPayments: false,
  enableFloorValue: false,
  taxExemptionDemand: false,
  isDemandPosted: false,
  inputModesAvailable: [],
  hasKvoSavings: true,
  hasInsurerSavings: false,
  taxExemptionAvailable: false,
  socialSecurityNumberRequired: false,
  redemptionEarlyReleaseFamilies: [],
  documents: new Map(),
  payoutAmount: 0,
  inProgressDemandToBeCompleted: false,
  investmentOptionIdsWithFloorValueToDelete: [],
  showMobileDeleteFloorValuesDialog: false,
  showMobileDeleteRedemptionDemand: false,
});
