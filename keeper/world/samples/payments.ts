/*
 * Builds an account's Payments from its terms and then gives it a past: mandates, cards, recurring
 * demands and payments under way. The past is made through the methods of Payments, and some
 * results are adjusted by hand where a sample needs a special state. Payments recorded straight in
 * the portfolio come last.
 */
import type { PaidProduct, SavedBankCard } from '@core/models/payment';
import type { Account, ByAccount } from '../account';
import { addMonths, yearOf, type Day } from '../day';
import { euros, type Cents } from '../savings/amounts';
import { FUNDS, type Fund } from '../savings/funds';
import type { PaymentTerms } from '../savings/payment-catalogue';
import { Payments } from '../savings/payments';
import { addPastPayments } from './past-payments';

export interface PaymentsData {
  readonly payments: Payments;
}

const { money, bonds, balance, shares, climate, insurer } = FUNDS;
/**
 * Spread first into a plan, so that later fields win: the plan of ines becomes PEI by its code but
 * keeps the PEE family and lock.
 */
const PEE = { manager: 'KVO', code: 'PEE', family: 'PEE', lock: 5 } as const;

/** Built anew for each world: a plan joins the savings, which change. */
const termsOf = (): ByAccount<PaymentTerms> => ({
  camille: {
    plans: {
      '1204-11': { minimums: { NONE: 5_000, MONTHLY: 2_000 }, opens: 'shares', unmatched: [climate] },
      '1204-12': { mean: 'BANK_CARD' },
      '1204-21': { taxTypes: ['STANDARD', 'MADELIN_LAW'], withdrawalDay: 20 },
      '1204-22': { mean: 'BANK_WITHDRAWAL' },
      '1204-31': { opens: 'blockedAccount' },
    },
  },
  camilleSecond: {
    mean: 'BANK_CARD',
    unopened: [
      {
        ...PEE,
        id: '2210-14',
        convention: 2,
        shownCode: 'PEE',
        label: 'Plan d’épargne long terme',
        funds: [balance, shares],
      },
    ],
    plans: {
      '2210-14': {
        locks: new Map([
          [balance, 3],
          [shares, 8],
        ]),
      },
    },
  },
  ines: {
    isMutual: true,
    unopened: [
      {
        ...PEE,
        id: '3307-14',
        convention: 4,
        code: 'PEI',
        shownCode: 'PEI',
        label: 'Plan d’épargne interentreprises',
        funds: [],
        schemes: [
          {
            id: '3307-14-1',
            label: 'Grille projet',
            managementType: 'EXCLUSIVE',
            subtype: 'GRID',
            horizonType: 'PROJECT',
            subscribed: false,
            shares: [[balance, 100]],
          },
        ],
      },
    ],
  },
  georges: { mean: 'BANK_WITHDRAWAL', periods: [12, 3] },
  hugo: { isUsedUp: true, isTransferOnly: true },
});

const CURRENT_ACCOUNT = {
  bban: '30004000031234567890143',
  bic: 'BRVLFRPPXXX',
  ibanCountryCode: 'FR',
  ibanKey: 76,
};
const CLOSED_ACCOUNT = {
  bban: '20041010050500013M02606',
  bic: 'PSSTFRPPLYO',
  ibanCountryCode: 'FR',
  ibanKey: 14,
};
/**
 * Only the account number and key differ from the closed account. The key is held as a number, so
 * it needs a leading zero to fill the two digits of an IBAN.
 */
const ACCOUNT_WITH_KEY_5 = { ...CLOSED_ACCOUNT, bban: '20041010050500046K02671', ibanKey: 5 };

/**
 * The amount comes in cents and is converted here. The option's id joins plan and fund with a dot,
 * so it starts with "1204-11." for that plan.
 */
const into = (plan: string, fund: Fund, amount: Cents): PaidProduct => ({
  id: plan,
  investmentOptions: [{ id: `${plan}.${fund.id}`, amount: euros(amount) }],
});

const addClosedAccount = (payments: Payments): void => {
  // The flag is set on the returned object, which works only as long as addMandate returns the one
  // that Payments keeps.
  payments.addMandate(CLOSED_ACCOUNT).unusableForInvestment = true;
};

