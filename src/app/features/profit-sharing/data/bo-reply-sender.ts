/*
 * Sends the finished reply and deletes the orders placed for an allocation. The body is put
 * together from what `BoPathStore` holds at subscription, and the outcome is also noted in
 * `ProfitSharingStore`, which outlives the opened allocation.
 */
import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, tap } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import { BoReplyRequestFactory } from '../builders/bo-reply-request-factory';
import type { BoModel } from '../models/bo-model';
import { BoPathStore } from './bo-path-store';
import { ProfitSharingStore } from './profit-sharing-store';

/** The writes of a reply. Without an allocation they fail: nothing sent must never look like a success. */
@Injectable({ providedIn: 'root' })
export class BoReplySender {
  private readonly store = inject(BoPathStore);
  private readonly allocations = inject(ProfitSharingStore);
  private readonly service = inject(ProfitSharingService);
  private readonly user = inject(UserProvider);

  postProfitSharingReply(): Observable<void> {
    return defer(() => {
      // Inside `defer`, so a missing allocation reaches the subscriber as an error and is not
      // thrown at the caller.
      const { profitSharingId, allocationUnit } = this.requireBo();
      const { replyType, boAmount, boPlaceAllReply, option } = this.store.state;
      // The option can be null again after receiving plans changed; the unit kept in the model
      // then steps in.
      const unit = option?.allocationUnit ?? allocationUnit;
      const body = BoReplyRequestFactory.buildProfitSharingReply(replyType, boAmount, boPlaceAllReply, unit);
      return this.store.request(profitSharingId, (write) =>
        this.service.postProfitSharingReply(this.user.requireEmployeeId(), profitSharingId, body).pipe(
          acceptUnreadableAnswer,
          tap({ error: () => this.allocations.patchState({ isReplyUnsure: true }) }),
          map(() => {
            // This write is dropped if another allocation was opened meanwhile. The reply type on
            // the next line is recorded all the same, since the reply was posted.
            write({ computedContribution: null });
            this.allocations.updateProfitSharingReplyType(profitSharingId, replyType);
          }),
        ),
      );
    });
  }

  /**
   * `prepare` passes the id because its model is not stored yet at that point; without an id, the
   * open allocation is used.
   */
  deleteProfitSharingOrders(profitSharingId?: string): Observable<unknown> {
    return defer(() =>
      this.service.deleteProfitSharingOrders(
        this.user.requireEmployeeId(),
        profitSharingId ?? this.requireBo().profitSharingId,
      ),
    ).pipe(acceptDeletion);
  }

  private requireBo(): BoModel {
    const { bo } = this.store.state;
    if (!bo) throw new Error('no allocation is open');
    return bo;
  }
}
