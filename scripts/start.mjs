// npm start: the app on this machine, with the local keeper behind it.
import { localBuild } from './builds.mjs';
import { freePorts, KEEPER, run } from './tools.mjs';

const port = await freePorts(2);
console.log('Building the app …');
const { folder, failure } = await localBuild();
if (!folder) {
  console.error(failure);
  process.exit(1);
}
const { code } = await run('node', KEEPER, { env: { PORT: String(port), DIST: folder } });
process.exit(code);
