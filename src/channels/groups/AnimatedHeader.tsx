/*
 * Draws the upper part of a group's screen: a banner, and over its lower edge a card with avatar,
 * subscribe button, name and description. One shared value, the way the header has moved, drives
 * three animations: the banner lags behind, the avatar shrinks and the name makes room for a back
 * button. With the data saver on, the banner is loaded only after a press.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { VELMS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { SubscribeButton } from '@/kit/groups/SubscribeButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H2 } from '@/kit/typography/texts';
import type { GroupModel } from '@/models/entities/GroupModel';
import { path } from '@/network/rest/path';
import { Image } from '@/platform/Image';
import { BannerDownload } from '../BannerDownload';

/** Of the banner, this much shows above the card, in points. */
const BANNER = 150;
/**
 * The banner reaches this far below the card's upper edge, which is more than the card's corner
 * radius of 20, so it fills what the round corners leave open.
 */
const BEHIND_CARD = 28;
const AVATAR = 89;

// The page below scrolls under a finger on whatever can not be pressed.
const passive = { pointerEvents: 'none' } as const;

/**
 * With box-none a view takes no touches itself but its children may, while passive shuts out the
 * children as well. The subscribe button therefore has to stand outside the passive views.
 */
const styles = themedStyleSheet({
  header: ['bgPrimaryBackground', { pointerEvents: 'box-none' }],
  banner: [
    'bgTertiaryBackground',
    { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
    passive,
  ],
  fill: ['absoluteFill'],
  card: [
    'alignSelfCenterMaxWidth',
    'bgPrimaryBackground',
    {
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      paddingHorizontal: 8,
      paddingBottom: 12,
      pointerEvents: 'box-none',
    },
  ],
  avatar: [
    'bgTertiaryBackground',
    'bcolorPrimaryBackground',
    {
      width: AVATAR,
      height: AVATAR,
      marginTop: -41.5,
      borderWidth: 3,
      borderRadius: AVATAR / 2,
      overflow: 'hidden',
    },
    passive,
  ],
  // In large letters the buttons have no room beside the avatar.
  top: [
    {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'flex-start',
      pointerEvents: 'box-none',
    },
  ],
  button: [{ flexShrink: 1, marginLeft: 'auto', marginTop: 16, marginRight: 8, marginBottom: -4 }],
  texts: [{ paddingHorizontal: 8 }, passive],
});

interface AnimatedHeaderProps {
  group: GroupModel;
  /** The height of the status bar, in points. */
  top: number;
  /** No back button will need room beside the name. */
  hideBack?: boolean;
  /** 0 at rest, then minus the way that the header has moved up. */
  animationHeaderPosition: SharedValue<number>;
}

/** What a group is. It moves up with the page below. */
export const AnimatedHeader = observer(function AnimatedHeader({
  group,
  top,
  hideBack = false,
  animationHeaderPosition,
}: AnimatedHeaderProps) {
  const { guid, icontime = '', briefdescription } = group;
  const { dataSaverEnabled } = serviceLocator.resolve('settings');
  // The setting only gives the first value; after that a press on the download button turns the
  // banner on. That button is rendered next to the banner and not in it, since the banner is
  // passive.
  const [hasBanner, setHasBanner] = useState(!dataSaverEnabled);
  // Takes back half of the header's way: at -100 the banner is moved down by 50 within a header
  // that is 100 higher, so it rises at half the speed. The card comes later in the tree and covers
  // what hangs over it.
  const bannerMotion = useAnimatedStyle(() => ({
    transform: [{ translateY: -animationHeaderPosition.value / 2 }],
  }));
  // Full size for the first 20 points, then down to three quarters at 80; at 50 the scale is
  // 0.875. Clamping holds the end values outside that range.
  const avatarMotion = useAnimatedStyle(() => {
    const scale = interpolate(
      -animationHeaderPosition.value,
      [20, 80],
      [1, 0.75],
      Extrapolation.CLAMP,
    );
    return { transform: [{ scale }] };
  });
  // Between 115 and 150 points the name slides to the right, clear of the back button: at 132.5 it
  // has moved 19 of the 38. With hideBack the room is 0 and it stays where it is.
  const nameMotion = useAnimatedStyle(() => {
    const room = hideBack ? 0 : 38;
    const translateX = interpolate(
      -animationHeaderPosition.value,
      [115, 150],
      [0, room],
      Extrapolation.CLAMP,
    );
    return { transform: [{ translateX }] };
  }, [hideBack]);

  return (
    <View style={[styles.header, { paddingTop: top + BANNER }]}>
      <Animated.View style={[styles.banner, { height: top + BANNER + BEHIND_CARD }, bannerMotion]}>
        {hasBanner && (
          <Image
            contentFit="cover"
            source={{ uri: VELMS_CDN_URI + path`fs/v1/banners/${guid}/fat/${icontime}` }}
            style={styles.fill}
          />
        )}
      </Animated.View>
      {!hasBanner && (
        <BannerDownload onPress={() => setHasBanner(true)} style={{ height: top + BANNER }} />
      )}
      <View style={styles.card}>
        <View style={styles.top}>
          <Animated.View style={[styles.avatar, avatarMotion]}>
            <Image
              contentFit="cover"
              source={group.getAvatar('large').source}
              style={styles.fill}
            />
          </Animated.View>
          <View style={styles.button}>
            <SubscribeButton group={group} />
          </View>
        </View>
        <View style={styles.texts}>
          <Animated.View style={nameMotion}>
            <H2 accessibilityRole="header" top="S">
              {group.name}
            </H2>
          </Animated.View>
          {briefdescription !== '' && <B1 color="secondary">{decodeText(briefdescription)}</B1>}
        </View>
      </View>
    </View>
  );
});
