import eslint from '@eslint/js';
import ngrx from '@ngrx/eslint-plugin';
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

/** A root service whose fields change. */
const serviceWithMemory =
  "ClassDeclaration:has(Decorator [key.name='providedIn'])" +
  ':has(PropertyDefinition:matches([readonly=false], [value.callee.name=/^(signal|BehaviorSubject|Map|Set)$/]))';

export default defineConfig(
  globalIgnores(['dist/', '.angular/', '.cache/', 'android/', 'ios/', 'test-results/', 'playwright-report/']),
  eslint.configs.recommended,
  tseslint.configs.strict,
  {
    files: ['**/*.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      // Without `await`, a failure is lost and the order is not certain. Write `void` when that is intended.
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'package', package: 'node:test', name: ['describe', 'it', 'test'] }] },
      ],
      // Helpers are classes with static methods. Their names are given.
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
      '@typescript-eslint/no-invalid-void-type': 'off',
      'no-control-regex': 'off',
      'max-lines': ['error', { max: 300, skipBlankLines: true, skipComments: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    plugins: { '@ngrx': ngrx },
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/component-selector': ['error', { type: 'element', prefix: 'qno', style: 'kebab-case' }],
      '@angular-eslint/directive-selector': ['error', { type: 'attribute', prefix: 'qno', style: 'camelCase' }],
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            { group: ['../../../*'], message: 'Use an alias of tsconfig.json instead of a long relative path.' },
          ],
        },
      ],
      'no-restricted-properties': [
        'error',
        { object: 'URL', property: 'canParse', message: 'It is missing in iOS 16: use `protocolOf` or `new URL`.' },
      ],
      // The bank leaves things out: "Cuenta undefined" must not reach a screen or a request.
      '@typescript-eslint/restrict-template-expressions': ['error', { allowNumber: true, allowBoolean: true }],
      '@ngrx/avoid-duplicate-actions-in-reducer': 'error',
      '@ngrx/no-dispatch-in-effects': 'error',
      '@ngrx/no-multiple-global-stores': 'error',
      '@ngrx/no-store-subscription': 'error',
      '@ngrx/use-effects-lifecycle-interface': 'error',
    },
  },
  {
    files: ['src/app/{features,operations,analytics}/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: `${serviceWithMemory}:not(:has([name='SessionMemory'])) > .id`,
          message: 'The next user would get what this service holds: call `inject(SessionMemory).include(this)`.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
  // Tables of constants and test cases may be long.
  { files: ['**/*.constants.ts', '**/*.spec.ts', 'sandbox/rules/seed/**'], rules: { 'max-lines': 'off' } },
  // In tests and in the stand-in bank, a missing value may cause an error.
  { files: ['**/*.spec.ts', 'sandbox/**/*.ts'], rules: { '@typescript-eslint/no-non-null-assertion': 'off' } },
  { files: ['**/*.spec.ts'], rules: { '@typescript-eslint/restrict-template-expressions': 'off' } },
  {
    files: ['**/*.{js,mjs}', 'e2e/**/*.ts'],
    languageOptions: {
      globals: { Buffer: 'readonly', document: 'readonly', console: 'readonly', process: 'readonly', URL: 'readonly' },
    },
    // Playwright needs the destructured first argument, also when it is empty.
    rules: { 'no-empty-pattern': 'off' },
  },
  {
    files: ['sandbox/phone/**/*.js'],
    languageOptions: {
      globals: Object.fromEntries(
        ['document', 'fetch', 'localStorage', 'navigator', 'setInterval', 'window'].map((name) => [name, 'readonly']),
      ),
    },
  },
);
