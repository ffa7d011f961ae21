import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import Animated, { Easing, Keyframe, type ReanimatedKeyframe } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { ThemedTextInput } from '@/kit/inputs/ThemedTextInput';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ChannelStore } from './createChannelStore';

const ABOVE = { transform: [{ translateY: -208 }] };
const SHOWN = { transform: [{ translateY: 0 }], easing: Easing.bezier(0.16, 0.4, 0.3, 1) };
const entering = new Keyframe({ from: ABOVE, to: SHOWN }).duration(500);
export const createSearchExit = () =>
  new Keyframe({
    from: { transform: [{ translateY: 0 }] },
    to: { ...ABOVE, easing: SHOWN.easing },
  }).duration(500);

/** In milliseconds. The menu that leads here gives the focus back to where it was opened. */
const FOCUS_DELAY = 200;

const styles = themedStyleSheet({
  field: [
    'bgSecondaryBackground',
    {
      position: 'absolute',
      left: 65,
      right: 65,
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

export interface ChannelSearchFieldProps {
  exiting: ReanimatedKeyframe;
  store: ChannelStore;
  onClose: () => void;
}

/** Looks for posts of the channel. */
export const ChannelSearchField = observer(function ChannelSearchField({
  exiting,
  store,
  onClose,
}: ChannelSearchFieldProps) {
  const { i18n, styles: theme } = serviceLocator;
  const { top } = useSafeAreaInsets();
  const input = useRef<ComponentRef<typeof ThemedTextInput>>(null);
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  const close = () => {
    onClose();
    store.clearSearch();
  };
  const search = () => {
    // What is found are posts.
    store.setTab('feed');
    store.filterChannelFeed();
  };
  return (
    <Animated.View entering={entering} exiting={exiting} style={[styles.field, { top: top + 8 }]}>
      <ThemedTextInput
        ref={input}
        onChangeText={(text) => store.setChannelSearch(text)}
        onSubmitEditing={search}
        placeholder="Search Channel"
        placeholderTextColor={theme.getColor('SecondaryText')}
        returnKeyType="search"
        style={styles.input}
        testID="ChannelSearch"
        value={store.channelSearch}
      />
      <IconButton
        accessibilityLabel={i18n.t('close')}
        name="close-circle"
        onPress={close}
        size={20}
      />
    </Animated.View>
  );
});
