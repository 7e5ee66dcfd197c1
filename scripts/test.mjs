// npm test: every check there is, as much of it at once as the machine can bear. A failure stops nothing else;
// only what failed is shown in full.
import { mkdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { browserSettings } from './browser.mjs';
import { deploymentBuild, localBuild } from './builds.mjs';
import { generate } from './generate.mjs';
import { install, root, run } from './tools.mjs';

const reports = join(root, `.cache/reports/${process.pid}`);
const total = { passed: 0, failed: 0 };

await install();
await generate();
const browser = await browserSettings();
await mkdir(reports, { recursive: true });

await Promise.all([
  step('format', () => run('prettier', ['--check', '.'], { quiet: true })),
  step('lint', () => run('npm', ['run', 'lint'], { quiet: true })),
  step('types', () => run('npm', ['run', 'types'], { quiet: true })),
  step('unit tests of the app', (report) =>
    run('ng', ['test', '--reporters', 'default', '--reporters', 'json', '--output-file', report], {
      quiet: true,
    }),
  ),
  step('unit tests of the keeper and tools', (report) =>
    run('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile=${report}`], {
      quiet: true,
    }),
  ),
  step('builds', async () => {
    const [local, deployed] = await Promise.all([localBuild(), deploymentBuild()]);
    const output = local.failure ?? deployed.failure;
    const folders = { DIST: local.folder, DEPLOYED: deployed.folder };
    return output ? { code: 1, output } : { code: 0, then: folders };
  }).then(
    (folders) =>
      folders &&
      step('journeys in the browser', (report) =>
        run('playwright', ['test', '--project', 'journeys', '--reporter', 'list,json'], {
          quiet: true,
          env: { ...browser, ...folders, PLAYWRIGHT_JSON_OUTPUT_FILE: report },
        }),
      ),
  ),
]);

await rm(reports, { recursive: true });
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);

/** Runs one step and adds its tests to the total. A step that fails without a failed test counts as one. */
async function step(name, work) {
  const start = Date.now();
  const report = join(reports, `${name.replaceAll(' ', '-')}.json`);
  const { code, output, then } = await work(report);
  const { passed, failed } = countTests(JSON.parse(await readFile(report, 'utf8').catch(() => '{}')));
  total.passed += passed;
  total.failed += code === 0 ? failed : Math.max(failed, 1);
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${code === 0 ? '✓' : '✗'} ${name}, ${seconds} s`);
  if (code !== 0) console.log(`${output}\n`);
  return then;
}

function countTests({ numPassedTests = 0, numFailedTests = 0, stats }) {
  if (stats) return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
  return { passed: numPassedTests, failed: numFailedTests };
}
