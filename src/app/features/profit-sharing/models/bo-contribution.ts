/** Stands for a product code where one ceiling is shared by all plans. */
export const MUTUAL = 'MUTUAL';

/** What the employer would add to an amount that is not placed yet. In euros; 0 is an estimate too. */
export interface BoGlobalContribution {
  /** By eligible product code; nothing for a product that has nothing to show. */
  products?: ReadonlyMap<string, BoProductContribution | undefined>;
  employerEstimatedAmount?: number;
  /** What to invest to earn `employerMaximizationAmount`, the largest contribution. */
  employerInvestmentMaximizationAmount?: number;
  employerMaximizationAmount?: number;
  shareholdingRemainingAmount?: number;
  shareholdingRemainingPaymentAmount?: number;
}

export interface BoProductContribution {
  /** Already before this allocation. */
  employerCeilingReached?: boolean;
  employerCeilingAmount?: number;
  /** The investment that reaches the ceiling. */
  employerOptimizedAmount?: number;
  shareholdingRemainingAmount?: number;
  shareholdingRemainingPaymentAmount?: number;
  /** Both shareholding amounts are above 0. */
  hasShareholding: boolean;
}

/** What the placement entered would earn. */
export interface BoComputedContribution {
  employerAmount?: number;
  /** By product code. */
  employerAmountByProduct?: ReadonlyMap<string, number>;
  /** Only when above 0. */
  shareHoldingAmount?: number;
  mutual: boolean;
  totalContributionAmount: number;
}
