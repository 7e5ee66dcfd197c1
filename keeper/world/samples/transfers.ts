/*
 * Creates the transfers of a sample account and offers functions that add further sample demands
 * or a plan. A demand is first made through Transfers, then recorded finds it again along with the
 * portfolio operation of the same id. Where a demand should look under way, startOn changes both
 * records in place. They describe one event, so a change to one usually needs its match in the
 * other.
 */
import type { TransferDemandRequest, TransferRecord, TransferShare } from '@core/models/transfer';
import type { Account } from '../account';
import { addDays, at, type Day } from '../day';
import { euros } from '../savings/amounts';
import { FUNDS, priceOf, type Fund } from '../savings/funds';
import type { Payments } from '../savings/payments';
import type { Portfolio } from '../savings/portfolio';
import { pee } from '../savings/portfolios';
import { Transfers } from '../savings/transfers';

export interface TransfersData {
  readonly transfers: Transfers;
}

/** Under way: money that moves into another fund of the company plan. */
const moveSavings = (transfers: Transfers): void => {
  const plan = '3307-11';
  transfers.ask({
    issuingProduct: { id: plan, issuingInvestmentOption: { id: `${plan}.${FUNDS.balance.id}` } },
    receivingProduct: {
      id: plan,
      receivingInvestmentOptions: [{ id: `${plan}.${FUNDS.bonds.id}`, rate: 40 }],
    },
  });
};

/**
 * The id is left out because the helper that uses this type builds it from the plan and the fund.
 */
type Part = Omit<TransferDemandRequest['issuingProduct']['issuingInvestmentOption'], 'id'>;

/** One demand of each kind, for the long-time saver. */
export function addOpenTransfers(transfers: Transfers, portfolio: Portfolio): void {
  const { today, valuationDay } = portfolio;
  // Moves savings into bonds within a single plan. It returns the stored demand and operation, not
  // copies, so the steps below can alter them.
  const ask = (plan: string, from: Fund, share: Omit<TransferShare, 'id'>, part: Part = {}) => {
    const { id } = transfers.ask({
      issuingProduct: { id: plan, issuingInvestmentOption: { id: `${plan}.${from.id}`, ...part } },
      receivingProduct: {
        id: plan,
        receivingInvestmentOptions: [{ id: `${plan}.${FUNDS.bonds.id}`, ...share }],
      },
    });
    return recorded(transfers, portfolio, id);
  };

  // The keeper's own reallocations take from several funds at once.
  const first = ask('1204-12', FUNDS.balance, { amount: euros(12_000) });
  // The helper takes one issuing fund per demand, so a demand from two funds is made as two and
  // then merged into the first.
  const second = ask('1204-12', FUNDS.shares, { amount: euros(8_000) });
  first.demand.type = 'REALLOCATION';
  first.demand.issuingProducts?.[0]?.issuingInvestmentOptions?.push(...optionsOf(second.demand));
  // The receiving line must show the total of both sources: 12_000 + 8_000 = 20_000 cents. The
  // empty object only absorbs the write if there is no line.
  Object.assign(linesOf(first.demand)[0] ?? {}, { amount: euros(20_000) });
  // Both functions are read before the first is replaced. If the new one looked up
  // first.operation.settle when called, it would find itself and never end.
  const settles = [first.operation.settle, second.operation.settle];
  first.operation.settle = (day) => settles.forEach((settle) => settle?.(day));
  // The operation keeps its own figure, which has to be the same total as on the receiving line.
  first.operation.asked = { ...first.operation.asked, cents: 20_000 };
  // The first demand now carries the funds and the settle function of the second, so the second
  // leaves both the portfolio and the list of transfers. Otherwise its 8_000 cents would appear
  // twice.
  portfolio.forget(second.demand.id);
  transfers.demands = transfers.demands.filter((one) => one !== second.demand);
  // Has to follow the merge, because startOn marks the issuing options that it finds at that
  // moment as sold.
  startOn(addDays(today, -3), first);

  // Once sold, a line tells its euros and units beside the rate that was asked for.
  const sold = startOn(addDays(today, -2), ask('1204-11', FUNDS.money, { rate: 30 }));
  const amount = optionsOf(sold)[0]?.amount;
  // Prices count ten-thousandths of a euro, hence the factor. An amount of 300 euros at a price of
  // 150_000 gives 3_000_000 / 150_000 = 20 units, kept to four decimals. A missing amount gives 0
  // units.
  const unit = Number(((10_000 * (amount?.value ?? 0)) / priceOf(FUNDS.bonds, valuationDay)).toFixed(4));
  Object.assign(linesOf(sold)[0] ?? {}, { amount, unit });

  const frenchInvestmentCompartment = { type: 'VOLUNTARY_INVESTMENT', isFrenchTaxFreeOpportunity: true };
  // This demand and the next are not passed to startOn, so they stay as ask left them.
  ask('1204-21', FUNDS.balance, { amount: euros(40_000) }, { frenchInvestmentCompartment });
  // The floor is 20 percent above the price, in whole euros rounded up: a price of 212_000 gives
  // 25.44 and so 26.
  const floorValue = Math.ceil((1.2 * priceOf(FUNDS.shares, valuationDay)) / 10_000);
  ask('1204-11', FUNDS.shares, { unit: 2.5 }, { availability: { isAvailable: true }, floorValue });
}

