/*
 * Turns a customer's savings into dated groups of available or locked lines. Each plan's funds are
 * flattened into lines, the lines are gathered by date, and every date merges its lines twice,
 * once by fund and once by plan. Locked groups are then put in order of release; available ones
 * keep the order the grouping gives them.
 */
import { Injectable } from '@angular/core';
import { sortBy, union } from 'es-toolkit';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import { ProductHelper } from '@widgets/savings/product-helper';
import type { Maybe } from '../../builders/plans';
import { mergeBy } from '../../composition/builders/composition-merge';
import type { AvailabilityVm, ProductVm, SavingsInvestmentOptionVm, SavingsVm } from '../../models/savings';
import {
  type AvailabilityDateGroup,
  type AvailabilityDetail,
  type AvailabilityLine,
  createAvailabilityLine,
} from '../models/availability';

interface DatedLine {
  date?: string;
  line: AvailabilityLine;
}

/** Groups the available or the locked savings by release date, and each date by fund and by plan. */
@Injectable({ providedIn: 'root' })
export class AvailabilityDetailViewModel {
  buildAvailabilityDetail(saving: Maybe<SavingsVm>, available: boolean): AvailabilityDetail | undefined {
    if (!saving) return undefined;
    // Plans are handed over one at a time, so that each fund's lines can still be tied to the plan
    // that holds them.
    const entries = saving.items.flatMap((plan) =>
      ProductHelper.getFundsFromProducts<SavingsInvestmentOptionVm>([plan]).flatMap((option) =>
        getAvailabilityDataFromInvestmentOption(plan, option, available),
      ),
    );
    // Lines without a date share the key undefined and form one group, the one that orderByRelease
    // treats as retirement.
    const groups = Array.from(
      ObjectUtils.groupBy(entries, ({ date }) => date),
      ([date, ofDate]) =>
        buildGroup(
          date,
          ofDate.map(({ line }) => line),
        ),
    );
    // The count is taken before merging: two plans with the same fund on one date count as 2,
    // though the fund grouping shows one line.
    return {
      title: available ? 'component.availability.available-title' : 'component.availability.locked-title',
      subtitle: 'component.common.estimated-at',
      validityDate: saving.additionalInformation.date,
      available,
      availabilityCount: entries.length,
      availabilitiesByDate: available ? groups : orderByRelease(groups),
    };
  }
}

/** The funds of a directed scheme count under the scheme's label. */
const getAvailabilityDataFromInvestmentOption = (
  plan: ProductVm,
  option: SavingsInvestmentOptionVm,
  available: boolean,
): DatedLine[] =>
  [option, ...option.adhesionFundList]
    .flatMap(({ availabilities }) => availabilities)
    .filter((entry) => entry.available === available)
    .map((entry) => buildAvailabilityDataFromAvailability(plan, option.label, entry));

/**
 * An empty date becomes undefined, so that it lands in the same group as a missing one.
 */
const buildAvailabilityDataFromAvailability = (
  { code, displayableProductLabel }: ProductVm,
  fundLabel: string,
  { availabilityDate, amount, units }: AvailabilityVm,
): DatedLine => ({
  date: availabilityDate || undefined,
  line: {
    fundLabels: [fundLabel],
    productLabels: displayableProductLabel ? [displayableProductLabel] : [],
    savingAmount: amount?.value ?? 0,
    savingUnits: units,
    product: code,
  },
});

/**
 * The total comes from the fund lines alone; both groupings hold the same money, and adding both
 * would double it.
 */
function buildGroup(date: string | undefined, lines: AvailabilityLine[]): AvailabilityDateGroup {
  const availabilitiesByFunds = manageAvailabilitiesByFund(lines);
  const availabilitiesByProduct = manageAvailabilitiesByProduct(lines);
  return {
    date,
    savingAmount: AmountHelper.sum(availabilitiesByFunds.map(({ savingAmount }) => savingAmount)),
    availabilitiesByFunds,
    availabilitiesByProduct,
    selectedAvailabilities: availabilitiesByProduct,
  };
}

const manageAvailabilitiesByFund = (lines: AvailabilityLine[]): AvailabilityLine[] =>
  mergeBy(lines.map(createAvailabilityLine), ({ fundLabels }) => fundLabels[0], addLine);

/** A line without a plan label is its own key, so it is never merged. */
const manageAvailabilitiesByProduct = (lines: AvailabilityLine[]): AvailabilityLine[] =>
  mergeBy(
    lines.map(createAvailabilityLine),
    (line) => (line.productLabels.length ? [line.product, ...line.productLabels].join('\n') : line),
    addLine,
  );

/**
 * Example: 100 in fund A under plan P and 50 in fund A under plan Q merge by fund into 150,
 * labelled A and P, Q. The first line's code is kept, so it does not speak for both plans.
 */
const addLine = (a: AvailabilityLine, b: AvailabilityLine): AvailabilityLine => ({
  fundLabels: union(a.fundLabels, b.fundLabels),
  productLabels: union(a.productLabels, b.productLabels),
  savingAmount: AmountHelper.sum([a.savingAmount, b.savingAmount]),
  savingUnits: AmountHelper.sum([a.savingUnits, b.savingUnits]),
  product: a.product,
});

/** Retirement sorts as now, and goes last only if nothing sorts before it. An unreadable date follows all others. */
function orderByRelease(groups: AvailabilityDateGroup[]): AvailabilityDateGroup[] {
  // NaN from an unreadable date falls through to Infinity. Example, in 2025: retirement and 2030
  // sort in that order and are turned round; with a 2020 group in front, retirement stays second.
  const sorted = sortBy(groups, [({ date }) => DateHelper.createDate(date).valueOf() || Infinity]);
  const [first, ...others] = sorted;
  return first && !first.date ? [...others, first] : sorted;
}
