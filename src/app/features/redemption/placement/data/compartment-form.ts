import { computed, signal } from '@angular/core';
import { FormRecord } from '@angular/forms';
import type { RedeemableSavingCompartment } from '../../models/redeemable-savings';
import { getAskedAmountForCompartment } from '../../rules/placement-rules';
import { type NumberControl, OptionForm } from './option-form';

/** What is entered on one origin. It works on a copy: nothing reaches the demand until that is handed back. */
export class CompartmentForm {
  readonly options: readonly OptionForm[];
  readonly localCompartment = computed(() => ({
    ...this.selectedCompartment,
    investmentOptions: this.options.map(({ option }) => option()),
  }));
  readonly askedAmount = computed(() => getAskedAmountForCompartment(this.localCompartment()));
  /** What was asked before can also be taken back. */
  readonly isPlacementValid = computed(
    () =>
      !this.hasError() &&
      (this.askedAmount() > 0 || getAskedAmountForCompartment(this.selectedCompartment) > 0),
  );

  private readonly hasError = signal(false);
  private isLimitReached = false;

  constructor(private readonly selectedCompartment: RedeemableSavingCompartment) {
    this.options = selectedCompartment.investmentOptions.map((option) => new OptionForm(option));
    const compartmentFormGroup = new FormRecord<NumberControl>(
      Object.fromEntries(this.options.flatMap(({ controls }) => Object.entries(controls))),
    );
    compartmentFormGroup.statusChanges.subscribe((status) => this.hasError.set(status === 'INVALID'));
  }

  manageFilledOptionLimit(isReached: boolean): void {
    this.isLimitReached = isReached;
    for (const option of this.options) option.applyOptionLimit(isReached);
  }

  /** At the option limit it still clears, but fills nothing. */
  toggleSelectAllSavingsForCompartment(selected: boolean): void {
    if (selected && this.isLimitReached) return;
    for (const option of this.options) option.toggleSelectAll(selected);
  }

  clearFloorValues(): void {
    for (const option of this.options) option.clearFloorValue();
  }
}
