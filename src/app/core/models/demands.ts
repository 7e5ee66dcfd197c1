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

/** The locked savings that a redemption demand releases early. */
export interface LockedPart {
  earlyReleaseId: string;
  /** "YYYY-MM-DD" */
  eventDate?: string;
  attachments: { documentId: string; fileId: string; supportingDocumentId?: string }[];
  personalContribution?: number;
  newName?: string;
}
