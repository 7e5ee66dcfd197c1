/*
 * Turns the redemption held in the store into request bodies, either to preview its timeline or to
 * post it for good. Both paths start from the same private draft, read inside `defer`, so a state
 * that cannot be sent becomes an error of the stream rather than a throw at the call. A simulation
 * writes its timeline back to the store, while a successful post sets `isDemandPosted`, and
 * neither path gets a draft while that flag is set. Refusals with a known wording go to the event
 * bus instead of the subscriber.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { catchError, defer, EMPTY, map, type Observable, of, tap, throwError } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { Requests } from '@core/api/requests';
import { RedemptionService } from '@core/api/services/redemption-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import type { RedemptionDemand } from '@core/models/redemption';
import { Texts } from '@design-system/formatters/texts';
import {
  type DemandDraft,
  RedemptionReplyFactory,
  RedemptionSimulationDemandService,
} from '../builders/demand-bodies';
import { RedemptionTimelineViewModel } from '../builders/redemption-timeline-view-model';
import { askForTimeLineRecapDatas } from '../rules/recap-rules';
import { askedSavingDataOf } from './asked-savings';
import { RedemptionStore } from './redemption-store';

/** Simulates and posts the demand as it is on subscription. */
@Injectable({ providedIn: 'root' })
export class DemandSender {
  private readonly store = inject(RedemptionStore);
  private readonly service = inject(RedemptionService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly texts = inject(Texts);
  private readonly bus = inject(EventBus);
  private readonly timelines = inject(RedemptionTimelineViewModel);

  postRedemptionTimelineSimulation(): Observable<void> {
    return defer(() => {
      const draft = this.getDraft();
      // A demand that asks for no timeline still emits once, so a caller goes on as after a real
      // simulation. No request leaves, and a timeline already in the store is not cleared here.
      if (!askForTimeLineRecapDatas(draft.type, draft.inputMode)) return of(undefined);
      const body = RedemptionSimulationDemandService.buildSimulation(draft);
      return this.service.postRedemptionTimelineSimulation(this.user.requireEmployeeId(), body).pipe(
        this.requests.pending(),
        map((answer) => this.timelines.buildRedemptionTimeLineSimulation(answer)),
        map((timelineRecapDatas) => this.store.patchState({ timelineRecapDatas })),
      );
    }).pipe(this.store.latest('simulation'));
  }

  /**
   * A value means success, even null, which stands for an answer that could not be read.
   * Completion without a value means that the refusal has already been announced on the bus.
   */
  postRedemptionDemand(): Observable<RedemptionDemand | null> {
    return defer(() => {
      const body = RedemptionReplyFactory.buildRedemptionDemandCreate(this.getDraft());
      return this.service.postRedemptionDemand(this.user.requireEmployeeId(), body);
    }).pipe(
      this.requests.pending(),
      acceptUnreadableAnswer,
      tap(() => this.store.patchState({ isDemandPosted: true })),
      catchError((failure: unknown) => {
        // Gives `false` for a failure that is not an HTTP one, such as the error thrown by
        // `getDraft`, and `undefined` for a refusal without a wording. Both are rethrown to the
        // subscriber.
        const errorMessage = failure instanceof HttpErrorResponse && this.wordRefusal(failure);
        if (!errorMessage) return throwError(() => failure);
        this.bus.publish('ERROR_POPUP_EVENT', { errorMessage });
        return EMPTY;
      }),
    );
  }

  /**
   * Treats a posted demand like an incomplete one, which is what stops a second post before any
   * request. An empty list of savings passes, since only its absence is tested.
   */
  private getDraft(): DemandDraft {
    const { state } = this.store;
    const { redemptionType: type, redemptionInputMode: inputMode } = state;
    const savings = askedSavingDataOf(state)?.redeemableSavings;
    if (!savings || !type || !inputMode || state.isDemandPosted)
      throw new Error('No redemption demand is under construction');
    return { ...state, savings, type, inputMode };
  }

  /** For the refusals that the employee can answer by changing the demand. */
  private wordRefusal(failure: HttpErrorResponse): string | undefined {
    // Without a first error, `code` is undefined and the default branch leaves the failure to the
    // caller.
    const { code, additionalInformation: limit } = ApiErrorHelper.getFirstError(failure) ?? {};
    switch (code) {
      case 'MULTIPLE_FLOOR_VALUES':
        return this.texts.get('component.redemption.taxation.recap.error.multiple-floor-value');
      case 'NO_AVAILABLE_ASSETS':
        return this.texts.get('component.redemption.taxation.recap.error.no-available-assets');
      case 'REDEEMABLE_ASSETS_LIMIT':
        return this.texts.get('component.redemption.taxation.recap.error.redeemable-assets-limit', {
          // An amount asked in units may pass the limit by less than a cent.
          askedAmount: this.texts.euros(limit?.askedAmount, '1.2-6'),
          maximumAmount: this.texts.euros(limit?.maximumAmount),
        });
      default:
        return undefined;
    }
  }
}
