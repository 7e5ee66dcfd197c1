/*
 * Turns savings items into donut slices, one for each product or account manager, and works out
 * the totals shown with them. The public methods choose how an item is keyed, how it is valued and
 * which palette applies, then hand over to one shared build step that groups, sums and colours.
 * Aggregated savings are valued without the shares still being acquired, whereas the products view
 * model is taken at its given totals. Manager donuts are sorted afterwards, so sorting does not
 * affect their colours. No positive sum means no donut, and callers get null.
 */
import { inject, Injectable } from '@angular/core';
import { ContextProvider } from '@core/context/context-provider';
import { minBy, orderBy } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { AggregatedProduct, AggregatedSavings } from '@core/models/saving';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import {
  createSavingDetail,
  type ProductsItemVm,
  type ProductsVm,
  type SavingDetailModel,
} from '@features/savings/public';
import type { DonutData, DonutModel } from '@widgets/charts/donut-model';
import type {
  AggregatorDonuts,
  DashboardAggregatorDonut,
  DashboardAggregatorDonuts,
} from '../models/aggregator-donuts';

/** Data colours, the same in every theme. */
const BY_PRODUCT = [
  '#78E1FA',
  '#06A3BF',
  '#00556E',
  '#01252F',
  '#127750',
  '#4BD6A1',
  '#A7F4EB',
  '#A7DFF4',
  '#2D2D2D',
  '#5F6367',
];
const BY_ACCOUNT_MANAGER = [
  '#C68CDE',
  '#9856B4',
  '#581D74',
  '#4345BD',
  '#8B9BFE',
  '#CECAFF',
  '#E5A0C5',
  '#D85EA0',
  '#5F6367',
  '#2D2D2D',
];

type Maybe<T> = T | null | undefined;

/** Items of one key are one slice, named after the first of them. */
interface Slice {
  /**
   * Decides which items belong together. Two items with the same label but different keys stay two
   * slices.
   */
  key?: string;
  /**
   * May be absent, in which case the slice gets an empty name.
   */
  label?: string;
}

/**
 * Serves both item types, since they carry the code and its displayable form under the same names.
 */
const productOf = ({ code, displayableCode }: AggregatedProduct | ProductsItemVm): Slice => ({
  key: code,
  label: displayableCode,
});
const managerOf = ({ accountManagerCompany: manager }: AggregatedProduct): Slice => ({
  key: manager?.id,
  label: manager?.label,
});
/**
 * Here the manager is identified by its code, where the aggregated items use an id. Using the
 * other function on these items would read the wrong field.
 */
const managerByCode = ({ accountManagerCompany: manager }: ProductsItemVm): Slice => ({
  key: manager?.code,
  label: manager?.label,
});

/** Shares that are still being acquired count in the total that is received. */
const pendingSharesOf = ({ code, amounts }: AggregatedProduct): number =>
  code === 'ACTIONNARIAT_DIRECT' ? Math.max(0, amounts?.lockedIn?.value ?? 0) : 0;

/**
 * Direct shares of 100 with 30 locked count as 70, while another product with the same figures
 * counts as 100. A negative locked amount is treated as 0 and so cannot raise the value.
 */
const valueOf = (item: AggregatedProduct): number =>
  AmountHelper.sum([item.amounts?.total?.value, -pendingSharesOf(item)]);

/**
 * Takes the total as given, with nothing deducted for locked shares. An absent total counts as 0.
 */
const totalOf = ({ amounts }: ProductsItemVm): number => amounts?.total?.value ?? 0;

/** The savings held at the keeper and elsewhere, as rings. */
@Injectable({ providedIn: 'root' })
export class AggregatorDonutViewModel {
  private readonly context = inject(ContextProvider);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly texts = inject(Texts);

  /**
   * The order is part of the result: by product first, by manager second. Either donut may be null
   * while its title is still present.
   */
  buildAggregatorDonuts(savings: Maybe<AggregatedSavings>): AggregatorDonuts {
    return [
      {
        title: 'component.aggregator.donut.group-by-product-title',
        donut: this.buildAssetsGroupByProductDonut(savings),
      },
      {
        title: 'component.aggregator.donut.group-by-account-manager-title',
        donut: this.buildAssetsGroupByAccountManagerDonut(savings),
      },
    ];
  }

  buildAssetsGroupByProductDonut(
    savings: Maybe<AggregatedSavings>,
    palette: readonly string[] = BY_PRODUCT,
  ): DonutModel | null {
    return this.build(savings?.items, productOf, valueOf, palette);
  }

  buildAssetsGroupByAccountManagerDonut(
    savings: Maybe<AggregatedSavings>,
    palette: readonly string[] = BY_ACCOUNT_MANAGER,
  ): DonutModel | null {
    // Colours are already fixed when the slices are sorted. Managers B, A and C with 5, 5 and 9
    // are drawn as C, A, B, yet C keeps the third colour and B the first.
    return largestFirst(this.build(savings?.items, managerOf, valueOf, palette));
  }

