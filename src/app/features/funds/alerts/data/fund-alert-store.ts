import { inject, Injectable } from '@angular/core';
import { catchError, defer, map, Observable, of, Subject } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { FundAlertService } from '@core/api/services/fund-alert-service';
import { UserProvider } from '@core/context/user-provider';
import type { FundAlertPutRequest } from '@core/models/demands';
import type { PageLoadStatus } from '@core/page/load-on-visit';
import { ObservableStore } from '@core/store/observable-store';
import type { Alert } from '@design-system/alerts/alert';
import { latestLoad } from '../../data/latest-load';
import type { FundByFcp } from '../../models/fund-by-fcp';
import type { FundDetailModel } from '../../sheet/models/fund-detail';
import { FundAlertsViewModel } from '../builders/fund-alerts-view-model';
import type { FundAlertOptionVm, FundAlertVm } from '../models/fund-alert';

interface PublishedState {
  /** Both flags describe the load of the options. */
  initPageDone: boolean;
  initPageUnavailable: boolean;
  options: readonly FundAlertOptionVm[];
  fundAlerts: readonly FundAlertVm[];
  /** Of the first load of the alerts; once there is a list, it stays. */
  alertsStatus: PageLoadStatus;
  /** The savings must rebuild their compositions. */
  reloadCompositions: boolean;
}

/** What one screen leaves for the next. It is read from the snapshot; writing it notifies nobody. */
export interface FundAlertHandOver {
  /** The fund page must reload at its next visit. */
  reloadSynthesis: boolean;
  /** The fund that the alert form works on. */
  fundDetailByFcp?: FundByFcp;
  /** The fund that the sheet showed last. */
  lazyFund?: FundDetailModel;
  /** The confirmation of the last write, shown once. */
  alertMessages?: Alert;
  formBackRoute?: string;
  formHelpBackRoute?: string;
}

export type FundAlertState = PublishedState & FundAlertHandOver;

/** The employee's alerts, and the funds on which one can be set. */
@Injectable({ providedIn: 'root' })
export class FundAlertStore extends ObservableStore<PublishedState> {
  private readonly alertService = inject(FundAlertService);
  private readonly user = inject(UserProvider);
  private readonly viewModel = inject(FundAlertsViewModel);
  private readonly latestAlerts = latestLoad();
  private readonly latestOptions = latestLoad();
  private readonly formRequests = new Subject<FundAlertOptionVm | undefined>();
  private handedOver: FundAlertHandOver = { reloadSynthesis: true };

  /** The option of each fund for which the sheet asks for the alert form. */
  readonly createOrUpdateAlert = this.formRequests.asObservable();

  constructor() {
    super({
      initPageDone: false,
      initPageUnavailable: false,
      options: [],
      fundAlerts: [],
      alertsStatus: 'loading',
      reloadCompositions: true,
    });
  }

  get snapshot(): FundAlertState {
    return { ...this.state, ...this.handedOver };
  }

  handOver(changes: Partial<FundAlertHandOver>): void {
    this.handedOver = { ...this.handedOver, ...changes };
  }

  setReloadCompositions(reloadCompositions: boolean): void {
    this.patchState({ reloadCompositions });
  }

  alerteCreateOrUpdate(option: FundAlertOptionVm | undefined): void {
    this.formRequests.next(option);
  }

  /** Never fails: the former list stays. */
  loadFundAlerts(): Observable<void> {
    const setStatus = (alertsStatus: PageLoadStatus): void => {
      if (this.state.alertsStatus !== 'ready') this.patchState({ alertsStatus });
    };
    return defer(() => {
      setStatus('loading');
      return this.alertService.getFundAlerts(this.user.requireEmployeeId());
    }).pipe(
      this.latestAlerts(),
      map(({ items }) => {
        this.patchState({ fundAlerts: this.viewModel.transformFundAlertToFundAlertVm(items) });
        setStatus('ready');
      }),
      reportBugs,
      catchError(() => {
        setStatus('failed');
        return of(undefined);
      }),
    );
  }

  /** Never fails: the former list stays, and the fund page's next visit tries again. */
  loadFundAlertOptions(): Observable<void> {
    return defer(() => {
      this.patchState({ initPageUnavailable: false });
      return this.alertService.getFundAlertOptions(this.user.requireEmployeeId());
    }).pipe(
      this.latestOptions(),
      map(({ items }) => {
        const options = this.viewModel.transformFundAlertOptionToFundAlertOptionVm(items);
        this.patchState({ options, initPageDone: true });
      }),
      reportBugs,
      catchError(() => {
        this.handOver({ reloadSynthesis: true });
        this.patchState({ initPageUnavailable: true, initPageDone: true });
        return of(undefined);
      }),
    );
  }

  updateFundAlert(alertId: number, { channel, condition, expirationDate }: FundAlertPutRequest): void {
    const fundAlerts = this.state.fundAlerts.map((alert) =>
      alert.id === alertId ? { ...alert, channel, condition, expirationDate } : alert,
    );
    this.patchState({ fundAlerts });
  }

  removeFundAlert(alertId: number): void {
    this.patchState({
      fundAlerts: this.state.fundAlerts.filter(({ id }) => id !== alertId),
      // Or the bells would lead to it until the options are read again.
      options: this.state.options.map((option) =>
        option.alert?.id === alertId ? { ...option, alert: undefined } : option,
      ),
    });
  }
}
