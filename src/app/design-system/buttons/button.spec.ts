import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { Button } from './button';

@Component({ imports: [Button], template: '<app-button label="Pay" (click)="payments = payments + 1" />' })
class Page {
  payments = 0;
}

it('two clicks in the same tick pay once', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  const { fixture } = await render(Page);
  const button = (fixture.nativeElement as HTMLElement).querySelector('button');
  button?.click();
  button?.click();
  expect(fixture.componentInstance.payments).toBe(1);

  await fixture.whenStable();
  button?.click();
  expect(fixture.componentInstance.payments).toBe(2);
});
