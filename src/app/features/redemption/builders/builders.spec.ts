/*
 * Specifies the builders that turn API records into redemption views, and drafts into request
 * bodies. The samples create the plans, cases and demands, and a test overrides just the fields
 * that it is about. Most expectations use toMatchObject and check a part of the view; request
 * bodies use toStrictEqual, so an extra or undefined key fails as well. The timeline tests depend
 * on a fixed clock.
 */
import { TestBed } from '@angular/core/testing';
import { UserProvider } from '@core/context/user-provider';
import type { RedemptionDemand, RedemptionDemandOption, RedemptionEvent } from '@core/models/redemption';
import type { PaymentMethod } from '@core/models/transaction';
import type { SavingsVm } from '@features/savings/public';
import { optionsOf } from '../rules/savings-tree';
import {
  at,
  caseOf,
  caseRecord,
  DEDUCTIBLE,
  demandRecord,
  EMPLOYEE_SAVINGS,
  eur,
  familyOf,
  fund,
  origin,
  payout,
  plan,
  SAVINGS,
  setUpRedemption,
  treeOf,
} from '../testing/samples';
import { type DemandDraft, RedemptionReplyFactory, RedemptionSimulationDemandService } from './demand-bodies';
import { InProgressCompletableDemandViewModel } from './in-progress-completable-demand-view-model';
import { InProgressDemandViewModel } from './in-progress-demand-view-model';
import { PaymentMethodCheckFactory } from './payment-method-check-factory';
import { RedeemableSavingsViewModel } from './redeemable-savings-view-model';
import { RedemptionHomeDonutViewModel } from './redemption-home-donut-view-model';
import { RedemptionNotReceivableFactory } from './redemption-not-receivable-factory';
import { RedemptionTimelineViewModel } from './redemption-timeline-view-model';

beforeEach(() => setUpRedemption());

