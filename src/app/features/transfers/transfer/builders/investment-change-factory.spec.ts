/*
 * Tests InvestmentChangeFactory in both directions: from API records to the demands shown, and
 * from chosen options to the body that is sent. The factories come from a fresh test bed before
 * each test, and the records from shared builders. For the body, the options first pass through
 * TransferableProductsChoiceFactory, so the two factories are checked together.
 */
import { TestBed } from '@angular/core/testing';
import { ContextUnit } from '@core/models/context-unit';
import type { IssuingOption } from '@core/models/transfer';
import { provideTestApp } from '@core/testing/test-app';
import { TransferOptions } from '../../models/transfer-options';
import { availability, demandRecord, issuingOption, issuingPlan } from '../testing/records';
import { InvestmentChangeFactory } from './investment-change-factory';
import { TransferableProductsChoiceFactory } from './transferable-products-choice-factory';

let factory: InvestmentChangeFactory;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp() });
  factory = TestBed.inject(InvestmentChangeFactory);
});

it('lists the newest demand first, then by plan, and no reblocking', () => {
  // The two demands without a time fall on the same midnight, so the product code decides and PEE
  // overtakes PER although it is passed second. The one at 10:15 that day is newer than both.
  const list = factory.buildInvestmentChangeDemandVMList([
    demandRecord('PER', { productCode: 'PER' }),
    demandRecord('PEE'),
    demandRecord('reblocking', { type: 'RELOCKIN' }),
    demandRecord('later', { time: '10:15:00', productCode: 'RSP' }),
  ]);
  expect(list.map(({ id, date, hasDateTime }) => [id, date.format('D HH:mm'), hasDateTime])).toEqual([
    ['later', '5 10:15', true],
    ['PEE', '5 00:00', false],
    ['PER', '5 00:00', false],
  ]);
});

// The second row shows that a rate of 0 counts as not typed: the 12.5 units are picked instead.
// The amount is used when neither of the others is there.
it.each([
  [{ rate: 30, unit: 12.5, amount: { value: 300 } }, ContextUnit.PERCENT, 30],
  [{ rate: 0, unit: 12.5, amount: { value: 300 } }, ContextUnit.PART, 12.5],
  [{ amount: { value: 300 } }, ContextUnit.EUR, 300],
])('shows the line %j in the unit in which it was typed', (line, unit, value) => {
  expect(factory.buildInvestmentChangeDemand(demandRecord('1', { into: [line] }))).toMatchObject({
    unit: { unit },
    receivingProducts: [{ value }],
  });
});

it('reads a deadline without an offset as Paris time', () => {
  const { deadline } = factory.buildInvestmentChangeDemand(
    demandRecord('1', { deadlineTime: '2024-07-05T23:59:00' }),
  );
  // Paris is two hours ahead of UTC in July, so 23:59 there is 21:59 UTC. Naming the instant in
  // UTC keeps the test independent of the machine's time zone.
  expect(deadline?.toISOString()).toBe('2024-07-05T21:59:00.000Z');
});

describe('the body of a demand', () => {
  // By default the first fund gets 0 and the second 10.1234, so the body must leave out the first
  // and keep all four decimals of the second.
  function bodyOf(record: Partial<IssuingOption>, unit: ContextUnit, values = [0, 10.1234]) {
    const { products } = TestBed.inject(TransferableProductsChoiceFactory).buildProductsChoice([
      issuingPlan('PEI', issuingOption('a', record)),
    ]);
    // A plan split by availability or compartment holds its options under optionsByDetails, and
    // one without such a split holds them directly.
    const options = products[0]?.optionsByDetails?.[0]?.options ?? products[0]?.options ?? [];
    const filled = (options[0]?.receivingProducts ?? []).map((plan) =>
      TransferOptions.receivingProduct({
        ...plan,
        options: plan.options.map((option, i) => ({ ...option, value: values[i] ?? 0 })),
      }),
    );
    // The round trip through JSON drops keys that are undefined, so the comparison is made on what
    // would travel in a request.
    return JSON.parse(JSON.stringify(factory.buildPostTransferVm(options, filled, { unit }))) as unknown;
  }
  const compartment = { type: 'VOLUNTARY_INVESTMENT', isFrenchTaxFreeOpportunity: true };
  // Figures of the holding that are part of the compartment record but must not appear in the
  // body.
  const held = { savingAmount: { value: 1 }, transferableUnits: 1 };
  const inEuros = { amount: { value: 10.1234, currencyCode: 'EUR' } };

  // The rows cover an undivided option, one available now, one available from a given day, and two
  // compartments. The type 'NEW' has no counterpart in the request, so just the tax flag is
  // expected for it.
  it.each<[Partial<IssuingOption>, ContextUnit, object, object]>([
    [{}, ContextUnit.EUR, {}, inEuros],
    [
      { availabilities: [availability('now', 1)] },
      ContextUnit.PART,
      { availability: { isAvailable: true } },
      { unit: 10.1234 },
    ],
    [
      { availabilities: [availability('2027-06-01T00:00:00Z', 1)] },
      ContextUnit.PERCENT,
      { availability: { isAvailable: false, date: '2027-06-01' } },
      { rate: 10.1234 },
    ],
    [
      { frenchInvestmentCompartments: [{ ...compartment, ...held }] },
      ContextUnit.EUR,
      { frenchInvestmentCompartment: compartment },
      inEuros,
    ],
    [
      { frenchInvestmentCompartments: [{ ...compartment, ...held, type: 'NEW' }] },
      ContextUnit.EUR,
      { frenchInvestmentCompartment: { isFrenchTaxFreeOpportunity: true } },
      inEuros,
    ],
  ])('names the part and the filled funds, unrounded (%#)', (record, unit, part, figure) => {
    expect(bodyOf(record, unit)).toEqual({
      issuingProduct: { id: 'PEI', issuingInvestmentOption: { id: 'a', ...part } },
      receivingProduct: { id: 'PEE', receivingInvestmentOptions: [{ id: 'shares', ...figure }] },
    });
  });

  it('does not exist before a figure is typed', () => {
    // With no values each fund gets 0, no product has a positive total, and the body is null.
    expect(bodyOf({}, ContextUnit.EUR, [])).toBeNull();
  });
});
