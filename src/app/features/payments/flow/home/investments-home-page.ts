/*
 * Opens a payment: it loads the catalogue, moves to a control page when the state is blocked, and
 * otherwise offers the methods and opens the page that fits the chosen one. Tiles push their
 * method into a subject, so finding the route, storing the method and moving on form one chain.
 * The methods are drawn only once the facade reports that its initial page is done.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, filter, map, Observable, of, Subject, switchMap, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { AppEnvironment } from '@core/config/app-environment';
import { GoToWebsiteService } from '@core/device/go-to-website-service';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { ControlsRoute } from '@core/navigation/routes/controls-route';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { EventBus } from '@core/events/event-bus';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { waitVisibly } from '@core/page/wait-visibly';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { ControlsFacade } from '@features/controls/public';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { InvestmentMethod } from '../../models/investment-method';
import { InvestmentMethodComponent } from './investment-method-component';

/** Each creation of this page starts a new payment; coming back to it only reloads the catalogue. */
@Component({
  selector: 'app-investments-home-page',
  imports: [InvestmentMethodComponent, LoadState, PageLayout],
  template: `
    <app-page-layout>
      <app-load-state [load]="catalogue">
        @if (initPageDone()) {
          <app-investment-method
            (goToNextStep)="choices.next($event)"
            (goToTaxSavingSimulator)="goToTaxSavingSimulator()"
          />
        }
      </app-load-state>
    </app-page-layout>
  `,
})
export class InvestmentsHomePage {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(InvestmentFacade);
  private readonly controls = inject(ControlsFacade);
  private readonly pages = inject(PageStack);
  private readonly notices = inject(PageNotificationHelper);
  private readonly requests = inject(Requests);
  private readonly website = inject(GoToWebsiteService);

  protected readonly choices = new Subject<InvestmentMethod>();
  protected readonly initPageDone = toSignal(this.facade.initPageDone$);
  /**
   * A failed load is reported and then replaced by null, so that the stream lives on to the checks
   * below. leaveIfClosed reads the facade's state and not the emitted value, which is why null
   * does no harm there. The filter comes last: the checks run even when initPageDone is still
   * false and nothing is emitted.
   */
  protected readonly catalogue = loadOnVisit(() =>
    this.facade.loadVoluntaryProductInvestmentOptions().pipe(
      reportBugs,
      // The state says what a failure means.
      catchError(() => of(null)),
      this.pages.afterMove(),
      tap(() => this.leaveIfClosed()),
      filter(() => !!this.initPageDone()),
    ),
  );

  constructor() {
    this.facade.loadInitialData();
    inject(InvestmentMessageFacade).initMessages();
    // The payment starts with the move: a second tile pressed meanwhile would change the method of the page that opens.
    const start = (method: InvestmentMethod) =>
      this.getNextRoute(method).pipe(tap(() => this.facade.updateInvestmentMethod(method)));
    // switchMap drops a lookup that is still running when another method arrives, so the stored
    // method and the opened route both belong to the latest choice.
    onEachVisit(() => this.choices.pipe(switchMap(start))).subscribe(
      (route) => void this.pages.forward(route),
    );
  }

  protected goToTaxSavingSimulator(): void {
    this.website.openWebpage(AppEnvironment.config.links.taxSavingSimulator);
  }

  /**
   * Only a recurring method needs a request; the others are answered at once. For example,
   * ONE_TIME with REBLOCKING gives ReblockingRoute.ISSUING_FULL, and ONE_TIME with BANK_CARD gives
   * PRODUCT_CHOICE_FULL.
   */
  private getNextRoute({ type, mean }: InvestmentMethod): Observable<string> {
    if (type !== 'RECURRING')
      return of(
        mean === 'REBLOCKING' ? ReblockingRoute.ISSUING_FULL : VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL,
      );
    // An error leaving this stream would also end the chain that listens to the tiles, so the
    // failure is dealt with on this inner stream and not after the switchMap.
    return this.facade.hasRecurringInvestment().pipe(
      map((hasOne) =>
        hasOne ? InvestmentsRoute.RECURRING_FULL : VoluntaryPaymentRoute.PERIODICITY_CHOICE_FULL,
      ),
      waitVisibly(this.bus),
      this.requests.reportFailure('notice'),
      this.pages.afterMove(),
    );
  }

  /**
   * Runs after each load, failed ones included, and gives the controls both flags before any move,
   * so that they are set when a control page opens.
   */
  private leaveIfClosed(): void {
    const { blockedForWealth, blockedForKYC, initPageUnavailable } = this.facade.getStateSnapshot();
    this.controls.setControlsFromVoluntaryProductInvestmentOptions(
      blockedForWealth,
      blockedForKYC,
      InvestmentsRoute.HOME_FULL,
    );
    // At most one of these happens. When both flags are set the wealth page comes first, and the
    // notice of an unavailable page is given only when neither control blocks.
    if (blockedForWealth) void this.pages.forward(ControlsRoute.WEALTH_INFORMATION_INVESTMENT);
    else if (blockedForKYC) void this.pages.forward(ControlsRoute.IDENTITY_VERIFICATION_INVESTMENT);
    else if (initPageUnavailable) this.notices.pageUnavailable();
  }
}
