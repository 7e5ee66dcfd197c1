/*
 * Checks the amount form on plans built by the injected `ProductChoiceVM`. `buildPlan` gives two
 * funds and a scheme, and `fill` types amounts by position; the cases vary the periodicity, the
 * demand and the previous form.
 */
import { TestBed } from '@angular/core/testing';
import { ProductChoiceVM } from '../../builders/product-choice-vm';
import { ONCE, option, paidPlan, plan, setUpPayments } from '../../testing/samples';
import { PlacementForm } from './placement-form';

const minimumInvestmentRules = [
  { periodicity: 'NONE', amount: { value: 50 } },
  { periodicity: 'MONTHLY', amount: { value: 20 } },
];

const buildPlan = (subscribed = true) =>
  TestBed.inject(ProductChoiceVM).buildInvestmentProduct(
    ONCE,
    plan({
      minimumInvestmentRules,
      investmentOptions: [option('a'), option('b'), option('grid', { type: 'DIRECTED_SCHEME', subscribed })],
    }),
  );

function fill(form: PlacementForm, amounts: readonly (number | '')[]): PlacementForm {
  amounts.forEach((amount, index) => form.product.investmentOptions[index]?.formControl.setValue(amount));
  return form;
}

describe('PlacementForm', () => {
  beforeEach(setUpPayments);

  // Without a periodicity the minimum is 50: 49.99 fails, 15.2 + 17.4 + 17.4 passes. One month
  // asks for 20, and three months have no rule here, so 5 passes. A total of 0 misses no minimum.
  // In the last row the sum of 59 is enough, so the negative field itself is what fails.
  it.each([
    [[49.99], null, false],
    [[15.2, 17.4, 17.4], null, true],
    [[20], 1, true],
    [[19], 1, false],
    [[5], 3, true],
    [[0], null, true],
    [[60, -1], null, false],
  ])('amounts %j with periodicity %s: valid is %s', (amounts, periodicity, valid) => {
    expect(fill(new PlacementForm(buildPlan(), { products: [], periodicity }), amounts).formGroup.valid).toBe(
      valid,
    );
  });

  // Both forms share the same controls, so the second has to replace the two tens by 200 and
  // nothing.
  it('starts from the demand, not from an abandoned visit, and sees no change in an emptied field', () => {
    const demand = { products: [paidPlan('pee', { a: 200 })] };
    const { product } = fill(new PlacementForm(buildPlan(), demand), [10, 10]);
    const form = new PlacementForm(product, demand);
    expect(form.getCurrentAmount()).toBe(200);
    expect(fill(form, [200, '']).hasValuesChanges(demand)).toBe(false);
    expect(fill(form, ['']).hasValuesChanges(demand)).toBe(true);
  });

  // The earlier form holds 60 typed and 100 from the demand; the closed scheme loses its 100,
  // which leaves 60.
  it('carries typed amounts over to a reloaded plan, except on a scheme that was left', () => {
    const demand = { products: [paidPlan('pee', { grid: 100 })] };
    const before = fill(new PlacementForm(buildPlan(), demand), [60]);
    expect(before.getSubmitText()).toMatchObject({ counts: { nbrfunds: 1, nbgrids: 1 } });
    expect(new PlacementForm(buildPlan(false), demand, before).getCurrentAmount()).toBe(60);
  });
});
