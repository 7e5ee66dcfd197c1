/*
 * Runs the translation tools on real files in a temporary folder that is made before each test and
 * removed after it. Tests lay out small trees with write, pass the folder to a tool, and compare
 * the files it leaves or the lines it prints. Where a tool would print or build the app, a
 * function of the test takes that place, so no real build starts.
 */
import { mkdir, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { checkI18n } from './check-i18n.mjs';
import { frenchTexts } from './check-redundant-i18n.mjs';
import { extractI18n } from './extract-i18n.mjs';
import { getI18nPlugins } from './generate-i18n-plugins.mjs';
import { integrateI18n } from './integrate-i18n.mjs';
import { misplacedKeys } from './owners.mjs';

let folder: string;
/**
 * Shared by the tests; print adds to it and beforeEach empties it.
 */
const lines: string[] = [];
const print = (line: string): void => {
  lines.push(line);
};

/**
 * A string is written as it stands, which allows broken JSON or plain markers such as "ours";
 * anything else is turned into JSON. Missing folders are made on the way.
 */
const write = async (files: Record<string, unknown>, root = folder): Promise<void> => {
  for (const [path, content] of Object.entries(files)) {
    await mkdir(dirname(join(root, path)), { recursive: true });
    await writeFile(join(root, path), typeof content === 'string' ? content : JSON.stringify(content));
  }
};
const readText = (path: string): Promise<string> => readFile(join(folder, path), 'utf8');

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'i18n-'));
  // Emptied in place, because print holds on to this same array.
  lines.length = 0;
});

afterEach(() => rm(folder, { recursive: true }));

describe('merging the translations', () => {
  const merge = async (): Promise<string[]> => {
    // The steps write into an existing folder and do not make it themselves.
    await mkdir(join(folder, 'output'));
    for (const step of await getI18nPlugins(join(folder, 'source'))) await step(join(folder, 'output'));
    return readdir(join(folder, 'output'));
  };

  // Files are read in the order of their names at each level: common/fr.json, then
  // common/mobile/fr.json, then work-in-progress/fr.json. So "no" goes from "Non" to "Pas encore",
  // the null leaves "Oui" in place, and the list is replaced, not joined.
  it('gives one file per language, the file read later winning over the earlier one', async () => {
    await write({
      'source/tree/common/fr.json': { common: { yes: 'Oui', list: ['a'] } },
      'source/tree/common/mobile/fr.json': { common: { no: 'Non', yes: null } },
      'source/tree/funds/en.json': { funds: 'Funds' },
      'source/work-in-progress/fr.json': { common: { no: 'Pas encore', list: ['b'] } },
    });
    expect(await merge()).toEqual(['en.json', 'fr.json']);
    expect(JSON.parse(await readText('output/fr.json'))).toEqual({
      common: { yes: 'Oui', list: ['b'], no: 'Pas encore' },
    });
  });

  // U+2060, the word joiner, is expected right after the hyphen. The rows cover both halves of the
  // pattern: "e-" before mail or post in either case, and a hyphen after € or %, with or without a
  // closing tag between.
  it.each([
    ['de', 'Per E-Mail an', 'Per E-\u2060Mail an'],
    ['sv', 'Med e-post till', 'Med e-\u2060post till'],
    ['hu', '1 230 €-t fektet be', '1 230 €-\u2060t fektet be'],
    ['hu', '<b>66%</b>-át', '<b>66%</b>-\u2060át'],
  ])('lets no line of "%s" end within a short word: %s', async (language, text, merged) => {
    await write({ [`source/${language}.json`]: { text } });
    await merge();
    expect(JSON.parse(await readText(`output/${language}.json`))).toEqual({ text: merged });
  });

  it('stops at a file that cannot be read, naming it', async () => {
    // Silences the expected complaint and records it, as the parse error alone need not name the
    // file.
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => undefined);
    await write({ 'source/saving/fr.json': '{ "saving": ' });
    await expect(merge()).rejects.toThrow(SyntaxError);
    expect(complaint).toHaveBeenCalledWith(expect.stringContaining('source/saving/fr.json'));
    complaint.mockRestore();
  });
});

