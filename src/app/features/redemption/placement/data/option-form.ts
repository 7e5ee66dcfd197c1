/*
 * Keeps the amount, units and floor value controls of one fund in step with an option object.
 * Typing runs from a control through `onTyping` and `edit` into the `option` signal, then clears
 * the competing input. Select-all runs the other way: it changes the option first and resets the
 * controls from it. `isWriting` keeps the second direction from setting off the first.
 */
import { signal, type WritableSignal } from '@angular/core';
import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { Decimal } from 'decimal.js';
import { isNil } from 'es-toolkit';
import { FormValidators } from '@design-system/forms/form-validators';
import type { RedeemableInvestmentOption } from '../../models/redeemable-savings';
import {
  getAmountControlId,
  getFloorValueControlId,
  getUnitControlId,
  isOptionFilled,
  resetAmount,
  resetUnits,
  toggleSelectAllSavingsForOption,
} from '../../rules/placement-rules';

export type NumberControl = FormControl<number | null>;
export type FloorValueWarning = 'bigger' | 'smaller';

/** The whole holding always passes: a check box enters it as received, whatever its decimals. */
function holdingControl(
  value: number | null | undefined,
  holding: number,
  decimals: ValidatorFn,
): NumberControl {
  return new FormControl(value ?? null, [
    Validators.min(0),
    Validators.max(holding),
    (control) => (control.value === holding ? null : decimals(control)),
  ]);
}

/** The inputs of one option, and the option as they have changed it. A value that breaks a rule changes nothing. */
export class OptionForm {
  readonly amount?: NumberControl;
  readonly units?: NumberControl;
  readonly floorValue: NumberControl;
  readonly floorValueWarning = signal<FloorValueWarning | undefined>(undefined);
  readonly isAmountDisabled = signal(false);
  readonly option: WritableSignal<RedeemableInvestmentOption>;

  /** Tells the form's own changes of a control from typing, which clears the other input. */
  private isWriting = false;

  constructor(option: RedeemableInvestmentOption) {
    // This is the received object itself until the first `edit` puts a copy in its place, so
    // `option()` must not be changed directly.
    this.option = signal(option);
    if (option.amountAllocation)
      this.amount = holdingControl(
        option.askedAmount,
        option.referenceAmount,
        FormValidators.decimalValidator,
      );
    if (option.unitAllocation)
      this.units = holdingControl(option.askedUnits, option.referenceUnits ?? 0, (control) =>
        FormValidators.paramDecimalValidator(control, option.unitDecimalPlaces),
      );
    this.floorValue = new FormControl(option.askedFloorValue ?? null, [
      Validators.min(0),
      FormValidators.decimalValidator,
    ]);

    // The competing field is emptied in the option and in its control, even when the typed value
    // is refused; otherwise an old error there would keep the form invalid.
    this.onTyping(this.amount, 'askedAmount', () => {
      this.edit(resetUnits);
      this.write(() => this.units?.reset());
    });
    this.onTyping(this.units, 'askedUnits', () => {
      this.edit(resetAmount);
      this.write(() => this.amount?.reset());
    });
    this.onTyping(this.floorValue, 'askedFloorValue');
  }

  get controls(): Record<string, NumberControl> {
    // The controls of an origin's options are merged into one record, where equal keys would
    // overwrite each other; hence the id in each key.
    const { id } = this.option();
    return {
      ...(this.amount && { [getAmountControlId(id)]: this.amount }),
      ...(this.units && { [getUnitControlId(id)]: this.units }),
      [getFloorValueControlId(id)]: this.floorValue,
    };
  }

  toggleSelectAll(selected: boolean): void {
    this.edit((option) => toggleSelectAllSavingsForOption(selected, option));
    // Outside `write`, resetting the amount would count as typing and wipe the units just filled
    // in.
    this.write(() => {
      this.amount?.reset(this.option().askedAmount);
      this.units?.reset(this.option().askedUnits);
    });
  }

  /** At the option limit, only an option that is filled already can be changed. */
  applyOptionLimit(isReached: boolean): void {
    const action = isReached && !isOptionFilled(this.option()) ? 'disable' : 'enable';
    // `enable` and `disable` emit `valueChanges` too, so they need the same guard.
    this.write(() => {
      this.amount?.[action]();
      this.units?.[action]();
    });
    this.isAmountDisabled.set(!!this.amount?.disabled);
  }

  clearFloorValue(): void {
    // Deliberately outside `write`: the subscription has to see the null to take `askedFloorValue`
    // out of the option.
    this.floorValue.reset();
    this.floorValueWarning.set(undefined);
  }

  /** Warns of a value beyond twice or below half the price; it refuses nothing. */
  checkFloorValueValidity(): void {
    const { underlyingShare, floorValue } = this.option();
    // Runs on call, not on typing, so an earlier warning stands until the next check or clearing.
    this.floorValueWarning.set(compare(this.floorValue.value, underlyingShare?.amount.value ?? floorValue));
  }

  private onTyping(
    control: NumberControl | undefined,
    field: 'askedAmount' | 'askedUnits' | 'askedFloorValue',
    clearOther?: () => void,
  ): void {
    control?.valueChanges.subscribe((value) => {
      if (this.isWriting) return;
      // Angular validates before it emits, so `valid` already belongs to this value.
      if (control.valid) this.edit((option) => (option[field] = value ?? undefined));
      clearOther?.();
    });
  }

  private edit(change: (option: RedeemableInvestmentOption) => void): void {
    // The new object makes the signal notify. The copy is shallow: a change inside a nested object
    // would still reach the original.
    const option = { ...this.option() };
    change(option);
    this.option.set(option);
  }

  /**
   * Relies on controls emitting synchronously; an emission after `change` returns would be taken
   * for typing.
   */
  private write(change: () => void): void {
    this.isWriting = true;
    change();
    this.isWriting = false;
  }
}

/**
 * No value, or a price that is missing or zero, gives no warning. For a price of 50, 24.99 is
 * 'smaller', 100.01 is 'bigger', and 25 and 100 pass.
 */
function compare(value: number | null, price: number | null | undefined): FloorValueWarning | undefined {
  if (isNil(value) || !price) return undefined;
  if (Decimal.div(price, 2).gt(value)) return 'smaller';
  return Decimal.mul(price, 2).lt(value) ? 'bigger' : undefined;
}
