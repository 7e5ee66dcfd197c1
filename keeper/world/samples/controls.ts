import type { IdentityDocumentCheck } from '@core/models/employee-details';

export interface ControlsData {
  /** The analysis of the identity document sent last. */
  identityCheck?: IdentityDocumentCheck & { ends: number };
}

export const createControlsData = (): ControlsData => ({});
