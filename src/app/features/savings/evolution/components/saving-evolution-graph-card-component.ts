/*
 * Wraps the mobile chart in a pressable card, with interaction and tooltip switched off. The
 * points and the movement switch pass straight through to the chart. No plan code is passed, so
 * the card shows the total.
 */
import { Component, inject, input, output } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { DetailLinkCard } from '@design-system/cards/detail-link-card';
import { homeCardTrace } from '../../builders/chart-traces';
import type { SavingEvolutionPoint } from '../models/saving-evolution';
import { SavingEvolutionGraphMobileComponent } from './saving-evolution-graph-mobile-component';

/** The history as a picture, on a card that leads to the full chart. */
@Component({
  selector: 'app-saving-evolution-graph-card-component',
  imports: [DetailLinkCard, SavingEvolutionGraphMobileComponent],
  host: { class: 'block' },
  template: `
    <app-detail-link-card (pressed)="press()">
      <app-saving-evolution-graph-mobile-component
        [graphModel]="graphModel()"
        [showMovement]="showMovement()"
        [disableInteraction]="true"
        [showTooltip]="false"
      />
    </app-detail-link-card>
  `,
})
export class SavingEvolutionGraphCardComponent {
  readonly graphModel = input<readonly SavingEvolutionPoint[]>([]);
  readonly showMovement = input(true);
  readonly cardClick = output();

  private readonly bus = inject(EventBus);

  /**
   * Tells the parent first and then publishes the trace. The card does not navigate by itself, so
   * a parent that ignores `cardClick` leaves the press without a visible effect.
   */
  protected press(): void {
    this.cardClick.emit();
    this.bus.publish('ACTION', homeCardTrace('evolution de mon epargne'));
  }
}
