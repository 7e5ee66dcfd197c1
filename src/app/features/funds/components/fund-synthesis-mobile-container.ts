/*
 * Puts the list of funds and the fund alerts in two tabs, and passes what happens in them up to
 * the page. The funds arrive ready through `detail`, while the alerts are read from the facade and
 * shown through a load state. The component starts no load by itself: it watches the facade's
 * streams, and asks for the data again only through `reload`.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { PageLoad } from '@core/page/load-on-visit';
import type { AlertNotifications } from '@design-system/alerts/alert';
import { LoadState } from '@design-system/feedback/load-state';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { TranslatePipe } from '@ngx-translate/core';
import { FundAlertsDetailContainer } from '../alerts/components/fund-alerts-detail-container';
import { FundAlertFacade } from '../alerts/data/fund-alert-facade';
import type { FundAlertData, FundAlertsDetail } from '../alerts/models/fund-alert';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundSynthesisDetailData } from '../models/fund-synthesis';
import { FundComposition } from './fund-composition';

/** The two tabs of the fund page. */
@Component({
  selector: 'app-fund-synthesis-mobile-container',
  imports: [FundAlertsDetailContainer, FundComposition, LoadState, Tab, Tabs, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-tabs [fitted]="true">
      <app-tab [label]="'component.common.fund-list' | translate">
        <app-fund-composition
          class="page-column pt-4"
          [detail]="detail()"
          [fundAlertNotifications]="fundAlertNotifications()"
          (createOrUpdateAlert)="createOrUpdateAlert.emit($event)"
        />
      </app-tab>
      <app-tab [label]="'component.common.fund-alerts' | translate">
        <app-load-state class="page-column pt-4" [load]="alertsLoad">
          <app-fund-alerts-detail-container
            [detail]="alertsLoad.value()"
            [fundAlertNotifications]="fundAlertNotifications()"
            (manageAlertData)="manageAlert.emit($event)"
            (goToFundAlertHelp)="goToFundAlertHelp.emit()"
          />
        </app-load-state>
      </app-tab>
    </app-tabs>
  `,
})
export class FundSynthesisMobileContainer {
  readonly detail = input.required<FundSynthesisDetailData>();
  /**
   * Goes to both tabs, so the same notifications appear whichever one is open.
   */
  readonly fundAlertNotifications = input<AlertNotifications>();

  readonly createOrUpdateAlert = output<FundByFcp>();
  readonly manageAlert = output<FundAlertData>();
  readonly goToFundAlertHelp = output();

  /**
   * Has to stay above `alertsLoad`: fields are initialised in order, and that one reads the facade
   * at once. With `requireSync`, creating the component throws if the status stream does not emit
   * on subscription. The value has no such demand, and is undefined until the first detail
   * arrives.
   */
  private readonly alerts = inject(FundAlertFacade);
  /** The page loads them at every visit. */
  protected readonly alertsLoad: PageLoad<FundAlertsDetail> = {
    status: toSignal(this.alerts.alertsStatus$, { requireSync: true }),
    value: toSignal(this.alerts.fundAlertsDetail$),
    // The promise is resolved as soon as the loads have been started and does not wait for their
    // answers. Progress and failure have to be read from `status`.
    reload: () => {
      this.alerts.loadInitialData();
      return Promise.resolve();
    },
  };
}
