import type { TraceDefinition } from '../analytics/trace';
import type { FeatureCode } from '../models/feature-code';
import type { BreadcrumbModel } from './breadcrumb';
import type { MenuId } from './menu-id';

/** What a route tells the shell about its page: `data: { … } satisfies RouteData`. */
export interface RouteData {
  /** Shows the header bar. */
  breadcrumb?: BreadcrumbModel;
  /** Shows the header bar; the page fills it itself. */
  contextualBreadcrumb?: true;
  /** Shows the tab bar with this tab selected. */
  menuId?: MenuId;
  /** Closes the page while the keeper publishes a blocking message for this feature. */
  blockingMessagesFeatureCode?: FeatureCode;
  previousPage?: string;
  trace?: TraceDefinition;
  logout?: true;
}
