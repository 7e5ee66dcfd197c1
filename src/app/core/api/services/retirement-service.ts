/*
 * Handles an employee's retirement project, its follow-up, the simulations around it and the final
 * retirement demands. The project is the one part with a link to session storage: both methods
 * that write to it first clear its stored entry, so that a later read doesn't show the old state.
 * Any new method that changes the project has to do the same. The simulations post a request and
 * leave that entry alone.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { Amount, ItemsList } from '../../models/common';
import type {
  ActionPlanSimulationRecord,
  ActionPlanSimulationRequest,
  GoalCapitalRequest,
  LifeAnnuityProductRecord,
  PensionSimulationRecord,
  PensionSimulationRequest,
  RetirementDemand,
  RetirementDemandRequest,
  RetirementFollowUp,
  RetirementProjectRecord,
  RetirementProjectRequest,
} from '../../models/retirement';
import { SessionCacheHelper } from '../../storage/session-cache-helper';
import { Apis, BaseApiService } from '../base-api-service';

@Injectable({ providedIn: 'root' })
export class RetirementService extends BaseApiService<Apis['retirement']> {
  getConfigApi() {
    return AppEnvironment.config.apis.retirement;
  }

  /** Fails with a 404 when the employee has none. */
  getCurrentProject(employeeId: string): Observable<RetirementProjectRecord> {
    // Having no project arrives as an error and not as null, so callers that expect this case have
    // to catch it.
    return this.get(this.getRouteUrl('retirementProject', { employeeId }));
  }

  putCurrentProject(employeeId: string, project: RetirementProjectRequest): Observable<unknown> {
    // Runs as soon as the method is called, before any answer from the API. If the put then fails,
    // the entry is gone all the same and the next read has to fetch the project again.
    this.clearRetirementProjectCache(employeeId);
    return this.put(this.getRouteUrl('retirementProject', { employeeId }), project);
  }

  putActionPlanNotifications(employeeId: string, hasSubscribedToNotifications: boolean): Observable<unknown> {
    // The address differs from the project's, yet the project's stored entry is cleared here too.
    this.clearRetirementProjectCache(employeeId);
    const url = this.getRouteUrl('actionPlanNotifications', { employeeId });
    return this.put(url, { hasSubscribedToNotifications });
  }

  getCurrentProjectFollowUp(employeeId: string): Observable<ItemsList<RetirementFollowUp>> {
    return this.get(this.getRouteUrl('followUp', { employeeId }));
  }

  postSimulations(
    employeeId: string,
    request: PensionSimulationRequest,
  ): Observable<PensionSimulationRecord> {
    return this.post(this.getRouteUrl('pensionSimulations', { employeeId }), request);
  }

  postActionPlanSimulations(
    employeeId: string,
    request: ActionPlanSimulationRequest,
  ): Observable<ActionPlanSimulationRecord> {
    return this.post(this.getRouteUrl('actionPlanSimulations', { employeeId }), request);
  }

  /**
   * Answers with the amount alone, wrapped in an object, so callers read `goalCapital` from it.
   */
  postGoalCapitalSimulations(
    employeeId: string,
    request: GoalCapitalRequest,
  ): Observable<{ goalCapital: Amount }> {
    return this.post(this.getRouteUrl('goalCapitalSimulations', { employeeId }), request);
  }

  getDemands(employeeId: string): Observable<ItemsList<RetirementDemand>> {
    return this.get(this.getRouteUrl('retirementDemands', { employeeId }));
  }

  postDemand(employeeId: string, demand: RetirementDemandRequest): Observable<unknown> {
    // Demands are created at the address that lists them. The answer is untyped, so the list has
    // to be read again to see the new one.
    return this.post(this.getRouteUrl('retirementDemands', { employeeId }), demand);
  }

  getLifeAnnuityProducts(employeeId: string): Observable<ItemsList<LifeAnnuityProductRecord>> {
    return this.get(this.getRouteUrl('lifeAnnuityProducts', { employeeId }));
  }

  /**
   * Public, so that code which changes the project by another way can drop the entry as well.
   */
  clearRetirementProjectCache(employeeId: string): void {
    const { url } = AppEnvironment.config.apis.retirement.routes.retirementProject;
    // The entry is named by the route's own `url` with the employee id filled in, not by the
    // result of `getRouteUrl`. One employee's call thus leaves the entries of others in place.
    SessionCacheHelper.clearSessionStorage(this.formatParams(url, { employeeId }));
  }
}
