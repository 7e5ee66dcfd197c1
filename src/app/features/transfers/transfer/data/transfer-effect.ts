/*
 * Gives the transfer's effects a common set of tools and one way to be declared. `transferEffect`
 * collects the tools when the effect is created, inside an injection context, so a source may also
 * call `inject` itself before it returns its stream.
 */
import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import type { Observable } from 'rxjs';
import { Requests } from '@core/api/requests';
import { TransferService } from '@core/api/services/transfer-service';
import { UserProvider } from '@core/context/user-provider';
import { transferableProductsFeature } from './transferable-products-slice';

function injectTools() {
  const user = inject(UserProvider);
  return {
    actions: inject<Actions>(Actions),
    api: inject(TransferService),
    requests: inject(Requests),
    /** The slice as it is now. */
    state: inject<Store>(Store).selectSignal(
      transferableProductsFeature['select[Transferable products]State'],
    ),
    // A function, so the id is asked for at each request and not when the effect is created.
    employeeId: () => user.requireEmployeeId(),
  };
}

type TransferEffectTools = ReturnType<typeof injectTools>;

/** A functional effect with what all effects of the transfer use. */
export const transferEffect = (source: (tools: TransferEffectTools) => Observable<Action>) =>
  createEffect(() => source(injectTools()), { functional: true });
