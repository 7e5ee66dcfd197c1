/*
 * Drives the notices through two languages with a fake backend, then closes them and changes the
 * language again.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ContextProvider } from '@core/context/context-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { LegalNoticesComponent } from './legal-notices-component';

it('follows the language until it is closed, and keeps the old text meanwhile', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ language: 'fr' })] });
  const http = TestBed.inject(HttpTestingController);
  const context = TestBed.inject(ContextProvider);
  // Set before rendering, because the answers below match only requests made for the MOBILE
  // application.
  context.isAppMobile = true;
  const { fixture, element } = await render(LegalNoticesComponent);
  // expectOne fails on no match or on several, so each call also proves that the language caused
  // exactly one request.
  const answer = async (content: string) => {
    http.expectOne(({ params }) => params.get('application') === 'MOBILE').flush({ items: [{ content }] });
    await fixture.whenStable();
  };
  await answer('Éditeur');

  context.currentLanguage$.next('en');
  await fixture.whenStable();
  expect(element.textContent).toBe('Éditeur');
  await answer('Publisher');
  expect(element.textContent).toBe('Publisher');

  fixture.destroy();
  context.currentLanguage$.next('fr');
  // Fails if the change after closing has left a request open.
  http.verify();
});
