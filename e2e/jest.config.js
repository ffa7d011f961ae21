/** Walks through the exported app in a real browser. `npm test` builds the app and runs them. */
module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/e2e/**/*.walk.ts'],
  testEnvironment: 'node',
  transformIgnorePatterns: ['/node_modules/(?!content-disposition)'],
  testTimeout: 120_000,
  maxWorkers: 3,
};
