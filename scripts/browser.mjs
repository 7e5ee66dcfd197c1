/*
 * Finds a Chromium for the journeys and returns it as environment settings. The search goes from
 * cheap to costly: a named or installed program, a trial launch of Playwright's own, then
 * installations. An empty object means that Playwright's own browser starts, so no path is needed.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './tools.mjs';

const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/**
 * The settings that give the journeys a Chromium: the one named by CHROME_BIN, one on the machine, Playwright's
 * own, or one installed now.
 */
export async function browserSettings() {
  const found = process.env.CHROME_BIN || onPath();
  if (found) return { CHROME_BIN: found };
  if (await playwrightHasOne()) return {};

  console.log('Installing a browser …');
  await run('playwright', ['install', 'chromium-headless-shell'], { quiet: true });
  if (await playwrightHasOne()) return {};

  // Installing system packages takes root; where getuid doesn't exist, as on Windows, this step is
  // skipped.
  if (process.getuid?.() === 0) {
    const quiet = { env: { DEBIAN_FRONTEND: 'noninteractive' }, quiet: true };
    await run('apt-get', ['update', '-qq'], quiet);
    await run('apt-get', ['install', '-qq', '--no-install-recommends', 'chromium-headless-shell'], quiet);
  }
  const installed = onPath();
  if (installed) return { CHROME_BIN: installed };
  console.error('No browser for the journeys. Install Chromium, or name one: CHROME_BIN=/path/to/chrome');
  process.exit(1);
}

function onPath() {
  const folders = process.env.PATH.split(delimiter);
  // Names outrank folders: chromium in the last folder of PATH wins over google-chrome in the
  // first.
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

async function playwrightHasOne() {
  const { chromium } = await import('@playwright/test');
  // A real launch is tried, so a browser that is present but cannot start counts as absent.
  return chromium.launch().then(
    (browser) => browser.close().then(() => true),
    () => false,
  );
}
