/*
 * Offers the audiences in a sheet: everyone, the network's own membership, the member's tiers and
 * the member's groups. The mode and the store decide which rows appear, and the mode also decides
 * which scroller carries them. A tap goes through choose, either to onSelect or to the store by
 * way of chooseAudience. The marks are worked out from the store's audience at each render, so a
 * choice needs no state of its own here.
 */
import { BottomSheetFlatList, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef } from 'react';
import { View } from 'react-native';

import { IS_IOS, IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { OffsetList, type OffsetListHandle } from '@/kit/lists/OffsetList';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, H4 } from '@/kit/typography/texts';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';

import type { Audience } from '../store/Audience';
import type { ComposeStore } from '../store/createComposeStore';
import { AudienceRow } from './AudienceRow';
import { chooseAudience } from './chooseAudience';
import { ComposeAudienceGroupItem } from './ComposeAudienceGroupItem';
import { MembershipChoices } from './MembershipChoices';

const styles = themedStyleSheet({
  sheet: ['flexContainer'],
  list: ['flexContainer', 'bgPrimaryBackgroundHighlight'],
});

export interface AudienceSelectorProps {
  /** The post whose audience is marked, and changed by a choice. */
  store?: ComposeStore;
  /** Offers only those who pay, or only groups. */
  mode?: 'monetized' | 'groups';
  title: string;
  /** Takes the choice in place of the post. */
  onSelect?: (audience: Audience) => void;
  /**
   * Called by the close icon and by the Done button; making a choice does not call it.
   */
  onClose: () => void;
}

/** All whom something can be for. */
export const AudienceSelector = observer(function AudienceSelector({
  store,
  mode,
  title,
  onSelect,
  onClose,
}: AudienceSelectorProps) {
  const { i18n } = serviceLocator;
  const groups = useRef<OffsetListHandle>(null);
  // Runs at each focus, so groups joined on another screen show up on return. The callback is
  // memoised because useFocusEffect would otherwise run it again after each render. In monetized
  // mode no list is mounted and the ref stays null.
  useFocusEffect(useCallback(() => groups.current?.refreshList(), []));

  // Without a store the fallback is public, which spares the checks below a null case. The public
  // row therefore asks for a store as well, or it would look chosen where nothing is.
  const current: Audience = store?.audience ?? { type: 'public' };
  // Not kept busy: whoever leaves what a choice takes can make another.
  const choose = useSingleTap((audience: Audience) => {
    // onSelect goes first: where both are given, the store is left alone here, and where neither
    // is, a tap has no effect.
    if (onSelect) onSelect(audience);
    else if (store) void chooseAudience(store, audience);
  });
  // Paid audiences need all three conditions; without a store the last counts as met. With no
  // mode, off a tenant network and with canBeSold false, the public row and the groups remain.
  const isForSale = mode !== 'groups' && !IS_TENANT && (store?.canBeSold ?? true);
  const chosenGroup = current.type === 'group' ? current.value : undefined;
  // A choice changes chosenGroup and with it this function, which gives the list cause to draw its
  // rows again with the mark moved.
  const renderGroup = useCallback(
    ({ item: group, index }: { item: GroupModel; index: number }) => (
      <ComposeAudienceGroupItem
        group={group}
        index={index}
        onPress={() => choose({ type: 'group', value: group.guid, group })}
        selected={group.guid === chosenGroup}
      />
    ),
    [choose, chosenGroup],
  );

  // Shared by both branches below: the whole content in monetized mode, and otherwise the header
  // above the groups. On iOS the member's own tiers are left out while the network's membership
  // stays.
  const head = (
    <>
      {!mode && (
        <AudienceRow
          onPress={() => choose({ type: 'public' })}
          selected={Boolean(store) && current.type === 'public'}
          title={i18n.t('composer.audienceSelector.audience.public.title')}
        />
      )}
      {isForSale && (
        <AudienceRow
          onPress={() => choose({ type: 'zuro' })}
          selected={current.type === 'zuro'}
          subtitle={i18n.t('composer.audienceSelector.audience.zuro.subtitle')}
          title={i18n.t('composer.audienceSelector.audience.zuro.title')}
        />
      )}
      {isForSale && !IS_IOS && (
        <MembershipChoices
          chosen={current.type === 'membership' ? current.tier.urn : undefined}
          onChoose={(tier) => choose({ type: 'membership', value: tier.guid, tier })}
        />
      )}
      {mode !== 'monetized' && (
        <H4 accessibilityRole="header" font="bold" horizontal="L" top="L">
          {i18n.t('composer.audienceSelector.groups')}
        </H4>
      )}
    </>
  );

  // Both scrollers build on the bottom sheet library, so that scrolling the content and dragging
  // the sheet work together.
  return (
    <View style={styles.sheet}>
      <ScreenHeader
        back
        backIcon="close"
        centerTitle
        extra={
          <Button align="center" mode="flat" onPress={onClose} type="action">
            {i18n.t('composer.audienceSelector.done')}
          </Button>
        }
        onBack={onClose}
        title={title}
        titleType="H3"
      />
      {mode === 'monetized' ? (
        <BottomSheetScrollView>{head}</BottomSheetScrollView>
      ) : (
        <OffsetList
          ref={groups}
          ListComponent={BottomSheetFlatList as never}
          ListEmptyComponent={NoGroups}
          endpointData="groups"
          fetchEndpoint="api/v1/groups/member"
          header={head}
          map={makeGroups}
          renderItem={renderGroup}
          style={styles.list}
        />
      )}
    </View>
  );
});

/**
 * Stands outside the component, so the list is given the same function at each render.
 */
const makeGroups = (records: EntityRecord[]) =>
  records.map((record) => GroupModel.checkOrCreate(record));

/**
 * Coming back from the pushed screen focuses the selector again, and its focus effect then
 * refreshes the groups.
 */
function NoGroups() {
  const { i18n, navigation } = serviceLocator;
  return (
    <>
      <B1 color="secondary" horizontal="L" vertical="M">
        {i18n.t('composer.audienceSelector.noGroups')}
      </B1>
      <Button
        align="start"
        horizontal="L"
        mode="outline"
        onPress={() => navigation.push('GroupsDiscovery')}
        size="small"
      >
        {i18n.t('composer.audienceSelector.discoverGroups')}
      </Button>
    </>
  );
}
