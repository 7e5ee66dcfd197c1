/*
 * Checks the cards, amounts, tax question and bounds that the builder makes out of catalogue
 * plans. Each test gets a fresh builder from `TestBed` after `setUpPayments()`, which must run
 * before the injection. Plans and options come from the sample helpers, and a test overrides just
 * the fields it is about. The tables trace one rule per row, so a new rule is best added as a row.
 */
import { TestBed } from '@angular/core/testing';
import type { VoluntaryInvestmentOption } from '@core/models/payment';
import type { TaxDeductibility } from '@core/models/payment-values';
import { catalogue, ONCE, option, paidPlan, plan, RECURRING, setUpPayments } from '../testing/samples';
import { ProductChoiceVM } from './product-choice-vm';

describe('ProductChoiceVM', () => {
  let builder: ProductChoiceVM;
  beforeEach(() => {
    setUpPayments();
    builder = TestBed.inject(ProductChoiceVM);
  });

  it('groups the plans of the method by code, and shows amounts placed earlier', () => {
    // The `ART83` option is not an offered type and gets no line, so the first plan keeps the
    // `money` line alone.
    const plans = [
      plan({ investmentOptions: [option('money'), option('old', { type: 'ART83' })] }),
      plan({ id: 'other' }),
    ];
    const groups = builder.buildInvestmentProducts(ONCE, plans, {
      products: [paidPlan('pee', { money: 120 })],
    });
    const amounts = groups
      .get('PEE')
      ?.map(({ investmentOptions }) => investmentOptions.map((line) => line.formControl.value));
    // The payment holds nothing for the plan `other`, so its line starts at null, not at 120:
    // amounts are matched by plan id as well as by option id.
    expect(amounts).toEqual([[120], [null]]);
    expect(builder.buildInvestmentProducts(RECURRING, plans).size).toBe(0);
  });

  it.each([
    [{ displayableCode: '', displayableLabel: 'Plan' }, 'PEE - Plan'],
    [{ displayableCode: 'PEG' }, 'PEG'],
    [{ code: '', displayableLabel: 'Plan' }, 'Plan'],
  ])('titles %o as %s', (fields, title) => expect(ProductChoiceVM.buildTitle(plan(fields))).toBe(title));

  it('lists the distinct locks of the funds when the plan has none', () => {
    // The repeated 5 must appear once and the durations in rising order. Fund `b`, locked until
    // retirement, must not add its 9 years.
    const locks = [5, 3, 5].map((years) => option('a', { blockingPeriod: { retirement: false, years } }));
    const investmentOptions = [...locks, option('b', { blockingPeriod: { retirement: true, years: 9 } })];
    expect(builder.buildBlockingPeriod(plan({ investmentOptions }))).toContain('3 or 5 years');
  });

  const grid = { subtype: 'GRID', managementType: 'EXCLUSIVE' } as const;
  // The last three columns are compared in this order. A hidden scheme closes the plan only when
  // no fund stands beside it; a joined scheme leaves the hidden flag undefined, because the
  // builder returns before setting it.
  it.each<[Partial<VoluntaryInvestmentOption>, number, boolean, boolean | undefined, boolean]>([
    [grid, 1, true, true, false],
    [grid, 0, true, true, true],
    [{ subtype: 'GENERATIONAL_FUND' }, 0, true, false, false],
    [{ ...grid, subscribed: true }, 0, false, undefined, false],
  ])('scheme %o beside %i funds: disabled %s, hidden %s, plan closed %s', (scheme, funds, ...expected) => {
    const investmentOptions = [
      option('s', { type: 'DIRECTED_SCHEME', ...scheme }),
      ...(funds ? [option('money')] : []),
    ];
    const product = builder.buildInvestmentProduct(ONCE, plan({ investmentOptions }));
    const [line] = product.investmentOptions;
    expect([line?.isDirectedSchemeDisabled, line?.isDirectedSchemeHide, product.productDisabled]).toEqual(
      expected,
    );
  });

  it('marks a plan that takes one of the two means only', () => {
    const byCard = plan({ methods: [{ type: 'ONE_TIME', mean: 'BANK_CARD' }] });
    expect(builder.buildInvestmentProduct(ONCE, byCard)).toMatchObject({
      cardOnly: true,
      mandateOnly: false,
    });
    expect(builder.buildInvestmentProduct(ONCE, plan())).toMatchObject({
      cardOnly: false,
      mandateOnly: false,
    });
    // The same plan is not marked once the method itself is narrowed to the card, since there is
    // no second means left to exclude.
    expect(builder.isOneTimeMethodOnly({ ...ONCE, mean: 'BANK_CARD' }, byCard, true)).toBe(false);
  });

  it.each([
    ['a plan without deduction', [[]], null],
    ['a plan with one type', [['STANDARD']], { blocked: true, selectedDeductibilityType: 'STANDARD' }],
    ['a plan with both', [['STANDARD', 'MADELIN_LAW']], { blocked: false, madelin: true }],
    ['one of each', [['STANDARD'], ['STANDARD', 'MADELIN_LAW']], { blocked: false, madelin: true }],
    ['a saved refusal', [['NONE']], { blocked: true, madelin: true, selectedDeductibilityType: 'NONE' }],
  ] as const)('asks about taxes for %s', (_, paid, expected) => {
    const types: TaxDeductibility[] = ['STANDARD', 'MADELIN_LAW'];
    // The plan `unpaid` comes first to prove that the offered types are looked up by id. There is
    // no plan with id `1`, so in the row "one of each" the open product falls back to its own
    // types.
    const plans = [plan({ id: 'unpaid' }), plan({ id: '0' })].map((one) => ({
      ...one,
      taxFreeOpportunity: { status: true, types },
    }));
    const products = paid.map((own, index) => ({
      ...paidPlan(String(index), { money: 100 }),
      taxFreeType: { status: own.length > 0, types: [...own] },
    }));
    const question = builder.buildTaxDeductibility(plans, { products });
    if (expected) expect(question).toMatchObject(expected);
    else expect(question).toBeNull();
  });

  // With both minimums at 50 a single shared line is expected; with 30 and 50 each means gets its
  // own. An amount of 40 breaks the card minimum alone, and 0 states nothing.
  it.each([
    ['ONE_TIME', 50, undefined, ['Pay in', 'By card, you']],
    ['ONE_TIME', 30, undefined, ['By direct debit', 'By card, pay', 'By card, you']],
    ['ONE_TIME', 30, 40, ['By card, pay']],
    ['ONE_TIME', 30, 0, []],
    ['RECURRING', 50, undefined, ['By direct debit']],
  ] as const)('states the bounds of %s, withdrawal from %i, amount %s', (type, minimum, amount, starts) => {
    const information = {
      methods: [],
      ...catalogue().additionalInformation,
      cardMinimumInvestment: 50,
      withdrawalMinimumInvestment: minimum,
    };
    const lines = builder.buildAmountInfoLabel(type, amount, information)?.split('</br>') ?? [];
    // Each line is cut to the length of its expected start. A surplus line has no expected start,
    // stays whole and makes the comparison fail.
    expect(lines.map((line, index) => line.slice(0, starts[index]?.length))).toEqual(starts);
  });
});
