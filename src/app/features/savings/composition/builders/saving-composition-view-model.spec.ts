/*
 * Checks the compositions from API plans to finished lines, donuts and labels. `compositionsOf`
 * runs the whole build, and `linesOf` reduces lines to "id: amount" so that order and figures are
 * compared together. The cases cover ordering, directed schemes, blocked accounts, addresses, the
 * merging of retirement plans and the origin filter. Two of them also compare the input before and
 * after, since the builder must not change it.
 */
import { TestBed } from '@angular/core/testing';
import { cloneDeep } from 'es-toolkit';
import type { SavingsProduct } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import type { FundByFcp } from '@features/funds/public';
import { ProductHelper } from '@widgets/savings/product-helper';
import { SavingDetailViewModel } from '../../builders/saving-detail-view-model';
import {
  blockedAccount,
  compartment,
  euros,
  fund,
  plan,
  savingOf,
  scheme,
  voluntary,
} from '../../testing/records';
import { SavingCompositionViewModel } from './saving-composition-view-model';

let builder: SavingCompositionViewModel;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  builder = TestBed.inject(SavingCompositionViewModel);
});

/**
 * Each argument is an API plan; `savingOf` turns them into the savings that the builder expects.
 */
const compositionsOf = (...plans: SavingsProduct[]) => builder.buildCompositions(savingOf(plans));
const linesOf = (lines: FundByFcp[] = []) => lines.map(({ id, amount }) => `${id}: ${amount}`);

/**
 * Funds 2 and 3 share display number 1, so their amounts decide between them, while the largest
 * fund has the higher number. Sorting by number and sorting by amount therefore give different
 * results.
 */
const FUNDS = [
  fund(1, 500, { displayOrderNumber: 2 }),
  fund(2, 100, { displayOrderNumber: 1 }),
  fund(3, 300, { displayOrderNumber: 1 }),
];
/**
 * Fund 2 is also among `FUNDS` and fund 9 is not, which separates what a plan holds directly from
 * what it holds through the scheme alone.
 */
const SCHEME = scheme('1-2-3', [fund(2, 40), fund(9, 60)], { retirementDate: '2040-01-01' });

// The total of 1000 is 900 in funds plus 100 in the scheme. In the donut, fund 2 reaches 140, its
// own 100 and the scheme's 40, and fund 9 appears with 60.
it('orders lines by display order, but beside a directed scheme by amount alone', () => {
  const [plain, managed] = compositionsOf(plan('PEE', FUNDS), plan('PEI', [...FUNDS, SCHEME]));
  expect(linesOf(plain?.byFcp)).toEqual(['3: 300', '2: 100', '1: 500']);
  expect(linesOf(managed?.byFcp)).toEqual(['1: 500', '3: 300', '2: 100']);
  expect(managed).toMatchObject({ amount: 1000, withAdhesion: true });
  expect(linesOf(managed?.byFcpDistributionDonut)).toEqual(['1: 500', '2: 140', '3: 300', '9: 60']);
});

it('lists in directed-scheme mode the scheme’s funds that a single plan also holds directly', () => {
  const saving = savingOf([
    plan('PEE', [...FUNDS, SCHEME], { displayableProductLabel: 'Plan' }),
    plan('PEI', FUNDS),
  ]);
  // Fund 9 is left out because the plan does not hold it directly.
  expect(builder.buildSavingCompositionDetail(saving, saving.items.slice(0, 1), true)).toMatchObject({
    byFcp: [{ id: 2, amount: 40 }],
    byAssetsClass: [],
    label: 'Scheme 1-2-3',
    retirementDate: '2040-01-01',
  });
  // With two plans there is no single plan to compare the scheme with, so no lines are left.
  expect(builder.buildSavingCompositionDetail(saving, saving.items, true)?.byFcp).toEqual([]);
  // Over both plans fund 2 comes to 100 + 100 + 40 = 240. Fund 9 has no display number, which
  // counts as 0, and so leads despite its small amount. "PEI " ends in a blank because that plan
  // has no label.
  const { compositionsByFund } = builder.buildSavingCompositionDetailMobile(saving.items);
  expect(Array.from(compositionsByFund, ([key, lines]) => [key, linesOf(lines)])).toEqual([
    ['all', ['9: 60', '3: 600', '2: 240', '1: 1000']],
    ['PEE  -  Plan', ['2: 40']],
    ['PEI ', []],
  ]);
});

