/*
 * Formats an amount in its own unit and, where a ratio allows it, adds the same amount in euros.
 * Both the digits and the conversion are computed from the inputs, so the line follows a change of
 * unit or ratio without further calls.
 */
import { Component, computed, input } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Paragraph, ParagraphWeight } from '@design-system/text/paragraph';
import type { TextColorKey } from '@design-system/text/text-color';
import { TranslatePipe } from '@ngx-translate/core';
import { Decimal } from 'decimal.js';
import { placementDigits } from './placement-digits';

/** What is placed, in the unit in which the employee types it, and in euros besides. */
@Component({
  selector: 'app-product-amount',
  imports: [ContextUnitPipe, Paragraph, Tooltip, TranslatePipe],
  template: `
    <app-paragraph [color]="color()" [weight]="weight()">
      <span class="inline-block">{{ amount() | contextUnit: unit() : '' : digits() }}</span>
      @if (converted(); as euros) {
        {{ 'component.common.or-also' | translate }}
        <span class="inline-block">{{ euros | contextUnit }}</span>
      }
      @if (tooltip(); as content) {
        <app-tooltip [content]="content" />
      }
    </app-paragraph>
  `,
})
export class ProductAmount {
  readonly amount = input(0);
  readonly unit = input<ContextUnit>(ContextUnit.EUR);
  readonly weight = input<ParagraphWeight>('regular');
  readonly color = input<TextColorKey>('darkgrey');
  readonly tooltip = input<string>();
  /** Euros for one of `unit`. */
  readonly conversionRatio = input<number | null>();

  /**
   * Undefined for units other than percent, which leaves the number of digits to the pipe.
   */
  protected readonly digits = computed(() => placementDigits(this.unit()));
  /**
   * Zero stands for "nothing to add", because the template tests this value for truth: a missing
   * ratio, an amount of zero and a unit of euros all hide the second part. Decimal avoids binary
   * rounding errors: 3 × 1.1 gives 3.3 and not 3.3000000000000003.
   */
  protected readonly converted = computed(() => {
    const ratio = this.conversionRatio();
    return ratio && this.unit() !== ContextUnit.EUR ? Decimal.mul(this.amount(), ratio).toNumber() : 0;
  });
}
