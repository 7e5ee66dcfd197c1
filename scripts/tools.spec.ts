/*
 * Checks the command runner and the installation with real processes. The first test asks a shell
 * which Node it finds. The others copy the scripts into a temporary project whose fake npm writes
 * its first argument to a file, so the content of that file shows how often packages were
 * installed and in which way.
 */
import { execFile } from 'node:child_process';
import { chmod, copyFile, mkdir, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { promisify } from 'node:util';
import { run } from './tools.mjs';

it('finds the project’s own Node without the link in .bin, which npm 10 removes', async () => {
  const { output } = await run('sh', ['-c', 'command -v node'], { quiet: true });
  expect(output).toMatch(/node_modules\/node-[\w-]+\/bin\/node$/m);
});

describe('the installation', () => {
  let folder: string;
  /** Runs a command in a project whose `npm` is this shell script. */
  const start = async (npm: string) => {
    await writeFile(join(folder, 'bin/npm'), `#!/bin/sh\necho "$1" >> calls\n${npm}\n`);
    await chmod(join(folder, 'bin/npm'), 0o755);
    // The fake npm comes first on the path, and the installation hands this same path on to npm.
    const PATH = [join(folder, 'bin'), process.env['PATH']].join(delimiter);
    const env = { ...process.env, PATH };
    return promisify(execFile)(process.execPath, ['scripts/run.cjs', 'true'], { cwd: folder, env });
  };
  const calls = () => readFile(join(folder, 'calls'), 'utf8');

  beforeEach(async () => {
    folder = await mkdtemp(join(tmpdir(), 'install-'));
    await mkdir(join(folder, 'scripts'));
    await mkdir(join(folder, 'bin'));
    // The sources are relative paths, so the tests must run from the project's root.
    for (const file of ['package.json', 'package-lock.json', 'scripts/run.cjs', 'scripts/tools.mjs'])
      await copyFile(file, join(folder, file));
  });

  afterEach(() => rm(folder, { recursive: true }));

  // First npm itself is interrupted, then the command that started it. Neither leaves a mark, so
  // the third run uses ci again. That one succeeds, so the fourth never reaches its failing npm.
  it('begins again after one that Ctrl+C has ended', async () => {
    await expect(start('mkdir node_modules; kill -INT $$')).rejects.toThrow();
    await expect(start('mkdir node_modules; kill -INT $PPID; sleep 0.3')).rejects.toThrow();
    await start('mkdir -p node_modules');
    await start('exit 1');
    expect(await calls()).toBe('ci\nci\nci\n');
    expect(await readdir(join(folder, '.cache')), 'a number that another process may get').toEqual([]);
  });

  it('is done once for commands that start together', async () => {
    // The pause makes the others wait for their turn. A second installation would also fail, as
    // mkdir refuses an existing folder.
    const install = 'mkdir node_modules && sleep 1';
    await Promise.all([start(install), start(install), start(install)]);
    expect(await calls()).toBe('ci\n');
  });
});
