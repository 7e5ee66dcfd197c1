/*
 * Measures the longest task while the history shows 2,000 operations. The list is replaced before
 * the app is entered, and measuring starts once the network is quiet, which keeps the start of the
 * app out of the result.
 */
import type { TransactionRecord } from '@core/models/transaction';
import { expect } from '../support';
import { benchTime, longestTaskOf } from '../support/measures';
import { cardsOf, HISTORY } from './history-list';

/**
 * Spreads 400 operations over each of five years: index 399 is still this year, 1999 is four years
 * back.
 */
const items = Array.from({ length: 2000 }, (_, index): TransactionRecord => ({
  id: String(index),
  date: `${new Date().getFullYear() - Math.floor(index / 400)}-01-01`,
  type: 'INVESTMENT_DEMANDS',
  status: 'INVESTED',
  finished: true,
  nature: { displayableLabel: 'Versement volontaire' },
  amounts: { net: { value: 50 + index }, netTotal: { value: 75 + index } },
  _links: { self: { href: `/${index}` } },
}));

benchTime('heavy saver: longest task, a history of 2,000 operations', { goal: 100 }, async (app) => {
  await app.api('transaction.transactions').replace({ items });
  await app.enter();
  await app.page.waitForLoadState('networkidle');
  return longestTaskOf(app.page, async () => {
    await app.goTo(HISTORY);
    await expect(cardsOf(app)).toHaveCount(items.length, { timeout: 60_000 });
  });
});
