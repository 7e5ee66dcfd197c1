import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { SocialSecurityNumberInputComponent } from './social-security-number-input-component';

describe('the social security number', () => {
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
    const errors = [...page.querySelectorAll('app-field-error')].map((error) => error.textContent);
    field.dispatchEvent(new Event('focus'));
    return { sent, errors: errors.map((error) => error?.split('.').at(-1)), isValid: ssnControl.valid };
  };

  it.each<[text: string, sent: string[], errors: string[]]>([
    ['1 99 12 75 108 042', ['1991275108042'], []],
    ['2991 22a108042', ['299122A108042'], []],
    ['199127510804', [], ['tip']],
    ['5991275108042', [], ['invalid-format']],
    ['', [], ['tip', 'required']],
  ])('typed as "%s" is sent as %o, with the errors %o', (text, sent, errors) => {
    // The field is focused again at the end, which must not change its validity.
    expect(write(text)).toEqual({ sent, errors, isValid: sent.length > 0 });
  });

  it('is sent before the form that the Enter key submits', () => {
    expect(write('1991275108042', new KeyboardEvent('keydown', { key: 'Enter' })).sent).toHaveLength(1);
  });
});
