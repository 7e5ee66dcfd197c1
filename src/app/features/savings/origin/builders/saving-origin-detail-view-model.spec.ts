/*
 * Checks the view model that explains savings by origin: merging plans, picking one product,
 * building origin lines and offering filter options. The savings are put together from shared test
 * records. Lines and options are derived from a detail, so those cases build the detail first and
 * hand it to the method they check.
 */
import { TestBed } from '@angular/core/testing';
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import type { SavingsCompartment } from '@core/models/saving';
import { compartment, euros, fund, plan, savingOf, scheme, voluntary } from '../../testing/records';
import { SavingOriginDetailViewModel } from './saving-origin-detail-view-model';

const builder = () => TestBed.inject(SavingOriginDetailViewModel);
/**
 * One fund of the given value; a value of 0 gives an origin that exists but holds nothing.
 */
const holding = (type: SavingsCompartment['type'], value = 1) => compartment(type, fund(1, value));

it('merges plans of one code and label, without growing the savings', () => {
  const plans = [100, 50].map((value) =>
    plan('PEE', [], {
      compartments: [holding('EMPLOYEE_SAVINGS', value), voluntary(holding('PEE_INVESTMENTS', 2))],
    }),
  );
  const saving = savingOf(plans);
  const detail = builder().buildSavingOriginDetail(saving);
  // 100 + 50 gives one entry of 150 with the funds of both plans. The sub-origins are merged in
  // the same way, 2 + 2 = 4.
  expect(detail?.savingOriginCompartments).toMatchObject([
    { savingAmount: 150, investmentOptions: [{}, {}] },
    { savingAmount: 4, subCompartments: [{ savingAmount: 4, investmentOptions: [{}, {}] }] },
  ]);
  // Merging puts the funds into new arrays, so the saving must still equal one made again from the
  // same plans.
  expect(saving).toEqual(savingOf(plans));
  // The plans are all PEE, so the tab for the other families is the one without savings.
  expect(Object.values(SavingTraceOrigin).map((tab) => builder().hasSavingByOrigin(detail, tab))).toEqual([
    true,
    true,
    false,
  ]);
  expect(builder().buildSavingOriginDetail(savingOf([]))).toBeNull();
});

// The PERCOI plan has the id x, so its row can succeed only through the title. The title of the
// PEE plan finds nothing, because titles count for retirement plans alone.
it.each([
  ['PER', 'PERCO - One', 1],
  ['PER', 'PERCOI', 1],
  ['PEE', 'PEE - One', 0],
  ['PEE', 'PEE', 1],
])('family %s and key "%s" find %i plan', (family, key, count) => {
  const label = { displayableProductLabel: 'One' };
  const saving = savingOf([
    plan('PERCO', [], label),
    plan('PERCOI', [], { id: 'x' }),
    plan('PEE', [], label),
  ]);
  expect(
    builder().buildSavingOriginDetailForOneProduct(saving, family, key)?.savingOriginCompartments,
  ).toHaveLength(count);
});

it('gives a scheme one line per origin family, and an empty sub-origin a line of 0', () => {
  // A fund whose whole value lies in one INT origin and can be transferred from a single date.
  const held = (id: number, value: number, availabilityDate: string) =>
    fund(id, value, {
      availabilities: [
        {
          available: false,
          amount: euros(value),
          origins: [
            {
              originFamily: 'INT',
              amount: euros(value),
              units: 1,
              transferAvailabilities: [{ availabilityDate, amount: euros(value) }],
            },
          ],
        },
      ],
    });
  const compartments = [
    compartment(
      'EMPLOYEE_SAVINGS',
      scheme('1-2-3', [held(1, 0.1, '2030-01-01'), held(2, 0.2, '2028-01-01')]),
    ),
    voluntary(compartment('PEE_INVESTMENTS')),
  ];
  // Both funds count under the scheme, so 0.1 and 0.2 become one line of 0.3 with 1 + 1 units, and
  // the dates, given as 2030 and 2028, come out sorted.
  expect(
    builder().buildMergedOriginLines(
      builder().buildSavingOriginDetail(savingOf([plan('PEE', [], { compartments })])),
    ),
  ).toMatchObject([
    {
      investLabel: 'Scheme 1-2-3',
      originFamily: 'INT',
      amount: 0.3,
      units: 2,
      transferAvailabilities: [{ availabilityDate: '2028-01-01' }, { availabilityDate: '2030-01-01' }],
    },
    { subType: 'PEE_INVESTMENTS', amount: 0 },
  ]);
});

const SPLIT = voluntary(holding('PER_INVESTMENTS'), holding('PERCO_INVESTMENTS', 0));
const LONE = voluntary(holding('ALLOWABLE_PAYMENTS'));
const HEADING = 'VOLUNTARY_INVESTMENT-disabled off italic';

// Each expected text is the end of an option's translation key followed by its flags. The last row
// has five values besides the heading, one more than a short list may have, so it becomes long
// without being forced.
it.each<[string, SavingsCompartment[], boolean, string[]]>([
  [
    'a forced list',
    [SPLIT, holding('COMPULSORY_CONTRIBUTIONS', 0)],
    true,
    ['all-origins selected', HEADING, 'PERCO_INVESTMENTS-ancien-2 off indented', 'PER_INVESTMENTS indented'],
  ],
  ['a short list', [SPLIT], false, ['PERCO_INVESTMENTS-ancien off', 'PER_INVESTMENTS']],
  ['a lone sub-origin', [LONE], true, ['all-origins selected', 'VOLUNTARY_INVESTMENT']],
  [
    'five origins',
    [
      LONE,
      SPLIT,
      holding('COMPULSORY_CONTRIBUTIONS'),
      holding('EMPLOYEE_SAVINGS'),
      holding('EMPLOYEE_SAVINGS', 0),
    ],
    false,
    [
      'all-origins selected',
      'EMPLOYEE_SAVINGS',
      'COMPULSORY_CONTRIBUTIONS',
      HEADING,
      'PERCO_INVESTMENTS-ancien-2 off indented',
      'PER_INVESTMENTS indented',
      'ALLOWABLE_PAYMENTS indented',
    ],
  ],
])('builds the filter options of %s', (_, compartments, forced, expected) => {
  // A label of its own for each plan keeps equal origins from being merged, so EMPLOYEE_SAVINGS
  // arrives once with 1 and once with 0.
  const plans = compartments.map((one, index) =>
    plan('PERCO', [], { compartments: [one], displayableProductLabel: String(index) }),
  );
  // The PEE plan is in the detail but not among the products, so its family must add no option.
  const detail = builder().buildSavingOriginDetail(savingOf([...plans, plan('PEE', [fund(1, 1)])]));
  const options = builder().getOriginFilterOptions(true, { products: savingOf(plans).items }, detail, forced);
  expect(
    options.map((one) =>
      [
        one.displayName.split('.').at(-1),
        one.selected && 'selected',
        one.disabled && 'off',
        one.labelItalic && 'italic',
        one.paddingLeft && 'indented',
      ]
        .filter(Boolean)
        .join(' '),
    ),
  ).toEqual(expected);
});
