import { computed, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { merge, type Observable, switchMap, take, tap } from 'rxjs';
import { AppEnvironment } from '@core/config/app-environment';
import { appOrigin, isWebAddress } from '../builders/addresses';
import { AggregatorFacade } from './aggregator-facade';
import { ExternalNavigation } from './external-navigation';

/** Opens the pages of the provider and of the managers, and watches each for the return with a token. */
@Injectable({ providedIn: 'root' })
export class ProviderExchange {
  private readonly aggregator = inject(AggregatorFacade);
  private readonly externalNavigation = inject(ExternalNavigation);
  private readonly partnerUrl = toSignal(this.aggregator.aggregationPartnerUrl$);
  private readonly isAdding = signal(false);
  private readonly isSending = signal(false);

  /** While an account is being added, and from a token until the aggregators that follow it, or a failure. */
  readonly isBusy = computed(() => this.isAdding() || this.isSending());

  /**
   * Opens what cards and alerts ask for, while subscribed: only the page on screen subscribes. An exchange that has
   * begun goes on without it.
   */
  answerRequests(onReturn?: () => void): Observable<unknown> {
    return merge(
      this.aggregator.addAggregatedAccount$.pipe(
        tap(() => this.isAdding.set(this.open(this.partnerUrl(), onReturn))),
      ),
      this.aggregator.openUrl$.pipe(tap(({ url }) => this.open(url, onReturn))),
    );
  }

  /** Whether a page was opened. */
  private open(address: string | null | undefined, onReturn?: () => void): boolean {
    if (!isWebAddress(address)) return false;
    this.externalNavigation.open(address, {
      loaded: ({ url }) => {
        // The provider's own addresses may name the return address too.
        if (!url.startsWith(`${appOrigin()}/`)) return;
        // Closing ends the load events, so a return that is reported twice counts once.
        this.externalNavigation.close();
        const token = new URL(url).searchParams.get(AppEnvironment.config.aggregator.biTemporaryToken);
        if (token) this.send(token);
        onReturn?.();
      },
      exit: () => this.isAdding.set(false),
    });
    return true;
  }

  private send(token: string): void {
    const {
      aggregationPartnerEnrollmentSuccess$,
      aggregationPartnerEnrollmentFail$,
      aggregatorLoadSuccess$,
      aggregatorLoadFail$,
    } = this.aggregator;
    const reloaded$ = aggregationPartnerEnrollmentSuccess$.pipe(
      switchMap(() => merge(aggregatorLoadSuccess$, aggregatorLoadFail$)),
    );
    this.isSending.set(true);
    merge(reloaded$, aggregationPartnerEnrollmentFail$)
      .pipe(take(1))
      .subscribe(() => this.isSending.set(false));
    this.aggregator.sendAggregationPartnerTemporaryToken(token);
  }
}
