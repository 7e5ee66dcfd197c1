// Merges the texts of all folders into one file per language, and those of the sign-in into a second, small one.
// These are what the app loads. Part of every build.
import { randomUUID } from 'node:crypto';
import { mkdir, rename, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { isCommand } from '../tools.mjs';
import { assets, filesBelow, IN_PROGRESS, isRecord, readJson, shown, TREE } from './dictionaries.mjs';
import { SIGN_IN_FOLDERS } from './owners.mjs';

/** Where the builder takes the merged files from, see angular.json. */
export const merged = fileURLToPath(new URL('../../.cache/i18n', import.meta.url));

/** One step for each language; each writes its dictionary into the folder that it is given. */
export async function getI18nPlugins(...folders) {
  const files = await Promise.all(folders.map((folder) => filesBelow(folder)));
  const dictionaries = new Map();
  for (const path of files.flat().filter((name) => name.endsWith('.json'))) {
    const language = basename(path, '.json');
    const texts = await readJson(path).catch((error) => {
      console.error(`${shown(path)} is no valid JSON.`);
      throw error;
    });
    dictionaries.set(language, merge(dictionaries.get(language) ?? {}, texts));
  }
  return [...dictionaries].map(([language, texts]) => async (output) => {
    const file = join(output, `${language}.json`);
    // Atomic: a concurrent build may be reading this folder.
    const unfinished = `${file}.${randomUUID()}`;
    // French stays to the letter: journeys look for its texts.
    await writeFile(unfinished, JSON.stringify(texts, language === 'fr' ? undefined : keepOnOneLine));
    await rename(unfinished, file);
  });
}

/** No line ends after the hyphen of these: "profit-sharing", "e-mail", and the Hungarian "20 €-t" and "<b>66%</b>-át". */
const SHORT_WORDS = /\b(profit-(?=sharing\b)|e-(?=mail|post))|(?<=[€%](<\/\w+>)?)-(?=\p{L})/giu;

/** A replacer for `JSON.stringify`. */
const keepOnOneLine = (_, text) => (typeof text === 'string' ? text.replace(SHORT_WORDS, '$&\u2060') : text);

/** A later file wins; what it leaves at null keeps its earlier text. */
function merge(dictionary, texts) {
  for (const [key, value] of Object.entries(texts)) {
    if (value === null) continue;
    const held = dictionary[key];
    dictionary[key] = isRecord(value) ? merge(isRecord(held) ? held : {}, value) : value;
  }
  return dictionary;
}

export async function mergeTranslations() {
  console.log('Merging the translations …');
  await mergeInto(merged, [assets]);
  await mergeInto(
    join(merged, 'sign-in'),
    [TREE, IN_PROGRESS].flatMap((tree) => SIGN_IN_FOLDERS.map((name) => join(assets, tree, name))),
  );
}

async function mergeInto(output, folders) {
  await mkdir(output, { recursive: true });
  const steps = await getI18nPlugins(...folders);
  await Promise.all(steps.map((write) => write(output)));
}

if (isCommand(import.meta)) await mergeTranslations();
