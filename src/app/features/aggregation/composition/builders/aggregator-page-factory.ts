/*
 * Hands the aggregator entries, which may be null or undefined, to the shared helper and returns
 * its answer unchanged; callers must be ready for undefined.
 */
import { Injectable } from '@angular/core';
import type { AggregatorEntry } from '@core/models/distribution';
import { AggregatorHelper } from '@widgets/savings/aggregator-helper';
import type { BudgetInsightAggregator } from '../models/aggregator-page-state';

@Injectable({ providedIn: 'root' })
export class AggregatorPageFactory {
  buildBudgetInsightAggregator(
    aggregators: readonly AggregatorEntry[] | null | undefined,
  ): BudgetInsightAggregator | undefined {
    return AggregatorHelper.getBudgetInsightAggregator(aggregators);
  }
}
