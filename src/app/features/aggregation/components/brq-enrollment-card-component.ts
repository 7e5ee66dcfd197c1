/*
 * Presents one enrolment offer as a card with a title, a description and an agreement block. Once
 * the user has agreed, the card asks the aggregator facade to move the matching additional product
 * to the initiated status.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AdditionalProductId, AdviceStatus } from '@core/models/aggregation-values';
import { Card } from '@design-system/cards/card';
import { AggregatorFacade } from '../data/aggregator-facade';
import { EnrollmentAgreement } from './enrollment-agreement';

/** Offers to show the article-83 contracts that the partner insurer keeps. */
@Component({
  selector: 'app-brq-enrollment-card-component',
  imports: [Card, EnrollmentAgreement, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card shadow="line"
      ><div class="card-text grid grid-cols-1 gap-3">
        <h3 class="tq5-component-heading m-0">
          {{ 'component.aggregator.onboarding.article83-card.title' | translate }}
        </h3>
        <p>{{ 'component.aggregator.onboarding.article83-card.description' | translate }}</p>
        <app-enrollment-agreement
          label="component.aggregator.onboarding.article83-card.confirmation"
          (agreed)="enroll()"
        /></div
    ></app-card>
  `,
})
export class BrqEnrollmentCardComponent {
  /**
   * Private because the template goes through enroll() and so needs no knowledge of product ids or
   * statuses.
   */
  private readonly aggregator = inject(AggregatorFacade);

  /**
   * Runs on the agreed event of the agreement block, whose button depends on the ticked box.
   */
  protected enroll(): void {
    // Product and status are fixed here, so this card can start this one enrolment and no other.
    this.aggregator.updateAggregatorStatus(AdditionalProductId.BRQAGGREGATION, AdviceStatus.INITIATED);
  }
}
