/*
 * Plays a user who presses Escape and every button in turn, and records in one list what the host
 * page hears. The page turns busy inside its own delete handler, so the overlay has to lock itself
 * between two presses of the same round. Resetting busy must make the same presses count again.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Button } from '@design-system/buttons/button';
import { provideTestApp } from '@core/testing/test-app';
import { ConfirmationOverlay } from './confirmation-overlay';

@Component({
  imports: [Button, ConfirmationOverlay],
  template: `
    <app-confirmation-overlay [busy]="isBusy()" (dismissed)="heard.push('dismissed')">
      <app-button label="Delete" (click)="delete()" />
      <app-button label="Keep" (click)="heard.push('keep')" />
    </app-confirmation-overlay>
  `,
})
class Page {
  readonly isBusy = signal(false);
  readonly heard: string[] = [];

  delete(): void {
    this.heard.push('delete');
    this.isBusy.set(true);
  }
}

it('a question takes no second answer while the first is carried out', async () => {
  TestBed.configureTestingModule({
    providers: [provideTestApp()],
  });
  const fixture = TestBed.createComponent(Page);
  const page = fixture.componentInstance;
  const element = fixture.nativeElement as HTMLElement;
  const tryAll = async () => {
    await fixture.whenStable();
    element.querySelector('dialog')?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    for (const button of element.querySelectorAll('button')) {
      button.click();
      // The wait lets the new busy value reach the overlay's effect, which locks the buttons;
      // without it Keep could be clicked before its lock.
      await fixture.whenStable();
    }
  };
  await tryAll();
  // Round one records Escape and Delete; busy then holds, so Keep and this whole round add
  // nothing.
  await tryAll();
  expect(page.heard).toEqual(['dismissed', 'delete']);

  // It has failed: the question still stands.
  page.isBusy.set(false);
  await tryAll();
  expect(page.heard).toEqual(['dismissed', 'delete', 'dismissed', 'delete']);
});
