/*
 * Checks two builders against tables of cases. The first suite passes two bare choices through
 * `allowedChoices` and looks at whether receiving all survives a maximum payment. The second asks
 * `BoChoiceTexts` for its two messages and matches them against patterns written for the imported
 * English texts. A change to that wording can therefore fail these cases although the logic is
 * unchanged.
 */
import { TestBed } from '@angular/core/testing';
import type { ProfitSharingOption } from '@core/models/profit-sharing';
import { provideTestApp } from '@core/testing/test-app';
import texts from '../../../../../assets/i18n/tq5-kvo-ep-front-i18n/profit-sharing/start/en.json';
import type { BoChoice, BoModel } from '../../models/bo-model';
import { euros } from '../../testing/fixtures';
import { allowedChoices } from './bo-allowed-choices';
import { BoChoiceTexts } from './bo-choice-texts';

describe('the choices on offer', () => {
  // Only the reply type matters to the filter here, so the texts stay empty. INVEST_ALL comes
  // first because every row expects at least `choices[0]` to remain.
  const choices = (['INVEST_ALL', 'RECEIVE_ALL'] as const).map((replyType): BoChoice => ({
    replyType,
    title: '',
    actionLabel: '',
    donationAvailable: false,
  }));

  // With a known net amount the limit's amount decides: 1000 fits under 1000 even at a rate of 50,
  // while 1000.01 does not at a rate of 100. Without a net amount the rate decides: 80 removes the
  // choice, no rate keeps it.
  it.each<[number | undefined, ProfitSharingOption['maximumPayment'], boolean]>([
    [1000, undefined, true],
    [1000, { amount: euros(1000), rate: 50 }, true],
    [1000.01, { amount: euros(1000), rate: 100 }, false],
    [1000, { amount: euros(0) }, false],
    [undefined, { amount: euros(500), rate: 80 }, false],
    [undefined, { amount: euros(500) }, true],
    [1000, { rate: 100 }, true],
    [1000, { rate: 0 }, false],
  ])('for %s under a maximum payment of %j include receiving all: %s', (netAmount, maximum, mayReceive) => {
    expect(allowedChoices({ choices, netAmount }, maximum)).toEqual(mayReceive ? choices : [choices[0]]);
  });
});

describe('the texts above the choices', () => {
  // The given fields are spread last, so an explicit `periodStart: undefined` replaces the default
  // date.
  const bo = (fields: Partial<BoModel>): BoModel => ({
    profitSharingId: 'a',
    mandatory: true,
    profitSharingType: 'MANDATORY_PROFIT_SHARING',
    periodStart: '2023-01-01',
    netAmount: 1000,
    choices: [],
    ...fields,
  });
  // The two parts add up to the default net amount: 700 + 300 = 1000.
  const both = { legalNetAmount: 700, derogationAllocatedAmount: 300 };

  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp({ texts: [texts] })] }));

  it.each<[Partial<BoModel>, RegExp]>([
    [both, /2023 mandatory profit.*1,000\.00.*700\.00.* as the legal part and .*300\.00.* beyond/],
    [
      { legalNetAmount: 1000, processing: 'MANDATORY_PROFIT_SHARING_ADVANCE' },
      /advance.* as the basic part\.$/,
    ],
    [{ derogationAllocatedAmount: 1000 }, /comes to .*1,000\.00.* beyond the legal minimum\.$/],
    [
      { ...both, mandatory: false, profitSharingType: 'COMPLEMENTARY_PROFIT_SHARING' },
      /^(?!.*legal).*700\.00/,
    ],
    [{ legalNetAmount: 0, derogationAllocatedAmount: 0 }, /^$/],
    [{ ...both, periodStart: undefined }, /^$/],
  ])('tell the parts of %j', (fields, text) => {
    // A missing message becomes an empty string, so `/^$/` accepts both.
    expect(TestBed.inject(BoChoiceTexts).buildLegalPartMessage(bo(fields)) ?? '').toMatch(text);
  });

  // The last row expects `R&amp;D` for the name `R&D`: the operation's name has to reach the
  // notice escaped.
  it.each<[BoModel['splittingMethod'], boolean, number, RegExp]>([
    ['PAYMENT_ONLY', false, 100, /^$/],
    ['INVESTMENT_ONLY', true, 0, /^To buy member shares .*all”\.$/],
    ['PAYMENT_AND_INVESTMENT', false, 100, /^To buy shares .* or .*100\.00.*R&amp;D/],
  ])('tell of the share offer under %s', (splittingMethod, hasSocialShares, remaining, text) => {
    const operation = { name: 'R&D', hasSocialShares };
    expect(
      TestBed.inject(BoChoiceTexts).buildShareholdingNotice(bo({ splittingMethod }), operation, remaining) ??
        '',
    ).toMatch(text);
  });
});