describe('redeemable savings', () => {
  it.each([
    ['AVAILABLE', 400, 400, 40],
    ['LOCKED', 1000, 600, 60],
    [undefined, 1000, 600, 60],
  ] as const)('on the course %s a plan offers %i', (type, ofPlan, referenceAmount, referenceUnits) => {
    // The type left undefined must give the same figures as LOCKED. The plan and its compartment
    // have to agree on their total, 400 or 1000, while the first option is checked alone: 400 for
    // 40 units, or 600 for 60, which is 10 per unit on either course.
    const pee = at(treeOf(type).redeemableSavings);
    expect([pee.referenceAmount, at(pee.compartments).referenceAmount]).toEqual([ofPlan, ofPlan]);
    expect(at(optionsOf([pee]))).toMatchObject({ referenceAmount, referenceUnits, unitDecimalPlaces: 4 });
  });

  it.each([
    ['AVAILABLE', false, 0],
    ['LOCKED', true, 500],
  ] as const)('on the course %s counts the deductible payments that it can take', (type, has, amount) => {
    // The same holding of 500 counts in full on the LOCKED course and as 0 on the AVAILABLE one.
    // The tree and the amounts come from different entry points, so both are checked for the same
    // answer.
    const items = [plan('PER', [origin(DEDUCTIBLE, fund('a', 500, 0))])];
    expect(treeOf(type, { items }).hasVoluntaryInvestments).toBe(has);
    expect(
      TestBed.inject(RedeemableSavingsViewModel).buildRedeemableSavingsAmounts(undefined, items, type),
    ).toMatchObject({ deductibleVoluntaryPaymentsAmount: amount });
  });

  it('does not count an origin that holds nothing', () => {
    // Two origins, but the deductible one has no fund. It must bring neither voluntary investments
    // nor income tax, and as a single origin remains to take from, no step for selecting the
    // origin is required.
    const items = [plan('PERCO', [origin(DEDUCTIBLE), origin(EMPLOYEE_SAVINGS, fund('a', 10))])];
    expect(treeOf('LOCKED', { items })).toMatchObject({
      hasVoluntaryInvestments: false,
      hasIncomeTax: false,
      redeemableSavings: [{ requireOriginSelectionStep: false }],
    });
  });

  // The first two rows keep the plan's own name, and the third shows that holdings from an old
  // version change the title. The last two differ only in the incomeTax flag, which alone turns
  // compulsory payments into voluntary ones that were not deducted.
  it.each([
    ['EMPTY', {}, true, 'PER - Plan'],
    [EMPLOYEE_SAVINGS, { version: 1 }, true, 'PER - Plan'],
    [EMPLOYEE_SAVINGS, { hasInvestmentOnOldVersion: true }, false, 'Employee savings and earlier payments'],
    ['MANDATORY_PAYMENTS', {}, true, 'Compulsory payments'],
    ['MANDATORY_PAYMENTS', {}, false, 'Voluntary payments not deducted'],
  ] as const)('titles the origin %s of a plan %j, income tax %s', (type, more, incomeTax, title) => {
    const { redeemableSavings } = treeOf('LOCKED', {
      items: [plan('PER', [origin(type)], more)],
      additionalInformation: { compartmentTaxations: [{ type: DEDUCTIBLE, incomeTax }] },
    });
    expect(at(at(redeemableSavings).compartments).title).toBe(title);
  });

  it('names a plan without a short name by its label', () => {
    // Without the displayable code, the label 'Plan' has to stand in everywhere: title, product
    // code, compartment title, and the product labels of the keeper's amounts.
    const items = [plan('PEE', [origin('EMPTY')], { displayableProductCode: undefined })];
    expect(treeOf('LOCKED', { items }).redeemableSavings).toMatchObject([
      { title: 'Plan', productCode: 'Plan', compartments: [{ title: 'Plan' }] },
    ]);
    expect(
      TestBed.inject(RedeemableSavingsViewModel).buildRedeemableSavingsAmounts(undefined, items),
    ).toMatchObject({ kvoSavingsAccountManagerCompany: { productDisplayableLabels: ['Plan'] } });
  });

  it('tells the keeper from the insurer, whichever comes first', () => {
    // The insured plan comes first among the items, and its company first among the amounts. A
    // builder that relied on position instead of the company code would swap 70 and 1800.
    const insured = plan('RSP', [], {
      accountManagerCompany: { code: 'BRV', label: 'Brevalt' },
      partnerContractId: 'C1',
    });
    const accountManagerCompanyAmounts = [
      { code: 'BRV' as const, amount: eur(70) },
      { code: 'KVO' as const, amount: eur(1800) },
    ];
    // No maximum is given in the first argument, and the result is 0 rather than undefined. The
    // contract reference is taken from the insured plan, and each company lists the labels of its
    // own plans.
    expect(
      TestBed.inject(RedeemableSavingsViewModel).buildRedeemableSavingsAmounts(
        { accountManagerCompanyAmounts },
        [insured, ...SAVINGS.items],
      ),
    ).toMatchObject({
      maximumAmount: 0,
      deductibleVoluntaryPaymentsAmount: 500,
      kvoSavingsAccountManagerCompany: { amount: 1800, productDisplayableLabels: ['PEE', 'PER'] },
      insurerSavingsAccountManagerCompany: {
        amount: 70,
        isBrevalt: true,
        contractReference: 'C1',
        productDisplayableLabels: ['Blocked current account'],
      },
    });
  });

  it('lists the plans of the summary largest first, and no total without a plan', () => {
    // A and C tie at 5 and D holds nothing. The result B, C, A leaves D out and puts the later of
    // two equal plans first.
    const items = [
      ['A', 5],
      ['B', 9],
      ['C', 5],
      ['D', 0],
    ] as const;
    const donut = TestBed.inject(RedemptionHomeDonutViewModel).buildRedemptionHomeDonut({
      items: items.map(([displayableProductCode, value]) => ({
        displayableProductCode,
        lockedInAmount: eur(value),
      })),
      additionalInformation: { availableAmount: eur(1), lockedInAmount: eur(20) },
    } as SavingsVm);
    expect(donut.blockedSaving.map(({ productLabel }) => productLabel)).toEqual(['B', 'C', 'A']);
    // The locked total is the 20 of the additional information, not the 19 that the plans add up
    // to. The available total is undefined although 1 is given, because no plan here has an
    // available amount.
    expect([donut.blockedTotalAmount, donut.availableTotalAmount]).toEqual([20, undefined]);
  });
});

