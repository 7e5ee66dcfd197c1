import type { OfferedFund } from '@core/models/payment';
import type { ReceivingOption } from '@core/models/transfer';
import type { Day } from '../day';
import { euros, sumOf } from './amounts';
import { eurosPerUnit, performancesOf, sharePriceOf, type Fund } from './funds';
import type { Plan, Scheme } from './ledger';
import { isScheme, type Portfolio } from './portfolio';

/** Money can go into it: an open fund of a plan, or one of its schemes. */
export interface Offer {
  id: string;
  plan: Plan;
  target: Fund | Scheme;
}

export const schemeOf = ({ target }: Offer): Scheme | undefined => (isScheme(target) ? target : undefined);
export const fundOf = ({ target }: Offer): Fund | undefined => (isScheme(target) ? undefined : target);

export const offerId = (plan: Plan, target: Fund | Scheme): string =>
  isScheme(target) ? target.id : `${plan.id}.${target.id}`;

export const isShareholding = ({ tags }: Fund): boolean => !!tags?.includes('SHAREHOLDING');

/** The floor value of a company's fund is set on the price of its share. */
export const hasReached = (floorValue: number, fund: Fund, day: Day): boolean =>
  (isShareholding(fund) ? sharePriceOf(fund, day) / 100 : eurosPerUnit(fund, day)) >= floorValue;

/** Where an employee's plans take money. Blocked accounts take none, shares of the company only in its operations. */
export const offersOf = ({ ledger }: Portfolio, withShares = false): Offer[] =>
  ledger.plans.flatMap((plan) =>
    [
      ...plan.funds.filter((fund) => !fund.isClosed && (withShares || !isShareholding(fund))),
      ...(plan.schemes ?? []),
    ].map((target) => ({
      id: offerId(plan, target),
      plan,
      target,
    })),
  );

/** An offer as every form describes it, with what it already holds. */
export const describeOffer = (portfolio: Portfolio, offer: Offer): OfferedFund => {
  const { ledger, valuationDay, today } = portfolio;
  const fund = fundOf(offer);
  const held = ledger
    .holdingsAt(valuationDay, today)
    .filter(({ lot }) => lot.plan === offer.plan && (lot.scheme ?? lot.fund) === offer.target);
  return {
    label: offer.target.label,
    savingAmount: euros(sumOf(held, ({ cents }) => cents)),
    ...(held.length > 0 && { gainsOrLossesAmount: euros(sumOf(held, ({ gain }) => gain)) }),
    ...(fund && {
      fundId: fund.id,
      assetClass: fund.assetClass,
      riskLevel: fund.risk,
      minimumInvestmentPeriod: { value: fund.horizon, periodUnit: 'YEAR' },
      ...performancesOf(fund, valuationDay),
    }),
  };
};

/** A scheme as every form describes it. */
export const describeScheme = (scheme: Scheme) => ({
  directedSchemeId: scheme.id,
  subtype: scheme.subtype,
  managementType: scheme.managementType,
  horizonType: scheme.horizonType,
  retirementDate: scheme.retirementDate,
  subscribed: scheme.subscribed,
});

/** The same offer, in the words of the forms that move savings or ask about them. */
export const receivingOptionOf = (portfolio: Portfolio, offer: Offer): ReceivingOption => {
  const { riskLevel, minimumInvestmentPeriod, ...fund } = describeOffer(portfolio, offer);
  const scheme = schemeOf(offer);
  return {
    id: offer.id,
    type: scheme ? 'DIRECTED_SCHEME' : 'FUND',
    ...fund,
    levelOfRisk: riskLevel,
    esgAllocationCode: fundOf(offer)?.esg,
    ...(minimumInvestmentPeriod && {
      minimumInvestmentPeriod: { value: minimumInvestmentPeriod.value, unit: 'YEAR' },
    }),
    ...(scheme && describeScheme(scheme)),
  };
};