  buildAssetsGroupByProductDonutFromProducts(
    products: Maybe<ProductsVm>,
    palette: readonly string[] = BY_PRODUCT,
  ): DonutModel | null {
    return this.build(products?.items, productOf, totalOf, palette);
  }

  buildAssetsGroupByAccountManagerDonutFromProducts(
    products: Maybe<ProductsVm>,
    palette: readonly string[] = BY_ACCOUNT_MANAGER,
  ): DonutModel | null {
    return largestFirst(this.build(products?.items, managerByCode, totalOf, palette));
  }

  buildDashboardAggregatorDonuts(products: Maybe<ProductsVm>, urlSaving: string): DashboardAggregatorDonuts {
    // Items without a date are dropped here, so that the search for the earliest date compares
    // real dates only. With none left the validity date is undefined.
    const dates = (products?.items ?? []).flatMap(({ date }) => (date ? [date] : []));
    // Both donuts carry the same figures, read from the overall amounts and not added up from the
    // slices. They are therefore present even when the donut itself is null.
    const withFigures = (donut: DonutModel | null): DashboardAggregatorDonut => ({
      amount: products?.amounts.total.value ?? 0,
      gainsOrLossAmount: products?.amounts.gainsOrLosses.value ?? 0,
      validityDate: minBy(dates, (date) => DateHelper.createDate(date).valueOf()),
      donut,
    });
    return {
      byProductDonut: withFigures(this.buildAssetsGroupByProductDonutFromProducts(products)),
      byAccountManagerDonut: withFigures(this.buildAssetsGroupByAccountManagerDonutFromProducts(products)),
      urlSaving,
      hasInsurerProducts: !!products?.items.some(({ isInsuranceProduct }) => isInsuranceProduct),
    };
  }

  buildAggregatedSavingDetail(savings: Maybe<AggregatedSavings>): SavingDetailModel | undefined {
    // No savings gives no detail at all, which differs from a detail with an amount of 0.
    if (!savings) return undefined;
    const { total, gainsOrLosses } = savings.additionalInformation?.amounts ?? {};
    // Starts from the overall total and subtracts the locked shares item by item: 200.3 with 30.1
    // locked becomes 170.2. A gain of null is passed on as undefined, and a gain of 0 stays 0.
    return createSavingDetail({
      aggregated: true,
      amount: AmountHelper.sum([total?.value, ...savings.items.map((item) => -pendingSharesOf(item))]),
      gainsOrLossesAmount: gainsOrLosses?.value ?? undefined,
    });
  }

  /** Coloured in the order in which the slices first appear. */
  private build<T>(
    items: readonly T[] | undefined,
    sliceOf: (item: T) => Slice,
    amountOf: (item: T) => number,
    palette: readonly string[],
  ): DonutModel | null {
    // A group exists only because some item had its key, so reading its first item below is sound.
    const groups = [...ObjectUtils.groupBy(items ?? [], (item) => sliceOf(item).key).values()];
    const datas = groups.map((group, index) =>
      this.slice(
        sliceOf(group[0]).label ?? '',
        AmountHelper.sum(group.map(amountOf)),
        palette[index % palette.length],
      ),
    );
    // The sum over all slices decides, so a slice of 0 stays beside a positive one. Direct shares
    // of 30 that are all locked add up to 0 and give null.
    if (AmountHelper.sum(datas.map(({ amount }) => amount)) <= 0) return null;
    return {
      datas,
      showCaptions: false,
      donutCaptionsPosition: 'BOTTOM',
      innerSizePercent: 87,
      width: 150,
      captionMargin: '3px',
      enableTooltip: true,
    };
  }

  /**
   * The raw name stays in the slice, and the translated, capitalised one goes into the tooltip
   * only. An empty name skips the translation and leaves the first tooltip line empty.
   */
  private slice(libelle: string, amount: number, color?: string): DonutData {
    const name = libelle && this.texts.get(libelle).toLocaleUpperCase(this.context.currentLanguage);
    // The tooltip is built as HTML, so name and amount are both escaped before they are put
    // between the tags.
    const tooltip = [name, this.contextUnit.transform(amount)]
      .map((text) => `<p class="tq5-theme-p3-bold">${escapeHtml(text)}</p>`)
      .join('');
    return {
      libelle,
      amount,
      order: amount,
      color,
      tooltip,
      amountClasses: 'tq5-theme-p2-bold tq5-component-aggregator-donut-amount',
      libelleClasses: 'tq5-theme-p2',
    };
  }
}

/**
 * Sorts a copy, leaving the donut it was given as it was, and lets null through. Equal amounts go
 * by name, which keeps the order stable whatever the input order. The class above can use this
 * constant because its methods run after the module has been evaluated.
 */
const largestFirst = (donut: DonutModel | null): DonutModel | null =>
  donut && { ...donut, datas: orderBy([...donut.datas], ['amount', 'libelle'], ['desc', 'asc']) };
