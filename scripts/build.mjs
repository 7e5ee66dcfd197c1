// npm run build: the app for a deployment, in dist/. Its settings come as JSON from the variable DEPLOYMENT or
// from the file deployment.json; src/app/core/config/deployment.ts names them.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { mergeTranslations } from './i18n/generate-i18n-plugins.mjs';
import { install, must, root } from './tools.mjs';

await install();
const given =
  process.env.DEPLOYMENT ?? (await readFile(join(root, 'deployment.json'), 'utf8').catch(() => '{}'));
const settings = JSON.stringify(JSON.parse(given));
await mergeTranslations();
await must('ng', ['build', '--define', `DEPLOYMENT=${settings}`, ...process.argv.slice(2)]);
