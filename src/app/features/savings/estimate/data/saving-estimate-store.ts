/*
 * Keeps the built items for the whole app, so that the item page can read what a list has stored.
 */
import { Injectable } from '@angular/core';
import { ObservableStore } from '@core/store/observable-store';
import type { SavingEstimateItem } from '../models/saving-estimate';

export interface SavingEstimateState {
  /**
   * Unset until the first estimate is built.
   */
  items?: SavingEstimateItem[];
}

@Injectable({ providedIn: 'root' })
export class SavingEstimateStore extends ObservableStore<SavingEstimateState> {
  constructor() {
    super({});
  }

  setSavingEstimateItems(items: SavingEstimateItem[]): void {
    this.setState({ items });
  }
}
