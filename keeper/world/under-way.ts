import { addMonths } from './day';
import type { Employee } from './employee';
import { euros, type Cents } from './savings/amounts';
import { FUNDS, type Fund } from './savings/funds';

/*
 * What some employees had asked for before the world began, asked in the way of everybody: so it is found on every
 * route, and carried out when the keeper's day is closed.
 */

/** An early release for a home, which the keeper could not accept. */
export const refusedRelease = ({ redemptions, portfolio }: Employee): void => {
  redemptions.ask(
    {
      type: 'LOCKED',
      inputMode: 'PARTIAL',
      amount: euros(800_000),
      locked: {
        earlyReleaseId: '201',
        eventDate: addMonths(portfolio.today, -13),
        personalContribution: 12_000,
        attachments: [{ documentId: '20100', fileId: 'sent' }],
      },
      taxExemptionDemand: false,
    },
    addMonths(portfolio.today, -5),
  );
  redemptions.decline('La vente a été signée il y a plus de six mois.');
};

/** Savings asked for at retirement: a paper is still missing. */
export const incompleteRelease = ({ redemptions, portfolio }: Employee): void => {
  redemptions.ask(
    {
      type: 'LOCKED',
      inputMode: 'TOTAL',
      locked: {
        earlyReleaseId: '102',
        eventDate: addMonths(portfolio.today, -1),
        attachments: [
          { documentId: '10200', fileId: 'sent' },
          { documentId: '10210', fileId: 'sent' },
        ],
      },
      taxExemptionDemand: false,
    },
    addMonths(portfolio.today, -1),
  );
  redemptions.wantPaper('La date de fin de votre contrat est illisible.');
};

/** A payment by mandate into two plans, one by card, and money on its way into another fund. */
export const movingSavings = ({ payments, transfers }: Employee): void => {
  const company = '3307-11';
  const insured = '3307-22';
  const option = (plan: string, { id }: Fund) => `${plan}.${id}`;
  const into = (plan: string, fund: Fund, amount: Cents) => ({
    id: plan,
    investmentOptions: [{ id: option(plan, fund), amount: euros(amount) }],
  });
  const { id: mandateId } = payments.addMandate({
    bban: '30004008250001234567843',
    bic: 'BRVLFRPPXXX',
    ibanCountryCode: 'FR',
    ibanKey: 76,
  });
  payments.pay({
    type: 'ONE_TIME',
    products: [into(company, FUNDS.money, 30_000), into(insured, FUNDS.insurer, 12_000)],
    mandateId,
    periodicity: 0,
  });
  payments.confirmCard(payments.payByCard([into(company, FUNDS.money, 8_000)]));
  transfers.ask({
    issuingProduct: { id: company, issuingInvestmentOption: { id: option(company, FUNDS.balance) } },
    receivingProduct: {
      id: company,
      receivingInvestmentOptions: [{ id: option(company, FUNDS.bonds), rate: 40 }],
    },
  });
};
