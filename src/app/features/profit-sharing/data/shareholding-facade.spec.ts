/*
 * Tests the shareholding facade together with its effects, slice and builders, against a faked
 * HTTP layer. Each test dispatches a load, answers the requests in the order they go out, then
 * reads the state through the facade's streams. The follow-up requests exist only once the
 * operation has been flushed, so that answer has to come first.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { ShareholdingFacade } from './shareholding-facade';

/**
 * An offer in its subscription period. Each document is named after its type, so the labels that
 * remain show which types are kept: `VIDEO` and `OTHER` go, and the film comes from `videos`.
 */
const OPERATION = {
  operationId: '1',
  employeeVisibilityEnabled: true,
  transactionTypes: [{ id: 'PROFIT_SHARINGS', label: 'Bonus' }],
  employeeCalendar: {
    calendarPeriods: [
      {
        isCurrent: true,
        employeeDateVisibilityEnabled: true,
        startDate: '2026-04-03T00:00:00',
        endDate: '2026-05-05T14:03:30',
        type: 'SUBSCRIPTION',
      },
    ],
  },
  documents: ['VIDEO', 'OTHER', 'CGS', 'LINK'].map((type) => ({ type, name: type, filename: type })),
  videos: [{ entitled: 'Film', url: 'film' }],
};

let facade: ShareholdingFacade;
let http: HttpTestingController;
/**
 * Fails unless exactly one open request matches, and takes that request off the open list.
 */
const asked = (part: string) => http.expectOne(({ url }) => url.includes(part));
const operation = () => firstValueFrom(facade.currentOperation$);

beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7' }) });
  facade = TestBed.inject(ShareholdingFacade);
  http = TestBed.inject(HttpTestingController);
});
// Keeps the fake clock of one test from reaching the next.
afterEach(() => void vi.useRealTimers());

it('loads the detail, and keeps counting down once the subscription is read', async () => {
  facade.loadCurrentOperation(true);
  asked('shareholdingOperations').flush(OPERATION);
  asked('subscriptions/latest').flush({ totalAmount: 0 });
  // One allocation for each case: `shares` can go into shareholding and is kept, `small` is
  // dropped for its `lowerShares`, and `funds` for having no shareholding option.
  const ids = ['shares', 'small', 'funds'];
  asked('profitSharingOptions').flush({
    items: ids.map((id) => ({
      profitSharingId: id,
      products: [{ investmentOptions: [{ shareholding: id !== 'funds' }] }],
    })),
  });
  asked('profitSharingReplies').flush({
    items: [{ profitSharingId: 'shares', amountInvestedInShareholding: { value: 61.2 } }],
  });
  asked('profitSharings').flush({
    items: ids.map((id, index) => ({ id: index, profitSharingId: id, lowerShares: id === 'small' })),
  });

  const held = await operation();
  expect(held?.subscription).toMatchObject({ answered: true, replyAmount: 0 });
  expect(held?.calendarPeriod?.startDate).toBe('03/04/2026');
  expect(held?.documents.map(({ label }) => label)).toEqual(['CGS', 'LINK', 'Film']);
  // Only now: the store freezes the dates that it holds, and with them a fake `Date` class.
  vi.useFakeTimers({ now: new Date('2026-05-04T12:00:00+02:00'), toFake: ['Date'] });
  // From noon on 4 May to 14:03:30 on 5 May is 1 day, 2 hours and 3 minutes; the 30 seconds are
  // left out.
  expect(held?.remainingTime).toEqual({ days: 1, hours: 2, minutes: 3 });
  // One second past the end. The same held object gives new values, so they are worked out on each
  // read and not when the operation is built.
  vi.setSystemTime(new Date('2026-05-05T14:03:31+02:00'));
  expect([held?.remainingTime, held?.remainingDays]).toEqual([null, -1]);
  expect(await firstValueFrom(facade.profitSharings$)).toMatchObject([{ id: 'shares', replyAmount: 61.2 }]);
});

// The third load shows that neither the 404 nor the hidden operation stopped the effect.
it('holds nothing after a failure or a hidden operation, and loads again', async () => {
  facade.loadCurrentOperation();
  asked('shareholdingOperations').flush(null, { status: 404, statusText: 'Not Found' });
  facade.loadCurrentOperation();
  asked('shareholdingOperations').flush({ ...OPERATION, employeeVisibilityEnabled: false });
  expect(await operation()).toBeNull();

  facade.loadCurrentOperation();
  asked('shareholdingOperations').flush(OPERATION);
  asked('shareholdingContributions').flush({ maximum: { value: 500 } });
  // No detail was asked for, so a request for the subscription or the allocations would fail here.
  // The contribution has only its maximum and is therefore not held.
  http.verify();
  expect((await operation())?.isSubscriptionPeriod).toBe(true);
  expect(await firstValueFrom(facade.contribution$)).toBeNull();
});

it('keeps the subscribed amount when home’s load is slower than the page’s', async () => {
  facade.loadCurrentOperation();
  // Taken before the second load, so that the next `asked` finds a single open request.
  const ofHome = asked('shareholdingOperations');
  facade.loadCurrentOperation(true);
  asked('shareholdingOperations').flush(OPERATION);
  asked('subscriptions/latest').flush({ totalAmount: 102 });
  // A cancelled request cannot be flushed. Were it still alive, its late answer would replace the
  // operation and the 102 would be lost.
  if (!ofHome.cancelled) ofHome.flush(OPERATION);
  expect((await operation())?.subscription.replyAmount).toBe(102);
});

it.each<[string, object | null, number, boolean]>([
  ['that is there', { totalAmount: 102 }, 200, false],
  ['that does not exist yet', null, 404, false],
  ['that fails', null, 500, true],
  ['without an amount', {}, 200, true],
])('with a subscription %s, the detail is missing or not', async (_, answer, status, expected) => {
  facade.loadCurrentOperation(true);
  // Without transaction types no allocations are requested, so the subscription alone decides
  // whether the detail is missing.
  asked('shareholdingOperations').flush({ ...OPERATION, transactionTypes: [] });
  asked('subscriptions/latest').flush(answer, { status, statusText: 'Answered' });
  expect(await firstValueFrom(facade.isDetailMissing$)).toBe(expected);
});
