/*
 * Draws one box whose text is a translated label, with the amount formatted by `contextUnit` and
 * passed in as the label's `amount` parameter. Projected content is placed before that text.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';

/** One box of the worked example. */
@Component({
  selector: 'app-bo-donation-figure',
  imports: [ContextUnitPipe, ExternalLinks, TranslatePipe],
  host: {
    class: 'tq5-theme-p2 flex items-center justify-center gap-3 rounded-md px-[6px] py-2 text-center',
    '[class]': 'isResult() ? "bg-primary-600 text-white" : "bg-primary-A200"',
  },
  template: `
    <ng-content />
    <p
      class="min-w-0 wrap-anywhere [&_strong]:block [&_strong]:text-lg"
      [appExternalLinks]="label() | translate: { amount: amount() | contextUnit }"
    ></p>
  `,
})
export class BoDonationFigure {
  readonly label = input.required<string>();
  readonly amount = input.required<number>();
  /**
   * Only the colours depend on this; the layout classes of the host stay the same.
   */
  readonly isResult = input(false);
}
