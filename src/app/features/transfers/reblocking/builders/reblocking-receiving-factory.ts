/*
 * Builds the plans and funds that can receive reblocked savings, and the question to the API about
 * the employer's contribution. Records are merged by plan id, turned into products with their
 * options, then grouped by product code. Once figures are typed, the same groups serve to build
 * the contribution request, and a simulation that sets ceilings by product can be written back
 * onto them. The groups passed in are not changed: new ones are returned where something differs.
 * Directed schemes take a path of their own for their messages and for being hidden.
 */
import { inject, Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { ItemsList } from '@core/models/common';
import { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { EmployerContributionComputation, EmployerContributionRequest } from '@core/models/payment';
import { ContributionSimulationProductCode } from '@core/models/payment-values';
import type { RelockableReceivingOption } from '@core/models/transfer';
import { InvestmentOptionType } from '@core/models/transfer-values';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { Texts } from '@design-system/formatters/texts';
import { createFundByFcp, type FundByFcp } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { isHiddenScheme } from '@widgets/savings/receiving-plan';
import { listOf } from '../../builders/list-of';
import { buildDirectedSchemeInterrogationProduct } from '../../builders/receiving-schemes';
import { titleOf } from '../../builders/transfer-shares';
import {
  type ContributionCeiling,
  REBLOCKING_ORIGIN,
  type ReblockingReceivingOptionVM,
  type ReceivingGroups,
} from '../models/reblocking';
import { createReceivingProduct, groupByCode, placedIn } from './reblocking-products';

type ProductRecord = RelockableReceivingOption['receivingInvestmentProduct'];
type OptionRecord = RelockableReceivingOption['receivingInvestmentOption'];

/** Only another period is worth a line under the fund's name. */
const USUAL_BLOCKING_YEARS = 5;

/**
 * False covers several cases: a code that is not a key of the enum, no eligible products, or a
 * ceiling that is not yet reached. A product without a code falls back to the default and is
 * looked up like the others.
 */
export const ceilingOf = (
  { eligibleProducts }: EmployerContributionComputation,
  code = '',
): ContributionCeiling => ({
  maxReached:
    code in ContributionSimulationProductCode &&
    !!eligibleProducts?.some((product) => product.code === code && product.ceilingReachedBeforeSimulation),
});

/** The plans and funds that reblocked savings can go to. */
@Injectable({ providedIn: 'root' })
export class ReblockingReceivingFactory {
  private readonly inSentence = inject(InSentencePipe);
  private readonly texts = inject(Texts);

  buildReceivingProductVMList({ items }: ItemsList<RelockableReceivingOption>): ReceivingGroups {
    // Unlike the issuing side, this grouping gives a Map, so plans keep the order in which they
    // were received even when their ids are whole numbers.
    const byProduct = ObjectUtils.groupBy(listOf(items), (item) => item.receivingInvestmentProduct.id);
    const products = Array.from(byProduct.values(), (group) => {
      const options = group.map((item) => item.receivingInvestmentOption);
      // A group exists because a record made it, so its first item is there; that item supplies
      // the fields of the plan.
      return this.buildProduct(group[0].receivingInvestmentProduct, options);
    });
    return groupByCode(products);
  }

  aggregateReceivingProductVMListWithEmployerContribution(
    simulation: EmployerContributionComputation | null,
    groups: ReceivingGroups,
  ): ReceivingGroups {
    // Other kinds of ceiling, or no simulation, give back the same groups, without any ceiling on
    // the products.
    if (simulation?.ceilingType !== 'PRODUCT_CONTRIBUTION') return groups;
    // A plain spread is enough here: neither the options nor the tax fields change, so the fields
    // derived from them still hold.
    return groups.map((group) =>
      group.map((product) => ({
        ...product,
        globalEmployerContribution: ceilingOf(simulation, product.code),
      })),
    );
  }

  /** One euro a line: the answer only tells whether these funds draw a contribution at all. */
  buildPostComputedEmployerContributionSimulation(
    groups: ReceivingGroups,
    mutualCeiling: ContributionCeiling | null,
  ): EmployerContributionRequest | null {
    const placed = placedIn(groups);
    // A mutual ceiling counts by being there, even when it is reached. Without one, a ceiling on
    // any plan is enough, including a plan that takes no money.
    const hasContribution = mutualCeiling ?? groups.flat().some((one) => one.globalEmployerContribution);
    if (!placed.length || !hasContribution) return null;
    // The typed figures decide which lines are sent, not their amounts: two funds with 40 and 300
    // are both sent with 1 euro.
    return {
      origin: REBLOCKING_ORIGIN,
      products: placed.map(({ id, options }) => ({
        id,
        investmentOptions: options.map((option) => ({
          id: option.id,
          amount: AmountHelper.initAmount('EUR', 1),
        })),
      })),
    };
  }

  private buildProduct(product: ProductRecord, options: readonly OptionRecord[]) {
    const { id, family, displayableCode, frenchTaxFreeOpportunity: tax, blockingPeriod } = product;
    // The spread comes first so that the plan's own fields win over it. Tax types count only when
    // the status is set; otherwise the list is empty and createReceivingProduct sees no question
    // to ask.
    return createReceivingProduct({
      ...buildDirectedSchemeInterrogationProduct(options),
      id,
      family,
      displayableCode,
      code: product.productCode,
      label: product.displayableLabel,
      title: titleOf(product),
      frenchTaxFreeOpportunityTypes: (tax?.status ? tax.types : undefined) ?? [],
      blockingPeriodRetirement: blockingPeriod?.retirement,
      blockingPeriodYears: blockingPeriod?.years,
      options: options.map((option) => this.buildReblockingReceivingInvestmentOptionVM(product, option)),
    });
  }

  private buildReblockingReceivingInvestmentOptionVM(
    product: ProductRecord,
    option: OptionRecord,
  ): ReblockingReceivingOptionVM {
    const { id, employerContribution, type, subtype } = option;
    // For a fund that is not a directed scheme the spread is false and adds nothing, so the scheme
    // fields are absent. The value starts at 0, and withValues or withFiguresOf puts figures in
    // later.
    return {
      ...(type === InvestmentOptionType.DIRECTED_SCHEME &&
        this.buildDirectedSchemeReblockingReceivingInvestmentOptionVM(product, option)),
      id,
      employerContribution,
      type,
      subtype,
      shareHolding: !!option.specificities?.includes('SHAREHOLDING'),
      fundDetail: this.buildFundDetailInterogationOption(product, option),
      value: 0,
    };
  }

  private buildFundDetailInterogationOption(product: ProductRecord, option: OptionRecord): FundByFcp {
    const { availability, blockingPeriod: lock, minimumInvestmentPeriod: period } = option;
    const { percentagePerformance1year, percentagePerformance3years, percentagePerformance5years } = option;
    // A lock until retirement has no number of years worth telling, so its years are ignored: 8
    // years give a subtitle, 8 years with retirement set do not.
    const years = lock?.retirement ? undefined : lock?.years;
    // A missing fund id, amount or gain becomes 0, while a missing risk level or period stays
    // undefined.
    return createFundByFcp({
      id: option.fundId ?? 0,
      title: option.label,
      subTitle:
        years && years !== USUAL_BLOCKING_YEARS
          ? this.texts.get('component.investment.reblocking.receiving.blocking-period-detail', {
              product: product.productCode,
              years,
            })
          : null,
      amount: option.savingAmount?.value ?? 0,
      gainOrLoss: option.gainsOrLossesAmount?.value ?? 0,
      assetsClass: option.assetClass && AssetClass[option.assetClass],
      levelOfRisk: option.levelOfRisk,
      subscribed: option.subscribed,
      minimumInvestmentPeriod: period?.value,
      periodUnit: period && InvestmentPeriodUnit[period.unit],
      // Null is "at retirement"; a date that the API leaves empty is unknown.
      availabilityDate: availability?.type === 'RETIREMENT' ? null : (availability?.date ?? undefined),
      performances: { percentagePerformance1year, percentagePerformance3years, percentagePerformance5years },
    });
  }

  private buildDirectedSchemeReblockingReceivingInvestmentOptionVM(
    product: ProductRecord,
    option: OptionRecord,
  ) {
    // The subtype HORIZON takes precedence over horizonType and is labelled as a project. For
    // other schemes the type decides: RETIREMENT leads to the retirement date label.
    const horizon = option.subtype === 'HORIZON' ? 'PROJECT' : option.horizonType;
    const dateKey =
      DirectedSchemeHelper.getRetirementDateLabelKey(horizon, true) ??
      // A profiled scheme has no date of its own.
      'component.directed-scheme.horizon-date';
    // Both messages below share these values, escaped before they are put into the texts. An empty
    // displayable code also falls back to the product code, which ?? would not do.
    const params = escapeHtml({
      productCode: product.displayableCode || product.productCode,
      dateLabel: this.inSentence.transform(this.texts.get(dateKey)),
    });
    // A message means that the scheme is closed, and null that it is open: withFiguresOf relies on
    // this to reset the figure of a closed line to 0. An undefined subscribed counts as not
    // subscribed.
    return {
      directedSchemeId: option.directedSchemeId,
      directedSchemeDisabledMessage: option.subscribed
        ? null
        : this.texts.get('component.directed-scheme.disabled-reason', params),
      directedSchemeHide: isHiddenScheme(option),
      directedSchemeLabel: this.texts.get('component.directed-scheme.explanation-product', params),
    };
  }
}
