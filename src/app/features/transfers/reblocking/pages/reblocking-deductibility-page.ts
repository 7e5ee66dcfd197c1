/*
 * Lets the employee choose a tax deductibility for the amounts entered on deductible plans, then
 * moves on to the synthesis. The amount, the Madelin flag and the unit come from the streams of
 * the facade. The answer goes two ways: into a local signal that unlocks the button, and into the
 * store. The signal starts as null with each new instance, so the button stays disabled until an
 * answer is given here.
 */
import { Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReblockingTraces } from '@core/analytics/catalogue/reblocking-traces';
import { TraceBuilder } from '@core/analytics/trace-builder';
import type { TaxDeductibility } from '@core/models/payment-values';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { TaxDeductibilityComponent } from '../components/tax-deductibility-component';
import { ReblockingFacade } from '../data/reblocking-facade';

/** Asks anew each time: an answer left in the store may belong to other amounts. */
@Component({
  selector: 'app-reblocking-deductibility-page',
  imports: [PageLayout, TaxDeductibilityComponent, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      @if (selectedUnit(); as selected) {
        <app-tax-deductibility-component
          [isMadelin]="isMadelin()"
          [amount]="amount()"
          [contextUnit]="selected.unit"
          [simulatorTrace]="simulatorTrace"
          (taxFreeOpportunity)="onTaxUpdate($event)"
        />
      }
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-continue"
        [disabled]="!selectedTaxDeduction()"
        (validate)="onGoNextPage()"
      />
    </ng-template>
  `,
})
export class ReblockingDeductibilityPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly pages = inject(PageStack);

  protected readonly isMadelin = toSignal(this.facade.haveMadelinLawDeductibility$, { initialValue: false });
  protected readonly amount = toSignal(this.facade.totalEnteredWithDeductibility$, { initialValue: 0 });
  /**
   * Has no initial value: until a unit is selected it is undefined, and the template leaves the
   * question out.
   */
  protected readonly selectedUnit = toSignal(this.facade.placeContextUnit$);
  protected readonly selectedTaxDeduction = signal<TaxDeductibility | null>(null);
  protected readonly simulatorTrace = TraceBuilder.createTrace({
    analyticsData: ReblockingTraces.DEDUCTIBILITY_SIMULATOR_CLICK_ACTION,
  });

  /**
   * Both writes are needed: the signal only enables the button, and the page does not read the
   * answer back from the store.
   */
  protected onTaxUpdate(answer: TaxDeductibility): void {
    this.selectedTaxDeduction.set(answer);
    this.facade.updateSelectedTaxDeductibility(answer);
  }

  protected onGoNextPage(): void {
    // The route carries no answer. The button is enabled only once `onTaxUpdate` has run, so the
    // answer has been handed to the facade by then.
    void this.pages.forward(ReblockingRoute.SYNTHESIS_FULL);
  }
}
