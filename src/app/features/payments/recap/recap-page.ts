/*
 * Shows the recap with a sticky button, which is disabled while a blocking message stands.
 * Pressing it first asks the recap whether its consent box is settled, then branches on the
 * payment mode in the store: a card leads to the saved cards or the card form, anything else is
 * saved here and leads to the ending. The back target is worked out again on each visit.
 */
import { Component, inject } from '@angular/core';
import { switchMap, take } from 'rxjs';
import { Requests } from '@core/api/requests';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../data/investment-facade';
import { StepTracer } from '../flow/step-tracer';
import { Recap } from './recap';

/** Sends a payment by mandate; a card payment goes on to the card pages. */
@Component({
  selector: 'app-voluntary-payment-recap-page',
  imports: [PageLayout, Recap, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-recap #recap (goToForcastCalendarEmitter)="goToForcastCalendar()" />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.investment.recap.validate-investment"
        [disabled]="!!recap.messages()?.isBlocking"
        (validate)="goToNextStep(recap)"
      />
    </ng-template>
  `,
})
export class RecapPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly requests = inject(Requests);
  private readonly pages = inject(PageStack);

  /**
   * The ending becomes the root page only once the save has emitted; if the save fails,
   * `switchMap` never runs and the user stays on the recap.
   */
  private readonly withdrawal = createWrite(() =>
    this.facade.saveWithdrawalInvestmentDemands().pipe(
      this.requests.underOverlay(),
      switchMap(() => this.pages.root(VoluntaryPaymentRoute.END_FULL)),
    ),
  );

  constructor() {
    inject(StepTracer).view('INVESTMENT_RECAP_PUNCTUAL', 'INVESTMENT_RECAP_RECURING');

    const breadcrumbs = inject(BreadcrumbStore);
    // `take(1)` reads the current options once per visit, so later changes don't alter the header
    // while the page is open.
    onEachVisit(() => this.facade.paymentModeOptions$.pipe(take(1))).subscribe((options) => {
      // Back leads to the choice of payment mode only if there was a choice to make. With a single
      // option, or when an existing demand is edited, it leads to the products.
      const back =
        options.hasPaymentModeMoreThanOneOption && !this.facade.isEditVoluntaryInvestmentDemand()
          ? VoluntaryPaymentRoute.PAYMENT_MODE_FULL
          : VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL;
      breadcrumbs.setBreadcrumb(header({ title: 'component.investment.recap.breadcrumb', back }));
    });
  }

  protected goToNextStep(recap: Recap): void {
    if (!recap.certificationHasBeenChecked()) return;
    const { paymentMode, savedBankCards } = this.facade.getStateSnapshot();
    // A missing payment mode also takes this branch, since undefined differs from BANK_CARD.
    if (paymentMode?.mode !== 'BANK_CARD') this.withdrawal.run();
    else if (savedBankCards.length) void this.pages.forward(VoluntaryPaymentRoute.BANK_CARD_SELECTION_FULL);
    else void this.pages.forward(VoluntaryPaymentRoute.BANK_CARD_PAYMENT_FULL);
  }

  protected goToForcastCalendar(): void {
    void this.pages.forward(VoluntaryPaymentRoute.FORCAST_CALENDAR_RECAP_FULL);
  }
}