// Accounts 1 and 3 add up to 4 and count as two plans. The plan with account 2 and a fund of 5 is
// treated as an ordinary one and keeps its place after PEE.
it('puts the blocked accounts first and together, but not an RSP plan that also holds a fund', () => {
  const compositions = compositionsOf(
    plan('PEE', FUNDS),
    plan('RSP', [blockedAccount(1)]),
    plan('RSP', [blockedAccount(2), fund(1, 5)]),
    plan('RSP', [blockedAccount(3)]),
  );
  expect(
    compositions.map(({ productCode, amount, nbrOfProduct }) => [productCode, amount, nbrOfProduct]),
  ).toEqual([
    ['RSP', 4, 2],
    ['PEE', 900, 1],
    ['RSP', 7, 1],
  ]);
});

// Building just the plans of an address must give the same result as building everything and then
// searching. "first" comes second in the list but has the lower convention number, so it gives the
// merged accounts their identifier. The two PERCO plans share a title, so the address stands for
// both.
it('builds the composition of an address alone as it is among all', () => {
  const { PER } = ProductHelper;
  const saving = savingOf([
    plan('RSP', [blockedAccount(1)], { id: 'second', conventionNumber: '2' }),
    plan('RSP', [blockedAccount(2)], { id: 'first', conventionNumber: '1' }),
    plan('PEE', FUNDS),
    plan('PERCO', FUNDS, { accountManagerCompany: { id: '3', label: 'Insurer' } }),
    plan('PERCO', [fund(1, 5)], { id: 'same title' }),
  ]);
  const all = builder.buildCompositions(saving);
  const addresses = [
    ['PEE', 'first'],
    ['PEE', 'PEE'],
    [PER, btoa('PERCO')],
  ] as const;
  for (const [family, id] of addresses) {
    const expected = builder.findComposition(all, family, id);
    expect(expected).toBeDefined();
    // The whole saving is still passed, as the account manager label depends on the companies of
    // all its plans.
    const alone = builder.buildCompositions(saving, builder.findPlans(saving.items, family, id));
    expect(alone.length).toBeLessThan(all.length);
    expect(builder.findComposition(alone, family, id)).toEqual(expected);
  }
});

// The line without money leaves `byFcp` last, after the donut and the option cards have been built
// from it.
it('keeps an empty fund, even of an unknown sustainability code, in the donut and cards only', () => {
  const [composition] = compositionsOf(
    plan('PEE', [fund(1, 0, { esgAllocationCode: '7' })], { cashAmount: euros(12) }),
  );
  expect(composition).toMatchObject({
    byFcp: [],
    byFcpDistributionDonut: [{ id: 1 }],
    investmentOptions: [{ id: 1 }],
    cash: 12,
  });
});

