/*
 * Checks that the distribution list prints rates with all their decimals, without rounding or
 * localising them.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { DirectedSchemeEvolutionCurrentDistributionComponent } from './directed-scheme-evolution-current-distribution-component';

// The language is French, where a number formatter would write a decimal comma; the expected
// points show that none is applied.
it('shows the rates of a distribution as they came', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language: 'fr' })] });
  const distributions = [12.3456, 87.6544].map((distributionRate) => ({
    supportLabel: '',
    distributionRate,
  }));
  const { element } = await render(DirectedSchemeEvolutionCurrentDistributionComponent, { distributions });
  const rates = Array.from(element.querySelectorAll('dd'), ({ textContent }) => textContent);
  expect(rates).toEqual(['12.3456 %', '87.6544 %']);
});
