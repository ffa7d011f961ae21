/*
 * Draws the top of a channel page from the channel in the store: avatar and buttons, name,
 * description, city, counts and links, then mutual subscribers and the tabs. The `hide` options
 * let a caller leave parts out, and presses on the counts are passed to the caller's handlers. The
 * header changes nothing in the channel itself; editing opens another screen, which receives the
 * same store.
 */
import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { MutualSubscribers } from '@/kit/channels/MutualSubscribers';
import { abbrev } from '@/kit/controls/abbrev';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2, H2 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';
import { ChannelBadges } from '@/posts/owner/ChannelBadges';
import { ChannelButtons } from '../buttons/ChannelButtons';
import type { ChannelButton } from '../buttons/getChannelButtons';
import { ChannelLinks } from '../social-links/ChannelLinks';
import { ChannelDescription } from './ChannelDescription';
import type { ChannelStore } from './createChannelStore';
import { ChannelTabs } from './tabs/ChannelTabs';

/**
 * React Native counts the border as part of the width, so the ring takes its room from the
 * picture: an avatar 81 points wide leaves 75 for it.
 */
const RING = 3;
/**
 * In points. Reached at a window width of about 820; a wider window does not enlarge the avatar
 * further.
 */
const LARGEST_AVATAR = 170;
/** Of the avatar, this part lies on the banner. */
const ABOVE_PANEL = 1 / 1.8;

/**
 * The 155 points above the panel leave the banner in view. `AnimatedBanner` has the same number as
 * `COVERED` and hides the banner once the list has scrolled that far, so the two have to change
 * together: with a larger padding here, the banner would vanish while part of it was still
 * uncovered.
 */
const styles = themedStyleSheet({
  page: ['alignSelfCenterMaxWidth', { paddingTop: 155 }],
  panel: [
    'bgPrimaryBackground',
    'paddingHorizontal4x',
    'paddingBottom3x',
    { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  ],
  noAvatar: ['paddingTop5x'],
  avatar: [
    'bgTertiaryBackground',
    'bcolorPrimaryBackground',
    { marginLeft: 4, marginBottom: 20, borderWidth: RING },
  ],
  // In large letters the buttons have no room beside the avatar, nor beside each other.
  top: [{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' }],
  buttons: [
    {
      flexShrink: 1,
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      rowGap: 8,
      marginTop: 12,
      marginBottom: 4,
      marginLeft: 'auto',
      marginRight: -5,
    },
  ],
  shrink: [{ flexShrink: 1 }],
  counts: [{ flexWrap: 'wrap', columnGap: 16 }],
});

/**
 * Handed to `ChannelButtons` as the buttons to leave out of this header.
 */
const NOT_SHOWN: ChannelButton[] = ['chat', 'wire', 'more', 'postSubscription'];

export interface ChannelHeaderProps extends Pick<
  RouteScreenProps<'Channel'>,
  'navigation' | 'route'
> {
  store: ChannelStore;
  /**
   * This handler and the two below are optional. The counts are drawn without them too, and a
   * missing number of subscribers is shown as 0.
   */
  onOpenSubscribers?: () => void;
  onOpenSubscriptions?: () => void;
  onOpenSubscribersYouKnow?: () => void;
  /**
   * Takes away the avatar, and gives the panel more padding at the top in place of the space the
   * avatar took up.
   */
  hideImages?: boolean;
  /**
   * Also removes this header's way to `ChannelEdit`, which is opened from one of the buttons.
   */
  hideButtons?: boolean;
  hideDescription?: boolean;
  /** Also leaves out what the tabs hold. */
  hideTabs?: boolean;
}

/** Who a channel is. The posts stand below it, or what its other tabs hold. */
export const ChannelHeader = withErrorBoundary(
  observer(function ChannelHeader({
    store,
    navigation,
    route,
    onOpenSubscribers,
    onOpenSubscriptions,
    onOpenSubscribersYouKnow,
    hideImages,
    hideButtons,
    hideDescription,
    hideTabs,
  }: ChannelHeaderProps) {
    const { i18n } = serviceLocator;
    const { channel } = store;
    // The store may have no channel yet. Everything below reads from it, so nothing is drawn until
    // there is one.
    if (!channel) return null;
    // On the viewer's own channel both the subscriber mark beside the username and the mutual
    // subscribers are left out, as they describe a relation to somebody else.
    const isOwn = channel.isOwner();
    return (
      <View style={styles.page}>
        <View style={[styles.panel, hideImages && styles.noAvatar]}>
          <View style={styles.top}>
            {!hideImages && <HeaderAvatar source={channel.getAvatarSource('large')} />}
            {!hideButtons && (
              <ChannelButtons
                containerStyle={styles.buttons}
                notShow={NOT_SHOWN}
                onEditPress={() => navigation.push('ChannelEdit', { store })}
                store={store}
              />
            )}
          </View>
          <Row align="centerStart">
            <H2
              accessibilityRole="header"
              containerStyle={styles.shrink}
              numberOfLines={1}
              right="XS"
            >
              {channel.name}
            </H2>
            <ChannelBadges channel={channel} />
          </Row>
          <B1 color="secondary" numberOfLines={1}>
            {`@${channel.username}`}
            {!isOwn && channel.subscriber && ` · ${i18n.t('channel.subscriber')}`}
          </B1>
          {!hideDescription && <ChannelDescription channel={channel} navigation={navigation} />}
          {channel.city ? (
            <Row align="centerStart" top="S">
              <VectorIcon
                color={serviceLocator.styles.getColor('SecondaryText')}
                name="location-on"
                size={15}
                type="material"
              />
              <B2 color="secondary" containerStyle={styles.shrink} left="XS" numberOfLines={1}>
                {channel.city}
              </B2>
            </Row>
          ) : null}
          <Row align="centerStart" containerStyle={styles.counts} top="S">
            <B2 color="secondary" onPress={onOpenSubscribers}>
              {`${abbrev(channel.subscribers_count ?? 0, 1)} ${i18n.t('subscribers')}`}
            </B2>
            <B2 color="secondary" onPress={onOpenSubscriptions}>
              {`${abbrev(channel.subscriptions_count, 1)} ${i18n.t('subscriptions')}`}
            </B2>
          </Row>
          <ChannelLinks channel={channel} />
        </View>
        {!isOwn && (
          <MutualSubscribers channel={channel} onPress={onOpenSubscribersYouKnow} top="M" />
        )}
        {!hideTabs && <ChannelTabs navigation={navigation} route={route} store={store} />}
      </View>
    );
  }),
);

/**
 * A component of its own, so the window's width is followed only where an avatar is drawn, and a
 * turned device resizes it.
 */
function HeaderAvatar({ source }: { source: ImageSource }) {
  const { width } = useWindowDimensions();
  // A window 390 points wide gives 0.6 × 390 / 2.9 = 80.7, rounded to 81. The top margin is then
  // -81 / 1.8 = -45, so 45 points lie on the banner and 36 on the panel. At 1024 the sum gives
  // 212, which is cut to 170.
  const diameter = Math.min(LARGEST_AVATAR, Math.round((0.6 * width) / 2.9));
  return (
    <Image
      contentFit="cover"
      source={source}
      style={[
        styles.avatar,
        {
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          marginTop: -diameter * ABOVE_PANEL,
        },
      ]}
    />
  );
}
