import type { FundAlertUnit } from './fund-values';

export interface FundAlertCondition {
  higherValue?: number;
  lowerValue?: number;
  unit: FundAlertUnit;
}

export interface FundAlertPutRequest {
  /** "EMAIL" or "SMS". */
  channel: string;
  condition: FundAlertCondition;
  /** "YYYY-MM-DDT00:00:00" */
  expirationDate: string;
}

export interface FundAlertPostRequest extends FundAlertPutRequest {
  fundId: string;
}

export interface HelpRequestMessage {
  text?: string;
  attachmentId?: string;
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
