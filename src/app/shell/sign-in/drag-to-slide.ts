import { Directive, ElementRef, inject } from '@angular/core';

/** A shorter drag, in pixels, falls back to its slide. */
const MIN_DRAG = 40;

/** Lets a mouse drag the slides of a snapping scroller, which browsers only do for fingers. */
@Directive({
  selector: '[appDragToSlide]',
  host: {
    class: 'cursor-grab select-none active:cursor-grabbing',
    '(dragstart)': '$event.preventDefault()',
    '(pointerdown)': 'grab($event)',
    '(pointermove)': 'follow($event)',
    '(lostpointercapture)': 'release()',
    '(scrollend)': 'snapAgain()',
  },
})
export class DragToSlide {
  private readonly slider = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private start?: { x: number; left: number };

  protected grab({ pointerType, pointerId, button, clientX }: PointerEvent): void {
    if (pointerType !== 'mouse' || button !== 0) return;
    this.start = { x: clientX, left: this.slider.scrollLeft };
    this.slider.setPointerCapture(pointerId);
  }

  protected follow({ clientX }: PointerEvent): void {
    if (!this.start) return;
    this.slider.style.scrollSnapType = 'none';
    this.slider.scrollTo({ left: this.start.left + this.start.x - clientX, behavior: 'instant' });
  }

  protected release(): void {
    if (!this.start) return;
    const { scrollLeft, clientWidth } = this.slider;
    const dragged = scrollLeft - this.start.left;
    const step = Math.abs(dragged) < MIN_DRAG ? 0 : Math.sign(dragged);
    const left = (Math.round(this.start.left / clientWidth) + step) * clientWidth;
    this.start = undefined;
    if (left === scrollLeft) this.snapAgain();
    else this.slider.scrollTo({ left });
  }

  /** Only once at rest: snapping would jump to the nearest slide instead. */
  protected snapAgain(): void {
    if (!this.start) this.slider.style.scrollSnapType = '';
  }
}
