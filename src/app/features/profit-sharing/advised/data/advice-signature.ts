import { inject, Injectable } from '@angular/core';
import {
  catchError,
  defer,
  filter,
  finalize,
  map,
  merge,
  type Observable,
  of,
  switchMap,
  take,
  takeLast,
  tap,
  timer,
} from 'rxjs';
import { InAppBrowser } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import type { AgreementDocument } from '@core/models/advice';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { AdviceFacade } from '@features/advice/public';

export type SignatureStatus = 'signed' | 'declined';

const TEXTS = 'component.advice.signature';
/** The time that the signature service gets to tell the API. */
const CONFIRMATION_DELAY_MS = 5000;

/** The electronic signature of the advice documents: question, document, signing page, confirmation. */
@Injectable({ providedIn: 'root' })
export class AdviceSignature {
  private readonly adviceFacade = inject(AdviceFacade);
  private readonly browser = inject(InAppBrowser);
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(DialogHelper);

  private readonly failure$ = this.adviceFacade.agreementDocumentSignatureFailure$.pipe(map(() => false));

  /** Asks again after each failure, until the documents are signed or the employee declines. */
  sign(adviceIds: readonly string[]): Observable<SignatureStatus> {
    return defer(() => this.startSignatureProcess(adviceIds, false)).pipe(
      finalize(() => {
        this.bus.publish('CLOSE_EVENT');
        this.adviceFacade.resetAdviceAgreementDocument();
      }),
    );
  }

  private startSignatureProcess(
    adviceIds: readonly string[],
    interrupted: boolean,
  ): Observable<SignatureStatus> {
    const variant = interrupted ? 'interrupted-' : '';
    return this.dialogs
      .showConfirmDialog({
        title: `${TEXTS}.proceed.${variant}title`,
        content: `${TEXTS}.proceed.${variant}info`,
        confirmLabel: `${TEXTS}.proceed.accept`,
        declineLabel: `${TEXTS}.proceed.decline`,
      })
      .pipe(
        switchMap((isAccepted) => {
          if (!isAccepted) return of('declined' as const);
          return this.attempt(adviceIds).pipe(
            switchMap((isSigned) =>
              isSigned ? of('signed' as const) : this.startSignatureProcess(adviceIds, true),
            ),
          );
        }),
      );
  }

  /** Emits once: whether the API has taken the signature. */
  private attempt(adviceIds: readonly string[]): Observable<boolean> {
    this.showStage('redirect-wait');
    // A document that is still held would open in place of the new one.
    this.adviceFacade.resetAdviceAgreementDocument();
    this.adviceFacade.createAdvicesDocumentToSign(adviceIds);
    const signed$ = this.adviceFacade.selectAdvicesAgreementDocument$.pipe(
      filter(Boolean),
      take(1),
      switchMap((document) =>
        this.openSignatureUrl(document).pipe(
          switchMap((isFinished) => (isFinished ? this.finishSignatureProcess(document) : of(false))),
        ),
      ),
    );
    return merge(signed$, this.failure$).pipe(take(1));
  }

  /** Emits once: whether the page has ended in a success. The first load of the finish page counts. */
  private openSignatureUrl({ signatureUrl }: AgreementDocument): Observable<boolean> {
    this.showStage('in-progress');
    return defer(() => {
      if (!signatureUrl) return of(false);
      const page = this.browser.open(signatureUrl, '_blank', 'location=no,hidden=yes,zoom=no');
      const outcome$ = page.loadStart$.pipe(
        filter(({ url }) => url.startsWith(AppEnvironment.config.links.finishPage)),
        map(({ url }) => new URL(url).searchParams.get('outcome') === 'success'),
      );
      page.show();
      return merge(outcome$, page.exit$.pipe(map(() => false))).pipe(
        take(1),
        // Closing completes the page's streams, which must not end this one before the outcome has passed.
        takeLast(1),
        tap({ next: () => page.close(), unsubscribe: () => page.close() }),
      );
    }).pipe(
      // An address that the browser refuses. It opens the employee's documents, so it is not logged.
      catchError(() => of(false)),
    );
  }

  private finishSignatureProcess({ id }: AgreementDocument): Observable<boolean> {
    this.showStage('done');
    return timer(CONFIRMATION_DELAY_MS).pipe(
      switchMap(() => {
        this.adviceFacade.updateAdviceAgreementDocument(id);
        return this.adviceFacade.agreementDocumentStatusUpdateSuccess$;
      }),
      map(() => true),
    );
  }

  private showStage(stage: 'redirect-wait' | 'in-progress' | 'done'): void {
    this.bus.publish('OPEN_EVENT', {
      title: `${TEXTS}.${stage}.title`,
      message: `${TEXTS}.${stage}.message`,
    });
  }
}
