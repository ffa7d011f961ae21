// Far from Greenwich, so that a forgotten time zone shows.
process.env.TZ = 'America/New_York';

/** ES modules that Node cannot load as they are, beside React Native's own. */
const MODULES_TO_TRANSFORM = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  '@gorhom',
  '@shopify',
  '@sentry',
  'expo',
  '@expo',
  'mobx',
  'nitro-core',
  'sonner-native',
  'posthog-react-native',
  'standard-navigation',
  'marked',
  'content-disposition',
];

module.exports = {
  preset: 'jest-expo/android',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Tests run in Node, where only this build of axios can send anything.
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
  },
  transformIgnorePatterns: [`/node_modules/(?!(${MODULES_TO_TRANSFORM.join('|')}))`],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/', '/android/', '/ios/'],
  // The first test of a file also loads React Native, which takes its time on a busy machine.
  testTimeout: 30_000,
  // A vote is looked up for some seconds more, though its sandbox has closed.
  openHandlesTimeout: 10_000,
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/android'],
};
