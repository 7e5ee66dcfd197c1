/*
 * Entry point for turning fund and product records into what the screens show. Separate builders
 * make the lines, the donuts and the chart columns, while this class adds the grouping, the
 * merging of scheme holdings and the option cards. For the fund page, products first go through
 * transformProductsToProducVmModel, then buildComposition makes lines per filter and derives
 * charts and cards from them. It keeps no state between calls, and lists that are null or
 * undefined count as empty.
 */
import { inject, Injectable } from '@angular/core';
import { isNil, uniq } from 'es-toolkit';
import { Observable, of } from 'rxjs';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { ContextUnit } from '@core/models/context-unit';
import type { ProfitSharingInvestmentOption } from '@core/models/profit-sharing';
import type { AvailableProduct } from '@core/models/saving';
import type { DonutModel } from '@widgets/charts/donut-model';
import { ProductHelper } from '@widgets/savings/product-helper';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type { FundAlertOptionVm, FundAlertVm } from '../alerts/models/fund-alert';
import { performanceValuesOf } from '../lines/models/performance-period';
import { EsgAllocationFactory } from '../models/esg-allocation';
import { createFundByFcp, FundByAssetsClass, FundByFcp } from '../models/fund-by-fcp';
import {
  alertActionOf,
  AssetsClass,
  FundInvestmentOptionVm,
  InvestmentOptionAlertAction,
} from '../models/fund-investment-option';
import type { AvailableProductVm, FundGroupKey, FundSynthesisDetailData } from '../models/fund-synthesis';
import type { PositionFund, SavedPosition, SchemePosition } from '../models/saved-position';
import { FundDonutBuilder } from './fund-donut-builder';
import { FundLineBuilder, PaymentOption, PaymentProduct, ProfitSharingPlan } from './fund-line-builder';
import { FundSynthesisViewModel } from './fund-synthesis-view-model';
import { FundTexts } from './fund-texts';

type List<T> = readonly T[] | null | undefined;
/**
 * Only the fields that grouping by class reads, so positions and scheme holdings can be passed
 * alike.
 */
type ClassifiedFund = Pick<PositionFund, 'fundId' | 'assetClass' | 'amount'>;

const HORIZON_TYPES = { YEAR: 'year', MONTH: 'month', DAY: 'day' } as const;

/** Turns the API's fund records into lines, asset-class groups, donuts, option cards and the fund page's data. */
@Injectable({ providedIn: 'root' })
export class FundViewModel {
  private readonly lines = inject(FundLineBuilder);
  private readonly donuts = inject(FundDonutBuilder);
  private readonly synthesis = inject(FundSynthesisViewModel);
  private readonly texts = inject(FundTexts);

  buildFundsByFcp(positions: List<SavedPosition>): FundByFcp[] {
    return this.lines.fromSavings(positions ?? []);
  }

  buildFundsByFcpForSynthesis(
    products: List<AvailableProductVm>,
    options: List<FundAlertOptionVm>,
    alerts: List<FundAlertVm>,
  ): FundByFcp[] {
    return this.lines.fromAvailableProducts(products ?? [], options ?? [], alerts ?? []);
  }

  /**
   * The overloads let a caller with a known option use the line without a null check.
   */
  buildFundsByFcpForBo(option: ProfitSharingInvestmentOption, product: ProfitSharingPlan): FundByFcp;
  buildFundsByFcpForBo(option: null | undefined, product: ProfitSharingPlan): null;
  buildFundsByFcpForBo(
    option: ProfitSharingInvestmentOption | null | undefined,
    product: ProfitSharingPlan,
  ): FundByFcp | null {
    return option ? this.lines.fromProfitSharing(option, product) : null;
  }

  buildFundByFcpForInvestments(option: PaymentOption, product?: PaymentProduct | null): FundByFcp {
    return this.lines.fromPayment(option, product);
  }

  /**
   * Funds without a class form a group of their own, with assetsClass undefined. A fund held twice
   * lists its id once but counts both amounts, and one without an id counts in the amount only.
   */
  buildFundsByAssetsClass(funds: List<ClassifiedFund>): FundByAssetsClass[] {
    return Array.from(
      ObjectUtils.groupBy(funds ?? [], (fund) => fund.assetClass),
      ([assetsClass, group]) => ({
        assetsClass,
        fundIds: uniq(group.flatMap(({ fundId }) => fundId ?? [])),
        amount: AmountHelper.sum(group.map(({ amount }) => amount?.value)),
      }),
    );
  }

