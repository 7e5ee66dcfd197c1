import { posix } from 'node:path';

/**
 * Holds the order of the app's layers: a folder imports from itself and from what stands before it, and a
 * feature reaches another one only through its public.ts.
 */
const LAYERS = ['core', 'design-system', 'widgets', 'features', 'shell', 'dev'];

/** The place of a file or an import below src/app, such as "features/funds/public"; nothing for packages. */
function place(specifier, folder) {
  if (specifier.startsWith('.')) return posix.join(folder, specifier);
  const alias = /^@([\w-]+)\/(.*)$/.exec(specifier);
  return alias && LAYERS.includes(alias[1]) ? `${alias[1]}/${alias[2]}` : undefined;
}

export function complaint(file, specifier) {
  const target = place(specifier, posix.dirname(file));
  if (!target) return undefined;
  const [from, fromFeature] = file.split('/');
  const [to, toFeature, ...inside] = target.split('/');
  if (!LAYERS.includes(from) || !LAYERS.includes(to)) return undefined;
  if (LAYERS.indexOf(to) > LAYERS.indexOf(from))
    return `"${from}" stands below "${to}" and cannot import it.`;
  const foreign = to === 'features' && !(from === 'features' && fromFeature === toFeature);
  if (foreign && from === 'features' && inside.join('/') !== 'public')
    return `Use "@features/${toFeature}/public": the rest of a feature is its own.`;
  return undefined;
}

/** @type {import('eslint').Rule.RuleModule} */
export const importLayers = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = context.filename.replaceAll('\\', '/').split('/src/app/')[1];
    if (!file) return {};
    const check = (node) => {
      const message = node.source && complaint(file, String(node.source.value));
      if (message) context.report({ node: node.source, message });
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};
