/** What a gift out of an allocation costs and brings. Rates are fractions, amounts unrounded euros. */
export interface BoDonationExample {
  donationAmount: number;
  taxesRateAtSource: number;
  isTaxesDeductedAtSource: boolean;
  companyContributionRate?: number;
  /** Absent when no charity has one, and so is `taxesReductionAmount`. */
  taxBenefitRate?: number;
  marginalTaxRate: number;
  csgRate: number;
  crdsRate: number;
  socialContributions: number;
  /** The income tax on the same amount, if it were paid out. */
  addedTaxesForPayment: number;
  donationAmountAfterTaxes: number;
  companyContribution?: number;
  amountTheCharityReceives: number;
  declaredDonationAmount: number;
  taxesReductionAmount?: number;
}
