// npm run build: the app for a deployment, in dist/.
import { join } from 'node:path';
import { checkBudgets, STATS_OPTION } from './budgets.mjs';
import { deploymentSettings } from './deployment.mjs';
import { generate } from './generate.mjs';
import { addLicenses } from './licenses.mjs';
import { must, root } from './tools.mjs';

const settings = await deploymentSettings();
await generate();
const options = ['--define', `DEPLOYMENT=${JSON.stringify(settings)}`, STATS_OPTION];
await must('ng', ['build', ...options, ...process.argv.slice(2)]);
const build = join(root, 'dist');
await addLicenses(build);
const excesses = checkBudgets(build);
if (excesses.length) {
  console.error(excesses.join('\n'));
  process.exit(1);
}
if (!Object.keys(settings).length)
  console.log('Built without the settings of a deployment: this app finds no keeper. See README.md.');
