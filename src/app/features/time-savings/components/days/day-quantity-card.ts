/*
 * Lets the user set the days of one type, by typing or by half-day style steps, and emits them
 * once they pass validation. The form control holds what is in the field, while the card input
 * holds the days last accepted by the parent. `updateValue` is the way from one to the other: it
 * computes, validates, then emits through `refresh`. The parent must feed the new days back into
 * `card`, because the limits of the buttons are read from there.
 */
import { Component, computed, input, output, untracked } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { DaysUnitPipe } from '@design-system/formatters/days-unit-pipe';
import { FormValidators } from '@design-system/forms/form-validators';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import type { CetDayQuantityCard } from '../../models/cet';

type StepFn = (value: number, step: number) => number;

/** Both land on a multiple of the step: 1.2 goes up to 1.5 and down to 1. */
const ADD_HALF_DAY_FN: StepFn = (value, step) => (Math.floor(value / step) + 1) * step;
/**
 * A value already on a multiple moves by a whole step: 1.5 / 0.5 = 3, so (3 − 1) × 0.5 = 1. From 0
 * the result is −0.5, which the minimum validator refuses.
 */
const SUB_HALF_DAY_FN: StepFn = (value, step) => (Math.ceil(value / step) - 1) * step;

/**
 * From the name of a validation error to the end of its translation key. An error that isn't
 * listed, such as `required`, adds no text here.
 */
const ERROR_TEXTS = { min: 'positive', max: 'max', decimalValidator: 'two-decimal' };

/**
 * Shared by all instances, so that each card gets its own id for `aria-labelledby`.
 */
let cards = 0;

/** How many days of one type go into savings. */
@Component({
  selector: 'app-day-quantity-card',
  imports: [Button, ContextNumberPipe, DaysUnitPipe, ExternalLinks, FieldError, Input, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs grid gap-2 p-4', role: 'group', '[attr.aria-labelledby]': 'nameId' },
  templateUrl: './day-quantity-card.html',
})
export class DayQuantityCard {
  readonly card = input.required<CetDayQuantityCard>();
  /** The days to transfer, each time a valid number is taken. */
  readonly refresh = output<number>();

  protected readonly nameId = `day-type-name-${cards++}`;
  protected readonly add = ADD_HALF_DAY_FN;
  protected readonly subtract = SUB_HALF_DAY_FN;

  /** Built once: what is typed outlives the changes of the card. */
  protected readonly control = computed(() => {
    // `untracked` keeps the control from being rebuilt at each emission. The maximum is therefore
    // the quantity at the first reading, and applies only when the total is displayed.
    const { quantityToTransfer, isTotalDisplayed, quantity } = untracked(this.card);
    return new FormControl<number | null>(quantityToTransfer, [
      Validators.required,
      Validators.min(0),
      FormValidators.decimalValidator,
      ...(isTotalDisplayed ? [Validators.max(quantity ?? 0)] : []),
    ]);
  });
  private readonly errors = fromControl(this.control, ({ errors }) => errors);
  protected readonly errorKeys = computed(() =>
    Object.entries(ERROR_TEXTS)
      .filter(([error]) => error in (this.errors() ?? {}))
      .map(([, text]) => `component.forms.common.errors.${text}`),
  );
  /**
   * Judged on the days of the card, not on the text being typed. Any error in the field blocks
   * both buttons.
   */
  protected readonly canSubtract = computed(() => !this.errors() && this.card().quantityToTransfer > 0);
  protected readonly canAdd = computed(() => {
    const { isTotalDisplayed, quantity = 0, quantityToTransfer } = this.card();
    return !this.errors() && !(isTotalDisplayed && quantityToTransfer >= quantity);
  });

  /** An emptied field counts as 0. What is wrong stays in the field, with its error. */
  protected updateValue(stepFn?: StepFn, isCapped = false): void {
    const control = this.control();
    // The text could not be turned into a number, so using the control's value would replace what
    // the user typed.
    if (control.hasError('unreadable')) return;
    const { step, quantity } = this.card();
    const before = control.value;
    const stepped = stepFn ? stepFn(before ?? 0, step) : (before ?? 0);
    // Steps from 7.5 to 8 become 7.8 when that is the quantity. Without `isCapped`, a number that
    // is too high reaches the validators as it is.
    const days = isCapped && quantity ? Math.min(stepped, quantity) : stepped;
    // The validators run within `setValue`, so `valid` can be tested at once. A refused step goes
    // back to the former value; a refused typed number is its own former value, so it stays with
    // its error.
    control.setValue(days);
    if (control.valid) this.refresh.emit(days);
    else control.setValue(before);
  }
}