const tree = 'tq5-kvo-ep-front-i18n';

// English has "d" while French holds null there, so it counts as deprecated; b.c is missing from
// English and also drafted. The design folder has no other language and is left out of the
// comparison.
it('checking lists the keys that only one language has, and drafts of texts that exist', async () => {
  await write({
    [`${tree}/saving/fr.json`]: { a: 'Un', b: { c: 'Deux' }, d: null },
    [`${tree}/saving/en.json`]: { a: 'One', d: 'Old' },
    [`${tree}/design/fr.json`]: { a: 'Un' },
    [`work-in-progress-i18n/new/fr.json`]: { b: { c: 'Deux' } },
  });
  await checkI18n({ folder, print });
  // Paths are shown relative to the repository, so their beginning depends on where the temporary
  // folder lies. The pattern cuts it off together with the opening bracket, which is why the
  // expected lines have only the closing one.
  expect(lines.map((line) => line.replace(/\S*(?=tq5)|\S*(?=work-in)/g, ''))).toEqual([
    `Deprecated Keys : ${tree}/saving/en.json]`,
    'd : Old',
    '',
    `Missing Keys : ${tree}/saving/en.json]`,
    'b.c : Deux',
    '',
    'Duplicate key : b.c in :',
    `${tree}/saving/fr.json AND work-in-progress-i18n/new/fr.json`,
    '',
  ]);
});

// "Épargne" comes last because É has a higher character code than O; sorting by language rules
// would put it first. The two "Oui" keep the order of their folders, a before b.
it('equal French texts stand next to each other', async () => {
  await write({
    [`${tree}/a/fr.json`]: { x: 'Oui', y: 'Épargne', z: 'Non' },
    [`${tree}/b/fr.json`]: { x2: 'Oui' },
  });
  expect(await frenchTexts({ folder })).toEqual([
    ['Non', 'z'],
    ['Oui', 'x'],
    ['Oui', 'x2'],
    ['Épargne', 'y'],
  ]);
});

// In saving, "a" stays the same, "b" changes, "e" is new and "d" is gone. The file in
// common/mobile has no earlier version at all, so it is reported as new as a whole.
it('extracting reports what is new, changed and gone since an earlier version', async () => {
  await write({
    [`${tree}/saving/fr.json`]: { a: 'Un', b: 'Deux', e: 'Cinq' },
    [`${tree}/saving/en.json`]: {},
    [`${tree}/saving/de.json`]: {},
    [`${tree}/common/mobile/fr.json`]: { n: 'Neuf' },
    [`old/assets/i18n/${tree}/saving/fr.json`]: { a: 'Un', b: 'Trois', d: 'Quatre' },
  });
  const report = await extractI18n({
    previous: join(folder, 'old'),
    folder,
    output: folder,
    day: new Date(2026, 6, 4),
  });
  const rule = '#'.repeat(92);
  expect(report).toMatch(/translation_extraction_report[\\/]_extraction_report_2026_07_04\.txt$/);
  // common comes before saving because the files are read in the order of their names. The space
  // after "Neuf" is part of the format for new files, and an editor that trims line ends would
  // break this test.
  expect(await readFile(report, 'utf8')).toBe(`Extraction from 2026_07_04: 

Translation files are different from last extraction 

${rule}
	New translation file "common_mobile_fr.json"

	1 new entries
${rule}

"n" : "Neuf" 

${rule}
	Modification - saving_fr.json is different from previous version
	To be translated in 2 languages (DE,EN,FR) 

	1 new entries - 1 modified entries - 1 deleted entries
${rule}

Translation for key "b" has been modify:
Previous translation: "Trois" became --> "Deux"

New translations: 
"e" : "Cinq"
Deleted translations: 
"d" : "Quatre"

`);
  // Only the changed file is copied here; the new one lies directly beside the report.
  expect(await readdir(join(dirname(report), '2_langs'))).toEqual(['saving_fr.json']);
  await expect(extractI18n({ previous: undefined })).rejects.toThrow('Missing argument');
});

