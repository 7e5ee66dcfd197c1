/*
 * Drives BoFacade through whole reply scenarios with HTTP as the only faked edge, and checks
 * routes, stored state and request bodies. The helpers build on each other: open loads two
 * allocations, starts navigation to the first with begin, and feeds its calls through answer.
 * Requests stay pending until a test flushes them, which lets the tests choose the order in which
 * answers arrive. Several scenarios depend on exactly that order.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { ContextUnit } from '@core/models/context-unit';
import type { ProfitSharing, ProfitSharingOption } from '@core/models/profit-sharing';
import { provideTestApp } from '@core/testing/test-app';
import type { BoPlaceProduct } from '../models/bo-place';
import { allocation, euros, fund, option, plan } from '../testing/fixtures';
import { BoFacade } from './bo-facade';
import { BoNavigationHelper } from './bo-navigation-helper';
import { BoPathStore } from './bo-path-store';
import { ProfitSharingStore } from './profit-sharing-store';

const PLAN: BoPlaceProduct = { id: 'p', title: 'PEE', funds: [], charities: [], shareHolding: false };
const FAILURE = { status: 500, statusText: 'Failure' };

describe('a reply in progress', () => {
  let http: HttpTestingController;
  let facade: BoFacade;

  // expectOne fails unless exactly one pending request matches, and takes it off the pending list,
  // so a later call with the same ending finds only a newer request.
  const call = (end: string) => http.expectOne(({ url }) => url.endsWith(end));
  const state = () => TestBed.inject(BoPathStore).state;
  // Returns the live array: it fills when navigation emits, so a test may hold it while the
  // requests are still pending.
  const begin = (id: string) => {
    const routes: string[] = [];
    TestBed.inject(BoNavigationHelper)
      .prepareProfitSharingNavigation(id)
      .subscribe((route) => routes.push(route));
    return routes;
  };
  // Feeds the two requests of an opening. The estimate tells the answers of different openings
  // apart.
  const answer = (id: string, estimate = 100, offer: Partial<ProfitSharingOption> = {}) => {
    call(`/${id}/globalMatchingContributionSimulations`).flush({
      employerContribution: { ceilingType: 'PRODUCT_CONTRIBUTION', globalEstimatedAmount: euros(estimate) },
    });
    call(`/profitSharingOptions/${id}`).flush(option({ profitSharingId: id, ...offer }));
  };
  // Allocation b is loaded as well, so that a test can switch to it without another list request.
  // The given fields and offer apply to a only.
  const open = (fields: Partial<ProfitSharing> = {}, offer: Partial<ProfitSharingOption> = {}) => {
    facade.loadInitialData();
    call('/profitSharings').flush({ items: [allocation(fields), allocation({ profitSharingId: 'b' })] });
    const routes = begin('a');
    answer('a', 100, offer);
    return routes;
  };
  // An adviceId marks the product as advised, which the split test relies on.
  const place = (amount: number, adviceId?: string) =>
    facade.updateReplyProduct(PLAN, { funds: [{ investmentId: 'f', amount, adviceId }] });
  // The form values are arbitrary; the flushed rate is what the tests vary.
  const simulateTax = (value: number) => {
    facade.updateTMI({ familyStatus: 'OTHER', numberOfTaxesShares: 1, taxRevenue: 1 }).subscribe();
    call('/marginalTaxRate').flush({ value });
  };
  // Reads the donut of the last choice, and gives undefined while there is no model or no donut.
  const taxSlices = () =>
    facade
      .getBo()
      ?.choices.at(-1)
      ?.taxAmountDonut?.donut.datas.map(({ amount }) => amount);

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(BoFacade);
  });

  // Columns are the changed fields, the end of the route and the state of the model. A missing
  // reply type opens the init page but has no state, a required payment opens the modify page
  // although it cannot be modified, and lower shares override the route of the reply type.
  it.each<[Partial<ProfitSharing>, string, string?]>([
    [{}, 'init/mandatory', 'NOT_ANSWERED'],
    [{ replyType: undefined, type: 'COMPLEMENTARY_PROFIT_SHARING' }, 'init/complementary', undefined],
    [{ replyType: 'INVEST_ALL' }, 'modify/mandatory', 'ANSWERED_MODIFIABLE'],
    [{ replyType: 'PAYMENT_REQUIRED' }, 'modify/mandatory', 'ANSWERED_NOT_MODIFIABLE'],
    [{ replyType: 'INVEST_ALL', lowerShares: true }, 'lowershare', 'ANSWERED_NOT_MODIFIABLE'],
  ])('of %j opens on %s', (fields, path, boState) => {
    expect(open(fields)).toEqual([`operations/profit-sharing/response/${path}`]);
    expect(facade.getBo()?.state).toBe(boState);
  });

  // In April Paris is two hours ahead of UTC, so 21:59Z reads 23:59. An unreadable or missing
  // deadline must leave both time and date empty.
  it.each([
    ['2027-04-03T21:59:00Z', '23:59'],
    ['soon', undefined],
    [undefined, undefined],
  ])('tells the deadline %s in Paris time, or not at all', (replyDeadline, time) => {
    open({ replyDeadline });
    expect([facade.getBo()?.deadlineTime, !!facade.getBo()?.displayedDeadlineDate]).toEqual([time, !!time]);
  });

  it('waits for old advice orders to be deleted, if there are any', () => {
    open({}, { products: [plan({ advisorProvider: { code: 'OSKIVOR' } })] });
    expect(facade.getBo()).toBeUndefined();
    // Not found means there was nothing to delete, so the opening goes on as after a success.
    call('/a/orders').flush(null, { status: 404, statusText: 'Not found' });
    expect(facade.getBo()?.profitSharingId).toBe('a');
  });

  it('keeps only the tax rate of the last allocation, and drops its late answers', () => {
    open();
    simulateTax(30);
    facade.initReply('INVEST_ALL');
    // This second opening of a is left unanswered while b opens, then answered last with 999. It
    // still emits its route, but the state must keep b and its estimate of 0.
    const late = begin('a');
    begin('b');
    answer('b', 0);
    answer('a', 999);
    expect(late).toHaveLength(1);
    expect(state()).toMatchObject({
      bo: { profitSharingId: 'b' },
      option: { profitSharingId: 'b' },
      globalContribution: { employerEstimatedAmount: 0 },
    });
    // The reply type is cleared with the old allocation. The rate of 30 is kept: out of 1000, 300
    // is tax and 700 is left.
    expect([facade.getReplyType(), taxSlices()]).toEqual([undefined, [700, 300]]);
  });

  // A rate of 0 is a real result and must be stored as such, not taken for a missing rate. The
  // failed list request must not remove the open model either.
  it('keeps the model when a tax simulation follows a failed reload', () => {
    open();
    facade.loadInitialData();
    call('/profitSharings').flush(null, FAILURE);
    simulateTax(0);
    expect([state().tmi, taxSlices()]).toEqual([0, [890, 110]]);
  });

  it('shows the contribution asked for last', () => {
    open();
    facade.initReply('INVEST_ALL');
    place(100);
    facade.updateComputedEmployerContribution();
    // Taken before the second request is made, so that each call finds a single match.
    const first = call('/matchingContributionSimulations');
    facade.updateComputedEmployerContribution();
    call('/matchingContributionSimulations').flush({
      employerContribution: { mutualContributionAmount: euros(0) },
    });
    // The older answer arrives last with 50 and must not replace the newer 0.
    first.flush({ employerContribution: { mutualContributionAmount: euros(50) } });
    expect(state().computedContribution?.employerAmount).toBe(0);
  });

  // The placed 700 survives the move from 700 to 800 because both splits are in euros. Going to
  // percentages empties the funds and the advised mark, and 60 percent of 1000 gives a placement
  // of 600.
  it('keeps what was placed over a new split, unless the unit changes', () => {
    open();
    facade.initReply('MIXED');
    facade.setSplit(ContextUnit.EUR, 300, 700);
    place(700, 'advice');
    facade.setSplit(ContextUnit.EUR, 200, 800);
    expect(facade.getBoPlaceReply()?.products).toMatchObject([{ advised: true, funds: [{ amount: 700 }] }]);
    facade.setSplit(ContextUnit.PERCENT, 40, 60);
    expect(facade.getBoPlaceReply()?.products).toMatchObject([{ advised: false, funds: [] }]);
    expect(facade.getBoAmount()).toEqual({ regulationRate: 40, placementRate: 60, netPlacementAmount: 600 });
  });

  // The offer is first loaded with the scheme subscribed, then again without it.
  it('keeps what was placed, except on a plan whose scheme was changed meanwhile', () => {
    const offer = (subscribed: boolean) => {
      const scheme = fund({ id: 'grid', type: 'DIRECTED_SCHEME', subscribed });
      return { products: [plan(), plan({ id: 'managed', investmentOptions: [fund(), scheme] })] };
    };
    open({}, offer(true));
    facade.initReply('INVEST_ALL');
    facade.initBoPlace();
    place(300);
    facade.updateReplyProduct({ ...PLAN, id: 'managed' }, { funds: [{ investmentId: 'grid', amount: 700 }] });
    // The event for a written scheme triggers a new option request. Its answer changes the scheme
    // of the managed plan, so the 700 placed there is dropped while the 300 on the other plan
    // stays.
    TestBed.inject(EventBus).publish('WRITE_ENDED', '/directedSchemes/1');
    call('/profitSharingOptions/a').flush(option(offer(false)));
    expect(facade.getBoPlaceReply()?.products).toMatchObject([{ funds: [{ amount: 300 }] }, { funds: [] }]);
  });

  // The unit of the option decides whether a full payment is sent as a rate of 100 or as the
  // amount of 1000. The simulated tax must not lower that amount.
  it.each([
    ['PERCENTAGE_ONLY', { rate: 100 }],
    ['AMOUNT_ONLY', { amount: euros(1000) }],
  ] as const)(
    'is posted in %s after a tax simulation, and counts only once accepted',
    (allocationUnit, payment) => {
      open({}, { allocationUnit });
      simulateTax(30);
      facade.initReply('RECEIVE_ALL');
      // The error handler keeps the expected failure from surfacing as an unhandled error. After
      // it, the stored reply type must be unchanged so that the reply can be sent again.
      facade.postProfitSharingReply().subscribe({ error: () => undefined });
      call('/a/replies').flush(null, FAILURE);
      expect(TestBed.inject(ProfitSharingStore).getProfitSharingById('a')?.replyType).toBe('NO_RESPONDED');

      facade.postProfitSharingReply().subscribe();
      const post = call('/a/replies');
      expect(post.request.body).toEqual({ payment });
      post.flush(null);
      expect(TestBed.inject(ProfitSharingStore).getProfitSharingById('a')?.replyType).toBe('RECEIVE_ALL');
    },
  );

  // A lost answer leaves it unknown whether the reply was recorded, so the list has to be read
  // again.
  it('is looked for at the next opening after its answer was lost', () => {
    open();
    facade.initReply('RECEIVE_ALL');
    facade.postProfitSharingReply().subscribe({ error: () => undefined });
    facade.loadInitialData();
    // This list request was sent before the post failed, so its answer may predate the reply and
    // cannot settle the question.
    const earlier = call('/profitSharings');
    call('/a/replies').flush(null, { status: 504, statusText: 'Lost' });
    earlier.flush({ items: [allocation()] });
    const routes = begin('a');
    // Opening a makes a fresh list request this time. It reports the reply as recorded, hence the
    // modify route instead of init.
    call('/profitSharings').flush({ items: [allocation({ replyType: 'RECEIVE_ALL' })] });
    answer('a');
    expect(routes).toEqual(['operations/profit-sharing/response/modify/mandatory']);
  });
});
