/*
 * Compares the elements of this folder with those of React Native Web. Each drawing is rendered to
 * static markup with both sets of components, and the two strings have to be equal. Some drawings
 * stay with the short way, and others, such as the heading and the tab, are handed over to the
 * library. Static markup runs no effects and carries no event handlers, so it is the first render
 * that counts.
 */
import type { ComponentType, ReactElement } from 'react';
import type { PressableProps, TextProps, ViewProps } from 'react-native';
import { renderToStaticMarkup } from 'react-dom/server';
import LibraryPressable from 'react-native-web/dist/exports/Pressable';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import LibraryText from 'react-native-web/dist/exports/Text';
import LibraryView from 'react-native-web/dist/exports/View';

import Pressable from './Pressable';
import Text from './Text';
import View from './View';

/**
 * The styled view puts an inline `zIndex` of 1 after the 2 of `box`, so the order of styles is
 * compared along with the mix of classes and inline values.
 */
const styles = StyleSheet.create({ box: { padding: 4, zIndex: 2 }, words: { color: 'red' } });

/**
 * What a drawing is made of. The components come in as an argument, under the names of the
 * imports, so that the same JSX serves both sides.
 */
interface Elements {
  Pressable: ComponentType<PressableProps>;
  View: ComponentType<ViewProps>;
  Text: ComponentType<TextProps>;
}

/**
 * Each key completes the name of its test. The values are functions because every drawing is built
 * twice, with other components each time. The button has functions for its style and children;
 * nothing presses it, so its text is `false` and it gets no opacity.
 */
const DRAWINGS: Record<string, (elements: Elements) => ReactElement> = {
  'a plain view': ({ View }) => <View testID="box" />,
  'a styled view': ({ View }) => <View style={[styles.box, null, { height: 3, zIndex: 1 }]} />,
  'a view with a role': ({ View }) => <View accessibilityRole="button" style={styles.box} />,
  'a text': ({ Text }) => <Text style={styles.words}>words</Text>,
  'a text of one line': ({ Text }) => <Text numberOfLines={1}>words</Text>,
  'a text of several lines': ({ Text }) => <Text numberOfLines={3}>words</Text>,
  'a text to select': ({ Text }) => <Text selectable>words</Text>,
  'a hidden glyph': ({ Text }) => <Text aria-hidden selectable={false} />,
  'a link': ({ Text }) => (
    <Text>
      some{' '}
      <Text accessibilityRole="link" onPress={() => undefined} style={styles.words}>
        words
      </Text>
    </Text>
  ),
  'a text to press': ({ Text }) => <Text onPress={() => undefined}>words</Text>,
  'a heading': ({ Text }) => <Text accessibilityRole="header">words</Text>,
  'a button': ({ Pressable, Text }) => (
    <Pressable
      accessibilityLabel="Vote"
      accessibilityRole="button"
      aria-busy
      aria-pressed={false}
      style={({ pressed }) => [styles.box, pressed && { opacity: 0.5 }]}
      testID="vote"
    >
      {({ pressed }) => <Text>{String(pressed)}</Text>}
    </Pressable>
  ),
  'a disabled button': ({ Pressable }) => <Pressable accessibilityRole="button" disabled />,
  'a disabled card': ({ Pressable }) => <Pressable disabled style={styles.box} />,
  'a card with buttons of its own': ({ Pressable }) => <Pressable accessibilityRole="none" />,
  'a pressable link': ({ Pressable }) => <Pressable accessibilityRole="link" />,
  'a tab': ({ Pressable }) => <Pressable accessibilityRole="tab" aria-selected />,
  'what stands in a text': ({ View, Text }) => (
    <Text style={styles.words}>
      some <Text style={styles.words}>words</Text>
      <View style={styles.box} />
    </Text>
  ),
};

it.each(Object.entries(DRAWINGS))('draws %s as the library does', (_, draw) => {
  // All elements of a drawing come from one side, so a nested text or view also shows whether the
  // context gets through from the text around it.
  const ours = draw({ Pressable, View, Text });
  const theirs = draw({ Pressable: LibraryPressable, View: LibraryView, Text: LibraryText });
  // The strings have to match to the letter, with class names and inline styles. React writes
  // attributes in the order of the props, so even moving one in the JSX of an element can make
  // this fail.
  expect(renderToStaticMarkup(ours)).toBe(renderToStaticMarkup(theirs));
});
