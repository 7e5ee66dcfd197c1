/*
 * Joins the sign-in pages with everything that needs a signed-in user.
 */
import type { Routes } from '@angular/router';
import { signInRoutes } from './sign-in-routes';
import { SignedIn } from './signed-in';

export const rootRoutes: Routes = [
  ...signInRoutes,
  {
    path: '',
    canActivateChild: [SignedIn],
    // Loaded while the router matches an address, which is before SignedIn runs. The sign-in
    // routes stand first, so their addresses don't fetch this chunk.
    loadChildren: () => import('../behind-sign-in').then((m) => m.signedInRoutes),
  },
];
