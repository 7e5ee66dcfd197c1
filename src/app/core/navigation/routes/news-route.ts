/*
 * Paths of the news pages; `NEWS_DETAIL_LINK` is `news/detail`.
 */
import { fullPaths } from './full-paths';

export const NewsRoute = {
  NEWS: 'news',
  ...fullPaths('news', '_LINK', {
    NEWS_DETAIL: 'detail',
  }),
} as const;
