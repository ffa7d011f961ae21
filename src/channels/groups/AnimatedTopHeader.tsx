/*
 * Keeps a bar with the back, chat and menu buttons above a group's page, and brings in its
 * background and the group's name as the page scrolls. Both effects follow the same scroll
 * position and write nothing back to it. The buttons do not depend on it, so they can be pressed
 * while the background is still clear.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { H3 } from '@/kit/typography/texts';
import type { GroupModel } from '@/models/entities/GroupModel';

import { GroupChatButton } from './GroupChatButton';

/** Without the status bar, in points. */
export const TOP_BAR_HEIGHT = 54;

/**
 * The row sits at the bottom of the bar, which leaves the height of the status bar free above it.
 * The bar clips its content, and that hides most of the name while it waits below.
 */
const styles = themedStyleSheet({
  bar: [
    {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 2,
      justifyContent: 'flex-end',
      overflow: 'hidden',
      pointerEvents: 'box-none',
    },
  ],
  background: ['absoluteFill', 'bgPrimaryBackground', { pointerEvents: 'none' }],
  row: [
    'alignSelfCenterMaxWidth',
    {
      flexDirection: 'row',
      alignItems: 'center',
      height: TOP_BAR_HEIGHT,
      paddingHorizontal: 4,
      pointerEvents: 'box-none',
    },
  ],
  name: [{ flex: 1, paddingHorizontal: 4, pointerEvents: 'none' }],
  nameAlone: [{ paddingLeft: 16 }],
  icon: [{ fontSize: 25 }],
});

interface AnimatedTopHeaderProps {
  group: GroupModel;
  /**
   * Leaves out the back button and gives the name more space on its left.
   */
  hideBack?: boolean;
  /** The height of the status bar, in points. */
  top: number;
  /** How far the page in view is scrolled, in points. */
  scrollY: SharedValue<number>;
  onMenuPress: () => void;
}

/** Stays at the top of a group's screen, and takes over the name when the header has gone. */
export const AnimatedTopHeader = observer(function AnimatedTopHeader({
  group,
  hideBack = false,
  top,
  scrollY,
  onMenuPress,
}: AnimatedTopHeaderProps) {
  const navigation = useNavigation();
  // Clear at 0, a quarter opaque at 50 and solid from 200 on.
  const backgroundMotion = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.value, [0, 200], [0, 1], Extrapolation.CLAMP),
  }));
  // The range and the shift are both 34 long, so the name rises one point for each point scrolled:
  // at 176 it is still 17 below its place, and at 193 it has arrived.
  const nameMotion = useAnimatedStyle(() => {
    const translateY = interpolate(scrollY.value, [159, 193], [34, 0], Extrapolation.CLAMP);
    // The tallest letters would still look out of the bar.
    return { transform: [{ translateY }], opacity: translateY < 34 ? 1 : 0 };
  });
  return (
    <View style={[styles.bar, { height: top + TOP_BAR_HEIGHT }]}>
      <Animated.View style={[styles.background, backgroundMotion]} />
      <View style={styles.row}>
        {!hideBack && (
          <SmallCircleButton
            accessibilityLabel={serviceLocator.i18n.t('goback')}
            name="chevron-left"
            iconStyle={styles.icon}
            onPress={() => navigation.goBack()}
          />
        )}
        <Animated.View style={[styles.name, hideBack && styles.nameAlone, nameMotion]}>
          <H3 numberOfLines={1}>{group.name}</H3>
        </Animated.View>
        <GroupChatButton group={group} />
        <SmallCircleButton
          accessibilityLabel="Menu"
          iconStyle={styles.icon}
          name="more-horiz"
          onPress={onMenuPress}
          type="material"
        />
      </View>
    </View>
  );
});
