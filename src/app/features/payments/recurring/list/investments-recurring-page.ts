/*
 * Shows the recurring payments below an optional success alert, and leads on to the detail of one
 * payment or to the creation of a new one. The load state decides whether the list is visible,
 * from the status of the load combined with the facade's own flag. The chosen id reaches the
 * detail page through the facade, not through the route.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { takeSuccessAlert } from '../take-success-alert';
import { RecurringInvestments } from './recurring-investments';

@Component({
  selector: 'app-investments-recurring-page',
  imports: [Alerts, LoadState, PageLayout, RecurringInvestments],
  template: `
    <app-page-layout>
      @if (alertSuccess(); as alert) {
        <app-alerts class="mb-4" [alerts]="alert" />
      }
      <app-load-state [load]="demands">
        <app-recurring-investments
          (goToDetail)="goToDetail($event)"
          (addNewInvestment)="addNewInvestment()"
        />
      </app-load-state>
    </app-page-layout>
  `,
})
export class InvestmentsRecurringPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly pages = inject(PageStack);
  /**
   * A required view query throws when it is read before the view exists, so it must not be used in
   * the constructor.
   */
  private readonly layout = viewChild.required(PageLayout);

  protected readonly alertSuccess = takeSuccessAlert();
  private readonly visit = loadOnVisit(() => this.facade.followRecurringInvestments());
  /**
   * Undefined until the facade's stream emits, which counts as not known below.
   */
  private readonly isKnown = toSignal(this.facade.areRecurringInvestmentsKnown$);
  /**
   * After a lost answer, this is where the employee looks whether the payment was recorded: the former list does not
   * show while it is read anew.
   */
  protected readonly demands: PageLoad<unknown> = {
    ...this.visit,
    status: computed(() => {
      // Only 'ready' is held back: with the flag false it becomes 'loading', and with the flag
      // true it stays 'ready'. Other statuses pass through unchanged.
      const status = this.visit.status();
      return status === 'ready' && !this.isKnown() ? 'loading' : status;
    }),
  };

  constructor() {
    onEachVisit(() => this.facade.loadMissingMandates()).subscribe();
  }

  /** The list comes back as it was left, possibly scrolled past the alert, and cannot scroll while it is hidden. */
  ionViewDidEnter(): void {
    if (this.alertSuccess()) this.layout().scrollToTop();
  }

  protected goToDetail(id: string): void {
    // The id must be stored before the navigation, since the detail page reads it from a snapshot
    // while it is being built and does not follow later changes.
    this.facade.updateSelectedInvestmentDemand(id);
    void this.pages.forward(InvestmentsRoute.DETAIL_FULL);
  }

  protected addNewInvestment(): void {
    void this.pages.forward(VoluntaryPaymentRoute.PERIODICITY_CHOICE_FULL);
  }
}
