import { Directive, ElementRef, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { SocialSecurityNumberFormatter } from '../forms/social-security-number-formatter';

/** Groups the number while it is typed and keeps the caret behind the last typed character. */
@Directive({
  selector: 'input[socialSecurityNumber]',
  host: { '(input)': 'format($event)', '(compositionend)': 'format($event)' },
})
export class SocialSecurityNumber {
  private readonly field = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly control = inject(NgControl);

  protected format(event: Event): void {
    // A keyboard that composes the text would go on from what it has written itself.
    if ((event as Partial<InputEvent>).isComposing) return;
    const { value, selectionEnd } = this.field;
    const typed = value.slice(0, selectionEnd ?? value.length).replace(/\s/g, '').length;
    const text = new SocialSecurityNumberFormatter(value).formatToDisplay();
    this.control.control?.setValue(text);
    const caret = positionAfter(text, typed);
    this.field.setSelectionRange(caret, caret);
  }
}

/** Behind so many characters, blanks not counted. */
function positionAfter(text: string, characters: number): number {
  let left = characters;
  let position = 0;
  while (left > 0 && position < text.length) if (text.charAt(position++) !== ' ') left--;
  return position;
}
