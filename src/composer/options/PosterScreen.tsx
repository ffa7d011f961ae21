import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';

import { PosterTopBar } from './PosterTopBar';

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { paddingBottom: UNIT.XXXL } });

interface PosterScreenProps {
  title: string;
  /** Of the button that leaves the screen; "Done" without it. */
  doneText?: string;
  /** There is nothing yet to be done with. */
  hideDone?: boolean;
  /** Called before the button leaves the screen. */
  onDone?: () => void;
  children: ReactNode;
}

/** A screen on which the member chooses one option of a post. */
export function PosterScreen({ title, doneText, hideDone, onDone, children }: PosterScreenProps) {
  const { goBack } = useNavigation();
  return (
    <View style={styles.fill}>
      <PosterTopBar
        backIconName="chevron-left"
        leftText={title}
        onPressBack={goBack}
        onPressRight={() => {
          onDone?.();
          goBack();
        }}
        rightText={hideDone ? undefined : (doneText ?? serviceLocator.i18n.t('done'))}
      />
      <BottomSheetScrollView
        contentContainerStyle={styles.content}
        focusHook={useFocusEffect}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </BottomSheetScrollView>
    </View>
  );
}
