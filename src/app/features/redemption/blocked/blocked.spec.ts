/*
 * Checks the early release from the wording to the upload of documents. Tables cover the download
 * description and the sentences that explain a case, while the documents step is rendered for
 * real, with its upload zones driven by the events they would emit. The facade is shared between
 * test and component, so a test can prepare the state before opening the step and read it
 * afterwards. Requests are caught by the HTTP testing controller, and none leaves the test.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextProvider } from '@core/context/context-provider';
import { EventBus } from '@core/events/event-bus';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { EarlyReleaseCase } from '@core/models/redemption';
import { render } from '@core/testing/test-app';
import { DragAndDropFileComponent } from '@widgets/upload/drag-and-drop-file-component';
import { UploadedFile } from '@widgets/upload/uploaded-file';
import texts from '../../../../assets/i18n/tq5-kvo-ep-front-i18n/redemption/blocked/en.json';
import { RedemptionFacade } from '../data/redemption-facade';
import type { EarlyReleaseItem } from '../models/early-release-family';
import { at, caseOf, setUpRedemption } from '../testing/samples';
import { buildDocumentDownload } from './builders/document-download';
import { EligibilityTexts } from './builders/eligibility-texts';
import { RedemptionPjComponent } from './components/redemption-pj-component';

beforeEach(() => setUpRedemption(texts));

const SITE = 'https://savers.example';

// A path is completed with the site's address, while a full address is kept. The third row has
// '.pdf' in a folder name: the type must come from the file's own extension, so a .docx gets none.
it.each([
  ['', undefined],
  ['/files/a.pdf', { url: `${SITE}/files/a.pdf`, fileName: 'a.pdf', mimeType: 'application/pdf' }],
  ['/files.pdf/a.docx', { url: `${SITE}/files.pdf/a.docx`, fileName: 'a.docx' }],
  [
    'https://api.example/7.pdf',
    { url: 'https://api.example/7.pdf', fileName: '7.pdf', mimeType: 'application/pdf' },
  ],
])('the document at "%s" is downloaded as %j', (address, expected) => {
  // The configured website is kept and its restoration registered before the expectation, so that
  // it is put back even when the test fails.
  const { website } = AppEnvironment.config.links;
  EnvironmentHelper.initEnvironment({ config: { links: { website: SITE } } });
  onTestFinished(() => EnvironmentHelper.initEnvironment({ config: { links: { website } } }));
  expect(buildDocumentDownload(address)).toEqual(expected);
});

// Without products the sentence speaks of savings in general. In the last row PER has no delay, so
// it is named in the reason but left out of the sentence about the delay.
it.each<[Partial<EarlyReleaseCase>, string, string | undefined]>([
  [{ id: 301, products: [{ code: 'PEE' }] }, 'This reason makes your PEE available.', undefined],
  [{ id: 301 }, 'This reason makes your savings available.', undefined],
  [
    {
      id: 201,
      products: [{ code: 'PEE', delayInMonth: 6 }, { code: 'PER' }, { code: 'PEI', delayInMonth: 12 }],
    },
    'This reason makes your PEE, your PER and your PEI (except compulsory payments) available.',
    'The rules make your PEE and your PEI available for 6 months from this date.',
  ],
])('the case %j is explained', (record, reason, delay) => {
  const sentences = TestBed.inject(EligibilityTexts);
  expect(sentences.buildReason(caseOf(record))).toBe(reason);
  expect(sentences.buildDelay(caseOf(record))).toBe(delay);
});

// The pattern wants the ideographic comma right after the first product and the ideographic full
// stop at the very end.
it('a case is explained with Chinese punctuation in Chinese', () => {
  TestBed.inject(ContextProvider).currentLanguage$.next('zh');
  const release = caseOf({ products: [{ code: 'PEE' }, { code: 'PER' }, { code: 'PEI' }] });
  expect(TestBed.inject(EligibilityTexts).buildReason(release)).toMatch(/PEE、.*PER.*PEI.*。$/);
});

describe('the documents step', () => {
  let release: EarlyReleaseItem;
  let facade: RedemptionFacade;
  const [front, back] = [new File([], 'front.pdf'), new File([], 'back.pdf')];
  // Files made in one call share an id, as if they had been sent together. The deletion test
  // depends on it.
  const sent = (id: string, ...files: File[]) => files.map((file) => new UploadedFile(file, true, id));
  // match also removes the requests it returns from the open ones, so a second call would find
  // only those made since.
  const validations = () =>
    TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('/validations'));

  // The case is rebuilt for each test because a failed check writes validationInError on its
  // document. The facade and the component receive the same object, and uploads are looked up by
  // the document itself.
  beforeEach(() => {
    release = caseOf();
    facade = TestBed.inject(RedemptionFacade);
    facade.updateRedemptionEarlyReleaseItem(release);
  });

  async function open(automatedValidationEnabled = false) {
    const step = await render(RedemptionPjComponent, {
      earlyReleaseItem: release,
      automatedValidationEnabled,
    });
    const zones = step.fixture.debugElement
      .queryAll(By.directive(DragAndDropFileComponent))
      .map(({ injector }) => injector.get(DragAndDropFileComponent));
    // Plays both events of a zone in order: the files first, then whether all of them are sent. A
    // single unsent file makes the second one false.
    const report = async (zone: number, files: UploadedFile[]) => {
      at(zones, zone).filesUpdated.emit(files);
      at(zones, zone).allFilesUploaded.emit(files.every(({ uploaded }) => uploaded));
      await step.fixture.whenStable();
    };
    const radios = [...step.element.querySelectorAll<HTMLInputElement>('mat-radio-group input')];
    return { ...step, zones, report, radios };
  }

  it('needs every group, sent, and waits for the check of a readable document', async () => {
    const { component, report } = await open(true);
    await report(1, sent('f2', back));
    // This file has not been sent, so the form stays invalid and the facade holds the files of the
    // other group only.
    await report(0, [new UploadedFile(front)]);
    expect(component.isFormInvalid()).toBe(true);
    expect(facade.getUploadedFiles().size).toBe(1);

    await report(0, sent('f1', front));
    // The same files are reported twice on purpose: one validation request must result, not two.
    // The second zone adds none either.
    await report(0, sent('f1', front));
    const checks = validations();
    expect(checks).toHaveLength(1);
    expect(component.isFormInvalid()).toBe(true);

    // The refusal marks the document, yet the form becomes valid: it waits for the check to end,
    // not for it to succeed.
    at(checks).flush(null, { status: 400, statusText: 'Unreadable' });
    expect(at(release.documents).validationInError).toBe(true);
    expect(component.isFormInvalid()).toBe(false);
  });

  it('comes back as it was left, and takes back the files that were sent with a deleted one', async () => {
    // Stored before the step opens, to stand for an earlier visit. The radios must then show the
    // second choice checked and both locked while files are held.
    facade.addFilesToUpload(at(release.documents), 11, sent('f1', front, back));
    facade.addFilesToUpload(at(release.documents, 1), 20, sent('f2', back));
    const { component, fixture, zones, radios } = await open();
    expect(radios.map(({ checked, disabled }) => [checked, disabled])).toEqual([
      [false, true],
      [true, true],
    ]);
    expect(component.isFormInvalid()).toBe(false);

    // Only the second file is deleted, but the first shares its id 'f1', so the whole entry of the
    // document goes and the radio is unlocked.
    at(zones).deleteFiles(sent('f1', back));
    await fixture.whenStable();
    expect(facade.getUploadedFiles().has(at(release.documents))).toBe(false);
    expect(component.isFormInvalid()).toBe(true);
    expect(at(radios).disabled).toBe(false);
  });

  it('checks nothing while the automatic validation is off', async () => {
    const { report } = await open();
    await report(0, sent('f1', front));
    expect(validations()).toEqual([]);
  });

  it('holds another name only while the answer is yes, and refuses an accent', async () => {
    facade.updateOtherName('Martin');
    const { component, element, fixture, report } = await open();
    await report(0, sent('f1', front));
    await report(1, sent('f2', back));
    const field = at([...element.querySelectorAll<HTMLInputElement>('[data-testid=other-name]')]);
    expect(field.value).toBe('Martin');
    expect(component.isFormInvalid()).toBe(false);

    field.value = 'Léger';
    // Setting value from code fires no event, so the form learns of the new name only through this
    // one.
    field.dispatchEvent(new Event('input'));
    await fixture.whenStable();
    expect(element.textContent).toContain('without accents');
    expect(component.isFormInvalid()).toBe(true);

    // The first input of the toggle answers no. The name leaves the state and its error no longer
    // blocks the form, although the refused text was never corrected.
    element.querySelector<HTMLElement>('app-toggle-button-group input')?.click();
    await fixture.whenStable();
    expect(facade.getStateSnapshot().otherName).toBeUndefined();
    expect(component.isFormInvalid()).toBe(false);
  });

  it('logs how each file came', async () => {
    await open();
    const bus = TestBed.inject(EventBus);
    const logs: unknown[] = [];
    // A VIEW trace without a log code would be recorded as undefined, so an unexpected one also
    // breaks the comparison below.
    bus.of('VIEW').subscribe((trace) => logs.push(trace.logData?.navigationLog?.featureCode));
    bus.publish('BROWSED_FILE_UPLOADED');
    bus.publish('CAMERA_FILE_UPLOADED');
    expect(logs).toEqual(['REDEM_USE_FILE', 'REDEM_USE_CAMERA']);
  });
});
