import { ValueOf } from './value-set';

/** What a number counts, as the key of the text that follows it. Amounts of money find theirs under their currency code. */
export const ContextUnit = {
  EUR: 'component.common.devise',
  PERCENT: 'component.common.percent',
  PART: 'component.common.part',
  INTEGER: 'component.common.integer',
  DAY: 'component.common.day',
  FRF: 'component.common.old-french-currency',
} as const;
export type ContextUnit = ValueOf<typeof ContextUnit>;
