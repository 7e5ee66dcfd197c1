/*
 * Describes the early release page and its clicks, and builds traces for a given channel. The
 * mobile method only fixes the channel and leaves the rest to the general one.
 */
import { ValueOf, valueSet } from '../../models/value-set';
import { type Trace, TraceChannel } from '../trace';
import { TraceBuilder } from '../trace-builder';
import { at, click, page, traceTable, view } from '../trace-table';

export const EarlyReleaseTraceKey = valueSet(
  'MENU_EARLY_RELEASE',
  'MENU_EARLY_RELEASE_ACTION_CHOICE',
  'MENU_EARLY_RELEASE_ACTION_DOC_DOWNLOAD',
);
export type EarlyReleaseTraceKey = ValueOf<typeof EarlyReleaseTraceKey>;

export const EarlyReleaseTraces = traceTable(
  page(at('plus'), 'cas de deblocage', {
    MENU_EARLY_RELEASE: view('cas de deblocage'),
    MENU_EARLY_RELEASE_ACTION_CHOICE: click('navigation', '${clicLabel}'),
    MENU_EARLY_RELEASE_ACTION_DOC_DOWNLOAD: click('download', '${clicLabel}'),
  }),
);

export class EarlyReleaseTraceBuilder {
  static createEarlyReleaseTraceMobile(key: EarlyReleaseTraceKey, clicLabel?: string): Trace {
    return this.createEarlyReleaseTrace(key, TraceChannel.MOBILE, clicLabel);
  }

  /**
   * Accepts a missing key, so callers need not check first: the result is then `{}`, which
   * `AnalyticsService` drops. `clicLabel` matters for the two clicks, whose whole label it is, and
   * not for the view.
   */
  static createEarlyReleaseTrace(
    key: EarlyReleaseTraceKey | undefined,
    channel: TraceChannel,
    clicLabel?: string,
  ): Trace {
    const analyticsData = key && EarlyReleaseTraces[key];
    return analyticsData ? TraceBuilder.createTrace({ analyticsData }, channel, { clicLabel }) : {};
  }
}
