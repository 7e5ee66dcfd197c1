import type { Type } from '@angular/core';
import type { Trace } from '../analytics/trace';
import type { AppEventType } from '../events/app-events';

/** The question mark of a page's header, and the help that it opens. */
export class HelpDataModel {
  constructor(
    readonly title: string,
    readonly component: Type<unknown>,
    readonly trace?: Trace,
  ) {}
}

/** The header bar of a page. */
export class BreadcrumbModel {
  /** Goes with `eventType`. */
  eventData?: unknown;

  constructor(
    /** Translation key, or a translated text. */
    readonly label?: string,
    readonly backRouterLink?: string | null,
    readonly hasClose = false,
    readonly helpData?: HelpDataModel | null,
    /** Published on close, and on back without a link, in place of navigating. */
    readonly eventType?: AppEventType | null,
    readonly hasBack = true,
  ) {}
}
