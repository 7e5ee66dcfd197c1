/*
 * Tests the advice facade and the questionnaire flow with HTTP requests that are answered by hand.
 * A test calls the facade or the flow, answers the requests it expects one after the other and
 * checks the resulting streams. Nothing is awaited, so requests and state changes have to follow
 * synchronously. Overlay and popup events are recorded in a shared array that starts empty for
 * each test.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AdviceService } from '@core/api/services/advice-service';
import { EventBus } from '@core/events/event-bus';
import { provideTestApp } from '@core/testing/test-app';
import { type Observable, throwError } from 'rxjs';
import { AdvisableProductAlert } from '../models/advisable-product-alert';
import { answers, question } from '../testing/records';
import { AdviceFacade } from './advice-facade';
import { QuestionnaireFlow } from './questionnaire-flow';

let facade: AdviceFacade;
let flow: QuestionnaireFlow;
let http: HttpTestingController;
/**
 * Event types in the order they came. Some tests empty it halfway with splice(0), which returns
 * the events so far and lets the next check start from none.
 */
let events: string[];
beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '7' })] });
  facade = TestBed.inject(AdviceFacade);
  flow = TestBed.inject(QuestionnaireFlow);
  http = TestBed.inject(HttpTestingController);
  events = [];
  for (const type of ['OPEN_EVENT', 'CLOSE_EVENT', 'ERROR_POPUP_EVENT'] as const)
    TestBed.inject(EventBus)
      .of(type)
      .subscribe(() => events.push(type));
});
// An unanswered request fails the test, so leaving a request unmentioned proves that it was not
// sent. Cancelled ones do not count.
afterEach(() => http.verify({ ignoreCancelled: true }));

/**
 * expectOne throws unless exactly one waiting request matches, so each use also proves that a call
 * was not sent twice. The path may match anywhere in the URL.
 */
const request = (method: string, path: string) =>
  http.expectOne((sent) => sent.method === method && sent.url.includes(path));
const fail = (method: string, path: string, status = 500) =>
  request(method, path).flush(null, { status, statusText: 'Failure' });
/**
 * The subscription stays open, so the returned array keeps growing and can be checked after later
 * steps.
 */
const all = <T>(stream: Observable<T>): T[] => {
  const values: T[] = [];
  stream.subscribe((value) => values.push(value));
  return values;
};
/**
 * Gives the first value emitted during subscription, or undefined if there is none. It is a
 * snapshot, to be taken again after a change.
 */
const now = <T>(stream: Observable<T>) => all(stream)[0];

