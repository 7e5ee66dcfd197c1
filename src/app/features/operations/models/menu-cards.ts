/*
 * Defines the tiles of the operations menu as constants: label, icon, link and the rights each one
 * needs. The page that lists them copies a constant when it has to add a count, an icon or another
 * visibility, so the shared objects stay unchanged. Rights are only declared here; the check
 * itself happens in the page.
 */
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { REDEMPTION_AUTHORISATIONS } from '@core/models/redemption-authorisations';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { TransferableProductsFeatureCodes } from '@features/transfers/public';

export interface MenuCard extends NavigationCardModel {
  /**
   * Also serves as the tile's identity: the page tracks its list by it and compares it to
   * recognise the history and CET tiles, so two tiles must not share a link.
   */
  link: string;
  /** The employee needs one of these; without any, the card is for everybody. */
  featureCodes?: readonly FeatureCode[];
  /** The navigation log of a tap. */
  logFeatureCodes?: MobileLogFeatureCode;
  /** The page decides `isDisplayed` itself, in place of the check of `featureCodes`. */
  manualAuthorizationCheck?: boolean;
}

/**
 * The defaults come before the spread, so a card that sets `isDisplayed` or `useTile` itself wins
 * over them.
 */
const tile = (card: MenuCard): MenuCard => ({ isDisplayed: true, useTile: true, ...card });

export const DEPOSIT_CARD = tile({
  label: 'component.transaction.types.deposit',
  icon: 'savings',
  link: InvestmentsRoute.HOME_FULL,
  featureCodes: [FeatureCode.EP_OP_VLIB],
  logFeatureCodes: MobileLogFeatureCode.MENU_OP_VERS,
});

export const TRANSFER_CARD = tile({
  label: 'component.transaction.types.transferable-products',
  icon: 'swap_horiz',
  link: TransferableProductsRoute.HOME_FULL,
  featureCodes: TransferableProductsFeatureCodes,
  logFeatureCodes: MobileLogFeatureCode.MENU_OP_TRF,
});

/**
 * The codes are still needed although the template skips them: the page passes them to its own
 * check to set `isDisplayed`.
 */
export const REDEMPTION_CARD = tile({
  label: 'component.redemption.menu',
  icon: 'account_balance_wallet',
  link: RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND,
  featureCodes: REDEMPTION_AUTHORISATIONS,
  manualAuthorizationCheck: true,
});

/**
 * Has no feature codes; the page decides its visibility by whether an interrogation exists.
 */
export const CET_CARD = tile({ label: 'component.cet.menu', icon: 'event_available', link: CetRoute.ROOT });

export const CONSOLIDATION_CARD = tile({
  label: 'page.account-consolidation.title',
  icon: 'merge',
  link: AccountConsolidationRoute.ROOT,
  featureCodes: [FeatureCode.EP_OP_POR],
});

export const HISTORY_CARD = tile({
  label: 'component.transaction.types.history',
  icon: 'history',
  link: OperationHistoryRoute.OPERATION_HISTORY,
  logFeatureCodes: MobileLogFeatureCode.MENU_OP_HISTO,
});
