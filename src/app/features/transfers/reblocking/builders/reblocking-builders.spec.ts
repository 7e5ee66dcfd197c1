/*
 * Checks the reblocking builders and the receiving form through real factories, which come from a
 * test module set up before each case. Records made by the fixture helpers go into a factory, and
 * the resulting view models, or the request body, are compared with literal values. Where a case
 * needs plans with figures, planWith loads them through the receiving factory and then fills them
 * by position, so those cases also run the grouping and the summing. The form cases put one such
 * plan next to a second one, because the limits on money and on filled funds run over both plans.
 */
import { TestBed } from '@angular/core/testing';
import { ContextUnit } from '@core/models/context-unit';
import type { RelockableIssuingOption, RelockableReceivingOption } from '@core/models/transfer';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/widgets/en.json';
import { demand, euros, issuing, receiving } from '../testing/records';
import { ReblockingInvestmentFactory } from './reblocking-investment-factory';
import { ReblockingIssuingFactory } from './reblocking-issuing-factory';
import { withValues } from './reblocking-products';
import { ReblockingReceivingFactory } from './reblocking-receiving-factory';
import { type Placement, ReceivingOptionsForm } from './receiving-options-form';

const { EUR, PART, PERCENT } = ContextUnit;

/**
 * The factory is injected at call time, so this works inside a test, after beforeEach has set up
 * the module.
 */
const issuingPlans = (...items: RelockableIssuingOption[]) =>
  TestBed.inject(ReblockingIssuingFactory).buildIssuingProductVmList({ items });
/**
 * Returns plans nested by code, hence the flat() or the double index in the cases below.
 */
const groupsOf = (...items: RelockableReceivingOption[]) =>
  TestBed.inject(ReblockingReceivingFactory).buildReceivingProductVMList({ items });

/** A plan with one fund for each value. */
function planWith(id: string, ...values: number[]) {
  // The factory gives a loaded option the value 0, so the figures are put in afterwards. Funds get
  // ids by position: planWith('PEE1', 0, 40) holds PEE1.0 with 0 and PEE1.1 with 40.
  const [plan] = groupsOf(...values.map((_, index) => receiving(id, `${id}.${index}`))).flat();
  // Without values no record is built and no plan comes back; failing here is clearer than an
  // undefined plan later.
  if (!plan) throw new Error('A plan needs a fund');
  return withValues(plan, values);
}

beforeEach(() => TestBed.configureTestingModule({ providers: provideTestApp() }));

describe('issuing plans', () => {
  it('puts whole-number ids first, and adds up amounts that are cut to the cent', () => {
    // Plan 12 gets two options that are not next to each other. 10.129 is cut to 10.12 before
    // adding 0.2, which gives 10.32, and the undefined units count as 0.
    const plans = issuingPlans(
      issuing('b-1', 'A'),
      issuing('12', 'A', { transferableSavingAmount: euros(10.129), transferableUnits: undefined }),
      issuing('3', 'A'),
      issuing('12', 'B', { transferableSavingAmount: euros(0.2) }),
    );
    expect(plans.map(({ id }) => id)).toEqual(['3', '12', 'b-1']);
    expect(plans[1]).toMatchObject({ transferableSavingAmount: 10.32, transferableUnits: 45.6789 });
  });

  // A directed scheme loses PART and keeps the other two units in their order.
  it.each([
    [undefined, [EUR, PERCENT, PART]],
    ['scheme', [EUR, PERCENT]],
  ])('offers an option of the scheme %s these units', (directedSchemeId, units) => {
    const [plan] = issuingPlans(issuing('1', 'A', { directedSchemeId }));
    expect(plan?.options[0]?.authorizedAllocationUnits.map(({ unit }) => unit)).toEqual(units);
  });
});

