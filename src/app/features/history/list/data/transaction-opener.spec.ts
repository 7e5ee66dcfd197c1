/*
 * Checks where a tap on a history card leads, which trace it sends and when a notice appears
 * instead. Records are turned into cards by the real view model and handed to the real opener,
 * while a fake page stack collects the addresses and the event bus supplies traces and notices.
 * The first tap of a test goes through `click`, which configures the test bed; later taps must use
 * `clickAgain` to reach the same opener.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Trace } from '@core/analytics/trace';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import type { TransactionRecord } from '@core/models/transaction';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp } from '@core/testing/test-app';
import { TransactionHistoryViewModel } from '../../builders/transaction-history-view-model';
import { recordOf } from '../../testing/records';
import { TransactionOpener } from './transaction-opener';

type Fields = Partial<TransactionRecord>;

/**
 * Returns the live record, not a snapshot: addresses and traces that arrive after the call still
 * show up in it. The bus is subscribed to before the tap, so that a trace sent during the tap is
 * not missed.
 */
function click(fields: Fields) {
  const seen = { addresses: [] as string[], traces: [] as Trace[], notices: 0 };
  TestBed.configureTestingModule({
    providers: [
      provideTestApp(),
      {
        provide: PageStack,
        useValue: { pages: [], forward: (address: string) => seen.addresses.push(address) },
      },
      { provide: TraceTranslate, useValue: { instant: (key: string) => key.split('.').at(-1) } },
    ],
  });
  TestBed.inject(ContextProvider).isAppMobile = true;
  const bus = TestBed.inject(EventBus);
  bus.of('VIEW').subscribe((trace) => seen.traces.push(trace));
  bus.of('PAGE_UNAVAILABLE').subscribe(() => seen.notices++);
  clickAgain(fields);
  return seen;
}

/**
 * Leaves the test bed as it is, so the opener still holds the load begun by the previous tap.
 * Nothing is tapped when the view model gives no card for the record.
 */
function clickAgain(fields: Fields): void {
  const card = TestBed.inject(TransactionHistoryViewModel).buildTransactionCard(recordOf(fields));
  if (card) TestBed.inject(TransactionOpener).manageClickAction(card);
}

/**
 * The type stays the same for all payouts, so the link alone decides between the three redemption
 * and payment pages.
 */
const payout = (href: string): Fields => ({ type: 'PAYMENT_DEMANDS', _links: { self: { href } } });

// The completed ARBITRATION goes to the plain detail page, unlike the pending one in the next
// test. For the time-savings row, the id '123-456-GATEWAYTIME-789' yields 789, and the status is
// appended as the last segment.
it.each<[string, Fields]>([
  ['operation/history/investment', {}],
  ['operation/profit-sharing-timeline', { type: 'PROFIT_SHARINGS' }],
  ['operation/history/transfer', { type: 'TRANSFERS', status: 'COMPLETED', nature: { code: 'ARBITRATION' } }],
  ['redemption/in-progress-demand', payout('/redemptionDemands/CURRENT')],
  ['redemption/not-receivable', payout('/redemptionDemands/7')],
  ['operation/history/payment-demand', payout('/paymentDemands/7')],
  [
    'operation/history/cet/789/CLOSED',
    { type: 'GATEWAYTIME', status: 'CLOSED', id: '123-456-GATEWAYTIME-789' },
  ],
])('opens %s', (address, fields) => {
  expect(click(fields).addresses).toEqual([address]);
});

it.each([
  ['ARBITRATION', 'operations/transferable-products/synthesis'],
  ['RELOCKIN', 'operations/investments/reblocking/synthesis'],
])('opens a pending %s once it is loaded, and only the one tapped last', (code, address) => {
  const pending = (href: string): Fields => ({
    type: 'TRANSFERS',
    status: 'SAVED',
    nature: { code },
    _links: { self: { href } },
  });
  const { addresses } = click(pending('/demands/A'));
  clickAgain(pending('/demands/B'));
  // Both requests are matched, the cancelled one included. The first was dropped by the second
  // tap, and no address may be recorded until the second is answered.
  const [first, second] = TestBed.inject(HttpTestingController).match(({ url }) => url.includes('/demands/'));
  expect([first?.cancelled, addresses]).toEqual([true, []]);
  second?.flush({ id: 'B', date: '2025-03-04' });
  expect(addresses).toEqual([address]);
});

it('opens no time-savings reply whose id it cannot read, and says so', () => {
  expect(click({ type: 'GATEWAYTIME', id: 'other' })).toMatchObject({ addresses: [], notices: 1 });
});

// The trace goes out before the page is looked up, so it is sent although no address follows.
it('traces a card with a link even when its type has no page', () => {
  const page = { pageName: 'detail availabilities', pageType: 'consultation' };
  const clic = { libelle: 'je consulte le suivi de mon operation' };
  expect(click({ type: 'AVAILABILITIES' })).toMatchObject({
    addresses: [],
    traces: [{ analyticsData: { page, clic } }],
  });
});

it('ignores a card without a link', () => {
  expect(click({ _links: undefined })).toMatchObject({ addresses: [], traces: [] });
});
