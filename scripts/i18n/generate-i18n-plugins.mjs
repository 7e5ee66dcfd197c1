// Merges the texts of all folders into one file per language, which is what the app loads. Part of every build.
import { randomUUID } from 'node:crypto';
import { mkdir, rename, writeFile } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { isCommand } from '../tools.mjs';
import { assets, filesBelow, isRecord, readJson, shown } from './dictionaries.mjs';

/** Where the builder takes the merged files from, see angular.json. */
export const merged = fileURLToPath(new URL('../../.cache/i18n', import.meta.url));

/** One step for each language; each writes its dictionary into the folder that it is given. */
export async function getI18nPlugins(folder = assets) {
  const dictionaries = new Map();
  for (const path of (await filesBelow(folder)).filter((name) => name.endsWith('.json'))) {
    const language = basename(path, '.json');
    const texts = await readJson(path).catch((error) => {
      console.error(`${shown(path)} is no valid JSON.`);
      throw error;
    });
    dictionaries.set(language, merge(dictionaries.get(language) ?? {}, texts));
  }
  return [...dictionaries].map(([language, texts]) => async (output) => {
    const file = join(output, `${language}.json`);
    // In one go: somebody else may be building from this folder.
    const unfinished = `${file}.${randomUUID()}`;
    await writeFile(unfinished, JSON.stringify(texts));
    await rename(unfinished, file);
  });
}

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
  await mkdir(merged, { recursive: true });
  const steps = await getI18nPlugins();
  await Promise.all(steps.map((write) => write(merged)));
}

if (isCommand(import.meta)) await mergeTranslations();
