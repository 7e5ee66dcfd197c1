import type { Account, ByAccount } from '../account';
import { addMonths, type Day } from '../day';
import { euros } from '../savings/amounts';
import { Redemptions } from '../savings/redemptions';

export interface RedemptionData {
  readonly redemptions: Redemptions;
}

/** An early release for a home, which the keeper could not accept. */
const refusedRelease = (redemptions: Redemptions, today: Day): void => {
  redemptions.ask(
    {
      type: 'LOCKED',
      inputMode: 'PARTIAL',
      amount: euros(800_000),
      locked: {
        earlyReleaseId: 201,
        eventDate: addMonths(today, -13),
        personalContribution: 12_000,
        attachments: [{ documentId: 20100, fileId: 'sent' }],
      },
      taxExemptionDemand: false,
    },
    addMonths(today, -5),
  );
  redemptions.decline('La vente a été signée il y a plus de six mois.');
};

/** Savings asked for at retirement: a paper is still missing. */
const incompleteRelease = (redemptions: Redemptions, today: Day): void => {
  redemptions.ask(
    {
      type: 'LOCKED',
      inputMode: 'TOTAL',
      locked: {
        earlyReleaseId: 102,
        eventDate: addMonths(today, -1),
        attachments: [
          { documentId: 10200, fileId: 'sent' },
          { documentId: 10210, fileId: 'sent' },
        ],
      },
      taxExemptionDemand: false,
    },
    addMonths(today, -1),
  );
  redemptions.wantPaper('La date de fin de votre contrat est illisible.');
};

const UNDER_WAY: ByAccount<typeof refusedRelease> = { camille: refusedRelease, georges: incompleteRelease };

export const createRedemptionData = ({ name, portfolio }: Account): RedemptionData => {
  const redemptions = new Redemptions(portfolio);
  UNDER_WAY[name]?.(redemptions, portfolio.today);
  return { redemptions };
};
