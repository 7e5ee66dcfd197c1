/*
 * Turns news records into view models with a parsed date and a read flag. The flag is looked up
 * while building, so a list built earlier does not change when an item is opened later.
 */
import { DateHelper } from '@core/helpers/date-helper';
import type { NewsRecord } from '@core/models/cms';
import { NewsReadFlags } from '../data/news-read-flags';
import type { NewsVm } from '../models/content';

export class NewsViewModel {
  static buildNews(records: readonly NewsRecord[]): NewsVm[] {
    return records.map(({ id, title, type, content, editionDate }) => {
      const date = DateHelper.createDate(editionDate);
      return {
        id,
        title,
        type,
        content,
        editionDate: date.isValid() ? date : DateHelper.createDate(),
        read: NewsReadFlags.has(id),
      };
    });
  }
}
