/*
 * Holds the translation files against each other and against the languages that the app's
 * configuration supports. French serves as the reference: the other files of a folder are found
 * next to it, by the name of their language. Further checks compare the folders, the file names,
 * the notice in index.html and the keys of all sources. They collect what is wrong and expect
 * nothing, so a failure prints the offending keys or files.
 */
import { readFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { isEqual } from 'es-toolkit';
import { baseBlock } from '../../src/app/core/config/base-block';
import { root } from '../tools.mjs';
import { assets, filesBelow, readTexts, shown, sourcesBelow } from './dictionaries.mjs';
import { misplacedKeys } from './owners.mjs';

/**
 * Taken from the configuration itself: a language added there at once needs its files and its
 * notice in index.html.
 */
const languages = baseBlock({ origin: '', href: '' } as Location).config.translate.supportedLangs;

/** The values that a text shows, such as {{limit}}, its tags and its line breaks. */
const fixedParts = (text: unknown): string[] =>
  (String(text).match(/\{\{\s*\w+\s*\}\}|<[^>]+>|\n/g) ?? []).sort();

describe('the texts of the app', async () => {
  // Awaited before the tests are declared, because it.each needs the list of files while the suite
  // is being collected.
  const sources = await sourcesBelow(assets, { skip: [] });

  it.each<string>(sources.map(shown))(
    'have the keys, values, tags and line breaks of %s in every language',
    async (source) => {
      const french = await readTexts(source);
      for (const language of languages) {
        const texts = await readTexts(join(dirname(source), `${language}.json`));
        // The parts are sorted, so a translation may reorder them: {{a}} of {{b}} equals {{b}} for
        // {{a}}. Their number still counts, and a text that drops one of two line breaks differs.
        const differences = [...new Set([...french.keys(), ...texts.keys()])].filter(
          (key) => !texts.has(key) || !isEqual(fixedParts(texts.get(key)), fixedParts(french.get(key))),
        );
        expect(differences, language).toEqual([]);
      }
    },
  );

  it('stand in the folder that owns their prefix', async () => {
    expect(await misplacedKeys()).toEqual([]);
  });

  it('exist in no other language', async () => {
    const files = ((await filesBelow(assets)) as string[]).filter((path) => path.endsWith('.json'));
    // Sets compare both ways: a file in an unsupported language fails, and so does a supported
    // language without any file.
    expect(new Set(files.map((path) => basename(path, '.json')))).toEqual(new Set(languages));
  });

  it('tell the owner of an old phone in each language what to update', async () => {
    const page = await readFile(join(root, 'src/index.html'), 'utf8');
    // The pattern needs class before lang with one space between, so keep that order in the page.
    const told = Array.from(page.matchAll(/class="outdated" lang="(\w+)"/g), ([, language]) => language);
    expect(new Set(told)).toEqual(new Set(languages));
  });

  it('stand under their key once', async () => {
    const places = new Map<string, string[]>();
    for (const source of sources) {
      for (const key of (await readTexts(source)).keys()) {
        places.set(key, [...(places.get(key) ?? []), shown(source)]);
      }
    }
    expect([...places].filter(([, files]) => files.length > 1)).toEqual([]);
  });
});
