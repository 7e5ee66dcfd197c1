/*
 * Turns the contribution rules of a product family into display models, one for each rule and in
 * the same order. Origins go through one lookup that merges related codes and falls back to a
 * general label, and both titles and ceilings depend on it. Titles and fund lists come out as
 * finished text, whereas ceilings carry a translation key for the view to resolve.
 */
import { inject, Injectable } from '@angular/core';
import type { ContributionRule, ProductFamilyRule } from '@core/models/employer-contribution';
import type { TransactionNature } from '@core/models/transaction-values';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { ContributionBracket, EmployerContributionModality, OriginCeiling } from '../models/rules';

const KEY = 'component.employer-contribution.rules.modality';

/** Origins that the employee knows under one name. */
const ORIGIN_GROUPS: Readonly<Partial<Record<TransactionNature, string>>> = {
  VCB: 'VOLUNTARY_PAYMENTS',
  VVO: 'VOLUNTARY_PAYMENTS',
  VVP: 'VOLUNTARY_PAYMENTS',
  VOLUNTARY_INVESTMENT: 'VOLUNTARY_PAYMENTS',
  VOLUNTARY_INVESTMENT_BY_CHECK: 'VOLUNTARY_PAYMENTS',
  VOLUNTARY_INVESTMENT_BY_BANK_CARD: 'VOLUNTARY_PAYMENTS',
  VOLUNTARY_INVESTMENT_BY_WITHDRAWAL: 'VOLUNTARY_PAYMENTS',
  INVESTMENT_FROM_SALARY: 'VOLUNTARY_PAYMENTS',
  INVESTMENT_FROM_COMPANY: 'VOLUNTARY_PAYMENTS',
  REBLOCKING_AVAILABLE_SAVINGS: 'TRANSFER',
  FROM_OTHER_PRODUCT_TRANSFER: 'TRANSFER',
  TRB: 'TRANSFER',
  INT: 'COMPLEMENTARY_PROFIT_SHARING',
  RSB: 'MANDATORY_PROFIT_SHARING',
  RSP: 'MANDATORY_PROFIT_SHARING',
};

@Injectable({ providedIn: 'root' })
export class EmployerContributionModalityFactory {
  private readonly texts = inject(Texts);
  private readonly capitalize = inject(CapitalizePipe);

  /**
   * A missing family or one without rules gives an empty list.
   */
  create(family?: ProductFamilyRule): EmployerContributionModality[] {
    return (family?.rules ?? []).map((rule) => this.createRule(rule));
  }

  private createRule(rule: ContributionRule): EmployerContributionModality {
    return {
      title: this.createTitle(rule),
      affectedFunds: this.createAffectedFundsString(rule),
      method: rule.bracketMethod,
      cumulated: rule.cumulatedInvestmentAmount,
      brackets: this.createBrackets(rule),
      ceilings: this.createCeilings(rule),
    };
  }

  private createTitle({ origins = [] }: ContributionRule): string {
    // Duplicates are removed after translation, so VCB and VVO, which share a label, are named
    // once.
    const names = [...new Set(origins.map((origin) => this.texts.get(this.getTranslateKey(origin))))];
    const payments = this.texts.list(names);
    return `${this.capitalize.transform(this.texts.get('component.common.for'))} ${payments}`;
  }

  /**
   * Names the funds one by one, as in "A, B", unless the rule applies to all of them.
   */
  private createAffectedFundsString({ applyAll, investmentOptions }: ContributionRule): string {
    return applyAll
      ? this.texts.get(`${KEY}.funds.all`)
      : (investmentOptions ?? []).map(({ label }) => label).join(', ');
  }

  /**
   * Null bounds and amounts become undefined, because the bracket text tests for undefined to spot
   * an open range or a missing fixed amount. A missing start counts as 0, and the currency is
   * taken from the start alone.
   */
  private createBrackets({ brackets = [] }: ContributionRule): ContributionBracket[] {
    return brackets.map(({ start, end, rate, fixedAmount }) => ({
      start: start?.value ?? 0,
      end: end?.value ?? undefined,
      currency: start?.currencyCode ?? '',
      rate,
      fixedAmount: fixedAmount?.value ?? undefined,
    }));
  }

  /**
   * A ceiling shared by several origins is repeated in full for each, and one without origins
   * yields no entry.
   */
  private createCeilings({ originsCeilings }: ContributionRule): OriginCeiling[] {
    return (originsCeilings ?? []).flatMap(({ ceiling, origins = [] }) =>
      origins.map((origin) => ({ amount: ceiling?.value ?? 0, originLabel: this.getTranslateKey(origin) })),
    );
  }

  /**
   * Returns a key, not a text. An origin outside the groups is looked up under its own code, and
   * under OTHER when that has no translation.
   */
  private getTranslateKey(origin: TransactionNature): string {
    const key = `${KEY}.origin.${ORIGIN_GROUPS[origin] ?? origin}`;
    return this.texts.find(key) ? key : `${KEY}.origin.OTHER`;
  }
}
