/*
 * Joins the recommended TypeScript and Vue rules with the project's own into one flat config,
 * where a later entry overrides an earlier one for the same file.
 */
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'
import { imports } from './scripts/lint/imports.mjs'
import { widgets } from './scripts/lint/widgets.mjs'
import ownState from './scripts/lint/ownState.mjs'

/**
 * The entry that allows console in scripts must follow the general rules, or they would forbid it
 * again. Smart eqeqeq still permits == null.
 */
export default ts.config(
  { ignores: ['dist/', 'node_modules/', 'unpackage/', 'test-results/', 'playwright-report/'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  ownState,
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      '@typescript-eslint/no-empty-function': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      eqeqeq: ['error', 'smart'],
      'no-console': ['error', { allow: ['warn', 'error'] }],
    },
  },
  { files: ['scripts/**/*.mjs', 'server/main.ts'], rules: { 'no-console': 'off' } },
  ...imports,
  widgets,
)
