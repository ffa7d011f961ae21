/*
 * Checks how a build record, a build number and an environment become constants. The tests of
 * single rules go through `derive`, which lays a few fields over the imported record and calls the
 * pure function. The last test loads `constants.ts` afresh instead, to see the values that the
 * running app gets.
 */
import { buildRecord, networkHosts, type BuildRecord } from '../../../build.config';
import type * as colorTablesModule from '../styles/colorTables';
import type * as constantsModule from './constants';
import { deriveBuildConstants } from './deriveBuildConstants';

/**
 * A field given in `record` wins even when it is explicitly `undefined`, which is how a record
 * without a theme is tried.
 */
const derive = (record: Partial<BuildRecord>, buildNumber = '1', environment = {}) =>
  deriveBuildConstants({
    record: { ...buildRecord, ...record },
    hosts: networkHosts,
    environment,
    buildNumber,
    isIos: false,
    isIpad: false,
  });

test('only the exact name makes it the build of our own network', () => {
  expect(derive({ APP_NAME: 'Velms', IS_PREVIEW: true })).toMatchObject({
    IS_TENANT: false,
    IS_TENANT_PREVIEW: false,
    CHAT_ENABLED: true,
    BOOSTS_ENABLED: true,
    VELMS_CDN_URI: networkHosts.media,
  });
  // Case and trailing blanks count, so 'velms' and 'Velms ' are tenants just as 'Gardeners' is.
  for (const name of ['velms', 'Velms ', 'Gardeners']) {
    expect(derive({ APP_NAME: name, IS_PREVIEW: true, API_URL: 'https://own/' })).toMatchObject({
      IS_TENANT: true,
      IS_TENANT_PREVIEW: true,
      TENANT: name,
      CHAT_ENABLED: false,
      BOOSTS_ENABLED: false,
      VELMS_CDN_URI: 'https://own/',
      STRAPI_API_URI: `${networkHosts.content}graphql`,
    });
  }
});

test.each([
  ['light', 0],
  ['Light', 1],
  ['dark', 1],
  ['', 1],
  [undefined, 1],
])('a tenant with the theme %p starts with %p', (THEME, theme) => {
  expect(derive({ THEME }).TENANT_THEME).toBe(theme);
});

// The limit itself already counts as side-loaded. `parseInt` reads '1050000000-beta' up to the
// hyphen; text without digits gives NaN, which fails both comparisons and leaves both flags false.
test.each([
  ['1049999999', true, false],
  ['1050000000', false, true],
  ['1050000000-beta', false, true],
  ['', false, false],
])('build %p: from a store %p, side-loaded %p', (buildNumber, isFromStore, isSideLoaded) => {
  expect(derive({}, buildNumber)).toMatchObject({
    GOOGLE_PLAY_STORE: isFromStore,
    IS_FROM_STORE: isFromStore,
    IS_ANDROID_OSS: isSideLoaded,
  });
});

// The second row falls back to the default backgrounds. The default dark is fully saturated, so
// its shades keep a tint: '#010100' becomes '#0f0f00ff'.
test.each([
  [{}, ['#fafafaff', '#f7f7f7ff', '#e6e6e6ff'], ['#080808ff', '#1e1e1eff', '#272727ff']],
  [
    { BACKGROUND_COLOR_LIGHT: '', BACKGROUND_COLOR_DARK: undefined },
    ['#fafafaff', '#f7f7f7ff', '#e6e6e6ff'],
    ['#0f0f00ff', '#3b3b00ff', '#4d4d00ff'],
  ],
])('the backgrounds of %p have shades', (record, light, dark) => {
  const constants = derive(record);
  expect([
    constants.BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_LIGHT,
    constants.BACKGROUND_SECONDARY_COLOR_LIGHT,
    constants.BACKGROUND_TERTIARY_COLOR_LIGHT,
  ]).toEqual(light);
  expect([
    constants.BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_DARK,
    constants.BACKGROUND_SECONDARY_COLOR_DARK,
    constants.BACKGROUND_TERTIARY_COLOR_DARK,
  ]).toEqual(dark);
});

test('the running app is the one of the record in its environment', () => {
  const tenant: BuildRecord = {
    ...buildRecord,
    APP_NAME: 'Gardeners',
    ACCENT_COLOR_DARK: '#00ff00',
  };
  // `constants.ts` derives its values while it is being loaded, so the variable has to be set
  // before the isolated registry loads it again.
  process.env.EXPO_PUBLIC_BUILD_RECORD = JSON.stringify(tenant);
  jest.isolateModules(() => {
    const { IS_TENANT, TENANT } = jest.requireActual<typeof constantsModule>('./constants');
    const { DARK_THEME } = jest.requireActual<typeof colorTablesModule>('../styles/colorTables');
    expect([IS_TENANT, TENANT, DARK_THEME.Link]).toEqual([true, 'Gardeners', '#00ff00']);
  });
  delete process.env.EXPO_PUBLIC_BUILD_RECORD;
});
