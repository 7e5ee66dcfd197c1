/*
 * Checks the summary card of a company as rendered: which rows appear for which holdings, and
 * which date is shown when the account has an alert. A base company is varied per case and
 * rendered through a shared helper that reduces the card to row names and warning text. The alert
 * case feeds the real facade through the HTTP testing backend before rendering.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import type { CompanyInvestments } from '@features/savings/public';
import { AggregatorFacade } from '../data/aggregator-facade';
import { CompanyInvestmentsSummaryCardComponent } from './company-investments-summary-card-component';

/**
 * The gain of 0 keeps the gain row away, while 400 available brings in the available row, so the
 * base case has two rows.
 */
const COMPANY: CompanyInvestments = {
  companyLabel: 'Delorme',
  accountManagerCompany: { code: 'N', label: 'Natesta' },
  associatedAccountId: 'N-Delorme-BI_WEALTH',
  lastUpdateDate: '2026-03-02',
  globalAmounts: { total: 500, available: 400, gainsOrLosses: 0 },
  dataSource: 'BI_WEALTH',
  isAvailableAtRetirement: false,
  funds: [],
  fundsContainsShares: false,
};

/**
 * Only the wording with a time is supplied, because the warning test reads the date from it. The
 * row labels stay untranslated, which the helper relies on.
 */
const TEXTS = {
  component: {
    aggregator: { 'assets-composition': { 'company-header': { 'last-update': '{{date}} at {{time}}' } } },
  },
};

beforeEach(() =>
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7', texts: [TEXTS] }) }),
);

/**
 * Takes the last segment of each untranslated key, so a label ending in "card.savings-label"
 * becomes "savings-label". The warning is undefined when no element has the warning colour.
 */
const renderCard = async (companyInvestments: CompanyInvestments) => {
  const { element } = await render(CompanyInvestmentsSummaryCardComponent, { companyInvestments });
  return {
    rows: [...element.querySelectorAll('dt')].map(({ textContent }) => /[\w-]+$/.exec(textContent)?.[0]),
    warning: element.querySelector('.text-warning-700')?.textContent,
  };
};

// Each case overrides part of the base company. With an available amount of 0 and a gain of -2,
// the loss row replaces the available row; the last two cases keep 400 available and still lose
// that row.
it.each<[string, Partial<CompanyInvestments>, string[]]>([
  ['savings', {}, ['savings-label', 'available-label']],
  ['a loss', { globalAmounts: { total: 5, available: 0, gainsOrLosses: -2 } }, ['savings-label', 'losses']],
  ['a retirement plan', { isAvailableAtRetirement: true }, ['savings-label']],
  ['shares', { shareholdings: { acquired: [], acquisitionInProgress: [] } }, ['savings-label']],
])('the rows of %s', async (_, more, rows) => {
  expect(await renderCard({ ...COMPANY, ...more })).toEqual({ rows, warning: undefined });
});

it('warns that the figures are those of the last synchronisation, when the account has an alert', async () => {
  // The alerts are loaded and answered before the card is rendered, so the first rendering can
  // already find one.
  TestBed.inject(AggregatorFacade).loadAggregatedAccountsAlerts();
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/aggregatedAccountsAlerts'))
    .flush({
      items: [{ id: COMPANY.associatedAccountId, type: 'WRONG_PASSWORD', lastUpdate: '2026-02-01T06:12:44' }],
    });
  // The alert's own time wins over the company's date of 2 March, and its hours and minutes select
  // the wording with a time.
  expect((await renderCard(COMPANY)).warning).toContain('01/02/2026 at 06:12');
});
