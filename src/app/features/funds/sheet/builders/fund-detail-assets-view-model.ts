/*
 * Turns a fund record into the asset class, risk level, holding period and performances of its
 * detail view. The candidate performances are listed in display order; `since` handles those whose
 * label needs a date, `performance` makes the entry, and both answer undefined for one that must
 * be left out.
 */
import { inject, Injectable } from '@angular/core';
import type { FundRecord } from '@core/models/fund';
import { AssetClass } from '@core/models/fund-values';
import type { UnitValue } from '@core/models/saving';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { FundTexts } from '../../builders/fund-texts';
import type { FundDetailAssets, FundDetailPerformance } from '../models/fund-detail';

@Injectable({ providedIn: 'root' })
export class FundDetailAssetsViewModel {
  private readonly texts = inject(FundTexts);
  private readonly localDate = inject(LocalDateFormatPipe);

  buildFundDetailMobile(fund: FundRecord): FundDetailAssets {
    const { assetClass, levelOfRisk, minimumInvestmentPeriod, periodUnit } = fund;
    // A class that `AssetClass` doesn't hold becomes `AUTRE`, while a missing one stays missing.
    return {
      assetsClass: assetClass && (assetClass in AssetClass ? assetClass : AssetClass.AUTRE),
      levelOfRisk,
      minimumInvestmentPeriod,
      periodUnit,
      performances: [
        this.since('last', fund.percentagePerformanceSinceLastValorization, fund.lastValue),
        this.since('date', fund.percentagePerformanceSinceBeginningOfYear, fund.value3112),
        this.performance('1y', fund.percentagePerformance1year),
        this.performance('3y', fund.percentagePerformance3years),
        this.performance('5y', fund.percentagePerformance5years),
        this.since('inception', fund.percentagePerformanceSinceInception, fund.valueAtLaunch),
      ].filter((performance) => performance !== undefined),
    };
  }

  /**
   * Without the dated value there is no date for the label, so the entry is dropped even if its
   * percentage is known.
   */
  private since(period: string, percentage?: number, value?: UnitValue): FundDetailPerformance | undefined {
    return value ? this.performance(period, percentage, this.localDate.transform(value.date)) : undefined;
  }

  private performance(period: string, percentage?: number, date?: string): FundDetailPerformance | undefined {
    // Tests the type and not truthiness: 0 is a real performance and stays, null goes.
    if (typeof percentage !== 'number') return undefined;
    const label = this.texts.get(`component.fund.perf-since-${period}`, { date });
    return { label, percentagePerformance: percentage };
  }
}
