/*
 * Decides whether a reply to a bonus keeps to the terms of the grant, and turns it into lines with
 * their worth in cents. The request is first read into one unit, whole numbers of cents or of
 * hundredths of a percent, so that sums can be compared exactly. The split, the plan rules and the
 * share terms are then checked on that reading, followed by charities and advice. The first broken
 * rule throws a Failure with status 400, so lines are returned only when every check has passed.
 */
import type {
  ProfitSharingAllocationRule,
  ProfitSharingReplyRequest,
  ProfitSharingShare,
} from '@core/models/profit-sharing';
import { Failure } from '../../../http/failure';
import { CHARITIES } from '../../guides';
import { cents, groupsOf, sumOf, type Cents } from '../amounts';
import { shareOut } from '../portfolio';
import type { Grant } from './grant';
import type { Destination } from './options';

/** One entry of a reply. */
export interface Line extends Destination {
  share: ProfitSharingShare;
  /** In the reply's unit: cents, or hundredths of a percent. */
  value: number;
  cents: Cents;
}

interface Reading {
  inPercent: boolean;
  /** The whole bonus and the part paid out, in the reply's unit. */
  whole: number;
  taken: number;
  given: Cents;
  lines: Line[];
}

const refuse = (code: string, reason: string): Failure => new Failure(400, code, reason);

/**
 * Turns a figure into a whole number of hundredths. The tolerance absorbs floating-point noise:
 * 0.29 * 100 falls just short of 29 and still counts as 29, while 12.345 is half a unit off and is
 * refused. A positive figure that rounds to 0, such as 0.004, is refused too.
 */
const hundredths = (value: number): number => {
  const count = Math.round(value * 100);
  if (count <= 0 || Math.abs(count - value * 100) > 1e-6)
    throw refuse('invalid_request', `${value} must be above 0, with two decimals at most`);
  return count;
};

const valueOf = ({ amount, rate, shares }: Omit<ProfitSharingShare, 'id'>, price?: Cents): number => {
  if ([amount, rate, shares].filter((figure) => figure !== undefined).length !== 1)
    throw refuse('invalid_request', 'an entry has one of "amount", "rate" and "shares"');
  if (rate !== undefined) return hundredths(rate);
  if (!price) {
    if (!amount) throw refuse('invalid_request', '"shares" is for funds that are bought by the piece');
    return hundredths(amount.value ?? 0);
  }
  // A fund with a fixed price accepts a rate, handled above, or a whole number of shares. An
  // amount in euros ends here as well, since "shares" is then undefined. Three shares at 2500
  // cents are worth 7500.
  if (!shares || shares < 0 || !Number.isInteger(shares))
    throw refuse('WHOLE_SHARES_REQUIRED', 'this fund is bought in whole shares');
  return shares * price;
};

const read = (grant: Grant, destinations: readonly Destination[], request: ProfitSharingReplyRequest) => {
  const { payment, products = [], charities = [] } = request;
  const entries = products.flatMap(({ id, investmentOptions }) =>
    investmentOptions.map((share) => {
      const destination = destinations.find((one) => one.id === share.id && one.plan.id === id);
      if (!destination) throw refuse('invalid_request', `"${share.id}" of "${id}" takes no bonus`);
      return { ...destination, share, value: valueOf(share, destination.shares?.price) };
    }),
  );
  if (new Set(entries.map(({ id }) => id)).size < entries.length)
    throw refuse('invalid_request', 'a fund is named twice');

  const figures = [...(payment ? [payment] : []), ...entries.map(({ share }) => share), ...charities];
  // Holds true for percent and false for euros, so two members mean a mixed reply. Gifts have no
  // rate and count as euros, which is why a reply in percent cannot contain one.
  const units = new Set(figures.map((figure) => 'rate' in figure && figure.rate !== undefined));
  if (units.size > 1) throw refuse('MIXED_UNITS', 'a reply is in euros or in percent, and gifts in euros');
  const inPercent = units.has(true);

  const taken = payment ? valueOf(payment) : 0;
  const values = entries.map(({ value }) => value);
  const percents = [taken, ...values].map((value) => value / 100);
  // The paid-out part takes part in the sharing, so that the percentages cover the whole bonus,
  // and is then dropped by slice(1). What remains lines up with the entries by index.
  const worths = inPercent ? shareOut(grant.cents, percents).slice(1) : values;
  return {
    inPercent,
    whole: inPercent ? 10_000 : grant.cents,
    taken,
    given: sumOf(charities, ({ amount }) => valueOf({ amount })),
    lines: entries.map((entry, index) => ({ ...entry, cents: worths[index] ?? 0 })),
  } satisfies Reading;
};