/** An empty plan that keeps money longer than the long-time saver's others. */
export function addEightYearPlan(portfolio: Portfolio): void {
  const id = '1204-14';
  // Makes a repeated call harmless: the plan is added at most once.
  if (portfolio.ledger.plans.some((plan) => plan.id === id)) return;
  portfolio.add(pee({ id, convention: 7, shownCode: 'PEG', label: 'Plan d’épargne groupe', lock: 8 }));
}

/** A saved reblocking that is deductible, and one that is being carried out. */
export function addOpenReblockings(transfers: Transfers, portfolio: Portfolio): void {
  // The money comes from the balance fund of 1204-11 in both cases. Without a third argument the
  // tax field is present but undefined.
  const relock = (plan: string, cents: number, frenchTaxFreeOpportunity?: 'STANDARD') => {
    const { id } = transfers.relock({
      issuingProduct: { id: '1204-11', issuingInvestmentOption: { id: `1204-11.${FUNDS.balance.id}` } },
      receivingProducts: [
        {
          id: plan,
          frenchTaxFreeOpportunity,
          receivingInvestmentOptions: [{ id: `${plan}.${FUNDS.bonds.id}`, amount: euros(cents) }],
        },
      ],
    });
    return recorded(transfers, portfolio, id);
  };
  startOn(addDays(portfolio.today, -2), relock('1204-11', 8_000));
  // Left as relock recorded it, while the one above is moved on to being carried out.
  relock('1204-21', 15_000, 'STANDARD');
}

function recorded(transfers: Transfers, portfolio: Portfolio, id: string) {
  const demand = transfers.demands.find((one) => one.id === id);
  const operation = portfolio.operation(id);
  // Fails at once if either record is missing, so callers never have to handle a half-recorded
  // transfer.
  if (!demand || !operation) throw new Error(`The transfer ${id} was not recorded`);
  return { demand, operation };
}

/** Asked for on an earlier day, and sold the day after. */
function startOn(date: Day, { demand, operation }: ReturnType<typeof recorded>): TransferRecord {
  // The two records name the same day differently, askedOn here and date in the demand, and both
  // must be set.
  Object.assign(operation, { status: 'IN_PROGRESS', askedOn: date });
  Object.assign(demand, {
    status: 'IN_PROGRESS',
    date,
    time: undefined,
    isDeletable: false,
    deadlineTime: at(date, '23:59:00'),
  });
  // For a demand dated three days ago, each issuing option is marked as sold two days ago.
  for (const option of optionsOf(demand)) option.divestment = { date: addDays(date, 1), status: 'EXECUTED' };
  return demand;
}

/**
 * Flattens the options of the issuing plans into a new array that still holds the demand's own
 * objects, so writing to an option changes the demand.
 */
const optionsOf = ({ issuingProducts }: TransferRecord) =>
  (issuingProducts ?? []).flatMap((plan) => plan.issuingInvestmentOptions ?? []);
const linesOf = ({ receivingProducts }: TransferRecord) =>
  (receivingProducts ?? []).flatMap((plan) => plan.receivingInvestmentOptions ?? []);

export const createTransfersData = ({ name, portfolio }: Account, payments: Payments): TransfersData => {
  // The order is fixed when the object is built: last in, first out for ines, and first in, first
  // out for the others.
  const transfers = new Transfers(portfolio, payments, name === 'ines' ? 'LIFO' : 'FIFO');
  if (name === 'ines') moveSavings(transfers);
  return { transfers };
};
