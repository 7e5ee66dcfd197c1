/*
 * Keeps the state of the regulatory controls and runs the requests that fill it. The setters and
 * `loadRegulatoryControls` decide which controls are required. The identity check then has a fixed
 * order: `uploadIdentityDocuments` sends the files and stores a request,
 * `postAutomatedDocumentControls` posts that request, and `checkCurrentIdentityDocument` polls
 * until the analysis ends and settles `isKYCRequired`. Wealth and proof of a payment's origin have
 * methods of their own. Requests go through `forEmployee`, which supplies the employee id.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { EmployeeService } from '@core/api/services/employee-service';
import { FileService } from '@core/api/services/file-service';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import type { ItemsList } from '@core/models/common';
import type { ProfileWarning } from '@core/models/employee';
import type {
  AutomatedDocumentControl,
  AutomatedDocumentControlRequest,
  IdentityDocumentCheck,
  WealthInformation,
} from '@core/models/employee-details';
import type { StoredFile } from '@core/models/help';
import type { PaymentOrigin, RegulatoryControls, RegulatoryControlsRequest } from '@core/models/payment';
import { ControlStatus, IdentityDocumentCode, ProfileWarningReason } from '@core/models/profile-values';
import { ObservableStore } from '@core/store/observable-store';
import type { IdentityDocumentOption } from '@features/reference/public';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { defer, map, Observable, OperatorFunction, switchMap, tap } from 'rxjs';
import { WealthOrigin } from '../models/wealth-origin';
import { PollingOperators } from './polling-operators';

export interface ControlsState {
  isKYCRequired: boolean;
  isWealthRequired: boolean;
  isPaymentOriginRequired: boolean;
  originCodesThatNeedsProof: readonly string[];
  /** 1: the payment goes under review. Above 1: the amount that calls for the controls. -1: no payment is concerned. */
  bracket: number | null;
  wealth: WealthInformation | null;
  isWealthSaved: boolean;
  paymentOrigin: PaymentOrigin | null;
  paymentOriginDocumentsToUpload: readonly UploadFileItem[];
  /** The page that follows the controls. */
  routeToRedirect: string | null;
  selectedIdentityDocument: IdentityDocumentOption | null;
  identityDocumentsToUpload: readonly UploadFileItem[];
  /**
   * Written by `uploadIdentityDocuments` and required by `postAutomatedDocumentControls`.
   */
  controlsRequest: AutomatedDocumentControlRequest | null;
  analysisId: unknown;
  analysisStatus: ControlStatus | null;
  estimatedAnalysisTime: unknown;
  isAnalysisInSuccess: boolean;
  /**
   * Counts analyses that came to an end, not uploads: a failed upload or a polling that gives up
   * does not raise it.
   */
  numberOfUploadAttempts: number;
  canBeSkipped: boolean;
  KYCReason: ProfileWarningReason | null;
  /** Of the change that waits for a certification. */
  KYCRequestId: string | null;
  KYCCertificationToken: string | null;
}

/**
 * Serves as the starting state and as the target of `resetControls`, so a new field needs its
 * neutral value here.
 */
const INITIAL_STATE: ControlsState = {
  isKYCRequired: false,
  isWealthRequired: false,
  isPaymentOriginRequired: false,
  originCodesThatNeedsProof: [],
  bracket: null,
  wealth: null,
  isWealthSaved: false,
  paymentOrigin: null,
  paymentOriginDocumentsToUpload: [],
  routeToRedirect: null,
  selectedIdentityDocument: null,
  identityDocumentsToUpload: [],
  controlsRequest: null,
  analysisId: null,
  analysisStatus: null,
  estimatedAnalysisTime: null,
  isAnalysisInSuccess: false,
  numberOfUploadAttempts: 0,
  canBeSkipped: false,
  KYCReason: null,
  KYCRequestId: null,
  KYCCertificationToken: null,
};

const NO_PAYMENT_BRACKET = -1;

/**
 * The regulatory controls that the employee has to pass: identity document, wealth, origin of a payment. Requests go
 * out on subscription, and their failures reach the caller. The setters leave all fields they don't name as they are.
 */
@Injectable({ providedIn: 'root' })
export class ControlsStore extends ObservableStore<ControlsState> {
  private readonly employees = inject(EmployeeService);
  private readonly investments = inject(InvestmentService);
  private readonly files = inject(FileService);
  private readonly user = inject(UserProvider);

  constructor() {
    super(INITIAL_STATE);
  }

  resetControls(): void {
    // The full initial state is written, so the chosen files, the destination, the attempts and
    // the certification data go along with the flags.
    this.setState(INITIAL_STATE);
  }

