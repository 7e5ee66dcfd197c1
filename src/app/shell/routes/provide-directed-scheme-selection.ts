import { inject, Injector, Provider } from '@angular/core';
import { defer, switchMap } from 'rxjs';
import {
  DIRECTED_SCHEME_SELECTION,
  DirectedSchemeSelection,
} from '@widgets/placement/directed-scheme-selection';

/** Connects the product list to the directed schemes, whose code loads with the first list that is shown. */
export const provideDirectedSchemeSelection = (): Provider => ({
  provide: DIRECTED_SCHEME_SELECTION,
  useFactory: (): DirectedSchemeSelection => {
    const injector = inject(Injector);
    const facade$ = defer(async () => {
      const { DirectedSchemeFacade } =
        await import('@features/funds/directed-schemes/data/directed-scheme-facade');
      return injector.get(DirectedSchemeFacade);
    });
    return {
      selectedRetirementDate$: facade$.pipe(switchMap((facade) => facade.savedRetirementDate$)),
      selectProduct: (product) => void facade$.subscribe((facade) => facade.selectProduct(product)),
    };
  },
});
