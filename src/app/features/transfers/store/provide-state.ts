/*
 * Registers the NgRx state of the reblocking and transferable-products features as environment
 * providers, ready for an injector's provider list.
 */
import { makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { reblockingFeature } from './reblocking';
import { transferableProductsFeature } from './transferable-products';

export const provideTransfersState = () =>
  makeEnvironmentProviders([provideState(reblockingFeature), provideState(transferableProductsFeature)]);
