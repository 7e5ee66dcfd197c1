/*
 * Runs the controls and identity-check facades against the real store, with an HTTP testing
 * controller in place of the server. A test puts the store into a starting state, calls a facade,
 * answers the requests in the order they go out, then checks the resulting state. A call has to be
 * subscribed to before its request can be found. The analysis tests add a fake clock, a recorded
 * event bus and a replaced dialog, because the outcome there depends on polling times and on the
 * employee's choice.
 */
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import type { DialogData } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import type { IdentityDocumentOption } from '@features/reference/public';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import { firstValueFrom, of } from 'rxjs';
import { ControlsFacade } from './controls-facade';
import { ControlsStore } from './controls-store';
import { KycFacade } from './kyc-facade';

/**
 * Server reply used for a payment. Its first three flags end up as `isKYCRequired`,
 * `isWealthRequired` and `isPaymentOriginRequired`; the origin list is reused as the codes that
 * need a proof.
 */
const CONTROLS = {
  kyc: true,
  wealth: false,
  paymentOrigin: true,
  paymentOriginWithProof: ['DONATION', 'LOAN'],
  bracketControl: 1,
};

let controls: ControlsFacade;
let store: ControlsStore;
let http: HttpTestingController;

/**
 * Fails unless exactly one open request contains the path. A matched request leaves the open list,
 * so a later call with the same path finds the next one.
 */
const sent = (path: string): TestRequest => http.expectOne(({ url }) => url.includes(path));
const files = (...names: string[]) => names.map((name) => new UploadedFile(new File(['x'], name)));

/** Answers both steps of an upload, and gives the names of the files. */
function acceptUpload(path: string): string[] {
  // The upload goes to the address in this `Location` header, so the second request does not exist
  // until the first is answered.
  sent(path).flush({}, { headers: { Location: 'http://localhost/upload' } });
  const upload = sent('/upload');
  upload.flush({ id: 'file-1' });
  return (upload.request.body as FormData).getAll('files').map((file) => (file as File).name);
}

// The module is configured afresh for each test, so no store state leaks between them. The
// employee id reappears in the request paths.
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '12-3' })] });
  controls = TestBed.inject(ControlsFacade);
  store = TestBed.inject(ControlsStore);
  http = TestBed.inject(HttpTestingController);
});
// Fails a test that leaves a request nobody looked for.
afterEach(() => http.verify());

describe('the controls of a payment', () => {
  it.each([
    [null, {}],
    ['BIANNUAL' as const, { periodicity: 'BIANNUAL' }],
  ])('start afresh, with the periodicity %s', async (periodicity, expected) => {
    // Leftovers of an earlier payment: each of the three values must be back at its starting value
    // after the load.
    store.patchState({ canBeSkipped: true, numberOfUploadAttempts: 2, KYCCertificationToken: 'old' });
    controls.loadControlsForPayment(0.3, periodicity).subscribe();
    const call = sent('/12-3/paymentRegulatoryControls');
    // Strict equality also rejects a key that holds `undefined`, so without a periodicity the body
    // must lack the key altogether.
    expect(call.request.body).toStrictEqual({
      investmentAmount: { value: 0.3, currencyCode: 'EUR' },
      ...expected,
    });
    call.flush(CONTROLS);
    expect(store.state).toMatchObject({
      isKYCRequired: true,
      isWealthRequired: false,
      isPaymentOriginRequired: true,
      KYCReason: 'PAYMENT',
      canBeSkipped: false,
      numberOfUploadAttempts: 0,
      KYCCertificationToken: null,
    });
    expect(await firstValueFrom(controls.isPaymentUnderReview$)).toBe(true);
  });

  // LOAN is on the list of codes with proof and still expects false, so being on that list is not
  // enough. One matching code among several is.
  it.each([
    [['SAVINGS', 'DONATION'], true],
    [['SAVINGS'], false],
    [['LOAN'], false],
    [null, false],
  ])('need an upload only for a known origin that wants a proof: %j', (codes, isNeeded) => {
    store.patchState({ originCodesThatNeedsProof: CONTROLS.paymentOriginWithProof });
    controls.updateControlsToSave(null, codes && { codes });
    expect(store.isOriginUploadNeeded()).toBe(isNeeded);
  });

  it('name the uploaded proofs in the origin', () => {
    // The origin starts without a document id; the upload must fill it in and keep the codes. Two
    // files share the one id.
    controls.updateControlsToSave(null, { codes: ['DONATION'], idDocFNet: null });
    controls.updatePaymentOriginDocumentsToUpload(files('a.pdf', 'b.pdf'));
    store.uploadPaymentOriginDocuments().subscribe();
    expect(acceptUpload('/files/paymentOrigin')).toEqual(['a.pdf', 'b.pdf']);
    expect(store.state.paymentOrigin).toEqual({ codes: ['DONATION'], idDocFNet: 'file-1' });
  });
});