const checkSplit = (grant: Grant, { inPercent, whole, taken, given, lines }: Reading): void => {
  // Gifts are in cents, which is sound to add because a reply in percent has none. In percent, 40
  // paid out with 35.5 and 24.5 invested gives 4000 + 3550 + 2450 = 10000.
  const total = taken + given + sumOf(lines, ({ value }) => value);
  if (total !== whole) throw refuse('AMOUNT_NOT_PLACED', `${total / 100} of ${whole / 100} are placed`);

  // Taking everything needs no unit.
  if (taken < whole && grant.unit === (inPercent ? 'AMOUNT_ONLY' : 'PERCENTAGE_ONLY'))
    throw refuse('UNIT_NOT_ALLOWED', `the unit is ${grant.unit}`);
  // Gifts count as placed but not as taken: a reply with a gift can pass INVESTMENT_ONLY but fails
  // PAYMENT_ONLY.
  const isAllowed = {
    PAYMENT_ONLY: taken === whole,
    INVESTMENT_ONLY: taken === 0,
    PAYMENT_ONLY_OR_INVESTMENT_ONLY: taken === whole || taken === 0,
    PAYMENT_AND_INVESTMENT: true,
  }[grant.choice];
  if (!isAllowed) throw refuse('SPLIT_NOT_ALLOWED', `the splitting method is ${grant.choice}`);
  const { maximumPayment = grant.cents } = grant;
  // Multiplying crosswise compares the two parts in either unit without rounding. With a maximum
  // of 50000 out of 100000 cents, 50 % gives 5000 * 100000 = 50000 * 10000 and passes; 50.01 %
  // does not.
  if (taken * grant.cents > maximumPayment * whole)
    throw refuse('MAXIMUM_PAYMENT_EXCEEDED', `at most ${maximumPayment / 100} € may be paid out`);
};

/** Few bounds can be typed exactly: a value less than one entry step away meets them. */
const meets = (rule: ProfitSharingAllocationRule, reading: Reading, line?: Line): boolean => {
  if (!line) return rule.type !== 'MANDATORY';
  const { rate = 0 } = rule;
  const step = reading.inPercent ? 100 : 1;
  // The rate applies to what is not paid out, not to the whole bonus. With 20 % taken and a rate
  // of 25, the target is (10000 - 2000) * 25 / 100 = 2000; a MINIMUM then accepts 1950, which is
  // 50 short, but not 1900, which is a full step of 100 short.
  const excess = line.value - ((reading.whole - reading.taken) * rate) / 100;
  if (rule.type === 'MINIMUM') return excess > -step && line.cents >= cents(rule.minimumAmount ?? 0);
  return (rule.type === 'MAXIMUM' ? excess : Math.abs(excess)) < step;
};

/** The rules of a plan that the reply leaves alone do not apply. */
const checkPlans = (grant: Grant, destinations: readonly Destination[], reading: Reading): void => {
  const { lines } = reading;
  // Loops over the destinations and not the lines, since a mandatory one that the reply omits has
  // no line to find.
  for (const { id, plan } of destinations) {
    const rule = grant.rules?.[id];
    if (!rule || !lines.some((line) => line.plan === plan)) continue;
    const line = lines.find((one) => one.id === id);
    if (!meets(rule, reading, line))
      throw refuse('ALLOCATION_RULE_BROKEN', `"${id}" has the rule ${rule.type} ${rule.rate} %`);
  }
  const used = grant.exclusive?.filter((code) => lines.some(({ plan }) => plan.code === code)) ?? [];
  if (used.length > 1) throw refuse('EXCLUSIVE_PRODUCTS', `${used.join(' and ')} exclude each other`);
  const undecided = lines.find(({ offer, share }) => !offer && !share.interestDistribution);
  if (undecided) throw refuse('INTEREST_MODE_MISSING', `"${undecided.id}" needs an interest mode`);
};

const checkShares = (lines: readonly Line[]): void => {
  for (const [terms, bought] of groupsOf(lines, ({ shares }) => shares)) {
    // Ordinary funds and blocked accounts share the undefined key and have no share ceiling.
    if (!terms) continue;
    if (bought.some(({ share }) => !share.shareholdingTermsRead))
      throw refuse('TERMS_NOT_READ', 'the terms of the share offer were not accepted');
    const isTooMuch =
      sumOf(bought, (line) => line.cents) > terms.ceiling.left ||
      bought.some((line) => line.cents > (terms.fundCeilings[line.plan.id]?.left ?? Infinity));
    if (isTooMuch) throw refuse('SHARE_CEILING_EXCEEDED', 'more shares are bought than a ceiling leaves');
  }
};

/** The entries of a reply that keeps to all terms of the grant; any other is refused with its reason. */
export const checkReply = (
  grant: Grant,
  destinations: readonly Destination[],
  request: ProfitSharingReplyRequest,
  isSigned: (adviceId: string) => boolean,
): Line[] => {
  const reading = read(grant, destinations, request);
  checkSplit(grant, reading);
  checkPlans(grant, destinations, reading);
  checkShares(reading.lines);
  for (const { id } of request.charities ?? [])
    if (!CHARITIES.some(([known]) => known === id)) throw refuse('UNKNOWN_CHARITY', `no charity is ${id}`);
  for (const { adviceId } of reading.lines.map(({ share }) => share))
    if (adviceId && !isSigned(adviceId))
      throw refuse('ADVICE_NOT_SIGNED', `the advice "${adviceId}" is not signed`);
  return reading.lines;
};
