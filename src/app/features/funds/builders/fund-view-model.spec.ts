/*
 * Checks how API fund records become lines, donuts, option cards and the data of the fund page,
 * with stub texts and colours that make the expected strings readable. Small helpers make minimal
 * records, and a test overrides only the fields it is about. The page tests first give the
 * products their view form and then compose them, since the composition works on that form.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { StyleProvider } from '@core/context/style-provider';
import type { BlockingPeriod } from '@core/models/payment';
import type { AvailableFund, AvailableProduct } from '@core/models/saving';
import { provideTestApp } from '@core/testing/test-app';
import type { FundAlertOptionVm } from '../alerts/models/fund-alert';
import { EsgAllocationFactory } from '../models/esg-allocation';
import { createFundByFcp, FundByFcp } from '../models/fund-by-fcp';
import type { PositionFund } from '../models/saved-position';
import { alertRecord, euros } from '../testing/records';
import { FundSynthesisViewModel } from './fund-synthesis-view-model';
import { FundViewModel } from './fund-view-model';

/**
 * The two fallback texts differ on purpose of telling them apart: "Other" names the slice that
 * groups small funds, "Else" the asset class AUTRE.
 */
const texts = {
  component: {
    common: { devise: ' €', other: 'Other', 'assets-class': { ACTION: 'Shares', AUTRE: 'Else' } },
    'saving-detail': { 'compte-courant-bloque': 'Blocked account' },
    transaction: { bo: { fund: { 'blocking-period': '{{product}}: {{years}} years' } } },
    'fund-alert-management': {
      form: {
        'fund-name': '<b>{{fundName}}</b>',
        'part-value-info': '{{partValue}} on {{date}}',
        'reference-value-info': 'from {{partValue}}',
        'last-value-info': 'now {{partValue}}',
      },
    },
  },
};

let viewModel: FundViewModel;
beforeEach(() => {
  // Colours come back as their index or their key, so a test can tell which slice or class was
  // asked for without real styles.
  const styles: Partial<StyleProvider> = {
    getDonutColors: (count) => Array.from({ length: count }, (_, index) => `color ${index}`),
    readAssetsClassColor: (key) => key,
  };
  // The providers must be set before the first inject, because TestBed cannot be configured once
  // its injector exists.
  TestBed.configureTestingModule({
    providers: [provideTestApp({ texts: [texts] }), { provide: StyleProvider, useValue: styles }],
  });
  viewModel = TestBed.inject(FundViewModel);
});

const line = (id: number, fields: Partial<FundByFcp> = {}) =>
  createFundByFcp({ id, title: `f${id}`, ...fields });
/**
 * The fields of fund come last in the spread, so a test can replace even the default label.
 */
const position = (code: string, fundId: number, fund: Partial<PositionFund> = {}) => ({
  product: { code },
  fund: { fundId, label: `f${fundId}`, ...fund },
});

