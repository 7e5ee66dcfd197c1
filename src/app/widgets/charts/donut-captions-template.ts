/*
 * Puts captions before, after and under the projected drawing, and falls back to one side when two
 * don't fit. Whether they fit is found out by trying: `places` is rendered with two sides, an
 * effect measures them, and `isCramped` makes `places` compute again if one has wrapped. A new
 * model or a new width clears that flag and starts another try.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  signal,
  viewChildren,
} from '@angular/core';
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
      class="flex items-center justify-center gap-y-3"
      [class]="isRow() ? 'flex-wrap' : 'flex-col'"
      [style.column-gap.rem]="hasTwoSides() ? 0.75 : 1"
    >
      @if (places().before; as captions) {
        <app-donut-captions
          #side
          [class]="look()"
          [donut]="donut()"
          [captions]="captions"
          [captionMargin]="captionMargin()"
        />
      }
      <ng-content />
      @if (places().after; as captions) {
        <app-donut-captions
          #side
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

  /**
   * In template order, so the captions before the drawing come first. Read as elements because the
   * default would be the component instances, which can't be measured.
   */
  private readonly sides = viewChildren<string, ElementRef<HTMLElement>>('side', { read: ElementRef });
  /** The host's width in rem, which also changes with the text size. */
  private readonly room = signal(0);
  /** Each model and each width gets a try with two sides. */
  private readonly isCramped = linkedSignal({
    // Giving up a side may change the host's height and wake the observer, but the width in `room`
    // stays equal, so the flag isn't reset and the two layouts don't alternate forever.
    source: () => [this.donut(), this.room()],
    computation: () => false,
  });

  protected readonly places = computed(() =>
    placeCaptions(this.donut(), {
      isPhone: this.media.isMobile(),
      wrap: this.wrapCaptionsXs(),
      isCramped: this.isCramped(),
    }),
  );
  protected readonly isRow = computed(() => {
    const { before, after } = this.places();
    // `TOP` and `BOTTOM` also arrive as `before` and `after`, so the position has to be checked,
    // not just the presence.
    return before?.position === 'LEFT' || after?.position === 'RIGHT';
  });
  protected readonly hasTwoSides = computed(() => !!this.places().before && !!this.places().after);
  /** Beside the drawing as long as there is room for a few words and for whole amounts. */
  protected readonly look = computed(() => {
    // The basis decides when the row wraps: two sides ask for 5rem each, a single one for 8rem,
    // and both grow into what is left.
    if (this.hasTwoSides()) return 'flex-[1_1_5rem]';
    return this.isRow() ? 'flex-[1_1_8rem]' : 'w-full max-w-120';
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect((onCleanup) => {
      // Only two sides can become cramped, so other positions need no width. Environments without
      // `ResizeObserver` keep `room` at 0.
      if (this.donut().donutCaptionsPosition !== 'BEETWEEN' || typeof ResizeObserver === 'undefined') return;
      const observer = new ResizeObserver(() =>
        this.room.set(host.clientWidth / parseFloat(getComputedStyle(document.documentElement).fontSize)),
      );
      // Observing reports the current size at once, so the first width arrives without a resize.
      observer.observe(host);
      onCleanup(() => observer.disconnect());
    });
    afterRenderEffect(() => {
      // Read only to be tracked: after a change of model or width the same two elements may
      // remain, yet they must be measured again.
      this.donut();
      this.room();
      // With one side left, `right` is undefined and the measuring ends. If the left side spans 0
      // to 90, a right one starting at 200 fits, while one starting at 40 must have wrapped below.
      const [left, right] = this.sides().map(({ nativeElement }) => nativeElement.getBoundingClientRect());
      // What doesn't fit wraps to the next line.
      if (left && right && right.left < left.right) this.isCramped.set(true);
    });
  }
}
