/*
 * Records a fixed history of payment demands and transfers in a portfolio, with amounts written
 * out in cents. Small builders price a fund's option on the day of its operation, and others wrap
 * such options under a plan. Each exported function has its own add, which fills the common
 * fields, derives the asked amount from the details and hands the operation to the portfolio. Days
 * are counted from the portfolio's today, so the history moves along with it. Fees and net amounts
 * are not computed from each other, so they must be kept in balance by hand.
 */
import type { PaymentDemandInvestmentOption, PaymentDemandRecord } from '@core/models/operation-records';
import type { TransactionKind } from '@core/models/transaction-values';
import type { TransferIssuingOption, TransferReceivingOption, TransferRecord } from '@core/models/transfer';
import type { TransferKind } from '@core/models/transfer-values';
import { addDays, businessDayUntil, yearOf, type Day } from '../day';
import { cents, euros, parts, sumOf, type Cents } from './amounts';
import { namesOf, SOCIAL_RATE } from './answers/savings';
import { LEVIES } from './bonuses/grant';
import { eurosPerUnit, FUNDS, priceOf, unitPriceOf, unitsFor, type Fund } from './funds';
import type { Plan, Scheme } from './ledger';
import type { Operation, Portfolio } from './portfolio';

/*
 * Past operations with fees and other particulars that the ledger has no entries for. Each carries its own detail, at
 * the prices of its day, and leaves the savings as they are.
 */

const { money, bonds, balance, shares, climate } = FUNDS;

interface Plans {
  company: Plan;
  group: Plan;
  retirement: Plan;
  account: Plan;
  grid: Scheme;
}

/**
 * Only the calendar year is counted back: with today in 2025, 3 and '03-14' give 2022-03-14, which
 * then goes through businessDayUntil. With yearsAgo at 1 or more, the date passed on lies before
 * today.
 */
const dayOf = ({ today }: Portfolio, yearsAgo: number, on: string): Day =>
  businessDayUntil(`${yearOf(today) - yearsAgo}-${on}`);

/**
 * The amount itself is not returned, because each record type names it differently; the three
 * builders below add it.
 */
const trade = (fund: Fund, worth: Cents, day: Day) => ({
  names: { id: String(fund.id), label: fund.label, type: 'FUND' as const },
  units: parts(unitsFor(worth, priceOf(fund, day))),
  value: { date: day, amount: unitPriceOf(fund, day) },
});

const redeemed = (fund: Fund, gross: Cents, day: Day): PaymentDemandInvestmentOption => {
  const { names, units, value } = trade(fund, gross, day);
  return { ...names, gross: euros(gross), units, disvestmentValue: value };
};
const sold = (fund: Fund, gross: Cents, day: Day): TransferIssuingOption => {
  const { names, units, value } = trade(fund, gross, day);
  return { ...names, amount: euros(gross), units, disvestmentValue: value };
};
/**
 * The rate is the percentage of the transfer that goes into this fund. It is not checked against
 * the amount, and stays undefined for money outside the split.
 */
const bought = (fund: Fund, net: Cents, day: Day, rate?: number): TransferReceivingOption => {
  const { names, units, value } = trade(fund, net, day);
  return { ...names, rate, amount: euros(net), unit: units, reinvestmentValue: value };
};

const drawnOn = ({ id, shownCode }: Plan, ...investmentOptions: PaymentDemandInvestmentOption[]) => [
  { id, displayableCode: shownCode, investmentOptions },
];
const outOf = (plan: Plan, ...issuingInvestmentOptions: TransferIssuingOption[]) => [
  { ...namesOf(plan), issuingInvestmentOptions },
];
const into = (plan: Plan, ...receivingInvestmentOptions: TransferReceivingOption[]) => ({
  ...namesOf(plan),
  receivingInvestmentOptions,
});

/**
 * The asked amount is the sum of the net payments, and one without a net counts as 0. The id holds
 * only the kind and the day, so two demands must not fall on the same day.
 */
