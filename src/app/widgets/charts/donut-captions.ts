/*
 * Lays out one group of placed captions as a flex box and passes their sizing on through CSS
 * custom properties on the host. The flex percents of the donut and the screen size select one
 * value, from which both the flex shorthand and the width limit of the captions follow.
 */
import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { DonutCaption } from './donut-caption';
import type { DonutModel } from './donut-model';
import type { PlacedCaptions } from './place-captions';

/** Captions above and below a drawing share lines, those at its sides stand one below the other. */
@Component({
  selector: 'app-donut-captions',
  imports: [DonutCaption],
  host: {
    class: 'flex',
    '[class]': "isColumn() ? 'flex-col' : 'flex-wrap'",
    '[style.gap]': 'gap()',
    '[style.--caption-flex]': 'flex()',
    '[style.--caption-width]': 'maxWidth()',
    '[style.--caption-margin]': 'captionMargin()',
  },
  template: `
    @for (data of captions().datas; track $index) {
      <app-donut-caption [data]="data" [donut]="donut()" [position]="captions().position" />
    }
  `,
})
export class DonutCaptions {
  readonly donut = input.required<DonutModel>();
  readonly captions = input.required<PlacedCaptions>();
  readonly captionMargin = input('8px');

  private readonly media = inject(MediaProvider);

  protected readonly isColumn = computed(() => ['LEFT', 'RIGHT'].includes(this.captions().position));
  /**
   * Each screen size falls back to the common percent, and that to "none", so a model that sets
   * only `captionFlexPercent` gets it everywhere.
   */
  private readonly percents = computed(() => {
    const {
      captionFlexPercent = 'none',
      captionFlexPercentTablet = captionFlexPercent,
      captionFlexPercentMobile = captionFlexPercent,
    } = this.donut();
    return { tablet: captionFlexPercentTablet, phone: captionFlexPercentMobile };
  });
  protected readonly gap = computed(() => (this.percents().phone === '100' ? '0px' : '10px'));
  private readonly percent = computed(() => this.percents()[this.media.isTablet() ? 'tablet' : 'phone']);
  /**
   * "none" and "auto" turn into NaN here and go through unchanged as CSS flex keywords, with a
   * width limit of 100%.
   */
  private readonly isShare = computed(() => !Number.isNaN(Number(this.percent())));
  /**
   * With "50" and a gap of 10px this gives "1 1 calc(50% - 10px)". Taking the gap off the basis
   * lets two captions fit on one line.
   */
  protected readonly flex = computed(() =>
    this.isShare() ? `1 1 calc(${this.percent()}% - ${this.gap()})` : this.percent(),
  );
  protected readonly maxWidth = computed(() => (this.isShare() ? `${this.percent()}%` : '100%'));
}
