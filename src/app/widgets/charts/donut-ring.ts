/*
 * Draws the slices that `cutRing` computes as SVG paths and keeps pointer, keyboard and tooltip in
 * step. Pointer and focus events both end in `pointed`, a two-way model, so a parent can highlight
 * a slice as well; `explained` turns it into the slice whose tooltip shows while the others
 * recede. Only the outer ring takes part in this, as the paths of the second ring carry no index.
 * The focused slice is painted again after the others, because SVG has no stacking order but that
 * of the document.
 */
import { Component, computed, ElementRef, inject, input, linkedSignal, model, signal } from '@angular/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import type { DonutData, DonutModel } from './donut-model';
import { DonutSliceNamePipe } from './donut-slice-name-pipe';
import { cutRing } from './donut-slices';
import { FirstSeen } from './first-seen';

/** Between two slices, and between two rings. */
const GAP = 2;
/**
 * A key that is missing here gives undefined, which makes `walk` leave the event alone.
 */
const STEPS: Readonly<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** One or two rings of slices. The tab key reaches the ring, the arrows go from slice to slice. */
@Component({
  selector: 'app-donut-ring',
  imports: [ContextNumberPipe, DonutSliceNamePipe, ExternalLinks],
  hostDirectives: [FirstSeen],
  host: { '[style.width.rem]': 'diameter() / 16' },
  styleUrl: './donut-ring.css',
  template: `
    <svg
      role="group"
      [attr.viewBox]="[-outer(), -outer(), diameter(), diameter()]"
      (pointerover)="point(indexOf($event))"
      (pointerout)="pointed.set(undefined)"
      (focusin)="enter($event)"
      (focusout)="leave()"
      (keydown)="walk($event)"
    >
      @if (slices().length === 0) {
        <circle class="empty" [attr.r]="(outer() + inner()) / 2" [attr.stroke-width]="outer() - inner()" />
      }
      @for (slice of innerSlices(); track $index) {
        <path [attr.d]="slice.path" [attr.fill]="slice.data.color ?? 'white'" />
      }
      @for (slice of slices(); track $index) {
        @let name = slice | donutSliceName: donut().typeUnit;
        <path
          [attr.d]="slice.path"
          [attr.fill]="slice.data.color ?? 'white'"
          [attr.data-index]="$index"
          [class.receding]="explained() && explained() !== slice"
          [attr.role]="name && 'img'"
          [attr.aria-label]="name"
          [attr.tabindex]="name && ($index === reachable() ? 0 : -1)"
        />
      }
      @if (slices()[focused() ?? -1]; as slice) {
        <g class="focus">
          <path class="ring" [attr.d]="slice.path" />
          <path class="gap" [attr.d]="slice.path" />
          <path [attr.d]="slice.path" [attr.fill]="slice.data.color ?? 'white'" />
        </g>
      }
    </svg>
    <div class="tq5-donuts-labels">
      @if (donut().middleAmount !== undefined) {
        <h3 class="amount" [appExternalLinks]="donut().middleAmount"></h3>
      }
      @if (donut().showMiddleLibelle && donut().middleLibelle) {
        <p class="tq5-theme-p2 soft" [appExternalLinks]="donut().middleLibelle"></p>
      }
    </div>
    @if (explained(); as slice) {
      <div
        class="tq5-donuts-tooltip-content"
        aria-hidden="true"
        [style.border-color]="slice.data.color"
        [appExternalLinks]="slice.data.tooltip ?? (slice.data.amount | contextNumber)"
      ></div>
    }
  `,
})
export class DonutRing {
  readonly donut = input.required<DonutModel>();
  /** In pixels at the usual text size. */
  readonly diameter = input.required<number>();
  /** The slice under the pointer. A caption may point at it too. */
  readonly pointed = model<DonutData>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly outer = computed(() => this.diameter() / 2);
  /**
   * With a diameter of 176 the outer radius is 88, and 80 percent of it puts the hole at 70.4.
   */
  protected readonly inner = computed(() => (this.outer() * (this.donut().innerSizePercent ?? 80)) / 100);
  private readonly gap = computed(() => (this.donut().donutType === 'GAUGE' ? 0 : GAP));
  protected readonly slices = computed(() =>
    cutRing(this.donut().datas, { outer: this.outer(), inner: this.inner(), gap: this.gap() }),
  );
  protected readonly innerSlices = computed(() => {
    const { datasRank2 = [], innerSizePercentRank2 = 70 } = this.donut();
    // The second ring starts one gap inside the hole of the first. For a hole of 70.4 and a gap of
    // 2 its outer radius is 68.4, and at 70 percent its own hole has a radius of 47.88.
    const outer = this.inner() - this.gap();
    return cutRing(datasRank2, { outer, inner: (outer * innerSizePercentRank2) / 100, gap: this.gap() });
  });

  /**
   * Slices are matched by object identity, so whoever sets `pointed` must pass the very object
   * from `datas`; an equal copy finds nothing. An entry that isn't drawn has no slice and
   * therefore no tooltip.
   */
  protected readonly explained = computed(() =>
    this.donut().enableTooltip ? this.slices().find(({ data }) => data === this.pointed()) : undefined,
  );

  /** Slices by their place. */
  protected readonly focused = signal<number | undefined>(undefined);
  /**
   * The one index that may get tabindex 0. It returns to the first slice whenever the slices are
   * cut anew, since an old index could lie past the end of a shorter list.
   */
  protected readonly reachable = linkedSignal({ source: this.slices, computation: () => 0 });

  /**
   * Gives undefined for targets without `data-index`, such as the second ring or the circle of an
   * empty one.
   */
  protected indexOf({ target }: Event): number | undefined {
    const index = (target as SVGElement).dataset.index;
    return index === undefined ? undefined : Number(index);
  }

  protected point(index: number | undefined): void {
    // Without an index this looks up place -1, which no array has, so `pointed` is cleared.
    this.pointed.set(this.slices()[index ?? -1]?.data);
  }

  protected enter(event: Event): void {
    const index = this.indexOf(event);
    this.point(index);
    this.reachable.set(index ?? 0);
    // A touch on a slice opens its tooltip without showing the focus ring.
    if ((event.target as SVGElement).matches(':focus-visible')) this.focused.set(index);
  }

  /**
   * Moving between slices fires focusout before focusin, so this clears the state first and
   * `enter` then sets it for the new slice.
   */
  protected leave(): void {
    this.pointed.set(undefined);
    this.focused.set(undefined);
  }

  protected walk(event: KeyboardEvent): void {
    if (event.key === 'Escape') this.pointed.set(undefined);
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    // Slices without a name have no tabindex and are skipped. The list is read from the DOM at
    // each key press, so it matches what is drawn at that moment.
    const paths = [...this.host.querySelectorAll<SVGElement>('path[tabindex]')];
    // The walk wraps at both ends: from the first slice a step back gives -1, which `at` reads as
    // the last one, and from the last of four, 4 % 4 gives 0. Focusing fires focusin, so `enter`
    // updates tooltip and tab stop.
    paths.at((paths.indexOf(event.target as SVGElement) + step) % paths.length)?.focus();
  }
}
