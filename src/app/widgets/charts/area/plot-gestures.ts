import { Directive, ElementRef, inject, input, output, signal } from '@angular/core';
import type { Interval } from './chart-data';

/** In percent of the plot, from its top left corner. */
export interface PlotPoint {
  x: number;
  y: number;
}

/** A pointer that moves fewer pixels has tapped. */
const SHORTEST_DRAG = 10;
/** In percent: fingers above each other say nothing about a horizontal zoom. */
const NARROWEST_PINCH = 5;

/** Reads pointers on a plot. One finger points, two zoom; a mouse points, and zooms by dragging. */
@Directive({
  selector: '[appPlotGestures]',
  exportAs: 'appPlotGestures',
  host: {
    class: 'touch-pan-y select-none',
    '(pointerdown)': 'press($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'release($event)',
    '(pointercancel)': 'cancel()',
    '(pointerleave)': 'leave($event)',
    '(click)': 'click($event)',
  },
})
export class PlotGestures {
  readonly zoomable = input(false);
  /** `null` when nothing is pointed at any more. */
  readonly pointed = output<PlotPoint | null>();
  readonly tapped = output<PlotPoint>();
  /** The part of the plot, as it was at `zoomStarted`, that should now fill it; may reach beyond its edges. */
  readonly zoomed = output<Interval>();
  readonly zoomStarted = output();

  /** What the mouse has dragged over so far. */
  readonly selection = signal<Interval | null>(null);

  private readonly plot = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pointers = new Map<number, { start: number; now: number }>();
  private isDrag = false;

  protected press(event: PointerEvent): void {
    if (event.button !== 0) return;
    const point = this.locate(event);
    this.plot.setPointerCapture(event.pointerId);
    this.pointers.set(event.pointerId, { start: point.x, now: point.x });
    for (const pointer of this.pointers.values()) pointer.start = pointer.now;
    this.isDrag = this.pointers.size > 1;
    this.zoomStarted.emit();
    this.pointed.emit(this.isDrag ? null : point);
  }

  protected move(event: PointerEvent): void {
    const point = this.locate(event);
    const pointer = this.pointers.get(event.pointerId);
    if (pointer) {
      pointer.now = point.x;
      this.isDrag ||= (Math.abs(point.x - pointer.start) * this.plot.clientWidth) / 100 >= SHORTEST_DRAG;
    }
    if (this.pointers.size > 1) {
      this.pinch();
      return;
    }
    if (pointer && this.isDrag && this.zoomable() && event.pointerType === 'mouse')
      this.selection.set([Math.min(pointer.start, point.x), Math.max(pointer.start, point.x)]);
    this.pointed.emit(point);
  }

  protected release({ pointerId }: PointerEvent): void {
    const selection = this.selection();
    this.pointers.delete(pointerId);
    this.selection.set(null);
    if (selection) this.zoomed.emit(selection);
  }

  /** The browser has taken the touch to scroll the page. */
  protected cancel(): void {
    this.pointers.clear();
    this.selection.set(null);
    this.pointed.emit(null);
  }

  /** A lifted finger leaves its tooltip, which it may have covered until then. */
  protected leave({ pointerType }: PointerEvent): void {
    if (pointerType === 'mouse') this.pointed.emit(null);
  }

  protected click(event: MouseEvent): void {
    if (!this.isDrag) this.tapped.emit(this.locate(event));
  }

  /** Keeps under each finger what lay there when the second one came down. */
  private pinch(): void {
    const [a, b] = [...this.pointers.values()].sort((one, other) => one.start - other.start);
    if (!a || !b || !this.zoomable() || Math.min(b.start - a.start, b.now - a.now) < NARROWEST_PINCH) return;
    const ratio = (b.start - a.start) / (b.now - a.now);
    const left = a.start - a.now * ratio;
    this.zoomed.emit([left, left + 100 * ratio]);
  }

  private locate({ clientX, clientY }: MouseEvent): PlotPoint {
    const { left, top, width, height } = this.plot.getBoundingClientRect();
    const x = (100 * (clientX - left)) / width;
    return { x: Math.min(Math.max(x, 0), 100), y: (100 * (clientY - top)) / height };
  }
}
