import { inject, Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import {
  type VendorTransaction,
  type VendorAnswer,
  type VendorError,
  type VendorLibrary,
  CardVendorLoader,
} from './card-vendor';
import { type CardFormError, WRONG_FIELDS } from './card-form-error';

export interface CardFormSettings {
  publicKey: string;
  urlApi: string;
  lang: string;
  /** Null leaves the library without a token and without a form. */
  formToken: string | null;
  /** A CSS selector. */
  containerId: string;
  /** An order that is still running counts as paid. */
  allowRunning: boolean;
  /** With both, a card that expires before that month is refused. */
  paymentMonth: number | null;
  paymentYear: number | null;
}

const EXPIRY = 'EXPIRY_DATE_PRIOR_TO_PAYMENT_DATE';
const NO_DETAILS = { error: null, detailedStatus: null, errorCode: null, childErrorCodes: [] };

function expiresTooSoon(
  transaction: VendorTransaction | undefined,
  { paymentMonth, paymentYear }: CardFormSettings,
): boolean {
  const card = transaction?.transactionDetails?.cardDetails;
  if (!card || !paymentMonth || !paymentYear) return false;
  return card.expiryYear * 12 + card.expiryMonth < paymentYear * 12 + paymentMonth;
}

/** Owns the card vendor's library, which holds one form at a time. Only the latest form is reported on. */
@Injectable({ providedIn: 'root' })
export class KrManager {
  private readonly loader = inject(CardVendorLoader);
  private readonly ready = new Subject<void>();
  private readonly submitted = new Subject<void>();
  private readonly undecided = new Subject<void>();
  private readonly errors = new Subject<CardFormError>();
  private library?: VendorLibrary;
  private latest?: CardFormSettings;
  private queue = Promise.resolve();

  readonly krFormReady$ = this.ready.asObservable();
  readonly krSubmit$ = this.submitted.asObservable();
  /** The vendor has taken the order and says neither paid nor unpaid. */
  readonly krUndecided$ = this.undecided.asObservable();
  readonly krError$ = this.errors.asObservable();

  /** Initialisations queue: interleaved, a form could get the token, and so the amount, of an earlier demand. */
  initKR(settings: CardFormSettings): void {
    this.latest = settings;
    this.queue = this.queue
      .then(() => this.initialise(settings))
      .catch((error: unknown) => {
        // A removal that fails is silent: its form may have paid.
        if (settings.formToken && this.latest === settings) this.errors.next({ ...NO_DETAILS, error });
      });
  }

  /** Removes the form that was started with these settings, and its token, unless a later form has replaced it. */
  destroyKr(settings: CardFormSettings): void {
    if (this.latest === settings) this.initKR({ ...settings, formToken: null });
  }

  private async initialise(settings: CardFormSettings): Promise<void> {
    const isLatest = (): boolean => this.latest === settings;
    if (!isLatest()) return;
    await this.library?.removeForms?.();
    const loaded = await this.loader.load(settings.urlApi, settings.publicKey);
    const configured = await loaded.setFormConfig({ formToken: settings.formToken, language: settings.lang });
    if (!settings.formToken || !isLatest()) return;

    const { library, result } = await configured.library.attachForm(settings.containerId);
    this.library = library;
    // Before the form is shown, which may be ready at once.
    let isReady = false;
    library.onFormReady(() => {
      isReady = true;
      if (isLatest()) this.ready.next();
    });
    library.onSubmit((answer) => isLatest() && this.onSubmit(answer, settings));
    library.onError((error) => {
      if (!isLatest()) return;
      if (isReady) this.onError(error);
      // The form is still hidden: it has failed to load, and nothing can have been paid.
      else this.errors.next({ ...NO_DETAILS, error });
    });
    await library.showForm(result.formId);
  }

  private onSubmit(
    { clientAnswer: { orderStatus, transactions } }: VendorAnswer,
    settings: CardFormSettings,
  ): boolean {
    const transaction = transactions?.[0];
    const isPaid = orderStatus === 'PAID' || (orderStatus === 'RUNNING' && settings.allowRunning);
    if (isPaid && expiresTooSoon(transaction, settings)) {
      this.errors.next({
        error: EXPIRY,
        detailedStatus: EXPIRY,
        errorCode: 'CLIENT_999',
        detailedErrorCode: EXPIRY,
      });
      return false;
    }
    if (isPaid) this.submitted.next();
    else if (orderStatus === 'UNPAID')
      this.errors.next({ ...NO_DETAILS, detailedStatus: transaction?.detailedStatus ?? null });
    else this.undecided.next();
    return true;
  }

  private onError(error: VendorError): void {
    const { errorCode, detailedErrorCode, detailedErrorMessage, children } = error;
    const childErrorCodes =
      errorCode === WRONG_FIELDS ? (children ?? []).map((child) => child.errorCode) : [];
    this.errors.next({
      error,
      detailedStatus: null,
      errorCode,
      detailedErrorCode,
      detailedErrorMessage,
      childErrorCodes,
    });
  }
}
