/*
 * Sends the calls that lead from a questionnaire to signed advice. The answers make an investor
 * profile, whose id can be sent for computation; advice, projects and embedded frames are then
 * read or created under the same employee. The ids in those answers tie the steps together: an
 * advice id is needed to order what was advised and to draw up the agreement document. The class
 * keeps none of them, so the caller carries them from one call to the next.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type {
  AdvisableProductRecord,
  Advice,
  AdviceIframe,
  AdviceProjectRecord,
  AdviceProjectRequest,
  AdviceRequest,
  AdvisedOrders,
  AgreementDocument,
  InvestorProfileRecord,
  ProfileAnswer,
  ProfileQuestion,
} from '../../models/advice';
import type { AdviceType } from '../../models/advice-values';
import type { ItemsList } from '../../models/common';
import { Apis, BaseApiService } from '../base-api-service';

/** The investor profile and the robo-advisor. */
@Injectable({ providedIn: 'root' })
export class AdviceService extends BaseApiService<Apis['advice']> {
  getConfigApi() {
    return AppEnvironment.config.apis.advice;
  }

  getQuestions(): Observable<ItemsList<ProfileQuestion>> {
    return this.get(this.getRouteUrl('questions'));
  }

  /** Fails with a 404 when the employee has none. */
  getInvestorProfile(employeeId: string): Observable<InvestorProfileRecord> {
    // `CURRENT` stands where an id would, so the caller needs no profile id to read the profile in
    // force.
    return this.get(`${this.getRouteUrl('explicitInvestorProfiles', { employeeId })}/CURRENT`);
  }

  /**
   * Posts to the collection itself, without `CURRENT`; `patchExplicitInvestorProfile` is the call
   * that changes the current profile.
   */
  postExplicitInvestorProfile(
    employeeId: string,
    profile: ItemsList<ProfileAnswer>,
  ): Observable<InvestorProfileRecord> {
    return this.post(this.getRouteUrl('explicitInvestorProfiles', { employeeId }), profile);
  }

  patchExplicitInvestorProfile(
    employeeId: string,
    changes: ItemsList<ProfileAnswer>,
  ): Observable<InvestorProfileRecord> {
    // Takes the same list type as the post, but addresses the current profile, so one should exist
    // before this is called.
    return this.patch(`${this.getRouteUrl('explicitInvestorProfiles', { employeeId })}/CURRENT`, changes);
  }

  /**
   * Needs the id of a profile that the keeper already has; the answers themselves are not sent
   * again.
   */
  postExplicitInvestorProfileComputations(
    employeeId: string,
    explicitInvestorProfileId: string,
  ): Observable<InvestorProfileRecord> {
    const url = this.getRouteUrl('explicitInvestorProfileComputations', { employeeId });
    return this.post(url, { explicitInvestorProfileId });
  }

  getAdvisableProducts(employeeId: string, type: AdviceType): Observable<ItemsList<AdvisableProductRecord>> {
    return this.get(this.getRouteUrl('advisableProducts', { employeeId }), { type });
  }

  getAdvice(employeeId: string, adviceId: string): Observable<Advice> {
    return this.get(`${this.getRouteUrl('advice', { employeeId })}/${adviceId}`);
  }

  postAdvice(employeeId: string, advice: AdviceRequest): Observable<Advice> {
    return this.post(this.getRouteUrl('advice', { employeeId }), advice);
  }

  patchAdvice(employeeId: string, adviceId: string, changes: AdviceRequest): Observable<Advice> {
    return this.patch(`${this.getRouteUrl('advice', { employeeId })}/${adviceId}`, changes);
  }

  /**
   * Sends only the id, since the orders follow from the advice stored under it. The answer is
   * untyped, unlike that of `postProfitSharingAdvisedOrders`, so callers should rely only on its
   * success.
   */
  acceptArbitrationAdvice(employeeId: string, adviceId: string): Observable<unknown> {
    return this.post(this.getRouteUrl('advicePortfolioAdvisedOrders', { employeeId }), { adviceId });
  }

  postProfitSharingAdvisedOrders(employeeId: string, adviceId: string): Observable<AdvisedOrders> {
    return this.post(this.getRouteUrl('profitSharingAdvisedOrders', { employeeId }), { adviceId });
  }

  createProject(employeeId: string, project: AdviceProjectRequest): Observable<AdviceProjectRecord> {
    return this.post(this.getRouteUrl('projects', { employeeId }), project);
  }

  /**
   * The default applies when `status` is left out: `getProjects('7')` asks for `AVAILABLE`
   * projects of any product. To ask for unavailable ones without naming a product, pass null or
   * undefined in second place.
   */
  getProjects(
    employeeId: string,
    productId?: string | null,
    status: 'AVAILABLE' | 'UNAVAILABLE' = 'AVAILABLE',
  ): Observable<AdviceProjectRecord[]> {
    return this.get(this.getRouteUrl('projects', { employeeId }), { productId, status });
  }

  postAdviceIframes(employeeId: string, profileId: string, projectId: string): Observable<AdviceIframe> {
    return this.post(this.getRouteUrl('adviceIframes', { employeeId }), { profileId, projectId });
  }

  /**
   * `frameId` goes into the address and only the status into the body.
   */
  patchAdviceIframes(employeeId: string, frameId: string, status: string): Observable<unknown> {
    return this.patch(`${this.getRouteUrl('adviceIframes', { employeeId })}/${frameId}`, { status });
  }

  /**
   * One document covers all the advice in the list, so the ids are sent together in a single call.
   */
  postAgreementDocumentForAdvices(
    employeeId: string,
    adviceIds: readonly string[],
  ): Observable<AgreementDocument> {
    return this.post(this.getRouteUrl('agreementDocuments', { employeeId }), { adviceIds });
  }

  /** Tells the keeper that the document has been signed. */
  patchAgreementDocument(employeeId: string, documentId: string): Observable<unknown> {
    // The body is null because the address alone says which document is meant.
    return this.patch(`${this.getRouteUrl('agreementDocuments', { employeeId })}/${documentId}`, null);
  }
}
