/*
 * Turns the operations of a portfolio into history lines and into the detailed records behind
 * them. An operation says little itself: its lots (what was bought) and exits (what was sold) are
 * found in the ledger by its id, unless it carries planned lots. The list and each record start
 * from these entries, group them by plan and fund, and sum whole cents before writing euros. The
 * same helpers for levies, interest and sold units serve several answers, which keeps a history
 * line in step with its details. Nothing here changes the portfolio.
 */
import { partition } from 'es-toolkit';
import type { Amount } from '@core/models/common';
import type {
  BcaIncomesRecord,
  FundDividendRecord,
  IncomeAmounts,
  IncomePayment,
  InvestedLine,
  InvestmentDemandRecord,
  PaymentDemandRecord,
  UnitsAdjustmentRecord,
} from '@core/models/operation-records';
import type { TaxDeductibility } from '@core/models/payment-values';
import type { TransactionRecord } from '@core/models/transaction';
import type { TransferRecord } from '@core/models/transfer';
import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';
import { pathOf, type Place } from '../../../http/route-table';
import type { Say } from '../../cms';
import { addDays, addMonths, type Day } from '../../day';
import { euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import { eurosPerUnit, priceOf, unitPriceOf, type Fund } from '../funds';
import type { Exit, Interest, Lot, SubCompartment } from '../ledger';
import { isScheme, type Operation, type Portfolio } from '../portfolio';
import { PAYMENT_DAYS } from '../redemptions/events';
import { INCOME_RATE, leviesOn, namesOf, releaseOf, SOCIAL_RATE, totalOf, type Levies } from './savings';

/** Operations in a final state. */
const OVER: readonly TransactionStatus[] = [
  'INVESTED',
  'REINVESTED',
  'PAID',
  'PAID_BY_COMPANY',
  'EXECUTED',
  'COMPLETED',
  'CLOSED',
  'CANCELED',
  'DELETED',
  'INVALID_REQUEST',
  'MAINTAIN_ALL',
];

/**
 * The default place of an operation's details. An operation's own place goes first, and a kind
 * missing here has no link without one.
 */
const DETAILS: Partial<Record<TransactionKind, Place>> = {
  INVESTMENT_DEMANDS: 'transaction.investmentDemands/:operationId',
  PAYMENT_DEMANDS: 'transaction.paymentDemands/:operationId',
  DIVIDENDS: 'transaction.fundDividends/:operationId',
  INCOMES: 'transaction.bcaIncomes/:operationId',
  UNIT_ADJUSTMENTS: 'transaction.unitsAdjustments/:operationId',
  PROFIT_SHARINGS: 'profitsharing.profitSharingTimeLine',
  TRANSFERS: 'transfer.transferV2',
  GATEWAYTIME: 'investment.transferableDaysInvestmentInterrogationReplies/CURRENT',
};

/**
 * The amount that went into the lots, not what they are worth now.
 */
const paid = (lots: readonly Lot[]): Cents => sumOf(lots, ({ cents }) => cents);
/** By the employer, to a payment. Moved savings keep this origin, but add nothing to their transfer. */
const isAdded = ({ origin, nature }: Lot): boolean => origin === 'ABD' && nature === 'VER';

/** Whether a payment was deducted from the employee's taxes, where that can be chosen. */
const TAX: Readonly<Partial<Record<SubCompartment, TaxDeductibility>>> = {
  ALLOWABLE_PAYMENTS: 'STANDARD',
  PER_INVESTMENTS: 'NONE',
};

/** A payment has one line for each fund of each plan. */
const lineOf = ({ plan, fund }: Lot): string => `${plan.id}.${fund.id}`;

/**
 * Money put in the blocked account buys no fund and so leaves no lot to read. It gets a line of
 * its own with fund id 0, in a list that is empty otherwise so that callers can spread it.
 */
const blockedLines = ({ blocked, askedOn, status }: Operation): InvestedLine[] => {
  if (!blocked) return [];
  const { plan, cents } = blocked;
  return [
    {
      fundId: 0,
      fundLabel: plan.label,
      product: { code: plan.code, displayableCode: plan.shownCode },
      availabilityDate: releaseOf(askedOn),
      net: euros(cents),
      netInvested: euros(cents),
      type: 'BCA',
      status,
    },
  ];
};

/**
 * The counterpart of blockedLines for a payment to the employee, where the account stands beside
 * the plans as a product with a single option.
 */
const blockedProducts = ({ blocked }: Operation) => {
  if (!blocked) return [];
  const { id, shownCode, label } = blocked.plan;
  const investmentOptions = [{ id: '0', type: 'BCA' as const, label, gross: euros(blocked.cents) }];
  return [{ id, displayableCode: shownCode, investmentOptions }];
};

/** What a partner insurer keeps of a payment that is taken back. */
const INSURER_FEES: Cents = 1_500;

/**
 * Interest already capitalised is taken as recorded. Until then it is computed from the rate in
 * percent: 100 000 cents at 2.5 give 2 500.
 */
const grossIncomeOf = ({ capitalised, cents, rate }: Interest): Cents =>
  capitalised || Math.round((cents * rate) / 100);
/** Interest is taxed when it leaves the account. */
export const netIncomeOf = (exercise: Interest): Cents => {
  // Interest that stays invested has equal gross and net. The levy is rounded before it is
  // subtracted, so gross minus net is a whole number of cents.
  const gross = grossIncomeOf(exercise);
  return exercise.treatment === 'DISTRIBUTION' ? gross - Math.round((gross * SOCIAL_RATE) / 100) : gross;
};
const incomeAmountsOf = (exercises: readonly Interest[]): IncomeAmounts => {
  // Each year is rounded before the sum, so the total matches the yearly lines that income builds
  // with this same function.
  const [gross, net] = [sumOf(exercises, grossIncomeOf), sumOf(exercises, netIncomeOf)];
  return {
    initialSaving: euros(sumOf(exercises, ({ cents }) => cents)),
    previousIncome: euros(0),
    grossIncome: euros(gross),
    socialContribution: euros(gross - net),
    mandatoryContribution: euros(0),
    netIncome: euros(net),
    saving: euros(sumOf(exercises, ({ cents, capitalised }) => cents + capitalised)),
  };
};
/**
 * The levy is not passed in but follows from the two amounts, so gross less fees is net by
 * construction. The money is due a month after the day it was told.
 */
const paymentOf = (gross: Cents, net: Cents, told: Day): IncomePayment => ({
  gross: euros(gross),
  fees: [{ type: 'SOCIAL_CONTRIBUTION', amount: euros(gross - net) }],
  net: euros(net),
  sender: 'VELMORA_QUILLANE',
  method: 'TRANSFER',
  date: addMonths(told, 1),
});

/** Reads from the entries what each operation was about. */
export class OperationReader {
  constructor(
    private readonly portfolio: Portfolio,
    private readonly employeeId: string,
    private readonly company: string,
    private readonly say: Say,
  ) {}

  list(from: Day, to: Day, statuses: readonly string[]): TransactionRecord[] {
    // Newest first, also within a day: operations are recorded in their order.
    return this.portfolio.operations
      .filter(
        ({ askedOn, status }) =>
          askedOn >= from && askedOn <= to && (!statuses.length || statuses.includes(status)),
      )
      .reverse()
      .sort((a, b) => b.askedOn.localeCompare(a.askedOn))
      .map((operation) => this.line(operation));
  }

  private line(operation: Operation): TransactionRecord {
    const { id, kind, askedOn, status, nature, replyStatus, asked, donation } = operation;
    // The first exit stands for all: it only serves to name where the money came from.
    const [exit] = this.exitsOf(operation);
    // Three steps: no link at all if the operation says so, then its own place, then the default
    // of its kind.
    const detail = operation.hasNoLink ? undefined : (operation.place ?? DETAILS[kind]);
    // What was asked for goes before what was sold. A lot's scheme goes before its fund, since
    // savings in a scheme leave under the scheme's name.
    const from =
      asked?.from ?? exit?.lot.scheme ?? exit?.lot.fund ?? operation.paidOut?.fund ?? operation.issuer;
    // The id is handed over under each parameter name that the possible places use. An
    // interrogation takes only the part after the last hyphen, so x-12 gives 12; an id without a
    // hyphen is taken whole.
    return {
      id,
      date: askedOn,
      type: kind,
      status,
      replyStatus,
      finished: OVER.includes(status),
      nature: {
        code: nature,
        ...(kind === 'INVESTMENT_DEMANDS' && { displayableLabel: this.originOf(operation) }),
      },
      amounts: this.amountsOf(operation),
      ...(donation && { donation: { amount: euros(donation.cents), charityLabel: donation.charity } }),
      ...(kind === 'TRANSFERS' &&
        from &&
        (isScheme(from) ? { issuingDirectedSchemeLabel: from.label } : { issuingFundLabel: from.label })),
      ...(kind === 'DIVIDENDS' && { issuingFundLabel: from?.label ?? this.lotsOf(operation)[0]?.fund.label }),
      companyName: this.company,
      ...(detail && {
        _links: {
          self: {
            href: pathOf(detail, {
              employeeId: this.employeeId,
              operationId: id,
              profitSharingId: id,
              transferId: id,
              relockingInvestmentId: id,
              demandId: id,
              interrogationId: id.slice(id.lastIndexOf('-') + 1),
            }),
          },
        },
      }),
    };
  }

  /** Absent where no money moves or its amount is not told: the history leaves out what is worth nothing. */
  private amountsOf(operation: Operation): TransactionRecord['amounts'] {
    const { kind, asked, donation, paidOut, hidesAmount } = operation;
    if (kind === 'UNIT_ADJUSTMENTS' || kind === 'AVAILABILITIES' || hidesAmount) return undefined;
    const lots = this.lotsOf(operation);
    const exits = this.exitsOf(operation);
    const added = paid(lots.filter(isAdded));
    // Where something was sold, its value is the amount and the lots bought with it are ignored,
    // or a transfer would count twice. Otherwise the employee's own lots count, without the
    // employer's part.
    const moved = exits.length
      ? sumOf(exits, (exit) => this.portfolio.ledger.valueOf(exit))
      : paid(lots) - added;
    const earned = paidOut?.cents ?? (operation.exercises && sumOf(operation.exercises, netIncomeOf));
    // Levies come from the actual sales once there are any; before that, from the figure noted
    // with the request.
    const withheld = exits.length ? totalOf(this.leviesOn(operation)) : (asked?.levies ?? 0);
    const levies = kind === 'PAYMENT_DEMANDS' ? withheld : 0;
    // The requested amount wins over interest or dividends, and those over moved savings; a
    // request of 0 still counts as one. A payment asked for 50 000 cents with a donation of 2 000
    // and levies of 3 000 gives 49 000, told as 490 euros.
    const net = (asked?.cents ?? earned ?? moved) + (donation?.cents ?? 0) - levies;
    return {
      net: euros(net),
      ...(added && { netAdditionalInvestment: euros(added) }),
      netTotal: euros(net + added),
    };
  }

  private originOf({ nature }: Operation): string {
    return nature === 'INVESTMENT_FROM_COMPANY'
      ? this.say('Versement obligatoire', 'Compulsory payment')
      : this.say('Versement volontaire', 'Voluntary payment');
  }

  investment(operation: Operation): InvestmentDemandRecord {
    const lots = this.lotsOf(operation);
    // Here the origin alone decides, unlike in isAdded, which also looks at the nature.
    const own = lots.filter(({ origin }) => origin !== 'ABD');
    const added = paid(lots) - paid(own);
    const { askedOn, status, planned, id, charges, blocked } = operation;
    // The blocked account's share is added by hand because the lots do not contain it.
    const invested = paid(own) + (blocked?.cents ?? 0);
    // Each lot grows by its fund's price since the day it was bought and is rounded separately. 10
    // 000 cents bought at 20 and now priced at 21 have gained 500. The employer's part is left
    // out.
    const gain = sumOf(own, ({ cents, fund, day }) =>
      Math.round(cents * (priceOf(fund, this.portfolio.valuationDay) / priceOf(fund, day) - 1)),
    );
    // Only a planned payment can be taken back. Once cancelled, its retraction counts as
    // requested.
    const waiting = status === 'CANCELED' ? 'REQUESTED' : 'APPLICABLE';
    const isInsured = lots.some(({ plan }) => plan.manager !== 'KVO');
    // The tax choice comes from the first own lot whose compartment has an entry in TAX. A lot
    // without a compartment is treated as one that has none and is passed over.
    return {
      id,
      originLabel: this.originOf(operation),
      date: askedOn,
      status,
      retraction: {
        eligibility: planned ? waiting : 'NOT_APPLICABLE',
        cutOff: addDays(askedOn, 30),
        initialAmount: euros(invested),
        ...(added && { initialAdditionalinvestmentAmount: euros(added) }),
        ...(isInsured && { fees: euros(INSURER_FEES) }),
        amount: euros(invested + gain),
        gainsOrLossesAmount: euros(gain),
      },
      investmentAmount: euros(invested),
      ...(added && { additionalInvestmentAmount: euros(added) }),
      netTotalAmount: euros(invested + added),
      investments: [
        ...groupsOf(own, lineOf).map(([line, held]) => {
          // The employer's lots for the same plan and fund hang below the employee's line instead
          // of forming their own.
          const matching = lots.filter((lot) => lineOf(lot) === line && lot.origin === 'ABD');
          const [first] = matching;
          // With charges, net is raised to what was paid before fees, while netInvested keeps what
          // reached the fund: 10 000 cents invested with fees of 200 show 102 and 100 euros.
          return {
            ...this.invested(held, status),
            ...(charges && {
              net: euros(paid(held) + charges.fees),
              fees: euros(charges.fees),
              socialContributions: euros(charges.socialContributions),
            }),
            ...(first && {
              additionalInvestment: {
                ...this.invested([first, ...matching.slice(1)], status),
                gross: euros(paid(matching)),
              },
            }),
          };
        }),
        ...blockedLines(operation),
      ],
      taxFreeOpportunity: own
        .map(({ subCompartment }) => TAX[subCompartment ?? 'PEE_INVESTMENTS'])
        .find(Boolean),
    };
  }

  private invested(lots: readonly [Lot, ...Lot[]], status: TransactionStatus): InvestedLine {
    // Plan, fund, day and release date are read from the first lot for the whole line. Callers
    // must pass lots that share them, as the grouping by lineOf does for plan and fund.
    const [{ fund, plan, day, release }] = lots;
    const amount = euros(paid(lots));
    return {
      fundId: fund.id,
      fundLabel: fund.label,
      product: { code: plan.code, displayableCode: plan.shownCode },
      blockingPeriod: { retirement: plan.lock === 'retirement' },
      availabilityDate: release,
      investmentDate: day,
      net: amount,
      netInvested: amount,
      type: 'FUND',
      units: parts(sumOf(lots, ({ units }) => units)),
      unitValue: eurosPerUnit(fund, day),
      status,
    };
  }

  payment(operation: Operation): PaymentDemandRecord {
    const exits = this.exitsOf(operation);
    const { ledger } = this.portfolio;
    // Used as the amount only when the request named none.
    const gross = sumOf(exits, (exit) => ledger.valueOf(exit));
    const levies = this.leviesOn(operation);
    // Sales are grouped by plan and then by fund. Without a known payment day, the usual delay is
    // added to the day of the request. The fields of payout come last and replace those of the
    // same name.
    return {
      id: operation.id,
      date: operation.askedOn,
      type: operation.nature as TransactionKind,
      status: operation.status,
      payments: [
        {
          socialContributions: {
            amount: euros(levies.social),
            rate: SOCIAL_RATE,
            isSingleStandardDebit: false,
          },
          ...(levies.incomeTax && {
            mandatoryContributions: { amount: euros(levies.incomeTax), rate: INCOME_RATE },
          }),
          net: euros((operation.asked?.cents ?? gross) - totalOf(levies)),
          date: operation.paidOn ?? addDays(operation.askedOn, PAYMENT_DAYS),
          method: 'TRANSFER',
          products: [
            ...groupsOf(exits, ({ lot }) => lot.plan).map(([plan, ofPlan]) => ({
              id: plan.id,
              displayableCode: plan.shownCode,
              investmentOptions: groupsOf(ofPlan, ({ lot }) => lot.fund).map(([fund, sold]) => ({
                id: String(fund.id),
                type: 'FUND' as const,
                label: fund.label,
                ...this.sold(fund, sold, 'gross'),
              })),
            })),
            ...blockedProducts(operation),
          ],
        },
      ],
      taxExemptionDemand: !!operation.isTaxExempt,
      containsVolontaryPaymentsPaid: exits.some(({ lot }) => lot.subCompartment === 'ALLOWABLE_PAYMENTS'),
      ...operation.payout,
    };
  }

  transfer(operation: Operation): TransferRecord {
    const exits = this.exitsOf(operation);
    // The employer's addition is kept apart, so that it does not enter the shares of the moved
    // savings below.
    const [added, moved] = partition(this.lotsOf(operation), isAdded);
    // Expects lots of one fund; the first one's day dates the price.
    const invested = (bought: readonly [Lot, ...Lot[]]) => {
      const [{ fund, day }] = bought;
      return {
        id: String(fund.id),
        label: fund.label,
        amount: euros(paid(bought)),
        unit: parts(sumOf(bought, ({ units }) => units)),
        reinvestmentValue: { date: day, amount: unitPriceOf(fund, day) },
      };
    };
    // On the issuing side, lots in a scheme are gathered under it even if they belong to several
    // funds. On the receiving side, a rate is the fund's percentage of the moved savings with two
    // decimals: one third gives 3 333 / 100 = 33.33. Rates are rounded one by one and may miss 100
    // by a little. The fields of sides are spread later and so take precedence.
    return {
      id: operation.id,
      type: operation.nature as TransferRecord['type'],
      status: operation.status as TransferRecord['status'],
      date: operation.askedOn,
      issuingProducts: groupsOf(exits, ({ lot }) => lot.plan).map(([plan, ofPlan]) => ({
        ...namesOf(plan),
        issuingInvestmentOptions: groupsOf(ofPlan, ({ lot }) => lot.scheme ?? lot.fund).map(
          ([from, sold]) => ({
            id: String(from.id),
            label: from.label,
            type: isScheme(from) ? 'DIRECTED_SCHEME' : 'FUND',
            ...this.sold(sold[0].lot.fund, sold, 'amount'),
          }),
        ),
      })),
      receivingProducts: groupsOf(moved, ({ plan }) => plan).map(([plan, ofPlan]) => ({
        ...namesOf(plan),
        receivingInvestmentOptions: groupsOf(ofPlan, ({ fund }) => fund).map(([, bought]) => ({
          ...invested(bought),
          rate: Math.round((10_000 * paid(bought)) / paid(moved)) / 100,
        })),
        additionalInvestments: groupsOf(
          added.filter((lot) => lot.plan === plan),
          ({ fund }) => fund,
        ).map(([, bought]) => ({ additionalInvestmentOptions: [invested(bought)] })),
      })),
      ...operation.sides,
      _links: {
        self: {
          href: pathOf('transfer.transferV2', { employeeId: this.employeeId, transferId: operation.id }),
        },
      },
    };
  }

  dividend(operation: Operation): FundDividendRecord {
    const lots = this.lotsOf(operation);
    const { paidOut } = operation;
    // A dividend paid in money names its fund. A reinvested one falls back on the issuer, then on
    // the fund that was bought.
    const fund = paidOut?.fund ?? operation.issuer ?? lots[0]?.fund;
    const { ledger } = this.portfolio;
    // Counted on the day before, so that units bought with the dividend on its own day are not
    // among those that earned it.
    const held = sumOf(
      ledger.holdingsAt(addDays(operation.askedOn, -1)).filter(({ lot }) => lot.fund === fund),
      ({ units }) => units,
    );
    // A payment is recorded net, so gross is worked back from it: at a rate of 20 percent, 800
    // cents net come from 800 / 0.8 = 1 000. A reinvested dividend bears no levy here, and its
    // lots give both amounts.
    const gross = paidOut ? Math.round(paidOut.cents / (1 - SOCIAL_RATE / 100)) : paid(lots);
    const net = paidOut?.cents ?? gross;
    const referenceTo = (one?: Fund) => ({ id: String(one?.id ?? ''), label: one?.label ?? '' });
    const payment = paymentOf(gross, net, operation.askedOn);
    const byCompany = { sender: 'COMPANY', method: undefined, date: undefined } as const;
    // The factor 1e9 turns cents and hundred-thousandths of units into millionths of a euro: 1 000
    // cents on 2 000 000 parts, or 20 units, give 500 000, told as 0.5 euros per unit. Without
    // units it is 0, which avoids a division by zero. In the company's case netDividend is set a
    // second time, so that spread must stay after the first.
    return {
      id: operation.id,
      status: operation.status,
      couponDetachmentDate: operation.askedOn,
      issuingFund: referenceTo(fund),
      ...(!paidOut && { receivingFund: referenceTo(lots[0]?.fund) }),
      initialUnits: parts(held),
      dividendPerUnit: { value: held ? Math.round((gross * 1e9) / held) / 1e6 : 0, currencyCode: 'EUR' },
      grossDividend: euros(gross),
      netDividend: euros(net),
      ...(!paidOut && { dividendUnits: parts(sumOf(lots, ({ units }) => units)) }),
      // The levies stand once: withheld from the dividend by the keeper, from its payment by a company.
      ...(paidOut &&
        (operation.status === 'PAID_BY_COMPANY'
          ? { netDividend: euros(gross), paymentDemands: [{ payment: { ...payment, ...byCompany } }] }
          : {
              socialContribution: euros(gross - net),
              paymentDemands: [{ payment: { ...payment, gross: euros(net), fees: [] } }],
            })),
    };
  }

  /** The interest of financial years, announced in spring. */
  income({ id, askedOn, exercises }: Operation): BcaIncomesRecord {
    if (!exercises) throw new Error(`No exercise belongs to ${id}`);
    // A payment exists only if at least one year was distributed, and it sums those years alone.
    // The totals above it cover reinvested years too.
    const paidOut = exercises.filter(({ treatment }) => treatment === 'DISTRIBUTION');
    return {
      id,
      ...incomeAmountsOf(exercises),
      taxYears: exercises.map((exercise) => ({
        start: exercise.start,
        status: paidOut.includes(exercise) ? 'PAID' : 'REINVESTED',
        ...incomeAmountsOf([exercise]),
      })),
      cutoffDate: askedOn,
      ...(paidOut.length > 0 && {
        payments: [paymentOf(sumOf(paidOut, grossIncomeOf), sumOf(paidOut, netIncomeOf), askedOn)],
      }),
    };
  }

  /** After a unit split: past prices are in new units, so the old units were worth more. */
  adjustment(operation: Operation): UnitsAdjustmentRecord {
    const { fund, ratio } = operation.split ?? {};
    // A ratio of 0 is refused as well, since the old number of units is found by dividing by it.
    if (!fund || !ratio) throw new Error(`No fund belongs to ${operation.id}`);
    const day = operation.askedOn;
    const held = this.portfolio.ledger.holdingsAt(day).filter(({ lot }) => lot.fund === fund);
    // The ledger's units are already the new ones. With 200 units at 2 euros and a ratio of 10,
    // there were 20 units at 20 euros before: 400 euros on both sides, which is why one amount
    // serves for before and after.
    const units = sumOf(held, (one) => one.units);
    const price = priceOf(fund, day);
    const worth = euros(sumOf(held, ({ cents }) => cents));
    return {
      id: operation.id,
      date: day,
      status: operation.status,
      investmentOption: { label: fund.label },
      ratio,
      initialUnitValue: {
        amount: { value: (price * ratio) / 10_000, currencyCode: 'EUR' },
        date: addDays(day, -1),
      },
      unitValueAfter: { amount: unitPriceOf(fund, day), date: day },
      initialUnits: parts(Math.round(units / ratio)),
      unitsAfter: parts(units),
      initialAmount: worth,
      amountAfter: worth,
    };
  }

  /**
   * A payment calls the amount gross and a transfer calls it amount, so the caller chooses the
   * key. The cast is needed because TypeScript does not keep the name of a computed key. The first
   * exit's day dates the price.
   */
  private sold<K extends 'gross' | 'amount'>(fund: Fund, exits: readonly [Exit, ...Exit[]], name: K) {
    const [{ day }] = exits;
    const amount = euros(sumOf(exits, (exit) => this.portfolio.ledger.valueOf(exit)));
    return {
      ...({ [name]: amount } as Record<K, Amount>),
      units: parts(sumOf(exits, ({ units }) => units)),
      disvestmentValue: { date: day, amount: unitPriceOf(fund, day) },
    };
  }

  private leviesOn(operation: Operation): Levies {
    const { ledger } = this.portfolio;
    // The levies depend on the gain within each sale and on its lot, so the exits are passed on
    // one by one, not as a sum. The call below without this is the imported function, not this
    // method.
    const gains = this.exitsOf(operation).map((exit) => ({ lot: exit.lot, gain: ledger.gainOf(exit) }));
    return leviesOn(gains, operation.isTaxExempt);
  }

  private lotsOf({ id, planned }: Operation): readonly Lot[] {
    // Planned lots replace the ledger's completely; the two are not merged.
    if (planned) return planned;
    return this.portfolio.ledger.lots.filter(({ operation }) => operation === id);
  }

  private exitsOf({ id }: Operation): Exit[] {
    // In the ledger's order, and empty for an operation that sold nothing, which callers use to
    // tell the two cases apart.
    return this.portfolio.ledger.exits.filter(({ operation }) => operation === id);
  }
}