it.each([
  ['KYC_MANDATORY', 'PERSONAL_DATA'],
  ['KYC', 'PAYMENT'],
] as const)('the warning %s is checked as %s, and earlier attempts still count', (reason, KYCReason) => {
  // The attempt count must survive here, whereas loading the controls for a payment sets it to 0.
  // The wealth flag starts as true to show that it is cleared.
  store.patchState({ numberOfUploadAttempts: 1, isWealthRequired: true });
  controls.setControlsFromProfileWarnings(undefined, { reason }, 'saving', false);
  expect(store.state).toMatchObject({
    isKYCRequired: true,
    isWealthRequired: false,
    bracket: -1,
    KYCReason,
    numberOfUploadAttempts: 1,
  });
});

// The reply carries types without labels. DRIVING_LICENCE gets none and is filtered out, while
// PASSPORT is kept.
it('offers only identity documents that have a name', () => {
  const offered: string[] = [];
  TestBed.inject(KycFacade)
    .loadCountryIdentityDocuments('001')
    .subscribe((documents) => offered.push(...documents.map(({ type }) => type)));
  const items = ['DRIVING_LICENCE', 'PASSPORT'].map((type) => ({ type, defaultNumberOfFiles: 1 }));
  sent('/countries/001/identityDocuments').flush({ items });
  expect(offered).toEqual(['PASSPORT']);
});

