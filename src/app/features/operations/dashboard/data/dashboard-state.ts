/*
 * Describes what the dashboard's store holds and the values it starts from. The object of card
 * flags serves as both type and value, so a flag added to it extends the state, its initial value
 * and the list of sources that the store waits for. The raw answers are kept beside the cards made
 * from them, which lets the cards be assembled again when a single source changes.
 */
import type { AvailabilityResponse, PendingPayment, SupervisoryBoardElection } from '@core/models/dashboard';
import type { AdditionalProduct } from '@core/models/distribution';
import type { ProfileWarning } from '@core/models/employee';
import type { EmployerContributionOrigin } from '@core/models/employer-contribution';
import type { NewsVm } from '@features/content/public';
import type { ProfitSharingVM } from '@features/profit-sharing/public';
import type { CetInterrogation } from '@features/time-savings/public';
import type { DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import type {
  AdditionalProductCard,
  DashboardDonutOverview,
  ProfileCard,
  TeasingCard,
} from '../models/dashboard-cards';

/** One flag for each source that the cards wait for. */
export const NO_CARD_SOURCE_DONE = {
  initCardsBoDone: false,
  initCardsPaymentDone: false,
  initCardsCetDone: false,
  initElectionCardDone: false,
  initCardsBrDone: false,
  initBiaCardsDone: false,
  initOperationHistoryCard: false,
};
export type CardSourceFlag = keyof typeof NO_CARD_SOURCE_DONE;

export interface DashboardState extends Record<CardSourceFlag, boolean> {
  profitSharings: readonly ProfitSharingVM[];
  employerContributionOrigins: readonly EmployerContributionOrigin[];
  hasFailedOrigins: boolean;
  /**
   * Undefined before the load and also after a failed one; `initCardsCetDone` tells the two apart.
   */
  cetInterrogation?: CetInterrogation;
  supervisoryBoardElections: readonly SupervisoryBoardElection[];
  availabilityResponses: readonly AvailabilityResponse[];
  biaCards: readonly DashboardCard[];
  /**
   * Undefined when no transaction is unfinished.
   */
  operationHistoryCard?: DashboardCard;
  cards: readonly DashboardCard[];
  /**
   * Set together with `cards`, so an empty list with this flag true means nothing to show, while
   * false means that sources are still awaited.
   */
  initCardDone: boolean;

  payments: readonly PendingPayment[];
  initPaymentsDone: boolean;
  profileWarnings: readonly ProfileWarning[];
  initProfileWarningsDone: boolean;
  profileCards: readonly ProfileCard[];
  /**
   * Holds the matching warning itself rather than a boolean; undefined means that no warning has
   * that reason.
   */
  showRescueEMailDialog?: ProfileWarning;
  showInvalidEMailDialog?: ProfileWarning;
  showInvestmentProvideInformation?: ProfileWarning;

  additionalProductCards: readonly AdditionalProductCard[];
  aggregatedProducts: readonly AdditionalProduct[];
  hasPartnerAggregatorCard: boolean;
  hasDonlumo: boolean;

  newsCards: readonly NewsVm[];
  showNews: boolean;
  teasingCards: readonly TeasingCard[];
  dashboardDonut?: DashboardDonutOverview;
}

export const INITIAL_DASHBOARD_STATE: DashboardState = {
  ...NO_CARD_SOURCE_DONE,
  profitSharings: [],
  employerContributionOrigins: [],
  hasFailedOrigins: false,
  supervisoryBoardElections: [],
  availabilityResponses: [],
  biaCards: [],
  cards: [],
  initCardDone: false,
  payments: [],
  initPaymentsDone: false,
  profileWarnings: [],
  initProfileWarningsDone: false,
  profileCards: [],
  additionalProductCards: [],
  aggregatedProducts: [],
  hasPartnerAggregatorCard: false,
  hasDonlumo: false,
  newsCards: [],
  showNews: false,
  teasingCards: [],
};
