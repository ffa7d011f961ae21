import { useState } from 'react';
import { Platform, RefreshControl, type RefreshControlProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Below the bar that lies over the list. An iPhone draws it behind the rows: it is only seen above them. */
const OFFSET = Platform.OS === 'ios' ? 0 : 80;

/** In milliseconds. */
const SHORTEST_SPIN = 200;

/** What a list shows while it is pulled down and refreshed. */
export function createRefreshControl(
  isRefreshing: boolean,
  onRefresh?: () => void,
  offset = OFFSET,
) {
  const tint = serviceLocator.styles.getColor('Link');
  return (
    <PromptControl
      colors={[tint]}
      onRefresh={onRefresh}
      progressViewOffset={offset}
      refreshing={isRefreshing}
      tintColor={tint}
    />
  );
}

/**
 * Most lists know only a moment later that they refresh. A phone would take back its spinner meanwhile, and an iPhone
 * then moves the list to make room for another. It also draws only the last of quick changes: a refresh that ended
 * between two frames would look to it as if there had been none, and its spinner would stay.
 */
function PromptControl({ refreshing, onRefresh, ...props }: RefreshControlProps) {
  const [isPulled, setPulled] = useState(false);
  const refresh = () => {
    setPulled(true);
    onRefresh?.();
    setTimeout(() => setPulled(false), SHORTEST_SPIN);
  };
  return <RefreshControl {...props} onRefresh={refresh} refreshing={refreshing || isPulled} />;
}
