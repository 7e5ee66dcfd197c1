/*
 * Reacts to a tap on a card in two independent ways: the parent is told which composition to open,
 * and the event bus receives a trace. The trace carries the origin given by the parent and the
 * title of the card, so taps on different cards can be told apart.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  SavingTraceBuilder,
  SavingTraceCode,
  SavingTraceOrigin,
} from '@core/analytics/catalogue/saving-traces';
import { EventBus } from '@core/events/event-bus';
import { Card } from '@design-system/cards/card';
import { GainOrLossClass } from '@design-system/directives/gain-or-loss-class';
import { AmountGainOrLossContextUnitPipe } from '@design-system/formatters/amount-gain-or-loss-context-unit-pipe';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { SavingProductViewmodel } from '../../builders/saving-product-viewmodel';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';

/** One card for each plan, or for each retirement agreement. A card that holds no money opens nothing. */
@Component({
  selector: 'app-saving-investments-mobile',
  imports: [
    AmountGainOrLossContextUnitPipe,
    Card,
    ColonPipe,
    ContextUnitPipe,
    GainOrLossClass,
    Icon,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './saving-investments-mobile.html',
})
export class SavingInvestmentsMobile {
  readonly compositions = input.required<readonly SavingCompositionVm[]>();
  readonly origin = input<SavingTraceOrigin>();
  readonly showFunds = output<SavingCompositionVm>();

  private readonly bus = inject(EventBus);
  /**
   * Protected rather than private, because the external template can't reach private members.
   */
  protected readonly plans = inject(SavingProductViewmodel);

  protected onCardClick(composition: SavingCompositionVm): void {
    // The condition guards the emission alone. An amount of 250 emits and then publishes the
    // trace; an amount of 0 skips the emission but is still traced.
    if (composition.amount !== 0) this.showFunds.emit(composition);
    const code = SavingTraceCode.SAVING_ACTION_INVESTMENTS;
    const trace = SavingTraceBuilder.createSavingMobileContextualTrace(
      this.origin(),
      code,
      composition.title,
    );
    this.bus.publish('ACTION', trace);
  }
}
