/*
 * Draws a sheet from the parameters of its route and takes the route away once the sheet is
 * closed. The content gets a `close` that lets the sheet fall first; a sheet that closes by itself
 * goes straight to the same route removal through `onClose`.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { BottomSheet, type BottomSheetControls } from './BottomSheet';
import { Handle } from './Handle';
import { PlainHandle } from './PlainHandle';
import type { BottomSheetParams } from './pushBottomSheet';
import { RouteSheetContent } from './RouteSheetContent';
import { FIT_CONTENT } from './snapPoints';
import { useRouteRemoval } from './useRouteRemoval';
import { useSheetMargin } from './useSheetMargin';

/** How long a sheet takes to fall when its content closes it, in milliseconds. */
const FALL = 100;

const styles = themedStyleSheet({
  strip: ['bgPrimaryBackgroundHighlight', { padding: 8, alignItems: 'center' }],
  title: [
    {
      fontSize: 18,
      fontFamily: 'Roboto_700Bold',
      fontWeight: '700',
      marginLeft: 8,
      marginBottom: 4,
    },
  ],
});

/** The route "BottomSheet": a sheet on top of whatever screen was open. See `pushBottomSheet`. */
export function BottomSheetScreen() {
  const { params } = useRoute<RouteProp<{ BottomSheet: BottomSheetParams }>>();
  // What is left in `settings` is spread over the defaults below and can replace them, but not
  // `ref` or `onClose`, which come after it.
  const { component, snapPoints = FIT_CONTENT, title, safe, onClose, ...settings } = params;
  const sheet = useRef<BottomSheetControls>(null);
  const margin = useSheetMargin();
  const removeRoute = useRouteRemoval(onClose);

  // At 0 ms the fall starts, at 100 ms the route is removed, and at 200 ms the promise resolves.
  // The sheet may report its own closing as well, so `removeRoute` has to bear a second call.
  const close = useCallback(async () => {
    sheet.current?.close({ duration: FALL });
    await delay(FALL);
    removeRoute();
    await delay(FALL);
    return true as const;
  }, [removeRoute]);

  // Kept until the title changes: a new function would be a new component type, and React would
  // mount the handle afresh.
  const renderTitle = useCallback(
    () => (
      <Handle>
        <View style={styles.strip}>
          <MText accessibilityRole="header" style={styles.title}>
            {title}
          </MText>
        </View>
      </Handle>
    ),
    [title],
  );

  return (
    <BottomSheet
      accessibilityLabel={title}
      enableContentPanningGesture
      handleComponent={title ? renderTitle : PlainHandle}
      index={0}
      snapPoints={snapPoints}
      style={margin}
      {...settings}
      ref={sheet}
      onClose={removeRoute}
    >
      <RouteSheetContent
        close={close}
        component={component}
        isFitted={snapPoints.includes('CONTENT_HEIGHT')}
        safe={safe}
      />
    </BottomSheet>
  );
}
