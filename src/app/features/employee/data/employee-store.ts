/*
 * Keeps the employee held in `UserProvider` in step with the API. `loadUserConnection` has to
 * succeed first, because it stores the id that the other requests need. The `init` loads run
 * through `track`, which records progress and failures in the state, while most writes go through
 * `change`, which drops the cached record. Several writes then patch the shown data by hand, and a
 * 'profile' signal makes `renew` read the record and the warnings again.
 */
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, merge, Observable, retry, switchMap, takeWhile, tap, timeout } from 'rxjs';
import { TealiumUtagService } from '@core/analytics/tealium-utag-service';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { EmployeeService } from '@core/api/services/employee-service';
import { AuthService } from '@core/auth/auth-service';
import { UserProvider } from '@core/context/user-provider';
import type { ItemsList } from '@core/models/common';
import type {
  AddressLines,
  Authorization,
  Country,
  EmployeeUpdate,
  PostalAddress,
  ProfileWarning,
  UserConnection,
  UserData,
} from '@core/models/employee';
import type { Preference, PreferenceUpdate } from '@core/models/employee-details';
import type { LoadStatus } from '@core/models/load-status';
import { EmployeeDataKind, ProfileWarningReason } from '@core/models/profile-values';
import { PageStack } from '@core/navigation/page-stack';
import { SessionCacheHelper } from '@core/storage/session-cache-helper';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { trackStatus } from '@core/store/track-status';
import { CustomThemeProvider } from './custom-theme-provider';

/** The sign-in waits for the profile: after this many milliseconds an unanswered request counts as failed. */
const PROFILE_TIMEOUT = 30_000;

export interface EmployeeState {
  mobileEmployeeAuthInfoLoadStatus: LoadStatus;
  employeeDataLoadStatus: LoadStatus;
  employeeAuthorizationsLoadStatus: LoadStatus;
  employeeProfileWarningsLoadStatus: LoadStatus;
  /** Of the last load that failed. */
  loadErrorMessage: string | null;
  /**
   * Null until `loadPreferences` has answered; an employee without preferences gives an empty list
   * instead.
   */
  preferences: Preference[] | null;
}

/**
 * The keys of `EmployeeState` whose value is a `LoadStatus`. The other keys map to `never` and
 * drop out of the union, so `track` cannot be told to write a status into `loadErrorMessage` or
 * `preferences`.
 */
type StatusField = {
  [K in keyof EmployeeState]: EmployeeState[K] extends LoadStatus ? K : never;
}[keyof EmployeeState];

const INITIAL_STATE: EmployeeState = {
  mobileEmployeeAuthInfoLoadStatus: 'NOT_LOADED',
  employeeDataLoadStatus: 'NOT_LOADED',
  employeeAuthorizationsLoadStatus: 'NOT_LOADED',
  employeeProfileWarningsLoadStatus: 'NOT_LOADED',
  loadErrorMessage: null,
  preferences: null,
};

/**
 * Loads and changes the signed-in employee's record. Who they are goes to `UserProvider`, which every feature
 * reads; how far the loading has come stays here. Nothing is sent before somebody subscribes.
 */
@Injectable({ providedIn: 'root' })
export class EmployeeStore extends ObservableStore<EmployeeState> {
  private readonly employeeService = inject(EmployeeService);
  private readonly authService = inject(AuthService);
  private readonly user = inject(UserProvider);
  private readonly theme = inject(CustomThemeProvider);
  private readonly tags = inject(TealiumUtagService);
  private readonly requests = inject(Requests);
  private readonly pages = inject(PageStack);

