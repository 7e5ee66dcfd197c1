/*
 * Gives the pages one entry to the consolidation journey, over the state that
 * AccountConsolidationStore keeps. The order matters: consolidations are loaded and families
 * chosen first, contacts are built from both, then a contact and a situation are selected. These
 * last two decide which documents are asked for, whether identity is checked, and what the final
 * demand contains.
 */
import { inject, Injectable } from '@angular/core';
import { defaultIfEmpty, defer, filter, forkJoin, map, Observable, switchMap } from 'rxjs';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  ConsolidationProductFamily,
} from '@core/models/transfer-values';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import {
  type AccountConsolidationVM,
  type ConsolidationContact,
  IDENTITY_DOCUMENT,
} from '../models/account-consolidation';
import { AccountConsolidationStore } from './account-consolidation-store';

/** Bringing in plans that other account managers keep. Failures reach the caller. */
@Injectable({ providedIn: 'root' })
export class AccountConsolidationFacade {
  private readonly store = inject(AccountConsolidationStore);

  readonly selectedProductFamiliesToTransfer$ = this.store.select('selectedProductFamiliesToTransfer');
  /** Silent until one is chosen. */
  readonly selectedConsolidationContact$ = this.store
    .select('selectedConsolidationContact')
    .pipe(filter(Boolean));
  readonly selectedDocumentContext$ = this.store.select('selectedDocumentContext');

  initializeAccountConsolidationProducts(): Observable<AccountConsolidationVM> {
    return this.store.getConsolidations();
  }

  /**
   * Builds on the consolidations and families already in the store, so both must be there when the
   * answer arrives.
   */
  getConsolidationContacts(): Observable<ConsolidationContact[]> {
    return this.store.getConsolidationContacts();
  }

  setSelectedProductsCodeToTransfer(families: readonly ConsolidationProductFamily[]): void {
    this.store.setSelectedProductsCodeToTransfer(families);
  }

  setSelectedConsolidationContact(contact: ConsolidationContact): void {
    this.store.setSelectedConsolidationContact(contact);
  }

  setSelectedDocumentContext(context: ConsolidationDocumentContext): void {
    this.store.setSelectedDocumentContext(context);
  }

  /** What the chosen contact asks for in the chosen situation. */
  getRequiredDocuments(): readonly ConsolidationDocumentType[] {
    // Gives an empty list both when no contact is selected and when the contact has no entry for
    // the situation, so callers cannot tell the two apart.
    const { selectedConsolidationContact: contact, selectedDocumentContext } = this.store.state;
    return contact?.documentsByContext.get(selectedDocumentContext) ?? [];
  }

  needsIdentityCheck(): boolean {
    const contact = this.store.state.selectedConsolidationContact;
    // Either sign is enough. The flag holds whatever the situation, whereas the list changes with
    // it: a contact without the flag may need the check in one situation and not in another.
    return !!contact?.isKYCRequired || this.getRequiredDocuments().includes(IDENTITY_DOCUMENT);
  }

  /** Uploads all documents at once, then posts the demand with those and no others. */
  sendRequiredDocuments(
    documents: ReadonlyMap<ConsolidationDocumentType, readonly UploadFileItem[]>,
  ): Observable<unknown> {
    // Deferred, so that the state is read at each subscription and the error below reaches the
    // subscriber instead of being thrown at the caller.
    return defer(() => {
      // Read before the uploads: the employee may leave and choose another contact while they run.
      const { selectedConsolidationContact: contact, selectedDocumentContext: context } = this.store.state;
      if (!contact) throw new Error('No consolidation contact is selected');
      // Pairs each file id with its document type, so that the pairs can become a map again. Two
      // types give two uploads and, say, [type A, id 1] and [type B, id 2].
      const uploads = Array.from(documents, ([type, entries]) =>
        this.store.uploadDocuments(entries, type).pipe(map((fileId) => [type, fileId] as const)),
      );
      // Waits for every upload; if one fails, the whole fails and no demand is posted. With no
      // documents forkJoin completes without a value, and switchMap would never run: the default
      // empty list lets the demand go out with an empty map.
      return forkJoin(uploads).pipe(
        defaultIfEmpty([]),
        switchMap((uploaded) => this.store.postConsolidationDemand(contact, context, new Map(uploaded))),
      );
    });
  }
}
