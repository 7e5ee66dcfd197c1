/*
 * Lists the places where a bonus can be put and describes them for the web API, before and after a
 * reply. destinationsOf builds the flat list from the portfolio and the terms of the grant;
 * describeProducts then groups it by plan and adds what the matching and the allocation rules say
 * of each option. describeReplied does the same grouping for the lines of a reply, with the
 * figures that the employee entered. Throughout, a destination without an offer is a blocked
 * account.
 */
import type {
  ProfitSharingInvestmentOption,
  ProfitSharingProduct,
  ProfitSharingReplyProduct,
} from '@core/models/profit-sharing';
import type { Say } from '../../cms';
import { euros, groupsOf } from '../amounts';
import { lockOf, managerOf, namesOf } from '../answers/savings';
import type { Plan } from '../ledger';
import {
  describeOffer,
  describeScheme,
  fundOf,
  isShareholding,
  offerId,
  offersOf,
  schemeOf,
  type Offer,
} from '../offers';
import type { Portfolio } from '../portfolio';
import type { Grant } from './grant';
import type { Matching } from './matching';
import { describeCeiling, type ShareTerms } from './share-offer';

/** Where a bonus may go: an offer, or without one a blocked account. */
export interface Destination {
  /**
   * The offer's id, or the plan's own id for a blocked account. Allocation rules and the entries
   * of a reply refer to it.
   */
  id: string;
  plan: Plan;
  offer?: Offer;
  /** Set for the company's own shares. */
  shares?: ShareTerms;
}

export const buysShares = (offer: Offer): boolean => {
  const fund = fundOf(offer);
  return !!fund && isShareholding(fund);
};

/** A plan that is managed by one of its schemes offers none of the others. */
const isOpen = (offer: Offer): boolean =>
  schemeOf(offer)?.subscribed !== false || !offer.plan.schemes?.some(({ subscribed }) => subscribed);

export const destinationsOf = (portfolio: Portfolio, grant: Grant, terms?: ShareTerms): Destination[] => {
  const { plans } = portfolio.ledger;
  // Share terms count only when this grant may buy shares. The same value decides what offersOf is
  // asked for, so the list and the terms attached to it agree.
  const shares = grant.buysShares ? terms : undefined;
  const { newPlan } = grant;
  // The new plan's funds are built by hand while the ledger does not hold that plan. Once it is
  // among the plans they are no longer added here, which keeps them from being listed twice.
  const joinable =
    newPlan && !plans.includes(newPlan)
      ? newPlan.funds.map((target) => ({ id: offerId(newPlan, target), plan: newPlan, target }))
      : [];
  // Profit sharing proper may also be lent to the company.
  const accounts = plans.filter(({ code }) => code === 'RSP' && grant.type === 'MANDATORY_PROFIT_SHARING');
  // Only offers that buy shares receive the terms. Later code takes a set "shares" as the sign of
  // a share purchase, so an ordinary fund must not carry them.
  return [
    ...[...offersOf(portfolio, !!shares).filter(isOpen), ...joinable].map((offer) => ({
      id: offer.id,
      plan: offer.plan,
      offer,
      ...(buysShares(offer) && { shares }),
    })),
    ...accounts.map((plan) => ({ id: plan.id, plan })),
  ];
};

/**
 * The price is held in cents and told in euros, so 2550 becomes 25.5; before it is fixed the value
 * stays undefined. A plan whose fund has no ceiling of its own shows the ceiling of the whole
 * offer.
 */
const describeShares = (terms: ShareTerms, plan: Plan): Partial<ProfitSharingInvestmentOption> => ({
  shareValue: terms.price && terms.price / 100,
  shareType: terms.hasSocialShares ? 'COMPANY_SHARE' : 'SHARE',
  allocationInShares: true,
  increasedEmployerContribution: true,
  shareholdingCeilings: describeCeiling(terms.fundCeilings[plan.id] ?? terms.ceiling),
});

const describeDestination = (
  portfolio: Portfolio,
  { id, plan, offer, shares }: Destination,
  say: Say,
): ProfitSharingInvestmentOption => {
  if (!offer) {
    const label = say('Compte courant bloqué', 'Blocked current account');
    const savingAmount = euros(portfolio.ledger.blockedIn(plan));
    return { id, type: 'BCA', label, savingAmount, interestDistribution: ['CAPITALIZATION', 'DISTRIBUTION'] };
  }
  const scheme = schemeOf(offer);
  // These two are taken out because the option has them in another shape: the id as a string under
  // "number", the period split into value and unit. The remaining figures are passed on as they
  // are.
  const { fundId, minimumInvestmentPeriod, ...figures } = describeOffer(portfolio, offer);
  return {
    id,
    type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
    number: fundId === undefined ? undefined : String(fundId),
    ...figures,
    minimumInvestmentPeriod: minimumInvestmentPeriod?.value,
    periodUnit: minimumInvestmentPeriod?.periodUnit,
    blockingPeriod: lockOf(plan),
    shareholding: !!shares,
    ...(shares && describeShares(shares, plan)),
    ...(scheme && describeScheme(scheme)),
  };
};

interface Offering {
  grant: Grant;
  destinations: readonly Destination[];
  /** Plan ids. */
  advisable: readonly string[];
  matching: Matching;
}

export const describeProducts = (
  portfolio: Portfolio,
  { grant, destinations, advisable, matching }: Offering,
  say: Say,
): ProfitSharingProduct[] =>
  groupsOf(destinations, ({ plan }) => plan).map(([plan, some]) => ({
    ...namesOf(plan),
    blockingPeriod: lockOf(plan),
    accountManagerCompany: { id: Number(managerOf(plan).id) },
    partnerContractId: plan.contract,
    advisorProvider: { code: advisable.includes(plan.id) ? 'OSKIVOR' : 'NONE' },
    investmentOptions: some.map((one) => ({
      ...describeDestination(portfolio, one, say),
      employerContribution: matching.isMatched(one),
      allocationRule: grant.rules?.[one.id],
    })),
  }));

type RepliedOption = NonNullable<ProfitSharingReplyProduct['investmentOptions']>[number];

/** A destination with what a reply has put into it. */
export interface RepliedLine extends Destination {
  entry: Pick<RepliedOption, 'amount' | 'rate' | 'interestDistribution' | 'adviceId'>;
}

/**
 * Serves current replies and those rebuilt for past bonuses. The latter carry no share terms, so
 * "shareholding" is read from the fund itself and not from "shares".
 */
export const describeReplied = (lines: readonly RepliedLine[]): ProfitSharingReplyProduct[] =>
  groupsOf(lines, ({ plan }) => plan).map(([plan, some]) => ({
    ...namesOf(plan),
    conventionNumber: plan.convention,
    conventionDenomination: plan.label,
    investmentOptions: some.map(({ id, offer, entry }) => {
      // The entry is spread last, so the employee's figures are added to the description. A
      // blocked account has no target to name it and takes the plan's label.
      if (!offer) return { id, type: 'BCA', label: plan.label, ...entry };
      const fund = fundOf(offer);
      return {
        id,
        fundId: fund?.id,
        type: fund ? 'FUND' : 'DIRECTED_SCHEME',
        subtype: schemeOf(offer)?.subtype,
        label: offer.target.label,
        shareholding: buysShares(offer),
        ...entry,
      };
    }),
  }));
