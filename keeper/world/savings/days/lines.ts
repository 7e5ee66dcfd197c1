/*
 * Works out which options of an account can take days, and how each is matched and locked. The
 * lines are built afresh from the ledger's plans and the terms at each call. Replies and estimates
 * pick from them, and the product descriptions group the same lines by plan, so what is shown and
 * what is accepted share one source.
 */
import type { DaysOption, DaysProduct } from '@core/models/time-savings';
import { groupsOf } from '../amounts';
import { managerOf } from '../answers/savings';
import { fundOf, isShareholding, offerId, receivingOptionOf, type Offer } from '../offers';
import type { Portfolio } from '../portfolio';
import type { DaysTerms } from './terms';

/** An option that days can go into. */
export interface DaysLine extends Offer {
  isArticle83?: boolean;
}

/** Of a plan's schemes only one is offered: the subscribed one, or else the first. */
export function linesOf({ ledger }: Portfolio, terms: DaysTerms): DaysLine[] {
  // The set keeps a plan from being offered twice when it is both in the ledger and among the
  // unopened ones. It compares objects, not ids.
  return [...new Set([...ledger.plans, ...(terms.unopened ?? [])])].flatMap((plan): DaysLine[] => {
    const funds = plan.funds.filter((fund) => !fund.isClosed && !isShareholding(fund));
    const scheme = plan.schemes?.find(({ subscribed }) => subscribed) ?? plan.schemes?.[0];
    const insured = terms.article83?.[plan.id];
    return [
      ...[...funds, ...(scheme ? [scheme] : [])].map((target) => ({
        id: offerId(plan, target),
        plan,
        target,
      })),
      ...(insured ? [{ id: `${plan.id}.83`, plan, target: insured, isArticle83: true }] : []),
    ];
  });
}

/**
 * Descriptions, estimates and investments all ask this, so the contribution shown for an option
 * agrees with the one counted.
 */
export const isMatched = (terms: DaysTerms, { plan, isArticle83 }: DaysLine): boolean =>
  !terms.isUnmatched && plan.manager === 'KVO' && !isArticle83;

/**
 * The map is keyed by the fund object itself, so a copy of a fund finds nothing. Undefined means
 * that the plan's own lock holds.
 */
export const ownLockOf = (terms: DaysTerms, line: DaysLine): number | undefined => {
  const fund = fundOf(line);
  return fund && terms.locks?.[line.plan.id]?.get(fund);
};

const lockOf = (years: 'retirement' | number): DaysProduct['blockingPeriod'] =>
  years === 'retirement' ? { retirement: true } : { retirement: false, value: years };

/**
 * A plan with locks of its own for some funds shows no common period, as its options may differ.
 * In a plan locked for 5 years with one fund locked for 8, that fund shows 8, the others 5 and the
 * plan none.
 */
export function describeProducts(portfolio: Portfolio, terms: DaysTerms): DaysProduct[] {
  const describe = (line: DaysLine): DaysOption => ({
    ...(line.isArticle83
      ? { id: line.id, type: 'ART83', label: line.target.label }
      : receivingOptionOf(portfolio, line)),
    employerContribution: isMatched(terms, line),
    blockingPeriod: lockOf(ownLockOf(terms, line) ?? line.plan.lock),
  });
  return groupsOf(linesOf(portfolio, terms), ({ plan }) => plan).map(([plan, lines]) => ({
    id: plan.id,
    code: plan.code,
    displayableCode: plan.shownCode,
    displayableLabel: plan.label,
    family: plan.family,
    blockingPeriod: terms.locks?.[plan.id] ? undefined : lockOf(plan.lock),
    accountManagerCompany: { id: Number(managerOf(plan).id) },
    partnerContractId: plan.contract,
    investmentOptions: lines.map(describe),
  }));
}
