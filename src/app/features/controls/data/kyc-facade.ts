import { inject, Injectable } from '@angular/core';
import { Requests } from '@core/api/requests';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import type { IdentityDocumentCheck } from '@core/models/employee-details';
import { startWhen } from '@core/store/start-when';
import type { DialogAction } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import {
  type CountryVM,
  type IdentityDocumentOption,
  SettingFacade,
  SettingStore,
  sortByLabel,
} from '@features/reference/public';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { from, map, Observable, of, switchMap, tap } from 'rxjs';
import { ControlsStore, isCertification } from './controls-store';

const UPLOAD_TEXTS = 'component.kyc.upload-supporting-documents';
const DIALOG_TEXTS = 'component.kyc.identity-verification.try-again-dialog';

/** The identity check: the choice of a document, its files, and their analysis. Failures reach the caller. */
@Injectable({ providedIn: 'root' })
export class KycFacade {
  private readonly store = inject(ControlsStore);
  private readonly settings = inject(SettingFacade);
  private readonly settingStore = inject(SettingStore);
  private readonly context = inject(ContextProvider);
  private readonly dialogs = inject(DialogHelper);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);

  readonly countries$ = this.settings.countries$;
  readonly identityDocuments$ = this.settingStore.select('selectedCountryIdentityDocuments').pipe(
    startWhen((documents) => documents.length),
    map((documents) => sortByLabel(documents, this.context.currentLanguage)),
  );
  readonly selectedIdentityDocument$ = this.store
    .select('selectedIdentityDocument')
    .pipe(startWhen((document) => document !== null));
  readonly identityDocumentsToUpload$ = this.store.select('identityDocumentsToUpload');
  readonly isIdentityDocumentCertified$ = this.store.select('KYCCertificationToken').pipe(map(Boolean));

  loadCountries(): Observable<CountryVM[]> {
    return this.settings.loadCountries();
  }

  loadCountryIdentityDocuments(countryId: string): Observable<IdentityDocumentOption[]> {
    return this.settingStore.loadCountryIdentityDocuments(countryId).pipe(
      // A type that is newer than the app has no name.
      map((documents) => documents.filter(({ label }) => label)),
      map((documents) => sortByLabel(documents, this.context.currentLanguage)),
    );
  }

  updateSelectedIdentityDocument(document?: IdentityDocumentOption | null): void {
    this.store.patchState({ selectedIdentityDocument: document ?? null });
  }

  updateFilesToUpload(files: readonly UploadFileItem[]): void {
    this.store.patchState({ identityDocumentsToUpload: files });
  }

  updateCertificationToken(token?: string | null): void {
    this.store.patchState({ KYCCertificationToken: token ?? null });
  }

  updateKYCRequestId(requestId?: string | null): void {
    this.store.patchState({ KYCRequestId: requestId ?? null });
  }

  /** For a document that no change asks for: it must not certify one that was given up. */
  dropCertification(): void {
    if (isCertification(this.store.state.KYCReason)) this.store.patchState({ KYCReason: null });
  }

  pollCheckCurrentIdentityDocument(): Observable<IdentityDocumentCheck> {
    return this.store.checkCurrentIdentityDocument();
  }

  /**
   * Opens the waiting overlay at the call, so subscribe at once. Gives true when the document was refused and the
   * employee wants to try again, false when they may go on.
   *
   * It locks the buttons by itself. Inside a `createWrite` those of its own dialog would stay locked too.
   */
  uploadAndWaitForIdentityDocumentsAnalysis(): Observable<boolean> {
    const type = this.store.state.selectedIdentityDocument?.type;
    const message = `${UPLOAD_TEXTS}.${type ? `${type}.` : ''}pending-analysis-message`;
    this.bus.publish('OPEN_EVENT', { message, delay: 1, showGame: true });

    return this.store.uploadIdentityDocuments().pipe(
      switchMap(() => this.store.postAutomatedDocumentControls()),
      switchMap(() => this.pollCheckCurrentIdentityDocument()),
      tap({
        next: ({ certification }) => {
          const isForChange = isCertification(this.store.state.controlsRequest?.reason);
          this.updateCertificationToken(isForChange ? certification : null);
          this.bus.publish('CLOSE_EVENT');
        },
        error: () => this.bus.publish('CLOSE_EVENT', { failed: true }),
      }),
      this.requests.write(),
      switchMap(() => {
        const { isAnalysisInSuccess, numberOfUploadAttempts } = this.store.state;
        return isAnalysisInSuccess ? of(false) : this.showRetryDialog(numberOfUploadAttempts);
      }),
    );
  }

  /** Gives true for "try again" and false for "continue", which is offered from the second attempt on. */
  showRetryDialog(numberOfAttempts: number): Observable<boolean> {
    const actions: DialogAction[] = [{ name: `${DIALOG_TEXTS}.try-again-btn`, actionResult: true }];
    if (numberOfAttempts > 1) {
      actions.push({ name: `${DIALOG_TEXTS}.continue-btn`, actionResult: false, raised: true });
    }
    return from(import('../components/identity-verification-try-again-dialog-component')).pipe(
      switchMap(({ IdentityVerificationTryAgainDialogComponent: component }) =>
        this.dialogs.showUnClosableDialog<boolean>({ component, actions, width: '500px' }),
      ),
      // A dialog that was closed for the employee, without a result, must not let them pass.
      map((tryAgain) => tryAgain !== false),
    );
  }
}
