// npm run build: the app for a deployment, in dist/.
import { deploymentSettings } from './deployment.mjs';
import { generate } from './generate.mjs';
import { install, must } from './tools.mjs';

await install();
const settings = await deploymentSettings();
await generate();
await must('ng', ['build', '--define', `DEPLOYMENT=${JSON.stringify(settings)}`, ...process.argv.slice(2)]);
if (!Object.keys(settings).length)
  console.log('Built without the settings of a deployment: this app finds no keeper. See README.md.');
