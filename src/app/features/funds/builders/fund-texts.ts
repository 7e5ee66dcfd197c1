import { Injectable } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import type { DateInput } from '@core/helpers/date-helper';
import { Texts } from '@design-system/formatters/texts';
import type { FundAlertFields } from '../models/fund-by-fcp';

const FORM = 'component.fund-alert-management.form';

/** The builders' texts, and the sentences that a fund line carries to the alert form. */
@Injectable({ providedIn: 'root' })
export class FundTexts extends Texts {
  /** HTML. */
  fundName(title: string): string {
    return this.get(`${FORM}.fund-name`, { fundName: escapeHtml(this.get(title)) });
  }

  /** Empty for a fund without a unit value. */
  unitValue(value: { amount?: number; date?: DateInput } | undefined): string {
    if (value?.amount === undefined) return '';
    return this.get(`${FORM}.part-value-info`, {
      date: this.day(value.date),
      partValue: this.euros(value.amount),
    });
  }

  /** The two unit values of an existing alert, each with its sentence. */
  alertValues(referenceValuePart: number | undefined, lastValuePart: number | undefined): FundAlertFields {
    const sentence = (key: string, value: number | undefined) =>
      value === undefined ? '' : this.get(`${FORM}.${key}`, { partValue: this.euros(value) });
    return {
      referenceValuePart,
      lastValuePart,
      fundAlertFormPartReferenceValue: sentence('reference-value-info', referenceValuePart),
      fundAlertFormPartLastValue: sentence('last-value-info', lastValuePart),
    };
  }
}
