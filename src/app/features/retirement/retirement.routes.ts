import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { comingPages } from '@widgets/coming/coming-routes';
import { planningRoutes } from './planning/planning.routes';

export default [
  ...planningRoutes,
  comingPages(RetirementRoute.ROOT, 'component.common.retirement', MenuId.RETIREMENT),
  comingPages(PartnerServiceRoute.ROOT, 'component.common.retirement', MenuId.RETIREMENT),
] satisfies Routes;
