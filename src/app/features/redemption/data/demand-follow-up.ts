/*
 * Reads the employee's current redemption demand, keeps its views in `RedemptionStore`, and sends
 * changes or a deletion for it. Reads go through one path that writes the state before it emits,
 * so callers get a signal and find the demand in the store. The writes take the demand's id from
 * that store, so it must have been loaded before, and they read the demand again afterwards. The
 * timeline and the call centre's number are fetched on the side and do not hold up or fail the
 * main read.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  defer,
  EMPTY,
  filter,
  map,
  type Observable,
  of,
  switchMap,
  tap,
  throwError,
} from 'rxjs';
import { acceptDeletion, acceptRecorded, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { ContributionService } from '@core/api/services/contribution-service';
import { RedemptionService } from '@core/api/services/redemption-service';
import { TransactionService } from '@core/api/services/transaction-service';
import { UserProvider } from '@core/context/user-provider';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ObjectUtils } from '@core/helpers/object-utils';
import type { HateoasLink } from '@core/models/common';
import type { DemandAttachment } from '@core/models/demands';
import type { RedemptionDemand } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import { RedemptionReplyFactory } from '../builders/demand-bodies';
import { InProgressCompletableDemandViewModel } from '../builders/in-progress-completable-demand-view-model';
import { demandOptionsOf, InProgressDemandViewModel } from '../builders/in-progress-demand-view-model';
import { RedemptionNotReceivableFactory } from '../builders/redemption-not-receivable-factory';
import { RedemptionTimelineViewModel } from '../builders/redemption-timeline-view-model';
import type { NotReceivableDemandVm } from '../models/demand-views';
import { REDEMPTION_CURRENT_DEMAND_BLOCKING_CODES, RETRACTION_CODE } from '../rules/constants';
import { askForTimeLineDatas } from '../rules/recap-rules';
import { RedemptionStore } from './redemption-store';

const NOTHING_TO_COMPLETE = { inProgressDemandToBeCompleted: false, inProgressCompletableDemand: undefined };
/**
 * `hasInProgressDemand` is left out on purpose: after a failed read nobody knows the answer,
 * whereas `forgetDemand` adds false because there it is known.
 */
const NOTHING_TO_SHOW = { ...NOTHING_TO_COMPLETE, inProgressDemand: undefined, timelineDatas: undefined };

const hasStatus = (failure: unknown, status: number): boolean =>
  failure instanceof HttpErrorResponse && failure.status === status;

