/*
 * Checks how scheme records become products, selectable schemes, breakdown boards and alerts. Most
 * tests build records, pass them through the small helpers below and compare only the fields that
 * matter. Standard schemes and those of an insurer go through separate builders, so each has its
 * own helper, and both first derive the product list from the same records. The board tests call
 * static methods and need no injected instance.
 */
import { TestBed } from '@angular/core/testing';
import { AppEnvironment } from '@core/config/app-environment';
import { DateHelper } from '@core/helpers/date-helper';
import type { GraphPeriod } from '@core/models/fund-values';
import { provideTestApp } from '@core/testing/test-app';
import { euros, insuredRecord, schemeRecord } from '../../testing/records';
import type { DirectedSchemeRecord, ManagementOption } from '../models/directed-scheme';
import { DirectedSchemeViewmodel } from './directed-scheme-viewmodel';

let viewmodel: DirectedSchemeViewmodel;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  viewmodel = TestBed.inject(DirectedSchemeViewmodel);
});

/**
 * Returns the entry of the one product that the standard records share, or undefined when there is
 * none.
 */
const standard = (...records: DirectedSchemeRecord[]) =>
  viewmodel.buildDirectedSchemesByProductId(viewmodel.buildSchemeProductList(records), records).get('PER');
/**
 * The key holds the contract as well as the product, so records of another contract would not show
 * up in this entry.
 */
const insured = (...records: DirectedSchemeRecord[]) =>
  viewmodel
    .buildInsuranceRelatedDirectedSchemesByProductId(viewmodel.buildSchemeProductList(records), records)
    .get('PERO-C1');
/**
 * Keeps the last part of each translation key, so that the tests do not depend on the path before
 * it. A missing option gives undefined, not an empty list.
 */
const conditionsOf = (option?: ManagementOption) =>
  option?.updateConditions.map(({ label }) => label.split('.').at(-1));

describe('products', () => {
  it('are told apart by their contract, and take their flags from their first record', () => {
    // Four records make three products: the first two share one, while the insured ones differ by
    // contract. Only the first record is generational, yet the whole product carries the flag and
    // the trace context.
    const products = viewmodel.buildSchemeProductList([
      schemeRecord('1', { subtype: 'GENERATIONAL_FUND', managementType: 'HORIZON' }),
      schemeRecord('2'),
      insuredRecord('3'),
      insuredRecord('4', { accountManagerCompany: { code: 'brq' } }, 'C2'),
    ]);
    expect(products).toMatchObject([
      {
        fullLabel: 'PER - Retirement',
        isInsurance: false,
        containsGenerationalFundsOrOpenGrids: true,
        traceParams: { context: 'generationnel' },
      },
      { partnerContractId: 'C1', isInsurance: true },
      { partnerContractId: 'C2', isInsurance: true },
    ]);
  });
});

describe('standard schemes', () => {
  // Shared by the next two tests, which expect opposite results for it: not selectable among
  // closed grids, selectable once free management is allowed.
  const open = schemeRecord('open', { managementType: 'OPEN', retirement: { date: '' } });

  it('can be chosen when they are closed grids, with a condition that mentions existing savings', () => {
    const entry = standard(
      schemeRecord('1', { amount: euros(5) }),
      schemeRecord('2', { defaultSubscription: true }),
      open,
    );
    // Each row reads selectable, subscribed, conditions. The scheme given an amount gets the
    // wording on current savings, the default subscription counts as subscribed, and the open
    // scheme has no condition because it cannot be chosen.
    expect(
      entry?.directedSchemes.map((scheme) => [scheme.isSelectable, scheme.subscribed, conditionsOf(scheme)]),
    ).toEqual([
      [true, false, ['opt-in-current-saving']],
      [true, true, ['opt-in']],
      [false, false, []],
    ]);
    expect(entry).toMatchObject({ haveRetirementDate: false, freeManagementDirectedScheme: undefined });
  });

  it('can all be chosen where free management is allowed, which is current until one is subscribed', () => {
    // One record that allows free management opens the choice for the whole product, including the
    // scheme that does not allow it itself. With no scheme subscribed, free management is the
    // current one.
    expect(standard(open, schemeRecord('2', { freeManagementAllowed: true }))).toMatchObject({
      directedSchemes: [{ isSelectable: true }, { isSelectable: true }],
      freeManagementDirectedScheme: { subscribed: true, subscribedDirectedSchemeId: undefined },
    });
  });
});

