/*
 * Lists a fund's dated unit values, newest first, with their labels and number format, and names
 * how often the fund is valued. One table of fields and label keys serves both the list and
 * `countDatedValues`.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import type { FundRecord } from '@core/models/fund';
import type { UnitValue } from '@core/models/saving';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { FundTexts } from '../../builders/fund-texts';
import type { FundDetailValueParts } from '../models/fund-detail';

/**
 * The order decides between equal dates, because the later sort is stable: `value3112` stays ahead
 * of `lastValue`.
 */
const DATED_VALUES = [
  ['valueAtLaunch', 'component.common.at-inception-date'],
  ['value1year', 'component.common.1y-ago-date'],
  ['value3years', 'component.common.3y-ago-date'],
  ['value5years', 'component.common.5y-ago-date'],
  ['value3112', 'component.common.at-date'],
  ['lastValue', 'component.common.at-date'],
] as const;

/** The API may send a date without its amount. */
export const valueOf = (dated: Partial<UnitValue> | null | undefined): number | undefined =>
  dated?.amount?.value ?? undefined;

/**
 * Stricter than the list below: a date without an amount is not counted here, but is listed there
 * with 0.
 */
export const countDatedValues = (fund: FundRecord): number =>
  DATED_VALUES.filter(([field]) => valueOf(fund[field]) !== undefined).length;

@Injectable({ providedIn: 'root' })
export class FundDetailValuePartsViewModel {
  private readonly texts = inject(FundTexts);
  private readonly localDate = inject(LocalDateFormatPipe);

  buildFundDetailValueParts(fund: FundRecord): FundDetailValueParts {
    const decimals = fund.numberDecimalToDisplay;
    // 4 gives '1.4-4', exactly four decimals. The type test lets 0 through as '1.0-0'.
    const digitsInfo = typeof decimals === 'number' ? `1.${decimals}-${decimals}` : undefined;
    const parts = DATED_VALUES.flatMap(([field, key]) => {
      const dated = fund[field];
      if (!dated) return [];
      const label = this.texts.get(key, { date: this.localDate.transform(dated.date) });
      return { amount: valueOf(dated) ?? 0, digitsInfo, label, date: DateHelper.createDate(dated.date) };
    });
    return {
      parts: parts.sort((a, b) => b.date.diff(a.date)),
      valorization: fund.valorization ? this.translateValorization(fund.valorization) : '',
    };
  }

  /**
   * A code without a translation is returned as it is.
   */
  private translateValorization(code: string): string {
    return this.texts.find(`component.fund.valorization.${code}`) ?? code;
  }
}
