/*
 * Hosts the step where amounts are placed on plans, and connects the product choice to the facade,
 * the navigation and the tracing. State flows down from the facade as signals, and the choice
 * answers with events that store a selection and then move forward. The page also reads the choice
 * directly: the footer exists only while the investment is valid, and a blocking message disables
 * its button. Visits set the breadcrumb and log the step.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { MediaProvider } from '@core/context/media-provider';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { InvestmentsRoute } from '@core/navigation/routes/investments-route';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { DirectedSchemeFacade } from '@features/funds/public';
import { InvestmentFacade } from '../../data/investment-facade';
import type { InvestmentProductVm } from '../../models/investment-product';
import { createGoToPaymentMode } from '../payment-step';
import { StepTracer } from '../step-tracer';
import { ProductChoice } from './product-choice';

@Component({
  selector: 'app-voluntary-payment-product-choice-page',
  imports: [PageLayout, ProductChoice, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="choice.isInvestmentValid() ? footer : undefined">
      <app-product-choice
        #choice
        [investmentAdditionalInformation]="information()"
        [createVoluntaryInvestmentDemand]="demand()"
        (openFundPlacementForProduct)="openFundPlacement($event)"
        (navigateToDirectedScheme)="openDirectedScheme($event)"
      />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        [label]="choice.getSubmitLabel()"
        [disabled]="!!choice.messages()?.isBlocking"
        (validate)="goToPaymentMode()"
      />
    </ng-template>
  `,
})
export class ProductChoicePage {
  private readonly facade = inject(InvestmentFacade);
  private readonly schemes = inject(DirectedSchemeFacade);
  private readonly pages = inject(PageStack);

  /**
   * Both signals may be undefined until the facade emits, which the inputs of the product choice
   * allow for.
   */
  protected readonly information = toSignal(this.facade.investmentAdditionalInformation$);
  protected readonly demand = toSignal(this.facade.createVoluntaryInvestmentDemand$);
  /**
   * Called by the footer button only, so it can rely on the choice having found the amounts valid.
   */
  protected readonly goToPaymentMode = createGoToPaymentMode((step) => step.afterAmounts());

  constructor() {
    // `inject` works only while the constructor runs. The callback below runs later, so it needs
    // these references to be taken beforehand.
    const breadcrumbs = inject(BreadcrumbStore);
    const tracer = inject(StepTracer);
    const isAppMobile = inject(MediaProvider).isAppMobile();
    // `take(1)` gives one method for each subscription, so a method that changes while the page is
    // open does not log the step again.
    onEachVisit(() => this.facade.investmentMethod$.pipe(take(1))).subscribe((method) => {
      // Only a recurring payment has a periodicity step to go back to. A one-time payment, or one
      // without a method yet, goes back to the payments home.
      const back =
        method?.type === 'RECURRING'
          ? VoluntaryPaymentRoute.PERIODICITY_CHOICE_FULL
          : InvestmentsRoute.HOME_FULL;
      breadcrumbs.setBreadcrumb(header({ title: 'component.investment.product-choice.breadcrumb', back }));
      tracer.log(MobileLogFeatureCode.PRODUCT_CHOICE_PON, MobileLogFeatureCode.PRODUCT_CHOICE_REG);
      tracer.view('INVESTMENT_PRODUCT_CHOICE_PUNCTUAL', 'INVESTMENT_PRODUCT_CHOICE_RECURING', {
        isAppMobile,
      });
    });
  }

  protected openFundPlacement(product: InvestmentProductVm): void {
    // The route carries no plan, so the selection must be stored before moving on, or the next
    // page would find the previous one.
    this.facade.updateSelectedInvestmentProduct(product);
    void this.pages.forward(VoluntaryPaymentRoute.FUND_PLACEMENT_FULL);
  }

  protected openDirectedScheme({ displayableCode: code, isInsurance }: InvestmentProductVm): void {
    // The scheme is chosen in the facade of the funds feature, again ahead of the navigation,
    // because the path does not say which scheme to show.
    this.schemes.selectProduct({ code, isInsurance });
    void this.pages.forward(VoluntaryPaymentRoute.DIRECTED_SCHEME_FULL);
  }
}
