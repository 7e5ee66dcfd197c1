/*
 * Loads the employee's replies to their allocations and holds them as view models for lookup by
 * allocation id. Nothing happens until a caller subscribes to the load; its answer is then built
 * into view models, written to the state and emitted to that caller. Lookups read only the state,
 * so they find nothing before the first load.
 */
import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, tap } from 'rxjs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import { ProfitSharingReplyFactory } from '../builders/profit-sharing-reply-factory';
import type { ProfitSharingReplyVM } from '../models/profit-sharing-vm';
import { OrderedStore } from './ordered-store';

/** The latest valid reply to each allocation. */
@Injectable({ providedIn: 'root' })
export class ProfitSharingReplyStore extends OrderedStore<{
  profitSharingsReply: readonly ProfitSharingReplyVM[];
}> {
  private readonly service = inject(ProfitSharingService);
  private readonly user = inject(UserProvider);

  constructor() {
    super({ profitSharingsReply: [] });
  }

  loadInitialData(): Observable<readonly ProfitSharingReplyVM[]> {
    return defer(() => {
      // Inside `defer`, so each subscription reserves a write of its own, and does so before its
      // request is made.
      const write = this.reserveWrite();
      return this.service.getProfitSharingReply(this.user.requireEmployeeId(), true).pipe(
        map((response) => ProfitSharingReplyFactory.buildProfitSharingRepliesVmList(response)),
        tap((profitSharingsReply) => write({ profitSharingsReply })),
      );
    });
  }

  getProfitSharingReplyById(profitSharingId: string): ProfitSharingReplyVM | undefined {
    return this.state.profitSharingsReply.find((reply) => reply.profitSharingId === profitSharingId);
  }
}
