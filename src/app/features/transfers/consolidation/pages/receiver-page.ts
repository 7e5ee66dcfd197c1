/*
 * Lets the employee pick the receiving account manager, then chooses the page that follows.
 * Contacts marked as article 83 get a page of their own first; for the others, documentsStep picks
 * between the identity check and the required documents.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { AccountConsolidationRoute } from '@core/navigation/routes/account-consolidation-route';
import { PageLayout } from '@design-system/page/page-layout';
import { AccountConsolidationReceiverComponent } from '../components/account-consolidation-receiver-component';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';
import { documentsStep } from '../data/documents-step';
import type { ConsolidationContact } from '../models/account-consolidation';

@Component({
  selector: 'app-account-consolidation-receiver-page',
  imports: [AccountConsolidationReceiverComponent, PageLayout],
  template: `
    <app-page-layout>
      <app-account-consolidation-receiver-component (selectedConsolidationContact)="goOn($event)" />
    </app-page-layout>
  `,
})
export class AccountConsolidationReceiverPage {
  private readonly facade = inject(AccountConsolidationFacade);
  private readonly pages = inject(PageStack);

  /**
   * Only the flag is taken from the event. The rest of the decision reads the contact from the
   * store, and so do the guards of the upload pages, so the component must have stored it before
   * it emits.
   */
  protected goOn({ isArt83Consolidation }: ConsolidationContact): void {
    void this.pages.forward(
      isArt83Consolidation
        ? AccountConsolidationRoute.DOCUMENT_UPLOAD_ART83_FULL
        : documentsStep(this.facade),
    );
  }
}
