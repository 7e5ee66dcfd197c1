/*
 * Tests three directives through small host components that use them in a template. The first test
 * presses a button while its reasons to be locked come and go, the second compares rights held
 * with rights asked for, and the third types into a field bound to a form control. They judge by
 * what a user would notice: clicks that get through, elements shown, the field's text and caret.
 */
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

it('appDisableAfterClick locks during a write and while the form is invalid, not after a press that sent nothing', () => {
  @Component({
    imports: [Button, DisableAfterClick],
    template:
      '<app-button label="Send" [appDisableAfterClick]="isInvalid()" (click)="clicks = clicks + 1" />',
  })
  class Page {
    readonly isInvalid = signal(false);
    clicks = 0;
  }
  const fixture = TestBed.createComponent(Page);
  const page = fixture.componentInstance;
  /** Whether the press got through. */
  const press = (): boolean => {
    // Flushes the effect that sets the lock; otherwise the press would meet the state from before
    // the last signal change.
    TestBed.tick();
    const before = page.clicks;
    elementOf(fixture).querySelector('button')?.click();
    return page.clicks > before;
  };

  expect([press(), press()]).toEqual([true, true]);
  // `begin` starts a write and returns the function that ends it.
  const endWrite = TestBed.inject(QueryProgressIndicator).begin();
  expect(press()).toBe(false);
  // The form turns invalid before the write ends, so the next press is refused for the form alone.
  // Ending one reason must not lift the other.
  page.isInvalid.set(true);
  endWrite();
  expect(press()).toBe(false);
  page.isInvalid.set(false);
  expect(press()).toBe(true);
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
    // Stands in for the rights check with a plain overlap of both lists. It answers false when no
    // codes are asked for, so the first two rows pass only because the directive itself lets a
    // missing or empty list through.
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
        // Writes at the caret, or over a selection, and leaves the caret behind the character.
        // `setRangeText` fires no event, so the one dispatched next is what starts the formatting.
        field.setRangeText(character, field.selectionStart ?? 0, field.selectionEnd ?? 0, 'end');
        field.dispatchEvent(new Event('input'));
      }
    };

    // The 13 characters fall into groups of 1, 2, 2, 2, 3 and 3, which makes 18 with the blanks,
    // and the letter becomes a capital.
    type('299122a108042');
    expect(field.value).toBe('2 99 12 2A 108 042');
    expect(field.selectionStart).toBe(field.value.length);

    // In the middle: the caret steps over the blank that its character has moved behind.
    field.value = '2 99 12';
    // The caret stands behind `2 99`. Typing 0 gives `2 990 12` with four characters before the
    // caret; regrouped as `2 99 01 2`, the fourth character ends at position 6, one further than
    // the browser had put the caret.
    field.setSelectionRange(4, 4);
    type('0');
    expect([field.value, field.selectionStart]).toEqual(['2 99 01 2', 6]);
  });
});
