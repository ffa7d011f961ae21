/*
 * Draws a text as a single `div` or `span` with the library's classes, and leaves to the library's
 * own component what it does not draw itself. A context tells whether the text stands in another
 * one. If so it becomes a `span` that inherits colour and font; if not, a `div` that sets the
 * context for the elements it holds.
 */
import { forwardRef, useContext } from 'react';
import type { GestureResponderEvent, TextProps } from 'react-native';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import LibraryText from 'react-native-web/dist/exports/Text';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';

import { hasOnly } from './hasOnly';

/**
 * Each of these is either used below or of no use to a browser. A prop outside the set sends the
 * whole text to the library.
 */
const DRAWN: ReadonlySet<string> = new Set([
  'children',
  'style',
  'testID',
  'numberOfLines',
  'selectable',
  'aria-hidden',
  'accessibilityRole',
  'onPress',
  // These mean nothing to a browser.
  'accessible',
  'allowFontScaling',
  'adjustsFontSizeToFit',
]);

/**
 * Nested texts spread this too, so a change here reaches them, except for the four values that
 * they inherit instead.
 */
const text = {
  backgroundColor: 'transparent',
  border: '0 solid black',
  boxSizing: 'border-box',
  color: 'black',
  display: 'inline',
  font: '14px System',
  listStyle: 'none',
  margin: 0,
  padding: 0,
  position: 'relative',
  textAlign: 'start',
  textDecoration: 'none',
  whiteSpace: 'pre-wrap',
  wordWrap: 'break-word',
};

// The library's own, by the same names, so that both kinds of text share their classes.
const styles = StyleSheet.create({
  text$raw: text as object,
  textHasAncestor$raw: {
    ...text,
    color: 'inherit',
    font: 'inherit',
    textAlign: 'inherit',
    whiteSpace: 'inherit',
  } as object,
  oneLine: {
    maxWidth: '100%',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  } as object,
  severalLines: {
    display: '-webkit-box',
    maxWidth: '100%',
    overflow: 'clip',
    textOverflow: 'ellipsis',
    WebkitBoxOrient: 'vertical',
  } as object,
  selectable: { userSelect: 'text' },
  notSelectable: { userSelect: 'none' },
  pressable: { cursor: 'pointer' } as object,
});

/** A text that shows or leads somewhere, drawn without what the library prepares for all others. See View. */
const Text = forwardRef<unknown, TextProps>(function Text(props, ref) {
  const isInText = useContext(TextAncestorContext);
  const {
    accessibilityRole: role,
    children,
    numberOfLines: lines = 0,
    onPress,
    selectable,
  } = props;
  // Posts are full of links.
  const isOther = role !== undefined && role !== 'link';
  // `link` is the one role drawn here; a heading, with the role `header`, goes to the library.
  if (ref || isOther || !hasOnly(props, DRAWN)) return <LibraryText {...props} ref={ref} />;

  // Later entries win over earlier ones, so `props.style` can override the rules for lines, but
  // not those for selecting and for the cursor. With `numberOfLines` 3 the clamp of 3 joins
  // `severalLines`, with 1 only `oneLine` applies, and with 0 none of them.
  const [className, style] = StyleSheet(
    [
      lines > 1 && ({ WebkitLineClamp: lines } as object),
      isInText ? styles.textHasAncestor$raw : styles.text$raw,
      lines === 1 && styles.oneLine,
      lines > 1 && styles.severalLines,
      props.style,
      selectable === true && styles.selectable,
      selectable === false && styles.notSelectable,
      onPress && styles.pressable,
    ],
    { writingDirection: 'ltr' },
  );
  const Element = isInText ? 'span' : 'div';
  // `tabIndex` is 0 only where there is a role, so the keyboard reaches links but not plain words.
  // An outer text takes its direction from its content, and a nested one sets none of its own.
  const element = (
    <Element
      dir={isInText ? undefined : 'auto'}
      aria-hidden={props['aria-hidden'] || undefined}
      role={role}
      tabIndex={role && 0}
      className={className}
      data-testid={props.testID}
      onClick={
        onPress &&
        ((event) => {
          // Otherwise a press on a link would also set off the press of the text or card around
          // it.
          event.stopPropagation();
          onPress(event as unknown as GestureResponderEvent);
        })
      }
      style={style ?? undefined}
    >
      {children}
    </Element>
  );
  // A nested text has the context already, and a bare string holds no element that could read it,
  // so both do without the provider.
  if (isInText || typeof children === 'string') return element;
  return <TextAncestorContext value={true}>{element}</TextAncestorContext>;
});

export default Text;
