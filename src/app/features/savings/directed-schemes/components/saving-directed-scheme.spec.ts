/*
 * Checks the directed schemes as the employee sees them, on the phone and on a wide screen, by
 * reading rendered text and pressing real elements. Plans built from test records pass through the
 * same composition function as in the application, so merging, counting and the choice of rows are
 * tested together. The last group renders the fund list of one scheme by itself.
 */
import { TestBed } from '@angular/core/testing';
import type { SavingsProduct } from '@core/models/saving';
import { provideTestApp, render } from '@core/testing/test-app';
import { createSavingComposition } from '../../composition/models/saving-composition';
import { compartment, euros, fund, plan, savingOf, scheme } from '../../testing/records';
import { press, textsOf } from '../../testing/screen';
import { SavingDirectedScheme } from './saving-directed-scheme';
import { SavingDsFundlistMobile } from './saving-ds-fundlist-mobile';

/**
 * Short words stand in for the real texts, so the expected strings below stay readable and show
 * which key was chosen, singular or plural.
 */
const TEXTS = {
  component: {
    common: { devise: ' EUR', part: ' units', 'estimated-gain': 'gain', 'estimated-loss': 'loss' },
    'saving-directed-scheme': {
      labels: {
        'directed-scheme': 'scheme',
        'directed-schemes': 'schemes',
        fund: 'fund',
        funds: 'funds',
        epargne: 'savings',
        'epargne-sur-ce-fonds': 'savings',
      },
    },
  },
};
const retirementDate = '2040-06-01';
/**
 * Scheme 1-1-A is held in two compartments on purpose, with fund 1 in both, to exercise the merge.
 * 1-1-B has no retirement date, so it must offer no link to change one.
 */
const FIRST = plan('PEE', [], {
  id: '1-1',
  cashAmount: euros(120),
  compartments: [
    compartment(
      'EMPLOYEE_SAVINGS',
      scheme('1-1-A', [fund(1, 10)], { retirementDate }),
      scheme('1-1-B', [fund(2, 5)]),
    ),
    compartment('COMPULSORY_CONTRIBUTIONS', scheme('1-1-A', [fund(1, 20), fund(3, 1)])),
  ],
});
/**
 * This scheme has a retirement date but is profiled, so the date must stay hidden. It also puts
 * the plan in the second block.
 */
const SECOND = plan('PEI', [scheme('1-2-C', [fund(1, 7)], { managementType: 'PROFILED', retirementDate })], {
  id: '1-2',
});

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [TEXTS] })] }));

/**
 * The inputs given by a test come last and so override the phone defaults. At least one plan must
 * hold a scheme, or the wait for a section times out.
 */
async function show(plans: SavingsProduct[], inputs: object = {}) {
  const composition = createSavingComposition({ products: savingOf(plans).items });
  const shown = await render(SavingDirectedScheme, {
    composition,
    mobile: true,
    showShares: false,
    ...inputs,
  });
  // The wide-screen list sits in a deferred block and arrives after the first render. Without this
  // wait, those tests would read an empty page.
  await vi.waitFor(() => expect(shown.element.querySelector('section')).not.toBeNull());
  return shown;
}

describe('the schemes of a plan', () => {
  it('merges a scheme held twice, and shows a plan’s cash in both blocks', async () => {
    const { element } = await show([FIRST, SECOND]);
    // Once merged, 1-1-A holds funds 1 and 3 and 1-1-B holds fund 2, which makes 2 schemes and 3
    // funds.
    expect(textsOf(element, 'section > p')).toEqual(['2 schemes / 3 funds', '1 scheme / 1 fund']);
    // 31 is 10 + 20 + 1 for the merged scheme. The first 120 closes the ordinary block and the
    // second opens the profiled one, where plan 1-1 has cash but no scheme.
    expect(textsOf(element, 'app-cash-card b, dd.text-lg')).toEqual([
      '31.00 EUR',
      '5.00 EUR',
      '120.00 EUR',
      '120.00 EUR',
      '7.00 EUR',
    ]);
  });

  it('offers the date of an ordinary scheme only, without opening its funds', async () => {
    const { element, component } = await show([FIRST, SECOND]);
    const asked: unknown[] = [];
    component.navRetirementDateChange.subscribe(({ id }) => asked.push(id));
    component.navAdhesionFundList.subscribe((reference) => asked.push(reference));
    expect(element.querySelectorAll('app-link')).toHaveLength(1);
    press(element, 'app-link a');
    // Index 2 is the third card, the profiled scheme 1-2-C, after the two ordinary ones.
    press(element, '[role=group] button', 2);
    // Exactly two entries also prove that pressing the date link did not ask for the funds as
    // well.
    expect(asked).toEqual(['1-1', { directedSchemeId: '1-2-C', productId: '1-2' }]);
  });

  // A missing gain counts as 0 and keeps its row, while an exact 0 removes it. An insurer's plan
  // or a changed origin hides a gain of 2, and units remove the savings row too.
  it.each([
    ['a missing gain on the phone', undefined, {}, {}, ['savings', 'gain']],
    ['a missing gain on a wide screen', undefined, {}, { mobile: false }, ['savings', 'loss']],
    ['a gain of 0', 0, {}, {}, ['savings']],
    ['a loss', -2, {}, {}, ['savings', 'loss']],
    ['an insurer’s plan', 2, { accountManagerCompany: { id: '7', label: 'Insurer' } }, {}, ['savings']],
    ['an origin', 2, {}, { hasChangedSelectedOriginFilter: true }, ['savings']],
    ['units', 2, {}, { showShares: true }, []],
  ])('shows the rows for %s', async (_, gain, fields, inputs, rows) => {
    // The field is left out altogether for a missing gain, which differs from a gain of 0.
    const held = scheme(
      '1-1-A',
      [fund(1, 10)],
      gain === undefined ? {} : { gainsOrLossesAmount: euros(gain) },
    );
    const { element } = await show([plan('PEE', [held], { id: '1-1', ...fields })], inputs);
    expect(textsOf(element, 'dt')).toEqual(rows);
  });

  it('opens one scheme at a time on a wide screen, and not for its date', async () => {
    const { element, fixture } = await show([FIRST], { mobile: false });
    const fundsAfter = async (selector: string, index = 0) => {
      press(element, selector, index);
      await fixture.whenStable();
      return textsOf(element, 'app-investment-option .caps');
    };
    expect(await fundsAfter('app-link a')).toEqual([]);
    expect(await fundsAfter('[aria-expanded]')).toEqual(['Fund 1', 'Fund 3']);
    // Only Fund 2 is left, so opening the second scheme has closed the first.
    expect(await fundsAfter('[aria-expanded]', 1)).toEqual(['Fund 2']);
    expect(element.querySelectorAll('app-cash-card')).toHaveLength(2);
  });
});

describe('the funds of a scheme', () => {
  it('in units, names an amount without units and leaves out an empty fund’s row', async () => {
    // Fund 1 has units, fund 2 has an amount but no units, and fund 3 has neither. Two values are
    // therefore expected: the units of fund 1 and an empty one for fund 2.
    const funds = [fund(1, 10, { units: 2 }), fund(2, 10, { units: 0 }), fund(3, 0, { units: 0 })];
    const held = savingOf([plan('PEE', [scheme('1-1-A', funds)])]).items[0]?.compartments[0]
      ?.investmentOptions[0];
    const { element } = await render(SavingDsFundlistMobile, {
      adhesionFundList: held?.adhesionFundList,
      showShares: true,
    });
    expect(textsOf(element, 'dd')).toEqual([expect.stringMatching(/^2.* units$/), '']);
  });
});
