/*
 * Checks the view models that prepare payments, mostly through tables of inputs and expected
 * results. The shared setup runs before each test, after which a test asks TestBed for a builder,
 * feeds it sample plans and methods, and compares the plain objects that come back.
 * InvestmentUtils has static methods and is called directly. The rows often sit on a boundary, so
 * the expected values also record where a rule starts or stops.
 */
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import type { InvestmentMethod } from '../models/investment-method';
import type { PaymentModeSelection } from '../models/payment-mode';
import {
  catalogue,
  MANDATE,
  ONCE,
  paidPlan,
  plan,
  RECURRING,
  recurringDemand,
  savedPlan,
  setUpPayments,
} from '../testing/samples';
import { GlobalContributionViewModel } from './global-contribution-view-model';
import { GlobalSimulationViewModel } from './global-simulation-view-model';
import { InvestmentMethodViewModel } from './investment-method-view-model';
import { InvestmentUtils } from './investment-utils';
import { MandateFormViewModel } from './mandate-form-view-model';
import { PaymentModeViewModel } from './payment-mode-view-model';
import { RecurringInvestmentsViewModel } from './recurring-investments-view-model';

beforeEach(setUpPayments);

describe('InvestmentUtils', () => {
  // toBe allows no tolerance, so the total of 15.2, 17.4 and 17.4 has to be 50 exactly, although
  // binary fractions cannot hold these tenths.
  it('adds amounts exactly across plans', () => {
    const products = [15.2, 17.4, 17.4].map((amount) => paidPlan('pee', { money: amount }));
    expect(InvestmentUtils.getTotalInvestmentAmount({ products })).toBe(50);
  });

  // No period looks for the NONE rule and finds 50, and 6 months finds the BIANNUAL 20. For 3
  // months the rules have no quarterly entry, so there is no warning at all.
  it.each([
    [null, 50],
    [6, 20],
    [3, undefined],
  ])('finds the minimum of the period %s', (months, minimum) => {
    const rules = [
      { periodicity: 'NONE', amount: { value: 50 } },
      { periodicity: 'BIANNUAL', amount: { value: 20 } },
    ];
    expect(InvestmentUtils.getMinimumInvestmentWarning(rules, months)?.minimumRuleValue).toBe(minimum);
  });
});

