/*
 * Builds the amount fields of one receiving product and judges what is typed in them. Fields and
 * options are matched by index, so both must keep the same order and length between
 * createAllocationForm and readAllocation.
 */
import { FormArray } from '@angular/forms';
import { AmountHelper } from '@core/helpers/amount-helper';
import { type AmountControl, createAmountControl } from '../../builders/amount-control';
import type { ReceivingProductVM, TransferableUnitVM } from '../../models/transfer-options';

const MOST_OPTIONS = 7;

/** One field for each option of a product, in their order. */
export type AllocationForm = FormArray<AmountControl>;

export interface AllocationChange {
  /** Over all products, with the fields in place of this product's stored figures. */
  entered: number;
  valid: boolean;
  values: number[];
  /** Translation key. */
  warning?: string;
}

export const createAllocationForm = (
  { options }: ReceivingProductVM,
  unit: TransferableUnitVM,
): AllocationForm => new FormArray(options.map(({ value }) => createAmountControl(value, unit)));

export function readAllocation(
  form: AllocationForm,
  product: ReceivingProductVM,
  totals: { entered: number; toPlace: number },
): AllocationChange {
  // Empty and negative fields count as 0 in the total, so a negative figure cannot free up room
  // for another.
  const values = form.controls.map(({ value }) => Math.max(value ?? 0, 0));
  // The product's stored value is already in totals.entered and is taken out first: with 60 and 40
  // stored and 40 and 60 typed, 100 - 100 + 40 + 60 gives 100.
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
