// Cuts the icon font down to the icons that the sources name. Part of every build.
import { createHash, randomUUID } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import icons from './icons.json' with { type: 'json' };
import { root } from './tools.mjs';

const ORIGINAL = join(root, 'node_modules/@material-symbols/font-400/material-symbols-rounded.woff2');
/** Where src/styles/icon-font.css takes it from. */
const FONT = join(root, '.cache/icons/material-symbols-rounded.woff2');
/** Not core: it shows nothing, and its tables are full of words that happen to be icons. */
const LAYERS = ['design-system', 'widgets', 'features', 'shell', 'dev'];

/** Every word in quotes, or alone in a `mat-icon`. One that only happens to name an icon costs some 100 bytes. */
export const wordsIn = (source) =>
  Array.from(
    source.matchAll(/['"](\w+)(?=['"])|>\s*(\w+)\s*<\/mat-icon/g),
    ([, quoted, text]) => quoted ?? text,
  ).filter((word) => /^[a-z]\w+$/.test(word) && word === word.toLowerCase());

export async function writeIconFont() {
  const words = [...new Set([...icons.font, ...(await wordsInSources())])].sort();
  const original = await readFile(ORIGINAL);
  const state = createHash('sha1').update(original).update(words.join()).digest('hex');
  const written = await readFile(`${FONT}.state`, 'utf8').catch(() => '');
  if (written === state && existsSync(FONT)) return;

  await mkdir(join(FONT, '..'), { recursive: true });
  // Atomic: a concurrent build may be reading this folder.
  const unfinished = `${FONT}.${randomUUID()}`;
  await writeFile(unfinished, await subset(original, words));
  await rename(unfinished, FONT);
  await writeFile(`${FONT}.state`, state);
}

async function wordsInSources() {
  const words = [];
  for (const folder of LAYERS.map((layer) => join(root, 'src/app', layer))) {
    const files = (await readdir(folder, { recursive: true })).filter((name) =>
      /(?<!\.spec)\.(ts|html)$/.test(name),
    );
    const sources = await Promise.all(files.map((name) => readFile(join(folder, name), 'utf8')));
    words.push(...sources.flatMap(wordsIn));
  }
  return words;
}

/** A name is a ligature: the subset needs its letters, and the private character of its glyph. */
async function subset(woff2, words) {
  const [{ Blob, Buffer: Text, Face, Font, shape }, { convert }, { default: subsetFont }] = await Promise.all(
    [import('harfbuzzjs'), import('fontverter'), import('subset-font')],
  );
  const truetype = await convert(woff2, 'truetype');
  const face = new Face(new Blob(truetype));
  const font = new Font(face);
  const characters = new Map(Array.from(face.collectUnicodes(), (code) => [font.nominalGlyph(code), code]));
  const kept = words.map((word) => {
    const text = new Text();
    text.addText(word);
    text.guessSegmentProperties();
    shape(font, text);
    const glyphs = text.getGlyphInfos();
    const character = glyphs.length === 1 && characters.get(glyphs[0].codepoint);
    if (!character && icons.font.includes(word)) throw new Error(`The icon font has no "${word}"`);
    return character ? word + String.fromCodePoint(character) : '';
  });
  return subsetFont(truetype, kept.join(''), { targetFormat: 'woff2', noLayoutClosure: true });
}
