// What the commands of package.json share. Runs on the machine's own Node and without installed packages:
// on a fresh clone it is what installs them.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';

export const root = join(import.meta.dirname, '..');

/** Arguments of `node` that start the local keeper; it reads PORT, and DIST, the folder of the built app. */
export const KEEPER = ['--import', 'tsx', 'keeper/main.ts'];

/**
 * Runs a command with the project's own Node and tools first on the path. Resolves with its exit code and,
 * when `quiet`, with what it printed. The signal `until` ends it.
 */
export function run(command, args = [], { cwd = root, env = {}, quiet = false, until } = {}) {
  const path = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter);
  const child = spawn(command, args, {
    cwd,
    env: { ...process.env, PATH: path, ...env },
    stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    shell: process.platform === 'win32',
  });
  let output = '';
  child.stdout?.on('data', (text) => (output += text));
  child.stderr?.on('data', (text) => (output += text));
  // Ctrl+C reaches the child by itself; wait for it to end instead of leaving before it.
  const ignore = () => undefined;
  const pass = () => child.kill('SIGTERM');
  process.on('SIGINT', ignore).on('SIGTERM', pass);
  until?.addEventListener('abort', pass);
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code, signal) => {
      process.off('SIGINT', ignore).off('SIGTERM', pass);
      resolve({ code: code ?? (signal === 'SIGINT' ? 0 : 1), output });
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
  const installed = await readFile(mark, 'utf8').catch(() => '');
  if (installed === wanted) return;
  console.log('Installing packages …');
  await must('npm', [existsSync(join(root, 'node_modules')) ? 'install' : 'ci', '--no-audit', '--no-fund'], {
    quiet: true,
  });
  await writeFile(mark, wanted);
}

/** Whether a server could listen on this port. */
export const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer()
      .once('error', () => resolve(false))
      .once('listening', () => server.close(() => resolve(true)))
      .listen(port);
  });
