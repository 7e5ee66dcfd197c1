/*
 * Reads and changes what is known of an employee: identity, addresses, bank details, preferences,
 * authorizations and alerts. Each method builds an address from the employee's id, or from a link
 * in earlier data, and passes the request to the base class. Reads and writes of one subject
 * mostly share a route and differ in the verb. Nothing is cached here, so a screen that shows a
 * changed value has to read it again or update its own copy. Some writes take an extra proof in
 * their headers.
 */
import { HttpHeaders, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  AddressLines,
  Authorization,
  EmployeeUpdate,
  ProfileWarning,
  UserData,
} from '../../models/employee';
import type {
  AutomatedDocumentControl,
  AutomatedDocumentControlRequest,
  BankDetails,
  BankDetailsUpdate,
  BirthInformation,
  EmployeeCompany,
  IdentityDocumentCheck,
  KycValues,
  PartnerContract,
  PartnerContractDocument,
  Preference,
  PreferenceUpdate,
  RoboAdvisorAlert,
  RoboAdvisorAlertRequest,
  SecurePostalMailUpdate,
  SsoConsent,
  TaxAddress,
  WealthInformation,
} from '../../models/employee-details';
import type {
  EmployeeDataKind,
  IdentityDocumentCode,
  ProfileWarningReason,
} from '../../models/profile-values';
import { Apis, BaseApiService } from '../base-api-service';

/** The employee's own record: who they are, where they live and bank, what they may do and have agreed to. */
@Injectable({ providedIn: 'root' })
export class EmployeeService extends BaseApiService<Apis['employee']> {
  getConfigApi() {
    return AppEnvironment.config.apis.employee;
  }

  getUserData(employeeId: string): Observable<UserData> {
    return this.getRecord(this.getRouteUrl('getUserData', { employeeId }));
  }

  getAuthorizations(employeeId: string): Observable<ItemsList<Authorization>> {
    // Asks for the refused authorizations as well. Finding an entry in the list is therefore no
    // proof that the employee may do the thing; the entry itself has to be looked at.
    return this.getList(this.getRouteUrl('authorization', { employeeId }), { includeNotAllowed: true });
  }

  getProfileWarnings(employeeId: string): Observable<ItemsList<ProfileWarning>> {
    return this.get(this.getRouteUrl('profileWarnings', { employeeId }));
  }

  /**
   * Gives the whole `HttpResponse`, so the caller can read the status and headers as well as the
   * body. `body` is an empty object unless given, for warnings that need no more than their reason
   * in the address.
   */
  updateProfileData(
    employeeId: string,
    warning: ProfileWarningReason,
    body = {},
  ): Observable<HttpResponse<unknown>> {
    return this.putForResponse(`${this.getRouteUrl('profileWarnings', { employeeId })}/${warning}`, body);
  }

  /**
   * Addresses the same warning as `updateProfileData`, by its reason and not by an id, so one
   * employee has one address per reason.
   */
  deleteProfileData(employeeId: string, warning: ProfileWarningReason): Observable<unknown> {
    return this.remove(`${this.getRouteUrl('profileWarnings', { employeeId })}/${warning}`);
  }

  /**
   * Sends a patch: the body holds the fields to change, not the whole record that `getUserData`
   * returns.
   */
  updateEmployeeData(employeeId: string, changes: EmployeeUpdate): Observable<unknown> {
    return this.patch(this.getRouteUrl('updateData', { employeeId }), changes);
  }

  patchSecurePostalMail(employeeId: string, change: SecurePostalMailUpdate): Observable<unknown> {
    return this.patch(this.getRouteUrl('securePostalMail', { employeeId }), change);
  }

  getCurrentBirthInformation(employeeId: string): Observable<BirthInformation> {
    return this.get(this.getRouteUrl('birthInformation', { employeeId }));
  }

  updateBirthInformation(
    employeeId: string,
    information: BirthInformation,
    certificationToken?: string | null,
  ): Observable<unknown> {
    // The header is added only when there is a token. Otherwise an empty object goes out, so the
    // keeper never receives a header reading "null" or "undefined".
    return this.put(
      this.getRouteUrl('birthInformation', { employeeId }),
      information,
      certificationToken ? { 'X-Body-Certification': certificationToken } : {},
    );
  }

  getPartnerContracts(employeeId: string): Observable<ItemsList<PartnerContract>> {
    return this.get(this.getRouteUrl('partnerContracts', { employeeId }));
  }

  getPartnerContractDocuments(employeeId: string): Observable<ItemsList<PartnerContractDocument>> {
    return this.get(this.getRouteUrl('partnerContractDocuments', { employeeId }));
  }

  /**
   * Takes the link found in a contract document, not an id. The result can be null;
   * `PdfDownloads.resolve` accepts such a call and turns null into the try-later notice.
   */
  getPartnerContractDocumentURL(documentUrl: string): Observable<string | null> {
    return this.getAPIFileURL(documentUrl);
  }

  getKycValues(): Observable<ItemsList<KycValues>> {
    return this.getList(this.getRouteUrl('kycValues'));
  }

  /** Fails with a 404 when the employee has none. */
  getCurrentIdentityDocument(employeeId: string): Observable<IdentityDocumentCheck> {
    return this.get(this.getRouteUrl('currentIdentityDocument', { employeeId }));
  }

