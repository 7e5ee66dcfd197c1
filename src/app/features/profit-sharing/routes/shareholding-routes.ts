import type { Routes } from '@angular/router';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { comingPages } from '@widgets/coming/coming-routes';

export const shareholdingRoutes: Routes = [comingPages(ShareholdingRoute.ROOT, 'component.common.saving')];
