/*
 * Draws the bar at the top of a channel's screen, in its loading, error and not-found states as
 * well as over the feed. `withBg` comes from the parent and decides whether the background and the
 * name are shown; the bar itself only remembers whether the search is open. An open search takes
 * the name away and hides more of the buttons. The channel is read from the store and may be
 * undefined, so whatever depends on it is left out until it is there.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Keyframe, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import type { AppNavigation } from '@/frame/navigation/routes';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { Subscribe } from '@/kit/channels/Subscribe';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useExiting } from '@/kit/layout/useExiting';
import { withAlpha } from '@/kit/layout/withAlpha';
import { MText } from '@/kit/typography/MText';
import { Image } from '@/platform/Image';
import { ChannelButtons } from '../buttons/ChannelButtons';
import type { ChannelButton } from '../buttons/getChannelButtons';
import { ChannelSearchField } from './ChannelSearchField';
import type { ChannelStore } from './createChannelStore';
import { isLight } from './useBannerColor';

/**
 * One duration for the background, the title coming in and the title going out, so that they move
 * together.
 */
const FADE = { duration: 300 };
const CLEAR = { opacity: 0 };
const SHOWN = { opacity: 1 };
const appearing = { animationName: { from: CLEAR, to: SHOWN }, animationDuration: FADE.duration };
/**
 * The counterpart of `appearing`: the title leaves by the same fade, run backwards.
 */
const createExit = () => new Keyframe({ from: SHOWN, to: CLEAR }).duration(FADE.duration);

/**
 * `noBack` fills the place of the missing back button, and the empty `title` still takes up the
 * free width, so the buttons stay at the right edge in each case.
 */
const styles = themedStyleSheet({
  bar: [{ position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 }],
  row: [{ flexDirection: 'row', alignItems: 'center', height: 52, paddingLeft: 8 }],
  background: ['absoluteFill', { overflow: 'hidden' }],
  title: [{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 6 }],
  name: [{ flexShrink: 1, fontSize: 18, fontFamily: FONT_FAMILY.bold }],
  noBack: [{ width: 36 }],
  icon: [{ fontSize: 25 }],
});

/**
 * Part of both lists of hidden buttons, with and without the search, so the bar does not show
 * these three itself.
 */
const IN_HEADER: ChannelButton[] = ['edit', 'subscribe', 'supervelm'];
/** The field of the search would cover half of them. */
const NOT_WITH_SEARCH: ChannelButton[] = [...IN_HEADER, 'wire', 'postSubscription', 'chat'];

export interface ChannelTopBarProps {
  /**
   * Just the two calls that the bar makes: back, and on to the editing of the channel.
   */
  navigation: Pick<AppNavigation, 'goBack' | 'push'>;
  store: ChannelStore;
  /** Shows the name of the channel, on a background. */
  withBg?: boolean;
  /** The colour value of that background, in place of the theme's. */
  backgroundColor?: string;
  /** The colour value of what stands on it. */
  textColor?: string;
  /** The channel is a tab. */
  hideBack?: boolean;
  hideButtons?: boolean;
  /** Leaves out the search within the channel. */
  hideInput?: boolean;
  /**
   * The whole bar is the press target; a press on one of its buttons goes to that button instead.
   */
  onPress?: () => void;
}

/** Lies over the top of a channel's screen. */
export const ChannelTopBar = observer(function ChannelTopBar({
  navigation,
  store,
  withBg = false,
  backgroundColor,
  textColor,
  hideBack = false,
  hideButtons = false,
  hideInput = false,
  onPress,
}: ChannelTopBarProps) {
  const { i18n, styles: theme } = serviceLocator;
  const { top } = useSafeAreaInsets();
  const [isSearching, setSearching] = useState(false);
  // The background stays mounted and only its opacity changes, which lets it fade out as well as
  // in.
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(withBg ? 1 : 0, FADE) }), [withBg]);
  const titleExit = useExiting(createExit);
  const { channel } = store;

  // Over the filled bar the circles are a faint tint, 0.15 of the banner's colour, or of the
  // theme's background if the banner gave none. Over the bare banner they need 0.75 of the theme's
  // background to stand out.
  const iconColor =
    withBg && backgroundColor
      ? withAlpha(backgroundColor, 0.15)
      : withAlpha(theme.getColor('PrimaryBackground'), withBg ? 0.15 : 0.75);
  // Without the filled background the button is left to pick its own colour, since `textColor` is
  // chosen to suit that background.
  const iconReverseColor = withBg ? textColor : undefined;
  // Undefined while there is no channel, which renders nothing, the same as false.
  const canSubscribe = channel && !channel.isOwner() && !channel.isSubscribed();

  // The bar starts at the very top of the screen and pads its content by the safe area's inset, so
  // the background also lies behind the status bar.
  return (
    <Pressable
      accessibilityRole="none"
      accessible={false}
      onPress={onPress}
      style={[styles.bar, { paddingTop: top }]}
    >
      <Animated.View
        style={[
          styles.background,
          { backgroundColor: backgroundColor ?? theme.getColor('PrimaryBackground') },
          fade,
        ]}
      >
        {channel && backgroundColor && (
          <Image
            blurRadius={90}
            contentFit="cover"
            source={channel.getBannerSource()}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Animated.View>
      <View style={styles.row}>
        {hideBack ? (
          <View style={styles.noBack} />
        ) : (
          <SmallCircleButton
            accessibilityLabel={i18n.t('goback')}
            color={iconColor}
            iconStyle={styles.icon}
            name="chevron-left"
            onPress={() => navigation.goBack()}
            raised={!withBg}
            reverseColor={iconReverseColor}
          />
        )}
        {withBg && channel && !isSearching ? (
          <Animated.View exiting={titleExit} style={[styles.title, appearing]}>
            <MText
              accessibilityRole="header"
              numberOfLines={1}
              style={[styles.name, textColor ? { color: textColor } : undefined]}
            >
              {channel.shownName}
            </MText>
            {canSubscribe && (
              <Subscribe
                buttonProps={
                  backgroundColor && isLight(backgroundColor)
                    ? { lightContent: true }
                    : { darkContent: true }
                }
                channel={channel}
              />
            )}
          </Animated.View>
        ) : (
          <View style={styles.title} />
        )}
        {!hideButtons && (
          <ChannelButtons
            iconColor={iconColor}
            iconReverseColor={iconReverseColor}
            notShow={isSearching ? NOT_WITH_SEARCH : getHidden(withBg, channel?.isSubscribed())}
            onEditPress={() => navigation.push('ChannelEdit', { store })}
            onSearchChannelPressed={hideInput ? undefined : () => setSearching(true)}
            raisedIcons={!withBg}
            store={store}
          />
        )}
      </View>
      <ChannelSearchField onClose={() => setSearching(false)} store={store} visible={isSearching} />
    </Pressable>
  );
});

/** The header of the channel has the others. */
function getHidden(withBg: boolean, isSubscribed = false): ChannelButton[] {
  // For a subscriber over the bare banner the result is edit, subscribe and supervelm. Somebody
  // who has not subscribed, with the bar filled, also loses wire and postSubscription. A channel
  // that is not there yet counts as not subscribed.
  return [
    ...IN_HEADER,
    ...(isSubscribed ? [] : ['wire' as const]),
    ...(withBg ? ['postSubscription' as const] : []),
  ];
}
