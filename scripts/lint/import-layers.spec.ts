/*
 * Runs the import rule through ESLint's Linter on short pieces of code, each under a path that
 * decides what it may import. The rule follows chains of imports on disk, so a small source tree
 * is written to a temporary folder first and removed at the end. The linted code itself is passed
 * as text. One table lists what must pass, the other what must be refused and why, and a last test
 * checks the table of features itself.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { Linter } from 'eslint';
import tseslint from 'typescript-eslint';
import { FEATURES } from './folders.js';
import { importLayers } from './import-layers.js';

/**
 * The rule knows a component by the decorator at the start of a line, so this much source is
 * enough.
 */
const COMPONENT = '@Component({})\nexport class X {}';
/**
 * The files that chains run through. The eager facade reaches the donut by way of slices, whose
 * import spans several lines and mixes a value with a type. The lazy facade gathers what must not
 * count as reaching a component: the dialog helper, both forms of type import, a module that
 * imports itself, and import().
 */
const FILES = {
  'design-system/dialogs/dialog-container': COMPONENT,
  'design-system/dialogs/dialog-helper': "import { X } from './dialog-container';",
  'widgets/charts/donut': COMPONENT,
  'features/funds/public-ui/fund-line': COMPONENT,
  'features/funds/builders/slices': "import {\n  X,\n  type Y,\n} from '@widgets/charts/donut';",
  'features/funds/data/eager-facade': "export * from '../builders/slices';",
  'features/funds/data/lazy-facade': [
    "import { DialogHelper } from '@design-system/dialogs/dialog-helper';",
    "import type { X } from '@widgets/charts/donut';",
    "import { type Y } from '@widgets/charts/donut';",
    "import { itself } from './lazy-facade';",
    "const open = () => import('../public-ui/fund-line');",
  ].join('\n'),
};

const root = mkdtempSync(join(tmpdir(), 'import-layers-'));
for (const [path, source] of Object.entries(FILES)) {
  // The rule finds the app by /src/app/ in the path, and reads the imported modules from below it.
  const file = join(root, 'src/app', `${path}.ts`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, source);
}
afterAll(() => rmSync(root, { recursive: true }));

const config: Linter.Config = {
  files: ['**/*.ts'],
  languageOptions: { parser: tseslint.parser },
  plugins: { app: { rules: { layers: importLayers } } },
  rules: { 'app/layers': 'error' },
};
/**
 * With cwd at the temporary root, the pattern in files applies to the paths below it. The linted
 * file need not exist, and an imported file that does not exist counts as reaching no component.
 */
const lint = (file: string, code: string): string[] =>
  new Linter({ cwd: root }).verify(code, config, join(root, 'src/app', file)).map(({ message }) => message);
const from = (specifier: string): string => `import { X } from '${specifier}';`;

describe('the rule for imports', () => {
  // Some rows are the counterpart of a refused one. The same import of fund-line passes as a type,
  // by import() or in a spec, and the eager facade is open to pages of its own feature, since only
  // facades, builders, models and public files must stay free of components.
  it.each([
    ['core/api/pipeline.ts', from('../config/deployment')],
    ['core/startup/start.ts', from('@angular/core')],
    ['widgets/placement/list.ts', from('../charts/donut')],
    ['features/funds/pages/page.ts', from('@features/funds/data/eager-facade')],
    ['features/funds/pages/page.ts', from('@features/employee/public')],
    ['features/savings/pages/page.ts', from('@features/funds/public')],
    ['features/savings/pages/page.ts', from('@features/funds/public-ui/fund-line')],
    ['features/savings/pages/page.ts', from('@features/funds/alerts/public-ui/alert-card')],
    ['features/home/pages/page.ts', from('@features/operations/public')],
    ['features/funds/public.ts', "export { X } from './data/lazy-facade';"],
    ['features/funds/public.ts', "export type { X } from './public-ui/fund-line';"],
    ['features/funds/data/facade.ts', "void import('../public-ui/fund-line');"],
    ['features/funds/data/facade.spec.ts', from('../public-ui/fund-line')],
    ['shell/routes/routes.ts', from('@features/funds/funds.routes')],
  ])('accepts in %s: %s', (file, code) => {
    expect(lint(file, code)).toEqual([]);
  });

  // The last column is a part of the expected message, which tells which check refused the code.
  // Rows with empty code test the place of the file alone. The rows for features/savings/public
  // show that neither import type nor import() gets round the order.
  it.each([
    ['core/api/pipeline.ts', from('@shell/boot'), 'stands below'],
    ['core/api/pipeline.ts', from('../../design-system/button/button'), 'stands below'],
    ['design-system/text/text.ts', from('@widgets/charts/donut'), 'stands below'],
    ['widgets/charts/donut.ts', from('../../features/funds/public'), 'stands below'],
    ['features/funds/pages/page.ts', from('@shell/boot'), 'stands below'],
    ['widgets/charts/donut.ts', from('../placement/list'), 'stands before'],
    ['features/funds/pages/page.ts', from('@features/savings/public'), 'may not use'],
    ['features/funds/pages/page.ts', "import type { X } from '@features/savings/public';", 'may not use'],
    ['features/funds/pages/page.ts', "void import('@features/savings/public-ui/card');", 'may not use'],
    ['features/funds/pages/page.ts', from('@features/profile/public'), 'may not use'],
    ['features/content/pages/page.ts', from('@features/employee/public'), 'may not use'],
    ['features/savings/pages/page.ts', from('@features/funds/data/lazy-facade'), 'private'],
    ['features/savings/pages/page.ts', from('../../funds/data/lazy-facade'), 'private'],
    ['features/savings/pages/page.ts', from('@features/funds/public-ui'), 'private'],
    ['features/funds/public-ui/index.ts', '', 'no barrel'],
    ['features/lottery/public.ts', '', 'has no place'],
    ['widgets/lottery/wheel.ts', '', 'has no place'],
    ['shared/helper.ts', '', 'is no layer'],
    ['features/funds/public.ts', "export { X } from './public-ui/fund-line';", 'reaches a component'],
    [
      'features/funds/public.ts',
      "export * from './data/eager-facade';",
      'builders/slices → widgets/charts/donut',
    ],
    ['features/funds/alerts/data/facade.ts', from('../../public-ui/fund-line'), 'reaches a component'],
  ])('refuses in %s: %s', (file, code, reason) => {
    // Exactly one message: a file in a wrong place or a wrong import must not be reported twice.
    expect(lint(file, code)).toEqual([expect.stringContaining(reason)]);
  });

  it('lets features use earlier ones only', () => {
    const order = Object.keys(FEATURES);
    // For the feature at position index, slice gives those declared before it. A name that stands
    // later, is the feature itself or is unknown comes out as a line such as funds → savings.
    // Without such lines there can be no cycle.
    const forwards = Object.entries(FEATURES).flatMap(([feature, used], index) =>
      used.filter((name) => !order.slice(0, index).includes(name)).map((name) => `${feature} → ${name}`),
    );
    expect(forwards).toEqual([]);
  });
});
