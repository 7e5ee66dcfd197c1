import { ValueOf } from '../models/value-set';

/** A slice's key in the NgRx store, and the prefix of its action types. */
export const StoreFeatureKey = {
  ADVICE: '[Advice]',
  APPOINTMENT_SCHEDULING: '[Appointment scheduling]',
  CONTRIBUTION: '[Contribution]',
  DOCUMENTS: '[Transaction documents]',
  SHAREHOLDING: '[Shareholding]',
  TRANSFERABLE_PRODUCTS: '[Transferable products]',
  BLOCKING_MESSAGES: '[Blocking messages]',
} as const;
export type StoreFeatureKey = ValueOf<typeof StoreFeatureKey>;

export const buildActionType = <S extends string, E extends string>(source: S, event: E): `${S} ${E}` =>
  `${source} ${event}`;
