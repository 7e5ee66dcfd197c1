/*
 * Runs addLicenses on a temporary build folder and checks the one file of notices that it writes
 * for the browser.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { addLicenses } from './licenses.mjs';

it('delivers the notices of scripts, fonts, icons and native plug-ins', async () => {
  const build = await mkdtemp(join(tmpdir(), 'velmora-licenses-'));
  onTestFinished(() => rm(build, { recursive: true }));
  await mkdir(join(build, 'browser'));
  // Plays the builder's list. Only the package names are read from it; the texts come from
  // node_modules.
  await writeFile(join(build, '3rdpartylicenses.txt'), 'Package: tslib\nLicense: "0BSD"\n');
  await addLicenses(build);
  const notices = (await readFile(join(build, 'browser/3rdpartylicenses.txt'), 'utf8')).split(/\n-{80}\n/);
  // The bracket after the name keeps a package from matching another whose name merely begins the
  // same.
  for (const [name = '', notice] of [
    ['tslib', 'Copyright (c) Microsoft Corporation'],
    ['@fontsource-variable/source-sans-3', 'SIL Open Font License'],
    ['@material-symbols/font-400', 'Apache License'],
    ['cordova-plugin-inappbrowser', 'The Apache Software Foundation'],
  ])
    expect(notices.find((text) => text.startsWith(`${name} (`))).toContain(notice);
});
