/*
 * Makes the number field for an amount and reads it back. A value of 0 becomes an empty field,
 * which amountOf turns into 0 again; only percentages are capped, at 100.
 */
import { FormControl, Validators } from '@angular/forms';
import { ContextUnit } from '@core/models/context-unit';
import { FormValidators } from '@design-system/forms/form-validators';
import type { TransferableUnitVM } from '../models/transfer-options';

export type AmountControl = FormControl<number | null>;

/**
 * Does not check validity: a typed -5 is returned as -5.
 */
export const amountOf = ({ value }: AmountControl): number => value ?? 0;

/** The field for what one option receives; empty in place of 0. */
export const createAmountControl = (
  value: number,
  { unit, decimalPlaces }: TransferableUnitVM,
): AmountControl =>
  new FormControl(value > 0 ? value : null, [
    Validators.min(0),
    (control) => FormValidators.paramDecimalValidator(control, decimalPlaces),
    ...(unit === ContextUnit.PERCENT ? [Validators.max(100)] : []),
  ]);
