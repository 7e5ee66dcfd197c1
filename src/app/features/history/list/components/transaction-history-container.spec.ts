/*
 * Runs the container with its real filters and cards on records put into the store. The bottom
 * sheet is a stub that closes at once with a preset choice, and the labels of the traces are
 * collected from the event bus. The tests cover the year and investment filters, then the rows and
 * heading of a single card.
 */
import { TestBed } from '@angular/core/testing';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import type { TransactionRecord } from '@core/models/transaction';
import { provideTestApp, render } from '@core/testing/test-app';
import { of } from 'rxjs';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { TransactionHistoryStore } from '../../data/transaction-history-store';
import { amountsOf, recordOf } from '../../testing/records';
import { TransactionHistoryContainer } from './transaction-history-container';

/**
 * One record of 2021 and one default record, which the tests expect under 2024.
 */
const MIXED = [recordOf({ type: 'DIVIDENDS', date: '2021-01-01' }), recordOf()];

let facade: TransactionHistoryFacade;
/**
 * What the stubbed sheet returns. It is read when the sheet opens, so it has to be set before the
 * click.
 */
let choice: string | undefined;
let traced: (string | undefined)[];

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '12-3', texts: [texts] }),
      { provide: TraceTranslate, useValue: { instant: () => 'versements' } },
      { provide: MatBottomSheet, useValue: { open: () => ({ afterDismissed: () => of(choice) }) } },
    ],
  });
  TestBed.inject(ContextProvider).isAppMobile = true;
  facade = TestBed.inject(TransactionHistoryFacade);
  // Cards of these types can open; without this call the headings below would have no buttons to
  // count.
  facade.addImplementedTypes('INVESTMENT_DEMANDS', 'TRANSFERS');
  traced = [];
  // Subscribed before any render, so the traces sent by the filters' first effects are caught too.
  TestBed.inject(EventBus)
    .of('VIEW')
    .subscribe(({ analyticsData }) => traced.push(analyticsData?.clic?.libelle));
});

async function show(transactions: TransactionRecord[]) {
  // The records go in before the render, so the filter effects first run with them in place.
  TestBed.inject(TransactionHistoryStore).patchState({ transactions });
  const { element, fixture } = await render(TransactionHistoryContainer);
  const textsOf = (selector: string) =>
    Array.from(element.querySelectorAll(selector), (node) => node.textContent.trim());
  const closeYearSheet = (value?: string) => {
    choice = value;
    // The year filter is the last of the three.
    element.querySelector<HTMLElement>('app-history-filter:last-child button')?.click();
    return fixture.whenStable();
  };
  // The heading's text begins with the name of its icon, so only the last four characters are the
  // year.
  return { textsOf, closeYearSheet, years: () => textsOf('h2').map((text) => text.slice(-4)) };
}

// The second close passes undefined: both years come back, but the traces still hold 2021 alone.
it('traces a chosen year, and clears it silently when the sheet closes without a choice', async () => {
  const { years, closeYearSheet } = await show(MIXED);
  await closeYearSheet('2021');
  expect(years()).toEqual(['2021']);
  await closeYearSheet();
  expect(years()).toEqual(['2024', '2021']);
  expect(traced).toEqual(['2021']);
});

// No record is of 2019, so the list of years is empty and the effect clears the filter. The single
// trace shows that it does so once.
it('goes back to every year, once, when the filters leave nothing', async () => {
  facade.transactionYear$.next(2019);
  const { years } = await show(MIXED);
  expect(years()).toEqual(['2024', '2021']);
  expect(traced).toEqual(['all years']);
});

// The year 2021 and the finished filter are set first, yet 2024 is what shows: the request for
// payments replaces them. It is traced once and its flag ends up false.
it('filters on payments alone, once, when it was asked to', async () => {
  facade.transactionYear$.next(2021);
  facade.transactionFinished$.next(true);
  facade.setInitFromInvestment(true);
  const { years } = await show(MIXED);
  expect([years(), traced, facade.isInitFromInvestment()]).toEqual([['2024'], ['versements'], false]);
});

// The card's template sets no condition on the contribution row, so its absence from the first two
// cases is due to DetailRow. PAID_BY_COMPANY takes the request date away.
it.each<[Partial<TransactionRecord>, string[]]>([
  [{ amounts: amountsOf(50) }, ['Net total', 'Request date', 'Status']],
  [{ amounts: amountsOf(50, 0) }, ['Net amount invested', 'Request date', 'Status']],
  [
    { amounts: amountsOf(50, 60, 10), status: 'PAID_BY_COMPANY' },
    ['Net amount invested', 'Net employer contribution', 'Net total', 'Status'],
  ],
])('shows the rows of %j', async (fields, rows) => {
  expect((await show([recordOf(fields)])).textsOf('dt')).toEqual(rows);
});

// An 'info' icon comes from the tooltip. The transfer opens and shows it instead of the arrow. The
// credit card investment has it but does not open, which means an implemented detail on a card
// that is not completed.
it.each<[Partial<TransactionRecord>, opens: number, icons: string[]]>([
  [{}, 1, ['keyboard_arrow_right']],
  [{ _links: undefined }, 0, ['query_builder']],
  [{ type: 'TRANSFERS', status: 'IN_PROGRESS', nature: { code: 'ARBITRATION' } }, 1, ['info']],
  [{ type: 'CREDIT_CARD_INVESTMENT', status: 'SAVED' }, 0, ['info', 'query_builder']],
  [{ type: 'AVAILABILITIES', status: 'INTERROGATION_IN_PROGRESS' }, 0, ['query_builder']],
])('heads the card of %j', async (fields, opens, icons) => {
  const { textsOf } = await show([recordOf(fields)]);
  expect([textsOf('h3 button').length, textsOf('article app-icon')]).toEqual([opens, icons]);
});
