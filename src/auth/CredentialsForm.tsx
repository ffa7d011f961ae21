import type { PropsWithChildren, Ref } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { DismissKeyboard } from '@/kit/controls/DismissKeyboard';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { FitScrollView } from '@/kit/screens/FitScrollView';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  content: { flexGrow: 1, paddingBottom: 16 },
});

/** The fields of an account with their button: all within reach while the keyboard is up. */
export function CredentialsForm({ children, ref }: PropsWithChildren<{ ref?: Ref<ScrollView> }>) {
  return (
    <KeyboardSpacingView enabled safe style={styles.fill}>
      <FitScrollView ref={ref} contentContainerStyle={styles.content}>
        <DismissKeyboard style={styles.grow}>
          {/* Password managers of browsers look for it. */}
          <View role="form">{children}</View>
        </DismissKeyboard>
      </FitScrollView>
    </KeyboardSpacingView>
  );
}
