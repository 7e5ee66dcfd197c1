// npm run e2e, pictures and bench: a real browser on the built app, with a local keeper of its own.
import { browserSettings } from './browser.mjs';
import { localBuild } from './builds.mjs';
import { install, run } from './tools.mjs';

const [project, ...options] = process.argv.slice(2);

await install();
const browser = await browserSettings();
const { folder, failure } = await localBuild();
if (failure) {
  console.error(failure);
  process.exit(1);
}
const { code } = await run('playwright', ['test', `--project=${project}`, ...options], {
  env: { ...browser, DIST: folder },
});
process.exit(code);
