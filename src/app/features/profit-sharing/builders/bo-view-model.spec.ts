/*
 * Checks the allocation model through the real injected builders, and the contribution factory
 * through its static method. The cases cover the subtitle, the estimated contribution, the label
 * of the legal part and the investment advised under each type of ceiling. Fixtures supply a
 * complete allocation, and a test overrides just the fields it is about.
 */
import { TestBed } from '@angular/core/testing';
import type { GlobalMatchingContribution, ProfitSharing } from '@core/models/profit-sharing';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/profit-sharing/model/en.json';
import { allocation, euros } from '../testing/fixtures';
import { BoContributionFactory } from './bo-contribution-factory';
import { BoViewModel } from './bo-view-model';

describe('the model of an allocation', () => {
  // The 11 is the marginal tax rate that `buildBo` requires; no assertion here is about it.
  const build = (fields: Partial<ProfitSharing>, estimate?: number) =>
    TestBed.inject(BoViewModel).buildBo(allocation(fields), 11, estimate);

  // Loading the English texts lets the cases compare displayed words instead of translation keys.
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

  // The first row has no second element, so an allocation without extra fields must have an
  // undefined subtitle.
  it.each<[Partial<ProfitSharing>, string?]>([
    [{}],
    [{ periodStart: '2022-07-01', periodEnd: '2023-06-30' }, 'Financial year 2022 / 2023'],
    [{ periodStart: '2023-03-01', periodEnd: '2023-08-31' }, 'March 2023 / August 2023'],
    [
      {
        periodEnd: '2023-12-31',
        processing: 'MANDATORY_PROFIT_SHARING_BALANCE',
        processingOperationName: 'GROUP BONUS',
      },
      'Group bonus - Balance - Financial year 2023',
    ],
  ])('of %j is subtitled %s', (fields, subtitle) => {
    expect(build(fields).subtitle).toBe(subtitle);
  });

  // No estimate and an estimate of 0 must differ: the first shows no total and no warning, the
  // second says that everything was received. With 300, the total is the allocation plus the
  // estimate.
  it.each([
    [undefined, /^$/, false],
    [0, /already received all/, true],
    [300, /1,300\.00/, true],
  ])('tells an estimated contribution of %s', (estimate, total, warns) => {
    const [invest, , receive] = build({}, estimate).choices;
    expect(invest?.totalWithAmount).toMatch(total);
    expect(!!receive?.warning).toBe(warns);
  });

  // 1000 stands for the whole allocation, so no label is expected; 800 leaves another part, so the
  // legal one is named.
  it.each([
    [1000, undefined],
    [800, 'Net legal part'],
  ])('details a legal part of %s only when it is not the whole', (legal, label) => {
    expect(
      build({ legalNetAmountAllocated: euros(legal) }).boInfoCalculated?.legalNetAmountAllocatedLabel,
    ).toBe(label);
  });
});

describe('the simulation of a whole allocation', () => {
  // 0.1 and 0.2 are chosen because plain addition gives 0.30000000000000004, which would fail the
  // exact comparison with 0.3.
  const maximizations = [
    { product: 'MUTUAL', investment: euros(900), employerContribution: euros(1) },
    { product: 'PEE', investment: euros(0.1), employerContribution: euros(1) },
    { product: 'PEI', investment: euros(0.2), employerContribution: euros(1) },
  ];

  // The mutual ceiling takes the `MUTUAL` line alone, the product ceiling sums the two others, and
  // no ceiling gives no advice.
  it.each([
    ['MUTUAL_CONTRIBUTION', 900],
    ['PRODUCT_CONTRIBUTION', 0.3],
    ['NO_CONTRIBUTION', undefined],
  ] as const)('under %s advises to invest %s', (ceilingType, amount) => {
    const answer: GlobalMatchingContribution = { employerContribution: { ceilingType, maximizations } };
    expect(BoContributionFactory.buildGlobalContribution(answer)?.employerInvestmentMaximizationAmount).toBe(
      amount,
    );
  });
});
