/*
 * Tests loadSelectedDetail through a small host page, with the HTTP backend, the notification
 * helper and the page stack replaced by test doubles. Each test calls open, which prepares the
 * selection, renders the page and returns the captured requests and spies; the test then answers
 * the request itself and checks the outcome.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import { TransactionHistoryViewModel } from '../builders/transaction-history-view-model';
import { TransactionHistoryFacade } from '../data/transaction-history-facade';
import { recordOf } from '../testing/records';
import { DetailHeader } from './detail-header';
import { HistoryFrame } from './history-frame';
import { loadSelectedDetail } from './load-selected-detail';

@Component({
  imports: [DetailHeader, HistoryFrame],
  template:
    '<app-history-frame [load]="detail"><app-detail-header [title]="detail.value()" /></app-history-frame>',
})
class DividendPage {
  /**
   * Gives undefined for a record without a receiving fund, which the case "gives no detail" relies
   * on.
   */
  protected readonly detail = loadSelectedDetail('DIVIDENDS', ({ receivingFund }) => receivingFund?.label);
}

async function open(isSelected = true) {
  const [pageUnavailable, replace] = [vi.fn(), vi.fn()];
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '12-3' }),
      { provide: PageNotificationHelper, useValue: { pageUnavailable } },
      { provide: PageStack, useValue: { replace } },
    ],
  });
  const card = TestBed.inject(TransactionHistoryViewModel).buildTransactionCard(recordOf());
  // Has to come before the render, because loadSelectedDetail reads the selection once, while the
  // page is being constructed.
  if (card && isSelected) TestBed.inject(TransactionHistoryFacade).selectedTransaction = card;
  const page = await render(DividendPage);
  // match returns an empty array when nothing was requested, where expectOne would throw; the test
  // without a selection needs that.
  const requests = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('/operations/1'));
  return { ...page, requests, pageUnavailable, replace };
}

it('shows what was built from the record behind the link', async () => {
  const { requests, fixture, element } = await open();
  requests[0]?.flush({ receivingFund: { label: 'World shares' } });
  await fixture.whenStable();
  expect(element.querySelector('h2')?.textContent).toContain('World shares');
});

// The cases end in the same notice by different ways: the 404 goes through catchError, {} is
// stopped by the check for an empty record, and { id: '1' } passes that check but makes the build
// function return undefined.
it.each([
  ['a record that is gone', {}, 404],
  ['an empty record', {}, 200],
  ['a record that gives no detail', { id: '1' }, 200],
])('tells that the page is unavailable for %s', async (_, body, status) => {
  const { requests, pageUnavailable } = await open();
  requests[0]?.flush(body, { status, statusText: 'Any' });
  // One call without arguments; a second notice would fail the test.
  expect(pageUnavailable.mock.calls).toEqual([[]]);
});

it('opens the history when nothing is selected', async () => {
  const { requests, replace } = await open(false);
  expect(requests).toEqual([]);
  expect(replace).toHaveBeenCalledWith('operations/history', expect.anything());
});
