import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { escapeHtml } from '@core/helpers/escape-html';
import type { DateInput } from '@core/helpers/date-helper';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import type { FundAlertFields } from '../models/fund-by-fcp';

const FORM = 'component.fund-alert-management.form';

/** Translation for the fund builders, and the sentences that a fund line carries to the alert form. */
@Injectable({ providedIn: 'root' })
export class FundTexts {
  private readonly translate = inject(TranslateService);
  private readonly contextUnit = inject(ContextUnitPipe);
  private readonly localDate = inject(LocalDateFormatPipe);

  /** A text that is no key, such as a fund's label, comes back unchanged. */
  get(key: string, params?: Record<string, unknown>): string {
    const text: unknown = key && this.translate.instant(key, params);
    return typeof text === 'string' ? text : key;
  }

  /** HTML. */
  fundName(title: string): string {
    return this.get(`${FORM}.fund-name`, { fundName: escapeHtml(this.get(title)) });
  }

  /** Empty for a fund without a unit value. */
  unitValue(value: { amount?: number; date?: DateInput } | undefined): string {
    if (value?.amount === undefined) return '';
    return this.get(`${FORM}.part-value-info`, {
      date: this.localDate.transform(value.date),
      partValue: this.contextUnit.transform(value.amount),
    });
  }

  /** The two unit values of an existing alert, each with its sentence. */
  alertValues(referenceValuePart: number | undefined, lastValuePart: number | undefined): FundAlertFields {
    const sentence = (key: string, value: number | undefined) =>
      value === undefined ? '' : this.get(`${FORM}.${key}`, { partValue: this.contextUnit.transform(value) });
    return {
      referenceValuePart,
      lastValuePart,
      fundAlertFormPartReferenceValue: sentence('reference-value-info', referenceValuePart),
      fundAlertFormPartLastValue: sentence('last-value-info', lastValuePart),
    };
  }
}
