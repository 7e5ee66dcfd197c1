/*
 * Shapes a simulated employer contribution for display, with a total that agrees with the amounts
 * listed. The status picks the path: nothing, one mutual amount, or amounts matched to the
 * catalogue's plans by code. Amounts whose code is not in the catalogue appear neither in the list
 * nor in the total.
 */
import { inject, Injectable } from '@angular/core';
import { uniqBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { EmployerContributionSimulation, InvestmentProductList } from '@core/models/payment';
import { Texts } from '@design-system/formatters/texts';
import type { EmployerContributionSimulationVm } from '../models/employer-contribution';

/** What the employer would add to the payment being built, by plan and in all. */
@Injectable({ providedIn: 'root' })
export class GlobalSimulationViewModel {
  private readonly texts = inject(Texts);

  buildEmployerContributionSimulation(
    simulation: EmployerContributionSimulation | null,
    { items }: InvestmentProductList,
  ): EmployerContributionSimulationVm | null {
    if (!simulation) return null;
    const { status, mutualContributionAmount, simulationProductFamilies } = simulation;
    // This result has a total but no tooltip.
    if (status === 'NO_CONTRIBUTION') return { status, totalAmount: 0 };

    const tooltipData = {
      title: this.texts.get('component.employer-contribution.employer-contribution-tooltip-title'),
      content: this.texts.get('component.employer-contribution.employer-contribution-tooltip'),
    };
    if (status === 'MUTUAL_CONTRIBUTION') {
      const amountValue = mutualContributionAmount?.value ?? 0;
      return { status, tooltipData, mutualContributionSimulation: { amountValue }, totalAmount: amountValue };
    }
    // The catalogue can hold several plans with one code. Without uniqBy, two PEE entries and a
    // PEE amount of 100 would make a total of 200.
    const productContributionList = uniqBy(items, ({ code }) => code).flatMap(
      ({ code: productCode, displayableCode }) => {
        const { value } = simulationProductFamilies?.find(({ code }) => code === productCode)?.amount ?? {};
        // The type test keeps an amount of 0 as a line; a truthiness test would drop it along with
        // the missing ones.
        return typeof value === 'number'
          ? [{ productCode, shownCode: displayableCode || productCode, amountValue: value }]
          : [];
      },
    );
    return {
      status,
      tooltipData,
      productContributionSimulation: { productContributionList },
      totalAmount: AmountHelper.sum(productContributionList.map(({ amountValue }) => amountValue)),
    };
  }
}
