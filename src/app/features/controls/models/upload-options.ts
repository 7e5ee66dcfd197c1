/** The labels are translation keys. */
export interface UploadOptions {
  /** The document has two sides: two files, unless the employee says that one holds both. */
  allowRectoVersoUploadSeparately?: boolean;
  rectoLabel?: string;
  versoLabel?: string;
  rectoVersoLabel?: string;
  /** Of the first zone's button, as is the next one. */
  mobileRectoLabel?: string;
  mobileRectoVersoLabel?: string;
  /** Of the first zone; 1 when absent. */
  fileLimit?: number;
  /** Hides the photo advice and the lines on format and size. */
  disablePhotoRulesInformation?: boolean;
}
