import { inject, Injectable } from '@angular/core';
import { concatMap, count, defer, map, merge, Observable, tap } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer, LostAnswer } from '@core/api/accept-unreadable-answer';
import { FundAlertFormData, FundAlertQueryBuilder } from '@core/api/builders/fund-alert-query-builder';
import { Requests } from '@core/api/requests';
import { FundAlertService } from '@core/api/services/fund-alert-service';
import { UserProvider } from '@core/context/user-provider';
import type { FundAlertPostRequest, FundAlertPutRequest } from '@core/models/demands';
import type { Alert } from '@design-system/alerts/alert';
import type { FundByFcp } from '../../models/fund-by-fcp';
import type { FundDetailModel } from '../../sheet/models/fund-detail';
import { FundAlertHelper } from '../builders/fund-alert-helper';
import { FundAlertsViewModel } from '../builders/fund-alerts-view-model';
import type { FundAlertData, FundAlertVm } from '../models/fund-alert';
import { FundAlertState, FundAlertStore } from './fund-alert-store';

/** Lists, saves and deletes the employee's alerts on unit values. A write emits once, or fails with its request. */
@Injectable({ providedIn: 'root' })
export class FundAlertFacade {
  private readonly store = inject(FundAlertStore);
  private readonly alertService = inject(FundAlertService);
  private readonly viewModel = inject(FundAlertsViewModel);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);

  readonly fundAlerts$ = this.store.state$.pipe(map((state) => state.fundAlerts));
  readonly fundAlertsDetail$ = this.fundAlerts$.pipe(
    map((alerts) => this.viewModel.buildFundAlertsDetail(alerts)),
  );
  readonly alertsStatus$ = this.store.select('alertsStatus');
  readonly reloadCompositions$ = this.store.state$.pipe(map((state) => state.reloadCompositions));
  readonly initPageDone$ = this.store.select('initPageDone');
  readonly initPageUnavailable$ = this.store.select('initPageUnavailable');

  getFundAlertStateSnapshot(): FundAlertState {
    return this.store.snapshot;
  }

  loadInitialData(): void {
    this.store.loadFundAlerts().subscribe();
  }

  /**
   * What the form of this fund begins with; `undefined` when the fund has no alert. Always read anew: an alert that is
   * missing in the held list, which may be old or have failed, would be replaced unseen.
   */
  loadAlertOf(fund?: FundByFcp): Observable<FundAlertVm | undefined> {
    return defer(() => this.alertService.getFundAlerts(this.user.requireEmployeeId())).pipe(
      map(
        ({ items }) =>
          items.find(({ id }) => id === fund?.fundAlertOption?.alert?.id) ??
          // The option may be older than the alert.
          items.find(({ fundId, status }) => fundId === fund?.id && status === 'ACTIVE'),
      ),
    );
  }

  /** An alert that has ended cannot be changed: a new one takes its place. */
  saveFundAlert(existing: FundAlertVm | null | undefined, form: FundAlertFormData): Observable<void> {
    return !existing || existing.status === 'EXPIRED' || existing.status === 'TERMINATED'
      ? this.postFundAlertData(FundAlertQueryBuilder.buildPostQuery(form))
      : this.putFundAlertData(FundAlertQueryBuilder.buildPutQuery(form), existing.id);
  }

  postFundAlertData(request: FundAlertPostRequest): Observable<void> {
    return this.write(
      (employeeId) =>
        this.alertService.postFundAlert(employeeId, request).pipe(
          acceptUnreadableAnswer,
          concatMap(() => this.reload()),
        ),
      this.viewModel.createAlert(),
    );
  }

  putFundAlertData(request: FundAlertPutRequest, alertId: number): Observable<void> {
    return this.write(
      (employeeId) =>
        this.alertService.putFundAlert(employeeId, alertId, request).pipe(
          acceptUnreadableAnswer,
          tap(() => this.store.updateFundAlert(alertId, request)),
        ),
      this.viewModel.createAlert(),
    );
  }

  deleteFundAlertData(alertId: number): Observable<void> {
    return this.write(
      (employeeId) =>
        this.alertService.deleteFundAlert(employeeId, alertId).pipe(
          acceptDeletion,
          tap(() => this.store.removeFundAlert(alertId)),
        ),
      FundAlertHelper.buildAlertsMessage('component.notifications.delete'),
    );
  }

  /** Stores the fund of a card for the form. */
  manageAlert(card: FundAlertData): void {
    this.store.handOver({ fundDetailByFcp: this.viewModel.buildFundAlertByFcp(card) });
  }

  /** Stores the fund of the sheet for the form. */
  createOrUpdateFromFabButton(fund?: FundDetailModel | null): void {
    if (fund)
      this.store.handOver({ fundDetailByFcp: this.viewModel.buildFundDetailByFcp(fund), lazyFund: fund });
  }

  setFundDetailByFcp(fundDetailByFcp: FundByFcp | undefined): void {
    this.store.handOver({ fundDetailByFcp });
  }

  setAlertMessages(alertMessages: Alert | undefined): void {
    this.store.handOver({ alertMessages });
  }

  setFormBackRoute(formBackRoute: string): void {
    this.store.handOver({ formBackRoute });
  }

  setFormHelpBackRoute(formHelpBackRoute: string): void {
    this.store.handOver({ formHelpBackRoute });
  }

  setReloadSynthesis(reloadSynthesis: boolean): void {
    this.store.handOver({ reloadSynthesis });
  }

  setReloadComposition(reload: boolean): void {
    this.store.setReloadCompositions(reload);
  }

  private write(send: (employeeId: string) => Observable<unknown>, confirmation: Alert): Observable<void> {
    return defer(() => send(this.user.requireEmployeeId())).pipe(
      map(() => {
        this.store.handOver({ alertMessages: confirmation, fundDetailByFcp: undefined });
        this.reloadAtNextVisit();
      }),
      tap({
        error: (failure) => {
          if (!(failure instanceof LostAnswer)) return;
          // The employee is told to look whether there is an alert, on whichever page the form was opened from.
          this.reload().subscribe();
          this.reloadAtNextVisit();
        },
      }),
      this.requests.write(),
    );
  }

  /** Emits once both loads have ended, also if a later one has overtaken them. */
  private reload(): Observable<number> {
    return merge(this.store.loadFundAlerts(), this.store.loadFundAlertOptions()).pipe(count());
  }

  private reloadAtNextVisit(): void {
    this.store.handOver({ reloadSynthesis: true });
    this.store.setReloadCompositions(true);
  }
}
