import type { Routes } from '@angular/router';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [comingPages(AdviceRoute.ROOT, 'component.common.saving')] satisfies Routes;
