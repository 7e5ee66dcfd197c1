/*
 * Hosts the tax question as a page of its own and leads on to the way of paying. Demand and tax
 * settings flow from the facade into the card, which writes the answer back itself. The page reads
 * only isAnswered from the card: until it is true there is no footer, so the continue button needs
 * no disabled state.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { createGoToPaymentMode } from '../payment-step';
import { TaxDeductibilityCard } from './tax-deductibility-card';

@Component({
  selector: 'app-voluntary-payment-tax-deductibility-page',
  imports: [PageLayout, TaxDeductibilityCard, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="card.isAnswered() ? footer : undefined">
      <app-tax-deductibility-card
        #card
        [createInvestmentDemand]="demand()"
        [taxDeductibility]="taxDeductibility()"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-continue"
        dataTestId="app-validate-button"
        [disabled]="false"
        (validate)="goToPaymentMode()"
      />
    </ng-template>
  `,
})
export class TaxDeductibilityPage {
  private readonly facade = inject(InvestmentFacade);

  /**
   * The card works out its preset once, in ngOnInit, so a value that arrives after the first
   * render no longer changes the preset.
   */
  protected readonly demand = toSignal(this.facade.createVoluntaryInvestmentDemand$);
  protected readonly taxDeductibility = toSignal(this.facade.taxDeductibility$);
  protected readonly goToPaymentMode = createGoToPaymentMode((step) => step.afterTaxQuestion());
}
