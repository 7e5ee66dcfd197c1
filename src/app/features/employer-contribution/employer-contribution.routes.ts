/*
 * Declares the contribution page and its rules page, each loaded only when it is needed. Both ask
 * for the same right, and back leads from the rules to the contribution page and from there to the
 * savings.
 */
import type { Routes } from '@angular/router';
import { EmployerContributionMobileTraces } from '@core/analytics/catalogue/employer-contribution-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

/**
 * Only the first page sets blocking messages, a trace and a log code. `satisfies` checks the list
 * against `Routes` without widening its type.
 */
export default [
  page(
    EmployerContributionRoute.EMPLOYER_CONTRIBUTION,
    () => import('./pages/employer-contribution-page').then((m) => m.EmployerContributionPage),
    {
      title: 'component.employer-contribution.container.title',
      back: SavingRoute.ROOT,
      blockingMessages: 'EP_OP_AV_ABD_SUIVI',
      rights: ['EP_AV_ABD'],
      trace: EmployerContributionMobileTraces.EMPLOYER_CONTRIBUTION,
      log: MobileLogFeatureCode.SC_EP_AV_ABD,
    },
  ),
  page(
    EmployerContributionRoute.EMPLOYER_CONTRIBUTION_RULES,
    () => import('./pages/employer-contribution-rules-page').then((m) => m.EmployerContributionRulesPage),
    {
      title: 'component.employer-contribution.rules.title-mobile',
      back: EmployerContributionRoute.EMPLOYER_CONTRIBUTION,
      rights: ['EP_AV_ABD'],
    },
  ),
] satisfies Routes;