describe('early-release cases', () => {
  // The two documents of the first group are joined by "or" into one label. The upload address
  // combines the employee's id, 7, with the document's id, 10. The size limit is in bytes: 2 ×
  // 1024 × 1024 = 2,097,152.
  it('builds groups, upload addresses and limits', () => {
    expect(caseOf()).toMatchObject({
      hasMandatoryPaymentsExcluded: true,
      eventDateLabel: 'component.redemption.eligible-savings.date-of-event.title.acquisition',
      documents: [
        {
          label:
            'The sale agreement, dated and signed <strong>or</strong><br>The deed of sale drawn up by the notary',
          documents: [
            {
              uploadUrl: '/redemption/v2/employees/7/earlyReleaseDocuments/10/files',
              isAutomaticallyValidatable: true,
            },
            { isAutomaticallyValidatable: false },
          ],
        },
        { id: 2 },
      ],
      otherDocument: { id: 'OTHER' },
      uploadInfo: { filesMaxSizeInBytes: 2_097_152, filesFormats: ['application/pdf', 'image/JPG', 'docx'] },
    });
  });

  it('shows an unknown case by its code, and the documents of another reason by one label', () => {
    // A code without a known text is displayed as it stands, so a new case does not end up with an
    // empty label.
    expect(caseOf({ code: 'NEW' }).label).toBe('NEW');
    expect(at(caseOf({ code: 'FAMMARIAGEAUTRE' }).documents, 1).label).toBe(
      'Any document that proves your situation',
    );
  });
});

