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
  isTodayRafter?: boolean;
  /** Unless false. */
  isActualOrPast?: boolean;
  /** A deadline that is still open. */
  isClosingRafter?: boolean;
  /** Shows neither a date nor a chip of its own. */
  isSameDateAsPrevious?: boolean;
  hasToolTip?: boolean;
  headerToolTip?: string;
  noResponseData?: NoResponseData;
  hasActionButton?: boolean;
  /** What a press on the link reports. */
  actionButtonType?: unknown;
  actionButtonLabel?: string;
  itemList?: TimelineItemList;

  /* What the builders know besides. The timeline sees it by itself, or does not need it. */
  chipIconSvg?: boolean;
  hasBlueBackground?: boolean;
  hasDoubleSize?: boolean;
  isLastRafter?: boolean;
  operationLabel?: string;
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
