/*
 * Tells whether a reply exists: a missing, ABSENT or DELETED interrogation has none.
 */
import type { CetInterrogation } from '../models/cet';

export const hasReply = (interrogation?: Pick<CetInterrogation, 'status'>): boolean =>
  !!interrogation && interrogation.status !== 'ABSENT' && interrogation.status !== 'DELETED';
