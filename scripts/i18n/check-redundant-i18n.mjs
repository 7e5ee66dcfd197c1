// npm run check-redundant-i18n [-- folder]: every French text with its key in a spreadsheet, equal texts together.
import { join } from 'node:path';
import writeExcelFile from 'write-excel-file/node';
import { isCommand } from '../tools.mjs';
import {
  assets,
  byCharacter,
  readTexts,
  requireFolder,
  shown,
  sourcesBelow,
  tools,
  TREE,
} from './dictionaries.mjs';

/**
 * Values may be lists or numbers, hence String before sorting. The sort is stable: equal texts
 * stay in the order of their files, and capitals with accents come after plain letters because
 * characters are compared by code.
 */
export async function frenchTexts({ part = '', folder = assets } = {}) {
  const root = await requireFolder(join(folder, TREE, part));
  const files = await Promise.all((await sourcesBelow(root)).map(readTexts));
  return files
    .flatMap((texts) => [...texts].map(([key, text]) => [String(text), key]))
    .sort(([a], [b]) => byCharacter(a, b));
}

if (isCommand(import.meta)) {
  const rows = [['Translation', 'Key'], ...(await frenchTexts({ part: process.argv[2] }))];
  const workbook = join(tools, 'all_i18n.xlsx');
  await writeExcelFile(rows, { sheet: 'Translations' }).toFile(workbook);
  // The heading is one of the rows, so it is taken off the count.
  console.log(`${rows.length - 1} texts in ${shown(workbook)}`);
}
