import { randomUUID } from 'node:crypto';
import type {
  EmployerContributionSimulation,
  EmployerContributionComputation,
  InvestmentProductList,
  Mandate,
  MandateRequest,
  PaidProduct,
  InvestmentMethodSetting,
  SavedBankCard,
  VoluntaryInvestmentDemand,
  WithdrawalInvestmentDemand,
} from '@core/models/payment';
import type { EmployerContributionOrigin, ProductFamilyRule } from '@core/models/employer-contribution';
import type { TaxDeductibility } from '@core/models/payment-values';
import type { TransactionKind } from '@core/models/transaction-values';
import { Failure } from '../../http/failure';
import type { Say } from '../cms';
import { addDays, addMonths, yearOf, type Day } from '../day';
import { cents, euros, groupsOf, sumOf, type Cents } from './amounts';
import { lockOf, managerOf } from './answers/savings';
import type { Lot, Plan } from './ledger';
import { describeOffer, fundOf, offersOf, schemeOf, type Offer } from './offers';
import { purchase, type Operation, type Portfolio } from './portfolio';

const WAYS: readonly InvestmentMethodSetting[] = [
  { type: 'ONE_TIME', mean: 'BANK_CARD' },
  { type: 'ONE_TIME', mean: 'BANK_WITHDRAWAL' },
  { type: 'RECURRING', mean: 'BANK_WITHDRAWAL', withdrawalPeriods: [1, 2, 3, 6, 12] },
];
const PERIODS = ['NONE', 'MONTHLY', 'BIMONTHLY', 'QUARTERLY', 'BIANNUAL', 'ANNUAL'] as const;
const CARD_LIMITS = { least: 1_500, most: 500_000 };

/** The employer doubles half of what is paid in, up to a ceiling for each family of plans and year. */
const RATE = 50;
const CEILINGS: Readonly<Record<Plan['family'], Cents>> = { PEE: 60_000, PER: 90_000 };
const ORIGINS = ['VOLUNTARY_INVESTMENT', 'COMPLEMENTARY_PROFIT_SHARING', 'GATEWAY_TIME'] as const;

interface Share {
  offer: Offer;
  cents: Cents;
  tax?: TaxDeductibility;
}

/** Money that the employee pays in, and what the employer adds to it. */
export class Payments {
  mandates: Mandate[] = [];
  cards: SavedBankCard[] = [];
  recurring: WithdrawalInvestmentDemand[] = [];
  private readonly awaited = new Map<string, Share[]>();
  private last = 0;

  constructor(
    private readonly portfolio: Portfolio,
    hasPaid: boolean,
  ) {
    if (!hasPaid) return;
    const { id } = this.addMandate({
      bban: '30004008250001234567843',
      bic: 'BRVLFRPPXXX',
      ibanCountryCode: 'FR',
      ibanKey: 76,
    });
    const card = (id: string, cardNumber: string, effectiveBrand: string, year: number) => ({
      id,
      cardNumber,
      effectiveBrand,
      expirationDate: { month: 11, year },
      label: `Carte ${effectiveBrand}`,
    });
    this.addMandate({
      bban: '20041010050500013M02606',
      bic: 'PSSTFRPPLYO',
      ibanCountryCode: 'FR',
      ibanKey: 14,
    });
    // The account was closed.
    Object.assign(this.mandates[1] ?? {}, { unusableForInvestment: true });
    this.cards = [
      card('card-1', '497010XXXXXX0055', 'VISA', yearOf(portfolio.today) + 2),
      card('card-2', '597010XXXXXX0018', 'MASTERCARD', yearOf(portfolio.today) - 1),
    ];
    const offer = offersOf(portfolio).find((one) => fundOf(one));
    if (!offer) return;
    const investmentOptions = [{ id: offer.id, amount: euros(5_000) }];
    this.pay({
      type: 'RECURRING',
      periodicity: 1,
      mandateId: id,
      products: [{ id: offer.plan.id, investmentOptions }],
    });
  }

