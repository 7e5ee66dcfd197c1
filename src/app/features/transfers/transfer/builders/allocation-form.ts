import { FormArray, FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import { FormValidators } from '@design-system/forms/form-validators';
import type { ReceivingProductVM, TransferableUnitVM } from '../../models/transfer-options';

const MOST_OPTIONS = 7;

/** One field for each option of a product, in their order. */
export type AllocationForm = FormArray<FormControl<number | null>>;

export interface AllocationChange {
  /** Over all products, with the fields in place of this product's stored figures. */
  entered: number;
  valid: boolean;
  values: number[];
  /** Translation key. */
  warning?: string;
}

export function createAllocationForm(
  product: ReceivingProductVM,
  { unit, decimalPlaces }: TransferableUnitVM,
): AllocationForm {
  const rules: ValidatorFn[] = [
    Validators.min(0),
    (control) => FormValidators.paramDecimalValidator(control, decimalPlaces),
    ...(unit === ContextUnit.PERCENT ? [Validators.max(100)] : []),
  ];
  return new FormArray(product.options.map(({ value }) => new FormControl(value > 0 ? value : null, rules)));
}

export function readAllocation(
  form: AllocationForm,
  product: ReceivingProductVM,
  totals: { entered: number; toPlace: number },
): AllocationChange {
  const values = form.controls.map(({ value }) => Math.max(value ?? 0, 0));
  const entered = AmountHelper.sum([totals.entered, -product.value, ...values]);
  const hasTooMany = values.filter(Boolean).length > MOST_OPTIONS;
  const isChanged = values.some((value, index) => value !== product.options[index]?.value);
  return {
    entered,
    values,
    warning: hasTooMany ? 'component.transferable-products.receiving.too-much-fields' : undefined,
    valid: form.valid && !hasTooMany && entered <= totals.toPlace && isChanged,
  };
}

/** Euros for one of the typed unit; none unless both totals are known. */
export const conversionRatioOf = (euros: number, toPlace: number): number | null =>
  euros > 0 && toPlace > 0 ? euros / toPlace : null;
