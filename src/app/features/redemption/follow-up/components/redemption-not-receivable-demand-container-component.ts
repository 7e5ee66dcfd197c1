/*
 * Lays out a declined demand from top to bottom: a status warning, the reason, a reminder of the
 * request, its attachments and the ways on. The demand is read from the facade's stream and handed
 * to each child, so nothing is rendered until the stream holds one. This component neither loads
 * nor navigates: the page does the first, and the click on early release is emitted again for it
 * to do the second.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Texts } from '@design-system/formatters/texts';
import { Heading } from '@design-system/text/heading';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionDataInformationComponent } from './redemption-data-information-component';
import { RedemptionNotReceivableAttachments } from './redemption-not-receivable-attachments';
import { RedemptionNotReceivableDeclineReason } from './redemption-not-receivable-decline-reason';
import { RedemptionNotReceivableEarlyRelease } from './redemption-not-receivable-early-release';

/**
 * Filled into the template literal when the class is defined, so the pipe receives a complete key
 * such as 'component.redemption.not-receivable.reminder.title'.
 */
const TEXTS = 'component.redemption.not-receivable';

/** A declined demand: why, and what it asked. */
@Component({
  selector: 'app-redemption-not-receivable-demand-container-component',
  imports: [
    Alerts,
    Heading,
    RedemptionDataInformationComponent,
    RedemptionNotReceivableAttachments,
    RedemptionNotReceivableDeclineReason,
    RedemptionNotReceivableEarlyRelease,
    TranslatePipe,
  ],
  template: `
    @if (demand(); as demand) {
      <app-alerts [alerts]="alerts()" />
      <app-redemption-not-receivable-decline-reason class="mt-3" [data]="demand" />
      <app-heading class="mt-7 block [&>*]:mb-4" variant="h2">{{
        '${TEXTS}.reminder.title' | translate
      }}</app-heading>
      <app-redemption-data-information-component [demandVM]="demand" />
      <app-redemption-not-receivable-attachments class="mt-7" [data]="demand" />
      <app-redemption-not-receivable-early-release
        class="mt-5"
        [data]="demand"
        (goToEarlyRelease)="goToEarlyRelease.emit()"
      />
    }
  `,
})
export class RedemptionNotReceivableDemandContainerComponent {
  readonly goToEarlyRelease = output();

  private readonly texts = inject(Texts);

  protected readonly demand = toSignal(inject(RedemptionFacade).notReceivableDemand$);
  /**
   * Prefix and status are joined with nothing between them, so any space must come from the texts
   * themselves. The fallback keeps the word "undefined" out of the message when there is no
   * demand.
   */
  protected readonly alerts = computed(() =>
    AlertFactory.warning([this.texts.get(`${TEXTS}.status`) + (this.demand()?.detailStatus ?? '')]),
  );
}
