/*
 * Writes one contribution bracket as an HTML sentence in the current language. The bracket's
 * bounds choose the wording of the range, and its fixed amount or rate gives what is earned. Since
 * the result is markup, parameters pass through the local text helper, which escapes them before
 * translation.
 */
import type { TranslateService } from '@ngx-translate/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { formatNumber, formatPlainNumber, joinUnit } from '@core/helpers/format-number';
import { ContextUnit } from '@core/models/context-unit';
import type { ContributionBracket, EmployerContributionModality } from '../models/rules';

const { PERCENT } = ContextUnit;
const KEY = 'component.employer-contribution.rules.modality.funds.bracket';

/** One bracket as HTML: the payments that it covers, then what they earn. */
export function getBracketRuleString(
  { start, end, currency, rate, fixedAmount }: ContributionBracket,
  { method, cumulated }: Pick<EmployerContributionModality, 'method' | 'cumulated'>,
  translate: TranslateService,
): string {
  const text = (name: string, params: Record<string, string> = {}): string =>
    String(translate.instant(`${KEY}.${name}`, escapeHtml(params)));
  const language = translate.getCurrentLang() ?? '';
  // Two decimals, so 1234.567 reads 1,234.57 in English.
  const amountText = (value: number): string => formatNumber(value, language, '1.2-2');

  const from = amountText(start);
  // The opening words need all three conditions: a bounded or cumulated bracket starts straight
  // with its range.
  const lead = method === 'FOUND' && !cumulated && end === undefined ? text('i-place') : '';
  const range =
    end === undefined
      ? text('values-no-end', { from, currency })
      : text('values', { from, to: amountText(end), currency });
  // A fixed amount wins over the rate, even when both are set.
  const contribution =
    fixedAmount === undefined
      ? joinUnit(formatPlainNumber(rate, language), PERCENT, String(translate.instant(PERCENT)), language)
      : `${amountText(fixedAmount)}\u00a0${currency}`;
  return `<strong>${lead}${range}</strong>${text('contribution', { contribution })}`;
}
