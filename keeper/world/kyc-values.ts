/*
 * Holds the fixed answer lists of the KYC questionnaire, one entry per question type, as pairs of
 * a code and a French label. The labels do not pass through a translation function, so they stay
 * French whatever language the reader uses.
 */
import type { KycValues } from '@core/models/employee-details';

/**
 * The pairs come out in the order in which the keys are written, because none of the codes is an
 * integer-like key. Reordering a record therefore reorders its choices.
 */
const labelled = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([code, label]) => ({ code, label }));

/**
 * Two questions share these bands, and the one on other income puts NONE in front of them. A
 * change here reaches both.
 */
const INCOMES = labelled({
  LESS_THAN_25000: 'Moins de 25\u00a0000\u00a0€',
  FROM_25000_TO_50000: 'De 25\u00a0000 à 50\u00a0000\u00a0€',
  FROM_50000_TO_100000: 'De 50\u00a0000 à 100\u00a0000\u00a0€',
  MORE_THAN_100000: 'Plus de 100\u00a0000\u00a0€',
});

/** The values of the KYC questionnaire that precedes a large payment. */
export const KYC_VALUES: readonly KycValues[] = [
  {
    type: 'PROFESSION',
    values: labelled({
      WORKER: 'Ouvrier',
      EMPLOYEE: 'Employé',
      TECHNICIAN: 'Technicien, agent de maîtrise',
      MANAGER: 'Cadre',
      EXECUTIVE: 'Dirigeant',
      RETIRED: 'Retraité',
    }),
  },
  { type: 'GROSS_ANNUAL_PROFESSIONAL_INCOME', values: INCOMES },
  { type: 'OTHER_GROSS_ANNUAL_INCOME', values: [{ code: 'NONE', label: 'Aucun' }, ...INCOMES] },
  {
    type: 'OVERALL_WEALTH',
    values: labelled({
      REAL_ESTATE: 'Immobilier',
      FINANCIAL: 'Placements financiers',
      PROFESSIONAL_WEALTH: 'Biens professionnels',
      OTHER: 'Autres biens',
    }),
  },
  {
    type: 'TOTAL_WEALTH_AMOUNT',
    values: labelled({
      LESS_THAN_100000: 'Moins de 100\u00a0000\u00a0€',
      FROM_100000_TO_500000: 'De 100\u00a0000 à 500\u00a0000\u00a0€',
      MORE_THAN_500000: 'Plus de 500\u00a0000\u00a0€',
    }),
  },
  {
    type: 'PAYMENT_ORIGIN',
    values: labelled({
      SAVINGS: 'Épargne',
      PROFESSIONAL_INCOMES: 'Revenus professionnels',
      INHERITANCE: 'Succession',
      DONATION: 'Donation',
      ESTATE_DISPOSALS: 'Vente d’un bien immobilier',
      OTHER_DISPOSALS: 'Vente d’un autre bien',
      WINNINGS: 'Gains au jeu',
    }),
  },
];