describe('the analysis of an identity document', () => {
  let kyc: KycFacade;
  let closings: unknown[];
  let offered: unknown[][];
  let dialogResult: boolean | undefined;

  function start(): Promise<boolean | 'failed'> {
    // `firstValueFrom` subscribes at once, so the upload request is already open for the next
    // step. Catching here turns a rejection into a plain value before the clock moves, so it
    // cannot surface as unhandled.
    const result = firstValueFrom(kyc.uploadAndWaitForIdentityDocumentsAnalysis()).catch(
      () => 'failed' as const,
    );
    expect(acceptUpload('/12-3/files')).toEqual(['recto.png', 'verso.png']);
    return result;
  }

  // Plays a whole analysis, one poll for each answer. Three answers are polled at 0, 3000 and 6000
  // ms; the last one must end the polling, or the result stays pending.
  async function analyse(...answers: object[]): Promise<boolean | 'failed'> {
    const result = start();
    sent('/automatedDocumentControls').flush({ analysisId: 7 });
    for (const [index, answer] of answers.entries()) {
      await vi.advanceTimersByTimeAsync(index ? 3000 : 0);
      sent('/identityDocuments/CURRENT').flush(answer);
    }
    return result;
  }

  beforeEach(() => {
    // The fake clock has to be in place before the polling creates its timer.
    vi.useFakeTimers();
    [closings, offered, dialogResult] = [[], [], true];
    kyc = TestBed.inject(KycFacade);
    kyc.updateSelectedIdentityDocument({ type: 'RESIDENCE_PERMIT' } as IdentityDocumentOption);
    kyc.updateFilesToUpload(files('recto.png', 'verso.png'));
    // Records what each closing of the overlay carries: `undefined` after an analysis, `{ failed:
    // true }` after a failure.
    TestBed.inject(EventBus)
      .of('CLOSE_EVENT')
      .subscribe((data) => closings.push(data));
    // Stands in for the dialog: notes the results its buttons offer and answers with
    // `dialogResult`. That is read at each call, so a test can change it between two analyses.
    vi.spyOn(TestBed.inject(DialogHelper), 'showUnClosableDialog').mockImplementation(
      ({ actions = [] }: DialogData) => {
        offered.push(actions.map(({ actionResult }) => actionResult));
        return of(dialogResult);
      },
    );
  });
  afterEach(() => vi.useRealTimers());

  it('certifies the change that asked for it', async () => {
    kyc.updateKYCRequestId('birth-1');
    controls.setControlsFromBirthDetailsUpdate('profile/update-birth-details');
    const pending = { status: 'PENDING' };
    // False means that the employee may go on. The token is kept because the request was sent with
    // a certification reason.
    expect(await analyse(pending, pending, { status: 'OK_AUTO', certification: 'token' })).toBe(false);
    expect(store.state).toMatchObject({
      controlsRequest: {
        documentType: 'RESIDENCE_PERMIT',
        filenetId: 'file-1',
        reason: 'BIRTH_INFORMATION_CERTIFICATION',
        requestId: 'birth-1',
      },
      isKYCRequired: false,
      isAnalysisInSuccess: true,
      numberOfUploadAttempts: 1,
      KYCCertificationToken: 'token',
    });
    expect({ closings, offered }).toEqual({ closings: [undefined], offered: [] });
  });

  // Two ways to abandon a change of birth details before the document is analysed.
  it.each([
    [
      'home',
      () => controls.setControlsFromProfileWarnings(undefined, { reason: 'KYC_MANDATORY' }, 'saving', false),
    ],
    ['another feature', () => kyc.dropCertification()],
  ])('for %s certifies no change that was given up', async (_, begin) => {
    kyc.updateKYCRequestId('birth-1');
    controls.setControlsFromBirthDetailsUpdate('profile/update-birth-details');
    begin();
    // The reply still brings a token, but the request no longer names the change, neither by
    // reason nor by id, so the token must be discarded.
    expect(await analyse({ status: 'OK_AUTO', certification: 'token' })).toBe(false);
    expect(store.state).toMatchObject({
      controlsRequest: { reason: 'PERSONAL_DATA', requestId: null },
      KYCCertificationToken: null,
    });
  });

  it('offers to continue from the second refusal on, and drops an earlier certification', async () => {
    kyc.updateCertificationToken('old');
    // The first refusal offers only "try again". The second, here `OK_MANUAL`, adds "continue",
    // and choosing that gives false while the check stays required.
    expect(await analyse({ status: 'KO_AUTO' })).toBe(true);
    dialogResult = false;
    expect(await analyse({ status: 'OK_MANUAL' })).toBe(false);
    expect(offered).toEqual([[true], [true, false]]);
    expect(store.state).toMatchObject({ isKYCRequired: true, KYCCertificationToken: null });
  });

  it('lets nobody pass whose dialog closed without an answer', async () => {
    // Only an explicit false lets the employee continue, so `undefined` counts as "try again".
    dialogResult = undefined;
    expect(await analyse({ status: 'KO_AUTO' })).toBe(true);
  });

  // While polling, a 500 lifts the identity check but a 404 leaves it required. A failure to start
  // the analysis leaves it required too.
  it.each([
    ['/automatedDocumentControls', 500, true],
    ['/identityDocuments/CURRENT', 404, true],
    ['/identityDocuments/CURRENT', 500, false],
  ])('ends as failed when %s answers %i', async (path, status, isKYCRequired) => {
    const result = start();
    if (path.endsWith('CURRENT')) sent('/automatedDocumentControls').flush({});
    // Lets the first poll, due at 0 ms, go out.
    await vi.advanceTimersByTimeAsync(0);
    sent(path).flush({}, { status, statusText: 'Failed' });
    expect(await result).toBe('failed');
    expect({ closings, offered }).toEqual({ closings: [{ failed: true }], offered: [] });
    // A technical failure does not count as an attempt, so it brings the "continue" button no
    // closer.
    expect(store.state).toMatchObject({ isKYCRequired, numberOfUploadAttempts: 0 });
  });

  it('ends as failed after five minutes without an answer', async () => {
    const result = start();
    sent('/automatedDocumentControls').flush({});
    // One second short of the limit of 300 seconds nothing may have closed yet.
    await vi.advanceTimersByTimeAsync(299_000);
    expect(closings).toEqual([]);
    await vi.advanceTimersByTimeAsync(1000);
    expect(await result).toBe('failed');
    expect(closings).toEqual([{ failed: true }]);
    // The first poll was never answered, so no other was sent, and the timeout cancels it. Looking
    // it up also takes it off the open list, which the final `verify` needs.
    expect(sent('/identityDocuments/CURRENT').cancelled).toBe(true);
  });
});
