/*
 * Runs the real factory in TestBed and pins down how raw API records become aggregation
 * permissions, provider addresses, manager groups and account alerts. A fresh module before each
 * test gives the factory a tiny text dictionary, so the alert labels can be compared word for
 * word. The tables hold input beside expected output, which makes them the quickest place to look
 * up an edge case. Return addresses are computed from the current origin, so they follow the host
 * that runs the tests.
 */
import { TestBed } from '@angular/core/testing';
import type {
  AccountAlertItem,
  AccountManagerRecord,
  AdditionalProduct,
  AggregatorEntry,
} from '@core/models/distribution';
import { provideTestApp } from '@core/testing/test-app';
import { AggregatorFactory } from './aggregator-factory';

/**
 * Nested along the dotted keys that the factory asks for, and with just the two messages whose
 * wording the last test compares.
 */
const TEXTS = {
  component: {
    aggregator: {
      'alert-messages': {
        'wrong-password': { label: 'At {{accountManagerLabel}}' },
        common: { link: 'Renew {{accountManagerLabel}}' },
      },
    },
  },
};
const HOME = encodeURIComponent(`${location.origin}/`);
/**
 * The path has to match the configured aggregator link, which the factory appends to the origin.
 */
const DETAIL = encodeURIComponent(`${location.origin}/aggregator/aggregated-saving`);

let factory: AggregatorFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [TEXTS] })] });
  factory = TestBed.inject(AggregatorFactory);
});

// The status counts for one of the products only: "aggregation" passes even on hold,
// "brqaggregation" fails on hold.
it.each<[AdditionalProduct, boolean]>([
  [{ id: 'aggregation', status: 'onHold' }, true],
  [{ id: 'brqaggregation', status: 'onHold' }, false],
  [{ id: 'brqaggregation', status: 'notStarted' }, true],
  [{ id: 'donlumo', status: 'validated' }, false],
])('%o authorises aggregation: %s', (product, expected) => {
  expect(factory.isAggregationAuthorized([product])).toBe(expected);
});

// The rows differ in where the parameter stands: the enrolment address is filled after "&" but
// left as it is after "?", while the modification address is filled after "?" as well. An enrolled
// provider without an address yields an empty string.
it.each<[Omit<AggregatorEntry, 'id'>, string]>([
  [{ enrolled: false, enrollmentUrl: 'p?a&redirect_uri=' }, `p?a&redirect_uri=${HOME}`],
  [{ enrolled: false, enrollmentUrl: 'p?redirect_uri=' }, 'p?redirect_uri='],
  [{ enrolled: true, modificationUrl: 'p?redirect_uri=&a' }, `p?redirect_uri=${HOME}&a`],
  [{ enrolled: true }, ''],
])('the provider %o opens at "%s"', (entry, url) => {
  expect(factory.fetchAggregationPartner([{ id: 'budgetInsight', ...entry }])).toEqual({
    needsEnrollment: !entry.enrolled,
    url,
  });
});

it('orders the managers by type, an unknown type last', () => {
  // Labels follow the input position, so BANK is M0 and the two OTHER entries are M1 and M3, which
  // share a group in that order.
  const managers = ['BANK', 'OTHER', 'EMPLOYEE_SAVING', 'OTHER'].map(
    (type, index) => ({ type, company: { id: `${index}`, label: `M${index}` } }) as AccountManagerRecord,
  );
  const groups = factory.buildAccountManagersByType(managers);
  expect(groups.map(({ type, accountManagers }) => [type, accountManagers])).toEqual([
    [0, ['M2']],
    [3, ['M1', 'M3']],
    [undefined, ['M0']],
  ]);
});

describe('alerts', () => {
  const item = (type: string, url?: string): AccountAlertItem => ({
    id: 'a',
    type,
    url,
    level: 'WARNING',
    accountManagerCompany: { label: 'R&D <b>' },
  });

  // Seven items leave three alerts: both ongoing synchronisations merge into the leading notice,
  // the deleted account, the one without savings and the synchronisation error vanish, and the
  // unknown NEW stays as a warning without a type.
  it('begin with one notice for all synchronisations, and leave out what is no trouble', () => {
    const types = [
      'SERVICE_UNAVAILABLE',
      'ONGOING_SYNCHRONISATION',
      'ACCOUNT_DELETED',
      'ACCOUNT_WITHOUT_SAVINGS',
      'SYNCHRONIZATION_ERROR',
      'ONGOING_SYNCHRONISATION',
      'NEW',
    ];
    const alerts = factory.buildAccountsAlerts(types.map((type) => item(type)));
    expect(alerts.map(({ type, level }) => [type, level])).toEqual([
      [4, 'success'],
      [0, 'warning'],
      [undefined, 'warning'],
    ]);
  });

  // ACTION_REQUIRED keeps its address untouched, and UNEXPECTED_ERROR has no link text, hence no
  // action at all.
  it.each([
    ['WRONG_PASSWORD', 'p?redirect_uri=', `p?redirect_uri=${DETAIL}`],
    ['WRONG_PASSWORD', undefined, ''],
    ['SCA_REQUIRED', 'p?redirect_uri=', `p?redirect_uri=${DETAIL}`],
    ['ACTION_REQUIRED', 'p?redirect_uri=', 'p?redirect_uri='],
    ['UNEXPECTED_ERROR', 'p', undefined],
  ])('%s at %s leads to %s', (type, url, expected) => {
    expect(factory.fetchAlertAction(item(type, url))?.url).toBe(expected);
  });

  // The label is rendered as markup, the action label as plain text, where escaping would show the
  // entities to the reader.
  it('escape the manager in the markup only', () => {
    expect(factory.buildAccountsAlerts([item('WRONG_PASSWORD')])).toMatchObject([
      { label: 'At R&amp;D &lt;b&gt;', action: { label: 'Renew R&D <b>' } },
    ]);
  });
});
