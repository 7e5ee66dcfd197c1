/*
 * Takes a redemption from the first look at what can be sold, through a simulated timeline, to the
 * demand, its attachments and its follow-up. One demand at a time can be fetched as the current
 * one, while changes and deletion need its id. Every call asks the API afresh, since no demand is
 * kept here.
 */
import { HttpParams } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { DateInput } from '../../helpers/date-helper';
import type { ItemsList } from '../../models/common';
import type { LockedPart } from '../../models/demands';
import type {
  DocumentValidationRequest,
  EarlyReleaseFamily,
  RedeemableSavings,
  RedemptionDemand,
  RedemptionDemandRequest,
  RedemptionSimulationRequest,
  RedemptionTimeline,
  RedemptionTimelineSimulation,
} from '../../models/redemption';
import { Apis, BaseApiService } from '../base-api-service';

/** Redemptions and early releases. */
@Injectable({ providedIn: 'root' })
export class RedemptionService extends BaseApiService<Apis['redemption']> {
  getConfigApi() {
    return AppEnvironment.config.apis.redemption;
  }

  /** Falsy values, 0 and false included, are not sent. */
  getRedeemableSavings(
    employeeId: string,
    earlyReleaseId?: number | null,
    eventDate?: DateInput,
    personalContribution?: number | boolean | null,
    accountManagerCompanyCode?: string | null,
  ): Observable<RedeemableSavings> {
    // An `earlyReleaseId` of 0 and a `personalContribution` of false both become null, while 1500
    // or true pass unchanged. The date takes another way, through the shared conversion for API
    // dates.
    return this.get(this.getRouteUrl('redeemableSavings', { employeeId }), {
      earlyReleaseId: earlyReleaseId || null,
      eventDate: BaseApiService.getApiDateParam(eventDate),
      personalContribution: personalContribution || null,
      accountManagerCompanyCode: accountManagerCompanyCode || null,
    });
  }

  getEarlyReleaseFamilies(employeeId: string): Observable<ItemsList<EarlyReleaseFamily>> {
    return this.get(this.getRouteUrl('earlyReleaseFamilies', { employeeId }));
  }

  /** Fails with a 404 when there is none. */
  getCurrentRedemptionDemand(employeeId: string): Observable<RedemptionDemand | null> {
    // The word `CURRENT` stands where a demand's id would, so the caller needs no id to find it.
    // Callers that treat having no demand as normal have to catch the 404 themselves.
    return this.get(`${this.demandsUrl(employeeId)}/CURRENT`);
  }

  postRedemptionDemand(employeeId: string, demand: RedemptionDemandRequest): Observable<RedemptionDemand> {
    return this.post(this.demandsUrl(employeeId), demand);
  }

  /**
   * The type lets only the attachments through, so amounts or dates of a demand can't be changed
   * by this call.
   */
  patchRedemptionDemand(
    employeeId: string,
    demandId: string,
    changes: Pick<LockedPart, 'attachments'>,
  ): Observable<unknown> {
    return this.patch(`${this.demandsUrl(employeeId)}/${demandId}`, changes);
  }

  /**
   * The request itself is made by the inherited `remove`; this method only supplies the demand's
   * address.
   */
  delete(employeeId: string, demandId: string): Observable<unknown> {
    return this.remove(`${this.demandsUrl(employeeId)}/${demandId}`);
  }

  getRedemptionTimeLine(employeeId: string, redemptionDemandId: string): Observable<RedemptionTimeline> {
    return this.get(this.getRouteUrl('getRedemptionTimeline', { employeeId, redemptionDemandId }));
  }

  /**
   * Works from a request alone and needs no demand id, unlike the timeline above, which belongs to
   * an existing demand.
   */
  postRedemptionTimelineSimulation(
    employeeId: string,
    request: RedemptionSimulationRequest,
  ): Observable<RedemptionTimelineSimulation> {
    return this.post(this.getRouteUrl('postRedemptionTimelineSimulation', { employeeId }), request);
  }

  deleteInvestmentOptionFloorValues(
    employeeId: string,
    redemptionDemandId: string,
    investmentOptionId: readonly string[],
  ): Observable<unknown> {
    const url = this.getRouteUrl('deleteInvestmentOptionFloorValues', { employeeId, redemptionDemandId });
    // The parameter is repeated per id; other lists are comma-separated.
    const params = new HttpParams({ fromObject: { investmentOptionId } });
    // The common options are spread first so that they are kept, and `params` comes last so that
    // it wins over any in them.
    return this.remove(url, { ...this.getHttpOptions(), params });
  }

  validateDocument(
    employeeId: string,
    documentId: number,
    request: DocumentValidationRequest,
  ): Observable<unknown> {
    return this.post(this.getRouteUrl('documentValidations', { employeeId, documentId }), request);
  }

  getDownloadAttachmentURL(path: string): Observable<string | null> {
    // The path comes from the caller and not from a named route, so it is only completed to a full
    // API address.
    return this.getAPIFileURL(this.getApiUrl(path));
  }

  /**
   * The base address for the current demand, creation, patching and deletion; the two timeline
   * calls have routes of their own.
   */
  private demandsUrl(employeeId: string): string {
    return this.getRouteUrl('redemptionDemands', { employeeId });
  }
}
