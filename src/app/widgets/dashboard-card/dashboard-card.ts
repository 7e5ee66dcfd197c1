import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { ValueOf, valueSet } from '@core/models/value-set';
import type { AlertType } from '@design-system/alerts/alert-type';

export const CardType = {
  CET: 0,
  BR: 1,
  BO: 2,
  OSTRINA: 3,
  VOTE: 4,
  BIA: 5,
  OPERATION_HISTORY: 6,
  PAYMENT: 7,
} as const;
export type CardType = (typeof CardType)[keyof typeof CardType];

export const CardState = valueSet(
  'ANSWERED',
  'NOT_ANSWERED_NO_WARNING',
  'NOT_ANSWERED_WITH_WARNING',
  'WARNING',
  'NOT_ANSWERABLE',
  'CONSULT',
);
export type CardState = ValueOf<typeof CardState>;

/**
 * An operation that awaits the employee. Its texts are translation keys or translated texts. The app draws the fields
 * that end in `Xs`; their namesakes without it are for the web front's wide layout.
 */
export interface DashboardCard {
  /** The host dispatches taps by it. */
  type?: CardType | null;
  id?: string;
  header?: CardHeader;
  content?: readonly CardContent[];
  footer?: CardFooter;
  state?: CardState;
  alert?: CardAlert;
  profitSharingReplyType?: ProfitSharingReplyType;
  /** The card that leads to the history, which has a layout of its own. */
  operationHistoryTemplate?: boolean;
}

export interface CardAlert {
  type: AlertType;
  message: string;
}

export interface CardHeader {
  title?: string;
  titleXs?: string;
  subtitle?: string;
  /** Centres the title and leaves out the subtitle. */
  textCenter?: boolean;
}

export interface CardContent {
  label?: string;
  /** Only the history card shows it. */
  primaryValue?: string;
  primaryValueXs?: string;
  secondaryValue?: string;
  /** Emphasises the value. */
  focusXs?: boolean;
  showLabelXs?: boolean;
}

export interface CardFooter {
  /** A CSS colour on which white is readable. */
  footerColor?: string;
  warningIndicator?: string;
  defaultIndicator?: string;
  additionalIndicator?: string;
  primaryIndicator?: string;
  /** Not shown, like the next two. */
  secondaryIndicator?: string;
  primaryIndicatorXs?: string;
  defaultIndicatorXs?: string;
  actionLabel?: string;
  actionIcon?: string;
  /** A filled button instead of an outlined one. */
  actionRaised?: boolean;
  /** An outside URL with `redirect`, otherwise a route of the app. */
  navigationUrl?: string;
  /** "_self" by default. */
  navigationUrlTarget?: string;
  redirect?: boolean;
  /** Left in the session storage for the page that the link action opens. */
  redirectStorage?: string;
  autoSubmitFormNavigation?: boolean;
  noFooterIcon?: boolean;
}

export interface CardLink {
  url: string;
  target: string;
}

export const outsideLinkOf = (footer?: CardFooter): CardLink | undefined =>
  footer?.redirect && footer.navigationUrl
    ? { url: footer.navigationUrl, target: footer.navigationUrlTarget ?? '_self' }
    : undefined;
