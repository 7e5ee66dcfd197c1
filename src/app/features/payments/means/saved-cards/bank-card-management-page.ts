/*
 * Places the saved card list in a page with a delete button in the footer. The button takes its
 * label, its enabled state and its action from the list component through a template reference, so
 * the selection lives in one place.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Alerts } from '@design-system/alerts/alerts';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { BankCardManagement } from './bank-card-management';

@Component({
  selector: 'app-voluntary-payment-bank-card-management-page',
  imports: [Alerts, BankCardManagement, PageLayout, ValidateButtonComponent],
  template: `
    <app-page-layout [stickyFooterContent]="footer">
      @if (deleteAlert(); as alert) {
        <app-alerts class="mb-4" [alerts]="alert" [isHtmlContent]="true" />
      }
      <app-bank-card-management #cards />
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        [label]="cards.getSubmitLabel()"
        [disabled]="!cards.isSelectionValid()"
        (validate)="cards.deleteSelectedBankCards()"
      />
    </ng-template>
  `,
})
export class BankCardManagementPage {
  /**
   * Undefined until the facade emits, and the template then leaves the alert out.
   */
  protected readonly deleteAlert = toSignal(inject(InvestmentFacade).bankCardDeleteAlert$);
}
