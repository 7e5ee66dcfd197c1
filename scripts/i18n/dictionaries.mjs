// Where the texts are, and how the tools of this folder read them.
import { readdir, readFile, stat } from 'node:fs/promises';
import { join, relative, sep } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../..', import.meta.url));

/** One folder per layer or feature, with one file per language. */
export const TREE = 'tq5-kvo-ep-front-i18n';
/** The same for texts that have no translation yet. */
export const IN_PROGRESS = 'work-in-progress-i18n';
export const assets = join(root, 'src/assets/i18n');
export const tools = join(root, 'scripts/i18n');
export const SOURCE = 'fr.json';

/** Every file below a folder, in the order of their names. */
export async function filesBelow(folder, { skip = [] } = {}) {
  const entries = await readdir(folder, { withFileTypes: true }).catch((error) => {
    if (error.code === 'ENOENT') return [];
    throw error;
  });
  entries.sort((a, b) => byCharacter(a.name, b.name));
  const found = await Promise.all(
    entries
      .filter((entry) => !skip.includes(entry.name))
      .map((entry) => {
        const path = join(folder, entry.name);
        return entry.isDirectory() ? filesBelow(path, { skip }) : [path];
      }),
  );
  return found.flat();
}

/** For a folder named on the command line: a typing error must not pass as "nothing to do". */
export async function requireFolder(folder) {
  const found = await stat(folder).catch(() => undefined);
  if (!found?.isDirectory()) throw new Error(`There is no folder ${folder}`);
  return folder;
}

/** The French files below a folder; "design" folders hold texts that nobody translates. */
export const sourcesBelow = async (folder, { skip = ['design'] } = {}) =>
  (await filesBelow(folder, { skip })).filter((path) => path.endsWith(`${sep}${SOURCE}`));

export const readJson = async (path) => JSON.parse(await readFile(path, 'utf8'));

/** The texts of a file by their whole key, such as "component.common.devise". */
export const readTexts = async (path) => new Map(flatten(await readJson(path)));

const flatten = (record, prefix = '') =>
  Object.entries(record).flatMap(([key, value]) => {
    if (value === null) return [];
    return isRecord(value) ? flatten(value, `${prefix}${key}.`) : [[prefix + key, value]];
  });

export const isRecord = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);

export const byCharacter = (a, b) => (a < b ? -1 : a > b ? 1 : 0);

export const shown = (path) => relative(root, path).replaceAll(sep, '/');
