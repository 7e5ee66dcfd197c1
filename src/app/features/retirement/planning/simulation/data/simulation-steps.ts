import { inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningSteps } from '../../models/retirement-planning-steps';

/** The stepper of the chosen kind of simulation. */
export const injectSimulationSteps = () =>
  toSignal(
    inject(RetirementPlanningFacade).simulationMode$.pipe(
      map((mode) => RetirementPlanningSteps.getSteps(mode)),
    ),
    { requireSync: true },
  );
