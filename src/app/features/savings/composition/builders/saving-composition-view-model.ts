/*
 * Builds compositions: the summed funds, asset classes, donuts and labels of one or more plans.
 * `buildCompositions` decides which plans belong together, `buildSavingCompositionDetail` adds
 * what depends on the whole saving, and `compose` collects the figures from the options that
 * `holdingsOf` finds. An address is resolved either by searching built compositions with
 * `findComposition` or by first narrowing the plans with `findPlans`. Origin filtering and the
 * merging of retirement plans are steps around this same build. The lines are ordered by display
 * order and then amount, and lines without money are removed at the very end.
 */
import { inject, Injectable } from '@angular/core';
import { omit, partition } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { SavingFamily } from '@core/models/saving-values';
import { FundByFcp, FundViewModel, SavedPosition } from '@features/funds/public';
import { ProductHelper } from '@widgets/savings/product-helper';
import {
  adhesionFundIdOf,
  hasAdhesionFunds,
  isDirectedScheme,
  Maybe,
  orderByConventionNumber,
  planTitle,
  sumOf,
  totalOf,
} from '../../builders/plans';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { SavingDetailModel } from '../../models/saving-detail';
import type { ProductVm, SavingsInvestmentOptionVm, SavingsVm } from '../../models/savings';
import {
  createSavingComposition,
  SavingCompositionMobileVm,
  SavingCompositionVm,
} from '../models/saving-composition';
import { mergeBy, mergeComposition } from './composition-merge';
import { filterSavingByOrigin } from './origin-filter';

const TEXTS = 'component.saving-composition';

type Option = SavingsInvestmentOptionVm;
type Fields = Partial<SavingCompositionVm>;

/** What some plans hold, current or archived. */
interface Holdings {
  /** The ordinary options, each with its plan. */
  positions: readonly SavedPosition[];
  funds: readonly SavedPosition['fund'][];
  schemes: readonly Partial<Option>[];
}

/** Builds the compositions of the savings. No operation changes its arguments. */
@Injectable({ providedIn: 'root' })
export class SavingCompositionViewModel {
  private readonly funds = inject(FundViewModel);
  private readonly products = inject(SavingProductViewmodel);

  /** The blocked accounts among `plans` together, then one composition for each other one that the saving has. */
  buildCompositions(saving: SavingsVm, plans: readonly ProductVm[] = saving.items): SavingCompositionVm[] {
    // Ordinary plans are chosen by id but read from `saving`, while accounts are read from `plans`
    // itself. With a saving filtered by origin, the former therefore show the filtered amounts and
    // the accounts their full ones.
    const ids = new Set(plans.map(({ id }) => id));
    const accounts = plans.filter((plan) => ProductHelper.productIsBCA(plan));
    // The accounts are composed once in ordinary and once in directed-scheme mode, and a result
    // without lines is dropped. This check runs before lines of amount 0 are removed, so an empty
    // account still has its composition.
    const ofAccounts = [false, true]
      .flatMap((mode) => this.buildSavingCompositionDetail(saving, accounts, mode) ?? [])
      .filter(({ byFcp }) => byFcp.length);
    // The order is that of the saving, not of `plans`. Each plan is composed alone, which is what
    // lets its directed schemes be recognised.
    const ofPlans = saving.items
      .filter((plan) => ids.has(plan.id) && !ProductHelper.productIsBCA(plan))
      .flatMap((plan) => this.buildSavingCompositionDetail(saving, [plan], false) ?? []);
    // Last, because the donuts and option cards must already have been built from the complete
    // lines.
    return [...ofAccounts, ...ofPlans].map((composition) => this.filterFcp(composition));
  }