  /**
   * Despite its `get`, this posts: each call asks the keeper for a place to send a file of the
   * given type. The address may be null, which the caller must check before sending anything.
   */
  getPostFilesUrl(employeeId: string, type: IdentityDocumentCode): Observable<string | null> {
    return this.postForLocation(this.getRouteUrl('files', { employeeId }), { type });
  }

  postAutomatedDocumentControls(
    employeeId: string,
    request: AutomatedDocumentControlRequest,
  ): Observable<AutomatedDocumentControl> {
    // The controls are asked for in one call and the answer describes the control, so the caller
    // needs its result to know how to go on.
    return this.post(this.getRouteUrl('automatedDocumentControls', { employeeId }), request);
  }

  /**
   * Answers with the same type that it takes, so the caller can show what came back instead of
   * what was sent.
   */
  postWealth(employeeId: string, wealth: WealthInformation): Observable<WealthInformation> {
    return this.post(this.getRouteUrl('wealth', { employeeId }), wealth);
  }

  getBankDetails(employeeId: string): Observable<BankDetails> {
    return this.getRecord(this.getRouteUrl('bankDetails', { employeeId }));
  }

  /** The headers carry the proof of a strong authentication, once there is one. */
  putBankDetails(employeeId: string, details: BankDetailsUpdate, headers?: HttpHeaders): Observable<unknown> {
    // `headers` stays undefined on a first attempt without proof. The details are sent in full
    // each time, so a second attempt must repeat them along with the headers.
    return this.put(this.getRouteUrl('bankDetails', { employeeId }), details, headers);
  }

  /** The headers carry the proof of a strong authentication, once there is one. */
  putAddressesDetails(employeeId: string, address: AddressLines, headers?: HttpHeaders): Observable<unknown> {
    // Works as `putBankDetails` does: the same call serves with and without the proof.
    return this.put(this.getRouteUrl('postalAddress', { employeeId }), address, headers);
  }

  getCurrentTaxAddress(employeeId: string): Observable<TaxAddress> {
    return this.getRecord(this.getRouteUrl('currentTaxAddress', { employeeId }));
  }

  /**
   * Writes to the route that `getCurrentTaxAddress` reads, and takes no headers, unlike the postal
   * address.
   */
  putTaxAddress(employeeId: string, address: AddressLines): Observable<unknown> {
    return this.put(this.getRouteUrl('currentTaxAddress', { employeeId }), address);
  }

  getPreferences(employeeId: string): Observable<ItemsList<Preference>> {
    return this.get(this.getRouteUrl('preferences', { employeeId }));
  }

  /**
   * A patch of a list: it carries the preferences to change, in the wrapper that `getPreferences`
   * also uses.
   */
  updateEmployeePreferences(
    employeeId: string,
    preferences: ItemsList<PreferenceUpdate>,
  ): Observable<unknown> {
    return this.patch(this.getRouteUrl('preferences', { employeeId }), preferences);
  }

  postSsoConsentEmployeePreference(employeeId: string, consent: SsoConsent): Observable<unknown> {
    return this.post(this.getRouteUrl('ssoConsentPreferences', { employeeId }), consent);
  }

  /**
   * The address is chosen by its kind, not by its text, so the caller does not need to know the
   * email itself.
   */
  deleteEmail(employeeId: string, emailType: EmployeeDataKind): Observable<unknown> {
    return this.remove(this.getRouteUrl('emailsByType', { employeeId, emailType }));
  }

  getCompaniesCurrent(employeeId: string): Observable<EmployeeCompany> {
    return this.getRecord(this.getRouteUrl('companiesCurrent', { employeeId }));
  }

  getRoboAdvisorAlerts(employeeId: string): Observable<ItemsList<RoboAdvisorAlert>> {
    return this.get(this.getRouteUrl('roboAdvisorAlerts', { employeeId }));
  }

  /**
   * Answers with a string, whereas `updateRoboAdvisorAlerts` answers with the whole alert. A
   * caller that shows the new alert has to build it or read the list again.
   */
  createRoboAdvisorAlerts(employeeId: string, alert: RoboAdvisorAlertRequest): Observable<string> {
    return this.post(this.getRouteUrl('roboAdvisorAlerts', { employeeId }), alert);
  }

  updateRoboAdvisorAlerts(
    employeeId: string,
    { id, threshold }: Pick<RoboAdvisorAlert, 'id' | 'threshold'>,
  ): Observable<RoboAdvisorAlert> {
    // The id goes into the address and only the threshold into the body: `{ id: '7', threshold: 5
    // }` patches the alert `7` with `{ threshold: 5 }`. A whole alert may be passed, as its other
    // fields are left out.
    return this.patch(`${this.getRouteUrl('roboAdvisorAlerts', { employeeId })}/${id}`, { threshold });
  }

  /**
   * Needs the id that `getRoboAdvisorAlerts` lists, since an employee can have several alerts.
   */
  deleteRoboAdvisorAlerts(employeeId: string, alertId: string): Observable<unknown> {
    return this.remove(`${this.getRouteUrl('roboAdvisorAlerts', { employeeId })}/${alertId}`);
  }
}
