/*
 * Runs the side effects of a transfer under way: loading the products, dropping them once
 * outdated, and keeping the timeline and the product amounts in step with the user's choices. Each
 * effect answers with an action, so the results reach the store through its reducers. Both
 * requests catch their failures inside the inner stream, which keeps the effect listening for the
 * next action.
 */
import { inject } from '@angular/core';
import { ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, exhaustMap, filter, map, of, switchMap, takeUntil } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { fresh } from '@core/store/held';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { isTransferClosed } from '../../builders/is-transfer-closed';
import { TransferTimelineFactory } from '../../builders/transfer-timeline-factory';
import { TransferableProductsChoiceFactory } from '../builders/transferable-products-choice-factory';
import { transferEffect } from './transfer-effect';
import { TransferableProductsSelectors } from './transferable-products-selectors';
import { TransferableProductsActions as Do } from './transferable-products-slice';

const loadTransferableProducts$ = transferEffect(({ actions, api, requests, state, employeeId }) => {
  const choices = inject(TransferableProductsChoiceFactory);
  const outdated$ = injectOutdated('transferable products');
  const load = () =>
    api
      .getTransferableProducts(employeeId(), 'BOTH')
      .pipe(
        map(({ items, additionalInformation }) =>
          choices.buildProductsChoice(items, additionalInformation?.disvestmentType),
        ),
      );
  // A choice already in the store stops the load. The failure is caught after `reportBugs` has
  // seen it, and the action tells whether it means that transfers are closed.
  return actions.pipe(
    ofType(Do.transferableProductsLoad),
    filter(() => !state().choice),
    // All pages that ask meanwhile share the request.
    exhaustMap(() =>
      fresh(load, outdated$).pipe(
        requests.pending(),
        map((choice) => Do.transferableProductsLoadSuccess({ choice })),
        reportBugs,
        catchError((failure) =>
          of(Do.transferableProductsLoadFail({ transferNotAvailable: isTransferClosed(failure) })),
        ),
      ),
    ),
  );
});

/**
 * Triggered by the outdated signal for the same key as the load above, so both must keep using one
 * key.
 */
const forgetChoice$ = transferEffect(() =>
  injectOutdated('transferable products').pipe(map(() => Do.choiceForget())),
);

const createTransferEventSimulation$ = transferEffect(({ actions, api, state, employeeId }) => {
  const timelines = inject(TransferTimelineFactory);
  // `switchMap` abandons a simulation still running when a new one is asked for, so an older
  // answer can't replace a newer one.
  return actions.pipe(
    ofType(Do.transferEventSimulationCreation),
    switchMap(() => {
      const { selectedIssuingOptions, selectedReceivingProducts } = state();
      // The simulation is sent for the whole selection, but its timeline is built around the first
      // issuing option.
      const [option] = selectedIssuingOptions;
      const body = timelines.buildPostTransferEventSimulation(
        selectedIssuingOptions,
        selectedReceivingProducts,
      );
      // With no option or no body there is nothing to send, and the timeline stays as it is; a
      // failed request ends the same way.
      if (!option || !body) return EMPTY;
      // Selecting or unselecting a transfer cancels the request, so a late answer can't overwrite
      // the timeline set by `selectTransfer$`.
      return api.postTransferEventSimulation(employeeId(), body).pipe(
        map((answer) =>
          timelines.buildTimelineRafters(timelines.buildTimelineFromEventSimulation(option, answer)),
        ),
        reportBugs,
        catchError(() => EMPTY),
        takeUntil(actions.pipe(ofType(Do.transferSelect, Do.transferUnselect))),
      );
    }),
    map((timeline) => Do.transferEventSimulationCreationSuccess({ timeline })),
  );
});

/**
 * A selected transfer brings its own timeline, so it needs no simulation, just the same conversion
 * into rafters.
 */
const selectTransfer$ = transferEffect(({ actions }) => {
  const timelines = inject(TransferTimelineFactory);
  return actions.pipe(
    ofType(Do.transferSelect),
    map(({ transfer }) => Do.timelineUpdate({ timeline: timelines.buildTimelineRafters(transfer.timeline) })),
  );
});

/**
 * Completes amounts that name no product with the one selected when the action arrives. With none
 * selected, the filter drops them.
 */
const updateSelectedProductAmounts$ = transferEffect(({ actions }) => {
  const product = inject<Store>(Store).selectSignal(TransferableProductsSelectors.selectedProduct);
  return actions.pipe(
    ofType(Do.selectedProductAmountsUpdate),
    filter(() => !!product()),
    map(({ values }) => Do.productAmountsUpdate({ product: product(), values })),
  );
});

/** The demand under way: what can be chosen, and what follows from each choice. */
export const TransferableProductsEffects = {
  loadTransferableProducts$,
  forgetChoice$,
  createTransferEventSimulation$,
  selectTransfer$,
  updateSelectedProductAmounts$,
};
