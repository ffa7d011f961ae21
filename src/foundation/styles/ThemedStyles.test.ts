/*
 * Checks how style names become styles, and that a change of theme reaches styles that are already
 * held. Most tests flatten the result first, since a combined style is a list whose entries may be
 * lists themselves.
 */
import { autorun } from 'mobx';
import { StyleSheet } from 'react-native';
import type { StyleName } from './styleNames';
import { ThemedStyles } from './ThemedStyles';
import type * as ThemedStylesModule from './ThemedStyles';

/** What development builds of React Native do to every style that they draw. */
const { default: freeze } = jest.requireActual<{ default(style: object): void }>(
  'react-native/Libraries/Utilities/deepFreezeAndThrowOnMutationInDev',
);

const look = (styles: ThemedStyles, name: string) =>
  StyleSheet.flatten(styles.combine(name as StyleName));

// One step is 4 points, so "marginTop2x" gives 8, while a count of zero falls back to 1. A count
// has at most two digits: "margin100x" is read as "00x" and gives 1, "width100" as 10%. Borders
// count in points and keep their 0. The close line height is the font size plus 2, here 20 + 2.
test.each([
  ['margin0x', { margin: 1 }],
  ['marginTop2x', { marginTop: 8 }],
  ['padding', { padding: 4 }],
  ['gap3x', { gap: 12 }],
  ['marginRightXL', { marginRight: 20 }],
  ['margin100x', { margin: 1 }],
  ['paddingHuge', { padding: undefined }],
  ['border0x', { borderWidth: 0 }],
  ['borderBottom6x', { borderBottomWidth: 6 }],
  ['borderRadius25x', { borderRadius: 25 }],
  ['width30', { width: '30%' }],
  ['width100', { width: '10%' }],
  ['bgNothing', { backgroundColor: undefined }],
  ['shadowBlack', { shadowColor: '#000000' }],
  ['colorPrimaryText_Light', { color: '#43434D' }],
  [
    'typo_H3_bold_link_center_true',
    {
      color: '#FFD048',
      fontFamily: 'Roboto_700Bold',
      fontSize: 20,
      textAlign: 'center',
      lineHeight: 22,
    },
  ],
  ['typo_B1_regular_primary_left', {}],
  ['flexContainer', { flex: 1 }],
  ['constructor', {}],
])('%s', (name, style) => {
  expect(look(new ThemedStyles(), name)).toEqual(style);
});

test('a sheet mixes names and styles', () => {
  const styles = new ThemedStyles();
  const own = { margin: 2 };
  const sheet = styles.create({ own, mixed: ['centered', false, own] });
  // A single style is passed through as the same object; only lists are combined, and `false`
  // keeps its place in them.
  expect(sheet.own).toBe(own);
  expect(sheet.mixed).toEqual([styles.style.centered, false, own]);
});

test('a change of theme recolours what screens already hold and have drawn', () => {
  const styles = new ThemedStyles(1);
  const held = styles.create({
    box: ['bgPrimaryBackground', 'colorSecondaryText_Light'],
    text: ['typo_B1_regular_primary_left_false'],
    link: ['link'],
  });
  const texts = () => Object.values(held).map((style) => StyleSheet.flatten(style));
  // Flattening a list makes new objects, so this snapshot does not change along with the held
  // styles.
  const dark = texts();
  // Must come before the change of theme: colour entries are sealed, which spares them from
  // freezing, and can still be recoloured in place.
  freeze(held);

  const seen: unknown[] = [];
  // Only `theme` is observable here. `setLight` is an action, so this runs again after the
  // navigation options and the colours are updated too, and just once.
  const stop = autorun(() => {
    const { theme, defaultScreenOptions, navTheme } = styles;
    seen.push([theme, defaultScreenOptions.headerStyle, navTheme.dark, look(styles, 'colorIcon')]);
  });
  styles.setLight();

  // "colorSecondaryText_Light" names its theme and has the light colour in both.
  expect(texts()).toMatchObject([
    { backgroundColor: '#FFFFFF', color: '#72727C' },
    { color: '#43434D' },
    { color: '#FFD048' },
  ]);
  expect(seen).toEqual([
    [1, { backgroundColor: '#010101' }, true, { color: '#AEB0B8' }],
    [0, { backgroundColor: '#FFFFFF' }, false, { color: '#7D7D82' }],
  ]);
  styles.setDark();
  expect(texts()).toEqual(dark);
  stop();
});

test('the theme starts as it was kept, dark when there is nothing sensible', () => {
  expect([0, 1, undefined, -1, 7].map((stored) => new ThemedStyles(stored).theme)).toEqual([
    0, 1, 1, 1, 1,
  ]);
});

test('the build of a tenant has its own theme, whatever is kept', () => {
  // The modules are loaded afresh so that `ThemedStyles` picks up the mocked constants. The stored
  // 0 would otherwise mean light.
  jest.isolateModules(() => {
    jest.doMock('../config/constants', () => ({
      ...jest.requireActual('../config/constants'),
      IS_TENANT: true,
      TENANT_THEME: 1,
    }));
    const tenant = jest.requireActual<typeof ThemedStylesModule>('./ThemedStyles');
    expect(new tenant.ThemedStyles(0).theme).toBe(1);
  });
});
