import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { defaultIfEmpty, map, tap } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { requirePrepared } from '@core/navigation/require-prepared';
import { RetirementPlanningRoute } from '@core/navigation/routes/retirement-planning-route';
import { RetirementRoute } from '@core/navigation/routes/retirement-route';
import { waitVisibly } from '@core/page/wait-visibly';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';
import type { RetirementProjectVM } from '../models/retirement-plan';

const pageOf = ({ actionPlan }: RetirementProjectVM): string => {
  if (!actionPlan) return RetirementPlanningRoute.SIMULATION_SYNTHESIS_FULL;
  return actionPlan.status === 'VALIDATED'
    ? RetirementPlanningRoute.TRACKING_FULL
    : RetirementPlanningRoute.ACTION_PLAN_INVEST_SAVINGS_FULL;
};

/** The steps on the way have nothing to show without a project. The introduction loads it and knows where it stands. */
export const requireProject = requirePrepared(
  RetirementPlanningRoute.INTRO_FULL,
  () => inject(RetirementPlanningFacade).currentProject$,
);

/**
 * For the pages that build on the saved estimate. A new one can be given up by going back to any of them, and must
 * not be saved with the plan.
 */
export const requireSavedEstimate = requirePrepared(RetirementPlanningRoute.INTRO_FULL, () => {
  const facade = inject(RetirementPlanningFacade);
  facade.dropNewEstimate();
  return facade.savedProject$;
});

/**
 * Sends the saver to where their project stands. Only one who surely has none gets the introduction: a new estimate
 * would be saved over a project that merely failed to load.
 */
export const redirectToProject: CanActivateFn = () => {
  const bus = inject(EventBus);
  const router = inject(Router);
  // One who is going back leaves the plan, instead of being thrown forward or held on the page above.
  const wayOut = inject(PageStack).pendingMove === 'back' ? RetirementRoute.ROOT : undefined;
  const redirectTo = (address: string) => router.parseUrl(`/${address}`);
  return inject(RetirementPlanningFacade)
    .loadCurrentProject()
    .pipe(
      waitVisibly(bus),
      map((project) => (project ? redirectTo(wayOut ?? pageOf(project)) : true)),
      defaultIfEmpty(wayOut ? redirectTo(wayOut) : false),
      tap((answer) => {
        if (!answer) bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { navigateBack: false });
      }),
    );
};