describe('lines of the savings', () => {
  it('sums a fund over its plans exactly, in the order and with the plan of its first position', () => {
    // Amounts are chosen to catch plain floating-point sums, where 0.1 + 0.2 gives
    // 0.30000000000000004 and 1.1 + 2.2 gives 3.3000000000000003. Fund 9 comes before fund 2, so
    // grouping through an object with numeric keys, which sorts them, would fail too.
    const lines = viewModel.buildFundsByFcp([
      position('PEE', 9, { amount: euros(0.1), units: 1.1 }),
      position('PEE', 2),
      position('PER', 9, { amount: euros(0.2), units: 2.2 }),
    ]);
    expect(lines).toMatchObject([
      { id: 9, productCode: 'PEE', amount: 0.3, shares: 3.3 },
      { id: 2, amount: 0, shares: 0 },
    ]);
  });

  // A null gain means that no position gave one. A single given 0, or 5 and -5 together, must stay
  // a real 0.
  it.each([
    [[undefined, undefined], null],
    [[undefined, euros(0)], 0],
    [[euros(5), undefined, euros(-5)], 0],
  ])('tells gains never given from gains that add up to 0: %j', (gains, gainOrLoss) => {
    // All positions share fund 1, so the result is one line however many gains the row has.
    const positions = gains.map((gainsOrLossesAmount) => position('PEE', 1, { gainsOrLossesAmount }));
    expect(viewModel.buildFundsByFcp(positions)).toMatchObject([{ gainOrLoss }]);
  });

  it('escapes the label in the alert sentence, and names a unit value only when there is one', () => {
    const lines = viewModel.buildFundsByFcp([
      position('PEE', 1, { label: 'R&D <5', lastValue: { amount: euros(24.5), date: '2026-03-26' } }),
      position('PEE', 2, { lastValue: {} }),
    ]);
    // The label has both an ampersand and a less-than sign, while the bold tags come from the text
    // itself and must stay markup. An empty lastValue counts as no unit value, which gives an
    // empty sentence.
    expect(lines).toMatchObject([
      { fundAlertFormFundTitle: '<b>R&amp;D &lt;5</b>', fundAlertFormPartValue: '24.50 € on 26/03/2026' },
      { valuePart: undefined, fundAlertFormPartValue: '' },
    ]);
  });

  it('adds what is held through directed schemes', () => {
    const direct = position('PEE', 1, {
      assetClass: 'ACTION',
      amount: euros(10),
      units: 2,
      gainsOrLossesAmount: euros(1),
    });
    // Scheme funds have string ids where positions have numbers, so '1' has to meet the direct
    // fund 1. Fund 7 is held only through the two schemes and must still become one line.
    const schemes = [
      { adhesionFundList: [{ id: '7', label: 'f7', assetClass: 'MIXTE', amount: euros(1) }] },
      {
        adhesionFundList: [
          {
            id: '1',
            label: 'other label',
            assetClass: 'ACTION',
            amount: euros(5),
            units: 1.5,
            gainsOrLossesAmount: euros(-3),
          },
          { id: '7', label: 'f7', assetClass: 'MIXTE', amount: euros(2) },
        ],
      },
    ] as const;
    // Fund 1 adds 10 + 5, 2 + 1.5 units and 1 - 3, and keeps its direct title rather than "other
    // label". Fund 7 adds 1 + 2, and its gain stays null as neither scheme gives one.
    expect(viewModel.buildFundsByFcpDistribution([direct], schemes)).toMatchObject([
      { id: 1, title: 'f1', amount: 15, shares: 3.5, gainOrLoss: -2 },
      { id: 7, title: 'f7', amount: 3, shares: 0, gainOrLoss: null },
    ]);
    // The direct fund is passed twice: its amount counts twice, 10 + 10 + 5 = 25, but its id is
    // listed once. Scheme funds add to the amounts without adding an id, hence the empty list for
    // MIXTE.
    expect(viewModel.buildFundsByAssetsClassDistribution([direct.fund, direct.fund], schemes)).toEqual([
      { assetsClass: 'ACTION', fundIds: [1], amount: 25 },
      { assetsClass: 'MIXTE', fundIds: [], amount: 3 },
    ]);
  });
});

describe('lines of the forms', () => {
  const product = { code: 'PEE', displayableCode: 'PEE LT', displayableLabel: 'Plan' };

  // Of these rows only a lock of 3 years that is not tied to retirement gets a subtitle. The usual
  // 5 years, a retirement lock and a missing duration all leave it undefined.
  it.each<[BlockingPeriod | undefined, string | undefined]>([
    [{ retirement: false, years: 3 }, 'PEE: 3 years'],
    [{ retirement: false, years: 5 }, undefined],
    [{ retirement: true, years: 3 }, undefined],
    [{ retirement: false }, undefined],
    [undefined, undefined],
  ])('mention an unusual lock only: %j', (blockingPeriod, subTitle) => {
    expect(viewModel.buildFundByFcpForInvestments({ label: 'f', blockingPeriod }, product).subTitle).toBe(
      subTitle,
    );
  });

  // A code that is not a number, or none at all, falls back to 0 instead of NaN.
  it.each([
    ['3101', 3101],
    ['CCB', 0],
    [undefined, 0],
  ])('read the profit-sharing number %s as the id %i', (number, id) => {
    const option = { id: 'o', type: 'FUND', label: 'f', number } as const;
    expect(viewModel.buildFundsByFcpForBo(option, { productCode: 'PEE' })?.id).toBe(id);
  });
});

