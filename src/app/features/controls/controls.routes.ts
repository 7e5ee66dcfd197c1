import type { Routes } from '@angular/router';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages('controls', 'page.profile.home.breadcrumb'),
  comingPages(PictureHelpRoute.HELP, 'page.profile.home.breadcrumb'),
] satisfies Routes;
