/*
 * Handles a tap on a history card: it sends a trace, picks a page from the card's type, status and
 * link, and moves the page stack there. Most targets open at once, but a transfer that is not
 * completed first has its demand loaded. The service is shared by the whole app, so a load could
 * outlast the page that began it; the subscription is therefore kept and ended by a later tap on a
 * card with a link or by the start of a navigation. The tapped card is left in the history facade
 * for the page that opens.
 */
import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, type Observable, type Subscription, takeUntil } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { EventBus } from '@core/events/event-bus';
import type { TransactionKind } from '@core/models/transaction-values';
import { PageStack } from '@core/navigation/page-stack';
import { OperationHistoryRoute } from '@core/navigation/routes/operation-history-route';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { RedemptionRoute } from '@core/navigation/routes/redemption-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { waitVisibly } from '@core/page/wait-visibly';
import { ReblockingFacade, TransferableProductsFacade } from '@features/transfers/public';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { DETAIL_ADDRESSES } from '../../detail/detail-page';
import type { TransactionCard } from '../../models/transaction-card';
import { CetTransactionIdHelper } from '../builders/cet-transaction-id-helper';
import { HistoryTraces } from './history-traces';

/**
 * A type without an entry is traced but opens nothing. The keys also tell the facade which types
 * are implemented, so adding an entry here changes both.
 */
const mapRoutes: Readonly<Partial<Record<TransactionKind, string>>> = {
  ...DETAIL_ADDRESSES,
  PROFIT_SHARINGS: OperationHistoryRoute.OPERATION_PROFIT_SHARING_TIMELINE,
  GATEWAYTIME: OperationHistoryRoute.OPERATION_HISTORY_CET,
};

/**
 * These are values of the card's `natureCode`, not of its type: each of them comes under the type
 * TRANSFERS.
 */
const TRANSFER_DEMANDS = ['ARBITRATION', 'REALLOCATION', 'TRANSFER'];

/** Decides where a card of the history leads. */
@Injectable({ providedIn: 'root' })
export class TransactionOpener {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(TransactionHistoryFacade);
  private readonly traces = inject(HistoryTraces);
  private readonly pages = inject(PageStack);
  private readonly notifications = inject(PageNotificationHelper);
  private readonly transfers = inject(TransferableProductsFacade);
  private readonly reblockings = inject(ReblockingFacade);
  /**
   * Router events are narrowed to the start of a navigation, so a wait ends before the next page
   * is shown.
   */
  private readonly pageLeft$ = inject(Router).events.pipe(
    filter((event) => event instanceof NavigationStart),
  );
  /**
   * Holds the latest wait for a demand, so there is one subscription at most to cancel.
   */
  private demandLoad?: Subscription;

  /**
   * Registration happens when the service is first created, which is when a page injects it.
   */
  constructor() {
    this.facade.addImplementedTypes(...(Object.keys(mapRoutes) as TransactionKind[]));
  }

  /**
   * The order matters. A card without a link changes nothing, not even a wait in progress. Any
   * other tap ends that wait and is traced, even if its type has no route and the method stops
   * there.
   */
  manageClickAction(card: TransactionCard): void {
    if (!card.link) return;
    this.demandLoad?.unsubscribe();
    this.traces.sendGoToTimelineTrace(card.type);
    const route = mapRoutes[card.type];
    if (!route) return;

    // Has to be set before the navigation, since the detail reads from it, for example the company
    // name of a payment demand.
    this.facade.selectedTransaction = card;
    if (card.type === 'GATEWAYTIME') this.handleNavigationToTimeSavings(card, route);
    else if (card.type === 'TRANSFERS') this.handleNavigationToTransfers(card, card.link.href, route);
    else this.handleDefaultNavigation(card.link.href, route);
  }

  /**
   * Both parts are encoded so that a slash inside one cannot split the address: id 789 with status
   * CLOSED ends in `/789/CLOSED`.
   */
  private handleNavigationToTimeSavings({ id, status }: TransactionCard, route: string): void {
    const cetId = CetTransactionIdHelper.getCetIdFromGatewayTimeId(id);
    // Without an id the page would show the open interrogation instead of this one.
    if (cetId) this.open(`${route}/${encodeURIComponent(cetId)}/${encodeURIComponent(status)}`);
    else this.notifications.pageUnavailable(undefined, undefined, false);
  }

  /** A demand that is not carried out yet opens in its own flow, where it can be deleted. */
  private handleNavigationToTransfers(
    { natureCode, status }: TransactionCard,
    href: string,
    route: string,
  ): void {
    // Any status other than COMPLETED counts as open. An open transfer whose nature is neither
    // listed nor RELOCKIN still goes to the plain detail page.
    const isOpen = status !== 'COMPLETED';
    if (isOpen && TRANSFER_DEMANDS.includes(natureCode ?? ''))
      this.openOnceLoaded(this.transfers.loadTransfer(href), TransferableProductsRoute.SYNTHESIS_FULL);
    else if (isOpen && natureCode === 'RELOCKIN')
      this.openOnceLoaded(this.reblockings.loadRelockingInvestment(href), ReblockingRoute.SYNTHESIS_FULL);
    else this.open(route);
  }

  /** Another tap, or leaving the page, ends the wait. */
  private openOnceLoaded(demand$: Observable<object | null>, address: string): void {
    // The address is opened only when a demand arrives; a null result shows the try-later notice
    // instead.
    this.demandLoad = demand$
      .pipe(waitVisibly(this.bus), takeUntil(this.pageLeft$))
      .subscribe((demand) => (demand ? this.open(address) : this.notifications.tryLater()));
  }

  /**
   * CURRENT must be tested first, because '/redemptionDemands/CURRENT' also contains
   * 'redemptionDemands/' and would otherwise open the not-receivable page.
   */
  private handleDefaultNavigation(href: string, route: string): void {
    if (href.includes('redemptionDemands/CURRENT')) this.open(RedemptionRoute.REDEMPTION_IN_PROGRESS_DEMAND);
    else if (href.includes('redemptionDemands/')) this.open(RedemptionRoute.REDEMPTION_NOT_RECEIVABLE);
    else this.open(route);
  }

  private open(address: string): void {
    void this.pages.forward(address);
  }
}
