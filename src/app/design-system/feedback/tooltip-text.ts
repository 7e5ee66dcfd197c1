/*
 * Translates a key and cuts the sentence before its last word. That word shares an unbreakable
 * inline box with the tooltip, so a line may break before the word but not between it and the "i".
 * All parts are computed from one translated signal and change together.
 */
import { Component, computed, inject, input, Signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { TextColorKey } from '../text/text-color';
import { Tooltip } from './tooltip';

/** A sentence whose last word keeps the "i" beside it when the line breaks. */
@Component({
  selector: 'app-tooltip-text',
  imports: [Tooltip],
  // A blank of the text font is 0.2em wide.
  host: { '[style.word-spacing]': '`calc(${margin()} - 0.2em)`', '[attr.title]': 'null' },
  template: `
    <span [class]="textClass()">{{ start() }}</span>
    <span class="inline-flex max-w-full items-baseline">
      <span class="min-w-0" [class]="textClass()">{{ lastWord() }}</span>
      <!-- Otherwise the surrounding card would handle the click too. -->
      <app-tooltip
        [title]="title()"
        [content]="content()"
        [color]="color()"
        [matTooltipClass]="matTooltipClass()"
        (click)="$event.stopPropagation()"
      />
    </span>
  `,
})
export class TooltipText {
  readonly text = input.required<string>();
  readonly textClass = input<string>();
  readonly title = input<string>();
  readonly content = input<string>();
  readonly color = input<TextColorKey>('primary');
  /** The gap between words. */
  readonly margin = input('0.2em');
  readonly matTooltipClass = input<string>();

  /**
   * Takes the input signal itself, since reading a required input while the fields are being set
   * would throw.
   */
  private readonly sentence = inject(TranslateService).translate(this.text) as Signal<string>;
  /**
   * Without the trim, a blank at the end would make the last word empty.
   */
  private readonly words = computed(() => this.sentence().trim().split(/ +/));
  /**
   * "Gain of the year" gives "Gain of the "; a single word leaves just the blank.
   */
  protected readonly start = computed(() => this.words().slice(0, -1).join(' ').concat(' '));
  protected readonly lastWord = computed(() => this.words().at(-1));
}