describe('request bodies', () => {
  // Builds a valid draft, with overrides spread last so that they win. The entries are laid over
  // the options by position: the first asks for an amount of 50 with a floor value, the second has
  // a floor value but asks for nothing, the third asks for 20 units and the fourth for 1.5. The
  // tests below rely on these differences.
  function draft(more: Partial<DemandDraft>): DemandDraft {
    const savings = treeOf('AVAILABLE').redeemableSavings;
    const entries = [
      { askedAmount: 50, askedFloorValue: 11 },
      { askedFloorValue: 9 },
      { askedUnits: 20 },
      { askedUnits: 1.5 },
    ];
    optionsOf(savings).forEach((option, index) => Object.assign(option, entries[index]));
    return {
      savings,
      type: 'AVAILABLE',
      inputMode: 'QUALIFIED',
      simplePlaceAmount: 300,
      enableFloorValue: true,
      documents: new Map(),
      taxExemptionDemand: false,
      ...more,
    };
  }
  const create = (more: Partial<DemandDraft>) =>
    RedemptionReplyFactory.buildRedemptionDemandCreate(draft(more));
  const simulate = (more: Partial<DemandDraft>) =>
    RedemptionSimulationDemandService.buildSimulation(draft(more));
  // Flattens products and compartments into one list of options, for created and simulated bodies
  // alike. If products is null the whole chain stops and gives undefined.
  const optionsIn = ({ products }: ReturnType<typeof simulate>) =>
    products
      ?.flatMap(({ compartments }) => compartments)
      .flatMap(({ investmentOptions }) => investmentOptions);

  it.each([
    ['PARTIAL', eur(300)],
    ['TOTAL', null],
  ] as const)('sends a %s demand without products', (inputMode, amount) => {
    // The draft has asked options in both rows, yet none may be sent, as products count in the
    // QUALIFIED mode. PARTIAL sends the 300 of simplePlaceAmount and TOTAL sends null. The two
    // bodies say "no products" differently: null when creating, an empty list when simulating.
    expect(create({ inputMode })).toStrictEqual({
      amount,
      type: 'AVAILABLE',
      inputMode,
      products: null,
      locked: null,
      taxExemptionDemand: false,
      socialSecurityNumber: null,
    });
    expect(simulate({ inputMode }).products).toEqual([]);
  });

  it('sends each asked option in its own unit, and simulates with ids alone', () => {
    // The second option is absent because a floor value alone is not a request. The 20 units of c
    // go out as TOTAL without a number, and d keeps its 1.5 units.
    expect(optionsIn(create({}))).toStrictEqual([
      { id: 'a', allocationUnitType: 'AMOUNT', amount: eur(50), floorValue: 11 },
      { id: 'c', allocationUnitType: 'TOTAL' },
      { id: 'd', allocationUnitType: 'UNIT', units: 1.5 },
    ]);
    // A simulation names the same three options but carries neither amounts nor units; the floor
    // value of a stays.
    expect(optionsIn(simulate({}))).toStrictEqual([{ id: 'a', floorValue: 11 }, { id: 'c' }, { id: 'd' }]);
    // A tree in which nothing was asked gives an empty list here, not the null of the modes
    // without products.
    expect(create({ savings: treeOf().redeemableSavings }).products).toEqual([]);
  });

  it.each([{ type: 'LOCKED' as const }, { enableFloorValue: false }])(
    'sends no floor value with %j',
    (more) => {
      // The first option of the draft does have a floor value of 11, so its absence comes from the
      // row's override: the LOCKED type in one, the switched-off flag in the other.
      expect(at(optionsIn(create(more)))).not.toHaveProperty('floorValue');
    },
  );

  it('sends the case with each file once, and never today for a missing date', () => {
    const item = caseOf();
    const sent = { documentId: 10, fileId: 'f', supportingDocumentId: 1 };
    const file = { ...sent, fileName: 'a.pdf', file: new File([], 'a.pdf') };
    // The same file id appears three times: twice in the first group and once in the second under
    // document 20. A single attachment is expected, with the document and group of the first
    // occurrence, and without the file name or the File object.
    const documents = new Map([
      [at(item.documents), [file, file]],
      [at(item.documents, 1), [{ ...file, documentId: 20 }]],
    ]);
    const more = { selectedRedemptionEarlyRelease: item, documents, otherName: 'Roy' };
    const locked = { attachments: [sent], earlyReleaseId: 201, eventDate: null, personalContribution: null };
    // The missing event date must be sent as null; a default of today would state a date that the
    // employee never gave.
    expect(create(more).locked).toStrictEqual({ ...locked, newName: 'Roy' });
    // With the same selected case, creating an AVAILABLE demand sends the locked part, but
    // simulating it sends null.
    expect(simulate(more).locked).toBeNull();
    // Months count from zero, so new Date(2024, 2, 3) is 3 March, and the body must hold that
    // local calendar day. The simulation also leaves out the new name, although the draft contains
    // 'Roy'.
    expect(
      simulate({ ...more, type: 'LOCKED', earlyReleaseDateOfEvent: new Date(2024, 2, 3) }).locked,
    ).toStrictEqual({ ...locked, eventDate: '2024-03-03', newName: null });
  });
});

