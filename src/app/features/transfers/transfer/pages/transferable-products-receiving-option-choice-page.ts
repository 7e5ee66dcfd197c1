/*
 * Collects what is to go into the funds of the receiving plan. The form component sends its
 * current state as one object into the `change` signal; the gauge above reads the sum and the
 * warning from it, and the button reads whether it is valid. On continue the values go to the
 * facade and the page returns to the choice of the receiving product, where another plan can be
 * filled.
 */
import { Component, inject, signal } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import type { AllocationChange } from '../builders/allocation-form';
import { TransferGauge } from '../components/receiving/transfer-gauge';
import { TransferableProductsReceivingOptionChoiceComponent } from '../components/receiving/transferable-products-receiving-option-choice-component';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';

/** Nothing that is typed here is stored before the employee continues. */
@Component({
  selector: 'app-transferable-products-receiving-option-choice-page',
  imports: [PageLayout, TransferableProductsReceivingOptionChoiceComponent, TransferGauge],
  template: `
    <app-page-layout
      [steps]="steps"
      [currentStep]="currentStep"
      [primaryAction]="continueButton"
      [stickyHeaderContent]="gauge"
    >
      <app-transferable-products-receiving-option-choice-component (formChange)="change.set($event)" />
    </app-page-layout>
    <ng-template #gauge>
      <app-transfer-gauge
        label="component.transferable-products.receiving.available-saving"
        [entered]="change()?.entered"
        [warning]="change()?.warning"
        [showMaximum]="true"
      />
    </ng-template>
  `,
})
export class TransferableProductsReceivingOptionChoicePage {
  private readonly facade = inject(TransferableProductsFacade);
  private readonly pages = inject(PageStack);

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.ALLOCATION;
  /**
   * Undefined until the form reports for the first time; the template and the button therefore
   * read it with `?.`.
   */
  protected readonly change = signal<AllocationChange | undefined>(undefined);
  protected readonly continueButton = new ButtonConfig({
    label: 'component.common.i-continue',
    // A form that has not reported yet counts as invalid, so the button starts disabled.
    disabled: () => !this.change()?.valid,
    onClick: () => this.onSubmit(),
  });

  private onSubmit(): void {
    const change = this.change();
    // Repeats the button's condition, so that an absent or invalid state cannot reach the facade,
    // and narrows the type for the next line.
    if (!change?.valid) return;
    this.facade.setSelectedProductAmounts(change.values);
    // Goes back to the page already visited instead of opening it a second time, so repeated
    // allocations do not pile up on the stack.
    void this.pages.backTo(TransferableProductsRoute.RECEIVING_PRODUCT_CHOICE_FULL);
  }
}
