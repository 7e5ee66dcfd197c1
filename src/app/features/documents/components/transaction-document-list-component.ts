/*
 * Puts together the search, the list and the downloads of the documents page. The facade supplies
 * the loaded rows; they go down to the search component, which sends back those that match, and
 * these are drawn as cards or as a table. A move to another page goes to the facade, and its rows
 * return by the same path. A change between the phone and the other layouts starts again from the
 * first page.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Button } from '@design-system/buttons/button';
import { LoadState } from '@design-system/feedback/load-state';
import { Texts } from '@design-system/formatters/texts';
import { Link } from '@design-system/links/link';
import { Pagination } from '@design-system/pagination/pagination';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap, tap } from 'rxjs';
import { TransactionDocumentsFacade } from '../data/transaction-documents-facade';
import type { TransactionDocument } from '../models/transaction-document';
import { DocumentCard } from './document-card';
import { DocumentTable } from './document-table';
import { TransactionDocumentsSearchComponent } from './transaction-documents-search-component';

/** Statements and notices: cards that grow page after page on a phone, a table with pages on a tablet. */
@Component({
  selector: 'app-transaction-document-list-component',
  imports: [
    Button,
    DocumentCard,
    DocumentTable,
    Icon,
    Link,
    LoadState,
    Pagination,
    Paragraph,
    TransactionDocumentsSearchComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (media.isTablet()) {
      <app-paragraph>{{ 'component.documents.info.message-1' | translate }}</app-paragraph>
      <app-paragraph class="mb-6" color="grey">
        {{ 'component.documents.info.message-2' | translate }}
        <app-link icon="tq5:link" target="_blank" [href]="contactUsUrl" [inline]="true">{{
          'component.documents.info.message-2-link' | translate
        }}</app-link>
      </app-paragraph>
    }
    <app-transaction-documents-search-component
      [documents]="transactionDocuments()"
      (filteredDocuments)="filteredTransactionDocuments.set($event)"
    />
    <app-load-state class="mt-5" [load]="pageInformation">
      @if (pageInformation.value(); as page) {
        @if (!filteredTransactionDocuments().length) {
          <div class="flex flex-col items-center gap-4 py-8 text-balance" role="status">
            <span class="ring-icon"><app-icon name="tq5:deskDocuments" /></span>
            <app-paragraph align="center" color="grey">
              {{ 'component.documents.empty-list-message' | translate }}
            </app-paragraph>
          </div>
        } @else if (media.isMobile()) {
          <ul class="m-0 list-none space-y-3 p-0">
            @for (document of filteredTransactionDocuments(); track $index) {
              <li><app-document-card [document]="document" (download)="onDownloadFile(document)" /></li>
            }
          </ul>
        } @else {
          <app-document-table
            [documents]="filteredTransactionDocuments()"
            [isPartnerContractIdDisplayable]="isPartnerContractIdDisplayable()"
            (download)="onDownloadFile($event)"
          />
          <app-pagination
            class="mt-5"
            [current]="page.pageNumber"
            [total]="page.totalPages"
            (currentChange)="facade.showPage($event)"
          />
        }
        <!-- Also when the search has found nothing: it only knows the documents that are loaded. -->
        @if (media.isMobile() && page.pageNumber < page.totalPages) {
          <app-button
            class="mt-4 w-full"
            variant="outline"
            label="component.documents.fields.load-more"
            (click)="facade.showPage(page.pageNumber + 1)"
          />
        }
      }
    </app-load-state>
  `,
})
export class TransactionDocumentListComponent {
  protected readonly facade = inject(TransactionDocumentsFacade);
  protected readonly media = inject(MediaProvider);
  private readonly texts = inject(Texts);
  /**
   * Read only inside the stream below: a required view query throws if it is read before the view
   * exists.
   */
  private readonly search = viewChild.required(TransactionDocumentsSearchComponent);
  /**
   * The computed value is compared before it is passed on, so a resize that stays within one
   * layout emits nothing.
   */
  private readonly layout$ = toObservable(computed(() => this.media.isMobile()));

  protected readonly contactUsUrl = AppEnvironment.config.links.contactUs;
  /**
   * Each layout asks for its own first page, with the period now chosen in the search, because the
   * page size and the way the list grows depend on the layout. The request goes out before page$
   * is listened to, and switchMap drops the listener of the previous layout. An empty page is held
   * back, as the template reads pageNumber and totalPages from it.
   */
  protected readonly pageInformation = loadOnVisit(() =>
    this.layout$.pipe(
      tap(() => this.facade.showFirstPage(this.search().period.value)),
      switchMap(() => this.facade.page$),
      filter(Boolean),
    ),
  );
  /**
   * requireSync throws unless the stream has a value on subscription; in return the signal needs
   * no undefined case.
   */
  protected readonly transactionDocuments = toSignal(this.facade.currentDocuments$, { requireSync: true });
  /**
   * Filled by the search component, so it is empty until that has run its first filter.
   */
  protected readonly filteredTransactionDocuments = signal<readonly TransactionDocument[]>([]);
  /**
   * Looks at the loaded rows, not at the filtered ones, so typing in the search doesn't make the
   * column come and go. Just undefined counts as missing: one null id is enough to show the
   * column.
   */
  protected readonly isPartnerContractIdDisplayable = computed(() =>
    this.transactionDocuments().some(({ partnerContractId }) => partnerContractId !== undefined),
  );

  protected onDownloadFile({
    downloadLink,
    memoDownloadLink,
    downloadableFileName,
  }: TransactionDocument): void {
    if (downloadLink) this.facade.downloadDocument(downloadLink, downloadableFileName);
    if (memoDownloadLink) {
      const memo = this.texts.get('component.documents.labels.memo');
      // A second file beside the first: Statement with the memo word Guide gives Statement_Guide.
      // The effect handles downloads side by side, so this one doesn't cancel the other.
      this.facade.downloadDocument(memoDownloadLink, `${downloadableFileName}_${memo}`);
    }
  }
}
