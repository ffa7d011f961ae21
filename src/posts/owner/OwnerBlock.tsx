/*
 * Draws the top of a post: marks for a boost and for those who passed it on, then a row with the
 * avatar, names, badges and any toolbars the caller gives. Taps on people end in `openChannel` and
 * taps on the group in `openGroup`; those two do the navigating, and the inner components only
 * receive callbacks. `emphasizeGroup` swaps the two lines of names and also what a tap on the
 * avatar opens. The exported component is wrapped so that the search store arrives as a prop.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconNext } from '@/kit/icons/IconNext';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { HairlineColumn } from '@/kit/layout/HairlineColumn';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';

import { ChannelBadges } from './ChannelBadges';
import { getCurrentOwner } from './getCurrentOwner';
import { NewsfeedHeader } from './NewsfeedHeader';
import { OwnerAvatar } from './OwnerAvatar';
import { getDisplayName, OwnerName } from './OwnerName';
import { withSearchResultStore, type WithSearchResultStoreProps } from './withSearchResultStore';

const styles = themedStyleSheet({
  row: [
    'borderBottomHair',
    'bcolorPrimaryBorder',
    'paddingHorizontal4x',
    'paddingVertical3x',
    { flexDirection: 'row', alignItems: 'center' },
  ],
  names: ['flexContainer', { marginLeft: 10, alignItems: 'flex-start' }],
  icon: ['alignSelfCenter'],
  revelmers: [{ columnGap: UNIT.XS }],
});

export interface OwnerBlockProps extends WithSearchResultStoreProps {
  entity: ActivityModel;
  /** Without it the names open nothing. */
  navigation?: AppNavigation;
  leftToolbar?: ReactNode;
  rightToolbar?: ReactNode;
  /** Stands under the names, in place of the group. */
  children?: ReactNode;
  /** Of the row with the names. */
  containerStyle?: StyleProp<ViewStyle>;
  /** How a boosted post is marked: not at all, under a header of its own, or by a row above it. */
  displayBoosts?: 'none' | 'distinct';
  /** Shows the group before the owner. */
  emphasizeGroup?: boolean;
  /** Keeps an owner who is tapped in the search history. */
  storeUserTap?: boolean;
}

/** The head of a post: whose it is, where it was made, and how it got here. */
const OwnerBlock = observer(function OwnerBlock({
  entity,
  navigation,
  leftToolbar,
  rightToolbar,
  children,
  containerStyle,
  displayBoosts,
  emphasizeGroup = false,
  storeUserTap = false,
  searchResultStore,
}: OwnerBlockProps) {
  const owner = getCurrentOwner(entity);
  const group = entity.containerObj;
  // Emphasis without a group leaves this empty, and the layout falls back to the owner first.
  // Everything below asks for `leadingGroup`, not for the flag, so that the avatar and the names
  // agree.
  const leadingGroup = emphasizeGroup ? group : undefined;

  const openChannel = useSingleTap((user: UserModel) => {
    // Kept before the screen changes, and kept even when there is no navigation to open the
    // channel with.
    if (storeUserTap && searchResultStore?.user) searchResultStore.searchBarItemTap(user);
    // The model goes along with its guid, so the channel's screen has something to work with
    // besides an identifier.
    navigation?.push('Channel', { guid: user.guid, entity: user });
  });
  const openOwner = () => openChannel(owner);
  const openGroup = useSingleTap(() => {
    // Without this check, a tap on the group's name within the group's own screen would stack a
    // second copy of that screen on the first.
    if (group && navigation && !isOnTop(navigation, group)) navigation.push('GroupView', { group });
  });

  // For a boosted post, 'none' draws no mark, 'distinct' a header and the row, and leaving
  // `displayBoosts` out the row alone. The `!!` before the length is needed: an empty list would
  // otherwise put a bare 0 among the views, and React Native fails on text outside a text
  // component.
  return (
    <>
      {!!entity.boosted && displayBoosts !== 'none' && (
        <BoostedRow hasHeader={displayBoosts === 'distinct'} />
      )}
      {!!entity.revelm_users?.length && (
        <RevelmedByRow onPress={openChannel} users={entity.revelm_users} />
      )}
      <View style={[styles.row, containerStyle]}>
        {leftToolbar}
        <OwnerAvatar
          group={leadingGroup}
          onPress={leadingGroup ? openGroup : openOwner}
          post={entity}
        />
        <View style={styles.names}>
          {leadingGroup ? (
            <B2 font="bold" numberOfLines={1} onPress={openGroup}>
              {leadingGroup.name}
            </B2>
          ) : (
            <OwnerName onPress={openOwner} owner={owner} />
          )}
          {leadingGroup ? (
            <B2 color="secondary" numberOfLines={1} onPress={openOwner}>
              {getDisplayName(owner)}
            </B2>
          ) : (
            group &&
            !children && (
              <B2 color="secondary" numberOfLines={1} onPress={openGroup}>
                {group.name}
              </B2>
            )
          )}
          {children}
        </View>
        <ChannelBadges channel={owner} left="XS" right="XS" />
        {rightToolbar}
      </View>
    </>
  );
});

