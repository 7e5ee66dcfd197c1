// npm run extract-i18n -- <folder of an earlier version>: what has to be translated since then.
import { existsSync } from 'node:fs';
import { appendFile, copyFile, mkdir, readdir, readFile } from 'node:fs/promises';
import { dirname, join, relative, sep } from 'node:path';
import { isCommand } from '../tools.mjs';
import { assets, readTexts, shown, sourcesBelow, tools, TREE } from './dictionaries.mjs';

const SEPARATOR = '#'.repeat(92);

/**
 * Both checks of "previous" come before the first write, so a wrong path leaves no report behind.
 * Resolves with the path of the report; copies of the French files to translate are put beside it.
 */
export async function extractI18n({ previous, folder = assets, output = tools, day = new Date() }) {
  if (!previous) throw new Error('Missing argument: Path to the version of translation files to compare');
  // Accepts a folder that holds assets/ directly or one that holds src/assets/; the first that
  // exists is taken.
  const earlier = [previous, join(previous, 'src')]
    .map((root) => join(root, 'assets/i18n', TREE))
    .find((tree) => existsSync(tree));
  if (!earlier) throw new Error(`There are no translation files in ${previous}`);

  const current = join(folder, TREE);
  const reports = join(output, 'translation_extraction_report');
  // Months count from 0, hence the + 1; padding turns 4 July 2026 into 2026_07_04.
  const date = [day.getFullYear(), day.getMonth() + 1, day.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('_');
  const report = join(reports, `_extraction_report_${date}.txt`);
  await mkdir(reports, { recursive: true });
  // Appends, so a second run on the same day continues the same report. Each call has to be
  // awaited, or the sections could change places.
  const write = (text) => appendFile(report, text);

  const changes = await compareTrees(current, earlier);
  await write(`Extraction from ${date}: \n\n`);
  await write(
    `Translation files are ${changes.length ? 'different' : 'identical'} from last extraction \n\n`,
  );
  for (const { file, isNew, isGone } of changes) {
    // A French file that is gone makes the trees "different" in the heading but gets no section of
    // its own.
    if (isGone) continue;
    const path = join(current, file);
    // common/mobile/fr.json becomes common_mobile_fr.json, so that files from many folders fit
    // into one. integrate-i18n.mjs splits such names at the underscores to find the folder again.
    const name = file.replaceAll(sep, '_');
    if (isNew) {
      await copyFile(path, join(reports, name));
      await write(describeNewFile(name, await readTexts(path)));
      continue;
    }
    // The files differ in their bytes, but perhaps only in spacing or in the order of keys; then
    // there is nothing to translate.
    const difference = compareTexts(await readTexts(path), await readTexts(join(earlier, file)));
    if (!difference) continue;
    const languages = (await readdir(dirname(path)))
      .filter((entry) => entry.endsWith('.json'))
      .map((entry) => entry.split('.')[0].toUpperCase())
      .sort();
    // French is among the languages found, so DE, EN and FR give the folder 2_langs.
    const copies = join(reports, `${languages.length - 1}_langs`);
    await mkdir(copies, { recursive: true });
    await copyFile(path, join(copies, name));
    await write(describeChanges(name, languages, difference));
  }
  return report;
}

/** The French files that differ, by their path below the two trees. */
async function compareTrees(current, earlier) {
  // Paths relative to their own tree are what makes the two lists comparable. "design" folders are
  // included here.
  const [now, before] = await Promise.all(
    [current, earlier].map(async (tree) =>
      (await sourcesBelow(tree, { skip: [] })).map((path) => relative(tree, path)),
    ),
  );
  const changes = [];
  for (const file of now) {
    const isNew = !before.includes(file);
    // The test for a new file must come first: there is no earlier file to read for it.
    if (isNew || !(await readFile(join(current, file))).equals(await readFile(join(earlier, file))))
      changes.push({ file, isNew });
  }
  const gone = before.filter((file) => !now.includes(file));
  return [...changes, ...gone.map((file) => ({ file, isGone: true }))];
}

/**
 * Works on whole keys, so a text moved to another key counts as one deleted and one added. Values
 * are compared as strings, which lets two lists with equal content pass as unchanged. Gives
 * undefined when nothing differs, and the caller skips the file.
 */
function compareTexts(now, before) {
  const added = [...now].filter(([key]) => !before.has(key));
  const deleted = [...before].filter(([key]) => !now.has(key));
  const modified = [...now]
    .filter(([key, text]) => before.has(key) && String(before.get(key)) !== String(text))
    .map(([key, text]) => [key, before.get(key), text]);
  return added.length + deleted.length + modified.length ? { added, deleted, modified } : undefined;
}

/**
 * "end" goes between the closing quote and the line break; the section for a new file passes a
 * space.
 */
const lines = (texts, end = '') => texts.map(([key, text]) => `"${key}" : "${text}"${end}\n`).join('');

const describeNewFile = (name, texts) =>
  `${SEPARATOR}\n\tNew translation file "${name}"\n\n\t${texts.size} new entries\n${SEPARATOR}\n\n` +
  `${lines([...texts], ' ')}\n`;

const describeChanges = (name, languages, { added, deleted, modified }) =>
  [
    `${SEPARATOR}\n\tModification - ${name} is different from previous version\n`,
    `\tTo be translated in ${languages.length - 1} languages (${languages.join(',')}) \n`,
    `\n\t${added.length} new entries - ${modified.length} modified entries - ${deleted.length} deleted entries\n`,
    `${SEPARATOR}\n\n`,
    ...modified.map(
      ([key, before, now]) =>
        `Translation for key "${key}" has been modify:\nPrevious translation: "${before}" became --> "${now}"\n\n`,
    ),
    added.length ? `New translations: \n${lines(added)}` : '',
    deleted.length ? `Deleted translations: \n${lines(deleted)}` : '',
    '\n',
  ].join('');

if (isCommand(import.meta)) {
  try {
    console.log(`Written: ${shown(await extractI18n({ previous: process.argv[2] }))}`);
  } catch (error) {
    console.error(error.message);
    process.exitCode = 1;
  }
}
