import { Component, computed, inject, input } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { DonutCaptions } from './donut-captions';
import type { DonutModel } from './donut-model';
import { placeCaptions } from './place-captions';

/** Places the captions of a donut around the drawing that it is given. */
@Component({
  selector: 'app-donut-captions-template',
  imports: [DonutCaptions],
  host: { class: 'block' },
  template: `
    <div
      class="flex items-center justify-center gap-x-4 gap-y-3"
      [class]="isRow() ? 'flex-wrap' : 'flex-col'"
    >
      @if (places().before; as captions) {
        <app-donut-captions
          [class]="look()"
          [donut]="donut()"
          [captions]="captions"
          [captionMargin]="captionMargin()"
        />
      }
      <ng-content />
      @if (places().after; as captions) {
        <app-donut-captions
          [class]="look()"
          [donut]="donut()"
          [captions]="captions"
          [captionMargin]="captionMargin()"
        />
      }
    </div>
    @if (places().under; as captions) {
      <app-donut-captions
        class="mx-auto mt-3 max-w-120"
        [donut]="donut()"
        [captions]="captions"
        [captionMargin]="captionMargin()"
      />
    }
  `,
})
export class DonutCaptionsTemplate {
  readonly donut = input.required<DonutModel>();
  readonly captionMargin = input('8px');
  readonly wrapCaptionsXs = input(true);

  private readonly media = inject(MediaProvider);

  protected readonly places = computed(() =>
    placeCaptions(this.donut(), { isPhone: this.media.isMobile(), wrap: this.wrapCaptionsXs() }),
  );
  protected readonly isRow = computed(() => {
    const { before, after } = this.places();
    return before?.position === 'LEFT' || after?.position === 'RIGHT';
  });
  /** Beside the drawing as long as there is room for a few words and for whole amounts. */
  protected readonly look = computed(() => (this.isRow() ? 'flex-[1_1_8rem]' : 'w-full max-w-120'));
}
