import { ValueOf } from './value-set';

/** A number's unit, as a translation key. Money amounts use their currency code. */
export const ContextUnit = {
  EUR: 'component.common.devise',
  PERCENT: 'component.common.percent',
  PART: 'component.common.part',
  INTEGER: 'component.common.integer',
  DAY: 'component.common.day',
  FRF: 'component.common.old-french-currency',
} as const;
export type ContextUnit = ValueOf<typeof ContextUnit>;
