/*
 * Turns the API record of the blocked account into a view with plain numbers and dates. The
 * current view is built from the record as it comes; the archive view first reduces the record to
 * the periods that had ended by then and sums its totals again. Both paths meet in `buildView`, so
 * they share the same rules for periods.
 */
import { Injectable } from '@angular/core';
import { AmountHelper } from '@core/helpers/amount-helper';
import { DateHelper, DateInput } from '@core/helpers/date-helper';
import type { BcaDetailRecord, BcaPeriodRecord } from '@core/models/saving';
import type { BcaDetailVm, BcaPeriodVm } from '../models/bca-detail';
import { List, Maybe, sumOf } from './plans';

/** The interest of the blocked current account, today or as it stood on a past day. */
@Injectable({ providedIn: 'root' })
export class SavingBcaDetailViewmodel {
  /**
   * Without a record there is no view. An archive date given here caps the cut-off dates of the
   * periods but removes no period.
   */
  buildSavingBcaDetail(record: Maybe<BcaDetailRecord>, archiveDate?: DateInput): BcaDetailVm | undefined {
    return record ? this.buildView(record, archiveDate) : undefined;
  }

  /**
   * Always gives a view: a missing record becomes one with no periods and sums of 0.
   */
  buildSavingBcaDetailForArchiveSavings(record: Maybe<BcaDetailRecord>, archiveDate: DateInput): BcaDetailVm {
    return this.buildView(this.filterBcaDetailsForArchiveSavings(record, archiveDate), archiveDate);
  }

  /**
   * With an archive date of 2024-06-30, a tax year ended on 2023-12-31 stays and one ending on
   * 2024-12-31 goes. The totals are rebuilt from the periods left, since those of the record cover
   * the dropped ones too.
   */
  filterBcaDetailsForArchiveSavings(record: Maybe<BcaDetailRecord>, archiveDate: DateInput): BcaDetailRecord {
    const periods = (record?.periods ?? []).filter(
      ({ taxYear }) => !DateHelper.isBefore(archiveDate, taxYear?.end),
    );
    // The balance is capital plus interest already added to it: 1000 and 50 give 1050.
    const capital = periods.flatMap((period) => [period.initialCapital, period.interestsAlreadyCapitalized]);
    return {
      periods,
      bcaAmount: AmountHelper.initAmount(
        'EUR',
        sumOf(capital, (amount) => amount),
      ),
      totalOfSimpleInterest: AmountHelper.initAmount(
        'EUR',
        sumOf(periods, (period) => period.amountOfSimpleInterests),
      ),
      cutoffDateOfSimpleInterests:
        periods.map((period) => period.cutoffDateOfSimpleInterests).find(Boolean) ??
        DateHelper.formatYYYYMMDD(archiveDate),
    };
  }

  buildSavingPeriods(periods: List<BcaPeriodRecord>, archiveDate?: DateInput): BcaPeriodVm[] {
    return (periods ?? []).map((period) => {
      const { taxYear, interestsTreatment, interestRate, cutoffDateOfCapitalizedInterests } = period;
      const cutoff = DateHelper.createDate(period.cutoffDateOfSimpleInterests);
      // `total` sums every value of this object, so a field added here enters the total. With
      // 1000, 20 and 50 it is 1070 under capitalization, and 1020 under another treatment, where
      // the last amount counts as 0.
      const amounts = {
        initialCapital: period.initialCapital?.value ?? 0,
        amountOfSimpleInterests: period.amountOfSimpleInterests?.value ?? 0,
        interestsAlreadyCapitalized:
          interestsTreatment === 'CAPITALIZATION' ? (period.interestsAlreadyCapitalized?.value ?? 0) : 0,
      };
      // Interest cannot be shown as running past the archive date, so the earlier of the two dates
      // is kept.
      return {
        ...amounts,
        total: AmountHelper.sum(Object.values(amounts)),
        interestsTreatment,
        interestRate,
        cutoffDateOfCapitalizedInterests,
        cutoffDateOfSimpleInterests: archiveDate
          ? DateHelper.min(DateHelper.createDate(archiveDate), cutoff)
          : cutoff,
        exerciceDate: taxYear ? this.computeExerciceDate(taxYear.start, taxYear.end) : '',
      };
    });
  }

  /**
   * A tax year within one calendar year gives "2023"; one that straddles two gives "2023/2024".
   */
  computeExerciceDate(start: DateInput, end: DateInput): string {
    const first = DateHelper.createDate(start).year();
    const last = DateHelper.createDate(end).year();
    return first === last ? String(first) : `${first}/${last}`;
  }

  /**
   * A missing interest total stays undefined rather than 0, and the cut-off date of a record
   * without periods is ignored.
   */
  private buildView(record: BcaDetailRecord, archiveDate: DateInput): BcaDetailVm {
    const periods = this.buildSavingPeriods(record.periods, archiveDate);
    return {
      bcaAmount: record.bcaAmount?.value ?? 0,
      totalOfSimpleInterest: record.totalOfSimpleInterest?.value ?? undefined,
      cutoffDateOfSimpleInterests: DateHelper.createDate(
        periods.length ? record.cutoffDateOfSimpleInterests : undefined,
      ),
      periods,
    };
  }
}
