import type { Amount } from '@core/models/common';
import { malformed } from './failure';
import { number, oneOf, optional, record, text, type Shape } from './shape';

/** An `Amount` whose `value` is required. */
export const money: Shape<Amount> = record<Amount>({ value: number, currencyCode: optional(oneOf('EUR')) });

/** Ids that arrive as numbers or as strings. */
export const id: Shape<string> = (value, path) =>
  text(typeof value === 'number' ? String(value) : value, path);

export const positive: Shape<Amount> = (value, path) => {
  const amount = money(value, path);
  if ((amount.value ?? 0) <= 0) throw malformed(`"${path}" must be more than nothing`);
  return amount;
};
