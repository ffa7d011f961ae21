/*
 * Lists the tags of the store it is given, each as a row that opens a search, with an optional
 * header and a row for managing the tags above them. Mounting the list loads the tags, and the
 * rows follow the store from then on. The managing sheet saves through the regular discovery
 * store, so a list for the plan asks its own store to load again once a choice is saved.
 */
import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { BELOW_BUTTON } from '@/kit/lists/BELOW_BUTTON';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { FROM_TOP } from '@/kit/lists/FROM_TOP';
import { PressableText } from '@/kit/typography/PressableText';

import { FeedListEmpty } from '../lists/FeedListEmpty';
import { DiscoveryTagRow } from './DiscoveryTagRow';
import { DiscoveryTagsManager, type DiscoveryTagsManagerControls } from './DiscoveryTagsManager';
import type { DiscoveryTag, DiscoveryV2Store } from './DiscoveryV2Store';

const styles = StyleSheet.create({ manage: { alignItems: 'flex-end', padding: UNIT.L } });

export interface DiscoveryTagsListProps {
  store: DiscoveryV2Store;
  /** Those that the member has chosen, or those that are used most. */
  type: 'your' | 'trending';
  /** Only what is for members of the Zuro plan. */
  zuro?: boolean;
  showManageTags?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Above the rows. */
  header?: ReactElement;
}

/** Tags, each of which leads to its posts. */
export const DiscoveryTagsList = withErrorBoundary(
  observer(function DiscoveryTagsList({
    store,
    type,
    zuro,
    showManageTags = true,
    style,
    header,
  }: DiscoveryTagsListProps) {
    // Runs again when the list gets another store or plan flag. The void keeps the promise from
    // being returned to React, which takes a returned value for a cleanup function.
    useEffect(() => void store.loadTags(zuro), [store, zuro]);

    const { loading, loadingTags, refreshing } = store;
    // The type only picks which tags are drawn. It is not passed to the loading, so both types ask
    // for the same.
    const tags = type === 'your' ? store.tags : store.trendingTags;
    // Lets the managing row appear above an empty list too, but only once nothing is loading. A
    // member without tags could not choose any from here otherwise.
    const isSettled = !loading && !refreshing;
    // The rows read the plan flag from outside their item, so it is also given as extra data,
    // which makes the list draw them anew when it changes.
    return (
      <FlashList
        ListEmptyComponent={
          loadingTags || refreshing ? null : (
            <FeedListEmpty emptyMessage={serviceLocator.i18n.t('discovery.nothingToSee')} />
          )
        }
        ListHeaderComponent={
          <>
            {header}
            {showManageTags && (
              <ManageTagsRow
                isShown={tags.length > 0 || isSettled}
                onSaved={zuro ? () => void store.loadTags(zuro) : undefined}
              />
            )}
          </>
        }
        contentContainerStyle={BELOW_BUTTON}
        data={tags}
        extraData={zuro}
        keyExtractor={getKey}
        maintainVisibleContentPosition={FROM_TOP}
        refreshControl={createRefreshControl(refreshing, () => void store.refreshTags(), 0)}
        renderItem={({ item }) => <DiscoveryTagRow tag={item} zuro={zuro} />}
        style={style}
      />
    );
  }),
);

/**
 * The value identifies a tag, so it has to be unique within the list.
 */
const getKey = ({ value }: DiscoveryTag) => String(value);

/** The sheet stays while the row is away: saving from it loads the tags anew. */
function ManageTagsRow({ isShown, onSaved }: { isShown: boolean; onSaved?: () => void }) {
  const manager = useRef<DiscoveryTagsManagerControls>(null);
  return (
    <>
      {isShown && (
        <View style={styles.manage}>
          <PressableText color="secondary" onPress={() => manager.current?.present()}>
            Manage Tags
          </PressableText>
        </View>
      )}
      <DiscoveryTagsManager ref={manager} onSaved={onSaved} />
    </>
  );
}