describe('integrating', () => {
  // Like the real build, it resolves in either case and tells of a failure through "error", not by
  // rejecting.
  const succeed = (): Promise<object> => Promise.resolve({ error: null, stdout: 'built', stderr: '' });

  it('puts every file where it belongs, never over French, and tells when the app no longer builds', async () => {
    await write({
      [`${tree}/common/mobile/fr.json`]: 'ours',
      'delivered/common_mobile_de.json': 'new',
      'delivered/common_mobile_fr.json': 'theirs',
    });
    const delivered = join(folder, 'delivered');
    expect(await integrateI18n({ delivered, folder, print, buildApp: succeed })).toBe(true);
    expect(await readText(`${tree}/common/mobile/de.json`)).toBe('new');
    expect(await readText(`${tree}/common/mobile/fr.json`)).toBe('ours');

    // Drops the lines of the first run. The second run copies the German file again, and slice(1)
    // below leaves out the line about that copy; French is skipped and prints none.
    lines.length = 0;
    const fail = (): Promise<object> =>
      Promise.resolve({ error: new Error('Command failed'), stdout: '', stderr: 'de.json' });
    expect(await integrateI18n({ delivered, folder, print, buildApp: fail })).toBe(false);
    expect(lines.slice(1)).toEqual([
      'Application build in progress...',
      'error: Command failed',
      'stderr: de.json',
      'stdout: ',
      'Application build done!!',
    ]);
  });

  // Dots are not allowed in the part that names the folder, so ".._.._de.json" cannot lead out of
  // the tree; "de.json" names no folder at all. The valid a_de.json lies beside each of them to
  // show that every name is checked before the first copy.
  it.each(['.._.._de.json', 'readme.txt', 'de.json'])(
    'copies nothing when a file is called %s',
    async (name) => {
      await write({ [`${tree}/a/fr.json`]: {}, 'delivered/a_de.json': '', [`delivered/${name}`]: '' });
      const delivered = join(folder, 'delivered');
      await expect(integrateI18n({ delivered, folder, print, buildApp: succeed })).rejects.toThrow(name);
      expect(await readdir(join(folder, tree, 'a'))).toEqual(['fr.json']);
    },
  );
});

it('refuses a folder that does not exist or holds nothing', async () => {
  const buildApp = vi.fn();
  await expect(checkI18n({ part: 'fnuds', folder, print })).rejects.toThrow('no folder');
  await expect(integrateI18n({ delivered: join(folder, 'none'), folder, print, buildApp })).rejects.toThrow(
    'no folder',
  );
  // The temporary folder itself exists but is still empty, so this gets past the check for the
  // folder and fails on the count of files.
  await expect(integrateI18n({ delivered: folder, folder, print, buildApp })).rejects.toThrow(
    'no translation files',
  );
  expect(buildApp).not.toHaveBeenCalled();
});

// "yes" is refused because component.common has a fixed owner. "chart" may be in funds/ and in
// funds/alerts/ together, but not in transfers/ as well. The keys under component.fund and
// component.investment.reblocking are where they may be and give no line.
it('finds keys in a folder that does not own their prefix', async () => {
  await write(
    {
      'funds/fr.json': { component: { common: { yes: 'Oui' }, chart: { a: 'A' } } },
      'funds/alerts/fr.json': { component: { fund: { a: 'A' }, chart: { b: 'B' } } },
      'transfers/fr.json': { component: { investment: { reblocking: { a: 'A' } }, chart: { c: 'C' } } },
    },
    join(folder, 'tq5-kvo-ep-front-i18n'),
  );
  expect(await misplacedKeys(folder)).toEqual([
    'component.common.yes belongs in common/, not in funds/',
    'component.chart.c is in transfers/, but component.chart is also in funds/',
  ]);
});
