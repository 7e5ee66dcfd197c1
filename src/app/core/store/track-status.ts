import { HttpErrorResponse } from '@angular/common/http';
import { MonoTypeOperatorFunction, tap } from 'rxjs';
import type { LoadStatus } from '../models/load-status';

/** Reports how a load ended, for a store that keeps a `LoadStatus`. A failure passes on. */
export const trackStatus = <T>(
  keep: (status: LoadStatus, failure?: Error) => void,
): MonoTypeOperatorFunction<T> =>
  tap({
    next: () => keep('SUCCESS'),
    error: (failure: Error) => {
      const isExpired = failure instanceof HttpErrorResponse && failure.status === 401;
      keep(isExpired ? 'TOKEN_EXPIRED' : 'ERROR', failure);
    },
  });
