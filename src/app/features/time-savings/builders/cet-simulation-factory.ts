/*
 * Builds the requests for two employer contribution simulations and merges their answers into
 * copies of the options. An answer applies either to the split as a whole, under a mutual ceiling,
 * or to each product family. The global answer has to be merged before the computed one, because a
 * family's computed estimate reads the ceiling flag left by its global estimate. The options
 * passed in are not modified.
 */
import { Injectable } from '@angular/core';
import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import type { Amount } from '@core/models/common';
import type { ContextUnit } from '@core/models/context-unit';
import type {
  EmployerContributionComputation,
  EmployerContributionRequest,
  EmployerContributionSimulation,
} from '@core/models/payment';
import type { CetGlobalSimulationRequest } from '@core/models/time-savings';
import type {
  CetComputedEmployerContributionSimulation as ComputedEstimate,
  CetGlobalEmployerContributionSimulation as GlobalEstimate,
  CetInterrogationOptions,
  CetProductFamily,
  CetTransferableAmount,
} from '../models/cet';
import { CetHelper } from './cet-helper';

/**
 * Stands where product codes are expected, so that a mutual ceiling goes through the same lookups
 * as a family.
 */
const MUTUAL = ['MUTUAL'];
/**
 * Smallest gap between two amounts that counts as a difference; anything below is treated as
 * rounding.
 */
const HALF_A_CENT = 0.005;

const codesOf = ({ products }: CetProductFamily): string[] => products.map(({ code }) => code);

/**
 * Entries without a product are skipped and the first match wins, even when it has no amount. A
 * null value becomes undefined.
 */
const amountFor = (
  entries: readonly { product?: string; amount?: Amount }[] | undefined,
  codes: readonly string[],
): number | undefined =>
  entries?.find(({ product }) => product && codes.includes(product))?.amount?.value ?? undefined;

/**
 * Null, zero and negative values all become undefined, so an estimate is either positive or
 * absent.
 */
const aboveZero = (value?: number | null): number | undefined => (value && value > 0 ? value : undefined);

/** The two simulations of the employer contribution: the global one for the days, the computed one for the split. */
@Injectable({ providedIn: 'root' })
export class CetSimulationFactory {
  /** Only a net value is sent. */
  buildInterrogationPostGlobalEmployerContributionSimulation(
    isValued: boolean | undefined,
    { investableDaysTypes }: CetInterrogationOptions,
  ): CetGlobalSimulationRequest {
    // A missing or zero value, or one that is not net, gives an empty request instead of an amount
    // of 0.
    const { valorization: value, net } = CetHelper.getTransferableAmount(isValued, investableDaysTypes);
    const currencyCode = investableDaysTypes[0]?.valorizationCurrencyCode;
    return value && net ? { investmentAmount: { value, currencyCode } } : {};
  }

  /**
   * Only options entitled to an employer contribution are sent, and products without one are left
   * out. An entitled option still at 0 is kept. Values are converted from the unit of the split to
   * money, based on the transferable total.
   */
  buildInterrogationPostComputedEmployerContributionSimulation(
    families: readonly CetProductFamily[],
    total: CetTransferableAmount,
    unit: ContextUnit,
  ): EmployerContributionRequest {
    const products = families
      .flatMap((family) => family.products)
      .map(({ id, options }) => ({
        id,
        investmentOptions: options
          .filter((option) => option.employerContribution)
          .map((option) => ({
            id: option.id,
            amount: { value: CetHelper.convertValueToValorizationAmount(total, option.value, unit) },
          })),
      }))
      .filter(({ investmentOptions }) => investmentOptions.length);
    return { origin: 'GATEWAY_TIME_INVESTMENT', products };
  }

  /**
   * Without an answer the options come back unchanged.
   */
  aggregateInterrogationOptionsWithGlobalEmployerContributionSimulation(
    options?: CetInterrogationOptions,
    answer?: EmployerContributionComputation | null,
  ): CetInterrogationOptions | undefined {
    if (!options || !answer) return options;
    const withEstimate = (family: CetProductFamily): CetProductFamily => ({
      ...family,
      globalEmployerContributionSimulation: this.buildFamilyGlobalEmployerContributionSimulation(
        family,
        options,
        answer,
      ),
    });
    // The mutual estimate is rewritten on each answer, so one from an earlier answer is cleared
    // when the ceiling is no longer mutual. Family estimates are replaced only for a product
    // ceiling and otherwise stay as they were.
    return {
      ...options,
      globalEmployerContributionSimulation:
        answer.ceilingType === 'MUTUAL_CONTRIBUTION'
          ? this.buildMutualGlobalEmployerContributionSimulation(options, answer)
          : undefined,
      productFamilies:
        answer.ceilingType === 'PRODUCT_CONTRIBUTION'
          ? options.productFamilies.map(withEstimate)
          : options.productFamilies,
    };
  }

