import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  defaultIfEmpty,
  defer,
  EMPTY,
  map,
  type MonoTypeOperatorFunction,
  type Observable,
  type OperatorFunction,
  tap,
} from 'rxjs';
import { Requests } from '@core/api/requests';
import { RetirementService } from '@core/api/services/retirement-service';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { WaitingTreatmentOptions } from '@core/events/ui-events';
import { totalOfProducts } from '@core/helpers/total-of-products';
import { RetirementPlanningSelectors } from './retirement-planning-selectors';

/** What every effect of the plan works with. */
export function injectEffectTools() {
  const bus = inject(EventBus);
  const requests = inject(Requests);
  const savings = inject(SavingService);
  const user = inject(UserProvider);

  /**
   * Whatever `send` throws is a failure of the request, and not the end of the effect. A simulation that has waited
   * until after the logout is not sent.
   */
  const request = <T>(send: (employeeId: string) => Observable<T>): Observable<T> =>
    defer(() => {
      const employeeId = user.getEmployeeId();
      return employeeId === null ? EMPTY : send(employeeId);
    });

  /** Before the outcome passes on: what follows it may open the overlay again. */
  const closeOverlay = <T>(): MonoTypeOperatorFunction<T> => {
    const fail = (): void => bus.publish('CLOSE_EVENT', { failed: true });
    return tap({ next: () => bus.publish('CLOSE_EVENT'), error: fail, unsubscribe: fail });
  };

  return {
    actions$: inject(Actions),
    api: inject(RetirementService),
    bus,
    requests,
    state: inject(Store).selectSignal(RetirementPlanningSelectors.selectState),
    closeOverlay,
    request,
    savingAmount$: request((id) => savings.getProducts(id)).pipe(
      map((products) => totalOfProducts(products)),
      required('total of the savings'),
    ),
    underOverlay: <T>(options?: WaitingTreatmentOptions) => requests.underOverlay<T>(options),
    /** A failure shows the try-later notice and becomes this action. */
    noticeFailure:
      (failure: Action): OperatorFunction<Action, Action> =>
      (request) =>
        request.pipe(requests.reportFailure('notice'), defaultIfEmpty(failure)),
  };
}

/** Fails on an absent value, as for an answer that does not hold what was asked for. */
export const required = <T>(what: string): OperatorFunction<T, NonNullable<T>> =>
  map((value) => {
    if (value === null || value === undefined) throw new Error(`Missing ${what}`);
    return value;
  });