/** The demands that the keeper has received: the one in progress, what may be done to it, and a declined one. */
@Injectable({ providedIn: 'root' })
export class DemandFollowUp {
  private readonly store = inject(RedemptionStore);
  private readonly service = inject(RedemptionService);
  private readonly transactions = inject(TransactionService);
  private readonly cms = inject(ContributionService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly texts = inject(Texts);
  private readonly demands = inject(InProgressDemandViewModel);
  private readonly completables = inject(InProgressCompletableDemandViewModel);
  private readonly declined = inject(RedemptionNotReceivableFactory);
  private readonly timelines = inject(RedemptionTimelineViewModel);

  /** A refusal or a failure leaves `hasInProgressDemand` open, and says in the state why. */
  loadCurrentRedemptionDemand(): void {
    // Only the error needs a handler, since a successful read has already written the state in
    // `keep` or `forgetDemand`.
    this.readCurrentDemand()
      .pipe(reportBugs)
      .subscribe({
        error: (failure: unknown) => {
          this.store.patchState(NOTHING_TO_SHOW);
          // Error codes are read from a 403 alone. Any other failure, or a 403 without codes,
          // makes the page unavailable. The codes are then handled one by one: a blocking one
          // together with an unlisted one brings both the contact message and the unavailable
          // page.
          const codes = hasStatus(failure, 403) ? ApiErrorHelper.getErrorCodes(failure) : [];
          if (codes.length === 0) this.store.setPageUnavailable(true);
          for (const code of codes) {
            if (REDEMPTION_CURRENT_DEMAND_BLOCKING_CODES.includes(code))
              this.initContactErrorMessage(code === RETRACTION_CODE);
            else this.store.setPageUnavailable(true);
          }
        },
      });
  }

  loadRedemptionNotCompletableDemand(link?: HateoasLink): Observable<NotReceivableDemandVm> {
    // Deferred so that the previous declined demand is cleared at subscription, not when the
    // method is called. Without a link the stream completes without a value, and the state stays
    // cleared.
    return defer(() => {
      this.store.patchState({ notReceivableDemand: undefined });
      return link ? this.transactions.getRedemptionDemand(link) : EMPTY;
    }).pipe(
      map((demand) => this.declined.buildNotReceivableDemand(demand)),
      tap((notReceivableDemand) => this.store.patchState({ notReceivableDemand })),
      this.store.latest('declined'),
    );
  }

  patchAttachments(records: readonly DemandAttachment[]): Observable<void> {
    // The body is built at the call, while the demand's id is looked up at subscription, in
    // `change`.
    const attachments = RedemptionReplyFactory.buildRedemptionDemandUpdate(records);
    return this.change('No in progress demand', (employeeId, demandId) =>
      this.service.patchRedemptionDemand(employeeId, demandId, { attachments }).pipe(this.requests.pending()),
    );
  }

  deleteInvestmentOptionFloorValues(optionIds: readonly string[]): Observable<void> {
    // Without an answer, the demand itself tells whether they are gone.
    const isDone = () => {
      // Options outside the request are ignored, and a requested one counts as done once it has a
      // deletion date or is no longer in the demand. Asking for 1 and 2 is not done while 2 has no
      // date, whatever option 3 says. With no demand left, `every` on an empty list is true.
      const options = demandOptionsOf(this.store.state.inProgressDemand?.products ?? []);
      return options.every(
        ({ id, floorValueDeletionDate }) => !optionIds.includes(id) || !!floorValueDeletionDate,
      );
    };
    // If the reread fails, `reloadAfterWrite` still emits, so the filter then judges the state as
    // it was before. Values without a deletion date there are not reported as deleted.
    return this.change(
      'In progress redemption demand should not be null when trying to delete a floor value',
      (employeeId, demandId) =>
        this.service.deleteInvestmentOptionFloorValues(employeeId, demandId, optionIds),
    ).pipe(acceptRecorded(() => this.reloadAfterWrite().pipe(filter(isDone))));
  }

  deleteInProgressDemand(): Observable<void> {
    return defer(() => {
      const demand = this.store.state.inProgressDemand;
      // With nothing to delete, the caller still gets one value, as after a real deletion.
      if (!demand) return of(undefined);
      // The demand is forgotten before the reread, so it disappears from the state even if that
      // reread fails.
      return this.service.delete(this.user.requireEmployeeId(), demand.id).pipe(
        acceptDeletion,
        tap(() => this.forgetDemand()),
        switchMap(() => this.reloadAfterWrite()),
      );
    });
  }

  /** Emits if the current demand is another one than before, or one to which nothing can be sent any more. */
  findRecordedSending(): Observable<void> {
    return defer(() => {
      // Must be taken before the read, which overwrites `inProgressDemand` in the store.
      const before = this.store.state.inProgressDemand;
      return this.readCurrentDemand().pipe(
        filter(() => {
          const now = this.store.state.inProgressDemand;
          // Going from demand A to B emits, and so does the same A once it is neither editable nor
          // completable. An unchanged open demand, or none at all, completes without a value, and
          // so does a failed read.
          return !!now && (now.id !== before?.id || !(now.isEditable || now.isCompletable));
        }),
      );
    }).pipe(catchError(() => EMPTY));
  }

  private change(
    withoutDemand: string,
    send: (employeeId: string, demandId: string) => Observable<unknown>,
  ): Observable<void> {
    // Thrown inside `defer`, the missing demand reaches the subscriber as an error of the stream
    // instead of breaking the call itself. The demand is also the one in the store at
    // subscription.
    return defer(() => {
      const demand = this.store.state.inProgressDemand;
      if (!demand) throw new Error(withoutDemand);
      return send(this.user.requireEmployeeId(), demand.id);
    }).pipe(
      acceptUnreadableAnswer,
      switchMap(() => this.reloadAfterWrite()),
    );
  }

  /** The write has succeeded whatever becomes of this: an error would make the employee send it again. */
  private reloadAfterWrite(): Observable<void> {
    // Reporting comes before the catch, which would otherwise hide the failure from it.
    // `defaultIfEmpty` then turns the swallowed failure into one value, so that callers waiting
    // for an emission still learn that the write is over.
    return this.readCurrentDemand().pipe(
      reportBugs,
      catchError(() => EMPTY),
      defaultIfEmpty(undefined),
    );
  }

  private readCurrentDemand(): Observable<void> {
    return defer(() => this.service.getCurrentRedemptionDemand(this.user.requireEmployeeId())).pipe(
      map((demand) => this.keep(demand)),
      catchError((failure: unknown) => {
        // A 404 is the normal answer for an employee without a current demand, so it clears the
        // state and counts as a successful read. Other failures are passed on for the caller to
        // judge.
        if (!hasStatus(failure, 404)) return throwError(() => failure);
        this.forgetDemand();
        return of(undefined);
      }),
      this.store.latest('demand'),
    );
  }

  private keep(demand: RedemptionDemand | null): void {
    // An empty object is treated like null; building a view from it would announce a demand that
    // does not exist.
    if (!demand || ObjectUtils.isEmpty(demand)) {
      this.forgetDemand();
      return;
    }
    const view = this.demands.buildInProgressDemand(demand);
    // Written in one patch so that the flags and the views change together. The completable view
    // is set to undefined when the demand cannot be completed, which removes the one of an earlier
    // read.
    this.store.patchState({
      hasInProgressDemand: true,
      inProgressDemand: view,
      inProgressDemandToBeCompleted: view.isCompletable,
      inProgressCompletableDemand: view.isCompletable
        ? this.completables.buildInProgressCompletableDemand(demand)
        : undefined,
    });
    // Starts after the patch and is not awaited: the demand can be shown while its steps are still
    // loading.
    if (askForTimeLineDatas(view)) this.loadTimeline(view.id);
  }

  private forgetDemand(): void {
    this.store.drop('timeline');
    this.store.patchState({ ...NOTHING_TO_SHOW, hasInProgressDemand: false });
  }

  /**
   * A failed read writes undefined, so the demand stays on screen without steps rather than with
   * those of an earlier read.
   */
  private loadTimeline(demandId: string): void {
    this.service
      .getRedemptionTimeLine(this.user.requireEmployeeId(), demandId)
      .pipe(
        map((answer) => this.timelines.buildRedemptionTimeLine(answer)),
        reportBugs,
        catchError(() => of(undefined)),
        this.store.latest('timeline'),
      )
      .subscribe((timelineDatas) => this.store.patchState({ timelineDatas }));
  }

  /** Tells the refusal with the call centre's number, or without it when it cannot be read. */
  private initContactErrorMessage(isRetraction: boolean): void {
    // The first contact gives the number, and an empty list gives none. The catch comes after the
    // mapping, so it also covers an answer that cannot be read as a list.
    this.cms
      .getContacts(this.user.requireEmployeeId())
      .pipe(
        map(({ items }) => items[0]?.phoneNumber),
        catchError(() => of(undefined)),
        this.store.untilReset(),
      )
      .subscribe((phoneNumber) => {
        const content = this.texts.get(
          'component.redemption.errors.generic-error',
          escapeHtml({ phoneNumber }),
        );
        // A retraction stores the bare number, while the other refusals store a finished message,
        // whose number is escaped above because it becomes part of the content.
        this.store.patchState(
          isRetraction ? { retraction: { phoneNumber } } : { blockingJaliosMessage: { content } },
        );
      });
  }
}