  /** NO_CONTRIBUTION leaves the former estimate. */
  aggregateInterrogationOptionsWithComputedEmployerContributionSimulation(
    options?: CetInterrogationOptions,
    answer?: EmployerContributionSimulation | null,
  ): CetInterrogationOptions | undefined {
    if (!options || !answer || answer.status === 'NO_CONTRIBUTION') return options;
    // The mutual amount is the total by itself. A 0 is kept as a total, although the estimate
    // beside it then has no amount.
    if (answer.status === 'MUTUAL_CONTRIBUTION')
      return {
        ...options,
        computedEmployerContributionSimulation:
          this.buildMutualComputedEmployerContributionSimulation(answer),
        totalEmployerContributionSimulationAmount: answer.mutualContributionAmount?.value ?? undefined,
      };
    const withEstimate = (family: CetProductFamily): CetProductFamily => ({
      ...family,
      computedEmployerContributionSimulation: this.buildFamilyComputedEmployerContributionSimulation(
        family,
        answer,
      ),
    });
    // The mutual estimate is cleared here, since the total now comes from adding up the families
    // in the answer.
    return {
      ...options,
      computedEmployerContributionSimulation: undefined,
      totalEmployerContributionSimulationAmount: AmountHelper.sum(
        answer.simulationProductFamilies?.map(({ amount }) => amount?.value) ?? [],
      ),
      productFamilies:
        answer.status === 'PRODUCT_CONTRIBUTION'
          ? options.productFamilies.map(withEstimate)
          : options.productFamilies,
    };
  }

  /**
   * When less can be invested than was simulated, the estimate of the answer is used; otherwise
   * the ceiling is. With 1000 simulated, 800 investable gives the global estimate, while 1000, or
   * an unknown investable amount, gives the ceiling.
   */
  private buildMutualGlobalEmployerContributionSimulation(
    { investableAmount }: CetInterrogationOptions,
    answer: EmployerContributionComputation,
  ): GlobalEstimate | undefined {
    return this.computeGlobalEmployerContributionSimulationVM(answer, MUTUAL, (ceiling, simulated) => ({
      investableAmount,
      estimatedAmount:
        investableAmount !== undefined && investableAmount < simulated
          ? (answer.globalEstimatedAmount?.value ?? undefined)
          : ceiling,
    }));
  }

  /**
   * The investable amount is shown only when it falls short of the simulated one by at least half
   * a cent; otherwise the optimized investment for this family is. With 1000 simulated, 999.99 is
   * short by 0.01 and is shown, whereas 999.998 is short by 0.002 and counts as equal. The
   * estimate is the ceiling in both cases.
   */
  private buildFamilyGlobalEmployerContributionSimulation(
    family: CetProductFamily,
    { investableAmount }: CetInterrogationOptions,
    answer: EmployerContributionComputation,
  ): GlobalEstimate | undefined {
    const codes = codesOf(family);
    return this.computeGlobalEmployerContributionSimulationVM(
      answer,
      codes,
      (ceiling, simulated, maxReached) => ({
        investableAmount:
          investableAmount !== undefined && Decimal.sub(simulated, investableAmount).gte(HALF_A_CENT)
            ? investableAmount
            : amountFor(answer.optimizedInvestments, codes),
        estimatedAmount: ceiling,
        maxReached,
      }),
    );
  }

  /** Without a simulated amount the answer only tells whether the ceiling is reached. */
  private computeGlobalEmployerContributionSimulationVM(
    answer: EmployerContributionComputation,
    codes: readonly string[],
    amountsOf: (ceiling: number, simulated: number, maxReached?: boolean) => GlobalEstimate,
  ): GlobalEstimate | undefined {
    // Without an eligible product among the codes there is no estimate at all, which differs from
    // an estimate whose ceiling is reached.
    const eligible = answer.eligibleProducts?.find(({ code }) => codes.includes(code));
    if (!eligible) return undefined;
    const { ceilingType, indeterminableAmount, investmentAmount } = answer;
    const maxReached = eligible.ceilingReachedBeforeSimulation;
    if (!investmentAmount) return { maxReached, ceilingType, indeterminableAmount };

    // A ceiling that is missing, zero or negative gives no estimate, even for an eligible product.
    const ceiling = aboveZero(amountFor(answer.ceilings, codes));
    if (!ceiling) return undefined;
    // The callback decides which amounts are shown, and whether the ceiling flag is passed on: the
    // family version keeps it, the mutual one does not.
    return {
      ...amountsOf(ceiling, investmentAmount.value ?? 0, maxReached),
      ceilingType,
      indeterminableAmount,
    };
  }

  /**
   * Exactly 0 means the ceiling is reached. A missing amount says nothing about it, so the flag is
   * false and no amount is given.
   */
  private buildMutualComputedEmployerContributionSimulation(
    answer: EmployerContributionSimulation,
  ): ComputedEstimate {
    const value = answer.mutualContributionAmount?.value;
    return { maxReached: value === 0, estimatedAmount: aboveZero(value) };
  }

  private buildFamilyComputedEmployerContributionSimulation(
    family: CetProductFamily,
    answer: EmployerContributionSimulation,
  ): ComputedEstimate | undefined {
    // The first entry whose code belongs to the family is used; without an amount there, the
    // family gets no computed estimate.
    const entry = answer.simulationProductFamilies?.find(({ code }) => codesOf(family).includes(code));
    if (!entry?.amount) return undefined;
    const { value } = entry.amount;
    // A 0 alone is not enough for a family, since it may have other causes: the global estimate
    // must also have reported the ceiling as reached. A value of 0 without that flag gives false
    // and no amount.
    return {
      maxReached: !!family.globalEmployerContributionSimulation?.maxReached && value === 0,
      estimatedAmount: aboveZero(value),
    };
  }
}
