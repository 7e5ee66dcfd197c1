/*
 * Tests the dividend's view model and how the component shows it. detailOf builds the view model
 * from a small record plus the fields of a case, and paidWith supplies the fields of a paid
 * dividend. The texts come from the application's English files, so the expectations are the words
 * a user reads, and a changed translation can fail a test.
 */
import { TestBed } from '@angular/core/testing';
import type { FundDividendRecord, IncomePayment } from '@core/models/operation-records';
import { provideTestApp, render } from '@core/testing/test-app';
import dividendTexts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/dividend/en.json';
import historyTexts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import { TransactionHistoryDividendVM } from './builders/transaction-history-dividend-vm';
import { TransactionHistoryDividend } from './components/transaction-history-dividend';

type Fields = Partial<FundDividendRecord>;

beforeEach(() =>
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [historyTexts, dividendTexts] })] }),
);

/**
 * The fields of a case come last and replace the defaults: a reinvested dividend without a
 * receiving fund, amounts or payments.
 */
const detailOf = (fields: Fields) =>
  TestBed.inject(TransactionHistoryDividendVM).buildDividendDetail({
    id: '1',
    status: 'REINVESTED',
    couponDetachmentDate: '2024-07-02',
    issuingFund: { id: '1', label: 'Shares' },
    ...fields,
  });
/**
 * Puts each payment into a demand of its own. The sender is set before the spread, so a case can
 * replace it with COMPANY.
 */
const paidWith = (...payments: Partial<IncomePayment>[]): Fields => ({
  status: 'PAID',
  paymentDemands: payments.map((fields) => ({ payment: { sender: 'VELMORA_QUILLANE', ...fields } })),
});

// PAID has no settlement card here either, because the record carries no payment; the company name
// is null because no transaction is selected. CLOSED is expected to come back as the bare status.
it.each<[FundDividendRecord['status'], string | null, string]>([
  ['REINVESTED', 'Dividends reinvested', 'Reinvested'],
  ['PAID', 'Dividends paid', 'Paid'],
  ['PAID_BY_COMPANY', null, 'Paid by the company'],
  ['CLOSED', null, 'CLOSED'],
])('names a dividend that is %s', (status, title, statusLabel) => {
  expect(detailOf({ status })).toMatchObject({ title, statusLabel, companyName: null, regulationCard: null });
});

it('deducts contributions, and takes one of 0 as none', () => {
  const { dividendCard } = detailOf({
    socialContribution: { value: 12.5 },
    mandatoryContribution: { value: 0 },
  });
  expect(dividendCard).toMatchObject({ socialContribution: -12.5, mandatoryContribution: null });
});

// The second payment has a net of 9, yet 0 is expected: only the first payment counts and it has
// no net. The social contribution is -3, not -4 or -7, and the purchase cost is null because no
// such fee is listed.
it('reads the first fee of each kind in the first payment, and keeps a fee of 0', () => {
  const fees: IncomePayment['fees'] = [
    { type: 'SOCIAL_CONTRIBUTION', amount: { value: 3 } },
    { type: 'SOCIAL_CONTRIBUTION', amount: { value: 4 } },
    { type: 'PROCESSING_FEE', amount: { value: 0 } },
  ];
  expect(detailOf(paidWith({ fees }, { net: { value: 9 } })).regulationCard).toMatchObject({
    costOnPurchase: null,
    socialContribution: -3,
    processingFee: 0,
    netAmount: 0,
  });
});

// In the second case a date is present but dropped because of the sender, and the empty method is
// read as none. The third has the accepted sender but no date.
it.each<[Partial<IncomePayment>, string | null, string | null]>([
  [{ date: '2024-08-02', method: 'CHECK' }, '2024-08-02', 'Check'],
  [{ date: '2024-08-02', method: '', sender: 'COMPANY' }, null, null],
  [{}, null, null],
])('reads date and method of %j', (payment, paymentDate, paymentMethod) => {
  expect(detailOf(paidWith(payment)).regulationCard).toMatchObject({ paymentDate, paymentMethod });
});

// The first two cases use the same label and differ only in the fund's id, so a comparison by
// label would fail the first.
it.each<[string, Fields, shown: string[], hidden: string[]]>([
  [
    'into another fund of the same name',
    { receivingFund: { id: '2', label: 'Shares' } },
    ['Taken from', 'Invested in', 'Net dividend'],
    [],
  ],
  [
    'into the same fund',
    { receivingFund: { id: '1', label: 'Shares' } },
    ['Net dividend'],
    ['Taken from', 'Invested in'],
  ],
  ['without a receiving fund', {}, ['Taken from'], ['Net dividend', 'is calculated']],
  [
    'paid without a date',
    paidWith({}),
    ['is calculated', 'Ask your company'],
    ['Taken from', 'Payment method'],
  ],
])('shows a dividend %s', async (_, fields, shown, hidden) => {
  // Each case has a net dividend, so where that row is absent the reason is the missing receiving
  // fund and not a missing value.
  const dividendDetail = detailOf({ netDividend: { value: 41.2 }, ...fields });
  const { element } = await render(TransactionHistoryDividend, { dividendDetail });
  // Keeps the texts found on the page, in the order listed. Equality with shown then proves both
  // halves: a missing expected text shortens the result and a hidden one that appears lengthens
  // it.
  expect([...shown, ...hidden].filter((text) => element.textContent.includes(text))).toEqual(shown);
});
