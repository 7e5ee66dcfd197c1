import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';

/** Changes a plan's managed allocation in the middle of a payment, then returns to its amounts. */
@Component({
  selector: 'app-voluntary-payment-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: '<app-directed-scheme-update-routing-container-component />',
})
export class DirectedSchemePage {
  constructor() {
    const pages = inject(PageStack);
    followSchemeUpdate(() => pages.back());
  }
}