describe('InvestmentMethodViewModel', () => {
  // Rights are suffixes of EP_OP_VLIB, and the empty suffix is the base right. The third row lacks
  // that base right, so its card right yields no tile and just REBLOCKING remains. The last row
  // has the base right but no means, so even the list is left out.
  it.each([
    [['', '_PONVCB', '_VIN'], [['BANK_TRANSFER_AND_CARD']]],
    [
      ['', '_PONVCB', '_VIN', '_REGVVP'],
      [['BANK_TRANSFER_CARD_AND_WITHDRAWAL'], ['BANK_WITHDRAWAL']],
    ],
    [['_PONVCB', '_TRB'], [['REBLOCKING']]],
    [[''], []],
  ])('offers tiles for the rights %j', (rights, means) => {
    // The rights must be set before the builder is called, since it asks the user provider while
    // it builds the tiles.
    TestBed.inject(UserProvider).authorizations = rights.map((right) => ({
      featureCode: `EP_OP_VLIB${right}`,
      authorized: true,
    }));
    const lists = TestBed.inject(InvestmentMethodViewModel).buildInvestmentMethods([]);
    expect(lists.map(({ items }) => items.map(({ investmentMethod }) => investmentMethod.mean))).toEqual(
      means,
    );
  });

  // The order counts as much as the content. A configured list keeps its own order, so 12 stays
  // before 1, and an empty list falls back to the default periods, where 6 comes before 3.
  it.each([
    [
      [12, 1],
      [12, 1],
    ],
    [[], [1, 2, 6, 3, 12]],
  ])('offers the periods %j as %j', (withdrawalPeriods, offered) => {
    const periods = TestBed.inject(InvestmentMethodViewModel).buildPeriodicities([
      { type: 'RECURRING', mean: 'BANK_WITHDRAWAL', withdrawalPeriods },
    ]);
    expect([...periods.keys()]).toEqual(offered);
  });

  // The last column names the keys of the calendar. Without a chosen mode the daily calendar has a
  // list for card and one for withdrawal, and a chosen mode leaves one of them. A monthly fund, an
  // insurer's plan beside another plan, and a recurring method each give no calendar.
  it.each<[InvestmentMethod, string, PaymentModeSelection | null, boolean, string[]]>([
    [ONCE, 'QUOTIDIENNE', null, false, ['daysCardQuotidienne', 'daysWithdrawalQuotidienne']],
    [ONCE, 'QUOTIDIENNE', { mode: 'MANDATE' }, false, ['daysWithdrawalQuotidienne']],
    [ONCE, 'HEBDOMADAIRE', { mode: 'BANK_CARD' }, false, ['daysHebdomadaire']],
    [ONCE, 'MENSUELLE', null, false, []],
    [ONCE, 'QUOTIDIENNE', null, true, []],
    [RECURRING, 'QUOTIDIENNE', null, false, []],
  ])(
    'calendar of %o into %s funds by %o, insurer beside: %s',
    (method, frequency, mode, isInsurance, lists) => {
      // The second plan has no options of its own; it is there to make the isInsurance flags agree
      // or differ.
      const products = [paidPlan('pee', { money: 1 }, frequency), { ...paidPlan('per', {}), isInsurance }];
      const calendar = TestBed.inject(InvestmentMethodViewModel).buildForcastCalendar(
        method,
        products,
        mode,
        'QUOTIDIENNE',
        'HEBDOMADAIRE',
      );
      // A null calendar is read as an object without keys, so it matches an empty list.
      expect(Object.keys(calendar ?? {})).toEqual(lists);
    },
  );
});

describe('payment modes', () => {
  // The first two rows pin the limit for cards: 1500 still leaves a choice, and one cent more
  // leaves the mandate alone. A card-only method at 2000 ends with no option, so all three flags
  // are false.
  it.each<[InvestmentMethod, number, boolean, boolean[]]>([
    [ONCE, 1500, false, [true, false, false]],
    [ONCE, 1500.01, false, [false, false, true]],
    [RECURRING, 10, true, [true, false, false]],
    [{ ...ONCE, mean: 'BANK_CARD' }, 10, false, [false, true, false]],
    [{ ...ONCE, mean: 'BANK_CARD' }, 2000, false, [false, false, false]],
  ])(
    '%o of %d, usable mandate %s: choice, card alone, mandate alone are %j',
    (method, total, hasMandate, flags) => {
      const builder = TestBed.inject(PaymentModeViewModel);
      // The two calls form a chain: the total first narrows the modes, and the result is then
      // combined with whether a usable mandate exists.
      const available = builder.buildAvailablePaymentMode(method, catalogue().additionalInformation, total);
      const options = builder.buildPaymentModeOptions(available, hasMandate);
      expect([
        options.hasPaymentModeMoreThanOneOption,
        options.hasOneOptionBankCard,
        options.hasOneOptionWithdrawal,
      ]).toEqual(flags);
    },
  );

  it('keeps the leading zero of an IBAN key', () => {
    // The key must come back as the text 05, both by itself and inside the IBAN. toMatchObject
    // ignores the other fields, such as the user's data.
    expect(TestBed.inject(MandateFormViewModel).buildMandateFormDataFormMandate(MANDATE)).toMatchObject({
      iban: 'FR05300040',
      ibanKey: '05',
    });
  });
});

