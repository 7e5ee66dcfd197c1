/*
 * Checks how a payment demand is turned into cards, totals, titles and notices. Small builders
 * assemble a demand from funds, plans and payments, and the real factory runs on the real English
 * texts, so expected strings are what a user reads. The figures are chosen so that a missing,
 * repeated or inexactly added amount changes the result.
 */
import { TestBed } from '@angular/core/testing';
import type {
  PaymentDemandInvestmentOption,
  PaymentDemandPayment,
  PaymentDemandRecord,
} from '@core/models/operation-records';
import type { PayoutMethod } from '@core/models/redemption-values';
import { provideTestApp } from '@core/testing/test-app';
import history from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/en.json';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/history/payment-demand/en.json';
import savings from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/savings/en.json';
import { TransactionHistoryFacade } from '../../data/transaction-history-facade';
import { PaymentDemandDetailFactory } from './payment-demand-detail-factory';

// The facade is an empty object, so there is no selected transaction and the company name stays
// undefined in these tests.
beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ texts: [history, texts, savings] }),
      { provide: TransactionHistoryFacade, useValue: {} },
    ],
  }),
);

/**
 * The gross of 100.1 has a decimal part so that adding it up several times would expose rounding
 * errors.
 */
const fund: PaymentDemandInvestmentOption = {
  id: 'f',
  type: 'FUND',
  label: 'Bonds',
  gross: { value: 100.1 },
  units: 3,
  disvestmentValue: { amount: { value: 12.3 }, date: '2024-03-01' },
};
/**
 * Each plan built here has the id 'p', so several of them count as one plan.
 */
const plan = (...investmentOptions: PaymentDemandInvestmentOption[]) => ({
  id: 'p',
  displayableCode: 'PEE',
  investmentOptions,
});
/**
 * The two levies differ on purpose: the social one has a rate and is repeated on each card, while
 * the mandatory one has rate 0 and appears only with the payment's fees. Given fields replace the
 * defaults whole, nested objects included.
 */
const payment = (fields?: PaymentDemandPayment): PaymentDemandPayment => ({
  products: [plan(fund)],
  fee: { value: 12.5 },
  heldVat: { value: 0.1 },
  socialContributions: { amount: { value: 5 }, rate: 17.2 },
  mandatoryContributions: { amount: { value: 2 }, rate: 0 },
  net: { value: 80.1 },
  ...fields,
});
const build = (payments?: PaymentDemandPayment[], fields?: Partial<PaymentDemandRecord>) =>
  TestBed.inject(PaymentDemandDetailFactory).buildDetail({ id: '1', payments, ...fields });
const rowsOf = (...payments: PaymentDemandPayment[]) =>
  build(payments)?.paymentsItems.map(({ datas }) => datas);

// The columns are folder fee, mandatory levy, social levy and net amount. Two funds in one payment
// lose all but the rated levy, since nothing else can be assigned to one fund. Two payments with
// one fund each keep their net amounts. A plan without a fund gets a card for the whole payment,
// so its figures appear in full. A folder fee of 0 disappears, whereas a social levy of 0 stays.
it.each<[string, PaymentDemandPayment[], (number | undefined)[][]]>([
  ['one fund', [payment()], [[-12.5, 2, -5, 80.1]]],
  [
    'two funds of a payment',
    [payment({ products: [plan(fund, fund)] })],
    [
      [undefined, undefined, -5, undefined],
      [undefined, undefined, -5, undefined],
    ],
  ],
  [
    'two payments',
    [payment(), payment()],
    [
      [undefined, undefined, -5, 80.1],
      [undefined, undefined, -5, 80.1],
    ],
  ],
  [
    'a fund and a plan without one',
    [payment({ products: [plan(fund), plan()] })],
    [
      [-12.5, 2, -5, 80.1],
      [-12.5, 2, -5, 80.1],
    ],
  ],
  [
    'fees of 0',
    [payment({ fee: { value: 0 }, socialContributions: { amount: { value: 0 }, rate: 0 } })],
    [[undefined, 2, 0, 80.1]],
  ],
])('puts fee, levies and net amount on the cards of %s', (_, payments, expected) => {
  expect(
    rowsOf(...payments)?.map((rows) => [
      rows.folderFees,
      rows.mandatoryContributionsFees,
      rows.socialContributionsFees,
      rows.netAmount,
    ]),
  ).toEqual(expected);
});

