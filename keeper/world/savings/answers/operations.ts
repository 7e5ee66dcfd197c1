import type { Amount } from '@core/models/common';
import type {
  BcaIncomesRecord,
  FundDividendRecord,
  InvestedLine,
  InvestmentDemandRecord,
  PaymentDemandRecord,
  UnitsAdjustmentRecord,
} from '@core/models/operation-records';
import type { TransactionRecord } from '@core/models/transaction';
import type { TransferRecord } from '@core/models/transfer';
import type { TransactionKind, TransactionStatus } from '@core/models/transaction-values';
import { pathOf, type Place } from '../../../http/route-table';
import type { Say } from '../../cms';
import { addDays, addMonths, type Day } from '../../day';
import { euros, groupsOf, parts, sumOf, type Cents } from '../amounts';
import { priceOf, type Fund } from '../funds';
import type { Exit, Lot } from '../ledger';
import type { Operation, Portfolio } from '../portfolio';
import { namesOf, SOCIAL_RATE } from './savings';

/** Operations that nothing more will happen to. */
const OVER: readonly TransactionStatus[] = [
  'INVESTED',
  'REINVESTED',
  'PAID',
  'EXECUTED',
  'COMPLETED',
  'CLOSED',
  'CANCELED',
  'DELETED',
];

const DETAILS: Partial<Record<TransactionKind, Place>> = {
  INVESTMENT_DEMANDS: 'transaction.investmentDemands/:operationId',
  PAYMENT_DEMANDS: 'transaction.paymentDemands/:operationId',
  DIVIDENDS: 'transaction.fundDividends/:operationId',
  INCOMES: 'transaction.bcaIncomes/:operationId',
  UNIT_ADJUSTMENTS: 'transaction.unitsAdjustments/:operationId',
  PROFIT_SHARINGS: 'profitsharing.profitSharingTimeLine',
  TRANSFERS: 'transfer.transferV2',
};

const unitPrice = (fund: Fund, day: Day): Amount => ({
  value: priceOf(fund, day) / 10_000,
  currencyCode: 'EUR',
});
const paid = (lots: readonly Lot[]): Cents => sumOf(lots, ({ cents }) => cents);

/** Reads from the entries what each operation was about. */
export class OperationReader {
  constructor(
    private readonly portfolio: Portfolio,
    private readonly employeeId: string,
    private readonly company: string,
    private readonly say: Say,
  ) {}

  list(from: Day, to: Day, statuses: readonly string[]): TransactionRecord[] {
    return this.portfolio.operations
      .filter(
        ({ askedOn, status }) =>
          askedOn >= from && askedOn <= to && (!statuses.length || statuses.includes(status)),
      )
      .sort((a, b) => b.askedOn.localeCompare(a.askedOn))
      .map((operation) => this.line(operation));
  }

