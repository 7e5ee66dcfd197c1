/*
 * Pins down the rules for entering an amount per fund: which errors a value raises, which share
 * amount is suggested instead, how a plan's form reports totals and changes, and when schemes,
 * contribution cards and interest modes matter. Small factories supply defaults, and a case
 * overrides the fields that its rule reads. Nothing is rendered.
 */
import { FormControl } from '@angular/forms';
import { ContextUnit } from '@core/models/context-unit';
import { createFundByFcp } from '@features/funds/public';
import type { BoPlace, BoPlaceFund, BoPlaceProduct } from '../../models/bo-place';
import type { BoPlaceReplyProduct } from '../../models/bo-reply';
import { BoFundForm } from '../data/bo-fund-form';
import {
  fundValidators,
  isDirectedSchemeDisabled,
  isDirectedSchemeDisplayed,
  showContributionCards,
  suggestShares,
} from './bo-fund-entry';
import { lacksInterestChoice } from './bo-interest-choice';

const { EUR, PERCENT } = ContextUnit;

const fund = (fields: Partial<BoPlaceFund> = {}): BoPlaceFund => ({
  investmentId: 'f',
  byFcp: createFundByFcp({ id: 7, title: 'Fund' }),
  isDirectedScheme: false,
  interestDistribution: [],
  ...fields,
});
/**
 * Without a `shareValue` there is no piece price, so whole shares are not demanded, while the
 * ceiling of 1000 euros still applies.
 */
const shares = (shareValue?: number): BoPlaceFund =>
  fund({ shareHolding: true, allocationInShares: true, shareValue, shareHoldingMaxValue: 1000 });
/**
 * Two funds by default, because a generational scheme is disabled only where the plan offers more
 * than one.
 */
const plan = (fields: Partial<BoPlaceProduct> = {}): BoPlaceProduct => ({
  id: 'p',
  productCode: 'PEE',
  title: 'PEE',
  funds: [fund(), fund({ investmentId: 'g' })],
  charities: [],
  shareHolding: false,
  unit: EUR,
  ...fields,
});
const entry = (fields: Partial<BoPlaceReplyProduct> = {}): BoPlaceReplyProduct => ({
  id: 'p',
  unit: EUR,
  funds: [{ investmentId: 'f', amount: 100.1 }],
  charities: [],
  ...fields,
});

describe('the field of a fund', () => {
  // 20 percent of these 5000 euros is worth 1000, just the ceiling of `shares`; 21 percent is
  // worth 1050.
  const invested = { netPlacementAmount: 5000, placementRate: 100 };

  // In euros the piece price replaces the digit check: 61.2 is 3 shares at 20.4, and 1012.5 is 81
  // whole shares at 12.5, so it fails on the ceiling alone.
  it.each([
    ['whole shares', shares(20.4), 61.2, EUR, invested, []],
    ['a broken share', shares(20.4), 50, EUR, invested, ['shareHolding']],
    ['shares above the ceiling', shares(12.5), 1012.5, EUR, invested, ['shareHoldingMax']],
    ['any amount before the price is fixed', shares(), 50, EUR, invested, []],
    ['a percent worth the ceiling, and no whole count', shares(20.4), 20, PERCENT, invested, []],
    ['a percent worth more', shares(20.4), 21, PERCENT, invested, ['shareHoldingMax']],
    ['a percent of unknown worth', shares(20.4), 60, PERCENT, { placementRate: 60 }, []],
    ['half a percent', fund(), 12.5, PERCENT, invested, ['noDecimalValidator']],
    ['a negative percent', fund(), -1, PERCENT, invested, ['min']],
  ])('judges %s', (_, line, value, unit, amount, errors) => {
    const control = new FormControl(value, fundValidators(line, unit, amount));
    expect(Object.keys(control.errors ?? {})).toEqual(errors);
  });

  // At 12.345 whole cents need lots of 2 shares, 24.69 each: 37.04 is 1.5002 lots, rounded to 2,
  // hence 4 shares for 49.38. An entry of 1 is raised to one lot, 5000 is cut to the 49 shares
  // that fit under 1000, and at 2000 a share no lot fits, so nothing is suggested.
  it.each([
    [20.4, 50, { amount: 40.8, shares: 2 }],
    [20.4, 1, { amount: 20.4, shares: 1 }],
    [20.4, 5000, { amount: 999.6, shares: 49 }],
    [20.4, 61.2, undefined],
    [12.345, 37.04, { amount: 49.38, shares: 4 }],
    [12.347, 100, { amount: 123.47, shares: 10 }],
    [2000, 100, undefined],
  ])('suggests whole cents for shares at %s near %s', (price, value, suggestion) => {
    expect(suggestShares(shares(price), value, EUR)).toEqual(suggestion);
  });
});

