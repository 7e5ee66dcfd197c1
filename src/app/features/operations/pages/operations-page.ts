/*
 * Shows the operations that await the employee above a menu of tiles. The tiles come from
 * constants, and `menuItems` adds to them what the signals know: counts for transfers and history,
 * visibility for redemption and CET, and a waiting icon. Most of these signals are fed by loads
 * tied to the visits of the page. A tap goes through `navigate`, which sends the history through a
 * stream of its own because its data is checked before the page opens. A pressed allocation card
 * comes back from the child component and is opened by the reply opener.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  catchError,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  finalize,
  map,
  merge,
  Observable,
  Subject,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { BoTraceBuilder, BoTraceCode } from '@core/analytics/catalogue/profit-sharing-traces';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { reportBugs } from '@core/api/report-bugs';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { IsAuthorized } from '@design-system/directives/is-authorized';
import { Texts } from '@design-system/formatters/texts';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { PageLayout } from '@design-system/page/page-layout';
import { TransactionHistoryFacade } from '@features/history/public';
import { BoFacade, BoNavigationHelper, injectReplyOpener } from '@features/profit-sharing/public';
import { CetFacade } from '@features/time-savings/public';
import { TransferableProductsFacade, TransferableProductsFeatureCodes } from '@features/transfers/public';
import { DashboardFacade } from '../dashboard/data/dashboard-facade';
import {
  CET_CARD,
  CONSOLIDATION_CARD,
  DEPOSIT_CARD,
  HISTORY_CARD,
  type MenuCard,
  REDEMPTION_CARD,
  TRANSFER_CARD,
} from '../models/menu-cards';
import { OperationsCardsComponent } from '../public-ui/operations-cards-component';

/** The root of the operations tab: the way to every operation and to the history. */
@Component({
  selector: 'app-operations-page',
  imports: [IsAuthorized, NavigationCard, OperationsCardsComponent, PageLayout, TraceLog],
  template: `
    <app-page-layout>
      <app-operations-cards-component
        class="mb-7"
        [allocationsLoad]="allocationsLoad"
        (goToProfitSharing)="navigateToBOResponse($event)"
      />
      <ul class="m-0 grid list-none grid-cols-1 gap-3 p-0">
        @for (card of menuItems(); track card.link) {
          @if (card.isDisplayed) {
            <li *appIsAuthorized="card.manualAuthorizationCheck ? null : card.featureCodes">
              <app-navigation-card
                [card]="card"
                [appTraceLog]="card.logFeatureCodes"
                (navClick)="navigate(card.link)"
              />
            </li>
          }
        }
      </ul>
    </app-page-layout>
  `,
})
export class OperationsPage {
  private readonly allocations = inject(BoFacade);
  private readonly boNavigationHelper = inject(BoNavigationHelper);
  private readonly bus = inject(EventBus);
  private readonly cetFacade = inject(CetFacade);
  private readonly dashboard = inject(DashboardFacade);
  private readonly history = inject(TransactionHistoryFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly transferableProductsFacade = inject(TransferableProductsFacade);
  private readonly texts = inject(Texts);
  private readonly user = inject(UserProvider);

  /**
   * Taps pass through a subject so that `exhaustMap` can drop those that come while an opening is
   * still running.
   */
  private readonly historyTaps = new Subject<void>();
  private readonly isOpeningHistory = signal(false);
  /**
   * Undefined until a visit has delivered a count, which leaves the tile without a suffix.
   */
  private readonly profitSharingCount = toSignal(onEachVisit(() => this.countProfitSharings()));
  private readonly transferCount = toSignal(onEachVisit(() => this.countTransfers()));

  /** Shown under an opposition too: the redemption's own page explains it. */
  private readonly redemptionMenuCard = toSignal(
    this.user.authorizations$.pipe(
      map((): MenuCard => ({
        ...REDEMPTION_CARD,
        isDisplayed: this.user.isAuthorizedOrInOppositionForAnyOf(REDEMPTION_CARD.featureCodes),
      })),
    ),
    { requireSync: true },
  );

  /**
   * Starts from the constant, whose `isDisplayed` is true, so the tile is visible until the load
   * answers and may then disappear.
   */
  private readonly cetMenuCard = toSignal(
    onEachVisit(() => this.loadCetMenuCard()),
    { initialValue: CET_CARD },
  );

  /**
   * Computed anew whenever one of the signals it reads changes. The tiles are spread into new
   * objects, since the constants are shared. The order of this array is the order on the page, and
   * hidden tiles stay in it: the template leaves them out.
   */
  protected readonly menuItems = computed((): MenuCard[] => [
    DEPOSIT_CARD,
    { ...TRANSFER_CARD, suffix: this.countText(this.transferCount()) },
    this.redemptionMenuCard(),
    this.cetMenuCard(),
    CONSOLIDATION_CARD,
    {
      ...HISTORY_CARD,
      suffix: this.countText(this.profitSharingCount()),
      navIcon: this.isOpeningHistory() ? 'hourglass_empty' : undefined,
    },
  ]);

  /**
   * Handed to the cards component, which reads its status and calls its reload, so both work on
   * the same load.
   */
  protected readonly allocationsLoad = loadOnVisit(() => this.allocations.loadInitialData());
  protected readonly navigateToBOResponse = injectReplyOpener((id) => this.prepareReply(id));

  constructor() {
    onEachVisit(() => this.dashboard.followEmployerContributionOrigins()).subscribe();
    // A failed load is caught inside `openHistory`. If it got through to here, it would end the
    // stream and later taps in this visit would do nothing.
    onEachVisit(() => this.historyTaps.pipe(exhaustMap(() => this.openHistory()))).subscribe();
  }

  /**
   * Two links are special. The history does not navigate at once but starts the check in
   * `openHistory`. The CET tile takes its target from `startReply`, which is called only for that
   * tile; every other link is used as it stands.
   */
  protected navigate(link: string): void {
    if (link === HISTORY_CARD.link) this.historyTaps.next();
    else
      void this.pages.forward(link === CET_CARD.link ? this.cetFacade.startReply() : link, {
        animated: false,
      });
  }

  /**
   * Reports the press at once, and the view only when the preparation has delivered its target, so
   * a preparation that fails leaves an ACTION without a VIEW.
   */
  private prepareReply(profitSharingId: string): Observable<string> {
    const code = BoTraceCode.BO_ACTION_ANWERS_OPERATIONS;
    this.bus.publish(
      'ACTION',
      BoTraceBuilder.createBoCompleteTrace(true, code, { clicLabel: profitSharingId }),
    );
    const navigationLog = { featureCode: MobileLogFeatureCode.MENU_OP_BO };
    return this.boNavigationHelper
      .prepareProfitSharingNavigation(profitSharingId)
      .pipe(tap(() => this.bus.publish('VIEW', { logData: { navigationLog } })));
  }

  /** It listens before it asks: the result of an earlier load holds for this visit. */
  private loadCetMenuCard(): Observable<MenuCard> {
    const { cetFacade } = this;
    // Takes one completion signal and then one value of the interrogation. The tile stays visible
    // only if that value exists, since a finished load may also have found none.
    const loaded$ = cetFacade.initInterrogationDone$.pipe(
      take(1),
      switchMap(() => cetFacade.cetInterrogation$.pipe(take(1))),
      map((interrogation) => ({ ...CET_CARD, isDisplayed: !!interrogation })),
    );
    // A failure hides the tile in the same way as a missing interrogation.
    const failed$ = cetFacade.initInterrogationFailed$.pipe(
      take(1),
      map(() => ({ ...CET_CARD, isDisplayed: false })),
    );
    // `defer` puts off the call until `merge` subscribes; without it the load would start while
    // the streams are still being put together. EMPTY adds no card of its own.
    const request$ = defer(() => {
      cetFacade.initOpenInterrogation();
      return EMPTY;
    });
    // `merge` subscribes in the order of its arguments, so the request has to stay last: an answer
    // given synchronously would otherwise find no listener.
    return merge(loaded$, failed$, request$);
  }

  /** A failure, or a history without any, leaves the count of the last visit. */
  private countProfitSharings(): Observable<number> {
    // Five transactions with two of type PROFIT_SHARINGS give 2. `reportBugs` has to stand before
    // `catchError`, which swallows the error.
    return this.history.getTransactions().pipe(
      map((transactions) => transactions.filter(({ type }) => type === 'PROFIT_SHARINGS').length),
      filter((count) => count > 0),
      reportBugs,
      catchError(() => EMPTY),
    );
  }

  /** A failure costs the count, not the tab. */
  private countTransfers(): Observable<number | undefined> {
    // Without the right, nothing is loaded and the count stays undefined.
    if (!this.user.isAuthorizedForAnyOf(TransferableProductsFeatureCodes)) return EMPTY;
    return this.transferableProductsFacade.transfers$.pipe(
      tap((transfers) => {
        // Only a missing list starts the load. An empty array is truthy, so a loaded list without
        // transfers is not requested again.
        if (!transfers) this.transferableProductsFacade.loadTransfers({ silently: true });
      }),
      map((transfers) => transfers?.length),
    );
  }

  /**
   * Zero and undefined both give no suffix. A count of 1 takes the key ending in
   * `operation-count`, a count of 3 the one ending in `operations-count`.
   */
  private countText(count?: number): string | undefined {
    if (!count) return undefined;
    const key = count > 1 ? 'operations-count' : 'operation-count';
    return this.texts.get(`component.transaction.types.${key}`, { count });
  }

  /** Lasts until the navigation has ended, so that a second tap starts no other. */
  private openHistory(): Observable<unknown> {
    // Set before the request so that the tile shows the hourglass while it waits; `finalize`
    // clears it on success, on failure and when the visit's subscription ends.
    this.isOpeningHistory.set(true);
    return this.history.getTransactions().pipe(
      reportBugs,
      catchError(() => {
        // Tells the user and ends the stream, so no navigation follows.
        this.notices.pageUnavailable();
        return EMPTY;
      }),
      this.pages.afterMove(),
      switchMap(({ length }) => {
        // The history opens only with at least one transaction. An empty one gives a notice
        // instead, and the employee stays on this page.
        if (length) return this.pages.forward(HISTORY_CARD.link, { animated: false });
        // The title's key is the same with `-title` added, so both texts must exist under these
        // names.
        const key = 'error.transaction.transactions-empty';
        this.notices.pageUnavailable(key, `${key}-title`, false, false);
        return EMPTY;
      }),
      finalize(() => this.isOpeningHistory.set(false)),
    );
  }
}
