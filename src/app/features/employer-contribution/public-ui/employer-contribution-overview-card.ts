/*
 * Shows the contribution as a card to press, in one of two forms chosen by `isSimpleDisplay`. The
 * simple form gives the received amount and a link text, the other one the figures with their
 * subtitle. The card neither loads nor navigates: the parent passes the overview in and acts on
 * the click.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { DetailLinkCard } from '@design-system/cards/detail-link-card';
import { OverviewComponent } from '../components/overview-component';
import { OverviewSubtitle } from '../components/overview-subtitle';
import { ReceivedAmount } from '../components/received-amount';
import type { EmployerContributionOverview } from '../models/overview';

/** The contribution on the home page. */
@Component({
  selector: 'app-employer-contribution-overview-card-component',
  imports: [Card, DetailLinkCard, OverviewComponent, OverviewSubtitle, ReceivedAmount, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (overview().isSimpleDisplay) {
      <app-card [interactive]="true" (click)="cardClick.emit()">
        <div class="card-text text-center">
          @if (overview().receivedAmount; as amount) {
            <app-employer-contribution-received-amount [amount]="amount" />
            <hr class="divider my-3" />
          }
          <span class="tq5-component-link-native">{{
            'component.employer-contribution.overview.employer-contribution-link.mobile' | translate
          }}</span>
        </div>
      </app-card>
    } @else {
      <app-detail-link-card (pressed)="cardClick.emit()">
        <app-employer-contribution-overview-component [overview]="overview()" />
        <app-employer-contribution-overview-subtitle-component
          class="mt-3 border-t border-(--app-line) pt-3"
          [overview]="overview()"
        />
      </app-detail-link-card>
    }
  `,
})
export class EmployerContributionOverviewCard {
  /**
   * In the simple form a `receivedAmount` of 0 counts like a missing one: the amount and its
   * divider are left out and the link text remains.
   */
  readonly overview = input.required<EmployerContributionOverview>();
  /**
   * Emitted by both forms, without a value.
   */
  readonly cardClick = output();
}
