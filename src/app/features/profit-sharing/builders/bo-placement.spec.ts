/*
 * Checks the placement from the offer to the posted reply, with real English texts so that the
 * messages themselves are tested. Small builders make an offer from API-shaped fixtures and a
 * reply with a single fund line; tables of cases then run them through the validation helper, the
 * view models and the request factories. The default ids of plan and fund must agree with those in
 * the reply builder, because the code under test matches entries by id.
 */
import { TestBed } from '@angular/core/testing';
import { ContextUnit } from '@core/models/context-unit';
import type {
  ProfitSharingAllocationRule as Rule,
  ProfitSharingOption,
  ProfitSharingReply,
} from '@core/models/profit-sharing';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/profit-sharing/model/en.json';
import type { BoAmount, BoPlaceReply, BoPlaceReplyFund, BoUnit } from '../models/bo-reply';
import { euros, fund, option, plan } from '../testing/fixtures';
import { BoPlaceEditViewmodel } from './bo-place-edit-viewmodel';
import { BoPlaceFormValidationHelper } from './bo-place-form-validation-helper';
import { BoPlaceUtils } from './bo-place-utils';
import { BoPlaceViewmodel } from './bo-place-viewmodel';
import { BoReplyRequestFactory } from './bo-reply-request-factory';
import { ProfitSharingReplyFactory } from './profit-sharing-reply-factory';

const { EUR, PERCENT } = ContextUnit;
const ceilings = (whole: number, left: number) => ({
  globalCeilingAmount: euros(whole),
  remainingCeilingAmount: euros(left),
});
/**
 * By default the entry belongs to the fixture plan p and its fund f. Another id places the same
 * line on a different plan, which the shareholding cases use for amounts held elsewhere.
 */
const placed = (unit: BoUnit, line: Omit<BoPlaceReplyFund, 'investmentId'>, id = 'p'): BoPlaceReply => ({
  products: [{ id, code: 'PEE', unit, funds: [{ investmentId: 'f', ...line }], charities: [] }],
});
const checks = () => TestBed.inject(BoPlaceFormValidationHelper);
function offer(fields: Partial<ProfitSharingOption>) {
  const place = TestBed.inject(BoPlaceViewmodel).buildPlace(option(fields));
  // The last plan is the one under test, so a case with several plans lists the one it examines at
  // the end. The throw also narrows the type for the lines below.
  const product = place.productsGroupByCode.flat().at(-1);
  if (!product) throw new Error('no product');
  return {
    place,
    product,
    // The keys are the built fund objects themselves, each given the same value, as the helper
    // reads rules from the keys.
    entering: (value: number | null) => new Map(product.funds.map((line) => [line, { value }])),
  };
}

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

describe('allocation rules', () => {
  const MANDATORY_40: Rule = { type: 'MANDATORY', rate: 40 };
  const AT_LEAST_50: Rule = { type: 'MINIMUM', rate: 10, minimumAmount: 50 };
  const of = (netPlacementAmount?: number): BoAmount => ({ netPlacementAmount, placementRate: 100 });

  // Rows without a text expect no error. For 1,234.56 the 40% bound is 493.824, so both
  // neighbouring cents pass. The minimum of 50 euros and 10% is tried on each side: 20 of 100
  // misses the amount, 60 of 1,000 meets it but misses the rate's 100, and 0 passes as not chosen.
  // In percents, 20% of 5,000 is worth 1,000 and passes, 20% of 200 is worth 40 and fails, and an
  // unknown sum is not judged in euros.
  it.each<[Rule, BoUnit, BoAmount, number | null, string?]>([
    [MANDATORY_40, EUR, of(1000), 400],
    [MANDATORY_40, EUR, of(1000), 400.01, 'exactly 400\u00a0EUR'],
    [MANDATORY_40, EUR, of(1000), null, 'exactly 400\u00a0EUR'],
    [MANDATORY_40, EUR, of(1234.56), 493.82],
    [MANDATORY_40, EUR, of(1234.56), 493.83],
    [MANDATORY_40, EUR, of(1234.56), 490, 'exactly 493.82\u00a0EUR'],
    [{ type: 'MANDATORY', rate: 60 }, EUR, of(8.2), 4.92],
    [MANDATORY_40, PERCENT, { placementRate: 63 }, 26],
    [MANDATORY_40, PERCENT, { placementRate: 63 }, 24, 'exactly 25%'],
    [AT_LEAST_50, EUR, of(100), 20, 'at least 50\u00a0EUR'],
    [AT_LEAST_50, EUR, of(1000), 60, 'at least 100\u00a0EUR'],
    [AT_LEAST_50, EUR, of(1000), 0],
    [{ type: 'MINIMUM', minimumAmount: 50 }, EUR, of(1000), 60],
    [AT_LEAST_50, PERCENT, of(5000), 20],
    [AT_LEAST_50, PERCENT, of(200), 20, 'at least 50\u00a0EUR'],
    [AT_LEAST_50, PERCENT, of(), 20],
    [{ type: 'MINIMUM', rate: 100 }, EUR, of(1000), 1001, 'whole 1,000\u00a0EUR'],
    [{ type: 'MAXIMUM', rate: 30 }, EUR, of(1000), 300],
    [{ type: 'MAXIMUM', rate: 30 }, EUR, of(1000), 300.5, 'at most 300\u00a0EUR'],
  ])('%j in %s of %j: %s', (allocationRule, unit, amount, value, error) => {
    const { entering } = offer({ products: [plan({ investmentOptions: [fund({ allocationRule })] })] });
    const errors = checks().checkBoPlaceReplyAllocutionRules(entering(value), unit, amount);
    expect(errors.map(({ errorMessage }) => errorMessage)).toEqual(
      error ? [expect.stringContaining(error)] : [],
    );
  });

  it('name the filled plan that a new split breaks', () => {
    const { place } = offer({
      products: [plan({ investmentOptions: [fund({ allocationRule: MANDATORY_40 })] })],
    });
    const reply = placed(EUR, { amount: 400 });
    expect(checks().findProductBreakingRules(place, reply, of(1000))).toBeUndefined();
    // The entry of 400 has not changed, but 40% of 600 is 240, so it now exceeds the mandatory
    // share.
    expect(checks().findProductBreakingRules(place, reply, of(600))?.id).toBe('p');
  });

  it('refuse the second of two exclusive plans', () => {
    const { place, product } = offer({
      mutuallyExclusiveProductCodes: ['PEE', 'PEI'],
      products: [plan(), plan({ id: 'q', productCode: 'PEI' })],
    });
    expect(checks().checkExclusionErrors(place, product, { products: [] })).toBeUndefined();
    // The product is the last plan, PEI, and the reply fills PEE. The pattern also fixes the
    // order: the refused plan is named first, the taken one second.
    expect(checks().checkExclusionErrors(place, product, placed(EUR, { amount: 1 }))).toMatch(/PEI.*PEE/);
  });
});

