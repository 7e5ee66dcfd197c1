/*
 * Writes changed birth details and turns the server's answer into an outcome that a caller can
 * switch on. A success is traced, a demand for certification is kept for the identity check, and a
 * refused field becomes its own code. Failures outside these groups stay errors and pass through
 * `reportFailure`. The write goes out when the stream returned by `send` is subscribed.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { ProfileContactTraces, ProfileTraceCode } from '@core/analytics/catalogue/profile-traces';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { AlertFactory } from '@design-system/alerts/alert';
import { KycFacade } from '@features/controls/public';
import type { BirthInformationVM } from '@features/employee/public';
import { catchError, map, Observable, of, throwError } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { DETAILS_SAVED } from '../../data/profile-notice';
import { BirthInformationFacade, needsCertification } from './birth-information-facade';

/**
 * The codes serve as a list at run time and, through `as const`, as literal types of
 * `BirthUpdateOutcome`, so a code added here also widens the union that callers switch over.
 */
const FIELD_REFUSALS = ['CITY_REQUIRED', 'SOCIAL_SECURITY_NUMBER_INVALID', 'GIVEN_NAME_INVALID'] as const;

export type BirthUpdateOutcome = 'SAVED' | 'CERTIFICATION_REQUIRED' | (typeof FIELD_REFUSALS)[number];

const fieldRefusalOf = (failure: unknown): BirthUpdateOutcome | undefined =>
  failure instanceof HttpErrorResponse && failure.status === 400
    ? FIELD_REFUSALS.find((code) => code === ApiErrorHelper.getFirstErrorCode(failure))
    : undefined;

/** Sends the birth details, and keeps what the next page needs of the answer. */
@Injectable({ providedIn: 'root' })
export class BirthDetailsUpdate {
  private readonly facade = inject(BirthInformationFacade);
  private readonly profile = inject(ProfileFacade);
  private readonly requests = inject(Requests);
  private readonly kyc = inject(KycFacade);
  private readonly bus = inject(EventBus);

  /** A failure that is no outcome raises the error notice, and the stream completes without a value. */
  send(information: BirthInformationVM, isSignInStep: boolean): Observable<BirthUpdateOutcome> {
    return this.facade.updateBirthInformation(information).pipe(
      map((): BirthUpdateOutcome => {
        if (!isSignInStep) this.announceSuccess();
        this.traceValidate();
        return 'SAVED';
      }),
      catchError((failure: unknown) => {
        // The two checks exclude each other by status, 403 against 400. A 400 whose first code is
        // `CITY_REQUIRED` leaves as that value, while a 400 with an unlisted code gives undefined
        // and is thrown again below.
        const outcome = needsCertification(failure)
          ? this.keepToCertify(information, failure)
          : fieldRefusalOf(failure);
        return outcome ? of(outcome) : throwError(() => failure);
      }),
      this.requests.reportFailure('notice'),
    );
  }

  private announceSuccess(): void {
    // Nothing waits for this reload, so `SAVED` doesn't depend on its answer.
    this.facade.loadBirthInformation().subscribe();
    // With no information waiting, `hasCertifiedInformation` is false, and a later visit to the
    // page sends nothing by itself.
    this.facade.updateBirthInformationToCertify(null);
    this.profile.setOtpSuccessNotification(AlertFactory.success([DETAILS_SAVED]));
  }

  private keepToCertify(information: BirthInformationVM, refusal: HttpErrorResponse): BirthUpdateOutcome {
    this.kyc.updateKYCRequestId(ApiErrorHelper.getFirstError(refusal)?.additionalInformation?.requestId);
    this.facade.updateBirthInformationToCertify(information);
    return 'CERTIFICATION_REQUIRED';
  }

  private traceValidate(): void {
    const analyticsData = ProfileContactTraces[ProfileTraceCode.UPDATE_BIRTH_DETAILS_VALIDATE];
    this.bus.publish('ACTION', TraceBuilder.createTrace({ analyticsData }));
  }
}