  private line(operation: Operation): TransactionRecord {
    const { id, kind, askedOn, status, nature, asked } = operation;
    const lots = this.lotsOf(operation);
    const exits = this.exitsOf(operation);
    const own = paid(lots.filter(({ origin }) => origin !== 'ABD'));
    const added = paid(lots) - own;
    const moved = exits.length ? sumOf(exits, (exit) => this.portfolio.ledger.valueOf(exit)) : own;
    const net = asked?.cents ?? moved;
    const detail = operation.place ?? DETAILS[kind];
    const from = asked?.fundLabel ?? exits[0]?.lot.fund.label;
    return {
      id,
      date: askedOn,
      type: kind,
      status,
      finished: OVER.includes(status),
      nature,
      amounts: {
        net: euros(net),
        ...(added && { netAdditionalInvestment: euros(added) }),
        netTotal: euros(net + (exits.length ? 0 : added)),
      },
      ...((kind === 'TRANSFERS' || kind === 'DIVIDENDS') && {
        issuingFundLabel: from ?? lots[0]?.fund.label,
      }),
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
            }),
          },
        },
      }),
    };
  }

  investment(operation: Operation): InvestmentDemandRecord {
    const lots = this.lotsOf(operation);
    const own = lots.filter(({ origin }) => origin !== 'ABD');
    const added = paid(lots) - paid(own);
    const { askedOn, status, asked, id } = operation;
    const cutOff = addDays(askedOn, 30);
    return {
      id,
      originLabel: this.say('Versement volontaire', 'Voluntary payment'),
      date: askedOn,
      status,
      retraction: {
        eligibility: cutOff >= this.portfolio.today ? 'APPLICABLE' : 'NOT_APPLICABLE',
        cutOff,
        initialAmount: euros(paid(own)),
        amount: euros(paid(own)),
        gainsOrLossesAmount: euros(0),
      },
      investmentAmount: euros(asked?.cents ?? paid(own)),
      ...(added && { additionalInvestmentAmount: euros(added) }),
      netTotalAmount: euros(asked?.cents ?? paid(lots)),
      investments: groupsOf(own, ({ fund }) => fund).map(([fund, held]) => {
        const matching = lots.filter((lot) => lot.fund === fund && lot.origin === 'ABD');
        const [first] = matching;
        return {
          ...this.invested(held),
          ...(first && {
            additionalInvestment: {
              ...this.invested([first, ...matching.slice(1)]),
              gross: euros(paid(matching)),
            },
          }),
        };
      }),
      taxFreeOpportunity: lots.some(({ subCompartment }) => subCompartment === 'ALLOWABLE_PAYMENTS')
        ? 'STANDARD'
        : undefined,
    };
  }

  private invested(lots: readonly [Lot, ...Lot[]]): InvestedLine {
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
      unitValue: priceOf(fund, day) / 10_000,
      status: 'INVESTED',
    };
  }

  payment(operation: Operation): PaymentDemandRecord {
    const exits = this.exitsOf(operation);
    const { ledger } = this.portfolio;
    const gross = sumOf(exits, (exit) => ledger.valueOf(exit));
    const gain = sumOf(
      exits,
      (exit) => ledger.valueOf(exit) - Math.round((exit.lot.cents * exit.units) / exit.lot.units),
    );
    const levies = Math.round((Math.max(gain, 0) * SOCIAL_RATE) / 100);
    return {
      id: operation.id,
      date: operation.askedOn,
      type: 'AVAILABLE_ASSETS_REDEMPTION',
      status: operation.status,
      payments: [
        {
          socialContributions: { amount: euros(levies), rate: SOCIAL_RATE, isSingleStandardDebit: false },
          net: euros((operation.asked?.cents ?? gross) - levies),
          date: addDays(operation.askedOn, 5),
          method: 'TRANSFER',
          products: groupsOf(exits, ({ lot }) => lot.plan).map(([plan, ofPlan]) => ({
            id: plan.id,
            displayableCode: plan.shownCode,
            investmentOptions: groupsOf(ofPlan, ({ lot }) => lot.fund).map(([fund, sold]) => ({
              id: String(fund.id),
              type: 'FUND',
              label: fund.label,
              ...this.sold(fund, sold, 'gross'),
            })),
          })),
        },
      ],
      taxExemptionDemand: false,
    };
  }

  transfer(operation: Operation): TransferRecord {
    const exits = this.exitsOf(operation);
    const lots = this.lotsOf(operation);
    return {
      id: operation.id,
      type: operation.nature.code as TransferRecord['type'],
      status: operation.status as TransferRecord['status'],
      date: operation.askedOn,
      issuingProducts: groupsOf(exits, ({ lot }) => lot.plan).map(([plan, ofPlan]) => ({
        ...namesOf(plan),
        issuingInvestmentOptions: groupsOf(ofPlan, ({ lot }) => lot.fund).map(([fund, sold]) => ({
          id: String(fund.id),
          label: fund.label,
          type: 'FUND',
          ...this.sold(fund, sold, 'amount'),
        })),
      })),
      receivingProducts: groupsOf(lots, ({ plan }) => plan).map(([plan, ofPlan]) => ({
        ...namesOf(plan),
        receivingInvestmentOptions: groupsOf(ofPlan, ({ fund }) => fund).map(([fund, bought]) => ({
          id: String(fund.id),
          label: fund.label,
          rate: Math.round((10_000 * paid(bought)) / paid(lots)) / 100,
          amount: euros(paid(bought)),
          unit: parts(sumOf(bought, ({ units }) => units)),
          reinvestmentValue: { date: bought[0].day, amount: unitPrice(fund, bought[0].day) },
        })),
      })),
      _links: {
        self: {
          href: pathOf('transfer.transferV2', { employeeId: this.employeeId, transferId: operation.id }),
        },
      },
    };
  }

  dividend(operation: Operation): FundDividendRecord {
    const lots = this.lotsOf(operation);
    const fund = lots[0]?.fund;
    const { ledger } = this.portfolio;
    const held = sumOf(
      ledger.holdingsAt(addDays(operation.askedOn, -1)).filter(({ lot }) => lot.fund === fund),
      ({ units }) => units,
    );
    const gross = paid(lots);
    const reference = { id: String(fund?.id ?? ''), label: fund?.label ?? '' };
    return {
      id: operation.id,
      status: operation.status,
      couponDetachmentDate: operation.askedOn,
      issuingFund: reference,
      receivingFund: reference,
      initialUnits: parts(held),
      dividendPerUnit: { value: held ? Math.round((gross * 1e7) / held) / 1e4 : 0, currencyCode: 'EUR' },
      grossDividend: euros(gross),
      netDividend: euros(gross),
      dividendUnits: parts(sumOf(lots, ({ units }) => units)),
    };
  }

  /** The interest of one exercise, told in the spring after it. */
  income(operation: Operation): BcaIncomesRecord {
    const exercise = this.portfolio.ledger.interests.find(({ end }) => operation.id.endsWith(end));
    if (!exercise) throw new Error(`No exercise belongs to ${operation.id}`);
    const { cents, capitalised, rate, treatment, start } = exercise;
    const gross = capitalised || Math.round((cents * rate) / 100);
    const levies = Math.round((gross * SOCIAL_RATE) / 100);
    const isPaid = treatment === 'DISTRIBUTION';
    const amounts = {
      initialSaving: euros(cents),
      previousIncome: euros(0),
      grossIncome: euros(gross),
      socialContribution: euros(isPaid ? levies : 0),
      mandatoryContribution: euros(0),
      netIncome: euros(isPaid ? gross - levies : gross),
      saving: euros(cents + capitalised),
    };
    return {
      id: operation.id,
      ...amounts,
      taxYears: [{ start, status: isPaid ? 'PAID' : 'REINVESTED', ...amounts }],
      cutoffDate: operation.askedOn,
      ...(isPaid && {
        payments: [
          {
            gross: euros(gross),
            fees: [{ type: 'SOCIAL_CONTRIBUTION', amount: euros(levies) }],
            net: euros(gross - levies),
            sender: 'VELMORA_QUILLANE',
            method: 'TRANSFER',
            date: addMonths(operation.askedOn, 1),
          },
        ],
      }),
    };
  }

  /** One old unit became several new ones: the price of the past counts in new units, the old ones were worth more. */
  adjustment(operation: Operation): UnitsAdjustmentRecord {
    const { fund, ratio } = operation.split ?? {};
    if (!fund || !ratio) throw new Error(`No fund belongs to ${operation.id}`);
    const day = operation.askedOn;
    const held = this.portfolio.ledger.holdingsAt(day).filter(({ lot }) => lot.fund === fund);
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
      unitValueAfter: { amount: unitPrice(fund, day), date: day },
      initialUnits: parts(Math.round(units / ratio)),
      unitsAfter: parts(units),
      initialAmount: worth,
      amountAfter: worth,
    };
  }

  private sold<K extends 'gross' | 'amount'>(fund: Fund, exits: readonly [Exit, ...Exit[]], name: K) {
    const [{ day }] = exits;
    const amount = euros(sumOf(exits, (exit) => this.portfolio.ledger.valueOf(exit)));
    return {
      ...({ [name]: amount } as Record<K, Amount>),
      units: parts(sumOf(exits, ({ units }) => units)),
      disvestmentValue: { date: day, amount: unitPrice(fund, day) },
    };
  }

  private lotsOf({ id }: Operation): Lot[] {
    return this.portfolio.ledger.lots.filter(({ operation }) => operation === id);
  }

  private exitsOf({ id }: Operation): Exit[] {
    return this.portfolio.ledger.exits.filter(({ operation }) => operation === id);
  }
}
