/*
 * Derives the figures behind the availability donut from a customer's savings. The totals come
 * ready-made with the savings, while the shares of company and retirement plans are added up plan
 * by plan from their codes. The next release is looked for only when no flag rules it out; the
 * retirement share serves both the amounts and one of those flags.
 */
import { Injectable } from '@angular/core';
import { minBy } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import { ProductHelper } from '@widgets/savings/product-helper';
import { sumOf, totalOf } from '../../builders/plans';
import type { AvailabilityVm, SavingsVm } from '../../models/savings';
import {
  type AvailabilityAmounts,
  createNextAvailability,
  type NextAvailability,
} from '../models/availability';

const { PEE, PEI, RSP, PERCO, PERCOI } = ProductHelper;
// Plans of any other code, PER and PERCOL among them, count in the locked total only.
const COMPANY_PLANS: readonly string[] = [PEE, PEI, RSP];
const RETIREMENT_PLANS: readonly string[] = [PERCO, PERCOI];

/** Each of them rules out a next release. */
interface NoReleaseFlags {
  isNothingLocked: boolean;
  isAllAvailable: boolean;
  /**
   * Compares sums, so it also holds when nothing is locked at all: 0 equals 0.
   */
  isOnlyPercoLocked: boolean;
  isAllPerco: boolean;
}

/** How much of the savings is available, how much is locked, and what is released next. */
@Injectable({ providedIn: 'root' })
export class DonutsFactory {
  getAvailability(saving: SavingsVm): AvailabilityAmounts {
    const { availableAmount, lockedInAmount, date } = saving.additionalInformation;
    return {
      availableSavingAmount: availableAmount?.value ?? 0,
      lockedInSavingAmount: lockedInAmount?.value ?? 0,
      lockedCompanyAmount: this.getLockedSubAmount(saving, COMPANY_PLANS),
      lockedRetiredAmount: this.buildLockedAmountPerco(saving),
      validityDate: date,
    };
  }

  getAvailabilityNext(saving: SavingsVm): NextAvailability {
    const { amount, availableAmount, lockedInAmount } = saving.additionalInformation;
    const available = availableAmount?.value ?? 0;
    const locked = lockedInAmount?.value ?? 0;
    // Without savings both totals are 0, which would otherwise read as everything being available.
    const hasSavings = available !== 0 || locked !== 0;
    const flags: NoReleaseFlags = {
      isNothingLocked: hasSavings && locked === 0,
      isAllAvailable: hasSavings && available === (amount?.value ?? 0),
      isOnlyPercoLocked: this.buildLockedAmountPerco(saving) === locked,
      isAllPerco: this.buildIsAllPerco(saving),
    };
    return this.buildNextAvailability(flags, saving);
  }

  /**
   * Takes the nearest future date and totals all amounts released on it. Example: 100 and 50 on
   * the nearest date and 70 on a later one give 150. Without a future date the result is the same
   * default as when a flag is set.
   */
  buildNextAvailability(flags: NoReleaseFlags, saving: SavingsVm): NextAvailability {
    if (Object.values(flags).includes(true)) return createNextAvailability();
    const now = DateHelper.createDate();
    // Undated entries go first, because createDate without an argument means now and would give
    // them a date they lack.
    const coming = ProductHelper.getAvailabilitiesFromSaving<AvailabilityVm>(saving)
      .filter(({ availabilityDate }) => availabilityDate)
      .map(({ availabilityDate, amount }) => ({ date: DateHelper.createDate(availabilityDate), amount }))
      .filter(({ date }) => date.isAfter(now));
    const next = minBy(coming, ({ date }) => date.valueOf())?.date;
    if (!next) return createNextAvailability();
    return createNextAvailability(totalOf(coming.filter(({ date }) => date.isSame(next))), next);
  }

  /**
   * An empty list of plans also gives true, and so no next release.
   */
  buildIsAllPerco({ items }: SavingsVm): boolean {
    return items.every(({ code }) => RETIREMENT_PLANS.includes(code));
  }

  buildLockedAmountPerco(saving: SavingsVm): number {
    return this.getLockedSubAmount(saving, RETIREMENT_PLANS);
  }

  /**
   * Plans are matched by exact code; a plan whose code is not listed adds nothing.
   */
  getLockedSubAmount({ items }: SavingsVm, codes: readonly string[]): number {
    return sumOf(
      items.filter(({ code }) => codes.includes(code)),
      ({ lockedInAmount }) => lockedInAmount,
    );
  }
}
