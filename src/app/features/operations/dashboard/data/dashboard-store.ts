/*
 * Collects the answers of several services in one state and turns them into display cards. Seven
 * sources feed the main cards: each stores its data and its flag through `completeSource`, which
 * assembles the list when the last flag is set and again at every later answer. Profile cards
 * follow the same idea on a smaller scale, with payments and warnings as their two sources.
 * Additional products, teasers and news wait for nothing and go straight into the state. The CET
 * answer is followed from construction on, while the other loads start when their methods are
 * called.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, EMPTY, map, merge, Observable, of, switchMap } from 'rxjs';
import { ContributionService } from '@core/api/services/contribution-service';
import { EmployeeService } from '@core/api/services/employee-service';
import { SavingService } from '@core/api/services/saving-service';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import { AdditionalProductId, AdviceStatus } from '@core/models/aggregation-values';
import type { ItemsList } from '@core/models/common';
import type { EmployerContributionOrigin } from '@core/models/employer-contribution';
import type { ProfileWarningReason } from '@core/models/profile-values';
import type { TransactionRecord } from '@core/models/transaction';
import { ObservableStore } from '@core/store/observable-store';
import { DistributionStore } from '@features/additional-products/public';
import { NewsViewModel } from '@features/content/public';
import { CardBoViewModel, ProfitSharingTransactionFacade } from '@features/profit-sharing/public';
import { CetFacade } from '@features/time-savings/public';
import type { DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { CardCetViewModel } from '../../builders/card-cet-view-model';
import { CardOperationHistoryViewmodel } from '../../builders/card-operation-history-viewmodel';
import { CardPaymentFactory } from '../../builders/card-payment-factory';
import { AdditionalProductViewModel } from '../builders/additional-product-view-model';
import { CardBrViewModel } from '../builders/card-br-view-model';
import { ElectionsCardViewmodel } from '../builders/elections-card-viewmodel';
import { PaymentInstanceCardViewModel } from '../builders/payment-instance-card-view-model';
import { ProfileWarningViewModel } from '../builders/profile-warning-view-model';
import { TeasingViewModel } from '../builders/teasing-view-model';
import {
  type CardSourceFlag,
  type DashboardState,
  INITIAL_DASHBOARD_STATE,
  NO_CARD_SOURCE_DONE,
} from './dashboard-state';

const { AGGREGATION, BRQAGGREGATION, DONLUMO } = AdditionalProductId;
/**
 * Taken from the keys of the flag object, so a flag added there is waited for here too. Such a
 * flag needs a source that sets it, or the cards are never assembled.
 */
const CARD_SOURCES = Object.keys(NO_CARD_SOURCE_DONE) as CardSourceFlag[];

/** `onFailure` stands in for a failed answer; by default an empty list, so that no card waits for it. */
const itemsOf = <T>(
  request: Observable<Partial<ItemsList<T>> | null>,
  onFailure: Observable<readonly T[]> = of([]),
): Observable<readonly T[]> =>
  request.pipe(
    map((answer) => answer?.items ?? []),
    catchError(() => onFailure),
  );

/** Loads the dashboard's sources and assembles their cards once all have answered. */
@Injectable({ providedIn: 'root' })
export class DashboardStore extends ObservableStore<DashboardState> {
  private readonly allocations = inject(ProfitSharingTransactionFacade);
  private readonly cetFacade = inject(CetFacade);
  private readonly cms = inject(ContributionService);
  private readonly distribution = inject(DistributionStore);
  private readonly employees = inject(EmployeeService);
  private readonly savings = inject(SavingService);
  private readonly transactions = inject(TransactionService);
  private readonly user = inject(UserProvider);

  private readonly allocationCards = inject(CardBoViewModel);
  private readonly availabilityCards = inject(CardBrViewModel);
  private readonly cetCard = inject(CardCetViewModel);
  private readonly contributionCard = inject(CardPaymentFactory);
  private readonly electionsCard = inject(ElectionsCardViewmodel);
  private readonly historyCard = inject(CardOperationHistoryViewmodel);
  private readonly paymentCard = inject(PaymentInstanceCardViewModel);
  private readonly warningCards = inject(ProfileWarningViewModel);

