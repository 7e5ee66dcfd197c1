/*
 * Checks which years the factory offers, which record wins within a year, and how transactions and
 * files are sorted. The clock is fixed because the range of years is counted from the current
 * date.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { documentsOf } from '../models/tax-information';
import { TaxInformationDocumentFactory } from './tax-information-document-factory';

let factory: TaxInformationDocumentFactory;

beforeEach(() => {
  // Only Date is faked, so timers keep running. In January 2026 the newest year offered is 2025.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 0, 1) });
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
  factory = TestBed.inject(TaxInformationDocumentFactory);
});
afterEach(() => vi.useRealTimers());

// The limit 2015 shows the cap of five years. From 2026 on, the limit lies beyond last year and
// nothing is left.
it.each([
  [2015, [2025, 2024, 2023, 2022, 2021]],
  [2024, [2025, 2024]],
  [2025, [2025]],
  [2026, []],
  [2040, []],
])('with the limit year %i offers %j', (limit, years) => {
  expect(factory.buildTaxInformationYears([], limit).map(({ year }) => year)).toEqual(years);
});

it('gives each year its documents, the later of two of a type', () => {
  const years = factory.buildTaxInformationYears(
    [
      { id: 'too old', type: 'IFU', year: 2019 },
      { id: 'replaced', type: 'IFU', year: 2025 },
      { id: 'perco', type: 'PERCO_ATTESTATION', year: 2024 },
      { id: 'ifu', type: 'IFU', year: 2025 },
    ],
    2023,
  );
  // 2023 has no record but keeps its place with an empty list. The 2019 record falls below the
  // limit, and of the two IFU records for 2025 the one received last wins.
  expect(years.map((year) => documentsOf(year).map(({ id }) => id))).toEqual([['ifu'], ['perco'], []]);
  expect(years[1]?.taxInformationDocumentPerco).toMatchObject({ transactions: [], files: [] });
});

it('orders transactions by rank, unranked ones last and equals as received', () => {
  const types = [
    'DISTRIBUTED_DIVIDENDS',
    'Z',
    'PROFIT_SHARINGS',
    'A',
    'CAPITAL_REDEMPTION',
    'DEDUCTIBLE_INVESTMENT',
  ];
  const built = TaxInformationDocumentFactory.buildTaxInformationTransactions(
    types.map((type, index) => ({ type, label: String(index) })),
  );
  // Each label is the position in `types`. Ranks 1, 1, 2 and 4 give 2, 5, 4, 0, then the unranked
  // 1 and 3 follow in the order received.
  expect(built.map(({ label }) => label).join('')).toBe('254013');
});

it('orders files by the number in their id', () => {
  // Sorted as text, these ids would stay as 10, 2, 9.
  const files = factory.buildTaxInformationFiles(
    ['10', '2', '9'].map((id) => ({ id, type: 'C_PERC', url: '' })),
  );
  expect(files.map(({ id }) => id)).toEqual(['2', '9', '10']);
});
