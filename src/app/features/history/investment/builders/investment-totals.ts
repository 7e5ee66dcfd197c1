/*
 * Adds up the lines of an investment into totals, separately for the employee's part and the
 * employer's. Both go through the same field sums, and only the employer's total has a gross
 * amount.
 */
import { AmountHelper } from '@core/helpers/amount-helper';
import type { InvestmentDemandLine } from '@core/models/operation-records';
import { deduction } from '../../builders/figures';
import type { InvestmentTotal, InvestmentTotalFigures } from '../models/investment-detail';

/** The employee's part of a line, or the employer's. */
type InvestedPart = NonNullable<InvestmentDemandLine['additionalInvestment']>;

/**
 * A sum of 0 becomes undefined, so a total treats nothing invested and nothing known alike.
 */
const getTotalForField = (
  parts: readonly InvestedPart[],
  field: keyof InvestmentTotalFigures,
): number | undefined => AmountHelper.sum(parts.map((part) => part[field]?.value)) || undefined;

const totalsOf = (parts: readonly InvestedPart[]): InvestmentTotalFigures => ({
  net: getTotalForField(parts, 'net'),
  fees: deduction(getTotalForField(parts, 'fees')),
  socialContributions: deduction(getTotalForField(parts, 'socialContributions')),
  netInvested: getTotalForField(parts, 'netInvested'),
});

function buildAdditionnalInvestmentTotal(
  lines: readonly InvestmentDemandLine[],
): InvestmentTotalFigures | undefined {
  // Lines without an employer's part drop out here. If none has one, the whole total is undefined
  // rather than a set of empty figures.
  const parts = lines.flatMap(({ additionalInvestment }) => additionalInvestment ?? []);
  return parts.length ? { gross: getTotalForField(parts, 'gross'), ...totalsOf(parts) } : undefined;
}

/** A single line is its own total. */
export function buildInvestmentTotal(lines: readonly InvestmentDemandLine[]): InvestmentTotal | undefined {
  if (lines.length < 2) return undefined;
  return {
    fundCount: lines.length,
    investment: totalsOf(lines),
    additionalInvestment: buildAdditionnalInvestmentTotal(lines),
  };
}
