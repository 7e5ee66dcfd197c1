/*
 * Keeps the employer contribution state and derives the display values from the API answers.
 * Origins go through `loadOrigins`, whose answer `setOrigins` turns into overviews, product lines
 * and flags in one patch; the public load methods add the wait for the rights and the fallback to
 * former origins. Rules and notices have requests of their own. `setSelectedProductFamilyRule`
 * works on the rules already in the state and `appendEmployerContributionSimulation` on the
 * product lines, so both need their load to come first.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, defer, first, map, Observable, of, switchMap, tap, throwError } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { EmployerContributionService } from '@core/api/services/employer-contribution-service';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { ItemsList } from '@core/models/common';
import type {
  EmployerContributionOrigin,
  NoticeReference,
  ProductFamilyRule,
} from '@core/models/employer-contribution';
import type { EmployerContributionComputation } from '@core/models/payment';
import { held } from '@core/store/held';
import { ObservableStore } from '@core/store/observable-store';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { EmployerContributionModalityFactory } from '../builders/employer-contribution-modality-factory';
import { EmployerContributionNoticeFactory } from '../builders/employer-contribution-notice-factory';
import { EmployerContributionOverviewFactory } from '../builders/employer-contribution-overview-factory';
import type { EmployerContributionNotice } from '../models/rules';
import { type EmployerContributionState, INITIAL_STATE } from './employer-contribution-state';

/** The origins are held until a write outdates them, the rules are read at every call. */
@Injectable({ providedIn: 'root' })
export class EmployerContributionStore extends ObservableStore<EmployerContributionState> {
  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly modalities = inject(EmployerContributionModalityFactory);
  private readonly overviews = inject(EmployerContributionOverviewFactory);
  private readonly service = inject(EmployerContributionService);
  private readonly user = inject(UserProvider);

  /** An answer without the lines of the plans is shown as far as it goes, but not held. */
  private readonly loadOrigins = held(
    () =>
      this.service.getEmployerContributionOrigins(this.user.requireEmployeeId()).pipe(
        map((answer: Partial<ItemsList<EmployerContributionOrigin>> | null) => answer?.items ?? []),
        tap((origins) => this.setOrigins(origins)),
        reportBugs,
        tap(() => {
          // Runs after `setOrigins`, so the incomplete answer is already in the state when this
          // throws, and after `reportBugs`, so this error does not pass through it.
          // `loadEmployerContribution` turns the failure back into a result where there are
          // origins.
          if (!this.state.detailed.length) throw new Error('No employer contribution by plan');
        }),
      ),
    injectOutdated('employer contribution'),
  );

  constructor() {
    super(INITIAL_STATE);
  }

  /**
   * The right is needed in both cases; the board counts only outside the mobile app.
   */
  isOpenedForEmployee(): boolean {
    return (
      this.user.isAuthorized('EP_AV_ABD') &&
      (this.media.isAppMobile() || this.isEmployeeContributionBoardOpened())
    );
  }

  isEmployeeContributionBoardOpened(): boolean {
    return this.user.isAuthorized('EMPLOYEE_CONTRIBUTION_BOARD');
  }

  setOpenedForEmployee(openedForEmployee: boolean): void {
    this.patchState({ openedForEmployee });
  }

  /** Also without the right to the feature: the payment card needs the origins. */
  loadEmployerContributionFromDashboard(): Observable<readonly EmployerContributionOrigin[]> {
    // An empty list of rights is taken as not loaded yet. Judging it at once would close the
    // feature to an employee whose rights are still on their way.
    return this.user.authorizations$.pipe(
      first(({ length }) => length > 0),
      switchMap(() => {
        // Only closes the flag; opening it is left to `setOrigins`, which also wants at least one
        // origin.
        if (!this.isOpenedForEmployee()) this.setOpenedForEmployee(false);
        return this.loadEmployerContribution();
      }),
    );
  }

