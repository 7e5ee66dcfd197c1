import type { TaxDeductibility } from '@core/models/payment-values';
import type { RelockableReceivingOption } from '@core/models/transfer';
import { malformed } from '../../http/failure';
import { lockOf, namesOf } from './answers/savings';
import type { Plan } from './ledger';
import { fundOf, receivingOptionOf, type Offer } from './offers';
import type { PaymentCatalogue } from './payment-catalogue';
import { releaseOf, type Portfolio } from './portfolio';

/* A reblocking is a payment made with savings: it follows the plan's terms for payments. */

const asksTaxQuestion = ({ family }: Plan): boolean => family === 'PER';

export function describeRelockOffer(
  portfolio: Portfolio,
  catalogue: PaymentCatalogue,
  offer: Offer,
): RelockableReceivingOption {
  const { plan } = offer;
  const date = releaseOf(plan, portfolio.today);
  return {
    receivingInvestmentProduct: {
      ...namesOf(plan),
      family: plan.family,
      frenchTaxFreeOpportunity: { status: asksTaxQuestion(plan), types: catalogue.taxTypesOf(plan) },
      blockingPeriod: lockOf(plan),
    },
    receivingInvestmentOption: {
      ...receivingOptionOf(portfolio, offer),
      employerContribution: catalogue.isMatched(offer),
      availability: date ? { type: 'DATE', date } : { type: 'RETIREMENT' },
      blockingPeriod: lockOf(plan),
      specificities: [...(fundOf(offer)?.tags ?? [])],
    },
  };
}

/** The kind of answer is not held against the plan: one answer goes to all plans of a demand. */
export function checkTaxAnswer(plan: Plan, answer: TaxDeductibility | undefined): void {
  if (asksTaxQuestion(plan) && !answer) throw malformed(`"${plan.id}" needs frenchTaxFreeOpportunity`);
  if (!asksTaxQuestion(plan) && answer) throw malformed(`"${plan.id}" takes no frenchTaxFreeOpportunity`);
}
