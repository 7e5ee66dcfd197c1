/*
 * Runs `NativeInAppBrowser` against a fake plug-in for each phone, under fake timers, because its
 * pages wait for one another by promises and timers. `open` notes a page's events as words,
 * `settle` lets the queue of pages move on, and `plugIn.tell` plays what the plug-in reports. The
 * tests then compare which page is on screen with what each page has told.
 */
import type { BrowserHandle } from '../ports';
import { AndroidPlugIn, IosPlugIn } from '../testing/in-app-browser-plug-in';
import { NativeInAppBrowser } from './native-in-app-browser';

const HIDDEN = 'hidden=yes,zoom=no';

describe.each([
  ['android', AndroidPlugIn],
  ['ios', IosPlugIn],
] as const)('NativeInAppBrowser on %s', (phone, PlugIn) => {
  let plugIn: AndroidPlugIn | IosPlugIn;

  beforeEach(() => {
    vi.useFakeTimers();
    plugIn = new PlugIn();
    vi.stubGlobal('Capacitor', { isNativePlatform: () => true, getPlatform: () => phone });
    vi.stubGlobal('cordova', { InAppBrowser: plugIn });
  });
  afterEach(async () => {
    // The queue of pages is static and outlives a test, so pending waits run out here, while the
    // fake clock and globals are still in place.
    await vi.runAllTimersAsync();
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });

  // Longer than the 2000 ms that a page waits for its exit plus the 500 ms of clearing, so the
  // next page has been opened by then.
  const settle = () => vi.advanceTimersByTimeAsync(5000);
  const open = (name: string, options = HIDDEN): { page: BrowserHandle; events: string[] } => {
    const page = new NativeInAppBrowser().open(`https://${name}.example/`, '_blank', options);
    const events: string[] = [];
    page.loadStop$.subscribe(() => events.push('loaded'));
    page.loadError$.subscribe(() => events.push('failed'));
    page.exit$.subscribe(() => events.push('exit'));
    return { page, events };
  };
  const finishLoading = async (): Promise<void> => {
    await settle();
    plugIn.tell({ type: 'loadstop', url: '' });
  };

  it.each([
    ['the employee sees', ''],
    ['loads unseen', HIDDEN],
  ])('shows a page that follows one that %s', async (_, options) => {
    const first = open('first', options);
    await finishLoading();
    const second = open('second');
    // Opening the second page ends the first at once, before any timer runs.
    expect(first.events).toEqual(['loaded', 'exit']);
    await finishLoading();
    second.page.show();
    await settle();
    expect(plugIn.onScreen).toBe('https://second.example/');
    expect(second.events).toEqual(['loaded']);
  });

  it('shows the second sign-in page when the logout between them has failed', async () => {
    // Closed before the queue's next microtask, so `run` finds the page no longer open and never
    // hands it to the plug-in.
    open('sign-in').page.close();
    const logout = open('logout');
    await settle();
    plugIn.tell({ type: 'loaderror', url: '', code: -6 });
    expect(logout.events).toEqual(['failed']);
    logout.page.close();
    const { page, events } = open('sign-in');
    await finishLoading();
    page.show();
    await settle();
    expect(plugIn.onScreen).toBe('https://sign-in.example/');
    expect(events).toEqual(['loaded']);
  });

  it('shows a page as soon as it is there when it was asked to before', async () => {
    open('first', '').page.close();
    open('second').page.show();
    // The wish to show is only remembered so far: the plug-in opens the page in a later microtask,
    // and `run` shows it then.
    expect(plugIn.onScreen).toBeUndefined();
    await settle();
    expect(plugIn.onScreen).toBe('https://second.example/');
  });

  it('reports the failure of a load, but not its cancellation', async () => {
    const { events } = open('page');
    await settle();
    for (const code of [-999, 102]) plugIn.tell({ type: 'loaderror', url: '', code });
    expect(events).toEqual([]);
    plugIn.tell({ type: 'loaderror', url: '', code: -1009 });
    expect(events).toEqual(['failed']);
  });

  it('tells once when the employee closes the page', async () => {
    const { page, events } = open('page', '');
    await settle();
    plugIn.close();
    await settle();
    // The page has already ended with the plug-in's exit, so this late `close` returns early and
    // adds no second "exit".
    page.close();
    expect(events).toEqual(['exit']);
    expect(plugIn.onScreen).toBeUndefined();
  });

  if (phone === 'ios')
    it('lets the employee close every page, and the camera none', async () => {
      open('first', `location=no,toolbar=no,${HIDDEN}`).page.close();
      open('second', '');
      await settle();
      const iPhone = plugIn as IosPlugIn;
      // `withIosBar` puts its `toolbar=yes` behind the page's own options, hence the match at the
      // end.
      expect(iPhone.bars).toMatch(/toolbar=yes$/);
      iPhone.disappear();
      expect(iPhone.onScreen).toBe('https://second.example/');
    });
});
