/*
 * Registers the two NgRx feature slices of the transfers, reblocking and transferable products, as
 * environment providers.
 */
import { makeEnvironmentProviders } from '@angular/core';
import { provideState } from '@ngrx/store';
import { reblockingFeature } from './reblocking-slice';
import { transferableProductsFeature } from './transferable-products-slice';

export const provideTransfersState = () =>
  makeEnvironmentProviders([provideState(reblockingFeature), provideState(transferableProductsFeature)]);
