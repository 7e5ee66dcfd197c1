import type { Routes } from '@angular/router';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { comingPages } from '@widgets/coming/coming-routes';

export default [
  comingPages(HelpRoute.HELP, 'component.common.help'),
  comingPages(OperationHistoryRoute.OPERATION_HISTORY_CONTACT, 'component.common.help'),
] satisfies Routes;
