/*
 * Lists the documents of partner contracts as links that open their PDF.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { Link } from '@design-system/links/link';
import { PartnerContractFacade, type PartnerContractDocumentVM } from '@features/employee/public';

/**
 * The contract's label fills a placeholder of the translated label, with an empty text when it is
 * absent. A link is made only for a label that is not empty.
 */
@Component({
  selector: 'app-partner-documents',
  imports: [Link, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ul class="my-2 list-disc space-y-2 pl-5 empty:hidden">
      @for (document of documents(); track document.id) {
        @let label =
          document.label | translate: { partnerContractLabel: document.partnerContractLabel ?? '' };
        <li>
          @if (label) {
            <app-link variant="p1" [inline]="true" (click)="download(document, label)">{{ label }}</app-link>
          }
        </li>
      }
    </ul>
  `,
})
export class PartnerDocuments {
  readonly documents = input.required<readonly PartnerContractDocumentVM[]>();

  private readonly partners = inject(PartnerContractFacade);
  private readonly pdfs = inject(PdfDownloads);

  /**
   * The facade turns the link into a URL, which must be resolved before it can be opened. The
   * translated label gives the name, one underscore for each whitespace character: "My contract 2"
   * becomes "My_contract_2".
   */
  protected download({ link }: PartnerContractDocumentVM, label: string): void {
    this.pdfs
      .resolve(this.partners.getFileURL(link))
      .subscribe((url) => this.pdfs.open(url, label.replace(/\s/g, '_')));
  }
}
