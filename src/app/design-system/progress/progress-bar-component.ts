/*
 * Draws a bar filled by where the value lies between its minimum and maximum, with one row of
 * labels above it and one below. The labels are child components that draw nothing where they
 * stand: each exposes a template, and the bar renders it in the row of its position. A label
 * without a position is therefore not shown.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, contentChildren, input } from '@angular/core';
import { clamp } from 'es-toolkit/math';
import { ProgressBarLabelComponent } from './progress-bar-label-component';
import { CORNER_GROUPS, type ScreenCorner } from './screen-corner';

/** A value against its maximum. The bar is for the eye: its labels tell the figures. */
@Component({
  selector: 'app-progress-bar-component',
  imports: [NgTemplateOutlet],
  host: { class: 'block' },
  template: `
    <div class="flex items-end gap-2">
      @for (label of topLabels(); track label) {
        <ng-container [ngTemplateOutlet]="label.body()" />
      }
    </div>
    <div class="h-3 overflow-hidden rounded-full bg-grey-50">
      <div
        class="fill h-full rounded-full"
        [class.bg-secondary-600]="color() === 'blue'"
        [class.bg-success-700]="color() === 'green'"
        [style.width.%]="width()"
      ></div>
    </div>
    <div class="flex items-start gap-2">
      @for (label of bottomLabels(); track label) {
        <ng-container [ngTemplateOutlet]="label.body()" />
      }
    </div>
  `,
  styles: `
    .fill {
      animation: fill var(--app-time-grow) var(--app-ease);
    }
    @keyframes fill {
      from {
        translate: -100%;
      }
    }
  `,
})
export class ProgressBarComponent {
  readonly minValue = input(0);
  readonly value = input(0);
  readonly maxValue = input(100);
  readonly color = input<'blue' | 'green'>();

  /**
   * Finds direct children of the bar only; a label wrapped in another element is missed.
   */
  private readonly labels = contentChildren(ProgressBarLabelComponent);
  protected readonly topLabels = computed(() => this.labelsAt(CORNER_GROUPS.top));
  protected readonly bottomLabels = computed(() => this.labelsAt(CORNER_GROUPS.bottom));

  protected readonly width = computed(() => {
    // Both figures are measured from the minimum: 30 between 20 and 60 has reached 10 of a range
    // of 40, which fills 25%.
    const reached = this.value() - this.minValue();
    const range = this.maxValue() - this.minValue();
    // Without a range the division below would give NaN for 0 of 0. Anything above the minimum
    // counts as full instead, so 5 of 0 is 100 and 0 of 0 is 0.
    if (!range) return reached > 0 ? 100 : 0;
    return clamp((reached / range) * 100, 0, 100);
  });

  private labelsAt(corners: readonly ScreenCorner[]): ProgressBarLabelComponent[] {
    // Goes by the order of the corners, so labels stand from left to right however the page lists
    // them. The first label wins where two share a corner, and `flatMap` drops the empty array of
    // a corner that has none.
    return corners.flatMap((corner) => this.labels().find((label) => label.position() === corner) ?? []);
  }
}
