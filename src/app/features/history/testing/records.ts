/*
 * Builds records for tests, complete by default, so that a test names only the fields it is about.
 */
import type { TransactionRecord } from '@core/models/transaction';

/** A payment of 2024 that is invested. */
export const recordOf = (fields: Partial<TransactionRecord> = {}): TransactionRecord => ({
  id: '1',
  date: '2024-03-01',
  type: 'INVESTMENT_DEMANDS',
  status: 'INVESTED',
  finished: true,
  nature: {},
  _links: { self: { href: '/v1/operations/1' } },
  ...fields,
});

/**
 * amountsOf(100) gives 100 for both net and netTotal; netAdditionalInvestment is then present with
 * an undefined value.
 */
export const amountsOf = (net: number, total = net, added?: number): TransactionRecord['amounts'] => ({
  net: { value: net },
  netTotal: { value: total },
  netAdditionalInvestment: { value: added },
});
