/*
 * Checks how savings are split into the total, company and retirement views, through the titles,
 * sums, subtitles and dates that come out. Small plan fixtures are combined into savings, and a
 * fresh builder is injected before each test with a single text of its own.
 */
import { TestBed } from '@angular/core/testing';
import type { SavingsProduct } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import { blockedAccount, euros, fund, plan, savingOf, scheme } from '../testing/records';
import { SavingDetailViewModel } from './saving-detail-view-model';

/**
 * With 0.1 here and 0.2 in the next plan, plain floating-point addition would give
 * 0.30000000000000004, so the expected 0.3 also checks that the sum is exact.
 */
const PEE = plan('PEE', [fund(1, 0.1)]);
const PEI = plan('PEI', [fund(1, 0.2)]);
/**
 * Filed under the code PEE but displayed as PEG: the builder finds the plan by the first and
 * recognises a group plan by the second.
 */
const PEG = plan('PEE', [], { displayableProductCode: 'PEG' });
const RSP = plan('RSP', [fund(1, 5)]);
/**
 * Holds a fund beside the blocked account, which is still enough to count as blocked.
 */
const BLOCKED = plan('RSP', [fund(1, 1), blockedAccount(5)]);
/**
 * The "+" in the id tells a managed plan from a free one of the same code.
 */
const managed = (code: string) => plan(code, [scheme('1-2-3', [fund(1, 10)])], { id: `${code}+` });

let builder: SavingDetailViewModel;
beforeEach(() => {
  // The text starts with a space because the builder appends it directly to the plan code.
  const texts = [{ component: { 'saving-detail': { 'gestion-pilote': ' managed' } } }];
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts })] });
  builder = TestBed.inject(SavingDetailViewModel);
});

// Titles follow the number of groups, not of plans: two PEE plans make one group and a singular
// title. PEE, PEI and a blocked account make three groups, less the blocked one, so two and the
// plural.
it.each<[string, SavingsProduct[], string[]]>([
  ['two plans of one kind', [PEE, PEE], ['plan-saving-entreprise']],
  ['an RSP plan in funds', [RSP], ['plan-saving-entreprise']],
  ['RSP plans, one blocked', [RSP, BLOCKED], ['plan-saving-entreprise', 'compte-courant-bloque']],
  ['a blocked account alone', [BLOCKED], ['compte-courant-bloque']],
  ['a plan and a blocked account', [PEE, BLOCKED], ['plan-saving-entreprise', 'compte-courant-bloque']],
  ['a free and a managed plan', [PEE, managed('PEE')], ['plans-saving']],
  ['three groups', [PEE, PEI, BLOCKED], ['plans-saving', 'compte-courant-bloque']],
  ['a group plan', [PEG], ['plan-saving-groupe']],
  ['a group plan and a blocked account', [PEG, BLOCKED], ['plan-saving-groupe', 'compte-courant-bloque']],
  ['a group plan and an RSP plan in funds', [PEG, RSP], ['plans-saving']],
  ['a group plan and another', [PEG, PEI], ['plans-saving']],
])('titles the company view of %s', (_, plans, titles) => {
  expect(builder.buildSavingCompany(savingOf(plans))?.titles).toEqual(
    titles.map((title) => `component.saving-detail.${title}`),
  );
});

it('sums each view over its own plans, but gives all the taxes of the whole saving', () => {
  // The six plans add up to 121.3, of which 0.3 belongs to the company view and 21 (10 + 10 + 1)
  // to the retirement view. The 100 of PERCOL appears in the total alone.
  const saving = savingOf(
    [
      PEI,
      PEE,
      managed('PERCO'),
      managed('PERCOI'),
      plan('PERCO', [fund(1, 1)]),
      plan('PERCOL', [fund(1, 100)]),
    ],
    { amount: euros(121.3), taxesAmount: euros(7) },
  );
  expect(builder.buildSavingTotal(saving)).toMatchObject({ amount: 121.3, taxesAmount: 7 });
  expect(builder.buildSavingCompany(saving)).toMatchObject({
    amount: 0.3,
    taxesAmount: 7,
    subTitle: 'PEE, PEI',
  });
  // The product order is checked as well: free plans come first, then managed PERCOI before
  // managed PERCO, although the input lists them otherwise.
  expect(builder.buildSavingRetired(saving)).toMatchObject({
    amount: 21,
    taxesAmount: 7,
    subTitle: 'PERCO, PERCOI',
    titles: ['component.saving-detail.plans-saving-retraite'],
    products: [{ id: 'PERCO' }, { id: 'PERCOI+' }, { id: 'PERCO+' }],
  });
});

it('has no plan view without a plan of its codes, and always a total', () => {
  const saving = savingOf([plan('PERCOL')], { amount: euros(1) });
  expect([builder.buildSavingCompany(saving), builder.buildSavingRetired(saving)]).toEqual([null, null]);
  // In turn: an amount but no plan of a view, a plan but no amount, and a plan with an amount of
  // 0, which is enough.
  expect(
    [saving, savingOf([PEE]), savingOf([PEE], { amount: euros(0) })].map((one) =>
      builder.checkShowDetail(one),
    ),
  ).toEqual([false, false, true]);
  expect(builder.buildSavingTotal(undefined)).toMatchObject({ amount: 0, products: [] });
});

// The interest total is given in both cases; the date alone depends on the blocked account.
it('gives the cut-off date of simple interests only beside a blocked account', () => {
  const detail = { cutoffDateOfSimpleInterests: '2026-03-09', totalOfSimpleInterest: euros(4) };
  expect(builder.buildSavingCompany(savingOf([RSP]), detail)).toMatchObject({
    totalOfSimpleInterest: 4,
    cutoffDateOfSimpleInterests: null,
  });
  expect(builder.buildSavingCompany(savingOf([BLOCKED]), detail)?.cutoffDateOfSimpleInterests?.date()).toBe(
    9,
  );
});

it('marks managed plans in the subtitle of a synthesis, which has no amounts', () => {
  // The free and the managed plan share a code, yet both stay in the subtitle because the suffix
  // is added before duplicates are removed.
  const view = builder.buildSavingCompanyForSynthesis(savingOf([managed('PEE'), PEE]));
  expect([view?.subTitle, view?.amount]).toEqual(['PEE, PEE managed', undefined]);
});
