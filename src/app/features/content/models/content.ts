import type { Dayjs } from 'dayjs';
import type { CmsContentType, DocumentationAccountManager, SaverGuideFormat } from '@core/models/cms-values';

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
