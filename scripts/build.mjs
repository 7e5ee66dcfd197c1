// npm run build: the app for a deployment, in dist/.
import { deploymentSettings } from './deployment.mjs';
import { mergeTranslations } from './i18n/generate-i18n-plugins.mjs';
import { install, must } from './tools.mjs';

await install();
const settings = JSON.stringify(await deploymentSettings());
await mergeTranslations();
await must('ng', ['build', '--define', `DEPLOYMENT=${settings}`, ...process.argv.slice(2)]);
