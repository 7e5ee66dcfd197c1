/*
 * Checks when the home tab tells its host that the view has changed. Four loads of the aggregators
 * are answered in turn, and one log records both the reports and the answers, so their order can
 * be compared.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { InAppBrowser } from '@core/bridge/ports';
import { FakeInAppBrowser } from '@core/bridge/testing/fake-in-app-browser';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import { AggregatorFacade } from '../data/aggregator-facade';
import { AggregatorMobileRootComponent } from './aggregator-mobile-root-component';

// The answers are false, false, true, true. The first settles the enrollment and the third changes
// it, so these two report; the second and fourth repeat a known value and stay silent.
it('reports another view, which scrolls home up, but no reload of the same one', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '7' }),
      { provide: InAppBrowser, useClass: FakeInAppBrowser },
      { provide: PageStack, useValue: {} },
    ],
  });
  const { component } = await render(AggregatorMobileRootComponent);
  const log: string[] = [];
  component.aggregatorLoadSuccess.subscribe(() => log.push('report'));
  for (const enrolled of [false, false, true, true]) {
    TestBed.inject(AggregatorFacade).loadAggregators();
    TestBed.inject(HttpTestingController)
      .expectOne(({ url }) => url.endsWith('/aggregators'))
      .flush({ items: [{ id: 'budgetInsight', enrolled }] });
    // Written after the flush, so a report caused by an answer stands before that answer's own
    // entry.
    log.push(enrolled ? 'savings' : 'onboarding');
  }
  expect(log).toEqual(['report', 'onboarding', 'onboarding', 'report', 'savings', 'savings']);
});
