// npm run e2e, pictures and bench: a real browser on the built app, with a local keeper of its own.
import { browserSettings } from './browser.mjs';
import { localBuild, weighedBuild } from './builds.mjs';
import { freeJourneyPorts, run } from './tools.mjs';

const [project, ...options] = process.argv.slice(2);

const PORT = String(await freeJourneyPorts());
const browser = await browserSettings();
const env = { ...browser, PORT, DIST: await folderOf(localBuild) };
if (project === 'bench') {
  env.DELIVERED = await folderOf(weighedBuild);
  // One measure at a time, and only the figures.
  options.unshift('--workers=1', '--reporter=./e2e/support/bench-reporter.ts');
}
const { code } = await run('playwright', ['test', `--project=${project}`, ...options], { env });
if (project === 'pictures') console.log('The pictures are in pictures/<feature>/.');
process.exit(code);

async function folderOf(build) {
  const { folder, failure } = await build();
  if (folder) return folder;
  console.error(failure);
  process.exit(1);
}
