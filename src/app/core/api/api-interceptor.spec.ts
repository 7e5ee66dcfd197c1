/*
 * Sends calls through the real interceptor and a simulated backend, and checks two things: which
 * headers leave with a request, and which bus events follow a failure. Sign-in is faked, while
 * ApiErrorProvider is real, so the expected events are those of the interceptor and the provider
 * together. The send helper starts a call and leaves it open; a test then reads its request or
 * answers it.
 */
import { HttpClient, HttpContext, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { OAuth2Service } from '../auth/oauth2-service';
import { ApiAuthType } from '../config/api-auth-type';
import { AppEnvironment } from '../config/app-environment';
import { ContextProvider } from '../context/context-provider';
import type { AppEventType } from '../events/app-events';
import { EventBus } from '../events/event-bus';
import { LoggerService } from '../logging/logger-service';
import { ApiAuthTypeToken } from './api-auth-type-token';
import { ApiErrorProvider } from './api-error-provider';
import { apiInterceptor } from './api-interceptor';

const { config } = AppEnvironment;
const ROOT = config.apis.rootUrl;
const TOKEN_URL = `${config.apis.auth.routes.token.rootUrl}/api/oauth/token`;
/**
 * Only the events named here are recorded, so an unexpected one shows up in a test only if it is
 * on this list.
 */
const EVENTS = [
  'HTTP_ERROR',
  'HTTP_UNAUTHORIZED',
  'HTTP_PARAMETER_ERROR',
  'HTTP_FUNCTIONAL_ERROR',
  'HTTP_NOT_FOUND_ERROR',
  'HTTP_TECHNICAL_ERROR',
  'HTTP_UNKNOWN',
] satisfies AppEventType[];

describe('a call on its way to the web API', () => {
  let http: HttpTestingController;
  let isSignedIn: boolean;
  let events: unknown[];

  beforeEach(() => {
    isSignedIn = true;
    events = [];
    // The function reads isSignedIn when it is called, so a test can still end the session after
    // this setup.
    const oauth = { hasValidAccessToken: () => isSignedIn, getAuthorizationHeader: () => 'Bearer t' };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([apiInterceptor])),
        provideHttpClientTesting(),
        { provide: OAuth2Service, useValue: oauth },
        { provide: LoggerService, useValue: { error: vi.fn() } },
      ],
    });
    http = TestBed.inject(HttpTestingController);
    // Nothing injects this service, so it has to be created by hand. Doing it before the loop
    // below also fixes the recorded order: the provider hears HTTP_ERROR first and publishes its
    // specific event before the recorder notes HTTP_ERROR itself.
    TestBed.inject(ApiErrorProvider);
    for (const name of EVENTS) {
      TestBed.inject(EventBus)
        .of(name)
        .subscribe(() => events.push(name));
    }
  });

  // An undefined type equals the token's default, as if the caller had set none. The failures
  // array is still empty on return and fills once the test answers the call.
  const send = (url: string, type?: ApiAuthType) => {
    const context = new HttpContext().set(ApiAuthTypeToken, type);
    const failures: unknown[] = [];
    TestBed.inject(HttpClient)
      .get(url, { context })
      .subscribe({ error: (failure) => failures.push(failure) });
    // Also asserts that exactly one request went to this address.
    return { call: http.expectOne(url), failures };
  };

  // The columns are the case, the address, the credential type, then the expected Authorization
  // and X-Api-Key headers. Some foreign addresses begin with the text of ROOT, so comparing
  // beginnings would not be enough to tell them from the API. Asking for the key does not send it
  // to a stranger either.
  it.each([
    ['a private call', `${ROOT}/saving/v1`, undefined, 'Bearer t', null],
    [
      'a call that says that it is private',
      `${ROOT}/saving/v1`,
      ApiAuthType.PRIVATE_KVO_API,
      'Bearer t',
      null,
    ],
    ['one below the page', '/issorry.json', undefined, 'Bearer t', null],
    ['one with the key', `${ROOT}/cms/v2`, ApiAuthType.PUBLIC_KVO_API_KEY, null, config.apiKey],
    ['a public one', `${ROOT}/x`, ApiAuthType.PUBLIC_API, null, null],
    ['the identity service', TOKEN_URL, undefined, null, null],
    ['a stranger', 'https://files.stranger.example/1', undefined, null, null],
    ['a stranger with the key', 'https://stranger.example/1', ApiAuthType.PUBLIC_KVO_API_KEY, null, null],
    ['a host that only begins like ours', `${ROOT}.evil.example/x`, undefined, null, null],
    ['a user name that looks like our host', `${ROOT}@evil.example/x`, undefined, null, null],
    ['another port', 'http://localhost:4999/x', undefined, null, null],
  ])('%s carries its credential and nothing else', (_, url, type, token, key) => {
    // Both headers are compared in every case, so a credential that comes in addition to the right
    // one fails the test.
    const { headers } = send(url, type).call.request;
    expect([headers.get('Authorization'), headers.get('X-Api-Key')]).toEqual([token, key]);
  });

  it('sends the token to the keeper’s file hosts, over HTTPS only', () => {
    // The configuration object is shared with the other tests, so the original list is kept and
    // put back before the assertion, which could otherwise fail and leave the change behind.
    const { fileHosts } = config;
    config.fileHosts = ['files.keeper.example'];
    // The two addresses differ only in their scheme, so the scheme alone must decide about the
    // token.
    const tokens = ['https', 'http'].map((scheme) =>
      send(`${scheme}://files.keeper.example/1`).call.request.headers.get('Authorization'),
    );
    config.fileHosts = fileHosts;
    expect(tokens).toEqual(['Bearer t', null]);
  });

  it('carries the language, and no token once that has expired', () => {
    isSignedIn = false;
    const context = TestBed.inject(ContextProvider);
    // The language changes between two calls of the same client, so the header must follow the
    // current value and not the one at start-up.
    const languages = ['de', ''].map((language) => {
      context.currentLanguage$.next(language);
      const { headers } = send(`${ROOT}/${language}`).call.request;
      expect(headers.has('Authorization')).toBe(false);
      return headers.get('Accept-Language');
    });
    expect(languages).toEqual(['de', 'en']);
  });

  // This body has the list of errors that the provider looks for; with it, the status decides
  // which specific event is published.
  const errors = { errors: [{ code: 'X' }] };
  // The columns are the case, the address, the credential type, the status, the body and the
  // events in order. A 401 counts as HTTP_UNAUTHORIZED, without HTTP_ERROR, only for a call to the
  // API that carries the token; with a key or from a stranger it is an ordinary failure. The
  // "<html>" and null bodies have no error list, so they are technical whatever the status.
  it.each([
    ['a refused token', `${ROOT}/a`, undefined, 401, errors, ['HTTP_UNAUTHORIZED']],
    ['a refused key', `${ROOT}/a`, ApiAuthType.PUBLIC_KVO_API_KEY, 401, errors, ['HTTP_ERROR']],
    ['a refusal by a stranger', 'https://stranger.example', undefined, 401, errors, ['HTTP_ERROR']],
    ['a wrong question', `${ROOT}/a`, undefined, 400, errors, ['HTTP_PARAMETER_ERROR', 'HTTP_ERROR']],
    ['a missing record', `${ROOT}/a`, undefined, 404, errors, ['HTTP_NOT_FOUND_ERROR', 'HTTP_ERROR']],
    ['a conflict', `${ROOT}/a`, undefined, 409, errors, ['HTTP_FUNCTIONAL_ERROR', 'HTTP_ERROR']],
    ['a failure that says why', `${ROOT}/a`, undefined, 500, errors, ['HTTP_ERROR']],
    ['a gateway page', `${ROOT}/a`, undefined, 502, '<html>', ['HTTP_TECHNICAL_ERROR', 'HTTP_ERROR']],
    [
      'a wrong question without a word',
      `${ROOT}/a`,
      undefined,
      400,
      null,
      ['HTTP_TECHNICAL_ERROR', 'HTTP_ERROR'],
    ],
  ])('publishes %s and passes the error on to the caller', (_, url, type, status, body, expected) => {
    const { call, failures } = send(url, type);
    call.flush(body, { status, statusText: 'Refused' });
    // The order counts here: the specific event stands before HTTP_ERROR.
    expect(events).toEqual(expected);
    // Publishing events does not swallow the failure; the caller receives it once.
    expect(failures).toMatchObject([{ status }]);
  });

  // The last two columns are whether the browser reports a network and whether HTTP_UNKNOWN is
  // expected. Being offline is not enough: the log address and the stranger stay without that
  // event.
  it.each([
    ['a page without a network', `${ROOT}/saving/v1/employees/7/savings`, false, true],
    ['a page', `${ROOT}/saving/v1/employees/7/savings`, true, false],
    ["the app's own logs", `${ROOT}/employee/v1/applicationLogs`, false, false],
    ['a stranger', 'https://stranger.example/1', false, false],
  ])('names only a missing network as the cause of a lost answer: %s', (_, url, isOnline, isTold) => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    // Simulates a call that got no response, which Angular reports with status 0. The
    // ProgressEvent takes the place of the body and has no error list, hence the technical event
    // in each case.
    send(url).call.error(new ProgressEvent('error'));
    expect(events).toEqual(['HTTP_TECHNICAL_ERROR', 'HTTP_ERROR', ...(isTold ? ['HTTP_UNKNOWN'] : [])]);
  });
});
