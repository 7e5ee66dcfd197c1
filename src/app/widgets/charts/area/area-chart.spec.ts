/*
 * Checks the chart on two levels. The first block calls the geometry and axis functions directly,
 * with small numbers that can be followed by hand. The second renders the component and works it
 * as a user would, through keys and clicks, reading the result from the slider's `aria-valuetext`,
 * the table and the drawn bands.
 */
import { DateHelper } from '@core/helpers/date-helper';
import { provideTestApp } from '@core/testing/test-app';
import { TestBed } from '@angular/core/testing';
import dayjs from 'dayjs';
import { range } from 'es-toolkit';
import { AreaChart } from './area-chart';
import { layersOf, nearestIndex, valueRange } from './area-geometry';
import { fitTicks, numberAxis, timeAxis } from './chart-axis';

/**
 * Named after the first value, so `series(3, 4)` is "from 3" and two series in one chart can be
 * told apart.
 */
const series = (...values: (number | null)[]) => ({ name: `from ${values[0]}`, values });

describe('chart geometry', () => {
  // The locale is global, and the Hungarian case would otherwise colour later tests.
  afterEach(() => DateHelper.locale('en'));

  // Gaps don't count, and 10 to 15 isn't stretched to zero. A single level such as 7 gets zero as
  // its other end, and zeros or gaps alone give 0 to 1, so the axis always has a length.
  it.each([
    [
      [12, null, 10, 15],
      [10, 15],
    ],
    [
      [7, 7],
      [0, 7],
    ],
    [
      [-3, -1],
      [-3, 0],
    ],
    [[0], [0, 1]],
    [[null], [0, 1]],
  ])('the value axis of %j runs over %j', (values, ends) => {
    expect(valueRange(layersOf([series(...values)], false))).toEqual(ends);
  });

  // At the first position 10 stands on 30 and reaches 40; at the second a gap adds nothing to 20.
  it('stacks from zero, the first series on top', () => {
    const layers = layersOf([series(10, null), series(30, 20)], true);
    expect(layers.map(({ top }) => top)).toEqual([
      [40, 20],
      [30, 20],
    ]);
    expect(valueRange(layers)).toEqual([0, 40]);
  });

  // The borders lie halfway, at 5 and 55: 4 goes to index 0 and 6 to index 1, 54 to 1 and 56 to 2.
  // Values beyond the ends get the end.
  it('finds the nearest of unevenly spaced positions', () => {
    expect([-5, 4, 6, 54, 56, 999].map((value) => nearestIndex([0, 10, 100], value))).toEqual([
      0, 0, 1, 1, 2, 2,
    ]);
  });

  it.each([
    ['en', '2025-03-03', '2025-03-04', ['3 Mar', '4 Mar']],
    ['en', '2024-06-15', '2025-06-15', ['Jul', 'Oct', '2025', 'Apr']],
    ['en', '2020-06-15', '2024-06-15', ['2021', '2022', '2023', '2024']],
    ['hu', '2025-03-03', '2025-03-04', ['márc. 3.', 'márc. 4.']],
  ])('labels in %s the time from %s to %s', async (language, from, to, labels) => {
    // Awaited, since the labels are written in the locale that is set at that moment.
    await DateHelper.locale(language);
    const ticks = timeAxis().ticks(dayjs(from).valueOf(), dayjs(to).valueOf(), 4);
    expect(ticks.map(({ label }) => label)).toEqual(labels);
  });

  it('drops labels that would overlap', () => {
    const ticks = numberAxis({ format: String, step: 5 }).ticks(0, 24, 4);
    expect(fitTicks(ticks, 40).map(({ label }) => label)).toEqual(['0', '5', '10', '15', '20']);
    // Five labels don't fit into 12 characters, so every second one stays and the spacing remains
    // even.
    expect(fitTicks(ticks, 12).map(({ label }) => label)).toEqual(['0', '10', '20']);
  });
});

