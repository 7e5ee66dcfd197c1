/*
 * Checks that a menu id is read from a link up to the next "&" or "#", with "+" as a space. A
 * longer parameter name, an empty value or a broken escape such as "%E9%" gives undefined.
 */
import { MenuIdHelper } from './menu-id-helper';

describe('MenuIdHelper', () => {
  it.each([
    ['https://velmora.example/menu.do?foo=1&dfMenuId=SC_EP_OP_BO#top', 'SC_EP_OP_BO'],
    ['/menu.do?dfMenuId=SC+%C3%A9', 'SC é'],
    ['/menu.do?dfMenuId=', undefined],
    ['/menu.do?dfMenuId', undefined],
    ['/menu.do?xdfMenuId=A', undefined],
    ['/menu.do?dfMenuId=%E9%', undefined],
  ])('finds the menu id of %s', (url, menuId) => {
    expect(MenuIdHelper.getMenuId(url)).toBe(menuId);
  });
});
