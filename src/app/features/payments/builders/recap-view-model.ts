import { inject, Injectable } from '@angular/core';
import type { CreateVoluntaryInvestmentDemand, DemandProduct } from '../models/investment-demand';
import { PaymentTexts } from './payment-texts';

@Injectable({ providedIn: 'root' })
export class RecapViewModel {
  private readonly texts = inject(PaymentTexts);

  /** In the catalogue's order; plans that it lacks come first. */
  orderAndGroupProducts(
    catalogue: readonly { id: string }[],
    products: readonly DemandProduct[],
  ): DemandProduct[] {
    const positionOf = (product: DemandProduct) => catalogue.findIndex(({ id }) => id === product.id);
    return [...products].sort((a, b) => positionOf(a) - positionOf(b));
  }

  buildWithdrawalDaysLabels({ products }: CreateVoluntaryInvestmentDemand): string[] {
    return this.texts.withdrawalDays(products);
  }
}