/** Whether the screen that shows is the group's own. */
function isOnTop(navigation: AppNavigation, group: GroupModel): boolean {
  // The last route is the one on top. The cast names the two forms of params that matter here; a
  // route may have neither, or no params at all.
  const params = navigation.getState().routes.at(-1)?.params as
    { guid?: string; group?: { guid: string } } | undefined;
  // The guid of a whole group goes first, then a plain guid. With params `{ guid: '5' }` and group
  // '5' the answer is true; with `{}` the left side is undefined, which equals no guid, so the
  // group opens.
  return (params?.group?.guid ?? params?.guid) === group.guid;
}

function BoostedRow({ hasHeader }: { hasHeader: boolean }) {
  const { i18n, styles: theme } = serviceLocator;
  return (
    <HairlineColumn>
      {hasHeader && <NewsfeedHeader borderless title="Boosted Content" />}
      <Row align="centerStart" horizontal="L" spacingType="padding" vertical="S">
        <VectorIcon color={theme.getColor('Link')} name="trending-up" size={18} type="ionicon" />
        <B2 color="link" font="medium" left="S">
          {i18n.t('boosted')}
        </B2>
      </Row>
    </HairlineColumn>
  );
}

interface RevelmedByRowProps {
  /**
   * The caller has already checked that there are users, so the type leaves out null and
   * undefined.
   */
  users: NonNullable<ActivityModel['revelm_users']>;
  onPress: (user: UserModel) => void;
}

/**
 * Lists the usernames, each one a button of its own. `onPress` wants a model, so an entry goes
 * through `UserModel.checkOrCreate`, and that happens at the tap rather than for everyone at each
 * render. The guids serve as keys and must differ within the list.
 */
function RevelmedByRow({ users, onPress }: RevelmedByRowProps) {
  return (
    <HairlineRow align="centerStart" horizontal="L" spacingType="padding" vertical="S">
      <IconNext active containerStyle={styles.icon} name="revelm" right="S" size="tiny" />
      <Row align="centerStart" containerStyle={styles.revelmers} flexWrap>
        <B2 color="secondary">{serviceLocator.i18n.t('revelmedBy')}</B2>
        {users.map((user) => (
          <B2
            key={user.guid}
            font="medium"
            numberOfLines={1}
            onPress={() => onPress(UserModel.checkOrCreate(user))}
          >
            {user.username}
          </B2>
        ))}
      </Row>
    </HairlineRow>
  );
}

/**
 * Use this export and not the bare component: without the wrapper `searchResultStore` is undefined
 * unless passed by hand, and `storeUserTap` then does nothing.
 */
export default withSearchResultStore(OwnerBlock);
