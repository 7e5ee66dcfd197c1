/*
 * Runs the requests of the robo-advisor: consent, the arbitration advice and its acceptance, the
 * advisable products and the alerts set on them. Ids of the profile, project and advice come from
 * the state, while alerts travel whole in their actions. Commands that must not run twice use
 * `exhaustMap`, loads use `switchMap`, and changes that may concern different items use
 * `mergeMap`. Failures take one of three ways: a report through `requests.reportFailure`, a
 * failure action for alert changes, or, for the product and alert lists, no action at all.
 */
import { inject } from '@angular/core';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { EmployeeService } from '@core/api/services/employee-service';
import type { ItemsList } from '@core/models/common';
import type { RoboAdvisorAlert } from '@core/models/employee-details';
import { createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, exhaustMap, map, mergeMap, of, switchMap } from 'rxjs';
import { AdvisableProductFactory } from '../builders/advisable-product-factory';
import { ArbitrationAdviceFactory } from '../builders/arbitration-advice-factory';
import { AdvisableProductAlert } from '../models/advisable-product-alert';
import {
  AdviceActions,
  AdvisableProductActions,
  AdvisableProductAlertActions as AlertActions,
  ArbitrationActions,
} from './advice-actions';
import { FUNCTIONAL, injectEffectContext } from './effect-context';

/**
 * The new status is taken from the action, as nothing is read from the answer. `mergeMap` sends
 * each change without cancelling an earlier one, so two quick changes can be answered out of
 * order.
 */
