/*
 * Checks three start-up services against a test HTTP backend and a stubbed network status: the
 * headers of the maintenance request, the address an icon is fetched from, and the event that
 * follows an unanswered call. The stub reads a variable shared by the tests at each call, so a
 * test can still set it after the providers are configured.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MatIconRegistry } from '@angular/material/icon';
import { NetworkStatus } from '../bridge/ports';
import { EventBus } from '../events/event-bus';
import { IconsRegister } from './icons-register';
import { NetworkHelper } from './network-helper';
import { SorryPageService } from './sorry-page-service';

describe('what the app asks before the sign-in', () => {
  let connected = true;

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: NetworkStatus, useValue: { getStatus: () => Promise.resolve({ connected }) } },
      ],
    });
  });

  it('never takes the maintenance switch from a cache', () => {
    TestBed.inject(SorryPageService).getSorryPage().subscribe();
    const { headers } = TestBed.inject(HttpTestingController).expectOne(({ url }) =>
      url.endsWith('/issorry.json'),
    ).request;
    expect([headers.get('Cache-Control'), headers.get('X-REQUEST-TYPE')]).toEqual(['no-cache', 'SORRY']);
  });

  it('finds an icon by its name, whatever its file is called', () => {
    TestBed.inject(IconsRegister).initIconRegistry();
    TestBed.inject(MatIconRegistry).getNamedSvgIcon('warningMono', 'tq5').subscribe();
    // Registering the icons sends no request; only the subscription to the named icon does, and it
    // must use the configured file name instead of the icon's name.
    TestBed.inject(HttpTestingController).expectOne('/assets/icons/warning-mono.svg');
  });

  it.each([
    [true, 'HTTP_SERVER_OFFLINE'],
    [false, 'HTTP_OFFLINE'],
  ] as const)('says who is missing when a call got no answer (connected: %s)', async (status, event) => {
    connected = status;
    TestBed.inject(NetworkHelper);
    const bus = TestBed.inject(EventBus);
    // The listener must be in place before the event is published. The verdict comes later, once
    // the status promise has resolved; a wrong one leaves this promise pending, and the test fails
    // by its timeout.
    const heard = new Promise((resolve) => {
      bus.of(event).subscribe(() => resolve(true));
    });
    bus.publish('HTTP_UNKNOWN');
    expect(await heard).toBe(true);
  });
});
