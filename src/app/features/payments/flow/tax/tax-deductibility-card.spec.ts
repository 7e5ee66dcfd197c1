import { TestBed } from '@angular/core/testing';
import { render } from '@core/testing/test-app';
import { InvestmentStore } from '../../data/investment-store';
import { setUpPayments } from '../../testing/samples';
import { TaxDeductibilityCard } from './tax-deductibility-card';

const BOTH = { madelin: true, standard: true, blocked: false };
const ONLY_STANDARD = {
  madelin: false,
  standard: true,
  blocked: true,
  selectedDeductibilityType: 'STANDARD',
} as const;

describe('the tax question', () => {
  it.each([
    ['is open with both types', BOTH, null, { answer: null, checked: -1, locked: false }],
    ['is settled by a single type', ONLY_STANDARD, null, { answer: 'STANDARD', checked: 0, locked: true }],
    ['keeps a saved refusal', ONLY_STANDARD, 'NONE', { answer: 'NONE', checked: 1, locked: true }],
    ['keeps a saved ceiling', BOTH, 'MADELIN_LAW', { answer: 'MADELIN_LAW', checked: 0, locked: true }],
  ] as const)('%s', async (_, taxDeductibility, taxFreeOpportunity, expected) => {
    setUpPayments();
    const { fixture, element } = await render(TaxDeductibilityCard, {
      taxDeductibility,
      createInvestmentDemand: { products: [], taxFreeOpportunity },
    });
    const radios = [...element.querySelectorAll('input')];
    expect({
      answer: TestBed.inject(InvestmentStore).state.createVoluntaryInvestmentDemand.taxFreeOpportunity,
      checked: radios.findIndex(({ checked }) => checked),
      locked: radios.every(({ disabled }) => disabled),
    }).toEqual(expected);
    expect(fixture.componentInstance.isAnswered()).toBe(expected.locked);
  });

  it('stores a refusal as a refusal', async () => {
    setUpPayments();
    const { element } = await render(TaxDeductibilityCard, { taxDeductibility: BOTH });
    element.querySelectorAll('input')[1]?.click();
    expect(TestBed.inject(InvestmentStore).state.createVoluntaryInvestmentDemand.taxFreeOpportunity).toBe(
      'NONE',
    );
  });
});
