/*
 * Runs the contribution effects through `ContributionFacade`, with HTTP answered by the test.
 * `start` replaces the page stack by an object whose `opening$` the test fires itself, and spies
 * on the event bus. A test then calls the facade, answers or abandons the request, and checks the
 * selected state, the published events or both.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { UserData } from '@core/models/employee';
import { PageStack } from '@core/navigation/page-stack';
import { provideTestApp } from '@core/testing/test-app';
import { firstValueFrom, Subject } from 'rxjs';
import { ContributionFacade } from './contribution-facade';

const FAILURE = { status: 500, statusText: 'Server Error' };

function start() {
  const opening$ = new Subject<void>();
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '7' }),
      { provide: PageStack, useValue: { opening$, pages: [] } },
    ],
  });
  const publish = vi.spyOn(TestBed.inject(EventBus), 'publish');
  const facade = TestBed.inject(ContributionFacade);
  // Forgets what was published while the facade was being created, so `events()` lists what the
  // test itself caused.
  publish.mockClear();
  return {
    facade,
    opening$,
    publish,
    events: () => publish.mock.calls.map(([type]) => type),
    // A matched request leaves the controller's open list, so the same path can be expected again
    // after a second load.
    request: (path: string) =>
      TestBed.inject(HttpTestingController).expectOne(({ urlWithParams }) => urlWithParams.endsWith(path)),
  };
}

it('the legal notices asked last count, and stay when a later load fails', async () => {
  const { facade, request, events } = start();
  const load = () => {
    facade.loadLegalNotices();
    return request('/legalNotices?application=WEB');
  };
  expect(await firstValueFrom(facade.isLegalNoticesEmpty$)).toBe(true);
  const french = load();
  // The second load makes `switchMap` drop the first, so a slow French answer cannot overwrite the
  // English one.
  load().flush({ items: [{ content: 'English' }] });
  expect(french.cancelled).toBe(true);

  load().flush(null, FAILURE);
  expect(events()).toEqual(['ERROR_DATA_UNAVAILABLE_EVENT']);
  expect(await firstValueFrom(facade.selectLegalNotices$)).toEqual({ content: ['English'] });
});

it('a load of the documentation ends with its page, and the next visit loads again', async () => {
  const { facade, request, opening$ } = start();
  facade.loadDocumentation();
  // Another page opens while the request is pending. This ends the request but not the effect,
  // which is why the second load below still works.
  opening$.next();
  expect(request('/7/documentations').cancelled).toBe(true);

  facade.loadDocumentation();
  request('/7/documentations').flush({ items: [{ accountManagerCompany: 'KVO', content: 'Rules' }] });
  expect(await firstValueFrom(facade.documentation$)).toMatchObject([{ content: 'Rules' }]);
});

it('the guides fail silently, and the first of each format counts', async () => {
  const { facade, request, events } = start();
  facade.loadSaverGuides();
  request('/employee/7/saverGuides').flush(null, FAILURE);
  facade.loadSaverGuides();
  request('/employee/7/saverGuides').flush({
    items: ['a', 'b'].map((currentPublicationId) => ({ format: 'PDF', currentPublicationId })),
  });
  // Both guides are PDFs, so 'a' wins by its position. No guide is a video, hence undefined below.
  expect(await firstValueFrom(facade.saverGuidePdf$)).toEqual({ format: 'PDF', publicationId: 'a' });
  expect(await firstValueFrom(facade.saverGuideVideo$)).toBeUndefined();
  expect(events()).toEqual([]);
});

it('the guide is named after company and day; without its address a notice shows', () => {
  // Months count from zero, so this is 5 March 2024, half past midnight local time. East of
  // Greenwich the UTC date is still the 4th, so a name built from UTC would fail there.
  vi.setSystemTime(new Date(2024, 2, 5, 0, 30));
  onTestFinished(() => void vi.useRealTimers());
  const { facade, request, events, publish } = start();
  vi.spyOn(TestBed.inject(UserProvider), 'getUserData').mockReturnValue({ companyLabel: 'ACME' } as UserData);
  const download = () => {
    facade.downloadCurrentSaverGuide();
    return request('/saverGuides');
  };
  download().flush(null, FAILURE);
  // A successful answer without a `Location` header counts as a failure too. Both calls end before
  // the next begins, because a download asked while one is pending is ignored.
  download().flush(null);
  expect(events()).toEqual(['ERROR_POPUP_EVENT', 'ERROR_POPUP_EVENT']);

  const call = download();
  call.flush(null, { headers: { Location: '/files/1' } });
  expect(call.request.headers.get('accept')).toBe('application/pdf');
  expect(publish).toHaveBeenLastCalledWith('DOWNLOAD_FROM_API', {
    url: '/files/1',
    fileName: 'Guide épargnant ACME-05032024.pdf',
    mimeType: 'application/pdf',
  });
});
