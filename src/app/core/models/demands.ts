import type { FundAlertChannel, FundAlertUnit } from './fund-values';

export interface FundAlertCondition {
  higherValue?: number | null;
  lowerValue?: number | null;
  unit: FundAlertUnit;
}

export interface FundAlertPutRequest {
  channel: FundAlertChannel;
  condition: FundAlertCondition;
  /** "YYYY-MM-DDT00:00:00" */
  expirationDate: string;
}

export interface FundAlertPostRequest extends FundAlertPutRequest {
  fundId: number;
}

export interface HelpRequestMessage {
  text?: string;
  attachmentId?: string | null;
}

/** An uploaded file, and the document of an early release that it stands for. */
export interface DemandAttachment {
  documentId: number;
  fileId: string;
  /** The id of the document's group. */
  supportingDocumentId?: string | number;
}

/** The locked savings that a redemption demand releases early. */
export interface LockedPart {
  earlyReleaseId: number;
  /** "YYYY-MM-DD" */
  eventDate?: string | null;
  attachments: DemandAttachment[];
  personalContribution?: number | null;
  newName?: string | null;
}