  options(): InvestmentProductList {
    const { portfolio } = this;
    return {
      additionalInformation: {
        methods: [...WAYS],
        cardMinimumInvestment: CARD_LIMITS.least / 100,
        cardMaximumInvestment: CARD_LIMITS.most / 100,
        withdrawalMinimumInvestment: 15,
      },
      items: groupsOf(offersOf(portfolio), ({ plan }) => plan).map(([plan, offers]) => {
        const blockingPeriod = lockOf(plan);
        return {
          id: plan.id,
          code: plan.code,
          displayableCode: plan.shownCode,
          displayableLabel: plan.label,
          accountManagerCompany: { id: Number(managerOf(plan).id) },
          blockingPeriod,
          methods: [...WAYS],
          minimumInvestmentRules: PERIODS.map((periodicity) => ({ periodicity, amount: euros(1_500) })),
          taxFreeOpportunity: { status: plan.family === 'PER', types: ['STANDARD'] },
          withdrawalRecurringDay: 5,
          partnerContractId: plan.contract,
          investmentOptions: offers.map((offer) => {
            const scheme = schemeOf(offer);
            return {
              id: offer.id,
              type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
              employerContribution: plan.manager === 'KVO',
              specificities: [],
              valorization: 'QUOTIDIENNE',
              blockingPeriod,
              ...describeOffer(portfolio, offer),
              ...(scheme && {
                directedSchemeId: scheme.id,
                retirementDate: scheme.retirementDate,
                horizonType: scheme.horizonType,
                subtype: scheme.subtype,
                managementType: scheme.managementType,
                subscribed: scheme.subscribed,
              }),
            };
          }),
        };
      }),
    };
  }

  addMandate(request: MandateRequest): Mandate {
    const mandate: Mandate = {
      id: this.next('mandate'),
      ...request,
      validityStartDate: this.portfolio.today,
      digital: true,
      unusableForInvestment: false,
    };
    this.mandates.push(mandate);
    return mandate;
  }

  /** A payment by mandate. A recurring one is stored, and its next payment announced. */
  pay(demand: VoluntaryInvestmentDemand, replaced?: string): { id: string } {
    if (!this.mandates.some(({ id }) => id === demand.mandateId)) throw new Failure(400, 'MANDATE_UNKNOWN');
    const shares = this.sharesOf(demand.products);
    if (demand.type === 'ONE_TIME') return { id: this.invest(shares, 'INVESTMENT_DEMANDS').id };
    const id = replaced ?? this.next('demand');
    const next = addMonths(`${this.portfolio.today.slice(0, 8)}05`, 1);
    this.recurring = this.recurring.filter((one) => one.id !== id);
    this.recurring.push({
      id,
      type: 'RECURRING',
      status: 'IN_PROGRESS',
      periodicity: demand.periodicity,
      amount: euros(sumOf(shares, (share) => share.cents)),
      nextLevyDate: next,
      validityDate: this.portfolio.today,
      mandateId: demand.mandateId,
      products: groupsOf(shares, ({ offer }) => offer.plan).map(([plan, some]) => ({
        id: plan.id,
        code: plan.code,
        displayableCode: plan.shownCode,
        displayableLabel: plan.label,
        amount: euros(sumOf(some, (share) => share.cents)),
        taxFreeOpportunity: some[0].tax,
        withdrawalRecurringDay: 5,
        investmentOptionDto: some.map(({ offer, cents: paid }) => ({
          id: offer.id,
          directedSchemeId: schemeOf(offer)?.id,
          fundId: fundOf(offer)?.id,
          label: offer.target.label,
          type: schemeOf(offer) ? 'DIRECTED_SCHEME' : 'FUND',
          amount: euros(paid),
        })),
      })),
      actions: [
        { type: 'DOWNLOAD_MANDATE', enabled: true },
        { type: 'CHANGE_PAYMENT', enabled: true },
        { type: 'SUSPEND_PAYMENT', enabled: true },
        { type: 'DELETE_PAYMENT', enabled: true },
      ],
    });
    return { id };
  }

  /** A saved card pays at once, any other on the vendor's callback. Returns the payment's reference. */
  payByCard(products: readonly PaidProduct[], savedCard?: string): string {
    const shares = this.sharesOf(products);
    const total = sumOf(shares, (share) => share.cents);
    if (total < CARD_LIMITS.least || total > CARD_LIMITS.most) throw new Failure(400, 'AMOUNT_OUT_OF_BOUNDS');
    const name = randomUUID();
    this.awaited.set(name, shares);
    if (!savedCard) return name;
    const card = this.cards.find(({ id }) => id === savedCard);
    // The vendor drops expired cards.
    if (!card || card.expirationDate.year < yearOf(this.portfolio.today))
      throw new Failure(400, 'PAYMENT_TOKEN_PURGED');
    this.confirmCard(name);
    return name;
  }

