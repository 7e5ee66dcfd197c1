/*
 * Holds the state of the consolidation journey and makes its calls to the API. The two lists are
 * fetched once and then served from the state, while the factory turns them into what the pages
 * show. Building contacts joins three things: the chosen families, the held consolidations and the
 * companies in the contacts answer. The selections are plain writes; uploading and posting leave
 * the state as it is.
 */
import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, of, switchMap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { FileService } from '@core/api/services/file-service';
import { TransactionService } from '@core/api/services/transaction-service';
import { TransferService } from '@core/api/services/transfer-service';
import { UserProvider } from '@core/context/user-provider';
import type { TransactionTypeContact } from '@core/models/transaction';
import type { Consolidation } from '@core/models/transfer';
import type {
  ConsolidationDocumentContext,
  ConsolidationDocumentType,
  ConsolidationProductFamily,
} from '@core/models/transfer-values';
import { ObservableStore } from '@core/store/observable-store';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { AccountConsolidationFactory } from '../builders/account-consolidation-factory';
import type { AccountConsolidationVM, ConsolidationContact } from '../models/account-consolidation';

export interface AccountConsolidationState {
  /** Held once an answer is not empty, as are the contacts. */
  consolidations: readonly Consolidation[];
  /**
   * The raw answer is kept and not the cards, since these depend on the chosen families and are
   * built anew on each call.
   */
  contactsCollection: readonly TransactionTypeContact[];
  selectedProductFamiliesToTransfer: readonly ConsolidationProductFamily[];
  /**
   * Null until a receiving account manager is chosen; the upload pages are guarded on it.
   */
  selectedConsolidationContact: ConsolidationContact | null;
  /**
   * Key into the contact's documentsByContext, and also sent with the demand.
   */
  selectedDocumentContext: ConsolidationDocumentContext;
}

@Injectable({ providedIn: 'root' })
export class AccountConsolidationStore extends ObservableStore<AccountConsolidationState> {
  private readonly factory = inject(AccountConsolidationFactory);
  private readonly files = inject(FileService);
  private readonly transactions = inject(TransactionService);
  private readonly transfers = inject(TransferService);
  private readonly user = inject(UserProvider);

  constructor() {
    super({
      consolidations: [],
      contactsCollection: [],
      selectedProductFamiliesToTransfer: [],
      selectedConsolidationContact: null,
      selectedDocumentContext: 'DEFAULT',
    });
  }

  getConsolidations(): Observable<AccountConsolidationVM> {
    // Looks at the state on each subscription, not when the method is called, so an observable
    // subscribed to again uses what has been held since.
    return defer(() => {
      const items = this.state.consolidations;
      // Wraps the held list in the shape of an answer, so that both cases go through the same
      // mapping. An empty list counts as not held and is asked for again.
      return items.length ? of({ items }) : this.transfers.getConsolidations(this.user.requireEmployeeId());
    }).pipe(
      map(({ items: consolidations }) => {
        // First, so that an answer which cannot be read is not held.
        const families = this.factory.buildAccountConsolidationVM(consolidations);
        this.patchState({ consolidations });
        return families;
      }),
    );
  }

  /**
   * Gives one list of cards, possibly empty. The consolidations must have been loaded before, as
   * this method does not fetch them.
   */
  getConsolidationContacts(): Observable<ConsolidationContact[]> {
    return defer(() => {
      const items = this.state.contactsCollection;
      return items.length
        ? of({ items })
        : this.transactions.getTransactionTypeContacts('ACCOUNT_CONSOLIDATION', this.user.getCompanyNumber());
    }).pipe(
      map(({ items: contactsCollection }) => {
        // Only the first item of the answer is read.
        const [contacts] = contactsCollection;
        // An answer without items gives no cards and is not held, so the next call asks again.
        if (!contacts) return [];
        // Read once the answer is there, so a choice of families made during the request counts.
        const { selectedProductFamiliesToTransfer: families, consolidations } = this.state;
        // Runs before the state is patched, so an answer on which the factory throws is not held.
        // Missing companies become an empty list, and the cards are still built.
        const cards = this.factory.buildConsolidationContactList(
          families,
          consolidations,
          contacts.accountManagerCompanies ?? [],
        );
        // Holds the answer only if it names the companies. Without the field the cards are given
        // this once and the next call asks again; an empty array is truthy, and is held.
        if (contacts.accountManagerCompanies) this.patchState({ contactsCollection });
        return cards;
      }),
    );
  }

  setSelectedProductsCodeToTransfer(families: readonly ConsolidationProductFamily[]): void {
    this.patchState({ selectedProductFamiliesToTransfer: families });
  }

  /** Starts a new demand: the reason given for an earlier one is forgotten. */
  setSelectedConsolidationContact(contact: ConsolidationContact): void {
    // Both fields change in one patch, so the new contact is never seen with the situation of the
    // former one.
    this.patchState({ selectedConsolidationContact: contact, selectedDocumentContext: 'DEFAULT' });
  }

  setSelectedDocumentContext(context: ConsolidationDocumentContext): void {
    this.patchState({ selectedDocumentContext: context });
  }

  /** Gives the id under which the files are stored, as one document. */
  uploadDocuments(entries: readonly UploadFileItem[], type: ConsolidationDocumentType): Observable<string> {
    // Unwraps the files, as the upload takes them without the rest of their items.
    const files = entries.map(({ file }) => file);
    return this.transfers.getConsolidationFilesUploadUrl(this.user.requireEmployeeId(), type).pipe(
      switchMap((uploadUrl) => {
        // Thrown inside switchMap, it reaches the subscriber as an error, and nothing is posted.
        if (!uploadUrl) throw new Error('The API gave no upload address');
        // All files go to the one address in a single call, which is why several files share one
        // id.
        return this.files.postFiles(uploadUrl, files);
      }),
      map(({ id }) => id),
    );
  }

  /**
   * Takes the contact and the situation as arguments instead of reading the state, so the caller
   * can pass those that were selected before the uploads began.
   */
  postConsolidationDemand(
    { consolidationId, accountManagerCompanyCode }: ConsolidationContact,
    context: ConsolidationDocumentContext,
    uploadedDocuments: ReadonlyMap<ConsolidationDocumentType, string>,
  ): Observable<unknown> {
    // Read when the method is called, not at subscription; a missing id would therefore throw
    // here, at the caller.
    const employeeId = this.user.requireEmployeeId();
    return this.transfers
      .postConsolidationDemand(
        employeeId,
        consolidationId,
        context,
        uploadedDocuments,
        accountManagerCompanyCode,
      )
      .pipe(acceptUnreadableAnswer);
  }
}
