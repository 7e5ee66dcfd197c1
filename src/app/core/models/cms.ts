import type {
  AppUpdateStatus,
  CmsContentType,
  EarlyReleaseDocumentFormat,
  SaverGuideFormat,
} from './cms-values';
import type { FeatureCode } from './feature-code';

export interface CmsMessage {
  type: CmsContentType;
  title?: string;
  /** HTML, written in the CMS. */
  content: string;
  /** The features that the message is about; absent in those for everybody. */
  features?: FeatureCode[];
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

/** A piece of HTML: terms of service, legal notices, security rules, data protection. */
export interface CmsText {
  content: string;
}

export interface Charity {
  id: number;
  description?: string;
}

export interface Documentation extends CmsText {
  accountManagerCompany?: string;
}

export interface Contact {
  phoneNumber?: string;
  postalAddress?: string;
}

export interface FaqTheme {
  theme: string;
  items?: { question: string; response: string }[];
}

export interface CmsDocument {
  type: CmsContentType;
  format: EarlyReleaseDocumentFormat;
  title: string;
  url: string;
}

/** A savings product for which a reason to release savings early holds. */
export interface EarlyReleaseProduct {
  code: string;
  displayableCode?: string;
  excludingMandatoryInvestment?: boolean;
}

export interface EarlyReleaseReason {
  code?: string;
  longTitle?: string;
  shortTitle?: string;
  summary?: string;
  content?: string;
  documents?: CmsDocument[];
  applicableProducts?: EarlyReleaseProduct[];
  earlyReleaseCases?: { longTitle: string; applicableProducts: EarlyReleaseProduct[] }[];
}

export interface EarlyReleaseBlock {
  introduction?: string;
  contents?: CmsText[];
  conclusion?: string;
  applicableProducts?: EarlyReleaseProduct[];
  reasons?: EarlyReleaseReason[];
}

export interface RetirementGuide {
  themes?: { title: string; products?: RetirementGuideProduct[] }[];
}

export interface RetirementGuideProduct {
  type?: CmsContentType;
  label?: string;
  description?: string;
  topics?: RetirementGuideTopic[];
  usefulLinkCategories?: {
    usefulLink?: {
      type: 'SIMULATOR' | 'DOCUMENT' | 'VIDEO';
      title?: string;
      documents?: { title?: string; label?: string; url: string; description?: string }[];
    }[];
  };
}

export interface RetirementGuideTopic {
  title?: string;
  /** `template` (1 to 5) is the look of the text. */
  contents?: { title?: string; content: string; template?: number }[];
  links?: { url: string; label: string }[];
  note?: string;
  image?: { name: string; mobileDisplayable?: boolean };
}

export interface SaverGuide {
  format: SaverGuideFormat;
  currentPublicationId: string;
}
