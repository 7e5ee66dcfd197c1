/*
 * Runs the alert facade against a fake HTTP backend and checks the list it publishes, the fund it
 * stores for the form, and the state after each kind of write. Every test gets a fresh facade, and
 * `detail` follows the published list, so it can be read right after a request is answered. Most
 * tests begin with `load`, then call the facade, answer its requests by hand in the expected order
 * and compare the result.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { FundAlertFormData } from '@core/api/builders/fund-alert-query-builder';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { DateHelper } from '@core/helpers/date-helper';
import type { FundAlert } from '@core/models/fund';
import { provideTestApp } from '@core/testing/test-app';
import { FundFacade } from '../../data/fund-facade';
import type { FundDetailModel } from '../../sheet/models/fund-detail';
import { alertRecord, euros } from '../../testing/records';
import type { FundAlertsDetail } from '../models/fund-alert';
import { FundAlertFacade } from './fund-alert-facade';

/**
 * Only the texts whose wording is compared are given. Other keys come back as themselves, which is
 * why confirmations are matched against keys.
 */
const texts = {
  component: {
    common: { devise: ' €', percent: ' %' },
    'fund-alert-management': { form: { 'part-value-info': '{{partValue}} on {{date}}' } },
  },
};
const FAILURE = { status: 500, statusText: 'Failure' };
/**
 * Has no upper threshold, which lets the change test see that the old one disappears.
 */
const form: FundAlertFormData = {
  fundId: 101,
  channel: 'SMS',
  lowValue: 5,
  unit: 'PERCENTAGE',
  expirationDate: '2030-01-31T00:00:00',
};

let facade: FundAlertFacade;
let http: HttpTestingController;
let detail: FundAlertsDetail;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7', texts: [texts] })] });
  facade = TestBed.inject(FundAlertFacade);
  http = TestBed.inject(HttpTestingController);
  facade.fundAlertsDetail$.subscribe((value) => (detail = value));
});

/**
 * Fails unless exactly one request matches. Matching the end of the address keeps `/fundAlerts`
 * apart from `/fundAlerts/1` and `/fundAlertOptions`.
 */
const request = (method: string, path: string) =>
  http.expectOne((sent) => sent.method === method && sent.url.endsWith(path));
/**
 * Clears both reload flags after loading, so that a flag found true later was raised by the write
 * under test.
 */
const load = (...items: FundAlert[]) => {
  facade.loadInitialData();
  request('GET', '/fundAlerts').flush({ items });
  facade.setReloadSynthesis(false);
  facade.setReloadComposition(false);
};

describe('the alert list', () => {
  it('shows active alerts, then expired and reached ones, and no others', () => {
    // The ids are the positions: 0 and 4 are active, 2 expired, 1 terminated. Alert 1 precedes 2
    // in the answer yet follows it in the list, and 3 and 5 are dropped.
    const statuses = ['ACTIVE', 'TERMINATED', 'EXPIRED', 'CANCELED', 'ACTIVE', 'INVALID'] as const;
    load(...statuses.map((status, id) => alertRecord(id, { status })));
    expect(detail).toMatchObject({
      activeAlerts: [{ alertId: 0 }, { alertId: 4 }],
      expiredAlerts: [{ alertId: 2 }, { alertId: 1 }],
    });
  });

  it('writes thresholds in the alert’s unit, and unit values in euros', () => {
    // The second alert replaces the record's default euro condition: 12.5 is written "12.5 %" here
    // and "12.50 €" there. Its unit value stays in euros. The first alert has no amount, so its
    // text shows zero while the raw value is undefined.
    const condition = { higherValue: null, lowerValue: 12.5, unit: 'PERCENTAGE' } as const;
    load(alertRecord(1), alertRecord(2, { condition, lastValuationAmount: euros(40) }));
    expect(detail.activeAlerts).toMatchObject([
      { topValue: '12.50 €', lowValue: '', valuePartValue: '0.00 €', lastValuationAmount: undefined },
      { topValue: '', lowValue: '12.5 %', valuePartValue: '40.00 €' },
    ]);
  });
});

describe('the fund of the form', () => {
  it('knows its alert and unit value when it comes from a card', () => {
    load(alertRecord(1, { lastValuationAmount: euros(40), lastValuationDate: '2026-03-26' }));
    // The list holds one card, so exactly one fund is stored.
    for (const card of detail.activeAlerts) facade.manageAlert(card);
    expect(facade.getFundAlertStateSnapshot().fundDetailByFcp).toMatchObject({
      id: 101,
      fundAlertOption: { fundId: 101, alert: { id: 1, status: 'ACTIVE' } },
      valuePart: { amount: 40 },
      fundAlertFormPartValue: '40.00 € on 26/03/2026',
    });
  });

  it('is stored before the sheet announces it, and stays when the sheet closes', () => {
    const fundFacade = TestBed.inject(FundFacade);
    const shown: FundDetailModel = {
      fund: { id: 2, label: 'B' },
      fundAlertOption: { fundId: 2 },
      fundDetailAssets: { performances: [] },
      fundDetailDocuments: { listeDocuments: [] },
      fundDetailValueParts: {
        valorization: '',
        parts: [{ amount: 9, label: '', date: DateHelper.createDate('2026-03-26') }],
      },
    };
    // Notes the stored fund id at the very moment of the announcement. An id of 2 proves that
    // storing came first; the other order would record `undefined`.
    const announced: unknown[] = [];
    fundFacade
      .onAlerteCreateOrUpdate()
      .subscribe((option) =>
        announced.push([option, facade.getFundAlertStateSnapshot().fundDetailByFcp?.id]),
      );
    fundFacade.createOrUpdateFromFundDialog(shown);
    // An undefined fund stands for the closed sheet. It must neither clear the store nor add a
    // second announcement.
    facade.createOrUpdateFromFabButton(undefined);

    expect(announced).toEqual([[{ fundId: 2 }, 2]]);
    const stored = facade.getFundAlertStateSnapshot().fundDetailByFcp;
    // The text carries the unit value of 9, but `valuePart` stays unset for a fund that comes from
    // the sheet.
    expect([stored?.fundAlertFormPartValue, stored?.valuePart]).toEqual(['9.00 € on 26/03/2026', undefined]);
  });
});

