/*
 * Prepares the products of a demand for display: puts them in catalogue order and words their
 * withdrawal days.
 */
import { inject, Injectable } from '@angular/core';
import { Texts } from '@design-system/formatters/texts';
import type { CreateVoluntaryInvestmentDemand, DemandProduct } from '../models/investment-demand';
import { describeWithdrawalDays } from './withdrawal-days';

@Injectable({ providedIn: 'root' })
export class RecapViewModel {
  private readonly texts = inject(Texts);

  /** In the catalogue's order; plans that it lacks come first. */
  orderAndGroupProducts(
    catalogue: readonly { id: string }[],
    products: readonly DemandProduct[],
  ): DemandProduct[] {
    // `findIndex` gives -1 for a missing plan: with catalogue A, B, the products B, X, A get 1,
    // -1, 0 and come out as X, A, B.
    const positionOf = (product: DemandProduct) => catalogue.findIndex(({ id }) => id === product.id);
    return [...products].sort((a, b) => positionOf(a) - positionOf(b));
  }

  buildWithdrawalDaysLabels({ products }: CreateVoluntaryInvestmentDemand): string[] {
    return describeWithdrawalDays(products, this.texts);
  }
}
