/*
 * Turns the card and withdrawal bounds of an investment into translated lines. It first works out
 * which means of payment apply, drops the bounds of the others, then passes each remaining bound
 * to a helper that returns one line or an empty array. Those arrays are spread into one list,
 * minimums before the maximum.
 */
import type { InvestmentAdditionalInformation } from '@core/models/payment';
import type { InvestmentCode } from '@core/models/payment-values';
import type { Texts } from '@design-system/formatters/texts';

const INFOS = 'component.investment.product-choice.infos';

/** One line for each bound of the method; given an amount, only for the bounds that it breaks. */
export function amountInfoLines(
  texts: Texts,
  methodType: InvestmentCode,
  amount: number | undefined,
  information: InvestmentAdditionalInformation,
): string[] {
  // Zero or less gives no lines, whereas an undefined amount goes on and lists the bounds.
  if (amount !== undefined && amount <= 0) return [];
  const { methods } = information;
  const byCard =
    methodType === 'ONE_TIME' &&
    methods?.some(({ type, mean }) => type === 'ONE_TIME' && mean === 'BANK_CARD');
  const byWithdrawal = methods?.some(({ mean }) => mean === 'BANK_WITHDRAWAL');
  const cardMinimum = byCard ? information.cardMinimumInvestment : undefined;
  const cardMaximum = byCard ? information.cardMaximumInvestment : undefined;
  const withdrawalMinimum = byWithdrawal ? information.withdrawalMinimumInvestment : undefined;

  // A bound of 0 or undefined gives no line, and an amount equal to the bound passes.
  const atLeast = (key: string, bound: number | undefined) =>
    bound && (amount === undefined || amount < bound)
      ? [texts.get(key, { minInvestment: texts.euros(bound) })]
      : [];
  const atMost = (key: string, bound: number | undefined) =>
    bound && (amount === undefined || amount > bound)
      ? [texts.get(key, { maxInvestment: texts.euros(bound) })]
      : [];

  // Equal minimums share one general line. With a card minimum of 15 and a withdrawal minimum of
  // 50, an amount of 20 gives just the withdrawal line.
  const minimums =
    cardMinimum === withdrawalMinimum
      ? atLeast(`${INFOS}.investment-must-be-gt-min`, cardMinimum)
      : [
          ...atLeast(`${INFOS}.withdrawal.investment-must-be-gt-min`, withdrawalMinimum),
          ...atLeast(`${INFOS}.card.investment-must-be-gt-min`, cardMinimum),
        ];
  return [...minimums, ...atMost(`${INFOS}.card.investment-must-be-lt-max`, cardMaximum)];
}
