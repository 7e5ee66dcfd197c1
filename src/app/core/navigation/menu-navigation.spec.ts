/*
 * Checks that a menu id opens its page as the root of the stack and that an id without a page
 * opens nothing, with `PageStack` reduced to a spy on `root`.
 */
import { TestBed } from '@angular/core/testing';
import { MenuIdRoutes } from './menu-id-routes';
import { MenuNavigation } from './menu-navigation';
import { PageStack } from './page-stack';

describe('MenuNavigation', () => {
  it.each([
    ['SC_EP_OP_HIS', '/operations/history'],
    ['SC_EP_FO_SFP', '/funds'],
    ['SC_EP_OP_GDS', '/directed-scheme'],
    ['SC_EP_RT_EPARGNER', '/retirement/planning/intro'],
    ['SC_EP_RT_PENSEVIA', '/partners/pensevia/home/PENSEVIA'],
    ['SC_EP_OP_DMDTRFJTF', '/operations/transferable-day-interrogation'],
    ['SC_EP_OP_OPT', undefined],
    ['constructor', undefined],
  ])('opens %s at %s', async (menuId, path) => {
    const root = vi.fn();
    TestBed.configureTestingModule({ providers: [{ provide: PageStack, useValue: { root } }] });
    await TestBed.inject(MenuNavigation).navigateTo(menuId);
    // The whole call list is compared, so an unknown id must cause no call at all. `constructor`
    // is inherited by the table object; a plain lookup would find a function there instead of
    // `undefined`.
    expect(root.mock.calls).toEqual(path ? [[path]] : []);
  });

  it('knows 26 menu ids', () => {
    expect(Object.keys(MenuIdRoutes)).toHaveLength(26);
  });
});