describe('timeline', () => {
  const build = (...events: RedemptionEvent[]) =>
    TestBed.inject(RedemptionTimelineViewModel).buildRedemptionTimeLineSimulation({ events });
  // Reduces a timeline to its icons, one SAVED event per date. Without events the builder returns
  // undefined, and the optional access passes that on.
  const chipsOf = (...dates: (string | undefined)[]) =>
    build(...dates.map((date) => ({ code: 'SAVED' as const, date })))?.timelineRafters.map(
      ({ chipIcon }) => chipIcon,
    );
  const TODAY = 'tq5:tltoday';

  // Only Date is faked, so real timers keep running. The time is one minute before midnight on 10
  // March 2026, which catches a builder that compares instants or UTC days rather than calendar
  // days.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 10, 23, 59) }));
  afterEach(() => vi.useRealTimers());

  // An event dated today takes the today icon itself, so three dates give three icons. If no event
  // falls on today, a step is added between past and future, and three dates give four icons. When
  // all dates are past, no today step is added. An event without a date counts as still to come
  // and has today placed before it.
  it.each([
    [
      ['2026-03-09', '2026-03-10', '2026-03-17'],
      ['check', TODAY, 'none'],
    ],
    [
      ['2026-03-09', '2026-03-11', '2026-03-17'],
      ['check', TODAY, 'none', 'none'],
    ],
    [
      ['2026-03-08', '2026-03-09'],
      ['check', 'check'],
    ],
    [[undefined], [TODAY, 'none']],
    [[], undefined],
  ])('places today among %j', (dates, chips) => expect(chipsOf(...dates)).toEqual(chips));

  it('moves on at midnight', () => {
    expect(chipsOf('2026-03-10')).toEqual([TODAY]);
    // Two minutes after the first check the same event belongs to yesterday. The builder therefore
    // has to read the clock on every build and must not keep the day it was created on.
    vi.setSystemTime(new Date(2026, 2, 11, 0, 1));
    expect(chipsOf('2026-03-10')).toEqual(['check']);
  });

  const FUND = [{ type: 'FUND' as const, label: 'Equity' }];
  const BCA = [{ type: 'BCA' as const, label: 'Account' }];
  // A daily valuation is worded only when a fund is among the options; without options, or with an
  // account alone, the label is empty. In the last row the cost of zero goes unmentioned, and the
  // list is empty, not undefined, because the account is no fund.
  it.each<[RedemptionEvent, string, string[] | undefined]>([
    [{ code: 'PAYMENT_IN_PROGRESS' }, 'Payment being prepared', undefined],
    [{ code: 'PAYMENT_IN_PROGRESS', valorization: 'DAILY' }, '', undefined],
    [{ code: 'PAYMENT_IN_PROGRESS', valorization: 'DAILY', investmentOptions: BCA }, '', undefined],
    [
      { code: 'PAYMENT_IN_PROGRESS', valorization: 'DAILY', investmentOptions: FUND },
      'Sale of your units, which are valued every day',
      ['Equity'],
    ],
    [
      { code: 'EXECUTED', netAmount: eur(9), totalCost: eur(0), investmentOptions: BCA },
      'Payment of <strong>9.00 €</strong> net',
      [],
    ],
  ])('words %j', (event, label, funds) => {
    // The last step is taken because the events have no date: a today step comes before the event
    // under test.
    const rafter = at(build(event)?.timelineRafters, -1);
    expect([rafter.label, rafter.itemList?.itemList, rafter.isLastRafter]).toEqual([label, funds, true]);
  });
});

describe('demand views', () => {
  const paper = (documentId: number, inError: boolean) => ({
    documentId,
    code: 'DEVIS',
    creationDate: '2026-03-02',
    inError,
  });
  // Document 11 was accepted and document 20 refused. The angle brackets in the comment are there
  // to show whether the text is escaped before it is displayed as HTML.
  const locked: RedemptionDemand['locked'] = {
    earlyReleaseId: 201,
    attachments: [paper(11, false), paper(20, true)],
    decline: { reasonIds: [4, 12], comment: { comment: 'Page <2> is missing' } },
  };

  it('totals a plan exactly, or not at all, and tells the time in Paris', () => {
    // An undefined value is kept as a missing amount instead of being wrapped, which lets a test
    // describe an option whose amount is unknown.
    const product = (...values: (number | undefined)[]) => ({
      ...{ id: 'p', code: 'PEE', displayableCode: 'PEE', displayableLabel: 'Plan' },
      compartments: values.map((value) => ({
        type: 'EMPTY' as const,
        investmentOptions: [{ amount: value && eur(value) } as RedemptionDemandOption],
      })),
    });
    const view = TestBed.inject(InProgressDemandViewModel).buildInProgressDemand(
      demandRecord({ inputMode: 'TOTAL_LOCKED', products: [product(0.1, 0.2), product(5, undefined)] }),
    );
    // Plain addition would give 0.30000000000000004 for 0.1 + 0.2. In the second plan one amount
    // is unknown, so the total is null; showing 5 would pass off a part as the whole.
    expect(view.products.map(({ amount }) => amount)).toEqual([0.3, null]);
    expect(view).toMatchObject({
      explanation: 'You asked for a withdrawal from your available savings on 03/03/2026 at 00:30',
      amountValue: '',
      isDeletable: false,
    });
  });

  it('asks again only for the groups without an accepted file', () => {
    const builder = TestBed.inject(InProgressCompletableDemandViewModel);
    const view = builder.buildInProgressCompletableDemand(demandRecord({ locked }));
    // Joins the demand with a list that holds a single case. The demand refers to case 201, so the
    // id decides whether there is a match.
    const join = (id: number) =>
      builder.buildInProgressCompletableDemandWithEarlyReleaseItem(view, [familyOf(caseRecord({ id }))]);
    expect(view.declineReasons).toHaveLength(2);
    // Just group 2 remains, the one whose file was refused; the group with the accepted file is
    // not asked for again.
    expect(join(201)?.earlyReleaseItem).toMatchObject({
      documents: [{ id: 2 }],
      hasNameChangeInputField: false,
    });
    // Without a matching case the key itself must be missing, not merely undefined.
    expect(join(202)).not.toHaveProperty('earlyReleaseItem');
  });

  // Only the first reason id is looked up. In the second row 999 is unknown, and the known 12
  // behind it is not used instead: the comment stands alone, with its brackets escaped.
  it.each([
    [4, 'The document cannot be read.<br>Page &lt;2&gt; is missing'],
    [999, 'Page &lt;2&gt; is missing'],
  ])('gives the first reason of a decline if it is known (%i), and the comment as plain text', (id, told) => {
    const decline = { ...locked.decline, reasonIds: [id, 12] };
    const view = TestBed.inject(RedemptionNotReceivableFactory).buildNotReceivableDemand(
      demandRecord({ locked: { ...locked, decline } }),
    );
    expect(view.declineReason).toBe(told);
  });
});

