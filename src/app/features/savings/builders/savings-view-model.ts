/*
 * Builds the savings view model by copying the additional information and handing the plans to
 * `SavingProductViewmodel`. Missing savings give an empty object and an empty list, not null.
 */
import { inject, Injectable } from '@angular/core';
import type { Savings } from '@core/models/saving';
import type { SavingsVm } from '../models/savings';
import type { Maybe } from './plans';
import { SavingProductViewmodel } from './saving-product-viewmodel';

@Injectable({ providedIn: 'root' })
export class SavingsViewModel {
  private readonly products = inject(SavingProductViewmodel);

  buildSavingsVm(saving: Maybe<Partial<Savings>>): SavingsVm {
    return {
      additionalInformation: { ...saving?.additionalInformation },
      items: this.products.buildProductVm(saving?.items),
    };
  }
}
