/*
 * Checks the fund sheet's builders with the English texts of the app and a fixed clock. Most tests
 * build a small record or history, run one builder and compare its output, labels included, so a
 * change of wording in those JSON files can fail them.
 */
import { TestBed } from '@angular/core/testing';
import type { FundRecord } from '@core/models/fund';
import type { UnitValue } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import dayjs from 'dayjs';
import common from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/common/en.json';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/funds/sheet/en.json';
import { unitValue } from '../../testing/records';
import { FundDateRangeHelper } from './fund-date-range-helper';
import { FundDetailAssetsViewModel } from './fund-detail-assets-view-model';
import { FundDetailEvolutionViewModel } from './fund-detail-evolution-view-model';
import { FundDetailValuePartsViewModel } from './fund-detail-value-parts-view-model';
import { renameValueColumn, toDataLink } from './history-csv';

// The clock is fixed because the period borders are counted from now: five years back is
// 2021-03-10T12:00:00.
beforeEach(() => {
  vi.setSystemTime('2026-03-10T12:00:00');
  TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [common, texts] })] });
});
afterEach(() => vi.useRealTimers());

/**
 * Accepts any object, so that a test can pass what the record type may refuse, such as an unknown
 * class.
 */
const fund = (fields: object): FundRecord => ({ id: 1, label: 'Fund', ...fields });
/**
 * Formats expected dates with dayjs, so that no test spells out a date order.
 */
const short = (day: string) => dayjs(day).format('L');

describe('indicators and performances', () => {
  const build = (fields: object) =>
    TestBed.inject(FundDetailAssetsViewModel).buildFundDetailMobile(fund(fields));

  // 0.4 goes because there is no `lastValue` to date it, and null because it is no number. The
  // result follows the builder's order, not that of the fields here.
  it('list a performance of 0, but neither a missing one nor a dated one without its date', () => {
    const { performances } = build({
      percentagePerformanceSinceLastValorization: 0.4,
      percentagePerformanceSinceInception: -12,
      valueAtLaunch: unitValue('2014-02-03', 10),
      percentagePerformance1year: 0,
      percentagePerformance3years: null,
    });
    expect(performances).toEqual([
      { label: 'Over 1 year', percentagePerformance: 0 },
      { label: `Since launch, on ${short('2014-02-03')}`, percentagePerformance: -12 },
    ]);
  });

  it.each([
    [{ assetClass: 'IMMOBILIER' }, { assetsClass: 'AUTRE' }],
    [{}, { assetsClass: undefined }],
  ])('of %j hold %j', (fields, expected) => {
    expect(build(fields)).toMatchObject(expected);
  });
});

describe('unit values', () => {
  const build = (fields: object) =>
    TestBed.inject(FundDetailValuePartsViewModel).buildFundDetailValueParts(fund(fields));

  // The two values of 2025-12-31 compare as equal and keep the order of the builder's table. The
  // launch has a date but no amount, and is listed with 0.
  it('stand newest first, the year’s end before the last value of the same day', () => {
    const { parts } = build({
      valueAtLaunch: { date: '2014-02-03' },
      value1year: unitValue('2024-12-31', 11),
      value3112: unitValue('2025-12-31', 12),
      lastValue: unitValue('2025-12-31', 13),
    });
    expect(parts.map(({ label, amount }) => [label, amount])).toEqual([
      [`On ${short('2025-12-31')}`, 12],
      [`On ${short('2025-12-31')}`, 13],
      [`1 year ago, on ${short('2024-12-31')}`, 11],
      [`At launch, on ${short('2014-02-03')}`, 0],
    ]);
  });

  // 0 decimals must not be taken for a missing setting. 'LUNAR' has no translation, so the code
  // itself is shown.
  it.each([
    [4, 'WEEKLY', '1.4-4', 'Weekly'],
    [0, 'LUNAR', '1.0-0', 'LUNAR'],
    [undefined, undefined, undefined, ''],
  ])('with %s decimals, valued %s', (numberDecimalToDisplay, code, digitsInfo, valorization) => {
    const built = build({
      numberDecimalToDisplay,
      valorization: code,
      lastValue: unitValue('2026-03-09', 1),
    });
    expect(built).toMatchObject({ parts: [{ digitsInfo }], valorization });
  });
});

describe('the evolution', () => {
  // The cases sit on the borders. The first instant of a period belongs to it, and one millisecond
  // earlier falls into the next longer one. A moment after now is in no period and ends in
  // 'before_six'.
  it.each([
    ['2026-03-10T12:00:00.001', 'before_six'],
    ['2026-03-10T12:00:00', 'start'],
    ['2026-01-01T00:00:00', 'start'],
    ['2025-12-31T23:59:59.999', 'one'],
    ['2025-03-10T12:00:00', 'one'],
    ['2025-03-10T11:59:59.999', 'three'],
    ['2023-03-10T12:00:00', 'three'],
    ['2021-03-10T12:00:00', 'five'],
    ['2021-03-10T11:59:59.999', 'before_six'],
  ])('puts %s into "%s"', (date, key) => {
    expect(FundDateRangeHelper.getKeyInterval(dayjs(date))).toBe(key);
  });

  // The item without an amount and the one dated 'soon' are dropped, but the amount of 0 stays.
  // 'start' reads 0, then 3, although the input has them the other way round, and periods without
  // points are still listed.
  it('has every series, oldest first, without the items that cannot be drawn', () => {
    const history = [
      unitValue('2026-02-02', 3),
      { date: '2026-01-20' } as UnitValue,
      unitValue('soon', 9),
      unitValue('2026-01-05', 0),
      unitValue('2015-01-05', 1),
    ];
    const evolution = TestBed.inject(FundDetailEvolutionViewModel).buildFundDetailEvolution(history);
    expect(
      evolution?.series.map(({ rangeKey, points }) => [rangeKey, points.map(({ value }) => value)]),
    ).toEqual([
      ['before_six', [1]],
      ['five', []],
      ['three', []],
      ['one', []],
      ['start', [0, 3]],
    ]);
  });
});

describe('the CSV file', () => {
  // The header's line break is replaced too, so CRLF becomes LF there and a header without one
  // gains it. 'É' is not matched by `\w` and a third field doesn't fit the pattern, so the last
  // two texts stay as they are.
  it.each([
    ['Date;Net value\r\n2026-01-02;10\r\n', 'Date;$1 unit\n2026-01-02;10\r\n'],
    ['Date;Value', 'Date;$1 unit\n'],
    ['Date;Évolution\nDate;Value\n', 'Date;Évolution\nDate;Value\n'],
    ['Date;Value;Currency\n', 'Date;Value;Currency\n'],
  ])('%j becomes %j', (csv, expected) => {
    // The name contains '$1' to prove that it is inserted literally; in a plain replacement string
    // it would turn into the first field.
    expect(renameValueColumn(csv, '$1 unit')).toBe(expected);
  });

  // 'é' alone fits in one byte. The euro sign doesn't, so the whole text is encoded as UTF-8 after
  // a byte order mark, and 'é' then takes two bytes.
  it.each([
    ['é;', '\xE9;'],
    ['é€', '\xEF\xBB\xBF\xC3\xA9\xE2\x82\xAC'],
  ])('carries %s in its link', (text, bytes) => {
    expect(atob(toDataLink(text).split('base64,')[1] ?? '')).toBe(bytes);
  });
});
