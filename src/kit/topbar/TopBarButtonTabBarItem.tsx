/*
 * Draws one tab of a row, either as a pill or as a title or icon with a line that rises and
 * changes colour when the tab opens. It keeps no selection of its own: it compares its id with the
 * current one and reports a press through onChange, so the tab looks open once the parent passes
 * the new id back. Both forms put onLayout on their outermost view, so the place it reports is
 * that of the whole tab within the row.
 */
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View, type ViewProps } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { FONT_FAMILY, ICON_TABS_HEIGHT, UNIT } from '@/foundation/styles/tokens';

import { LegacyButton } from '../buttons/LegacyButton';
import { PressableScale } from '../buttons/PressableScale';
import type { IconName } from '../icons/ICON_MAP';
import { Icon } from '../icons/Icon';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { useIsDarkTheme } from '../layout/useIsDarkTheme';
import { MText } from '../typography/MText';
import { B4 } from '../typography/texts';

/** Where the line of the open tab lies: just inside the tab's lower edge. */
const RAISED = StyleSheet.hairlineWidth - 3;
const MOVE = { duration: 175, easing: Easing.in(Easing.quad) };

const pillText = { fontSize: 15, fontWeight: '500', fontFamily: FONT_FAMILY.medium } as const;
const touchableText = { fontSize: 16, fontFamily: FONT_FAMILY.bold } as const;
/**
 * At rest the line hangs mostly below the tab: with a hairline of 0.5, RAISED is -2.5, so 0.5 of
 * its 3 points overlap the tab. Shifting it by RAISED again lifts it 2.5 points, flush with the
 * lower edge.
 */
const line = {
  position: 'absolute',
  bottom: RAISED,
  left: 0,
  width: '100%',
  height: 3,
  zIndex: 100,
} as const;

const styles = themedStyleSheet({
  container: [{ flexGrow: 1, flexDirection: 'row', alignItems: 'center' }],
  pill: [
    'bgTransparent',
    { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 24, marginVertical: 4 },
  ],
  pillCurrent: ['bgLink'],
  pillText: [pillText, 'colorSecondaryText'],
  pillTextLight: [pillText, 'colorWhite'],
  pillTextDark: [pillText, 'colorBlack'],
  text: [touchableText, 'colorSecondaryText'],
  textCurrent: [touchableText, 'colorPrimaryText'],
  touchable: [
    {
      flex: 1,
      minHeight: ICON_TABS_HEIGHT,
      justifyContent: 'center',
      paddingBottom: 3,
      paddingHorizontal: UNIT.M,
    },
  ],
  icon: [{ alignItems: 'center' }],
  line: [line, 'bgPrimaryBorder'],
  lineCurrent: [line, 'bgIconActive'],
});

/**
 * With neither title nor icon, the Touchable form draws just the line and nothing to press. Pills
 * use the title alone and ignore the icon and its label.
 */
export interface ButtonTab<Id extends string = string> {
  id: Id;
  title?: string;
  /** Drawn when there is no title. */
  icon?: { name: IconName; subtitle?: string };
  /** What a screen reader calls an icon without a subtitle. */
  accessibilityLabel?: string;
  testID?: string;
}

export interface TopBarButtonTabBarItemProps<Id extends string> extends Pick<
  ViewProps,
  'onLayout'
> {
  tab: ButtonTab<Id>;
  /** "Button" for pills (the default), "Touchable" for texts and icons. */
  buttonCmp?: 'Button' | 'Touchable';
  /** The id of the tab that is open. */
  current: Id;
  /** Is also called for the tab that is open. */
  onChange: (id: Id) => void;
}

export function TopBarButtonTabBarItem<Id extends string>({
  tab,
  buttonCmp = 'Button',
  current,
  onChange,
  onLayout,
}: TopBarButtonTabBarItemProps<Id>) {
  const { id, title, icon, accessibilityLabel, testID } = tab;
  const isCurrent = id === current;
  const isDark = useIsDarkTheme();
  // Shared by the three pressables below, so role, selected state and test id are the same
  // whichever is drawn.
  const pressableProps = {
    accessibilityRole: 'tab',
    'aria-selected': isCurrent,
    onPress: () => onChange(id),
    testID,
  } as const;

  if (buttonCmp === 'Button') {
    const currentText = isDark ? styles.pillTextDark : styles.pillTextLight;
    return (
      <View onLayout={onLayout} style={styles.container}>
        <LegacyButton
          {...pressableProps}
          borderless
          containerStyle={[styles.pill, isCurrent && styles.pillCurrent]}
          text={title}
          textStyle={isCurrent ? currentText : styles.pillText}
        />
      </View>
    );
  }
  // A title wins over an icon; an empty title counts as none.
  return (
    <View onLayout={onLayout} style={styles.container}>
      {title ? (
        <TouchableOpacity {...pressableProps} style={styles.touchable}>
          <MText style={isCurrent ? styles.textCurrent : styles.text}>{title}</MText>
        </TouchableOpacity>
      ) : icon ? (
        <PressableScale
          {...pressableProps}
          accessibilityLabel={accessibilityLabel}
          innerStyle={styles.icon}
          style={styles.touchable}
        >
          <Icon active={isCurrent} name={icon.name} />
          {icon.subtitle ? (
            <B4
              align="center"
              color={isCurrent ? 'link' : 'secondary'}
              font="medium"
              numberOfLines={1}
              top="XXXS"
            >
              {icon.subtitle}
            </B4>
          ) : null}
        </PressableScale>
      ) : null}
      <Underline isCurrent={isCurrent} />
    </View>
  );
}

/**
 * A component of its own, so that its hooks run for the Touchable form alone: placed after the
 * early return for pills, they would break React's fixed order of hooks if buttonCmp changed.
 */
function Underline({ isCurrent }: { isCurrent: boolean }) {
  // Begins at rest even for a tab that is mounted open, whose line then slides up after the first
  // render.
  const offset = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
  useEffect(() => {
    // Starts from wherever the line is now, so a tab that closes midway turns back without a jump.
    offset.value = withTiming(isCurrent ? RAISED : 0, MOVE);
  }, [isCurrent, offset]);
  return <Animated.View style={[isCurrent ? styles.lineCurrent : styles.line, style]} />;
}
