import type { Routes } from '@angular/router';
import { MenuIdRoutes } from '@core/navigation/menu-id-routes';
import { FEATURES, isAtOrBelow } from './feature-routes';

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
});
