/*
 * Renders the subscriptions component against a mocked HTTP backend with the English profile
 * texts, then reads the result from the DOM. The helper answers the request once the render has
 * caused it and waits for the fixture to settle, so the tests start from a finished page.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Preference } from '@core/models/employee-details';
import { provideTestApp, render } from '@core/testing/test-app';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/profile/en.json';
import { SubscriptionsComponent } from './subscriptions-component';

const STATEMENTS = { id: 'DOCUMENT_E_DOCUMENT', category: 'E_DOCUMENT', enabled: true };

async function show(items?: Preference[]): Promise<HTMLElement> {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3', texts: [texts] })] });
  const { fixture, element } = await render(SubscriptionsComponent);
  // expectOne throws unless exactly one request matches, so this also checks that the employee id
  // reaches the URL.
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/12-3/preferences'))
    .flush({ items });
  await fixture.whenStable();
  return element;
}

it('lists all but the electronic documents and unknown ones, and explains only the recognition of the phone', async () => {
  const element = await show([
    { id: 'SSO_BRQ_CONSENT', enabled: true },
    STATEMENTS,
    { id: 'NEW', enabled: true },
    { id: 'AUTOMATICALLY_IDENTIFIED_FROM_MOBILE', enabled: false },
  ]);
  const lines = Array.from(element.querySelectorAll('fieldset > div'), (line) => ({
    isChecked: line.querySelector('input')?.checked,
    isExplained: line.querySelector('app-tooltip') !== null,
  }));
  // Four items give two lines: STATEMENTS falls out by its category and NEW for want of a text.
  // The two left keep the order of the answer.
  expect(lines).toEqual([
    { isChecked: true, isExplained: false },
    { isChecked: false, isExplained: true },
  ]);
});

// The first case has a single item that is filtered out, the second an answer without items. Both
// have to end in the empty state.
it.each([[[STATEMENTS]], [undefined]])('says so when there is nothing to subscribe to: %j', async (items) => {
  const element = await show(items);
  expect(element.textContent).toContain(texts.component.profile.subscriptions['empty-title']);
  expect(element.querySelector('input')).toBeNull();
});
