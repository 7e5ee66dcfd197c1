/*
 * Checks how a record turns into a card, with the English history texts loaded and the view model
 * taken from the test injector. A table row gives the fields that `recordOf` is to set and the
 * card fields expected in return, so it shows only what matters to its case. The tables go through
 * figures, the two flags, titles and status texts; a last test walks through every transaction
 * status to find missing texts.
 */
import { TestBed } from '@angular/core/testing';
import type { TransactionRecord } from '@core/models/transaction';
import { TransactionStatus, type TransactionKind } from '@core/models/transaction-values';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import { amountsOf, recordOf } from '../testing/records';
import { TransactionHistoryViewModel } from './transaction-history-view-model';

type Fields = Partial<TransactionRecord>;

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

const cardOf = (fields: Fields) =>
  TestBed.inject(TransactionHistoryViewModel).buildTransactionCard(recordOf(fields));
/**
 * `more` is spread last, so a row can add a fund, a grid or an `id`, and would also win over
 * `type` and `nature`.
 */
const transfer = (code: string, more?: Fields): Fields => ({ type: 'TRANSFERS', nature: { code }, ...more });

// A donation comes off both amount and total: 100.3 - 30.1 = 70.2 and 120.3 - 30.1 = 90.2. Numbers
// are compared without tolerance, so a stray binary fraction fails the row. A payment donated in
// full keeps 0, whereas a contribution of 0 becomes null.
it.each<[Fields, (number | null)[]]>([
  [{}, [null, null, null]],
  [{ amounts: amountsOf(100, 100, 0) }, [100, null, 100]],
  [{ amounts: amountsOf(100, 112.5, 12.5) }, [100, 12.5, 112.5]],
  [
    { amounts: amountsOf(100.3, 120.3), donation: { amount: { value: 30.1 }, charityLabel: '' } },
    [70.2, null, 90.2],
  ],
  [{ amounts: amountsOf(30), donation: { amount: { value: 30 }, charityLabel: '' } }, [0, null, 0]],
  [{ amounts: amountsOf(30), donation: { charityLabel: '' } }, [30, null, 30]],
])('reads amount, contribution and total of %j', (fields, [amount, contribution, total]) => {
  expect(cardOf(fields)).toMatchObject({ amount, contribution, total });
});

it('gives a donation a card that reads as invested and opens nothing', () => {
  const donation = { amount: { value: 30 }, charityLabel: 'Lake Trust' };
  // The payment's figures 100, 120 and 20 all differ from the donation's 30, so a figure carried
  // over from the payment's card would be noticed.
  const record = recordOf({ status: 'SAVED', amounts: amountsOf(100, 120, 20), donation });
  expect(TestBed.inject(TransactionHistoryViewModel).buildDonationCard(record)).toMatchObject({
    amount: 30,
    contribution: null,
    total: 30,
    natureLabel: 'Donation to Lake Trust',
    statusLabel: 'Invested',
    link: null,
  });
});

// The flags are not opposites: a saved `RELOCKIN` sets both and an ongoing income sets neither.
// The two `PAYMENT_DEMANDS` rows differ only in `_links`, which alone decides there.
it.each<[TransactionKind, TransactionStatus, Fields, completed: boolean, displayTooltip: boolean]>([
  ['INVESTMENT_DEMANDS', 'SAVED', {}, true, false],
  ['CREDIT_CARD_INVESTMENT', 'SAVED', {}, false, true],
  ['PROFIT_SHARINGS', 'WAITING_FOR_PAYMENT', {}, true, false],
  ['PROFIT_SHARINGS', 'CLOSED', {}, false, true],
  ['TRANSFERS', 'SAVED', transfer('RELOCKIN'), true, true],
  ['TRANSFERS', 'DELETE_IN_PROGRESS', transfer('ARBITRATION'), true, false],
  ['TRANSFERS', 'SAVED', transfer('MERGER'), false, true],
  ['TRANSFERS', 'COMPLETED', transfer('MERGER'), true, false],
  ['PAYMENT_DEMANDS', 'PAID', {}, true, false],
  ['PAYMENT_DEMANDS', 'PAID', { _links: undefined }, false, true],
  ['DIVIDENDS', 'PAID_BY_COMPANY', {}, true, false],
  ['INCOMES', 'ONGOING', {}, false, false],
  ['UNIT_ADJUSTMENTS', 'IN_PROGRESS', {}, false, false],
  ['GATEWAYTIME', 'CLOSED', {}, true, false],
  ['AVAILABILITIES', 'INTERROGATION_IN_PROGRESS', {}, false, true],
])('%s, %s, %j: opens %s, tooltip %s', (type, status, more, completed, displayTooltip) => {
  expect(cardOf({ type, status, ...more })).toMatchObject({ completed, displayTooltip });
});

