/*
 * Shows the fund composition once it has loaded, and passes the alert events of its container on
 * to the alert form, the alert facade or the page stack. A visit runs `loadComposition`, which
 * first starts a load in one of the two facades and then listens to the composition that the fund
 * facade publishes. The load calls return nothing that is used here: data and failure both arrive
 * through the facade's streams.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { FeatureCode } from '@core/models/feature-code';
import { PageStack } from '@core/navigation/page-stack';
import { FundAlertRoute } from '@core/navigation/routes/fund-alert-route';
import { loadOnVisit } from '@core/page/load-on-visit';
import type { AlertNotifications } from '@design-system/alerts/alert';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { filter, Observable, takeUntil, tap } from 'rxjs';
import { FundAlertFacade } from '../alerts/data/fund-alert-facade';
import { injectFundAlertNotice } from '../alerts/data/fund-alert-notice';
import { FundAlertOpener } from '../alerts/data/fund-alert-opener';
import type { FundAlertData } from '../alerts/models/fund-alert';
import { FundSynthesisMobileContainer } from '../components/fund-synthesis-mobile-container';
import { FundSynthesisUsefulLink } from '../components/fund-synthesis-useful-link';
import { FundFacade } from '../data/fund-facade';
import type { FundSynthesisDetailData } from '../models/fund-synthesis';

/** The funds tab: the funds of the employee's plans, the alerts on them, and the information document. */
@Component({
  selector: 'app-fund-page',
  imports: [FundSynthesisMobileContainer, FundSynthesisUsefulLink, LoadState, PageLayout],
  template: `
    <app-page-layout [fullWidth]="true" [messagesFeatureCode]="featureCode">
      <app-load-state
        [class]="composition.status() === 'ready' ? '' : 'page-column pt-4'"
        [load]="composition"
      >
        @if (composition.value(); as detail) {
          <app-fund-synthesis-mobile-container
            [detail]="detail"
            [fundAlertNotifications]="notifications()"
            (createOrUpdateAlert)="alertForm.open($event)"
            (manageAlert)="manageAlert($event)"
            (goToFundAlertHelp)="goToFundAlertHelp()"
          />
        }
      </app-load-state>
      <app-fund-synthesis-useful-link class="page-column mt-7 pb-4" />
    </app-page-layout>
  `,
})
export class FundPage {
  private readonly funds = inject(FundFacade);
  private readonly alerts = inject(FundAlertFacade);
  private readonly pages = inject(PageStack);
  private readonly notices = inject(PageNotificationHelper);
  private readonly frame = viewChild.required(PageLayout);
  /**
   * Has to stay below `frame`: field initialisers run in order, and above it `this.frame` would
   * still be undefined.
   */
  private readonly notice = injectFundAlertNotice(this.frame);

  protected readonly alertForm = inject(FundAlertOpener);
  protected readonly featureCode = FeatureCode.LISTE_FONDS_PROPOSES;
  protected readonly composition = loadOnVisit(() => this.loadComposition());
  /**
   * Stays undefined while there is no notice, so the container does not receive an object with
   * empty messages.
   */
  protected readonly notifications = computed((): AlertNotifications | undefined => {
    const alertMessages = this.notice();
    return alertMessages && { alertMessages };
  });

  protected manageAlert(alert: FundAlertData): void {
    // The route carries no alert, so the facade must be given it before the move.
    this.alerts.manageAlert(alert);
    void this.pages.forward(FundAlertRoute.UPDATE_ALERT);
  }

  protected goToFundAlertHelp(): void {
    void this.pages.forward(FundAlertRoute.HELP_ALERT);
  }

  /** Every visit reads the alerts; the funds only at first, after a failure and after an alert has changed. */
  private loadComposition(): Observable<FundSynthesisDetailData> {
    if (this.funds.getFundAlertStateSnapshot().reloadSynthesis) {
      // The flag is lowered before the load starts. Lowered afterwards, it could wipe out a new
      // request to reload that was raised in the meantime.
      this.funds.setReloadSynthesis(false);
      this.funds.loadInitialData();
    } else {
      this.alerts.loadInitialData();
    }
    // The notice is a side effect of the stream that ends the load, so it appears only while
    // `takeUntil` below is subscribed. The filter lets the initial or reset false values pass
    // without ending anything.
    const unavailable$ = this.funds.initPageUnavailable$.pipe(
      filter(Boolean),
      tap(() => this.notices.pageUnavailable()),
    );
    // `takeUntil` subscribes to its notifier before the source. If the page is already known to be
    // unavailable, the stream completes without giving a composition.
    return this.funds.fundSynthesisComposition$.pipe(
      // Empty until the products have arrived.
      filter(({ composition }) => composition.size > 0),
      takeUntil(unavailable$),
    );
  }
}
