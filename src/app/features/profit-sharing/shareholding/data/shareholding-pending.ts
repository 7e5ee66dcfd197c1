import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ApiProvider } from '@core/api/api-provider';

/** Whether the request of a `ShareholdingPendingKey` is under way; without a key, that of the operation itself. */
export const injectPending = (key?: string): Signal<boolean> =>
  toSignal(inject(ApiProvider).isPending(key), { requireSync: true });
