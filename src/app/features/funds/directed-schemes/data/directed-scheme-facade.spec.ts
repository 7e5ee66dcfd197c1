/*
 * Drives the facade through its public methods against a simulated HTTP backend, and checks the
 * requests sent, the streams and the notices raised. A test typically opens a product, chooses an
 * option or a date, consents, validates, and then flushes the answers by hand, which lets it
 * inspect the state between two answers. Helpers match requests by HTTP method: GET for reading
 * schemes, PATCH for updating them. A matched request leaves the controller's list, so each later
 * match sees only what was sent since.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import type { Observable } from 'rxjs';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { insuredRecord, schemeRecord } from '../../testing/records';
import type {
  DirectedSchemeRecord,
  ManagementOption,
  SchemeProductSelection,
} from '../models/directed-scheme';
import { DirectedSchemeFacade } from './directed-scheme-facade';

const FAILURE = { status: 500, statusText: 'Failure' };
const DATE = '2045-01-01';
const NEW_DATE = '2050-06-01';
const PER = { code: 'PER', isInsurance: false };
const PERO = { code: 'PERO', isInsurance: true };

/**
 * The scheme the employee is in at the start; choosing it again needs no consent.
 */
const current = schemeRecord('current', { subscribed: true });
/**
 * Free management becomes an option through the second record, not through the subscribed one.
 */
const withFree = [current, schemeRecord('other', { freeManagementAllowed: true })];
/**
 * Neither record is subscribed and both allow free management, so free management is the current
 * state. They also start without a retirement date.
 */
const generational = ['a', 'b'].map((id) =>
  schemeRecord(id, { subtype: 'GENERATIONAL_FUND', retirement: {}, freeManagementAllowed: true }),
);
const insurer = [
  insuredRecord('current', { subscribed: true, freeManagementAllowed: true }),
  insuredRecord('other'),
];

let facade: DirectedSchemeFacade;
let http: HttpTestingController;
/**
 * Collects both kinds of error event in order of arrival, so a test can check which notice
 * appeared and how often.
 */
let notices: string[];
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  facade = TestBed.inject(DirectedSchemeFacade);
  http = TestBed.inject(HttpTestingController);
  notices = [];
  TestBed.inject(EventBus)
    .of('ERROR_POPUP_EVENT')
    .subscribe(() => notices.push('try later'));
  TestBed.inject(EventBus)
    .of('ERROR_DATA_UNAVAILABLE_EVENT')
    .subscribe(() => notices.push('unavailable'));
});

/**
 * The subscription stays open and the array is live: values emitted after the call still end up in
 * it.
 */
const valuesOf = <T>(stream: Observable<T>): T[] => {
  const values: T[] = [];
  stream.subscribe((value) => values.push(value));
  return values;
};
/**
 * The last value delivered during subscription, or undefined if the stream has none to give at
 * once.
 */
const now = <T>(stream: Observable<T>) => valuesOf(stream).at(-1);
/**
 * True while an update is still being written.
 */
const isLocked = () => TestBed.inject(QueryProgressIndicator).isWriting();
/**
 * Fails unless exactly one read is pending, so calling it also asserts that a read took place.
 */
const load = () => http.expectOne({ method: 'GET' });
/**
 * Unlike load, accepts any number, including none.
 */
const patches = () => http.match({ method: 'PATCH' });
/**
 * Reduces each update to the last segment of its path, the scheme id, and its body. It consumes
 * the requests: a second call returns only newer ones.
 */
const sent = () => patches().map(({ request }) => [request.url.split('/').at(-1), request.body as unknown]);

/**
 * With items the facade must issue a read, which is answered at once. Without them a read may be
 * pending or not, and the test deals with it.
 */
const open = (product: SchemeProductSelection, items?: DirectedSchemeRecord[]) => {
  facade.selectProduct(product);
  facade.loadInitialDataWithSelectedProductIfDataNotLoaded();
  if (items) load().flush({ items });
};
const pick = <O extends ManagementOption>(id: string, options: readonly (O | undefined)[]): O => {
  // The free management option has no id here, so it answers to "free".
  const option = options.find((candidate) => candidate && (candidate.id ?? 'free') === id);
  // Fails loudly, because choosing an option that is not on the screen would make the test
  // meaningless.
  if (!option) throw new Error(`The screen offers no "${id}"`);
  return option;
};
const choose = (id: string) => {
  // Looked up afresh on each call, since a choice or a new date can replace the option objects.
  const entry = now(facade.selectedProductDirectedSchemes$);
  facade.selectDirectedScheme(
    pick(id, [...(entry?.directedSchemes ?? []), entry?.freeManagementDirectedScheme]),
  );
};
const chooseAtInsurer = (id: string) => {
  const entry = now(facade.selectedProductInsuranceRelatedDirectedSchemes$);
  // Searches the exclusive modes and free management; profiled modes are not covered by this
  // helper.
  facade.selectInsuranceRelatedDirectedScheme(
    pick(id, [...(entry?.exclusiveDirectedScheme ?? []), entry?.freeManagementDirectedScheme]),
  );
};
/**
 * Validation comes second: where consent is needed, validating without it sends nothing.
 */
