import type { Amount } from './common';

/** When and on how much the employee wants to retire; its fields are the retirement plan's. */
export type RetirementProject = object;

export interface RetirementSituation {
  savingsAmount?: Amount;
  lifeAnnuity?: { amount?: Amount };
  performanceAmount?: Amount;
  investmentsTotalAmount?: Amount;
}

export interface RetirementFollowUp {
  operations: { type: string; status: string; currentAmount?: Amount; expectedAmount?: Amount }[];
  situationsComparison?: { current?: RetirementSituation; expected?: RetirementSituation };
}

export interface RetirementDemand {
  id: string;
  date?: string;
  retirementDate?: string;
  status?: string;
  fileId?: string;
}

export interface LifeAnnuityProductRecord {
  displayableProductCode: string;
  accountManagerCompany: { code: string };
  lifeAnnuityManagerCompany?: { code: string };
  partnerContractIds?: string[];
  documents?: { code: string; url: string }[];
}
