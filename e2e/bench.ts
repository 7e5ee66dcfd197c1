/*
 * Measures how heavy the first page is and how soon it shows, over several runs, and prints the
 * median of each. Every run opens a new page and gathers the size of each script, stylesheet and
 * font as its request ends. The time stops when the router outlet is attached; the sizes are added
 * up later, once the network is quiet.
 */
import { brotliCompressSync } from 'node:zlib';
import { test } from '@playwright/test';

const RUNS = 5;

/**
 * Sorts the given array in place. With five runs the middle is index 2; an empty list gives NaN.
 */
const median = (values: number[]): number =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;
const print = (what: string, values: number[], unit: string): void => {
  console.log(`${what.padEnd(34)} ${median(values).toFixed(0).padStart(6)} ${unit}`);
};

test('until the first page shows', async ({ browser }) => {
  const weights: Record<string, number[]> = { script: [], stylesheet: [], font: [] };
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await browser.newPage();
    const loaded: Promise<[string, number]>[] = [];
    page.on('requestfinished', (request) => {
      const type = request.resourceType();
      if (!(type in weights)) return;
      loaded.push(
        request.response().then(async (response) => {
          const body = (await response?.body()) ?? Buffer.alloc(0);
          // Scripts and stylesheets count by their size after brotli, fonts by their length as
          // received.
          return [type, type === 'font' ? body.length : brotliCompressSync(body).length];
        }),
      );
    });
    const start = performance.now();
    await page.goto('/');
    await page.locator('app-root ion-router-outlet').waitFor({ state: 'attached' });
    // Taken before the wait for a quiet network, which would otherwise count as loading time.
    times.push(performance.now() - start);
    await page.waitForLoadState('networkidle');
    const sizes = await Promise.all(loaded);
    for (const [type, runs] of Object.entries(weights))
      runs.push(sizes.filter(([of]) => of === type).reduce((sum, [, size]) => sum + size, 0) / 1000);
    await page.close();
  }
  for (const [type, runs] of Object.entries(weights)) print(`compressed ${type}`, runs, 'kB');
  print('time to the first page', times, 'ms');
});
