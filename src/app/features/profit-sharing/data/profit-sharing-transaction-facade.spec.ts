/*
 * Tests the tax figures of the donation pages through the facade, with a real store and only the
 * HTTP layer faked. The first test follows a load from the request to the worked example; the
 * other two pass options straight to the facade and need no request.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { provideTestApp } from '@core/testing/test-app';
import { ProfitSharingTransactionFacade } from './profit-sharing-transaction-facade';

let facade: ProfitSharingTransactionFacade;
beforeEach(() => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '7' }) });
  facade = TestBed.inject(ProfitSharingTransactionFacade);
});
/**
 * Each charity takes its index as id. Without the second argument `intermediaryPayment` is
 * undefined, which counts as no intermediary.
 */
const charitiesOf = (rates: number[], intermediaryPayment?: boolean) =>
  rates.map((taxBenefitRate, id) => ({ id, taxBenefitRate, intermediaryPayment }));

it.each([
  [false, 50, [75, 66, 0], 14.31, 6.2964],
  [undefined, 50, [66], 15, 6.6],
  [true, 0, [0], 10, undefined],
])(
  'works the example out once: intermediary %s, company %i, rates %j',
  async (through, rate, rates, receives, reduction) => {
    const http = TestBed.inject(HttpTestingController);
    facade.loadProfitSharings();
    const items = [
      { companyContributionRate: 0 },
      { companyContributionRate: rate, charities: charitiesOf(rates, through) },
    ];
    // Only the second allocation has charities, so the expected reduction has to come from that
    // one. The repeated load below must be served from the store: `verify` fails on a second
    // request.
    http.expectOne(() => true).flush({ items });
    facade.loadProfitSharings();
    http.verify();
    expect(await firstValueFrom(facade.boDonationExampleTab$)).toMatchObject({
      amountTheCharityReceives: receives,
      taxesReductionAmount: reduction,
      addedTaxesForPayment: 1.1,
    });
  },
);

// In the second row the leading 0 is falsy and gives way to 66, so the minimum is 66 and not 0.
it.each([
  [[75, 66], 66, 75],
  [[0, 66], 66, 66],
  [[], null, null],
])('the rates %j range from %s to %s', (rates, minTaxBenefitRate, maxTaxBenefitRate) => {
  const range = facade.getMinAndMaxTaxBenefitRate([{ charities: charitiesOf(rates) }, {}]);
  expect(range).toEqual({ minTaxBenefitRate, maxTaxBenefitRate });
});

it('speaks of an intermediary only when every option has one for all its charities', () => {
  const through = { charities: charitiesOf([66], true) };
  const cases = [[through], [through, {}], [through, { charities: charitiesOf([66]) }]];
  expect(cases.map((options) => facade.getIntermediaryPayment(options))).toEqual([true, false, false]);
});
