import type { Routes } from '@angular/router';
import { MenuId } from '@core/navigation/menu-id';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(RedemptionRoute.REDEMPTION_HOME, 'component.common.operations', MenuId.OPERATIONS),
  comingPages(EarlyReleaseRoute.EARLY_RELEASE, 'component.common.early-release'),
] satisfies Routes;
