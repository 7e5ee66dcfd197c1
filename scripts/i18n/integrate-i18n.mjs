// npm run integrate-i18n -- <folder of delivered files>: takes translations over and proves that the app builds.
import { exec } from 'node:child_process';
import { copyFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { isCommand } from '../tools.mjs';
import { assets, filesBelow, requireFolder, shown, SOURCE, tools, TREE } from './dictionaries.mjs';

/** "common_mobile_de.json" belongs to common/mobile/de.json. */
const DELIVERED = /^([\w-]+)_([a-z]{2}\.json)$/;

const build = () =>
  new Promise((resolve) => {
    exec('npm run build', { cwd: tools, maxBuffer: 2 ** 26 }, (error, stdout, stderr) =>
      resolve({ error, stdout, stderr }),
    );
  });

/** Resolves with whether the app could be built. */
export async function integrateI18n({ delivered, folder = assets, print = console.log, buildApp = build }) {
  if (!delivered) throw new Error('Missing argument: Path to the version of translation files to integrate');
  const files = (await filesBelow(await requireFolder(delivered))).map((path) => {
    const [, place, language] = DELIVERED.exec(basename(path)) ?? [];
    if (!place) throw new Error(`${path} is not named like saving_en.json`);
    return { path, language, destination: join(folder, TREE, ...place.split('_'), language) };
  });
  if (!files.length) throw new Error(`There are no translation files in ${delivered}`);
  // French is what the others are translated from: it is never overwritten.
  for (const { path, destination } of files.filter(({ language }) => language !== SOURCE)) {
    await copyFile(path, destination);
    print(`${basename(path)} was copied to ${shown(destination)}`);
  }

  print('Application build in progress...');
  const { error, stdout, stderr } = await buildApp();
  if (error) print(`error: ${error.message}`);
  if (stderr) print(`stderr: ${stderr}`);
  print(`stdout: ${stdout}`);
  print('Application build done!!');
  return !error;
}

if (isCommand(import.meta)) {
  try {
    process.exitCode = (await integrateI18n({ delivered: process.argv[2] })) ? 0 : 1;
  } catch (error) {
    console.error(error.message);
    process.exitCode = 1;
  }
}
