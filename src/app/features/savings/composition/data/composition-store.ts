import { inject, Injectable } from '@angular/core';
import { ObservableStore } from '@core/store/observable-store';
import type { ProductVm, SavingsVm } from '../../models/savings';
import { SavingCompositionViewModel } from '../builders/saving-composition-view-model';
import type { SavingCompositionMobileVm, SavingCompositionVm } from '../models/saving-composition';

export interface CompositionState {
  /** The blocked accounts first, then plan by plan, without the fund lines that hold no money. */
  compositions: SavingCompositionVm[];
  savingCompositionMobile?: SavingCompositionMobileVm;
  /** What the investments page hands to the next page. Every new build forgets it. */
  filteredProducts?: ProductVm[];
}

@Injectable({ providedIn: 'root' })
export class CompositionStore extends ObservableStore<CompositionState> {
  private readonly builder = inject(SavingCompositionViewModel);

  constructor() {
    super({ compositions: [] });
  }

  /** Builds anew at each call with a saving, so that no two pages share a composition. */
  getComposition(saving: SavingsVm | undefined): CompositionState {
    if (saving) this.setState(this.buildComposition(saving));
    return this.state;
  }

  setFilteredProducts(filteredProducts: ProductVm[]): void {
    this.patchState({ filteredProducts });
  }

  private buildComposition(saving: SavingsVm): CompositionState {
    return {
      compositions: this.builder.buildCompositions(saving),
      savingCompositionMobile: this.builder.buildSavingCompositionDetailMobile(saving.items),
    };
  }
}
