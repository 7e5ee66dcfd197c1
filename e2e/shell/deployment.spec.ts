/*
 * Plays a delivery against a real service worker: a copy of the deployed build is served locally,
 * loaded once, then changed on disk into a newer version. The running page must still get a chunk
 * that the server has lost, and the next navigation must bring the new index.html. The manifest is
 * held in memory, changed step by step and written out by deliver. A second test checks that a
 * local build registers no worker at all.
 */
import { createHash } from 'node:crypto';
import { cp, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { expect, test } from '../support';

/** The app built for a deployment; `npm test` builds one, `npm run build` too, into dist/browser. */
const { DEPLOYED } = process.env;

interface Manifest {
  assetGroups: { urls: string[] }[];
  hashTable: Record<string, string>;
}

const sha1 = (text: string): string => createHash('sha1').update(text).digest('hex');

test('a deployed app goes on while a newer one is delivered, and starts with it', async ({ page }) => {
  test.skip(!DEPLOYED, 'needs an app built for a deployment');
  test.slow();
  const folder = await mkdtemp(join(tmpdir(), 'velmora-deployed-'));
  // The files are changed below, so the test works on a copy and leaves the build as it was.
  await cp(DEPLOYED ?? '', folder, { recursive: true });
  // serveStatic takes its root relative to the working directory, hence the conversion.
  const files = serveStatic({ root: relative(process.cwd(), folder) });
  // Port 0 lets the system choose a free one, which is read back for the address.
  const server = serve({ fetch: new Hono().use(files).fetch, port: 0 });
  const site = `http://localhost:${(server.address() as AddressInfo).port}`;

  const manifest = JSON.parse(await readFile(join(folder, 'ngsw.json'), 'utf8')) as Manifest;
  const deliver = (): Promise<void> => writeFile(join(folder, 'ngsw.json'), JSON.stringify(manifest));
  // Changes the manifest in memory only; the worker can't see it before deliver writes it.
  const keepOnly = (wanted: (url: string) => boolean): void => {
    for (const group of manifest.assetGroups) group.urls = group.urls.filter(wanted);
  };

  // A chunk of the test's own: the newer version would miss a real one as it starts.
  const later = '/chunk-later.js';
  const script = 'export {};';
  await writeFile(join(folder, later), script);
  // The worker compares what it fetches with this table, so the hash must be that of the very text
  // written.
  manifest.hashTable[later] = sha1(script);
  manifest.assetGroups[0]?.urls.push(later);
  keepOnly((url) => url === later || !url.startsWith('/chunk-'));
  await deliver();
  await page.goto(site);
  const areKept = (): Promise<boolean> =>
    page.evaluate(
      async (urls) => (await Promise.all(urls.map((url) => caches.match(url)))).every(Boolean),
      manifest.assetGroups[0]?.urls ?? [],
    );
  // The chunk has to be in the cache before it is deleted from the server, or nothing could
  // deliver it afterwards.
  await expect.poll(areKept, { timeout: 20_000 }).toBe(true);

  // The newer version has another index.html and lacks this chunk.
  const index = (await readFile(join(folder, 'index.html'), 'utf8')).replace('<html', '<html id="newer"');
  manifest.hashTable['/index.html'] = sha1(index);
  keepOnly((url) => url !== later);
  await rm(join(folder, later));
  await writeFile(join(folder, 'index.html'), index);
  // The manifest is written last, so that the files it describes are in place when the worker
  // reads it.
  await deliver();

  // A request made by the test goes straight to the server, while the page's own fetch passes
  // through the worker. The pair 404 and 200 shows that the cache answered.
  expect((await page.request.get(site + later)).status()).toBe(404);
  expect(await page.evaluate((url) => fetch(url).then(({ status }) => status), later)).toBe(200);
  await page.goto(site);
  await expect(page.locator('html')).toHaveId('newer', { timeout: 10_000 });

  // The app is still fetching its lazy chunks.
  await page.close();
  server.close();
  await rm(folder, { recursive: true });
});

test('a local build installs no service worker', async ({ app, page }) => {
  await app.open();
  await expect(app.identity.getByLabel('Identifiant')).toBeVisible();
  expect(await page.evaluate(() => navigator.serviceWorker.getRegistrations())).toEqual([]);
});
