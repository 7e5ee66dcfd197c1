/*
 * Renders the product page over a prepared store and checks when the demand may go on, when the
 * limit alert shows and which origin a click opens. The cases go through show(), which fills the
 * store before rendering. It takes that store from TestBed, so setUpRedemption has to run first.
 */
import { TestBed } from '@angular/core/testing';
import type { RedeemableSaving } from '@core/models/redemption';
import { render } from '@core/testing/test-app';
import { RedemptionStore } from '../../data/redemption-store';
import type { RedemptionState } from '../../models/redemption-state';
import { optionsOf } from '../../rules/savings-tree';
import {
  EMPLOYEE_SAVINGS,
  fund,
  origin,
  plan,
  SAVINGS,
  setUpRedemption,
  treeOf,
} from '../../testing/samples';
import { RedemptionProductPlaceComponent } from './redemption-product-place-component';

/**
 * Two different ceilings, so that the cases can tell which one applies: 300 for available savings
 * and 500 for blocked ones.
 */
const CEILINGS = {
  amount: 0,
  netAmount: 0,
  availableAmount: 0,
  lockedInAmount: 0,
  deductibleVoluntaryPaymentsAmount: 0,
  withoutDeductibleVoluntaryPaymentsAmount: 0,
  maximumAvailableAmount: 300,
  maximumAmount: 500,
};

/**
 * Amounts are matched to options by their position in the flattened tree, and options past the end
 * of the list get undefined. The given state is spread last, so it can override the defaults.
 */
async function show(
  items: RedeemableSaving[],
  asked: readonly number[],
  state: Partial<RedemptionState> = {},
) {
  const redemptionType = state.redemptionType ?? 'AVAILABLE';
  const redeemableSavingData = treeOf(redemptionType, { ...SAVINGS, items });
  optionsOf(redeemableSavingData.redeemableSavings).forEach(
    (option, index) => (option.askedAmount = asked[index]),
  );
  const store = TestBed.inject(RedemptionStore);
  store.patchState({ redemptionType, redeemableSavingData, redeemableSavingsAmounts: CEILINGS, ...state });
  return { store, ...(await render(RedemptionProductPlaceComponent)) };
}

describe('RedemptionProductPlaceComponent', () => {
  beforeEach(() => setUpRedemption());

  // The sums fall on both sides of the ceiling: 299.9 + 0.1 is exactly 300 and passes, 300 + 0.01
  // does not, and 400 + 100 fits the 500 of blocked savings. In the last case 50 is below 300 yet
  // must be invalid, because the excluded option no longer counts.
  it.each([
    ['nothing', [], {}, false],
    ['the ceiling', [299.9, 0, 0.1], {}, true],
    ['a cent more', [300, 0, 0.01], {}, false],
    ['the ceiling of blocked savings', [400, 100], { redemptionType: 'LOCKED' }, true],
    ['excluded payments only', [0, 0, 50], { excludeDeductibleVoluntaryPayments: true }, false],
  ] as const)('asking %s', async (_, asked, state, isValid) => {
    const { fixture } = await show(SAVINGS.items, asked, state);
    expect(fixture.componentInstance.isPlacementValid()).toBe(isValid);
  });

  it.each([
    [39, true],
    [40, false],
  ])('%i filled options are valid: %s', async (count, isValid) => {
    // With 1 asked on up to 40 funds of 5, the demand stays below both the total of 205 and the
    // ceiling of 300. Neither amount alert can appear, so the option limit alone decides the
    // result.
    const funds = Array.from({ length: 41 }, (_, index) => fund(String(index), 5));
    const { fixture, element } = await show(
      [plan('PEE', [origin('EMPTY', ...funds)])],
      Array<number>(count).fill(1),
    );
    expect(fixture.componentInstance.isPlacementValid()).toBe(isValid);
    expect(element.querySelector('app-alert') === null).toBe(isValid);
    expect(element.textContent).toContain(`${count}/41`);
  });

  it('opens the first origin that holds something', async () => {
    // The first origin holds 0 and must be skipped; the amount of 80 identifies the second one.
    const origins = [origin('EMPTY', fund('a', 0)), origin(EMPLOYEE_SAVINGS, fund('b', 80))];
    const { element, store } = await show([plan('PEI', origins)], []);
    element.querySelector<HTMLElement>('app-redemption-place-component')?.click();
    expect(store.state.selectedCompartment?.referenceAmount).toBe(80);
  });
});