describe('donuts', () => {
  // Fund id n holds n + 1, so the funds arrive with the smallest amount first and the donut has to
  // sort them.
  const funds = (count: number) => Array.from({ length: count }, (_, id) => line(id, { amount: id + 1 }));

  it('has a slice for each of ten funds, and groups the smallest of eleven', () => {
    expect(viewModel.buildDonutDatasByFcp(funds(10)).datas.map(({ amount }) => amount)).toEqual([
      10, 9, 8, 7, 6, 5, 4, 3, 2, 1,
    ]);
    // Eleven funds make nine slices of their own and one group, ten in all. The group adds 1 + 2 =
    // 3, equal to the amount of F2, yet it stays last and takes the tenth colour.
    expect(viewModel.buildDonutDatasByFcp(funds(11)).datas.slice(8)).toMatchObject([
      { libelle: 'F2', amount: 3, order: 0 },
      { libelle: 'OTHER', amount: 3, order: 1, color: 'color 9' },
    ]);
  });

  it('translates titles, escapes them in the tooltip and keeps the order of equal amounts', () => {
    // Equal amounts show whether the sort is stable. The first title is a translation key and the
    // second is markup, which stays raw in the libelle but must be escaped in the tooltip.
    const { datas } = viewModel.buildDonutDatasByFcp([
      line(0, { title: 'component.saving-detail.compte-courant-bloque', amount: 5 }),
      line(1, { title: '<img>', amount: 5 }),
    ]);
    expect(datas.map(({ libelle }) => libelle)).toEqual(['BLOCKED ACCOUNT', '<IMG>']);
    expect(datas[1]?.tooltip).toMatch(/>&lt;IMG&gt;<\/p>.*>5\.00 €<\/p>/);
  });

  it('shows a group without a class as the other class, in two columns of captions', () => {
    // The second group has no assetsClass at all, as happens when funds come without one. It takes
    // the text of AUTRE and the colour key "other".
    const groups = [
      { assetsClass: 'ACTION' as const, fundIds: [], amount: 2 },
      { fundIds: [], amount: 1 },
    ];
    expect(viewModel.buildDonutDatasByAssetsClass(groups)).toMatchObject({
      captionFlexPercent: '50',
      datas: [
        { libelle: 'SHARES', color: 'equity' },
        { libelle: 'ELSE', color: 'other' },
      ],
    });
    // With a single group left, the captions take the full width.
    expect(viewModel.buildDonutDatasByAssetsClass(groups.slice(1)).captionFlexPercent).toBe('100');
  });
});

describe('option cards', () => {
  // The code may be a number or a numeric string. An unknown one such as 7 gives null on the card,
  // although the factory throws when it is asked to build it.
  it.each([
    [8, 'ARTICLE_8'],
    ['9', 'ARTICLE_9'],
    [7, null],
    [undefined, null],
  ])('read the sustainability code %j as %s', (esgAllocationCode, expected) => {
    expect(viewModel.buildInvestmentOptions([line(1, { esgAllocationCode })]).get(1)?.esgAllocation).toBe(
      expected,
    );
  });

  it('have a factory that refuses an unknown sustainability code', () => {
    expect(() => EsgAllocationFactory.build(7)).toThrow('Unknown ESG allocation type');
  });

  it.each([
    [undefined, 'CREATE'],
    ['ACTIVE', 'UPDATE'],
    ['EXPIRED', 'UPDATE'],
    ['TERMINATED', 'VIEW'],
    ['CANCELED', null],
  ] as const)('offer for an alert %s the action %s', (status, action) => {
    // An undefined status leaves alert undefined, which stands for an option on which no alert
    // exists yet, hence CREATE.
    expect(
      viewModel.buildInvestmentOptionAlertAction({ fundId: 1, alert: status && { id: 1, status } }),
    ).toBe(action);
  });
});

