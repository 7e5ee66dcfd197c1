/*
 * Turns a fund's history of unit values into chart series, one per period. Items without an amount
 * or a readable date are dropped, and each remaining point goes into the shortest period that
 * holds it, so no point is drawn twice.
 */
import { Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { UnitValue } from '@core/models/saving';
import { groupBy } from 'es-toolkit';
import type { FundDetailEvolution } from '../models/fund-detail';
import { FundDateRangeHelper } from './fund-date-range-helper';
import { valueOf } from './fund-detail-value-parts-view-model';

@Injectable({ providedIn: 'root' })
export class FundDetailEvolutionViewModel {
  /**
   * No history gives undefined, an empty one gives series without points.
   */
  buildFundDetailEvolution(history: readonly UnitValue[] | undefined): FundDetailEvolution | undefined {
    if (!history) return undefined;
    const points = history
      .flatMap((item) => {
        const value = valueOf(item);
        return value === undefined ? [] : { date: DateHelper.createDate(item.date), value };
      })
      .filter(({ date }) => !Number.isNaN(date.valueOf()))
      .sort((a, b) => a.date.valueOf() - b.date.valueOf());

    const keyOf = FundDateRangeHelper.createKeyIntervalFinder();
    // Grouping keeps the sorted order within each period.
    const byKey: Partial<Record<string, typeof points>> = groupBy(points, ({ date }) => keyOf(date));
    return {
      series: Object.values(FundDateRangeHelper.instance).map((rangeKey) => ({
        rangeKey,
        points: byKey[rangeKey] ?? [],
      })),
    };
  }
}
