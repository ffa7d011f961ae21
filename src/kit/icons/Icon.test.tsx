/*
 * Renders the icon components and reads the style that reaches the element with the test id, then
 * checks the colour picked for each mix of states. The expected colours come from the same service
 * locator that the code asks, so the services are registered by an import first.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ColorName } from '@/foundation/styles/colorTables';

import { getIconColor, type IconColorProps } from './getIconColor';
import { Icon, type IconProps } from './Icon';
import type { IconName } from './ICON_MAP';
import { IconNext } from './IconNext';

/**
 * Also finds a glyph that is hidden from screen readers, which the query would otherwise skip.
 */
const getGlyphStyle = () =>
  StyleSheet.flatten(screen.getByTestId('glyph', { includeHiddenElements: true }).props.style);

// Only the listed properties are compared: the turned icon is checked for its font, not for its
// turn. Without a size the base is 24, as the unknown icon shows.
test.each<[string, IconProps, object]>([
  [
    'a named size',
    { name: 'close', size: 'medium' },
    { fontFamily: 'material', fontSize: 24 * 0.92 },
  ],
  ['the nearest size', { name: 'check', size: 18 }, { fontSize: 16 }],
  ['an unknown icon', { name: 'from-the-server' as IconName }, { fontSize: 24 * 1.04 }],
  ['a turned icon', { name: 'triangle-down' }, { fontFamily: 'material' }],
])('Icon draws %s', (_, props, style) => {
  render(<Icon {...props} testID="glyph" />);
  expect(getGlyphStyle()).toMatchObject(style);
});

// 32 is not rounded to a named size: only the ratio of the glyph applies, 32 * 0.92 = 29.44.
test('IconNext takes a number to the point and moves the glyph', () => {
  render(<IconNext name="chat" size={32} testID="glyph" />);
  expect(getGlyphStyle()).toMatchObject({ fontSize: 32 * 0.92, marginTop: 2 });
});

// Rows with several states fix their order: `color`, then active, light and disabled.
test.each<[IconColorProps, ColorName]>([
  [{}, 'Icon'],
  [{ active: false, disabled: false }, 'Icon'],
  [{ color: 'Link', active: true, disabled: true }, 'Link'],
  [{ active: true, disabled: true, light: true }, 'IconActive'],
  [{ light: true, disabled: true }, 'IconLight'],
  [{ disabled: true }, 'IconDisabled'],
])('the colour of an icon with %o is %s', (props, name) => {
  expect(getIconColor(props)).toBe(serviceLocator.styles.getColor(name));
});
