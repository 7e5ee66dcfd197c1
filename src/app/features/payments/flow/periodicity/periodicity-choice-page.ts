/*
 * Frames the periodicity question as a page of the payment flow. The inner component holds the
 * selection, and the template reads it through the `choice` reference to decide whether the sticky
 * button is there at all. A press hands the selection to `submitPeriodicity`, which writes it to
 * the facade and then moves on to the product choice.
 */
import { Component, inject } from '@angular/core';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { PeriodicityChoice } from './periodicity-choice';

@Component({
  selector: 'app-voluntary-payment-periodicity-choice-page',
  imports: [PageLayout, PeriodicityChoice, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="choice.isPeriodicityValid() ? footer : undefined">
      <app-periodicity-choice #choice />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.next"
        [disabled]="false"
        (validate)="submitPeriodicity(choice.selectedPeriodicity())"
      />
    </ng-template>
  `,
})
export class PeriodicityChoicePage {
  private readonly facade = inject(InvestmentFacade);
  private readonly pages = inject(PageStack);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // The back target depends on the emitted demands: an empty list leads back to the investments
    // home, one or more to the recurring page. Each emission sets the breadcrumb again, so a list
    // that changes later corrects the target too.
    onEachVisit(() => this.facade.recurringWithdrawalInvestmentDemands$).subscribe((demands) => {
      const back = demands.length ? InvestmentsRoute.RECURRING_FULL : InvestmentsRoute.HOME_FULL;
      breadcrumbs.setBreadcrumb(
        header({ title: 'component.investment.periodicity-choice.breadcrumb', back }),
      );
    });
  }

  /**
   * Stored before the navigation, so that the next page can read it. The type admits null, but the
   * button is shown for a valid selection only.
   */
  protected submitPeriodicity(months: number | null): void {
    this.facade.updatePeriodicity(months);
    void this.pages.forward(VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL);
  }
}
