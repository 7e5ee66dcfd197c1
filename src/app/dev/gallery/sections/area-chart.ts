/*
 * Shows the area chart with generated data: a long zoomable series, marked points, a stacked
 * chart, a gap, and charts with one value or none. Positions and values are parallel arrays, so
 * both must have the same length and order. The data is computed without randomness and from a
 * fixed last day, so the curves are the same on each visit.
 */
import { Component, inject, signal } from '@angular/core';
import { StyleProvider } from '@core/context/style-provider';
import { AreaChart } from '@widgets/charts/area/area-chart';
import { numberAxis, timeAxis } from '@widgets/charts/area/chart-axis';
import dayjs from 'dayjs';
import { range } from 'es-toolkit';
import { GalleryState } from '../state';

const LAST_DAY = dayjs('2026-03-27');
/**
 * Gives ascending timestamps that end on the last day. For 3 days the subtractions are 2, 1 and 0,
 * which yields 25, 26 and 27 March.
 */
const dates = (count: number, unit: 'day' | 'week'): number[] =>
  range(count).map((index) => LAST_DAY.subtract(count - 1 - index, unit).valueOf());
/**
 * Three sines of different length overlap into a curve that looks irregular but is repeatable; it
 * starts at 0 and stays within 4.4 either way.
 */
const wave = (index: number): number =>
  Math.sin(index / 190) * 3 + Math.sin(index / 41) + Math.sin(index / 7) * 0.4;

@Component({
  imports: [AreaChart, GalleryState],
  template: `
    <app-gallery-state name="app-area-chart: ten years of daily values, zoomable" surface="white">
      <app-area-chart label="Valeur de part" [positions]="days" [series]="unitValues" [zoomable]="true" />
    </app-gallery-state>
    <app-gallery-state [name]="'marked points; selected: ' + selected()" surface="white">
      <app-area-chart
        label="Votre épargne"
        [positions]="weeks"
        [series]="savings"
        [marks]="marks"
        (markSelected)="selected.set($event.data)"
      />
    </app-gallery-state>
    <app-gallery-state name="stacked, reversed axis, legend" surface="white">
      <app-area-chart
        label="Répartition jusqu’à la retraite"
        [positions]="years"
        [series]="shares"
        [stacked]="true"
        [xAxis]="yearsLeft"
        [yAxis]="percents"
        [yRange]="[0, 100]"
        [height]="220"
        [interactive]="false"
      >
        <p class="mt-2 text-sm font-semibold">Durée de placement : 25 ans</p>
      </app-area-chart>
    </app-gallery-state>
    <app-gallery-state name="a tooltip of its own for marks, years on the axis, a gap" surface="white">
      <app-area-chart
        label="Épargne du plan"
        [positions]="weeks"
        [series]="withGap"
        [xAxis]="withYear"
        [marks]="marks"
        [markTooltip]="operations"
      />
      <ng-template #operations let-mark>
        <p class="font-semibold">{{ mark.label }}</p>
        <p>{{ mark.data }}</p>
      </ng-template>
    </app-gallery-state>
    <app-gallery-state name="as a picture on a card; one value; no value" surface="white">
      <div class="grid gap-4 md:grid-cols-2">
        <app-area-chart
          label="Aperçu"
          [positions]="weeks"
          [series]="savings"
          [height]="96"
          [interactive]="false"
          [showTable]="false"
        />
        <app-area-chart label="Un seul jour" [positions]="lastDay" [series]="single" [height]="96" />
        <app-area-chart label="Aucune valeur" [positions]="[]" [series]="[]" [height]="96" />
      </div>
    </app-gallery-state>
  `,
})
export default class AreaChartSection {
  /**
   * Ten years with both ends included: 3650 days, 2 leap days and the first day itself, from 27
   * March 2016.
   */
  protected readonly days = dates(3653, 'day');
  protected readonly unitValues = [
    { name: 'Valeur de part', values: this.days.map((_, index) => 24 + index / 150 + wave(index)) },
  ];
  protected readonly lastDay = this.days.slice(-1);
  protected readonly single = [{ name: 'Valeur de part', values: [42.5] }];

  protected readonly weeks = dates(53, 'week');
  /**
   * An index points into the weeks. 9 and 35 are also where the totals jump, so move both
   * together.
   */
  protected readonly marks = [
    { index: 9, label: '2 opérations', data: 'Intéressement' },
    { index: 35, label: '1 opération', data: 'Versement' },
  ];
  /**
   * Adds 4200 from week 9 and another 2500 from week 35, which puts a step under each mark.
   */
  private readonly totals = this.weeks.map(
    (_, week) => 41_000 + wave(week * 9) * 250 + (week >= 9 ? 4200 : 0) + (week >= 35 ? 2500 : 0),
  );
  protected readonly savings = [{ name: 'Épargne', values: this.totals }];
  /**
   * Weeks 19 to 24 become null instead of being removed, so the later values keep their dates.
   */
  protected readonly withGap = [
    { name: 'Épargne', values: this.totals.map((total, week) => (week > 18 && week < 25 ? null : total)) },
  ];
  protected readonly withYear = timeAxis({ withYear: true });
  protected readonly selected = signal('none');

  protected readonly years = range(26);
  private readonly colors = inject(StyleProvider).getAreaColors(3);
  /**
   * Rises by 5 a year from 5 and reaches its cap of 80 at 15 years.
   */
  private readonly equities = this.years.map((year) => Math.min(80, 5 + year * 5));
  /**
   * Falls from 70 to 0 at 7 years.
   */
  private readonly cash = this.years.map((year) => Math.max(0, 70 - year * 10));
  /**
   * Bonds take the remainder, so each year adds up to 100 and fills the fixed range: 5 + 70 + 25
   * at year 0, 40 + 0 + 60 at year 7. Colours are matched by index, so the number requested must
   * cover all series.
   */
  protected readonly shares = [
    { name: 'Monétaire', detail: 'Pour protéger votre épargne', values: this.cash },
    {
      name: 'Obligations',
      detail: 'Pour un risque modéré',
      values: this.equities.map((share, year) => 100 - share - (this.cash[year] ?? 0)),
    },
    { name: 'Actions', detail: 'Pour le long terme', values: this.equities },
  ].map((series, index) => ({ ...series, color: this.colors[index] }));
  /**
   * Positions count the years left, so 0 is retirement itself; the reversed axis lets time run
   * towards it.
   */
  protected readonly yearsLeft = numberAxis({
    title: 'Années avant la retraite',
    format: String,
    step: 5,
    reversed: true,
    arrow: true,
  });
  protected readonly percents = numberAxis({
    title: '%',
    // Adds the unit to formatted values, while ticks stay bare because the axis title already
    // shows it.
    format: (share) => `${share} %`,
    formatTick: String,
    step: 10,
  });
}
