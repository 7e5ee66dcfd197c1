/*
 * Walks the signed-in routes, loads their lazy components and compares the paths that show one of
 * the two placeholder pages with a fixed list. The list therefore has to change together with the
 * routes.
 */
import type { Route } from '@angular/router';
import { ComingPage } from '../coming-page';
import { ComingStepPage } from '../sign-in/coming-step-page';
import { signedInRoutes } from './signed-in-routes';

/** Whoever builds the pages of an address strikes it out here; none is ever added. */
const COMING = [
  'about',
  'advice',
  'aggregator',
  'alert',
  'controls',
  'directed-scheme',
  'documents',
  'early-release',
  'employer-contribution',
  'funds',
  'help',
  'kyc',
  'news',
  'operation',
  'operations',
  'partners/pensevia',
  'profile',
  'profile/periodic-control',
  'profile/update-birth-details-login',
  'profile/update-rescue-mail-login',
  'redemption',
  'retirement',
  'saving',
  'setting/archiveTaxes',
  'shareholding',
  'tax-information',
];

/**
 * A placeholder ends the walk at its own route. Otherwise the children are searched, and a '**'
 * among their results takes the path of the route above it: 'about' with a '**' placeholder child
 * gives 'about'. Other child paths are returned as they stand, not joined to their parent's.
 */
const findComingPages = async ({ path = '', children = [], loadComponent }: Route): Promise<string[]> => {
  const page: unknown = await loadComponent?.();
  if (page === ComingPage || page === ComingStepPage) return [path];
  const below = await Promise.all(children.map(findComingPages));
  return below.flat().map((child) => (child === '**' ? path : child));
};

it('only these pages are still to come', async () => {
  const paths = await Promise.all(signedInRoutes.map(findComingPages));
  // sort() orders by character code, so COMING must be in that order too. A path found twice would
  // also fail the comparison.
  expect(paths.flat().sort()).toEqual(COMING);
});
