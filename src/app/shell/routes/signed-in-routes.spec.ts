/*
 * Checks that the route's providers start loading the trace dictionary early enough for the first
 * page.
 */
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TraceTranslate } from '@core/analytics/trace-translate';
import { provideBridge } from '@core/bridge/provide-bridge';
import { provideTranslations } from '@core/i18n/translation-loader';
import { provideTestApp } from '@core/testing/test-app';
import { signedInRoutes } from './signed-in-routes';

it('the first trace of a signed-in page has its French words', async () => {
  // Each call builds a new Response, because a body can be read only once.
  const fetched = vi
    .spyOn(window, 'fetch')
    .mockImplementation(() => Promise.resolve(Response.json({ unit: 'euros' })));
  onTestFinished(() => fetched.mockRestore());
  TestBed.configureTestingModule({ providers: [provideTestApp(), provideTranslations(), provideBridge()] });

  // Creating the injector runs the route's environment initializers, as the router does when it
  // enters the route. One of them creates TraceTranslate, which starts the loading.
  createEnvironmentInjector(signedInRoutes[0]?.providers ?? [], TestBed.inject(EnvironmentInjector));
  // The page's chunk loads meanwhile.
  await new Promise((resolve) => setTimeout(resolve));
  // instant() doesn't wait, so the words must have arrived by now.
  expect(TestBed.inject(TraceTranslate).instant('unit')).toBe('euros');
});