describe('AreaChart', () => {
  const axis = numberAxis({ format: String });
  const mark = { index: 95, label: 'payment', data: 1 };

  // Without other inputs index, position and value go together: index 95 stands at position 95
  // with the value 195, and carries the mark. Inputs that are passed in replace these defaults.
  async function show(inputs: object = {}) {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(AreaChart);
    const set = async (values: object) => {
      for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
      await fixture.whenStable();
    };
    const positions = range(101);
    await set({
      label: 'chart',
      xAxis: axis,
      yAxis: axis,
      positions,
      series: [series(...range(100, 201))],
      marks: [mark],
      ...inputs,
    });
    // Queries anew on each call, because rendering may have replaced the elements.
    const all = (selector: string) =>
      Array.from((fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>(selector));
    const selected: unknown[] = [];
    fixture.componentInstance.markSelected.subscribe((one) => selected.push(one));
    // Returns what the slider says once all keys are handled; without keys it only reads.
    const press = async (...keys: string[]) => {
      for (const key of keys) all('[role=slider]')[0]?.dispatchEvent(new KeyboardEvent('keydown', { key }));
      await fixture.whenStable();
      return all('[role=slider]')[0]?.getAttribute('aria-valuetext');
    };
    const click = async (selector: string, index = 0) => {
      all(selector)[index]?.click();
      await fixture.whenStable();
    };
    return { set, all, press, click, selected };
  }

  it('is read by keyboard, and Page Down stops at a mark that Enter selects', async () => {
    const { press, selected } = await show();
    // The cursor starts at the last index, 100: right is held there, left leads to 99, and Enter
    // finds no mark to select.
    expect(await press('ArrowRight', 'ArrowLeft', 'Enter')).toBe('99, 199');
    // A page is a tenth of 100, so the move would end at 89, but the mark at 95 comes first. From
    // there no mark is left below, and the next page goes the full ten to 85.
    expect(await press('PageDown', 'Enter')).toBe('95, 195, payment');
    expect(await press('PageDown')).toBe('85, 185');
    expect(selected).toEqual([mark]);
  });

  it('follows the arrows on a reversed axis', async () => {
    const { press } = await show({ xAxis: { ...axis, reversed: true } });
    // Right on the screen is now towards smaller positions, so the cursor goes from 100 to 99.
    expect(await press('ArrowRight')).toBe('99, 199');
  });

  it('zooms around the cursor until new positions arrive', async () => {
    const { press, set } = await show({ zoomable: true });
    // Halves the distance from the cursor to both ends: at 100 the view becomes 50 to 100, and
    // Home stops at 50.
    expect(await press('+', 'Home')).toBe('50, 150');
    await set({ positions: [1, 2], series: [series(5, 6)] });
    // New positions drop both the zoom and the cursor, so the slider reads the last point again.
    expect(await press()).toBe('2, 6');
    expect(await press('Home')).toBe('1, 5');
  });

  it('lists an extract of a long series, with both ends and every mark', async () => {
    const { all, click, selected } = await show();
    await click('[aria-expanded]');
    const values = all('td').map(({ textContent }) => textContent);
    // Far fewer cells than the 101 positions; 100 and 200 are the ends, 195 the marked value.
    expect(values).toHaveLength(26);
    expect(values).toEqual(expect.arrayContaining(['100', '195', '200']));
    await click('tbody button');
    expect(selected).toEqual([mark]);
  });

  it('hides series from the legend, but never the last one', async () => {
    const { all, click } = await show({
      positions: [0, 1],
      series: [series(1, 2), series(3, 4)],
      stacked: true,
    });
    await click('[aria-pressed]', 0);
    // Refused, as this is the only series still shown; one band stays.
    await click('[aria-pressed]', 1);
    expect(all('.band')).toHaveLength(1);
    await click('[aria-pressed]', 0);
    expect(all('.band')).toHaveLength(2);
  });
});
