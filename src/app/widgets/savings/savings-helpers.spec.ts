/*
 * Exercises the savings helpers directly on small records, without rendering a component. `euros`
 * builds amounts, and `frozen` guards records that a helper must not change. The first block sends
 * the same split amounts through three helpers that add up, and the later ones take one helper at
 * a time. Many expectations use `toEqual`, which treats a key set to undefined like a missing one;
 * this matters because the helpers often return such keys.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ContextUnit } from '@core/models/context-unit';
import type { AggregatorEntry } from '@core/models/distribution';
import type { FundAlertOption } from '@core/models/fund';
import type { SavedFund, SavingsInvestmentOption, SavingsProduct } from '@core/models/saving';
import { AddressHelper } from './address-helper';
import { AggregatorHelper } from './aggregator-helper';
import { AmountsHelper } from './amounts-helper';
import { DirectedSchemeHelper } from './directed-scheme-helper';
import { ProductHelper } from './product-helper';
import { ProductLabelHelper } from './product-label-helper';

const euros = (value: number): Amount => ({ value, currencyCode: 'EUR' });

/** Frozen, so that mutating a store's record fails. */
function frozen<T>(value: T): T {
  // Freezes the nested values too, as a shallow freeze would miss a fund inside a scheme. The
  // check for a value is needed because `typeof null` is also "object".
  if (typeof value === 'object' && value) Object.values(value).forEach(frozen);
  return Object.freeze(value);
}

// Guards against rounding errors in sums of decimals: in plain floating point 1.1 - 0.9 is already
// 0.20000000000000007, so adding 0.1 cannot give exactly 0.3.
describe('amounts that were split', () => {
  // The parts of a row must add up to `placed` to the cent. The sevenths, for instance, are 4 ×
  // 263.19 + 3 × 263.18 = 1052.76 + 789.54 = 1842.30.
  const splits: [what: string, placed: number, parts: number[]][] = [
    ['thirds', 100, [33.33, 33.33, 33.34]],
    ['sevenths', 1842.3, [263.19, 263.19, 263.19, 263.19, 263.18, 263.18, 263.18]],
    ['tenths of a euro', 0.7, [0.1, 0.1, 0.1, 0.1, 0.1, 0.1, 0.1]],
    ['a cent over nine funds', 0.01, [0.01, 0, 0, 0, 0, 0, 0, 0, 0]],
    ['a loss beside gains', 0.3, [1.1, -0.9, 0.1]],
  ];

  it.each(splits)('add up to what was placed: %s', (_, placed, parts) => {
    const plans = parts.map((part) => ({ total: euros(part) }));
    // `toBe` compares exactly; a tolerant comparison would hide the error this test looks for.
    expect(AmountsHelper.sumAmounts(...plans).total?.value).toBe(placed);

    // The index serves as id, so that the funds stay distinct.
    const funds = parts.map((part, id) => ({ id, label: '', type: 'FCP', amount: euros(part) }) as SavedFund);
    // `String` stands in for the translator and the formatter, whose texts do not matter here.
    const { byAssetClasses } = DirectedSchemeHelper.byFcpAndByAssetClassesFromAdhesionFundList(
      funds,
      new Map(),
      { instant: String },
      { transform: String },
    );
    // The funds have no asset class, so they share the group of undefined and one sum comes out.
    expect(byAssetClasses.map(({ amount }) => amount)).toEqual([placed]);

    // One shared id makes the parts merge one after the other into a running total, so a rounding
    // error would have the chance to build up.
    const held = parts.map((part) => ({ directedSchemeId: '1-2-3', amount: euros(part) }));
    const scheme = DirectedSchemeHelper.buildInvestmentOptionsByDirectedSchemesIds(frozen(held)).get('1-2-3');
    expect(AmountHelper.getAmountValue(scheme?.amount)).toBe(placed);
  });
});

