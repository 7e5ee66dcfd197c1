import { Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { provideTestApp } from '@core/testing/test-app';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { UserProvider } from '@core/context/user-provider';
import type { FeatureCode } from '@core/models/feature-code';
import { Button } from '../buttons/button';
import { DisableAfterClick } from './disable-after-click';
import { IsAuthorized } from './is-authorized';
import { SocialSecurityNumber } from './social-security-number';

const elementOf = <T>(fixture: ComponentFixture<T>): HTMLElement => fixture.nativeElement as HTMLElement;

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

describe('appDisableAfterClick', () => {
  @Component({
    imports: [Button, DisableAfterClick],
    template: `
      <form (submit)="submits = submits + 1; $event.preventDefault()">
        <app-button type="submit" label="Send" [appDisableAfterClick]="isInvalid()" />
      </form>
      <app-button label="Send" [appDisableAfterClick]="isInvalid()" (click)="clicks = clicks + 1" />
    `,
  })
  class Page {
    readonly isInvalid = signal(false);
    submits = 0;
    clicks = 0;
  }

  function open() {
    const fixture = TestBed.createComponent(Page);
    const areDisabled = (): boolean[] => {
      fixture.detectChanges();
      return Array.from(
        elementOf(fixture).querySelectorAll('button'),
        (button) => button.ariaDisabled === 'true',
      );
    };
    const press = (): boolean[] => {
      for (const button of elementOf(fixture).querySelectorAll('button')) button.click();
      return areDisabled();
    };
    areDisabled();
    return { page: fixture.componentInstance, press, areDisabled };
  }
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('sends once, and is ready again after five seconds', () => {
    const { page, press, areDisabled } = open();
    expect(press()).toEqual([true, true]);
    press();
    expect([page.submits, page.clicks]).toEqual([1, 1]);
    vi.advanceTimersByTime(4999);
    expect(areDisabled()).toEqual([true, true]);
    vi.advanceTimersByTime(1);
    expect(areDisabled()).toEqual([false, false]);
  });

  it('stays off while the write takes longer, and while the form is invalid', () => {
    const { page, press, areDisabled } = open();
    const progress = TestBed.inject(QueryProgressIndicator);
    press();
    progress.setWriteQueryInProgress(true);
    vi.advanceTimersByTime(9000);
    expect(areDisabled()).toEqual([true, true]);
    progress.setWriteQueryInProgress(false);
    expect(areDisabled()).toEqual([false, false]);

    press();
    page.isInvalid.set(true);
    vi.advanceTimersByTime(9000);
    expect(areDisabled()).toEqual([true, true]);
  });

  it('is ready at once when the write ends early', () => {
    const { press, areDisabled } = open();
    press();
    TestBed.inject(QueryProgressIndicator).setWriteQueryInProgress(false);
    expect(areDisabled()).toEqual([false, false]);
  });
});

describe('appIsAuthorized', () => {
  @Component({ imports: [IsAuthorized], template: '<b *appIsAuthorized="codes()">Shown</b>' })
  class Page {
    readonly codes = signal<FeatureCode[] | undefined>(undefined);
  }

  it.each<[held: FeatureCode[], asked: FeatureCode[] | undefined, isShown: boolean]>([
    [[], undefined, true],
    [[], [], true],
    [['EP_OP_BO'], ['EP_OP_HIS', 'EP_OP_BO'], true],
    [['EP_OP_BO'], ['EP_OP_HIS'], false],
  ])('an employee with the rights %j sees what asks for %j: %s', (held, asked, isShown) => {
    TestBed.inject(UserProvider).isAuthorizedForAnyOf = (codes = []) =>
      held.some((code) => codes.includes(code));
    const fixture = TestBed.createComponent(Page);
    fixture.componentInstance.codes.set(asked);
    fixture.detectChanges();
    expect(!!elementOf(fixture).querySelector('b')).toBe(isShown);
  });
});

describe('a social security number being typed', () => {
  @Component({
    imports: [ReactiveFormsModule, SocialSecurityNumber],
    template: '<input socialSecurityNumber [formControl]="control" />',
  })
  class Page {
    readonly control = new FormControl('');
  }

  it('is grouped, with the caret behind the last character', () => {
    const fixture = TestBed.createComponent(Page);
    fixture.detectChanges();
    const field = elementOf(fixture).querySelector('input') as HTMLInputElement;
    const type = (text: string): void => {
      for (const character of text) {
        field.setRangeText(character, field.selectionStart ?? 0, field.selectionEnd ?? 0, 'end');
        field.dispatchEvent(new Event('input'));
      }
    };

    type('299122a108042');
    expect(field.value).toBe('2 99 12 2A 108 042');
    expect(field.selectionStart).toBe(field.value.length);

    // In the middle: the caret steps over the blank that its character has moved behind.
    field.value = '2 99 12';
    field.setSelectionRange(4, 4);
    type('0');
    expect([field.value, field.selectionStart]).toEqual(['2 99 01 2', 6]);
  });
});
