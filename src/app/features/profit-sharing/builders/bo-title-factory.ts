/*
 * Builds the line under an allocation's title by joining the parts that are known with dashes. The
 * period is the part that takes work: a short one is told by its months, a longer one by its
 * years. Both the detailed model and the dashboard cards use it, so a change here shows in both.
 */
import { inject, Injectable } from '@angular/core';
import { uniq } from 'es-toolkit';
import { DateHelper } from '@core/helpers/date-helper';
import type { ProfitSharing } from '@core/models/profit-sharing';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { Texts } from '@design-system/formatters/texts';

type Titled = Pick<
  ProfitSharing,
  | 'processing'
  | 'periodStart'
  | 'periodEnd'
  | 'processingOperationName'
  | 'organizationName'
  | 'perimeterLabel'
>;

/** By the last word of the processing kind. */
const PROCESSING_WORDS: Readonly<Partial<Record<string, string>>> = {
  COMPLEMENT: 'component.transaction.bo.complement',
  SUPPLEMENT: 'component.transaction.bo.supplement',
  PRIMEEXCEP: 'component.transaction.bo.prime-excep',
  ADVANCE: 'component.transaction.bo.advance',
  BALANCE: 'component.transaction.bo.balance',
};

@Injectable({ providedIn: 'root' })
export class BoTitleFactory {
  private readonly texts = inject(Texts);
  private readonly capitalize = inject(CapitalizePipe);

  /** Plain text: operation, processing, period, company and perimeter, as far as they are known. */
  buildSubTitle(allocation: Titled): string | undefined {
    // `MANDATORY_PROFIT_SHARING_BALANCE` is looked up as `BALANCE`. A missing processing or
    // another last word finds no key, and the part drops out.
    const word = PROCESSING_WORDS[allocation.processing?.split('_').at(-1) ?? ''];
    const parts = [
      this.capitalize.transform(allocation.processingOperationName?.toLowerCase()),
      word && this.texts.get(word),
      this.buildExercise(allocation),
      allocation.organizationName,
      allocation.perimeterLabel,
    ];
    // With no part left the result is undefined, not an empty string.
    return parts.filter(Boolean).join(' - ') || undefined;
  }

  private buildExercise({ periodStart, periodEnd }: Titled): string | undefined {
    // Missing and unreadable dates are dropped, so zero, one or two remain, and the first may be
    // the end of the period.
    const dates = [periodStart, periodEnd]
      .filter(Boolean)
      .map((day) => DateHelper.createDate(day))
      .filter((date) => date.isValid());
    if (!dates.length) return undefined;

    const months = DateHelper.monthsDurationBetween(dates[0], dates[1]);
    // March to August 2023 gives "March 2023 / August 2023". A lone end date must fall through to
    // the year below, as the spec expects.
    if (months !== undefined && months < 12)
      return dates.map((date) => this.capitalize.transform(DateHelper.format(date, 'MMMM YYYY'))).join(' / ');
    // `uniq` names a year once when both dates share it; July 2022 to June 2023 gives "2022 /
    // 2023".
    const year = uniq(dates.map((date) => date.year())).join(' / ');
    return this.texts.get('component.transaction.bo.exercise', { year });
  }
}
