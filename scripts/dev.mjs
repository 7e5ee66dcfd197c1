// npm run dev: as npm start, but the page reloads when a source file changes.
import { keepTranslationsMerged } from './i18n/generate-i18n-plugins.mjs';
import { install, isFree, KEEPER, run } from './tools.mjs';

const port = Number(process.env.PORT ?? 4300);
const keeperPort = port + 2; // the strangers' pages stand at the port between
if (!(await isFree(port))) {
  console.error(`Port ${port} is taken. End what runs there, or choose another one: PORT=4310 npm run dev`);
  process.exit(1);
}
await install();
await keepTranslationsMerged();
const end = new AbortController();
const keeper = run('node', ['--watch', ...KEEPER], {
  env: { PORT: String(keeperPort), STRANGERS_PORT: String(port + 1), SITE_PORT: String(port) },
  until: end.signal,
});
const serve = run('ng', ['serve', '--port', String(port)], {
  env: { KEEPER: `http://localhost:${keeperPort}` },
  until: end.signal,
});

// When one of them ends, the other is of no use.
const { code } = await Promise.race([keeper, serve]);
end.abort();
await Promise.all([keeper, serve]);
process.exit(code);
