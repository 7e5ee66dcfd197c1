import { ValueOf } from '../models/value-set';

/** Where a feature's slice stands in the app-wide store, and the source that its action types begin with. */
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
