/*
 * Puts a header with a close icon above the content of a safe, full-width `Screen`. `loading` and
 * `scroll` go to the screen, the remaining header props to `ScreenHeader`, whose button appears
 * only when `back` is set.
 */
import { StatusBar, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { Screen, type ScreenProps } from './Screen';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';

/**
 * How far up the hidden header moves, in points.
 */
const HIDDEN_OFFSET = -100;

const styles = themedStyleSheet({ content: ['flexContainer'] });

export interface ModalFullScreenProps
  extends
    Pick<ScreenProps, 'children' | 'loading' | 'scroll'>,
    Pick<ScreenHeaderProps, 'title' | 'extra' | 'back' | 'leftComponent' | 'onBack'> {
  /** Without the line below the header. */
  borderless?: boolean;
  /** Slides the header out of sight. */
  headerHidden?: boolean;
}

/** A page that opens over the app and is closed rather than left. */
export function ModalFullScreen({
  children,
  loading,
  scroll,
  borderless = false,
  headerHidden = false,
  ...headerProps
}: ModalFullScreenProps) {
  // Springs from wherever the header is now, so a change halfway does not jump. A transform leaves
  // the layout alone: the content does not move up into the freed space.
  const headerStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: withSpring(headerHidden ? HIDDEN_OFFSET : 0, { mass: 0.3 }) }],
  }));
  return (
    <Screen hasMaxWidth={false} loading={loading} safe scroll={scroll}>
      <StatusBar backgroundColor={serviceLocator.styles.getColor('PrimaryBackground')} />
      <Animated.View style={headerStyle}>
        <ScreenHeader backIcon="close" border={!borderless} centerTitle {...headerProps} />
      </Animated.View>
      <View style={styles.content}>{children}</View>
    </Screen>
  );
}
