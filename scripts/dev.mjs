// npm run dev: as npm start, but the page reloads when a source file changes.
import { keepGenerated } from './generate.mjs';
import { freePorts, KEEPER, run } from './tools.mjs';

const port = await freePorts(3);
const keeperPort = port + 2; // third-party pages use the port between
await keepGenerated();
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
