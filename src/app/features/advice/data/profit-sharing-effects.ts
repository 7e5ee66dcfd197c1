/*
 * Carries a profit-sharing advice through its requests: finding or creating the project, creating
 * and updating the advice, placing its orders, and having the agreement document created and its
 * status updated. Later steps rely on earlier ones through the state: updating the advice and
 * creating its orders both read `adviceId` from the store and fail without a request when it is
 * missing. Project, advice and order failures go to `requests.reportFailure`, whereas the document
 * steps dispatch failure actions that a page can listen for. Where a late answer could belong to a
 * former choice, `switchMap` or `takeUntil` discards it.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { repeatIfLost } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import type { AdvisedOrders } from '@core/models/advice';
import { createEffect, ofType } from '@ngrx/effects';
import {
  catchError,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  throwError,
} from 'rxjs';
import { ProfitSharingAdviceFactory } from '../builders/profit-sharing-advice-factory';
import { toProject } from '../builders/to-project';
import type { ProductOrders } from '../models/advice';
import {
  AdvisableProductActions,
  AdvisedOrderActions,
  AgreementDocumentActions,
  ProfitSharingAdviceActions,
} from './advice-actions';
import { AdvicePendingKey } from './advice-pending-key';
import { FUNCTIONAL, injectEffectContext, requireRecord } from './effect-context';

/**
 * Flattens the answer into one order per investment option, each repeating the advice id. The
 * option's own `id` becomes `fundIdPrefix`, while `fundId` is kept as it is. Options with amounts
 * of 150 and null give two orders, of 150 and 0: an option without an amount stays in the list.
 */
const toProductOrders = ({ adviceId, product }: AdvisedOrders): ProductOrders => ({
  productId: product.id,
  orders: product.investmentOptions.map(({ id, fundId, label, amount }) => ({
    fundId,
    fundIdPrefix: id,
    fundLabel: label,
    amount: amount.value ?? 0,
    adviceId,
  })),
});

/**
 * Only the first project returned counts. An empty list is a success with `currentProject: null`,
 * whereas a 404 ends without any action: no notice appears, but `loadCurrentProjectSuccessAction$`
 * doesn't fire either. Other failures are thrown again to reach `reportFailure`. A load for
 * another product replaces the one under way, so a slow answer can't overwrite the newer project.
 */
const loadCurrentProject = createEffect(
  ({ actions, api, call, requests } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdvisableProductActions.loadCurrentProject),
      switchMap(({ productId }) =>
        call((employeeId) => api.getProjects(employeeId, productId)).pipe(
          map(([first]) =>
            AdvisableProductActions.loadCurrentProjectSuccess({
              currentProject: first ? toProject(first) : null,
            }),
          ),
          catchError((failure: unknown) =>
            failure instanceof HttpErrorResponse && failure.status === 404
              ? EMPTY
              : throwError(() => failure),
          ),
          requests.reportFailure('notice'),
          requests.pending(AdvicePendingKey.loadCurrentProject),
        ),
      ),
    ),
  FUNCTIONAL,
);

const createProject = createEffect(
  ({ actions, api, call, requests } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdvisableProductActions.createProjectForCurrentAdvisableProduct),
      exhaustMap(({ productId, aim, horizon }) => {
        // Emits when a project is loaded for a different product. While a project is being created
        // for product A, a load for B ends the wait, but a reload for A doesn't.
        const otherPlan$ = actions.pipe(
          ofType(AdvisableProductActions.loadCurrentProject),
          filter((load) => load.productId !== productId),
        );
        // Stopping drops the answer, which would otherwise put A's project in place of B's, and
        // frees `exhaustMap` to accept a creation for B. It doesn't undo a request the server has
        // already received, so A's project may still exist there.
        return call((employeeId) => api.createProject(employeeId, { productId, aim, horizon })).pipe(
          map((project) =>
            AdvisableProductActions.projectCreationSuccess({ project: requireRecord(project) }),
          ),
          requests.reportFailure('notice'),
          requests.pending(),
          requests.write(),
          takeUntil(otherPlan$),
        );
      }),
    ),
  FUNCTIONAL,
);

/**
 * A new creation replaces the one under way, so only the latest request can set the current
 * advice. `requireRecord` runs before the factory, so an answer without an id ends as a reported
 * failure and never reaches the state.
 */
