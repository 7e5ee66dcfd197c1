/*
 * Keeps the state of the signed-in employee and answers questions about it. User data,
 * authorizations and warnings each sit in a BehaviorSubject, which serves both the direct getters
 * and the public streams, while the employee id and the theme code go through StorageHelper.
 * Questions about rights pass through `recordsOf` and those about warnings through `findWarning`,
 * so a change to either helper reaches all the methods built on it. Nothing here loads data: until
 * the setters are called, the lists are empty and the record is null.
 */
import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';
import {
  Authorization,
  BirthPlace,
  DenialReason,
  PostalAddress,
  ProfileWarning,
  UserConnection,
  UserData,
} from '../models/employee';
import { AuthorizationCode, FeatureCode } from '../models/feature-code';
import { EmployeeDataKind, ProfileWarningReason } from '../models/profile-values';
import { StorageHelper } from '../storage/storage-helper';

/**
 * An id is found again only under the key it was stored with, so renaming this one loses an id
 * already held in the session.
 */
const EMPLOYEE_ID = 'EmployeeId';
const BREVALT_INTERMEDIARY = 25000;

export interface UserBirthInformation {
  givenName?: string;
  date?: string;
  place?: BirthPlace;
}

/**
 * Who has signed in and what they may do. The sign-in fills it; only the employee id outlives a restart of the
 * app, and only the company's theme its closing.
 */
@Injectable({ providedIn: 'root' })
export class UserProvider {
  /**
   * A late subscriber gets the current value at once, which before the first set is null here and
   * an empty list in the two subjects below.
   */
  private readonly userDataSubject = new BehaviorSubject<UserData | null>(null);
  private readonly authorizationsSubject = new BehaviorSubject<Authorization[]>([]);
  private readonly profileWarningsSubject = new BehaviorSubject<ProfileWarning[]>([]);
  private userConnection?: UserConnection;

  /**
   * The streams hide `next`, so outside code can publish a new value only through the setters.
   */
  readonly userData$ = this.userDataSubject.asObservable();
  readonly authorizations$ = this.authorizationsSubject.asObservable();
  readonly profileWarnings$ = this.profileWarningsSubject.asObservable();

  getEmployeeId(): string | null {
    return StorageHelper.getSessionStorage(EMPLOYEE_ID);
  }

  /** For code that only runs behind the sign-in: a request must never go out with an empty id. */
  requireEmployeeId(): string {
    const id = this.getEmployeeId();
    // A check for null is enough for ids stored by `setEmployeeId`, which removes the entry when
    // it is given an empty string.
    if (id === null) throw new Error('No employee is signed in');
    return id;
  }

  /**
   * Touches the id alone: user data, authorizations, warnings and connection stay as they are and
   * have to be reset through their own setters.
   */
  setEmployeeId(id?: string | null): void {
    if (id) StorageHelper.setSessionStorage(EMPLOYEE_ID, id);
    else StorageHelper.removeSessionStorage(EMPLOYEE_ID);
  }

  getCompanyNumber(): number | null {
    const id = this.getEmployeeId();
    // The company number is the part before the first hyphen: '1234-5678-90' gives 1234, and an id
    // without a hyphen is taken whole. A first part that is not numeric gives NaN, not null.
    return id ? Number(id.split('-', 1)[0]) : null;
  }

  getUserConnection(): UserConnection | undefined {
    return this.userConnection;
  }

  setUserConnection(connection: UserConnection | undefined): void {
    this.userConnection = connection;
  }

  getUserData(): UserData | null {
    return this.userDataSubject.value;
  }

  setUserData(data: UserData | null): void {
    this.userDataSubject.next(data);
  }

  /** Mutates the held record: `userData$` does not emit. */
  setUserAddress(address: PostalAddress): void {
    const data = this.getUserData();
    // Without a record the address is dropped; it is not kept for a record that arrives later.
    if (data) data.address = address;
  }

