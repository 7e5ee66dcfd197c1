/*
 * Shapes the data of a timeline of allocations: each entry ties a title and its rafters to one
 * allocation, and a closed set names the possible actions.
 */
import { ValueOf, valueSet } from '@core/models/value-set';
import type { TimelineRafter } from '@widgets/timeline/timeline-rafter';

export type { ProfitSharingTimeline as ProfitSharingEvent } from '@core/models/profit-sharing';

export const TimelineAction = valueSet('ANSWER', 'MODIFY', 'WATCH');
export type TimelineAction = ValueOf<typeof TimelineAction>;

export interface ProfitSharingTimelineDetail {
  /** The allocation's `profitSharingId`. */
  id: string;
  dataTitle: string;
  timelineRafters: TimelineRafter[];
}