describe('the breakdown board', () => {
  // Builds a board from lists of rates by support id. Only a, b, c and empty have a name, so any
  // other id stands for a support that cannot be named.
  const boardOf = (rates: Record<string, number[]>, unitsLeft?: number, unit: GraphPeriod = 'YEAR') =>
    DirectedSchemeViewmodel.buildBreakdownBoard(
      schemeRecord('1', {
        retirement: { breakdownUnitsLeft: unitsLeft === undefined ? undefined : { value: unitsLeft } },
        investmentSupports: ['a', 'b', 'c', 'empty'].map((id) => ({ id, label: id })),
        breakdownBoard: {
          type: 'FUND',
          unit,
          supports: Object.entries(rates).map(([id, list]) => ({
            id,
            breakdowns: list.map((rate) => ({ rate })),
          })),
        },
      }),
    );

  it('orders its supports by their slope, and leaves out those that it cannot show', () => {
    // From first to last rate, c rises by 10, a and b by 4 each. The tie keeps a before b because
    // sorting is stable. The support called unnamed would come first with 50, but has no name, and
    // the one called empty has no rates.
    const board = boardOf({ a: [0, 4], unnamed: [0, 50], b: [10, 14], empty: [], c: [0, 10] });
    expect(board?.supports.map(({ id }) => id)).toEqual(['c', 'a', 'b']);
  });

  // Covers both ends of the list: counts below 1 take the first rate, counts beyond 3 or a missing
  // one take the last.
  it.each([
    [2, 20],
    [0, 10],
    [-1, 10],
    [12, 30],
    [undefined, 30],
  ])('with %s periods left applies the rate %i', (unitsLeft, distributionRate) => {
    expect(boardOf({ a: [10, 20, 30] }, unitsLeft)?.distributionAtDate).toEqual([
      { supportLabel: 'a', distributionRate },
    ]);
  });

  it.each([
    ['YEAR', 3],
    ['QUARTER', 9],
    ['MONTH', 26],
  ] as const)(
    'counts 25 months and a few days, by %s, as %i periods, and keeps today’s distribution',
    (unit, unitsLeft) => {
      // The five extra days make the month count a fraction that has to be rounded up to 26. They
      // also keep the result steady while the clock moves on between this line and the call.
      const date = DateHelper.formatYYYYMMDD(DateHelper.createDate().add(25, 'month').add(5, 'day'));
      // The board starts with 1 period left, hence the rate 10. Each new count is 3 or more and
      // would give 30 if the distribution were worked out again.
      expect(
        DirectedSchemeViewmodel.updateBreakdownBoard(boardOf({ a: [10, 20, 30] }, 1, unit), date),
      ).toMatchObject({
        unitsLeft,
        distributionAtDate: [{ distributionRate: 10 }],
      });
    },
  );
});

describe('an insurer’s schemes', () => {
  const profiled = { subtype: 'THIRD_PARTY', managementType: 'PROFILED' } as const;

  it('ask to give up the default scheme, in the insurer’s wording', () => {
    // The second record differs in type, insurer and reallocation, so that each condition can be
    // traced to its source. The third is neither exclusive nor profiled, and the exact comparisons
    // below prove that it lands in neither list.
    const entry = insured(
      insuredRecord('1', { defaultScheme: true }),
      insuredRecord('2', {
        ...profiled,
        accountManagerCompany: { code: 'brv' },
        automaticReallocation: true,
        freeManagementAllowed: true,
      }),
      insuredRecord('in no list', { managementType: 'OPEN' }),
    );
    expect(entry?.exclusiveDirectedScheme.map(conditionsOf)).toEqual([
      ['investment', 'non-automatic-reallocation'],
    ]);
    expect(entry?.profiledDirectedScheme.map(conditionsOf)).toEqual([
      ['investment', 'automatic-reallocation', 'brevalt'],
    ]);
    // Free management comes from the second record, the only one that allows it, and has its own
    // wording for automatic reallocation.
    expect(conditionsOf(entry?.freeManagementDirectedScheme)).toEqual([
      'investment',
      'automatic-reallocation-free',
      'brevalt',
    ]);
  });

  it('have a document at a whole address, or none without a board', () => {
    // The address also serves as the record's id, which keeps the two records apart.
    const withUrl = (url: string) =>
      insuredRecord(url, { breakdownBoard: { type: 'FUND', unit: 'YEAR', supports: [], url } });
    const entry = insured(withUrl('/a.pdf'), withUrl('https://insurer.test/b.pdf'), insuredRecord('3'));
    // A path gets the website's address in front, a complete address is left as it is, and a
    // record without a board has no document.
    expect(entry?.exclusiveDirectedScheme.map(({ document }) => document?.urlDocument)).toEqual([
      `${AppEnvironment.config.links.website}/a.pdf`,
      'https://insurer.test/b.pdf',
      undefined,
    ]);
  });

  // The first row meets all three conditions. Each of the others drops exactly one, which shows
  // that none can be left out.
  it.each([
    { isFree: true, automaticReallocation: true, mayTransfer: true, linked: true },
    { isFree: false, automaticReallocation: true, mayTransfer: true, linked: false },
    { isFree: true, automaticReallocation: false, mayTransfer: true, linked: false },
    { isFree: true, automaticReallocation: true, mayTransfer: false, linked: false },
  ])(
    'link to the transfers after a success: %j',
    ({ isFree, automaticReallocation, mayTransfer, linked }) => {
      const entry = insured(insuredRecord('1', { automaticReallocation, freeManagementAllowed: true }));
      // The single record yields both a free and an exclusive option, so `isFree` alone decides
      // which one the alert is built for.
      const option = isFree ? entry?.freeManagementDirectedScheme : entry?.exclusiveDirectedScheme[0];
      const alert = viewmodel.buildInsuranceRelatedDirectedSchemeUpdateSuccessAlert(option, mayTransfer);
      // Comparing with a list of one also checks that the alert holds exactly one message, linked
      // or not.
      expect(alert?.alertMessages.map(({ navigationLink }) => !!navigationLink)).toEqual([linked]);
    },
  );
});