  /** Mutates the held record: `userData$` does not emit. */
  updateUserBirthInformation({ givenName, date, place }: UserBirthInformation): void {
    const data = this.getUserData();
    if (!data) return;
    // All three fields are replaced, not merged: a birth date left out of the argument clears the
    // one held before.
    data.maidenName = givenName;
    data.birthDate = date;
    // The copies keep the caller's objects apart from the record, and spreading undefined gives an
    // empty object. A place with only country '001' becomes that country plus `department: {}` and
    // `city: {}`, so readers find all three parts.
    data.birthPlace = {
      country: { ...place?.country },
      department: { ...place?.department },
      city: { ...place?.city },
    };
  }

  getPersonalEmail(): string | null {
    return this.findEmail(EmployeeDataKind.PERSONAL);
  }

  getRescueEmail(): string | null {
    return this.findEmail(EmployeeDataKind.RESCUE);
  }

  getPersonalPhone(): string | null {
    const phones = this.getUserData()?.phones;
    return phones?.find(({ type }) => type === EmployeeDataKind.PERSONAL)?.value ?? null;
  }

  getUserMail(): string | null {
    // Before there is a record the answer is this text, so a result other than null does not prove
    // that there is an address. Null means that the record has neither a personal nor a rescue
    // one.
    if (!this.getUserData()) return 'no - Email';
    return this.getPersonalEmail() ?? this.getRescueEmail();
  }

  /** With blanks that keep it on one line. */
  getCallCenterPhone(): string | null {
    return this.getUserData()?.callCenterPhone?.replaceAll(' ', '\u00a0') ?? null;
  }

  /** The partner insurer answers these employees' calls, at hours of its own. */
  hasBrevaltIntermediary(): boolean {
    // The comparison is strict: an id held as the string '25000' would not match, and a missing
    // record or intermediary gives false.
    return this.getUserData()?.intermediary?.id === BREVALT_INTERMEDIARY;
  }

  getCustomThemeVisualCode(): string | null {
    return StorageHelper.getLocalStorage(AppEnvironment.config.auth.themeVisualCode);
  }

  setCustomTheme(code?: string | null): void {
    // The storage key comes from the configuration, and the getter reads the same one; a code
    // stored under another key is not found again.
    const { themeVisualCode } = AppEnvironment.config.auth;
    if (code) StorageHelper.setLocalStorage(themeVisualCode, code);
    else StorageHelper.removeLocalStorage(themeVisualCode);
  }

  get authorizations(): Authorization[] {
    // This is the held array itself: changing it in place would alter the answers below without
    // `authorizations$` emitting. Assign a new list instead.
    return this.authorizationsSubject.value;
  }

  set authorizations(list: Authorization[] | null | undefined) {
    // Null and undefined become an empty list, so the queries can filter without a check, and no
    // list means no rights.
    this.authorizationsSubject.next(list ?? []);
  }

  isAuthorized(code: AuthorizationCode): boolean {
    return this.isAuthorizedForAnyOf([code]);
  }

  isAuthorizedForAll(codes: readonly AuthorizationCode[] = []): boolean {
    // Each code needs a granting record of its own. The length check is needed because `every`
    // holds for an empty list, which would otherwise grant access when no code is named.
    return codes.length > 0 && codes.every((code) => this.isAuthorized(code));
  }

  isAuthorizedForAnyOf(codes: readonly AuthorizationCode[] = []): boolean {
    // One granting record is enough, even beside a denied one for the same feature. With EP_OP_RIB
    // listed once as denied and once as authorized, the answer is true.
    return this.recordsOf(codes).some(({ authorized }) => authorized);
  }

  isAuthorizedOrInOppositionForAnyOf(codes: readonly AuthorizationCode[] = []): boolean {
    // A denied record passes too if its reason is OPPOSITION; other denial reasons do not.
    return this.recordsOf(codes).some(
      ({ authorized, denialReason }) => authorized || denialReason === DenialReason.OPPOSITION,
    );
  }

  hasDenialReason(code: AuthorizationCode, reason: DenialReason): boolean {
    // A reason on a granted record is ignored. With a denied and a granted record for one feature,
    // this can be true while `isAuthorized` is true as well.
    return this.recordsOf([code]).some(
      ({ authorized, denialReason }) => !authorized && denialReason === reason,
    );
  }