const createAdvice = createEffect(
  ({ actions, api, call, requests } = injectEffectContext()) =>
    actions.pipe(
      ofType(ProfitSharingAdviceActions.createProfitSharingAdvice),
      switchMap(({ createProfitSharingAdviceRequest: request }) =>
        call((employeeId) => api.postAdvice(employeeId, { type: 'PROFIT_SHARING', ...request })).pipe(
          map((advice) =>
            ProfitSharingAdviceActions.createProfitSharingAdviceSuccess({
              currentProfitSharingAdvice: ProfitSharingAdviceFactory.buildProfitSharingAdvice(
                requireRecord(advice),
              ),
            }),
          ),
          requests.reportFailure('notice'),
          requests.pending(AdvicePendingKey.createProfitSharingAdvice),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * Repeated updates are ignored while one runs. Creating a new advice cancels the update, because
 * its late answer would put the former advice back as the current one. The advice id is read when
 * the request starts, so the update targets the advice held at that moment.
 */
const updateAdvice = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(ProfitSharingAdviceActions.updateProfitSharingAdvice),
      exhaustMap(({ updateProfitSharingAdviceRequest: request }) =>
        call((employeeId) => api.patchAdvice(employeeId, requireId('adviceId'), request)).pipe(
          map((advice) =>
            ProfitSharingAdviceActions.updateProfitSharingAdviceSuccess({
              currentProfitSharingAdvice: ProfitSharingAdviceFactory.buildProfitSharingAdvice(
                requireRecord(advice),
              ),
            }),
          ),
          requests.reportFailure('notice'),
          requests.pending(AdvicePendingKey.updateProfitSharingAdvice),
          requests.write(),
          takeUntil(actions.pipe(ofType(ProfitSharingAdviceActions.createProfitSharingAdvice))),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * `exhaustMap` keeps a double click from placing the orders twice. The request names only the
 * advice; the funds and amounts come back in the answer, and `toProductOrders` reshapes them for
 * the state.
 */
const createAdvisedOrders = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdvisedOrderActions.createProfitSharingAdvisedOrders),
      exhaustMap(() =>
        call((employeeId) => api.postProfitSharingAdvisedOrders(employeeId, requireId('adviceId'))).pipe(
          map((answer) =>
            AdvisedOrderActions.createProfitSharingAdvisedOrdersSuccess({
              productOrders: toProductOrders(answer),
              adviceId: answer.adviceId,
            }),
          ),
          requests.reportFailure('notice'),
          requests.pending(AdvicePendingKey.createProfitSharingAdvisedOrders),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * The advice ids come from the action and not from the state, so one document can cover several
 * advices. `reportBugs` stands before `catchError`, which turns the error into an ordinary action
 * and would hide it from anything placed after.
 */
const createDocumentToSign = createEffect(
  ({ actions, api, call } = injectEffectContext()) =>
    actions.pipe(
      ofType(AgreementDocumentActions.createAdvicesDocumentToSign),
      switchMap(({ adviceIds }) =>
        call((employeeId) => api.postAgreementDocumentForAdvices(employeeId, adviceIds)).pipe(
          map((answer) =>
            AgreementDocumentActions.documentToSignCreationSuccess({
              adviceAgreementDocument: requireRecord(answer),
            }),
          ),
          reportBugs,
          catchError(() => of(AgreementDocumentActions.documentToSignCreationFailure())),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * `mergeMap` lets updates of different documents run side by side, where `switchMap` would drop
 * the outcome of the earlier one. `repeatIfLost` works on the request itself, so the failure
 * action goes out only for an error that it lets through. The answer's content is ignored.
 */
const updateDocumentStatus = createEffect(
  ({ actions, api, call, requests } = injectEffectContext()) =>
    actions.pipe(
      ofType(AgreementDocumentActions.updateDocumentStatus),
      mergeMap(({ agreementDocumentId }) =>
        call((employeeId) => api.patchAgreementDocument(employeeId, agreementDocumentId)).pipe(
          repeatIfLost,
          map(() => AgreementDocumentActions.documentStatusUpdateSuccess()),
          catchError(() => of(AgreementDocumentActions.documentStatusUpdateFailure())),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

export const profitSharingEffects = {
  loadCurrentProject,
  createProject,
  createAdvice,
  updateAdvice,
  createAdvisedOrders,
  createDocumentToSign,
  updateDocumentStatus,
};
