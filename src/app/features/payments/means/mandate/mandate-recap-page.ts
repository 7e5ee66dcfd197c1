/*
 * Shows the mandate in progress and signs it once the customer has consented. The button starts a
 * write that creates or updates the mandate through the facade, and the write's second callback
 * opens the next page. A failed request leaves the customer here with the alerts it returned and a
 * notice to try later.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { catchError, EMPTY, type Observable } from 'rxjs';
import { Requests } from '@core/api/requests';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { createWrite } from '@core/page/create-write';
import type { Alert } from '@design-system/alerts/alert';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import { RevealedAlerts } from '../../consent/revealed-alerts';
import { MandateRecapComponent } from './mandate-recap-component';

@Component({
  selector: 'app-voluntary-payment-mandate-recap-page',
  imports: [MandateRecapComponent, PageLayout, RevealedAlerts, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      @if (mandate) {
        <app-mandate-recap-component [mandateForm]="mandate" />
      }
      <app-revealed-alerts class="mt-3" [alerts]="alerts()" />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-valid-info"
        [disabled]="false"
        (validate)="postMandateAndGoToRecap()"
      />
    </ng-template>
  `,
})
export class MandateRecapPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly requests = inject(Requests);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  /**
   * Optional, because the recap is drawn only when there is a mandate.
   */
  private readonly recap = viewChild(MandateRecapComponent);

  /**
   * A snapshot taken at creation: what is shown, and the choice between creating and updating,
   * stay fixed for the life of the page.
   */
  protected readonly mandate = this.facade.getStateSnapshot().mandateWip;
  protected readonly alerts = signal<Alert | null>(null);

  /**
   * An id means that the mandate already exists. It is then updated, and the customer goes to the
   * recurring investments instead of the payment recap.
   */
  private readonly isChange = !!this.mandate?.mandateId;
  private readonly signing = createWrite(
    () => this.send(),
    () =>
      this.pages.forward(this.isChange ? InvestmentsRoute.RECURRING_FULL : VoluntaryPaymentRoute.RECAP_FULL),
  );

  constructor() {
    inject(StepTracer).view('INVESTMENT_MANDATE_RECAP_PUNCTUAL', 'INVESTMENT_MANDATE_RECAP_RECURING');
  }

  protected postMandateAndGoToRecap(): void {
    // Consent is checked before the write starts; a refusal sends nothing.
    if (this.recap()?.checkUserAccepted() ?? true) this.signing.run();
  }

  private send(): Observable<void> {
    // Clears the alerts of an earlier attempt, so that they do not stay on screen during a new
    // one.
    this.alerts.set(null);
    return (this.isChange ? this.facade.putMandate() : this.facade.postMandate()).pipe(
      this.requests.underOverlay(),
      catchError((alerts: Alert | null) => {
        // May be null, in which case only the notice is shown. EMPTY then ends the stream without
        // a value or an error, so the failure stops here.
        this.alerts.set(alerts);
        this.notices.tryLater();
        return EMPTY;
      }),
    );
  }
}
