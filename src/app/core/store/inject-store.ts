import {
  createEnvironmentInjector,
  EnvironmentInjector,
  EnvironmentProviders,
  inject,
  InjectionToken,
} from '@angular/core';
import { FunctionalEffect, provideEffects } from '@ngrx/effects';
import { FeatureSlice, provideState, Store } from '@ngrx/store';

/** Registers each slice or group of effects once per run, in the root injector, whichever page asks first. */
const REGISTER = new InjectionToken('Slice registration', {
  factory: () => {
    const root = inject(EnvironmentInjector);
    const registered = new Set<object>();
    return (key: object, providers: EnvironmentProviders): void => {
      if (registered.has(key)) return;
      registered.add(key);
      createEnvironmentInjector([providers], root);
    };
  },
});

/**
 * The NgRx store, with this slice and its effects running. A facade gets its store this way, so that no action
 * is dispatched before they listen. The effects cannot inject that same facade.
 */
export function injectStore<S>(
  slice: FeatureSlice<S>,
  ...effects: Record<string, FunctionalEffect>[]
): Store {
  const register = inject(REGISTER);
  register(slice, provideState(slice));
  for (const group of effects) register(group, provideEffects(group));
  return inject<Store>(Store);
}
