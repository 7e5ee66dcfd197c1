/*
 * Runs the loads of one page visit and emits the overview, first alone and then with each
 * simulation. Origins come first, since the lines to simulate are derived from them; the rules
 * load beside them and only fill the store. Without an overview the page is declared unavailable
 * and no data is emitted.
 */
import {
  catchError,
  EMPTY,
  filter,
  first,
  ignoreElements,
  map,
  merge,
  Observable,
  of,
  switchMap,
  tap,
  withLatestFrom,
  startWith,
} from 'rxjs';
import type { EmployerContributionComputation } from '@core/models/payment';
import { isOver } from '../builders/deadline';
import type { EmployerContributionOverview, ProductContribution } from '../models/overview';
import type { EmployerContributionFacade } from './employer-contribution-facade';

export interface ContributionPageData {
  overview: EmployerContributionOverview;
  simulation?: EmployerContributionComputation;
}

/**
 * A line whose deadline is over or unknown gives no reason to ask for a computation.
 */
const isObtainable = ({ overview: { isRemaining, deadline } }: ProductContribution): boolean =>
  isRemaining && !!deadline && !isOver(deadline);

/** One visit of the contribution page. Only the origins are needed: rules and simulation may fail. */
export function loadContributionPage(facade: EmployerContributionFacade): Observable<ContributionPageData> {
  const rules$ = facade.loadEmployerContributionProductFamilyRules().pipe(
    catchError(() => EMPTY),
    ignoreElements(),
  );
  // `startWith` is needed because `withLatestFrom` drops the origins as long as `overview$` is
  // silent; undefined then leads to the unavailable page.
  const figures$ = facade.loadEmployerContribution().pipe(
    withLatestFrom(facade.overview$.pipe(startWith(undefined))),
    map(([, overview]) => overview),
    catchError(() => of(undefined)),
    switchMap((overview) => {
      if (overview) return simulate(facade).pipe(map((simulation) => ({ overview, simulation })));
      facade.setPageUnavailable();
      return EMPTY;
    }),
  );
  return merge(figures$, rules$);
}

/** Subscribed once the product lines are held, or an earlier answer would be laid over an empty list. */
function simulate(
  facade: EmployerContributionFacade,
): Observable<EmployerContributionComputation | undefined> {
  // `first` keeps an appended simulation, which changes the lines, from asking for another one.
  const ask$ = facade.detailed$.pipe(
    first(),
    tap((lines) => {
      if (lines.some(isObtainable)) facade.loadEmployerContributionComputation();
    }),
    ignoreElements(),
  );
  const answers$ = facade.simulation$.pipe(
    filter(Boolean),
    tap((simulation) => facade.appendEmployerContributionSimulation(simulation)),
  );
  return merge(ask$, answers$).pipe(startWith(undefined));
}
