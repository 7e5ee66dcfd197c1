/*
 * Drives the redemption facade through whole courses against a mocked HTTP backend and checks
 * three things: the requests sent, the state left behind and the notices published. The helpers at
 * the top of the suite do the recurring steps, and the tests combine them: trigger an action, pick
 * up its request, answer or refuse it, then read the recorded streams. Requests stay open until a
 * test flushes them, which is how overtaken loads and late failures are staged. The order of calls
 * within a test therefore matters, as each one builds on the state left by the one before.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { LostAnswer } from '@core/api/accept-unreadable-answer';
import { ApiProvider } from '@core/api/api-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { RedemptionDemandOption, RedemptionDemandRequest } from '@core/models/redemption';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import type { RedemptionType } from '../models/redemption-values';
import { optionsOf } from '../rules/savings-tree';
import {
  at,
  caseOf,
  caseRecord,
  demandRecord,
  familyOf,
  payout,
  SAVINGS,
  setUpRedemption,
} from '../testing/samples';
import { RedemptionFacade } from './redemption-facade';

const AWAITING = demandRecord({ type: 'LOCKED', availableActions: ['COMPLETE', 'DELETE'] });
const CHANGEABLE = demandRecord({ availableActions: ['EDIT', 'DELETE'] });
/**
 * Builds a demand whose single option `a` has a floor value of 9. Without an argument the deletion
 * date is undefined, so the same helper gives the record before a deletion and the one after it.
 */
const withFloorValue = (floorValueDeletionDate?: string) => {
  const option: RedemptionDemandOption = {
    id: 'a',
    label: 'A',
    type: 'FUND',
    allocationUnitType: 'AMOUNT',
    floorValue: 9,
    floorValueDeletionDate,
  };
  const plan = { id: 'p', code: 'PEE', displayableCode: 'PEE', displayableLabel: 'PEE' };
  return demandRecord({
    products: [{ ...plan, compartments: [{ type: 'EMPTY', investmentOptions: [option] }] }],
  });
};