  setControlsFromProfileWarnings(
    wealthWarning: ProfileWarning | null | undefined,
    kycWarning: ProfileWarning | null | undefined,
    routeToRedirect: string,
    canBeSkipped: boolean,
    KYCReason: ProfileWarningReason,
  ): void {
    // A warning counts by its presence alone: null and undefined both turn the control off.
    this.patchState({
      isWealthRequired: !!wealthWarning,
      isKYCRequired: !!kycWarning,
      canBeSkipped,
      bracket: NO_PAYMENT_BRACKET,
      routeToRedirect,
      KYCReason,
    });
  }

  setControlsFromVoluntaryProductInvestmentOptions(
    isWealthRequired: boolean,
    isKYCRequired: boolean,
    routeToRedirect: string,
  ): void {
    // These controls can't be postponed, and a document sent for them carries the payment reason.
    this.patchState({
      isWealthRequired,
      isKYCRequired,
      canBeSkipped: false,
      bracket: NO_PAYMENT_BRACKET,
      routeToRedirect,
      KYCReason: ProfileWarningReason.PAYMENT,
    });
  }

  setControlsFromBirthDetailsUpdate(routeToRedirect: string): void {
    // With this reason `uploadIdentityDocuments` attaches `KYCRequestId` to the document. That id
    // is not set here, so it has to come from whoever started the change.
    this.patchState({
      isKYCRequired: true,
      canBeSkipped: false,
      routeToRedirect,
      KYCReason: ProfileWarningReason.BIRTH_INFORMATION_CERTIFICATION,
    });
  }

  getProfileWarningForControls(): Observable<ProfileWarning[]> {
    // An empty answer, or one without `items`, is read as no warnings, so callers can always loop
    // over the result.
    return this.forEmployee((id) => this.employees.getProfileWarnings(id)).pipe(
      map((answer: Partial<ItemsList<ProfileWarning>> | null) => answer?.items ?? []),
    );
  }

  loadRegulatoryControls(request: RegulatoryControlsRequest): Observable<RegulatoryControls> {
    // `tap` fills the state before the subscriber receives the answer, so a subscriber can read
    // the new flags at once. A missing list of codes becomes an empty one. If the request fails,
    // nothing is written.
    return this.forEmployee((id) => this.investments.postPaymentsRegulatoryControls(id, request)).pipe(
      tap((controls) =>
        this.patchState({
          isKYCRequired: controls.kyc,
          isWealthRequired: controls.wealth,
          isPaymentOriginRequired: controls.paymentOrigin,
          originCodesThatNeedsProof: controls.paymentOriginWithProof ?? [],
          bracket: controls.bracketControl,
          KYCReason: ProfileWarningReason.PAYMENT,
        }),
      ),
    );
  }

  saveWealth(): Observable<WealthInformation> {
    // Taken at the call, so a later change of the state doesn't alter what is sent.
    const sent = this.require('wealth');
    // When the answer brings no wealth back, the sent one takes its place, so that the state and
    // the caller receive a value in both cases.
    return this.forEmployee((id) => this.employees.postWealth(id, sent)).pipe(
      acceptUnreadableAnswer,
      map((saved) => saved ?? sent),
      tap({
        next: (wealth) => this.patchState({ wealth, isWealthSaved: true }),
        // The entered wealth stays in the state, so the same information can be sent again.
        error: () => this.patchState({ isWealthSaved: false }),
      }),
    );
  }

  isOriginUploadNeeded(): boolean {
    const { paymentOrigin, originCodesThatNeedsProof } = this.state;
    // A code needs proof only if it is a key of `WealthOrigin` and the API listed it.
    // `Object.hasOwn` shuts out inherited names such as `toString`, which `in` would accept. With
    // two known codes chosen and proof asked for one of them, the result is true; without a
    // payment origin it is false.
    return (paymentOrigin?.codes ?? []).some(
      (code) => Object.hasOwn(WealthOrigin, code) && originCodesThatNeedsProof.includes(code),
    );
  }

  uploadPaymentOriginDocuments(): Observable<StoredFile> {
    // The files are read from the state on subscription, because the callback is deferred.
    // Afterwards the id of the stored file joins the payment origin. The empty `codes` stands
    // before the spread so that codes already chosen override it, and it remains only when there
    // was no origin.
    return this.forEmployee((id) =>
      this.investments
        .getPaymentOriginFilesUploadUrl(id)
        .pipe(this.upload(this.state.paymentOriginDocumentsToUpload)),
    ).pipe(
      tap(({ id }) =>
        this.patchState({ paymentOrigin: { codes: [], ...this.state.paymentOrigin, idDocFNet: id } }),
      ),
    );
  }

