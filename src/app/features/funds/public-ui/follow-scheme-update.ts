import { inject } from '@angular/core';
import { filter } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { DirectedSchemeFacade } from '../directed-schemes/data/directed-scheme-facade';

/**
 * For the constructor of a page that hosts the directed scheme screen. `leave` runs once a change is accepted, if the
 * page is still in front.
 */
export function followSchemeUpdate(leave: () => unknown): void {
  const { updateSuccessAlerts$ } = inject(DirectedSchemeFacade);
  const pages = inject(PageStack);
  onEachVisit(() => updateSuccessAlerts$.pipe(filter(Boolean), pages.afterMove())).subscribe(
    () => void leave(),
  );
}
