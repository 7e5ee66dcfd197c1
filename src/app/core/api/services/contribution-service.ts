/*
 * Fetches the editorial content of the app: news, teasers, messages, guides, contacts and legal
 * texts. Most calls are made for one employee, while a few need no id and so can serve before
 * sign-in. Every call here reads; nothing is written back. Some list answers are typed as partial,
 * so their callers must allow for a missing list.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type {
  ApplicationConfiguration,
  Charity,
  CmsMessage,
  CmsText,
  Contact,
  Documentation,
  EarlyReleaseBlock,
  EarlyReleaseReason,
  FaqTheme,
  NewsRecord,
  RetirementGuide,
} from '../../models/cms';
import type { TosChannel } from '../../models/cms-values';
import type { ItemsList } from '../../models/common';
import type { Teaser } from '../../models/dashboard';
import type { FeatureCode } from '../../models/feature-code';
import { Apis, BaseApiService } from '../base-api-service';

/** The CMS: messages, news, guides and legal texts. */
@Injectable({ providedIn: 'root' })
export class ContributionService extends BaseApiService<Apis['contribution']> {
  getConfigApi() {
    return AppEnvironment.config.apis.contribution;
  }

  /**
   * `Partial` means that the answer may come without its items, which is not the same as an empty
   * list.
   */
  getNews(employeeId: string, featureCode: string): Observable<Partial<ItemsList<NewsRecord>>> {
    return this.get(this.getRouteUrl('news', { employeeId }), { featureCode });
  }

  getTeasing(employeeId: string, featureCode: string): Observable<Partial<ItemsList<Teaser>>> {
    return this.get(this.getRouteUrl('teasing', { employeeId }), { featureCode });
  }

  /** Without a feature code: every message of the employee. */
  getMessages(
    employeeId: string,
    profitSharingOrganizationNumber?: string | null,
    ...featureCode: FeatureCode[]
  ): Observable<Partial<ItemsList<CmsMessage>>> {
    // `featureCode` is a rest parameter, hence an empty array and never undefined when no code is
    // given. Codes start in third place: `getMessages(id, null, code)` filters by code without
    // naming an organization.
    return this.get(this.getRouteUrl('messages', { employeeId }), {
      featureCode,
      profitSharingOrganizationNumber,
    });
  }

  /** Those for everybody, read before anybody has signed in. */
  getCurrentMessages(): Observable<Partial<ItemsList<CmsMessage>>> {
    return this.get(this.getRouteUrl('currentMessages'));
  }

  getEarlyReleases(employeeId: string): Observable<ItemsList<EarlyReleaseBlock>> {
    return this.get(this.getRouteUrl('earlyReleases', { employeeId }));
  }

  getEarlyReleasesCurrentReason(employeeId: string, reasonCode: string): Observable<EarlyReleaseReason> {
    // The reason's code is the last segment of the address, so it must be a single code as the
    // keeper knows it.
    return this.get(`${this.getRouteUrl('earlyReleaseCurrentReason', { employeeId })}/${reasonCode}`);
  }

  getDocumentations(employeeId: string): Observable<ItemsList<Documentation>> {
    return this.getList(this.getRouteUrl('documentations', { employeeId }));
  }

  /**
   * The address comes from `path`, a link found in other data, and not from the employee's id.
   */
  getCharity(_employeeId: string, path: string): Observable<Charity> {
    return this.get(this.getHateoasUrl('charity', path));
  }

  getFaq(employeeId: string): Observable<ItemsList<FaqTheme>> {
    return this.getList(this.getRouteUrl('faq', { employeeId }));
  }

  getContacts(employeeId: string): Observable<ItemsList<Contact>> {
    return this.getList(this.getRouteUrl('contacts', { employeeId }));
  }

  getLegalNotices(application: TosChannel): Observable<ItemsList<CmsText>> {
    return this.getList(this.getRouteUrl('legalNotices'), { application });
  }

  /**
   * Serves both sides of the sign-in: with an id the employee's own terms are read, without one
   * the public terms. `application` filters both in the same way.
   */
  getTOS(application: TosChannel, employeeId?: string | null): Observable<ItemsList<CmsText>> {
    const url = employeeId ? this.getRouteUrl('TOS', { employeeId }) : this.getRouteUrl('TOSPublic');
    return this.getList(url, { application });
  }

  getTosByUrl(path: string): Observable<ItemsList<CmsText>> {
    // The address comes from a given path instead of a route key, so the route is named by hand,
    // and before the request is made.
    this.setCurrentRoute('TOS');
    // The channel is fixed to `MOBILE` here, while `getTOS` leaves it to the caller.
    return this.getList(this.getApiUrl(path), { application: 'MOBILE' });
  }

  /**
   * Both values go out as query parameters, so the answer can differ by system and by app version.
   */
  getAppConfig(os: 'iOS' | 'Android', version: string): Observable<ApplicationConfiguration> {
    return this.get(this.getRouteUrl('appConfig'), { os, version });
  }

  getCurrentRetirementGuides(employeeId: string): Observable<RetirementGuide> {
    return this.get(this.getRouteUrl('retirementGuides', { employeeId }));
  }

  retrieveSecurityRules(): Observable<CmsText> {
    return this.get(this.getRouteUrl('securityRules'));
  }

  /**
   * Answers with a list of texts, whereas `retrieveSecurityRules` answers with a single one.
   */
  retrieveGeneralDataProtectionRegulation(): Observable<ItemsList<CmsText>> {
    return this.getList(this.getRouteUrl('generalDataProtectionRegulation'));
  }
}