it('totals each payment once and exactly, from two cards on', () => {
  const single = { amount: { value: 1 }, rate: 0, isSingleStandardDebit: true };
  const detail = build([
    payment({ products: [plan(fund, fund)] }),
    payment({ heldVat: { value: 0.2 }, socialContributions: single }),
  ]);
  expect(detail?.totalBlock?.datas).toMatchObject({
    grossDisinvestedAmount: 300.3,
    folderFees: -25,
    heldVat: 0.3,
    socialContributionsFees: -6,
    containSingleStandardDebit: true,
    netAmount: 160.2,
    faxOrderFee: undefined,
  });
  // Both plans share the id 'p' and count once, while the funds are counted each time they occur.
  expect(detail?.paymentProductInvestmentOptionNumber).toBe('1 plan, 3 funds');
  expect(build([payment()])?.totalBlock).toBeUndefined();
});

// A payment without a method does not break the agreement of the others. SPECIAL is shared and so
// marked as displayed, yet has no text to show.
it.each<[(PayoutMethod | undefined)[], boolean, string | undefined]>([
  [['TRANSFER', 'TRANSFER', undefined], true, 'Bank transfer'],
  [['TRANSFER', 'CHECK'], false, undefined],
  [['TRANSFER', 'OTHER'], false, undefined],
  [['SPECIAL'], true, undefined],
])('finds the method that %j share', (methods, hasAlreadyDisplayedPaymentMethod, paymentMethod) => {
  expect(build(methods.map((method) => ({ method })))).toMatchObject({
    hasAlreadyDisplayedPaymentMethod,
    paymentMethod,
  });
});

it('names the blocked account, without units, and a plan without a code without brackets', () => {
  const products = [plan({ ...fund, type: 'BCA' }), { id: 'q', investmentOptions: [fund] }];
  expect(
    build([{ products }])?.paymentsItems.map(({ header, datas }) => [
      header.mobileTitleHeader,
      datas.unitsNumber,
    ]),
  ).toEqual([
    ['Blocked current account (PEE)', undefined],
    ['Bonds', 3],
  ]);
});

// The second fund has a unit value but no date, so its tooltip text must be missing rather than
// mention an empty or current date.
it('gives a unit value no date that was not sent', () => {
  const undated = { ...fund, disvestmentValue: { amount: { value: 12.3 } } };
  expect(rowsOf({ products: [plan(fund, undated)] })?.map((rows) => rows.unitsTooltipContent)).toEqual([
    expect.stringContaining('2024'),
    undefined,
  ]);
});

it('explains the amount of a bonus that is paid out', () => {
  expect(build([{ net: { value: 9 } }], { type: 'MANDATORY_PROFIT_SHARING', status: 'PAID' })).toMatchObject({
    detailStatus: 'Paid',
    hasNoProductAndNoFund: true,
    paymentsItems: [{ datas: { netAmount: 9, hasAmountTooltip: true } }],
  });
});

// Voluntary payments alone give no label: it takes the exemption request, and the flag then
// chooses between the two wordings.
it.each<[Partial<PaymentDemandRecord>, unknown]>([
  [{ containsVolontaryPaymentsPaid: true }, undefined],
  [{ taxExemptionDemand: true }, expect.stringContaining('includes no voluntary')],
  [{ taxExemptionDemand: true, containsVolontaryPaymentsPaid: true }, expect.stringContaining('applies to')],
])('tells the tax exemption of %j', (fields, label) => {
  expect(build(undefined, fields)?.pfuLabel).toEqual(label);
});
