import type { Trace } from '@core/analytics/trace';
import type { ValueOf } from '@core/models/value-set';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';

export const HelpCardType = { COLUMN: 0, ROW: 1, LARGE_ICON: 2 } as const;
export type HelpCardType = ValueOf<typeof HelpCardType>;

export interface HelpMenuCardBadge {
  value: string;
  color: 'primary';
}

/** What only the wide card draws. Its "huge" fields take the place of the plain ones. */
interface WideCardFields {
  type: HelpCardType;
  actionRaised?: boolean;
  actionIcon?: string;
  hugeSvgIcon?: string;
  hugeIcon?: string;
  hugeLabel?: string;
  hugeSuffix?: string;
  largeContent?: string;
  /** In place of the texts. */
  htmlContent?: string;
}

export interface HelpMenuCard extends NavigationCardModel, WideCardFields {
  link: string;
  badge?: HelpMenuCardBadge | null;
  tagTealium?: Trace;
}
