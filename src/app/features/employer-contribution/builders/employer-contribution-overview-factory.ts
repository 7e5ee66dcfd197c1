/*
 * Builds the overview of a contribution, its lines for each product, and the single block that
 * replaces them under a shared ceiling. Amounts, deadlines and titles come from common helpers, so
 * the overview and its lines agree. Simulations are laid over existing lines afterwards and return
 * new objects, leaving their input unchanged. Product lines take their deadline from the global
 * record but their amounts from their own family.
 */
import { inject, Injectable } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { DateHelper } from '@core/helpers/date-helper';
import type { ContributionAmounts, EmployerContributionOrigin } from '@core/models/employer-contribution';
import type { EmployerContributionComputation } from '@core/models/payment';
import { Texts } from '@design-system/formatters/texts';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import type {
  ContributionDeadline,
  EmployerContributionOverview,
  ProductContribution,
} from '../models/overview';
import { isOver } from './deadline';

/**
 * An unknown remaining amount counts as something remaining; just a known amount of 0 or less
 * closes the contribution.
 */
function amountsOf({ received, remaining, ceiling }: ContributionAmounts) {
  const remainingAmount = remaining?.amount?.value ?? undefined;
  return {
    remainingAmount,
    receivedAmount: received?.value ?? undefined,
    totalAmount: ceiling?.value ?? undefined,
    isRemaining: remainingAmount === undefined || remainingAmount > 0,
  };
}

/**
 * A known amount without conditions, and 0 qualifies too.
 */
const isPromised = ({ remaining }: ContributionAmounts): boolean =>
  typeof remaining?.amount?.value === 'number' && !remaining.isConditional;

@Injectable({ providedIn: 'root' })
export class EmployerContributionOverviewFactory {
  private readonly media = inject(MediaProvider);
  private readonly texts = inject(Texts);

  create(
    record: EmployerContributionOrigin,
    hasRemainingVoluntaryContribution: boolean,
  ): EmployerContributionOverview {
    const amounts = amountsOf(record);
    const { first, last, main } = this.getDeadlines(record);
    // Once the first deadline is over the subtitle turns to the second. With a single deadline
    // there is no second, so the subtitle is then undefined.
    const next = isOver(first) ? last : first;
    return {
      ...amounts,
      origin: record.origin,
      title: this.getOverviewTitle(),
      subTitle: amounts.isRemaining
        ? next && this.remainingUntil(next)
        : this.text('card-title.no-remaining'),
      deadline: main,
      ...(hasRemainingVoluntaryContribution && { pageFirstDeadline: first, pageSecondDeadline: last }),
      isSimpleDisplay: amounts.isRemaining && (!isPromised(record) || isOver(main)),
    };
  }

  /**
   * Without a global record there are no lines. Each line starts without a simulation, and
   * appendSimulations fills it in later.
   */
  createDetail(global?: EmployerContributionOrigin): ProductContribution[] {
    if (!global) return [];
    return (global.productFamilies ?? []).map((family) => {
      const amounts = amountsOf(family);
      return {
        productCode: family.code,
        displayableProductCode: family.displayableCode,
        overview: {
          ...amounts,
          origin: global.origin,
          title: this.text('detailed.title', {
            product: ProductLabelHelper.formatProductTitle(
              family.code,
              family.displayableCode,
              family.displayableLabel,
            ),
          }),
          deadline: this.getDeadlines(global).main,
          isSimpleDisplay: amounts.isRemaining && !isPromised(family),
        },
        hasMutualContribution: false,
        hasSimulation: false,
      };
    });
  }

  /** A line that the simulation does not name keeps its former amounts. */
  appendSimulations(
    lines: readonly ProductContribution[],
    { ceilingType, optimizedInvestments, maximizations }: EmployerContributionComputation,
  ): ProductContribution[] {
    return lines.map((line) => {
      // The simulation may send a product as a number, so 12 must be made '12' to match the line's
      // code.
      const isOfLine = ({ product }: { product?: string | number }) => String(product) === line.productCode;
      // When a product is named twice the last entry wins. Only null or undefined falls back to
      // the former amount, so a simulated 0 replaces it.
      const optimalInvestmentAmount =
        optimizedInvestments?.filter(isOfLine).at(-1)?.amount?.value ?? line.optimalInvestmentAmount;
      const contributionAmount =
        maximizations?.filter(isOfLine).at(-1)?.employerContribution?.value ?? line.contributionAmount;
      // A line is simulated once both amounts are known, even if one of them is 0. The shared
      // ceiling flag follows the latest simulation alone.
      return {
        ...line,
        optimalInvestmentAmount,
        contributionAmount,
        hasMutualContribution: ceilingType === 'MUTUAL_CONTRIBUTION',
        hasSimulation: optimalInvestmentAmount !== undefined && contributionAmount !== undefined,
      };
    });
  }

  /** The one block for all products, when they share a ceiling. */
  createMutual(
    overview: EmployerContributionOverview,
    { optimizedInvestments, maximizations }: Partial<EmployerContributionComputation> = {},
  ): ProductContribution {
    // Under a shared ceiling the first entry stands for the whole block, and a missing one counts
    // as 0.
    const optimalInvestmentAmount = optimizedInvestments?.[0]?.amount?.value ?? 0;
    const contributionAmount = maximizations?.[0]?.employerContribution?.value ?? 0;
    // Here a simulation needs both amounts above 0, unlike a product line, because 0 is also the
    // default for a missing amount.
    return {
      overview,
      optimalInvestmentAmount,
      contributionAmount,
      hasMutualContribution: true,
      hasSimulation: optimalInvestmentAmount > 0 && contributionAmount > 0,
    };
  }

  /**
   * The year is the current one at the time of the call, and the phone app has its own wording.
   */
  getOverviewTitle(): string {
    const year = DateHelper.createDate().year();
    return this.text(this.media.isAppMobile() ? 'title-mobile' : 'title-web', { year });
  }

  /** `main` is the bank card's, or without one the withdrawal's. */
  getDeadlines(
    record: EmployerContributionOrigin,
  ): Partial<Record<'first' | 'last' | 'main', ContributionDeadline>> {
    const card = this.deadlineOf(record.creditCardPaymentDeadline, 'credit-card-investment');
    const withdrawal = this.deadlineOf(record.withdrawalPaymentDeadline, 'withdrawal-investment');
    const main = card ?? withdrawal;
    // With one deadline it serves as first and main, and last stays undefined; with none, all are
    // undefined.
    if (!card || !withdrawal) return { first: main, main };
    // Dates written YYYY-MM-DD sort as text in calendar order. On a tie the withdrawal comes
    // first.
    return card.date < withdrawal.date
      ? { first: card, last: withdrawal, main }
      : { first: withdrawal, last: card, main };
  }

  /** The API sends a time with the day, which means nothing here. */
  private deadlineOf(sent: string | undefined, method: string): ContributionDeadline | undefined {
    if (!sent) return undefined;
    // Keeps the first ten characters, so 2026-12-20T10:00:00 becomes 2026-12-20. The comparison in
    // getDeadlines relies on this form.
    return { date: sent.slice(0, 'YYYY-MM-DD'.length), investmentMethodCaption: this.text(method) };
  }

  private remainingUntil({ date, investmentMethodCaption }: ContributionDeadline): string {
    return this.text('card-title.remaining', {
      date: DateHelper.createDate(date).format('L'),
      investmentMethod: investmentMethodCaption,
    });
  }

  private text(name: string, params?: Record<string, string | number>): string {
    return this.texts.get(`component.employer-contribution.overview.${name}`, params);
  }
}