  /** Sends the chosen files and prepares the request of `postAutomatedDocumentControls`. */
  uploadIdentityDocuments(): Observable<void> {
    return this.forEmployee((employeeId) => {
      // A missing choice throws inside the deferred callback, so it reaches the subscriber as an
      // error of the stream and nothing is requested.
      const documentType = this.require('selectedIdentityDocument').type as IdentityDocumentCode;
      return this.employees.getPostFilesUrl(employeeId, documentType).pipe(
        this.upload(this.state.identityDocumentsToUpload),
        map(({ id }) => {
          // Without a reason from a setter the document counts as personal data, which is no
          // certification, so the request id below is null.
          const reason = this.state.KYCReason ?? ProfileWarningReason.PERSONAL_DATA;
          // A document sent for something else must not certify a change that was given up.
          const requestId = isCertification(reason) ? this.state.KYCRequestId : null;
          this.patchState({ controlsRequest: { documentType, filenetId: id, reason, requestId } });
        }),
      );
    });
  }

  postAutomatedDocumentControls(): Observable<Partial<AutomatedDocumentControl> | null> {
    // `require` runs on subscription too, so this stream can be built before the upload has
    // finished, as long as it is subscribed to afterwards.
    return this.forEmployee((id) =>
      this.employees.postAutomatedDocumentControls(id, this.require('controlsRequest')),
    ).pipe(
      tap({
        // Missing values become null, so that the id and the time of an earlier analysis don't
        // outlive a new request.
        next: (answer: Partial<AutomatedDocumentControl> | null) =>
          this.patchState({
            analysisId: answer?.analysisId ?? null,
            estimatedAnalysisTime: answer?.estimatedAnalysisTime ?? null,
          }),
        // The document was not taken in for analysis, so the identity control stays required and
        // the data of an earlier analysis is dropped.
        error: () => this.patchState({ isKYCRequired: true, analysisId: null, estimatedAnalysisTime: null }),
      }),
    );
  }

  /** Gives the end of the analysis, or fails after five minutes. */
  checkCurrentIdentityDocument(): Observable<IdentityDocumentCheck> {
    // 100 attempts at intervals of 3000 ms make 300 seconds, the five minutes named above; a
    // change to either number moves that limit. `emitOnlyLast` keeps the pending answers away from
    // the `tap` below, which would otherwise count each of them as an attempt.
    return this.forEmployee((id) => this.employees.getCurrentIdentityDocument(id)).pipe(
      PollingOperators.pollWhile({
        pollInterval: 3000,
        maxAttempts: 100,
        emitOnlyLast: true,
        isPollingActive: ({ status }) => status === ControlStatus.PENDING,
      }),
      tap({
        next: ({ status }) => {
          // OK_MANUAL is no acceptance either.
          const isAccepted = status === ControlStatus.OK_AUTO;
          // Acceptance and the need for the control are written together as opposites, so a
          // refusal asks for the document again. The attempt counts with either result: a refusal
          // followed by an acceptance leaves the number at 2.
          this.patchState({
            analysisStatus: status,
            isAnalysisInSuccess: isAccepted,
            isKYCRequired: !isAccepted,
            numberOfUploadAttempts: this.state.numberOfUploadAttempts + 1,
          });
        },
        error: (failure) => {
          // A 404 is taken to mean that there is no current document, so the control is required.
          // Other failures, such as a lost connection, say nothing about the document and leave
          // the flags alone.
          if (isNotFound(failure)) this.patchState({ isKYCRequired: true });
        },
      }),
    );
  }

  private forEmployee<T>(request: (employeeId: string) => Observable<T>): Observable<T> {
    // `defer` calls `request` anew for each subscription, so the employee id is the one valid at
    // that moment. An exception from `requireEmployeeId` or from `request` itself becomes an error
    // of the stream instead of being thrown at the caller.
    return defer(() => request(this.user.requireEmployeeId()));
  }

  private upload(items: readonly UploadFileItem[]): OperatorFunction<string | null, StoredFile> {
    // The list is fixed when the operator is built. Both callers build it inside `forEmployee`,
    // which means on subscription.
    const files = items.map(({ file }) => file);
    return switchMap((uploadUrl) => {
      // Thrown inside `switchMap`, this turns into an error of the stream, and no file is sent.
      if (!uploadUrl) throw new Error('The API gave no upload address');
      return this.files.postFiles(uploadUrl, files);
    });
  }

  private require<K extends keyof ControlsState>(field: K): NonNullable<ControlsState[K]> {
    // Any falsy value counts as missing, not just null. That suits the object fields asked for
    // here, but a flag that is false or a counter at 0 would throw as well.
    const value = this.state[field];
    if (!value) throw new Error(`The controls hold no ${field}`);
    return value;
  }
}

/** Whether the document is to certify a change of birth details. */
export const isCertification = (reason?: string | null): boolean =>
  reason === ProfileWarningReason.BIRTH_INFORMATION_CERTIFICATION;

/**
 * Errors that are not HTTP answers, such as the one for a missing upload address, give false.
 */
const isNotFound = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && failure.status === 404;
