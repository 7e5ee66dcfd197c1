/*
 * Specifies the builders of a day transfer together, from the API's answer to the form of a single
 * product. Most cases start with `build`, which runs the real factory on a test answer; `split`
 * then lays days and shares on the result, as a user would. Replies, contribution simulations and
 * forms are checked on that shared starting point, so a change to its 2 days or its 60 and 40
 * shifts many expected numbers below.
 */
import { TestBed } from '@angular/core/testing';
import { ContextUnit } from '@core/models/context-unit';
import type { EmployerContributionComputation } from '@core/models/payment';
import type { DaysInterrogationOptions, DaysProduct } from '@core/models/time-savings';
import { provideTestApp } from '@core/testing/test-app';
import common from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/time-savings/en.json';
import type { CetInterrogationOptions } from '../models/cet';
import { euros, fund, interrogation, limit, options, product, reply, scheme } from '../testing/records';
import { CetFactory } from './cet-factory';
import { CetHelper } from './cet-helper';
import { CetOptionsForm } from './cet-options-form';
import { CetOptionsFormValidator } from './cet-options-form-validator';
import { CetProductFactory } from './cet-product-factory';
import { CetReplyFactory } from './cet-reply-factory';
import { CetSimulationFactory } from './cet-simulation-factory';
import { withDays, withShares } from './product-families';

const { DAY, EUR, PERCENT } = ContextUnit;

/**
 * Makes a builder that returned undefined fail at once, and narrows the type for the code that
 * follows.
 */
function must<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('Nothing was built');
  return value;
}
const build = (fields?: Partial<DaysInterrogationOptions>) =>
  must(TestBed.inject(CetFactory).buildInterrogationOptions(options(fields)));
/** Two days worth 200, with 60 and 40 on the funds of the first plan. */
const split = (offered = build()): CetInterrogationOptions =>
  withShares(
    withDays(offered, ({ id }) => (id === '1' ? 2 : 0)),
    ({ id }, { family }) => (family === 'PEE' ? { a: 60, b: 40 }[id] : 0),
  );

// Hooks run after the tables have been collected, so `build` and `split`, which need TestBed, are
// called in test bodies and not in table rows. The real English texts are loaded because some
// cases compare finished wording.
beforeEach(() => TestBed.configureTestingModule({ providers: provideTestApp({ texts: [common, texts] }) }));

it('tells the moments of a reply and of its deletion in Paris time', () => {
  const write = (date: string | Date) => TestBed.inject(CetFactory).buildDisplayedDate(date, false);
  // Paris is two hours ahead of UTC on that day, so 23:30 without an offset and 21:30Z are the
  // same moment. Reading the bare string in the machine's own zone would break the match
  // elsewhere.
  expect(write('2026-03-31T23:30:00')).toBe(write(new Date('2026-03-31T21:30:00Z')));
});

describe('the interrogation', () => {
  // Without an id, the first is skipped as closed on the web and the second for having only a MAIL
  // channel, which leaves the third. The fourth proves that the first match wins.
  const list = [
    interrogation({ id: 1, webInterrogationOpened: false }),
    interrogation({ id: 2, channels: [{ label: 'MAIL', closingDate: '2026-03-20' }] }),
    interrogation({ id: 3 }),
    interrogation({ id: 4 }),
  ];
  // An explicit id finds even the closed interrogation 1. NaN equals no id, and must not fall back
  // to the default choice as a missing id does.
  it.each([
    [undefined, 3],
    [1, 1],
    [9, undefined],
    [NaN, undefined],
  ])('asked for by the id %s is %s', (id, chosen) => {
    expect(TestBed.inject(CetFactory).buildInterrogation(list, id)?.id).toBe(chosen);
  });

  // A family whose limit is absent, or does not say what remains, makes the whole unlimited: the
  // total is undefined and investing stays possible. Only when the limits cover the families do
  // their days add up, to 15 in the first case and to 0 in the last, where nothing can be
  // invested.
  it.each<[string, Partial<DaysInterrogationOptions>, number | undefined, boolean]>([
    ['a limit for each family', {}, 15, true],
    [
      'a family without limit',
      { additionalInformation: { daysFamilyProducts: [limit('PEE', 0)] } },
      undefined,
      true,
    ],
    ['a gateway without limit', { type: 'TIME_SAVING_ACCOUNT_WITH_DAYS_AND_AMOUNT' }, undefined, true],
    [
      'a limit that does not say what remains',
      {
        additionalInformation: {
          daysFamilyProducts: [limit('PEE', 0), { family: 'PER', maxDaysToInvest: 5 }],
        },
      },
      undefined,
      true,
    ],
    [
      'no day left',
      { additionalInformation: { daysFamilyProducts: [limit('PEE', 0), limit('PER', 0)] } },
      0,
      false,
    ],
  ])('with %s', (_, fields, allRemainingDaysToInvest, isPossibleToInvest) => {
    expect(build(fields)).toMatchObject({ allRemainingDaysToInvest, isPossibleToInvest });
  });
});

