/*
 * Checks how career periods become bars, ticks and explained selections. The layering and overlap
 * cases first pass their periods through the factory, since the graph expects the fillers to be in
 * the list already; the others call the builders directly with plain periods.
 */
import dayjs from 'dayjs';
import { CareerHistoryFactory } from '../../builders/career-history-factory';
import type { CareerPeriodVM } from '../../models/retirement-plan';
import { buildCareerGraph, generateCustomTicks, periodsAround, periodsOfYear } from './career-graph';

const [GREEN, YELLOW, ORANGE, GREY] = ['#67AD2F', '#FECD4F', '#FF9B1E', '#CCCCCC'];

const period = (from: number, to: number, rest: Partial<CareerPeriodVM> = {}): CareerPeriodVM => ({
  startDate: dayjs(`${from}-01-01`),
  endDate: dayjs(`${to}-12-31`),
  status: 'COMPLETE',
  sector: 'PRIVATE',
  ...rest,
});
/**
 * Adds the periods without status that show as grey on the other sector's row.
 */
const withFillers = (periods: CareerPeriodVM[]) =>
  new CareerHistoryFactory().buildCareerPeriodsGraph({ periods });

describe('the career graph', () => {
  // The expected colours are the private row, then the public one, from the bottom layer up. A
  // period without record is on both rows, with orange (layer 0) under the grey filler (layer 1).
  it.each<[string, Partial<CareerPeriodVM>[], string[][]]>([
    ['a public job', [{ sector: 'PUBLIC' }], [[GREY], [GREEN]]],
    ['a time without record', [{ status: 'UNKNOWN' }], [[ORANGE], [ORANGE, GREY]]],
    [
      'a job in each sector',
      [{}, { sector: 'PUBLIC', status: 'NOT_COMPLETE' }],
      [
        [GREY, GREEN],
        [GREY, YELLOW],
      ],
    ],
  ])('layers the bars of %s', (_, jobs, colors) => {
    const graph = buildCareerGraph(withFillers(jobs.map((job) => period(2000, 2010, job))), false);
    expect(graph?.rows.map((row) => row.map(({ color }) => color))).toEqual(colors);
  });

  it('begins at the earliest start, wherever that period stands in the list', () => {
    // The axis covers 20 years, 2000 to 2019, so the ten years from 2010 take 50% from the middle
    // and the five from 2000 take 25%. Bars of equal status keep the order of the list.
    const graph = buildCareerGraph([period(2010, 2019), period(2000, 2004)], false);
    expect(graph?.ticks.map(({ year }) => year)).toEqual([2000, 2019]);
    expect(graph?.rows[0]?.map(({ x, width }) => [Math.round(x), Math.round(width)])).toEqual([
      [50, 50],
      [0, 25],
    ]);
  });

  it('is absent without periods', () => {
    expect(buildCareerGraph([], true)).toBeUndefined();
  });

  it('has six ticks on a wide screen, of which only the last is exact', () => {
    const ticks = generateCustomTicks(dayjs('2000-03-15'), dayjs('2020-03-15'));
    expect(ticks.map((time) => new Date(time).toISOString().slice(0, 10))).toEqual([
      '2000-03-01',
      '2004-03-01',
      '2008-03-01',
      '2012-03-01',
      '2016-03-01',
      '2020-03-15',
    ]);
  });

  it('lists the periods that begin or end in a year too', () => {
    const periods = [period(2005, 2010), period(2010, 2015), period(2012, 2014)];
    expect(periodsOfYear(periods, 2010)).toEqual(periods.slice(0, 2));
  });

  it('explains a bar with the periods of its sector that overlap its end', () => {
    const pointed = period(2005, 2010);
    const [around, later] = [period(2000, 2020), period(2008, 2012)];
    // Each fails one condition: the first ends before 2010 does, the second begins after it, and
    // the third is in the other sector.
    const others = [period(2000, 2007), period(2011, 2012), period(2000, 2020, { sector: 'PUBLIC' })];
    expect(periodsAround(withFillers([around, pointed, later, ...others]), pointed)).toEqual([
      around,
      pointed,
      later,
    ]);
  });
});
