/*
 * Shows the shared update container for the directed scheme and goes one page back when
 * `followSchemeUpdate` calls its callback.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { followSchemeUpdate } from '@features/funds/public-ui/follow-scheme-update';

/** Changes a plan's directed scheme in the middle of a transfer. */
@Component({
  selector: 'app-transferable-products-directed-scheme-page',
  imports: [DirectedSchemeUpdateRoutingContainerComponent],
  template: `
    <app-directed-scheme-update-routing-container-component
      class="tq5-mobile-page-transferable-products-directed-scheme-container"
    />
  `,
})
export class TransferableProductsDirectedSchemePage {
  constructor() {
    // Injected here and not inside the callback, which can run when there is no injection context
    // any more.
    const pages = inject(PageStack);
    followSchemeUpdate(() => pages.back());
  }
}
