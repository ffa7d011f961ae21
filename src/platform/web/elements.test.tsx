import type { ComponentType, ReactElement } from 'react';
import type { TextProps, ViewProps } from 'react-native';
import { renderToStaticMarkup } from 'react-dom/server';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import LibraryText from 'react-native-web/dist/exports/Text';
import LibraryView from 'react-native-web/dist/exports/View';

import Text from './Text';
import View from './View';

const styles = StyleSheet.create({ box: { padding: 4, zIndex: 2 }, words: { color: 'red' } });

interface Elements {
  View: ComponentType<ViewProps>;
  Text: ComponentType<TextProps>;
}

const DRAWINGS: Record<string, (elements: Elements) => ReactElement> = {
  'a plain view': ({ View }) => <View testID="box" />,
  'a styled view': ({ View }) => <View style={[styles.box, null, { height: 3, zIndex: 1 }]} />,
  'a view with a role': ({ View }) => <View accessibilityRole="button" style={styles.box} />,
  'a text': ({ Text }) => <Text style={styles.words}>words</Text>,
  'a text of one line': ({ Text }) => <Text numberOfLines={1}>words</Text>,
  'a text of several lines': ({ Text }) => <Text numberOfLines={3}>words</Text>,
  'a text to select': ({ Text }) => <Text selectable>words</Text>,
  'a hidden glyph': ({ Text }) => <Text aria-hidden selectable={false} />,
  'a link': ({ Text }) => <Text accessibilityRole="link">words</Text>,
  'what stands in a text': ({ View, Text }) => (
    <Text style={styles.words}>
      some <Text style={styles.words}>words</Text>
      <View style={styles.box} />
    </Text>
  ),
};

it.each(Object.entries(DRAWINGS))('draws %s as the library does', (_, draw) => {
  const ours = draw({ View, Text });
  const theirs = draw({ View: LibraryView, Text: LibraryText });
  expect(renderToStaticMarkup(ours)).toBe(renderToStaticMarkup(theirs));
});
