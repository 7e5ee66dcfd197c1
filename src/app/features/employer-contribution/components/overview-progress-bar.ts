import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { ProgressBarComponent } from '@design-system/progress/progress-bar-component';
import { ProgressBarLabelComponent } from '@design-system/progress/progress-bar-label-component';
import type { EmployerContributionOverview } from '../models/overview';

/** What was received against the yearly ceiling. */
@Component({
  selector: 'app-employer-contribution-overview-progress-bar-component',
  imports: [ContextUnitPipe, ProgressBarComponent, ProgressBarLabelComponent, TranslatePipe],
  host: { class: 'block text-sm' },
  template: `
    @let figures = overview();
    <app-progress-bar-component
      [color]="figures.isRemaining ? 'blue' : 'green'"
      [value]="figures.receivedAmount"
      [maxValue]="figures.totalAmount"
    >
      @if (figures.isRemaining) {
        @if (figures.isSimpleDisplay) {
          <app-progress-bar-label-component position="TOP_RIGHT" color="grey" [filled]="false">
            {{ 'component.employer-contribution.overview.maximum-ceiling' | translate }}
            <b class="amount block text-lg">{{ figures.totalAmount | contextUnit }}</b>
          </app-progress-bar-label-component>
        } @else {
          <app-progress-bar-label-component position="TOP_RIGHT" color="blue">
            {{ 'component.employer-contribution.overview.maximum-to-obtain' | translate }}
            <b class="amount-lg block">{{ figures.remainingAmount | contextUnit }}</b>
          </app-progress-bar-label-component>
        }
        <app-progress-bar-label-component
          position="BOTTOM_LEFT"
          [color]="figures.receivedAmount > 0 ? 'blue' : 'grey'"
          [filled]="false"
        >
          {{ 'component.employer-contribution.overview.already-taken' | translate }}
          {{ 'component.employer-contribution.overview.dots' | translate }}
          <b class="amount block text-lg">{{ figures.receivedAmount | contextUnit }}</b>
        </app-progress-bar-label-component>
      } @else {
        <app-progress-bar-label-component position="TOP_CENTER" color="green" [linked]="false">
          {{ 'component.employer-contribution.overview.already-taken' | translate }}
          <b class="amount-lg block">{{ figures.receivedAmount | contextUnit }}</b>
        </app-progress-bar-label-component>
        <app-progress-bar-label-component position="BOTTOM_LEFT" color="green" [filled]="false">
          {{ 'component.employer-contribution.overview.remaining' | translate }}
          <b class="amount block text-lg">{{ figures.remainingAmount | contextUnit }}</b>
        </app-progress-bar-label-component>
      }
    </app-progress-bar-component>
  `,
})
export class OverviewProgressBar {
  readonly overview = input.required<EmployerContributionOverview>();
}
