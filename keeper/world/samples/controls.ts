import type { IdentityDocumentCheck } from '@core/models/employee-details';

export interface ControlsData {
  /** The analysis of the identity document sent last, and the change that it was to certify. */
  identityCheck?: IdentityDocumentCheck & { ends: number; requestId?: string | null };
}

export const createControlsData = (): ControlsData => ({});
