// npm run check-i18n [-- folder]: what the languages have that French lacks, and the other way round;
// fails on a key that stands in the wrong folder.
import { readdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { isCommand } from '../tools.mjs';
import {
  assets,
  IN_PROGRESS,
  readTexts,
  requireFolder,
  shown,
  SOURCE,
  sourcesBelow,
  TREE,
} from './dictionaries.mjs';
import { misplacedKeys } from './owners.mjs';

/**
 * Prints its findings and throws only when the folder cannot be found or a file cannot be read;
 * differences between languages are no failure. "part" narrows the translated folders, while the
 * drafts are read in full each time.
 */
export async function checkI18n({ part = '', folder = assets, print = console.log } = {}) {
  const root = await requireFolder(join(folder, TREE, part));
  for (const source of await sourcesBelow(root)) await compareWithFrench(source, print);

  // Unlike the comparison above, this takes in the "design" folders, so a draft that repeats one
  // of their keys is reported too.
  const all = await sourcesBelow(root, { skip: [] });
  for (const draft of await sourcesBelow(join(folder, IN_PROGRESS))) {
    const drafted = await readTexts(draft);
    for (const source of all) {
      for (const key of (await readTexts(source)).keys()) {
        if (!drafted.has(key)) continue;
        print(`Duplicate key : ${key} in :`);
        print(`${shown(source)} AND ${shown(draft)}`);
        print('');
      }
    }
  }
}

/**
 * A key that is null in a file is absent from its map. With "d": null in French and "d": "Old" in
 * English, d is therefore listed as deprecated. Both headings are printed even when nothing
 * follows them.
 */
async function compareWithFrench(source, print) {
  const french = await readTexts(source);
  const files = (await readdir(dirname(source))).filter((name) => name.endsWith('.json') && name !== SOURCE);
  for (const file of files.sort()) {
    const path = join(dirname(source), file);
    const texts = await readTexts(path);
    print(`Deprecated Keys : [${shown(path)}]`);
    for (const [key, text] of texts) if (!french.has(key)) print(`${key} : ${text}`);
    print('');
    print(`Missing Keys : [${shown(path)}]`);
    for (const [key, text] of french) if (!texts.has(key)) print(`${key} : ${text}`);
    print('');
  }
}

if (isCommand(import.meta)) {
  try {
    await checkI18n({ part: process.argv[2] });
    const misplaced = await misplacedKeys();
    // Thrown after the full report has been printed, so that misplaced keys share the catch below
    // and give exit code 1.
    if (misplaced.length) throw new Error(misplaced.join('\n'));
  } catch (error) {
    console.error(error.message);
    process.exitCode = 1;
  }
}
