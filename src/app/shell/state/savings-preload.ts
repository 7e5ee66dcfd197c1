import { inject, Injector, Provider } from '@angular/core';
import { SAVINGS_PRELOAD, type SavingsPreload } from '@core/auth/savings-preload';
import { from, map, switchMap } from 'rxjs';

/** A lazy import keeps the savings feature out of the first bundle. */
export const provideSavingsPreload = (): Provider => ({
  provide: SAVINGS_PRELOAD,
  useFactory: (): SavingsPreload => {
    const injector = inject(Injector);
    const facade = () =>
      from(import('../behind-sign-in')).pipe(map(({ SavingFacade }) => injector.get(SavingFacade)));
    return {
      load: () => facade().pipe(switchMap((savings) => savings.getSaving(true))),
      askForTotal: () =>
        // Home tells when the app's files can't be loaded.
        facade().subscribe({ next: (savings) => savings.askForProducts(), error: () => undefined }),
    };
  },
});
