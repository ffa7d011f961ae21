import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Makes VoiceOver skip everything behind it. */
export const ModalLayer = ({ children }: PropsWithChildren) => (
  <View accessibilityViewIsModal pointerEvents="box-none" style={StyleSheet.absoluteFill}>
    {children}
  </View>
);