describe('writes', () => {
  // The state after a successful write: a message with the given title, no fund left for the form,
  // and both reload flags raised.
  const confirmed = (title: string) => ({
    alertMessages: { title },
    fundDetailByFcp: undefined,
    reloadSynthesis: true,
    reloadCompositions: true,
  });

  it.each([undefined, 'EXPIRED', 'TERMINATED'] as const)(
    'create in place of an alert that is %s, and end after both reloads',
    (status) => {
      load();
      const done = vi.fn();
      // The first case passes no alert at all, the others one that has ended. All three must lead
      // to a POST, not to a PUT on the old id.
      facade.saveFundAlert(status && alertRecord(1, { status }), form).subscribe(done);
      const post = request('POST', '/fundAlerts');
      expect(post.request.body).toMatchObject({
        fundId: 101,
        condition: { lowerValue: 5, unit: 'PERCENTAGE' },
      });
      post.flush(null);
      request('GET', '/fundAlerts').flush({ items: [alertRecord(2)] });
      // One of the two reloads is still open, so the caller has not been told and the write still
      // counts as running.
      expect([done.mock.calls.length, TestBed.inject(QueryProgressIndicator).isWriting()]).toEqual([0, true]);

      // A failed reload does not fail the write: the alert was created, so the caller still gets
      // its one result.
      request('GET', '/fundAlertOptions').flush(null, FAILURE);
      expect([done.mock.calls.length, TestBed.inject(QueryProgressIndicator).isWriting()]).toEqual([
        1,
        false,
      ]);
      expect(facade.getFundAlertStateSnapshot()).toMatchObject(
        confirmed('component.notifications.create.title'),
      );
    },
  );

  it('change an active alert in the list without a reload, also when the form was left', () => {
    load(alertRecord(1));
    // Unsubscribing at once plays the employee leaving the form. The request must survive it, and
    // its answer must still reach the store.
    facade.saveFundAlert(alertRecord(1), form).subscribe().unsubscribe();
    const put = request('PUT', '/fundAlerts/1');
    // The fund is sent on creation only; a change names its alert in the path.
    expect(put.request.body).not.toHaveProperty('fundId');
    put.flush(null);
    // Fails if a request is still open, which shows that the list was updated without being read
    // again.
    http.verify();
    // The condition is replaced, not merged: the form has no upper threshold, so the former "12.50
    // €" is gone.
    expect(detail.activeAlerts).toMatchObject([
      { topValue: '', lowValue: '5 %', expirationDate: '31/01/2030' },
    ]);
    expect(facade.getFundAlertStateSnapshot()).toMatchObject(
      confirmed('component.notifications.create.title'),
    );
  });

  it('whose answer was lost have the lists read again, and an alert can be deleted twice', () => {
    load(alertRecord(1));
    facade.saveFundAlert(undefined, form).subscribe({ error: vi.fn() });
    // A network error leaves open whether the server created the alert. Reading both lists again
    // settles it: here alert 2 turns up although the write reported an error.
    request('POST', '/fundAlerts').error(new ProgressEvent('error'));
    request('GET', '/fundAlerts').flush({ items: [alertRecord(1), alertRecord(2)] });
    request('GET', '/fundAlertOptions').flush({ items: [{ fundId: 101, alert: { id: 2 } }] });
    expect(detail.activeAlerts).toMatchObject([{ alertId: 1 }, { alertId: 2 }]);
    expect(facade.getFundAlertStateSnapshot()).toMatchObject({
      options: [{ fundId: 101, alert: { id: 2 } }],
      reloadSynthesis: true,
      reloadCompositions: true,
    });
    facade.deleteFundAlertData(1).subscribe();
    // Not found counts as deleted, since the alert is gone either way, so the card leaves the list
    // as after a normal answer.
    request('DELETE', '/fundAlerts/1').flush(null, { status: 404, statusText: 'Not found' });
    expect(detail.activeAlerts).toMatchObject([{ alertId: 2 }]);
    facade.deleteFundAlertData(2).subscribe();
    request('DELETE', '/fundAlerts/2').flush(null);
    // Deleting alert 2 takes it out of the option of fund 101, while the option itself remains.
    expect(facade.getFundAlertStateSnapshot().options).toEqual([{ fundId: 101 }]);
  });

  it('remove a deleted alert at once, and change nothing when they fail', () => {
    load(alertRecord(1), alertRecord(2));
    // Taken before the failing call, to show that the list, the messages and the flags are all
    // left as they were.
    const before = facade.getFundAlertStateSnapshot();
    const error = vi.fn();
    facade.deleteFundAlertData(1).subscribe({ error });
    request('DELETE', '/fundAlerts/1').flush(null, FAILURE);
    expect(error).toHaveBeenCalledOnce();
    expect(facade.getFundAlertStateSnapshot()).toEqual(before);

    // The same alert can be deleted after the failure, and no list request is answered here: the
    // card goes as soon as the deletion is confirmed.
    facade.deleteFundAlertData(1).subscribe();
    request('DELETE', '/fundAlerts/1').flush(null);
    expect(detail.activeAlerts).toMatchObject([{ alertId: 2 }]);
    expect(facade.getFundAlertStateSnapshot()).toMatchObject(confirmed('component.notifications.delete'));
  });
});
