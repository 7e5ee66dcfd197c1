import { inject, provideEnvironmentInitializer } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { AppReadyCanActivate } from '@core/i18n/app-ready';
import { BreadcrumbModel } from '@core/navigation/breadcrumb';
import { MenuId } from '@core/navigation/menu-id';
import type { RouteData } from '@core/navigation/route-data';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { TaxInformationRoute } from '@core/navigation/routes/tax-information-route';
import { FundDetailService } from '../listeners/fund-detail-service';
import type { ComingStepData } from '../sign-in/coming-step-page';
import { provideDialogRules } from './provide-dialog-rules';

/** A feature that is not built yet: whatever its pages will be, each says so. */
const comingFeature = (path: string, title: string, menuId?: MenuId): Route => ({
  path,
  children: [
    {
      path: '**',
      loadComponent: () => import('../coming-page').then((m) => m.ComingPage),
      canActivate: [AppReadyCanActivate],
      data: {
        menuId,
        breadcrumb: new BreadcrumbModel(title, undefined, false, null, null, !menuId),
      } satisfies RouteData,
    },
  ],
});

const comingStep = (path: string, title: string): Route => ({
  path,
  loadComponent: () => import('../sign-in/coming-step-page').then((m) => m.ComingStepPage),
  canActivate: [AppReadyCanActivate],
  data: { title: `page.not-there-yet.${title}` } satisfies RouteData & ComingStepData,
});

/** Everything behind the sign-in. */
export const signedInRoutes: Routes = [
  {
    path: '',
    providers: [
      provideDialogRules(),
      // Only acts on events, and needs the dialogs that arrive here.
      provideEnvironmentInitializer(() => inject(FundDetailService)),
    ],
    children: [
      {
        path: SavingRoute.ROOT,
        pathMatch: 'full',
        loadComponent: () => import('@features/home/pages/home-page').then((m) => m.HomePage),
        canActivate: [AppReadyCanActivate],
        data: { menuId: MenuId.SAVING } satisfies RouteData,
      },
      comingStep(ProfileRoute.UPDATE_BIRTH_DETAILS_LOGIN_LINK, 'birth-details'),
      comingStep(ProfileRoute.UPDATE_RESCUE_MAIL_LOGIN_LINK, 'rescue-email'),
      comingStep(ProfileRoute.PERIODIC_CONTROL_LINK, 'periodic-control'),
      comingFeature(SavingRoute.ROOT, 'component.common.saving', MenuId.SAVING),
      comingFeature(AggregatorRoute.ROOT, 'component.common.saving', MenuId.SAVING),
      comingFeature(FundsRoute.FUNDS, 'page.not-there-yet.funds', MenuId.FUNDS),
      comingFeature('alert', 'page.not-there-yet.funds', MenuId.FUNDS),
      comingFeature(OperationsRoute.ROOT, 'component.common.operations', MenuId.OPERATIONS),
      comingFeature('operation', 'component.common.operations', MenuId.OPERATIONS),
      comingFeature(RedemptionRoute.REDEMPTION_HOME, 'component.common.operations', MenuId.OPERATIONS),
      comingFeature(SavingRoute.DIRECTED_SCHEME, 'component.common.operations', MenuId.OPERATIONS),
      comingFeature(EmployerContributionRoute.EMPLOYER_CONTRIBUTION, 'component.common.saving'),
      comingFeature(AdviceRoute.ROOT, 'component.common.saving'),
      comingFeature(ShareholdingRoute.ROOT, 'component.common.saving'),
      comingFeature(RetirementRoute.ROOT, 'component.common.retirement', MenuId.RETIREMENT),
      comingFeature(PartnerServiceRoute.ROOT, 'component.common.retirement', MenuId.RETIREMENT),
      comingFeature(NewsRoute.NEWS, 'component.common.informations'),
      comingFeature(ProfileRoute.ROOT, 'page.profile.home.breadcrumb'),
      comingFeature('controls', 'page.profile.home.breadcrumb'),
      comingFeature('kyc', 'page.profile.home.breadcrumb'),
      comingFeature(DocumentsRoute.DOCUMENTS, 'component.common.documents'),
      comingFeature(ArchiveTaxesRoute.ARCHIVE_TAXES, 'component.common.documents'),
      comingFeature(TaxInformationRoute.TAX_INFORMATION, 'component.common.documents'),
      comingFeature(EarlyReleaseRoute.EARLY_RELEASE, 'component.common.early-release'),
      comingFeature(HelpRoute.HELP, 'component.common.help'),
      comingFeature(AboutRoute.ROOT, 'component.common.about'),
    ],
  },
];
