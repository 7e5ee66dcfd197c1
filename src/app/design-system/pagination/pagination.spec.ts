/*
 * Checks the row of pages on both sides of each switch in `getPages`: 7 or 8 pages in total, page
 * 4 or 5, and the start of the last five pages.
 */
import { Pagination } from './pagination';

describe('the pages offered', () => {
  it.each<[current: number, total: number, pages: string]>([
    [1, 0, ''],
    [1, 1, '1'],
    [7, 7, '1 2 3 4 5 6 7'],
    [4, 8, '1 2 3 4 5 … 8'],
    [5, 8, '1 … 4 5 6 7 8'],
    [5, 10, '1 … 4 5 6 … 10'],
    [6, 10, '1 … 6 7 8 9 10'],
    [10, 20, '1 … 9 10 11 … 20'],
    [20, 20, '1 … 16 17 18 19 20'],
  ])('on page %i of %i are "%s"', (current, total, pages) => {
    expect(Pagination.getPages(current, total).join(' ').replaceAll('-1', '…')).toBe(pages);
  });
});
