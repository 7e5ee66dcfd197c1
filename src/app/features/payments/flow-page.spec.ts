/*
 * Navigates with a real router to a page built by `flowPage` and checks where it ends up. The
 * guard lets the page open once the catalogue is there, even with no plan in it, and otherwise
 * leads to the payments home.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of } from 'rxjs';
import { StyleProvider } from '@core/context/style-provider';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { InvestmentStore } from './data/investment-store';
import { flowPage } from './flow-page';
import { catalogue, plan, setUpPayments } from './testing/samples';

@Component({ template: '' })
class Blank {}

it.each([
  ['with plans', catalogue(plan()), '/plans'],
  ['without a plan, which it tells', catalogue(), '/plans'],
  ['before the catalogue', { items: [] }, `/${InvestmentsRoute.HOME_FULL}`],
])('opens %s', async (_, voluntaryInvestmentProducts, expected) => {
  setUpPayments();
  // The guard reads a snapshot of the store during navigation, so the state has to be set before
  // `navigateByUrl`.
  TestBed.inject(InvestmentStore).patchState({ voluntaryInvestmentProducts });
  // Every page waits for the colours.
  vi.spyOn(TestBed.inject(StyleProvider), 'initDone').mockReturnValue(of(true));
  const router = TestBed.inject(Router);
  // The home needs a route of its own here, or the redirect would match nothing.
  router.resetConfig([
    flowPage('plans', () => Promise.resolve(Blank)),
    { path: InvestmentsRoute.HOME_FULL, component: Blank },
  ]);
  await router.navigateByUrl('/plans');
  expect(router.url).toBe(expected);
});
