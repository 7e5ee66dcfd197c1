import { Decimal } from 'decimal.js';
import { AmountHelper } from '@core/helpers/amount-helper';
import { ContextUnit } from '@core/models/context-unit';
import type {
  CetFamilyDaysLimit,
  CetInterrogationOptions,
  CetInterrogationProduct,
  CetInvestableDaysType,
  CetProductFamily,
  CetTransferableAmount,
} from '../models/cet';

export interface RoundedEntry {
  result: number;
  difference: number;
  index: number;
}

const DIGITS: Readonly<Partial<Record<ContextUnit, string>>> = {
  [ContextUnit.DAY]: '1.1',
  [ContextUnit.PERCENT]: '1.',
};

const round = (value: Decimal.Value, places = 2): number =>
  new Decimal(value).toDecimalPlaces(places, Decimal.ROUND_HALF_UP).toNumber();

const percentOf = (part: number, total: number): Decimal => new Decimal(part).times(100).div(total);

/** The last part takes what rounding leaves over, as when the whole is booked. */
const addUpTo = (whole: number, parts: readonly number[]): number[] =>
  parts.map((part, index) =>
    index < parts.length - 1 ? part : Decimal.sub(whole, AmountHelper.sum(parts.slice(0, index))).toNumber(),
  );

const worthOf = (days: CetInvestableDaysType): Decimal =>
  Decimal.mul(days.quantityToTransfer, days.valorizationValue ?? 0);

/** The arithmetic of a day transfer, in exact decimals. */
export class CetHelper {
  static getTotalAmountProduct(product?: CetInterrogationProduct): number {
    return AmountHelper.sum(product?.options.map(({ value }) => value) ?? []);
  }

  static getTotalAmountFamily(family?: CetProductFamily): number {
    return AmountHelper.sum(family?.products.map((one) => CetHelper.getTotalAmountProduct(one)) ?? []);
  }

  static getTotalEntered({ productFamilies }: CetInterrogationOptions): number {
    return AmountHelper.sum(productFamilies.map((one) => CetHelper.getTotalAmountFamily(one)));
  }

  static getTransferableAmount(
    isValued: boolean | undefined,
    daysTypes: readonly CetInvestableDaysType[] | undefined,
    onlyPercentAllowed?: boolean,
  ): CetTransferableAmount {
    const days = daysTypes && round(AmountHelper.sum(daysTypes.map((one) => one.quantityToTransfer)));
    const first = daysTypes?.[0];
    if (!isValued || !first) return { days, unit: ContextUnit.DAY, amount: days, onlyPercentAllowed };

    const valorization = round(Decimal.sum(...daysTypes.map(worthOf)));
    const unit = AmountHelper.getAmountCurrency({ currencyCode: first.valorizationCurrencyCode });
    return { days, unit, amount: valorization, valorization, net: first.type === 'NET', onlyPercentAllowed };
  }

  /** The days of each type as a percentage of all days, or else as their value. */
  static getDaysTypeAmounts(
    daysTypes: readonly CetInvestableDaysType[],
    total: CetTransferableAmount | undefined,
    unit: ContextUnit,
  ): number[] {
    const isPercent = unit === ContextUnit.PERCENT;
    const amounts = daysTypes.map((one) =>
      round(isPercent ? percentOf(one.quantityToTransfer, total?.days || 1) : worthOf(one)),
    );
    return addUpTo(CetHelper.getTransferableAmountValue(total, unit), amounts);
  }

  static getContextDigitInfos(unit: ContextUnit): string | undefined {
    return DIGITS[unit];
  }

  /** In percent or in money; pages read the days themselves. */
  static getRemainingAmountForFamily(
    limit: CetFamilyDaysLimit,
    totalDays: number,
    unit: ContextUnit,
  ): number {
    if (unit !== ContextUnit.PERCENT) return limit.remainingAmountToInvest ?? 0;
    const percent = limit.maxDaysToInvest
      ? CetHelper.smartRoundPercentageWithLimitCheck(limit, totalDays)
      : CetHelper.smartRoundOnePercentage(limit.remainingDaysToInvest, totalDays);
    return Math.min(percent, 100);
  }

