/*
 * Shows three small design elements: badges, the validate button and the loading shimmer. Two
 * constant lists drive a grid of badges, one row per look and one badge per colour, and the
 * remaining states are written out in the template.
 */
import { Component } from '@angular/core';
import { Badge } from '@design-system/text/badge';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { GalleryState } from '../state';

/**
 * The single badges cover what the grid does not: markup inside the text, icons, a larger size and
 * one very long word that tests the width. The shimmers sit in boxes of set height.
 */
@Component({
  imports: [Badge, GalleryState, ShimmerLoading, ValidateButtonComponent],
  template: `
    <app-gallery-state name="app-badge: seven colours, three looks, three sizes">
      @for (variant of variants; track variant) {
        <div class="mb-2 flex flex-wrap gap-2">
          @for (color of colors; track color) {
            <app-badge size="sm" [text]="color" [color]="color" [variant]="variant" />
          }
        </div>
      }
      <div class="flex flex-wrap items-center gap-2">
        <app-badge text="Bloqué <b>5 ans</b>" />
        <app-badge text="En cours" color="info" leadIcon="history" />
        <app-badge text="Investi" color="success" size="lg" variant="solid" leadIcon="check" />
        <app-badge text="Mitarbeiterkapitalbeteiligungsgesellschaft" color="info" leadIcon="history" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-validate-button-component: off, on (off for five seconds after a press)">
      <div class="grid gap-2">
        <app-validate-button-component label="component.common.i-valid" />
        <app-validate-button-component label="component.common.i-valid" icon="check" [disabled]="false" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-shimmer-loading" surface="white">
      <div class="grid gap-3">
        <div class="h-4 w-1/2"><app-shimmer-loading /></div>
        <div class="h-7"><app-shimmer-loading /></div>
      </div>
    </app-gallery-state>
  `,
})
export default class SmallSection {
  /**
   * Kept as literal types so that strict templates can match them to the badge's input.
   */
  protected readonly variants = ['subtle', 'solid', 'outline'] as const;
  /**
   * Seven colours by three looks make 21 badges; the state's name quotes both counts.
   */
  protected readonly colors = [
    'neutral',
    'secondary',
    'tertiary',
    'success',
    'warning',
    'error',
    'info',
  ] as const;
}