describe('a product', () => {
  // The value doubles as fund id, and the row that uses this passes 8, 5, 8: the label must name
  // each period once, in rising order.
  const lockedFor = (value: number) => fund(`${value}`, { blockingPeriod: { retirement: false, value } });
  const offering = (...investmentOptions: NonNullable<DaysProduct['investmentOptions']>) => ({
    investmentOptions,
  });

  // What closes a product depends on the scheme's kind and on its neighbours: an EXCLUSIVE scheme
  // is merely hidden beside a fund, but closes the product when it stands alone. In `options`, the
  // empty object accepts any fund, though the number of entries must still match.
  it.each<[Partial<DaysProduct>, object]>([
    [{ displayableCode: 'PEG' }, { label: 'PEG - Plan', blockingPeriodLabel: undefined }],
    [{ code: '' }, { label: 'Plan' }],
    [{ displayableLabel: '' }, { label: 'PEE' }],
    [
      offering(lockedFor(8), lockedFor(5), lockedFor(8)),
      { blockingPeriodLabel: 'Locked in for 5 years or 8 years minimum' },
    ],
    [
      offering(fund('a'), scheme({ retirementDate: '2040-01-01' })),
      { directedSchemeOnly: true, disabled: true, retirementDate: undefined },
    ],
    [
      offering(fund('a'), scheme({ managementType: 'EXCLUSIVE' })),
      { disabled: false, options: [{}, { directedSchemeHide: true }] },
    ],
    [offering(scheme({ managementType: 'EXCLUSIVE' })), { directedSchemeOnly: false, disabled: true }],
    [offering(fund('a'), scheme({ subtype: 'GENERATIONAL_FUND' })), { disabled: false }],
    [
      { ...offering(scheme({ subscribed: true })), accountManagerCompany: undefined },
      { insuranceDisplay: true, disabled: false },
    ],
  ])('is labelled, open or closed, case %#', (fields, built) => {
    expect(TestBed.inject(CetProductFactory).buildInterrogationProduct(product('PEE', fields))).toMatchObject(
      built,
    );
  });
});

