import type { AppUpdateStatus, CmsContentType } from './cms-values';
import type { FeatureCode } from './feature-code';

export interface CmsMessage {
  type: CmsContentType;
  title?: string;
  /** HTML, written in the CMS. */
  content: string;
  /** The features that the message is about. */
  features: FeatureCode[];
}

/** What the keeper says of the installed version of the app. */
export interface ApplicationConfiguration {
  updateStatus?: AppUpdateStatus;
  messageFrench?: string;
  messageEnglish?: string;
}

export interface MaintenanceSwitch {
  enabled?: boolean;
  label?: string;
}

export interface NewsRecord {
  id: string;
  title: string;
  type: CmsContentType;
  content: string;
  editionDate?: string;
}
