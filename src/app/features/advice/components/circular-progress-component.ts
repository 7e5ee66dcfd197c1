/*
 * Draws a progress ring as an SVG dash over a pale full circle and writes the label in its middle.
 * The radius 15.9155 gives a circumference of 100 (2 × π × 15.9155), so an arc of 40 covers 40
 * percent without conversion. Both kinds of progress are first reduced to one arc and one label,
 * and the template reads only these.
 */
import { Component, computed, input } from '@angular/core';
import { Percentage, type StepProgress } from '../models/progress';

/** A ring with its value inside. The circle is 100 units long, so a dash length is a percentage. */
@Component({
  selector: 'app-circular-progress-component',
  host: { class: 'block flex-none', '[class]': `size() === 'xs' ? 'size-10' : 'size-12'` },
  template: `
    <svg viewBox="0 0 36 36" role="img" [attr.aria-label]="value().label">
      <g fill="none" stroke-width="3" transform="rotate(-90 18 18)">
        <circle class="stroke-primary-50" cx="18" cy="18" r="15.9155" />
        <!-- Round ends would draw a dot for an arc of no length. -->
        @if (value().arc > 0) {
          <circle
            class="arc stroke-primary-600"
            cx="18"
            cy="18"
            r="15.9155"
            stroke-linecap="round"
            [style.stroke-dasharray]="value().arc + ', 100'"
          />
        }
      </g>
      <text
        class="fill-primary-600 font-bold"
        x="18"
        y="22"
        text-anchor="middle"
        [attr.font-size]="value().label.length > 3 ? 10 : 12"
      >
        {{ value().label }}
      </text>
    </svg>
  `,
  styles: `
    @media (prefers-reduced-motion: no-preference) {
      .arc {
        animation: grow 1s ease-out;
        transition: stroke-dasharray var(--app-time-grow) var(--app-ease);
      }
    }
    @keyframes grow {
      from {
        stroke-dasharray: 0, 100;
      }
    }
  `,
})
export class CircularProgressComponent {
  readonly progress = input.required<Percentage | StepProgress>();
  readonly size = input<'xs' | 'sm'>('sm');

  /**
   * A percentage shows itself; a step progress fills the ring by its percentage but shows its step
   * text. The label is also the accessible name, and above three characters its font is smaller.
   */
  protected readonly value = computed(() => {
    const progress = this.progress();
    // The class check needs real `Percentage` instances: a plain object with the same fields would
    // be taken for a step progress.
    return progress instanceof Percentage
      ? { arc: progress.percentage, label: progress.displayablePercentage }
      : { arc: progress.progressPercentage.percentage, label: progress.displayableStepProgression };
  });
}
