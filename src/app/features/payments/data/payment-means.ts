/*
 * Holds the commands that create, change and delete a mandate or delete a saved card, and mirrors
 * each result in the shared store. Creating and changing run through one path: the mandate in
 * progress is read from the store, turned into a request body, sent, merged into the held
 * mandates, and then reported as payment mode or success alert. Before or after sending, that path
 * may renew the mandate list to find out whether the mandate is signed already. Work starts on
 * subscription, so a command that nobody subscribes to does nothing.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, defer, filter, map, Observable, of, switchMap, throwError } from 'rxjs';
import { acceptDeletion, acceptRecorded, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { InvestmentQueryBuilder } from '@core/api/builders/investment-query-builder';
import { Requests } from '@core/api/requests';
import { InvestmentService } from '@core/api/services/investment-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { Mandate, MandateRequest } from '@core/models/payment';
import { InvestmentUtils } from '../builders/investment-utils';
import { MandateFormViewModel } from '../builders/mandate-form-view-model';
import { PaymentModeViewModel } from '../builders/payment-mode-view-model';
import { InvestmentStore } from './investment-store';

/** The commands of `InvestmentFacade` on mandates and saved cards. */
@Injectable({ providedIn: 'root' })
export class PaymentMeans {
  private readonly store = inject(InvestmentStore);
  private readonly service = inject(InvestmentService);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);
  private readonly paymentModeViewModel = inject(PaymentModeViewModel);
  /**
   * Holds the bban of the last mandate whose outcome had to be looked up. The service is provided
   * in root, so the doubt outlives the page, and a later attempt for the same account looks in the
   * list before it sends.
   */
  private readonly mandateFormViewModel = inject(MandateFormViewModel);
  /** Of the mandate that was sent without a readable answer. */
  private accountInDoubt?: string;

  /** Creates the mandate in progress and makes it the payment mode. Fails with an `Alert` or null. */
  readonly postMandate = (): Observable<void> =>
    this.sendMandate(
      (employeeId, body) => this.service.postMandates(employeeId, body),
      (mandate) =>
        this.store.setPaymentMode({
          mode: 'MANDATE',
          mandate: this.paymentModeViewModel.buildMandate(mandate),
        }),
    );

  /** Changes the account of the mandate in progress. Fails with an `Alert` or null. */
  readonly putMandate = (): Observable<void> =>
    this.sendMandate(
      (employeeId, body, mandateId) => {
        // This throw happens inside the `defer` of `sendMandate`, so the caller gets it as a
        // stream error that has passed through `buildAlerts`, not as an exception from the call.
        if (!mandateId) throw new Error('The mandate in progress is a new one');
        return this.service.putMandates(employeeId, mandateId, body);
      },
      () => this.store.patchState({ successPutAlert: this.paymentModeViewModel.buildSuccesAlert() }),
    );

  /** False, with the try-later notice, when the payment's mandate is not known: there is nothing to change. */
  readonly loadMandateForMandateUpdate = ({ mandateId }: { mandateId: string }): boolean => {
    // Searches only the mandates already held, without a request. `putMandate` works on the
    // `mandateWip` that is set here, so a false result means that there is nothing for it to send.
    const mandate = this.store.state.mandates.find(({ id }) => id === mandateId);
    if (mandate)
      this.store.patchState({
        mandateWip: this.mandateFormViewModel.buildMandateFormDataFormMandate(mandate),
      });
    else this.bus.publish('ERROR_POPUP_EVENT');
    return !!mandate;
  };

  /**
   * The mandate leaves the store in `map`, after the answer has passed `acceptDeletion`. An error
   * that gets through leaves the held list as it was.
   */
  readonly deleteMandate = ({ id }: { id: string }): Observable<void> =>
    defer(() => this.service.deleteMandate(this.user.requireEmployeeId(), id)).pipe(
      acceptDeletion,
      map(() => this.store.removeSavedMandate(id)),
      this.requests.write(),
    );

  /**
   * Only removes the card from the store. The message about it is a separate call,
   * `manageBankCardDeleteAlert`.
   */
  readonly deleteSavedBankCard = ({ id }: { id: string }): Observable<void> =>
    defer(() => this.service.deleteSavedBankCard(this.user.requireEmployeeId(), id)).pipe(
      acceptDeletion,
      map(() => this.store.removeSavedBankCard(id)),
      this.requests.write(),
    );

  readonly manageBankCardDeleteAlert = (single = false): void => {
    const title = single
      ? 'component.investment.bank-card-delete.single-success'
      : 'component.investment.bank-card-delete.success';
    this.store.setBankCardDeleteAlert(InvestmentUtils.buildDeleteBankCardAlertMessage(title));
  };

  /** With no mandate in progress it was sent already: succeeds without a request. */
  private sendMandate(
    send: (employeeId: string, body: MandateRequest, mandateId: string | null) => Observable<Mandate | null>,
    onSaved: (mandate: Mandate) => void,
  ): Observable<void> {
    // `defer` reads the store and the employee id at subscription, so a retry works with the
    // current form. Whatever throws in here also reaches `catchError` below.
    return defer(() => {
      const { mandateWip } = this.store.state;
      if (!mandateWip) return of(undefined);
      // Account parts that the form left out reach the query builder as empty strings. The
      // `mandateId` stays out of the body and tells a change from a creation: null means a new
      // mandate.
      const { mandateId, bban = '', bic = '', ibanContryCode = '', ibanKey = '' } = mandateWip;
      const body = InvestmentQueryBuilder.buildMandatePostQuery({ bban, bic, ibanContryCode, ibanKey });
      const request = send(this.user.requireEmployeeId(), body, mandateId);
      return this.sendUnlessSigned(request, body, mandateId).pipe(
        map((mandate) => {
          // A look in the list that finds no match arrives here as undefined, so an unconfirmed
          // mandate ends as a failure and `mandateWip` stays for another try.
          if (!mandate?.id) throw new Error('The API gave no mandate');
          // Runs before `onSaved`, so the mandate is in the held list and no longer in progress by
          // the time the payment mode or the success alert is set.
          this.keep(mandate);
          onSaved(mandate);
        }),
      );
    }).pipe(
      catchError((failure: unknown) => throwError(() => this.paymentModeViewModel.buildAlerts(failure))),
      this.requests.write(),
    );
  }

  /** Looks whether the mandate is signed when that is not known: sent again, it would be signed twice. */
  private sendUnlessSigned(
    request: Observable<Mandate | null>,
    { bban, bic, ibanCountryCode }: MandateRequest,
    mandateId: string | null,
  ): Observable<Mandate | undefined> {
    // A new mandate has no id to compare, so any usable one on the same account and country counts
    // as signed. A change must be found on the same id with the new bic too: if the mandate still
    // carries its former account, it does not match and the change is not yet made.
    const isSigned = (one: Mandate): boolean =>
      one.bban === bban &&
      one.ibanCountryCode === ibanCountryCode &&
      (mandateId ? one.id === mandateId && one.bic === bic : !one.unusableForInvestment);
    const signed$ = this.store.renewMandates().pipe(map((mandates) => mandates.find(isSigned)));
    // The account is marked at subscription and before the renewal starts. If the renewal then
    // fails, the mark remains and the next attempt looks first.
    const lookedFor$ = defer(() => {
      this.accountInDoubt = bban;
      return signed$;
    });
    // An answer with an id is taken as it is; one without leads to the list. The two looks differ
    // when nothing matches: the first passes undefined on, while the filtered one completes
    // without a value.
    const sent$ = acceptUnreadableAnswer(request).pipe(
      switchMap((mandate) => (mandate?.id ? of(mandate) : lookedFor$)),
      acceptRecorded(() => lookedFor$.pipe(filter(Boolean))),
    );
    // Looks before sending when the same account is in doubt or the mandates were never loaded,
    // since a match could then exist unnoticed. A match replaces the request altogether, and a
    // renewal that errors ends the stream before anything is sent.
    return this.accountInDoubt === bban || !this.store.state.mandatesLoaded
      ? signed$.pipe(switchMap((mandate) => (mandate ? of(mandate) : sent$)))
      : sent$;
  }

  /**
   * Merges by id: with a and b held, saving b replaces it in place, while saving c gives c, a, b.
   * `hasUsableMandate` can only turn true here, never false. Clearing `mandateWip` is what makes a
   * repeated send succeed without a request.
   */
  private keep(saved: Mandate): void {
    const { mandates, hasUsableMandate } = this.store.state;
    const isKnown = mandates.some(({ id }) => id === saved.id);
    this.store.patchState({
      mandates: isKnown
        ? mandates.map((held) => (held.id === saved.id ? saved : held))
        : [saved, ...mandates],
      hasUsableMandate: hasUsableMandate || !saved.unusableForInvestment,
      mandateWip: null,
    });
  }
}
