/*
 * Declares the routes for blocking messages, news, news details and the about pages, each with the
 * title, way back, trace or log code that it needs. The pages are imported inside functions, so
 * their code is fetched when a route is opened and not when this list is read.
 */
import { inject } from '@angular/core';
import type { Routes } from '@angular/router';
import { MenuMobileTraces, MenuTraceCode } from '@core/analytics/catalogue/menu-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { header, page } from '@core/navigation/page-route';
import { requirePrepared } from '@core/navigation/require-prepared';
import { AboutRoute } from '@core/navigation/routes/about-route';
import { NewsRoute } from '@core/navigation/routes/news-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { ContributionFacade } from './data/contribution-facade';

/**
 * The order of the entries runs from the list to its detail and from the about page to its texts.
 * The news detail needs an item selected beforehand: its guard receives a function that reads
 * selectedNews, so the facade is injected only when the guard runs, and the news list as its other
 * argument. Its breadcrumb starts with an empty title but already leads back to the list.
 * satisfies checks the entries against Routes without widening their type.
 */
export default [
  page(
    SavingRoute.BLOCKING_MESSAGES_LINK,
    () => import('./pages/blocking-messages-page').then((m) => m.BlockingMessagesPage),
    { title: 'error.page.not-available-title' },
  ),
  page(NewsRoute.NEWS, () => import('./pages/news-page').then((m) => m.NewsPage), {
    title: 'component.common.informations',
    back: SavingRoute.ROOT,
    trace: MenuMobileTraces[MenuTraceCode.MENU_NEWS],
  }),
  page(NewsRoute.NEWS_DETAIL_LINK, () => import('./pages/news-detail-page').then((m) => m.NewsDetailPage), {
    guards: [requirePrepared(NewsRoute.NEWS, () => inject(ContributionFacade).selectedNews)],
    data: { breadcrumb: header({ title: '', back: NewsRoute.NEWS }) },
  }),
  page(AboutRoute.ROOT, () => import('./pages/about-page').then((m) => m.AboutPage), {
    title: 'component.common.about',
    back: SavingRoute.ROOT,
    trace: MenuMobileTraces[MenuTraceCode.MENU_ABOUT],
  }),
  page(AboutRoute.LEGAL_LINK, () => import('./pages/legal-page').then((m) => m.LegalPage), {
    title: 'page.about.legal',
    trace: MenuMobileTraces[MenuTraceCode.MENU_ABOUT_LEGAL],
    log: MobileLogFeatureCode.MENU_INFO_LEGAL_MENTION,
  }),
  page(AboutRoute.TOS_LINK, () => import('./pages/tos-page').then((m) => m.TosPage), {
    title: 'page.about.tos',
    trace: MenuMobileTraces[MenuTraceCode.MENU_ABOUT_TOS],
    log: MobileLogFeatureCode.MENU_INFO_CGU,
  }),
] satisfies Routes;
