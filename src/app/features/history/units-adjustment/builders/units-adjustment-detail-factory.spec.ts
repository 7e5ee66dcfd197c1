/*
 * Checks how the units adjustment factory fills both sides of an adjustment and words its status,
 * using the real English texts.
 */
import { TestBed } from '@angular/core/testing';
import type { UnitsAdjustmentRecord } from '@core/models/operation-records';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/units-adjustment/en.json';
import { UnitsAdjustmentDetailFactory } from './units-adjustment-detail-factory';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

/**
 * Supplies the required fields, which a test may override, even with undefined as for the status
 * below.
 */
const detailOf = (fields: Partial<UnitsAdjustmentRecord>) =>
  TestBed.inject(UnitsAdjustmentDetailFactory).buildDetail({
    id: '1',
    date: '2024-02-07',
    status: 'COMPLETED',
    ...fields,
  });

it('gives the ratio before only, and 0 for a missing amount', () => {
  const detail = detailOf({
    ratio: 2,
    initialUnits: 5,
    unitsAfter: 10,
    pledgedUnitsAfter: 4,
    unitValueAfter: { amount: { value: 8 }, date: '2024-02-07' },
    amountAfter: { value: 80 },
  });
  // No initial amount was given, hence the 0. toEqual ignores undefined properties, so the missing
  // pledged and dividend units need no mention.
  expect(detail?.beforeAdjustment.datas).toEqual({ ratio: 2, unitNumber: 5, amount: 0 });
  expect(detail?.afterAdjustment.datas).toEqual({
    unitValue: 8,
    date: '2024-02-07',
    unitNumber: 10,
    unitPlegedNumber: 4,
    amount: 80,
  });
});

// CASHED has no wording expected here, so the code itself comes back; a missing status stays
// undefined.
it.each([
  ['COMPLETED', 'Completed'],
  ['CASHED', 'CASHED'],
  [undefined, undefined],
] as const)('reads the status %s as %s', (status, text) => {
  expect(detailOf({ status })?.detailStatus).toBe(text);
});
