/*
 * Measures what the app's shell costs: the files delivered for the sign-in page, the time until an
 * awaited page stands, and what repeated taps on tabs leave in the page and the heap. Each figure
 * is handed to benchSize or benchTime with a function that drives the app and returns the result.
 * Moments inside the browser are kept as performance marks, which later steps read by name.
 * Observers and overrides go in as init scripts, so they have to be added before the app is
 * opened.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect, type App } from '../support';
import {
  benchSize,
  benchTime,
  receivedFiles,
  timeFrom,
  timeOfTap,
  weighDelivered,
} from '../support/measures';

const showSignIn = async (app: App): Promise<void> => {
  await app.open('sensor=none');
  await app.identity.getByLabel('Identifiant').waitFor();
};

/** What has arrived when an element first stands in the page: files that load behind it don't count. */
const weighUntil = (selector: string, files: RegExp) => (app: App) =>
  weighDelivered(app.page, async () => {
    // An init script runs only in documents loaded after it is added, so this comes before
    // showSignIn. The selector is passed as an argument because the function is sent to the
    // browser and can't reach variables of the test.
    await app.page.addInitScript((selector) => {
      new MutationObserver((_, observer) => {
        if (!document.querySelector(selector)) return;
        performance.mark('shown');
        observer.disconnect();
      }).observe(document, { childList: true, subtree: true });
    }, selector);
    await showSignIn(app);
    // If the element never appeared there is no mark, and NaN keeps that from passing for an
    // element shown at time 0.
    const shown = await app.page.evaluate(() => performance.getEntriesByName('shown')[0]?.startTime ?? NaN);
    return (await receivedFiles(app.page, shown)).filter((path) => files.test(path));
  });

const IDENTITY_FRAME = '.in-app-browser iframe';
benchSize('script before the sign-in page', { goal: 200 }, weighUntil(IDENTITY_FRAME, /\.js$/));
benchSize('texts before the sign-in page', { goal: 15 }, weighUntil('app-login-page', /\/i18n\//));
benchSize('styles before the sign-in page', {}, weighUntil(IDENTITY_FRAME, /\.css$/));
benchSize('fonts of the sign-in page', {}, (app) =>
  weighDelivered(app.page, async () => {
    await showSignIn(app);
    // The promise resolves with the set of fonts, which is dropped so that evaluate has nothing to
    // carry back to the test.
    await app.page.evaluate(() => document.fonts.ready.then(() => undefined));
    return (await receivedFiles(app.page)).filter((path) => path.endsWith('.woff2'));
  }),
);

/** Both clocks are the browser's: the page's own, and that of the identity page in its frame. */
benchTime('from an empty page to the sign-in page', {}, async (app) => {
  await showSignIn(app);
  const start = await app.page.evaluate(() => performance.timeOrigin);
  const shown = await app.page
    .locator(IDENTITY_FRAME)
    .contentFrame()
    .locator('html')
    .evaluate(async () => {
      // The entry may come after the frame can already be reached, so it is looked for once per
      // drawn frame.
      while (!performance.getEntriesByName('form').length) await new Promise(requestAnimationFrame);
      // Entries count from the start of their own document, so the frame's origin is added to
      // compare it with the page's. With origins of 1000 for the page and 1400 for the frame, an
      // entry at 250 gives 1650 - 1000 = 650 ms.
      return performance.timeOrigin + (performance.getEntriesByName('form')[0]?.startTime ?? NaN);
    });
  return shown - start;
});

benchTime('restart', {}, async (app) => {
  // Without a network every start ends with a notice, whose button starts the app again.
  await app.page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await app.open();
  await app.notice.waitFor();
  await app.page.evaluate(() => {
    // The attribute marks the app that is about to go. The selector below excludes it, so the
    // notice already open can't end the measurement.
    document.querySelector('app-root')?.setAttribute('old', '');
    const button = document.querySelector<HTMLElement>('dialog[open] button');
    // By then somebody is looking.
    setTimeout(() => {
      // Set before the click, so that work done during the click counts too.
      performance.mark('restart');
      button?.click();
    }, 100);
  });
  return timeFrom(app.page, 'restart', 'app-root:not([old]) dialog[open]');
});

const TABS = [
  ['Fonds', '/funds'],
  ['Opérations', '/operations'],
  ['Retraite', '/retirement'],
  ['Épargne', '/saving'],
] as const;

const tab = (app: App, name: string) => app.page.locator('app-page-menu').getByRole('button', { name });

async function tourTabs(app: App, taps: number): Promise<void> {
  // Taps are made in whole rounds of the four tabs: 48 give 12 rounds, 100 give 25, and 50 would
  // be rounded up to 13.
  for (let round = 0; round < taps / TABS.length; round++)
    for (const [name, address] of TABS) {
      await tab(app, name).click();
      await expect(app.page).toHaveURL(address);
    }
  // The page that was left goes a moment after the tap.
  await pause(500);
}

benchTime('from a tap on its tab to the home page', { goal: 100, slowGoal: 300 }, async (app) => {
  await app.enter();
  await tab(app, 'Fonds').click();
  // The home page has to be out of sight before the tap, or its old total would already be there
  // to see.
  await expect(app.page.locator('app-saving-dashboard-page')).toBeHidden();
  return timeOfTap(tab(app, 'Épargne'), 'app-saving-dashboard-page .total');
});

/** What 100 taps on tabs add, in per cent. Those before them have the code compiled, which the heap holds too. */
const growthOf = (measure: (app: App) => Promise<number>) => async (app: App) => {
  await app.enter();
  await tourTabs(app, 48);
  const early = await measure(app);
  await tourTabs(app, 100);
  // The result is the later measure as a share of the earlier: 4 pages before and 5 after give
  // 125, beyond a goal of 110, while no growth gives 100.
  return (100 * (await measure(app))) / early;
};

benchSize(
  'pages alive after 100 more taps on tabs',
  { unit: '%', goal: 110 },
  growthOf(({ page }) => page.locator('ion-router-outlet > .ion-page').count()),
);
benchSize(
  'heap after 100 more taps on tabs',
  { unit: '%', goal: 110 },
  growthOf(async ({ page }) => {
    const tools = await page.context().newCDPSession(page);
    // Collecting first leaves in the figure what is still held, not what merely awaits collection.
    await tools.send('HeapProfiler.collectGarbage');
    return (await tools.send('Runtime.getHeapUsage')).usedSize;
  }),
);