  buildSavingCompositionDetail(
    saving: SavingsVm,
    plans: readonly ProductVm[],
    directedSchemeMode: boolean,
  ): SavingCompositionVm | undefined {
    // No plans means no composition, which callers turn into an empty list or pass on.
    if (!plans.length) return undefined;
    const holdings = holdingsOf(plans);
    const withAdhesion = hasAdhesion(plans);
    const composition = this.compose(plans, holdings, (lines) => {
      // The empty list replaces the classes, whereas leaving the field out would let `compose`
      // fall back to its own.
      if (directedSchemeMode) return { ...this.buildAdhesionDatas(plans), byAssetsClass: [] };
      // Beside directed schemes the display order is dropped, so that the lines come by amount alone.
      return withAdhesion ? { byFcp: lines.map((line) => ({ ...line, order: 0 })) } : {};
    });
    // The gains cover ordinary options and schemes in both modes, even where the lines show just a
    // part of them. The label is judged against all plans of the saving, not just `plans`.
    return {
      ...composition,
      withAdhesion,
      gainOrLoss: sumOf([...holdings.funds, ...holdings.schemes], (option) => option.gainsOrLossesAmount),
      validityDate: saving.additionalInformation.date,
      accountManagerLabel: this.buildAccountManagerLabel(saving.items, composition),
    };
  }

  /** What current and archived compositions have in common. `adapt` may replace the lines before they are ordered. */
  compose(
    plans: readonly ProductVm[],
    { positions, funds, schemes }: Holdings,
    adapt?: (lines: FundByFcp[]) => Fields,
  ): SavingCompositionVm {
    const lines = this.funds.buildFundsByFcp(positions);
    const classes = this.funds.buildFundsByAssetsClass(funds);
    // A field that `adapt` does not return keeps its computed value. The rest, such as `label` and
    // `retirementDate`, goes into the composition first, so that the fields set after it win.
    const { byFcp = lines, byAssetsClass = classes, ...adapted } = adapt?.(lines) ?? {};
    // Only the ordered list, the shares and the option cards follow the adapted lines. The total
    // and the donuts still come from the unadapted holdings.
    const ordered = this.orderByFcp(byFcp);
    return createSavingComposition({
      ...adapted,
      ...(plans[0] && describePlan(plans[0])),
      products: orderByConventionNumber(plans),
      nbrOfProduct: plans.length,
      amount: totalOf([...funds, ...schemes]),
      shares: AmountHelper.sum(ordered.map(({ shares }) => shares)),
      byFcp: ordered,
      byAssetsClass: [...byAssetsClass].sort((a, b) => b.amount - a.amount),
      investmentOptions: [...this.funds.buildInvestmentOptions(ordered).values()],
      byFcpDistributionDonut: schemes.length
        ? this.funds.buildFundsByFcpDistribution(positions, schemes)
        : lines,
      byFcpDistributionDonutWithoutDirectedSchemes: lines,
      byAssetsClassDistributionDonut: this.funds.buildFundsByAssetsClassDistribution(funds, schemes),
      byAssetsClassDistributionDonutWithoutDirectedSchemes: classes,
    });
  }

  /**
   * Gives two maps with the same keys: "all" for the plans together, then one key for each code
   * and label.
   */
  buildSavingCompositionDetailMobile(plans: readonly ProductVm[]): SavingCompositionMobileVm {
    const { positions, funds, schemes } = holdingsOf(plans);
    const compositionsByFund = new Map([
      ['all', this.orderByFcp(this.funds.buildFundsByFcpDistribution(positions, schemes))],
    ]);
    const compositionsByClass = new Map([
      ['all', this.funds.buildFundsByAssetsClassDistribution(funds, schemes)],
    ]);
    for (const [key, group] of ObjectUtils.groupBy(plans, groupKeyOf)) {
      // Plans with the same code and label share a group. A group of two or more has no single
      // plan to look into, so its list is empty.
      compositionsByFund.set(key, this.orderByFcp(this.buildAdhesionDatas(group).byFcp));
      // The empty list keeps the key present, so that a lookup by plan finds a list in both maps.
      compositionsByClass.set(key, []);
    }
    return { compositionsByFund, compositionsByClass };
  }

