/*
 * Renders label and value rows for a demand, chosen by the state flags in its view model. The
 * early release label needs a locked demand; the date and amounts need one that is not receivable.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import type { InProgressDemandVm } from '../../models/demand-views';

/**
 * Placed in front of the translation keys in the template, so the amount label becomes
 * `component.redemption.not-receivable.reminder.amount-label`.
 */
const TEXTS = 'component.redemption.not-receivable.reminder';

/** The case of a demand and, once it is declined, its date and amounts. */
@Component({
  selector: 'app-redemption-data-information-component',
  imports: [ExternalLinks, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs rows block px-4 pt-3 pb-4' },
  template: `
    @let demand = demandVM();
    @if (demand.isLockedDemand && demand.earlyReleaseLabel) {
      <p>
        <span class="k basis-0">{{ '${TEXTS}.early-release-label' | translate }}</span>
        <span class="v">{{ demand.earlyReleaseLabel }}</span>
      </p>
    }
    @if (!demand.isReceivable) {
      @if (demand.eventDate) {
        <p
          class="soft [&_span]:flex-[1_1_40%] [&_strong]:ml-auto [&_strong]:font-semibold [&_strong]:text-grey-900"
          [appExternalLinks]="demand.dateLabel"
        ></p>
      }
      @if (demand.personalContributionValue) {
        <p>
          <span class="k">{{ '${TEXTS}.personal-contribution-label' | translate }}</span>
          <span class="v amount">{{ demand.personalContributionValue }}</span>
        </p>
      }
      @if (demand.amountValue) {
        <p>
          <span class="k">{{ '${TEXTS}.amount-label' | translate }}</span>
          <span class="v amount">{{ demand.amountValue }}</span>
        </p>
      }
    }
  `,
})
export class RedemptionDataInformationComponent {
  /**
   * The rows test these fields for truthiness, so an empty string or a missing value leaves its
   * row out. A receivable demand that is not locked shows no rows.
   */
  readonly demandVM = input.required<InProgressDemandVm>();
}
