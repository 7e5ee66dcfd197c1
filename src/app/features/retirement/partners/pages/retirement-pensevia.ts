/*
 * Hosts the partner's form for a new booking and reacts to what it reports. Events from the frame
 * component either end the booking, start a download or update the stepper. No id or token is
 * passed on, so the frame opens the prefilled form.
 */
import { Component, inject, signal } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { PartnerServiceRoute } from '@core/navigation/routes/partner-service-route';
import { PageLayout } from '@design-system/page/page-layout';
import { PenseviaAppointmentContainerComponent } from '../components/pensevia-appointment-container-component';
import { PenseviaConfirmationStep, type PenseviaIframeEvent } from '../models/pensevia-event';
import { type PenseviaProgress, PenseviaSteps } from '../models/pensevia-steps';

/** Books an appointment with the partner, and mirrors the steps of its form. */
@Component({
  selector: 'app-retirement-pensevia',
  imports: [PageLayout, PenseviaAppointmentContainerComponent],
  template: `
    <app-page-layout [steps]="progress().steps" [currentStep]="progress().currentStepId">
      <app-pensevia-appointment-container-component (iframeEvent)="handleIframeEvent($event)" />
    </app-page-layout>
  `,
})
export class RetirementPensevia {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);

  /**
   * Starts without steps, until the partner names the first one.
   */
  protected readonly progress = signal<PenseviaProgress>({ steps: [] });

  protected handleIframeEvent(event: PenseviaIframeEvent): void {
    // Tested first, since a confirmation has no step list and would only empty the stepper. The
    // booking step PAIEMENT is another name and stays in the stepper.
    if (event.eventType === 'STEP_INFO' && event.name === PenseviaConfirmationStep.PAIEMENT_OK)
      void this.pages.root(PartnerServiceRoute.END_FULL);
    else if (event.eventType === 'URL' && event.url) this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', event.url);
    else this.progress.set(PenseviaSteps.createSteps(event));
  }
}