  /** The blocked accounts among `plans` stay whole, whatever the origin. */
  buildSavingCompositionFilteredByOrigin(
    saving: SavingsVm,
    plans: readonly ProductVm[],
    detail: Maybe<SavingDetailModel>,
    origin: string,
  ): SavingCompositionVm[] {
    if (detail?.total) return [];
    // `plans` is passed unfiltered: its ids choose the plans, and its accounts keep their whole
    // amount. A plan without money of this origin is no longer in the filtered saving and drops
    // out.
    const compositions = this.buildCompositions(filterSavingByOrigin(saving, origin), plans);
    if (!detail) return compositions;
    // Views are matched by plan code, so a blocked account also disappears when its code is not in
    // the view.
    return compositions
      .filter(({ productCode }) => detail.products.some(({ code }) => code === productCode))
      .map((composition) => ({ ...composition, traceOrigin: detail.traceOrigin }));
  }

  /** The retirement compositions only, one per title. */
  groupCompositionPERByAgreementLabel(compositions: readonly SavingCompositionVm[]): SavingCompositionVm[] {
    // Merging joins lists that were each in order, so the result has to be ordered again. The
    // spread also copies a composition that had nothing to merge with.
    return mergeBy(compositions.filter(isRetirement), ({ title }) => title, mergeComposition).map(
      (composition) => ({
        ...composition,
        byFcp: this.orderByFcp(composition.byFcp),
      }),
    );
  }

  filterByProductFamily(
    family: SavingFamily,
    compositions: readonly SavingCompositionVm[],
  ): SavingCompositionVm[] {
    // `every` is true for an empty list, so a composition without plans passes for whatever family
    // is asked.
    return compositions.filter(({ products }) => products.every((plan) => plan.family === family));
  }

  /** It may contain "/": percent-encode it in an address. */
  buildCompositionId({ products: [plan] }: SavingCompositionVm): string | undefined {
    // The first plan speaks for the composition. As `compose` sorts by convention number, that is
    // not necessarily the first plan of the saving.
    return plan && idInAddress(plan);
  }

  /** The composition that a family and an identifier stand for; retirement plans of one title come merged. */
  findComposition(
    compositions: readonly SavingCompositionVm[],
    family: string,
    id: string,
  ): SavingCompositionVm | undefined {
    // Retirement identifiers come from the title, so several compositions may match and are merged
    // into one. For other families the first match is taken.
    const matching = compositions.filter(({ products }) => standsFor(products[0], family, id));
    return (family === ProductHelper.PER ? this.groupCompositionPERByAgreementLabel(matching) : matching)[0];
  }

  /** The plans in that composition, so that it can be built without all others. */
  findPlans(plans: readonly ProductVm[], family: string, id: string): ProductVm[] {
    const matching = plans.filter((plan) => standsFor(plan, family, id));
    const isAccount = (plan: ProductVm): boolean => ProductHelper.productIsBCA(plan);
    // Blocked accounts share one composition, so an address that names one of them needs them all.
    // Without the others the total would be too low and the identifier could change.
    return matching.some(isAccount) ? plans.filter(isAccount) : matching;
  }

  /** A copy without the lines that hold no money. The donuts and option cards keep them. */
  filterFcp(composition: SavingCompositionVm): SavingCompositionVm {
    // A negative amount is dropped as well, not just 0.
    return { ...composition, byFcp: composition.byFcp.filter(({ amount }) => amount > 0) };
  }

  orderByFcp(lines: readonly FundByFcp[]): FundByFcp[] {
    // A missing order counts as 0 and comes before positive ones; amounts decide between equal
    // orders, largest first. Orders 2, 1, 1 with amounts 500, 100, 300 give 300, 100, 500.
    return [...lines].sort((a, b) => (a.order ?? 0) - (b.order ?? 0) || b.amount - a.amount);
  }

  buildAccountManagerLabel(
    plans: readonly ProductVm[],
    composition: SavingCompositionVm,
  ): string | undefined {
    if (!isRetirement(composition)) return undefined;
    // Counts the companies over all retirement plans, since with a single one there is nothing to
    // tell apart.
    if (this.products.getProductsAccountManagerCompanies(plans, 'PER').length < 2) return undefined;
    return `${TEXTS}.account-manager.${this.products.isInsuranceProduct(composition.products[0]) ? 'insurance' : 'title'}`;
  }

