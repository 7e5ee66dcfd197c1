import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Icon } from '@design-system/text/icon';
import { OverviewComponent } from '../components/overview-component';
import { OverviewSubtitle } from '../components/overview-subtitle';
import { ReceivedAmount } from '../components/received-amount';
import type { EmployerContributionOverview } from '../models/overview';

/** The contribution on the home page. */
@Component({
  selector: 'app-employer-contribution-overview-card-component',
  imports: [Card, Icon, OverviewComponent, OverviewSubtitle, ReceivedAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card [interactive]="true" (click)="cardClick.emit()">
      @if (overview().isSimpleDisplay) {
        <div class="card-text text-center">
          @if (overview().receivedAmount; as amount) {
            <app-employer-contribution-received-amount [amount]="amount" />
            <hr class="divider my-3" />
          }
          <span class="tq5-component-link-native">{{
            'component.employer-contribution.overview.employer-contribution-link.mobile' | translate
          }}</span>
        </div>
      } @else {
        <div class="card-text grid grid-cols-[minmax(0,1fr)_auto] items-start">
          <app-employer-contribution-overview-component [overview]="overview()" />
          <app-icon class="brand -mr-1 ml-2 [--app-icon-limit:24px]" name="keyboard_arrow_right" />
          <app-employer-contribution-overview-subtitle-component
            class="col-span-2 mt-3 border-t border-(--app-line) pt-3"
            [overview]="overview()"
          />
        </div>
      }
    </app-card>
  `,
})
export class EmployerContributionOverviewCard {
  readonly overview = input.required<EmployerContributionOverview>();
  readonly cardClick = output();
}
