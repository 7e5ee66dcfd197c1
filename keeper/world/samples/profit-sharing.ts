/*
 * Builds the bonus data of one sample account, with a share offer when its company has one. Three
 * tables keyed by account name hold the grants, the answers to earlier bonuses and the share
 * terms, and the factory at the end looks the account up in each. The resulting offer goes both to
 * the bonuses and to the caller, so the two work on the same object. An account without a row gets
 * empty lists and no offer.
 */
import type { Account, ByAccount } from '../account';
import type { Adviser } from '../savings/advice';
import { Bonuses } from '../savings/bonuses/bonuses';
import type { Grant } from '../savings/bonuses/grant';
import type { PastAnswer } from '../savings/bonuses/past-bonuses';
import { ShareOffer, type ShareTerms } from '../savings/bonuses/share-offer';
import { FUNDS } from '../savings/funds';
import type { Payments } from '../savings/payments';
import { pee } from '../savings/portfolios';

export interface ProfitSharingData {
  readonly bonuses: Bonuses;
  /** Where the company offers its shares at the moment. */
  readonly shareOffer?: ShareOffer;
}

/**
 * Rule keys below join a plan id, a dot and a fund id. Reading the ids from FUNDS keeps those keys
 * right when an id changes.
 */
const { money, bonds, balance, shares } = FUNDS;
const INCENTIVE = 'COMPLEMENTARY_PROFIT_SHARING';
const PROFIT_SHARING = 'MANDATORY_PROFIT_SHARING';
const ANY_SPLIT = 'PAYMENT_AND_INVESTMENT';
/** For somebody who has no plan yet. */
const FIRST_PLAN = pee({
  id: '1204-12',
  convention: 2,
  code: 'PEI',
  shownCode: 'PEI',
  label: 'Plan d’épargne interentreprises',
});

/**
 * Amounts are whole cents, so 184_035 means 1,840.35 euros. The table is built once, when the
 * module loads, and Bonuses receives the row itself, not a copy. Both grants of noe point to the
 * one FIRST_PLAN object.
 */
const GRANTS: ByAccount<readonly Grant[]> = {
  camille: [
    { type: INCENTIVE, cents: 184_035, choice: ANY_SPLIT, buysShares: true },
    { type: PROFIT_SHARING, cents: 96_210, choice: ANY_SPLIT, buysShares: true, isAnswered: true },
    {
      type: PROFIT_SHARING,
      processing: 'MANDATORY_PROFIT_SHARING_SUPPLEMENT',
      cents: 123_456,
      choice: ANY_SPLIT,
      daysLeft: 24,
      rules: {
        [`1204-12.${money.id}`]: { type: 'MANDATORY', rate: 40 },
        [`1204-12.${bonds.id}`]: { type: 'MINIMUM', rate: 10, minimumAmount: 50 },
        [`1204-12.${shares.id}`]: { type: 'MAXIMUM', rate: 30 },
      },
      exclusive: ['PERCO', 'PERCOI'],
      newPlan: pee({
        id: '1204-13',
        convention: 6,
        shownCode: 'PEG',
        label: 'Plan d’épargne groupe',
        funds: [money, balance],
      }),
      ceilingReached: 'PEI',
      throughIntermediary: [412],
    },
  ],
  camilleSecond: [
    { type: INCENTIVE, cents: 74_000, choice: ANY_SPLIT, hidesAmount: true, unit: 'PERCENTAGE_ONLY' },
    { type: PROFIT_SHARING, cents: 31_875, choice: 'PAYMENT_ONLY', paidOut: 'required' },
  ],
  ines: [
    {
      type: INCENTIVE,
      processing: 'COMPLEMENTARY_PROFIT_SHARING_PRIMEEXCEP',
      cents: 95_000,
      choice: 'PAYMENT_ONLY_OR_INVESTMENT_ONLY',
      throughIntermediary: [411, 412],
    },
    {
      type: PROFIT_SHARING,
      cents: 200_000,
      choice: ANY_SPLIT,
      maximumPayment: 120_000,
      throughIntermediary: [411, 412],
    },
  ],
  hugo: [{ type: PROFIT_SHARING, cents: 61_480, choice: 'INVESTMENT_ONLY', daysLeft: 2, buysShares: true }],
  lucie: [
    {
      type: PROFIT_SHARING,
      processing: 'MANDATORY_PROFIT_SHARING_BALANCE',
      cents: 6_240,
      choice: 'PAYMENT_ONLY',
      paidOut: 'lowerShare',
    },
  ],
  noe: [
    { type: INCENTIVE, cents: 42_000, choice: ANY_SPLIT, newPlan: FIRST_PLAN },
    {
      type: PROFIT_SHARING,
      cents: 28_650,
      choice: ANY_SPLIT,
      newPlan: FIRST_PLAN,
    },
  ],
  // A message of samples/content.ts blocks the recap of his profit sharing.
  georges: [
    { type: INCENTIVE, cents: 48_000, choice: 'PAYMENT_ONLY' },
    { type: PROFIT_SHARING, cents: 215_000, choice: ANY_SPLIT },
  ],
};

/**
 * An entry is either a record with the rate that was paid out or the word 'unanswered', so georges
 * has one answered bonus and one without a reply.
 */
const PAST_ANSWERS: ByAccount<readonly PastAnswer[]> = {
  georges: [{ paidOutRate: 40 }, 'unanswered'],
};

/**
 * Fund ceilings are keyed by plan id. In camille's row they add up to the overall ceiling: 150_000
 * + 50_000 = 200_000 in whole, and 120_000 + 0 = 120_000 left. Change them together to keep that
 * sum.
 */
const SHARE_OFFERS: ByAccount<ShareTerms> = {
  camille: {
    id: 'CORVANE-12',
    name: 'Corvane Ensemble',
    hasSocialShares: false,
    price: 2_040,
    ceiling: { whole: 200_000, left: 120_000 },
    fundCeilings: { '1204-11': { whole: 150_000, left: 120_000 }, '1204-12': { whole: 50_000, left: 0 } },
    maximumContribution: 60_000,
  },
  hugo: {
    id: 'OSTREL-4',
    name: 'Ostrel Sociétaires',
    hasSocialShares: true,
    ceiling: { whole: 50_000, left: 50_000 },
    fundCeilings: {},
    maximumContribution: 15_000,
  },
};

export const createProfitSharingData = (
  { name, company, portfolio }: Account,
  payments: Payments,
  adviser: Adviser,
): ProfitSharingData => {
  const terms = SHARE_OFFERS[name];
  // Without terms the expression stays undefined and no ShareOffer is built, which is what the
  // optional field of the result expects.
  const shareOffer = terms && new ShareOffer(terms);
  // The payments and the adviser belong to the caller and are passed on as they are, so the
  // bonuses share them with whatever else the caller gives them to.
  const saver = { portfolio, company, payments, adviser, shareOffer };
  return { bonuses: new Bonuses(saver, GRANTS[name] ?? [], PAST_ANSWERS[name] ?? []), shareOffer };
};
