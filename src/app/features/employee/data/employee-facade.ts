import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, EMPTY, filter, map, Observable, Subject, take, takeUntil, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import type { ItemsList } from '@core/models/common';
import type {
  Authorization,
  EmployeeUpdate,
  ProfileWarning,
  UserConnection,
  UserData,
} from '@core/models/employee';
import type { Preference, PreferenceUpdate } from '@core/models/employee-details';
import type { LoadStatus } from '@core/models/load-status';
import type { EmployeeDataKind, ProfileWarningReason } from '@core/models/profile-values';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { startWhen } from '@core/store/start-when';
import { BlockingMessagesFacade } from '@features/content/public-sign-in';
import { EmployeeState, EmployeeStore } from './employee-store';

const isUnderWay = (status: LoadStatus): boolean => status === 'NOT_LOADED' || status === 'LOADING';

const profileStatuses = (state: EmployeeState): LoadStatus[] => [
  state.employeeDataLoadStatus,
  state.employeeAuthorizationsLoadStatus,
  state.employeeProfileWarningsLoadStatus,
];

/** How far the four loads of a sign-in have come, as one status. */
export const signInStatus = (state: EmployeeState): LoadStatus => {
  const statuses = [state.mobileEmployeeAuthInfoLoadStatus, ...profileStatuses(state)];
  for (const outcome of ['ERROR', 'TOKEN_EXPIRED'] as const) if (statuses.includes(outcome)) return outcome;
  for (const all of ['SUCCESS', 'NOT_LOADED'] as const) if (statuses.every((one) => one === all)) return all;
  return 'LOADING';
};

/** The way to the signed-in employee's record for everybody else: its loading at sign-in, and its changes. */
@Injectable({ providedIn: 'root' })
export class EmployeeFacade {
  private readonly store = inject(EmployeeStore);
  private readonly blockingMessages = inject(BlockingMessagesFacade);
  private readonly signIn$ = new Subject<void>();

  readonly mobileEmployeeAuthInfoLoadStatus$ = this.loaded('mobileEmployeeAuthInfoLoadStatus');
  readonly employeeDataLoadStatus$ = this.loaded('employeeDataLoadStatus');
  readonly employeeProfileWarningsLoadStatus$ = this.loaded('employeeProfileWarningsLoadStatus');
  /** The outcome of the first load alone. */
  readonly employeeAuthorizationLoadStatus$ = this.store.select('employeeAuthorizationsLoadStatus').pipe(
    filter((status) => !isUnderWay(status)),
    take(1),
  );

  /** Silent while nothing is loaded; then `SUCCESS`, `ERROR` or `TOKEN_EXPIRED`, and `LOADING` on the way there. */
  readonly mobileLogInStatus$: Observable<LoadStatus> = this.store.state$.pipe(
    map(signInStatus),
    distinctUntilChanged(),
    filter((status) => status !== 'NOT_LOADED'),
  );

  readonly errorDuringEmployeeFullProfileLoad$: Observable<boolean> = this.store.state$.pipe(
    map(profileStatuses),
    filter((statuses) => !statuses.some(isUnderWay)),
    map((statuses) => statuses.includes('ERROR')),
    distinctUntilChanged(),
  );

  readonly preferences$ = this.store
    .select('preferences')
    .pipe(filter((preferences) => preferences !== null));

  constructor() {
    // The keeper may have closed a feature since the sign-in.
    injectOutdated('profile')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.blockingMessages.loadBlockingMessages());
  }

  /**
   * Emits once it is known who has signed in; the rest of the profile loads on, and `mobileLogInStatus$` tells
   * how that ends.
   */
  loadInitialMobileEmployeeFullProfile(): Observable<UserConnection> {
    this.signIn$.next();
    this.store.reset();
    return this.store.initMobileEmployeeAuthInformation().pipe(
      tap(() => {
        this.start(this.loadInitialEmployeeData());
        this.start(this.loadInitialEmployeeAuthorization());
        this.start(this.loadInitialEmployeeProfileWarnings());
      }),
    );
  }

  loadInitialEmployeeData(): Observable<UserData> {
    this.blockingMessages.loadBlockingMessages();
    this.store.patchState({ employeeDataLoadStatus: 'NOT_LOADED', loadErrorMessage: null });
    return this.store.initEmployeeData();
  }

  loadInitialEmployeeAuthorization(): Observable<ItemsList<Authorization>> {
    if (this.store.state.employeeAuthorizationsLoadStatus === 'LOADING') return EMPTY;
    this.store.patchState({ employeeAuthorizationsLoadStatus: 'LOADING', loadErrorMessage: null });
    return this.store.initEmployeeAuthorizations();
  }

  loadInitialEmployeeProfileWarnings(): Observable<ItemsList<ProfileWarning>> {
    this.store.patchState({ employeeProfileWarningsLoadStatus: 'NOT_LOADED', loadErrorMessage: null });
    return this.store.initEmployeeProfileWarnings();
  }

  /** What the employee has just put right counts at once: a page that needs it must not ask for it again. */
  dropProfileWarnings(...settled: ProfileWarningReason[]): void {
    this.store.dropWarnings(...settled);
  }

  getLoadErrorMessage(): string | null {
    return this.store.state.loadErrorMessage;
  }

  loadPreferences(): Observable<Preference[]> {
    return this.store.loadPreferences();
  }

  updateEmployeePreferences(preferences: readonly PreferenceUpdate[]): Observable<unknown> {
    return this.store.updateEmployeePreferences(preferences);
  }

  postSsoConsentEmployeePreference(partner: string, enable: boolean): Observable<unknown> {
    return this.store.postSsoConsentEmployeePreference(partner, enable);
  }

  updateEmployee(update: EmployeeUpdate): Observable<unknown> {
    return this.store.updateEmployee(update);
  }

  updateRescueEmail(email: string): Observable<unknown> {
    return this.store.updateRescueEmail(email);
  }

  deleteEmail(type: EmployeeDataKind): Observable<unknown> {
    return this.store.deleteEmail(type);
  }

  deleteProfileData(reason: ProfileWarningReason): Observable<unknown> {
    return this.store.deleteProfileData(reason);
  }

  initiateMainMailUpdate(): void {
    this.store.initiateMainMailUpdate();
  }

  finishMainMailUpdate(): void {
    this.store.finishMainMailUpdate();
  }

  cancelAddressChangeRequest(): Observable<unknown> {
    return this.store.cancelAddressChangeRequest();
  }

  /** The employee confirms that the address on file is right. */
  validAddress(): Observable<unknown> {
    return this.store.validAddress();
  }

  /** How it ends shows in its status; an answer to an earlier sign-in must not be taken for one to the next. */
  private start(load: Observable<unknown>): void {
    load.pipe(reportBugs, takeUntil(this.signIn$)).subscribe({ error: () => undefined });
  }

  private loaded<K extends keyof EmployeeState>(status: K): Observable<EmployeeState[K]> {
    return this.store.select(status).pipe(startWhen((value) => value !== 'NOT_LOADED'));
  }
}
