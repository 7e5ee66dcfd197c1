// The home page and all that shows with it: one bundle, which loads while somebody types a password. A file that is
// also reached past this one, by another import() from before the sign-in, would be cut out of it.
export { SavingFacade } from '@features/savings/public';
export { PageBreadcrumb } from './menus/page-breadcrumb';
export { PageMenu } from './menus/page-menu';
export { SideMenu } from './menus/side-menu';
export { PageAppMockStore } from './overlays/page-app-mock-store';
export { PageCamera } from './overlays/page-camera';
export { signedInRoutes } from './routes/signed-in-routes';
