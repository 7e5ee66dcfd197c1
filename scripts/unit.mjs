// npm run unit [-- folder or file …]: the unit tests, or those of some places only.
// The app's run in the builder, those of the keeper and the tools directly.
import { generate } from './generate.mjs';
import { run } from './tools.mjs';

await generate();
const places = process.argv.slice(2).filter((argument) => !argument.startsWith('-'));
const options = process.argv.slice(2).filter((argument) => argument.startsWith('-'));
const ofApp = places.filter((place) => place.startsWith('src/'));
const others = places.filter((place) => !place.startsWith('src/'));

const runs = [];
if (!places.length || ofApp.length)
  runs.push(run('ng', ['test', ...ofApp.map((place) => `--include=${place}`), ...options]));
if (!options.length && (!places.length || others.length)) runs.push(run('vitest', ['run', ...others]));
const results = await Promise.all(runs);
process.exit(Math.max(...results.map(({ code }) => code)));
