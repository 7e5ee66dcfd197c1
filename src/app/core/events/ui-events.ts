import { valueSet } from '../models/value-set';

export const LoaderEvent = valueSet('OPEN_EVENT', 'CLOSE_EVENT');

export interface WaitingTreatmentOptions {
  title?: string;
  message?: string;
  /** Expected minutes. */
  delay?: number;
  /** A game to pass the time; the employee then closes the overlay. */
  showGame?: boolean;
}

export interface LoaderCloseData {
  /** The call failed: the overlay goes at once, with no word of success. */
  failed?: boolean;
}

export const DownloadEvent = valueSet('DOWNLOAD_FROM_API', 'DOWNLOAD_BLOB', 'DOWNLOAD_FROM_APP_MOBILE');

export interface ApiDownload {
  url: string;
  fileName?: string;
  mimeType?: string;
}

export interface BlobDownload {
  fileName: string;
  blob: Blob | string;
  mimeType: string;
}

export const ExternalLinksEvent = valueSet('EXTERNAL_LINKS_NAVIGATE');
export const ChatbotEvent = valueSet('OPEN_CHATBOT');
export const CameraEvent = valueSet('TAKE_PICTURE_REQUIRED', 'PICTURE_TAKEN');

export interface PictureTaken {
  /** Of the upload zone that asked. */
  uuid: string;
  file: File;
}
