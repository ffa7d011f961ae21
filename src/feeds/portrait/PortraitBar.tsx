/*
 * Draws a horizontal strip of the channels that have moments, led by a button that makes a new
 * one. The items come from the portrait store, which is loaded elsewhere; the bar only filters
 * them as it renders. Each row observes its own item, so a moment that has been seen changes that
 * row and not the whole strip.
 */
import { observer } from 'mobx-react-lite';
import { FlatList } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AVATAR_SIZE } from '@/foundation/styles/tokens';
import { PressableScale } from '@/kit/buttons/PressableScale';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Placeholder } from '@/kit/status/Placeholder';
import { B3 } from '@/kit/typography/texts';
import { useStores } from '@/models/stores/useStores';
import { getCurrentOwner } from '@/posts/owner/getCurrentOwner';

import { PortraitBarBoostItem, type PortraitBarItem } from './PortraitBarItem';
import { PortraitContentBarItem } from './PortraitContentBarItem';

const SIZE = AVATAR_SIZE.medium;

const styles = themedStyleSheet({
  bar: ['borderBottomHair', 'bcolorPrimaryBorder', { minHeight: 90, flexGrow: 0 }],
  content: ['paddingHorizontal2x', 'paddingVertical2x'],
  button: [
    'bgBaseBackground',
    'centered',
    { width: SIZE, height: SIZE, borderRadius: SIZE / 2, margin: AVATAR_SIZE.border },
  ],
});

/** Who of the channels that the member follows has shown moments of late. */
export const PortraitBar = observer(function PortraitBar() {
  const { portrait } = useStores();
  const blockList = serviceLocator.resolve('blockList');
  // Filtering during render lets the observer follow both the items and the block list, so
  // blocking or unblocking somebody shows at once and the store keeps its items.
  const channels = portrait.items.filter(
    // Posts that were paid for are for the viewer alone.
    (item) => !(item instanceof PortraitBarBoostItem) && !blockList.has(item.user.guid),
  );
  // The list counts as empty after the filter: while loading, the placeholders show even if the
  // store holds only paid or blocked items. Once loading ends, an empty bar is just the button.
  return (
    <FlatList
      ListEmptyComponent={portrait.loading ? <PortraitPlaceholder /> : null}
      ListHeaderComponent={<NewMomentButton />}
      contentContainerStyle={styles.content}
      data={channels}
      horizontal
      keyExtractor={({ user }) => user.guid}
      renderItem={({ item }) => <ObservedItem item={item} />}
      // That is for the feed below.
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    />
  );
});

/**
 * FlatList calls renderItem outside the bar's own render, so the bar's observer would miss what a
 * row reads. Without this wrapper the ring would stay after the last moment was seen.
 */
const ObservedItem = observer(function ObservedItem({ item }: { item: PortraitBarItem }) {
  const user = getCurrentOwner({ ownerObj: item.user });
  return (
    <PortraitContentBarItem
      avatarUrl={user.getAvatarSource()}
      guid={user.guid}
      title={user.username}
      unseen={item.unseen}
    />
  );
});

function NewMomentButton() {
  // Used twice: as the text below and as the name that screen readers give the button, which holds
  // only an icon.
  const label = serviceLocator.i18n.t('newMoment');
  const open = useSingleTap(() => serviceLocator.navigation.push('Capture', { portrait: true }));
  return (
    <Column align="centerBoth" horizontal="XS">
      <PressableScale accessibilityLabel={label} onPress={open}>
        <Column containerStyle={styles.button}>
          <Icon name="zuro" size="huge" />
        </Column>
      </PressableScale>
      <B3 align="center" top="XS">
        {label}
      </B3>
    </Column>
  );
}

/**
 * Three circles as wide as the round button beside them, to hold the place of the avatars.
 */
const PortraitPlaceholder = () => (
  <Row>
    {[1, 2, 3].map((place) => (
      <Placeholder
        key={place}
        height={SIZE}
        horizontal="XS"
        radius="round"
        top="XXS"
        width={SIZE}
      />
    ))}
  </Row>
);
