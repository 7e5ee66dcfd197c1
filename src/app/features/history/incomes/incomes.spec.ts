/*
 * Checks the income factory against the real English texts, so expected titles and counts are the
 * wording of the JSON file. Most cases build a record from small tax year helpers and compare part
 * of the resulting view model; the last group also renders the payment card to check what reaches
 * the page.
 */
import { TestBed } from '@angular/core/testing';
import type { BcaIncomesRecord, BcaTaxYear, IncomePayment } from '@core/models/operation-records';
import { provideTestApp, render } from '@core/testing/test-app';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/incomes/en.json';
import { BcaIncomesDetailFactory } from './builders/bca-incomes-detail-factory';
import { BlocRegulation } from './components/bloc-regulation';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

const factory = () => TestBed.inject(BcaIncomesDetailFactory);
/**
 * Extra fields are spread last, so they add to or override the defaults.
 */
const detailOf = (taxYears?: BcaTaxYear[], fields?: Partial<BcaIncomesRecord>) =>
  factory().builBcaIncomesDetail({ id: '1', cutoffDate: '2024-04-15', taxYears, ...fields });
const paid = (start?: string, value = 100): BcaTaxYear => ({
  start,
  status: 'PAID',
  initialSaving: { value },
});
const reinvested = (start: string): BcaTaxYear => ({ start, status: 'REINVESTED' });
/**
 * Two payments with different net amounts make it visible which one is picked: 5 means the first.
 */
const payments: IncomePayment[] = [
  { sender: 'COMPANY', net: { value: 5 } },
  { sender: 'COMPANY', net: { value: 6 } },
];

// January 2021 comes first as 202101. Both March entries are 202103 and keep their given order, 2
// before 3. The unreadable and the missing start share the highest key, so they end the list, also
// in given order. The 99 comes from the record, as the years add up to 15.
it('puts the total of the record before the years, in the order of their months', () => {
  const years = [
    paid('soon', 1),
    paid('2021-03-20', 2),
    paid('2021-03-01', 3),
    paid('2021-01', 4),
    paid(undefined, 5),
  ];
  const detail = detailOf(years, { initialSaving: { value: 99 }, payments });
  expect(detail?.dataDetails[0]?.exercicesByYear.map((year) => [year.title, year.initialAmount])).toEqual([
    ['Total', 99],
    ['2021', 4],
    ['2021', 2],
    ['2021', 3],
    ['soon', 1],
    ['', 5],
  ]);
  expect(detail).toMatchObject({ issuingCount: '5 financial years', regulationBlock: { netAmount: 5 } });
});

it('gives one reinvested year neither total nor payment', () => {
  expect(detailOf([reinvested('2022-01-01')], { payments })).toMatchObject({
    title: 'Interest reinvested',
    statusLabel: 'Reinvested',
    issuingCount: '1 financial year',
    isMultiStatus: false,
    dataDetails: [{ exercicesByYear: [{ title: '2022' }] }],
    regulationBlock: undefined,
  });
});

// The reinvested year is given first, so finding 2019 on top also proves the sorting. Null against
// 0 shows that each block follows its own year's status.
it('gives years of several statuses a block each, and reads them as paid', () => {
  expect(detailOf([reinvested('2020-01-01'), paid('2019-01-01')], { payments })).toMatchObject({
    title: 'Interest on the blocked account',
    statusLabel: 'Paid',
    isMultiStatus: true,
    dataDetails: [
      { title: 'Interest paid', exercicesByYear: [{ title: '2019', alreadyCapitalizedInterests: null }] },
      { title: 'Interest reinvested', exercicesByYear: [{ title: '2020', alreadyCapitalizedInterests: 0 }] },
    ],
    regulationBlock: { netAmount: 5 },
  });
});

it('copes with what is missing', () => {
  expect(factory().builBcaIncomesDetail(undefined)).toBeNull();
  // No years means no single status, hence the multi-status flag with nothing to show.
  expect(detailOf()).toMatchObject({ isMultiStatus: true, dataDetails: [] });
  expect(detailOf([paid('2020-01')])?.regulationBlock).toBeUndefined();
  // A status without a text falls back to its raw code.
  expect(detailOf([{ start: '2020-01', status: 'CLOSED' }])?.statusLabel).toBe('CLOSED');
});

it.each([
  [12.5, -12.5],
  [0, null],
  [-1, null],
])('shows a deduction of %d as %s', (value, shown) => {
  // Both deductions get the same value because they share one rule.
  const year = { ...reinvested('2020-01'), socialContribution: { value }, mandatoryContribution: { value } };
  expect(factory().buildYearExercice(year)).toMatchObject({
    socialContributions: shown,
    withholdingTax: shown,
  });
});

// The second purchase fee of 1 is ignored, not added to 15. The absent processing fee gives null,
// which sets it apart from a fee of 0.
it('deducts the first fee of each kind, and keeps a fee of 0 unsigned', () => {
  const fees: IncomePayment['fees'] = [
    { type: 'COST_ON_PURCHASE', amount: { value: 15 } },
    { type: 'COST_ON_PURCHASE', amount: { value: 1 } },
    { type: 'SOCIAL_CONTRIBUTION', amount: { value: 0 } },
  ];
  expect(factory().buildRegulationBlock({ sender: 'COMPANY', fees })).toMatchObject({
    costOnPurchaseFees: -15,
    socialContributionFees: 0,
    processingFees: null,
  });
});

it.each<[IncomePayment, string[]]>([
  [{ sender: 'VELMORA_QUILLANE', method: 'CHECK', date: '2024-05-05' }, ['Check', '05/05/2024']],
  [{ sender: 'VELMORA_QUILLANE' }, ['-', '']],
  [{ sender: 'COMPANY', method: 'CHECK', date: '2024-05-05' }, ['-', 'Set by your company']],
])('ends the payment %j with method and date', async (payment, values) => {
  const { element } = await render(BlocRegulation, { data: factory().buildRegulationBlock(payment) });
  // Reads the last two values, so it depends on method and date closing the card. The second case
  // also shows that a missing date still leaves its row in place.
  expect([...element.querySelectorAll('dd')].slice(-2).map((value) => value.textContent)).toEqual(values);
});
