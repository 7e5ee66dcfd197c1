/*
 * Hosts the amount form of the selected plan and turns a submit into changes of the demand. The
 * placement component checks the fields and emits its controls; this page replaces the plan's
 * lines through the facade, asks for the employer contribution calculation and goes back to the
 * product choice. By the form's state, the sticky footer holds the submit button, the missed
 * minimum or nothing.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { distinctUntilChanged } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { VoluntaryPaymentRoute } from '@core/navigation/routes/voluntary-payment-route';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { DirectedSchemeFacade } from '@features/funds/public';
import { InvestmentFacade } from '../../data/investment-facade';
import type { AmountControl, InvestmentOptionVm, InvestmentProductVm } from '../../models/investment-product';
import { StepTracer } from '../step-tracer';
import { FundPlacement } from './fund-placement';
import { MinimumInvestmentWarningComponent } from './minimum-investment-warning-component';
import { amountOf } from './placement-form';

@Component({
  selector: 'app-voluntary-payment-fund-placement-page',
  imports: [FundPlacement, MinimumInvestmentWarningComponent, PageLayout, ValidateButtonComponent],
  template: `
    <!-- A minimum that is missed takes the button's place: below many funds nobody would see why there is none. -->
    <app-page-layout
      [stickyFooterContent]="placement.canSubmit() ? footer : placement.missesMinimum() ? missed : undefined"
    >
      <app-fund-placement
        #placement
        (submitValues)="submitPlacement($event)"
        (navigateToDirectedSchemeEmitter)="openDirectedScheme($event)"
      />
      @if (warning() && !placement.missesMinimum()) {
        <app-minimum-investment-warning-component class="mt-3" [minimumInvestmentWarning]="warning()" />
      }
    </app-page-layout>
    <ng-template #missed>
      <app-minimum-investment-warning-component [minimumInvestmentWarning]="warning()" />
    </ng-template>
    <ng-template #footer>
      <app-validate-button-component
        dataTestId="app-validate-button"
        [label]="placement.getSubmitLabel()"
        [disabled]="false"
        (validate)="placement.submit()"
      />
    </ng-template>
  `,
})
export class FundPlacementPage {
  private readonly facade = inject(InvestmentFacade);
  private readonly schemes = inject(DirectedSchemeFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(StepTracer);

  /**
   * Undefined until the first emission, when there is nothing to warn about. The value feeds both
   * the footer and the place below the form; the `missesMinimum` test in the template keeps it
   * from showing in both.
   */
  protected readonly warning = toSignal(this.facade.minimumInvestmentWarning$);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    // A second plan may be pressed while this page opens; a reload of the plan is none.
    const product$ = this.facade.selectedInvestmentProduct$.pipe(
      distinctUntilChanged((a, b) => a?.id === b?.id),
    );
    onEachVisit(() => product$).subscribe((product) => {
      // Without a plan the title is a translation key and no view is traced, so a trace waits
      // until a plan is known.
      const title = product?.title ?? 'component.investment.product-choice.breadcrumb';
      breadcrumbs.setBreadcrumb(header({ title, back: VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL }));
      if (product)
        this.tracer.view('INVESTMENT_FUND_PLACEMENT_PUNCTUAL', 'INVESTMENT_FUND_PLACEMENT_RECURING', {
          product: title,
        });
    });
  }

  /** The form's lines take the place of all that the plan held, so that the demand is what the button said. */
  protected submitPlacement(controls: ReadonlyMap<InvestmentOptionVm, AmountControl>): void {
    // Taken before the changes below, because the first loop needs the lines as the demand held
    // them.
    const { selectedInvestmentProduct: product, createVoluntaryInvestmentDemand: demand } =
      this.facade.getStateSnapshot();
    // A plan that the demand does not hold yet gives an empty list, so a first submit removes
    // nothing.
    for (const line of demand.products.find(({ id }) => id === product?.id)?.investmentOptions ?? [])
      this.facade.removeInvestmentOptionFromSelectedProduct(line.investmentOptionId);
    // The plan goes in before its lines do. The call that removes empty plans has to wait until
    // after the loop, when it is settled whether any line has an amount.
    this.facade.addSelectedProduct();
    for (const [line, control] of controls) {
      const amount = amountOf(control);
      // Fields of 50, empty and 0 give a single line of 50. The spread makes a new object, so the
      // option of the view keeps its own data.
      if (amount > 0) this.facade.addInvestmentOptionToSelectedProduct({ ...line, amount });
    }
    this.facade.removeEmptyInvestmentProduct();
    // Comes after the lines are replaced, so that the calculation is asked for the new amounts.
    this.facade.postEmployerContributionCalculation();
    this.tracer.view(
      'INVESTMENT_FUND_PLACEMENT_PUNCTUAL_CONFIRM',
      'INVESTMENT_FUND_PLACEMENT_RECURING_CONFIRM',
      { product: product?.title },
    );
    void this.pages.backTo(VoluntaryPaymentRoute.PRODUCT_CHOICE_FULL);
  }

  /**
   * The scheme is selected before the navigation, so that the page opened next can find it. The
   * demand is not touched: amounts that were typed but not submitted stay in the form's controls.
   */
  protected openDirectedScheme({
    displayableCode: code,
    isInsurance,
    partnerContractId,
  }: InvestmentProductVm): void {
    this.schemes.selectProduct({ code, isInsurance, partnerContractId });
    void this.pages.forward(VoluntaryPaymentRoute.DIRECTED_SCHEME_FULL);
  }
}