  /**
   * The limit to show and to check. Rounded one by one, the percentages of days that fit may add up to less than 100,
   * which no split could reach: the missing points go to the largest remainders.
   */
  static getFamilyLimit(
    limit: CetFamilyDaysLimit,
    allLimits: readonly CetFamilyDaysLimit[],
    totalDays: number,
    unit: ContextUnit,
  ): number {
    const rounded = (one: CetFamilyDaysLimit) => CetHelper.getRemainingAmountForFamily(one, totalDays, unit);
    const daysFit = AmountHelper.sum(allLimits.map((one) => one.remainingDaysToInvest)) >= totalDays;
    if (unit !== ContextUnit.PERCENT || !totalDays || !daysFit) return rounded(limit);

    const missing = Math.max(0, 100 - AmountHelper.sum(allLimits.map(rounded)));
    const remainder = (one: CetFamilyDaysLimit) =>
      percentOf(one.remainingDaysToInvest, totalDays).minus(rounded(one));
    const raised = [...allLimits].sort((a, b) => remainder(b).comparedTo(remainder(a))).slice(0, missing);
    return rounded(limit) + (raised.some(({ family }) => family === limit.family) ? 1 : 0);
  }

  static smartRoundPercentageWithLimitCheck(limit: CetFamilyDaysLimit, totalDays: number): number {
    const percent = CetHelper.smartRoundOnePercentage(limit.remainingDaysToInvest, totalDays);
    return Decimal.mul(percent, totalDays).div(100).greaterThan(limit.maxDaysToInvest)
      ? percent - 1
      : percent;
  }

  /** At an exact half the complement gets the point. Without a total, any days cover it. */
  static smartRoundOnePercentage(part: number, total: number): number {
    if (!total) return part ? 100 : 0;
    const percent = percentOf(part, total);
    return CetHelper.smartRound([percent.toNumber(), Decimal.sub(100, percent).toNumber()])[0]?.result ?? 0;
  }

  /** The largest-remainder method. Among equal remainders the later number wins. */
  static smartRound(numbers: readonly number[]): RoundedEntry[] {
    const entries = numbers.map((number, index) => {
      const result = Math.floor(number);
      return { result, difference: Decimal.sub(number, result).toNumber(), index };
    });
    const shortfall =
      round(AmountHelper.sum(numbers), 0) - AmountHelper.sum(entries.map((one) => one.result));
    const raised = [...entries].sort((a, b) => a.difference - b.difference).slice(entries.length - shortfall);
    return entries.map((entry) => (raised.includes(entry) ? { ...entry, result: entry.result + 1 } : entry));
  }

  /** The value of a share in money; none when the days have no value. */
  static convertValueToValorizationAmount(
    total: CetTransferableAmount,
    share: number,
    unit: ContextUnit,
    keepEmptyForAmounts = false,
  ): number | undefined {
    if (!total.valorization) return undefined;
    if (unit !== ContextUnit.PERCENT && unit !== ContextUnit.DAY)
      return keepEmptyForAmounts ? undefined : share;
    return round(
      Decimal.mul(share, total.valorization).div(CetHelper.getTransferableAmountValue(total, unit)),
    );
  }

  /** The values of the lines of a split, beside shares that are no money themselves. */
  static getWorths(
    total: CetTransferableAmount,
    shares: readonly number[],
    unit: ContextUnit,
  ): readonly (number | undefined)[] {
    const worthOfShare = (share: number) =>
      CetHelper.convertValueToValorizationAmount(total, share, unit, true);
    const whole = worthOfShare(AmountHelper.sum(shares));
    return whole === undefined
      ? []
      : addUpTo(
          whole,
          shares.map((share) => worthOfShare(share) ?? 0),
        );
  }

  /** The whole that a split in this unit must reach. */
  static getTransferableAmountValue(total: CetTransferableAmount | undefined, unit: ContextUnit): number {
    if (unit === ContextUnit.PERCENT) return 100;
    return (unit === ContextUnit.DAY ? total?.days : total?.valorization) ?? 0;
  }

  static isAllPlaced(
    total: CetTransferableAmount,
    totalEntered: number | undefined,
    unit: ContextUnit,
  ): boolean {
    return (
      !!total.days && !!totalEntered && totalEntered === CetHelper.getTransferableAmountValue(total, unit)
    );
  }

  /** Puts the limit of the PEE family first. Options that need no change are returned as they are. */
  static sortCetInterrogationOptions(options?: CetInterrogationOptions): CetInterrogationOptions | undefined {
    const limits = options?.additionalInformation ?? [];
    const pee = limits.find(({ family }) => family === 'PEE');
    if (!options || !pee || pee === limits[0]) return options;
    return { ...options, additionalInformation: [pee, ...limits.filter((limit) => limit !== pee)] };
  }
}
