/** Savings that can be paid out as an income for life. */
export interface LifeAnnuityProduct {
  label: string;
  displayableCode: string;
  accountManagerCompanyCode?: string;
  lifeAnnuityManagerCompanyCode?: string;
  partnerContractIds?: string;
  /** The form that asks for a simulation. */
  documentUrl: string | null;
  documentName: string;
  emailObject: string;
}