describe('the questionnaire', () => {
  const asked = () => now(facade.currentQuestionGroup$)?.items[0]?.code;
  // Loads a questionnaire with children, children_charge and, under topic B, c. Without a status
  // the profile request gets a 404, which the flow takes for having no profile yet.
  const load = (status?: string, values = {}) => {
    flow.load().subscribe();
    if (status) request('GET', '/CURRENT').flush({ id: '1', status, answers: answers(values) });
    else fail('GET', '/CURRENT', 404);
    // The questions are requested once the profile is answered, so these steps cannot be swapped.
    request('GET', 'Questions').flush({
      items: [question('children'), question('children_charge'), question('c', 'B')],
    });
  };

  it.each([
    [undefined, 'POST'],
    ['SCORED', 'POST'],
    ['IN_PROGRESS', 'PATCH'],
    ['DISABLED', 'PATCH'],
  ])('is saved over a profile that is %s by a %s', (status, method) => {
    load(status);
    // The 0 has to reach the body as an answer and must not be dropped as empty.
    facade.saveQuestionnaire({ children: 0 });
    const save = request(method, 'explicitInvestorProfiles');
    expect(save.request.body).toEqual({ items: answers({ children: 0 }) });
    save.flush({ id: '2', status: 'IN_PROGRESS', answers: null });
    expect(now(facade.hasAlreadyDefineInvestorProfile$)).toBe(true);
    expect(events).toEqual(['OPEN_EVENT', 'CLOSE_EVENT']);
  });

  it('goes on with the former questions when they fail to load again', () => {
    load();
    facade.loadNextQuestions({ children: 2 });
    // The profile is not requested again, since the earlier 404 settled it. The failed request for
    // the questions still lets the load emit once.
    const loads = all(flow.load());
    fail('GET', 'Questions');
    expect([loads.length, asked(), events]).toEqual([1, 'children_charge', []]);
  });

  it('is not asked for while the profile is unknown', () => {
    const loads = all(flow.load());
    // A 500, unlike a 404, says nothing about whether a profile exists, so the load emits nothing
    // and no questions are requested.
    fail('GET', '/CURRENT');
    expect([loads, events, now(facade.hasInvestorProfileLoaded$)]).toEqual([[], [], false]);
  });

  it('computes the saved profile behind one overlay, and an earlier failed save stays failed', () => {
    load();
    // This array has to stay empty to the end: the later save that succeeds belongs to another
    // call.
    const saves = all(flow.save({ children: 1 }));
    fail('POST', 'explicitInvestorProfiles');
    expect(events.splice(0)).toEqual(['OPEN_EVENT', 'CLOSE_EVENT', 'ERROR_POPUP_EVENT']);

    facade.saveQuestionnaire({ children: 1 }, true);
    request('POST', 'explicitInvestorProfiles').flush({ id: '2', status: 'COMPLETED' });
    const computation = request('POST', 'Computations');
    // The id comes from the answer to the save, as the load found no profile.
    expect(computation.request.body).toEqual({ explicitInvestorProfileId: '2' });
    computation.flush({ id: '2', status: 'SCORED', profile: { type: 'DYNAMIC' } });
    // Save and computation each open the overlay, but a single close comes at the end, so it stays
    // up between them.
    expect(events).toEqual(['OPEN_EVENT', 'OPEN_EVENT', 'CLOSE_EVENT']);
    expect([saves, now(facade.profileType$)]).toEqual([[], 'DYNAMIC']);
  });

  // In the first row children_charge is still open, so the flow goes there without a notice. In
  // the second, 0 counts as an answer and no question is left open, so c is asked and the popup
  // appears.
  it.each([
    [{ children: 1 }, 'children_charge', false],
    [{ children: 1, children_charge: 0 }, 'c', true],
  ])('goes on, when the API finds %j incomplete, at %s', (values, code, hasNotice) => {
    load('IN_PROGRESS', values);
    facade.selectQuestionGroup('B', 0);
    facade.saveQuestionnaire({ c: 1 }, true);
    // The status is not COMPLETED, so no computation may be requested.
    request('PATCH', '/CURRENT').flush({ id: '1', status: 'IN_PROGRESS' });
    expect([asked(), events.includes('ERROR_POPUP_EVENT')]).toEqual([code, hasNotice]);
  });

  it('asks for the dependants again instead of saving more of them than children', () => {
    load('SCORED', { children: 2, children_charge: 2 });
    // The saved answers hold 2 dependants, more than the 1 child now entered, so no request goes
    // out.
    expect(all(flow.save({ children: 1 }))).toEqual([]);
    expect(asked()).toBe('children_charge');
  });

  it('moves to the first open question when the held position is gone', () => {
    load('IN_PROGRESS', { children: 1 });
    facade.selectQuestionGroup('B', 0);
    facade.loadQuestions(true);
    // The held question c is missing from this list, and children is already answered, which
    // leaves new as the first open one.
    request('GET', 'Questions').flush({ items: [question('children'), question('new')] });
    expect(asked()).toBe('new');
  });
});