describe('retirement plans', () => {
  // Each plan holds one unit and 1 in cash, so the sums of `shares` and `cash` show how many plans
  // were merged.
  const per = (
    id: string,
    displayableProductLabel: string,
    value: number,
    fields?: Partial<SavingsProduct>,
  ) =>
    plan('PERCO', [fund(1, value, { units: 1 })], {
      id,
      displayableProductLabel,
      cashAmount: euros(1),
      ...fields,
    });

  it('merge by title, and leave what was given as it is', () => {
    // The plans titled "One" are not neighbours, and the PEE plan must drop out. Their 0.1 and 0.2
    // must give exactly 0.3.
    const given = compositionsOf(
      per('a', 'One', 0.1),
      plan('PEE', FUNDS),
      per('b', 'Two', 7),
      per('c', 'One', 0.2),
    );
    // A deep copy, because a shallow one would share nested lists with `given` and hide a change
    // to them.
    const before = cloneDeep(given);
    expect(builder.groupCompositionPERByAgreementLabel(given)).toMatchObject([
      {
        amount: 0.3,
        cash: 2,
        nbrOfProduct: 2,
        products: [{ id: 'a' }, { id: 'c' }],
        byFcp: [{ amount: 0.3, shares: 2 }],
        byFcpDistributionDonut: [{ amount: 0.3 }],
        byAssetsClassDistributionDonut: [{ amount: 0.3, fundIds: [1] }],
      },
      { title: 'PERCO - Two', amount: 7 },
    ]);
    expect(given).toEqual(before);
  });

  // The first label fits Latin-1 and is encoded as it is. The second has a typographic apostrophe,
  // so its whole title goes through UTF-8 first.
  it.each([
    ['é', 'UEVSQ08gLSDp'],
    ['d’é', 'UEVSQ08gLSBk4oCZw6k='],
  ])('labelled %s are found by the identifier %s', (label, id) => {
    const compositions = compositionsOf(per('a', 'Other', 1), per('b', label, 2), per('c', label, 3));
    // The plans with amounts 2 and 3 share the label and come merged as 5.
    expect(builder.findComposition(compositions, 'PER', id)?.amount).toBe(5);
    expect(builder.findComposition(compositions, 'PEE', id)).toBeUndefined();
  });

  it('name their account manager only when there are several', () => {
    // Keeps just the last part of the translation key, which tells the two labels apart.
    const labels = (...plans: SavingsProduct[]) =>
      compositionsOf(...plans).map(({ accountManagerLabel }) => accountManagerLabel?.split('.').at(-1));
    const insured = per('b', 'Two', 1, { accountManagerCompany: { id: '3', label: 'Insurer' } });
    expect(labels(plan('PEE', FUNDS), per('a', 'One', 1), insured)).toEqual([
      undefined,
      'title',
      'insurance',
    ]);
    // One retirement company is not enough for a label, and the PEE plan never gets one.
    expect(labels(plan('PEE', FUNDS), insured)).toEqual([undefined, undefined]);
  });
});

describe('the origin filter', () => {
  // Amounts of 1, 2, 4 and 8 make each sum reveal which compartments went into it. The PEE plan
  // has a voluntary compartment with one sub-compartment, the PERCO plan one with two.
  const plans = [
    plan('RSP', [blockedAccount(9)]),
    plan('PEE', [], {
      compartments: [
        compartment('EMPLOYEE_SAVINGS', fund(1, 1)),
        voluntary(compartment('PEE_INVESTMENTS', fund(1, 2))),
      ],
    }),
    plan('PERCO', [], {
      partnerContractId: 'C-1',
      compartments: [
        voluntary(compartment('PER_INVESTMENTS', fund(1, 4)), compartment('ALLOWABLE_PAYMENTS', fund(1, 8))),
      ],
    }),
  ];

  // VOLUNTARY_INVESTMENT finds the 2 in PEE, whose voluntary compartment has a single part. In
  // PERCO there are two parts, so their own types count and none matches.
  it.each([
    ['EMPLOYEE_SAVINGS', ['RSP 9', 'PEE 1']],
    ['VOLUNTARY_INVESTMENT', ['RSP 9', 'PEE 2']],
    ['PEE_INVESTMENTS', ['RSP 9', 'PEE 2']],
    ['ALLOWABLE_PAYMENTS', ['RSP 9', 'PERCO 8']],
  ])('keeps the money of %s, and the blocked account whole', (origin, expected) => {
    const saving = savingOf(plans);
    const compositions = builder.buildSavingCompositionFilteredByOrigin(saving, saving.items, null, origin);
    expect(compositions.map(({ productCode, amount }) => [productCode, amount].join(' '))).toEqual(expected);
    // A freshly built saving serves as the reference, so any change made by the filter would show.
    expect(saving).toEqual(savingOf(plans));
  });

  // The blocked account passes the origin filter but is not among the plans of the retired view,
  // so just the PERCO plan with its 4 remains.
  it('keeps the plans of a view with their insurer’s contract, and none for the total', () => {
    const saving = savingOf(plans);
    const details = TestBed.inject(SavingDetailViewModel);
    const [retired, total] = [details.buildSavingRetired(saving), details.buildSavingTotal(saving)].map(
      (view) => builder.buildSavingCompositionFilteredByOrigin(saving, saving.items, view, 'PER_INVESTMENTS'),
    );
    expect(retired).toMatchObject([{ amount: 4, traceOrigin: 2, products: [{ partnerContractId: 'C-1' }] }]);
    expect(total).toEqual([]);
  });
});
