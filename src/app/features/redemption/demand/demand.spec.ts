/*
 * Tests the taxation builders, the choice component's cards, the recap's form and the entry page's
 * decision. The taxation tests call the builders directly on partial objects cast to the models.
 * The others start from setUpRedemption(); those that need state put it in through the facade or
 * the store, then look at what comes out of the state, the form or the streams. Most cases are
 * table rows, so a new rule usually means a new row.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { RedemptionInputMode } from '@core/models/redemption-values';
import { render } from '@core/testing/test-app';
import { RedemptionFacade } from '../data/redemption-facade';
import { RedemptionStore } from '../data/redemption-store';
import type { RedeemableSaving, RedeemableSavingCompartment } from '../models/redeemable-savings';
import type { RedemptionState } from '../models/redemption-state';
import { RedemptionMode } from '../models/redemption-values';
import {
  at,
  caseOf,
  DEDUCTIBLE,
  EMPLOYEE_SAVINGS,
  NON_DEDUCTIBLE,
  SAVINGS,
  setUpRedemption,
} from '../testing/samples';
import {
  buildEmployeeSavingsProductList,
  buildTaxationEntries,
  findTaxedPayments,
} from './builders/taxation';
import { RedemptionChoiceComponent } from './components/redemption-choice-component';
import { EntryDecision } from './data/entry-decision';
import { buildRecapForm, type RecapNeeds } from './data/recap-form';

/**
 * One compartment with a reference amount of 100, nothing locked and a single investment option;
 * an undefined askedAmount means that nothing is asked. The entries of `more` replace the defaults
 * above them, but not investmentOptions, which comes after the spread.
 */
const origin = (type: string, askedAmount?: number, more = {}) =>
  ({
    type,
    taxation: {},
    referenceAmount: 100,
    lockedAmount: 0,
    ...more,
    investmentOptions: [{ amountAllocation: true, askedAmount }],
  }) as RedeemableSavingCompartment;
const plan = (productCode: string, ...compartments: RedeemableSavingCompartment[]) =>
  ({ productCode, compartments }) as RedeemableSaving;

/**
 * PEE occurs twice to show that equal pairs of product and kind are merged. PERCO has no taxation
 * and PEG has a reference amount of 0, so neither is expected in any mode, even though PERCO has
 * 20 asked.
 */
const PLANS = [
  plan('PEE', origin('EMPTY', 10)),
  plan(
    'PER',
    origin(NON_DEDUCTIBLE, undefined, { lockedAmount: 100 }),
    origin(DEDUCTIBLE, 40),
    origin('MANDATORY_PAYMENTS'),
    origin(EMPLOYEE_SAVINGS),
  ),
  plan('PEE', origin('EMPTY', 5)),
  plan('PERCO', origin('EMPTY', 20, { taxation: undefined })),
  plan('PEG', origin('EMPTY', undefined, { referenceAmount: 0 })),
];

describe('the taxation of a demand', () => {
  // TOTAL lists compartments whether or not an amount is asked, but leaves out the deductible one.
  // TOTAL_LOCKED keeps the compartment with 100 locked. QUALIFIED keeps those with 10 and 40
  // asked, and the second PEE with 5 adds no line of its own.
  it.each<[RedemptionInputMode, string[], string | undefined]>([
    [
      'TOTAL',
      ['PEE EMPTY', `PER ${NON_DEDUCTIBLE}`, 'PER MANDATORY_PAYMENTS', `PER ${EMPLOYEE_SAVINGS}`],
      '(PEE, PER)',
    ],
    ['TOTAL_LOCKED', [`PER ${NON_DEDUCTIBLE}`], undefined],
    ['QUALIFIED', ['PEE EMPTY', `PER ${DEDUCTIBLE}`], '(PEE)'],
  ])('of the mode %s names each product and kind once', (inputMode, expected, products) => {
    const entries = buildTaxationEntries(PLANS, inputMode);
    expect(entries.map(({ product, compartment }) => `${product} ${compartment.type}`)).toEqual(expected);
    expect(buildEmployeeSavingsProductList(entries)).toBe(products);
  });

  // Overrides land inside redeemableSavingData, so a case can change one flag and keep the others.
  const tree = (more = {}) => ({
    redeemableSavingData: {
      hasVoluntaryInvestments: true,
      hasIncomeTax: true,
      redeemableSavings: PLANS,
      ...more,
    },
  });
  const holding = (deductibleVoluntaryPaymentsAmount: number) => ({
    redeemableSavingsAmounts: { deductibleVoluntaryPaymentsAmount },
  });

  // TOTAL reports the 700 held, QUALIFIED the 40 asked on the deductible compartment. An empty
  // object is still a warning, only without an amount, while undefined means no warning at all.
  it.each<[string, string, object, object | undefined]>([
    ['all of them', 'TOTAL', {}, { amount: 700 }],
    ['none held', 'TOTAL', holding(0), undefined],
    ['not taxed as income', 'TOTAL', tree({ hasIncomeTax: false }), undefined],
    ['excluded', 'QUALIFIED', { excludeDeductibleVoluntaryPayments: true }, undefined],
    ['those asked', 'QUALIFIED', {}, { amount: 40 }],
    ['none asked', 'QUALIFIED', tree({ redeemableSavings: [at(PLANS)] }), undefined],
    ['of one amount without any', 'PARTIAL', tree({ hasVoluntaryInvestments: false }), undefined],
    ['an unknown part', 'PARTIAL', { redemptionMode: RedemptionMode.SIMPLIFIED }, {}],
    ['never', 'TOTAL_LOCKED', {}, undefined],
  ])('warns of deductible payments: %s (%s)', (_, redemptionInputMode, more, expected) => {
    // The case's own values are spread last and replace whole top-level properties: holding(0)
    // takes the place of the 700, and a tree() the place of the default one.
    const state = { ...tree(), ...holding(700), redemptionInputMode, ...more } as RedemptionState;
    expect(findTaxedPayments(state)).toEqual(expected);
  });
});