/** Every means, and a recurring payment in each state. The second card has expired. */
const payRegularly = (payments: Payments, today: Day): void => {
  // Years count from the current one, so -1 is November of last year and has expired on any day,
  // while 2 and 3 remain valid.
  const card = (id: string, cardNumber: string, effectiveBrand: string, years: number): SavedBankCard => ({
    id,
    cardNumber,
    effectiveBrand,
    expirationDate: { month: 11, year: yearOf(today) + years },
    label: `Carte ${effectiveBrand}`,
  });
  payments.cards = [
    card('card-1', '497010XXXXXX0055', 'VISA', 2),
    card('card-2', '597010XXXXXX0018', 'MASTERCARD', -1),
    card('card-3', '500055XXXXXX0029', 'CB', 3),
  ];

  // Added before the helper below is used, since its id is the default mandate of every recurring
  // payment.
  const current = payments.addMandate(CURRENT_ACCOUNT);
  addClosedAccount(payments);
  const onPaper = Object.assign(payments.addMandate(ACCOUNT_WITH_KEY_5), { digital: false });
  // Returns the new demand, so that callers can pass its id on or change it directly.
  const every = (periodicity: number, products: PaidProduct[], mandateId = current.id) =>
    payments.schedule({ type: 'RECURRING', periodicity, mandateId, products });

  // 50 euros a month, above the monthly minimum of 20 euros that the terms of camille set for this
  // plan.
  every(1, [into('1204-11', money, 5_000)]);
  payments.change(every(3, [into('1204-11', balance, 15_000)]).id, 'SUSPENDED');
  payments.review(every(12, [into('1204-11', shares, 120_000)]).id);
  every(2, [
    into('1204-11', bonds, 4_000),
    { ...into('1204-21', balance, 6_000), taxFreeOpportunity: 'STANDARD' },
  ]).nextLevyDate = '0001-01-01';
  every(1, [{ ...into('1204-21', shares, 8_000), taxFreeOpportunity: 'NONE' }], onPaper.id);
  // Replaced only after scheduling, so schedule still receives the id of a real mandate. The
  // demand then names an id that was not taken from any mandate added above.
  every(6, [into('1204-11', money, 20_000)]).mandateId = 'mandate-forgotten';

  // The dates are moved back once everything exists, because the loops reach only what has been
  // added by then.
  const since = addMonths(today, -14);
  for (const mandate of payments.mandates) mandate.validityStartDate = since;
  for (const demand of payments.recurring) {
    demand.validityDate = since;
    // Only a demand that already has a suspension date gets a new one; two months ago still lies
    // after its start fourteen months ago.
    if (demand.suspensionDate) demand.suspensionDate = addMonths(today, -2);
  }
};

/** Under way: a payment by mandate into two plans, and one by card that uses up the company plan's contribution. */
const payIn = (payments: Payments): void => {
  // 300 and 120 euros, so 420 in one payment. The mandate is added while the argument is built,
  // hence before pay runs.
  payments.pay({
    type: 'ONE_TIME',
    products: [into('3307-11', money, 30_000), into('3307-22', insurer, 12_000)],
    mandateId: payments.addMandate(CURRENT_ACCOUNT).id,
    periodicity: 0,
  });
  // A card payment takes two steps: the result of payByCard has to be handed to confirmCard.
  payments.confirmCard(payments.payByCard([into('3307-11', money, 90_000)]));
};

const PAST: ByAccount<(payments: Payments, today: Day) => void> = {
  camille: payRegularly,
  ines: payIn,
  georges: addClosedAccount,
};

/**
 * An account without terms passes undefined, and one without a past skips that step.
 */
export const createPaymentsData = ({ name, portfolio }: Account): PaymentsData => {
  const payments = new Payments(portfolio, termsOf()[name]);
  PAST[name]?.(payments, portfolio.today);
  // For camille this marks the last matching operation in the portfolio, so whatever is recorded
  // before it can change which one is picked.
  addPastPayments({ name, portfolio });
  return { payments };
};
