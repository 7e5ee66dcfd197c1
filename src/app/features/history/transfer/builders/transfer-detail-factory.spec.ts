/*
 * Pins down what the factory makes of a past transfer: its wording, the signs of the fees, the
 * totals and the matching of additional investments. Small helpers build the records, and each
 * test reads the detail that comes back. The English texts are loaded, so expectations hold the
 * displayed words, while the history facade is an empty object that offers the factory nothing to
 * call.
 */
import { TestBed } from '@angular/core/testing';
import type { TransferKind } from '@core/models/transfer-values';
import { provideTestApp } from '@core/testing/test-app';
import history from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/transfer/en.json';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import type { IssuingOption, PastTransfer, ReceivingOption } from '../models/past-transfer';
import { TransactionHistoryTransferDetailFactory } from './transfer-detail-factory';

beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ texts: [history, texts] }),
      { provide: TransactionHistoryFacade, useValue: {} },
    ],
  }),
);

/**
 * The figures agree with each other: 4 units at 250 make 1000.
 */
const fund: IssuingOption = {
  label: 'Bonds',
  type: 'FUND',
  amount: { value: 1000 },
  units: 4,
  disvestmentValue: { amount: { value: 250 }, date: '2024-03-01' },
};
const outOf = (...issuingInvestmentOptions: IssuingOption[]): PastTransfer => ({
  issuingProducts: [{ productCode: 'PEE', issuingInvestmentOptions }],
});
const bought = (id: string, value: number, more?: ReceivingOption): ReceivingOption => ({
  id,
  label: id,
  amount: { value },
  ...more,
});
/**
 * Supplies an issuing plan by default, since without one there is no detail. The spread is
 * shallow, so a record with its own issuingProducts replaces the default whole.
 */
const build = (record: PastTransfer) =>
  TestBed.inject(TransactionHistoryTransferDetailFactory).buildTransferDetail({ ...outOf(fund), ...record });

it('gives nothing without an issuing plan', () => {
  expect(build({ issuingProducts: [] })).toBeUndefined();
});

// The columns are the kind, the issuing options, then the expected title, initiator and fee label.
// A single fund is named in the title of a fund switch, while two leave it general. An undefined
// initiator is expected for the last three rows, and a missing kind is worded as a plain transfer.
it.each<[TransferKind | undefined, IssuingOption[], string, string | undefined, string]>([
  ['ARBITRATION', [fund], 'Fund switch from Bonds', 'You', 'Switching fees'],
  ['ARBITRATION', [fund, fund], 'Fund switch', 'You', 'Switching fees'],
  ['TRANSFER', [{ type: 'BCA' }], 'Transfer from the blocked account', 'You', 'Transfer fees'],
  ['RELOCKIN', [fund], 'Reinvestment of available savings', 'You', 'Switching fees'],
  ['REALLOCATION', [fund], 'Managed allocation rebalanced', undefined, 'Switching fees'],
  ['COLLECTIVE_TRANSFER', [{}], 'Group transfer', undefined, 'Transfer fees'],
  [undefined, [fund], 'Transfer', undefined, 'Transfer fees'],
])('words a transfer of kind %s (%#)', (type, options, ...expected) => {
  const detail = build({ type, ...outOf(...options) });
  expect([detail?.dataTitle, detail?.initiator, detail?.issuingOptions[0]?.arbitrationFeeLabel]).toEqual(
    expected,
  );
});

it('takes the fees off what leaves, and totals only the levies among them', () => {
  const fees = {
    redemptionFees: { value: 10 },
    transferFees: { value: 5 },
    socialContributions: { value: 2 },
  };
  // The first option nets 1000 - 10 - 5 - 2 = 983. The second has a transfer fee of 0, which must
  // come out as undefined and not as a zero fee.
  const detail = build(outOf({ ...fund, ...fees }, { ...fund, type: 'BCA', transferFees: { value: 0 } }));
  expect(detail?.issuingOptions).toMatchObject([
    { redemptionFee: -10, arbitrationFee: -5, csgGrds: -2, totalNetAmount: 983, sharesDivestedNumber: 4 },
    { arbitrationFee: undefined, totalNetAmount: 1000 },
  ]);
  // This option still carries the 4 units copied from fund, so it is the BCA type that must keep
  // the count out.
  expect(detail?.issuingOptions[1]).not.toHaveProperty('sharesDivestedNumber');
  // The sums are 1000 + 1000 = 2000 and 983 + 1000 = 1983. The redemption fee lowers the net total
  // but must have no entry of its own.
  expect(detail?.totalIssuingBlock).toMatchObject({ amount: 2000, csgGrds: -2, totalNetAmount: 1983 });
  expect(detail?.totalIssuingBlock).not.toHaveProperty('redemptionFee');
});

it('gives a unit value no date that was not sent', () => {
  // The second option has a unit value but no date, and must get no tooltip text instead of an
  // invented date.
  const detail = build(outOf(fund, { ...fund, disvestmentValue: { amount: { value: 250 } } }));
  expect(detail?.issuingOptions.map((line) => line.sharesValueTooltipContent)).toEqual([
    expect.stringContaining('2024'),
    undefined,
  ]);
});

it('adds the fees back to what arrives, and sums the rates exactly', () => {
  // The amount adds the fee back to what arrived: 980 + 20 = 1000 for a, and 1000 + 0.1 + 0.2 =
  // 1000.3 in total. The comparison is exact, so a plain floating-point sum, where 0.1 + 0.2 gives
  // 0.30000000000000004, could fail it.
  const receivingInvestmentOptions = [
    bought('a', 980, { rate: 33.4, entranceFees: { value: 20 } }),
    bought('b', 0.1, { rate: 33.3 }),
    bought('c', 0.2, { rate: 33.3 }),
  ];
  const detail = build({ receivingProducts: [{ receivingInvestmentOptions }] });
  expect(detail?.totalBlock).toMatchObject({
    rate: 100,
    amount: 1000.3,
    entranceFee: -20,
    totalNetAmount: 980.3,
  });
});

it('matches the employer’s contribution by fund and plan, and counts it once', () => {
  // Fund a is bought in plan 1, but the additional investment in a belongs to plan 2. The fund
  // matches and the plan doesn't, so it gets a line of its own without an amount, after the bought
  // ones. Fund b matches on both and keeps its 0.2 on its line.
  const detail = build({
    receivingProducts: [
      { id: '1', receivingInvestmentOptions: [bought('a', 40)] },
      {
        id: '2',
        receivingInvestmentOptions: [bought('b', 60)],
        additionalInvestments: [{ additionalInvestmentOptions: [bought('a', 0.1), bought('b', 0.2)] }],
      },
    ],
  });
  expect(
    detail?.receivingOptions.map((line) => [
      line.title,
      line.amount,
      line.additionalInvestmentOptions?.amount,
    ]),
  ).toEqual([
    ['a', 40, undefined],
    ['b', 60, 0.2],
    ['a', undefined, 0.1],
  ]);
  // The line without a match counts as a fund too: two plans, three lines.
  expect(detail?.receivingProductFundsNumber).toBe('2 plans, 3 funds');
  // The additional part is 0.1 + 0.2 = 0.3 and stays apart from the amount of 40 + 60 = 100.
  expect(detail?.totalBlock).toMatchObject({ amount: 100, additionalInvestmentOptions: { amount: 0.3 } });
});
