/*
 * Declares the donation information page as a single route with the shared help entry. Back is
 * fixed to INIT_MANDATORY_FULL and does not depend on a mandatory flag.
 */
import type { Routes } from '@angular/router';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { BO_HELP } from './bo-help';
import { replyPage } from './reply-page';

const infoPage = () => import('../donation/pages/bo-donation-info-page').then((m) => m.BoDonationInfoPage);

export const donationRoutes: Routes = [
  replyPage(ProfitSharingResponseRoute.DONATION_INFO_FULL, infoPage, {
    title: 'component.transaction.bo.title-read-more',
    back: ProfitSharingResponseRoute.INIT_MANDATORY_FULL,
    help: BO_HELP,
  }),
];
