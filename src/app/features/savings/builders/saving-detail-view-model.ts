/*
 * Sorts the plans of the savings by code and builds a view model from them for the total, the
 * company plans and the retirement plans. `companyView` and `retiredView` choose the plans and
 * titles, and give null when no plan fits. The full builders then add amounts, taxes and interest,
 * while the synthesis builders add just a subtitle that marks managed plans. The total view takes
 * its amounts from the savings' own totals, the other two from the sums of their plans. The class
 * keeps no savings between calls.
 */
import { inject, Injectable } from '@angular/core';
import type { Dayjs } from 'dayjs';
import { uniq } from 'es-toolkit';
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import { DateHelper } from '@core/helpers/date-helper';
import type { BcaDetailRecord } from '@core/models/saving';
import { Texts } from '@design-system/formatters/texts';
import { ProductHelper } from '@widgets/savings/product-helper';
import { createSavingDetail, SavingDetailModel } from '../models/saving-detail';
import type { ProductVm, SavingsVm } from '../models/savings';
import { hasAdhesionFunds, heldOptionsOf, List, Maybe, sumOf, totalOf } from './plans';

const TEXTS = 'component.saving-detail';
/**
 * PEG and PEAG are compared with the displayed code of a plan, the others with its `code` or, for
 * BCA, with the type of an option.
 */
const { RSP, PEE, PEI, PERCO, PERCOI, PEG, PEAG, BCA } = ProductHelper;
/** Plans of any other code count in the total amount, but belong to no view. */
const VIEW_CODES: readonly string[] = [PERCO, PERCOI, RSP, PEE, PEI];

type Saving = Maybe<SavingsVm>;
type Detail = Maybe<BcaDetailRecord>;

/** Builds the three views of the savings: the total, the company plans and the retirement plans. */
@Injectable({ providedIn: 'root' })
export class SavingDetailViewModel {
  private readonly texts = inject(Texts);

  /**
   * Never null: missing savings give amounts of 0 and no products. The amounts are those of the
   * whole savings, so they can exceed the sum of the products listed, which leave out plans of
   * other codes.
   */
  buildSavingTotal(saving: Saving, detail?: Detail): SavingDetailModel {
    const totals = saving?.additionalInformation;
    return createSavingDetail({
      ...commonFigures(saving),
      ...this.simpleInterests(saving, detail),
      total: true,
      showBcaDetails: false,
      titles: [`${TEXTS}.saving-total`],
      products: VIEW_CODES.flatMap((code) => plansOf(saving, code)),
      amount: totals?.amount?.value ?? 0,
      gainsOrLossesAmount: totals?.gainsOrLossesAmount?.value ?? 0,
      savingAmountAfterTaxesContribution: totals?.amountAfterTaxesContribution?.value ?? 0,
      traceOrigin: SavingTraceOrigin.TOTAL,
    });
  }

  /**
   * The order of the spreads matters: `companyView` sets the simple interest to 0, and
   * `simpleInterests` must come after it to put the real figure in place.
   */
  buildSavingCompany(saving: Saving, detail?: Detail): SavingDetailModel | null {
    const view = this.companyView(saving);
    return (
      view && {
        ...view,
        ...planFigures(saving, view.products),
        ...this.simpleInterests(saving, detail),
        family: 'PEE',
        traceOrigin: SavingTraceOrigin.ENTREPRISE,
      }
    );
  }

  /**
   * Takes no account detail, so its simple interest stays at the 0 set by `retiredView`.
   */
  buildSavingRetired(saving: Saving): SavingDetailModel | null {
    const view = this.retiredView(saving);
    return (
      view && {
        ...view,
        ...planFigures(saving, view.products),
        family: 'PER',
        traceOrigin: SavingTraceOrigin.RETRAITE,
      }
    );
  }

  buildSavingCompanyForSynthesis(saving: Saving): SavingDetailModel | null {
    return this.forSynthesis(this.companyView(saving));
  }

  buildSavingRetiredForSynthesis(saving: Saving): SavingDetailModel | null {
    return this.forSynthesis(this.retiredView(saving));
  }

