/*
 * Shows a search field that slides in from above the screen and out again. The outer component
 * decides whether the field is there and holds the exit animation, while the inner one does the
 * rest as long as it is mounted. Each opening therefore mounts a new field, with its own focus
 * timer and its own hold on the back button. Closing is left to the parent: onClosePress is
 * expected to turn `visible` off.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentRef, useCallback, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, Keyframe, type ReanimatedKeyframe } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { ThemedTextInput, type ThemedTextInputProps } from '@/kit/inputs/ThemedTextInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useExiting } from '@/kit/layout/useExiting';
import { onBackPress } from '@/platform/backButton';

const ABOVE = { transform: [{ translateY: -208 }] };
const SHOWN = { transform: [{ translateY: 0 }] };
const easing = Easing.bezier(0.16, 0.4, 0.3, 1);
// In a browser each takes the easing out of the object that it is given.
const entering = new Keyframe({ from: ABOVE, to: { ...SHOWN, easing } }).duration(500);
const createExit = () => new Keyframe({ from: SHOWN, to: { ...ABOVE, easing } }).duration(500);

/** In milliseconds. The menu that leads here gives the focus back to where it was opened. */
const FOCUS_DELAY = 200;

const styles = themedStyleSheet({
  field: [
    'bgSecondaryBackground',
    {
      position: 'absolute',
      left: 65,
      right: 65,
      zIndex: 3,
      height: 36,
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 18,
      paddingLeft: 14,
      paddingRight: 8,
      elevation: 5,
      boxShadow: '0 1px 4px rgba(0, 0, 0, 0.35)',
    },
  ],
  input: ['colorPrimaryText', 'fontL', { flex: 1, alignSelf: 'stretch', paddingVertical: 0 }],
});

interface SearchTopBarProps extends SearchFieldProps {
  visible: boolean;
}

/** Drops in over the bar of a channel or a group to search in it. The other props go to the field. */
export function SearchTopBar({ visible, ...fieldProps }: SearchTopBarProps) {
  // Called before the check of `visible`, as hooks must run in every render, and kept out of the
  // field, which is gone by the time it slides away.
  const exiting = useExiting(createExit);
  return visible ? <SearchField {...fieldProps} exiting={exiting} /> : null;
}

interface SearchFieldProps extends ThemedTextInputProps {
  onClosePress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Its hooks run only while the search is open, so a hidden search holds neither a timer nor the
 * back button.
 */
function SearchField({
  onClosePress,
  exiting,
  containerStyle,
  ...inputProps
}: SearchFieldProps & { exiting: ReanimatedKeyframe }) {
  const { i18n, styles: theme } = serviceLocator;
  // The field sits 8 below the safe area: with an inset of 47 its top is at 55, unless
  // containerStyle, which is applied last, says otherwise.
  const { top } = useSafeAreaInsets();
  const input = useRef<ComponentRef<typeof ThemedTextInput>>(null);
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    // A field closed within the delay must not ask for the focus any more.
    return () => clearTimeout(timer);
  }, []);
  // Returning true marks the back press as used, so that it does not leave the screen as well. The
  // function stays the same between renders, which keeps the focus effect from subscribing anew
  // each time.
  const close = useLatestCallback(() => {
    onClosePress();
    return true;
  });
  // The search ends before its screen does.
  useFocusEffect(useCallback(() => onBackPress(close), [close]));
  // The caller's props are spread first, so the ref, the search key and the style set here win.
  return (
    <Animated.View
      entering={entering}
      exiting={exiting}
      style={[styles.field, { top: top + 8 }, containerStyle]}
    >
      <ThemedTextInput
        {...inputProps}
        ref={input}
        placeholderTextColor={theme.getColor('SecondaryText')}
        returnKeyType="search"
        style={styles.input}
      />
      <IconButton
        accessibilityLabel={i18n.t('close')}
        name="close-circle"
        onPress={onClosePress}
        size={20}
      />
    </Animated.View>
  );
}