describe('recurring payments', () => {
  // Plans that share a day are joined in one line, and plan names appear once the days differ: PEE
  // and PEI on day 5, PER on day 20. The date 0001-01-01 still gives a label, while 2031-01-05 and
  // a suspended payment give null.
  it.each([
    [{ nextLevyDate: '0001-01-01' }, ['Debited on day 5 of the month']],
    [{ nextLevyDate: '2031-01-05' }, null],
    [{ status: 'SUSPENDED' as const }, null],
    [
      { products: [savedPlan('PEE'), savedPlan('PER', 20), savedPlan('PEI')] },
      ['PEE, PEI: debited on day 5 of the month', 'PER: debited on day 20 of the month'],
    ],
  ])('tells the withdrawal days, case %#', (fields, labels) => {
    expect(
      TestBed.inject(RecurringInvestmentsViewModel).buildWithdrawalDaysLabels(recurringDemand(fields)),
    ).toEqual(labels);
  });
});

describe('the employer’s contribution', () => {
  // PEE is in the catalogue twice on purpose: the contribution keeps a line for each entry,
  // whereas the simulation must count the code once.
  const plans = catalogue(
    ...['PEE', 'PEE', 'PERCO', 'PEI', 'RSP'].map((code) => plan({ code, displayableCode: `My ${code}` })),
  );

  it('has a line for each eligible plan, and a label where there is something to say', () => {
    const figures = TestBed.inject(GlobalContributionViewModel).buildGlobalEmployerContribution(
      {
        ceilingType: 'PRODUCT_CONTRIBUTION',
        ceilings: [
          { product: 'PEE', amount: { value: 300 } },
          { product: 'PERCO', amount: { value: 0 } },
        ],
        optimizedInvestments: [{ product: 'PEE', amount: { value: 600 } }],
        eligibleProducts: [{ code: 'PEI', ceilingReachedBeforeSimulation: true }],
      },
      plans,
    );
    const labels = figures?.productContribution?.productContributionList.map(
      (line) => line.contributionSimulationLabel,
    );
    // slice(1) skips the first of the two PEE lines. The rest are the second PEE with 600 and 300,
    // PERCO without a label because its ceiling is 0, and PEI, which is used up. RSP has neither a
    // ceiling nor an eligible entry, so it has no line.
    expect(labels?.slice(1)).toEqual([
      expect.stringMatching(/600.*300/),
      undefined,
      expect.stringMatching(/will add nothing.*My PEI/),
    ]);
  });

  // With a mutual ceiling the entry coded MUTUAL answers for whichever plan is asked about, here
  // PERCO. With ceilings by plan, the codes must be equal.
  it.each([
    ['PRODUCT_CONTRIBUTION', 'PEE', 'PEE', true],
    ['PRODUCT_CONTRIBUTION', 'PEE', 'PERCO', false],
    ['MUTUAL_CONTRIBUTION', 'MUTUAL', 'PERCO', true],
  ] as const)(
    '%s with a reached ceiling for %s is used up for %s: %s',
    (ceilingType, code, plan, expected) => {
      const eligibleProducts = [{ code, ceilingReachedBeforeSimulation: true }];
      const builder = TestBed.inject(GlobalContributionViewModel);
      expect(builder.isUsedUp({ ceilingType, eligibleProducts }, plan)).toBe(expected);
    },
  );

  it('counts each plan code once, and none without an amount', () => {
    const simulationProductFamilies = [
      { code: 'PEE', amount: { value: 0.1 } },
      { code: 'PERCO', amount: { value: 0.2 } },
      { code: 'PEI' },
    ];
    const simulation = TestBed.inject(GlobalSimulationViewModel).buildEmployerContributionSimulation(
      { status: 'PRODUCT_CONTRIBUTION', simulationProductFamilies },
      plans,
    );
    // Plain addition of 0.1 and 0.2 gives 0.30000000000000004, so this exact check needs the
    // decimal sum. Counting PEE twice would give 0.4.
    expect(simulation?.totalAmount).toBe(0.3);
    expect(
      simulation?.productContributionSimulation?.productContributionList.map(({ shownCode }) => shownCode),
    ).toEqual(['My PEE', 'My PERCO']);
  });
});