const consentAndValidate = () => {
  facade.validateAllUpdateConditions(true);
  facade.validateDirectedSchemeUpdate();
};

describe('what the standard variant sends', () => {
  // Leaving for free management is addressed to the scheme being left: choosing "free" patches
  // "current" with subscribed false and an empty retirement.
  it.each([
    { chosen: 'other', consent: true, request: ['other', { subscribed: true, retirement: { date: DATE } }] },
    {
      chosen: 'current',
      consent: false,
      request: ['current', { subscribed: true, retirement: { date: DATE } }],
    },
    { chosen: 'free', consent: true, request: ['current', { subscribed: false, retirement: {} }] },
  ])('for the option "$chosen", with consent: $consent', ({ chosen, consent, request }) => {
    open(PER, withFree);
    choose(chosen);
    expect(now(facade.showDirectedSchemeUpdateConditions$)).toBe(consent);
    facade.validateDirectedSchemeUpdate();
    // First attempt without consent: no request, an error alert and no lock, so the user can still
    // accept and try again.
    if (consent) {
      expect([sent(), now(facade.updateConditionsValidationErrorAlerts$)?.alertType, isLocked()]).toEqual([
        [],
        'ERROR',
        false,
      ]);
      consentAndValidate();
    }
    // Strict equality also rejects keys that are present but undefined, so the exact shape of the
    // body is checked.
    expect(sent()).toStrictEqual([request]);
  });

  // The body has no subscribed key: a new date must not turn into a subscription.
  it('the date alone for a scheme that cannot be chosen', () => {
    open(PER, [current, schemeRecord('open', { managementType: 'OPEN' })]);
    facade.updateRetirementDate({ newRetirementDate: NEW_DATE, specificDirectedSchemeIdToUpdate: 'open' });
    // The new date is visible on the screen before anything is sent, and the other scheme keeps
    // its own.
    expect(now(facade.selectedProductDirectedSchemes$)?.directedSchemes.map((s) => s.retirementDate)).toEqual(
      [DATE, NEW_DATE],
    );
    facade.validateDirectedSchemeUpdate();
    expect(sent()).toStrictEqual([['open', { retirement: { date: NEW_DATE } }]]);
  });

  const retirement = { date: NEW_DATE };
  // The bodies are listed in the order of the schemes. With withFree and the choice "other", the
  // first scheme receives the date alone and the second receives subscribed true with the date.
  // Choosing free management while it is already current adds no subscribed key.
  it.each([
    ['alone, under free management', generational, [], [{ retirement }, { retirement }]],
    ['with free management, chosen again', generational, ['free'], [{ retirement }, { retirement }]],
    ['with the current scheme', withFree, [], [{ subscribed: true, retirement }, { retirement }]],
    ['with another choice', withFree, ['other'], [{ retirement }, { subscribed: true, retirement }]],
    ['when its scheme is left', withFree, ['free'], [{ subscribed: false, retirement }, { retirement }]],
  ])('a first date for every scheme, %s', (_, schemes, choices, bodies) => {
    open(PER, schemes);
    // Without a scheme id the date applies to all schemes of the product, hence one request for
    // each.
    facade.updateRetirementDate({ newRetirementDate: NEW_DATE });
    for (const choice of choices) choose(choice);
    expect(now(facade.allowValidation$)).toBe(true);
    consentAndValidate();
    expect(sent()).toStrictEqual(schemes.map(({ id }, index) => [id, bodies[index]]));
  });

  // Going to "a" and back ends in the starting state, so there is nothing left to validate.
  it('is not offered for free management while that is current', () => {
    open(PER, generational);
    choose('a');
    choose('free');
    expect(now(facade.allowValidation$)).toBe(false);
  });
});

