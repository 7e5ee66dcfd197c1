/*
 * Publishes VIEW events on the real event bus, with a real router and a fake HTTP backend, and
 * looks at which navigation logs are posted. An employee id is set beforehand, since nothing is
 * sent without one.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { LogHandlerService } from './log-handler-service';

@Component({ template: '' })
class Page {}

describe('LogHandlerService', () => {
  const navigationLog = { featureCode: 'FONDS_SYNTH' };
  let keeper: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideRouter([{ path: '**', component: Page }]),
      ],
    });
    TestBed.inject(UserProvider).setEmployeeId('1234-5678-90');
    // Injected only for its constructor, which subscribes to the event bus; without this line no
    // event would be heard.
    TestBed.inject(LogHandlerService);
    keeper = TestBed.inject(HttpTestingController);
  });

  // `match` also removes the requests it returns, so each call sees only those made since the call
  // before.
  const logs = (forceNavigationLog = false): unknown[] => {
    TestBed.inject(EventBus).publish('VIEW', { logData: { navigationLog, forceNavigationLog } });
    return keeper
      .match(() => true)
      .map(({ request }) => [request.url, request.headers.get('X-REQUEST-TYPE'), request.body]);
  };

  it('logs the pages that are reached from within the app', async () => {
    const counts: number[] = [];
    for (const url of ['/login', '/saving', '/funds', '/funds/', '/help', '/saving']) {
      await TestBed.inject(Router).navigateByUrl(url);
      counts.push(logs().length);
    }
    // One count per address, in the order of the visits: /saving gives 0 both after /login and
    // after /help, while /funds after /saving gives 1.
    expect(counts).toEqual([0, 0, 1, 1, 1, 0]);
  });

  it('logs at once what is forced, for the employee who has signed in', () => {
    const url = expect.stringMatching('employee/v1/employees/1234-5678-90/navigationLogs$');
    expect(logs(true)).toEqual([[url, 'API_LOG', navigationLog]]);

    // Forcing overrides the check of the previous route, but not the need for an employee id.
    TestBed.inject(UserProvider).setEmployeeId(null);
    expect(logs(true)).toEqual([]);
  });
});
