/*
 * Listens to slice actions and answers them with timelines in rafters for the recap. One effect
 * asks the API for a simulation, using the option and products held in the slice; the other needs
 * no call. Selecting an investment ends a simulation under way, so its late answer cannot replace
 * the timeline of that investment.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, filter, map, switchMap, takeUntil } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { TransferService } from '@core/api/services/transfer-service';
import { UserProvider } from '@core/context/user-provider';
import { TransferTimelineFactory } from '../../builders/transfer-timeline-factory';
import {
  ReblockingActions,
  ReblockingApiActions,
  reblockingFeature,
  ReblockingTimelineActions,
} from './reblocking-slice';

/**
 * A new request cancels the one before it through switchMap. Failures are caught within the inner
 * stream, so the effect goes on listening for the next action.
 */
const createReblockingTransferEventSimulation$ = createEffect(
  () => {
    const actions = inject(Actions);
    const api = inject(TransferService);
    const timelines = inject(TransferTimelineFactory);
    const user = inject(UserProvider);
    const state = inject(Store).selectSignal(reblockingFeature.selectReblockingState);
    return actions.pipe(
      ofType(ReblockingTimelineActions.transferEventSimulationCreation),
      switchMap(() => {
        // Read when the action arrives, so the simulation uses the figures as they stand then.
        const { selectedIssuingOptions: option, receivingProducts } = state();
        const body = option && timelines.buildPostTransferEventSimulation([option], receivingProducts.flat());
        if (!body) return EMPTY;
        return api.postTransferEventSimulation(user.requireEmployeeId(), body).pipe(
          map((answer) =>
            timelines.buildTimelineRafters(timelines.buildTimelineFromEventSimulation(option, answer)),
          ),
          // The recap does without a timeline.
          reportBugs,
          catchError(() => EMPTY),
          takeUntil(actions.pipe(ofType(ReblockingActions.selectInvestment))),
        );
      }),
      map((timeline) => ReblockingApiActions.transferEventSimulationCreationSuccess({ timeline })),
    );
  },
  { functional: true },
);

/**
 * A selectInvestment without an investment, as sent after a deletion or for an unknown id, is left
 * out and produces no timeline.
 */
const updateTimeline$ = createEffect(
  () => {
    const timelines = inject(TransferTimelineFactory);
    return inject(Actions).pipe(
      ofType(ReblockingActions.selectInvestment),
      filter(({ investment }) => !!investment),
      map(({ investment }) => timelines.buildTimelineRafters(investment?.timeline)),
      map((timeline) => ReblockingTimelineActions.updateSuccess({ timeline })),
    );
  },
  { functional: true },
);

/** The timeline of the recap: simulated for a new demand, read from a saved one. */
export const ReblockingEffects = { createReblockingTransferEventSimulation$, updateTimeline$ };
