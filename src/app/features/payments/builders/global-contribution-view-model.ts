/*
 * Turns the computed ceilings and best payments into lines of text, either one shared line or one
 * for each plan concerned. The ceiling type picks the path, and both paths use the same label
 * builder for a positive ceiling. Where a path finds that earlier payments have used up the
 * contribution, it says so instead. The figures are passed along as arguments, so calls do not
 * affect one another.
 */
import { inject, Injectable } from '@angular/core';
import type { Amount } from '@core/models/common';
import type { EmployerContributionComputation, InvestmentProductList } from '@core/models/payment';
import { ContributionSimulationProductCode } from '@core/models/payment-values';
import { Texts } from '@design-system/formatters/texts';
import type { ContributionLine, GlobalEmployerContributionVm } from '../models/employer-contribution';

const TEXTS = 'component.investment.employer-contribution';

/** Says what the employer may still add this year, and which payment would earn it all. */
@Injectable({ providedIn: 'root' })
export class GlobalContributionViewModel {
  private readonly texts = inject(Texts);

  buildGlobalEmployerContribution(
    figures: EmployerContributionComputation | null,
    { items }: InvestmentProductList,
  ): GlobalEmployerContributionVm | null {
    if (!figures) return null;
    const { ceilingType } = figures;
    if (ceilingType === 'MUTUAL_CONTRIBUTION')
      return { ceilingType, mutualContribution: this.mutualLine(figures) };
    // Another ceiling type is passed on without lines.
    if (ceilingType !== 'PRODUCT_CONTRIBUTION') return { ceilingType };
    // A plan without a line becomes an empty array, which flatMap removes. Catalogue entries are
    // not merged by code, so two entries with the same code give two lines.
    const productContributionList = items.flatMap((plan) => this.productLine(figures, plan) ?? []);
    return { ceilingType, productContribution: { productContributionList } };
  }

  /** Earlier payments have earned all that the employer adds to this plan in a year. */
  isUsedUp({ ceilingType, eligibleProducts }: EmployerContributionComputation, productCode: string): boolean {
    // A mutual ceiling is stored under the code MUTUAL, so the plan's own code would find nothing
    // there.
    const wanted =
      ceilingType === 'MUTUAL_CONTRIBUTION' ? ContributionSimulationProductCode.MUTUAL : productCode;
    return !!eligibleProducts?.some(
      ({ code, ceilingReachedBeforeSimulation }) => code === wanted && ceilingReachedBeforeSimulation,
    );
  }

  private mutualLine(figures: EmployerContributionComputation): ContributionLine {
    // The first ceiling and the first optimized investment stand for all plans. The used-up text
    // is considered just when they give no label.
    const { ceilings, optimizedInvestments } = figures;
    return {
      contributionSimulationLabel:
        this.ceilingLabel(ceilings?.[0]?.amount, optimizedInvestments?.[0]?.amount) ??
        (this.isUsedUp(figures, ContributionSimulationProductCode.MUTUAL)
          ? this.texts.get(`${TEXTS}.total-without-contribution`)
          : undefined),
    };
  }

  private productLine(
    figures: EmployerContributionComputation,
    { code: productCode, displayableCode }: InvestmentProductList['items'][number],
  ): ContributionLine | undefined {
    const isOfPlan = ({ product }: { product?: string }) => String(product) === productCode;
    const ceiling = figures.ceilings?.find(isOfPlan);
    // Once a ceiling is found it settles the line, and the used-up flag is not consulted. A
    // ceiling of 0 therefore gives a line with an undefined label.
    if (ceiling) {
      const optimized = figures.optimizedInvestments?.find(isOfPlan);
      return {
        productCode,
        contributionSimulationLabel: this.ceilingLabel(ceiling.amount, optimized?.amount),
      };
    }
    // Without a ceiling, the plan still gets a line if it is listed as eligible; otherwise it is
    // dropped.
    if (!figures.eligibleProducts?.some(({ code }) => code === productCode)) return undefined;
    const contributionSimulationLabel = this.isUsedUp(figures, productCode)
      ? this.texts.get(`${TEXTS}.total-without-contribution-with-product`, {
          productCode: displayableCode || productCode,
        })
      : undefined;
    return { productCode, contributionSimulationLabel };
  }

  private ceilingLabel(ceiling: Amount | undefined, optimized: Amount | undefined): string | undefined {
    // Both figures are needed: a ceiling of 300 with an optimized 600 gives a label, while a
    // ceiling of 0 or a missing optimized amount gives none.
    if (!optimized || (ceiling?.value ?? 0) <= 0) return undefined;
    return this.texts.get(`${TEXTS}.global-employer-contribution-mutual-positive-ceiling`, {
      optimizedAmount: this.texts.euros(optimized.value),
      ceilingAmount: this.texts.euros(ceiling?.value),
    });
  }
}