  confirmCard(name: string): boolean {
    const shares = this.awaited.get(name);
    if (!shares) return false;
    this.awaited.delete(name);
    this.invest(shares, 'CREDIT_CARD_INVESTMENT');
    return true;
  }

  change(id: string, status: 'SUSPENDED' | 'IN_PROGRESS'): boolean {
    const demand = this.recurring.find((one) => one.id === id);
    if (!demand) return false;
    const { today } = this.portfolio;
    Object.assign(demand, { status, suspensionDate: status === 'SUSPENDED' ? today : undefined });
    const wanted = status === 'SUSPENDED' ? 'RESUME_PAYMENT' : 'SUSPEND_PAYMENT';
    demand.actions = demand.actions?.map((action) =>
      action.type === 'SUSPEND_PAYMENT' || action.type === 'RESUME_PAYMENT'
        ? { ...action, type: wanted }
        : action,
    );
    return true;
  }

  /** What the employer would add to a payment, family by family. */
  simulate(products: readonly { id: string; amount: Cents }[]): EmployerContributionSimulation {
    const plans = this.portfolio.ledger.plans;
    const families = groupsOf(products, ({ id }) => plans.find((plan) => plan.id === id)?.code ?? 'PEE').map(
      ([code, some]) => ({
        code,
        amount: euros(
          this.added(
            code,
            sumOf(some, ({ amount }) => amount),
          ),
        ),
      }),
    );
    return {
      status: families.some(({ amount }) => amount.value) ? 'PRODUCT_CONTRIBUTION' : 'NO_CONTRIBUTION',
      simulationProductFamilies: families,
    };
  }

  /** What the employer would add to an amount that is spread in the best way. */
  best(amount: Cents): Cents {
    const left = sumOf(this.families(), ({ family }) => this.leftFor(family));
    return Math.min(left, Math.round((amount * RATE) / 100));
  }

  /** How much is left to earn this year, and the payment that would earn it all. */
  ceilings(): EmployerContributionComputation {
    const codes = [
      ...new Set(
        this.portfolio.ledger.plans.filter(({ manager }) => manager === 'KVO').map(({ code }) => code),
      ),
    ];
    const eligible = codes.filter((code) => code !== 'RSP');
    const left = (code: string) => this.leftFor(familyOf(code));
    return {
      ceilingType: eligible.length ? 'PRODUCT_CONTRIBUTION' : 'NO_CONTRIBUTION',
      eligibleProducts: eligible.map((code) => ({ code, ceilingReachedBeforeSimulation: left(code) === 0 })),
      ceilings: eligible.map((product) => ({ product, amount: euros(left(product)) })),
      optimizedInvestments: eligible.map((product) => ({
        product,
        amount: euros(Math.round((left(product) * 100) / RATE)),
      })),
    };
  }

  origins(): EmployerContributionOrigin[] {
    const families = this.families();
    if (!families.length) return [];
    const { today } = this.portfolio;
    const line = (received: Cents, ceiling: Cents) => ({
      received: euros(received),
      remaining: { amount: euros(Math.max(0, ceiling - received)), isConditional: false },
      ceiling: euros(ceiling),
    });
    const whole = sumOf(families, ({ family }) => CEILINGS[family]);
    const received = sumOf(families, ({ family }) => this.receivedIn(family));
    const deadline = `${yearOf(today)}-12-31`;
    return [
      {
        origin: 'GLOBAL',
        ...line(received, whole),
        creditCardPaymentDeadline: `${deadline} 23:59:00.000`,
        withdrawalPaymentDeadline: `${addDays(deadline, -10)} 00:00:00.000`,
        productFamilies: families.map((plan) => ({
          code: plan.family,
          displayableCode: plan.shownCode,
          displayableLabel: plan.label,
          ...line(this.receivedIn(plan.family), CEILINGS[plan.family]),
        })),
      },
      ...ORIGINS.map((origin) => ({
        origin,
        ...line(origin === 'COMPLEMENTARY_PROFIT_SHARING' ? received : 0, whole),
      })),
    ];
  }