describe('what the insurer’s variant sends', () => {
  // These bodies carry no retirement. As in the standard variant, free management is requested on
  // the subscribed scheme.
  it.each([
    ['other', ['other', { subscribed: true }]],
    ['free', ['current', { subscribed: false }]],
  ])('for the option "%s", once its conditions are accepted', (chosen, request) => {
    open(PERO, insurer);
    chooseAtInsurer(chosen);
    facade.validateInsuranceRelatedDirectedSchemeUpdate();
    // The refused attempt must leave no request behind, otherwise the final check would find two.
    expect(sent()).toEqual([]);
    facade.validateAllUpdateConditions(true);
    facade.validateInsuranceRelatedDirectedSchemeUpdate();
    expect(sent()).toStrictEqual([request]);
  });
});

describe('the consent', () => {
  it('and the list of conditions survive a new date, but not a new choice', () => {
    // Returns the list itself, because the test compares identity and not content.
    const conditions = () => now(facade.selectedDirectedScheme$)?.updateConditions;
    open(PER, withFree);
    choose('other');
    const first = conditions();
    facade.validateAllUpdateConditions(true);
    facade.updateRetirementDate({ newRetirementDate: NEW_DATE });
    // The same array after the date change means the conditions were not rebuilt, and the consent
    // given stays valid.
    expect([conditions() === first, now(facade.updateConditionsValidated$)]).toEqual([true, true]);
    // Choosing the same option again counts as a new choice: the list is rebuilt and consent has
    // to be given again.
    choose('other');
    expect([conditions() === first, now(facade.updateConditionsValidated$)]).toEqual([false, false]);
  });
});

describe('the outcome', () => {
  // Validates twice on purpose. The second call comes while the requests are in flight and must
  // add none, so exactly two are expected: one per scheme.
  const sendTwo = () => {
    open(PER, generational);
    facade.updateRetirementDate({ newRetirementDate: NEW_DATE });
    facade.validateDirectedSchemeUpdate();
    facade.validateDirectedSchemeUpdate();
    const [first, second, ...more] = patches();
    if (!first || !second || more.length) throw new Error('Two requests were expected');
    return [first, second] as const;
  };

  it('is one success after the last answer, and only then is the date passed on', () => {
    // Subscribed before sending, so the arrays record each emission and not just the final state.
    const [successes, dates] = [valuesOf(facade.updateSuccessAlerts$), valuesOf(facade.savedRetirementDate$)];
    const [first, second] = sendTwo();
    first.flush(null);
    // After one of two answers nothing is announced yet and the lock still holds.
    expect([successes, dates, isLocked()]).toEqual([[], [], true]);
    second.flush(null);
    // A later change of the consent must not announce the success again, so the count below stays
    // at 1.
    facade.validateAllUpdateConditions(false);
    expect([successes.length, dates.length, isLocked()]).toEqual([1, 2, false]);
    // One date is passed on per scheme, in the order of the requests, each with its own id.
    expect(dates[1]).toEqual({ newRetirementDate: NEW_DATE, specificDirectedSchemeIdToUpdate: 'b' });
  });

  it('is an error at the first failure, which aborts no other request, and dates can be sent again', () => {
    const errors = valuesOf(facade.unexpectedError$);
    const [first, second] = sendTwo();
    first.flush(null, FAILURE);
    // The second request goes on after the failure of the first, and the notice comes once.
    expect([errors, second.cancelled, notices]).toEqual([[false, true], false, ['try later']]);
    second.flush(null);
    // One failure outweighs the later success: no success alert and no saved date, but the lock is
    // released with the last answer.
    expect([now(facade.updateSuccessAlerts$), now(facade.savedRetirementDate$), isLocked()]).toEqual([
      undefined,
      undefined,
      false,
    ]);
    expect(now(facade.allowValidation$)).toBe(true);
    facade.validateDirectedSchemeUpdate();
    // Sending again resets the error to false first. Both dates go out again, including the one
    // whose first request succeeded.
    expect([errors, patches().length]).toEqual([[false, true, false], 2]);
  });

  // The second case still expects the notice: a failure is announced wherever the user is, while
  // the alerts of the new product stay untouched.
  it.each([
    [undefined, []],
    [FAILURE, ['try later']],
  ])('does not reach the screen of another product (%j)', (options, expected) => {
    open(PER, [...withFree, ...insurer]);
    choose('other');
    consentAndValidate();
    // Changing product with a choice made causes a fresh read, which the items answer while the
    // update is still pending.
    open(PERO, [...withFree, ...insurer]);
    for (const patch of patches()) patch.flush(null, options);
    expect([now(facade.updateSuccessAlerts$), now(facade.unexpectedError$), notices]).toEqual([
      undefined,
      false,
      expected,
    ]);
  });
});

