import type { EarlyReleaseDocumentFormat } from '@core/models/cms-values';
import type { DemandAttachment } from '@core/models/demands';

export interface EarlyReleaseFamily {
  id: number;
  label: string;
  /** The key of the CMS page about the reason. */
  featureCode?: string;
  redemptionEarlyReleaseItems: EarlyReleaseItem[];
}

/** One legal case of early release. */
export interface EarlyReleaseItem {
  id: number;
  code: string;
  label: string;
  /** The required groups. */
  documents: EarlyReleaseDocGroup[];
  /** Takes whatever is sent besides. */
  otherDocument?: EarlyReleaseDocGroup;
  /** The CMS has attestation models for it. */
  hasDocumentToDownload: boolean;
  uploadInfo: EarlyReleaseUploadInfo;
  products?: EarlyReleaseProduct[];
  hasMandatoryPaymentsExcluded: boolean;
  isOverIndebtedness: boolean;
  provideDateOfEvent: boolean;
  /** Translation key. */
  eventDateLabel: string;
  providePersonalContribution: boolean;
  hasNameChangeInputField: boolean;
  /** The earliest date of event. */
  minDate?: string;
  isExceptionalMeasure(): boolean;
}

/** One requirement, which any one of its documents meets. Its identity is the key of its files: never copy it. */
export interface EarlyReleaseDocGroup {
  id: string | number;
  documents: EarlyReleaseDocument[];
  /** HTML. */
  label: string;
  /** The one under which the group's files were last recorded. */
  selectedDocument?: EarlyReleaseDocument;
  /** The last automatic validation failed. */
  validationInError?: boolean;
}

export interface EarlyReleaseDocument {
  id: number;
  label: string;
  /** Relative to the API's root. */
  uploadUrl: string;
  isAutomaticallyValidatable: boolean;
}

/** A model to download and fill in; `uploadUrl` is where it is read. */
export interface AttestationDocument extends Pick<EarlyReleaseDocument, 'label' | 'uploadUrl'> {
  type: EarlyReleaseDocumentFormat;
}

export interface EarlyReleaseUploadInfo {
  filesMaxSizeInMo: number;
  filesMaxSizeInBytes: number;
  maxSizeLabel: string;
  /** Limits the files of a group, and also the number of groups. */
  maxSupportingDocuments: number;
  maxFileNumberLabel: string;
  /** Values for `accept`. */
  filesFormats: string[];
  filesFormatsLabel: string;
  nbMaxOtherFiles: number;
}

export interface EarlyReleaseProduct {
  /** As shown. */
  code: string;
  delayInMonths?: number;
}

export interface UploadedAttachment extends DemandAttachment {
  fileName: string;
  file: File;
}

/** A group has an entry only while it has a file. */
export type UploadedDocuments = ReadonlyMap<EarlyReleaseDocGroup, readonly UploadedAttachment[]>;
