/*
 * Turns a reply into cents for each line, or throws at the first rule it breaks. The days are
 * checked first, because the later steps divide by their total and value them. Each share then
 * becomes an entry in hundredths of its unit, and the entries must be distinct, use one unit,
 * reach the whole exactly and respect the family limits before the worth is shared out.
 */
import type { CetReplyOption, DaysReplyRequest } from '@core/models/time-savings';
import { malformed } from '../../../http/failure';
import { groupsOf, sumOf, type Cents } from '../amounts';
import { schemeOf } from '../offers';
import { shareOut } from '../portfolio';
import type { DaysLine } from './lines';
import { GATEWAYS, hundredths, worthOfDays, worthOfLimit, type DaysTerms } from './terms';

/**
 * These are also the field names read from a share, so they must match those of the request.
 */
const UNITS = ['rate', 'daysToInvest', 'amount'] as const;
type Unit = (typeof UNITS)[number];

/** One line of a reply, in hundredths of its unit. */
interface Entry {
  /**
   * A rate of 34 is 3400, 2.5 days are 250, and 10 euros are 1000, which are cents and compare
   * directly with a worth.
   */
  line: DaysLine;
  unit: Unit;
  size: number;
}

/** What a reply puts into each line. It is refused unless the terms allow all of it. */
export function checkReply(
  terms: DaysTerms,
  lines: readonly DaysLine[],
  reply: DaysReplyRequest,
): { line: DaysLine; cents: Cents }[] {
  checkDays(terms, reply);
  const entries = reply.products.flatMap(({ id, investmentOptions }) => {
    if (!investmentOptions.length) throw malformed(`plan "${id}" has no option`);
    return investmentOptions.map((share) => entryOf(lines, id, share));
  });
  // Comparing objects is enough, since all entries take their line from the same array.
  if (new Set(entries.map(({ line }) => line)).size < entries.length)
    throw malformed('an option comes twice');

  const unit = unitOf(terms, entries);
  const worth = worthOfDays(terms, reply.daysTypes);
  // The whole can't be zero once the sum below matches: every size is positive, so shares in
  // amounts are refused when the days are worth nothing.
  const whole = { rate: 10_000, daysToInvest: hundredths(reply.totalDaysToInvest), amount: worth }[unit];
  if (sumOf(entries, ({ size }) => size) !== whole) throw malformed('the shares do not add up to the total');

  // A family without a limit takes any number of days. With 0 days remaining every share is
  // refused.
  for (const [family, some] of groupsOf(entries, ({ line }) => line.plan.family)) {
    const days = terms.limits?.[family]?.remaining;
    if (days !== undefined && !fits(terms, reply, some, days))
      throw malformed(`family ${family} takes ${days} more days at most`);
  }
  // Sizes become percentages of the whole: 250 out of 1000 hundredths of a day is 25 percent of
  // the worth.
  const amounts = shareOut(
    worth,
    entries.map(({ size }) => (100 * size) / whole),
  );
  return entries.map(({ line }, index) => ({ line, cents: amounts[index] ?? 0 }));
}

function checkDays(terms: DaysTerms, { daysTypes, totalDaysToInvest }: DaysReplyRequest): void {
  for (const [id, same] of groupsOf(daysTypes, (one) => one.id)) {
    const known = terms.dayTypes.find((one) => one.id === id);
    const [{ quantity }] = same;
    if (!known || same.length > 1) throw malformed(`day type "${id}" is unknown or comes twice`);
    // A day type without a quantity in the terms has no upper bound.
    if (quantity <= 0 || quantity > (known.quantity ?? Infinity))
      throw malformed(`${quantity} days of type "${id}" are not available`);
  }
  const sum = sumOf(daysTypes, ({ quantity }) => hundredths(quantity));
  if (!sum || sum / 100 !== totalDaysToInvest) throw malformed('the days do not add up to the total');
}

function entryOf(lines: readonly DaysLine[], planId: string, share: CetReplyOption): Entry {
  const line = lines.find(({ id, plan }) => id === share.id && plan.id === planId);
  if (!line) throw malformed(`plan "${planId}" takes no days into "${share.id}"`);
  // A plan with no subscribed scheme still offers its first one, and a share for it is refused
  // here.
  if (schemeOf(line)?.subscribed === false) throw malformed(`scheme "${share.id}" is not subscribed`);
  const [unit, ...others] = UNITS.filter((one) => share[one] !== undefined);
  if (!unit || others.length) throw malformed(`"${share.id}" needs exactly one unit`);
  const value = share.rate ?? share.daysToInvest ?? share.amount?.value ?? 0;
  // Rates must be whole percentages; days and amounts may have two decimals at most, so that no
  // rounding hides in the size.
  const isExact = unit === 'rate' ? Number.isInteger(value) : hundredths(value) / 100 === value;
  if (value <= 0 || !isExact) throw malformed(`${value} is no share for "${share.id}"`);
  return { line, unit, size: hundredths(value) };
}

/**
 * An empty reply has no unit and is refused here. Rates suit every gateway, days and amounts just
 * those that tell them.
 */
function unitOf({ gateway }: DaysTerms, entries: readonly Entry[]): Unit {
  const [unit, ...others] = new Set(entries.map((entry) => entry.unit));
  if (!unit || others.length) throw malformed('the shares need one unit throughout');
  const { tellsDays, tellsValue } = GATEWAYS[gateway];
  if (!{ rate: true, daysToInvest: tellsDays, amount: tellsValue }[unit])
    throw malformed(`this interrogation takes no "${unit}"`);
  return unit;
}

/** Whole percentages rarely hit a number of days, so they may pass it by less than one point. */
function fits(
  terms: DaysTerms,
  reply: DaysReplyRequest,
  entries: [Entry, ...Entry[]],
  days: number,
): boolean {
  const placed = sumOf(entries, ({ size }) => size);
  const [{ unit }] = entries;
  // With 3 days in total and 1 remaining, the exact rate would be 33.33. A rate of 34 passes, as
  // 3300 × 300 = 990,000 is below 10,000 × 100 = 1,000,000; 35 gives 1,020,000 and is refused.
  if (unit === 'rate')
    return (placed - 100) * hundredths(reply.totalDaysToInvest) < 10_000 * hundredths(days);
  return placed <= (unit === 'amount' ? worthOfLimit(terms, days) : hundredths(days));
}
