/*
 * Draws a career chart from four fixed periods, once in a desktop setting and once with a legend
 * entry highlighted. The factory first converts each raw period, then builds the graph model that
 * both charts share.
 */
import { Component } from '@angular/core';
import { CareerHistoryFactory } from '@features/retirement/planning/builders/career-history-factory';
import { CareerChart } from '@features/retirement/planning/career/components/career-chart';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * Created with new at module load, outside injection, so its construction must not depend on
 * inject().
 */
const factory = new CareerHistoryFactory();
/**
 * The last period, 2012 to 2013, lies inside the third, 2008 to 2024, so overlap is covered.
 * Incomes come in FRF and EUR, and one employer name contains markup characters.
 */
const PERIODS = (
  [
    {
      startDate: '1998-09-01',
      endDate: '2006-08-31',
      status: 'COMPLETE',
      sector: 'PUBLIC',
      employer: 'Ville de Lyon',
      incomeAmount: { value: 112_000, currencyCode: 'FRF' },
    },
    { startDate: '2006-09-01', endDate: '2008-02-29', status: 'UNKNOWN', sector: 'PRIVATE' },
    {
      startDate: '2008-03-01',
      endDate: '2024-12-31',
      status: 'COMPLETE',
      sector: 'PRIVATE',
      employer: 'Martin & <Fils>',
      incomeAmount: { value: 41_234.5, currencyCode: 'EUR' },
    },
    { startDate: '2012-01-01', endDate: '2013-12-31', status: 'NOT_COMPLETE', sector: 'PRIVATE' },
  ] as const
).map((period) => factory.createCareerPeriod(period));

@Component({
  imports: [CareerChart, GalleryState, OnDesktop],
  template: `
    <app-gallery-state name="Outside the phone app, where a bar has a tooltip">
      <div appOnDesktop><app-career-chart [periods]="periods" /></div>
    </app-gallery-state>
    <app-gallery-state name="With an entry of the legend pointed at">
      <app-career-chart [periods]="periods" [highlighted]="1" />
    </app-gallery-state>
  `,
})
export default class RetirementCareerSection {
  protected readonly periods = factory.buildCareerPeriodsGraph({ periods: PERIODS });
}
