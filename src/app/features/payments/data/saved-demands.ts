/*
 * Changes payments that exist already: suspends or resumes them, deletes them, or posts a
 * retraction. Each command defers its request until subscription, passes the answer through a
 * shared operator, and goes through `Requests.write`. Suspending, resuming and deleting then set a
 * success alert and update the stored list, whereas the retraction leaves the store alone.
 */
import { inject, Injectable } from '@angular/core';
import { defer, map, Observable } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { InvestmentQueryBuilder } from '@core/api/builders/investment-query-builder';
import { Requests } from '@core/api/requests';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import { RecurringInvestmentsViewModel } from '../builders/recurring-investments-view-model';
import type { RecurringInvestmentVm } from '../models/recurring-investment';
import { InvestmentStore } from './investment-store';

/** The commands of `InvestmentFacade` on payments that were already made or set up. */
@Injectable({ providedIn: 'root' })
export class SavedDemands {
  private readonly store = inject(InvestmentStore);
  private readonly service = inject(InvestmentService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly viewModel = inject(RecurringInvestmentsViewModel);

  /** Suspends a running payment and resumes any other. */
  readonly patchWithdrawalInvestmentDemands = (
    demand: Pick<RecurringInvestmentVm, 'id' | 'status'>,
  ): Observable<void> => {
    // Worked out when the command is called, outside `defer`, so subscribing again sends the same
    // target status and does not toggle it back.
    const status = demand.status === 'IN_PROGRESS' ? 'SUSPENDED' : 'IN_PROGRESS';
    const change = InvestmentQueryBuilder.buildVoluntaryInvestmentDemand(demand, status);
    return defer(() =>
      this.service.patchWithdrawalInvestmentDemands(this.user.requireEmployeeId(), demand.id, change),
    ).pipe(
      acceptUnreadableAnswer,
      map(() => {
        // The wording follows the status asked for, not the one the demand had: a demand that was
        // `IN_PROGRESS` gets the suspend text.
        this.announce(
          status === 'SUSPENDED'
            ? 'component.investment.detail-investments.dialog-content.suspend-alert'
            : 'component.investment.detail-investments.dialog-content.resume-alert',
        );
        this.store.suspendResumeWithdrawalInvestmentDemands(demand.id, status);
      }),
      this.requests.write(),
    );
  };

  /**
   * The payment stays in the stored list until the deletion has come through, so a failure does
   * not hide it.
   */
  readonly deleteInvestmentDemand = (id: string): Observable<void> =>
    defer(() => this.service.deleteInvestmentDemand(this.user.requireEmployeeId(), id)).pipe(
      acceptDeletion,
      map(() => {
        this.announce('component.investment.investment-demand-delete.succes');
        this.store.removeWithdrawalInvestmentDemands(id);
      }),
      this.requests.write(),
    );

  /**
   * Hands the outcome to the caller, who has to announce it and refresh what is shown.
   */
  readonly postRetraction = (investmentDemandId: string): Observable<unknown> =>
    defer(() => this.service.postInvestmentDemand(this.user.requireEmployeeId(), investmentDemandId)).pipe(
      acceptUnreadableAnswer,
      this.requests.write(),
    );

  /**
   * Writes the same `successPutAlert` field that `putMandate` uses for mandates, so the latest
   * message replaces the one before.
   */
  private announce(key: string): void {
    this.store.patchState({ successPutAlert: this.viewModel.buildSuccessAlert(key) });
  }
}
