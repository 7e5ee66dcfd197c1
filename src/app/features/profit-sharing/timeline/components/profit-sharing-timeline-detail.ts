/*
 * Draws the steps of an allocation in a card, with a note below them, and passes the clicks on
 * their buttons to the parent. It holds no state and decides nothing about an action.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Timeline } from '@widgets/timeline/timeline';
import type { ProfitSharingTimelineDetail, TimelineAction } from '../../models/profit-sharing-timeline';

@Component({
  selector: 'app-profit-sharing-timeline-detail',
  imports: [Card, Timeline, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card>
      <div class="card-text">
        <app-timeline [timeline]="detail().timelineRafters" (buttonClick)="onButtonClick($event)" />
        <hr class="divider my-4" />
        <p class="soft tq5-theme-p2">{{ 'component.timeline.nota-bene' | translate }}</p>
      </div>
    </app-card>
  `,
})
export class ProfitSharingTimelineDetailComponent {
  readonly detail = input.required<ProfitSharingTimelineDetail>();
  readonly buttonClick = output<TimelineAction>();

  /**
   * The cast changes the type only: the value goes out exactly as the timeline widget emitted it,
   * without a check.
   */
  protected onButtonClick(action: unknown): void {
    this.buttonClick.emit(action as TimelineAction);
  }
}