export function addPastPaymentDemands(portfolio: Portfolio, { company, group, account }: Plans): void {
  const add = (nature: TransactionKind, askedOn: Day, payout: Partial<PaymentDemandRecord>): Operation =>
    portfolio.record({
      id: `PAYMENT_DEMANDS-${askedOn}`,
      kind: 'PAYMENT_DEMANDS',
      askedOn,
      status: 'PAID',
      nature,
      asked: { cents: sumOf(payout.payments ?? [], ({ net }) => cents(net ?? 0)) },
      payout,
    });

  const released = dayOf(portfolio, 3, '03-14');
  // Each net follows from its own lines: 240_000 - 6_192 - 1_200 - 2_500 - 500 - 100 = 229_508,
  // and 60_000 - 640 - 1_000 - 300 + 850 = 58_910, where the interest is added. The asked amount
  // is thus 288_418. The blocked account's option is written by hand, as it has no fund to price.
  add('EARLY_RELEASE', released, {
    taxExemptionDemand: true,
    containsVolontaryPaymentsPaid: true,
    payments: [
      {
        products: drawnOn(company, redeemed(balance, 240_000, released)),
        socialContributions: { amount: euros(6_192), rate: SOCIAL_RATE },
        costOnPurchase: euros(1_200),
        fee: euros(2_500),
        phoneOrderFee: euros(500),
        heldVat: euros(100),
        net: euros(229_508),
        date: addDays(released, 5),
        method: 'TRANSFER',
      },
      {
        products: drawnOn(account, {
          id: account.id,
          type: 'BCA',
          label: account.label,
          gross: euros(60_000),
        }),
        mandatoryContributions: { amount: euros(640), rate: 12.8 },
        payrollDeduction: euros(1_000),
        faxOrderFee: euros(300),
        simpleInterest: euros(850),
        net: euros(58_910),
        date: addDays(released, 9),
        method: 'CHECK',
      },
    ],
  });

  const exceptional = dayOf(portfolio, 4, '10-18');
  // Two funds share one payment: 50_000 + 30_000 - 3_600 = 76_400.
  add('MINISTRY_MEASURE_REDEMPTION', exceptional, {
    taxExemptionDemand: true,
    payments: [
      {
        products: drawnOn(
          group,
          redeemed(balance, 50_000, exceptional),
          redeemed(shares, 30_000, exceptional),
        ),
        socialContributions: { amount: euros(3_600), rate: 30, isSingleStandardDebit: true },
        net: euros(76_400),
        date: addDays(exceptional, 5),
        method: 'TRANSFER',
      },
    ],
  });

  const shared = dayOf(portfolio, 4, '05-24');
  // Paid without touching a plan, so there are no products and the net alone gives the asked
  // amount.
  add('COMPLEMENTARY_PROFIT_SHARING', shared, {
    payments: [{ net: euros(42_000), date: addDays(shared, 5), method: 'TRANSFER' }],
  });

  // The flag is set on the operation that add returns, since its payout has no place for it.
  add('RCI_BILLING', dayOf(portfolio, 4, '02-10'), { payments: [{ net: euros(2_400) }] }).hasNoLink = true;
}

