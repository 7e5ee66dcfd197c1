/*
 * Introduces aggregation to an employee who has not set it up yet. It can offer two ways in, each
 * switched by its own facade stream: the enrolment card on top, and the partner section with its
 * benefits and a link to more information. Both may show together, or neither. The component
 * itself loads nothing and only reads what the facade holds.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Icon } from '@design-system/text/icon';
import { AggregatorFacade } from '../data/aggregator-facade';
import { AggregationPartnerAddAccountCardComponent } from './aggregation-partner-add-account-card-component';
import { BrqEnrollmentCardComponent } from './brq-enrollment-card-component';
import { PartnershipLink } from './partnership-link';

/**
 * The add-account card sits inside the partner condition, so it needs both that flag and an
 * address. With the flag alone, the explanation still appears without the card. The picture has an
 * empty alt text because it is decoration, and it is hidden on narrow screens.
 */
@Component({
  selector: 'app-aggregation-onboarding-container-component',
  imports: [
    AggregationPartnerAddAccountCardComponent,
    BrqEnrollmentCardComponent,
    Icon,
    PartnershipLink,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-7' },
  template: `
    @if (showBrqEnrollment()) {
      <app-brq-enrollment-card-component />
    }
    @if (showPartnerEnrollment()) {
      <section class="px-1">
        <h3 class="tq5-component-heading mb-2.5">
          {{ 'component.aggregator.onboarding.aggregation-partner-info.title' | translate }}
        </h3>
        <div class="flex items-center gap-8">
          <img class="hidden w-48 flex-none md:block" alt="" [src]="picture" />
          <div class="grid min-w-0 grid-cols-1 gap-3">
            <p>{{ 'component.aggregator.onboarding.aggregation-partner-info.introduction' | translate }}</p>
            <ul class="grid gap-1.5">
              @for (benefit of benefits; track benefit) {
                <li class="flex gap-2">
                  <app-icon class="flex-none text-success-700" name="check" />{{ benefit | translate }}
                </li>
              }
            </ul>
            <p>{{ 'component.aggregator.onboarding.aggregation-partner-info.security-info' | translate }}</p>
            <app-partnership-link
              label="component.aggregator.onboarding.aggregation-partner-info.aggregation-partner-more-info-link"
            />
          </div>
        </div>
      </section>
      @if (partnerUrl()) {
        <app-aggregation-partner-add-account-card-component />
      }
    }
  `,
})
export class AggregationOnboardingContainerComponent {
  private readonly aggregator = inject(AggregatorFacade);

  /**
   * Like the two signals after it, undefined until the facade emits, which keeps its block hidden
   * meanwhile.
   */
  protected readonly showBrqEnrollment = toSignal(this.aggregator.showBrqEnrollment$);
  protected readonly showPartnerEnrollment = toSignal(this.aggregator.showAggregationPartnerEnrollment$);
  /**
   * Serves as a condition only; its value is not handed to the card.
   */
  protected readonly partnerUrl = toSignal(this.aggregator.aggregationPartnerUrl$);
  protected readonly picture = EnvironmentHelper.getImagesUrl('aggregator_empty_state.svg');
  /**
   * Translation keys, not texts; the template translates each one and also tracks the rows by it,
   * so no key may appear twice.
   */
  protected readonly benefits = [
    'component.aggregator.onboarding.aggregation-partner-info.list-item-1',
    'component.aggregator.onboarding.aggregation-partner-info.list-item-2',
    'component.aggregator.onboarding.aggregation-partner-info.list-item-3',
  ];
}
