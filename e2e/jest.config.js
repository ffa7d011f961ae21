/** Walks through the exported app in a real browser. `npm test` builds the app and runs them. */
module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/e2e/**/*.walk.ts'],
  testEnvironment: 'node',
  transformIgnorePatterns: ['/node_modules/(?!content-disposition)'],
  // The longest takes a minute and a half. A busy machine may take three times as long.
  testTimeout: 300_000,
  maxWorkers: 3,
};
