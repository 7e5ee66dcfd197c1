/*
 * Fetches the default investments of the allocation being answered, turns them into display data
 * and stores that as `noResponseData`. With no allocation open, it sends nothing and gives null.
 */
import { inject, Injectable } from '@angular/core';
import { catchError, map, Observable, of, tap } from 'rxjs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { UserProvider } from '@core/context/user-provider';
import { NoResponseFactory } from '../builders/no-response-factory';
import type { NoResponseData } from '../models/no-response-data';
import { BoPathStore } from './bo-path-store';

@Injectable({ providedIn: 'root' })
export class BoNoResponseLoader {
  private readonly store = inject(BoPathStore);
  private readonly service = inject(ProfitSharingService);
  private readonly user = inject(UserProvider);
  private readonly factory = inject(NoResponseFactory);

  /** A failure stores null: the pages then leave the text out. */
  loadNoResponseData(): Observable<NoResponseData | null> {
    // The error is caught before the factory runs, so a failure takes the same way as an answer:
    // the factory gets null, and its result is stored over the earlier one.
    return this.store.requestForBo<NoResponseData | null>(({ profitSharingId }, write) =>
      this.service.getProfitSharingDefaultInvestments(this.user.requireEmployeeId(), profitSharingId).pipe(
        catchError(() => of(null)),
        map((defaults) => this.factory.buildNoResponseData(defaults)),
        tap((noResponseData) => write({ noResponseData })),
      ),
    );
  }
}
