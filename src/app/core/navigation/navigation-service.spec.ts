/*
 * Runs the address history against a real `PageStack` and a router that accepts any address. Moves
 * of the stack feed the history through `opening$`, and the stack in turn decides which recorded
 * addresses still count as a way back.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { EventBus } from '../events/event-bus';
import { NavigationService } from './navigation-service';
import { PageStack } from './page-stack';

describe('NavigationService', () => {
  let pages: PageStack;
  let history: NavigationService;
  let askedBack = 0;

  const visit = async (...addresses: string[]): Promise<void> => {
    for (const address of addresses) await pages.forward(address);
  };

  beforeEach(() => {
    askedBack = 0;
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: '**', children: [] }])],
    });
    pages = TestBed.inject(PageStack);
    // Has to exist before the first visit: it subscribes in its constructor, and `opening$` does
    // not replay earlier pages.
    history = TestBed.inject(NavigationService);
    TestBed.inject(EventBus)
      .of('BACK_EVENT')
      .subscribe(() => askedBack++);
  });

  it('forgets what followed an address that is reached again', async () => {
    // The second `/funds` cuts the history back to `/saving`, `/funds`. Removing the last entry
    // then leaves `/saving` alone, with nothing before it.
    await visit('/saving', '/funds', '/funds/detail', '/funds');
    expect([history.getPreviousRouteUrl(), history.getCurrentRouteUrl()]).toEqual(['/saving', '/funds']);
    history.removeLastRouteUrlFromHistory();
    expect([history.getPreviousRouteUrl(), history.getCurrentRouteUrl()]).toEqual([undefined, '/saving']);
  });

  it('knows no way back to a page that gave its place to the next one', async () => {
    await visit('/login', '/saving', '/funds', '/payment');
    // `/payment` is still in the history but has left the stack, so the search backwards passes
    // over it to `/funds`. Visiting it again puts it back in the stack, and it counts once more.
    await pages.replace('/payment/done');
    expect(history.getPreviousRouteUrl()).toBe('/funds');
    await visit('/payment', '/saving/plan');
    expect(history.getPreviousRouteUrl()).toBe('/payment');
    await pages.root('/done');
    expect(history.getPreviousRouteUrl()).toBeUndefined();
  });

  it('goes back by itself from the first pages, later ones are led back by the shell', async () => {
    // Stubbed so that going back leaves the history as it is: two addresses here, three after
    // `/funds`, which is past the limit of two that holds with a base route.
    const back = vi.spyOn(pages, 'back').mockResolvedValue(true);
    await visit('/login', '/saving');
    history.back();
    expect([back.mock.calls.length, askedBack]).toEqual([1, 0]);

    await visit('/funds');
    history.back();
    expect([back.mock.calls.length, askedBack]).toEqual([1, 1]);
  });
});
