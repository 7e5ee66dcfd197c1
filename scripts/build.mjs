// npm run build: the app for a deployment, in dist/.
import { join } from 'node:path';
import { checkBudgets, STATS_OPTION } from './budgets.mjs';
import { deploymentSettings, missingSettings } from './deployment.mjs';
import { generate } from './generate.mjs';
import { addLicenses } from './licenses.mjs';
import { must, root } from './tools.mjs';

const settings = await deploymentSettings();
await generate();
/**
 * The settings are compiled in as a literal, so changing them takes a new build. checkBudgets
 * reads the statistics requested here.
 */
const options = ['--define', `DEPLOYMENT=${JSON.stringify(settings)}`, STATS_OPTION];
await must('ng', ['build', ...options, ...process.argv.slice(2)]);
const build = join(root, 'dist');
await addLicenses(build);
const excesses = checkBudgets(build);
// Exceeding a budget fails the command, though dist/ stays written; missing settings are only
// reported.
if (excesses.length) {
  console.error(excesses.join('\n'));
  process.exit(1);
}
const missing = missingSettings(settings);
if (missing.length)
  console.log(
    `These settings of the deployment are missing, so placeholders that lead nowhere are built in: ${missing.join(', ')}.`,
  );
