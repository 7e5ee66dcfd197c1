/*
 * Checks that a signature interrupted at any of several points is offered again and can then
 * succeed with a new document. setUp replaces the browser and the dialogs with fakes, starts one
 * signature and returns helpers that play the employee and the API. Each table row breaks the
 * first attempt in its own way; the shared body then carries the second attempt through to signed.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { InAppBrowser } from '@core/bridge/ports';
import { FakeInAppBrowser, type FakePage } from '@core/bridge/testing/fake-in-app-browser';
import { AppEnvironment } from '@core/config/app-environment';
import { provideTestApp } from '@core/testing/test-app';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { AdviceSignature } from './advice-signature';

const FIRST = 'component.advice.signature.proceed.title';
const AGAIN = 'component.advice.signature.proceed.interrupted-title';
const FAILURE = { status: 500, statusText: 'Failure' };

/**
 * Imitates the signing page reaching the finish page with the given query.
 */
const finish = (page: FakePage, query: string) =>
  page.loadStart$.next({ url: AppEnvironment.config.links.finishPage + query });

function setUp() {
  const browser = new FakeInAppBrowser();
  const questions: string[] = [];
  // Holds the answer to the latest question. Each dialog replaces it, so accept never answers an
  // earlier one.
  let answer = new Subject<boolean>();
  const showConfirmDialog = ({ title }: { title: string }) => {
    questions.push(title);
    return (answer = new Subject());
  };
  TestBed.configureTestingModule({
    providers: [
      provideTestApp({ employeeId: '7' }),
      { provide: InAppBrowser, useValue: browser },
      { provide: DialogHelper, useValue: { showConfirmDialog } },
    ],
  });
  const http = TestBed.inject(HttpTestingController);
  const statuses: string[] = [];
  // Subscribing here means that the first question has been asked before a test gets the context.
  TestBed.inject(AdviceSignature)
    .sign(['a', 'b'])
    .subscribe((status) => statuses.push(status));
  // Says yes and returns the POST this must trigger. expectOne fails if there is none or more than
  // one.
  const accept = () => {
    answer.next(true);
    return http.expectOne({ method: 'POST' });
  };
  const open = (id: string) => {
    accept().flush({ id, signatureUrl: `https://sign.example/${id}` });
    return browser.page;
  };
  return { browser, http, questions, statuses, accept, open };
}

describe('AdviceSignature', () => {
  // The confirmation waits five seconds, which the fake clock steps through at once.
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each<[string, (context: ReturnType<typeof setUp>) => void]>([
    ['the document is refused', ({ accept }) => accept().flush(null, FAILURE)],
    ['its address cannot be opened', ({ accept }) => accept().flush({ id: '1', signatureUrl: 'file:///x' })],
    ['the page is closed', ({ open }) => open('1').close()],
    ['the outcome is another', ({ open }) => finish(open('1'), '?outcome=refused')],
    ['there is no outcome', ({ open }) => finish(open('1'), '')],
    [
      'the confirmation fails',
      ({ open, http }) => {
        finish(open('1'), '?outcome=success');
        // Without this wait the PATCH that is to fail would not have been sent.
        vi.advanceTimersByTime(5000);
        http.expectOne({ method: 'PATCH' }).flush(null, FAILURE);
      },
    ],
  ])('asks once more when %s, and then signs a new document', (_, interrupt) => {
    const context = setUp();
    const { browser, http, questions, statuses, open } = context;
    interrupt(context);
    expect(questions).toEqual([FIRST, AGAIN]);
    // Also holds for an empty list, as when the document is refused and no page opens.
    expect(browser.pages.every(({ isClosed }) => isClosed)).toBe(true);

    const page = open('2');
    expect([page.url, page.isShown]).toEqual(['https://sign.example/2', true]);
    finish(page, '?outcome=success');
    // The finish page may load twice; the repeat must not cause a second confirmation.
    finish(page, '?outcome=success');
    // At 4999 ms no request may be open, which verify checks; one more millisecond reaches the
    // delay and sends it.
    vi.advanceTimersByTime(4999);
    http.verify();
    vi.advanceTimersByTime(1);
    // The address ends in 2, which shows that the new document is confirmed and not the
    // interrupted one.
    http.expectOne(({ url }) => url.endsWith('agreementDocuments/2')).flush(null);
    expect([statuses, questions.length]).toEqual([['signed'], 2]);
  });
});
