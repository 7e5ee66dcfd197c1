import { TestBed } from '@angular/core/testing';
import { render } from '@core/testing/test-app';
import { InvestmentStore } from '../data/investment-store';
import type { DemandProduct } from '../models/investment-demand';
import { catalogue, paidPlan, plan, setUpPayments } from '../testing/samples';
import { InvestmentEnding } from './investment-ending';
import { Recap } from './recap';

const PLAIN = paidPlan('pee', { money: 100 });
const TAX_FREE: DemandProduct = {
  ...paidPlan('per', { shares: 50 }),
  taxFreeType: { status: true, types: ['STANDARD'] },
};

beforeEach(setUpPayments);

describe('the recap', () => {
  it.each([
    ['no', [PLAIN], 'certification.tax-free'],
    ['one', [PLAIN, TAX_FREE], 'certification.standard'],
    ['every', [TAX_FREE], undefined],
  ])('words its box for a payment where %s plan is tax-free', async (_, products, label) => {
    TestBed.inject(InvestmentStore).setCreateVoluntaryInvestmentDemand({ products });
    const { fixture, element } = await render(Recap);
    expect(element.textContent.match(/certification\.[a-z-]+/)?.[0]).toBe(label);
    expect(fixture.componentInstance.certificationHasBeenChecked()).toBe(!label);
  });

  it.each([
    [['STANDARD'], 'Deducted'],
    [['STANDARD', 'MADELIN_LAW'], 'deductibility-tns.STANDARD'],
  ] as const)('words the deduction for a catalogue with %s', async (types, label) => {
    TestBed.inject(InvestmentStore).patchState({
      voluntaryInvestmentProducts: catalogue(
        plan({ taxFreeOpportunity: { status: true, types: [...types] } }),
      ),
      createVoluntaryInvestmentDemand: { products: [PLAIN, TAX_FREE], taxFreeOpportunity: 'STANDARD' },
    });
    const { element } = await render(Recap);
    const labels = [...element.querySelectorAll('h2 + p')].map(({ textContent }) => textContent);
    expect(labels).toEqual([expect.stringContaining(label)]);
  });
});

describe('the ending', () => {
  it.each([
    [null, ['page-name', 'received']],
    ['UNDER_REVIEW', ['waiting']],
    ['SAVED', ['greetings', 'greetings-succes']],
  ] as const)('after the status %s', async (status, texts) => {
    TestBed.inject(InvestmentStore).patchState({ status });
    const { element } = await render(InvestmentEnding);
    const shown = [...element.querySelectorAll('h1, p:not(:has(strong))')];
    expect(shown.map(({ textContent }) => textContent.trim().split('.').at(-1))).toEqual(texts);
  });
});
