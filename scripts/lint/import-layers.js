// The lint rule for imports: it holds the order of folders.js, and what a feature shows to the others.
import { chainToComponent, resolve } from './component-reach.js';
import { FEATURES, LAYERS, WIDGETS } from './folders.js';

/**
 * Named in the messages, so that whoever breaks the rule finds the order to follow.
 */
const TABLE = 'scripts/lint/folders.js';

/** Whoever imports a facade gets all that it imports into their bundle: these files reach no component. */
const WITHOUT_COMPONENTS = /^features\/[^/]+\/(public(-sign-in)?\.ts$|(.+\/)?(data|builders|models)\/)/;

function wrongPlace(file) {
  const [layer, folder, ...inside] = file.split('/');
  // Undefined for the other layers, whose folders may have any name.
  const known = { features: Object.keys(FEATURES), widgets: WIDGETS }[layer];
  if (!LAYERS.includes(layer)) return `"${layer}" is no layer: see ${TABLE}.`;
  if (known && !known.includes(folder)) return `"${layer}/${folder}" has no place in ${TABLE}.`;
  if (/(^|\/)public-ui\/(index|public)\.ts$/.test(inside.join('/')))
    return 'public-ui/ has no barrel: it is imported file by file.';
  return undefined;
}

/**
 * Returns the first broken rule as a message, from the coarsest to the finest: layer, widget
 * order, permitted features, then the public files of the other feature.
 */
function wrongImport(file, target) {
  const [from, fromFolder] = file.split('/');
  const [to, toFolder, ...inside] = target.split('/');
  if (!LAYERS.includes(from) || !LAYERS.includes(to)) return undefined;
  if (LAYERS.indexOf(to) > LAYERS.indexOf(from))
    return `"${from}" stands below "${to}" and cannot import it.`;
  // Past this line both files are in one layer but in different folders. An earlier layer is open
  // as a whole, so shell may import funds.routes directly.
  if (from !== to || fromFolder === toFolder) return undefined;

  if (from === 'widgets' && WIDGETS.indexOf(toFolder) > WIDGETS.indexOf(fromFolder))
    return `The widget "${fromFolder}" stands before "${toFolder}" in ${TABLE} and cannot import it.`;
  if (from !== 'features') return undefined;
  if (!FEATURES[fromFolder]?.includes(toFolder))
    return `"${fromFolder}" may not use "${toFolder}": see ${TABLE}.`;
  // For the target features/funds/alerts/public-ui/alert-card this tests
  // alerts/public-ui/alert-card, which passes. A bare public-ui fails, as it would need a barrel.
  if (!/^(public(-sign-in)?|(.+\/)?public-ui\/.+)$/.test(inside.join('/')))
    return `Use "@features/${toFolder}/public" or a file of its public-ui/: the rest of a feature is private.`;
  return undefined;
}

function reachedComponent(app, file, target) {
  // Specs are not delivered, so they may import components from anywhere that wrongImport allows.
  if (!WITHOUT_COMPONENTS.test(file) || file.endsWith('.spec.ts')) return undefined;
  const chain = chainToComponent(app, target);
  return (
    chain &&
    `This reaches a component (${chain.join(' → ')}). Use \`import type\` or \`import()\`; ` +
      'components for other features go into public-ui/.'
  );
}

const isType = ({ importKind, exportKind }) => (importKind ?? exportKind) === 'type';
/**
 * An import without names, or export *, has no specifiers to be types and counts as bundled. With
 * { type Y } alone it does not count, but one value among the names is enough.
 */
const isBundledWithImporter = (node) =>
  node.type !== 'ImportExpression' &&
  !isType(node) &&
  !(node.specifiers?.length && node.specifiers.every(isType));

/** @type {import('eslint').Rule.RuleModule} */
export const importLayers = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    // Backslashes become slashes first, so that Windows paths match too. Files outside src/app, or
    // not in TypeScript, get no checks.
    const [, app, file] = /^(.*\/src\/app)\/(.+\.ts)$/.exec(context.filename.replaceAll('\\', '/')) ?? [];
    if (!file) return {};
    const check = (node) => {
      // An export of local names has no source, and import() may take a computed path: neither
      // gives a target, nor does a package.
      const target = typeof node.source?.value === 'string' && resolve(node.source.value, file);
      if (!target) return;
      // The order of the folders holds for types and import() too; only the search for components
      // leaves them out. That search reads files, so it runs last.
      const message =
        wrongImport(file, target) ?? (isBundledWithImporter(node) && reachedComponent(app, file, target));
      if (message) context.report({ node: node.source, message });
    };
    return {
      Program() {
        const message = wrongPlace(file);
        if (message) context.report({ loc: { line: 1, column: 0 }, message });
      },
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
