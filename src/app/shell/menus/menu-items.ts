/*
 * Holds the two navigation lists of the signed-in app as plain data, in the order in which
 * PageMenu and SideMenu draw them. Both components translate the label, open the link on the page
 * stack and hand the log code to the trace directive. They also track their loops by menuId, so an
 * id must be unique within its list.
 */
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import type { MenuItem } from '@core/navigation/menu-item';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { DocumentsRoute } from '@core/navigation/routes/documents-route';
import { EarlyReleaseRoute } from '@core/navigation/routes/early-release-route';
import { FundsRoute } from '@core/navigation/routes/funds-route';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { OperationsRoute } from '@core/navigation/routes/operations-route';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';

/**
 * PageMenu highlights the tab whose menuId equals its activeId input. None of these tabs has
 * featureCodes, so its filter keeps all four; adding codes to a tab is enough to restrict it.
 */
export const TabBarItems: readonly MenuItem[] = [
  {
    label: 'component.common.saving',
    icon: 'tq5:barchart',
    link: `/${SavingRoute.ROOT}`,
    menuId: MenuId.SAVING,
    logFeatureCode: MobileLogFeatureCode.MENU_MON_EPARGNE,
  },
  {
    label: 'component.common.funds',
    icon: 'trending_up',
    link: `/${FundsRoute.FUNDS}`,
    menuId: MenuId.FUNDS,
    logFeatureCode: MobileLogFeatureCode.MENU_FONDS,
  },
  {
    label: 'component.common.operations',
    icon: 'swap_vert',
    link: `/${OperationsRoute.ROOT}`,
    menuId: MenuId.OPERATIONS,
    logFeatureCode: MobileLogFeatureCode.MENU_OP,
  },
  {
    label: 'component.common.retirement',
    icon: 'tq5:compass',
    link: `/${RetirementRoute.ROOT}`,
    menuId: MenuId.RETIREMENT,
  },
];

/**
 * SideMenu puts the unread count on the entry whose menuId is MenuId.INFO, so that id has to stay
 * with the news. The early release entry is the one that names featureCodes, which the template
 * hands to the authorization directive.
 */
export const SideMenuItems: readonly MenuItem[] = [
  {
    label: 'component.common.informations',
    icon: 'notifications',
    link: `/${NewsRoute.NEWS}`,
    menuId: MenuId.INFO,
    logFeatureCode: MobileLogFeatureCode.MENU_NEWS,
  },
  {
    label: 'page.profile.home.breadcrumb',
    icon: 'account_circle',
    link: `/${ProfileRoute.ROOT}`,
    menuId: MenuId.PROFILE,
    logFeatureCode: MobileLogFeatureCode.SC_EP_AV_IDE,
  },
  {
    label: 'component.common.documents',
    icon: 'insert_drive_file',
    link: `/${DocumentsRoute.DOCUMENTS}`,
    menuId: MenuId.DOCUMENTS,
  },
  {
    label: 'component.common.early-release',
    icon: 'lock_open',
    link: `/${EarlyReleaseRoute.EARLY_RELEASE}`,
    menuId: 'EARLY_RELEASE',
    logFeatureCode: MobileLogFeatureCode.MENU_CAS_DE_DEBLOC,
    featureCodes: [FeatureCode.EP_GP_CDD],
  },
  {
    label: 'component.common.help',
    icon: 'tq5:help',
    link: `/${HelpRoute.HELP}`,
    menuId: MenuId.HELP,
    logFeatureCode: MobileLogFeatureCode.MENU_AIDE,
  },
  { label: 'component.common.about', icon: 'info', link: `/${AboutRoute.ROOT}`, menuId: 'ABOUT' },
];
