import { readFileSync, statSync } from 'node:fs';
import { join, posix } from 'node:path';
import { LAYERS } from './folders.js';

/** Commands open dialogs through it. It brings the dialog's frame; the content comes by `import()`. */
const DIALOG_HELPER = 'design-system/dialogs/dialog-helper';

/** Static imports and re-exports, `import type` apart. Not a parser: this runs over hundreds of files. */
const VALUE_IMPORT = /^(?:import|export) (?:(\{[^}]*\}|\*[ \w]*|\w+) from )?'([^']+)'/gm;

/** The path of an import below src/app, such as "features/funds/public"; undefined for a package. */
export function resolve(specifier, file) {
  if (specifier.startsWith('.')) return posix.join(posix.dirname(file), specifier);
  const alias = /^@([\w-]+)\/(.*)$/.exec(specifier);
  return alias && LAYERS.includes(alias[1]) ? `${alias[1]}/${alias[2]}` : undefined;
}

/** The chain of static imports from a module to a component; undefined when there is none. */
export function chainToComponent(app, path, seen = new Set([DIALOG_HELPER])) {
  if (seen.has(path)) return undefined;
  seen.add(path);
  const { isComponent, imports = [] } = readModule(app, path) ?? {};
  if (isComponent) return [path];
  for (const next of imports) {
    const chain = chainToComponent(app, next, seen);
    if (chain) return [path, ...chain];
  }
  return undefined;
}

const modules = new Map();

/** Cached until the file changes: in an editor the rule lives for hours. */
function readModule(app, path) {
  const file = join(app, `${path}.ts`);
  const changed = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
  if (changed === undefined) return undefined;
  if (modules.get(file)?.changed !== changed) {
    const source = readFileSync(file, 'utf8');
    const imports = [...source.matchAll(VALUE_IMPORT)]
      .filter(([, names]) => !namesOnlyTypes(names))
      .flatMap(([, , specifier]) => resolve(specifier, path) ?? []);
    modules.set(file, { changed, imports, isComponent: /^@Component\(/m.test(source) });
  }
  return modules.get(file);
}

const namesOnlyTypes = (names = '') => /^\{(\s*type [^,}]+,?)+\s*\}$/.test(names);
