/*
 * Draws a ring figure above a centred heading and a paragraph, with no state beyond its inputs.
 * Both texts go through the translate pipe, so callers pass translation keys. The figure is mere
 * decoration and hidden from screen readers. As `title` is also a native attribute, the host
 * binding clears it, or the browser could show the raw key as a tooltip.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Heading, HeadingVariant } from '../text/heading';
import { Paragraph } from '../text/paragraph';

/** Stands where there is nothing yet, and says what will be there. */
@Component({
  selector: 'app-empty-state',
  imports: [Heading, Paragraph, TranslatePipe],
  host: { class: 'flex flex-col items-center text-balance', '[attr.title]': 'null' },
  template: `
    <svg class="mb-4 w-20" viewBox="0 0 72 72" fill="none" aria-hidden="true">
      <circle class="dots" cx="36" cy="36" r="34" />
      <circle class="ring" cx="36" cy="36" r="22" />
      <circle class="ring" cx="36" cy="36" r="11" />
      <circle class="centre" cx="36" cy="36" r="3.5" />
    </svg>
    <app-heading class="[&>*]:mb-1" align="center" [variant]="variant()">{{
      title() | translate
    }}</app-heading>
    <app-paragraph align="center" color="grey">{{ text() | translate }}</app-paragraph>
  `,
  styles: `
    .dots {
      stroke: var(--color-primary-600);
      stroke-width: 2;
      stroke-linecap: round;
      stroke-dasharray: 0.1 5;
    }
    .ring {
      stroke: var(--color-primary-50);
      stroke-width: 5;
    }
    .centre {
      fill: var(--color-resin);
    }
  `,
})
export class EmptyState {
  readonly title = input.required<string>();
  readonly text = input.required<string>();
  /**
   * Handed on to the heading. `LoadState` leaves it out and so gets an h3.
   */
  readonly variant = input<HeadingVariant>('h3');
}
