import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

import { type Background, backgrounds } from '../layout/Column';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { BelowStatusBarContext } from './BelowStatusBarContext';
import { FitScrollView } from './FitScrollView';
import { LoadingOverlay } from './LoadingOverlay';

const styles = themedStyleSheet({ maxWidth: ['alignSelfCenterMaxWidth'] });

const ALL_EDGES: Edge[] = ['top', 'right', 'bottom', 'left'];

export interface ScreenProps {
  children?: ReactNode;
  /** Keeps the content clear of the status bar, the notch and the navigation bar. */
  safe?: boolean;
  /** Scrolls when the content is taller than the screen. */
  scroll?: boolean;
  /** Covers the page while something is under way. */
  loading?: boolean;
  background?: Background;
  /** With `safe`: keeps clear of the top alone. */
  onlyTopEdge?: boolean;
  /** With `safe`: the edges to keep clear of, all by default. */
  edges?: Edge[];
  /** On a tablet, no wider than a feed. */
  hasMaxWidth?: boolean;
}

/** The page that every screen is drawn on. */
export function Screen({
  children,
  safe = false,
  scroll = false,
  loading = false,
  background = 'primary',
  onlyTopEdge = false,
  edges = ALL_EDGES,
  hasMaxWidth = true,
}: ScreenProps) {
  const isBelowStatusBar = useContext(BelowStatusBarContext);
  const style = [backgrounds[background], hasMaxWidth && styles.maxWidth];
  const content = (
    <>
      {scroll ? (
        <FitScrollView showsVerticalScrollIndicator={false}>{children}</FitScrollView>
      ) : (
        children
      )}
      {loading && <LoadingOverlay />}
    </>
  );
  if (!safe) return <View style={style}>{content}</View>;
  const clearEdges = onlyTopEdge ? (['top'] as const) : edges;
  return (
    <SafeAreaView
      // The system's view keeps clear of the whole bar, wherever it lies itself.
      edges={isBelowStatusBar ? clearEdges.filter((edge) => edge !== 'top') : clearEdges}
      style={style}
    >
      {content}
    </SafeAreaView>
  );
}