describe('shareholding ceilings', () => {
  // The percent rows mirror the euro ones: 30% of 5,000 is 1,500, and 10% adds 500 to reach the
  // 2,000 left, which is still allowed. 11% adds 550 and is refused.
  it.each<[BoUnit, number, number, boolean]>([
    [EUR, 1500, 500, false],
    [EUR, 1500, 600, true],
    [PERCENT, 30, 10, false],
    [PERCENT, 30, 11, true],
  ])('in %s, %s elsewhere and %s here of 5,000, with 2,000 left', (unit, amount, value, refused) => {
    const { place, product, entering } = offer({
      globalShareholdingCeilings: ceilings(3000, 2000),
      products: [plan({ investmentOptions: [fund({ shareholding: true })] })],
    });
    const reply = placed(unit, { amount, shareHolding: true }, 'other');
    const error = checks().checkShareHoldingGlobalError(
      place,
      { ...product, unit },
      reply,
      entering(value),
      false,
      { netPlacementAmount: 5000, placementRate: 100 },
    );
    // The message quotes the whole ceiling of 3,000, although the limit applied is the 2,000 left.
    expect(error).toEqual(refused ? expect.stringContaining('3,000.00') : undefined);
  });

  // Entries turn to euros only in the two rows where the overall ceiling has something left. The
  // input is hidden once either ceiling is used up. A ceiling of 500 with 200 left means 300 is
  // already used, hence the figures in the second and third patterns. In the last row, an own
  // ceiling with room and no overall one changes neither unit nor input.
  it.each([
    [ceilings(1000, 400), ceilings(500, 500), 'AMOUNT_ONLY', false, /up to 500/],
    [ceilings(1000, 400), ceilings(500, 200), 'AMOUNT_ONLY', false, /300.*200/],
    [ceilings(1000, 0), ceilings(500, 200), 'PERCENTAGE_OR_AMOUNT', true, /300.*1,000/],
    [undefined, ceilings(500, 0), 'PERCENTAGE_OR_AMOUNT', true, /500.*500/],
    [undefined, ceilings(500, 200), 'PERCENTAGE_OR_AMOUNT', undefined, /^$/],
  ])('overall %j and own %j', (globalShareholdingCeilings, shareholdingCeilings, unit, hidden, message) => {
    const { place, product } = offer({
      globalShareholdingCeilings,
      products: [plan({ investmentOptions: [fund({ shareholding: true, shareholdingCeilings })] })],
    });
    expect([place.allocationUnit, product.funds[0]?.hideFormInput]).toEqual([unit, hidden]);
    expect(product.funds[0]?.hideFormInputMessage ?? '').toMatch(message);
  });
});

