/*
 * Turns the API's answers on matching contributions into the models that the reply pages use. One
 * entry point handles the global answer, known before any placement, and gives ceilings and best
 * amounts by product; the other handles a simulation and gives the computed amounts. Employer and
 * shareholding contributions are treated apart, since either may be missing. Nothing is stored
 * between calls.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import { EmployerContributionCeilingType } from '@core/models/payment-values';
import type { GlobalMatchingContribution, MatchingContribution } from '@core/models/profit-sharing';
import {
  BoComputedContribution,
  BoGlobalContribution,
  BoProductContribution,
  MUTUAL,
} from '../models/bo-contribution';

type EmployerPart = NonNullable<GlobalMatchingContribution['employerContribution']>;

const valueOf = (amount?: Amount): number | undefined => amount?.value ?? undefined;

/**
 * Returns the two amounts only when both are above zero. With a ceiling of 300 and an optimized
 * amount of 0, the result is just the flag if the ceiling was already reached, otherwise
 * undefined. A product without an entry counts as 0.
 */
function productContribution(
  { ceilings, optimizedInvestments }: EmployerPart,
  code: string,
  employerCeilingReached = false,
): BoProductContribution | undefined {
  // The product is converted to a string because the comparison with the code is strict.
  const amountIn = (items: EmployerPart['ceilings']): number =>
    valueOf(items?.find(({ product }) => String(product) === code)?.amount) ?? 0;
  const employerCeilingAmount = amountIn(ceilings);
  const employerOptimizedAmount = amountIn(optimizedInvestments);
  const contribution = { employerCeilingReached, hasShareholding: false };
  if (employerCeilingAmount > 0 && employerOptimizedAmount > 0)
    return { ...contribution, employerCeilingAmount, employerOptimizedAmount };
  return employerCeilingReached ? contribution : undefined;
}

function employerFields(employer: EmployerPart): BoGlobalContribution {
  const isMutual = employer.ceilingType === EmployerContributionCeilingType.MUTUAL_CONTRIBUTION;
  // A mutual contribution keeps just the entries under the shared MUTUAL product, and the other
  // types keep just the rest, so the sums never mix the two kinds. If the API sends no
  // maximizations, the result stays undefined and so do both sums, instead of showing 0.
  const kept = employer.maximizations?.filter(({ product }) => (product === MUTUAL) === isMutual);
  // Without eligible products the map is empty, not missing. A product that has nothing to report
  // is still a key, with undefined as its value.
  return {
    products: new Map(
      employer.eligibleProducts?.map(({ code, ceilingReachedBeforeSimulation }) => [
        code,
        productContribution(employer, code, ceilingReachedBeforeSimulation),
      ]),
    ),
    employerEstimatedAmount: employer.globalEstimatedAmount?.value ?? undefined,
    employerInvestmentMaximizationAmount:
      kept && AmountHelper.sum(kept.map((one) => valueOf(one.investment))),
    employerMaximizationAmount:
      kept && AmountHelper.sum(kept.map((one) => valueOf(one.employerContribution))),
  };
}

export class BoContributionFactory {
  static buildGlobalContribution(answer: GlobalMatchingContribution): BoGlobalContribution | null {
    const { employerContribution: employer, shareholdingContribution: shareholding } = answer;
    const hasEmployerPart =
      !!employer?.ceilingType && employer.ceilingType !== EmployerContributionCeilingType.NO_CONTRIBUTION;
    // Null tells the caller that no contribution applies, which differs from an object whose
    // amounts are unknown.
    if (!hasEmployerPart && !shareholding) return null;
    // Spreading a false or undefined part adds no fields, so a missing contribution leaves its
    // keys out altogether.
    return {
      ...(hasEmployerPart && employerFields(employer)),
      ...(shareholding && {
        shareholdingRemainingAmount: valueOf(shareholding.remaining?.contribution),
        shareholdingRemainingPaymentAmount: valueOf(shareholding.remaining?.payment),
      }),
    };
  }

  static buildComputedContribution(answer: MatchingContribution): BoComputedContribution {
    const { employerContribution: employer, shareholdingContribution: shareholding } = answer;
    const byProduct = employer?.simulationProductFamilies?.map(
      ({ code, amount }) => [code, valueOf(amount) ?? 0] as const,
    );
    // A mutual amount, even 0, takes precedence over the sum by product. With neither, the amount
    // stays undefined. For example, families at 120 and 80 without a mutual amount give 200.
    const employerAmount =
      employer?.mutualContributionAmount?.value ??
      (byProduct && AmountHelper.sum(byProduct.map(([, amount]) => amount)));
    const forShares = valueOf(shareholding?.amount) ?? 0;
    // A shareholding amount of zero is reported as absent.
    const shareHoldingAmount = forShares > 0 ? forShares : undefined;
    return {
      employerAmount,
      employerAmountByProduct: byProduct && new Map(byProduct),
      shareHoldingAmount,
      mutual: employer?.status === EmployerContributionCeilingType.MUTUAL_CONTRIBUTION,
      totalContributionAmount: AmountHelper.sum([employerAmount, shareHoldingAmount]),
    };
  }
}
