/*
 * Tells when and why a demand was declined, from one required input. The title and the reason
 * disappear with their elements when empty, while the line with the demand's label and the
 * Paris-time note is shown in every case.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import type { NotReceivableDemandVm } from '../../models/demand-views';

/**
 * `declineReason` holds HTML, which interpolation would show as literal tags; that is why it goes
 * to the `appExternalLinks` directive while the title is plainly interpolated.
 */
@Component({
  selector: 'app-redemption-not-receivable-decline-reason',
  imports: [ExternalLinks, Heading, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    @if (data().dataTitle; as title) {
      <app-heading class="[&>*]:mt-0 [&>*]:mb-1" variant="h2">{{ title }}</app-heading>
    }
    <p class="soft">
      {{ data().demandLabel }} {{ 'component.redemption.not-receivable.paris-hour' | translate }}
    </p>
    @if (data().declineReason; as reason) {
      <p class="mt-3 font-bold" [appExternalLinks]="reason"></p>
    }
  `,
})
export class RedemptionNotReceivableDeclineReason {
  readonly data = input.required<NotReceivableDemandVm>();
}
