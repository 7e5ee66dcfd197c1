import { ValueOf, valueSet } from './value-set';

/** How far the loading of a data set has come; `TOKEN_EXPIRED` when it was refused with a 401. */
export const LoadStatus = valueSet(
  'SUCCESS',
  'ERROR',
  'NOT_LOADED',
  'NOT_UPDATED',
  'LOADING',
  'TOKEN_EXPIRED',
);
export type LoadStatus = ValueOf<typeof LoadStatus>;
