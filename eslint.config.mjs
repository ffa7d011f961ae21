/*
 * Sets the lint rules for the whole repository, mostly to keep imports within its layers. Common
 * rules come first, then those that need type information, then exceptions for single folders. The
 * import bans are built by one helper, because a later block that sets a rule with options
 * replaces the earlier options instead of adding to them.
 */
import reactHooks from 'eslint-plugin-react-hooks';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

import { folderOrder } from './eslint/folder-order.mjs';

/** What the operating system does is reached through src/platform/ alone. */
const PLATFORM_LIBRARIES = [
  '@react-native-community/*',
  'react-native-nitro-cookies',
  '@sentry/*',
  '@stripe/*',
  'expo-*',
  'posthog-react-native',
  'react-native-mmkv',
  'react-native-pager-view',
  'react-native-vision-camera',
  'react-native-volume-manager',
  'react-native-webview',
];

/** These draw or lay out and run everywhere as they are. */
const DRAWING_LIBRARIES = [
  '!@react-native-community/slider',
  '!expo-linear-gradient',
  '!expo-image',
  '!expo-font',
];

/**
 * The order matters: patterns are read as in a gitignore file, so '!expo-image' only lets the
 * package through after 'expo-*' has caught it.
 */
const platformImports = {
  group: [...PLATFORM_LIBRARIES, ...DRAWING_LIBRARIES],
  message: 'Platform libraries are wrapped in src/platform/.',
};

/**
 * Only these names are banned; others from the same package, such as View, stay allowed.
 */
const bareControls = {
  name: 'react-native',
  importNames: ['Text', 'Button', 'TextInput'],
  message: 'Texts, buttons and inputs come from src/kit/.',
};

/**
 * The name matches the bare package only, so paths below it pass.
 */
const wholeToolkit = {
  name: 'es-toolkit',
  message: "Import each function from its own module: 'es-toolkit/function/throttle'.",
};

const staleEvents = {
  name: 'react',
  importNames: ['useEffectEvent'],
  message: "In observed components it never sees new props: take 'use-latest-callback'.",
};

/**
 * The two bans that hold everywhere are put in here, so an exception for a folder cannot lose them
 * by leaving them out.
 */
const restrictedImports = (paths, patterns) => ({
  '@typescript-eslint/no-restricted-imports': [
    'error',
    { paths: [wholeToolkit, staleEvents, ...paths], patterns },
  ],
});

/**
 * The folders that do the wrapping are let off their own ban only: src/platform/ may import
 * platform libraries but not bare controls, and src/kit/ the reverse. The type-aware rules are
 * limited to TypeScript files, where the project service supplies the types.
 */
export default defineConfig(
  globalIgnores([
    'node_modules/',
    'dist/',
    'android/',
    'ios/',
    '.expo/',
    '*.config.js',
    'src/network/cms/generated.ts',
    'src/network/graphql/generated.ts',
  ]),
  tseslint.configs.recommended,
  {
    plugins: { local: { rules: { 'folder-order': folderOrder } }, 'react-hooks': reactHooks },
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    rules: {
      'local/folder-order': 'error',
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      'no-console': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      '@typescript-eslint/consistent-type-imports': 'error',
      // A language is read at the moment it is chosen.
      '@typescript-eslint/no-require-imports': [
        'error',
        { allow: ['^@/locales/', '^dayjs/locale/', '^i18n-iso-countries/'] },
      ],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { args: 'after-used', argsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
      ...restrictedImports([bareControls], [platformImports]),
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: {
      parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname },
    },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': [
        'error',
        { checksVoidReturn: { attributes: false, properties: false } },
      ],
      '@typescript-eslint/await-thenable': 'error',
      '@typescript-eslint/switch-exhaustiveness-check': [
        'error',
        { considerDefaultExhaustiveForUnions: true },
      ],
    },
  },
  { files: ['src/platform/**'], rules: restrictedImports([bareControls], []) },
  { files: ['src/kit/**'], rules: restrictedImports([], [platformImports]) },
  {
    files: ['src/foundation/log/**', 'scripts/**', 'sandbox/main.ts', 'bench/**', 'e2e/**'],
    rules: { 'no-console': 'off' },
  },
);
