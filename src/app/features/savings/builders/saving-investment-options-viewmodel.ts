import { Injectable } from '@angular/core';
import { ProductHelper } from '@widgets/savings/product-helper';
import type { AdhesionFundVm, ProductVm, SavingsInvestmentOptionVm } from '../models/savings';
import { adhesionFundIdOf, heldOptionsOf, isDirectedScheme, List, Maybe } from './plans';

/** Finds the directed schemes of plans, and the plan and the funds of a scheme. */
@Injectable({ providedIn: 'root' })
export class SavingInvestmentOptionsViewmodel {
  /** A scheme comes once for each compartment that holds it. */
  getDirectedSchemesFromProduct(product: Maybe<ProductVm>): SavingsInvestmentOptionVm[] {
    return heldOptionsOf(product).filter(isDirectedScheme);
  }

  /** The scheme "123-45-9" belongs to the plan "123-45". */
  getProductIdFromDirectedSchemeId(directedSchemeId: string): string {
    return directedSchemeId.split('-', 2).join('-');
  }

  fillMapProductsAndDirectedSchemeList(products: List<ProductVm>): {
    mapProduct: Map<string, ProductVm>;
    ds: SavingsInvestmentOptionVm[];
  } {
    const plans = products ?? [];
    return {
      mapProduct: new Map(plans.map((plan) => [plan.id, plan])),
      ds: plans.flatMap((plan) => this.getDirectedSchemesFromProduct(plan)),
    };
  }

  getAdhesionFundIds(funds: List<Pick<AdhesionFundVm, 'id'>>): number[] {
    return (funds ?? []).map(adhesionFundIdOf).filter((id) => id !== ProductHelper.BCA_ID);
  }
}
