/*
 * Renders the tax card over a prepared store and compares the stored answer with the radio buttons
 * and `isAnswered`. The table covers what the card settles by itself when it appears, the last
 * test what a click stores.
 */
import { TestBed } from '@angular/core/testing';
import type { TaxDeductibility } from '@core/models/payment-values';
import { render } from '@core/testing/test-app';
import { InvestmentStore } from '../../data/investment-store';
import { setUpPayments } from '../../testing/samples';
import { TaxDeductibilityCard } from './tax-deductibility-card';

const BOTH = { madelin: true, standard: true, blocked: false };
const settled = (selectedDeductibilityType: TaxDeductibility, madelin = false) => ({
  madelin,
  standard: true,
  blocked: true,
  selectedDeductibilityType,
});

describe('the tax question', () => {
  // `checked` is the index of the ticked radio, or -1 for none. Both deductibility types expect
  // index 0 and a refusal index 1.
  it.each([
    ['is open with both types', BOTH, { answer: null, checked: -1, locked: false }],
    ['is settled by a single type', settled('STANDARD'), { answer: 'STANDARD', checked: 0, locked: true }],
    ['keeps a saved refusal', settled('NONE'), { answer: 'NONE', checked: 1, locked: true }],
    [
      'keeps a saved ceiling',
      settled('MADELIN_LAW', true),
      { answer: 'MADELIN_LAW', checked: 0, locked: true },
    ],
  ])('%s', async (_, taxDeductibility, expected) => {
    setUpPayments();
    // What another plan has left, which was taken out again.
    const createInvestmentDemand = { products: [], taxFreeOpportunity: 'STANDARD' } as const;
    // The leftover `STANDARD` must not pass for an answer: the open question expects null, and a
    // saved refusal or ceiling has to replace it.
    const { fixture, element } = await render(TaxDeductibilityCard, {
      taxDeductibility,
      createInvestmentDemand,
    });
    const radios = [...element.querySelectorAll('input')];
    expect({
      answer: TestBed.inject(InvestmentStore).state.createVoluntaryInvestmentDemand.taxFreeOpportunity,
      checked: radios.findIndex(({ checked }) => checked),
      locked: radios.every(({ disabled }) => disabled),
    }).toEqual(expected);
    // In these rows locked and answered coincide, so one expected value serves both.
    expect(fixture.componentInstance.isAnswered()).toBe(expected.locked);
  });

  // The second radio has to store `NONE`; null would mean that the question is still open.
  it('stores a refusal as a refusal', async () => {
    setUpPayments();
    const { element } = await render(TaxDeductibilityCard, { taxDeductibility: BOTH });
    element.querySelectorAll('input')[1]?.click();
    expect(TestBed.inject(InvestmentStore).state.createVoluntaryInvestmentDemand.taxFreeOpportunity).toBe(
      'NONE',
    );
  });
});
