/*
 * Offers the action links for the facade's current origins as a signal, rebuilt by the factory at
 * each emission.
 */
import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map } from 'rxjs';
import type { ActionLinks } from '@design-system/alerts/action-link';
import { ActionFactory } from '../builders/action-factory';
import { EmployerContributionFacade } from './employer-contribution-facade';

/**
 * Call it in an injection context, such as a field initialiser, because it uses inject and
 * toSignal. The value is undefined until the origins first arrive.
 */
export function injectContributionActions(): Signal<ActionLinks | undefined> {
  const actionFactory = inject(ActionFactory);
  return toSignal(
    inject(EmployerContributionFacade).byOrigins$.pipe(map((origins) => actionFactory.create(origins))),
  );
}
