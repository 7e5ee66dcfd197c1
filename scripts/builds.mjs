import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readdir, readFile, rename, rm, stat, utimes } from 'node:fs/promises';
import { join } from 'node:path';
import { STATS_OPTION } from './budgets.mjs';
import { generate } from './generate.mjs';
import { root, run } from './tools.mjs';

const SOURCES = [
  'src',
  'scripts/i18n',
  'scripts/icon-font.mjs',
  'scripts/icons.json',
  'angular.json',
  'ngsw-config.json',
  'package-lock.json',
  'tsconfig.json',
  'tsconfig.app.json',
  '.postcssrc.json',
  '.browserslistrc',
];
const KEPT = 12;
const builds = join(root, '.cache/builds');

/** The app as it is served by the local keeper: the production build with local settings. */
export const localBuild = () => buildOnce('local', ['--configuration', 'production,local']);

/** The app as it is delivered, for tests of what only deployments have; it knows no keeper. */
export const deploymentBuild = () => buildOnce('deployment', ['--define', 'DEPLOYMENT={}', STATS_OPTION]);

/** The delivered app with the local keeper's addresses, for the bench to weigh: no gallery, and it can sign in. */
export const weighedBuild = () => buildOnce('weighed', ['--define', 'DEPLOYMENT={"local":true}']);

/**
 * Builds are cached by a hash of the sources, so nothing is built twice and no build changes while it is served.
 * Resolves with the folder, or with the builder's errors.
 */
async function buildOnce(kind, options) {
  const build = join(builds, `${await stateOfSources()}-${kind}`);
  if (!existsSync(build)) {
    const unfinished = `${build}.${process.pid}`;
    const args = ['build', ...options, '--output-path', unfinished];
    const complaint = await generate().then(() => undefined, String);
    if (complaint) return { failure: complaint };
    const { code, output } = await run('ng', args, { quiet: true });
    if (code !== 0) {
      await rm(unfinished, { recursive: true, force: true });
      return { failure: output };
    }
    // A concurrent process may have finished the same build: keep that one.
    await rename(unfinished, build).catch(() => rm(unfinished, { recursive: true, force: true }));
  }
  await utimes(build, new Date(), new Date());
  await forgetOldBuilds();
  return { folder: join(build, 'browser') };
}

async function stateOfSources() {
  const hash = createHash('sha1');
  for (const source of SOURCES) {
    const path = join(root, source);
    const files = (await stat(path)).isFile() ? [''] : await readdir(path, { recursive: true });
    for (const file of files.filter((name) => !name.endsWith('.spec.ts')).sort()) {
      const content = await readFile(join(path, file)).catch(() => ''); // a folder
      hash.update(`${source}/${file}\n`).update(content);
    }
  }
  return hash.digest('hex').slice(0, 12);
}

async function forgetOldBuilds() {
  const all = await Promise.all(
    (await readdir(builds)).map(async (name) => {
      const path = join(builds, name);
      return {
        path,
        used: await stat(path).then(
          (s) => s.mtimeMs,
          () => 0,
        ),
      };
    }),
  );
  const old = all.sort((a, b) => b.used - a.used).slice(KEPT);
  await Promise.all(old.map(({ path }) => rm(path, { recursive: true, force: true })));
}
