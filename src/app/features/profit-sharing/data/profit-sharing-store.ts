import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, of, tap } from 'rxjs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import type { ProfitSharing, ProfitSharings } from '@core/models/profit-sharing';
import type { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { ProfitSharingVmViewmodel } from '../builders/profit-sharing-vm-viewmodel';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { OrderedStore } from './ordered-store';

/** The employee's profit-sharing and incentive allocations. */
@Injectable({ providedIn: 'root' })
export class ProfitSharingStore extends OrderedStore<{
  profitSharings: readonly ProfitSharingVM[];
  /** A reply failed since they were loaded, perhaps only for want of an answer. */
  isReplyUnsure: boolean;
}> {
  private readonly service = inject(ProfitSharingService);
  private readonly user = inject(UserProvider);

  constructor() {
    super({ profitSharings: [], isReplyUnsure: false });
  }

  /** Emits the API's own records. A failure empties the list and reaches the subscriber. */
  getProfitSharings(): Observable<readonly ProfitSharing[]> {
    return defer(() => {
      const write = this.reserveWrite();
      return this.service.getProfitSharing(this.user.requireEmployeeId()).pipe(
        tap((response) =>
          write({
            profitSharings: ProfitSharingVmViewmodel.buildProfitSharingVmList(response),
            isReplyUnsure: false,
          }),
        ),
        tap({ error: () => write({ profitSharings: [] }) }),
        map((response: Partial<ProfitSharings> | null) => response?.items ?? []),
      );
    });
  }

  getProfitSharingById(profitSharingId: string): ProfitSharingVM | undefined {
    return this.state.profitSharings.find((allocation) => allocation.profitSharingId === profitSharingId);
  }

  /** Loads them first if this one is not held, or may have been answered. Fails if it does not exist. */
  findProfitSharing(profitSharingId: string): Observable<ProfitSharingVM> {
    return defer(() => {
      const isKnown = !this.state.isReplyUnsure && this.getProfitSharingById(profitSharingId);
      return isKnown ? of(null) : this.getProfitSharings();
    }).pipe(
      map(() => {
        const allocation = this.getProfitSharingById(profitSharingId);
        if (!allocation) throw new Error('no profit sharing found');
        return allocation;
      }),
    );
  }

  /** Lets the cards show a reply just posted without a reload. */
  updateProfitSharingReplyType(profitSharingId?: string, replyType?: ProfitSharingReplyType): void {
    if (!profitSharingId || !replyType) return;
    this.patchState({
      profitSharings: this.state.profitSharings.map((allocation) =>
        allocation.profitSharingId === profitSharingId ? { ...allocation, replyType } : allocation,
      ),
    });
  }
}
