import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import { DiscoveryTagRow } from './DiscoveryTagRow';
import type { DiscoveryV2Store } from './DiscoveryV2Store';

const styles = themedStyleSheet({ tags: ['borderBottom6x', 'bcolorPrimaryBorder'] });

/** The tags that are used most, as the first row of a feed. */
export const TrendingTags = withErrorBoundary(
  observer(function TrendingTags({ store }: { store: DiscoveryV2Store }) {
    useEffect(() => void store.loadTags(), [store]);
    // The feed itself says when there is nothing.
    if (store.trendingTags.length === 0) return null;
    return (
      <View style={styles.tags}>
        {store.trendingTags.map((tag) => (
          <DiscoveryTagRow key={tag.value} tag={tag} />
        ))}
      </View>
    );
  }),
);
