import { inject } from '@angular/core';
import { finalize, NEVER } from 'rxjs';
import { onEachVisit } from '@core/page/on-each-visit';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';

/** Keeps the plan's simulation up to date while the calling page is in front. */
export function simulateWhileVisited(): void {
  const facade = inject(RetirementPlanningFacade);
  onEachVisit(() => {
    facade.toggleActionPlanSimulation(true);
    return NEVER.pipe(finalize(() => facade.toggleActionPlanSimulation(false)));
  }).subscribe();
}
