/*
 * Gathers pending operations from profit sharing, employer contributions, the CET and, on request,
 * the history into one carousel. Facades supply the data as signals, and builders turn it into
 * cards whenever a source changes. Sources that failed are reported by a retry alert, which can
 * stand beside the cards of those that answered. A pressed card is routed by its type: this
 * component navigates for three types itself and hands the id of an allocation to its parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import type { PageLoad } from '@core/page/load-on-visit';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { TransactionHistoryFacade } from '@features/history/public';
import { BoFacade } from '@features/profit-sharing/public';
import { CetFacade } from '@features/time-savings/public';
import { CardType, type DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { CardCetViewModel } from '../builders/card-cet-view-model';
import { CardOperationHistoryViewmodel } from '../builders/card-operation-history-viewmodel';
import { CardPaymentFactory } from '../builders/card-payment-factory';
import { countOperations, OperationsCarousel } from '../components/operations-carousel';
import { DashboardFacade } from '../dashboard/data/dashboard-facade';

/** The operations that wait for the employee; hidden without any. Its page starts the loads. */
@Component({
  selector: 'app-operations-cards-component',
  imports: [OperationsCarousel, RetryAlert],
  host: { '[class.block]': '!isHidden()', '[hidden]': 'isHidden()' },
  template: `
    @if (hasOperations()) {
      <app-operations-carousel [cards]="cards()" (cardClick)="onCardClick($event)" />
    }
    @if (hasFailed()) {
      <app-retry-alert class="not-first:mt-3" text="component.operations-cards.failed" (retry)="reload()" />
    }
  `,
})
export class OperationsCardsComponent {
  /** Of the profit-sharing allocations, which the page shows elsewhere too. */
  readonly allocationsLoad = input.required<PageLoad<unknown>>();
  /** Adds the card that leads to the history's operations in progress. */
  readonly showSeeMoreCard = input(false);
  /** The `profitSharingId` of the allocation whose card was pressed. */
  readonly goToProfitSharing = output<string>();

  private readonly cetCard = inject(CardCetViewModel);
  private readonly cetFacade = inject(CetFacade);
  private readonly dashboard = inject(DashboardFacade);
  private readonly history = inject(TransactionHistoryFacade);
  private readonly historyCard = inject(CardOperationHistoryViewmodel);
  private readonly pages = inject(PageStack);
  private readonly paymentCard = inject(CardPaymentFactory);

  /**
   * `requireSync` makes `toSignal` throw if the stream has no value at subscription. In return the
   * signal is never undefined, and `cards` can spread it directly.
   */
  private readonly boCards = toSignal(inject(BoFacade).getBoCards$, { requireSync: true });
  private readonly origins = toSignal(this.dashboard.employerContributionOrigins$, {
    requireSync: true,
  });
  /**
   * Has no `requireSync`, so it is undefined until the first value, and the card builder has to
   * accept that.
   */
  private readonly interrogation = toSignal(this.cetFacade.cetInterrogation$);
  private readonly transactions = toSignal(this.history.transactions$, { requireSync: true });
  /**
   * The order here is the order in the carousel. Each part is an array, so a source without cards
   * adds nothing.
   */
  protected readonly cards = computed(() => [
    ...this.boCards(),
    ...this.paymentCard.buildPaymentCard(this.origins()),
    ...this.cetCard.buildCardCet(this.interrogation(), false),
    ...this.buildShowMoreCard(),
  ]);
  /**
   * Uses the carousel's own count rather than the length of the list, so that both agree on what
   * is an operation.
   */
  protected readonly hasOperations = computed(() => countOperations(this.cards()) > 0);
  private readonly hasFailedOrigins = toSignal(this.dashboard.hasFailedOrigins$, { requireSync: true });
  /**
   * May still be undefined, which is why `hasFailed` turns it into a boolean.
   */
  private readonly hasFailedInterrogation = toSignal(this.cetFacade.hasFailedInterrogation$);
  /** Without one of its sources, the count would pass for complete. */
  protected readonly hasFailed = computed(
    () =>
      this.allocationsLoad().status() === 'failed' ||
      !!this.hasFailedInterrogation() ||
      (this.hasFailedOrigins() && this.paymentCard.isAuthorized()),
  );
  /**
   * A failure keeps the component visible even without operations, since the retry alert would
   * otherwise be hidden along with it.
   */
  protected readonly isHidden = computed(() => !this.hasOperations() && !this.hasFailed());

  /**
   * Repeats only what failed: if the allocations failed and the other two sources answered, just
   * the allocations are loaded again. The checks are independent, so several failures are retried
   * with one press.
   */
  protected reload(): void {
    if (this.allocationsLoad().status() === 'failed') void this.allocationsLoad().reload();
    if (this.hasFailedOrigins()) this.dashboard.loadEmployerContributionOrigins();
    if (this.hasFailedInterrogation()) this.cetFacade.initOpenInterrogation();
  }

  /**
   * The three types with a page of their own are tested first. What remains is taken for an
   * allocation and passed on by its id; a card without an id does nothing.
   */
  protected onCardClick({ type, id }: DashboardCard): void {
    if (type === CardType.OPERATION_HISTORY) this.navigateToTransactionHistory();
    else if (type === CardType.CET) this.navigateToCet();
    else if (type === CardType.PAYMENT) this.navigateToInvestment();
    else if (id) this.goToProfitSharing.emit(id);
  }

  /**
   * Gives an array of one or none, ready to be spread. With four transactions of which one is
   * finished, the card is built from the other three, provided that `showSeeMoreCard` is set.
   */
  private buildShowMoreCard(): DashboardCard[] {
    const unfinished = this.transactions().filter(({ finished }) => !finished);
    return this.showSeeMoreCard() && unfinished.length ? [this.historyCard.buildCard(unfinished)] : [];
  }

  /**
   * The target comes from `startReply`, as for the CET tile in the operations menu.
   */
  private navigateToCet(): void {
    void this.pages.forward(this.cetFacade.startReply());
  }

  private navigateToInvestment(): void {
    void this.pages.forward(InvestmentsRoute.HOME_FULL);
  }

  /**
   * The request for unfinished operations is made before the move, so that it is already in place
   * when the history page opens.
   */
  private navigateToTransactionHistory(): void {
    this.history.showUnfinishedOnce();
    void this.pages.forward(OperationHistoryRoute.OPERATION_HISTORY);
  }
}