describe('opening the screen', () => {
  it('reads the schemes once while nothing is chosen', () => {
    open(PER, [...withFree, ...insurer]);
    open(PERO);
    // No request is left open, which shows that the second product was served from the schemes
    // already read.
    http.verify();
    // The selection named no contract; the facade took it from the loaded schemes.
    expect(now(facade.selectedSchemeProduct$)?.partnerContractId).toBe('C1');
  });

  it('reads them again after an update, so that free management addresses the new scheme', () => {
    open(PER, withFree);
    choose('other');
    consentAndValidate();
    for (const patch of patches()) patch.flush(null);
    // The open helper demands a read here, so this line itself checks that the update made the
    // former data obsolete.
    open(PER, [
      schemeRecord('current'),
      schemeRecord('other', { subscribed: true, freeManagementAllowed: true }),
    ]);
    choose('free');
    consentAndValidate();
    // The subscription moved to "other", so leaving it is addressed there and no longer to
    // "current".
    expect(sent()).toEqual([['other', { subscribed: false, retirement: {} }]]);
  });

  it('never shows or offers an abandoned choice', () => {
    open(PER, withFree);
    choose('other');
    facade.validateAllUpdateConditions(true);
    // Opened without items to look at the state while the new read is pending: the old choice must
    // already be gone.
    open(PER);
    expect([now(facade.selectedProductDirectedSchemes$), now(facade.allowValidation$)]).toEqual([
      undefined,
      false,
    ]);
    load().flush({ items: withFree });
    // The flags are back to those of the server, with "current" subscribed.
    expect(now(facade.selectedProductDirectedSchemes$)?.directedSchemes.map((s) => s.subscribed)).toEqual([
      true,
      false,
    ]);
    expect(now(facade.updateConditionsValidated$)).toBe(false);
  });

  // Two contracts under one code count as a failure, because the product opened names no contract
  // and neither can be preferred.
  it.each([
    ['the load fails', null, FAILURE],
    ['the answer is empty', null, undefined],
    ['the product has no schemes', { items: withFree }, undefined],
    ['two contracts have the code', { items: [insuredRecord('1'), insuredRecord('2', {}, 'C2')] }, undefined],
  ])('ends in a notice and the way back when %s', (_, body, options) => {
    open(PERO);
    load().flush(body, options);
    expect(notices).toEqual(['unavailable']);
  });

  // A first read is cancelled when the screen is left. A forced reload over loaded data is not:
  // flushing a cancelled request would throw. Its failure raises no notice, and the data stay
  // marked as loaded.
  it('sends no other page back: neither once the screen is left, nor from a forced reload', () => {
    open(PER);
    facade.cancelLoad();
    expect(load().cancelled).toBe(true);

    open(PER, withFree);
    facade.loadInitialDataWithSelectedProductIfDataNotLoaded(true);
    facade.cancelLoad();
    load().flush(null, FAILURE);
    expect([notices, now(facade.directedSchemeDataLoaded$)]).toEqual([[], true]);
  });

  // The update was sent before the screen was left and outlives it. Its success arrives during the
  // second visit and triggers another read, because the schemes just loaded are out of date.
  it('reads the schemes again when an update of the former visit succeeds', () => {
    open(PER, withFree);
    choose('other');
    facade.validateAllUpdateConditions(true);
    facade.validateDirectedSchemeUpdate();
    const [update] = patches();
    facade.cancelLoad();

    open(PER, withFree);
    update?.flush(null);
    load().flush({ items: [schemeRecord('current'), schemeRecord('other', { subscribed: true })] });
    const schemes = now(facade.selectedProductDirectedSchemes$)?.directedSchemes;
    expect(schemes?.map(({ subscribed }) => subscribed)).toEqual([false, true]);
    // The new visit did not make this update, so it shows no success message.
    expect(now(facade.updateSuccessAlerts$)).toBeUndefined();
  });

  // Both records belong to the same product and contract, so there is a single candidate, and its
  // contract id is filled in.
  it('selects the only product when none is given', () => {
    facade.loadInitialData();
    load().flush({ items: insurer });
    expect(now(facade.selectedProduct$)).toEqual({ ...PERO, partnerContractId: 'C1' });
  });
});
