/*
 * Passes the store's employer contribution data on as streams, and turns calls from pages into
 * store commands. A load fills the state once its result is subscribed to, and the answer shows
 * both in the returned stream and in the streams selected here. The computation takes another
 * path: it is asked of the payments facade, comes back on that facade's stream, and a caller then
 * hands it to `appendEmployerContributionSimulation`, which lays it over the product lines. The
 * class holds no state of its own.
 */
import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ItemsList } from '@core/models/common';
import type {
  EmployerContributionOrigin,
  NoticeReference,
  ProductFamilyRule,
} from '@core/models/employer-contribution';
import type { EmployerContributionComputation } from '@core/models/payment';
import { startWhen } from '@core/store/start-when';
import { InvestmentFacade } from '@features/payments/public';
import type { EmployerContributionNotice } from '../models/rules';
import { EmployerContributionStore } from './employer-contribution-store';

/** Commands that return a stream are cold. Overviews and lists are silent until they are first filled. */
@Injectable({ providedIn: 'root' })
export class EmployerContributionFacade {
  private readonly investments = inject(InvestmentFacade);
  private readonly store = inject(EmployerContributionStore);

  /**
   * Not gated like the overviews, because false is a real answer here and a gate on truth would
   * hide it.
   */
  readonly openedForEmployee$ = this.store.select('openedForEmployee');
  readonly overview$ = this.store.select('overview').pipe(startWhen(Boolean));
  readonly dashboardOverview$ = this.store.select('dashboardOverview').pipe(startWhen(Boolean));
  /**
   * A length of 0 keeps the gate shut: before the first product lines no empty list comes out, so
   * don't wait for one.
   */
  readonly detailed$ = this.store.select('detailed').pipe(startWhen(({ length }) => length));
  readonly byOrigins$ = this.store.select('byOrigins').pipe(startWhen(({ length }) => length));
  /** Shared with the payment flow: an earlier answer comes at once. */
  readonly simulation$ = this.investments.employerContributionSimulationResponse$;
  readonly hasVoluntaryInvestmentEmployerContribution$ = this.store.select(
    'hasVoluntaryInvestmentEmployerContribution',
  );
  readonly hasRemainingVoluntaryInvestmentEmployerContribution$ = this.store.select(
    'hasRemainingVoluntaryInvestmentEmployerContribution',
  );

  /**
   * False both before the first load and after a failed one.
   */
  readonly rulesAvailable$ = this.store.select('rulesAvailable');
  readonly productFamilyRules$ = this.store
    .select('productFamilyRules')
    .pipe(startWhen(({ length }) => length));
  /**
   * Until a first choice has matched a family, a code without a match gives nothing here.
   */
  readonly selectedProductFamilyRule$ = this.store
    .select('selectedProductFamilyRule')
    .pipe(startWhen(Boolean));
  readonly selectedProductFamilyModalities$ = this.store
    .select('selectedProductFamilyModalities')
    .pipe(startWhen(({ length }) => length));
  readonly hasVoluntaryInvestmentEmployerContributionFamilyRules$ = this.store.select(
    'hasVoluntaryInvestmentEmployerContributionFamilyRules',
  );

  loadEmployerContributionFromDashboard(): Observable<readonly EmployerContributionOrigin[]> {
    return this.store.loadEmployerContributionFromDashboard();
  }

  loadEmployerContribution(): Observable<readonly EmployerContributionOrigin[]> {
    return this.store.loadEmployerContribution();
  }

  loadEmployerContributionProductFamilyRules(): Observable<ItemsList<ProductFamilyRule>> {
    return this.store.loadEmployerContributionProductFamilyRules();
  }

  loadNotice(reference?: NoticeReference): Observable<EmployerContributionNotice | undefined> {
    return this.store.loadNotice(reference);
  }

  /** The answer arrives on `simulation$`. */
  loadEmployerContributionComputation(): void {
    this.investments.loadEmployerContributionComputation();
  }

  /**
   * Call it once the product lines are loaded, since the simulation is laid over those in the
   * state.
   */
  appendEmployerContributionSimulation(simulation: EmployerContributionComputation): void {
    this.store.appendEmployerContributionSimulation(simulation);
  }

  /**
   * Looks the family up among the loaded rules, so load these first.
   */
  setSelectedProductFamilyRule(code?: string): void {
    this.store.setSelectedProductFamilyRule(code);
  }

  setPageUnavailable(): void {
    this.store.setPageUnavailable();
  }
}
