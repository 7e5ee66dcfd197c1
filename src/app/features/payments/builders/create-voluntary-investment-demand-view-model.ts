import { Injectable } from '@angular/core';
import { type CreateVoluntaryInvestmentDemand, toDemandOption } from '../models/investment-demand';
import type { RecurringInvestmentVm } from '../models/recurring-investment';

@Injectable({ providedIn: 'root' })
export class CreateVoluntaryInvestmentDemandViewModel {
  /**
   * A copy to change: the list of recurring payments keeps showing what is saved. Lines without an amount, and plans
   * without lines, stay out: the API would refuse them with every change.
   */
  buildCreateVoluntaryInvestmentDemand({
    id,
    originalPeriodicity,
    products,
  }: RecurringInvestmentVm): CreateVoluntaryInvestmentDemand {
    return {
      id,
      periodicity: originalPeriodicity,
      products: products
        .map((product) => ({
          ...product,
          investmentOptions: product.investmentOptions.filter(({ amount }) => amount > 0).map(toDemandOption),
        }))
        .filter(({ investmentOptions }) => investmentOptions.length > 0),
      taxFreeOpportunity:
        products.find(({ taxFreeType }) => taxFreeType.status)?.taxFreeType.types[0] ?? null,
    };
  }
}
