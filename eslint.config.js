import eslint from '@eslint/js';
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import baseline from 'eslint-plugin-baseline-js';
import tseslint from 'typescript-eslint';
import { importLayers } from './scripts/lint/import-layers.js';

export default defineConfig(
  globalIgnores(['dist/', '.angular/', '.cache/', 'pictures/', 'test-results/', 'android/', 'ios/']),
  {
    files: ['**/*.ts'],
    extends: [
      eslint.configs.recommended,
      tseslint.configs.strictTypeChecked,
      tseslint.configs.stylisticTypeChecked,
    ],
    languageOptions: {
      parserOptions: { project: ['tsconfig.spec.json', 'tsconfig.node.json'] },
    },
    rules: {
      '@typescript-eslint/no-confusing-void-expression': ['error', { ignoreArrowShorthand: true }],
      '@typescript-eslint/no-extraneous-class': 'off',
      // The options of Angular Material are classes that take plain records.
      '@typescript-eslint/no-unsafe-class-instance-assignment': 'off',
      '@typescript-eslint/no-invalid-void-type': ['error', { allowAsThisParameter: true }],
      '@typescript-eslint/no-unnecessary-type-parameters': 'off',
      '@typescript-eslint/prefer-nullish-coalescing': ['error', { ignorePrimitives: true }],
      '@typescript-eslint/restrict-template-expressions': ['error', { allowNumber: true }],
      '@typescript-eslint/unbound-method': ['error', { ignoreStatic: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { app: { rules: { 'import-layers': importLayers } }, baseline },
    rules: {
      'app/import-layers': 'error',
      // The oldest phones that the app runs on (.browserslistrc) had their browser in March 2023. The compiler knows
      // what later ones can do, and the language's own additions are kept out by `lib` in tsconfig.json.
      'baseline/use-baseline': [
        'error',
        {
          available: 2022,
          includeWebApis: { preset: 'type-aware' },
          // Old, but dated late for what was added to them since.
          ignoreFeatures: ['aria-attribute-reflection', 'canvas-2d', 'media-source', 'window'],
        },
      ],
      '@angular-eslint/component-class-suffix': 'off',
      'no-restricted-imports': 'off',
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@ionic/angular',
              allowTypeImports: true,
              message:
                'Import one by one, such as "@ionic/angular/ion-button": the whole kit would land in the first bundle.',
            },
            {
              name: '@ionic/angular/nav-controller',
              message: 'Navigate with `PageStack` of "@core/navigation/page-stack".',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      '@angular-eslint/template/elements-content': ['error', { allowList: ['appExternalLinks'] }],
      'no-restricted-syntax': [
        'error',
        {
          selector: ':matches(BoundAttribute, TextAttribute)[name=/^(inner|outer)html$/i]',
          message: 'Use [appExternalLinks]: it cleans the text, and keeps its links from replacing the app.',
        },
      ],
    },
  },
  {
    files: ['**/*.spec.ts'],
    extends: [tseslint.configs.disableTypeChecked],
    rules: { 'baseline/use-baseline': 'off' },
  },
  {
    files: ['**/*.js', '**/*.mjs', '**/*.cjs'],
    extends: [eslint.configs.recommended],
    languageOptions: {
      globals: {
        console: 'readonly',
        process: 'readonly',
        URL: 'readonly',
        Buffer: 'readonly',
        setTimeout: 'readonly',
        clearTimeout: 'readonly',
        AbortController: 'readonly',
        fetch: 'readonly',
      },
    },
  },
);
