/*
 * Shows the total of the savings held elsewhere with the gain or loss beneath it, both read from
 * the savings facade.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { AggregatedSavingFacade } from '../data/aggregated-saving-facade';
import { OutsideGain } from './outside-gain';

/**
 * The sign of the gain selects the caption: -5 reads as a loss, while 0 reads as a gain. A gain
 * that is not known yet counts as 0 for the caption but is passed on unchanged to the component
 * that prints it.
 */
@Component({
  selector: 'app-aggregated-saving-summary-component',
  imports: [Card, ContextUnitPipe, OutsideGain, TranslatePipe],
  host: { class: 'block' },
  template: `
    <h3 class="tq5-component-heading mx-1 mb-2.5">{{ 'component.aggregator.title' | translate }}</h3>
    <app-card shadow="line"
      ><div class="card-text text-center">
        <p class="amount amount-lg text-secondary-600">{{ total() | contextUnit }}</p>
        <p>
          <span class="soft"
            >{{
              ((gain() ?? 0) < 0 ? 'component.common.estimated-loss' : 'component.common.estimated-gain')
                | translate
            }}&ngsp;</span
          ><app-outside-gain [gain]="gain()" />
        </p></div
    ></app-card>
  `,
})
export class AggregatedSavingSummaryComponent {
  private readonly savings = inject(AggregatedSavingFacade);

  /**
   * Both signals are undefined until the facade emits, so the template has to cope with missing
   * amounts.
   */
  protected readonly total = toSignal(this.savings.aggregatedSavingTotalAmount$);
  protected readonly gain = toSignal(this.savings.aggregatedSavingTotalGainOrLossAmount$);
}
