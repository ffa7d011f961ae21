import { forwardRef, useContext } from 'react';
import type { View as NativeView, ViewProps } from 'react-native';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import LibraryView from 'react-native-web/dist/exports/View';

import { hasOnly } from './hasOnly';
import { viewStyles } from './viewStyles';

const DRAWN: ReadonlySet<string> = new Set(['children', 'style', 'testID']);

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
  const [className, style] = StyleSheet(
    [viewStyles.view$raw, isInText && viewStyles.inline, props.style],
    {
      writingDirection: 'ltr',
    },
  );
  return (
    <div className={className} data-testid={props.testID} style={style ?? undefined}>
      {props.children}
    </div>
  );
});

export default View;
