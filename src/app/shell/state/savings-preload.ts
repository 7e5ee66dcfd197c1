import { inject, Injector, Provider } from '@angular/core';
import { SAVINGS_PRELOAD } from '@core/auth/savings-preload';
import { from, switchMap } from 'rxjs';

/** The savings come with their own code, which the sign-in page must not wait for. */
export const provideSavingsPreload = (): Provider => ({
  provide: SAVINGS_PRELOAD,
  useFactory: () => {
    const injector = inject(Injector);
    return () =>
      from(import('@features/savings/public')).pipe(
        switchMap(({ SavingFacade }) => injector.get(SavingFacade).getSaving(true)),
      );
  },
});
