import { readFile } from 'node:fs/promises';
import { basename, dirname, join } from 'node:path';
import { TRANSLATED_LANGUAGES } from '../../src/app/core/i18n/translated-languages';
import { root } from '../tools.mjs';
import { assets, filesBelow, readTexts, shown, sourcesBelow } from './dictionaries.mjs';
import { misplacedKeys } from './owners.mjs';

/** The values that a text shows, such as {{limit}}. */
const placeholders = (text: string): string[] => (text.match(/\{\{\s*\w+\s*\}\}/g) ?? []).sort();

describe('the texts of the app', async () => {
  const sources = await sourcesBelow(assets, { skip: [] });

  it.each<string>(sources.map(shown))('say the same in English as %s in French', async (source) => {
    const french = await readTexts(source);
    const english = await readTexts(join(dirname(source), 'en.json'));
    expect([...english.keys()].sort()).toEqual([...french.keys()].sort());
    for (const [key, text] of french) {
      expect([key, ...placeholders(String(english.get(key)))]).toEqual([key, ...placeholders(String(text))]);
    }
  });

  it('stand in the folder that owns their prefix', async () => {
    expect(await misplacedKeys()).toEqual([]);
  });

  it('exist in the languages that the app asks for, and in no other', async () => {
    const files = ((await filesBelow(assets)) as string[]).filter((path) => path.endsWith('.json'));
    expect(new Set(files.map((path) => basename(path, '.json')))).toEqual(new Set(TRANSLATED_LANGUAGES));
  });

  it('tell the owner of an old phone in each language what to update', async () => {
    const page = await readFile(join(root, 'src/index.html'), 'utf8');
    const languages = Array.from(page.matchAll(/class="outdated" lang="(\w+)"/g), ([, language]) => language);
    expect(new Set(languages)).toEqual(new Set(TRANSLATED_LANGUAGES));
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