describe('a reply', () => {
  // The same entered 60 travels under a different field for each unit: `rate`, `daysToInvest` or
  // `amount`.
  it.each<[ContextUnit, object]>([
    [PERCENT, { rate: 60 }],
    [DAY, { daysToInvest: 60 }],
    [EUR, { amount: euros(60) }],
  ])('in %s is sent without its empty lines', (unit, share) => {
    // The day types left at 0 and the plans without a share must be absent altogether, since
    // `toEqual` would report any extra entry in these arrays.
    expect(TestBed.inject(CetReplyFactory).buildInterrogationPostReply(split(), unit)).toEqual({
      totalDaysToInvest: 2,
      daysTypes: [{ id: '1', quantity: 2 }],
      products: [
        { id: 'PEE', investmentOptions: [{ id: 'a', ...share }, expect.objectContaining({ id: 'b' })] },
      ],
    });
  });

  it('keeps its value beside a day type of 0 days', () => {
    // The type of 0 days stands first on purpose: `getTransferableAmount` takes the currency from
    // the first entry, and the total must still come from the 1.5 days of the second.
    const transferableDaysTypeBreakdown = [
      { id: '2', label: '', quantity: 0, amount: euros(0) },
      { id: '1', label: '', quantity: 1.5, amount: euros(76.58) },
    ];
    const read = TestBed.inject(CetReplyFactory).buildInterrogationReplies([
      reply({ transferableDaysTypeBreakdown }),
    ]);
    expect(CetHelper.getTransferableAmount(true, read?.options.investableDaysTypes).valorization).toBe(76.58);
  });

  it('is laid only on lines that can be filled', () => {
    const factory = TestBed.inject(CetReplyFactory);
    const lines = [fund('a'), scheme({ subtype: 'GENERATIONAL_FUND' })];
    // The recorded reply puts 25 on both lines of both plans, so each 0 expected below is a share
    // that was refused, not one that was missing.
    const investmentOptions = lines.map((line) => ({ ...line, rate: 25 }));
    const recorded = reply({
      products: (['PEE', 'PER'] as const).map((family) => ({ ...product(family), investmentOptions })),
    });
    const laid = factory.aggregateInterrogationOptionsWithReplies(
      build({
        products: [
          product('PEE', { investmentOptions: lines }),
          product('PER', { investmentOptions: [fund('a'), scheme()] }),
        ],
      }),
      factory.buildInterrogationReplies([recorded]),
    );
    const shares = laid?.productFamilies.map(({ products }) =>
      products[0]?.options.map(({ value }) => value),
    );
    // In the PEE the fund takes its 25 and the generational scheme does not. In the PER even fund
    // `a` stays at 0, because there a plain scheme stands beside it.
    expect(shares).toEqual([
      [25, 0],
      [0, 0],
    ]);
  });
});

describe('the employer contribution', () => {
  // Defaults shared by the rows: a ceiling of 900, an optimized investment of 1800 and a global
  // estimate of 500. An estimate of 900 in a row therefore comes from the ceiling, and one of 500
  // from the global amount.
  const answer = (
    code: string,
    fields: Partial<EmployerContributionComputation>,
  ): EmployerContributionComputation => ({
    ceilingType: code === 'MUTUAL' ? 'MUTUAL_CONTRIBUTION' : 'PRODUCT_CONTRIBUTION',
    eligibleProducts: [{ code, ceilingReachedBeforeSimulation: false }],
    ceilings: [{ product: code, amount: euros(900) }],
    optimizedInvestments: [{ product: code, amount: euros(1800) }],
    globalEstimatedAmount: euros(500),
    ...fields,
  });

  // The first two rows sit on either side of a rounding edge: to the cent, 1000.004 is 1000.00 and
  // 1000.005 becomes 1000.01, which moves the investable amount from 1800 to 1000. Without
  // ceilings, an investment of 0 gives no estimate at all, whereas a missing investment amount
  // still gives one that holds only `maxReached`.
  it.each<[string, Partial<EmployerContributionComputation>, object | undefined]>([
    [
      'PEE',
      { investmentAmount: euros(1000.004) },
      { investableAmount: 1800, estimatedAmount: 900, maxReached: false },
    ],
    [
      'PEE',
      { investmentAmount: euros(1000.005) },
      { investableAmount: 1000, estimatedAmount: 900, maxReached: false },
    ],
    ['PEE', { investmentAmount: euros(0), ceilings: [] }, undefined],
    ['PEE', { ceilings: [] }, { maxReached: false }],
    ['MUTUAL', { investmentAmount: euros(1200) }, { investableAmount: 1000, estimatedAmount: 500 }],
    ['MUTUAL', { investmentAmount: euros(200) }, { investableAmount: 1000, estimatedAmount: 900 }],
  ])('has a global estimate for %s, case %#', (code, fields, estimate) => {
    const given = answer(code, fields);
    const result = TestBed.inject(
      CetSimulationFactory,
    ).aggregateInterrogationOptionsWithGlobalEmployerContributionSimulation(build(), given);
    // A mutual ceiling spans the plans, so its estimate is held by the options as a whole; a
    // product's estimate is held by its family.
    const holder = code === 'MUTUAL' ? result : result?.productFamilies[0];
    // An undefined `estimate` short-circuits and is compared as undefined, without gaining a
    // ceiling type.
    expect(holder?.globalEmployerContributionSimulation).toEqual(
      estimate && { ...estimate, ceilingType: given.ceilingType },
    );
  });

  it('is computed for the matched options alone, those of 0 included', () => {
    const investmentOptions = [fund('a'), fund('b', { employerContribution: false }), fund('c')];
    const { productFamilies, investableDaysTypes } = split(
      build({ products: [product('PEE', { investmentOptions })] }),
    );
    const { products } = TestBed.inject(
      CetSimulationFactory,
    ).buildInterrogationPostComputedEmployerContributionSimulation(
      productFamilies,
      CetHelper.getTransferableAmount(true, investableDaysTypes),
      PERCENT,
    );
    // Fund `a` holds 60 percent of the 200 that the days are worth, so 120. Fund `b` has a share
    // of 40 but takes no employer contribution and is left out; `c` has no share and is still
    // sent, with 0.
    expect(products?.[0]?.investmentOptions).toEqual([
      { id: 'a', amount: { value: 120 } },
      { id: 'c', amount: { value: 0 } },
    ]);
  });
});

