/*
 * Turns the employee's plans into the items of the savings estimate, each with its type, title
 * and, where it has them, amounts and rates. buildItems decides which groups appear, and a helper
 * for each group adds up its amounts. The items for company plans and old retirement plans take
 * their net amount from the plans, while the PER items leave it to be worked out later. Titles and
 * labels are translation keys, not texts.
 */
import { inject, Injectable } from '@angular/core';
import { isNil } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { ProductHelper } from '@widgets/savings/product-helper';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { ProductVm } from '../../models/savings';
import {
  createSavingEstimateItem,
  type SavingEstimateItem,
  SavingEstimateItemType,
  SavingEstimatePlan,
} from '../models/saving-estimate';

const TEXTS = 'component.saving-estimate';

/** A plan can be in several collections. Rates are in percent. */
export interface EstimateSource {
  peeCollection: ProductVm[];
  percoCollection: ProductVm[];
  percolCollection: ProductVm[];
  /**
   * Decides more than the PER items: when true, it also sets showAmounts to false on the other
   * items.
   */
  hasPER: boolean;
  hasOldVersion: boolean;
  socialContributionRate: number;
  socialContributionStartDate: string;
  incomeTaxesRate: number;
  currentYear: number;
}

/** One item for the company plans, one for the old retirement plans, and one for each way to release a PER. */
@Injectable({ providedIn: 'root' })
export class SavingEstimateBuilder {
  private readonly products = inject(SavingProductViewmodel);

  /**
   * The order of the result is fixed: company plans, old retirement plans, then the PER items. A
   * non-empty collection is not enough for the last two, which also need hasOldVersion or hasPER.
   * With no group to show, the result is an empty array.
   */
  buildItems(source: EstimateSource): SavingEstimateItem[] {
    const { peeCollection, percoCollection, percolCollection, hasOldVersion, hasPER } = source;
    return [
      ...(peeCollection.length ? [buildPeeItem(source)] : []),
      ...(percoCollection.length && hasOldVersion ? [buildPercoItem(source)] : []),
      ...(percolCollection.length && hasPER ? this.buildPerItems(source) : []),
    ];
  }

  /**
   * Gives three items that share the same plans but not the same base. With 1000 of employee
   * savings, 500 of allowable payments, 200 from version 2 plans and 300 of compulsory
   * contributions, the residence item has a gross amount of 1700 and the accident item 2000.
   */
  private buildPerItems(source: EstimateSource): SavingEstimateItem[] {
    const { percolCollection: plans, percoCollection, incomeTaxesRate } = source;
    const compulsory = this.products.getAmountOfCompartmentTypes(plans, 'COMPULSORY_CONTRIBUTIONS');
    // Compulsory contributions are kept out of this sum, as only the accident item adds them. The
    // PERCO_INVESTMENTS part is counted for version 2 plans only.
    const residenceGross = AmountHelper.sumAmount(
      this.products.getAmountOfCompartmentTypes(plans, 'EMPLOYEE_SAVINGS'),
      this.products.getAmountOfSubCompartmentTypes(plans, 'ALLOWABLE_PAYMENTS', 'PER_INVESTMENTS'),
      this.products.getAmountOfSubCompartmentTypes(plans.filter(isVersion2), 'PERCO_INVESTMENTS'),
    );
    // The part that suits all three items. The rent item takes nothing else but its type and
    // title, so it has no gross amount, net amount or social contributions.
    const common = {
      plan: SavingEstimatePlan.PERCOL,
      compulsoryContributionsAmount: compulsory,
      hasPercoInvestments: percoCollection.some(isVersion2),
    };
    // The net amount depends on the employee's own tax rate: this 0 is never shown.
    const asCapital = { ...common, ...socialContributionsOf(source), netAmount: sumOfAmounts([]) };
    return [
      createSavingEstimateItem({
        ...asCapital,
        type: SavingEstimateItemType.PERCOL_RESIDENCE,
        title: `${TEXTS}.items.percol-residence.title`,
        grossAmount: residenceGross,
        singleContributionRate: incomeTaxesRate,
      }),
      createSavingEstimateItem({
        ...asCapital,
        type: SavingEstimateItemType.PERCOL_LIFE_ACCIDENT,
        title: `${TEXTS}.items.percol-accident.title`,
        grossAmount: AmountHelper.sumAmount(residenceGross, compulsory),
      }),
      createSavingEstimateItem({
        ...common,
        type: SavingEstimateItemType.PERCOL_RENT,
        title: `${TEXTS}.items.percol-rent.title`,
      }),
    ];
  }
}

function buildPeeItem(source: EstimateSource): SavingEstimateItem {
  const plans = source.peeCollection;
  // One such option in any compartment of any plan is enough to change the plan type of the whole
  // item.
  const hasBlockedAccount = plans
    .flatMap(({ compartments }) => compartments)
    .some(({ investmentOptions }) => investmentOptions.some(({ type }) => type === ProductHelper.BCA));
  return createSavingEstimateItem({
    ...netFieldsOf(source, plans),
    type: SavingEstimateItemType.PEE,
    plan: hasBlockedAccount ? SavingEstimatePlan.PEE_CCB : SavingEstimatePlan.PEE,
    title: `${TEXTS}.items.pee`,
    grossAmount: sumOfAmounts(plans.map(({ amount }) => amount)),
  });
}

/**
 * The gross amount is added up from the compartments here, whereas the item for company plans uses
 * the total of each plan.
 */
function buildPercoItem(source: EstimateSource): SavingEstimateItem {
  const plans = source.percoCollection;
  return createSavingEstimateItem({
    ...netFieldsOf(source, plans),
    type: SavingEstimateItemType.PERCO,
    plan: SavingEstimatePlan.PERCO,
    title: `${TEXTS}.items.perco`,
    grossAmount: sumOfAmounts(plans.flatMap(({ compartments }) => compartments).map(({ amount }) => amount)),
  });
}

/** One plan without a net amount leaves all without: a partial sum would read as taxes. */
function netFieldsOf(source: EstimateSource, plans: ProductVm[]): Partial<SavingEstimateItem> {
  // Nets of 100 and 0 give 100, because 0 is a known amount. Nets of 100 and nothing give
  // undefined. Testing for a falsy value instead would lose the total as soon as one plan is worth
  // 0.
  const nets = plans.map(({ amountAfterTaxesContribution }) => amountAfterTaxesContribution);
  return {
    ...socialContributionsOf(source),
    showAmounts: !source.hasPER,
    netAmountLabel: `${TEXTS}.labels.saving-net`,
    netAmount: nets.some((net) => isNil(net?.value)) ? undefined : sumOfAmounts(nets),
  };
}

/**
 * Shared by the net fields and the two capital items of the PER, so that they show the same rate,
 * year and start date.
 */
const socialContributionsOf = (source: EstimateSource): Partial<SavingEstimateItem> => ({
  socialContributionRate: source.socialContributionRate,
  socialContributionYear: source.currentYear,
  socialContributionStartDate: source.socialContributionStartDate,
});

const isVersion2 = ({ version }: ProductVm): boolean => version === 2;

/** The blank is meant: the code may be shown right after the value. */
const sumOfAmounts = (amounts: (Amount | undefined)[]): Amount => ({
  value: AmountHelper.sum(amounts.map((amount) => amount?.value)),
  currencyCode: ` ${amounts[0]?.currencyCode ?? 'EUR'}`,
});