// The rows pin which source wins: a displayable label before the default text, the fund before the
// grid when both are set, and the bare code where no text exists, as for `NEW_CODE`. An `id` with
// "BCA" changes the wording for the same fund.
it.each<[string, Fields]>([
  ['Transaction', { nature: undefined }],
  ['Payment', {}],
  ['Monthly payment', { nature: { displayableLabel: 'Monthly payment' } }],
  ['Payment by card', { type: 'CREDIT_CARD_INVESTMENT' }],
  ['Early release', { type: 'PAYMENT_DEMANDS', nature: { code: 'EARLY_RELEASE' } }],
  [
    'Refund of a canceled payment',
    { type: 'PAYMENT_DEMANDS', nature: { code: 'EARLY_RELEASE', displayableLabel: 'CANCELLATION' } },
  ],
  ['NEW_CODE', { type: 'PROFIT_SHARINGS', nature: { code: 'NEW_CODE' } }],
  ['Fund switch', transfer('ARBITRATION')],
  ['Transfer', transfer('MERGER')],
  ['Reinvestment of available savings', transfer('RELOCKIN', { issuingFundLabel: 'F' })],
  ['Fund switch from the managed allocation G', transfer('ARBITRATION', { issuingDirectedSchemeLabel: 'G' })],
  ['Fund switch from F', transfer('ARBITRATION', { issuingFundLabel: 'F', issuingDirectedSchemeLabel: 'G' })],
  [
    'Fund switch from the blocked account (F)',
    transfer('ARBITRATION', { issuingFundLabel: 'F', id: '1-BCA' }),
  ],
  ['Dividends paid from the fund F', { type: 'DIVIDENDS', status: 'PAID', issuingFundLabel: 'F' }],
  ['Dividends', { type: 'DIVIDENDS', status: 'ONGOING' }],
])('titles a card "%s"', (title, fields) => {
  expect(cardOf(fields)?.natureLabel).toBe(title);
});

// Without a text the code itself is the label. `NO_RESPONDED` changes the wording only during the
// interrogation, so the closed record with the same reply still reads as completed.
it.each<[Fields, string, string]>([
  [{ status: 'CASHED' }, 'CASHED', ''],
  [
    { type: 'PROFIT_SHARINGS', status: 'INTERROGATION_IN_PROGRESS', replyStatus: 'NO_RESPONDED' },
    'Awaiting your reply',
    '',
  ],
  [{ type: 'PROFIT_SHARINGS', status: 'CLOSED', replyStatus: 'NO_RESPONDED' }, 'Completed', ''],
  [
    { type: 'PROFIT_SHARINGS', status: 'WAITING_FOR_PAYMENT_BY_COMPANY' },
    'To be paid',
    'Your company makes the payment',
  ],
])('words the status of %j', (fields, statusLabel, statusSubLabel) => {
  expect(cardOf(fields)).toMatchObject({ statusLabel, statusSubLabel });
});

it('has a text for every status of a profit sharing, which has no fallback', () => {
  // These labels are read with `get`, which returns the whole key when a text is missing; a label
  // that starts with "component." therefore gives away a status without a text.
  const labels = Object.values(TransactionStatus).map(
    (status) => cardOf({ type: 'PROFIT_SHARINGS', status })?.statusLabel,
  );
  // Comparing with an empty list, and not a count, makes a failure print the missing keys.
  expect(labels.filter((label) => label?.startsWith('component.'))).toEqual([]);
});
