import { valueSet } from '@core/models/value-set';

/** An upload zone has accepted a file; it may not have sent it yet. */
export const FileUploadEvent = valueSet('BROWSED_FILE_UPLOADED', 'CAMERA_FILE_UPLOADED');

declare module '@core/events/app-events' {
  interface AppEvents {
    BROWSED_FILE_UPLOADED: undefined;
    CAMERA_FILE_UPLOADED: undefined;
  }
}
