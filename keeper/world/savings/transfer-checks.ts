/*
 * Checks the form of a demand's lines before any amount is computed: their number, one figure
 * each, an allowed unit, the decimals, and one unit for all.
 */
import type { AllocationUnit, TransferShare } from '@core/models/transfer';
import { malformed } from '../../http/failure';

const MOST_LINES = 7;
const DECIMALS = { AMOUNT: 2, PERCENTAGE: 0, UNIT: 4 };

/**
 * Only undefined means absent, or null inside an amount. A zero is kept as a figure and refused
 * later as not positive.
 */
const figuresOf = ({ amount, rate, unit }: TransferShare) =>
  (
    [
      ['AMOUNT', amount?.value ?? undefined],
      ['PERCENTAGE', rate],
      ['UNIT', unit],
    ] as const
  ).flatMap(([type, value]) => (value === undefined ? [] : [{ type, value }]));

/** Refuses the lines of a transfer or a reblocking that no form would have let through. */
export function checkShares(shares: readonly TransferShare[], allowed: readonly AllocationUnit[]): void {
  if (!shares.length || shares.length > MOST_LINES) throw malformed(`a demand has 1 to ${MOST_LINES} lines`);
  const types = new Set<string>();
  for (const share of shares) {
    const [figure, another] = figuresOf(share);
    if (!figure || another) throw malformed(`"${share.id}" needs exactly one of amount, rate and unit`);
    const { type, value } = figure;
    const unit = allowed.find((one) => one.type === type);
    if (!unit) throw malformed(`this option cannot be moved by ${type}`);
    const decimals = unit.decimalPlaces ?? DECIMALS[type];
    // Rounding must change nothing: 12.5 passes as an AMOUNT but fails as a PERCENTAGE, where it
    // would become a whole number. NaN fails too, being unequal to itself.
    if (value <= 0 || Number(value.toFixed(decimals)) !== value)
      throw malformed(`${value} is not a positive ${type} with at most ${decimals} decimals`);
    types.add(type);
  }
  if (types.size > 1) throw malformed('all lines of a demand are in one unit');
}
