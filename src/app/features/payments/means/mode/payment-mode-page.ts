/*
 * Hosts the payment mode step and turns its outputs into navigation. The step decides which way to
 * go and the page only maps each output to a route, through a template reference that also gives
 * the footer access to the step's state. The footer with the next button appears once an option is
 * selected.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { StepTracer } from '../../flow/step-tracer';
import { PaymentMode } from './payment-mode';

/**
 * The next button is disabled only by a blocking message. A missing selection needs no check
 * there, since the whole footer is then withheld.
 */
@Component({
  selector: 'app-voluntary-payment-mode-page',
  imports: [PageLayout, PaymentMode, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="step.isPaymentModeSelected() ? footer : undefined">
      <app-payment-mode
        #step
        (goToRecap)="open(routes.RECAP_FULL)"
        (goToMandateSelection)="open(routes.MANDATE_SELECTION_FULL)"
        (goToForcastCalendarEmitter)="open(routes.FORCAST_CALENDAR_FULL)"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.next"
        [disabled]="!!step.messages()?.isBlocking"
        (validate)="step.goToNextPaymentStep()"
      />
    </ng-template>
  `,
})
export class PaymentModePage {
  private readonly pages = inject(PageStack);

  protected readonly routes = VoluntaryPaymentRoute;

  constructor() {
    const tracer = inject(StepTracer);
    // There is no data to load for a visit, so the callback returns a single null, whose arrival
    // triggers the trace.
    onEachVisit(() => of(null)).subscribe(() =>
      tracer.view('INVESTMENT_PAYMENT_MODE_PUNCTUAL', 'INVESTMENT_PAYMENT_MODE_RECURING'),
    );
  }

  protected open(address: string): void {
    void this.pages.forward(address);
  }
}
