/*
 * Runs two simulations of the employer's contribution: one for a whole amount, one for the funds
 * chosen in the reply. The second needs the stored result of the first and gives null without it.
 * Errors of the service calls become null, so subscribers go on.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, map, Observable, of, tap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import { AmountHelper } from '@core/helpers/amount-helper';
import { BoContributionFactory } from '../builders/bo-contribution-factory';
import { BoReplyRequestFactory } from '../builders/bo-reply-request-factory';
import type { BoComputedContribution, BoGlobalContribution } from '../models/bo-contribution';
import { BoPathStore } from './bo-path-store';

/** Asks what the employer would add. A failure counts as no simulation, so that the reply can go on. */
@Injectable({ providedIn: 'root' })
export class BoSimulations {
  private readonly store = inject(BoPathStore);
  private readonly service = inject(ProfitSharingService);
  private readonly user = inject(UserProvider);

  updateGlobalContributionSimulation(
    profitSharingId: string,
    amount: number | null | undefined,
    keep: boolean,
  ): Observable<BoGlobalContribution | null> {
    return this.store.request(profitSharingId, (write) =>
      this.simulateAmount(profitSharingId, amount).pipe(
        tap((globalContribution) => {
          // With `keep` false the result only goes to the subscriber. With it, null is stored too
          // and replaces an earlier contribution.
          if (keep) write({ globalContribution });
        }),
      ),
    );
  }

  updateComputedContributionSimulation(): Observable<BoComputedContribution | null> {
    return this.store.requestForBo<BoComputedContribution | null>(({ profitSharingId, netAmount }, write) => {
      // Clears the old figure at once, and also outdates a simulation still running: if that one
      // has number 4 and this one 5, the answer to 4 is dropped. The answer to this request still
      // passes, as its number is equal.
      write({ computedContribution: null });
      const { boPlaceAllReply: reply, globalContribution, selectedUnit } = this.store.state;
      // Charities alone start no simulation; at least one product must hold a fund. A net amount
      // of 0 does pass. When this returns null, the figure is already cleared.
      if (
        netAmount === undefined ||
        !globalContribution ||
        !reply?.products.some(({ funds }) => funds.length)
      )
        return of(null);

      const body = BoReplyRequestFactory.buildProfitSharingContributionSimulationRequest(
        reply,
        netAmount,
        selectedUnit,
      );
      return this.service
        .postMatchingContributionSimulations(this.user.requireEmployeeId(), profitSharingId, body)
        .pipe(
          map((answer) => BoContributionFactory.buildComputedContribution(answer)),
          reportBugs,
          catchError(() => of(null)),
          tap((computedContribution) => write({ computedContribution })),
        );
    });
  }

  private simulateAmount(
    profitSharingId: string,
    amount?: number | null,
  ): Observable<BoGlobalContribution | null> {
    // Lets 0 through and stops null and undefined, for which no request is sent.
    if (typeof amount !== 'number') return of(null);
    const body = { investmentAmount: AmountHelper.initAmount('EUR', amount) };
    // `reportBugs` stands before `catchError`, which turns the error into null and would leave it
    // nothing to see.
    return this.service
      .postGlobalMatchingContributionSimulations(this.user.requireEmployeeId(), profitSharingId, body)
      .pipe(
        map((answer) => BoContributionFactory.buildGlobalContribution(answer)),
        reportBugs,
        catchError(() => of(null)),
      );
  }
}
