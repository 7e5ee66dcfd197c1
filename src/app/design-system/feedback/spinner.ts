/*
 * Shows an endless loading mark, drawn as inline SVG and coloured by theme variables. The outer
 * ring turns clockwise once a second, covering 320 of its 360 degrees in the first half while it
 * fades, and the inner ring turns the other way in 1.5 seconds. Where the system asks for reduced
 * motion, neither animation is set and both rings stand still.
 */
import { Component, input } from '@angular/core';

/** Two broken rings that turn against each other. */
@Component({
  selector: 'app-spinner',
  host: { class: 'block' },
  template: `
    <svg viewBox="0 0 48 48" role="img" [class]="size()">
      <title>Loading...</title>
      <g class="outer">
        <path d="M8.5 16.5A17.5 17.5 0 0 1 39.5 16.5" />
        <path d="M39.5 31.5A17.5 17.5 0 0 1 8.5 31.5" />
      </g>
      <g class="inner">
        <path d="M24 14a10 10 0 0 1 8.7 15" />
        <path d="M24 34a10 10 0 0 1-8.7-15" />
      </g>
    </svg>
  `,
  styles: `
    .sm {
      width: 24px;
      height: 24px;
    }
    .md {
      width: 48px;
      height: 48px;
    }
    .xl {
      width: 128px;
      height: 128px;
    }
    g {
      fill: none;
      stroke-width: 4;
      transform-origin: center;
    }
    .outer {
      stroke: var(--color-primary-300);
    }
    .inner {
      stroke: var(--color-primary-600);
    }
    @media (prefers-reduced-motion: no-preference) {
      .outer {
        animation: outer 1s linear infinite;
      }
      .inner {
        animation: inner 1.5s linear infinite;
      }
    }
    @keyframes outer {
      50% {
        rotate: 320deg;
        opacity: 0.2;
      }
      100% {
        rotate: 360deg;
      }
    }
    @keyframes inner {
      to {
        rotate: -360deg;
      }
    }
  `,
})
export class Spinner {
  /**
   * The value is also the CSS class on the SVG, so a further size needs a rule of its own in the
   * styles.
   */
  readonly size = input<'sm' | 'md' | 'xl'>('xl');
}
