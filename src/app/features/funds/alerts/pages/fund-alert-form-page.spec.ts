/*
 * Checks which alert the form page begins with, by answering its request for the alerts by hand
 * and reading the first input of the rendered form.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp, render } from '@core/testing/test-app';
import { createFundByFcp } from '../../models/fund-by-fcp';
import { alertRecord } from '../../testing/records';
import { FundAlertFacade } from '../data/fund-alert-facade';
import { FundAlertFormPage } from './fund-alert-form-page';

const NAMED = { id: 1, status: 'ACTIVE' } as const;

/** From the bell of the fund 101, whose option may be older than the alerts. */
async function open(alert?: typeof NAMED) {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  const fundAlertOption = { fundId: 101, alert };
  // The fund must be stored before the page is rendered, since the page takes it from the snapshot
  // while it is built.
  TestBed.inject(FundAlertFacade).setFundDetailByFcp(
    createFundByFcp({ id: 101, title: 'A', fundAlertOption }),
  );
  const { fixture, element } = await render(FundAlertFormPage);
  const [request] = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('/fundAlerts'));
  const upper = () => element.querySelector<HTMLInputElement>('app-input input')?.value;
  return { fixture, request, upper };
}

// Each row gives the test name, the alert in the option, the answer and the expected threshold. In
// the second row the option names no alert, so the match on fund 101 and its status has to find
// record 2.
it.each([
  ['the alert that the bell names', NAMED, [alertRecord(1)], '12.5'],
  [
    'one set elsewhere since',
    undefined,
    [alertRecord(1, { status: 'EXPIRED' }), alertRecord(2, { fundId: 101 })],
    '12.5',
  ],
  ['nothing, once it is known that there is none', NAMED, [alertRecord(2)], ''],
])('begins with %s', async (_, named, items, threshold) => {
  const { fixture, request, upper } = await open(named);
  // `undefined` means that no form is rendered yet, whereas an empty string means a form with an
  // empty field.
  expect(upper()).toBeUndefined();
  request?.flush({ items });
  await fixture.whenStable();
  expect(upper()).toBe(threshold);
});

it('shows no form when the alerts cannot be read', async () => {
  const { fixture, request, upper } = await open(NAMED);
  const unavailable = vi.fn();
  TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(unavailable);
  request?.flush(null, { status: 500, statusText: 'Failure' });
  await fixture.whenStable();
  expect([upper(), unavailable.mock.calls.length]).toEqual([undefined, 1]);
});
