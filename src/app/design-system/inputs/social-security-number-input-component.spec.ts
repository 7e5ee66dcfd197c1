/*
 * Drives the field through DOM events as a person would: text, then blur or Enter, then a second
 * visit. It compares what was emitted, which messages show and whether the control is valid. A
 * separate test covers text that a keyboard is still composing.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { SocialSecurityNumberInputComponent } from './social-security-number-input-component';

describe('the social security number', () => {
  // Does one whole visit and then a second one. `sent` gathers the numbers of both, so a number
  // emitted twice would fail the comparison.
  const write = (text: string, end = new Event('blur')) => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(SocialSecurityNumberInputComponent);
    const { ssnControl, ssnEvent } = fixture.componentInstance;
    const sent: string[] = [];
    ssnEvent.subscribe((number) => sent.push(number));
    fixture.detectChanges();
    const page = fixture.nativeElement as HTMLElement;
    const field = page.querySelector('input') as HTMLInputElement;
    field.value = text;
    field.dispatchEvent(new Event('input'));
    field.dispatchEvent(end);
    fixture.detectChanges();
    // Keeps only what follows the last dot of each message, such as "tip" or "invalid-format".
    const readErrors = () =>
      [...page.querySelectorAll('app-field-error')].map((error) => error.textContent.split('.').at(-1));
    const errors = readErrors();
    field.dispatchEvent(new Event('focus'));
    // Read while the field has the focus, when the length error is hidden: hiding it must not make
    // an unfinished number valid.
    const isValid = ssnControl.valid;
    field.dispatchEvent(new Event('blur'));
    fixture.detectChanges();
    return { sent, errors, isValid, errorsAfterAnotherVisit: readErrors() };
  };

  it.each<[text: string, sent: string[], errors: string[]]>([
    ['1 99 12 75 108 042', ['1991275108042'], []],
    ['2991 22a108042', ['299122A108042'], []],
    ['199127510804', [], ['tip']],
    ['5991275108042', [], ['invalid-format']],
    ['', [], ['tip', 'required']],
  ])('typed as "%s" is sent as %o, with the errors %o', (text, sent, errors) => {
    // Looking at the field again changes neither its validity nor what it says.
    expect(write(text)).toEqual({ sent, errors, isValid: sent.length > 0, errorsAfterAnotherVisit: errors });
  });

  // Text must stay untouched while `isComposing` is true; the grouping comes with
  // `compositionend`, and the control then holds the blanks too.
  it('is grouped once the keyboard has composed it', () => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(SocialSecurityNumberInputComponent);
    fixture.detectChanges();
    const field = (fixture.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;
    field.dispatchEvent(new Event('compositionstart'));
    field.value = '1991';
    field.dispatchEvent(new InputEvent('input', { isComposing: true }));
    expect(field.value).toBe('1991');
    field.dispatchEvent(new Event('compositionend'));
    expect([field.value, fixture.componentInstance.ssnControl.value]).toEqual(['1 99 1', '1 99 1']);
  });

  // The helper blurs the field after Enter, so a length of 1 also shows that the blur doesn't send
  // the same number again.
  it('is sent before the form that the Enter key submits', () => {
    expect(write('1991275108042', new KeyboardEvent('keydown', { key: 'Enter' })).sent).toHaveLength(1);
  });
});
