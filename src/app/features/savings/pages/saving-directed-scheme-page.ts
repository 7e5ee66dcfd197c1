import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';

/** Changes the directed scheme of the plan that the plan page has selected, then returns to the home page. */
@Component({
  selector: 'app-saving-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class SavingDirectedSchemePage {
  constructor() {
    const pages = inject(PageStack);
    followSchemeUpdate(() => pages.root(SavingRoute.ROOT));
  }
}
