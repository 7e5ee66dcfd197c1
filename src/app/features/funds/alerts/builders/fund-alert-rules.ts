import { ValidatorFn, Validators } from '@angular/forms';
import { ParisTime } from '@core/helpers/paris-time';
import { FormValidators } from '@design-system/forms/form-validators';
import type { Dayjs } from 'dayjs';
import type { FundAlertValidity } from '../models/fund-alert-validity';

export type Threshold = 'top-value' | 'low-value';
/** Names of `ContextUnit`. */
export type ThresholdUnit = 'EUR' | 'PERCENT';

const MONTHS = { ONE_MONTH: 1, THREE_MONTH: 3, SIX_MONTH: 6, YEAR: 12 };

/** The shared validators read 0 as an empty field. */
const notZero: ValidatorFn = ({ value }) => (value === 0 ? { min: true } : null);

/** In the order in which their errors are listed. `unitValue` is the fund's, in euros, where it is known. */
export function thresholdRules(threshold: Threshold, unit: ThresholdUnit, unitValue?: number): ValidatorFn[] {
  const { decimalValidator } = FormValidators;
  const above = (bound: number) => [notZero, FormValidators.superiorToValue(bound)];
  if (unit === 'PERCENT') return [...above(0), decimalValidator, Validators.max(100)];
  if (!unitValue) return [...above(0), decimalValidator];
  return threshold === 'top-value'
    ? [...above(unitValue), FormValidators.fundAlertHigherValue(unitValue), decimalValidator]
    : [...above(0), FormValidators.fundAlertLowerValue(unitValue), decimalValidator];
}

/** As the web API reads it; `undefined` while the choice gives no day in the future. */
export function expirationDateOf(
  validity: FundAlertValidity | null,
  customDate: Dayjs | null,
  now = ParisTime.today(),
): string | undefined {
  const date = validity === 'CUSTOM' ? customDate : validity && now.add(MONTHS[validity], 'month');
  return date?.isAfter(now, 'day') ? date.format('YYYY-MM-DD[T00:00:00]') : undefined;
}