  rules(noticeAddress: (id: string) => string, say: Say): ProductFamilyRule[] {
    return this.families().map(({ family, shownCode }) => ({
      productFamily: { code: family, displayableCode: shownCode },
      ceiling: euros(CEILINGS[family]),
      rules: [
        {
          origins: [...ORIGINS],
          applyAll: true,
          bracketMethod: 'SINGLE',
          cumulatedInvestmentAmount: true,
          brackets: [{ start: euros(0), end: euros((CEILINGS[family] * 100) / RATE), rate: RATE }],
        },
      ],
      notices: [
        { type: say('abondement', 'contribution'), _links: { self: { href: noticeAddress('ABD') } } },
      ],
    }));
  }

  /** Registers a payment; its money is in the funds once the keeper's day has ended. */
  invest(shares: readonly Share[], kind: TransactionKind, id = this.next('payment')): Operation {
    const { today, valuationDay: day } = this.portfolio;
    const planned: Lot[] = [];
    const operation = this.portfolio.record({
      id,
      kind,
      askedOn: today,
      status: 'SAVED',
      nature: 'VOLUNTARY_INVESTMENT',
      planned,
    });
    for (const { offer, cents: paid, tax } of shares) {
      const { plan, target } = offer;
      const ofRetirement = tax === 'NONE' ? 'PER_INVESTMENTS' : 'ALLOWABLE_PAYMENTS';
      const subCompartment = plan.family === 'PEE' ? 'PEE_INVESTMENTS' : ofRetirement;
      const payment = { origin: 'VVO', cents: paid, into: [[target, 100]], subCompartment } as const;
      planned.push(...purchase(plan, day, payment, id), ...this.match(offer, paid, day, id));
    }
    return operation;
  }

  /** What the employer adds to money that goes into an offer. */
  match({ plan, target }: Offer, paid: Cents, day: Day, operation: string): Lot[] {
    const added = plan.manager === 'KVO' ? this.added(plan.code, paid) : 0;
    return added
      ? purchase(plan, day, { origin: 'ABD', cents: added, into: [[target, 100]] }, operation)
      : [];
  }

  private sharesOf(products: readonly PaidProduct[]): Share[] {
    const offers = offersOf(this.portfolio);
    return products.flatMap(({ investmentOptions, taxFreeOpportunity: tax }) =>
      investmentOptions.map(({ id, amount }) => {
        const offer = offers.find((one) => one.id === id);
        if (!offer) throw new Failure(400, 'invalid_request', `no plan takes money into "${id}"`);
        return { offer, cents: cents(amount), tax };
      }),
    );
  }

  private families(): Plan[] {
    const own = this.portfolio.ledger.plans.filter(
      ({ manager, code }) => manager === 'KVO' && code !== 'RSP',
    );
    return groupsOf(own, ({ family }) => family).map(([, [first]]) => first);
  }

  private receivedIn(family: Plan['family'], lots: readonly Lot[] = this.portfolio.ledger.lots): Cents {
    const { today } = this.portfolio;
    const added = lots.filter(
      ({ plan, origin, nature, day }) =>
        plan.family === family && origin === 'ABD' && nature === 'VER' && yearOf(day) === yearOf(today),
    );
    return sumOf(added, (lot) => lot.cents);
  }

  private leftFor(family: Plan['family']): Cents {
    const awaited = this.portfolio.operations.filter(({ status }) => status !== 'CANCELED');
    const promised = this.receivedIn(
      family,
      awaited.flatMap(({ planned }) => planned ?? []),
    );
    return Math.max(0, CEILINGS[family] - this.receivedIn(family) - promised);
  }

  private added(code: string, paid: Cents): Cents {
    return Math.min(this.leftFor(familyOf(code)), Math.round((paid * RATE) / 100));
  }

  private next(kind: string): string {
    this.last += 1;
    return `${kind}-${this.last}`;
  }
}

const familyOf = (code: string): Plan['family'] => (code.startsWith('PER') ? 'PER' : 'PEE');
