import { Directive, output } from '@angular/core';

/** In pixels. */
const SHORTEST_SWIPE = 48;

/** Reports a finger that crosses the element sideways, unless it came down within a `data-no-swipe` element. */
@Directive({
  selector: '[appSidewaysSwipe]',
  host: {
    class: 'touch-pan-y touch-pinch-zoom',
    '(pointerdown)': 'press($event)',
    '(pointerup)': 'release($event)',
  },
})
export class SidewaysSwipe {
  readonly swipeLeft = output();
  readonly swipeRight = output();

  private start?: PointerEvent;

  /** A mouse selects text, and a second finger zooms. */
  protected press(event: PointerEvent): void {
    const isSwipe = event.pointerType !== 'mouse' && event.isPrimary;
    this.start = isSwipe && !(event.target as Element).closest('[data-no-swipe]') ? event : undefined;
  }

  protected release({ pointerId, clientX, clientY }: PointerEvent): void {
    if (this.start?.pointerId !== pointerId) return;
    const [x, y] = [clientX - this.start.clientX, clientY - this.start.clientY];
    this.start = undefined;
    if (Math.abs(x) < Math.max(SHORTEST_SWIPE, Math.abs(y))) return;
    (x < 0 ? this.swipeLeft : this.swipeRight).emit();
  }
}
