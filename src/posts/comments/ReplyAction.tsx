import { Pressable, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { B2 } from '@/kit/typography/texts';

const styles = StyleSheet.create({
  // As high as the icons beside it, which a finger hits as well.
  button: { padding: 8, marginHorizontal: -8 },
});

export function ReplyAction({ onPressReply }: { onPressReply: () => void }) {
  const reply = useSingleTap(onPressReply);
  return (
    <Pressable accessibilityRole="button" onPress={reply} style={styles.button}>
      <B2 font="medium">{serviceLocator.i18n.t('reply')}</B2>
    </Pressable>
  );
}