describe('receiving plans', () => {
  const optionOf = (fields: Parameters<typeof receiving>[2]) =>
    groupsOf(receiving('PEE1', 'A', fields))[0]?.[0]?.options[0];

  it('groups them by code, as received', () => {
    // The two PER9 records merge into one plan, and both the groups and the plans inside them stay
    // in order of first arrival.
    const groups = groupsOf(...['PER9', 'PEE2', 'PER1', 'PER9'].map((plan) => receiving(plan, 'A')));
    expect(groups.map((group) => group.map(({ id }) => id))).toEqual([['PER9', 'PER1'], ['PEE2']]);
  });

  // Null and undefined differ here: null stands for retirement, undefined for a date that is not
  // known, and toBe keeps them apart.
  it.each([
    [{ type: 'RETIREMENT', date: '2050-01-01' }, null],
    [{ type: 'DATE', date: '2030-06-01' }, '2030-06-01'],
    [undefined, undefined],
  ])('reads the availability %j as %s', (availability, date) => {
    expect(optionOf({ availability })?.fundDetail.availabilityDate).toBe(date);
  });

  // Five years is the usual lock and stays untold; a retirement lock hides the years even when
  // they are 8.
  it.each([
    [{ retirement: false, years: 8 }, true],
    [{ retirement: false, years: 5 }, false],
    [{ retirement: true, years: 8 }, false],
  ])('tells the lock %j under the name: %s', (blockingPeriod, isTold) => {
    expect(!!optionOf({ blockingPeriod })?.fundDetail.subTitle).toBe(isTold);
  });

  it.each([
    ['RETIREMENT', 'retirement date'],
    [undefined, 'target date'],
  ])('asks for the date of a scheme with the horizon %s', (horizonType, label) => {
    // The module from beforeEach has no texts, so it is reset and set up again with the English
    // ones before optionOf injects the factory.
    TestBed.resetTestingModule().configureTestingModule({ providers: provideTestApp({ texts: [texts] }) });
    const scheme = optionOf({ type: 'DIRECTED_SCHEME', subscribed: false, horizonType });
    expect(scheme?.directedSchemeDisabledMessage).toContain(label);
  });

  // An open grid that is not subscribed closes the plan, while an exclusive one is hidden and
  // leaves the plan open for the fund beside it.
  it.each([
    [{ subscribed: true, subtype: 'GRID', managementType: 'OPEN' }, false, false],
    [{ subscribed: false, subtype: 'GRID', managementType: 'OPEN' }, true, false],
    [{ subscribed: false, subtype: 'GRID', managementType: 'EXCLUSIVE' }, false, true],
  ] as const)(
    'beside a fund, the scheme %j closes the plan: %s, is hidden: %s',
    (scheme, disabled, hidden) => {
      const [plan] = groupsOf(
        receiving('PER1', 'S', { type: 'DIRECTED_SCHEME', ...scheme }),
        receiving('PER1', 'A'),
      ).flat();
      expect(plan).toMatchObject({ disabled, options: [{ directedSchemeHide: hidden }, { id: 'A' }] });
    },
  );
});

describe('demands', () => {
  const factory = () => TestBed.inject(ReblockingInvestmentFactory);

  it('lists the saved ones, then those in progress, and no others', () => {
    // The index serves as the id, so the expected list shows both the order of the statuses and
    // the kept order of the two saved demands.
    const items = (['COMPLETED', 'IN_PROGRESS', 'SAVED', 'SAVED'] as const).map((status, index) =>
      demand(`${index}`, { status }),
    );
    const listed = factory().buildInvestmentVmList({ items });
    expect(listed.map(({ id }) => id)).toEqual(['2', '3', '1']);
  });

  // Plain addition of 0.1 and 0.2 gives 0.30000000000000004, so the first case also proves that
  // the sum is rounded. A line without figures leaves both fields undefined.
  it.each([
    [[{ amount: euros(0.1) }, { amount: euros(0.2) }], 0.3, EUR],
    [[{ unit: 1.5 }, { unit: 2 }], 3.5, PART],
    [[{ rate: 60 }, { rate: 40 }], 100, PERCENT],
    [[{}], undefined, undefined],
  ])('adds up the lines %j', (lines, amount, contextUnit) => {
    const read = factory().buildInvestmentVm(demand('1', {}, lines));
    expect([read.amount, read.contextUnit]).toEqual([amount, contextUnit]);
  });

  it.each([
    [EUR, { amount: euros(40) }],
    [PERCENT, { rate: 40 }],
    [PART, { unit: 40 }],
  ])('sends the filled lines in %s, and the tax answer only where it is asked', (unit, figure) => {
    const [from] = issuingPlans(issuing('1', 'A'));
    // PEE1.0 and the whole of PEE2 hold 0 and must drop out of the body. toStrictEqual also fails
    // on a key that is present but undefined, so PEE1 must have no tax key at all.
    const groups = [[planWith('PEE1', 0, 40), planWith('PEE2', 0)], [planWith('PER1', 40)]];
    expect(factory().buildPostInvestmentVm(from, from?.options[0], groups, 'NONE', { unit })).toStrictEqual({
      issuingProduct: { id: '1', issuingInvestmentOption: { id: 'A' } },
      receivingProducts: [
        { id: 'PEE1', receivingInvestmentOptions: [{ id: 'PEE1.1', ...figure }] },
        {
          id: 'PER1',
          frenchTaxFreeOpportunity: 'NONE',
          receivingInvestmentOptions: [{ id: 'PER1.0', ...figure }],
        },
      ],
    });
  });
});

