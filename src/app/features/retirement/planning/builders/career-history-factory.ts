/*
 * Turns the career part of an API record into a history of periods and quarters, then shapes that
 * history for two charts. The history has to be built first, because both chart methods take it as
 * their input and never look at the record. Nothing is kept between calls.
 */
import { Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ContextUnit } from '@core/models/context-unit';
import type { CareerRecord, WorkingPeriodRecord } from '@core/models/retirement';
import type { EmploymentSector } from '@core/models/retirement-values';
import type { DonutData, DonutModel } from '@widgets/charts/donut-model';
import type { CareerHistoryVM, CareerPeriodGraphVM, CareerPeriodVM } from '../models/retirement-plan';
import { readDay } from './wire';

const slice = (libelle: string, color: string, amount?: number): DonutData => ({
  libelle,
  color,
  amount,
  layoutAlign: 'start',
  displayInline: true,
});

/** The career as the pension estimate has read it. */
@Injectable({ providedIn: 'root' })
export class CareerHistoryFactory {
  buildCareerHistory({
    careerInformation: career,
  }: {
    careerInformation?: CareerRecord;
  }): CareerHistoryVM | null {
    // Without career information there is no history at all, whereas a career without periods
    // gives a history with an empty list. Null quarters become undefined, but 0 stays 0.
    if (!career) return null;
    return {
      earnedQuarters: career.earnedQuarters ?? undefined,
      missingQuarters: career.missingQuarters ?? undefined,
      periods: (career.workingPeriods ?? []).map((period) => this.createCareerPeriod(period)),
      statementDate: readDay(career.individualStatementSituationDate),
    };
  }

  /** A period without an end runs until today. */
  createCareerPeriod({
    startDate,
    endDate,
    status,
    sector,
    incomeAmount,
    employer,
  }: WorkingPeriodRecord): CareerPeriodVM {
    // The missing end is replaced by a real date here, so later code cannot tell an open period
    // from one that ends today.
    return {
      startDate: DateHelper.createDate(startDate),
      endDate: DateHelper.createDate(endDate),
      status,
      sector,
      incomeAmount,
      employer,
    };
  }

  /** Every period, then a filler without status for each on the other sector's row. */
  buildCareerPeriodsGraph({ periods }: CareerHistoryVM): CareerPeriodVM[] {
    // Copies only the dates and sets the opposite sector; the absent status is what marks a
    // filler. A private period from 2010 until today thus also occupies 2010 until today on the
    // public row.
    const mirror = (from: EmploymentSector, sector: EmploymentSector): CareerPeriodGraphVM[] =>
      periods
        .filter((period) => period.sector === from)
        .map(({ startDate, endDate }) => ({ startDate, endDate, sector }));
    return [...periods, ...mirror('PUBLIC', 'PRIVATE'), ...mirror('PRIVATE', 'PUBLIC')];
  }

  /**
   * Earned quarters come first, then the missing ones. Either amount may be undefined when the
   * record did not give it.
   */
  buildQuartersDonut({ earnedQuarters, missingQuarters }: CareerHistoryVM): DonutModel {
    return {
      datas: [
        slice('page.retirement.planning.career-history.chart-legend-1', '#2B6897', earnedQuarters),
        slice('page.retirement.planning.career-history.chart-legend-2', '#E6E6E6', missingQuarters),
      ],
      typeUnit: ContextUnit.INTEGER,
      width: 104,
      widthMobile: 64,
      widthTablet: 64,
      captionFlexPercent: '50',
      captionFlexPercentMobile: '100',
      captionFlexPercentTablet: '100',
    };
  }
}
