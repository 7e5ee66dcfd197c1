/*
 * Builds the chart data of a profit-sharing advice: one bar per asset class and one entry per
 * advised fund. Funds come from the order whose product is the project's; without such an order
 * the list is empty. Colours follow the class code for classes but the sorted position for funds.
 */
import type { Advice, AdvisedFund } from '@core/models/advice';
import { RepartitionBarColor } from '@widgets/charts/repartition-bar';
import { uniqBy } from 'es-toolkit/array';
import { AdviceChartColor, type ProfitSharingAdviceView } from '../models/advice';
import { toPercent } from './to-percent';

/**
 * A map answers undefined for an unknown code, so the default colour applies even to a code that
 * is also the name of an inherited object property.
 */
const CLASS_COLORS = new Map<string, string>(Object.entries(RepartitionBarColor));

/** Fund ids are numbers written as texts: "9" comes before "12". */
const byRateThenId = (a: AdvisedFund, b: AdvisedFund): number =>
  b.rate - a.rate || (a.fund?.fundId ?? '').localeCompare(b.fund?.fundId ?? '', 'en', { numeric: true });

export class ProfitSharingAdviceFactory {
  static buildProfitSharingAdvice(advice: Advice): ProfitSharingAdviceView {
    // The first entry of a code wins; rates of duplicates are not added up.
    const assetsDistribution = uniqBy(advice.assetClassAllocations ?? [], ({ code }) => code).map(
      ({ code, rate }) => ({
        type: code,
        repartition: {
          ratio: toPercent(rate),
          bgColor: CLASS_COLORS.get(code) ?? RepartitionBarColor.DEFAULT,
        },
      }),
    );
    const advised = advice.advisedOrders
      ?.filter((orders) => 'product' in orders)
      .find(({ product }) => product.id === advice.project?.product?.id);
    // The options are copied before sorting, since `sort` works in place and would reorder the
    // advice passed in.
    return {
      id: advice.id,
      assetsDistribution,
      repartitionByAssetClasses: assetsDistribution.map(({ repartition }) => repartition),
      repartitionByFunds: [...(advised?.investmentOptions ?? [])]
        .sort(byRateThenId)
        .map(({ rate, fund }, position) => ({
          amount: toPercent(rate),
          libelle: fund?.label ?? '',
          color: AdviceChartColor[position] ?? RepartitionBarColor.DEFAULT,
        })),
    };
  }
}
