/*
 * Turns what a request asks for into lines, one for each option it draws on, and turns lines into
 * money and into the shape that the app shows. Named options are first paired with what is asked
 * of them, then checked and valued one by one. The list can then be cut to a sum, and the cut
 * lines serve both for the payout and for the description. Amounts are in cents and units are
 * scaled integers until they are described.
 */
import type {
  RedemptionDemand,
  RedemptionDemandOption,
  RedemptionDemandProduct,
  RedemptionDemandRequest,
} from '@core/models/redemption';
import type { RedemptionUnitType } from '@core/models/redemption-values';
import { malformed } from '../../../http/failure';
import type { Day } from '../../day';
import { cents, euros, groupsOf, parts, sumOf, type Cents, type Units } from '../amounts';
import { leviesOn, totalOf } from '../answers/savings';
import { priceOf, worthOf } from '../funds';
import { isAtKeeper, lastValueOf, unitsOf, unitTypesOf, worthOfOption, type Option } from './options';
import { UNIT_DECIMALS } from './redeemable';

/** What a demand takes out of one option. */
export interface Line {
  option: Option;
  unitType: RedemptionUnitType;
  amount: Cents;
  /**
   * Scaled by 10 to the power of UNIT_DECIMALS, and absent once a line has been cut to an amount.
   */
  units?: Units;
  floorValue?: number;
}

type Asked = RedemptionDemandProduct['compartments'][number]['investmentOptions'][number];

/**
 * Takes an option with all it holds, blocked money included; only a fund has units to give.
 */
const whole = (option: Option): Line => ({
  option,
  unitType: 'TOTAL',
  amount: worthOfOption(option),
  ...(option.fund && { units: unitsOf(option) }),
});

/** The options that a detailed demand or its simulation names. */
export function namedOptions(
  products: RedemptionDemandRequest['products'],
  offered: readonly Option[],
): (readonly [Option, Asked])[] {
  // Each option found is deleted from this map, so a second mention of the same id fails like an
  // unknown one.
  const byId = new Map(offered.map((option) => [option.id, option]));
  return (products ?? [])
    .flatMap(({ compartments }) => compartments.flatMap(({ investmentOptions }) => investmentOptions))
    .map((asked) => {
      const option = byId.get(asked.id);
      if (!option) throw malformed(`nothing can be taken out of "${asked.id}", or it is named twice`);
      // Options of other managers are listed among those offered, so they have to be refused here
      // by name.
      if (!isAtKeeper(option)) throw malformed(`"${asked.id}" is kept by an insurer`);
      if (asked.floorValue !== undefined && !option.fund)
        throw malformed(`"${asked.id}" takes no floor value`);
      byId.delete(asked.id);
      return [option, asked];
    });
}

export function askedLine(option: Option, asked: Asked, day: Day): Line {
  const { id, allocationUnitType: unitType, floorValue } = asked;
  // A total needs neither value nor unit check, but it keeps its floor value, which can still
  // delay the payment.
  if (unitType === 'TOTAL') return { ...whole(option), floorValue };
  const value = unitType === 'UNIT' ? asked.units : asked.amount?.value;
  // Zero passes: the line is then empty and linesUpTo drops it.
  if (!unitType || typeof value !== 'number' || value < 0)
    throw malformed(`"${id}" lacks its amount or units`);
  if (!unitTypesOf(option).includes(unitType)) throw malformed(`"${id}" cannot be asked by ${unitType}`);
  if (unitType === 'UNIT' && option.fund) {
    // With 5 decimals, 1.5 units become 150000, the scale in which the units held are counted.
    const units = Math.round(value * 10 ** UNIT_DECIMALS);
    if (units > unitsOf(option)) throw malformed(`"${id}" has fewer units`);
    // Capped so that the line never takes more than the option is worth, whatever the price of the
    // day gives.
    const amount = Math.min(worthOf(units, priceOf(option.fund, day)), worthOfOption(option));
    return { option, unitType, amount, units, floorValue };
  }
  if (cents(value) > worthOfOption(option)) throw malformed(`"${id}" holds less`);
  return { option, unitType, amount: cents(value), floorValue };
}

export const wholeLines = (options: readonly Option[]): Line[] => options.map(whole);

/** The first lines that make up a sum, without the empty ones; the last one is cut to fit. */
export function linesUpTo(lines: readonly Line[], sum: Cents): Line[] {
  // With lines of 100 and 50 and a sum of 120, the first stays as it is and the second becomes an
  // AMOUNT of 20 without units. A sum above the total leaves every line whole.
  let left = sum;
  return lines.flatMap((line): Line[] => {
    const amount = Math.min(left, line.amount);
    left -= amount;
    if (amount === 0) return [];
    return [amount === line.amount ? line : { ...line, unitType: 'AMOUNT', amount, units: undefined }];
  });
}

/** The gains in what a line takes: the oldest payments leave first. */
const gainsIn = ({ option, amount }: Line) => {
  let left = amount;
  // Copied first, because sort works in place and would reorder the holdings of the option.
  const oldestFirst = [...option.held].sort((a, b) => a.lot.day.localeCompare(b.lot.day));
  return oldestFirst.map(({ lot, cents: worth, gain }) => {
    const taken = Math.min(left, worth);
    left -= taken;
    // A holding gives its gain in proportion: 4000 taken out of 10000 with a gain of 2000 counts
    // for 800. A worth of zero gives zero instead of a division by zero.
    return { lot, gain: worth && Math.round((gain * taken) / worth) };
  });
};

/** What a demand takes out, and what will be withheld from it. */
export interface Payout {
  gross: Cents;
  levies: Cents;
}

/**
 * Blocked money counts in the gross sum, but a blocked account has no holdings, so it adds no gain
 * to the levies.
 */
export const payoutOf = (lines: readonly Line[], isTaxExempt?: boolean): Payout => ({
  gross: sumOf(lines, ({ amount }) => amount),
  levies: totalOf(leviesOn(lines.flatMap(gainsIn), isTaxExempt)),
});

const describeLine = (
  { option, unitType, amount, units, floorValue }: Line,
  day: Day,
): RedemptionDemandOption => ({
  id: option.id,
  type: option.type,
  label: option.label,
  fundId: option.fund?.id,
  allocationUnitType: unitType,
  // What units bring is only known once they are sold.
  amount: unitType === 'UNIT' ? undefined : euros(amount),
  units: units && parts(units),
  unitValue: option.fund && lastValueOf(option.fund, day),
  floorValue,
  decimalPlaces: UNIT_DECIMALS,
});

export const describeLines = (lines: readonly Line[], day: Day): RedemptionDemand['products'] =>
  groupsOf(lines, ({ option }) => option.plan).map(([plan, ofPlan]) => ({
    id: plan.id,
    code: plan.code,
    displayableCode: plan.shownCode,
    displayableLabel: plan.label,
    compartments: groupsOf(ofPlan, ({ option }) => option.compartment).map(([type, some]) => ({
      type,
      investmentOptions: some.map((line) => describeLine(line, day)),
    })),
  }));