describe('AmountsHelper', () => {
  it('leaves missing what no group has, and says what the rest counts', () => {
    // Covers three ways to lack an amount: a key set to null, a group that is undefined and a key
    // left out.
    const sum = AmountsHelper.sumAmounts({ total: euros(1), lockedIn: null }, undefined, { total: euros(2) });
    // The result also holds the other four keys, set to undefined, which `toEqual` lets pass.
    expect(sum).toEqual({ total: { value: 3, currencyCode: ContextUnit.EUR } });
    expect(AmountsHelper.getAmountsValue(sum)).toBe(3);
    expect(AmountsHelper.getAmountsCurrency(sum)).toBe(ContextUnit.EUR);
    // No value, hence no currency, rather than a default one.
    expect(AmountsHelper.getAmountsCurrency(sum, 'lockedIn')).toBeUndefined();
  });
});

describe('AddressHelper', () => {
  const home = {
    lines: ['12 rue des Tilleuls', 'Bât. B'],
    zipCode: '69003',
    city: 'Lyon',
    country: { label: 'France' },
  };

  // An empty list of lines still puts a break before the town, and a town without a country keeps
  // its trailing space. Without any town there is no break at all.
  it.each([
    [undefined, undefined],
    [{ lines: [], city: 'Lyon' }, '<br>Lyon '],
    [{ lines: ['12 rue des Tilleuls'] }, '12 rue des Tilleuls'],
    [home, '12 rue des Tilleuls<br>Bât. B<br>69003 Lyon France'],
  ])('writes %j for a sentence', (address, text) => {
    expect(AddressHelper.formatAddress(address)).toBe(text);
  });

  it('writes an address below each other', () => {
    // Unlike the form for a sentence, this one writes `<br/>` and gives the country a line of its
    // own.
    expect(AddressHelper.parseAddressVM(home)).toBe(
      '12 rue des Tilleuls<br/>Bât. B<br/>69003 Lyon<br/>France',
    );
    expect([AddressHelper.parseAddressVM(null), AddressHelper.parseAddress()]).toEqual(['', '']);
  });
});

describe('ProductHelper', () => {
  // `more` adds fields such as availabilities; the cast lets the option leave out the rest of the
  // model.
  const option = (id: string, type = 'FUND', more = {}): SavingsInvestmentOption =>
    ({ id, type, ...more }) as SavingsInvestmentOption;
  const today = { available: true, amount: euros(1) };
  const later = { available: false, amount: euros(2) };
  // The compartment has an option of its own beside a sub-compartment, which is where the
  // traversals differ. The scheme's own availabilities are empty, so those of its funds must be
  // used, and the second fund has none, which must not fail.
  const split = {
    code: 'PEE',
    compartments: [
      {
        investmentOptions: [option('own', 'FUND', { availabilities: [today] })],
        subCompartments: [
          {
            investmentOptions: [
              option('part'),
              option('scheme', 'DIRECTED_SCHEME', {
                availabilities: [],
                adhesionFundList: [{ availabilities: [later] }, {}],
              }),
            ],
          },
        ],
      },
    ],
  } as unknown as SavingsProduct;
  // Makes one option per type, so the number of arguments sets the number of options.
  const account = (...types: string[]) => ({
    code: 'RSP',
    compartments: [{ investmentOptions: types.map((type) => option(type, type)) }],
  });

  // The order counts: a compartment's own options come before those of its sub-compartments.
  it.each([
    [undefined, ['own', 'part', 'scheme']],
    [false, ['own', 'part']],
    [true, ['scheme']],
  ])('finds the options of plans, directed schemes: %s', (directedSchemes, ids) => {
    expect(ProductHelper.getFundsFromProducts([split], directedSchemes).map(({ id }) => id)).toEqual(ids);
  });

  // "own" drops out because its compartment is split, "scheme" because it is a directed scheme.
  it('pairs the parts of a split compartment with their plan', () => {
    expect(ProductHelper.getFundsWithProductFromProducts([split])).toEqual([
      { product: split, fund: option('part') },
    ]);
  });

  it('finds when savings open, those of a directed scheme in its funds', () => {
    // `today` comes from "own" and `later` from the first fund of the scheme; "part" has no
    // availabilities and adds nothing.
    expect(ProductHelper.getAvailabilitiesFromSaving({ items: [split] })).toEqual([today, later]);
    expect(ProductHelper.getAvailabilitiesFromSaving(undefined)).toEqual([]);
  });

  it('tells an interest-bearing account from a plan, and one plan from several', () => {
    // Only the first qualifies: the second has two options, the third one of another type, and the
    // fourth no compartments.
    const accounts = [account('BCA'), account('BCA', 'FUND'), account('FUND'), { code: 'RSP' }];
    // The method is passed without its class, which works as long as it does not use `this`.
    expect(accounts.map(ProductHelper.productIsBCA)).toEqual([true, false, false, false]);
    // No plans at all are not one plan, two of the same code are, and PEE beside RSP are not.
    expect([[], [split, split], [split, ...accounts]].map(ProductHelper.isMonoProduct)).toEqual([
      false,
      true,
      false,
    ]);
  });
});

