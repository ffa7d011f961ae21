import { Platform, RefreshControl } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Below the bar that lies over the list. An iPhone draws it behind the rows: it is only seen above them. */
const OFFSET = Platform.OS === 'ios' ? 0 : 80;

/** What a list shows while it is pulled down and refreshed. */
export function createRefreshControl(
  isRefreshing: boolean,
  onRefresh?: () => void,
  offset = OFFSET,
) {
  const tint = serviceLocator.styles.getColor('Link');
  return (
    <RefreshControl
      colors={[tint]}
      onRefresh={onRefresh}
      progressViewOffset={offset}
      refreshing={isRefreshing}
      tintColor={tint}
    />
  );
}
