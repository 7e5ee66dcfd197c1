/*
 * Fetches the option of an allocation and combines it with the advisable products into the place
 * where money can go. The option is kept in `BoPathStore` and used again for the same allocation,
 * until receiving plans are reported outdated or a caller forces a new request. When the place is
 * built again by `initBoPlace`, the reply entered so far is checked against the old and the new
 * one.
 */
import { inject, Injectable } from '@angular/core';
import { forkJoin, map, Observable, of, tap } from 'rxjs';
import { start } from '@core/api/started';
import { AdviceService } from '@core/api/services/advice-service';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import { AdviceType } from '@core/models/advice-values';
import { FeatureCode } from '@core/models/feature-code';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { injectOutdated } from '@core/store/outdated-by-writes';
import { BoPlaceUtils } from '../builders/bo-place-utils';
import { BoPlaceViewmodel } from '../builders/bo-place-viewmodel';
import { BoViewModel } from '../builders/bo-view-model';
import type { BoPlace } from '../models/bo-place';
import { BoPathStore } from './bo-path-store';

/** Loads where the allocation may go. A failure reaches the subscriber and changes nothing. */
@Injectable({ providedIn: 'root' })
export class BoOfferLoader {
  private readonly store = inject(BoPathStore);
  private readonly service = inject(ProfitSharingService);
  private readonly advice = inject(AdviceService);
  private readonly user = inject(UserProvider);
  private readonly boViewModel = inject(BoViewModel);
  private readonly places = inject(BoPlaceViewmodel);

  constructor() {
    // Also under a placement on screen, which may have been opened again before the answer.
    injectOutdated('receiving plans').subscribe(() => {
      // Must come before `initBoPlace`, which would otherwise build from the option still held.
      // Without a place in the store nothing is fetched now; the next `getOption` does it.
      this.store.patchState({ option: null });
      if (this.store.state.boPlaceAll) start(this.initBoPlace());
    });
  }

  getOption(profitSharingId: string, force = false): Observable<ProfitSharingOption> {
    return this.store.request(profitSharingId, (write) => {
      // Read at each subscription. An option held for another allocation does not count, and
      // `force` skips the held one but still stores the answer.
      const held = this.store.state.option;
      if (!force && held?.profitSharingId === profitSharingId) return of(held);
      return this.fetchOption(profitSharingId).pipe(
        tap((option) =>
          write({
            option,
            hasShareholding: this.boViewModel.hasShareholding(option),
            hasAdvisableProduct: this.boViewModel.hasAdvisableProduct(option),
          }),
        ),
      );
    });
  }

  /**
   * Asks for the option even if one is held, and stores it together with the place in one write.
   * Unlike `initBoPlace`, it leaves the reply alone.
   */
  getOptionAndBuildBoPlace(): Observable<BoPlace | null> {
    return this.store.requestForBo(({ profitSharingId }, write) =>
      this.buildPlace(this.fetchOption(profitSharingId)).pipe(
        tap((offer) => write(offer)),
        map(({ boPlaceAll }) => boPlaceAll),
      ),
    );
  }

  /** From the option held, if there is one. */
  initBoPlace(): Observable<BoPlace | null> {
    return this.store.requestForBo(({ profitSharingId }, write) =>
      this.buildPlace(this.getOption(profitSharingId)).pipe(
        map(({ boPlaceAll }) => boPlaceAll),
        tap((boPlaceAll) => {
          // The old place has to be read before the next write replaces it, or the new place would
          // be compared with itself. Both writes share one reservation; the second passes because
          // an equal number is accepted.
          const { boPlaceAll: before, boPlaceAllReply: reply } = this.store.state;
          write({ boPlaceAll });
          if (reply && before)
            write({ boPlaceAllReply: BoPlaceUtils.dropChangedPlans(reply, before, boPlaceAll) });
        }),
      ),
    );
  }

  private fetchOption(profitSharingId: string): Observable<ProfitSharingOption> {
    return this.service.getProfitSharingOption(this.user.requireEmployeeId(), profitSharingId);
  }

  /**
   * Without the right to advice, `of(undefined)` stands in for the products: `forkJoin` needs a
   * value from both sides before it emits. An error on either side fails the whole build. The
   * contribution is read only once both answers are in.
   */
  private buildPlace(option$: Observable<ProfitSharingOption>) {
    const advisable$ = this.user.isAuthorized(FeatureCode.PROFIT_SHARING_ADVICE)
      ? this.advice.getAdvisableProducts(this.user.requireEmployeeId(), AdviceType.PROFIT_SHARING)
      : of(undefined);
    return forkJoin([option$, advisable$]).pipe(
      map(([option, advisable]) => ({
        option,
        boPlaceAll: this.places.buildPlace(option, this.store.state.globalContribution, advisable?.items),
      })),
    );
  }
}