// The answer is changed to "exclude" only after the card was pressed, so the state must still hold
// the "include" given before the press.
it('a card goes by the answer about deducted payments that it was pressed with', async () => {
  setUpRedemption();
  const facade = TestBed.inject(RedemptionFacade);
  facade.startCourse('LOCKED');
  // HttpClient sends a request on subscription, so this must come before expectOne(). The response
  // is flushed before rendering, so the component starts with the savings loaded.
  facade.getRedeemableSavings(false).subscribe();
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => url.includes('redeemableSavings'))
    .flush(SAVINGS);
  const { element, fixture } = await render(RedemptionChoiceComponent);
  // Waiting for stability lets each press take effect and the view update before the next element
  // is looked up.
  const press = async (selector: string) => {
    element.querySelector<HTMLElement>(selector)?.click();
    await fixture.whenStable();
  };
  await press('[data-testid$=include-c1]');
  await press('app-redemption-choice-card');
  await press('[data-testid$=exclude-c1]');
  expect(facade.getStateSnapshot()).toMatchObject({
    redemptionInputMode: 'TOTAL',
    excludeDeductibleVoluntaryPayments: false,
  });
});

describe('the confirmations of the recap', () => {
  beforeEach(() => setUpRedemption());

  // Lists the controls that are invalid in a fresh form. All boxes start unticked, so an invalid
  // one is a required one.
  function toTick(needs: Partial<RecapNeeds>): string[] {
    const { controls } = buildRecapForm({
      isLockedCourse: false,
      isTaxConfirmationRequired: false,
      ...needs,
    });
    // flatMap() filters and maps in one go: a name is kept, an empty array vanishes.
    return Object.entries(controls).flatMap(([name, { invalid }]) => (invalid ? name : []));
  }

  // Makes one document group per argument, each with a selected document; called without
  // arguments, it gives a case with no documents.
  function caseWith(...groups: { isValidatable: boolean; validationInError?: boolean }[]) {
    const documents = groups.map(({ isValidatable, validationInError }, id) => ({
      id,
      label: '',
      documents: [],
      validationInError,
      selectedDocument: { id, label: '', uploadUrl: '', isAutomaticallyValidatable: isValidatable },
    }));
    return { ...caseOf(), documents };
  }

  it('follow the course, the tax note and the exceptional measure', () => {
    expect(toTick({})).toEqual([]);
    expect(toTick({ isTaxConfirmationRequired: true })).toEqual(['deductibleVoluntaryPaymentsTax']);
    // The names come in the order of the form's controls: those passed to the constructor first,
    // then those added later.
    expect(toTick({ isLockedCourse: true, earlyRelease: caseOf({ id: 1201 }) })).toEqual([
      'uniqueInvestmentRule',
      'exceptionalMeasure',
    ]);
  });

  // One group that cannot be validated automatically, or one in error, removes the confirmation
  // for the whole set. The last row guards the empty list, for which every() alone would be true.
  it.each([
    [[{ isValidatable: true }, { isValidatable: true }], ['automatedValidation']],
    [[{ isValidatable: true }, { isValidatable: false }], []],
    [[{ isValidatable: true, validationInError: true }], []],
    [[], []],
  ])('cover documents only when all were validated automatically: %j', (groups, expected) => {
    expect(toTick({ earlyRelease: caseWith(...groups) })).toEqual(expected);
  });
});

describe('EntryDecision', () => {
  beforeEach(() => setUpRedemption());

  const TO_COMPLETE = { hasInProgressDemand: true, inProgressDemandToBeCompleted: true };

  // Each row applies its patches in order. In "deleted later" the first answer, true, uses up the
  // take(1) that precedes the negation filter, so the false that follows opens no page. In "a
  // failure, then no demand" the refusal has already ended nextPage$.
  it.each<[string, Partial<RedemptionState>[], string[]]>([
    ['no demand', [{ hasInProgressDemand: false }], ['redemption']],
    ['a demand, deleted later', [{ hasInProgressDemand: true }, { hasInProgressDemand: false }], []],
    ['a demand to complete', [TO_COMPLETE], ['redemption/complete-demand/info']],
    ['a failure, then no demand', [{ pageUnavailable: true }, { hasInProgressDemand: false }], ['refusal']],
    ['two refusals', [{ retraction: {} }, { blockingJaliosMessage: { content: 'Closed' } }], ['refusal']],
  ])('%s', (_, changes, expected) => {
    const { refusal$, nextPage$ } = TestBed.inject(EntryDecision);
    const seen: string[] = [];
    // Both streams are subscribed before the first patch, and `seen` records their emissions in
    // one common order.
    refusal$.subscribe(() => seen.push('refusal'));
    nextPage$.subscribe((address) => seen.push(address));
    // The expectation follows without any waiting, so it also relies on patches reaching the
    // streams synchronously.
    for (const change of changes) TestBed.inject(RedemptionStore).patchState(change);
    expect(seen).toEqual(expected);
  });
});
