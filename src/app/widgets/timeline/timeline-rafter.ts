import type { Dayjs } from 'dayjs';

/** One dated step of an operation, worded and ordered by whoever builds the timeline. */
export interface TimelineRafter {
  /** May hold markup. */
  label?: string;
  subLabel?: string;
  hasSubLabel?: boolean;
  /** As shown. */
  rafterDate?: string;
  rafterSortDate?: Dayjs;
  chipIcon?: string;
  /** The icon is one of the app's own drawings, not a sign of the icon font. */
  chipIconSvg?: boolean;
  isTodayRafter?: boolean;
  /** Unless false. */
  isActualOrPast?: boolean;
  /** A deadline that is still open. */
  isClosingRafter?: boolean;
  isLastRafter?: boolean;
  isSameDateAsPrevious?: boolean;
  hasDoubleSize?: boolean;
  hasToolTip?: boolean;
  headerToolTip?: string;
  noResponseData?: NoResponseData;
  hasActionButton?: boolean;
  /** What a press on the link reports. */
  actionButtonType?: unknown;
  actionButtonLabel?: string;
  itemList?: TimelineItemList;
}

/** Opens under a step. */
export interface TimelineItemList {
  header: string;
  itemList: string[];
  grossAmountLabel?: string;
  feesLabel?: string;
}

/** What happens when the employee does not answer. */
export interface NoResponseData {
  noResponseHeaderLabel: string;
  noResponseDetails: string[];
  /** The header says it all. */
  isMonoDetail: boolean;
}
