// What the builder takes from .cache/: the merged dictionaries and the icon font.
import { watch } from 'node:fs';
import { join } from 'node:path';
import { mergeTranslations } from './i18n/generate-i18n-plugins.mjs';
import { writeIconFont } from './icon-font.mjs';
import { root } from './tools.mjs';

export async function generate() {
  await Promise.all([mergeTranslations(), writeIconFont()]);
}

/** Generates now and after every change, as long as the process runs. */
export async function keepGenerated() {
  await generate();
  onChange('src/assets/i18n', mergeTranslations);
  onChange('src/app', writeIconFont);
}

function onChange(folder, work) {
  let soon;
  watch(join(root, folder), { recursive: true }, () => {
    clearTimeout(soon);
    soon = setTimeout(() => work().catch((error) => console.error(error.message)), 100);
  }).unref();
}
