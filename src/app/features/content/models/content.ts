import type { Dayjs } from 'dayjs';
import type { CmsContentType, DocumentationAccountManager } from '@core/models/cms-values';
import { ValueOf, valueSet } from '@core/models/value-set';

/** Blocks of HTML in the order of their display. */
export interface CmsVm {
  content: string[];
}

export interface DocumentationVm {
  accountManagerCompany?: DocumentationAccountManager;
  /** A heading with the account manager's name stands before the text. */
  displayAccountTitle: boolean;
  content: string;
}

export const SaverGuideFormat = valueSet('PDF', 'VIDEO');
export type SaverGuideFormat = ValueOf<typeof SaverGuideFormat>;

export interface SaverGuide {
  format: SaverGuideFormat;
  currentPublicationId: string;
}

export interface SaverGuideVm {
  format: SaverGuideFormat;
  publicationId: string;
}

export interface NewsVm {
  id: string;
  title: string;
  type: CmsContentType;
  content: string;
  editionDate: Dayjs;
  /** Opened before on this device. */
  read: boolean;
}
