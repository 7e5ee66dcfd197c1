// npm test: every check there is, as much of it at once as the machine can bear. A failure stops nothing else;
// only what failed is shown in full.
import { mkdir, readFile, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import { browserSettings } from './browser.mjs';
import { checkBudgets } from './budgets.mjs';
import { deploymentBuild, localBuild } from './builds.mjs';
import { generate } from './generate.mjs';
import { freeJourneyPorts, root, run } from './tools.mjs';

const reports = join(root, `.cache/reports/${process.pid}`);
const total = { passed: 0, failed: 0 };

const PORT = String(await freeJourneyPorts());
await generate();
const browser = await browserSettings();
await mkdir(reports, { recursive: true });

// Tests have time limits, so the machine is never overbooked: lint, types and the builds take about a core each, the
// unit tests half of all, and the journeys only start after the builds and the unit tests.
const cores = availableParallelism();
const share = (part) => String(Math.max(1, Math.floor(cores * part)));
const quietly = (command, args, env) => run(command, args, { quiet: true, env });

async function checkTypesAndFormat() {
  await step('types', () => quietly('npm', ['run', 'types']));
  await step('format', () => quietly('prettier', ['--check', '.']));
}

async function runUnitTests() {
  const env = { VITEST_MAX_WORKERS: share(1 / 2) };
  await step('unit tests of the app', (report) =>
    quietly('ng', ['test', '--reporters', 'default', '--reporters', 'json', '--output-file', report], env),
  );
  await step('unit tests of the keeper and tools', (report) =>
    quietly('vitest', ['run', '--reporter=default', '--reporter=json', `--outputFile=${report}`], env),
  );
}

async function build() {
  const DIST = await buildStep('local build', localBuild);
  const DEPLOYED = DIST && (await buildStep('build for a deployment', deploymentBuild));
  if (DEPLOYED)
    await step('size budgets', () => {
      const excesses = checkBudgets(dirname(DEPLOYED));
      return { code: excesses.length, output: excesses.join('\n') };
    });
  return DEPLOYED && { DIST, DEPLOYED };
}

async function runTests() {
  const [folders] = await Promise.all([build(), runUnitTests()]);
  if (!folders) return;
  // A journey keeps more than one core busy: its browser, its worker and the keeper.
  const options = ['--project', 'journeys', '--workers', share(2 / 3), '--reporter', 'list,json'];
  await step('journeys in the browser', (report) =>
    quietly('playwright', ['test', ...options], {
      ...browser,
      ...folders,
      PORT,
      PLAYWRIGHT_JSON_OUTPUT_FILE: report,
    }),
  );
}

await Promise.all([step('lint', () => quietly('npm', ['run', 'lint'])), checkTypesAndFormat(), runTests()]);

await rm(reports, { recursive: true });
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);

/** Runs one step and adds its tests to the total. A step that fails without a failed test counts as one. */
async function step(name, work) {
  const start = Date.now();
  const report = join(reports, `${name.replaceAll(' ', '-')}.json`);
  const { code, output, result } = await work(report);
  const { passed, failed } = countTests(JSON.parse(await readFile(report, 'utf8').catch(() => '{}')));
  total.passed += passed;
  total.failed += code === 0 ? failed : Math.max(failed, 1);
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${code === 0 ? '✓' : '✗'} ${name}, ${seconds} s`);
  if (code !== 0) console.log(`${output}\n`);
  return result;
}

/** Resolves with the folder of the build, unless it has failed. */
function buildStep(name, make) {
  return step(name, async () => {
    const { folder, failure } = await make();
    return { code: folder ? 0 : 1, output: failure, result: folder };
  });
}

function countTests({ numPassedTests = 0, numFailedTests = 0, stats }) {
  if (stats) return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
  return { passed: numPassedTests, failed: numFailedTests };
}
