// npm run check-i18n [-- folder]: what the languages have that French lacks, and the other way round.
import { readdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { isCommand } from '../tools.mjs';
import { assets, IN_PROGRESS, readTexts, shown, SOURCE, sourcesBelow, TREE } from './dictionaries.mjs';

export async function checkI18n({ part = '', folder = assets, print = console.log } = {}) {
  const root = join(folder, TREE, part);
  for (const source of await sourcesBelow(root)) await compareWithFrench(source, print);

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

if (isCommand(import.meta)) await checkI18n({ part: process.argv[2] });