  /**
   * Tests that the amount is present, not that it is positive: savings worth 0 still have a
   * detail, provided one plan belongs to a view.
   */
  checkShowDetail(saving: Saving): boolean {
    return (
      !!saving?.additionalInformation.amount && saving.items.some(({ code }) => VIEW_CODES.includes(code))
    );
  }

  /**
   * Null means there are no savings at all; an empty list means savings without a plan of this
   * code.
   */
  getProduct(saving: Saving, code: string): ProductVm[] | null {
    return saving ? plansOf(saving, code) : null;
  }

  getProductWithEmployeeAdhesions(saving: Saving, code: string): ProductVm[] {
    return plansOf(saving, code).filter(hasEmployeeAdhesions);
  }

  getProductWithoutEmployeeAdhesions(saving: Saving, code: string): ProductVm[] {
    return plansOf(saving, code).filter((plan) => !hasEmployeeAdhesions(plan));
  }

  /** Blocked accounts aside, the only company plan is that of a group of companies. */
  isSavingGroupe(saving: Saving): boolean {
    // More RSP plans than blocked ones means at least one is an ordinary company plan, so the
    // group plan would not be alone.
    if (plansOf(saving, RSP).length > this.getNbrBlockedFund(saving)) return false;
    // PEE and PEI plans are counted together and exactly one may exist. With none, `plan` is
    // undefined and the answer is false.
    const [plan, ...others] = [...plansOf(saving, PEE), ...plansOf(saving, PEI)];
    return !others.length && (plan?.displayableProductCode === PEG || plan?.displayableProductCode === PEAG);
  }

  /**
   * Counts plans, not accounts: a plan with two blocked accounts counts once.
   */
  getNbrBlockedFund(saving: Saving): number {
    return plansOf(saving, RSP).filter(holdsBlockedAccount).length;
  }

  isBlockedFund(saving: Saving): boolean {
    return this.getNbrBlockedFund(saving) > 0;
  }

  /**
   * Needs both a date in the detail and a blocked account among the products, as the date has no
   * meaning for plans held in funds.
   */
  getCutoffDateOfSimpleInterests(products: List<ProductVm>, detail: Detail): Dayjs | null {
    const date = detail?.cutoffDateOfSimpleInterests;
    return date && products?.some(holdsBlockedAccount) ? DateHelper.createMoment(date) : null;
  }

  /**
   * The order of the groups is the order of the products, and the number of non-empty groups
   * decides between singular and plural titles. A free and a managed PEE plan thus make two
   * groups, while RSP plans make one whatever they hold.
   */
  private companyView(saving: Saving): SavingDetailModel | null {
    const groups = [
      plansOf(saving, RSP),
      this.getProductWithoutEmployeeAdhesions(saving, PEE),
      this.getProductWithoutEmployeeAdhesions(saving, PEI),
      this.getProductWithEmployeeAdhesions(saving, PEE),
      this.getProductWithEmployeeAdhesions(saving, PEI),
    ].filter((group) => group.length);
    if (!groups.length) return null;
    return createSavingDetail({
      titles: this.companyTitles(saving, groups.length).map((name) => `${TEXTS}.${name}`),
      products: groups.flat(),
      totalOfSimpleInterest: 0,
    });
  }

  /**
   * For one RSP plan in funds and one blocked, not all are blocked, so the single group still
   * counts as a plan and both titles appear. With the blocked one alone the count falls from 1 to
   * 0 and just the account title is left.
   */
  private companyTitles(saving: Saving, groupCount: number): string[] {
    const someBlocked = this.isBlockedFund(saving);
    const allBlocked = someBlocked && plansOf(saving, RSP).every(holdsBlockedAccount);
    const blocked = someBlocked ? ['compte-courant-bloque'] : [];
    // A group of nothing but blocked accounts is no savings plan.
    const planCount = allBlocked ? groupCount - 1 : groupCount;
    // Has to come before the singular and plural choice, which would otherwise title zero plans as
    // several.
    if (!planCount) return blocked;
    if (this.isSavingGroupe(saving)) return ['plan-saving-groupe', ...blocked];
    return [planCount === 1 ? 'plan-saving-entreprise' : 'plans-saving', ...blocked];
  }

