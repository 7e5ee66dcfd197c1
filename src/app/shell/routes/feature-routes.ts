/*
 * Turns a table of features into lazy routes. All of these routes have an empty path, so the
 * choice falls to canMatch, which compares the whole address with the entry's addresses and, for
 * some addresses, also asks whether the texts are ready. On a match the feature's own table is
 * loaded and searched; if it has no page for the address, the router goes on to the next entry.
 * The order of FEATURES is therefore part of the behaviour.
 */
import type { DefaultExport, Route, Routes } from '@angular/router';
import { AppReadyCanLoad } from '@core/i18n/app-ready';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { AdviceRoute } from '@core/navigation/routes/advice-route';
import { AggregatorRoute } from '@core/navigation/routes/aggregator-route';
import { ArchiveTaxesRoute } from '@core/navigation/routes/archive-taxes-route';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { EmployerContributionRoute } from '@core/navigation/routes/employer-contribution-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { PictureHelpRoute } from '@core/navigation/routes/picture-help-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ShareholdingRoute } from '@core/navigation/routes/shareholding-route';
import { TaxInformationRoute } from '@core/navigation/routes/tax-information-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import * as home from '@features/home/home.routes';

export interface FeatureEntry {
  /** The feature's pages are at or below these addresses. */
  addresses: readonly string[];
  /**
   * Resolves to a module whose default export is the route table; the router unwraps the default
   * itself.
   */
  load: () => Promise<DefaultExport<Routes>>;
}

/** Where two features share the start of an address, the first one that has a page for it wins. */
export const FEATURES: readonly FeatureEntry[] = [
  { addresses: [SavingRoute.ROOT], load: () => Promise.resolve(home) },
  {
    addresses: [SavingRoute.BLOCKING_MESSAGES_LINK, NewsRoute.NEWS, AboutRoute.ROOT],
    // The dynamic import puts the feature into a chunk of its own. It has to stay inside the
    // function: a static import of the same module would pull it into this chunk, as with home.
    load: () => import('@features/content/content.routes'),
  },
  {
    addresses: [
      AggregatorRoute.ROOT,
      SavingRoute.AGGREGATED_ACCOUNTS_LINK,
      SavingRoute.AGGREGATED_PRODUCT_INVESTMENTS_LINK,
      SavingRoute.AGGREGATED_COMPANY_PRODUCT_INVESTMENTS_LINK,
    ],
    load: () => import('@features/aggregation/aggregation.routes'),
  },
  { addresses: [SavingRoute.ROOT], load: () => import('@features/savings/savings.routes') },
  {
    addresses: [
      TransferableProductsRoute.ROOT,
      TransferableProductsRoute.DIRECTED_SCHEME,
      `${InvestmentsRoute.ROOT}/${ReblockingRoute.ROOT}`,
      AccountConsolidationRoute.ROOT,
    ],
    // The combined address lies below InvestmentsRoute.ROOT, which the payments entry also claims.
    // Both match it, so transfers, standing first, is searched first.
    load: () => import('@features/transfers/transfers.routes'),
  },
  { addresses: [InvestmentsRoute.ROOT], load: () => import('@features/payments/payments.routes') },
  { addresses: [CetRoute.ROOT], load: () => import('@features/time-savings/time-savings.routes') },
  {
    addresses: [
      ProfitSharingResponseRoute.ROOT,
      OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
      ShareholdingRoute.ROOT,
    ],
    // The closing rule goes by address, not by feature: the first and the last of these are named
    // in CLOSED_WITHOUT_TEXTS, the timeline is not.
    load: () => import('@features/profit-sharing/profit-sharing.routes'),
  },
  {
    addresses: [OperationHistoryRoute.OPERATION_HISTORY, 'operation/history'],
    load: () => import('@features/history/history.routes'),
  },
  { addresses: [OperationsRoute.ROOT], load: () => import('@features/operations/operations.routes') },
  { addresses: [AdviceRoute.ROOT], load: () => import('@features/advice/advice.routes') },
  {
    addresses: ['controls', PictureHelpRoute.HELP],
    load: () => import('@features/controls/controls.routes'),
  },
  {
    addresses: [DocumentsRoute.DOCUMENTS, TaxInformationRoute.TAX_INFORMATION],
    load: () => import('@features/documents/documents.routes'),
  },
  {
    addresses: [EmployerContributionRoute.EMPLOYER_CONTRIBUTION],
    load: () => import('@features/employer-contribution/employer-contribution.routes'),
  },
  { addresses: [FundsRoute.FUNDS, 'alert'], load: () => import('@features/funds/funds.routes') },
  {
    addresses: [HelpRoute.HELP, OperationHistoryRoute.OPERATION_HISTORY_CONTACT],
    load: () => import('@features/help/help.routes'),
  },
  { addresses: [ProfileRoute.ROOT], load: () => import('@features/profile/profile.routes') },
  {
    addresses: [RedemptionRoute.REDEMPTION_HOME, EarlyReleaseRoute.EARLY_RELEASE],
    load: () => import('@features/redemption/redemption.routes'),
  },
  {
    addresses: [ArchiveTaxesRoute.ARCHIVE_TAXES],
    load: () => import('@features/reference/reference.routes'),
  },
  {
    addresses: [RetirementRoute.ROOT, PartnerServiceRoute.ROOT],
    // Here too only one of the two addresses is closed without texts: the spec expects
    // 'retirement/info' to load and 'partners/pensevia/menu' not to.
    load: () => import('@features/retirement/retirement.routes'),
  },
];

/** Offers and advice stay closed while their texts can't be loaded; other pages open all the same. */
const CLOSED_WITHOUT_TEXTS = [
  AdviceRoute.ROOT,
  PartnerServiceRoute.ROOT,
  ProfitSharingResponseRoute.ROOT,
  ShareholdingRoute.ROOT,
];

/**
 * The added slashes make the comparison work on whole segments. For the address 'help', the paths
 * 'help' and 'help/faq' pass, since 'help/' and 'help/faq/' start with 'help/', but 'helpdesk'
 * does not.
 */
export const isAtOrBelow = (address: string, path: string): boolean => `${path}/`.startsWith(`${address}/`);

/** A feature's route table holds full addresses, and is loaded when one of them is first opened. */
export const featureRoutes: Routes = FEATURES.map(({ addresses, load }): Route => ({
  path: '',
  canMatch: [
    (_, segments) => {
      // The routes above have empty paths and use up no segment, so this is the full address,
      // without a leading slash or parameters. A parent with a path of its own would shorten it,
      // and the table's addresses would no longer fit.
      const path = segments.map((segment) => segment.path).join('/');
      const isBelowOneOf = (places: readonly string[]) => places.some((place) => isAtOrBelow(place, path));
      // The entry's own addresses are tested first, so the texts are asked for only where this
      // entry could serve a closed address. After a refusal the feature's code is not loaded on
      // behalf of this entry.
      return isBelowOneOf(addresses) && (!isBelowOneOf(CLOSED_WITHOUT_TEXTS) || AppReadyCanLoad());
    },
  ],
  loadChildren: load,
}));