describe('the advice on a bonus', () => {
  it('never shows the project of another plan', () => {
    facade.loadCurrentProject('A');
    request('GET', '/projects').flush([{ id: 'a', aim: 'SAVING', horizon: 5 }]);
    expect(now(facade.selectCurrentProject$)?.id).toBe('a');
    facade.loadCurrentProject('B');
    // Taking the request for B here leaves the one for C as the only match below, and allows the
    // check that B was cancelled.
    const overtaken = request('GET', '/projects');
    facade.loadCurrentProject('C');
    fail('GET', '/projects', 404);
    expect([overtaken.cancelled, now(facade.selectCurrentProject$), events]).toEqual([true, null, []]);
  });

  it('turns the created advice into orders, once', () => {
    facade.createProfitSharingAdvice({ projectId: 'p' });
    const creation = request('POST', '/advices');
    expect(creation.request.body).toEqual({ type: 'PROFIT_SHARING', projectId: 'p' });
    creation.flush({ id: '5' });
    facade.updateProfitSharingAdvice({});
    // The update names no id; the path takes the 5 from the answer to the creation.
    request('PATCH', '/advices/5').flush({ id: '5' });
    facade.createProfitSharingAdvisedOrders();
    // Called while the first request is still unanswered, this must not send a second one.
    facade.createProfitSharingAdvisedOrders();
    request('POST', 'AdvisedOrders').flush({
      adviceId: '5',
      product: {
        id: 'A',
        investmentOptions: [{ id: 'A-9', fundId: '9', label: 'F', amount: { value: 10 } }],
      },
    });
    // The option's own id ends up as fundIdPrefix, the amount is unwrapped from its value, and the
    // answer's adviceId is copied into the order.
    expect(now(facade.ordersByProductId$('A'))).toEqual([
      { fundId: '9', fundIdPrefix: 'A-9', fundLabel: 'F', amount: 10, adviceId: '5' },
    ]);
  });

  it('takes an answer without an id for no advice', () => {
    // Stubbed so that a report of the malformed answer does not surface as an uncaught error.
    vi.spyOn(window, 'reportError').mockReturnValue();
    facade.createProfitSharingAdvice({ projectId: 'p' });
    request('POST', '/advices').flush({});
    expect([now(facade.selectCurrentProfitSharingAdvice$), events]).toEqual([null, ['ERROR_POPUP_EVENT']]);
  });

  it('asks for the document to sign again after a failure', () => {
    const failures = all(facade.agreementDocumentSignatureFailure$);
    facade.createAdvicesDocumentToSign(['5']);
    fail('POST', '/agreementDocuments');
    facade.createAdvicesDocumentToSign(['5']);
    request('POST', '/agreementDocuments').flush({ id: 'd', signatureUrl: '' });
    expect([failures.length, now(facade.selectAdvicesAgreementDocument$)?.id]).toEqual([1, 'd']);
  });

  it('takes a confirmation in plain text for a success', () => {
    // Angular raises an HttpErrorResponse with status 200 when a body cannot be parsed as JSON, so
    // a success can arrive as an error.
    const unreadable = throwError(() => new HttpErrorResponse({ status: 200 }));
    vi.spyOn(TestBed.inject(AdviceService), 'patchAgreementDocument').mockReturnValue(unreadable);
    const confirmed = all(facade.agreementDocumentStatusUpdateSuccess$);
    facade.updateAdviceAgreementDocument('d');
    expect(confirmed).toHaveLength(1);
  });

  it('confirms a signature again when the answer is lost: nobody is told to sign twice', () => {
    const confirmed = all(facade.agreementDocumentStatusUpdateSuccess$);
    facade.updateAdviceAgreementDocument('d');
    fail('PATCH', '/agreementDocuments', 504);
    // A second PATCH is expected without another call to the facade: after a 504 it is unknown
    // whether the first one arrived, so it is repeated at once.
    request('PATCH', '/agreementDocuments').flush(null);
    expect(confirmed).toHaveLength(1);
  });
});

