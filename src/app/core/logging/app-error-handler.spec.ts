/*
 * Drives the error handler and the HTTP interceptor, and reads the logs that they post from the
 * mocked backend. Script errors are gathered and leave with the next five-second tick, so those
 * tests move a fake clock before they look. Failed calls are logged at once and need no tick.
 * Errors that the handler raises again on the window are collected separately.
 */
import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import { CrashReporting, PhonePlatform } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';
import { EventBus } from '../events/event-bus';
import { appErrorInterceptor } from './app-error-handler';
import type { ApplicationLog } from './log-factory';
import { provideLogging } from './provide-logging';

/**
 * The stack is set by hand because its length matters, and because errors without one are not
 * recorded.
 */
const failure = (message: string, stack: string): Error => Object.assign(new Error(message), { stack });

describe('Reporting errors to the keeper', () => {
  let keeper: HttpTestingController;
  let raised: unknown[];
  // Receives what handleError raises again; preventDefault marks it as handled.
  const watch = (event: ErrorEvent) => {
    event.preventDefault();
    raised.push(event.error);
  };

  // Calling match also takes the requests off the backend's list, so each call of logs() returns
  // only those posted since the last one. The content travels as a JSON string.
  const logs = (): { message: string; content: Record<string, unknown> }[] =>
    keeper
      .match((request) => request.url.endsWith('applicationLogs'))
      .map(({ request }) => request.body as ApplicationLog)
      .map(({ message, content }) => ({ message, content: JSON.parse(content) }));

  beforeEach(() => {
    // Has to come before the handler is created, or its interval would run on the real clock.
    vi.useFakeTimers();
    raised = [];
    window.addEventListener('error', watch);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([appErrorInterceptor])),
        provideHttpClientTesting(),
        { provide: PhonePlatform, useValue: { pause$: NEVER } },
        { provide: CrashReporting, useValue: {} },
        provideLogging(),
      ],
    });
    keeper = TestBed.inject(HttpTestingController);
  });

  afterEach(() => {
    window.removeEventListener('error', watch);
    vi.useRealTimers();
  });

  describe('of scripts', () => {
    it('batches equal errors for five seconds, with the first stack truncated', () => {
      const handler = TestBed.inject(ErrorHandler);
      // One character over the limit: 1000 are kept and "..." is added. The 1000 of "other" below
      // stay as they are.
      handler.handleError(failure('broken', 'x'.repeat(1001)));
      // Errors are matched by message alone, so this one raises the count to 2 and its own stack
      // is dropped.
      handler.handleError(failure('broken', 'another'));
      handler.handleError(failure('other', 'y'.repeat(1000)));
      handler.handleError('without a stack');

      vi.advanceTimersByTime(5000);
      expect(logs().map(({ content }) => content['errors'])).toEqual([
        [
          { message: 'broken', stack: `${'x'.repeat(1000)}...`, count: 2 },
          { message: 'other', stack: 'y'.repeat(1000), count: 1 },
        ],
      ]);

      vi.advanceTimersByTime(5000);
      expect(logs()).toEqual([]);
      // The plain string is no Error and gets no entry in the log, but it is raised again like the
      // other three.
      expect(raised).toHaveLength(4);
    });

    it('loses one that cannot be written, and none of those that follow', () => {
      const handler = TestBed.inject(ErrorHandler);
      const circle: Record<string, unknown> = {};
      circle['self'] = circle;
      // sendBatch empties the batch before the log is built, so this entry is gone when writing it
      // fails and cannot block the next batch.
      handler.handleError(Object.assign(new Error(), { message: circle }));
      vi.advanceTimersByTime(5000);
      expect(logs()).toEqual([]);

      handler.handleError(failure('next', 'stack'));
      vi.advanceTimersByTime(5000);
      expect(logs()).toHaveLength(1);
    });

    it('catches errors of an event bus listener without stopping the others', () => {
      const bus = TestBed.inject(EventBus);
      const others = vi.fn();
      // The failing listener subscribes first, so that the other one comes after it and would miss
      // the event if the error got through.
      bus.of('BACK_EVENT').subscribe(() => {
        throw failure('deaf', 'stack');
      });
      bus.of('BACK_EVENT').subscribe(others);

      bus.publish('BACK_EVENT');
      expect(others).toHaveBeenCalledOnce();

      vi.advanceTimersByTime(5000);
      expect(logs()).toHaveLength(1);
      expect(raised).toHaveLength(1);
    });

    it('catches uncaught errors of the window', () => {
      // Nothing here asks for the handler, so its window listener must exist as soon as the
      // application is set up.
      window.reportError(failure('late', 'stack'));
      vi.advanceTimersByTime(5000);
      expect(logs()).toHaveLength(1);
    });

    it('ends with its application', () => {
      TestBed.inject(ErrorHandler).handleError(failure('broken', 'stack'));
      TestBed.resetTestingModule();
      // The interval ends with the injector; left running, it would still count as a timer.
      expect(vi.getTimerCount()).toBe(0);
    });
  });

  describe('of calls', () => {
    // Status 0 stands for a call without an answer, so it is played as a network error instead of
    // a response.
    const fail = (url: string, status: number, headers = {}, body: unknown = {}): void => {
      TestBed.inject(HttpClient)
        .post(url, body)
        .subscribe({ error: () => undefined });
      const call = keeper.expectOne(url);
      if (status)
        call.flush({ errors: [{ code: 'no', message: 'Léa' }] }, { status, statusText: 'no', headers });
      else call.error(new ProgressEvent('error'));
    };

    // A 302 is an error to HttpClient, but lies below 400 and is not logged. Only the exact header
    // X-Correlation-ID silences a log; the spelling without the second hyphen does not.
    it.each([
      [500, {}, 1],
      [400, {}, 1],
      [0, {}, 1],
      [302, {}, 0],
      [500, { 'X-Correlation-ID': 'c1' }, 0],
      [500, { 'X-CorrelationID': 'c1' }, 1],
    ])('with status %s and headers %j posts %s log', (status, headers, count) => {
      fail('/saving', status, headers);
      expect(logs()).toHaveLength(count);
    });

    it('does not log a log that cannot be sent', () => {
      // Logging this failure would post to the same address, and could go on for as long as the
      // posts fail.
      fail('/v1/applicationLogs', 500);
      expect(logs()).toEqual([]);
    });

    it('tells the names of what was sent and answered, and no value but the codes of errors', () => {
      const answers = [{ questionId: 'Q1', value: 12000, isSure: true, note: null }];
      // Each value gives way to the name of its type and each query value to ***, while null stays
      // null. Of the answer, the code "no" survives and the message becomes "string".
      fail('/profiles?formToken=abc&page=1', 500, {}, { type: 'INVESTOR', items: answers });
      const url = '/profiles?formToken=***&page=***';
      expect(logs()[0]?.content).toMatchObject({
        requestedUrl: url,
        request: {
          method: 'POST',
          url,
          urlWithParams: url,
          body: {
            type: 'string',
            items: [{ questionId: 'string', value: 'number', isSure: 'boolean', note: null }],
          },
          responseType: 'json',
        },
        response: {
          status: 500,
          url,
          message: expect.stringContaining(`${url} 500`),
          error: { errors: [{ code: 'no', message: 'string' }] },
        },
      });
    });

    it('logs no request or response body of the authorization server', () => {
      const { rootUrl, url } = AppEnvironment.config.apis.auth.routes.token;
      // This body is a text, not an object with names to keep, and the log has null in its place;
      // the status is still told.
      fail(`${rootUrl}/${url}`, 400, {}, 'grant_type=refresh_token&refresh_token=r1');
      expect(logs()[0]?.content).toMatchObject({
        request: { body: null },
        response: { status: 400, error: null },
      });
    });

    it('posts nothing while the logging of errors is off', () => {
      AppEnvironment.config.errorsLogging = 'false';
      fail('/saving', 500);
      expect(logs()).toEqual([]);
      // The configuration object outlives the test, so the value is put back for whatever runs
      // next.
      AppEnvironment.config.errorsLogging = 'true';
    });
  });
});
