/*
 * Maps a product and its investment options to the shape the split is edited in, with labels
 * already worded. The first directed scheme among the options decides for the whole product: it
 * gives the product its scheme fields and tells whether its scheme options are open or hidden.
 * Products without such a scheme simply lack those fields. Nothing is kept between calls.
 */
import { inject, Injectable } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { AssetClass, InvestmentPeriodUnit } from '@core/models/fund-values';
import type { DaysOption, DaysProduct } from '@core/models/time-savings';
import { Texts } from '@design-system/formatters/texts';
import { createFundByFcp, type FundByFcp } from '@features/funds/public';
import { DirectedSchemeHelper } from '@widgets/savings/directed-scheme-helper';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { describeLocks, isClosedByScheme, isHiddenScheme, isInsured } from '@widgets/savings/receiving-plan';
import type {
  CetInterrogationOption,
  CetInterrogationProduct,
  CetOptionScheme,
  CetProductScheme,
} from '../models/cet';
import { CetTexts } from './cet-texts';

const BLOCKING = 'product.blocking-period';
const SCHEME = 'option.directed-scheme';

const isScheme = ({ type }: DaysOption): boolean => type === 'DIRECTED_SCHEME';

/** The products of an interrogation and their options. */
@Injectable({ providedIn: 'root' })
export class CetProductFactory {
  private readonly texts = inject(CetTexts);
  private readonly commonTexts = inject(Texts);

  /**
   * Missing investment options give an empty list, so readers can loop over the options without a
   * check.
   */
  buildInterrogationProduct(product: DaysProduct): CetInterrogationProduct {
    const { id, code, family, displayableCode, partnerContractId } = product;
    return {
      ...this.buildDirectedSchemeInterrogationProduct(product),
      id,
      code,
      family,
      displayableCode,
      label: this.buildProductLabel(product),
      blockingPeriodLabel: this.buildBlockingPeriod(product),
      options: (product.investmentOptions ?? []).map((option) =>
        this.buildInterrogationOption(option, product),
      ),
      partnerContractId,
    };
  }

  /**
   * Needs just these three fields, which lets the reply factory label recorded products in the
   * same way.
   */
  buildProductLabel({
    code,
    displayableCode,
    displayableLabel,
  }: Pick<DaysProduct, 'code' | 'displayableCode' | 'displayableLabel'>): string {
    return ProductLabelHelper.formatProductTitle(code, displayableCode, displayableLabel);
  }

  /**
   * Retirement wins over a number of years. When the product has neither, or a value of 0, the
   * periods of its options are described instead.
   */
  private buildBlockingPeriod({ blockingPeriod, investmentOptions }: DaysProduct): string | undefined {
    if (blockingPeriod?.retirement) return this.texts.get(`${BLOCKING}.available-at-retirement`);
    if (blockingPeriod?.value)
      return this.texts.get(`${BLOCKING}.blocked-n-years`, { years: blockingPeriod.value });
    return this.buildMultipleBlockingYearsLabel(investmentOptions ?? []);
  }

  /**
   * Options locked until retirement or without a number of years are dropped, while duplicates
   * stay: periods of 5, 0 and 5 years reach the description as 5 and 5.
   */
  private buildMultipleBlockingYearsLabel(options: readonly DaysOption[]): string | undefined {
    const periods = options.flatMap(({ blockingPeriod: period }) =>
      period?.value && !period.retirement ? period.value : [],
    );
    return describeLocks(periods, (key, params) => this.texts.get(`${BLOCKING}.${key}`, params));
  }