  /**
   * Free plans come before managed ones. Here too the groups are counted, not the plans: two free
   * PERCO plans keep the singular title.
   */
  private retiredView(saving: Saving): SavingDetailModel | null {
    const groups = [
      this.getProductWithoutEmployeeAdhesions(saving, PERCO),
      this.getProductWithoutEmployeeAdhesions(saving, PERCOI),
      this.getProductWithEmployeeAdhesions(saving, PERCOI),
      this.getProductWithEmployeeAdhesions(saving, PERCO),
    ].filter((group) => group.length);
    if (!groups.length) return null;
    return createSavingDetail({
      titles: [`${TEXTS}.${groups.length > 1 ? 'plans-saving-retraite' : 'plan-saving-retraite'}`],
      products: groups.flat(),
      totalOfSimpleInterest: 0,
      showBcaDetails: false,
    });
  }

  /**
   * Works on the bare view, before any figures are added, so a synthesis carries no amounts. RSP
   * plans are never marked as managed, in line with `companyView`, which does not split them.
   */
  private forSynthesis(view: SavingDetailModel | null): SavingDetailModel | null {
    const managed = this.texts.get(`${TEXTS}.gestion-pilote`);
    const suffixOf = (plan: ProductVm) => (plan.code !== RSP && hasEmployeeAdhesions(plan) ? managed : '');
    return view && { ...view, subTitle: subTitleOf(view.products, suffixOf) };
  }

  /**
   * Looks at the RSP plans of the whole savings, so the total and the company view get the same
   * date.
   */
  private simpleInterests(saving: Saving, detail: Detail): Partial<SavingDetailModel> {
    return {
      totalOfSimpleInterest: detail?.totalOfSimpleInterest?.value ?? 0,
      cutoffDateOfSimpleInterests: this.getCutoffDateOfSimpleInterests(plansOf(saving, RSP), detail),
    };
  }
}

const plansOf = (saving: Saving, code: string): ProductVm[] =>
  (saving?.items ?? []).filter((plan) => plan.code === code);

/**
 * One option with adhesion funds is enough to make the whole plan managed, even when its other
 * options are free.
 */
const hasEmployeeAdhesions = (plan: ProductVm): boolean => heldOptionsOf(plan).some(hasAdhesionFunds);

/** Looser than `ProductHelper.productIsBCA`, on purpose: the plan may hold funds as well. */
const holdsBlockedAccount = (plan: ProductVm): boolean =>
  heldOptionsOf(plan).some(({ type }) => type === BCA);

/**
 * The suffix joins the code before duplicates are removed, so "PEE" and "PEE managed" remain two
 * entries while two free PEE plans give one. Plans without a displayed code are left out.
 */
function subTitleOf(plans: ProductVm[], suffixOf?: (plan: ProductVm) => string): string {
  const codes = plans
    .filter(({ displayableProductCode }) => displayableProductCode)
    .map((plan) => plan.displayableProductCode + (suffixOf?.(plan) ?? ''));
  return uniq(codes).sort().join(', ');
}

/** The same in all three views, the taxes included. */
function commonFigures(saving: Saving): Partial<SavingDetailModel> {
  const { taxesAmount, date, socialContributionsRate, incomeTaxesRate } = saving?.additionalInformation ?? {};
  return {
    taxesAmount: taxesAmount?.value ?? 0,
    validityDate: date,
    socialContributionsRate,
    incomeTaxesRate,
  };
}

/**
 * Amounts, gains and net amounts are summed over the given plans, but the taxes come from the
 * whole savings and so are not a share that belongs to these plans.
 */
const planFigures = (saving: Saving, plans: ProductVm[]): Partial<SavingDetailModel> => ({
  ...commonFigures(saving),
  subTitle: subTitleOf(plans),
  amount: totalOf(plans),
  gainsOrLossesAmount: sumOf(plans, (plan) => plan.gainsOrLossesAmount),
  savingAmountAfterTaxesContribution: sumOf(plans, (plan) => plan.amountAfterTaxesContribution),
});
