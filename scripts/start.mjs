// npm start: the app on this machine, with the local keeper behind it.
import { localBuild } from './builds.mjs';
import { install, isFree, KEEPER, run } from './tools.mjs';

const port = process.env.PORT ?? '4300';
if (!(await isFree(port))) {
  console.error(`Port ${port} is taken. End what runs there, or choose another one: PORT=4310 npm start`);
  process.exit(1);
}
await install();
console.log('Building the app …');
const { folder, failure } = await localBuild();
if (failure) {
  console.error(failure);
  process.exit(1);
}
const { code } = await run('node', KEEPER, { env: { PORT: port, DIST: folder } });
process.exit(code);
