import { inject, Injector, Provider } from '@angular/core';
import { SAVINGS_PRELOAD } from '@core/auth/savings-preload';
import { from, switchMap } from 'rxjs';

/** A lazy import keeps the savings feature out of the first bundle. */
export const provideSavingsPreload = (): Provider => ({
  provide: SAVINGS_PRELOAD,
  useFactory: () => {
    const injector = inject(Injector);
    return () =>
      from(import('../behind-sign-in')).pipe(
        switchMap(({ SavingFacade }) => injector.get(SavingFacade).getSaving(true)),
      );
  },
});