  /** Of a single plan: what its directed schemes hold of the funds that the plan also holds directly. */
  private buildAdhesionDatas(plans: readonly ProductVm[]): Fields & { byFcp: FundByFcp[] } {
    const [product] = plans;
    if (!product || !hasAdhesion(plans)) return { byFcp: [] };
    // Sub-compartments come before the compartment that holds them, and this order decides which
    // scheme is the last one, used for the label below.
    const [schemes, ordinary] = partition(
      product.compartments
        .flatMap((compartment) => [...compartment.subCompartments, compartment])
        .flatMap(({ investmentOptions }) => investmentOptions),
      isDirectedScheme,
    );
    // A plan that holds funds 1, 2 and 3, with a scheme of funds 2 and 9, keeps just the scheme's
    // fund 2.
    const heldIds = new Set(ordinary.map(({ fundId }) => fundId));
    // The fields are removed before the funds become lines, so the lines cannot take them from the
    // scheme's record. `fundId` is set from `adhesionFundIdOf` to make the funds comparable with
    // the ordinary options.
    const positions = schemes
      .flatMap(({ adhesionFundList }) => adhesionFundList)
      .map((fund) => ({
        ...omit(fund, [
          'displayOrderNumber',
          'assetClass',
          'levelOfRisk',
          'minimumInvestmentPeriod',
          'statusPlan',
        ]),
        fundId: adhesionFundIdOf(fund),
      }))
      .filter(({ fundId }) => heldIds.has(fundId))
      .map((fund) => ({ product, fund }));
    // The label is that of the last scheme, and the date that of the last scheme that has one, so
    // they may come from different schemes.
    return {
      byFcp: this.funds.buildFundsByFcp(positions),
      label: schemes.at(-1)?.label,
      retirementDate: schemes.filter(({ retirementDate }) => retirementDate).at(-1)?.retirementDate,
    };
  }
}

/**
 * The flag separates ordinary options (false) from directed schemes (true), so that their sum in
 * `compose` counts neither twice.
 */
const holdingsOf = (plans: readonly ProductVm[]): Holdings => ({
  positions: ProductHelper.getFundsWithProductFromProducts<Option, ProductVm>(plans),
  funds: ProductHelper.getFundsFromProducts<Option>(plans, false),
  schemes: ProductHelper.getFundsFromProducts<Option>(plans, true),
});

/**
 * False for several plans, even if one of them has a scheme, because the comparison with directly
 * held funds is made within one plan.
 */
const hasAdhesion = (plans: readonly ProductVm[]): boolean =>
  plans.length === 1 && ProductHelper.getFundsFromProducts<Option>(plans).some(hasAdhesionFunds);

/**
 * Judged by the first plan alone, which relies on compositions not mixing families.
 */
const isRetirement = ({ products }: SavingCompositionVm): boolean =>
  products[0]?.family === ProductHelper.PER;

/**
 * For several plans this receives the first one given, before they are sorted by convention
 * number.
 */
function describePlan(plan: ProductVm): Fields {
  const { PEE_LT, PERCO, PERCOI } = ProductHelper;
  const isLongTerm = plan.displayableProductCode === PEE_LT || plan.code === PERCO || plan.code === PERCOI;
  return {
    productCode: plan.code,
    title: planTitle(plan),
    tooltip: `${TEXTS}.tooltips.${isLongTerm ? 'retired' : 'default'}`,
  };
}

/** The blanks are meant: the plan select shows the key as it is. */
const groupKeyOf = ({ displayableProductCode: code, displayableProductLabel: label }: ProductVm): string =>
  label ? `${code}  -  ${label}` : `${code} `;

/**
 * A missing plan matches nothing, as its family is `undefined` and never equals a text.
 */
const standsFor = (plan: ProductVm | undefined, family: string, id: string): boolean =>
  plan?.family === family && idInAddress(plan) === id;

/**
 * Retirement plans with one title get the same identifier, which is what lets an address stand for
 * their merged composition. Others keep their own id.
 */
const idInAddress = (plan: ProductVm): string =>
  plan.family === ProductHelper.PER ? toBase64(planTitle(plan)) : plan.id;

/** `btoa` throws on a character beyond Latin-1, such as a typographic apostrophe. */
const toBase64 = (text: string): string =>
  btoa(/[\u0100-\uffff]/.test(text) ? String.fromCharCode(...new TextEncoder().encode(text)) : text);