  /** A failed renewal gives the former origins. */
  loadEmployerContribution(): Observable<readonly EmployerContributionOrigin[]> {
    return this.loadOrigins().pipe(
      catchError((failure: unknown) => {
        // A request that fails leaves the former origins in place, and they are given instead. An
        // answer with origins but no product lines ends here too and gives the origins just
        // stored. An empty answer has already emptied the list, so its failure goes on to the
        // caller.
        const { origins } = this.state;
        return origins.length ? of(origins) : throwError(() => failure);
      }),
    );
  }

  /**
   * On failure the former families stay and only `rulesAvailable` falls. A family without `rules`
   * adds none to the search, and a rule without `origins` does not count as voluntary.
   */
  loadEmployerContributionProductFamilyRules(): Observable<ItemsList<ProductFamilyRule>> {
    return this.service.getEmployerContributionProductFamilyRules(this.user.requireEmployeeId()).pipe(
      tap(({ items }) =>
        this.patchState({
          productFamilyRules: items,
          rulesAvailable: true,
          hasVoluntaryInvestmentEmployerContributionFamilyRules: items
            .flatMap(({ rules }) => rules ?? [])
            .some(({ origins }) => origins?.includes('VOLUNTARY_INVESTMENT')),
        }),
      ),
      reportBugs,
      tap({ error: () => this.patchState({ rulesAvailable: false }) }),
    );
  }

  loadNotice(reference?: NoticeReference): Observable<EmployerContributionNotice | undefined> {
    const address = reference?._links?.self?.href;
    if (!address) return of(undefined);
    // Deferred so that the look-up happens at subscription: subscribing again to the same stream
    // finds the notice that the first subscription stored.
    return defer(() => {
      // Compared as text, since an id may be a number: 12 and "12" are the same notice. The match
      // relies on a notice having the type of its reference as its id.
      const held = this.state.notices.find(({ id }) => String(id) === String(reference.type));
      if (held) return of(held);
      return this.service.getNotice(address).pipe(
        map((answer) => EmployerContributionNoticeFactory.create(answer)),
        tap((notice) => {
          // An undefined notice is passed on but not stored, so the next call asks again.
          if (notice) this.patchState({ notices: [...this.state.notices, notice] });
        }),
      );
    });
  }

  appendEmployerContributionSimulation(simulation: EmployerContributionComputation): void {
    // The combined lines replace the former ones; the next `setOrigins` builds them anew without
    // the simulation.
    this.patchState({ detailed: this.overviews.appendSimulations(this.state.detailed, simulation) });
  }

  setSelectedProductFamilyRule(code?: string): void {
    // A code without a match gives undefined, which takes the place of the former choice.
    const family = this.state.productFamilyRules.find(({ productFamily }) => productFamily?.code === code);
    this.patchState({
      selectedProductFamilyRule: family,
      selectedProductFamilyModalities: this.modalities.create(family),
    });
  }

  setPageUnavailable(): void {
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { errorMessage: 'error.page.not-available' });
  }

  private setOrigins(origins: readonly EmployerContributionOrigin[]): void {
    const global = origins.find(({ origin }) => origin === 'GLOBAL');
    const voluntary = origins.filter(({ origin }) => origin === 'VOLUNTARY_INVESTMENT');
    // One voluntary origin above zero is enough: remaining amounts of 0, none and 150 give true,
    // while 0 and none give false.
    const hasRemaining = voluntary.some(({ remaining }) => (remaining?.amount?.value ?? 0) > 0);
    // Without a GLOBAL origin there is no overview, and the contribution page then counts as
    // unavailable.
    const overview = global && this.overviews.create(global, hasRemaining);
    // A single patch, so that overviews, lines and flags change together. The dashboard gets a
    // copy, which leaves `isSimpleDisplay` of the page's overview as the factory set it.
    this.patchState({
      origins,
      overview,
      dashboardOverview:
        overview && !this.isEmployeeContributionBoardOpened()
          ? { ...overview, isSimpleDisplay: true }
          : overview,
      byOrigins: origins.map((origin) => this.overviews.create(origin, hasRemaining)),
      detailed: this.overviews.createDetail(global),
      openedForEmployee: origins.length > 0 && this.isOpenedForEmployee(),
      hasVoluntaryInvestmentEmployerContribution: voluntary.length > 0,
      hasRemainingVoluntaryInvestmentEmployerContribution: hasRemaining,
    });
  }
}
