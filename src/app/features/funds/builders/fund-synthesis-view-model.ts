/*
 * Gathers fund lines into the columns of a chart, in the order in which the first fund of each
 * column comes.
 */
import { Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundSynthesisChartData } from '../models/fund-synthesis';

@Injectable({ providedIn: 'root' })
export class FundSynthesisViewModel {
  /** One column per risk and recommended period; a fund that lacks either is not charted. */
  buildFundSynthesisChartDataFunds(funds: readonly FundByFcp[] | null | undefined): FundSynthesisChartData[] {
    const columns = new Map<string, FundSynthesisChartData>();
    for (const fund of funds ?? []) {
      const { levelOfRisk, minimumInvestmentPeriod, periodUnit } = fund;
      // isNil lets a risk or a period of 0 through, which a plain truth test would drop.
      if (isNil(levelOfRisk) || isNil(minimumInvestmentPeriod) || !periodUnit) continue;
      // The unit is part of the key, so 12 MONTH and 1 YEAR make two columns.
      const key = `${levelOfRisk} ${minimumInvestmentPeriod} ${periodUnit}`;
      const column = columns.get(key) ?? {
        levelOfRisk,
        minimumInvestmentPeriod,
        periodUnit,
        fundDetails: [],
        labels: [],
      };
      column.fundDetails.push(fund);
      column.labels.push(fund.title);
      columns.set(key, column);
    }
    return [...columns.values()];
  }
}
