/*
 * Places the transaction document list inside the common page layout; it has no state or logic of
 * its own.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { TransactionDocumentListComponent } from '../components/transaction-document-list-component';

@Component({
  selector: 'app-documents-page',
  imports: [PageLayout, TransactionDocumentListComponent],
  template: '<app-page-layout><app-transaction-document-list-component /></app-page-layout>',
})
export class DocumentsPageComponent {}
