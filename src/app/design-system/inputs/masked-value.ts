import { Directive, ElementRef, forwardRef, inject, input, OnDestroy, signal } from '@angular/core';
import {
  AbstractControl,
  ControlValueAccessor,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  ValidationErrors,
  Validator,
} from '@angular/forms';

/** Of the text `shown`, `ahead` and `behind` are left, and `added` has come between them. */
export interface TextEdit {
  shown: string;
  ahead: string;
  added: string;
  behind: string;
  isBackspace: boolean;
}

export interface FieldMask {
  /** The text that shows a value of the control. */
  format(value: unknown): string;
  /** The value that a text stands for; `undefined` when it stands for none. */
  typedValue(text: string): unknown;
  /** Whether an unreadable text may still become a value, so that its error can wait; any may, unless told. */
  isUnfinished?(text: string): boolean;
  /** How to type the two numbers that an unreadable text could be. */
  explain?(text: string): { whole: string; decimal: string } | undefined;
  /** Rewrites the text while it is typed. */
  edit?(edit: TextEdit): { text: string; caret: number };
}

/** Input types whose change doesn't happen at the selection. */
const AWAY_FROM_SELECTION = /^(history|insertFromDrop|insertReplacementText)/;

/**
 * Stands between a text field and a control that holds something else than the field's text. While the text stands
 * for no value, the control holds null and has the error `unreadable`.
 */
@Directive({
  selector: 'input[appMask]',
  exportAs: 'appMask',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => MaskedValue), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => MaskedValue), multi: true },
  ],
  host: {
    '(beforeinput)': 'noteSelection($event)',
    '(compositionstart)': 'noteSelection($event)',
    '(input)': 'edit($event)',
    '(compositionend)': 'edit($event)',
    '(blur)': 'leave()',
    '(keydown.enter)': 'leave()',
  },
})
export class MaskedValue implements ControlValueAccessor, Validator, OnDestroy {
  readonly appMask = input.required<FieldMask>();

  /** The text can't be read, and it is time to say so. */
  readonly isUnreadable = signal(false);
  readonly explanation = signal<ReturnType<NonNullable<FieldMask['explain']>>>(undefined);

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private shown = '';
  private hasValue = true;
  /** Where the selection began before the edit that is under way. */
  private editStart?: number;
  private control?: AbstractControl;
  private report: (value: unknown) => void = () => undefined;
  private touch: () => void = () => undefined;

  writeValue(value: unknown): void {
    const mask = this.appMask();
    // A page that echoes the value must not rewrite the text between two keys.
    if (document.activeElement === this.field && value === (mask.typedValue(this.shown) ?? null)) return;
    this.show(mask.format(value));
    this.hasValue = true;
    this.isUnreadable.set(false);
  }
  registerOnChange(report: (value: unknown) => void): void {
    this.report = report;
  }
  registerOnTouched(touch: () => void): void {
    this.touch = touch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.field.disabled = isDisabled;
  }
  validate(control: AbstractControl): ValidationErrors | null {
    if (control !== this.control) this.releaseControl();
    this.control = control;
    return this.hasValue ? null : { unreadable: true };
  }

  ngOnDestroy(): void {
    this.releaseControl();
  }

  protected noteSelection(event: Event): void {
    const { isComposing, inputType = '' } = event as Partial<InputEvent>;
    if (!isComposing)
      this.editStart = AWAY_FROM_SELECTION.test(inputType) ? 0 : (this.field.selectionStart ?? 0);
  }

  protected edit(event: Event): void {
    const mask = this.appMask();
    const { isComposing, inputType } = event as Partial<InputEvent>;
    if (mask.edit) {
      if (isComposing) return;
      const { text, caret } = mask.edit(this.readEdit(inputType === 'deleteContentBackward'));
      this.show(text, caret);
    } else {
      this.shown = this.field.value;
    }
    this.editStart = undefined;
    const value = mask.typedValue(this.shown);
    this.hasValue = value !== undefined;
    this.explanation.set(mask.explain?.(this.shown));
    const canWait = mask.isUnfinished?.(this.shown) ?? true;
    this.isUnreadable.update((isTold) => !this.hasValue && (isTold || !canWait));
    this.report(value ?? null);
  }

  protected leave(): void {
    const value = this.appMask().typedValue(this.shown);
    if (value !== undefined) this.show(this.appMask().format(value));
    this.isUnreadable.set(!this.hasValue);
    this.touch();
  }

  /** Comparing the texts is not enough: "1,5" pasted over "1,234" keeps nothing of it, least of all a group mark. */
  private readEdit(isBackspace: boolean): TextEdit {
    const { shown } = this;
    const { value, selectionEnd } = this.field;
    const caret = selectionEnd ?? value.length;
    // Autofill announces no edit.
    const start = Math.min(this.editStart ?? shown.length, caret);
    const [ahead, behind] = [value.slice(0, start), value.slice(caret)];
    const isAnnounced = this.editStart !== undefined || value.startsWith(shown);
    return isAnnounced && shown.startsWith(ahead) && shown.slice(start).endsWith(behind)
      ? { shown, ahead, added: value.slice(start, caret), behind, isBackspace }
      : { shown, ahead: '', added: value, behind: '', isBackspace };
  }

  /** Angular takes this validator off a control that the field leaves, but not the error that it has set. */
  private releaseControl(): void {
    const { control } = this;
    if (!control?.hasError('unreadable')) return;
    // After the change detection that is removing the field.
    queueMicrotask(() => control.updateValueAndValidity());
  }

  private show(text: string, caret?: number): void {
    this.shown = text;
    if (this.field.value !== text) this.field.value = text;
    if (caret !== undefined) this.field.setSelectionRange(caret, caret);
  }
}
