/*
 * Checks how savings compartments turn into the data of a ring chart and its captions. Each case
 * runs compartments through the tab filter and the entry builder, then looks at the slices, the
 * captions or both. The palette holds its own positions as text, so an expected colour names the
 * palette position that was picked.
 */
import { SavingTraceOrigin } from '@core/analytics/catalogue/saving-traces';
import type { SavingOriginCompartment } from '../models/saving-origin';
import { buildOriginEntries, compartmentsOfTab, originCaptions, originSlices } from './origin-entries';

const PALETTE = ['0', '1', '2', '3', '4', '5', '6'];

const compartment = (
  origin: string,
  savingAmount: number,
  parts: Record<string, number> = {},
  family = 'PEE',
): SavingOriginCompartment => ({
  origin,
  savingAmount,
  family,
  productCode: family,
  isInsuranceProduct: false,
  investmentOptions: [],
  subCompartments: Object.entries(parts).map(([part, amount]) => ({
    origin: part,
    savingAmount: amount,
    investmentOptions: [],
  })),
});
const entriesOf = (savingOriginCompartments: SavingOriginCompartment[], tab?: SavingTraceOrigin) =>
  buildOriginEntries(compartmentsOfTab({ savingOriginCompartments }, tab), PALETTE);

it('rounds the sub-origins to their origin, and draws the largest slice first', () => {
  const entries = entriesOf([
    compartment('VOLUNTARY_INVESTMENT', 300, { PER_INVESTMENTS: 199.996, PEE_INVESTMENTS: 100.004 }),
    compartment('COMPULSORY_CONTRIBUTIONS', 0),
    compartment('EMPLOYEE_SAVINGS', 1000),
  ]);
  // The parts of 300 are 100.004 and 199.996: the larger takes 300 - 100.00 = 200, while the other
  // keeps its exact amount. The origin with 0 has no slice.
  expect(originSlices(entries)).toEqual([
    { amount: 1000, color: '0', order: 3 },
    { amount: 200, color: '3', order: 2 },
    { amount: 100.004, color: '4', order: 1 },
  ]);
  expect(originCaptions(entries)).toMatchObject([
    { libelle: 'EMPLOYEE_SAVINGS' },
    { libelle: 'COMPULSORY_CONTRIBUTIONS', amount: 0, color: '1' },
    { color: undefined, subDatas: [{ libelle: 'PEE_INVESTMENTS' }, { libelle: 'PER_INVESTMENTS' }] },
  ]);
});

it('shows a lone sub-origin as its origin, and leaves it in the ring', () => {
  const entries = entriesOf(
    [
      compartment('VOLUNTARY_INVESTMENT', 0.1, { PERCO_INVESTMENTS: 0.1 }, 'PER'),
      compartment('VOLUNTARY_INVESTMENT', 0.2, { PERCO_INVESTMENTS: 0.2 }, 'PER'),
      compartment('EMPLOYEE_SAVINGS', 7),
    ],
    SavingTraceOrigin.RETRAITE,
  );
  // The compartments of 0.2 and 0.1 share an origin and a sub-origin, so both levels add up to
  // 0.3, and the caption borrows colour 6 from the sub-origin. EMPLOYEE_SAVINGS is of family PEE
  // and drops out of this tab.
  expect(originCaptions(entries)).toMatchObject([{ amount: 0.3, color: '6', subDatas: [] }]);
  expect(entries[0]?.subDatas).toMatchObject([{ amount: 0.3 }]);
});

it('draws one grey slice when nothing is held', () => {
  expect(originSlices(entriesOf([compartment('EMPLOYEE_SAVINGS', 0)]), 'grey')).toEqual([
    { amount: 1, color: 'grey', order: 1 },
  ]);
});
