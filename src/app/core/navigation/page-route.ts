import { EnvironmentInjector, inject, runInInjectionContext, type Type } from '@angular/core';
import type { CanActivateFn, Route } from '@angular/router';
import { concatMap, first, from, isObservable } from 'rxjs';
import type { MobileLogFeatureCode } from '../analytics/log-feature-codes';
import type { AnalyticsData, AnalyticsDataProvider, TraceDefinition } from '../analytics/trace';
import type { AppEventType } from '../events/app-events';
import { AppReadyCanActivate } from '../i18n/app-ready';
import type { AuthorizationCode, FeatureCode } from '../models/feature-code';
import { BlockingMessagesCanActivate } from './blocking-messages-guard';
import { BreadcrumbModel, type HelpDataModel } from './breadcrumb';
import type { MenuId } from './menu-id';
import { requireRight } from './require-right';
import type { RouteData } from './route-data';

export interface HeaderOptions {
  /** Translation key, or a translated text. */
  title?: string;
  /** Where the back arrow leads. Left out: to the previous page. `false`: no arrow. */
  back?: string | false;
  /** Shows the close button. */
  close?: boolean;
  help?: HelpDataModel;
  /** Published by the close button, and by a back arrow without address, instead of navigating. */
  exitEvent?: AppEventType;
}

export interface PageOptions extends HeaderOptions {
  /** Shows the header bar for the page to fill through `BreadcrumbStore`. Without this or a title there is no bar. */
  ownHeader?: true;
  /** Shows the tab bar with this tab selected. */
  menuId?: MenuId;
  /** A blocking CMS message for this feature is shown instead of the page. */
  blockingMessages?: FeatureCode;
  /** The employee needs one of these. */
  rights?: readonly AuthorizationCode[];
  /** The page's own guards. They run in order, after the two checks above. */
  guards?: readonly CanActivateFn[];
  /** The page view for analytics: an entry of a trace table. */
  trace?: AnalyticsData | AnalyticsDataProvider;
  /** The navigation log posted for each visit. */
  log?: MobileLogFeatureCode;
  /** Whatever else the page or its guards read from the route's data. */
  data?: RouteData & Record<string, unknown>;
}

/** A header bar; also for pages that set their own: `breadcrumbs.setBreadcrumb(header({ title, back }))`. */
export const header = ({ title, back, close, help, exitEvent }: HeaderOptions): BreadcrumbModel =>
  new BreadcrumbModel(title, back || undefined, close, help, exitEvent, back !== false);

/** The route of a lazily loaded page. `path` is its full address, such as `ProfileRoute.CHARTER_LINK`. */
export function page(path: string, load: () => Promise<Type<unknown>>, options: PageOptions = {}): Route {
  const { title, ownHeader, menuId, blockingMessages, rights, guards = [] } = options;
  const data: RouteData = {
    breadcrumb: title ? header(options) : undefined,
    contextualBreadcrumb: ownHeader,
    menuId,
    blockingMessagesFeatureCode: blockingMessages,
    trace: traceOf(options),
    ...options.data,
  };
  const checks = [
    AppReadyCanActivate,
    ...(blockingMessages ? [BlockingMessagesCanActivate] : []),
    ...(rights ? [requireRight(...rights)] : []),
    ...guards,
  ];
  return { path, loadComponent: load, canActivate: [inOrder(checks)], data };
}

/**
 * For the last step of a demand, which loads with its ending: were that missing once the demand is out, the step would
 * offer to send it again.
 */
export const withEnding =
  (load: () => Promise<Type<unknown>>, loadEnding: () => Promise<unknown>) => (): Promise<Type<unknown>> =>
    Promise.all([load(), loadEnding()]).then(([step]) => step);

function traceOf({ trace, log }: PageOptions): TraceDefinition | undefined {
  if (!trace && !log) return undefined;
  return {
    ...(trace && ('provide' in trace ? { analyticsDataProvider: trace } : { analyticsData: trace })),
    ...(log && { logData: { navigationLog: { featureCode: log } } }),
  };
}

/** The router starts all guards at once: a later one would send requests or raise notices for a refused page. */
const inOrder =
  (guards: readonly CanActivateFn[]): CanActivateFn =>
  (route, state) => {
    const injector = inject(EnvironmentInjector);
    return from(guards).pipe(
      concatMap((guard) => {
        const answer = runInInjectionContext(injector, () => guard(route, state));
        return isObservable(answer) ? answer.pipe(first()) : Promise.resolve(answer);
      }),
      first((answer) => answer !== true, true),
    );
  };
