/*
 * Draws the text card of a tour step beside the item it explains. The placement picks two edges of
 * the card, which become its inline position, and a click on the action is only passed on to the
 * parent.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import type { UiTourPlacement } from '../data/ui-tour';

/** The card's edge that faces the item, and the one that is in line with it. */
const EDGES: Readonly<Record<UiTourPlacement, readonly [facing: string, aligned: string]>> = {
  LEFT_START: ['right', 'top'],
  LEFT_END: ['right', 'bottom'],
  TOP_START: ['bottom', 'left'],
  TOP_END: ['bottom', 'right'],
  RIGHT_START: ['left', 'top'],
  RIGHT_END: ['left', 'bottom'],
  BOTTOM_START: ['top', 'left'],
  BOTTOM_END: ['top', 'right'],
};

/**
 * The null binding keeps a `title` that is written as a plain attribute from also showing up as
 * the browser's tooltip.
 */
@Component({
  selector: 'app-ui-tour-card',
  imports: [Heading, Paragraph, TranslatePipe],
  host: {
    class: 'absolute z-10001 block w-[min(18rem,80vw)] rounded-lg bg-white p-4 shadow-md',
    '[style]': 'position()',
    '[attr.title]': 'null',
  },
  template: `
    @if (title(); as title) {
      <app-heading class="[&>*]:mt-0 [&>*]:mb-1" variant="h2">{{ title | translate }}</app-heading>
    }
    @if (content(); as content) {
      <app-paragraph>{{ content | translate }}</app-paragraph>
    }
    @if (action(); as action) {
      <button type="button" class="min-h-11 font-bold text-primary-600" (click)="actionClick.emit()">
        {{ action | translate }}
      </button>
    }
  `,
})
export class UiTourCard {
  readonly placement = input.required<UiTourPlacement>();
  readonly title = input<string>();
  readonly content = input<string>();
  readonly action = input<string>();
  /** From the item, in pixels. */
  readonly offset = input(0);
  readonly actionClick = output();

  /**
   * `TOP_START` with an offset of 10 gives `bottom: calc(100% + 10px)` and `left: 0`, so the card
   * sits 10 pixels above the item with their left edges in line. The 100% is the size of the
   * nearest positioned ancestor, so the parent must be positioned.
   */
  protected readonly position = computed(() => {
    const [facing, aligned] = EDGES[this.placement()];
    return { [facing]: `calc(100% + ${this.offset()}px)`, [aligned]: '0' };
  });
}
