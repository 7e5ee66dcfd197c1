// The size budgets of the delivered app, in kilobytes after compression. Those of angular.json count raw bytes, and
// know neither texts nor what one page adds.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';

const BUDGETS = { signInScript: 220, signInTexts: 15, pageScript: 60 };
/** A home page in a hundred small files takes seconds to load. */
const SIGNED_IN_FILES = 5;

/** Makes the builder write which file imports which. */
export const STATS_OPTION = '--stats-json';

const SIGN_IN_TEXTS = 'assets/i18n/tq5-kvo-ep-front-i18n/sign-in';
const PAGE = /^src\/app\/features\/.+(\/pages\/|-pages?\.ts$)/;
/** The home page and all that comes with it, at hand before any other page opens. */
const SIGNED_IN = 'src/app/shell/behind-sign-in.ts';

/** What is too large in the build in this folder, one sentence each. */
export function checkBudgets(build) {
  const { outputs } = JSON.parse(readFileSync(join(build, 'browser-stats.json'), 'utf8'));
  const sizes = new Map();
  const sizeOf = (file) => {
    if (!sizes.has(file))
      sizes.set(file, brotliCompressSync(readFileSync(join(build, 'browser', file))).length);
    return sizes.get(file);
  };
  const texts = readdirSync(join(build, 'browser', SIGN_IN_TEXTS)).map((name) => `${SIGN_IN_TEXTS}/${name}`);
  return findExcesses(outputs, texts, sizeOf);
}

/** `outputs` is that of an esbuild metafile; `sizeOf` gives the compressed bytes of a file. */
export function findExcesses(outputs, signInTexts, sizeOf) {
  const scripts = Object.keys(outputs).filter((file) => file.endsWith('.js'));
  const entriesOf = (source) => scripts.filter((file) => source.test(outputs[file].entryPoint ?? ''));
  const withImports = (entries) => {
    const files = new Set(entries);
    for (const file of files)
      for (const { path, kind } of outputs[file].imports)
        if (kind === 'import-statement' && path in outputs) files.add(path);
    return [...files];
  };
  const pagesIn = (file) => Object.keys(outputs[file].inputs).filter((source) => PAGE.test(source));
  const excess = (what, files, budget) => {
    const size = files.reduce((sum, file) => sum + sizeOf(file), 0) / 1000;
    return size > budget ? [`${what}: ${size.toFixed(1)} kB, over the budget of ${budget} kB.`] : [];
  };

  const main = entriesOf(/^src\/main\.ts$/);
  if (!main.length) throw new Error('The statistics of the build name no src/main.ts.');
  const start = withImports(main);
  const atHand = withImports([...main, ...scripts.filter((file) => SIGNED_IN in outputs[file].inputs)]);
  const signedIn = atHand.filter((file) => !start.includes(file));
  // A language is read over English over French.
  const largestTexts = signInTexts.toSorted((a, b) => sizeOf(b) - sizeOf(a)).slice(0, 3);
  return [
    ...excess('Script before the sign-in page', start, BUDGETS.signInScript),
    ...excess('Texts before the sign-in page', largestTexts, BUDGETS.signInTexts),
    ...(signedIn.length > SIGNED_IN_FILES
      ? [`The home page comes in ${signedIn.length} files, over the budget of ${SIGNED_IN_FILES}.`]
      : []),
    ...start.flatMap(pagesIn).map((source) => `${source} loads before the sign-in page.`),
    ...scripts.flatMap((entry) => {
      const further = withImports([entry]).filter((file) => !atHand.includes(file));
      return pagesIn(entry).flatMap((source) =>
        excess(`Further script for ${source}`, further, BUDGETS.pageScript),
      );
    }),
  ];
}
