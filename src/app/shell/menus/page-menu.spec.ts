/*
 * Renders the tab bar against a fake HTTP backend to see what reaches the store.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { ContributionStore } from '@features/content/public';
import { PageMenu } from './page-menu';

it('the tab bar takes news with `items: null` for no news', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '1-2-3' })] });
  const setNews = vi.spyOn(TestBed.inject(ContributionStore), 'setNews');
  await render(PageMenu);
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.endsWith('/news'))
    .flush({ items: null });
  // Exactly one call, whose single argument is an empty list: the null of the response must not
  // get through to setNews.
  expect(setNews.mock.calls).toEqual([[[]]]);
});
