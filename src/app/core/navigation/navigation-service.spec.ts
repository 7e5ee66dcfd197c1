import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { EventBus } from '../events/event-bus';
import { NavigationService } from './navigation-service';
import { PageStack } from './page-stack';

describe('NavigationService', () => {
  const pages = { back: vi.fn() };
  let history: NavigationService;
  let askedBack = 0;

  const visit = async (...addresses: string[]): Promise<void> => {
    for (const address of addresses) await TestBed.inject(Router).navigateByUrl(address);
  };

  beforeEach(() => {
    pages.back.mockClear();
    askedBack = 0;
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: '**', children: [] }]), { provide: PageStack, useValue: pages }],
    });
    history = TestBed.inject(NavigationService);
    TestBed.inject(EventBus)
      .of('BACK_EVENT')
      .subscribe(() => askedBack++);
  });

  it('forgets what followed an address that is reached again', async () => {
    await visit('/saving', '/funds', '/funds/detail', '/funds');
    expect([history.getPreviousRouteUrl(), history.getCurrentRouteUrl()]).toEqual(['/saving', '/funds']);
    history.removeLastRouteUrlFromHistory();
    expect([history.getPreviousRouteUrl(), history.getCurrentRouteUrl()]).toEqual([undefined, '/saving']);
  });

  it('knows no way back to a page that gave its place to the next one', async () => {
    await visit('/login', '/saving', '/funds', '/payment');
    await TestBed.inject(Router).navigateByUrl('/payment/done', { replaceUrl: true });
    expect(history.getPreviousRouteUrl()).toBe('/funds');
    await visit('/payment', '/saving/plan');
    expect(history.getPreviousRouteUrl()).toBe('/payment');
  });

  it('goes back by itself from the first pages, later ones are led back by the shell', async () => {
    await visit('/login', '/saving');
    history.back();
    expect([pages.back.mock.calls.length, askedBack]).toEqual([1, 0]);

    await visit('/funds');
    history.back();
    expect([pages.back.mock.calls.length, askedBack]).toEqual([1, 1]);
  });
});
