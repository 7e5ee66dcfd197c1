import { brotliCompressSync } from 'node:zlib';
import { test, type Page } from '@playwright/test';
import { App, CAMILLE } from '../support';
import { openFamily } from '../support/gallery';

const RUNS = 5;

test.describe.configure({ timeout: 300_000 });

/** Prints the median of some runs, each in a browser that has never seen the app. Numbers never fail. */
const bench = (what: string, unit: string, measure: (app: App) => Promise<number>): void =>
  test(what, async ({ browser, baseURL }) => {
    const runs: number[] = [];
    while (runs.length < RUNS) {
      const context = await browser.newContext({ baseURL, reducedMotion: 'reduce' });
      runs.push(await measure(new App(await context.newPage())));
      await context.close();
    }
    const median = runs.sort((a, b) => a - b)[Math.floor(RUNS / 2)] ?? NaN;
    console.log(`${what.padEnd(44)} ${median.toFixed(0).padStart(6)} ${unit}`);
  });

const showSignIn = async (app: App): Promise<void> => {
  await app.open('sensor=none');
  await app.identity.getByLabel('Identifiant').waitFor();
};

/** What the app itself has loaded by the time that somebody can sign in, compressed as a web server would. */
const weighUntilSignIn = async (app: App, type: string): Promise<number> => {
  const bodies: Promise<Buffer>[] = [];
  app.page.on('response', (response) => {
    const request = response.request();
    if (request.resourceType() === type && request.frame() === app.page.mainFrame())
      bodies.push(response.body());
  });
  await showSignIn(app);
  const sizes = (await Promise.all(bodies)).map((body) =>
    type === 'font' ? body.length : brotliCompressSync(body).length,
  );
  return sizes.reduce((sum, size) => sum + size, 0) / 1000;
};

/** Milliseconds from a mark that the page has set until an element is on screen, counted in the page itself. */
const timeFrom = (page: Page, mark: string, selector: string): Promise<number> =>
  page.evaluate(
    ([start = '', shown = '']) =>
      new Promise<number>((done) => {
        const look = (): void => {
          if (!document.querySelector(shown)?.checkVisibility()) requestAnimationFrame(look);
          else done(performance.now() - (performance.getEntriesByName(start)[0]?.startTime ?? NaN));
        };
        look();
      }),
    [mark, selector],
  );

bench('script until the sign-in page', 'kB', (app) => weighUntilSignIn(app, 'script'));
bench('styles until the sign-in page', 'kB', (app) => weighUntilSignIn(app, 'stylesheet'));
bench('fonts until the sign-in page', 'kB', (app) => weighUntilSignIn(app, 'font'));

bench('from an empty page to the sign-in page', 'ms', async (app) => {
  const start = performance.now();
  await showSignIn(app);
  return performance.now() - start;
});

bench('from the identity answer to the home page', 'ms', async (app) => {
  await app.page.addInitScript(() => {
    window.addEventListener('message', ({ data }: MessageEvent<{ url?: string }>) => {
      if (data.url?.includes('code=')) performance.mark('answer');
    });
  });
  await app.isKnownTo(CAMILLE.id);
  await showSignIn(app);
  // Nobody types faster, and the app makes use of it.
  await app.page.waitForTimeout(3000);
  await app.signIn(CAMILLE.name);
  return timeFrom(app.page, 'answer', 'app-home-page h1');
});

bench('restart', 'ms', async (app) => {
  // Without a network every start ends with a notice, whose button starts the app again.
  await app.page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await app.open();
  await app.notice.waitFor();
  await app.page.evaluate(() => {
    document.querySelector('app-root')?.setAttribute('old', '');
    const button = document.querySelector<HTMLElement>('dialog[open] button');
    // By then somebody is looking.
    setTimeout(() => {
      performance.mark('restart');
      button?.click();
    }, 100);
  });
  return timeFrom(app.page, 'restart', 'app-root:not([old]) dialog[open]');
});

/** With their captions, up to the moment at which all of them have their places. */
['draw a donut of 50 slices', 'redraw it'].forEach((what, turn) =>
  bench(what, 'ms', async (app) => {
    await openFamily(app.page, 'charts');
    await app.press('Draw');
    const times = await app.page.getByTestId('drawing-times').innerText();
    return Number(times.match(/[\d.]+/g)?.[turn]);
  }),
);
