/*
 * Gathers what the timeline needs from up to three requests. The event is read first because its
 * links lead to the payment methods and the default investments, which are then read side by side.
 * The factory turns the three results into one detail.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, forkJoin, map, type Observable, of, switchMap } from 'rxjs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { TransactionService } from '@core/api/services/transaction-service';
import type { HateoasLink } from '@core/models/common';
import { ProfitSharingTimelineFactory } from '../../builders/profit-sharing-timeline-factory';
import type { ProfitSharingTimelineDetail } from '../../models/profit-sharing-timeline';

/** The timeline does without what has no link or cannot be read. */
const optional = <T>(
  link: HateoasLink | undefined,
  read: (link: HateoasLink) => Observable<T>,
): Observable<T | undefined> => (link ? read(link).pipe(catchError(() => of(undefined))) : of(undefined));

@Injectable({ providedIn: 'root' })
export class ProfitSharingTimelineLoader {
  private readonly factory = inject(ProfitSharingTimelineFactory);
  private readonly profitSharings = inject(ProfitSharingService);
  private readonly transactions = inject(TransactionService);

  /** Undefined when the record itself cannot be read. */
  loadDetail(link: HateoasLink): Observable<ProfitSharingTimelineDetail | undefined> {
    return optional(link, () => this.profitSharings.getProfitSharingTimeline(link)).pipe(
      switchMap((event) => {
        // Without an id there is nothing to build, so the two further reads are skipped.
        if (!event?.id) return of(undefined);
        const { paymentMethods, defaultInvestments } = event._links ?? {};
        // forkJoin emits only if each source has emitted. A missing link or a failed read
        // therefore yields undefined instead of nothing, and the timeline is still built from the
        // rest. An empty list of payment methods also ends as undefined, through items[0].
        return forkJoin([
          optional(paymentMethods, (to) =>
            this.transactions.getPaymentMethodsHateoas(to).pipe(map(({ items }) => items[0])),
          ),
          optional(defaultInvestments, (to) =>
            this.profitSharings.getProfitSharingDefaultInvestmentsHateoas(to),
          ),
        ]).pipe(map(([paymentMethod, defaults]) => this.factory.buildDetail(event, defaults, paymentMethod)));
      }),
    );
  }
}
