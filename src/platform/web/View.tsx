import { forwardRef, useContext } from 'react';
import type { View as NativeView, ViewProps } from 'react-native';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import LibraryView from 'react-native-web/dist/exports/View';

import { hasOnly } from './hasOnly';

const DRAWN: ReadonlySet<string> = new Set(['children', 'style', 'testID']);

const styles = StyleSheet.create({
  // The library's own, by the same name, so that both kinds of view share one class.
  view$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    backgroundColor: 'transparent',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    listStyle: 'none',
    margin: 0,
    minHeight: 0,
    minWidth: 0,
    padding: 0,
    position: 'relative',
    textDecoration: 'none',
    zIndex: 0,
  } as object,
  inline: { display: 'inline-flex' } as object,
});

/**
 * The view of React Native Web prepares each of its elements for touches, measuring and accessibility. Most
 * views only lay out what they hold: these are drawn here, several times faster, and all others there.
 */
const View = forwardRef<NativeView, ViewProps>(function View(props, ref) {
  const isInText = useContext(TextAncestorContext);
  // The library tells developers about text outside of a text.
  if (ref || typeof props.children === 'string' || !hasOnly(props, DRAWN)) {
    return <LibraryView {...props} ref={ref} />;
  }
  const [className, style] = StyleSheet([styles.view$raw, isInText && styles.inline, props.style], {
    writingDirection: 'ltr',
  });
  return (
    <div className={className} data-testid={props.testID} style={style ?? undefined}>
      {props.children}
    </div>
  );
});

export default View;
