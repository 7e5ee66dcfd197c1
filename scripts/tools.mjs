// What the commands of package.json share. Runs on the machine's own Node and without installed packages:
// on a fresh clone it is what installs them.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readFileSync, realpathSync, rmSync } from 'node:fs';
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:net';
import { delimiter, dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';

export const root = join(import.meta.dirname, '..');

/** Arguments of `node` that start the local keeper; it reads PORT, and DIST, the folder of the built app. */
export const KEEPER = ['--import', 'tsx', 'keeper/main.ts'];

/** Node comes as a package for each system. npm 10 loses the link to it in .bin, so its own folder is needed too. */
const { optionalDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const NODES = Object.keys(optionalDependencies).map((name) => `${name}/bin`);
const TOOLS = [...NODES, '.bin'].map((folder) => join(root, 'node_modules', folder));

/** Of the builder's two ways to join small files, only this one brings the home page in one piece. */
const BUILDER = { NG_BUILD_CHUNKS_ROLLDOWN: 'false' };

/**
 * Runs a command with the project's own Node and tools first on the path. Resolves with its exit code and,
 * when `quiet`, with what it printed. The signal `until` ends it.
 */
export function run(command, args = [], { cwd = root, env = {}, quiet = false, until } = {}) {
  const child = spawn(command, args, {
    cwd,
    env: { ...process.env, PATH: [...TOOLS, process.env.PATH].join(delimiter), ...BUILDER, ...env },
    stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    shell: process.platform === 'win32',
  });
  let output = '';
  child.stdout?.on('data', (text) => (output += text));
  child.stderr?.on('data', (text) => (output += text));
  // Ctrl+C and the end of the terminal reach the child by themselves; wait for it to end instead of leaving before it.
  let isInterrupted = false;
  const interrupt = () => (isInterrupted = true);
  const pass = () => child.kill('SIGTERM');
  process.on('SIGINT', interrupt).on('SIGHUP', interrupt).on('SIGTERM', pass);
  until?.addEventListener('abort', pass);
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code) => {
      process.off('SIGINT', interrupt).off('SIGHUP', interrupt).off('SIGTERM', pass);
      // What was interrupted is not done, whatever code the child ends with.
      resolve({ code: isInterrupted ? 130 : (code ?? 1), output });
    });
  });
}

/** The same, ending this command when the other one fails. */
export async function must(command, args, options) {
  const { code, output } = await run(command, args, options);
  if (code === 0) return output;
  process.stderr.write(output);
  process.exit(code);
}

/** Installs the packages when there are none, or when the lock file has changed since. */
export async function install() {
  const mark = join(root, 'node_modules/.installed');
  const wanted = createHash('sha1')
    .update(await readFile(join(root, 'package-lock.json')))
    .digest('hex');
  const readMark = () => readFile(mark, 'utf8').catch(() => undefined);
  if ((await readMark()) === wanted) return;
  const endTurn = await waitForTurn();
  const installed = await readMark();
  if (installed !== wanted) {
    await rm(mark, { force: true });
    console.log('Installing packages …');
    // Without the mark, an earlier installation may have ended half-way: `install` would keep packages that lack files.
    const command = installed ? 'install' : 'ci';
    // Not on the project's Node, which may be among them. An older npm would save a lock file that says less.
    await must('npm', [command, '--no-save', '--no-audit', '--no-fund'], {
      env: { PATH: process.env.PATH },
      quiet: true,
    });
    await writeFile(mark, wanted);
  }
  endTurn();
}

/** Holds the number of the process that installs: two at once delete each other's files. */
const INSTALLING = join(root, '.cache/installing');

/**
 * Of those who find no living process in the file, the last to write its own number has the turn. Resolves with the
 * function that ends it; so does the end of this process.
 */
async function waitForTurn() {
  await mkdir(dirname(INSTALLING), { recursive: true });
  let isTold = false;
  for (;;) {
    const holder = parseInt(await readFile(INSTALLING, 'utf8').catch(() => ''));
    if (holder === process.pid) break;
    if (!isRunning(holder)) await writeFile(INSTALLING, String(process.pid));
    else if (!isTold) {
      console.log(
        'Waiting for another command to install the packages … If nothing else is installing, delete .cache/installing.',
      );
      isTold = true;
    }
    await setTimeout(300);
  }
  const endTurn = () => {
    process.off('exit', endTurn);
    rmSync(INSTALLING, { force: true });
  };
  process.on('exit', endTurn);
  return endTurn;
}

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}

/** Whether this file is the command that runs, not imported by another one; `import.meta.main` takes Node 24. */
export const isCommand = ({ filename }) =>
  process.argv[1] !== undefined && realpathSync(process.argv[1]) === filename;

/** The port that the app opens at. The servers behind it take the ones that follow; all must be free. */
export async function freePorts(count, defaultPort = 4300) {
  const port = Number(process.env.PORT ?? defaultPort);
  for (let each = port; each < port + count; each++) {
    if (await isFree(each)) continue;
    console.error(
      `Port ${each} is taken. End what runs there, or choose other ones, such as PORT=${port + 10}.`,
    );
    process.exit(1);
  }
  return port;
}

/** For the journeys. Not those of `npm start`, so that both can run. */
export const freeJourneyPorts = () => freePorts(2, 4400);

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => server.close(() => resolve(true)))
      .listen(port);
  });
