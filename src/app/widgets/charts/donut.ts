/*
 * Picks the drawing for a model and resolves the sizes that depend on the screen before handing
 * them down. The drawing is projected into the captions template, which receives the same model. A
 * tank gets the width as it is and a ring 20 more, so by default they measure 156 and 176.
 */
import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { DonutCaptionsTemplate } from './donut-captions-template';
import type { DonutModel } from './donut-model';
import { DonutRing } from './donut-ring';
import { DonutTank } from './donut-tank';

/** An amount in its parts: a ring, or a tank, with its captions around it. Without a model nothing shows. */
@Component({
  selector: 'app-donut',
  imports: [DonutCaptionsTemplate, DonutRing, DonutTank],
  host: { class: 'block' },
  template: `
    @if (donut(); as model) {
      <app-donut-captions-template
        [donut]="model"
        [captionMargin]="captionMargin()"
        [wrapCaptionsXs]="wrapCaptionsXs()"
      >
        @if (model.donutType === 'TANK') {
          <app-donut-tank [donut]="model" [diameter]="width()" />
        } @else {
          <app-donut-ring [donut]="model" [diameter]="width() + 20" />
        }
      </app-donut-captions-template>
    }
  `,
})
export class Donut {
  readonly donut = input<DonutModel | null>();
  /** On phones captions at the side go above or below. */
  readonly wrapCaptionsXs = input(true);

  private readonly media = inject(MediaProvider);

  /**
   * Each screen size falls back to the common width. A model with width 200 and `widthMobile` 120
   * gives 200 when `isTablet()` holds and 120 otherwise.
   */
  protected readonly width = computed(() => {
    // The empty object keeps the destructuring from failing while there is no model.
    const { width = 156, widthTablet = width, widthMobile = width } = this.donut() ?? {};
    return this.media.isTablet() ? widthTablet : widthMobile;
  });
  protected readonly captionMargin = computed(() => {
    const {
      captionMargin = '8px',
      captionMarginTablet = captionMargin,
      captionMarginMobile = captionMargin,
    } = this.donut() ?? {};
    return this.media.isTablet() ? captionMarginTablet : captionMarginMobile;
  });
}
