export { ControlsFacade } from './data/controls-facade';
export { type ControlsState, ControlsStore } from './data/controls-store';
export { KycFacade } from './data/kyc-facade';
export { requireChosenDocument } from './data/require-chosen-document';
export { WealthOrigin } from './models/wealth-origin';
export type { UploadOptions } from './models/upload-options';