  /**
   * The subscription is made here, before `initCetInterrogation` can be called, so that this store
   * is listening when the answer comes. After a finished load it keeps following the
   * interrogation, so a later change of it assembles the cards again. A failure counts as an
   * answer with undefined; without that, one failed load would hold back the cards of the six
   * other sources.
   */
  constructor() {
    super(INITIAL_DASHBOARD_STATE);
    const { initInterrogationDone$, initInterrogationFailed$, cetInterrogation$ } = this.cetFacade;
    merge(
      initInterrogationDone$.pipe(switchMap(() => cetInterrogation$)),
      initInterrogationFailed$.pipe(map(() => undefined)),
    ).subscribe((cetInterrogation) => this.completeSource({ cetInterrogation, initCardsCetDone: true }));
  }

  /**
   * Only starts the load; the result arrives through the subscription made in the constructor.
   */
  initCetInterrogation(): void {
    this.cetFacade.initOpenInterrogation();
  }

  /**
   * All four fields are derived from one answer and patched together, so they agree with each
   * other. A failure emits nothing and leaves them as they were. A BRQAGGREGATION product that is
   * already past NOT_STARTED stays in `aggregatedProducts` but does not set
   * `hasPartnerAggregatorCard`.
   */
  getAdditionalProduct(): void {
    this.distribution
      .loadAdditionalProducts()
      .pipe(catchError(() => EMPTY))
      .subscribe((products) =>
        this.patchState({
          aggregatedProducts: products.filter(({ id }) => id === BRQAGGREGATION || id === AGGREGATION),
          hasPartnerAggregatorCard: products.some(
            ({ id, status }) => id === BRQAGGREGATION && status === AdviceStatus.NOT_STARTED,
          ),
          hasDonlumo: products.some(({ id }) => id === DONLUMO),
          additionalProductCards: AdditionalProductViewModel.buildAdditionalProductCards(products),
        }),
      );
  }

  /**
   * A failed request counts as an empty list, so the flag is set either way and the warnings can
   * still be shown.
   */
  loadPayments(): void {
    itemsOf(this.transactions.getPayments(this.employeeId)).subscribe((payments) => {
      this.patchState({ payments, initPaymentsDone: true });
      this.buildProfileCards();
    });
  }

  /**
   * Works as the counterpart of `loadPayments`: whichever of the two answers last builds the
   * profile cards.
   */
  getProfileWarning(): void {
    itemsOf(this.employees.getProfileWarnings(this.employeeId)).subscribe((profileWarnings) => {
      const find = (wanted: ProfileWarningReason) => profileWarnings.find(({ reason }) => reason === wanted);
      this.patchState({ profileWarnings, initProfileWarningsDone: true });
      this.buildProfileCards();
      // Patched after the profile cards, in a step of its own. For each reason the first matching
      // warning is taken, and a reason that is absent gives undefined.
      this.patchState({
        showRescueEMailDialog: find('NO_RESCUE_EMAIL'),
        showInvalidEMailDialog: find('INVALID_RESCUE_MAIL'),
        showInvestmentProvideInformation: find('KYC'),
      });
    });
  }

  /**
   * An empty or failed answer still completes the source, with no elections to make cards of.
   */
  getSupervisoryBoardElections(): void {
    itemsOf(this.savings.getSupervisoryBoardElections(this.employeeId)).subscribe(
      (supervisoryBoardElections) =>
        this.completeSource({ supervisoryBoardElections, initElectionCardDone: true }),
    );
  }

  getAvailabilityResponse(): void {
    itemsOf(this.transactions.getAvailabilityResponse(this.employeeId)).subscribe((availabilityResponses) =>
      this.completeSource({ availabilityResponses, initCardsBrDone: true }),
    );
  }

  getProfitSharing(): void {
    this.allocations
      .getProfitSharings()
      .subscribe((profitSharings) => this.completeSource({ profitSharings, initCardsBoDone: true }));
  }

