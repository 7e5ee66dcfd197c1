import type {
  ContributionAmounts,
  ContributionRule,
  EmployerContributionOrigin,
  ProductFamilyRule,
} from '@core/models/employer-contribution';
import type { EmployerContributionComputation } from '@core/models/payment';
import type { NoticeId } from '../contribution-notices';
import { addDays, yearOf, type Day } from '../day';
import { euros, sumOf, type Cents } from './amounts';
import type { Plan } from './ledger';
import { RATE, type Payments } from './payments';

const ORIGINS = [
  'VOLUNTARY_INVESTMENT',
  'COMPLEMENTARY_PROFIT_SHARING',
  'MANDATORY_PROFIT_SHARING',
  'GATEWAY_TIME',
] as const;

export interface BoardTerms {
  /** Days from today to the last day of each way to pay. By default cards count until the year ends. */
  lastDays?: { card: number; withdrawal?: number };
  /** Only the last day of withdrawals is told. */
  takesNoCards?: boolean;
  isConditional?: boolean;
  /** The families' rules name no yearly ceiling. */
  hidesCeilings?: boolean;
  /** Told beside the rule that the ledger applies. */
  otherRules?: Partial<Record<Plan['family'], ContributionRule[]>>;
  notices?: Partial<Record<Plan['family'], NoticeId>>;
}

/** What the employee is told of the employer's contribution. A family goes by the code of its first plan. */
export class ContributionBoard {
  constructor(
    private readonly payments: Payments,
    private readonly terms: BoardTerms = {},
  ) {}

  origins(today: Day, lastDays = this.terms.lastDays): EmployerContributionOrigin[] {
    const families = this.payments.allowances();
    if (!families.length) return [];
    const left = sumOf(families, (one) => one.left);
    const total = this.amounts(
      sumOf(families, ({ ceiling }) => ceiling),
      left,
    );
    const card = lastDays ? addDays(today, lastDays.card) : `${yearOf(today)}-12-31`;
    const withdrawal =
      lastDays?.withdrawal === undefined ? addDays(card, -10) : addDays(today, lastDays.withdrawal);
    const global: EmployerContributionOrigin = {
      origin: 'GLOBAL',
      ...total,
      creditCardPaymentDeadline: this.terms.takesNoCards ? undefined : `${card} 00:00:00.000`,
      withdrawalPaymentDeadline: `${withdrawal} 00:00:00.000`,
    };
    const productFamilies = families.map((one) => ({
      code: one.plan.code,
      displayableCode: one.plan.shownCode,
      displayableLabel: one.plan.label,
      ...this.amounts(one.ceiling, one.left),
      received: euros(one.received),
    }));
    return [
      { ...global, productFamilies },
      // The ledger does not keep which origin earned a contribution.
      ...ORIGINS.map((origin) => ({
        ...total,
        origin,
        received: origin === 'COMPLEMENTARY_PROFIT_SHARING' ? total.received : euros(0),
      })),
    ];
  }

  rules(noticeAddress: (id: NoticeId) => string): ProductFamilyRule[] {
    const { hidesCeilings, otherRules, notices } = this.terms;
    return this.payments.allowances().map(({ plan: { code, shownCode, family }, ceiling }) => {
      const notice = notices?.[family];
      return {
        productFamily: { code, displayableCode: shownCode },
        ceiling: hidesCeilings ? undefined : euros(ceiling),
        rules: [
          {
            origins: [...ORIGINS],
            applyAll: true,
            bracketMethod: 'SINGLE',
            cumulatedInvestmentAmount: true,
            brackets: [{ start: euros(0), end: euros((ceiling * 100) / RATE), rate: RATE }],
          },
          ...(otherRules?.[family] ?? []),
        ],
        notices: notice ? [{ type: notice, _links: { self: { href: noticeAddress(notice) } } }] : [],
      };
    });
  }

  /** The payment that earns all that is left, and what it earns: both 0 where the ceiling is reached. */
  simulation(): EmployerContributionComputation {
    const figures = this.payments.ceilings();
    const best = (figures.eligibleProducts ?? []).map(({ code: product }) => {
      const amountIn = (list: typeof figures.ceilings) =>
        list?.find((one) => one.product === product)?.amount ?? euros(0);
      return {
        product,
        investment: amountIn(figures.optimizedInvestments),
        employerContribution: amountIn(figures.ceilings),
      };
    });
    return {
      ...figures,
      optimizedInvestments: best.map(({ product, investment }) => ({ product, amount: investment })),
      maximizations: best,
    };
  }

  /** What is promised on payments under way counts as received. */
  private amounts(ceiling: Cents, left: Cents): ContributionAmounts {
    return {
      received: euros(ceiling - left),
      remaining: { amount: euros(left), isConditional: !!this.terms.isConditional },
      ceiling: euros(ceiling),
    };
  }
}
