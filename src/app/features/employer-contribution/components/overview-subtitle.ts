/*
 * Shows the overview's subTitle beside an icon, and nothing when there is none. While something
 * remains, a line with a condition follows; otherwise the icon is a check mark. Without a subtitle
 * the host holds no element or text, so empty:hidden removes it and it takes no gap in the
 * parent's grid.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '@design-system/text/icon';
import type { EmployerContributionOverview } from '../models/overview';

/** Until when the rest can be obtained, or that nothing is left. */
@Component({
  selector: 'app-employer-contribution-overview-subtitle-component',
  imports: [Icon, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let isRemaining = overview().isRemaining;
    @if (overview().subTitle; as subTitle) {
      <div class="flex gap-2.5 text-sm">
        <app-icon
          size="sm"
          [class]="isRemaining ? 'text-secondary-600' : 'text-success-700'"
          [name]="isRemaining ? 'tq5:tltoday' : 'check_circle'"
        />
        <div class="min-w-0">
          <p>{{ subTitle }}</p>
          @if (isRemaining) {
            <p class="soft mt-0.5 text-xs italic">
              {{ 'component.employer-contribution.overview.card-title.remaining-condition' | translate }}
            </p>
          }
        </div>
      </div>
    }
  `,
})
export class OverviewSubtitle {
  /**
   * The subTitle is printed as it comes, while the condition below it is translated here.
   */
  readonly overview = input.required<EmployerContributionOverview>();
}
