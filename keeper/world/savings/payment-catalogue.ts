import type {
  InvestmentMethodSetting,
  InvestmentProductList,
  PaidProduct,
  VoluntaryInvestmentOption,
} from '@core/models/payment';
import type { PaymentMode, TaxDeductibility } from '@core/models/payment-values';
import { malformed } from '../../http/failure';
import { cents, euros, groupsOf, sumOf, type Cents } from './amounts';
import { lockOf, managerOf } from './answers/savings';
import { FUNDS, type Fund } from './funds';
import type { Plan } from './ledger';
import {
  describeOffer,
  describeScheme,
  fundOf,
  isShareholding,
  offerId,
  offersOf,
  schemeOf,
  type Offer,
} from './offers';
import type { Portfolio } from './portfolio';

/** The names of the minimum rules, by months between two payments. */
const RULES = {
  0: 'NONE',
  1: 'MONTHLY',
  2: 'BIMONTHLY',
  3: 'QUARTERLY',
  6: 'BIANNUAL',
  12: 'ANNUAL',
} as const;
type Rule = (typeof RULES)[keyof typeof RULES];

const MINIMUM: Cents = 1_500;
const CARD_MAXIMUM: Cents = 500_000;

const VALUATIONS = new Map<Fund | undefined, string>([
  [FUNDS.bonds, 'HEBDOMADAIRE'],
  [FUNDS.climate, 'MENSUELLE'],
]);

/** Where a plan differs from the usual terms. */
export interface PlanTerms {
  /** The only means that it takes. */
  mean?: PaymentMode;
  minimums?: Partial<Record<Rule, Cents>>;
  taxTypes?: TaxDeductibility[];
  withdrawalDay?: number;
  /** Takes money into the company's shares, or into its blocked account. */
  opens?: 'shares' | 'blockedAccount';
  /** The employer adds nothing to these. */
  unmatched?: readonly Fund[];
  /** Years for which each fund locks money, in place of the plan's own lock. */
  locks?: ReadonlyMap<Fund, number>;
}

/** Where an account differs from the usual terms. */
export interface PaymentTerms {
  mean?: PaymentMode;
  periods?: number[];
  /** One ceiling of the employer's contribution for all plans. */
  isMutual?: boolean;
  /** The employer has already added all that it adds this year, as happens with a bonus. */
  isUsedUp?: boolean;
  /** Has the right to pay by bank transfer alone, so the bounds of cards and withdrawals are not told. */
  isTransferOnly?: boolean;
  plans?: Readonly<Record<string, PlanTerms>>;
  /** Offered, but among the savings only from the first payment on. */
  unopened?: readonly Plan[];
}

/** One line of a payment. */
export interface Share {
  offer: Offer;
  cents: Cents;
  tax?: TaxDeductibility;
  /** In place of the catalogue's, for money that is no voluntary payment. */
  terms?: { isMatched: boolean; years?: number };
}

/** Stands in an offer where a fund would: a blocked account has no units. */
const BLOCKED_ACCOUNT: Fund = { ...FUNDS.money, id: 0, label: 'Compte courant bloqué' };
export const isBlockedAccount = ({ target }: Offer): boolean => target === BLOCKED_ACCOUNT;

export const optionTypeOf = (offer: Offer): VoluntaryInvestmentOption['type'] => {
  if (isBlockedAccount(offer)) return 'BCA';
  return schemeOf(offer) ? 'DIRECTED_SCHEME' : 'FUND';
};

/** What an account may pay into, how, and within which bounds. */
export class PaymentCatalogue {
  constructor(
    private readonly portfolio: Portfolio,
    readonly terms: PaymentTerms,
  ) {}

  describe(): InvestmentProductList {
    return {
      additionalInformation: {
        methods: this.methodsOf(),
        ...(!this.terms.isTransferOnly && {
          cardMinimumInvestment: MINIMUM / 100,
          cardMaximumInvestment: CARD_MAXIMUM / 100,
          withdrawalMinimumInvestment: MINIMUM / 100,
        }),
      },
      items: groupsOf(this.offers(), ({ plan }) => plan).map(([plan, offers]) => ({
        id: plan.id,
        code: plan.code,
        displayableCode: plan.shownCode,
        displayableLabel: plan.label,
        accountManagerCompany: { id: Number(managerOf(plan).id) },
        blockingPeriod: this.termsOf(plan).locks ? undefined : lockOf(plan),
        methods: this.methodsOf(plan),
        minimumInvestmentRules: Object.values(RULES).map((periodicity) => ({
          periodicity,
          amount: euros(this.minimumOf(plan, periodicity)),
        })),
        taxFreeOpportunity: {
          status: plan.family === 'PER',
          types: this.taxTypesOf(plan),
        },
        withdrawalRecurringDay: this.withdrawalDayOf(plan),
        partnerContractId: plan.contract,
        investmentOptions: offers.map((offer) => this.describeOption(offer)),
      })),
    };
  }

