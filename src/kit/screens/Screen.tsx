import { type ReactNode, useContext } from 'react';
import { Platform, View } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';

import { type Background, backgrounds } from '../layout/Column';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { ClearEdgesContext } from './ClearEdgesContext';
import { FitScrollView } from './FitScrollView';
import { LoadingOverlay } from './LoadingOverlay';

const styles = themedStyleSheet({ maxWidth: ['alignSelfCenterMaxWidth'] });

const ALL_EDGES: Edge[] = ['top', 'right', 'bottom', 'left'];

/** Android has buttons there, and they take every touch: the end of a list would be out of reach below them. */
const BUTTONS: Edge[] = Platform.OS === 'android' ? ['bottom'] : [];

export interface ScreenProps {
  children?: ReactNode;
  /** Keeps the content clear of the status bar, the notch and the navigation bar. */
  safe?: boolean;
  /** Scrolls when the content is taller than the screen. */
  scroll?: boolean;
  /** Covers the page while something is under way. */
  loading?: boolean;
  background?: Background;
  /** With `safe`: keeps clear of the top, and of no more than every screen does. */
  onlyTopEdge?: boolean;
  /** With `safe`: the edges to keep clear of, all by default. The screen itself sees to the others. */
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
  const clearEdges = useContext(ClearEdgesContext);
  const ownEdges = !safe ? BUTTONS : onlyTopEdge ? ['top' as const, ...BUTTONS] : edges;
  const missing = ownEdges.filter((edge) => !clearEdges.includes(edge));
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
  if (missing.length === 0) return <View style={style}>{content}</View>;
  return (
    // The system's view keeps clear of all that the phone has there, wherever it lies itself.
    <SafeAreaView edges={missing} style={style}>
      <ClearEdgesContext value={[...clearEdges, ...missing]}>{content}</ClearEdgesContext>
    </SafeAreaView>
  );
}