  isAddrAuth(): boolean {
    return this.isAuthorized(FeatureCode.EP_OP_ADR);
  }

  isBankAuth(): boolean {
    return this.isAuthorized(FeatureCode.EP_OP_RIB);
  }

  isAuthorizedToDisplayPersonalDetails(): boolean {
    return this.isAuthorizedForAnyOf([FeatureCode.EP_OP_ADR, FeatureCode.EP_OP_DDNA, FeatureCode.EP_OP_IFU]);
  }

  hasDocumentationAuthorization(): boolean {
    return this.isAuthorized(FeatureCode.EP_GP_DOC);
  }

  hasLifeAnnuityAuthorization(): boolean {
    return this.isAuthorized(FeatureCode.LIQUIDATION_RENTES);
  }

  canManageIbanOnMobile(): boolean {
    // The three parts read the state in different ways: the mobile number counts as present while
    // no warning denies it, but the IBAN part needs a warning to be there. With an empty warning
    // list the result is therefore false, whatever the rights.
    return this.hasMobileNumber() && this.isBankAuth() && this.hasUnconfirmedIban();
  }

  get profileWarnings(): ProfileWarning[] {
    return this.profileWarningsSubject.value;
  }

  set profileWarnings(list: ProfileWarning[] | null | undefined) {
    this.profileWarningsSubject.next(list ?? []);
  }

  hasUnconfirmedEmail(): boolean {
    return this.isWarnedOf(ProfileWarningReason.INVALID_EMAIL);
  }

  hasUnconfirmedPersonalEmail(): boolean {
    return this.isWarnedOf(ProfileWarningReason.UNCONFIRMED_EMAIL);
  }

  hasMissingBirthInformation(): boolean {
    return this.isWarnedOf(ProfileWarningReason.MISSING_BIRTH_INFORMATION);
  }

  hasUnconfirmedIban(): boolean {
    return this.isWarnedOf(ProfileWarningReason.NO_BANK_DETAIL);
  }

  hasUnconfirmedAddress(): boolean {
    return this.isWarnedOf(ProfileWarningReason.INVALID_ADDRESS);
  }

  hasMobileNumber(): boolean {
    // The warning reports an absence, hence the negation: before any warnings are set, the answer
    // is true. `hasRescueEmail` works the same way.
    return !this.isWarnedOf(ProfileWarningReason.NO_MOBILE_NUMBER);
  }

  hasOtpMobilePosted(): boolean {
    return this.isWarnedOf(ProfileWarningReason.OTP_MOBILE_POSTED);
  }

  getOtpMobilePostedDate(): string | undefined {
    // Can be undefined although `hasOtpMobilePosted` is true, namely when the warning carries no
    // data or no date.
    return this.findWarning(ProfileWarningReason.OTP_MOBILE_POSTED)?.data?.date;
  }

  hasRescueEmail(): boolean {
    return !this.isWarnedOf(ProfileWarningReason.NO_RESCUE_EMAIL);
  }

  hasInvalidRescueEmail(): boolean {
    return this.isWarnedOf(ProfileWarningReason.INVALID_RESCUE_MAIL);
  }

  hasPeriodicControlRequired(): boolean {
    return this.isWarnedOf(ProfileWarningReason.REQUIRED_PERIODIC_CONTROL);
  }

  private findEmail(kind: EmployeeDataKind): string | null {
    // The first entry of the kind wins; later ones of the same kind are not looked at.
    return this.getUserData()?.emails?.find(({ type }) => type === kind)?.value ?? null;
  }

  private recordsOf(codes: readonly AuthorizationCode[]): Authorization[] {
    // Keeps all records of a feature, where `find` would stop at the first: a grant listed after a
    // denial must still count. Feature codes that nobody asks about simply do not match.
    return this.authorizations.filter(({ featureCode }) => codes.includes(featureCode as AuthorizationCode));
  }

  private findWarning(reason: ProfileWarningReason): ProfileWarning | undefined {
    return this.profileWarnings.find((warning) => warning.reason === reason);
  }

  private isWarnedOf(reason: ProfileWarningReason): boolean {
    return this.findWarning(reason) !== undefined;
  }
}
