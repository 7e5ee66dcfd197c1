import { Decimal } from 'decimal.js';

/** Exactly: 0.07 gives 7. */
export const toPercent = (rate: number): number => Decimal.mul(rate, 100).toNumber();
