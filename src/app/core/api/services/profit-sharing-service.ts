/*
 * Follows a bonus from its announcement to the employee's choice: the bonuses and their options,
 * the replies given, the default investments, the timeline, and simulations of tax and of the
 * employer's matching part. Most calls are addressed by employee and bonus ids. Two follow a link
 * from an earlier answer, and the tax rate needs neither.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { Amount, HateoasLink, ItemsList } from '../../models/common';
import type {
  DefaultInvestments,
  GlobalMatchingContribution,
  MatchingContribution,
  MatchingContributionRequest,
  ProfitSharingOption,
  ProfitSharingReply,
  ProfitSharingReplyRequest,
  ProfitSharings,
  ProfitSharingTimeline,
} from '../../models/profit-sharing';
import { Apis, BaseApiService } from '../base-api-service';

/** The employer's bonuses, and what the employee does with them. */
@Injectable({ providedIn: 'root' })
export class ProfitSharingService extends BaseApiService<Apis['profitsharing']> {
  getConfigApi() {
    return AppEnvironment.config.apis.profitsharing;
  }

  getProfitSharing(employeeId: string): Observable<ProfitSharings> {
    return this.getList(this.getRouteUrl('profitSharing', { employeeId }));
  }

  getProfitSharingReply(
    employeeId: string,
    latestValid?: boolean,
  ): Observable<ItemsList<ProfitSharingReply>> {
    // `latestValid` is handed on as given, undefined included; no default is chosen here.
    return this.getList(this.getRouteUrl('profitSharingReplies', { employeeId }), { latestValid });
  }

  postProfitSharingReply(
    employeeId: string,
    profitSharingId: string,
    reply: ProfitSharingReplyRequest,
  ): Observable<unknown> {
    // Replies are read from one route for the whole employee but posted to another that names the
    // bonus, so the id must be that of the bonus being answered.
    return this.post(this.getRouteUrl('postProfitSharing', { employeeId, profitSharingId }), reply);
  }

  getProfitSharingOptions(
    employeeId: string,
    includeShareholdingPaymentCeilings?: boolean,
  ): Observable<ItemsList<ProfitSharingOption>> {
    // The flag concerns the list only; the call for a single option below has no such parameter.
    const query = { includeShareholdingPaymentCeilings };
    return this.getList(this.getRouteUrl('profitSharingOptions', { employeeId }), query);
  }

  getProfitSharingOption(employeeId: string, profitSharingId: string): Observable<ProfitSharingOption> {
    return this.get(this.getRouteUrl('profitSharingOption', { employeeId, profitSharingId }));
  }

  /** Where the money goes when the employee does not answer. */
  getProfitSharingDefaultInvestments(
    employeeId: string,
    profitSharingId: string,
  ): Observable<DefaultInvestments> {
    return this.get(this.getRouteUrl('defaultInvestments', { employeeId, profitSharingId }));
  }

  /**
   * Gives the same type as the call above, but for callers that hold a link in place of the two
   * ids.
   */
  getProfitSharingDefaultInvestmentsHateoas(link?: HateoasLink): Observable<DefaultInvestments> {
    // A missing link is allowed and passes undefined as the address, next to the route's name.
    return this.get(this.getHateoasUrl('defaultInvestments', link?.href));
  }

  getProfitSharingTimeline(link?: HateoasLink): Observable<ProfitSharingTimeline> {
    return this.get(this.getHateoasUrl('profitSharingTimeLines', link?.href));
  }

  /** The marginal rate, in percent. */
  getTaxRateSimulation(
    familyStatus: string,
    numberOfTaxShares: number,
    taxRevenue: number,
  ): Observable<{ value: number } | null> {
    // The route takes no parameters: the three figures go in the query, and nothing in the request
    // names the employee. The answer may be null, so a caller can't read `value` unchecked.
    return this.get(this.getRouteUrl('marginalTaxRate'), { familyStatus, numberOfTaxShares, taxRevenue });
  }

  /**
   * Needs only the amount to invest, while the simulation below takes a fuller request and has an
   * answer type of its own.
   */
  postGlobalMatchingContributionSimulations(
    employeeId: string,
    profitSharingId: string,
    request: { investmentAmount: Amount },
  ): Observable<GlobalMatchingContribution> {
    const url = this.getRouteUrl('globalMatchingContributionSimulations', { employeeId, profitSharingId });
    return this.post(url, request);
  }

  postMatchingContributionSimulations(
    employeeId: string,
    profitSharingId: string,
    request: MatchingContributionRequest,
  ): Observable<MatchingContribution> {
    const url = this.getRouteUrl('matchingContributionSimulations', { employeeId, profitSharingId });
    return this.post(url, request);
  }

  /**
   * Removes the orders by bonus, as no single order can be named in this call.
   */
  deleteProfitSharingOrders(employeeId: string, profitSharingId: string): Observable<unknown> {
    return this.remove(this.getRouteUrl('profitSharingOrders', { employeeId, profitSharingId }));
  }
}
