/*
 * Shows a clickable card with a title, a total and a gain, and tells its parent about the click.
 * It opens nothing by itself: a click on the card emits hasBeenClicked without a value, and the
 * parent decides what follows. The rows for the total and the gain have separate tests, so one can
 * be there without the other.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { GainRow } from '@widgets/savings/gain-row';

/** A product that leads to its companies. */
@Component({
  selector: 'app-total-and-gains-or-losses-card-component',
  imports: [Card, ContextUnitPipe, GainRow, Icon, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    @let gain = gainsOrLosses();
    <app-card class="h-full" shadow="line" [interactive]="true" (click)="hasBeenClicked.emit()"
      ><div class="card-text">
        <p class="brand flex items-center justify-between gap-2 font-bold">
          {{ title() }} <app-icon class="flex-none" name="keyboard_arrow_right" />
        </p>
        <div class="divider"></div>
        <dl class="rows">
          @if (total() | contextUnit; as total) {
            <div>
              <dt>{{ 'component.aggregator.total-amount' | translate }}</dt>
              <dd class="amount text-secondary-600">{{ total }}</dd>
            </div>
          }
          @if (gain !== undefined) {
            <div [appGainRow]="gain"></div>
          }
        </dl></div
    ></app-card>
  `,
})
export class TotalAndGainsOrLossesCardComponent {
  readonly title = input.required<string>();
  /**
   * The template tests the formatted text, not this number. Inside that block the name total
   * stands for the result of the pipe and hides the input.
   */
  readonly total = input<number | null>();
  /** 0 is one too. */
  readonly gainsOrLosses = input(undefined, { transform: (gain?: number | null) => gain ?? undefined });
  readonly hasBeenClicked = output();
}