describe('the fund page', () => {
  const fund = (id: number, fields: Partial<AvailableFund> = {}): AvailableFund => ({
    id,
    label: `f${id}`,
    ...fields,
  });
  const plan = (
    code: string,
    funds: AvailableFund[],
    fields: Partial<AvailableProduct> = {},
  ): AvailableProduct => ({
    code,
    displayableProductCode: code,
    displayableProductLabel: 'Plan',
    conventionNumber: 1,
    funds,
    ...fields,
  });
  // Goes through both steps of the page. buildComposition needs products whose funds are a list,
  // which transformProductsToProducVmModel makes sure of, and firstValueFrom turns its observable
  // into a promise.
  const compose = (
    products: AvailableProduct[],
    options: FundAlertOptionVm[] = [],
    alerts = [alertRecord(1)],
  ) =>
    firstValueFrom(
      viewModel.buildComposition(viewModel.transformProductsToProducVmModel(products), options, alerts),
    );

  it('has a filter for each plan with funds, between all funds and those open to payments', async () => {
    // The two PEE plans of convention 1 share a filter, so fund 1 shows 1 + 2 = 3 there.
    // Convention 2 keeps its own 4, and all of them give 7. PER has no fund and gets no filter.
    // Only the first record is open to payments, so the last filter counts 1.
    const { productFilters, fundsByFilter, investmentOptions } = await compose([
      plan('PEE', [fund(1, { savingAmount: euros(1), investmentOpened: true }), fund(2)]),
      plan('PER', []),
      plan('PEE', [fund(1, { savingAmount: euros(2) })]),
      plan('PEE', [fund(1, { savingAmount: euros(4) })], { conventionNumber: 2 }),
    ]);
    const shown = productFilters.map((filter) => [
      filter.key,
      fundsByFilter.get(filter)?.map(({ id, amount }) => `${id}: ${amount}`),
    ]);
    expect(shown).toEqual([
      ['all', ['1: 7', '2: 0']],
      ['PEE - Plan - 1', ['1: 3', '2: 0']],
      ['PEE - Plan - 2', ['1: 4']],
      ['investment', ['1: 1']],
    ]);
    // The convention number separates the keys but is not part of the label.
    expect(productFilters[1]?.label).toBe('PEE - Plan');
    expect(investmentOptions.get(1)?.amount).toBe(7);
  });

  it('keeps its two fixed filters when there is no fund', async () => {
    // The plan exists without funds, so "all" has no entry in the composition while "investment"
    // has an empty list.
    const { productFilters, selectedFunds, composition } = await compose([plan('PEE', [])]);
    expect(productFilters.map((filter) => composition.get(filter))).toEqual([undefined, []]);
    expect(selectedFunds).toBeUndefined();
  });

  it('lists the blocked current account first, as no fund, and reads performances from their amounts', async () => {
    // A performance of 0 must be kept as 0, while a period without a performance gives null.
    const offered = fund(1, {
      percentagePerformance1year: { value: 0 },
      minimumInvestmentPeriod: { value: 6, unit: 'MONTH' },
    });
    const { investmentOptions } = await compose([plan('RSP', [offered], { bca: { amount: euros(30) } })]);
    expect([...investmentOptions.values()]).toMatchObject([
      { id: 0, isFund: false, label: 'Blocked account', amount: 30, horizon: null },
      { id: 1, isFund: true, performances: { one: 0, three: null }, horizon: { amount: 6, type: 'month' } },
    ]);
  });

  it('gives the values of an alert only to a fund that has an alert option', async () => {
    // Both alerts carry the same amounts and only fund 101 is given an option, so the option alone
    // decides which fund shows them.
    const values = { referenceValuationAmount: euros(10), lastValuationAmount: euros(11) };
    const { selectedFunds = [] } = await compose(
      [plan('PEE', [fund(101), fund(102)])],
      [{ fundId: 101 }],
      [alertRecord(1, values), alertRecord(2, values)],
    );
    expect(
      selectedFunds.map((shown) => [shown.fundAlertFormPartReferenceValue, shown.lastValuePart]),
    ).toEqual([
      ['from 10.00 €', 11],
      [undefined, undefined],
    ]);
  });

  it('charts funds of the same risk and period in one column, and none that lacks either', () => {
    const charted = (
      id: number,
      levelOfRisk?: number,
      minimumInvestmentPeriod?: number,
      periodUnit: 'YEAR' | 'MONTH' = 'YEAR',
    ) => line(id, { levelOfRisk, minimumInvestmentPeriod, periodUnit });
    // Funds 1 and 3 share a column, while 12 months stay apart from 1 year. Fund 4 lacks a risk
    // and fund 5 a period, so both are left out, but fund 6 stays because 0 is a value.
    const columns = TestBed.inject(FundSynthesisViewModel).buildFundSynthesisChartDataFunds([
      charted(1, 4, 1),
      charted(2, 4, 12, 'MONTH'),
      charted(3, 4, 1),
      charted(4, undefined, 1),
      charted(5, 4),
      charted(6, 0, 0),
    ]);
    expect(columns.map(({ labels }) => labels)).toEqual([['f1', 'f3'], ['f2'], ['f6']]);
  });
});
