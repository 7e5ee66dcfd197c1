/*
 * Checks that what is typed or ticked on an origin ends up in the form's own copy, its total and
 * its validity. Each test opens a fresh form over sample savings, drives it through the funds'
 * controls or the form's methods, and reads the outcome from the signals. `open` overrides fields
 * of the first fund before the form is built, since the constructor reads its starting values from
 * them.
 */
import type { RedeemableInvestmentOption } from '../../models/redeemable-savings';
import { getAllocationUnitType } from '../../rules/placement-rules';
import { at, eur, setUpRedemption, treeOf } from '../../testing/samples';
import { CompartmentForm } from './compartment-form';
import { isAllAsked } from './whole-selection';

/** Fund a has 400 euros or 40 units available, fund b nothing. */
function open(more: Partial<RedeemableInvestmentOption> = {}) {
  const origin = at(at(treeOf('AVAILABLE').redeemableSavings).compartments);
  Object.assign(at(origin.investmentOptions), more);
  const form = new CompartmentForm(origin);
  return { origin, form, a: at(form.options), b: at(form.options, 1) };
}

describe('CompartmentForm', () => {
  beforeEach(() => setUpRedemption());

  // A refused value leaves the 100 in place when it goes into the same input or the floor value,
  // but not when it goes into the units: 1.23456 is not stored, yet it clears the amount, so 0 is
  // asked.
  it.each([
    ['amount', 400, true, 400],
    ['amount', 0, false, 0],
    ['amount', null, false, 0],
    ['amount', 400.01, false, 100],
    ['amount', -1, false, 100],
    ['amount', 12.345, false, 100],
    ['units', 1.2345, true, 12.345],
    ['units', 1.23456, false, 0],
    ['units', 40.0001, false, 0],
    ['floorValue', 9.999, false, 100],
  ] as const)('after 100 euros, %s %s: valid %s, asks %s', (field, value, isValid, asked) => {
    const { form, a, origin } = open();
    a.amount?.setValue(100);
    a[field]?.setValue(value);
    expect([form.isPlacementValid(), form.askedAmount()]).toEqual([isValid, asked]);
    expect(at(origin.investmentOptions).askedAmount).toBeUndefined();
  });

  it('takes back what was asked before', () => {
    // With 5 asked before, an emptied input is a valid placement of 0. The -1 is still refused,
    // because an invalid control outweighs both totals.
    const { form, a } = open({ askedAmount: 5 });
    a.amount?.setValue(null);
    expect([form.isPlacementValid(), form.askedAmount()]).toEqual([true, 0]);
    a.amount?.setValue(-1);
    expect(form.isPlacementValid()).toBe(false);
  });

  it('lets the input typed last win, also over a refused one', () => {
    const { form, a } = open();
    // 900 is above the 400 available and makes the form invalid. Typing units resets the amount
    // control, which takes its error away as well.
    a.amount?.setValue(900);
    a.units?.setValue(3);
    expect([a.amount?.value, form.isPlacementValid(), getAllocationUnitType(a.option())]).toEqual([
      null,
      true,
      'UNIT',
    ]);
    a.amount?.setValue(50);
    expect([a.units?.value, a.option().askedUnits, form.askedAmount()]).toEqual([null, undefined, 50]);
  });

  it('selects the whole holding both ways, whatever its decimals and the empty funds beside it', () => {
    // More decimals than typing allows, but equal to the holding, so the decimal rule is skipped.
    const { form, a } = open({ referenceUnits: 40.000004 });
    form.toggleSelectAllSavingsForCompartment(true);
    expect([a.amount?.value, a.units?.value, form.isPlacementValid()]).toEqual([400, 40.000004, true]);
    expect(isAllAsked([form.localCompartment()])).toBe(true);
    form.toggleSelectAllSavingsForCompartment(false);
    expect([a.amount?.value, a.units?.value, form.askedAmount()]).toEqual([null, null, 0]);
  });

  it('at the option limit keeps filled options open, and select-all only clears', () => {
    const { form, a, b } = open({ askedAmount: 5 });
    form.manageFilledOptionLimit(true);
    expect([a.amount?.enabled, b.amount?.enabled, b.units?.enabled, b.floorValue.enabled]).toEqual([
      true,
      false,
      false,
      true,
    ]);
    form.toggleSelectAllSavingsForCompartment(true);
    expect(form.askedAmount()).toBe(5);
    form.toggleSelectAllSavingsForCompartment(false);
    expect(form.askedAmount()).toBe(0);
  });

  it('clears floor values, refused ones too, and keeps the amounts', () => {
    const { form, a, b } = open({ askedAmount: 5, askedFloorValue: 11 });
    expect(a.floorValue.value).toBe(11);
    // The -1 does not reach the option of fund b, but it makes the whole form invalid until the
    // control is reset.
    b.floorValue.setValue(-1);
    form.clearFloorValues();
    expect([a.option().askedFloorValue, form.askedAmount(), form.isPlacementValid()]).toEqual([
      undefined,
      5,
      true,
    ]);
  });

  // Half and twice the price still pass. A share replaces the unit's 10: against 50 the bounds are
  // 25 and 100, so 60 passes and 10 warns.
  it.each([
    [20, undefined, undefined],
    [20.01, undefined, 'bigger'],
    [5, undefined, undefined],
    [4.99, undefined, 'smaller'],
    [null, undefined, undefined],
    [60, 50, undefined],
    [10, 50, 'smaller'],
  ])('a floor value of %s on a unit of 10 and a share of %s warns: %s', (value, share, warning) => {
    const { form, a } = open({
      askedAmount: 5,
      underlyingShare: share ? { amount: eur(share), date: '' } : undefined,
    });
    a.floorValue.setValue(value);
    a.checkFloorValueValidity();
    expect([a.floorValueWarning(), form.isPlacementValid()]).toEqual([warning, true]);
  });
});
