/*
 * Frames projected content, with an optional heading, in one of several looks. The look is found
 * by name in a table of classes, and the template draws nothing when the lookup fails.
 */
import { Component, computed, input } from '@angular/core';
import { ValueOf, valueSet } from '@core/models/value-set';

/**
 * Each name has an entry under the same key in LOOKS; a name added here alone would render
 * nothing.
 */
export const TextLayoutType = valueSet('FLAT', 'TITLE_HIGHLIGHTED', 'BORDER', 'FILLED');
export type TextLayoutType = ValueOf<typeof TextLayoutType>;

/**
 * FLAT is an empty object rather than left out: it is truthy, so the block still shows, just
 * without extra classes.
 */
const LOOKS: Readonly<Partial<Record<string, { block?: string; title?: string }>>> = {
  FLAT: {},
  TITLE_HIGHLIGHTED: { title: 'rounded-md bg-primary-600 px-4 py-2 text-white' },
  BORDER: { block: 'rounded-lg border-l-8 border-primary-600 bg-white p-5' },
  FILLED: { block: 'on-brand rounded-lg bg-primary-600 p-5 text-white' },
};

/** A titled block of a text page. A look that is not listed shows nothing. */
@Component({
  selector: 'app-text-layout',
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @if (look(); as look) {
      <div [class]="look.block">
        @if (title()) {
          <h3 class="tq5-component-heading" [class]="look.title">{{ title() }}</h3>
        }
        <ng-content />
      </div>
    }
  `,
})
export class TextLayout {
  /**
   * A plain string, so names outside the set are accepted and end in an undefined look.
   */
  readonly templateLayout = input<string>(TextLayoutType.FLAT);
  /** Shown as it is. */
  readonly title = input<string | null>();
  protected readonly look = computed(() => LOOKS[this.templateLayout()]);
}