describe('the form of a plan', () => {
  // The 0.2 of the other plan has no field in this form, yet it counts in the total: 50.1 + 0.2 =
  // 50.3.
  const reply = { products: [entry(), entry({ id: 'other', funds: [{ investmentId: 'x', amount: 0.2 }] })] };

  it('totals the whole reply, and is unchanged once the first values are back', () => {
    const form = new BoFundForm(plan(), reply);
    // The 0 must drop `f` from the reply: `toMatchObject` also compares array lengths, so `g` has
    // to stand alone.
    form.group.setValue({ f: 0, g: 50.1 });
    expect([form.isChanged, form.totalEntered]).toEqual([true, 50.3]);
    expect(form.replyFunds).toMatchObject([{ id: 7, investmentId: 'g', amount: 50.1 }]);

    form.group.setValue({ f: 100.1, g: null });
    expect([form.isChanged, form.totalEntered]).toEqual([false, 100.3]);
  });

  it('starts empty in another unit', () => {
    expect(new BoFundForm(plan({ unit: PERCENT }), reply).group.value).toEqual({ f: null, g: null });
  });

  // An insurer's plan looks at `subscribed` alone. Elsewhere GRID and HORIZON stay hidden until
  // subscribed, whereas an unsubscribed generational fund is shown but disabled.
  it.each([
    ['GENERATIONAL_FUND', false, false, { isDisplayed: true, isDisabled: true }],
    ['GENERATIONAL_FUND', true, false, { isDisplayed: true, isDisabled: false }],
    ['GRID', false, false, { isDisplayed: false, isDisabled: false }],
    ['HORIZON', true, false, { isDisplayed: true, isDisabled: false }],
    ['THIRD_PARTY', false, true, { isDisplayed: false, isDisabled: false }],
  ] as const)(
    'treats a %s scheme (subscribed %s, insurer %s)',
    (subtype, subscribed, isInsurance, expected) => {
      const directedScheme = fund({ isDirectedScheme: true, subtype, subscribed });
      const product = plan({ directedScheme, isInsurance });
      expect({
        isDisplayed: isDirectedSchemeDisplayed(product, directedScheme),
        isDisabled: isDirectedSchemeDisabled(product),
      }).toEqual(expected);
    },
  );

  it('shows the contribution cards only for ceilings of its own', () => {
    const contribution = { hasShareholding: true, employerCeilingAmount: 600 };
    const product = plan({ contribution });
    const place: BoPlace = {
      id: 'o',
      profitSharingId: 'a',
      productsGroupByCode: [[product]],
      shareHolding: true,
    };
    // The same plan loses its cards as soon as the place has a contribution of its own, or a
    // second plan shares the code PEE.
    expect(showContributionCards(product, place)).toBe(true);
    expect(showContributionCards(product, { ...place, contribution })).toBe(false);
    expect(showContributionCards(product, { ...place, productsGroupByCode: [[product, plan()]] })).toBe(
      false,
    );
  });
});

it('asks for the interest mode of every plan that offers one', () => {
  const funds = [{ investmentId: 'f', amount: 10, interestDistribution: ['DISTRIBUTION'] as const }];
  const chosen = entry({ funds, selectedInterestDistribution: 'DISTRIBUTION' });
  // The first entry offers no mode and so needs no choice; below, one plan's choice does not cover
  // another plan.
  expect(lacksInterestChoice({ products: [entry(), chosen] })).toBe(false);
  expect(lacksInterestChoice({ products: [chosen, entry({ id: 'second', funds })] })).toBe(true);
});
