import type { ItemsList } from './common';
import type { TransferStatus } from './transfer-values';

/** What may be moved, and where to; the fields of its items are the transfer feature's. */
export interface TransferableProducts extends ItemsList<{ id: string }> {
  additionalInformation?: object;
}

/** A transfer asked for; its further fields are the transfer feature's. */
export interface TransferRecord {
  id: string;
  status?: TransferStatus;
}

/** Accounts of a former employer that could join the present ones. */
export interface Consolidation {
  id: string;
}

export interface RelockingInvestment {
  id: string;
  deadlineTime?: string;
}
