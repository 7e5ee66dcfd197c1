/*
 * Declares the routes of the retirement space: its home page, the guide, the notice and the life
 * annuity pages. Page components are loaded through dynamic imports when they are needed. Shared
 * settings are spread into the routes first, so a route can override them afterwards. The notice
 * routes form a chain, in which guards check the stored state before the later steps open.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import {
  LifeAnnuityTraces,
  RetirementInfoMobileTraces,
  RetirementNoticeTraces,
} from '@core/analytics/catalogue/retirement-traces';
import { FeatureCode } from '@core/models/feature-code';
import { MenuId } from '@core/navigation/menu-id';
import { page, withEnding } from '@core/navigation/page-route';
import { requirePrepared, requireSent } from '@core/navigation/require-prepared';
import { RetirementRoute as Route } from '@core/navigation/routes/retirement-route';
import { RetirementStore } from './data/retirement-store';

/** The header until the page knows its theme. Its back link also places a page that is reopened in the stack. */
const GUIDE = { title: 'page.retirement.info.title', back: Route.RETIREMENT_INFO_HOME_FULL };
/**
 * Spread into the notice steps so that they share a title and the same required right. The end
 * page takes only the rights from it.
 */
const NOTICE = { title: 'page.retirement.notice.title', rights: [FeatureCode.EP_RT_DECLA] };

/**
 * Serves two paths, one with a product and one without, so the page has to cope with a missing
 * product parameter.
 */
const themePage = () =>
  import('./guide/pages/retirement-info-theme-page').then((m) => m.RetirementInfoThemePage);

const noticeSynthesisPage = () =>
  import('./notice/pages/retirement-notice-synthesis-page').then((m) => m.RetirementNoticeSynthesisPage);
/**
 * Used twice: as the ending joined to the synthesis route and as the page of the end route.
 */
const noticeEndPage = () =>
  import('./notice/pages/retirement-notice-end-page').then((m) => m.RetirementNoticeEndPage);

/**
 * Lets the synthesis open only when the store holds a retirement date and at least one file. A
 * date with an empty file list gives 0, which is falsy, and so do a missing date or list. The
 * check uses inject, so it must run inside an injection context.
 */
const requireFilledNotice = requirePrepared(Route.RETIREMENT_NOTICE_FORM_FULL, () => {
  const { retirementDate, uploadedFiles } = inject(RetirementStore).state;
  return retirementDate && uploadedFiles?.length;
});

const guideRoutes: Routes = [
  page(
    Route.RETIREMENT_INFO_HOME_FULL,
    () => import('./guide/pages/retirement-info-home-page').then((m) => m.RetirementInfoHomePage),
    { ...GUIDE, back: Route.ROOT, trace: RetirementInfoMobileTraces.RETIREMENT_INFO_HOME_LOAD },
  ),
  page(`${Route.RETIREMENT_INFO_THEME_FULL}/:themeId`, themePage, GUIDE),
  page(`${Route.RETIREMENT_INFO_THEME_FULL}/:themeId/:product`, themePage, GUIDE),
  page(
    `${Route.RETIREMENT_INFO_TOPIC_FULL}/:themeId/:product/:topicId`,
    () => import('./guide/pages/retirement-info-topic-page').then((m) => m.RetirementInfoTopicPage),
    GUIDE,
  ),
  page(
    `${Route.RETIREMENT_INFO_USEFUL_LINKS_FULL}/:themeId/:product`,
    () =>
      import('./guide/pages/retirement-info-useful-links-page').then((m) => m.RetirementInfoUsefulLinksPage),
    GUIDE,
  ),
];

/**
 * The back links retrace the steps: synthesis to form, form to introduction, introduction to the
 * root of the space. The redirect page is the entry used by the menu and also goes back to the
 * root. The end page declares no back link, and its guard is tied to the introduction rather than
 * to the form, since it concerns a notice that was sent.
 */
const noticeRoutes: Routes = [
  page(
    Route.RETIREMENT_NOTICE_REDIRECT_FULL,
    () =>
      import('./notice/pages/retirement-notice-redirect-page').then((m) => m.RetirementNoticeRedirectPage),
    { ...NOTICE, back: Route.ROOT },
  ),
  page(
    Route.RETIREMENT_NOTICE_HOME_FULL,
    () => import('./notice/pages/retirement-notice-home-page').then((m) => m.RetirementNoticeHomePage),
    {
      ...NOTICE,
      back: Route.ROOT,
      trace: RetirementNoticeTraces.RETIREMENT_NOTICE_HOME_LOAD,
      log: 'SC_EP_OP_RT_DECL_INFO',
    },
  ),
  page(
    Route.RETIREMENT_NOTICE_FORM_FULL,
    () => import('./notice/pages/retirement-notice-form-page').then((m) => m.RetirementNoticeFormPage),
    {
      ...NOTICE,
      back: Route.RETIREMENT_NOTICE_HOME_FULL,
      trace: RetirementNoticeTraces.RETIREMENT_NOTICE_FORM_LOAD,
      log: 'SC_EP_OP_RT_DECL_SAISIE',
    },
  ),
  page(Route.RETIREMENT_NOTICE_SYNTHESIS_FULL, withEnding(noticeSynthesisPage, noticeEndPage), {
    ...NOTICE,
    back: Route.RETIREMENT_NOTICE_FORM_FULL,
    guards: [requireFilledNotice],
    trace: RetirementNoticeTraces.RETIREMENT_NOTICE_SYNTHESIS_LOAD,
    log: 'SC_EP_OP_RT_DECL_RECAP',
  }),
  page(Route.RETIREMENT_NOTICE_END_FULL, noticeEndPage, {
    rights: NOTICE.rights,
    guards: [requireSent(Route.RETIREMENT_NOTICE_HOME_FULL)],
    trace: RetirementNoticeTraces.RETIREMENT_NOTICE_END_LOAD,
    log: 'SC_EP_OP_RT_DECL_SYNT',
  }),
];

/**
 * Neither route names a required right or a back link. The menu shows its card for the first one
 * according to the products, not to a feature code.
 */
const lifeAnnuityRoutes: Routes = [
  page(
    Route.RETIREMENT_LIFE_ANNUITY_FULL,
    () => import('./life-annuity/pages/life-annuity-page').then((m) => m.LifeAnnuityPage),
    {
      title: 'page.retirement.life-annuity.title',
      trace: LifeAnnuityTraces.LIFE_ANNUITY_PAGE_LOAD,
      log: 'LIQUIDATION_RENTES',
    },
  ),
  page(
    Route.RETIREMENT_LIFE_ANNUITY_USEFUL_LINKS_FULL,
    () =>
      import('./life-annuity/pages/life-annuity-useful-links-page').then((m) => m.LifeAnnuityUsefulLinksPage),
    { title: 'page.retirement.life-annuity.useful-links-title', log: 'LIQUIDATION_RENTES' },
  ),
];

/**
 * The home page is the top of this space, hence back is false. It is also the only route here that
 * names a menu entry.
 */
export const spaceRoutes: Routes = [
  page(Route.ROOT, () => import('./pages/retirement-home-page').then((m) => m.RetirementHomePage), {
    title: 'page.retirement.your-retirement',
    back: false,
    menuId: MenuId.RETIREMENT,
  }),
  ...guideRoutes,
  ...noticeRoutes,
  ...lifeAnnuityRoutes,
];
