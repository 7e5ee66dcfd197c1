import { Directive, inject, ViewContainerRef } from '@angular/core';
import { FeatureOverlays } from '@core/navigation/feature-overlays';

/** Where the overlays that routes ask for with `mountOverlay` are inserted. */
@Directive({ selector: '[appFeatureOverlayOutlet]' })
export class FeatureOverlayOutlet {
  constructor() {
    inject(FeatureOverlays).attachTo(inject(ViewContainerRef));
  }
}
