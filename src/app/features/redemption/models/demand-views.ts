import type { RedemptionDemand, RedemptionDemandOption } from '@core/models/redemption';
import type { RedemptionAllocationCode } from '@core/models/redemption-values';
import type { TimelineItemList, TimelineRafter } from '@widgets/timeline/timeline-rafter';
import type { EarlyReleaseItem } from './early-release-family';

/** A demand that the keeper has received. Its texts are translated. */
export interface InProgressDemandVm extends Omit<
  RedemptionDemand,
  'amount' | 'availableActions' | 'products' | 'locked'
> {
  /** False for a declined demand. */
  isReceivable: boolean;
  amount?: number;
  products: DemandProductVm[];
  isEditable: boolean;
  isDeletable: boolean;
  isCompletable: boolean;
  isFloorValuesDeletable: boolean;
  isLockedDemand: boolean;
  eventDate?: string | null;
  personalContribution?: number | null;
  newName?: string | null;
  personalContributionValue: string | null;
  earlyReleaseLabel: string | null;
  /** HTML. Show it only with an `eventDate`: without one it names today. */
  dateLabel: string;
  amountValue: string;
  floorValueDeletionDate?: string;
  explanation: string;
}

export interface DemandProductVm {
  id: string;
  code: string;
  displayableCode?: string;
  displayableLabel?: string;
  compartments: DemandCompartmentVm[];
  /** Null when one of its options has no amount. */
  amount: number | null;
}

export interface DemandCompartmentVm {
  type: RedemptionAllocationCode;
  investmentOptions: DemandOptionVm[];
}

export interface DemandOptionVm extends Omit<RedemptionDemandOption, 'amount' | 'unitValue'> {
  amount?: number;
  lastValue?: number;
  lastValueDate?: string;
}

export interface DemandAttachmentVm {
  documentId: number;
  caption: string;
  visualizeAttachmentLabel: string;
  /** Relative to the API's root. */
  downloadLink?: string;
}

/** A demand that awaits documents. */
export interface InProgressCompletableDemandVm extends InProgressDemandVm {
  validAttachments: DemandAttachmentVm[];
  inErrorAttachments: DemandAttachmentVm[];
  declineReasons: string[];
  /** Plain text, written by the keeper. */
  declineComment?: string;
  missingAttachmentsAlertMessage: string;
  earlyReleaseId?: number;
  /** The demand's case, reduced to the groups that are still to be sent. */
  earlyReleaseItem?: EarlyReleaseItem;
}

/** A declined demand. */
export interface NotReceivableDemandVm extends InProgressDemandVm {
  detailStatus: string;
  dataTitle: string;
  demandLabel: string;
  /** HTML. */
  declineReason: string;
  lawLabel: string;
  attachments?: DemandAttachmentVm[];
}

export interface RedemptionTimelineData {
  paymentNumberLabel?: string;
  bankInfoWording?: string;
  /** While a unit value is awaited. */
  vlAlert?: string;
  timelineRafters: TimelineRafter[];
}

export type RedemptionTimelineItemList = TimelineItemList;
