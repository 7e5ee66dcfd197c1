/*
 * Shows the article 83 component with a button to go on to the document pages. The receiver page
 * leads here for contacts marked as article 83; others skip this step.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { AccountConsolidationDocumentUploadArt83Component } from '../components/account-consolidation-document-upload-art83-component';
import { AccountConsolidationFacade } from '../data/account-consolidation-facade';
import { documentsStep } from '../data/documents-step';

@Component({
  selector: 'app-account-consolidation-document-upload-art83-page',
  imports: [AccountConsolidationDocumentUploadArt83Component, PageLayout],
  template: `
    <app-page-layout [primaryAction]="goOn">
      <app-account-consolidation-document-upload-art83-component />
    </app-page-layout>
  `,
})
export class AccountConsolidationDocumentUploadArt83Page {
  private readonly facade = inject(AccountConsolidationFacade);
  private readonly pages = inject(PageStack);

  protected readonly goOn = new ButtonConfig({
    label: 'component.common.i-continue',
    // The next page is worked out at the click, so a situation selected while this page is open
    // counts. If only the new situation's list includes the identity document, the employee goes
    // to the identity check instead of the required documents.
    onClick: () => void this.pages.forward(documentsStep(this.facade)),
  });
}