// Empty strings are in the table on purpose: they must count as missing, both as shown code and as
// label.
it.each([
  ['PEE', '', 'Plan', 'PEE - Plan'],
  ['PEE', 'PEG', 'Plan', 'PEG - Plan'],
  [null, null, 'Plan', 'Plan'],
  ['PEE', 'PEG', undefined, 'PEG'],
  ['PEE', undefined, '', 'PEE'],
  [undefined, undefined, undefined, ''],
])('titles the plan %s, %s, %s "%s"', (code, shownCode, label, title) => {
  expect(ProductLabelHelper.formatProductTitle(code, shownCode, label)).toBe(title);
});

describe('DirectedSchemeHelper', () => {
  it('adds up a scheme that is held twice, and leaves both records alone', () => {
    // Has no gain, neither on the scheme nor on its funds, so the merge has to cope with one that
    // appears only in the second record.
    const first = frozen({
      directedSchemeId: '123-45-9',
      units: 1,
      amount: euros(10),
      adhesionFundList: [
        { id: 'A', units: 1, lockedInAmount: euros(1) },
        { id: 'B', units: 5 },
      ],
    });
    // A gain of 0 on the scheme must not create a gain in the result, while the -3 of fund A must
    // appear there.
    const second = frozen({
      directedSchemeId: '123-45-9',
      units: 0.5,
      availableAmount: euros(4),
      gainsOrLossesAmount: euros(0),
      adhesionFundList: [
        { id: 'A', units: 2, availableSavingUnits: 1, gainsOrLossesAmount: euros(-3) },
        { id: 'C', units: 7 },
      ],
    });
    const schemes = DirectedSchemeHelper.buildInvestmentOptionsByDirectedSchemesIds([first, second]);
    // Units add up to 1 + 0.5 = 1.5, and an amount that only one record has is kept as it is. Fund
    // A is in both lists and gets 1 + 2 = 3 units; B and C are in one each and stay unchanged, in
    // the order in which they were first met.
    expect([...schemes.values()]).toEqual([
      {
        directedSchemeId: '123-45-9',
        units: 1.5,
        amount: euros(10),
        availableAmount: euros(4),
        adhesionFundList: [
          {
            id: 'A',
            units: 3,
            availableSavingUnits: 1,
            lockedInAmount: euros(1),
            gainsOrLossesAmount: euros(-3),
          },
          { id: 'B', units: 5 },
          { id: 'C', units: 7 },
        ],
      },
    ]);
  });

  it('finds the schemes of a plan', () => {
    // The second id also starts with the text "123-45", so comparing prefixes would wrongly find
    // it. The helper compares the first two parts, "123-456" here.
    const schemes = ['123-45-9', '123-456-1'].map((directedSchemeId) => ({ directedSchemeId }));
    expect(DirectedSchemeHelper.getDSByProductId('123-45', schemes)).toEqual([schemes[0]]);
  });

  it('lists the funds of a scheme with what can be said of them', () => {
    // The id is a string here and a number in the line, as the alert options are looked up by
    // number.
    const fund: SavedFund = {
      id: '12',
      label: 'Quillane Monde',
      type: 'FCP',
      assetClass: 'ACTION',
      amount: euros(10),
      lastValue: { amount: euros(24.5), date: '2026-03-26' },
    };
    const translate = {
      // Returns the last part of the key followed by the parameters, so that the expected texts
      // show both which key was used and what was passed.
      instant: (key: string, values: object) => [key.split('.').at(-1), ...Object.values(values)].join(' '),
    };
    // Fund 13 has an option without a valuation date, which must leave its text on the part value
    // empty.
    const alerts = new Map<number, FundAlertOption>([
      [12, { fundId: 12, lastValuationDate: '2026-03-26', lastValuationAmount: euros(24.5) }],
      [13, { fundId: 13 }],
    ]);
    const { byFcps, byAssetClasses } = DirectedSchemeHelper.byFcpAndByAssetClassesFromAdhesionFundList(
      [fund, { ...fund, id: '13', gainsOrLossesAmount: { value: null } }],
      alerts,
      translate,
      { transform: (value) => `${value} €` },
    );
    // `toMatchObject` checks only the fields named here. This fund has no record of a gain, which
    // counts as 0.
    expect(byFcps[0]).toMatchObject({
      id: 12,
      fundAlertFormFundTitle: 'fund-name Quillane Monde',
      fundAlertFormPartValue: 'part-value-info 26/03/2026 24.5 €',
      valuePart: { amount: 24.5, date: '2026-03-26' },
      gainOrLoss: 0,
    });
    // A gain whose value is null stays null, so it can be told from a gain of 0.
    expect(byFcps[1]).toMatchObject({ fundAlertFormPartValue: '', gainOrLoss: null });
    // Both funds have the same asset class, so they form one group of 10 + 10 = 20 with two ids.
    expect(byAssetClasses).toEqual([{ assetsClass: 'ACTION', fundIds: [12, 13], amount: 20 }]);
  });

  // A type outside the known set gives no key, just like a missing one. `generic` drops the "my-".
  it.each([
    ['RETIREMENT', false, 'component.directed-scheme.my-retirement-date'],
    ['PROJECT', true, 'component.directed-scheme.project-date'],
    ['OTHER', false, undefined],
    [undefined, false, undefined],
  ])('names the date of %s', (type, generic, key) => {
    expect(DirectedSchemeHelper.getRetirementDateLabelKey(type, generic)).toBe(key);
  });
});

