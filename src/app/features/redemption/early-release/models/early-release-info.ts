import type { DocumentItem } from '@design-system/links/document-item';

/** What the reason page explains. */
export interface EarlyReleaseInfoItem {
  title?: string;
  summary?: string;
  reason?: EarlyReleaseReason;
  /** Names the reason in traces. */
  familyLabel?: string;
}

export interface EarlyReleaseReason {
  /** HTML, written in the CMS. */
  content?: string;
  videos: DocumentItem[];
  documents: DocumentItem[];
}
