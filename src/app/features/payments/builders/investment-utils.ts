/*
 * Holds the stateless rules that payment screens share: the steps of the stepper, exact totals,
 * and the minimum that applies to a period. Totals go from options to plans to the whole demand.
 * Minimums go from a month count to a rule's periodicity, then to the rule, and last to a
 * comparison with the amount. It also adds its overlay events to the application's event types.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { MinimumInvestmentRule, RegulatoryControlsRequest } from '@core/models/payment';
import type { InvestmentDemandStatus } from '@core/models/payment-values';
import type { Alert } from '@design-system/alerts/alert';
import type { InvestmentMethod, InvestmentStepItem } from '../models/investment-method';
import type { MinimumInvestmentWarning } from '../models/investment-product';
import { InvestmentStep, RulePeriodicity } from '../models/investment-values';

/**
 * This merges the three events into the shared AppEvents type and adds nothing at run time. The
 * names must match the constants in InvestmentUtils, or the typed events and the constants drift
 * apart.
 */
declare module '@core/events/app-events' {
  interface AppEvents {
    DELETE_DEMAND: undefined;
    /** The present status of the recurring payment. */
    SUSPEND_DEMAND: InvestmentDemandStatus;
    DELETE_BANK_CARD: undefined;
  }
}

interface WithAmounts {
  investmentOptions: readonly { investmentOptionId?: string; amount?: number | null }[];
}
type RecurringRule = NonNullable<RegulatoryControlsRequest['periodicity']>;

/**
 * The array order is the order of the steps on screen.
 */
const STEPS = [
  { id: InvestmentStep.PERIODICITY, name: 'periodicity', icon: 'date_range' },
  { id: InvestmentStep.INPUT, name: 'input', icon: 'edit' },
  { id: InvestmentStep.PAYMENT_MODE, name: 'payment-mode', icon: 'list' },
  { id: InvestmentStep.RECAP, name: 'recap', icon: 'credit_card' },
] as const;

/**
 * Partial makes a lookup possibly undefined, so callers must handle month counts that have no
 * rule, such as 4.
 */
const RULES: Readonly<Partial<Record<number, RecurringRule>>> = {
  1: RulePeriodicity.MONTHLY,
  2: RulePeriodicity.BIMONTHLY,
  3: RulePeriodicity.QUARTERLY,
  6: RulePeriodicity.BIANNUAL,
  12: RulePeriodicity.ANNUAL,
};

export class InvestmentUtils {
  /** The events that open the three confirmation overlays. */
  static readonly DELETE_DEMAND = 'DELETE_DEMAND';
  static readonly SUSPEND_DEMAND = 'SUSPEND_DEMAND';
  static readonly DELETE_BANK_CARD = 'DELETE_BANK_CARD';

  static getSteps(current: InvestmentStep, method?: InvestmentMethod | null): InvestmentStepItem[] {
    // The periodicity step is kept just for a recurring method; with a one-time, null or missing
    // method the stepper starts at input.
    return STEPS.filter(({ id }) => id !== InvestmentStep.PERIODICITY || method?.type === 'RECURRING').map(
      ({ id, name, icon }) => ({
        id,
        label: `component.investment.steps.desktop.${name}`,
        labelXs: `component.investment.steps.mobile.${name}`,
        icon,
        active: id === current,
      }),
    );
  }

  static getStepperTitle(method?: InvestmentMethod | null): string | null {
    if (!method) return null;
    return method.type === 'ONE_TIME'
      ? 'component.investment.product-choice.punctual-investment'
      : 'component.investment.product-choice.recurring-investment';
  }

  static getInvestmentProductTotal(product?: WithAmounts | null): number {
    // A missing product counts as having no options, and amounts may be null or undefined when
    // they reach the sum.
    return AmountHelper.sum((product?.investmentOptions ?? []).map(({ amount }) => amount));
  }

  static getTotalInvestmentAmount(demand?: { products: readonly WithAmounts[] } | null): number {
    return AmountHelper.sum(
      (demand?.products ?? []).map((product) => InvestmentUtils.getInvestmentProductTotal(product)),
    );
  }

  static buildDeleteBankCardAlertMessage(title: string, message?: string): Alert {
    return { alertType: 'WARNING', title, alertMessages: message ? [{ text: message }] : [] };
  }

  static getPeriodicityEnum(months?: number | null): RecurringRule | null {
    // Null and undefined become 0, which is not a key, so they give null just like an unknown
    // count.
    return RULES[months ?? 0] ?? null;
  }

  static getMinimumInvestmentWarning(
    rules: readonly MinimumInvestmentRule[] | null | undefined,
    months?: number | null,
  ): MinimumInvestmentWarning | undefined {
    // A missing or zero month count means a single payment, whose rule is stored under NONE.
    const wanted = months ? InvestmentUtils.getPeriodicityEnum(months) : RulePeriodicity.NONE;
    const minimumRuleValue = rules?.find(({ periodicity }) => periodicity === wanted)?.amount?.value;
    // The type test lets a minimum of 0 through, so a warning with the value 0 is possible.
    if (typeof minimumRuleValue !== 'number') return undefined;
    return {
      display: true,
      text: 'component.investment.product-choice.infos.investment-must-be-gt-min',
      minimumRuleValue,
    };
  }

  /** The plan's minimum, when the amount misses it. A plan may also be left empty. */
  static getMissedMinimum(
    rules: readonly MinimumInvestmentRule[] | null | undefined,
    months: number | null | undefined,
    amount: number,
  ): number | undefined {
    const { minimumRuleValue = 0 } = InvestmentUtils.getMinimumInvestmentWarning(rules, months) ?? {};
    // With a minimum of 50, an amount of 20 returns 50, while 50 and 0 return undefined. Without a
    // rule the minimum defaults to 0, which no positive amount can miss.
    return amount !== 0 && amount < minimumRuleValue ? minimumRuleValue : undefined;
  }
}
