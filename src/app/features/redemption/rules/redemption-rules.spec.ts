/*
 * Checks the redemption rules against the sample savings, mostly through tables of cases. Each
 * test has a fresh tree built by the view model, writes entries into its options by id, and reads
 * the results through the combined rules object. The samples hold options a and b in the first
 * plan, and c (deductible) and d (non-deductible) in the second. The expected numbers follow from
 * those holdings, so a change to the samples changes them too.
 */
import type { RedemptionInputMode } from '@core/models/redemption-values';
import type { EarlyReleaseDocGroup, UploadedAttachment } from '../models/early-release-family';
import type { RedeemableInvestmentOption } from '../models/redeemable-savings';
import type { RedemptionType } from '../models/redemption-values';
import { at, caseOf, caseRecord, SAVINGS, setUpRedemption, treeOf } from '../testing/samples';
import { RedemptionRules as Rules } from './redemption-rules';
import {
  filterRedeemableSavingDataOnlyC1,
  filterRedeemableSavingDataWithoutVoluntaryPayments,
  optionsOf,
} from './savings-tree';

type Entry = Partial<RedeemableInvestmentOption>;

/** The sample savings with these entries, by option id. */
function asking(entries: Record<string, Entry>, type: RedemptionType = 'LOCKED') {
  // The entries are written straight into the tree built here. An option whose id is not in the
  // record keeps its values, as Object.assign skips an undefined source.
  const tree = treeOf(type);
  for (const option of optionsOf(tree.redeemableSavings)) Object.assign(option, entries[option.id]);
  return tree;
}

