import { inject, Injector, Provider } from '@angular/core';
import { SAVINGS_PRELOAD } from '@core/auth/savings-preload';
import { UserProvider } from '@core/context/user-provider';
import { from, switchMap } from 'rxjs';

/** The savings come with their own code, which the sign-in page must not wait for. */
export const provideSavingsPreload = (): Provider => ({
  provide: SAVINGS_PRELOAD,
  useFactory: () => {
    const injector = inject(Injector);
    return () =>
      from(import('@core/api/services/saving-service')).pipe(
        switchMap(({ SavingService }) =>
          injector.get(SavingService).getSaving(injector.get(UserProvider).requireEmployeeId(), true),
        ),
      );
  },
});
