/*
 * Builds one nullable price field per issuing option, keyed by option id, and turns a valid form
 * into the floor values to use.
 */
import { FormControl, FormRecord, Validators } from '@angular/forms';
import { FormValidators } from '@design-system/forms/form-validators';
import type { IssuingOption } from '../../models/transfer-options';

export type FloorValuesForm = FormRecord<FormControl<number | null>>;

export interface OptionFloorValue {
  optionId: string;
  optionLabel: string;
  /** In euros. */
  value: number;
  /** So far from today's price that it may be a slip. */
  warning: boolean;
}

export function createFloorValuesForm(options: readonly IssuingOption[]): FloorValuesForm {
  const rules = [Validators.min(0), FormValidators.decimalValidator];
  const fields = options.map(
    ({ id, triggerFloorValue }) => [id, new FormControl(triggerFloorValue ?? null, rules)] as const,
  );
  const ids = options.map(({ id }) => id);
  // Single fields may stay empty, but the record as a whole needs at least one filled in.
  return new FormRecord(Object.fromEntries(fields), FormValidators.atLeastOne(Validators.required, ids));
}

/** Empty while the form is not valid. */
export function readFloorValues(
  options: readonly IssuingOption[],
  form: FloorValuesForm,
): OptionFloorValue[] {
  if (!form.valid) return [];
  // A missing limit becomes infinite, so that side does not warn.
  return options.flatMap(({ id, label, lowerWarningAmount = -Infinity, upperWarningAmount = Infinity }) => {
    const value = form.controls[id]?.value ?? null;
    if (value === null) return [];
    // The limits themselves warn: with 15 and 60, a value of 15 or 60 is flagged, while 15.01 and
    // 59.99 are not.
    const warning = value <= lowerWarningAmount || value >= upperWarningAmount;
    return [{ optionId: id, optionLabel: label, value, warning }];
  });
}
