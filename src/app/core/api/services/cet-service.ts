/*
 * Reads the interrogations about transferable days, and reads, sends or withdraws the employee's
 * reply to one of them. An interrogation's numeric id, found in the list, leads to its options,
 * its replies and the simulation of the employer's contribution. The three reply calls share
 * `repliesUrl`, so that they address the same resource.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type { EmployerContributionComputation } from '../../models/payment';
import type {
  CetGlobalSimulationRequest,
  DaysInterrogation,
  DaysInterrogationOptions,
  DaysReplies,
  DaysReplyRequest,
} from '../../models/time-savings';
import { Apis, BaseApiService } from '../base-api-service';

/**
 * These constants are keys that `getRouteUrl` looks up, not addresses. A changed value must match
 * a key of the configured routes.
 */
const ROUTE_KEY_INTERROGATIONS = 'transferableDaysInvestmentInterrogations';
const ROUTE_KEY_INTERROGATION_OPTIONS = 'transferableDaysInvestmentInterrogationOptions';
const ROUTE_KEY_INTERROGATION_REPLIES = 'transferableDaysInvestmentInterrogationReplies';
const ROUTE_KEY_INTERROGATION_GLOBAL_EMPLOYER_CONTRIBUTION_SIMLUATIONS =
  'transferableDaysInvestmentInterrogationGlobalEmployerContributionSimulations';

/** The time-savings interrogations and the employee's replies. */
@Injectable({ providedIn: 'root' })
export class CetService extends BaseApiService<Apis['investment']> {
  getConfigApi() {
    return AppEnvironment.config.apis.investment;
  }

  getCetInterrogations(employeeId: string): Observable<ItemsList<DaysInterrogation>> {
    return this.get(this.getRouteUrl(ROUTE_KEY_INTERROGATIONS, { employeeId }));
  }

  getCetInterrogationOptions(
    employeeId: string,
    interrogationId: number,
  ): Observable<DaysInterrogationOptions> {
    // Here the id is appended behind the route, whereas the replies and the simulation hand it
    // over as a route value. The two ways are not interchangeable, as they depend on how each
    // route is written.
    return this.getRecord(
      `${this.getRouteUrl(ROUTE_KEY_INTERROGATION_OPTIONS, { employeeId })}/${interrogationId}`,
    );
  }

  getCetInterrogationReplies(employeeId: string, interrogationId: number): Observable<DaysReplies> {
    // Reads the reply in force, the same `CURRENT` that `deleteCetInterrogation` removes.
    return this.getList(`${this.repliesUrl(employeeId, interrogationId)}/CURRENT`);
  }

  /**
   * Goes to the collection, without `CURRENT`. The answer may be null or lack an id, so a caller
   * must check both before using it.
   */
  postCetInterrogation(
    employeeId: string,
    interrogationId: number,
    reply: DaysReplyRequest,
  ): Observable<{ id?: string } | null> {
    return this.post(this.repliesUrl(employeeId, interrogationId), reply);
  }

  deleteCetInterrogation(employeeId: string, interrogationId: number): Observable<unknown> {
    return this.remove(`${this.repliesUrl(employeeId, interrogationId)}/CURRENT`);
  }

  /**
   * Sends a request for figures and answers with the computed contribution; the reply itself goes
   * through `postCetInterrogation`.
   */
  postCetInterrogationGlobalEmployerContributionSimulations(
    employeeId: string,
    interrogationId: number,
    request: CetGlobalSimulationRequest,
  ): Observable<EmployerContributionComputation> {
    const route = ROUTE_KEY_INTERROGATION_GLOBAL_EMPLOYER_CONTRIBUTION_SIMLUATIONS;
    return this.post(this.getRouteUrl(route, { employeeId, interrogationId }), request);
  }

  private repliesUrl(employeeId: string, interrogationId: number): string {
    return this.getRouteUrl(ROUTE_KEY_INTERROGATION_REPLIES, { employeeId, interrogationId });
  }
}