  constructor() {
    super(INITIAL_STATE);
    // A new signal cancels a renewal that is still running, so an older answer cannot overwrite a
    // newer one. `takeUntilDestroyed` without an argument needs an injection context, which the
    // constructor provides.
    injectOutdated('profile')
      .pipe(
        switchMap(() => this.renew()),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  /**
   * Does more than clear this store: the return of `mobileEmployeeAuthInfoLoadStatus` to
   * 'NOT_LOADED' is what makes each `PerSignInStore` reset itself. What `UserProvider` holds is
   * not touched here.
   */
  reset(): void {
    this.setState(INITIAL_STATE);
  }

  initMobileEmployeeAuthInformation(): Observable<UserConnection> {
    return this.track('mobileEmployeeAuthInfoLoadStatus', this.loadUserConnection());
  }

  /**
   * The bare load, without the time limit and the status that `initMobileEmployeeAuthInformation`
   * adds; a failure reaches the subscriber alone.
   */
  loadUserConnection(): Observable<UserConnection> {
    return this.authService.me().pipe(
      tap((connection) => {
        // Thrown inside `tap`, this becomes an error of the stream. It stands before the setters,
        // so an answer without an id changes nothing in `UserProvider`, the theme or the tags.
        if (!connection.id) throw new Error('The identity service has not said who signed in');
        this.user.setUserConnection(connection);
        this.user.setEmployeeId(connection.id);
        this.theme.registerVisualTheme(connection.customTheme?.visualCode);
        // True when the answer carries no date of an earlier connection.
        this.tags.setInDataLayer('custom.firstConnection', !connection.lastConnectionDateTime);
      }),
    );
  }

  /**
   * The employee id is read when the method is called, not on subscription, so the connection must
   * have been loaded before the call. The same goes for the other methods that pass
   * `this.employeeId`.
   */
  initEmployeeData(): Observable<UserData> {
    return this.track(
      'employeeDataLoadStatus',
      this.employeeService.getUserData(this.employeeId).pipe(tap((data) => this.user.setUserData(data))),
    );
  }

  initEmployeeAuthorizations(): Observable<ItemsList<Authorization>> {
    return this.track(
      'employeeAuthorizationsLoadStatus',
      this.employeeService
        .getAuthorizations(this.employeeId)
        .pipe(tap(({ items }) => (this.user.authorizations = items))),
    );
  }

  initEmployeeProfileWarnings(): Observable<ItemsList<ProfileWarning>> {
    return this.track(
      'employeeProfileWarningsLoadStatus',
      this.employeeService
        .getProfileWarnings(this.employeeId)
        .pipe(tap(({ items }) => (this.user.profileWarnings = items))),
    );
  }

  /**
   * Not tracked: there is no status for it, and a failure leaves both `preferences` and
   * `loadErrorMessage` as they were.
   */
  loadPreferences(): Observable<Preference[]> {
    return this.employeeService.getPreferences(this.employeeId).pipe(
      // The API leaves `items` out when there are none.
      map(({ items }: Partial<ItemsList<Preference>>) => items ?? []),
      tap((preferences) => this.patchState({ preferences })),
    );
  }

  updateEmployeePreferences(preferences: readonly PreferenceUpdate[]): Observable<unknown> {
    // Copies just the three fields the request takes, so that anything else the caller's objects
    // carry is not sent.
    const items = preferences.map(({ id, type, enabled }) => ({ id, type, enabled }));
    return this.change(this.employeeService.updateEmployeePreferences(this.employeeId, { items }));
  }

  postSsoConsentEmployeePreference(partner: string, enable: boolean): Observable<unknown> {
    return this.change(
      this.employeeService.postSsoConsentEmployeePreference(this.employeeId, { partner, enable }),
    );
  }

  updateEmployee(update: EmployeeUpdate): Observable<unknown> {
    return this.change(this.employeeService.updateEmployeeData(this.employeeId, update));
  }

  /** The employee confirms that the address on file is right. */
  validAddress(): Observable<unknown> {
    return this.updateEmployee({ addressStatus: 'VALID' }).pipe(
      tap(() => {
        // Reached only when the update has emitted; after an error the address and its warnings
        // stay. Without an address on file there is nothing to mark, but the warnings still go.
        const address = this.user.getUserData()?.address;
        if (address) this.showAddress({ ...address, status: 'VALID' });
        this.dropWarnings('INVALID_ADDRESS', 'INVALID_ADDRESS_ASSUMED');
      }),
      this.requests.pending(),
    );
  }

  /** Shows a new postal address at once. */
  updateAddress({ city, lines, zipCode }: AddressLines, country?: Country): void {
    // Sends nothing; it only changes what is shown. The order of the spreads matters: `actions`
    // falls back to an empty list, an existing change request overrides that, and 'PENDING' wins
    // over its status. A request with status 'ONGOING' and two actions thus keeps both actions and
    // becomes 'PENDING'.
    const address = this.user.getUserData()?.address;
    const changeRequest = { actions: [], ...address?.changeRequest, status: 'PENDING' };
    this.showAddress({ ...address, city, lines, zipCode, country, status: 'VALID', changeRequest });
  }

  /**
   * Leaves the shown address and its change request alone; on success it drops the cached record,
   * through `change`.
   */
  cancelAddressChangeRequest(): Observable<unknown> {
    return this.change(
      this.employeeService.patchSecurePostalMail(this.employeeId, {
        type: 'POSTAL_ADDRESS',
        action: 'ABANDONMENT',
      }),
    ).pipe(this.requests.pending());
  }

  updateRescueEmail(rescueEmail: string): Observable<unknown> {
    return this.updateEmployee({ rescueEmail }).pipe(
      tap(() => {
        this.replaceEmail('RESCUE', rescueEmail);
        this.dropWarnings('NO_RESCUE_EMAIL', 'INVALID_RESCUE_MAIL');
      }),
    );
  }

  deleteEmail(type: EmployeeDataKind): Observable<unknown> {
    // `acceptDeletion` is applied to the bare request, ahead of the general handling of answers in
    // `change`. Called without a value, `replaceEmail` then removes the address of this type.
    return this.change(this.employeeService.deleteEmail(this.employeeId, type).pipe(acceptDeletion)).pipe(
      tap(() => this.replaceEmail(type)),
    );
  }

  deleteProfileData(reason: ProfileWarningReason): Observable<unknown> {
    return this.employeeService.deleteProfileData(this.employeeId, reason).pipe(acceptDeletion);
  }

  /** The new main e-mail address counts once the employee has confirmed it. */
  initiateMainMailUpdate(): void {
    // Assigns a new array instead of pushing into the old one. Calling this twice adds the reason
    // twice, but `finishMainMailUpdate` removes every entry with it.
    this.user.profileWarnings = [...this.user.profileWarnings, { reason: 'UNCONFIRMED_EMAIL' }];
  }

  finishMainMailUpdate(): void {
    this.dropWarnings('UNCONFIRMED_EMAIL');
  }

  dropWarnings(...reasons: ProfileWarningReason[]): void {
    this.user.profileWarnings = this.user.profileWarnings.filter(({ reason }) => !reasons.includes(reason));
  }

  /** No cached copy of the record may outlive a change. */
  change(request: Observable<unknown>): Observable<unknown> {
    // Remembered before the request goes out, so the cache that is dropped belongs to the employee
    // the change was made for, even if somebody else is signed in when the answer comes.
    const { employeeId } = this;
    return request.pipe(
      acceptUnreadableAnswer,
      tap(() => SessionCacheHelper.invalidateEmployeeCache(employeeId)),
    );
  }

  /**
   * The order counts: the address is stored first, so that the record read back and set again is
   * the one after that step.
   */
  private showAddress(address: PostalAddress): void {
    this.user.setUserAddress(address);
    this.user.setUserData(this.user.getUserData());
  }

  /** After a change, wherever it was sent from. What cannot be read stays as it was until the next page tries again. */
  private renew(): Observable<unknown> {
    // Ends with the session: the logout opens a page too.
    const nextVisit$ = this.pages.opening$.pipe(takeWhile(() => this.user.getEmployeeId() !== null));
    // A failed load waits for the next page opening and is then sent again. `reportBugs` stands
    // before `retry` and so sees each failed attempt. If `nextVisit$` completes because the
    // employee id is gone, `retry` completes the load without an error.
    const untilRead = <T>(load: Observable<T>): Observable<T> =>
      load.pipe(reportBugs, retry({ delay: () => nextVisit$ }));
    // The two loads are independent: each stores its answer on arrival, and one that is waiting to
    // retry does not hold up the other. The load statuses stay untouched.
    return merge(
      untilRead(this.employeeService.getUserData(this.employeeId)).pipe(
        tap((data) => this.user.setUserData(data)),
      ),
      untilRead(this.employeeService.getProfileWarnings(this.employeeId)).pipe(
        tap(({ items }) => (this.user.profileWarnings = items)),
      ),
    );
  }

  private get employeeId(): string {
    return this.user.requireEmployeeId();
  }

  /**
   * Adds the time limit and writes the outcome into the given status field. `timeout` stands
   * before `trackStatus`, so running out of time is recorded like any other failure. `first`
   * limits the wait for the first value only. The message is patched only when there is a failure,
   * so a later success leaves the old text in place.
   */
  private track<T>(status: StatusField, load: Observable<T>): Observable<T> {
    return load.pipe(
      timeout({ first: PROFILE_TIMEOUT }),
      trackStatus((outcome, failure) =>
        this.patchState({ [status]: outcome, ...(failure && { loadErrorMessage: failure.message }) }),
      ),
    );
  }

  /**
   * Drops the entries of this type and, given a value, appends one new entry. With a rescue
   * address b beside another address a, the value c gives a and c, while no value, or an empty
   * one, gives a alone. Without user data it does nothing; a missing list counts as empty.
   */
  private replaceEmail(type: EmployeeDataKind, value?: string): void {
    const data = this.user.getUserData();
    if (!data) return;
    const others = data.emails?.filter((email) => email.type !== type) ?? [];
    this.user.setUserData({ ...data, emails: value ? [...others, { type, value }] : others });
  }
}
