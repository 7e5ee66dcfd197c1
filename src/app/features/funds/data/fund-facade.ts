import { inject, Injectable } from '@angular/core';
import { catchError, combineLatest, map, Observable, of, switchMap } from 'rxjs';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import type { FundRecord } from '@core/models/fund';
import type { Alert } from '@design-system/alerts/alert';
import { FundAlertsViewModel } from '../alerts/builders/fund-alerts-view-model';
import { FundAlertState, FundAlertStore } from '../alerts/data/fund-alert-store';
import type { FundAlertOptionVm } from '../alerts/models/fund-alert';
import { FundViewModel } from '../builders/fund-view-model';
import type { FundByFcp } from '../models/fund-by-fcp';
import type { FundDetailModel } from '../sheet/models/fund-detail';
import { FundStore } from './fund-store';
import { FundSynthesisStore } from './fund-synthesis-store';

/** The funds that the employee's plans offer, their records, and the hand-over of a fund to the alert form. */
@Injectable({ providedIn: 'root' })
export class FundFacade {
  private readonly fundSynthesisStore = inject(FundSynthesisStore);
  private readonly fundAlertStore = inject(FundAlertStore);
  private readonly fundStore = inject(FundStore);
  private readonly fundViewModel = inject(FundViewModel);
  private readonly alertsViewModel = inject(FundAlertsViewModel);
  private readonly savingService = inject(SavingService);
  private readonly user = inject(UserProvider);

  readonly fundAlertOptions$ = this.fundAlertStore.state$.pipe(map((state) => state.options));
  readonly availableProducts$ = this.fundSynthesisStore.state$.pipe(map((state) => state.availableProducts));
  /** The first load of the available products has ended, with or without any. */
  readonly initPageDone$ = this.fundSynthesisStore.select('initPageDone');
  readonly initPageUnavailable$ = this.fundSynthesisStore.select('initPageUnavailable');

  /** Starts from the empty lists, and is rebuilt whenever one of the three is replaced. */
  readonly fundSynthesisComposition$ = combineLatest([
    this.fundSynthesisStore.select('availableProducts'),
    this.fundAlertStore.select('options'),
    this.fundAlertStore.select('fundAlerts'),
  ]).pipe(switchMap((lists) => this.fundViewModel.buildComposition(...lists)));

  getFundAlertStateSnapshot(): FundAlertState {
    return this.fundAlertStore.snapshot;
  }

  loadInitialData(): void {
    this.fundAlertStore.loadFundAlerts().subscribe();
    this.fundAlertStore.loadFundAlertOptions().subscribe();
    this.fundSynthesisStore.loadAvailableProducts().subscribe((found) => {
      if (!found) this.setReloadSynthesis(true);
    });
  }

  getFund(fundId: number): Observable<FundRecord> {
    return this.fundStore.getFund(fundId);
  }

  /** The address of the fund's monthly report; `undefined` when it has none or cannot be loaded. */
  getFundSheetUrl(fundId: number): Observable<string | undefined> {
    return this.getFund(fundId).pipe(
      map(({ documents }) => documents?.find(({ type }) => type === 'FICHE')?.url),
      catchError(() => of(undefined)),
    );
  }

  getCurrentAdvanceInformationDocumentUrl(): Observable<string | null> {
    return this.savingService.getCurrentAdvanceInformationDocumentUrl(this.user.requireEmployeeId());
  }

  /** Stores the sheet's fund for the alert form, then announces it on `onAlerteCreateOrUpdate`. */
  createOrUpdateFromFundDialog(fund: FundDetailModel): void {
    const line = this.alertsViewModel.buildFundDetailByFcp(fund);
    this.setFundDetailByFcp(line);
    this.fundAlertStore.alerteCreateOrUpdate(line.fundAlertOption);
  }

  /** Stores the sheet's fund for the alert form without announcing it. */
  createOrUpdateFromFundDialogHeader(fund: FundDetailModel): FundByFcp {
    const line = this.alertsViewModel.buildFundDetailByFcp(fund);
    this.fundAlertStore.handOver({ fundDetailByFcp: line, lazyFund: fund });
    return line;
  }

  onAlerteCreateOrUpdate(): Observable<FundAlertOptionVm | undefined> {
    return this.fundAlertStore.createOrUpdateAlert;
  }

  setFundDetailByFcp(fundDetailByFcp: FundByFcp | undefined): void {
    this.fundAlertStore.handOver({ fundDetailByFcp });
  }

  setAlertMessages(alertMessages: Alert | undefined): void {
    this.fundAlertStore.handOver({ alertMessages });
  }

  setFormBackRoute(formBackRoute: string): void {
    this.fundAlertStore.handOver({ formBackRoute });
  }

  setFormHelpBackRoute(formHelpBackRoute: string): void {
    this.fundAlertStore.handOver({ formHelpBackRoute });
  }

  setReloadSynthesis(reloadSynthesis: boolean): void {
    this.fundAlertStore.handOver({ reloadSynthesis });
  }

  setReloadCompositions(reload: boolean): void {
    this.fundAlertStore.setReloadCompositions(reload);
  }
}