describe('RedemptionFacade', () => {
  let facade: RedemptionFacade;
  let http: HttpTestingController;
  let notices: unknown[];

  // Takes a new snapshot at each call, so an expectation sees what the latest action left. Keep
  // the function rather than its result when comparing before and after.
  const state = () => facade.getStateSnapshot();
  // Also an assertion: `expectOne` throws unless exactly one request matches, and takes the match
  // off the list, so the same path can be looked up again for a later request. A cancelled request
  // is still found, which lets tests read its `cancelled` flag.
  const sent = (path: string, method = 'GET'): TestRequest =>
    http.expectOne((request) => request.method === method && request.url.includes(path));
  const refuse = (request: TestRequest, status: number, ...errors: object[]) =>
    request.flush({ errors }, { status, statusText: 'Refused' });

  // Subscribes at once and returns a live record: `values` keeps growing and `end` changes as the
  // stream goes on. A test that destructures or copies `end` too early would keep 'open'. The
  // error handler also keeps an expected failure from surfacing as an unhandled one.
  function watch<T>(stream: Observable<T>) {
    const seen = { values: [] as T[], end: 'open' };
    stream.subscribe({
      next: (value) => seen.values.push(value),
      error: () => (seen.end = 'failed'),
      complete: () => (seen.end = 'completed'),
    });
    return seen;
  }

  // Leaves the course with a loaded tree of savings, which the demand tests need before they can
  // enter amounts or post.
  function start(type: RedemptionType = 'AVAILABLE'): void {
    facade.startCourse(type);
    facade.getRedeemableSavings(false).subscribe();
    sent('redeemableSavings').flush(SAVINGS);
  }

  /** As the placement pages do: on a copy of the plan as they show it. */
  function ask(amounts: Record<string, number>): void {
    // Options that `amounts` does not name keep what they held, so successive calls add up: `ask({
    // c: 70 })` and then `ask({ d: 30 })` leave both entries. The clone matters because the amount
    // is written straight into the option, and the facade must learn of it through the update
    // alone.
    for (const shown of at(watch(facade.askedSavingData$).values)?.redeemableSavings ?? []) {
      const copy = structuredClone(shown);
      for (const option of optionsOf([copy])) option.askedAmount = amounts[option.id] ?? option.askedAmount;
      facade.updateRedeemableSaving(copy);
    }
    facade.updateRedemptionChoice('QUALIFIED');
  }

  // Reads the body of a post and then refuses it with a 500. The refusal is needed: a success
  // would mark the demand as posted, and a second call in the same test would fail before sending
  // anything.
  function postedOptions(): string[] {
    watch(facade.postRedemptionDemand());
    const request = sent('redemptionDemands', 'POST');
    refuse(request, 500);
    return ((request.request.body as RedemptionDemandRequest).products ?? [])
      .flatMap(({ compartments }) => compartments.flatMap(({ investmentOptions }) => investmentOptions))
      .map(({ id, allocationUnitType }) => `${id} ${allocationUnitType}`);
  }

  // Enters the feature and answers the request for the current demand. An empty object stands for
  // an employee without one.
  function enter(demand: object = AWAITING): void {
    facade.loadInitialMobileData();
    sent('CURRENT').flush(demand);
  }

  beforeEach(() => {
    setUpRedemption();
    facade = TestBed.inject(RedemptionFacade);
    http = TestBed.inject(HttpTestingController);
    // Entering the feature without this right makes the page unavailable, so the tests that load a
    // demand depend on it.
    TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_OP_RMB_DSP', authorized: true }];
    notices = watch(TestBed.inject(EventBus).of('ERROR_POPUP_EVENT')).values;
  });

  describe('the redeemable savings', () => {
    it('keeps the entries until the manager changes', () => {
      start();
      ask({ a: 50 });
      // The second load emits an empty list and asks the server nothing, and the 50 entered before
      // is still there. Only the change of manager below sends a new request, whose answer
      // replaces the tree.
      expect(watch(facade.getRedeemableSavings(false)).values).toEqual([{ items: [] }]);
      expect(watch(facade.currentModeAmount$).values).toEqual([50]);

      watch(facade.restrictToKeeper());
      const request = sent('redeemableSavings');
      expect(request.request.params.toString()).toBe('accountManagerCompanyCode=KVO');
      request.flush({ items: [at(SAVINGS.items)] });
      expect(state().redeemableSavingData?.redeemableSavings).toHaveLength(1);
    });

    it('sends the date and the contribution with a forced load only', () => {
      facade.updateRedemptionEarlyReleaseItem(caseOf());
      facade.setEarlyReleaseDateOfEvent(new Date(2026, 0, 5));
      facade.setEarlyReleasePersonalContribution(900);
      // The first request is never answered. The second lookup still finds a single match because
      // `sent` has already taken the first one off the list.
      const queries = [false, true].map((force) => {
        watch(facade.getRedeemableSavings(force));
        return sent('redeemableSavings').request.params.toString();
      });
      expect(queries).toEqual([
        'earlyReleaseId=201',
        'earlyReleaseId=201&eventDate=2026-01-05&personalContribution=900',
      ]);
      // The forced load is still open, so the application counts as pending.
      expect(watch(TestBed.inject(ApiProvider).isPending()).values).toEqual([true]);
    });

    it.each<[string, () => void]>([
      ['another course', () => facade.startCourse('LOCKED')],
      ['another case', () => facade.updateRedemptionEarlyReleaseItem(caseOf())],
      ['a reset', () => facade.loadInitialMobileData()],
    ])('drops a load that %s overtakes', (_, overtake) => {
      // Each action must cancel the open load, end its subscriber without a value or an error, and
      // release the pending state. A cancelled request that stayed counted would leave the
      // application waiting for good.
      facade.startCourse('AVAILABLE');
      const caller = watch(facade.getRedeemableSavings(false));
      overtake();
      expect(sent('redeemableSavings').cancelled).toBe(true);
      expect(caller).toEqual({ values: [], end: 'completed' });
      expect(watch(TestBed.inject(ApiProvider).isPending()).values).toEqual([false]);
    });

    it('builds the tree anew for the other course', () => {
      // Both courses receive the same answer, so the reference amount has to come from the course
      // chosen last and not from a tree kept from the first.
      start('AVAILABLE');
      start('LOCKED');
      expect(at(state().redeemableSavingData?.redeemableSavings).referenceAmount).toBe(1000);
    });

    // A wording needs both status 400 and the known code. Case 107 then has a text of its own,
    // while 301 falls back to the general one. The last two rows get no notice, and the failure
    // reaches the caller instead.
    it.each([
      [400, 'UNAUTHORIZED_EARLY_RELEASE', 107, 'UNAUTHORIZED_EARLY_RELEASE.107'],
      [400, 'UNAUTHORIZED_EARLY_RELEASE', 301, 'UNAUTHORIZED_EARLY_RELEASE'],
      [400, 'UNKNOWN', 107, undefined],
      [403, 'UNAUTHORIZED_EARLY_RELEASE', 107, undefined],
    ])('words a refusal %i %s of case %i', (status, code, earlyReleaseId, key) => {
      const caller = watch(facade.getRedeemableSavings(true));
      refuse(sent('redeemableSavings'), status, { code, additionalInformation: { earlyReleaseId } });
      expect(notices).toEqual(
        key ? [{ errorMessage: `component.redemption.errors.redeemableSaving.${key}` }] : [],
      );
      expect(caller).toEqual({ values: [], end: key ? 'completed' : 'failed' });
    });
  });

  describe('a demand under construction', () => {
    beforeEach(() => start());

    it('asks for all but the deductible payments without losing the tree', () => {
      ask({ a: 50 });
      facade.updateExcludeDeductibleVoluntaryPayments(true);
      // Cloned before the selection, so that a change made in place to the stored tree would show
      // in the comparison after the restore.
      const whole = structuredClone(state().redeemableSavingData);
      facade.selectAllWithoutVoluntaryPayments();
      expect(postedOptions()).toEqual(['a TOTAL', 'b TOTAL', 'd TOTAL']);
      // The total covers `a`, `b` and `d`; option `c` holds the deductible payments and is left
      // out. The 50 entered on `a` does not count here, as whole options are asked.
      expect(watch(facade.currentModeAmount$).values).toEqual([500]);

      facade.restoreRedeemableSavingData();
      expect(state().redeemableSavingData).toEqual(whole);
    });

    it('leaves entries on excluded payments out, and has them again once included', () => {
      ask({ c: 70 });
      facade.updateExcludeDeductibleVoluntaryPayments(true);
      ask({ d: 30 });
      // Gathers the figures that must agree on which entries count: the posted options, the
      // amount, the number of filled options and the need for a social security number.
      const read = () => {
        facade.setSocialSecurityNumberRequired();
        const [amount, count] = [
          facade.currentModeAmount$,
          facade.filledOptionCountForRedeemableSavings$,
        ].map((stream) => watch(stream).values[0]);
        return [postedOptions(), amount, count, state().socialSecurityNumberRequired];
      };
      // With the payments excluded, only the 30 on `d` counts. Once they are included again, the
      // 70 on `c` returns without being re-entered: 70 + 30 = 100 over two options, and the number
      // is required.
      expect(read()).toEqual([['d AMOUNT'], 30, 1, false]);
      watch(facade.postRedemptionSimulation());
      expect(JSON.stringify(sent('Simulations', 'POST').request.body)).not.toContain('"c"');

      facade.updateExcludeDeductibleVoluntaryPayments(false);
      expect(read()).toEqual([['c AMOUNT', 'd AMOUNT'], 100, 2, true]);
    });

    it('begins a new demand with nothing of the last', () => {
      facade.startCourse('AVAILABLE');
      // Taken right after a course starts, then compared with the state after another start. A new
      // field of the store that `startCourse` forgets to reset shows up here only if the steps in
      // between give it a value.
      const fresh = structuredClone(state());
      start();
      ask({ a: 50, c: 70 });
      facade.toggleFloorValueManagement();
      facade.updateSimplePlaceAmount(300);
      facade.selectAllWithoutVoluntaryPayments();
      facade.updateImportantNoteAboutTax('Taxed');
      facade.setTaxExemptionDemand(true);
      facade.setSocialSecurityNumber('2850375123456');
      facade.updateRedemptionEarlyReleaseFamily(familyOf());
      facade.updateRedemptionEarlyReleaseItem(caseOf());
      facade.setEarlyReleasePersonalContribution(900);
      facade.updateOtherName('Roy');
      facade.setAccountManagerCompany('BRV');
      facade.startCourse('AVAILABLE');
      expect(state()).toEqual(fresh);
    });

    it('counts the working copies in place of what is stored, and writes nothing before they are validated', () => {
      ask({ a: 50, c: 70 });
      const per = at(state().redeemableSavingData?.redeemableSavings, 1);
      const origins = watch(facade.selectedCompartment$).values;
      const counts = [
        facade.filledOptionCountForRedeemableSavings$,
        facade.filledOptionCountForCompartments$,
        facade.filledOptionCountForOptions$,
      ].map((stream) => watch(stream).values);
      facade.updateSelectedRedeemableSaving(per);
      facade.updateSelectedCompartment(at(per.compartments, 1));
      // The copy is changed and handed over as a working copy, so the stored tree keeps its two
      // filled options.
      const edited = structuredClone(at(per.compartments, 1));
      at(edited.investmentOptions).askedAmount = 1;
      facade.updateCompartmentOnSelectedRedeemableSaving(edited);
      facade.toggleFloorValueManagement();
      // The stored count stays at 2. The count over compartments goes from 2 to 3 with the amount
      // of 1 in the working copy, and the last list shows that the toggle adds no repeated value.
      expect(counts).toEqual([[2], [undefined, 2, 3], [undefined, 2]]);
      expect(origins).toHaveLength(2);
    });

    it('warns when the amount that will be sent exceeds the contribution', () => {
      facade.updateRedemptionEarlyReleaseItem(caseOf());
      facade.setEarlyReleasePersonalContribution(100);
      const warning = watch(facade.isRedemptionEligibleSavingsPersonalContributionWarningDisplayed$);
      // 100.01 exceeds the contribution of 100 and raises the warning. Switching to PARTIAL makes
      // the simple amount count instead, and 100 against 100 does not exceed it, so the warning
      // goes away.
      ask({ a: 100.01 });
      facade.updateSimplePlaceAmount(100);
      facade.updateRedemptionChoice('PARTIAL');
      expect(warning.values).toEqual([false, true, false]);
    });

    it.each([
      ['MULTIPLE_FLOOR_VALUES', 'one floor value'],
      ['NO_AVAILABLE_ASSETS', 'no savings left'],
      ['REDEEMABLE_ASSETS_LIMIT', 'for 400.0012 €, but you can withdraw at most 400.00 €'],
    ])('stays on the recap after %s', (code, words) => {
      facade.updateRedemptionChoice('TOTAL');
      const caller = watch(facade.postRedemptionDemand());
      // The same amounts accompany each code, but only the limit message uses them. The asked
      // amount keeps its four decimals there, since rounding to 400.00 would make it look equal to
      // the maximum.
      refuse(sent('redemptionDemands', 'POST'), 400, {
        code,
        additionalInformation: { askedAmount: 400.0012, maximumAmount: 400 },
      });
      expect(notices).toEqual([{ errorMessage: expect.stringContaining(words) as string }]);
      expect(caller).toEqual({ values: [], end: 'completed' });
    });

    it('takes an unreadable 201 as a success, and posts no second time', () => {
      facade.updateRedemptionChoice('TOTAL');
      const caller = watch(facade.postRedemptionDemand());
      // An error event with status 201 plays a demand that was created but whose answer was lost.
      // The caller receives null, and the next post fails on the posted flag; `verify` then proves
      // that no further request left.
      sent('redemptionDemands', 'POST').error(new ProgressEvent('error'), { status: 201 });
      expect(caller.values).toEqual([null]);
      expect(watch(facade.postRedemptionDemand()).end).toBe('failed');
      http.verify();
    });

    it('simulates no simplified demand, and forgets the previous timeline', () => {
      const timelines = watch(facade.timelineRecapDatas$).values;
      facade.updateRedemptionChoice('TOTAL');
      watch(facade.postRedemptionSimulation());
      sent('Simulations', 'POST').flush({ events: [{ code: 'SAVED' }] });
      facade.updateRedemptionChoice('PARTIAL');
      // PARTIAL has no timeline to simulate, yet the caller still gets its one value. The sender
      // leaves the stored timeline alone on that path, so forgetting it has to happen outside the
      // sender.
      expect(watch(facade.postRedemptionSimulation()).values).toHaveLength(1);
      expect(timelines.map(Boolean)).toEqual([true, false]);
    });
  });

  describe('the case', () => {
    it('holds files, name and models for the chosen case only', () => {
      const family = familyOf(caseRecord({ modelDownload: true }), caseRecord({ id: 205 }));
      const [first, second] = [
        at(family.redemptionEarlyReleaseItems),
        at(family.redemptionEarlyReleaseItems, 1),
      ];
      const group = at(first.documents);
      const files = [new UploadedFile(new File([], 'a.pdf'), true, 'f')];
      facade.updateRedemptionEarlyReleaseFamily(family);
      facade.updateRedemptionEarlyReleaseItem(first);
      const sizes = watch(facade.uploadedDocuments$).values;
      facade.addFilesToUpload(group, 11, files);
      facade.updateOtherName('Roy');
      // An empty name must not erase the one given, hence 'Roy' in the expectation below.
      facade.updateOtherName('');
      expect([facade.getAssociatedFiles(group), group.selectedDocument?.id, state().otherName]).toEqual([
        files,
        11,
        'Roy',
      ]);

      // Choosing another case cancels the request still open for the first, and clears its files
      // and name. Otherwise they could be sent along with a case they do not belong to.
      facade.updateRedemptionEarlyReleaseItem(second);
      expect(sent('HOME').cancelled).toBe(true);
      expect(sizes.map(({ size }) => size)).toEqual([0, 1, 0]);
      expect(state()).toMatchObject({ otherName: undefined, attestationDocuments: [] });
    });

    it('keeps the records of the families once they are loaded', () => {
      watch(facade.loadEarlyReleaseFamilies());
      // A failure is announced but not kept, so the next call asks again. After a success, the
      // third call returns the very same object, which `toBe` checks by identity, without another
      // request.
      refuse(sent('Families'), 500);
      expect(notices).toHaveLength(1);
      const first = watch(facade.loadEarlyReleaseFamilies());
      sent('Families').flush({ items: [{ id: 2, code: 'X', earlyReleases: [caseRecord()] }] });
      expect(at(watch(facade.loadEarlyReleaseFamilies()).values)).toBe(at(first.values));
    });
  });

  describe('the payout', () => {
    it('stays when it fails to reload', () => {
      const first = watch(facade.loadPaymentMethods(0));
      refuse(sent('paymentMethods'), 500);
      watch(facade.loadPaymentMethods(0));
      sent('paymentMethods').flush({ items: [payout()] });
      const again = watch(facade.loadPaymentMethods(300));
      // The request itself succeeds here; it is the lack of an enabled method that makes the load
      // fail. As TRANSFER is already held, the stream completes and the method stays, whereas the
      // first failure had nothing to fall back on.
      sent('paymentMethods').flush({ items: [payout({ isEnabled: false, method: 'CHECK' })] });
      expect([first.end, again.end, state().paymentMethod, notices]).toEqual([
        'failed',
        'completed',
        'TRANSFER',
        [],
      ]);
    });

    it('goes by the amount asked last, also after a change of the profile', () => {
      watch(facade.loadPaymentMethods(0));
      const early = sent('paymentMethods');
      watch(facade.loadPaymentMethods(300));
      sent('paymentMethods').flush({ items: [payout({ isImposed: true })] });
      // The later amount cancels the earlier load, so a slow answer for 0 cannot overwrite the
      // methods for 300.
      expect(early.cancelled).toBe(true);

      const checks = watch(facade.paymentMethodCheck$).values;
      // New warnings rebuild the check from the payout items already held, without a request. That
      // is why the check changes from true to false straight away.
      TestBed.inject(UserProvider).profileWarnings = [{ reason: 'NO_BANK_DETAIL' }];
      expect(checks.map((check) => check?.hasNoScreen)).toEqual([true, false]);

      vi.spyOn(window, 'reportError').mockReturnValue();
      facade.reloadPaymentMethods();
      const again = sent('paymentMethods');
      // The reload repeats the last amount asked, and the methods are forgotten before the answer
      // arrives.
      expect(again.request.params.get('amount')).toBe('300');
      expect(state().paymentMethods, 'may name the former account').toBeUndefined();
    });
  });

  describe('the demand in progress', () => {
    // Codes are read only with a 403, and both of them apply when two come together. A 403 without
    // a known code closes the page, as does a 500 even if it carries a known one, while a 404
    // simply means that there is no demand.
    it.each([
      [404, [], { hasInProgressDemand: false }],
      [
        403,
        ['NO_ASSETS', 'RETRACTION'],
        { blockingJaliosMessage: expect.anything() as object, retraction: {} },
      ],
      [403, ['OTHER'], { pageUnavailable: true }],
      [403, [], { pageUnavailable: true }],
      [500, ['NO_ASSETS'], { pageUnavailable: true }],
    ])('reads the answer %i %j, even without the phone number', (status, codes, outcome) => {
      facade.loadInitialMobileData();
      refuse(sent('CURRENT'), status, ...codes.map((code) => ({ code })));
      // Uses `match` because the number of contact requests may be zero; `expectOne` would make
      // the test depend on it. Their failure must not change the outcome.
      for (const contacts of http.match(({ url }) => url.includes('contacts'))) refuse(contacts, 500);
      const { hasInProgressDemand, pageUnavailable, blockingJaliosMessage, retraction } = state();
      expect({ hasInProgressDemand, pageUnavailable, blockingJaliosMessage, retraction }).toEqual(outcome);
    });

    it('closes the feature without a right, until the next entry', () => {
      const user = TestBed.inject(UserProvider);
      const rights = user.authorizations;
      const closed = watch(facade.pageUnavailable$).values;
      user.authorizations = [];
      facade.loadInitialMobileData();
      user.authorizations = rights;
      facade.loadInitialMobileData();
      expect(closed).toEqual([true, undefined]);
    });

    // The writes are wrapped in functions because the table is built while the tests are
    // collected, before `beforeEach` has assigned `facade`.
    const WRITES: [string, string, () => Observable<void>][] = [
      ['documents', 'PATCH', () => facade.patchAttachments([{ documentId: 10, fileId: 'f' }])],
      ['floor values', 'DELETE', () => facade.deleteInvestmentOptionFloorValues(['a'])],
      ['the deletion', 'DELETE', () => facade.deleteInProgressDemand()],
    ];

    it.each(WRITES)('reports %s as sent when only the reload fails', (what, method, write) => {
      enter();
      const caller = watch(write());
      sent('/d1', method).flush(null);
      refuse(sent('CURRENT'), 500);
      expect(caller.values).toHaveLength(1);
      expect([notices, state().pageUnavailable]).toEqual([[], undefined]);
      // The write has succeeded, so the failed reload is kept quiet. A deleted demand must then
      // leave the state without the server's help, while after the other two writes the former one
      // remains.
      const stays = what !== 'the deletion';
      expect([!!state().inProgressDemand, state().inProgressDemandToBeCompleted]).toEqual([stays, stays]);
    });

    it.each(WRITES)('keeps the demand when sending %s fails', (_, method, write) => {
      enter();
      const caller = watch(write());
      refuse(sent('/d1', method), 500);
      // A failed PATCH goes to the caller, which has to handle it. The two deletions announce the
      // failure themselves and complete without a value.
      expect(caller).toEqual({ values: [], end: method === 'PATCH' ? 'failed' : 'completed' });
      expect(notices).toHaveLength(method === 'PATCH' ? 0 : 1);
      expect(state().inProgressDemand).toBeDefined();
    });

    it.each([
      ['taken', withFloorValue('2026-03-03'), true],
      ['lost too', withFloorValue(), false],
    ])('finds that a deletion of floor values without an answer was %s', (_, after, isTaken) => {
      enter(withFloorValue());
      const caller = watch(facade.deleteInvestmentOptionFloorValues(['a']));
      // A 504 leaves open whether the deletion was carried out, so the demand is read again. A
      // deletion date on the option proves that it was; without one, the caller gets no value and
      // a notice is published.
      refuse(sent('/d1', 'DELETE'), 504);
      sent('CURRENT').flush(after);
      expect([caller.values.length, notices.length]).toEqual(isTaken ? [1, 0] : [0, 1]);
    });

    it('takes a deletion as done once the demand is gone', () => {
      enter();
      const caller = watch(facade.deleteInProgressDemand());
      // A 404 on the deletion followed by an empty current demand counts as success, since the aim
      // is reached whoever removed it.
      refuse(sent('/d1', 'DELETE'), 404);
      sent('CURRENT').flush({});
      expect([caller.values.length, notices, state().hasInProgressDemand]).toEqual([1, [], false]);
    });

    // Each row gives the demand known before the sending and the one found after it. Equal records
    // do not settle the matter alone: the changeable one is taken for the former demand, the plain
    // one for a recorded sending. For documents, what counts is whether COMPLETE has gone from the
    // actions.
    it.each([
      ['nothing', {}, {}, false],
      ['a new demand', {}, demandRecord(), true],
      ['the former demand', CHANGEABLE, CHANGEABLE, false],
      ['one that was seen since', demandRecord(), demandRecord(), true],
      ['a demand that still awaits documents', AWAITING, AWAITING, false],
      ['one that awaits them no longer', AWAITING, { ...AWAITING, availableActions: [] }, true],
    ])('tells of a sending without an answer, then finds %s', (_, before, after, isRecorded) => {
      enter(before);
      const caller = watch(
        facade.reportFailedSending(new LostAnswer(new HttpErrorResponse({ status: 504 }))),
      );
      sent('CURRENT').flush(after);
      expect(notices).toEqual([{ errorMessage: LostAnswer.TEXT }]);
      expect(caller).toEqual({ values: isRecorded ? [undefined] : [], end: 'completed' });
    });

    it('loads the timeline, except of a simplified demand', () => {
      // No lookup follows this entry, so a timeline request sent for PARTIAL would make the one
      // below find two matches and fail.
      enter(demandRecord({ inputMode: 'PARTIAL' }));
      enter(demandRecord({ inputMode: 'TOTAL' }));
      sent('/d1/events').flush({
        items: [{ code: 'SAVED' }],
        additionalInformation: { numberOfPayments: 2 },
      });
      expect(state().timelineDatas?.paymentNumberLabel).toContain('2');
    });

    it('carries a confirmation over one reset', () => {
      const messages = watch(facade.inProgressDemandAlertMessage$).values;
      facade.setNextEntryAlertMessage('Sent');
      enter();
      enter();
      // Setting the message emits nothing yet. The first entry shows it and the second clears it,
      // so it cannot reappear on a later visit.
      expect(messages).toEqual([undefined, 'Sent', undefined]);
    });

    it('never shows the reasons of another declined demand', () => {
      watch(facade.loadRedemptionNotCompletableDemand({ href: '/declined/1' }));
      sent('declined/1').flush(demandRecord());
      const caller = watch(facade.loadRedemptionNotCompletableDemand({ href: '/declined/2' }));
      // The second load fails, and the reasons loaded for the first demand must be gone rather
      // than shown under the second.
      refuse(sent('declined/2'), 500);
      expect([caller.end, state().notReceivableDemand]).toEqual(['failed', undefined]);
    });
  });
});