  /** With what is held through directed schemes. */
  buildFundsByFcpDistribution(positions: List<SavedPosition>, schemes: List<SchemePosition>): FundByFcp[] {
    // Scheme ids may be strings, and they are parsed so that they equal the numeric ids of the
    // direct lines when merged. A missing amount or number of units becomes 0, but a missing gain
    // stays null so that it is not shown as a gain of 0.
    const adhesions = adhesionFundsOf(schemes).map((fund) =>
      createFundByFcp({
        id: parseInt(String(fund.id), 10),
        title: fund.label,
        amount: fund.amount?.value ?? 0,
        shares: fund.units ?? 0,
        gainOrLoss: fund.gainsOrLossesAmount?.value ?? null,
      }),
    );
    // Direct lines go first because mergeHoldings keeps the fields of the first line of each id,
    // and the lines from schemes have little more than a title.
    return mergeHoldings([...this.buildFundsByFcp(positions), ...adhesions]);
  }

  buildFundsByAssetsClassDistribution(
    funds: List<ClassifiedFund>,
    schemes: List<SchemePosition>,
  ): FundByAssetsClass[] {
    // The fund id is left out, so these holdings raise the amount of their class without appearing
    // in its fundIds.
    const adhesions = adhesionFundsOf(schemes).map(({ assetClass, amount }) => ({ assetClass, amount }));
    return this.buildFundsByAssetsClass([...(funds ?? []), ...adhesions]);
  }

  buildDonutDatasByFcp(funds: List<FundByFcp>): DonutModel {
    return this.donuts.byFund(funds ?? []);
  }

  buildDonutDatasByAssetsClass(groups: List<FundByAssetsClass>): DonutModel {
    return this.donuts.byAssetsClass(groups ?? []);
  }

  /**
   * Keyed by fund id, so if two lines share an id the later one replaces the earlier. Pass lines
   * that are already merged.
   */
  buildInvestmentOptions(funds: List<FundByFcp>): Map<number, FundInvestmentOptionVm> {
    return new Map((funds ?? []).map((fund) => [fund.id, this.buildInvestmentOption(fund)]));
  }

  buildInvestmentOptionAlertAction(
    option: FundAlertOptionVm | null | undefined,
  ): InvestmentOptionAlertAction | null {
    return alertActionOf(option);
  }

  transformProductsToProducVmModel(products: List<AvailableProduct>): AvailableProductVm[] {
    return (products ?? []).map((product) => {
      const { bca } = product;
      // The blocked current account is put in as a fund, ahead of the real ones, so that it passes
      // through the same steps. Its label is a translation key, resolved when the option card is
      // built.
      const account = bca && {
        id: ProductHelper.BCA_ID,
        label: 'component.saving-detail.compte-courant-bloque',
        investmentOpened: bca.investmentOpened,
        savingAmount: bca.amount,
      };
      // Copies the product rather than changing the caller's, and gives it a funds list even when
      // it had none, which withOpenFundsOnly relies on.
      return { ...product, funds: [...(account ? [account] : []), ...(product.funds ?? [])] };
    });
  }