export function addPastTransfers(
  portfolio: Portfolio,
  { company, group, retirement, account, grid }: Plans,
): void {
  // `from` names a single source, and is undefined when several funds or the blocked account are
  // drawn on.
  const add = (
    nature: TransferKind,
    askedOn: Day,
    from: Fund | Scheme | undefined,
    sides: Pick<TransferRecord, 'issuingProducts' | 'receivingProducts'>,
  ): Operation => {
    // Only what leaves counts as asked. Incoming money may be less, after fees, or more, with the
    // employer's part.
    const leaving = (sides.issuingProducts ?? []).flatMap(
      (product) => product.issuingInvestmentOptions ?? [],
    );
    return portfolio.record({
      id: `TRANSFERS-${askedOn}`,
      kind: 'TRANSFERS',
      askedOn,
      status: 'COMPLETED',
      nature,
      asked: { cents: sumOf(leaving, ({ amount }) => cents(amount)), from },
      sides,
    });
  };

  const switched = dayOf(portfolio, 2, '03-05');
  // Of the 100_000 sold, 1_000 + 500 + 200 go on the way out and 500 on entry, which leaves the
  // 97_800 bought. Rounding the price down to whole euros keeps the floor value from exceeding
  // that day's price.
  add('ARBITRATION', switched, balance, {
    issuingProducts: outOf(retirement, {
      ...sold(balance, 100_000, switched),
      redemptionFees: euros(1_000),
      transferFees: euros(500),
      socialContributions: euros(200),
      floorValue: Math.floor(eurosPerUnit(balance, switched)),
      availability: { isAvailable: false, date: '2043-05-01' },
      frenchInvestmentCompartment: { type: 'VOLUNTARY_INVESTMENT', isFrenchTaxFreeOpportunity: true },
    }),
    receivingProducts: [
      into(retirement, { ...bought(bonds, 97_800, switched, 100), entranceFees: euros(500) }),
    ],
  });

  const spread = dayOf(portfolio, 2, '06-20');
  // Levies are rounded to a whole cent first and then subtracted, so net and levies add up to the
  // gross exactly. Units are counted on the net.
  const matched = (fund: Fund, gross: Cents): TransferReceivingOption => {
    const levies = Math.round(gross * LEVIES);
    return { ...bought(fund, gross - levies, spread), socialContributions: euros(levies) };
  };
  // The 150_000 that leaves is split into 60_000 (40 %) and 90_000 (60 %). The additional 30_000
  // comes on top, so it has no rate and is not part of the asked amount.
  add('TRANSFER', spread, undefined, {
    issuingProducts: outOf(company, sold(money, 90_000, spread), sold(balance, 60_000, spread)),
    receivingProducts: [
      into(group, bought(shares, 60_000, spread, 40)),
      {
        ...into(retirement, bought(balance, 90_000, spread, 60)),
        additionalInvestments: [
          { additionalInvestmentOptions: [matched(balance, 20_000), matched(bonds, 10_000)] },
        ],
      },
    ],
  });

  const relocked = dayOf(portfolio, 3, '06-12');
  // Money changes fund within the same plan and nothing is deducted, so both sides are 50_000.
  add('RELOCKIN', relocked, money, {
    issuingProducts: outOf(company, {
      ...sold(money, 50_000, relocked),
      availability: { isAvailable: true },
    }),
    receivingProducts: [into(company, bought(balance, 50_000, relocked, 100))],
  });

  const shifted = dayOf(portfolio, 1, '01-09');
  // The source is the scheme, though the option sold is a fund. The 1_200 is split into 900 (75 %)
  // and 300 (25 %).
  add('REALLOCATION', shifted, grid, {
    issuingProducts: outOf(group, sold(shares, 1_200, shifted)),
    receivingProducts: [into(group, bought(bonds, 900, shifted, 75), bought(money, 300, shifted, 25))],
  });

  const unblocked = dayOf(portfolio, 4, '09-06');
  // The account's option has neither units nor a price, so it is written out instead of going
  // through sold.
  add('TRANSFER', unblocked, undefined, {
    issuingProducts: outOf(account, {
      id: account.id,
      type: 'BCA',
      label: account.label,
      amount: euros(45_000),
    }),
    receivingProducts: [into(company, bought(balance, 45_000, unblocked, 100))],
  });

  const announced = businessDayUntil(addDays(portfolio.today, -20));
  // The day is twenty days back, not a set date of an earlier year. The status replaces the
  // COMPLETED that add gives, so this one transfer still counts as under way.
  add('MERGER', announced, climate, {
    issuingProducts: outOf(company, sold(climate, 18_000, announced)),
    receivingProducts: [into(company, bought(shares, 18_000, announced, 100))],
  }).status = 'SAVED';
}
