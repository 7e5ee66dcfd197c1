import type { Routes } from '@angular/router';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { coming, replyPage } from './reply-page';

export const donationRoutes: Routes = [
  replyPage(ProfitSharingResponseRoute.DONATION_INFO_FULL, coming, {
    title: 'component.transaction.bo.title-read-more',
    back: ProfitSharingResponseRoute.INIT_MANDATORY_FULL,
  }),
];
