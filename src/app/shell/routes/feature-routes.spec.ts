/*
 * Checks the feature table against the route tables that the features really export. Each feature
 * is loaded once, and its nested routes are flattened to full paths, which the tests compare with
 * the addresses in FEATURES, with each other and with the menu links. The last test calls the
 * match guards directly, without a router, to see which addresses stay closed when the texts are
 * missing.
 */
import { TestBed } from '@angular/core/testing';
import { type CanMatchFn, type Routes, UrlSegment } from '@angular/router';
import { StyleProvider } from '@core/context/style-provider';
import { Dictionaries } from '@core/i18n/dictionaries';
import { MenuIdRoutes } from '@core/navigation/menu-id-routes';
import { firstValueFrom, isObservable, of } from 'rxjs';
import { featureRoutes, FEATURES, isAtOrBelow } from './feature-routes';

/**
 * A route with children contributes only their paths. Empty parts are dropped, so a child with
 * path '' below 'a' gives 'a', not 'a/'.
 */
const pathsOf = (routes: Routes, parent = ''): string[] =>
  routes.flatMap(({ path, children }) => {
    const full = [parent, path].filter(Boolean).join('/');
    return children ? pathsOf(children, full) : [full];
  });

const opens = (path: string, address: string): boolean =>
  new RegExp(`^/${path.replace('/**', '(/.+)?').replaceAll(/:[\w-]+/g, '[^/]+')}$`).test(address);

describe('the routes of the features', () => {
  let features: { addresses: readonly string[]; paths: string[] }[];

  beforeAll(async () => {
    features = await Promise.all(
      FEATURES.map(async ({ addresses, load }) => ({ addresses, paths: pathsOf((await load()).default) })),
    );
  });

  it('lie below the addresses for which the shell loads them', () => {
    const unreachable = features.flatMap(({ addresses, paths }) =>
      paths.filter((path) => !addresses.some((address) => isAtOrBelow(address, path))),
    );
    expect(unreachable).toEqual([]);
  });

  it('are not hidden by an earlier route', () => {
    const paths = features.flatMap(({ paths }) => paths);
    // Order matters here, as the router takes the first match. An earlier 'a/:id' hides a later
    // 'a/new', but the other way round is fine, because 'a/new' does not match '/a/:id'. The same
    // path listed twice is reported too.
    const hidden = paths.filter((path, index) =>
      paths.slice(0, index).some((earlier) => opens(earlier, `/${path}`)),
    );
    expect(hidden).toEqual([]);
  });

  it('have a page for every menu id of a link', () => {
    const paths = features.flatMap(({ paths }) => paths);
    const lost = Object.values(MenuIdRoutes).filter((link) => !paths.some((path) => opens(path, link)));
    expect(lost).toEqual([]);
  });

  it.each([
    ['advice/define-profile', false],
    ['partners/pensevia/menu', false],
    ['retirement/info', true],
  ])('without texts, %s loads: %s', async (path, loads) => {
    // Overrides have to be in place before anything is injected, as TestBed refuses them
    // afterwards.
    TestBed.overrideProvider(Dictionaries, { useValue: { useAllTexts: () => Promise.resolve(false) } });
    TestBed.overrideProvider(StyleProvider, { useValue: { initDone: () => of(true) } });
    const segments = path.split('/').map((segment) => new UrlSegment(segment, {}));
    const answers = featureRoutes.map(({ canMatch }) => {
      // The router runs guards in an injection context, so the test does the same. The guard reads
      // only the segments; the other two arguments are fillers.
      const answer = TestBed.runInInjectionContext(() =>
        (canMatch?.[0] as CanMatchFn)({}, segments, {} as never),
      );
      // A guard may answer with a plain value, a promise or an observable. Promise.all below
      // handles the first two, so only observables are converted.
      return isObservable(answer) ? firstValueFrom(answer) : answer;
    });
    // One true is enough for the router to load a feature, so a closed address needs every entry
    // to refuse.
    expect((await Promise.all(answers)).includes(true)).toBe(loads);
  });
});