  /**
   * Without a scheme the result is empty, which leaves the disabled flag undefined rather than
   * false.
   */
  private buildDirectedSchemeInterrogationProduct(product: DaysProduct): CetProductScheme {
    const scheme = this.getDirectedSchemeInterrogationProduct(product);
    if (!scheme) return {};
    const options = product.investmentOptions ?? [];
    const insurance = isInsured(product);
    const directedSchemeOnly = isClosedByScheme(scheme, options);
    const labelKey = DirectedSchemeHelper.getRetirementDateLabelKey(scheme.horizonType);
    // The retirement date is given only for a subscribed scheme. A product made of schemes alone
    // is disabled as soon as one of them is not subscribed; with a fund beside them, only the
    // closed-by-scheme rule can disable it.
    return {
      insurance,
      insuranceDisplay: insurance && (scheme.subtype === 'GRID' || scheme.subtype === 'THIRD_PARTY'),
      directedSchemeId: scheme.directedSchemeId,
      directedSchemeOnly,
      retirementDate: scheme.subscribed ? scheme.retirementDate : undefined,
      retirementDateLabel: labelKey && this.commonTexts.get(labelKey),
      disabled: directedSchemeOnly || (options.every(isScheme) && options.some((one) => !one.subscribed)),
    };
  }

  private getDirectedSchemeInterrogationProduct(product: DaysProduct): DaysOption | undefined {
    return product.investmentOptions?.find(isScheme);
  }

  /**
   * The value starts at 0 because a product describes what can be chosen, not what was entered.
   */
  private buildInterrogationOption(option: DaysOption, product: DaysProduct): CetInterrogationOption {
    const { id, type, subtype, employerContribution } = option;
    return {
      ...this.buildDirectedSchemeInterrogationOption(option, product),
      fundDetail: this.buildFundDetailInterogationOption(option),
      id,
      type,
      subtype,
      employerContribution,
      value: 0,
    };
  }

  /** Every scheme of a product is open or closed with the first one. */
  private buildDirectedSchemeInterrogationOption(option: DaysOption, product: DaysProduct): CetOptionScheme {
    // Openness and visibility are read from this first scheme, whereas the id and the date wording
    // come from the option itself. Options that are not schemes get no scheme fields.
    const scheme = this.getDirectedSchemeInterrogationProduct(product);
    if (!scheme || !isScheme(option)) return {};
    // The HORIZON subtype is worded as PROJECT, whatever horizon type the option carries.
    const horizon = option.subtype === 'HORIZON' ? 'PROJECT' : option.horizonType;
    // A profiled scheme has no date of its own.
    const word = horizon && DirectedSchemeHelper.getRetirementDateLabelKey(horizon) ? horizon : 'HORIZON';
    // The lowercased word completes the text key. A horizon type without a retirement date label
    // falls back to date-horizon, so the key always ends in a word.
    const date = this.texts.get(`${SCHEME}.date-${word.toLowerCase()}`);
    // The code is inserted into the label text, so characters such as < are escaped to keep them
    // from acting as markup. The internal code stands in when there is no displayable one.
    const productCode = escapeHtml(product.displayableCode ?? product.code);
    return {
      directedSchemeId: option.directedSchemeId,
      directedSchemeDisabledMessage: scheme.subscribed
        ? undefined
        : this.texts.get(`${SCHEME}.disabled`, { date }),
      directedSchemeHide: isHiddenScheme(scheme),
      directedSchemeLabel: this.texts.get(`${SCHEME}.label`, { productCode, date }),
    };
  }

  /**
   * A missing fund id, saving amount or gain becomes 0, while a missing asset class, period or
   * performance stays undefined. Asset class and period unit arrive as enum member names and are
   * looked up to get their values.
   */
  private buildFundDetailInterogationOption(option: DaysOption): FundByFcp {
    const { minimumInvestmentPeriod: period, assetClass } = option;
    return createFundByFcp({
      id: option.fundId ?? 0,
      title: option.label,
      amount: option.savingAmount?.value ?? 0,
      gainOrLoss: option.gainsOrLossesAmount?.value ?? 0,
      assetsClass: assetClass && AssetClass[assetClass],
      levelOfRisk: option.levelOfRisk,
      minimumInvestmentPeriod: period?.value,
      periodUnit: period && InvestmentPeriodUnit[period.unit],
      performances: {
        percentagePerformance1year: option.percentagePerformance1year,
        percentagePerformance3years: option.percentagePerformance3years,
        percentagePerformance5years: option.percentagePerformance5years,
      },
    });
  }
}
