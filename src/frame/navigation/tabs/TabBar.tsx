/*
 * Draws the row of tabs and a line that slides to the open one, both from the state that the
 * navigator hands down. The buttons share the row through `flex: 1` while the line is positioned
 * by calculation, so the two agree only as long as both start from the same side padding. A press
 * is sent out as an event first and navigates afterwards; the new index then returns through
 * `state` and moves the line.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { PressableScale } from '@/kit/buttons/PressableScale';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Part } from '../parts';

const HEIGHT = IS_IOS ? 80 : 60;
/** What the tabs keep where a phone has buttons of its own below them. */
const TAB_HEIGHT = 46;
const SIDE = 20;
const SPRING = { mass: 0.2 };

const styles = themedStyleSheet({
  bar: [
    'bgPrimaryBackgroundHighlight',
    'bcolorPrimaryBorder',
    {
      flexDirection: 'row',
      paddingHorizontal: SIDE,
      borderTopWidth: 1,
      boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.2), 0 0 7px rgba(0, 0, 0, 0.16)',
    },
  ],
  indicator: ['bgLink', { position: 'absolute', top: 0, left: SIDE, height: 4 }],
});

const { button, content } = StyleSheet.create({
  button: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** The tabs at the foot of the screen, with a line over the one that is open. */
export function TabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  const { width } = useWindowDimensions();
  const tabWidth = (width - 2 * SIDE) / state.routes.length;
  const offset = tabWidth * state.index;
  // An inset of 34 leaves 24 of padding, and 46 + 24 = 70 still fits into the 80 of iOS. An inset
  // of 48 elsewhere leaves 38, and 46 + 38 = 84 exceeds 60, so the bar grows instead of squeezing
  // the tabs.
  const paddingBottom = insets.bottom ? insets.bottom - 10 : 10;
  const height = Math.max(HEIGHT, TAB_HEIGHT + paddingBottom);
  const indicatorStyle = useAnimatedStyle(
    () => ({ transform: [{ translateX: withSpring(offset, SPRING) }] }),
    [offset],
  );

  return (
    <View role="tablist" style={[styles.bar, { height, paddingBottom }]}>
      {state.routes.map(({ key, name, params }, index) => {
        const { options } = descriptors[key]!;
        const isFocused = index === state.index;
        const open = () => {
          // Goes out for the open tab as well, so that listeners can react to a second tap on it.
          // It must come before the check below, which reads whether a listener has prevented the
          // move.
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!isFocused && !event.defaultPrevented) navigation.navigate(name, params);
        };
        return (
          <PressableScale
            key={key}
            accessibilityLabel={options.tabBarAccessibilityLabel}
            accessibilityRole="tab"
            aria-selected={isFocused}
            innerStyle={content}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: key })}
            onPress={open}
            style={button}
            testID={options.tabBarButtonTestID}
          >
            {options.tabBarIcon?.({ focused: isFocused, color: '', size: 0 })}
            {name === 'ChatListStack' && <Part name="ChatBadge" />}
          </PressableScale>
        );
      })}
      <Animated.View style={[styles.indicator, { width: tabWidth }, indicatorStyle]} />
      {/* The button at the end of the first steps was in this place. */}
      {serviceLocator.resolve('auth').onboardCompleted && <DoubleTapShield />}
    </View>
  );
}
