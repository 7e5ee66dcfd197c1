/*
 * Drives MediaProvider through a fake `matchMedia` whose answer depends on a width that the test
 * sets. A resize changes the width first and then fires the change event, because the listeners
 * read the new state while the event is dispatched.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '../events/event-bus';
import { MediaProvider } from './media-provider';

describe('MediaProvider', () => {
  let width = 767;
  const changes = new EventTarget();

  const resize = async (to: number): Promise<void> => {
    width = to;
    changes.dispatchEvent(new Event('change'));
    // BreakpointObserver passes later changes on through a timer, so the test has to wait before
    // it looks at the result.
    await new Promise((resolve) => setTimeout(resolve, 5));
  };

  beforeEach(() => {
    vi.stubGlobal('matchMedia', (media: string) => {
      const list = {
        media,
        // A getter, so that a list created at width 767 answers for the width of the moment.
        get matches() {
          return media === '(min-width: 768px)' && width >= 768;
        },
        addListener: (listener: (state: unknown) => void) =>
          changes.addEventListener('change', () => listener(list)),
        removeListener: () => undefined,
      };
      return list;
    });
  });

  afterEach(() => vi.unstubAllGlobals());

  it('tells phones from tablets and announces only the step between them', async () => {
    const seen: unknown[] = [];
    const bus = TestBed.inject(EventBus);
    const media = TestBed.inject(MediaProvider);
    // The provider has already announced the starting size in its constructor, so `seen` holds
    // only what follows.
    bus.of('MEDIA_CHANGE').subscribe((active) => seen.push(active?.[0]?.mqAlias));
    expect([media.isMobile(), media.isTablet(), media.isDesktop()]).toEqual([true, false, false]);

    await resize(768);
    // From 768 to 4000 the query goes on matching, so no second announcement is expected.
    await resize(4000);
    expect([media.isMobile(), media.isTablet(), media.isDesktop()]).toEqual([false, true, false]);
    expect(seen).toEqual(['md']);
  });
});
