import type { Texts } from '@design-system/formatters/texts';

const ERRORS = 'component.forms.common.errors';
const TEXTS = 'component.redemption.simple-place';

// The sentences of the placement's inputs by error key, for `app-control-error`.

export const FLOOR_VALUE_ERRORS = { min: `${ERRORS}.positive`, decimalValidator: `${ERRORS}.two-decimal` };

export const amountErrors = (texts: Texts, maximum: number) => ({
  min: `${ERRORS}.positive`,
  max: texts.get(`${TEXTS}.amount-gt-savings`, { amount: texts.euros(maximum) }),
  decimalValidator: `${ERRORS}.two-decimal`,
});

/** The decimal rule names its error after the number of decimals that it allows. */
export const unitsErrors = (texts: Texts, maximum: string) => ({
  min: `${ERRORS}.positive`,
  max: texts.get(`${TEXTS}.units-gt-savings`, { units: maximum }),
  nbrDecimalValidator: `${ERRORS}.nbr-decimal`,
  decimalValidator: `${ERRORS}.nbr-decimal`,
  noDecimalValidator: `${ERRORS}.nbr-decimal`,
});
