/*
 * Lays out a card that starts a little below the top of the screen, with a fixed banner above
 * content that scrolls. ModalHeader takes the title and picture, FitScrollView the children.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ModalHeader, type ModalHeaderProps } from './ModalHeader';

/** The screen below stays in view above the card. */
const GAP = 50;

/**
 * The banner has square corners of its own; hiding the overflow is what cuts them to the card's
 * rounding.
 */
const styles = themedStyleSheet({
  card: [
    'bgPrimaryBackground',
    'flexContainer',
    { overflow: 'hidden', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  ],
  content: ['paddingBottom10x'],
});

interface ModalScreenProps extends ModalHeaderProps {
  testID?: string;
  children: ReactNode;
}

/** A card over the app, below a banner of its own. */
export function ModalScreen({ title, source, testID, children }: ModalScreenProps) {
  // The gap is added to the safe area: an inset of 47 puts the card's edge at 97.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.card, { marginTop: top + GAP }]} testID={testID}>
      <ModalHeader source={source} title={title} />
      <FitScrollView contentContainerStyle={styles.content}>{children}</FitScrollView>
    </View>
  );
}
