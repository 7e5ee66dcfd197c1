import { Component, inject } from '@angular/core';
import { filter, Subject, switchMap, take } from 'rxjs';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { waitVisibly } from '@core/page/wait-visibly';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';
import { ReblockingFacade } from '../data/reblocking-facade';

/** Changes a plan's directed scheme in the middle of a reblocking, and goes back once the plans are loaded again. */
@Component({
  selector: 'app-reblocking-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class ReblockingDirectedSchemePage {
  constructor() {
    const facade = inject(ReblockingFacade);
    const pages = inject(PageStack);
    const bus = inject(EventBus);
    const reloaded$ = facade.receivingStatus$.pipe(filter((status) => status !== 'loading'));
    const updated$ = new Subject<void>();
    followSchemeUpdate(() => {
      facade.resetReceivingInvestmentOptions();
      facade.initRelockableReceivingInvestmentOptions();
      updated$.next();
    });
    onEachVisit(() =>
      updated$.pipe(
        switchMap(() => reloaded$.pipe(waitVisibly(bus))),
        take(1),
        pages.afterMove(),
      ),
    ).subscribe(() => void pages.backTo(ReblockingRoute.RECEIVING_FULL));
  }
}