describe('the form of a product', () => {
  // Opens the form on the PER plan while the PEE already holds 60 and 40. The values land in order
  // on a fund, a subscribed scheme and an ART83 fund; `patchValue` leaves the controls without a
  // value untouched.
  function typeInto(unit: ContextUnit, ...values: (number | null)[]): CetOptionsForm {
    const investmentOptions = [fund('a'), scheme({ subscribed: true }), fund('c', { type: 'ART83' })];
    const held = split(build({ products: [product('PEE'), product('PER', { investmentOptions })] }));
    const form = new CetOptionsForm(must(held.productFamilies[1]?.products[0]), held, unit);
    form.group.patchValue(values);
    return form;
  }

  // Percentages must be whole and at most 100, days may have two decimals but not three, and
  // negative amounts are refused.
  it.each<[ContextUnit, number, boolean]>([
    [PERCENT, 100, true],
    [PERCENT, 101, false],
    [PERCENT, 12.5, false],
    [DAY, 2.25, true],
    [DAY, 2.255, false],
    [EUR, -1, false],
  ])('in %s takes %d: %s', (unit, value, isValid) => {
    expect(typeInto(unit, value).group.valid).toBe(isValid);
  });

  // The key follows which kinds of line are filled: null leaves the fund out, so the scheme counts
  // alone. A filled ART83 line decides the key even beside the other two.
  it.each([
    { values: [1], key: 'submit-funds-only-one' },
    { values: [null, 1], key: 'submit-grid-only' },
    { values: [1, 1], key: 'submit-mixed-one-grid' },
    { values: [1, 1, 1], key: 'submit-art83-only' },
  ])('confirms $values as $key', ({ values, key }) => {
    expect(typeInto(DAY, ...values).submitText.key).toBe(key);
  });

  it('adds exactly to what the other plans hold, and knows a 0 from a change', () => {
    // In binary floating point 1.1 + 2.2 is 3.3000000000000003, so exact equality holds only with
    // decimal sums. The total is those 3.3 plus the 100 of the PEE.
    expect(typeInto(DAY, 1.1, 2.2)).toMatchObject({ totalEntered: 103.3, familyTotal: 3.3, hasUpdate: true });
    // The line already held 0, so typing 0 changes nothing to submit.
    expect(typeInto(DAY, 0).hasUpdate).toBe(false);
  });

  // Reaching the limit of 5 days is allowed, passing it is not. In percent the same limit is 5 of
  // 10 days, thus 50, and 51 fails. The `\s` also matches the no-break space that number
  // formatting may put before a currency.
  it.each<[number, ContextUnit, RegExp | undefined]>([
    [5, DAY, undefined],
    [5.5, DAY, /5\.0 day\(s\) in the PEE$/],
    [51, PERCENT, /in the PEE or 50%$/],
    [1, EUR, /in the PEE or 0\.00\sEUR$/],
  ])('names the limit that %d %s pass', (total, unit, message) => {
    const validator = TestBed.inject(CetOptionsFormValidator);
    const error = validator.getAmountExceededForProductError(total, 10, 'PEE', [limit('PEE', 5)], unit);
    expect(error).toEqual(message && expect.stringMatching(message));
  });
});