describe('the offer', () => {
  it('groups plans by code and tells the blocking periods of their funds', () => {
    // Out of order and with a duplicate, to show that the text sorts the years and names each
    // once.
    const investmentOptions = [8, 5, 5].map((years) =>
      fund({ blockingPeriod: { years, retirement: false } }),
    );
    const { place, product } = offer({
      products: [
        plan(),
        plan({ productCode: 'PEI', investmentOptions: [] }),
        plan({ id: 'q', investmentOptions }),
      ],
    });
    // The two PEE plans come together although PEI stands between them, and PEI's group remains,
    // empty, because its plan has no options.
    expect(place.productsGroupByCode.map((group) => group.map(({ id }) => id))).toEqual([['p', 'q'], []]);
    expect(product.subtitle).toBe('Locked for 5 or 8 years, depending on the fund');
  });

  // The first two rows differ only in the subscription, which lifts the closure; the third is an
  // exclusive scheme, which stays open without one.
  it.each([
    [{ subtype: 'GRID', managementType: 'OPEN' }, true],
    [{ subtype: 'GRID', managementType: 'OPEN', subscribed: true }, false],
    [{ subtype: 'GRID', managementType: 'EXCLUSIVE' }, false],
    [{ subtype: 'GENERATIONAL_FUND' }, true],
  ] as const)('with the scheme %j: disabled %s', (scheme, disabled) => {
    const { product } = offer({
      products: [plan({ investmentOptions: [fund({ type: 'DIRECTED_SCHEME', ...scheme })] })],
    });
    expect(product.disabled).toBe(disabled);
  });
});

describe('the posted reply', () => {
  // An amount in shares is sent as a count when the share value is known: 61.2 / 20.4 = 3. Without
  // a value it goes out in euros, and in percents it goes out as a rate whatever the share value.
  // A shareholding line also carries the accepted terms.
  it.each<[BoUnit, Omit<BoPlaceReplyFund, 'investmentId'>, object]>([
    [EUR, { amount: 61.2, allocationInShares: true, shareValue: 20.4 }, { shares: 3 }],
    [EUR, { amount: 50, allocationInShares: true }, { amount: euros(50) }],
    [PERCENT, { amount: 60, allocationInShares: true, shareValue: 20.4 }, { rate: 60 }],
    [
      EUR,
      { amount: 5, shareHolding: true, adviceId: '9' },
      { amount: euros(5), shareholdingTermsRead: true, adviceId: '9' },
    ],
  ])('in %s sends %j as %j', (unit, line, sent) => {
    const body = BoReplyRequestFactory.buildProfitSharingReply(
      'INVEST_ALL',
      {},
      { ...placed(unit, line), shareHoldingAccept: true },
    );
    expect(body).toEqual({ products: [{ id: 'p', investmentOptions: [{ id: 'f', ...sent }] }] });
  });

  it('is simulated in euros', () => {
    const body = BoReplyRequestFactory.buildProfitSharingContributionSimulationRequest(
      placed(PERCENT, { amount: 30 }),
      2000,
      PERCENT,
    );
    // 30% of the 2,000 passed in is 600, so the simulation gets euros even for a reply entered in
    // percents.
    expect(body.products[0]?.investmentOptions).toEqual([{ id: 'f', amount: euros(600) }]);
  });

  // The unit follows the investment line, not the payment. In the second row the payment has a
  // rate of 40 but the line has an amount alone, so both sides come back in euros.
  it.each<[object, ProfitSharingReply['payment'], BoAmount]>([
    [
      { amount: euros(500), rate: 60 },
      { amount: euros(300), rate: 40 },
      { placementRate: 60, regulationRate: 40 },
    ],
    [
      { amount: euros(500) },
      { amount: euros(300), rate: 40 },
      { netPlacementAmount: 500, netRegulationAmount: 300 },
    ],
  ])('comes back with figures in its unit: %j', (figures, payment, boAmount) => {
    const products = [
      {
        id: 'p',
        productCode: 'PEE',
        investmentOptions: [{ ...fund(), ...figures, interestDistribution: undefined }],
      },
    ];
    const replies = ProfitSharingReplyFactory.buildProfitSharingRepliesVmList({
      items: [{ id: 'r', profitSharingId: 'a', date: '', origin: '', payment, products }],
    });
    // Runs both steps, from API reply to view model to edit state, so a figure lost in either one
    // shows up here.
    const [edit] = replies.map((reply) => TestBed.inject(BoPlaceEditViewmodel).buildPlaceEdit(reply));
    expect([edit?.replyType, edit?.boAmount]).toEqual(['MIXED', boAmount]);
  });
});

describe('solidary rounding', () => {
  it.each([
    [0, 0],
    [0.5, 0.5],
    [5, 1],
    [10, 1],
    [10.5, 0.5],
    [3820, 10],
    [1234.56, 4.56],
  ])('of %s is %s', (amount, gift) => {
    // An exact comparison works because the remainder is taken in decimals; in binary floating
    // point, 1234.56 % 10 is slightly below 4.56.
    expect(BoPlaceUtils.calculateSolidaryRoundedAmount(amount)).toBe(gift);
  });
});
