/*
 * Checks the two profile pages when they are opened from a profit-sharing reply: where a computed
 * profile leads, what the entry page hands on, and whether a saved answer is shown. Each test
 * renders a page through one helper, which fakes the page stack and answers the HTTP requests. The
 * assertions then look at the recorded navigation, the breadcrumb or the DOM.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp, render } from '@core/testing/test-app';
import { firstValueFrom } from 'rxjs';
import { AdviceFacade } from '../data/advice-facade';
import { answers, question } from '../testing/records';
import { DefineProfilePage } from './define-profile-page';
import { QuestionnairePage } from './questionnaire-page';

const CHOICE = 'operations/profit-sharing/response/choice/bo-advice';
const state = { isProfitSharingJourney: true };

/**
 * `expectOne` throws unless exactly one open request matches, so each call also proves that the
 * request was sent, and sent once.
 */
const answer = (path: string, body: object) =>
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith(path))
    .flush(body);

/**
 * The faked `getState` returns the profit-sharing flag, which puts the journey in that mode. Of
 * the two questions only `a` has an answer, so the profile is still in progress.
 */
async function openFromReply(page: Type<unknown>) {
  const forward = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '7' }),
      { provide: PageStack, useValue: { forward, getState: () => state, pages: [] } },
    ],
  });
  const { fixture, element } = await render(page);
  answer('/CURRENT', { id: '1', status: 'IN_PROGRESS', answers: answers({ a: 4 }) });
  answer('Questions', { items: [question('a'), question('b')] });
  // Lets the flushed replies reach the template before a test reads the DOM.
  await fixture.whenStable();
  return { forward, element };
}

describe('within a profit-sharing reply', () => {
  it.each([DefineProfilePage, QuestionnairePage])(
    'a computed profile leads to the advice summary (%#)',
    async (page) => {
      const { forward } = await openFromReply(page);
      TestBed.inject(AdviceFacade).computeInvestorProfile();
      // Flushing is synchronous, so the navigation can be checked right after it without waiting.
      answer('Computations', { id: '1', status: 'SCORED' });
      // Comparing the whole list of calls also rules out a second navigation.
      expect(forward.mock.calls).toEqual([[`${CHOICE}-summary`]]);
    },
  );

  it('the entry page leads back to the choice, and hands the state to the questionnaire', async () => {
    const { forward, element } = await openFromReply(DefineProfilePage);
    expect(await firstValueFrom(TestBed.inject(BreadcrumbStore).getBreadcrumb())).toEqual(
      header({ title: 'page.advice.profile.title', back: CHOICE }),
    );
    element.querySelector<HTMLElement>('app-topic-step-card-component button')?.click();
    expect(forward.mock.calls).toEqual([['advice/questionnaire', { state }]]);
  });

  it('a questionnaire that is opened first shows the saved answer', async () => {
    const { element } = await openFromReply(QuestionnairePage);
    expect(element.querySelector('input')?.value).toBe('4');
  });
});