describe('PaymentMethodCheckFactory', () => {
  // The two warnings together leave neither a bank account nor an address to pay to.
  const NOTHING = ['NO_BANK_DETAIL', 'INVALID_ADDRESS'];
  const CHECK = { isImposed: true, method: 'CHECK' } as const;

  // When no method is imposed, one usable way is enough, so an invalid address alone shows no
  // screen. With both missing, a right to correct one of them leads to the profile. A missing
  // mobile number makes the bank-detail right useless, but not the address right. An imposed
  // payout needs the right that fits its own method: bank details in the middle rows, the address
  // for a check. An address change already requested lifts the block.
  it.each<[object, string[], string[], string]>([
    [{}, ['INVALID_ADDRESS'], [], 'hasNoScreen'],
    [{}, NOTHING, [], 'hasBlockingScreen'],
    [{}, NOTHING, ['EP_OP_RIB'], 'hasRedirectToProfileScreen'],
    [{}, [...NOTHING, 'NO_MOBILE_NUMBER'], ['EP_OP_RIB'], 'hasBlockingScreen'],
    [{}, [...NOTHING, 'NO_MOBILE_NUMBER'], ['EP_OP_ADR'], 'hasRedirectToProfileScreen'],
    [
      { isImposed: true },
      ['NO_BANK_DETAIL', 'NO_MOBILE_NUMBER'],
      ['EP_OP_RIB'],
      'hasRedirectToBankDetailsScreen',
    ],
    [{ isImposed: true }, ['NO_BANK_DETAIL'], ['EP_OP_ADR'], 'hasBlockingScreen'],
    [CHECK, ['INVALID_ADDRESS'], ['EP_OP_ADR'], 'hasRedirectToProfileScreen'],
    [CHECK, ['INVALID_ADDRESS'], ['EP_OP_RIB'], 'hasBlockingScreen'],
    [{ ...CHECK, address: { changeRequest: {} } }, NOTHING, [], 'hasNoScreen'],
  ])('a payout %j with the warnings %j and the rights %j: %s', (more, warnings, rights, screen) => {
    // Replaces the warnings and rights on the injected provider before the factory is called, so
    // each row runs with its own profile.
    Object.assign(TestBed.inject(UserProvider), {
      profileWarnings: warnings.map((reason) => ({ reason })),
      authorizations: rights.map((featureCode) => ({ featureCode, authorized: true })),
    });
    const check = TestBed.inject(PaymentMethodCheckFactory).create(payout(more as Partial<PaymentMethod>));
    // Compares all the flags that are set, so a result with two screens at once fails even if the
    // expected one is among them.
    expect(Object.entries(check).filter(([, isSet]) => isSet)).toEqual([[screen, true]]);
  });
});
