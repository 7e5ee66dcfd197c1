/*
 * Connects the tax form to the facade. The footer button calls onSubmitForm on the child, which
 * emits its values if they are valid, and these start the simulation write. The Enter key in the
 * form joins the same path at onSubmitForm.
 */
import { Component, inject, viewChild } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { createWrite } from '@core/page/create-write';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { BoFacade } from '../../data/bo-facade';
import type { TaxSimulationValues } from '../../models/bo-values';
import { BoTaxFormComponent } from '../components/bo-tax-form-component';

/** Computes the tax rate, and returns to the page whose figures depend on it. */
@Component({
  selector: 'app-bo-tax-form-page',
  imports: [BoTaxFormComponent, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      <app-bo-tax-form-component (submitValues)="simulation.run($event)" />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.transaction.tax-simulation.fields.submit-button"
        [disabled]="form()?.isSubmitButtonDisabled() ?? true"
        (validate)="form()?.onSubmitForm()"
      />
    </ng-template>
  `,
})
export class BoTaxFormPage {
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);

  /**
   * Undefined until the child has been created, which the template reads as a disabled button.
   */
  protected readonly form = viewChild(BoTaxFormComponent);
  protected readonly simulation = createWrite(
    (values: TaxSimulationValues) => {
      // Placed in the write so that the button and the Enter key are both traced. It runs before
      // the request, so a computation that then fails has been traced as well.
      this.form()?.traceSimulationValidationAction();
      return this.facade.updateTMI(values);
    },
    () => this.pages.back(),
  );
}
