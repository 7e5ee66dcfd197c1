import type { Routes } from '@angular/router';
import { InvestmentMobileTraces, InvestmentWebTraces } from '@core/analytics/catalogue/investment-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { page } from '@core/navigation/page-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { amountPage, flowPage } from '../flow-page';

/** From the payments home to the tax question. */
export const flowRoutes: Routes = [
  page(
    InvestmentsRoute.HOME_FULL,
    () => import('./home/investments-home-page').then((m) => m.InvestmentsHomePage),
    {
      title: 'component.investment.investment-method.choice.breadcrumb',
      back: OperationsRoute.ROOT,
      blockingMessages: 'EP_OP_VLIB',
      rights: ['EP_OP_VLIB'],
      trace: InvestmentMobileTraces.INVESTMENT_INVESTMENT_METHOD,
      log: MobileLogFeatureCode.INVESTMENT_METHOD,
    },
  ),
  flowPage(
    VoluntaryPaymentRoute.PERIODICITY_CHOICE_FULL,
    () => import('./periodicity/periodicity-choice-page').then((m) => m.PeriodicityChoicePage),
    {
      ownHeader: true,
      blockingMessages: 'EC_EP_OP_VLIB_REGVVP_CHOIX',
      trace: InvestmentWebTraces.INVESTMENT_PERIODICITY_CHOICE,
      log: MobileLogFeatureCode.PERIODICITY_CHOICE,
    },
  ),
  flowPage(
    VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
    () => import('./amounts/product-choice-page').then((m) => m.ProductChoicePage),
    { ownHeader: true },
  ),
  flowPage(
    VoluntaryPaymentRoute.FUND_PLACEMENT_FULL,
    () => import('./placement/fund-placement-page').then((m) => m.FundPlacementPage),
    { ownHeader: true, log: MobileLogFeatureCode.FUND_PLACEMENT },
  ),
  flowPage(
    VoluntaryPaymentRoute.DIRECTED_SCHEME_FULL,
    () => import('./placement/directed-scheme-page').then((m) => m.DirectedSchemePage),
    { title: 'component.directed-scheme.title', log: MobileLogFeatureCode.EP_OP_GDS_DETAIL },
  ),
  amountPage(
    VoluntaryPaymentRoute.TAX_DEDUCTIBILITY_FULL,
    () => import('./tax/tax-deductibility-page').then((m) => m.TaxDeductibilityPage),
    {
      title: 'component.investment.product-choice.tax-deductibility-card.breadcrumb',
      back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
    },
  ),
  flowPage(
    VoluntaryPaymentRoute.ADVICE_CHOICE_FULL,
    () => import('./advice/advice-choice-page').then((m) => m.AdviceChoicePage),
    {
      title: 'page.investment.voluntary-payment-advice-choice.title',
      back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
    },
  ),
];