  /**
   * Unlike the card sources, a failure emits nothing here, so teasers that are already shown stay.
   * An answer without items is not a failure and does replace them.
   */
  getTeasing(featureCode: string): void {
    itemsOf(this.cms.getTeasing(this.employeeId, featureCode), EMPTY).subscribe((teasers) =>
      this.patchState({ teasingCards: TeasingViewModel.buildTeasing(teasers) }),
    );
  }

  /**
   * `showNews` is set with the cards from the same answer: two news items give true, an empty
   * answer false. After a failure both keep their values.
   */
  getNews(featureCode: string): void {
    itemsOf(this.cms.getNews(this.employeeId, featureCode), EMPTY).subscribe((news) =>
      this.patchState({ newsCards: NewsViewModel.buildNews(news), showNews: news.length > 0 }),
    );
  }

  /**
   * The caller loads the origins; passing an empty list is still needed to report that this source
   * has answered.
   */
  buildEmployerContributionOriginsCard(
    employerContributionOrigins: readonly EmployerContributionOrigin[],
  ): void {
    this.completeSource({ employerContributionOrigins, initCardsPaymentDone: true });
  }

  manageBiaCards(biaCards: readonly DashboardCard[]): void {
    this.completeSource({ biaCards, initBiaCardsDone: true });
  }

  /**
   * Finished transactions are left out: of three records with one finished, the card is built from
   * two. With none unfinished there is no card, but the flag is set all the same, since the other
   * cards wait for it.
   */
  manageTransactionHistory(transactions: readonly TransactionRecord[]): void {
    const unfinished = transactions.filter(({ finished }) => !finished);
    this.completeSource({
      operationHistoryCard: unfinished.length ? this.historyCard.buildCard(unfinished) : undefined,
      initOperationHistoryCard: true,
    });
  }

  /** They stay until the cards are assembled again. */
  addCards(cards: readonly DashboardCard[]): void {
    this.patchState({ cards: [...this.state.cards, ...cards] });
  }

  private get employeeId(): string {
    return this.user.requireEmployeeId();
  }

  /**
   * The changes must be patched before the check, which reads the flags back from the state.
   * Nothing in this class sets a flag back to false, so once all seven are true each further call
   * assembles the cards anew.
   */
  private completeSource(changes: Partial<DashboardState>): void {
    this.patchState(changes);
    if (CARD_SOURCES.every((flag) => this.state[flag])) this.buildCards();
  }

  /**
   * Builds the whole list from the state, not from the answer that triggered it, so the order of
   * the cards does not depend on the order in which the sources answered. The list replaces the
   * former one, including what `addCards` had appended.
   */
  private buildCards(): void {
    const { supervisoryBoardElections, availabilityResponses, biaCards, operationHistoryCard } = this.state;
    const cards = [
      ...this.allocationCards.buildCardBo(this.state.profitSharings),
      ...this.contributionCard.buildPaymentCard(this.state.employerContributionOrigins),
      ...this.electionsCard.buildSupervisoryBoardElectionsCard(supervisoryBoardElections),
      ...this.cetCard.buildCardCet(this.state.cetInterrogation),
      ...this.availabilityCards.buildCardBr(availabilityResponses, 1),
      ...biaCards,
      ...(operationHistoryCard ? [operationHistoryCard] : []),
    ];
    this.patchState({ cards, initCardDone: true });
  }

  /**
   * Called after each of the two answers; the first call returns early because the other flag is
   * still false. The payment card, if there is one, comes ahead of the warnings: one payment card
   * and two warning cards give a list of three with the payment first.
   */
  private buildProfileCards(): void {
    const { payments, profileWarnings, initPaymentsDone, initProfileWarningsDone } = this.state;
    if (!initPaymentsDone || !initProfileWarningsDone) return;
    const payment = this.paymentCard.buildPaymentInstanceCard(payments);
    const warnings = this.warningCards.buildProfileWarnings(profileWarnings);
    this.patchState({ profileCards: payment ? [payment, ...warnings] : warnings });
  }
}
