import { Directive, ElementRef, forwardRef, inject, input, signal } from '@angular/core';
import {
  ControlValueAccessor,
  NG_VALIDATORS,
  NG_VALUE_ACCESSOR,
  ValidationErrors,
  Validator,
} from '@angular/forms';

export interface FieldMask {
  /** The text that shows a value of the control. */
  format(value: unknown): string;
  /** The value that a text stands for; `undefined` when it stands for none. */
  typedValue(text: string): unknown;
  /** Rewrites the text while it is typed; gives nothing when it doesn't let an edit in. */
  edit?(
    shown: string,
    edited: string,
    caret: number,
    isBackspace: boolean,
  ): { text: string; caret: number } | undefined;
}

export const TEXT_MASK: FieldMask = {
  format: (value: string | null) => value ?? '',
  typedValue: (text) => text,
};

/** Stands between a text field and a control that holds something else than the field's text. */
@Directive({
  selector: 'input[appMask]',
  exportAs: 'appMask',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => MaskedValue), multi: true },
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => MaskedValue), multi: true },
  ],
  host: {
    '(input)': 'edit($event)',
    '(compositionend)': 'edit($event)',
    '(blur)': 'leave()',
    '(keydown.enter)': 'leave()',
  },
})
export class MaskedValue implements ControlValueAccessor, Validator {
  readonly appMask = input.required<FieldMask>();

  /** What was typed or pasted last can't be read: the field may show another number than the one that is meant. */
  readonly isUnreadable = signal(false);

  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private shown = '';
  private report: (value: unknown) => void = () => undefined;
  private touch: () => void = () => undefined;

  writeValue(value: unknown): void {
    this.show(this.appMask().format(value));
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
  validate(): ValidationErrors | null {
    const isRead = !this.isUnreadable() && this.appMask().typedValue(this.shown) !== undefined;
    return isRead ? null : { unreadable: true };
  }

  protected edit(event: Event): void {
    const mask = this.appMask();
    const { value, selectionEnd } = this.field;
    if (!mask.edit) {
      this.shown = value;
      if (mask.typedValue(value) !== undefined) this.isUnreadable.set(false);
    } else {
      const { isComposing, inputType } = event as InputEvent;
      if (isComposing) return;
      const caret = selectionEnd ?? value.length;
      const edited = mask.edit(this.shown, value, caret, inputType === 'deleteContentBackward');
      this.isUnreadable.set(!edited);
      this.show(edited?.text ?? this.shown, edited?.caret ?? caret - (value.length - this.shown.length));
    }
    this.report(mask.typedValue(this.shown) ?? null);
  }

  protected leave(): void {
    const value = this.appMask().typedValue(this.shown);
    if (value === undefined) this.isUnreadable.set(true);
    else this.show(this.appMask().format(value));
    this.touch();
  }

  private show(text: string, caret?: number): void {
    this.shown = text;
    if (this.field.value === text) return;
    this.field.value = text;
    if (caret !== undefined) this.field.setSelectionRange(caret, caret);
  }
}
