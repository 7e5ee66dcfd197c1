/*
 * Draws the received amount against the total as a bar with two labels, or lists the known amounts
 * when one of those two is undefined. While something remains, the bar is blue and its upper label
 * names what can still be obtained, or the ceiling in the simple display. Once nothing remains, it
 * turns green and the received amount moves to the upper label. The overview comes in finished: no
 * amount is calculated here.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ProgressBarComponent } from '@design-system/progress/progress-bar-component';
import { ProgressBarLabelComponent } from '@design-system/progress/progress-bar-label-component';
import type { EmployerContributionOverview } from '../models/overview';

/**
 * Serves the class only. The template cannot see module constants, so it spells the same keys out,
 * and a renamed key has to be changed in both places.
 */
const KEY = 'component.employer-contribution.overview';

/** What was received against the yearly ceiling. */
@Component({
  selector: 'app-employer-contribution-overview-progress-bar-component',
  imports: [ContextUnitPipe, ProgressBarComponent, ProgressBarLabelComponent, TranslatePipe],
  host: { class: 'block text-sm' },
  template: `
    @let figures = overview();
    @let received = figures.receivedAmount;
    @let ceiling = figures.totalAmount;
    @if (received !== undefined && ceiling !== undefined) {
      <app-progress-bar-component
        [color]="figures.isRemaining ? 'blue' : 'green'"
        [value]="received"
        [maxValue]="ceiling"
      >
        @if (figures.isRemaining) {
          @if (figures.isSimpleDisplay) {
            <app-progress-bar-label-component position="TOP_RIGHT" color="grey" [filled]="false">
              {{ 'component.employer-contribution.overview.maximum-ceiling' | translate }}
              <b class="amount block text-lg">{{ ceiling | contextUnit }}</b>
            </app-progress-bar-label-component>
          } @else {
            <app-progress-bar-label-component position="TOP_RIGHT" color="blue">
              {{ 'component.employer-contribution.overview.maximum-to-obtain' | translate }}
              <b class="amount-lg block">{{ figures.remainingAmount | contextUnit }}</b>
            </app-progress-bar-label-component>
          }
          <app-progress-bar-label-component
            position="BOTTOM_LEFT"
            [color]="received > 0 ? 'blue' : 'grey'"
            [filled]="false"
          >
            {{ 'component.employer-contribution.overview.dots' | translate }}
            <b class="amount block text-lg">{{ received | contextUnit }}</b>
          </app-progress-bar-label-component>
        } @else {
          <app-progress-bar-label-component position="TOP_CENTER" color="green" [linked]="false">
            {{ 'component.employer-contribution.overview.already-taken' | translate }}
            <b class="amount-lg block">{{ received | contextUnit }}</b>
          </app-progress-bar-label-component>
          <app-progress-bar-label-component position="BOTTOM_LEFT" color="green" [filled]="false">
            {{ 'component.employer-contribution.overview.remaining' | translate }}
            <b class="amount block text-lg">{{ figures.remainingAmount | contextUnit }}</b>
          </app-progress-bar-label-component>
        }
      </app-progress-bar-component>
    } @else {
      <dl class="rows">
        @for (row of knownAmounts(); track row.label) {
          <div>
            <dt>{{ row.label | translate }}</dt>
            <dd class="amount">{{ row.amount | contextUnit }}</dd>
          </div>
        }
      </dl>
    }
  `,
})
export class OverviewProgressBar {
  /**
   * With 200 received, 400 remaining, a total of 600 and isRemaining set, the bar stands at 200 of
   * 600, with 400 above and 200 below. In the simple display the upper label says 600 instead.
   * With 0 received the bar is still drawn, since only undefined counts as unknown, but the lower
   * label turns grey.
   */
  readonly overview = input.required<EmployerContributionOverview>();

  /** Without its two ends there is no bar. */
  protected readonly knownAmounts = computed(() => {
    // The template reads this only when it cannot draw the bar.
    const { receivedAmount, remainingAmount, totalAmount, isSimpleDisplay } = this.overview();
    // Rows with an undefined amount drop out, while a 0 stays. With 200 received, 400 remaining
    // and no total, two rows are left. In the simple display the remaining amount is blanked
    // first, so the same figures give one row. The label also identifies a row in the list, which
    // works because the three labels differ.
    return [
      { label: `${KEY}.already-taken`, amount: receivedAmount },
      { label: `${KEY}.maximum-to-obtain`, amount: isSimpleDisplay ? undefined : remainingAmount },
      { label: `${KEY}.maximum-ceiling`, amount: totalAmount },
    ].filter(({ amount }) => amount !== undefined);
  });
}
