/*
 * Checks the investment detail in two stages. The first tests call the view model directly, with
 * small records made by lineOf and detailOf, and compare the figures and labels it builds. The
 * tests on screen pass such a detail to the component and search the rendered text, with the user
 * right mocked.
 */
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import type { InvestmentDemandLine, InvestmentDemandRecord } from '@core/models/operation-records';
import { provideTestApp, render } from '@core/testing/test-app';
import shared from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/investment/en.json';
import { TransactionHistoryInvestmentViewModel } from './builders/transaction-history-investment-view-model';
import { TransactionHistoryInvestment } from './components/transaction-history-investment';

type Line = Partial<InvestmentDemandLine>;
type Demand = Partial<InvestmentDemandRecord>;

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [shared, texts] })] }));

/**
 * A plain fund line with no figures. The fields come last, so an explicit undefined, as in
 * product: undefined, takes a default away.
 */
const lineOf = (fields: Line = {}): InvestmentDemandLine => ({
  fundId: 1,
  fundLabel: 'Bonds',
  product: { code: 'PEE' },
  type: 'FUND',
  status: 'SAVED',
  ...fields,
});
/**
 * Each argument after the first becomes one line of the demand; without any, the demand has no
 * investments. The demand's own fields override the defaults.
 */
const detailOf = (fields: Demand, ...lines: Line[]) =>
  TestBed.inject(TransactionHistoryInvestmentViewModel).buildInvestmentDetail({
    id: '1',
    originLabel: 'Payment',
    date: '2024-03-01',
    status: 'SAVED',
    investments: lines.map(lineOf),
    ...fields,
  });

// Fees of 1.5 are taken off and become -1.5, while a zero figure becomes undefined. Retirement
// wins over the date 2029-06-01, the unreadable date 'soon' gives an empty text, and an empty
// displayableCode falls back to the code.
it.each<[Line, object]>([
  [
    { fees: { value: 1.5 }, socialContributions: { value: 0 } },
    { fees: -1.5, socialContributions: undefined },
  ],
  [
    { type: 'BCA', units: 12, unitValue: 0 },
    { shareCount: undefined, shareValue: undefined },
  ],
  [
    { availabilityDate: '2029-06-01', blockingPeriod: { retirement: true } },
    { availabilityDate: 'At retirement' },
  ],
  [
    { investmentDate: 'soon', product: undefined },
    { availabilityDate: '', investmentDate: '', productTitle: '' },
  ],
  [{ product: { code: 'PERCO', displayableCode: '' } }, { productTitle: 'PERCO' }],
  [
    { status: 'CASHED' },
    { statusLabel: shared.component.history['status-label'].INVESTMENT_DEMANDS.IN_PROGRESS },
  ],
])('reads the line %j', (line, figures) => {
  expect(detailOf({}, line).investmentCards[0]?.investment).toMatchObject(figures);
});

// The line itself is in fund 1, 'Bonds'. A contribution into the same fund takes the line's name
// although its own label is 'Other'; one into fund 2 keeps its own.
it.each([
  [1, 'Bonds'],
  [2, 'Other'],
])('names a contribution into fund %i "%s"', (fundId, title) => {
  const [card] = detailOf(
    {},
    { additionalInvestment: lineOf({ fundId, fundLabel: 'Other' }) },
  ).investmentCards;
  expect(card?.additionalInvestment?.title).toBe(title);
});

// Plain addition of 0.1 and 0.2 gives 0.30000000000000004, so the sum has to be made exact. The
// contribution's 10 and 9 stay in their own total, but its PEI counts beside the lines' PEE, hence
// 2 plans.
it('totals two lines exactly, apart from the contribution, whose plan counts', () => {
  const additionalInvestment = {
    ...lineOf({ product: { code: 'PEI' }, net: { value: 9 } }),
    gross: { value: 10 },
  };
  const detail = detailOf(
    {},
    { net: { value: 0.1 }, fees: { value: 2 } },
    { net: { value: 0.2 }, additionalInvestment },
  );
  // toEqual ignores keys that are undefined, so only the figures with a value are listed. Both
  // lines name fund 1, yet fundCount is 2.
  expect(detail.investmentTotal).toEqual({
    fundCount: 2,
    investment: { net: 0.3, fees: -2 },
    additionalInvestment: { gross: 10, net: 9 },
  });
  expect(detail.issuingCount).toMatch(/^2 plans/);
  // A single line gets no total.
  expect(detailOf({}, { net: { value: 1 } }).investmentTotal).toBeUndefined();
});

// Each demand has one default line, so there is one card to look at. The demand's CASHED shows as
// the bare code, unlike the CASHED of a line above.
it.each<[Demand, object]>([
  [{ status: 'CASHED' }, { statusLabel: 'CASHED', deductibilityLabel: '' }],
  [{ status: 'INVESTED' }, { investmentCards: [{ hasStatusLabel: false }] }],
  [{ taxFreeOpportunity: 'MADELIN_LAW' }, { deductibilityLabel: 'Deductible' }],
  [{ investmentAmount: { value: 5 } }, { info: undefined }],
])('reads the demand %j', (fields, detail) => {
  expect(detailOf(fields, {})).toMatchObject(detail);
});

describe('on screen', () => {
  async function textOf(hasRight: boolean, fields: Demand, line: Line = {}): Promise<string> {
    // Mocked before the render, because the component reads the right once, on creation.
    vi.spyOn(TestBed.inject(UserProvider), 'isAuthorized').mockImplementation(
      (code) => hasRight && code === 'EP_CO_CO',
    );
    const { element } = await render(TransactionHistoryInvestment, {
      investmentDetail: detailOf(fields, line),
    });
    return element.textContent;
  }

  it.each([
    [true, 'APPLICABLE', ['change your mind', 'Cancel this payment', 'or by default']],
    [true, 'REQUESTED', ['being processed', 'or by default']],
    [true, 'NOT_APPLICABLE', []],
    [true, undefined, []],
    [false, 'APPLICABLE', []],
  ] as const)('with the right %s, a retraction that is %s shows %j', async (hasRight, eligibility, shown) => {
    // An undefined eligibility leaves out the retraction as a whole, not just its field.
    const text = await textOf(hasRight, { retraction: eligibility && { eligibility } });
    // The matches come in the order of the page, so the expected lists check the order as well.
    // Without a match the result is null, hence the empty list.
    expect(text.match(/change your mind|being processed|Cancel this payment|or by default/g) ?? []).toEqual(
      shown,
    );
  });

  // With net and netInvested both at 5 the row would repeat the same amount and stays hidden. A
  // net of 6 brings it back, and so do fees and contributions even at equal amounts.
  it.each<[Line, boolean]>([
    [{}, false],
    [{ net: { value: 6 } }, true],
    [{ fees: { value: 1 }, socialContributions: { value: 1 } }, true],
  ])('with %j the amount paid in shows: %s', async (line, isShown) => {
    const text = await textOf(true, {}, { net: { value: 5 }, netInvested: { value: 5 }, ...line });
    expect(text.includes('Amount paid in')).toBe(isShown);
  });
});
