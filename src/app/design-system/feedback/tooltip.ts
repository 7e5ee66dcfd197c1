/*
 * Puts an info button behind projected text and opens the explanation on a click. One listener on
 * the host serves both the text and the button, and the trace directive sits on that same host.
 * The handler passes the current inputs on to `TooltipContent`, which owns the sheet.
 */
import { Component, inject, input } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { TraceAction } from '@core/analytics/directives/trace-action';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import type { TextColorKey } from '../text/text-color';
import { TooltipContent, TooltipExplanation, TooltipType } from './tooltip-content';

/** An "i" behind a text that explains it, in a sheet. Without an explanation not even the text shows. */
@Component({
  selector: 'app-tooltip',
  imports: [Icon, TranslatePipe],
  hostDirectives: [{ directive: TraceAction, inputs: ['appTraceAction: trace'] }],
  host: { '(click)': 'openBottomTooltip($event)', '[attr.title]': 'null' },
  template: `
    @if (content()) {
      <ng-content />
      <button
        type="button"
        aria-haspopup="dialog"
        class="tq5-theme-icon-info"
        [class]="matTooltipClass()"
        [attr.aria-label]="title() ?? 'component.common.explanation' | translate"
      >
        <app-icon name="info" size="sm" [color]="color()" />
      </button>
    }
  `,
})
export class Tooltip {
  /**
   * Has to fit the shape of `content`, because the sheet picks its layout by this value alone.
   */
  readonly type = input<TooltipType>(TooltipType.TEXT);
  /**
   * Written as a plain attribute, it would also bring up the browser's own hint, which is why the
   * host clears `title`.
   */
  readonly title = input<string>();
  readonly content = input<TooltipExplanation | null>();
  readonly color = input<TextColorKey>('primary');
  readonly matTooltipClass = input<string>();

  private readonly bottomSheet = inject(MatBottomSheet);

  protected openBottomTooltip(click: Event): void {
    // Asking for an explanation doesn't press the card or the row around it.
    click.stopPropagation();
    // The host remains in the page when nothing is shown in it, so a click can arrive without an
    // explanation and must not open an empty sheet.
    const content = this.content();
    if (content) TooltipContent.open(this.bottomSheet, { title: this.title(), content, type: this.type() });
  }
}
