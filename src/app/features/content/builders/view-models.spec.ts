/*
 * Covers the headings of the documentation and the state of the news. The first test compares
 * lists of account managers with the headings expected, item by item; the second prepares the
 * device's storage and then builds three records.
 */
import { StorageHelper } from '@core/storage/storage-helper';
import { CmsViewModel } from './cms-view-model';
import { NewsViewModel } from './news-view-model';

// The cases cover the keeper's texts alone, a change of manager, another manager alone, and codes
// that are unknown or absent.
describe('texts of the CMS', () => {
  it.each([
    [
      ['KVO', 'KVO'],
      [false, false],
    ],
    [
      ['KVO', 'KVO', 'BRQ'],
      [true, false, true],
    ],
    [
      ['BRQ', 'BRQ'],
      [true, false],
    ],
    [
      ['KVO', 'nobody', undefined],
      [true, true, false],
    ],
  ])('of the account managers %j have headings where one begins', (managers, titles) => {
    // The content is the same throughout, since only the manager and its neighbour decide on a
    // heading.
    const items = managers.map((accountManagerCompany) => ({ accountManagerCompany, content: 'c' }));
    const documentation = CmsViewModel.buildDocumentationVms(items);
    expect(documentation.map(({ displayAccountTitle }) => displayAccountTitle)).toEqual(titles);
  });

  it('are news until they have been opened on this device', () => {
    StorageHelper.setBooleanLocalStorage('ngx_news_read_1', true);
    // A stored false has to count like the missing flag of item 3: both are unread.
    StorageHelper.setBooleanLocalStorage('ngx_news_read_2', false);
    const record = { title: 't', type: 'TEXT' as const, content: 'c' };
    const news = NewsViewModel.buildNews([
      { ...record, id: '1', editionDate: '2026-01-31' },
      { ...record, id: '2', editionDate: 'soon' },
      { ...record, id: '3' },
    ]);
    expect(news.map(({ read }) => read)).toEqual([true, false, false]);
    // Item 1 has a real date, item 2 an unreadable one and item 3 none; the last two pass only
    // through the fallback date.
    expect(news.map(({ editionDate }) => editionDate.isValid())).toEqual([true, true, true]);
  });
});