describe('the robo-advisor', () => {
  // Gives the facade a current advice with the id 5, which the requests below refer to.
  const holdAdvice = () => {
    facade.createProfitSharingAdvice({});
    request('POST', '/advices').flush({ id: '5' });
  };

  it('keeps a status only once the API has taken it', () => {
    holdAdvice();
    facade.updateAdviceStatus('DONE');
    fail('PATCH', '/adviceIframes/5');
    expect([now(facade.adviceStatus$), events]).toEqual([null, ['ERROR_POPUP_EVENT']]);
    facade.updateAdviceStatus('DONE');
    const update = request('PATCH', '/adviceIframes/5');
    update.flush(null);
    expect([update.request.body, now(facade.adviceStatus$)]).toEqual([{ status: 'DONE' }, 'DONE']);
  });

  it('accepts an arbitration once, and again after a failure', () => {
    holdAdvice();
    const accepted = all(facade.acceptAdviceArbitrationSuccess$);
    facade.acceptAdviceArbitration();
    fail('POST', '/portfolioAdvisedOrders');
    expect(events.splice(0)).toEqual(['OPEN_EVENT', 'ERROR_POPUP_EVENT', 'CLOSE_EVENT']);
    facade.acceptAdviceArbitration();
    // A repeated call during a running request is ignored, while the failure before it has cleared
    // the way for a new attempt.
    facade.acceptAdviceArbitration();
    const order = request('POST', '/portfolioAdvisedOrders');
    order.flush(null);
    expect(order.request.body).toEqual({ adviceId: '5' });
    expect([accepted.length, events]).toEqual([1, ['OPEN_EVENT', 'CLOSE_EVENT']]);
  });

  it('loads the alert of the advised plan, and switches it off only once it is deleted', () => {
    holdAdvice();
    facade.loadAdviceArbitration();
    const product = { id: 'A' };
    request('GET', '/advices/5').flush({ type: 'PORTFOLIO', profile: {}, project: { product } });
    const alert = () => now(facade.advisableProductAlertForCurrentArbitrationProduct$);
    facade.loadAdvisableProductsAlerts();
    fail('GET', '/roboAdvisorAlerts');
    facade.loadAdvisableProductsAlerts();
    request('GET', '/roboAdvisorAlerts').flush({
      items: [
        { id: '8', product: { id: 'B' }, threshold: 0.1, deactivationDate: '2020-01-01' },
        { id: '9', product, threshold: 0.05 },
      ],
    });
    // The API's threshold is a fraction and the model's a percentage, so 0.05 becomes 5. The
    // answer has no deactivation date for this alert, hence true; the other alert belongs to
    // product B and must not be picked.
    const active = new AdvisableProductAlert('9', 'A', 5, true);
    const failures = all(facade.advisableProductAlertDeleteFails$);
    facade.deleteAdvisableProductAlert(active);
    fail('DELETE', '/roboAdvisorAlerts/9');
    expect([alert(), failures.length, events]).toEqual([active, 1, []]);
    facade.deleteAdvisableProductAlert(active);
    // An alert that is already gone counts as deleted, so the 404 switches it off, whereas the 500
    // before left it active.
    request('DELETE', '/roboAdvisorAlerts/9').flush(null, { status: 404, statusText: 'Already gone' });
    expect(alert()).toEqual(new AdvisableProductAlert('9', 'A', 5, false));
  });

  it('leads from the consent to an arbitration', () => {
    facade.loadInvestorProfile();
    request('GET', '/CURRENT').flush({ id: '1', status: 'SCORED' });
    facade.createProjectForCurrentAdvisableProduct('SAVING', 5, 'A');
    const project = { id: 'p', horizon: 5, product: { id: 'A', displayableCode: 'PEE' } };
    request('POST', '/projects').flush(project);
    facade.validateConsent();
    const consent = request('POST', '/adviceIframes');
    // Both ids come from earlier answers, so the profile has to be loaded and the project created
    // before the consent.
    expect(consent.request.body).toEqual({ profileId: '1', projectId: 'p' });
    consent.flush({ id: '5', iframe: { url: 'https://adviser.example/start' } });
    expect(now(facade.adviceIframe$)?.url.pathname).toBe('/start');
    facade.loadAdviceArbitration();
    request('GET', '/advices/5').flush({ id: '5', type: 'PORTFOLIO', profile: { type: 'CAREFUL' }, project });
    // The profile loaded at the start has no type, so CAREFUL can only come from the answer to the
    // arbitration.
    expect([now(facade.adviceArbitrationProductId$), now(facade.profileType$)]).toEqual(['A', 'CAREFUL']);
  });

  // An active alert is changed by its threshold alone, while an inactive one is created anew and
  // needs its product. The two answers differ in shape, an object and a bare id, yet both must
  // replace the id 'old'.
  it.each([
    [true, 'PATCH', { threshold: 0.07 }, { id: 'new' }],
    [false, 'POST', { productId: 'A', threshold: 0.07 }, 'new'],
  ])('saves an alert whose activation is %s by a %s', (isActivated, method, body, answer) => {
    // The products are loaded first, because the saved alert is read back from the product it
    // belongs to.
    facade.loadAdvisableProducts('PORTFOLIO');
    request('GET', '/advisableProducts').flush({ items: [{ id: 'A', family: {}, amount: {} }] });
    facade.saveAdvisableProductAlert(new AdvisableProductAlert('old', 'A', 7, isActivated));
    const save = request(method, '/roboAdvisorAlerts');
    expect(save.request.body).toEqual(body);
    save.flush(answer);
    expect(now(facade.advisableProducts$)?.[0]?.alert).toMatchObject({
      id: 'new',
      threshold: 7,
      isActivated: true,
    });
  });
});
