/*
 * Renders the product choice with one plan holding 20, and checks that the same amount passes or
 * fails depending on the period chosen.
 */
import { TestBed } from '@angular/core/testing';
import { render } from '@core/testing/test-app';
import { InvestmentStore } from '../../data/investment-store';
import { catalogue, paidPlan, plan, RECURRING, setUpPayments } from '../../testing/samples';
import { ProductChoice } from './product-choice';

const minimumInvestmentRules = [
  { periodicity: 'MONTHLY', amount: { value: 20 } },
  { periodicity: 'QUARTERLY', amount: { value: 60 } },
];

// Every month the minimum is 20, so 20 is just enough. Every three months it is 60, so 20 falls
// short, the step is invalid and one alert shows.
it.each([
  [1, true, 0],
  [3, false, 1],
])(
  'holds a filled plan against the minimum of a period of %d months',
  async (periodicity, isValid, alerts) => {
    setUpPayments();
    const products = catalogue(
      plan({ minimumInvestmentRules, methods: [{ type: 'RECURRING', mean: 'BANK_WITHDRAWAL' }] }),
    );
    const demand = { periodicity, products: [paidPlan('pee', { money: 20 })] };
    // The component takes the method and the plans from the store but the demand from its input,
    // so both are filled from the same objects.
    TestBed.inject(InvestmentStore).patchState({
      investmentMethod: RECURRING,
      voluntaryInvestmentProducts: products,
      createVoluntaryInvestmentDemand: demand,
    });
    const { fixture, element } = await render(ProductChoice, {
      investmentAdditionalInformation: products.additionalInformation,
      createVoluntaryInvestmentDemand: demand,
    });
    expect(fixture.componentInstance.isInvestmentValid()).toBe(isValid);
    expect(element.querySelectorAll('app-alert')).toHaveLength(alerts);
  },
);
