/*
 * Hosts the routed scheme update of the funds feature and gives `followSchemeUpdate` a callback
 * that leads back to the receiving step.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';

/** Changes a plan's directed scheme in the middle of a reblocking. */
@Component({
  selector: 'app-reblocking-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class ReblockingDirectedSchemePage {
  constructor() {
    // Injected here rather than inside the callback, because `inject` throws when it is called
    // outside an injection context.
    const pages = inject(PageStack);
    followSchemeUpdate(() => pages.backTo(ReblockingRoute.RECEIVING_FULL));
  }
}
