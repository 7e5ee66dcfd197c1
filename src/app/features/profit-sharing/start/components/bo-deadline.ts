/*
 * Shows the reply deadline in a grey card, with the time and a note that it is Paris time. Without
 * a date the host has no content and `empty:hidden` takes it out of the layout, so it leaves no
 * gap in the parent's grid.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import type { BoModel } from '../../models/bo-model';

/** Until when the employee may answer; nothing without a readable deadline. */
@Component({
  selector: 'app-bo-deadline',
  imports: [Card, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (bo().deadlineDate; as date) {
      <app-card backgroundColor="grey" shadow="none">
        <p class="card-text text-center">
          {{ label() | translate }}
          <strong class="block">
            {{ 'component.transaction.common.deadline' | translate: { date, time: bo().deadlineTime } }}
          </strong>
          <span class="soft tq5-theme-p2">({{ 'component.transaction.common.paris-time' | translate }})</span>
        </p>
      </app-card>
    }
  `,
})
export class BoDeadline {
  /**
   * `deadlineDate` alone decides whether the card appears; `deadlineTime` is just passed to the
   * translation.
   */
  readonly bo = input.required<BoModel>();
  /** The words before the date. */
  readonly label = input.required<string>();
}