describe('AggregatorHelper', () => {
  it('asks the partner to lead back to this page, however often it is asked', () => {
    // The two links differ in where the address belongs: at the very end of the first, before
    // another parameter in the second.
    const provider: AggregatorEntry = frozen({
      id: 'budgetInsight',
      enrolled: false,
      enrollmentUrl: 'https://partner.example/join?a=1&redirect_uri=',
      modificationUrl: 'https://partner.example/change?redirect_uri=&state=2',
    });
    const here = encodeURIComponent(window.location.href);
    // The second round shows that the first left the record as it was; otherwise the address would
    // be in the modification link twice.
    for (let times = 0; times < 2; times++)
      expect(AggregatorHelper.getBudgetInsightAggregator([provider])).toEqual({
        ...provider,
        enrollmentUrl: `https://partner.example/join?a=1&redirect_uri=${here}`,
        modificationUrl: `https://partner.example/change?redirect_uri=${here}&state=2`,
      });
  });

  // An empty list needs no enrolment, and neither does an entry whose `enrolled` is unknown: only
  // an explicit false counts. One enrolled partner is enough to make the answer false.
  it.each([
    [[], false],
    [[{}], false],
    [[{ enrolled: false }], true],
    [[{ enrolled: false }, { enrolled: true }], false],
  ])('knows whether %j needs an enrolment: %s', (aggregators, needed) => {
    expect(AggregatorHelper.needsEnrollment(aggregators)).toBe(needed);
  });
});