describe('the form of a plan', () => {
  // The plan is loaded with 100 and 0, then the typed values replace them from the first field on.
  // A shorter list leaves the remaining fields as loaded; an explicit null empties one.
  function formWith(typed: (number | null)[], elsewhere: number[], fields: Partial<Placement> = {}) {
    const plan = planWith('PEE1', 100, 0);
    const form = new ReceivingOptionsForm(plan, {
      products: [plan, planWith('PER1', ...elsewhere)],
      totalToTransfer: 900.3,
      transferableUnit: { unit: EUR, decimalPlaces: 2 },
      mutualCeiling: null,
      ...fields,
    });
    for (const [index, value] of typed.entries()) form.controls[index]?.setValue(value);
    return form;
  }
  const six = [1, 1, 1, 1, 1, 1];

  // The total to transfer is 900.3: 300.1 + 0.1 + 600.1 meets it exactly, and 0.11 goes one cent
  // over. For the count, one typed fund and six elsewhere make seven, which passes, while two and
  // six make eight.
  it.each([
    ['the whole saving', [300.1, 0.1], [600.1], null],
    ['one cent too much', [300.1, 0.11], [600.1], ''],
    ['a seventh fund', [5, null], six, null],
    ['an eighth fund', [5, 5], six, expect.stringContaining('too-much-fields')],
  ])('answers %s', (_, typed, elsewhere, message: unknown) => {
    const form = formWith(typed, elsewhere);
    expect([form.blockingMessage, form.isValid]).toEqual([message, message === null]);
  });

  // 0.00891 has five decimals where four are allowed, and 0.0089 just fits. A field without errors
  // yields undefined through the empty object.
  it.each([
    [PERCENT, 0, 101, 'max'],
    [PERCENT, 0, 12.5, 'noDecimalValidator'],
    [PART, 4, 0.00891, 'nbrDecimalValidator'],
    [PART, 4, 0.0089, undefined],
    [EUR, 2, -1, 'min'],
  ])('in %s with %i decimals, %d gives the error %s', (unit, decimalPlaces, value, error) => {
    const form = formWith([value], [0], { transferableUnit: { unit, decimalPlaces } });
    expect(Object.keys(form.controls[0]?.errors ?? {})[0]).toBe(error);
  });

  it('counts an emptied field as a change, and an untouched form as none', () => {
    expect([formWith([null], [0]).hasUpdate, formWith([100, 0], [0]).hasUpdate]).toEqual([true, false]);
  });

  // Nothing is typed, so the first line keeps its loaded 100. A contribution is promised when a
  // ceiling is known and not yet reached.
  it.each([
    [null, false],
    [{ maxReached: true }, false],
    [{ maxReached: false }, true],
  ])('under the ceiling %j promises a contribution: %s', (mutualCeiling, isPromised) => {
    expect(formWith([], [0], { mutualCeiling }).lines[0]?.hasContribution).toBe(isPromised);
  });
});