  /** The lines of a demand, which is refused unless the catalogue allows it. `months` is 0 for a single payment. */
  sharesOf(products: readonly PaidProduct[], mean: PaymentMode, months = 0): Share[] {
    const shares = products.flatMap((product) => this.linesOf(product));
    const rule = Object.entries(RULES).find(([count]) => Number(count) === months)?.[1];
    for (const [plan, lines] of groupsOf(shares, ({ offer }) => offer.plan)) {
      const isOffered = this.methodsOf(plan).some(
        (method) =>
          method.mean === mean &&
          (months ? method.withdrawalPeriods?.includes(months) : method.type === 'ONE_TIME'),
      );
      if (!rule || !isOffered) throw malformed(`plan "${plan.id}" takes no ${mean} of periodicity ${months}`);
      if (totalOf(lines) < this.minimumOf(plan, rule))
        throw malformed(`plan "${plan.id}" is under its minimum`);
    }
    const total = totalOf(shares);
    if (total < MINIMUM || (mean === 'BANK_CARD' && total > CARD_MAXIMUM))
      throw malformed('the total is out of bounds');
    return shares;
  }

  /** Those among the savings, then those that are only offered. */
  plans(): Plan[] {
    return [...new Set([...this.portfolio.ledger.plans, ...(this.terms.unopened ?? [])])];
  }

  offer(id: string): Offer | undefined {
    return this.offers().find((one) => one.id === id);
  }

  /** Whether the employer adds to a payment into it. */
  isMatched({ plan, target }: Offer): boolean {
    return (
      plan.manager === 'KVO' &&
      plan.code !== 'RSP' &&
      !this.termsOf(plan).unmatched?.some((fund) => fund === target)
    );
  }

  /** In years, where the fund and not the plan says it. */
  ownLockOf(offer: Offer): number | undefined {
    const fund = fundOf(offer);
    return fund && this.termsOf(offer.plan).locks?.get(fund);
  }

  taxTypesOf(plan: Plan): TaxDeductibility[] {
    return this.termsOf(plan).taxTypes ?? ['STANDARD'];
  }

  withdrawalDayOf(plan: Plan): number {
    return this.termsOf(plan).withdrawalDay ?? 5;
  }

  private linesOf({ id: planId, investmentOptions, taxFreeOpportunity: tax }: PaidProduct): Share[] {
    if (!investmentOptions.length) throw malformed(`plan "${planId}" has no option`);
    return investmentOptions.map(({ id, amount }) => {
      const offer = this.offer(id);
      if (offer?.plan.id !== planId) throw malformed(`plan "${planId}" takes no money into "${id}"`);
      if (cents(amount) / 100 !== amount.value) throw malformed(`"${id}" has more than two decimals`);
      return { offer, cents: cents(amount), tax };
    });
  }

  private offers(): Offer[] {
    const { plans } = this.portfolio.ledger;
    const held = offersOf(this.portfolio, true).filter((offer) => {
      const fund = fundOf(offer);
      return !fund || !isShareholding(fund) || this.termsOf(offer.plan).opens === 'shares';
    });
    const offerIn = (plan: Plan) => (target: Offer['target']) => ({
      id: offerId(plan, target),
      plan,
      target,
    });
    const blocked = plans.filter((plan) => this.termsOf(plan).opens === 'blockedAccount');
    const unopened = (this.terms.unopened ?? []).filter((plan) => !plans.includes(plan));
    return [
      ...held,
      ...blocked.map((plan) => offerIn(plan)(BLOCKED_ACCOUNT)),
      ...unopened.flatMap((plan) => [...plan.funds, ...(plan.schemes ?? [])].map(offerIn(plan))),
    ];
  }

  private describeOption(offer: Offer): VoluntaryInvestmentOption {
    const years = this.ownLockOf(offer);
    const common = {
      id: offer.id,
      type: optionTypeOf(offer),
      employerContribution: this.isMatched(offer),
      blockingPeriod: years ? { retirement: false, years } : lockOf(offer.plan),
    };
    if (isBlockedAccount(offer)) {
      const savingAmount = euros(this.portfolio.ledger.blockedIn(offer.plan));
      return { ...common, label: offer.target.label, savingAmount };
    }
    const fund = fundOf(offer);
    const scheme = schemeOf(offer);
    return {
      ...common,
      specificities: fund && isShareholding(fund) ? ['SHAREHOLDING'] : [],
      valorization: VALUATIONS.get(fund) ?? 'QUOTIDIENNE',
      ...describeOffer(this.portfolio, offer),
      ...(scheme && describeScheme(scheme)),
    };
  }

  private methodsOf(plan?: Plan): InvestmentMethodSetting[] {
    const only = (plan && this.termsOf(plan).mean) ?? this.terms.mean;
    const all: InvestmentMethodSetting[] = [
      { type: 'ONE_TIME', mean: 'BANK_CARD' },
      { type: 'ONE_TIME', mean: 'BANK_WITHDRAWAL' },
      {
        type: 'RECURRING',
        mean: 'BANK_WITHDRAWAL',
        withdrawalPeriods: this.terms.periods ?? [1, 2, 3, 6, 12],
      },
    ];
    return all.filter(({ mean }) => !only || mean === only);
  }

  private minimumOf(plan: Plan, rule: Rule): Cents {
    return this.termsOf(plan).minimums?.[rule] ?? MINIMUM;
  }

  private termsOf(plan: Plan): PlanTerms {
    return this.terms.plans?.[plan.id] ?? {};
  }
}

export const totalOf = (shares: readonly Share[]): Cents => sumOf(shares, (share) => share.cents);
