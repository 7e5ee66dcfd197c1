/*
 * Drives the payment facade and the stores behind it as a page would, with the server played by
 * HttpTestingController. A test calls a command, picks the request it caused, answers, refuses or
 * loses it, then reads the shared store. Requests leave when a command is subscribed to or an
 * event is published, so the order of calls and answers is part of what is tested. Many cases turn
 * on an answer that failed or never came: what may be repeated, what must be read again first, and
 * what stays in the store.
 */
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { type PageOpening, PageStack } from '@core/navigation/page-stack';
import { ControlsStore } from '@features/controls/public';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import type { BankCardVm } from '../models/payment-mode';
import {
  catalogue,
  MANDATE,
  ONCE,
  option,
  paidPlan,
  plan,
  recurringDemand,
  savedPlan,
  setUpPayments,
} from '../testing/samples';
import { InvestmentFacade } from './investment-facade';
import { InvestmentStore } from './investment-store';

const ORIGIN = { codes: ['SAVINGS'] };
const SAVED_CARD = { id: 'card-1' } as BankCardVm;

describe('InvestmentFacade', () => {
  let facade: InvestmentFacade;
  let store: InvestmentStore;
  let controls: ControlsStore;
  let http: HttpTestingController;
  // `expectOne` throws unless exactly one open request matches, and takes that request off the
  // open list. A second call with the same method therefore finds the newer request, not the one
  // already handled.
  const sent = (method: string): TestRequest => http.expectOne((request) => request.method === method);
  // With codes the body is a list of errors, such as { errors: [{ code: 'A' }] }. Without codes
  // the body is null, which lets a test refuse a request without giving a reason.
  const refuse = (request: TestRequest, status: number, ...codes: string[]) =>
    request.flush(codes.length ? { errors: codes.map((code) => ({ code })) } : null, {
      status,
      statusText: 'Refused',
    });
  // The error callback matters even where a test doesn't read it: RxJS rethrows an error nobody
  // handles from a timer, outside the test that caused it.
  const observer = () => ({ next: vi.fn(), error: vi.fn() });

  beforeEach(() => {
    setUpPayments();
    facade = TestBed.inject(InvestmentFacade);
    store = TestBed.inject(InvestmentStore);
    controls = TestBed.inject(ControlsStore);
    http = TestBed.inject(HttpTestingController);
    // The method is chosen before the demand is filled, because choosing one starts the payment
    // over.
    facade.updateInvestmentMethod(ONCE);
    // With the mandates set, even to an empty list, `postMandate` can post at once. The test that
    // patches `mandatesLoaded` to false shows the other path, where they are read first.
    store.setMandates([]);
    store.setCreateVoluntaryInvestmentDemand({ products: [paidPlan('pee', { money: 100 })] });
    controls.patchState({ isPaymentOriginRequired: true, paymentOrigin: ORIGIN });
  });

  // Each row holds the status, the error codes, the expected state and the number of notices.
  // Known codes block the page and raise no notice; the two unknown codes raise one each; a 403
  // without a code still raises one. A 500 raises none and marks the page as unavailable instead.
  it.each([
    [
      403,
      ['WEALTH_REQUIRED', 'KYC_REQUIRED'],
      { blockedForWealth: true, blockedForKYC: true, initPageDone: true },
      0,
    ],
    [403, ['A', 'B'], { blockedForKYC: false, initPageDone: false, initPageUnavailable: false }, 2],
    [403, [], { blockedForKYC: false }, 1],
    [500, [], { blockedForKYC: false, initPageDone: false, initPageUnavailable: true }, 0],
  ])('reads a catalogue refused with %i %j', (status, codes, state, notices) => {
    // Starts as true so that the rows expecting false prove that a new refusal overwrites the flag
    // of an earlier one.
    store.patchState({ blockedForKYC: true });
    const notice = vi.fn();
    TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(notice);
    const caller = observer();
    facade.loadVoluntaryProductInvestmentOptions().subscribe(caller);
    refuse(sent('GET'), status, ...codes);
    // A notice is published after a request for contacts has been answered, so these are flushed
    // before counting. In the rows that expect no notice the loop may have nothing to do.
    for (const contacts of http.match(() => true)) contacts.flush({ items: [] });
    expect(store.state).toMatchObject(state);
    expect(notice).toHaveBeenCalledTimes(notices);
    expect(caller.error).toHaveBeenCalled();
  });

  it('closes no page that has opened before the number to call came', () => {
    const stack = vi.spyOn(TestBed.inject(PageStack), 'pages', 'get').mockReturnValue([{ url: '/payments' }]);
    const notice = vi.fn();
    TestBed.inject(EventBus).of('ERROR_DATA_UNAVAILABLE_EVENT').subscribe(notice);
    facade.notifySectionUnavailable();
    // The page changes between the call and the answer. The notice belongs to /payments, so with
    // /profile open it has to be dropped.
    stack.mockReturnValue([{ url: '/profile' }]);
    sent('GET').flush({ items: [] });
    expect(notice).not.toHaveBeenCalled();
  });

  it('keeps what it holds when a renewal fails', () => {
    const held = {
      voluntaryInvestmentProducts: catalogue(plan()),
      withdrawalInvestmentDemands: [recurringDemand()],
      mandates: [MANDATE],
      hasUsableMandate: true,
    };
    store.patchState(held);
    facade.loadVoluntaryProductInvestmentOptions().subscribe(observer());
    store.loadWithdrawalInvestmentDemands().subscribe(observer());
    store.loadMandates().subscribe(observer());
    // All three loads fail at once. With a catalogue already held, a 500 leaves
    // `initPageUnavailable` false, whereas the same status marks the page as unavailable when
    // there is nothing to show.
    for (const request of http.match(() => true)) refuse(request, 500);
    expect(store.state).toMatchObject({ ...held, initPageUnavailable: false });
  });

  it('keeps the answer to the load asked last', () => {
    store.loadMandates().subscribe();
    store.loadMandates().subscribe();
    const [first, second] = http.match(() => true);
    second?.flush({ items: [MANDATE] });
    // Flushing a cancelled request throws, so the older load is still running here. Its empty list
    // comes last and must be ignored, or `hasUsableMandate` would turn false.
    first?.flush({ items: [] });
    expect(store.state.hasUsableMandate).toBe(true);
  });

  it('asks again whether there are recurring payments while only failures have answered', () => {
    const answers: unknown[] = [];
    const ask = () =>
      facade
        .hasRecurringInvestment()
        .subscribe({ next: (has) => answers.push(has), error: () => answers.push('failed') });
    ask();
    refuse(sent('GET'), 500);
    ask();
    sent('GET').flush({ items: [{ type: 'RECURRING' }] });
    // The third question gets no flush: its true comes from the store. The first failed with the
    // 500 and the second was answered by a new GET, which gives the three entries in this order.
    ask();
    expect(answers).toEqual(['failed', true, true]);
  });

  it('puts a recurring payment opened for change, and forgets it with the next method', async () => {
    store.patchState({
      withdrawalInvestmentDemands: [
        recurringDemand({ products: [savedPlan('PEE'), { id: 'per', code: 'PER' }] }),
      ],
      hasTaxFreeOpportunityBeenSelected: true,
    });
    // The demand is taken from the stream the pages use, so what is opened for change is the view
    // of it, not the raw sample.
    for (const demand of await firstValueFrom(facade.investmentDemandsInProgress$))
      facade.loadInvestmentDemandForDemandModification(demand);
    expect(facade.hasTaxFreeOpportunityBeenSelected()).toBe(false);
    // A form control belongs to the page; it must not get into the demand kept in the store.
    expect(store.state.createVoluntaryInvestmentDemand.products[0]?.investmentOptions[0]).not.toHaveProperty(
      'formControl',
    );

    // Of a payment that was given up: it is neither uploaded nor declared here.
    controls.patchState({ paymentOriginDocumentsToUpload: [new UploadedFile(new File([], 'proof.pdf'))] });
    facade.saveWithdrawalInvestmentDemands().subscribe();
    // The PUT is open straight away, which shows that no upload came first: `DemandSender` skips
    // the proof when the demand has an id. The id also chooses PUT over POST and ends the URL.
    const put = sent('PUT');
    expect(put.request.url).toMatch(/\/d1$/);
    expect(put.request.body).not.toHaveProperty('paymentOrigin');
    // Two products were opened, but the second has no investment options, so one is sent.
    expect(put.request.body).toHaveProperty('products.length', 1);
    put.flush({ id: 'd1', status: 'UNDER_REVIEW' });
    expect(store.state.status).toBe('UNDER_REVIEW');

    // Choosing a method drops the id. Were it kept, the next payment would replace d1 instead of
    // being created.
    facade.updateInvestmentMethod(ONCE);
    expect(facade.isEditVoluntaryInvestmentDemand()).toBe(false);
    expect(store.state.paymentMode).toBeNull();
  });

  it('lists a recurring payment whose answer was lost, so that nobody sets it up twice', () => {
    store.setPaymentMode({ mode: 'MANDATE', mandate: { ...MANDATE, validityStartDate: '2031-01-05' } });
    facade.saveWithdrawalInvestmentDemands().subscribe(observer());
    // Set to true by hand, so that the false below can only come from the lost answer.
    store.patchState({ withdrawalInvestmentDemandsLoaded: true });
    sent('POST').error(new ProgressEvent(''));
    expect(store.state.withdrawalInvestmentDemandsLoaded).toBe(false);
    // Nobody asked for this GET in the test: the failed write itself sets off the reload, as the
    // payment may exist although its answer never came.
    sent('GET').flush({ items: [recurringDemand()] });
    expect(store.state).toMatchObject({
      withdrawalInvestmentDemands: [{ id: 'd1' }],
      withdrawalInvestmentDemandsLoaded: true,
    });
  });

  it('cancels an earlier request for a form token, and keeps the origin of the money for the next', () => {
    facade.postBankCardInvestmentDemand().subscribe();
    const first = sent('POST');
    facade.postBankCardInvestmentDemand().subscribe();
    // No payment mode is chosen, so each call takes the path of a new card, and starting the
    // second emits the cancellation that ends the first.
    expect(first.cancelled).toBe(true);
    sent('POST').flush({ formToken: 'token' });
    expect(store.state.bankCardPaymentFormToken).toBe('token');

    const caller = observer();
    facade.postBankCardInvestmentDemand().subscribe(caller);
    const third = sent('POST');
    // The token received before was not a payment, so `completePayment` has not run and the origin
    // is still in the controls.
    expect(third.request.body).toMatchObject({ paymentOrigin: ORIGIN });
    // An empty answer holds no token, which this path treats as a failure. The token of the second
    // request is gone too, because each call resets it before posting.
    third.flush(null);
    expect(caller.error).toHaveBeenCalled();
    expect(store.state).toMatchObject({ bankCardPaymentFormToken: null, initCbFormTokenUnavailable: true });
  });

  it('never drops a payment by saved card, and takes an empty answer as paid', () => {
    store.patchState({
      initCbFormTokenUnavailable: true,
      paymentMode: { mode: 'BANK_CARD', bankCard: SAVED_CARD },
    });
    // Unsubscribing at once is like leaving the page. The request must survive, since
    // `requests.write()` stands between it and the caller, and the cancellation on the next line
    // doesn't reach this path.
    facade.postBankCardInvestmentDemand().subscribe().unsubscribe();
    facade.cancelPostBankCardInvestmentDemand();
    const payment = sent('POST');
    expect(payment.request.body).toMatchObject({ alias: 'card-1' });
    // On this path an empty body counts as success: `completePayment` runs and resets the
    // controls, which is why the origin is null afterwards.
    payment.flush(null);
    expect(controls.state.paymentOrigin).toBeNull();
    expect(store.state.initCbFormTokenUnavailable).toBe(false);
  });

  it('drops a plan whose last line has closed with a change of scheme', () => {
    vi.spyOn(TestBed.inject(PageStack), 'has').mockReturnValue(true);
    store.setCreateVoluntaryInvestmentDemand({
      products: [paidPlan('pee', { money: 1, grid: 2 }), paidPlan('per', { grid: 3 })],
    });
    TestBed.inject(EventBus).publish('WRITE_ENDED', '/directedSchemes/1');
    // The grid now comes back as a directed scheme, so lines on it are closed. The first plan
    // loses its 2 and keeps money at 1; the second had nothing but the grid at 3 and goes
    // entirely.
    const investmentOptions = [option('money'), option('grid', { type: 'DIRECTED_SCHEME' })];
    sent('GET').flush(catalogue(plan({ investmentOptions }), plan({ id: 'per', investmentOptions })));
    expect(store.state.createVoluntaryInvestmentDemand.products).toEqual([paidPlan('pee', { money: 1 })]);
  });

  // The last row stands for a request that fails. Not knowing the ceiling must not be shown as
  // having no contribution.
  it.each([
    ['NO_CONTRIBUTION', true],
    ['PRODUCT_CONTRIBUTION', false],
    ['nothing', false],
  ])('says that no contribution is added only when the keeper does: %s', async (ceilingType, expected) => {
    facade.loadEmployerContributionComputation();
    if (ceilingType === 'nothing') refuse(sent('POST'), 500);
    else sent('POST').flush({ ceilingType });
    expect(await firstValueFrom(facade.noContribution$)).toBe(expected);
  });

  it('promises no contribution of other amounts, nor of another payment', () => {
    facade.postEmployerContributionCalculation();
    // The employer's figures are not known yet, so the estimate waits. Patching them into the
    // store is enough to send it, without a second call.
    http.expectNone({ method: 'POST' });
    store.patchState({ employerContributionComputation: { ceilingType: 'PRODUCT_CONTRIBUTION' } });
    sent('POST').flush({ status: 'NO_CONTRIBUTION' });
    expect(store.state.calculatedSimulation).not.toBeNull();
    facade.postEmployerContributionCalculation();
    // The old result goes as soon as a new estimate is asked for, not when it arrives, so no
    // promise for earlier amounts stays on screen meanwhile.
    expect(store.state.calculatedSimulation).toBeNull();
    const simulation = sent('POST');
    facade.updateInvestmentMethod(ONCE);
    expect(simulation.cancelled).toBe(true);
  });

  describe('the promised contribution, after lost answers', () => {
    const opening = new Subject<PageOpening>();
    // `match` takes what it returns off the open list, so each call gives the estimates sent since
    // the last one, and an empty array means that none was added.
    const estimates = () => http.match(({ url }) => url.endsWith('/employerContributionSimulations'));
    const losePayment = async () => {
      TestBed.inject(EventBus).publish('WRITE_ENDED', '/withdrawalInvestmentDemands');
      // Waits one turn of the timer queue, so that work the event starts asynchronously has run
      // before the test looks for requests.
      await new Promise((resolve) => setTimeout(resolve));
    };

    beforeEach(() => {
      const pages = TestBed.inject(PageStack);
      vi.spyOn(pages, 'has').mockReturnValue(true);
      // Puts a subject in place of the stream of page openings, so a test opens a page by calling
      // `next`. The facade already exists by now, so `opening$` has to be read after its
      // construction.
      Object.assign(pages, { opening$: opening });
      store.patchState({
        employerContributionComputation: { ceilingType: 'MUTUAL_CONTRIBUTION' },
        calculatedSimulation: { status: 'MUTUAL_CONTRIBUTION' },
      });
    });

    it('is renewed, as the payments may have earned it: only the latest estimate counts', async () => {
      await losePayment();
      expect(store.state.calculatedSimulation).toBeNull();
      const [first] = estimates();
      await losePayment();
      // Two payments in a row leave one estimate open. The first could have been computed before
      // the second payment counted.
      expect(first?.cancelled).toBe(true);
      estimates()[0]?.flush({ status: 'NO_CONTRIBUTION' });
      expect(store.state.calculatedSimulation).toEqual({ status: 'NO_CONTRIBUTION' });
    });

    it('is asked for again by the next page when that fails, for the amounts as they are then', async () => {
      await losePayment();
      for (const estimate of estimates()) refuse(estimate, 500);
      expect(store.state.calculatedSimulation).toBeNull();
      store.setCreateVoluntaryInvestmentDemand({ products: [paidPlan('pee', { money: 60 })] });
      const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
      // Offline, opening a page sends nothing and the renewal stays due: the next opening, online
      // again, sends it with the amount of 60 set in between.
      opening.next({} as PageOpening);
      expect(estimates(), 'each would raise a notice').toEqual([]);
      network.mockRestore();
      opening.next({} as PageOpening);
      const [again] = estimates();
      expect(JSON.stringify(again?.request.body)).toContain('60');
      again?.flush({ status: 'NO_CONTRIBUTION' });
      // Once an estimate has been answered nothing is due any more, so a further page sends none.
      opening.next({} as PageOpening);
      expect(estimates()).toEqual([]);
    });

    it('waits for the employer’s figures, which the next page asks for again too', async () => {
      const figures = () =>
        http.match(({ url }) => url.endsWith('InvestmentEmployerContributionSimulations'));
      facade.loadEmployerContributionComputation();
      for (const request of figures()) refuse(request, 500);
      expect(store.state.employerContributionComputation).toBeNull();
      facade.postEmployerContributionCalculation();
      expect(estimates()).toEqual([]);
      opening.next({} as PageOpening);
      const [older] = figures();
      await losePayment();
      // The lost payment may have changed the figures too, so the request under way is replaced.
      // Its successor's answer then releases the one estimate that was waiting.
      expect(older?.cancelled).toBe(true);
      figures()[0]?.flush({ ceilingType: 'MUTUAL_CONTRIBUTION' });
      expect(estimates()).toHaveLength(1);
      opening.next({} as PageOpening);
      expect(figures()).toEqual([]);
    });
  });

  it('tells why a mandate is refused, then makes the accepted one the payment mode, once', () => {
    facade.saveMandate({
      mandateId: null,
      userData: {},
      bban: '1',
      bic: 'B',
      ibanContryCode: 'FR',
      ibanKey: '05',
    });
    const caller = observer();
    facade.postMandate().subscribe(caller);
    refuse(sent('POST'), 400, 'UNKNOWN', 'INVALID_IBAN');
    // Two codes were sent but one message comes out: the unknown code adds no text of its own.
    expect(caller.error.mock.lastCall?.[0]).toHaveProperty('alertMessages.length', 1);

    facade.postMandate().subscribe(caller);
    sent('POST').flush(MANDATE);
    expect(store.state).toMatchObject({
      hasUsableMandate: true,
      mandateWip: null,
      paymentMode: { mandate: { id: 'm1' } },
    });
    // The accepted mandate has cleared `mandateWip`, so this call has nothing to sign. It still
    // emits, which makes two values: one from the accepted POST and one from here.
    facade.postMandate().subscribe(caller);
    http.expectNone({ method: 'POST' });
    expect(caller.next).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['lost', { status: 0 }],
    ['unreadable', { status: 200 }],
  ])('signs no second mandate when the answer to the first was %s', (_, answer) => {
    const mandates = (method: string) =>
      http.expectOne((request) => request.method === method && request.url.endsWith('/mandates'));
    const { bban, bic, ibanCountryCode } = MANDATE;
    facade.saveMandate({ mandateId: null, userData: {}, bban, bic, ibanContryCode: ibanCountryCode });
    const caller = observer();
    facade.postMandate().subscribe(caller);
    // Status 0 is an answer that never came; an error with status 200 is one that came but could
    // not be parsed. In both the mandate may have been signed.
    mandates('POST').error(new ProgressEvent(''), answer);
    refuse(mandates('GET'), 500);
    expect(caller.error).toHaveBeenCalled();

    facade.postMandate().subscribe(caller);
    // The retry reads the mandates instead of posting. The first entry has the same account but is
    // unusable, so m1 is the one taken.
    mandates('GET').flush({ items: [{ ...MANDATE, id: 'old', unusableForInvestment: true }, MANDATE] });
    expect(caller.next).toHaveBeenCalled();
    expect(store.state.paymentMode?.mandate?.id).toBe('m1');
  });

  it('signs no mandate beside one that could not be read', () => {
    store.patchState({ mandatesLoaded: false });
    const { bban, bic, ibanCountryCode } = MANDATE;
    facade.saveMandate({ mandateId: null, userData: {}, bban, bic, ibanContryCode: ibanCountryCode });
    facade.postMandate().subscribe();
    sent('GET').flush({ items: [MANDATE] });
    expect(store.state.paymentMode?.mandate?.id).toBe('m1');
    // Fails if any request is still open, which rules out a POST sent beside the GET.
    http.verify();
  });

  it('changes a mandate whose key starts with 0, and leaves the payment mode alone', () => {
    store.setMandates([MANDATE]);
    facade.loadMandateForMandateUpdate({ mandateId: 'm1' });
    // The key is padded to two digits for the form: FR, 05 and 300040. In the PUT it goes back as
    // the number 5.
    expect(store.state.mandateWip?.iban).toBe('FR05300040');
    facade.putMandate().subscribe();
    const put = sent('PUT');
    expect(put.request.url).toMatch(/mandates\/m1$/);
    expect(put.request.body).toMatchObject({ ibanKey: 5, bban: '300040' });
    put.flush({ ...MANDATE, bban: '999' });
    expect(store.state).toMatchObject({ mandates: [{ bban: '999' }], mandateWip: null, paymentMode: null });
    // A changed mandate also makes the recurring payments be read again.
    expect(sent('GET').request.url).toMatch(/withdrawal/i);
  });

  it.each([
    ['method', () => facade.updateInvestmentMethod(ONCE)],
    ['payment of the same method', () => facade.razCreateVoluntaryInvestmentDemand()],
  ])('forgets a change of account that was given up, with the next %s', (_, start) => {
    store.setMandates([MANDATE]);
    facade.loadMandateForMandateUpdate({ mandateId: 'm1' });
    start();
    expect(store.state.mandateWip).toBeNull();
  });

  it('opens no form for a mandate that is not known', () => {
    expect(facade.loadMandateForMandateUpdate({ mandateId: 'gone' })).toBe(false);
    expect(store.state.mandateWip).toBeNull();
  });

  it.each([
    ['is gone', (request: TestRequest) => refuse(request, 404)],
    [
      'is gone after a lost answer',
      (request: TestRequest) => {
        // After a lost answer the DELETE is sent once more. The 404 to the second means the
        // payment no longer exists, which is the result wanted.
        request.error(new ProgressEvent(''));
        refuse(sent('DELETE'), 404);
      },
    ],
    [
      'is confirmed without JSON',
      (request: TestRequest) => request.error(new ProgressEvent(''), { status: 200 }),
    ],
  ])('counts a payment that %s as deleted', (_, answer) => {
    store.patchState({ withdrawalInvestmentDemands: [recurringDemand()] });
    facade.deleteInvestmentDemand('d1').subscribe();
    answer(sent('DELETE'));
    expect(store.state.withdrawalInvestmentDemands).toEqual([]);
  });

  it('suspends a payment only once the API has agreed', () => {
    const demand = recurringDemand();
    store.patchState({ withdrawalInvestmentDemands: [demand] });
    facade.patchWithdrawalInvestmentDemands(demand).subscribe(observer());
    refuse(sent('PATCH'), 500);
    expect(store.state).toMatchObject({ withdrawalInvestmentDemands: [demand], successPutAlert: null });

    facade.patchWithdrawalInvestmentDemands(demand).subscribe();
    // The answer is empty, so the new status is set from the success of the request, not read from
    // a body.
    sent('PATCH').flush(null);
    expect(store.state.withdrawalInvestmentDemands[0]?.status).toBe('SUSPENDED');
    expect(store.state.successPutAlert?.alertMessages[0]?.text).toContain('suspended');
  });
});
