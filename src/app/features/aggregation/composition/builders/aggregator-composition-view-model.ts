/*
 * Arranges flat savings items into a tree of products, companies and funds, ready for display.
 * Items are grouped by product code, each group is summed and split by company, and each
 * investment option becomes a fund line. The source of an item then decides its links: its own
 * pages for KVO, the manager's site for BI, configured addresses for BRQ. Nothing is stored
 * between calls, but links inside the application need the id of the current employee.
 */
import { inject, Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { partition } from 'es-toolkit';
import {
  AggregatorTraceBuilder,
  AggregatorTraceCode,
  TraceProductLabel,
} from '@core/analytics/catalogue/aggregator-traces';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { StringHelper } from '@core/helpers/string-helper';
import type { AccountManagerRecord } from '@core/models/distribution';
import { AssetClass } from '@core/models/fund-values';
import type {
  AggregatedInvestmentOption,
  AggregatedProduct,
  AggregatedSavings,
  ProductAmounts,
} from '@core/models/saving';
import { Texts } from '@design-system/formatters/texts';
import { NavigationLink } from '@design-system/links/navigation-link';
import { createFundByFcp, type FundByFcp, isRiskLevel } from '@features/funds/public';
import { isWebAddress } from '../../builders/addresses';
import type {
  AggregatedAssetsCompositionByProductFamily,
  AggregatedCompanyAssetsComposition,
  AggregatedSavingProductComposition,
} from '../models/composition';
import type { DropdownMenuOptions } from '../models/dropdown-menu';
import { NavigationUrl } from '../models/navigation-url';

const TEXTS = 'component.aggregator.assets-composition';

type Managers = readonly AccountManagerRecord[] | null | undefined;

/** The savings by product, then by company, then by fund. */
@Injectable({ providedIn: 'root' })
export class AggregatorCompositionViewModel {
  private readonly texts = inject(Texts);
  private readonly user = inject(UserProvider);

  buildAggregatedAssetsCompositionByProductFamily(
    savings: AggregatedSavings | null | undefined,
    managers?: Managers,
  ): AggregatedAssetsCompositionByProductFamily | undefined {
    if (!savings?.items.length) return undefined;
    // Grouping joins items of the same code even when they are apart in the list. A group without
    // a composition would contribute nothing, hence the empty array.
    const products = [...ObjectUtils.groupBy(savings.items, ({ code }) => code).values()].flatMap(
      (group) => this.buildAggregatedSavingProductComposition(group, managers) ?? [],
    );
    // Retirement is told by the family and not by the code, so ARTICLE83 with the family PER
    // counts as retirement.
    const [retirementProducts, generalProducts] = partition(products, ({ family }) => family === 'PER');
    return { generalProducts, retirementProducts };
  }

  /**
   * Expects items of one product: label, code and family are taken from the first, and only the
   * amounts are summed over them all. Each item gives its own company entry, so a company with two
   * plans appears twice.
   */
  buildAggregatedSavingProductComposition(
    items: readonly AggregatedProduct[],
    managers?: Managers,
  ): AggregatedSavingProductComposition | undefined {
    const [first] = items;
    if (!first) return undefined;
    return {
      label: first.displayableLabel,
      code: first.code,
      displayableCode: first.displayableCode,
      family: first.family,
      amounts: sumOfAmounts(items),
      compositionByCompany: items.map((item) => ({
        ...this.buildAggregatedCompanyAssetsComposition(
          item,
          managers?.find(({ company }) => company && company.id === item.accountManagerCompany?.id),
        ),
        planLabel: item.displayableLabel === first.displayableLabel ? undefined : item.displayableLabel,
      })),
    };
  }

  /**
   * The manager must already be matched to the item; without one, only the source BRQ still gets a
   * menu.
   */
  buildAggregatedCompanyAssetsComposition(
    item: AggregatedProduct,
    manager?: AccountManagerRecord,
  ): AggregatedCompanyAssetsComposition {
    const lines = this.buildFundDetailByFcpList(item);
    const isShares = item.code === 'ACTIONNARIAT_DIRECT';
    // For anything but direct shares the list is empty, so both halves are too, and the lines go
    // to the funds instead. A line therefore never appears in both places.
    const [blocked, available] = partition(isShares ? lines : [], ({ isBlocked }) => !!isBlocked);
    return {
      company: item.company,
      accountManager: item.accountManagerCompany,
      amounts: item.amounts ?? {},
      productFamily: item.family,
      productSource: item.source,
      productCode: item.code,
      lastUpdate: item.lastUpdate,
      funds: isShares ? [] : lines,
      availableShareHoldingFunds: available,
      blockedShareHoldingFunds: blocked,
      navigationLink: item.source === 'KVO' ? this.buildNavigationLink() : undefined,
      menuOptions:
        item.source === 'BRQ' || manager ? this.buildProductDropdownMenuOptions(item, manager) : undefined,
    };
  }

  buildFundDetailByFcpList(item: AggregatedProduct): FundByFcp[] {
    return (item.investmentOptions ?? []).map((option) => {
      const { label, id, fundId, amounts, riskLevel, units, availabilityDate } = option;
      // Any positive locked amount blocks the whole line: 30 locked out of 100 is enough. A
      // missing amount counts as 0.
      const isBlocked = (amounts?.lockedIn?.value ?? 0) > 0;
      // Only the source KVO passes on a fund id; 0 stands for no fund sheet. A missing amount
      // becomes 0, but a missing gain becomes null, so that it is not taken for a gain of zero.
      // The date is kept only for blocked lines, and the unit fields are added only when a unit
      // count exists, 0 included.
      return createFundByFcp({
        id: item.source === 'KVO' ? (fundId ?? 0) : 0,
        title: label,
        planStatus: id,
        displayableProductCode: item.displayableCode,
        displayableProductLabel: item.displayableLabel,
        ...assetsClassOf(option),
        ...holdingPeriodOf(option),
        ...performancesOf(option),
        levelOfRisk: isRiskLevel(riskLevel) ? riskLevel : undefined,
        amount: amounts?.total?.value ?? 0,
        gainOrLoss: amounts?.gainsOrLosses?.value ?? null,
        isBlocked,
        availabilityDate: isBlocked ? availabilityDate : undefined,
        ...(typeof units === 'number' && {
          shares: units,
          valuePart: valuePartOf(option, units, item.lastUpdate),
        }),
      });
    });
  }

  /** To the dates at which the savings held at the keeper can be taken out. */
  buildNavigationLink(): NavigationLink {
    return new NavigationLink(
      `${TEXTS}.card.available-dates-link-label`,
      this.own(NavigationUrl.AGGREGATOR_AVAILABILITY),
    );
  }

  buildProductDropdownMenuOptions(
    item: AggregatedProduct,
    manager?: AccountManagerRecord,
  ): DropdownMenuOptions {
    const product = TraceProductLabel[item.code];
    const links = this.buildMenuLinks(item, manager);
    // The trace is added afterwards because it carries the displayed text in lower case. The links
    // were just created for this menu, so changing them affects no other.
    for (const link of links)
      link.trace = AggregatorTraceBuilder.createAggregatorWebWithProductAndClicTrace(
        AggregatorTraceCode.AGGREGATOR_DETAIL_ACTION_CONTEXTUAL_MENU_OPTION,
        product,
        this.texts.get(link.label).toLowerCase(),
      );
    return {
      accountManager: manager,
      links,
      trace: AggregatorTraceBuilder.createAggregatorWebWithProductTrace(
        AggregatorTraceCode.AGGREGATOR_DETAIL_CONTEXTUAL_MENU,
        product,
      ),
    };
  }

  /**
   * Each source returns its own list, and the KVO links are what remains once the other two have
   * returned.
   */
  private buildMenuLinks(
    { source, code, displayableCode: product }: AggregatedProduct,
    manager?: AccountManagerRecord,
  ): NavigationLink[] {
    const { links } = AppEnvironment.config;
    // Links out of the application open in a new tab; those below stay in the same one.
    const outside = (label: string, url: string) => new NavigationLink(label, url, true, '_blank', 'input');
    // The payment link sets redirect because its address comes from the configuration instead of
    // from a route of the application.
    const inApp = (label: string, url: string, redirect = false) =>
      new NavigationLink(label, url, redirect, '_self', null);

    if (source === 'BRQ')
      return [
        outside(`${TEXTS}.dropdown-menu.brq.transfer`, links.brqTransfer),
        outside(`${TEXTS}.dropdown-menu.brq.payments`, links.brqPayments),
        outside(`${TEXTS}.dropdown-menu.brq.redirect`, links.brqRedirect),
      ];
    if (source === 'BI') {
      const label = this.texts.get(`${TEXTS}.dropdown-menu.shared.redirect`, {
        manager: manager?.company?.label,
      });
      // A manager without a valid web address gives an empty list, so the menu can exist with no
      // links.
      return isWebAddress(manager?.url) ? [outside(label, manager.url)] : [];
    }
    // RSP differs in two ways: it takes the other form of the pronoun, and it has no fund or
    // payment link.
    const isProfitSharing = code === 'RSP';
    // The trailing space separates the pronoun from the product name in the sentence below.
    const pronoun = `${this.texts.get(`component.common.of-${isProfitSharing ? 'f' : 'm'}`)} `;
    const detail = this.texts.get(`${TEXTS}.dropdown-menu.kvo.detail`, { pronoun, product });
    const fund = inApp(`${TEXTS}.dropdown-menu.kvo.fund`, this.own(NavigationUrl.FUND_SYNTHESIS));
    const payment = inApp(`${TEXTS}.dropdown-menu.kvo.payment`, links.investment, true);
    // The order here is the order of the menu, with optional links spread in at their places. PEE
    // gets detail, fund, transfer and payment; RSP gets detail and transfer.
    return [
      inApp(detail, this.own(NavigationUrl.SAVING_DETAIL)),
      ...(isProfitSharing ? [] : [fund]),
      inApp(`${TEXTS}.dropdown-menu.kvo.transfer`, this.own(NavigationUrl.TRANSFERABLE_PRODUCTS)),
      ...(isProfitSharing ? [] : [payment]),
    ];
  }

  /**
   * Appends the employee id as the last segment, so "saving-detail" for employee 7 gives
   * "saving-detail/7".
   */
  private own(url: NavigationUrl): string {
    return `${url}/${this.user.requireEmployeeId()}`;
  }
}

/**
 * The amounts that are summed for a product. One that is not named here would be missing from the
 * product's total figures.
 */
const AMOUNTS = ['total', 'gainsOrLosses', 'available', 'lockedIn', 'beingTransferred'] as const;

/** An amount that no item has stays absent. */
const sumOfAmounts = (items: readonly AggregatedProduct[]): ProductAmounts =>
  Object.fromEntries(
    AMOUNTS.map((name) => [
      name,
      items.map(({ amounts }) => amounts?.[name]).reduce(AmountHelper.sum2Amounts, undefined),
    ]),
  );

/**
 * An absent or empty text adds no class at all, which differs from an unrecognised one: that
 * becomes AUTRE with its original wording.
 */
function assetsClassOf({ assetClass: text }: AggregatedInvestmentOption): Partial<FundByFcp> {
  if (!text) return {};
  // "Monétaire" becomes "MONETAIRE", the form that the enum values have.
  const name = StringHelper.withoutAccents(text).toUpperCase();
  const assetsClass = Object.values(AssetClass).find((one) => one === name);
  return assetsClass ? { assetsClass } : { assetsClass: AssetClass.AUTRE, otherAssetsClass: text };
}

/**
 * Spreading a falsy value adds no field, so a period that is missing or not above 0 leaves out
 * both number and unit. The label is independent and can appear alone.
 */
const holdingPeriodOf = ({
  minimumInvestmentPeriod: period,
  minimumInvestmentPeriodLabel,
}: AggregatedInvestmentOption): Partial<FundByFcp> => ({
  ...(period && period.value > 0 && { minimumInvestmentPeriod: period.value, periodUnit: period.unit }),
  ...(minimumInvestmentPeriodLabel && { minimumInvestmentPeriodLabel }),
});

function performancesOf({
  percentagePerformance1year,
  percentagePerformance3years,
  percentagePerformance5years,
}: AggregatedInvestmentOption): Partial<FundByFcp> {
  const performances = {
    percentagePerformance1year,
    percentagePerformance3years,
    percentagePerformance5years,
  };
  // One number is enough to keep all three fields, and 0 counts as a number. With none, the whole
  // field is left out.
  return Object.values(performances).some((value) => typeof value === 'number') ? { performances } : {};
}

/** A unit is worth its share of the amount when nobody gives its value. */
function valuePartOf(
  { unitValue = 0, amounts }: AggregatedInvestmentOption,
  units: number,
  date?: string,
): FundByFcp['valuePart'] {
  // A given value wins over the computed one. A value of 0 is treated like a missing one.
  if (unitValue > 0) return { date, amount: unitValue };
  // Keeps the division below from having a zero divisor.
  if (units === 0) return undefined;
  const total = amounts?.total?.value;
  // 250 over 10 units gives 25. Without a total, the date is still returned but the amount is
  // undefined. Decimal limits the rounding errors of binary division.
  return { date, amount: typeof total === 'number' ? Decimal.div(total, units).toNumber() : undefined };
}
