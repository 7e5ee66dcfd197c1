/*
 * Turns the flat list of archived rates into the rows of two tables, one for social contributions
 * and one for income taxes. The list is split by type, other types are dropped and the given order
 * is kept, which matters because the marks go by position. Period and rate leave here as finished
 * texts, so the table only has to print them.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Texts } from '@design-system/formatters/texts';
import type { ArchiveTaxVm } from '../models/setting';

const TEXTS = 'component.archive-taxes-dialog';

export interface ArchiveTaxRow {
  /** Start and end, or one text for a period that is open at one end. */
  period: string[];
  rate: string;
}

export interface ArchiveTaxTables {
  socialContributions: ArchiveTaxRow[];
  incomeTaxes: ArchiveTaxRow[];
}

/** The last row of each run of equal rates; a run that ends on the second-to-last row marks the last one. */
export function markedPositions(rates: readonly number[]): Set<number> {
  const last = rates.length - 1;
  const marked = new Set<number>();
  // Starts at 2 because it looks two rows back, so fewer than three rates give no mark, not even
  // 7, 7. With 5.5, 5.5, 7, 8 the run is seen to end at i = 2 and marks 1; with 5.5, 7, 7, 8 it is
  // seen to end at i = 3, the last row, and marks 3.
  for (let i = 2; i <= last; i++) {
    const repeats = rates[i] === rates[i - 1];
    const followsRun = !repeats && rates[i - 1] === rates[i - 2];
    if (i === last && (repeats || followsRun)) marked.add(last);
    else if (followsRun) marked.add(i - 1);
  }
  return marked;
}

@Injectable({ providedIn: 'root' })
export class ArchiveTaxRows {
  private readonly texts = inject(Texts);
  private readonly contextUnit = inject(ContextUnitPipe);

  build(items: readonly ArchiveTaxVm[]): ArchiveTaxTables {
    const social = items.filter(({ type }) => type === 'SOCIAL_CONTRIBUTIONS');
    // The positions come from the social contributions and hold for both tables.
    const marked = markedPositions(social.map(({ rate }) => rate));
    const rowOf = (item: ArchiveTaxVm, position: number): ArchiveTaxRow => ({
      period: this.periodOf(item),
      rate: this.getFormattedTax(item.rate, marked.has(position)),
    });
    return {
      socialContributions: social.map(rowOf),
      incomeTaxes: items.filter(({ type }) => type === 'INCOME_TAXES').map(rowOf),
    };
  }

  /**
   * Gives one or two texts, and one empty text when there are no dates: the table divides its two
   * date columns by this length.
   */
  private periodOf({ startDate, endDate }: ArchiveTaxVm): string[] {
    if (startDate && endDate) return [this.getFormattedDate(startDate), this.getFormattedDate(endDate)];
    if (startDate) return [this.text('since-date', { date: this.getFormattedDate(startDate) })];
    return [endDate ? this.text('until-date', { date: this.getFormattedDate(endDate) }) : ''];
  }

  private getFormattedDate(day: string): string {
    // Gets a lone leading digit, with its dot if there is one: "1" or "1." becomes the text for
    // the first day, "5" becomes "05". Two digits, as in "31 décembre", do not match, nor does a
    // date that starts with the month.
    const writeDay = (digits: string): string =>
      digits.startsWith('1') ? this.text('first-day') : `0${digits}`;
    return DateHelper.createDate(day)
      .format('LL')
      .replace(/^\d\b\.?/, writeDay);
  }

  private getFormattedTax(rate: number, isMarked: boolean): string {
    // Comes before the mark, so a rate of zero has no star even in a marked position.
    if (rate === 0) return this.text('none');
    // At least one decimal and at most ten: in French 10 gives "10,0 %" and 17.25 gives "17,25 %".
    const share = this.contextUnit.transform(rate, ContextUnit.PERCENT, '', '1.1-10');
    return isMarked ? `* ${share}` : share;
  }

  private text(name: string, params?: { date: string }): string {
    return this.texts.get(`${TEXTS}.${name}`, params);
  }
}
