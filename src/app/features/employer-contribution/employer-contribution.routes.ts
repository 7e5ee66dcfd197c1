import type { Routes } from '@angular/router';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(EmployerContributionRoute.EMPLOYER_CONTRIBUTION, 'component.common.saving'),
] satisfies Routes;
