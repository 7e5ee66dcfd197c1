/*
 * Shows the employer contribution for a ceiling that spans all plans. Both literal responses carry
 * PRODUCT_CONTRIBUTION, one as ceiling type and one as status, and the displayed total comes in as
 * 450.
 */
import { Component } from '@angular/core';
import { EmployerContributionAmount } from '@features/payments/flow/contribution/employer-contribution-amount';
import { GalleryState } from '../state';

@Component({
  imports: [EmployerContributionAmount, GalleryState],
  template: `
    <app-gallery-state name="Employer contribution over all plans">
      <app-employer-contribution-amount
        [employerContributionSimulationResponse]="{ ceilingType: 'PRODUCT_CONTRIBUTION' }"
        [calculatedSimulationResponse]="{ status: 'PRODUCT_CONTRIBUTION', totalAmount: 450 }"
      />
    </app-gallery-state>
  `,
})
export default class PaymentsSection {}
