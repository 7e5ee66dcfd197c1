/*
 * Checks how account alerts become blocks of messages and single lines, through the real view
 * model and a test application. The cases cover grouping and order, the link that each type leads
 * to, and the types a caller excludes. A fresh builder and trace list are set up before each test,
 * so counts don't leak between tests.
 */
import { TestBed } from '@angular/core/testing';
import { AggregatorTraceView } from '@core/analytics/catalogue/aggregator-traces';
import { EventBus } from '@core/events/event-bus';
import type { AccountAlertItem } from '@core/models/distribution';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatedAccountAlertsViewModel } from './aggregated-account-alerts-view-model';

/**
 * The empty redirect parameter is there to be filled with the address of the current page.
 */
const PROVIDER = 'https://provider.example/?redirect_uri=&a';
/**
 * What a renewal link should be: the provider's address with the encoded page address as its
 * return target.
 */
const RENEWAL = PROVIDER.replace('=&', `=${encodeURIComponent(location.href)}&`);
const VIEW = AggregatorTraceView.DETAIL;

/**
 * An undefined url would trigger the default, so cases without an address pass an empty string
 * instead.
 */
const item = (
  type: string,
  level: AccountAlertItem['level'] = 'WARNING',
  url: string | undefined = PROVIDER,
): AccountAlertItem => ({
  id: type,
  type,
  level,
  url,
  lastUpdate: '2026-03-02T10:20:30',
  accountManagerCompany: { label: 'Éqüm' },
});

let builder: AggregatedAccountAlertsViewModel;
let traces: unknown[];
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  builder = TestBed.inject(AggregatedAccountAlertsViewModel);
  traces = [];
  // Subscribed before any alert is built, since the traces are published during the build.
  TestBed.inject(EventBus)
    .of('VIEW')
    .subscribe((trace) => traces.push(trace));
});

const textOf = (key: string) => `component.aggregator.alert-messages.${key}`;

// The warnings give wrong password, then service unavailable. The errors are then put in front,
// and messages with a link move ahead of the others, which yields action required, wrong password
// and twice the fallback text.
it('joins warnings and errors, with what can be done first', () => {
  const alerts = builder.buildAggregatedAccountAlerts(
    [
      item('ACCOUNT_WITHOUT_SAVINGS', 'INFO'),
      item('SERVICE_UNAVAILABLE'),
      item('WRONG_PASSWORD'),
      item('SYNCHRONIZATION_ERROR'),
      item('UNEXPECTED_ERROR', 'ERROR'),
      item('ACTION_REQUIRED', 'ERROR'),
    ],
    VIEW,
  );
  expect(
    alerts.map(({ alertType, alertMessages }) => [alertType, ...alertMessages.map(({ text }) => text)]),
  ).toEqual([
    ['INFO', textOf('account-without-savings.label')],
    [
      'WARNING',
      textOf('action-required.label'),
      textOf('wrong-password.label'),
      textOf('service-unavailable.label'),
      textOf('service-unavailable.label'),
    ],
  ]);
  // One trace each for SERVICE_UNAVAILABLE and UNEXPECTED_ERROR, which have no text of their own.
  expect(traces).toHaveLength(2);
});

// The last two columns are the addresses expected in a block and in a line. Undefined means that
// the alert is shown without a link, and "no alert" that it is not shown at all.
it.each([
  ['WRONG_PASSWORD', PROVIDER, RENEWAL, RENEWAL],
  ['SCA_REQUIRED', PROVIDER, RENEWAL, RENEWAL],
  ['ACTION_REQUIRED', PROVIDER, PROVIDER, PROVIDER],
  ['ACTION_REQUIRED', 'javascript:alert()', undefined, undefined],
  ['ACCOUNT_WITHOUT_SAVINGS', '', 'aggregator/account-manager', 'aggregator/account-manager'],
  ['ONGOING_SYNCHRONISATION', '', 'aggregator/aggregated-saving', 'no alert'],
  ['ACCOUNT_DELETED', '', undefined, 'no alert'],
  ['UNEXPECTED_ERROR', PROVIDER, undefined, undefined],
  ['WRONG_PASSWORD', '', 'no alert', 'no alert'],
  ['SCA_REQUIRED', 'javascript:alert()', 'no alert', 'no alert'],
  ['SYNCHRONIZATION_ERROR', PROVIDER, 'no alert', 'no alert'],
])('%s at "%s" leads to %s, and in one line to %s', (type, url, address, inlineAddress) => {
  const items = [item(type, 'WARNING', url)];
  const messages = builder
    .buildAggregatedAccountAlerts(items, VIEW)
    .flatMap(({ alertMessages }) => alertMessages);
  const lines = builder.buildAggregatedAccountInlineAlerts(items, VIEW);
  // Reduces either list to the address of its first entry, so both forms can be compared in one
  // assertion.
  const shown = (entries: { navigationLink?: { url: string } | null }[]) =>
    entries.length ? entries[0]?.navigationLink?.url : 'no alert';
  expect([shown(messages), shown(lines)]).toEqual([address, inlineAddress]);
});

// ACTION_REQUIRED shows up in both forms by default, so the empty results come from the exclusion
// alone.
it('leaves out the types that the caller excludes', () => {
  const items = [item('ACTION_REQUIRED')];
  expect(builder.buildAggregatedAccountAlerts(items, VIEW, ['ACTION_REQUIRED'])).toEqual([]);
  expect(builder.buildAggregatedAccountInlineAlerts(items, VIEW, ['ACTION_REQUIRED'])).toEqual([]);
});
