/*
 * Prints the yearly savings statement. `statementOf` reads the portfolio as it stood on a day,
 * turns plans and their options into label and value lines, and hands them to `pdf`. Amounts
 * arrive in euros and are handled as whole cents until `inEuros` prints them.
 */
import type { Say } from '../world/cms';
import type { Day } from '../world/day';
import type { StoredFile } from '../world/files';
import { sumOf, type Cents } from '../world/savings/amounts';
import type { Portfolio } from '../world/savings/portfolio';
import { archiveOf } from '../world/savings/answers/past';
import { pdf, type Line } from './pdf';

export const inEuros = (cents: Cents): string =>
  (cents / 100).toLocaleString('fr-FR', { style: 'currency', currency: 'EUR' });

/**
 * Noon UTC keeps the calendar day the same in time zones up to almost twelve hours either side.
 */
export const inLetters = (day: Day, say: Say): string =>
  new Date(`${day}T12:00:00Z`).toLocaleDateString(say('fr-FR', 'en-GB'), { dateStyle: 'long' });

/** What an employee held on a day, to be printed. */
export const statementOf = (portfolio: Portfolio, day: Day, holder: string, say: Say): StoredFile => {
  const { items } = archiveOf(portfolio, day);
  // Rounding is needed because 0.29 * 100 gives 28.999999999999996. A missing amount counts as
  // zero.
  const valueOf = (amount?: { value?: number | null }): Cents => Math.round((amount?.value ?? 0) * 100);
  const lines = items.flatMap((plan): Line[] => [
    '',
    [
      [plan.displayableProductCode, plan.displayableProductLabel].filter(Boolean).join(' – '),
      inEuros(valueOf(plan.amount)),
    ],
    ...(plan.investmentOptions ?? []).map((option): Line => [
      `    ${option.label}`,
      inEuros(valueOf(option.amount)),
    ]),
  ]);
  // The total adds the plans only; adding their options as well would count the same money twice.
  return pdf(
    say(`Relevé au ${day}.pdf`, `Statement of ${day}.pdf`),
    say('Relevé de votre épargne', 'Statement of your savings'),
    [
      holder,
      say(`Valeur au ${inLetters(day, say)}`, `Value on ${inLetters(day, say)}`),
      ...lines,
      '',
      [say('Total', 'Total'), inEuros(sumOf(items, (plan) => valueOf(plan.amount)))],
    ],
  );
};
