/*
 * Runs the crash report logger against a mocked plug-in, with fake timers and a pause stream that
 * the tests fire by hand. The trace switch lives in the shared configuration object, so it is
 * turned on before each test and off again afterwards.
 */
import { HttpErrorResponse, HttpHeaders } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { CrashReporting, PhonePlatform } from '../bridge/ports';
import { AppEnvironment } from '../config/app-environment';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { CrashReportLogger } from './crash-report-logger';

describe('CrashReportLogger', () => {
  const { trace, envName } = AppEnvironment.config;
  const crashReporting = { log: vi.fn(), setUserId: vi.fn() };
  let pause$: Subject<void>;
  let logger: CrashReportLogger;

  beforeEach(() => {
    // Must come before the logger is injected: its constructor starts the flush interval, which
    // would otherwise run on the real clock.
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    trace.error = true;
    // The mocks have to return a promise, because the logger calls `catch` on the result;
    // undefined would throw there and pass for a failed send.
    crashReporting.log.mockReset().mockResolvedValue(undefined);
    crashReporting.setUserId.mockReset().mockResolvedValue(undefined);
    pause$ = new Subject();
    TestBed.configureTestingModule({
      providers: [
        { provide: PhonePlatform, useValue: { pause$ } },
        { provide: CrashReporting, useValue: crashReporting },
      ],
    });
    logger = TestBed.inject(CrashReportLogger);
  });

  afterEach(() => {
    trace.error = false;
    vi.restoreAllMocks();
    vi.useRealTimers();
  });

  it('flushes when the app goes to the background, and every ten seconds', () => {
    const headers = new HttpHeaders({ 'X-Correlation-ID': 'c1' });
    logger.error('first', new HttpErrorResponse({ headers }));
    // Without a correlation header the second tag is left out, and both query values are masked,
    // whatever their parameter is called.
    logger.error('second: /close?code=abc&page=2', new HttpErrorResponse({}));
    pause$.next();
    expect(crashReporting.log).toHaveBeenLastCalledWith({
      message: `[${envName}] - [c1] - first\n[${envName}] - second: /close?code=***&page=***`,
    });

    logger.error('third');
    // The tick at ten seconds sends "third"; the one at twenty finds the buffer empty. With the
    // pause before, that makes two calls.
    vi.advanceTimersByTime(20_000);
    expect(crashReporting.log).toHaveBeenCalledTimes(2);
  });

  it('keeps the lines that the plug-in did not take', () => {
    // Throws at once instead of rejecting, since only a throw reaches the `catch` block in `flush`
    // before the buffer is emptied. The second flush gets the resolving mock again.
    crashReporting.log.mockImplementationOnce(() => {
      throw new Error('no plug-in');
    });
    logger.error('kept');
    logger.flush();
    logger.flush();
    expect(crashReporting.log).toHaveBeenLastCalledWith({ message: `[${envName}] - kept` });
  });

  it('keeps nothing while errors are not traced', () => {
    trace.error = false;
    logger.error('nobody asked');
    logger.flush();
    expect(crashReporting.log).not.toHaveBeenCalled();
  });

  it('names the employee once they have signed in', () => {
    TestBed.inject(UserProvider).setEmployeeId('1234-5678-90');
    TestBed.inject(EventBus).publish('USER_AUTHENTIFIED');
    expect(crashReporting.setUserId).toHaveBeenCalledWith({ userId: '1234-5678-90' });
  });
});