  buildComposition(
    products: readonly AvailableProductVm[],
    options: List<FundAlertOptionVm>,
    alerts: List<FundAlertVm>,
  ): Observable<FundSynthesisDetailData> {
    // Lines are built anew for each group of products, because the same fund has a different
    // amount under each filter: with 1 and 2 in one plan and 4 in another, it shows 3, 4 and 7 in
    // all.
    const linesOf = (group: readonly AvailableProductVm[]) =>
      this.buildFundsByFcpForSynthesis(group, options, alerts);
    // The filter objects themselves are the map keys. A lookup works only with the same object,
    // taken from productFilters or selectedProduct, and not with a copy that has the same key
    // text.
    const all = { key: 'all', label: this.texts.get('component.saving.composition.all-products') };
    const investment = { key: 'investment', label: this.texts.get('component.fund.investment-funds-filter') };
    const allLines = linesOf(products);
    // Plans with the same label and convention number share one filter, and a group without any
    // line is dropped.
    const productGroups = Array.from(
      ObjectUtils.groupBy(products, productKeyOf),
      ([key, group]) => [{ key, label: productLabelOf(group[0]) }, linesOf(group)] as const,
    ).filter(([, lines]) => lines.length);

    const composition = new Map<FundGroupKey, FundByFcp[]>();
    // Without lines there is no entry for "all", so selectedFunds is undefined. The investment
    // entry depends on products instead and may be an empty list.
    if (allLines.length) composition.set(all, allLines);
    if (products.length) composition.set(investment, linesOf(products.map(withOpenFundsOnly)));
    for (const [key, lines] of productGroups) composition.set(key, lines);

    const charts = new Map(
      Array.from(composition, ([key, lines]) => [
        key,
        this.synthesis.buildFundSynthesisChartDataFunds(lines),
      ]),
    );
    // Emits once, at once, and completes. fundsByFilter is a separate map over the same arrays, so
    // removing an entry from one map leaves the other intact, but changing an array shows in both.
    return of({
      composition,
      fundsByFilter: new Map(composition),
      fundSynthesisChartDatas: charts,
      productFilters: [all, ...productGroups.map(([key]) => key), investment],
      investmentOptions: this.buildInvestmentOptions(allLines),
      selectedProduct: all,
      selectedFunds: composition.get(all),
      selectedChart: composition.size ? charts.get(all) : null,
      selectedUnit: ContextUnit.EUR,
    });
  }

  /**
   * The blocked account has the id 0, which is what makes isFund false. isKnown has to come before
   * build, which throws on an unknown code. A period of 0 still gives a horizon, while a missing
   * period or unit gives null.
   */
  private buildInvestmentOption(fund: FundByFcp): FundInvestmentOptionVm {
    const { esgAllocationCode: esgCode, minimumInvestmentPeriod: period, periodUnit, performances } = fund;
    return {
      id: fund.id,
      label: this.texts.get(fund.title),
      isFund: !!fund.id,
      amount: fund.amount,
      shares: fund.shares,
      gainOrLoss: fund.gainOrLoss,
      assetClass: fund.assetsClass ? AssetsClass[fund.assetsClass] : undefined,
      levelOfRisk: fund.levelOfRisk,
      alertAction: this.buildInvestmentOptionAlertAction(fund.fundAlertOption),
      esgAllocation: EsgAllocationFactory.isKnown(esgCode) ? EsgAllocationFactory.build(esgCode) : null,
      performances: performanceValuesOf(performances),
      horizon: isNil(period) || !periodUnit ? null : { amount: period, type: HORIZON_TYPES[periodUnit] },
    };
  }
}

const adhesionFundsOf = (schemes: List<SchemePosition>) =>
  (schemes ?? []).flatMap(({ adhesionFundList }) => adhesionFundList ?? []);

/** Keeps the first line of each id, with the amounts, units and gains of all. */
const mergeHoldings = (lines: readonly FundByFcp[]): FundByFcp[] =>
  Array.from(ObjectUtils.groupBy(lines, ({ id }) => id).values(), (group) => {
    // Gains are null only if no line has one: null and null stay null, while 1 and -3 give -2.
    const gains = group.map(({ gainOrLoss }) => gainOrLoss);
    return {
      ...group[0],
      amount: AmountHelper.sum(group.map(({ amount }) => amount)),
      shares: AmountHelper.sum(group.map(({ shares }) => shares)),
      gainOrLoss: gains.every(isNil) ? null : AmountHelper.sum(gains),
    };
  });

const productLabelOf = ({ displayableProductCode, displayableProductLabel }: AvailableProductVm): string =>
  ProductLabelHelper.formatProductTitle(undefined, displayableProductCode, displayableProductLabel);

/**
 * The number keeps two conventions of the same plan apart, as "PEE - Plan - 1" and "PEE - Plan -
 * 2". Without one, the label alone is the key.
 */
const productKeyOf = (product: AvailableProductVm): string =>
  isNil(product.conventionNumber)
    ? productLabelOf(product)
    : `${productLabelOf(product)} - ${product.conventionNumber}`;

/**
 * Works on a copy, since the same products also feed the unfiltered lines. A fund whose
 * investmentOpened is missing counts as closed.
 */
const withOpenFundsOnly = (product: AvailableProductVm): AvailableProductVm => ({
  ...product,
  funds: product.funds.filter(({ investmentOpened }) => investmentOpened),
});
