import { booleanAttribute, Directive, ElementRef, inject, input } from '@angular/core';

const digitsOf = (text: string): string => text.replace(/\D/g, '');

/**
 * Keeps a text field to digits, however they are inserted. Stands on the field or on a component that holds one.
 * It filters text and not keys, because phone keyboards report no usable key.
 */
@Directive({ selector: '[appOnlyDigits]', host: { '(beforeinput)': 'refuseWithoutDigits($event)' } })
export class OnlyDigits {
  readonly appOnlyDigits = input(true, { transform: booleanAttribute });
  /** Use it instead of `maxlength`, which would cut a pasted "69 003" before its blank is removed. */
  readonly maxDigits = input<number>();

  constructor() {
    // Capturing, so that the form control only ever reads the filtered text.
    inject<ElementRef<HTMLElement>>(ElementRef).nativeElement.addEventListener(
      'input',
      ({ target }) => this.filter(target as HTMLInputElement),
      { capture: true },
    );
  }

  /** Otherwise a letter typed over a selection would delete it. */
  protected refuseWithoutDigits(event: InputEvent): void {
    if (this.appOnlyDigits() && event.data && !digitsOf(event.data)) event.preventDefault();
  }

  private filter(field: HTMLInputElement): void {
    const { value, selectionEnd } = field;
    const digits = digitsOf(value).slice(0, this.maxDigits());
    if (!this.appOnlyDigits() || digits === value) return;
    const caret = digitsOf(value.slice(0, selectionEnd ?? undefined)).length;
    field.value = digits;
    field.setSelectionRange(caret, caret);
  }
}