const updateAdviceStatus = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.updateAdviceStatus),
      mergeMap(({ status }) =>
        call((employeeId) => api.patchAdviceIframes(employeeId, requireId('adviceId'), status)).pipe(
          acceptUnreadableAnswer,
          map(() => AdviceActions.updateAdviceStatusSuccess({ status })),
          requests.reportFailure('notice'),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * Needs both a profile and a project in the state; if either id is missing, `requireId` throws
 * inside `call` and the failure is reported without a request.
 */
const validateConsent = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.validateConsent),
      exhaustMap(() =>
        call((employeeId) =>
          api.postAdviceIframes(employeeId, requireId('profileId'), requireId('projectId')),
        ).pipe(
          map(({ id, iframe }) => {
            // Parsed here too: an address that throws in the reducer would stop the whole store.
            const url = new URL(iframe.url).href;
            // `url` comes after the spread so that the normalised address replaces the one
            // received. A relative address makes `new URL` throw, which ends as a notice.
            return AdviceActions.validateConsentSuccess({ adviceIframe: { id, iframe: { ...iframe, url } } });
          }),
          requests.reportFailure('notice'),
          requests.underOverlay(),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * Loads the advice whose id the state holds; a newer load replaces the one under way.
 */
const loadArbitration = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(ArbitrationActions.loadAdviceArbitration),
      switchMap(() =>
        call((employeeId) => api.getAdvice(employeeId, requireId('adviceId'))).pipe(
          map((advice) => {
            const arbitrationAdvice = ArbitrationAdviceFactory.buildArbitrationAdvice(advice);
            const { profile, project } = advice;
            // Both are needed to build the success action. Throwing inside `map` turns an
            // incomplete advice into a failed request, so the state never receives half of it. A
            // project without a product is accepted, with an empty product code.
            if (!profile || !project) throw new Error('The advice lacks its profile or project');
            return ArbitrationActions.loadAdviceArbitrationSuccess({
              profileType: profile.type,
              arbitrationProject: {
                horizon: project.horizon,
                displayableProductCode: project.product?.displayableCode ?? '',
              },
              arbitrationAdvice,
            });
          }),
          requests.reportFailure('unavailable'),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * Success carries no data, since the answer may be unreadable; a page learns of it through
 * `acceptAdviceArbitrationSuccess$`. While one acceptance runs, further ones are ignored.
 */
const acceptArbitration = createEffect(
  ({ actions, api, call, requests, requireId } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdviceActions.acceptRoboAdvisorAdvice),
      exhaustMap(() =>
        call((employeeId) => api.acceptArbitrationAdvice(employeeId, requireId('adviceId'))).pipe(
          acceptUnreadableAnswer,
          map(() => AdviceActions.acceptRoboAdvisorAdviceSuccess()),
          requests.reportFailure('notice'),
          requests.underOverlay(),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * A failure is reported but dispatches nothing, so products already held stay in place.
 * `switchMap` makes the last requested product type win when the type changes during a load.
 */
const loadAdvisableProducts = createEffect(
  ({ actions, api, call } = injectEffectContext()) =>
    actions.pipe(
      ofType(AdvisableProductActions.loadAdvisableProducts),
      switchMap(({ advisableProductType }) =>
        call((employeeId) => api.getAdvisableProducts(employeeId, advisableProductType)).pipe(
          map(({ items }) =>
            AdvisableProductActions.advisableProductsLoadSuccess({
              advisableProducts: AdvisableProductFactory.buildAdvisableProducts(items),
            }),
          ),
          reportBugs,
          catchError(() => EMPTY),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * A null answer gives an empty list. An alert without a product is dropped, because `flatMap`
 * flattens its empty array away, and an alert counts as activated when it has no deactivation
 * date. Of three alerts, one without a product and one with a date, two remain, the dated one
 * deactivated.
 */
const toAlerts = (answer: ItemsList<RoboAdvisorAlert> | null): AdvisableProductAlert[] =>
  (answer?.items ?? []).flatMap(({ id, product, threshold, deactivationDate }) =>
    product ? new AdvisableProductAlert(id, product.id, threshold, !deactivationDate) : [],
  );

/**
 * Here and in the two effects below, `api` is the `EmployeeService` and not the `AdviceService` of
 * the shared context.
 */
const loadAlerts = createEffect(
  ({ actions, call } = injectEffectContext(), api = inject(EmployeeService)) =>
    actions.pipe(
      ofType(AlertActions.load),
      switchMap(() =>
        call((employeeId) => api.getRoboAdvisorAlerts(employeeId)).pipe(
          map((answer) => AlertActions.loadSuccess({ advisableProductsAlerts: toAlerts(answer) })),
          reportBugs,
          catchError(() => EMPTY),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * Success carries the alert with its activation flag set to false instead of a bare id, so the
 * product keeps an alert that can be shown as switched off. `mergeMap` keeps deletions of
 * different alerts independent.
 */
const deleteAlert = createEffect(
  ({ actions, call, requests } = injectEffectContext(), api = inject(EmployeeService)) =>
    actions.pipe(
      ofType(AlertActions.deleteAdvisableProductAlert),
      mergeMap(({ advisableProductAlert: { id, productId, threshold } }) =>
        call((employeeId) => api.deleteRoboAdvisorAlerts(employeeId, id)).pipe(
          acceptDeletion,
          map(() =>
            AlertActions.advisableProductAlertDeleteSuccess({
              advisableProductAlert: new AdvisableProductAlert(id, productId, threshold, false),
            }),
          ),
          reportBugs,
          catchError(() => of(AlertActions.advisableProductAlertDeleteFails())),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

/**
 * `isActivated` tells how the alert stood before the save, and so picks the request. An active
 * alert is updated by its id; an inactive one is created anew for its product, even if it still
 * holds a former id. Creation answers with the id itself and the update with an alert, hence the
 * inner `map` that brings both to an id. The saved alert takes that id and is always activated.
 * The percentage is what the API receives, and `toAlerts` likewise builds alerts from the API's
 * own threshold.
 */
const saveAlert = createEffect(
  ({ actions, call, requests } = injectEffectContext(), api = inject(EmployeeService)) =>
    actions.pipe(
      ofType(AlertActions.saveAdvisableProductAlert),
      mergeMap(({ advisableProductAlert: { id, productId, thresholdInPercent: threshold, isActivated } }) =>
        call((employeeId) =>
          isActivated
            ? api.updateRoboAdvisorAlerts(employeeId, { id, threshold }).pipe(map((alert) => alert.id))
            : api.createRoboAdvisorAlerts(employeeId, { productId, threshold }),
        ).pipe(
          map((savedId) =>
            AlertActions.advisableProductAlertSaveSuccess({
              advisableProductAlert: new AdvisableProductAlert(savedId, productId, threshold, true),
            }),
          ),
          reportBugs,
          catchError(() => of(AlertActions.advisableProductAlertSaveFails())),
          requests.write(),
        ),
      ),
    ),
  FUNCTIONAL,
);

export const roboAdvisorEffects = {
  updateAdviceStatus,
  validateConsent,
  loadArbitration,
  acceptArbitration,
  loadAdvisableProducts,
  loadAlerts,
  deleteAlert,
  saveAlert,
};
