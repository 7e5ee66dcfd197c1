/*
 * Offers the controls store to the pages as streams of single fields and as methods that change
 * the state or send requests. Most calls are passed straight on. What is added here is the reason
 * for an identity check, the euro amount of a payment and a few derived streams. The order matters
 * for wealth: `updateControlsToSave` puts it into the state, and `saveWealth` sends what it finds
 * there.
 */
import { inject, Injectable } from '@angular/core';
import type { ProfileWarning } from '@core/models/employee';
import type { WealthInformation } from '@core/models/employee-details';
import type { PaymentOrigin, RegulatoryControls, RegulatoryControlsRequest } from '@core/models/payment';
import { ProfileWarningReason } from '@core/models/profile-values';
import { startWhen } from '@core/store/start-when';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { filter, map, Observable } from 'rxjs';
import { ControlsStore } from './controls-store';

const UNDER_REVIEW_BRACKET = 1;

/** Which controls apply and where the employee goes after them. A request that fails reaches the caller. */
@Injectable({ providedIn: 'root' })
export class ControlsFacade {
  private readonly store = inject(ControlsStore);

  readonly isKYCRequired$ = this.store.select('isKYCRequired');
  readonly isWealthRequired$ = this.store.select('isWealthRequired');
  readonly isPaymentOriginRequired$ = this.store.select('isPaymentOriginRequired');
  readonly originCodesThatNeedsProof$ = this.store
    .select('originCodesThatNeedsProof')
    .pipe(startWhen((codes) => codes.length));
  /** Waits until there is one. */
  readonly routeToRedirect$ = this.store.select('routeToRedirect').pipe(filter(Boolean));
  readonly isAnalysisInSuccess$ = this.store.select('isAnalysisInSuccess');
  readonly bracket$ = this.store.select('bracket');
  readonly canBeSkipped$ = this.store.select('canBeSkipped');
  /**
   * Null, as before the first answer, and the -1 of controls without a payment both give false.
   */
  readonly isPaymentUnderReview$ = this.bracket$.pipe(map((bracket) => bracket === UNDER_REVIEW_BRACKET));
  readonly hasPaymentOriginProofReadyToUpload$ = this.store
    .select('paymentOriginDocumentsToUpload')
    .pipe(map((files) => files.length > 0));

  /**
   * Forgets all earlier controls at the call, and asks which ones this payment needs.
   *
   * @param total In euros.
   * @param periodicity Of a recurring payment.
   */
  loadControlsForPayment(
    total: number,
    periodicity?: RegulatoryControlsRequest['periodicity'] | null,
  ): Observable<RegulatoryControls> {
    // This runs at the call, while the request below waits for a subscriber. Calling the method
    // without subscribing therefore clears the old controls and brings no new ones.
    this.store.resetControls();
    // The spread leaves `periodicity` out of the request when it is null or undefined. A single
    // payment of 150 is sent as just `{ investmentAmount: { value: 150, currencyCode: 'EUR' } }`.
    return this.store.loadRegulatoryControls({
      investmentAmount: { value: total, currencyCode: 'EUR' },
      ...(periodicity && { periodicity }),
    });
  }

  getProfileWarningForControls(): Observable<ProfileWarning[]> {
    return this.store.getProfileWarningForControls();
  }

  setControlsFromProfileWarnings(
    wealthWarning: ProfileWarning | null | undefined,
    kycWarning: ProfileWarning | null | undefined,
    routeToRedirect: string,
    canBeSkipped: boolean,
  ): void {
    const { KYC_MANDATORY, PERSONAL_DATA, PAYMENT } = ProfileWarningReason;
    // Only a KYC_MANDATORY warning leads to PERSONAL_DATA. Any other reason, and also a missing
    // warning, gives PAYMENT. The store later sends this reason along with the identity document.
    const reason = kycWarning?.reason === KYC_MANDATORY ? PERSONAL_DATA : PAYMENT;
    this.store.setControlsFromProfileWarnings(
      wealthWarning,
      kycWarning,
      routeToRedirect,
      canBeSkipped,
      reason,
    );
  }

  setControlsFromVoluntaryProductInvestmentOptions(
    isWealthRequired: boolean,
    isKYCRequired: boolean,
    routeToRedirect: string,
  ): void {
    this.store.setControlsFromVoluntaryProductInvestmentOptions(
      isWealthRequired,
      isKYCRequired,
      routeToRedirect,
    );
  }

  setControlsFromBirthDetailsUpdate(routeToRedirect: string): void {
    this.store.setControlsFromBirthDetailsUpdate(routeToRedirect);
  }

  updateFinalRouteToRedirect(routeToRedirect: string): void {
    // Replaces the destination given by an earlier setter and leaves the required controls as they
    // were.
    this.store.patchState({ routeToRedirect });
  }

  updateControlsToSave(wealth: WealthInformation | null, paymentOrigin: PaymentOrigin | null): void {
    // The flag falls together with the new values; otherwise an earlier save would vouch for
    // information that has not been sent yet.
    this.store.patchState({ wealth, paymentOrigin, isWealthSaved: false });
  }

  updatePaymentOriginDocumentsToUpload(files: readonly UploadFileItem[]): void {
    this.store.patchState({ paymentOriginDocumentsToUpload: files });
  }

  saveWealth(): Observable<WealthInformation> {
    // Without wealth in the state the store throws at this call, not through the returned stream.
    return this.store.saveWealth();
  }
}
