import type { TransactionDocumentType } from '@core/models/transaction';
import type { Dayjs } from 'dayjs';

export const MOBILE_PAGE_SIZE = 5;
export const DESKTOP_PAGE_SIZE = 20;

export const pageSizeFor = (isMobile: boolean): number => (isMobile ? MOBILE_PAGE_SIZE : DESKTOP_PAGE_SIZE);

/** A statement or notice about the employee's operations, as a row of the list. */
export interface TransactionDocument {
  date: Dayjs;
  label: string;
  /** The employer for whom the savings were held. */
  enterprise?: string;
  emitter?: string;
  partnerContractId?: string;
  type?: TransactionDocumentType;
  downloadLink: string | null;
  memoDownloadLink?: string | null;
  downloadableFileName: string;
}
