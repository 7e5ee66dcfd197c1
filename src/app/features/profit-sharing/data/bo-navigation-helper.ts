import { inject, Injectable } from '@angular/core';
import { map, Observable, switchMap } from 'rxjs';
import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';
import { boAddress } from '../builders/bo-address';
import type { BoModel } from '../models/bo-model';
import { BoFacade } from './bo-facade';

const firstPageOf = ({ lowershare, answered, mandatory }: BoModel): string =>
  lowershare
    ? ProfitSharingResponseRoute.LOWERSHARE_FULL
    : boAddress(answered ? 'MODIFY' : 'INIT', mandatory);

/** The way into a reply, for the cards, the timeline and the shareholding page. */
@Injectable({ providedIn: 'root' })
export class BoNavigationHelper {
  private readonly boFacade = inject(BoFacade);

  /** Prepares the allocation and gives the address to open. On a failure the caller shows the unavailable notice. */
  prepareProfitSharingNavigation(profitSharingId: string): Observable<string> {
    return this.boFacade.findProfitSharing(profitSharingId).pipe(
      switchMap((allocation) => {
        this.boFacade.openAllocation(profitSharingId);
        return this.boFacade
          .updateGlobalContributionSimulation(profitSharingId, allocation.netAmountAllocated?.value)
          .pipe(switchMap(() => this.boFacade.setBOInBoPathStoreAndInitMessages(allocation)));
      }),
      map(firstPageOf),
    );
  }
}