describe('RedemptionRules', () => {
  // The trees come from a view model that is injected, so the test module must be configured
  // before any of them is built.
  beforeEach(() => setUpRedemption());

  // The product of these units and this value is 38.542756, a little above the holding in cents.
  // It tells the rule for all units apart from a plain multiplication.
  const ROUNDED_UP = { referenceUnits: 3.1234, lastValue: 12.34, referenceAmount: 38.54 };

  // The option holds 60 units of 10 euros.
  it.each<[string, Entry, number, string, string]>([
    ['nothing', {}, 0, 'AMOUNT', 'none'],
    ['0 on an empty option', { askedAmount: 0, referenceAmount: 0 }, 0, 'TOTAL', 'none'],
    ['euros', { askedAmount: 599.99 }, 599.99, 'AMOUNT', 'part'],
    ['all euros', { askedAmount: 600 }, 600, 'TOTAL', 'total'],
    ['too many euros', { askedAmount: 600.01 }, 600.01, 'AMOUNT', 'none'],
    ['units', { askedUnits: 2.5, lastValue: 12.34 }, 30.85, 'UNIT', 'part'],
    ['units beside 0 euros', { askedUnits: 3, askedAmount: 0 }, 30, 'UNIT', 'part'],
    ['units beside an emptied field', { askedUnits: 3, askedAmount: null }, 30, 'UNIT', 'part'],
    ['both', { askedAmount: 100, askedUnits: 3 }, 100, 'AMOUNT', 'part'],
    [
      'all units, worth more than the rounded holding',
      { ...ROUNDED_UP, askedUnits: 3.1234 },
      38.54,
      'TOTAL',
      'total',
    ],
    ['almost all units', { ...ROUNDED_UP, askedUnits: 3.123 }, 38.53782, 'UNIT', 'part'],
    ['euros where only units are allowed', { askedAmount: 5, amountAllocation: false }, 0, 'AMOUNT', 'none'],
    ['units where only euros are allowed', { askedUnits: 5, unitAllocation: false }, 0, 'UNIT', 'none'],
    ['nothing on an option without units', { referenceUnits: undefined }, 0, 'AMOUNT', 'none'],
  ])('reads an option asked with %s', (_, entry, amount, unitType, extent) => {
    // Option a comes first in the flattened tree. Extent 'none' means that neither check holds,
    // which covers an empty entry as well as one above the holding.
    const option = at(optionsOf(asking({ a: entry }).redeemableSavings));
    expect(Rules.getAskedAmountForInvestmentOption(option)).toBe(amount);
    expect(Rules.getAllocationUnitType(option)).toBe(unitType);
    expect(Rules.isTotalOfAvailableSavingsForOptionPlaced(option)).toBe(extent === 'total');
    expect(Rules.isPartOfAvailableSavingsForOptionPlaced(option)).toBe(extent === 'part');
  });

  it('adds and counts exactly over plans and origins', () => {
    // Worth 0.1, 0, 0.2 (0.02 units at 10 euros) and 0.3. Plain floating point would add 0.1, 0.2
    // and 0.3 to 0.6000000000000001, so toBe(0.6) proves an exact sum.
    const savings = asking({
      a: { askedAmount: 0.1 },
      b: { askedAmount: 0 },
      c: { askedUnits: 0.02 },
      d: { askedAmount: 0.3 },
    }).redeemableSavings;
    const per = at(savings, 1);
    expect(Rules.getAskedAmountForRedeemableSavings(savings)).toBe(0.6);
    expect(Rules.getAskedAmountForRedeemableSaving(per)).toBe(0.5);
    expect(Rules.getAskedAmountOfDeductibleVoluntaryPayments(savings)).toBe(0.2);
    // Option b holds an entry of 0 and does not count as filled, which leaves a, c and d.
    expect(Rules.getFilledOptionCountForRedeemableSavings(savings)).toBe(3);
    expect(Rules.getFilledOptionCountForRedeemableSavings(savings, ['per'])).toBe(1);
    // With the first origin of the plan left out, only d remains.
    expect(Rules.getFilledOptionCountForRedeemableSaving(per, [at(per.compartments).id])).toBe(1);
    expect([39, 40].map(Rules.isFilledOptionLimitReached)).toEqual([false, true]);
  });

  // The second plan holds 500 in c and 300 in d. All of c alone is a part, since d is empty;
  // adding 30 units of d, worth 300, makes it the total.
  it.each<[Record<string, Entry>, boolean, boolean]>([
    [{}, false, false],
    [{ c: { askedAmount: 500 } }, false, true],
    [{ c: { askedAmount: 500 }, d: { askedAmount: 1 } }, false, true],
    [{ c: { askedAmount: 500 }, d: { askedUnits: 30 } }, true, false],
  ])('ticks the box of a plan asked with %j', (entries, total, part) => {
    const per = at(asking(entries).redeemableSavings, 1);
    expect(Rules.isTotalOfAvailableSavingsForRedeemableSavingPlaced(per)).toBe(total);
    expect(Rules.isPartOfAvailableSavingsForRedeemableSavingPlaced(per)).toBe(part);
  });

  it('selects all in each way that an option allows, and clears it again', () => {
    // On available savings c offers 200 euros or 20 units and d offers 100 euros or 10 units. As d
    // refuses euros here, its amount stays undefined when all is selected.
    const per = at(asking({ d: { amountAllocation: false } }, 'AVAILABLE').redeemableSavings, 1);
    const asked = () => optionsOf([per]).flatMap(({ askedAmount, askedUnits }) => [askedAmount, askedUnits]);
    Rules.toggleSelectAllSavingsForRedeemableSaving(true, per);
    expect(asked()).toEqual([200, 20, undefined, 10]);
    // 200 euros from c and 10 units at 10 euros from d make 300, the plan's whole reference
    // amount, so c's units are not added to its euros.
    expect(Rules.getAskedAmountForRedeemableSaving(per)).toBe(per.referenceAmount);
    Rules.toggleSelectAllSavingsForRedeemableSaving(false, per);
    expect(asked().filter(Boolean)).toEqual([]);
  });

  it('reduces the tree by origin, with new totals', () => {
    // Without the deductible origin the second plan keeps d alone: 100 available of 300, hence 200
    // locked in. The first plan has no such origin and keeps its 400.
    expect(filterRedeemableSavingDataWithoutVoluntaryPayments(treeOf('AVAILABLE'))).toMatchObject({
      hasVoluntaryInvestments: false,
      redeemableSavings: [
        { id: 'pee', referenceAmount: 400 },
        { id: 'per', referenceAmount: 100, availableAmount: 100, lockedInAmount: 200 },
      ],
    });
    // Only voluntary origins stay, so the first plan loses its last origin and disappears; the
    // second keeps 500 and 300.
    expect(filterRedeemableSavingDataOnlyC1(treeOf()).redeemableSavings).toMatchObject([
      { id: 'per', referenceAmount: 800 },
    ]);
  });

  // Only the qualified rows depend on which option is asked. There c is taxed and needs the
  // number, d is untaxed and so exempt only when available, and a is not a voluntary payment at
  // all.
  it.each<[RedemptionInputMode | undefined, RedemptionType, string, boolean, boolean]>([
    ['TOTAL', 'LOCKED', '', true, true],
    ['PARTIAL', 'AVAILABLE', '', true, true],
    ['TOTAL_LOCKED', 'LOCKED', '', true, false],
    ['QUALIFIED', 'LOCKED', 'c', true, true],
    ['QUALIFIED', 'LOCKED', 'd', false, false],
    ['QUALIFIED', 'AVAILABLE', 'd', true, false],
    ['QUALIFIED', 'AVAILABLE', 'a', false, false],
    [undefined, 'AVAILABLE', 'c', false, false],
  ])(
    'a %s demand on %s savings "%s": tax exemption %s, social security number %s',
    (mode, type, id, exemption, number) => {
      const tree = asking({ [id]: { askedUnits: 1 } }, type);
      expect(Rules.isTaxExemptionAvailable(mode, tree, type)).toBe(exemption);
      expect(Rules.requiresSocialSecurityNumber(mode, tree)).toBe(number);
    },
  );

  it('offers the exemption on untaxed payments only when they are available', () => {
    // Leaving out the additional information leaves the origins without taxation data, so the type
    // of the savings alone decides.
    const untaxed = treeOf('LOCKED', { items: SAVINGS.items });
    expect(Rules.isTaxExemptionAvailable('TOTAL', untaxed, 'AVAILABLE')).toBe(true);
    expect(Rules.isTaxExemptionAvailable('TOTAL', untaxed, 'LOCKED')).toBe(false);
    expect(Rules.isTaxExemptionAvailable('TOTAL_LOCKED', untaxed, 'LOCKED')).toBe(false);
  });

  // The limit on groups and the limit on other files work apart: two groups against a limit of 1
  // fail, and so do three other files even when each required group is there.
  it.each([
    // Required groups, the limit, groups sent, other files
    [2, 2, 2, 0, true],
    [2, 2, 2, 2, true],
    [2, 2, 1, 1, false],
    [2, 2, 2, 3, false],
    [2, 1, 2, 0, false],
    [0, 2, 0, 0, false],
    [0, 2, 0, 1, true],
    [0, 2, 0, 3, false],
  ])(
    '%i groups, at most %i, %i sent and %i other files: complete %s',
    (required, limit, sent, others, isOk) => {
      // The sample case lists two required groups and then the group for other files. Cutting from
      // the front removes required ones only: 0 required starts at index 2 and leaves the other
      // files.
      const supportingDocuments = caseRecord().supportingDocuments?.slice(2 - required);
      const item = caseOf({ supportingDocuments, maxSupportingDocuments: limit });
      // The rule reads only how many files a group has, so empty objects can stand for them.
      const files = (length: number) => Array.from({ length }, () => ({}) as UploadedAttachment);
      const uploaded = new Map<EarlyReleaseDocGroup, UploadedAttachment[]>(
        item.documents.slice(0, sent).map((group) => [group, files(1)]),
      );
      // Set only when there are files, so that the rows with 0 also cover a map without this key.
      if (item.otherDocument && others) uploaded.set(item.otherDocument, files(others));
      expect(Rules.isUploadOk(item, uploaded)).toBe(isOk);
    },
  );
});
