/*
 * Turns the savings and their plans into the data of a ring chart with captions. A total of
 * exactly 0 gives captions without slices and a filler; any other total gives slices, sorted and
 * then merged by label. Both ways take the colours by position, so the order of the entries
 * decides which colour each one gets.
 */
import { inject, Injectable } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { ProductsItemVm, ProductsVm } from '@features/savings/public';
import type { DonutData } from '@widgets/charts/donut-model';
import type { DashboardDonutOverview } from '../models/dashboard-cards';

const totalOf = ({ amounts }: ProductsItemVm): number => amounts?.total?.value ?? 0;
/**
 * This label is also what plans are merged by. The || lets an empty displayableCode fall back to
 * the code, which ?? would not do.
 */
const labelOf = ({ onlyBCA, displayableCode, code }: ProductsItemVm): string =>
  onlyBCA ? 'component.saving-evolution.dashboard-donut.labels.BCA' : displayableCode || code;

/** The savings by plan, as a ring. */
@Injectable({ providedIn: 'root' })
export class DashboardDonutViewModel {
  private readonly styles = inject(StyleProvider);

  /**
   * The date is that of the first item as received, before any sorting, and is undefined for an
   * empty list.
   */
  buildDashboardDonutFromProducts({ amounts, items }: ProductsVm): DashboardDonutOverview {
    return {
      amount: amounts.total.value,
      gainsOrLossAmount: amounts.gainsOrLosses.value,
      validityDate: items[0]?.date,
      hasInsurerProducts: items.some(({ isInsuranceProduct }) => isInsuranceProduct),
      donut: {
        datas: amounts.total.value === 0 ? this.buildEmpty(items) : this.buildSlices(items),
        width: 146,
        widthTablet: 130,
        widthMobile: 130,
        innerSizePercent: 85,
        donutCaptionsPosition: 'RIGHT',
        captionMargin: '12.5px',
      },
    };
  }

  private buildSlices(items: readonly ProductsItemVm[]): DonutData[] {
    // The filter makes a new array, so sorting leaves the caller's list alone. Plans of 0 are kept
    // and negative ones dropped. Sorting compares single plans, before those with the same label
    // are added up.
    const held = items.filter((item) => totalOf(item) >= 0).sort((a, b) => totalOf(b) - totalOf(a));
    return this.coloured(
      Array.from(ObjectUtils.groupBy(held, labelOf), ([libelle, plans]) => ({
        libelle,
        amount: AmountHelper.sum(plans.map(totalOf)),
      })),
    );
  }

  /** A filler draws the ring, as slices of nothing would not. */
  private buildEmpty(items: readonly ProductsItemVm[]): DonutData[] {
    const labels = [...new Set(items.map(labelOf))];
    return [
      ...this.coloured(labels.map((libelle) => ({ libelle, amount: 0, showInDonut: false }))),
      { amount: 100, showInCaptions: false, color: this.styles.blockedDonutColors[4] },
    ];
  }

  /**
   * Colours start over when there are fewer of them than entries: with 4 colours, the fifth entry
   * takes the first again.
   */
  private coloured(datas: readonly DonutData[]): DonutData[] {
    const colours = this.styles.getDonutColors(datas.length);
    return datas.map((data, index) => ({ ...data, color: colours[index % colours.length] }));
  }
}
