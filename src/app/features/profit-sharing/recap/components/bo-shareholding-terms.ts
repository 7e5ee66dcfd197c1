/*
 * Offers the offer's terms for download through the shared facade, and asks it to load the
 * operation if none is at hand. Until both an id and a matching document exist, the host is empty
 * and hidden.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import { ShareholdingDocumentType } from '../../models/shareholding';

/** The link to the terms of the share offer, if it has such a document. */
@Component({
  selector: 'app-bo-shareholding-terms',
  imports: [Link, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let id = operation()?.id;
    @let document = terms();
    @if (id && document) {
      <app-link icon="tq5:link" (click)="facade.downloadDocument(document, id)">
        {{ 'component.transaction.bo.synthesis.shareholding-document' | translate }}
      </app-link>
    }
  `,
})
export class BoShareholdingTerms {
  protected readonly facade = inject(ShareholdingFacade);
  protected readonly operation = toSignal(this.facade.currentOperation$);
  /**
   * Takes the first document of this type; undefined hides the link.
   */
  protected readonly terms = computed(() =>
    this.operation()?.documents.find(({ type }) => type === ShareholdingDocumentType.CGS),
  );

  constructor() {
    // `toSignal` has already subscribed here, so an operation that the facade emits at once
    // prevents a second load.
    if (!this.operation()) this.facade.loadCurrentOperation();
  }
}
