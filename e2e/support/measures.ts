/*
 * What the `bench.ts` of a feature writes its lines with. Each prints the median of some runs, every one in a browser
 * that has never seen the app. No figure fails: the limits that hold are those of scripts/budgets.mjs.
 */
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { test, type Browser, type Locator, type Page } from '@playwright/test';
import { App } from './app';

type Measure = (app: App) => Promise<number>;

const RUNS = 5;
const SLOWDOWN = 4;
/** The local build, and the same without the gallery and the other aids for developers. */
const { DIST = '', DELIVERED = '' } = process.env;

async function medianOf(browser: Browser, runs: number, measure: Measure): Promise<number> {
  const { baseURL } = test.info().project.use;
  const figures: number[] = [];
  while (figures.length < runs) {
    const context = await browser.newContext({ reducedMotion: 'reduce' });
    await context.addCookies([{ name: 'keeper-world', value: crypto.randomUUID(), url: baseURL }]);
    figures.push(await measure(new App(await context.newPage())));
    await context.close();
  }
  return figures.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? NaN;
}

const column = (figure: number, unit: string, goal?: number): string =>
  `${figure.toFixed(0).padStart(6)} ${unit.padEnd(2)} ${goal ? `(goal ${goal})` : ''}`.padEnd(22);

const print = (what: string, figures: string): void => console.log(`${what.padEnd(52)}${figures}`.trimEnd());

/** A size or a count, which one run tells. */
export function benchSize(what: string, { unit = 'kB', goal = 0 }, measure: Measure): void {
  test(what, async ({ browser }) => print(what, column(await medianOf(browser, 1, measure), unit, goal)));
}

/** Milliseconds, also with the processor four times slower. */
export function benchTime(what: string, goals: { goal?: number; slowGoal?: number }, measure: Measure): void {
  test(what, async ({ browser }) => {
    const usual = await medianOf(browser, RUNS, measure);
    const slow = await medianOf(browser, RUNS, async (app) => {
      const tools = await app.page.context().newCDPSession(app.page);
      await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
      return measure(app);
    });
    print(what, `${column(usual, 'ms', goals.goal)}${SLOWDOWN}× slower${column(slow, 'ms', goals.slowGoal)}`);
  });
}

/** Milliseconds from a mark that the page sets until an element is on screen, counted in the page itself. */
export const timeFrom = (page: Page, mark: string, selector: string): Promise<number> =>
  page.evaluate(
    ({ mark, selector }) =>
      new Promise<number>((done) => {
        const isShown = (element: Element): boolean => element.checkVisibility({ opacityProperty: true });
        const look = (): void => {
          const start = performance.getEntriesByName(mark).at(-1)?.startTime;
          if (start && Array.from(document.querySelectorAll(selector)).some(isShown)) {
            performance.clearMarks(mark);
            done(performance.now() - start);
          } else requestAnimationFrame(look);
        };
        look();
      }),
    { mark, selector },
  );

/** Milliseconds from a tap until an element is on screen. */
export async function timeOfTap(target: Locator, selector: string): Promise<number> {
  const page = target.page();
  await page.evaluate(() =>
    addEventListener('pointerup', () => performance.mark('tap'), { capture: true, once: true }),
  );
  const [time] = await Promise.all([timeFrom(page, 'tap', selector), target.click()]);
  return time;
}

/** Milliseconds of the longest task while `act` runs; 0 when none reaches 50. */
export async function longestTaskOf(page: Page, act: () => Promise<void>): Promise<number> {
  const start = await page.evaluate(() => performance.now());
  await act();
  return page.evaluate((start) => {
    const observer = new PerformanceObserver(() => undefined);
    observer.observe({ type: 'longtask', buffered: true });
    const tasks = observer.takeRecords().filter(({ startTime }) => startTime >= start);
    observer.disconnect();
    return Math.max(0, ...tasks.map(({ duration }) => duration));
  }, start);
}

/** The paths of the files that the page has received, up to a moment of its own clock. */
export const receivedFiles = (page: Page, until = Infinity): Promise<string[]> =>
  page.evaluate(
    (until) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ responseEnd }) => responseEnd <= until)
        .map(({ name }) => new URL(name).pathname),
    until,
  );

/** Kilobytes of some files of a build, compressed as a web server would. */
async function weigh(build: string, paths: string[]): Promise<number> {
  const bodies = await Promise.all([...new Set(paths)].map((path) => readFile(join(build, path))));
  return bodies.reduce((sum, body) => sum + Math.min(body.length, brotliCompressSync(body).length), 0) / 1000;
}

/** Kilobytes of the scripts that arrive while `act` runs. */
export async function weighFurtherScripts(page: Page, act: () => Promise<void>): Promise<number> {
  await page.evaluate(() => performance.clearResourceTimings());
  await act();
  return weigh(
    DIST,
    (await receivedFiles(page)).filter((path) => path.endsWith('.js')),
  );
}

/** Serves the app as it is delivered in place of the local build, and weighs the files that `choose` names. */
export async function weighDelivered(page: Page, choose: () => Promise<string[]>): Promise<number> {
  const fileOf = ({ pathname }: URL): string => join(DELIVERED, pathname === '/' ? 'index.html' : pathname);
  await page.route(
    (url) => existsSync(fileOf(url)),
    (route) => route.fulfill({ path: fileOf(new URL(route.request().url())) }),
  );
  return weigh(DELIVERED, await choose());
}
