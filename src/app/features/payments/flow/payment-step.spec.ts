/*
 * Checks which address PaymentStep gives after the amounts, by placing a payment in the store,
 * running the stream and answering its requests by hand. A GET loads mandates or the catalogue, a
 * POST asks for the controls, and the order of the answers follows the order in which the stream
 * asks. An empty list of addresses means that the stream gave no next page.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { ControlsStore } from '@features/controls/public';
import { InvestmentStore } from '../data/investment-store';
import { InvestmentMean } from '../models/investment-values';
import { catalogue, MANDATE, paidPlan, plan, setUpPayments } from '../testing/samples';
import { PaymentStep } from './payment-step';

const ROUTE = VoluntaryPaymentRoute;

/**
 * The whole total goes to a single plan. Only the test of a payment being changed passes an id,
 * and only the mandate tests pass cardOnly.
 */
function setUp(
  mean: InvestmentMean,
  total: number,
  { id, cardOnly }: { id?: string; cardOnly?: boolean } = {},
) {
  setUpPayments();
  // afterAmounts reads the method and the demand from this state, so it has to be filled before go
  // is called.
  TestBed.inject(InvestmentStore).patchState({
    investmentMethod: { type: 'ONE_TIME', mean },
    voluntaryInvestmentProducts: catalogue(plan()),
    createVoluntaryInvestmentDemand: { id, products: [{ ...paidPlan('pee', { money: total }), cardOnly }] },
  });
  const addresses: string[] = [];
  const step = TestBed.inject(PaymentStep);
  return {
    addresses,
    http: TestBed.inject(HttpTestingController),
    // Nothing runs until a test calls this, which leaves room to set spies or publish events
    // first.
    go: () => step.afterAmounts().subscribe((address) => addresses.push(address)),
  };
}

describe('PaymentStep', () => {
  // Columns: mean, total, answer to the controls request, expected address, stored mode, and route
  // remembered for after the controls. At 100 both card and withdrawal remain, so no mode is
  // stored yet; at 2000 only the mandate is left, so it is stored and its selection opens. A
  // required control opens its own page and RECAP_FULL is remembered; with kyc and wealth
  // together, the information page wins.
  it.each([
    ['BANK_CARD_AND_WITHDRAWAL', 100, {}, ROUTE.PAYMENT_MODE_FULL, undefined, null],
    ['BANK_CARD_AND_WITHDRAWAL', 2000, {}, ROUTE.MANDATE_SELECTION_FULL, 'MANDATE', null],
    ['BANK_CARD', 100, {}, ROUTE.RECAP_FULL, 'BANK_CARD', null],
    ['BANK_CARD', 100, { kyc: true }, ROUTE.IDENTITY_VERIFICATION_FULL, 'BANK_CARD', ROUTE.RECAP_FULL],
    [
      'BANK_CARD',
      100,
      { kyc: true, wealth: true },
      ROUTE.PROVIDE_INFORMATION_FULL,
      'BANK_CARD',
      ROUTE.RECAP_FULL,
    ],
    [
      'BANK_CARD',
      100,
      { paymentOrigin: true },
      ROUTE.PROVIDE_INFORMATION_FULL,
      'BANK_CARD',
      ROUTE.RECAP_FULL,
    ],
  ] as const)('%s, %d euros, controls %j: %s', (mean, total, controls, address, mode, remembered) => {
    const { go, http, addresses } = setUp(mean, total);
    go();
    // match accepts zero requests where expectOne would throw: mandates are loaded only when one
    // is offered and no usable one is known.
    for (const mandates of http.match({ method: 'GET' })) mandates.flush({ items: [] });
    http.expectOne({ method: 'POST' }).flush(controls);
    expect(addresses).toEqual([address]);
    expect(TestBed.inject(InvestmentStore).state.paymentMode?.mode).toBe(mode);
    expect(TestBed.inject(ControlsStore).state.routeToRedirect).toBe(remembered);
  });

  // All three expect the choice of modes, for different reasons: at 2000 a plan for cards only
  // rules out the mandate, while in the other two the reloaded list does contain one.
  it.each([
    ['for a plan that only takes cards', 2000, true, []],
    ['beside one that came late', 2000, false, [MANDATE]],
    ['beside one that came late, though a card would do', 100, false, [MANDATE]],
  ])('signs no mandate %s', (_, total, cardOnly, mandates) => {
    const { go, http, addresses } = setUp('BANK_CARD_AND_WITHDRAWAL', total, { cardOnly });
    go();
    // Has to be answered first: the controls are requested only after the mandates have arrived,
    // so no POST exists before this.
    http.expectOne({ method: 'GET' }).flush({ items: mandates });
    http.expectOne({ method: 'POST' }).flush({});
    expect(addresses).toEqual([ROUTE.PAYMENT_MODE_FULL]);
  });

  it('goes no further with amounts that a change of scheme takes out', () => {
    const { go, http, addresses } = setUp('BANK_CARD', 100);
    vi.spyOn(TestBed.inject(PageStack), 'has').mockReturnValue(true);
    // This write makes the stream reload the catalogue before it goes on.
    TestBed.inject(EventBus).publish('WRITE_ENDED', '/directedSchemes/1');
    go();
    // The plan comes back without investment options, which changes the demand. It is then no
    // longer the object read at the start, and the filter in afterAmounts stops the stream.
    http.expectOne({ method: 'GET' }).flush(catalogue(plan({ investmentOptions: [] })));
    http.verify();
    expect(addresses).toEqual([]);
  });

  it('asks no controls for a recurring payment that is being changed', () => {
    const { go, http, addresses } = setUp('BANK_WITHDRAWAL', 100, { id: 'd1' });
    go();
    expect(addresses).toEqual([ROUTE.RECAP_FULL]);
    // Fails on any open request, so this covers the mandates as well as the controls.
    http.verify();
  });

  it('stays, and says why, when only the card is allowed and the total is too high', () => {
    const { go, http, addresses } = setUp('BANK_CARD', 2000);
    // Set before go, because the refusal notifies while the stream is running.
    const notify = vi.spyOn(TestBed.inject(PageNotificationHelper), 'notifyMessage');
    go();
    expect(addresses).toEqual([]);
    // 2000 is above the card's maximum and BANK_CARD leaves no withdrawal to fall back on, so the
    // stream completes with this message instead of an address.
    expect(notify).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('gt-max-card-blocking'));
    http.verify();
  });
});
