/*
 * Checks the advice builders and the alert model on small hand-made records. The two helpers fill
 * in a valid default, so each test states only the part it is about. The expected numbers pin
 * exact percentages, the order of the funds and the inputs that must be refused.
 */
import type { Advice } from '@core/models/advice';
import { AdvisableProductAlert } from '../models/advisable-product-alert';
import { ArbitrationAdviceFactory } from './arbitration-advice-factory';
import { ProfitSharingAdviceFactory } from './profit-sharing-advice-factory';

const fund = (fundId: string, rate: number) => ({ rate, fund: { fundId, label: `F${fundId}` } });
/**
 * The default project points to the product PEE; tests rely on it to choose the matching order.
 */
const advice = (changes: Partial<Advice>): Advice => ({
  id: '1',
  project: { id: 'p', aim: 'SAVING', horizon: 5, product: { id: 'PEE' } },
  ...changes,
});

describe('a profit-sharing advice', () => {
  it('lists the funds of the project’s plan by rate, then by the number of their id', () => {
    // The PERCO order must be ignored, as the project is about PEE. Funds 12 and 9 tie at 0.07,
    // and as plain text "12" would come first.
    const advisedOrders = [
      { product: { id: 'PERCO' }, investmentOptions: [fund('1', 1)] },
      { product: { id: 'PEE' }, investmentOptions: [fund('12', 0.07), fund('9', 0.07), fund('30', 0.86)] },
    ];
    expect(
      ProfitSharingAdviceFactory.buildProfitSharingAdvice(advice({ advisedOrders })).repartitionByFunds,
    ).toEqual([
      { libelle: 'F30', amount: 86, color: '#8029C5' },
      { libelle: 'F9', amount: 7, color: '#D1005D' },
      { libelle: 'F12', amount: 7, color: '#00807F' },
    ]);
  });

  // ACTION comes twice: 0.29 is kept and 0.5 dropped. The thirteen funds share one rate, so the
  // last place goes to fund 12, for which the chart has no colour left.
  it('keeps the first entry of an asset class, and is grey where it has no colour', () => {
    const view = ProfitSharingAdviceFactory.buildProfitSharingAdvice(
      advice({
        assetClassAllocations: [
          { code: 'ACTION', rate: 0.29 },
          { code: 'ACTION', rate: 0.5 },
          { code: 'AUTRE', rate: 0.71 },
        ],
        advisedOrders: [
          {
            product: { id: 'PEE' },
            investmentOptions: Array.from({ length: 13 }, (_, i) => fund(`${i}`, 0.05)),
          },
        ],
      }),
    );
    expect(view.repartitionByAssetClasses).toEqual([
      { ratio: 29, bgColor: '#24916C' },
      { ratio: 71, bgColor: '#CAC8CC' },
    ]);
    expect(view.repartitionByFunds[12]?.color).toBe('#CAC8CC');
  });
});

it('builds an arbitration from a portfolio advice only', () => {
  // The rate 0.07 must give exactly 7, which a plain floating-point product with 100 does not.
  const advisedOrders = [{ issuingOrder: fund('1', 1), receivingOrders: [fund('2', 0.07)] }];
  expect(
    ArbitrationAdviceFactory.buildArbitrationAdvice(advice({ type: 'PORTFOLIO', advisedOrders })),
  ).toMatchObject({
    productId: 'PEE',
    orders: [
      { issuingOrder: { ratePercentage: 100 }, receivingOrders: [{ fundLabel: 'F2', ratePercentage: 7 }] },
    ],
  });
  expect(() => ArbitrationAdviceFactory.buildArbitrationAdvice(advice({ type: 'PROFIT_SHARING' }))).toThrow(
    'not portfolio',
  );
  expect(() => ArbitrationAdviceFactory.buildArbitrationAdvice(null)).toThrow('missing');
});

// A fraction and a percentage are both accepted: 0.07 and 7 percent are the same, while 5 stays 5.
// The lowest accepted fraction here, 0.005, ends up as 1.
describe('the threshold of an alert', () => {
  it.each([
    [0.005, 1, 0.01],
    [0.07, 7, 0.07],
    [0.1, 10, 0.1],
    [5, 5, 0.05],
  ])('%d is %d percent', (given, threshold, thresholdInPercent) => {
    expect(new AdvisableProductAlert('1', 'PEE', given, true)).toMatchObject({
      threshold,
      thresholdInPercent,
    });
  });

  // 0.004 is too small, 0.2 would be 20 percent, and 10.5 is above the limit.
  it.each([0.004, 0.2, 10.5])('%d is refused', (given) => {
    expect(() => new AdvisableProductAlert('1', 'PEE', given, true)).toThrow('between 1 and 10');
  });
});
