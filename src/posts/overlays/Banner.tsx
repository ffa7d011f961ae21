import { StyleSheet, View } from 'react-native';

import { MText } from '@/kit/typography/MText';

const styles = StyleSheet.create({
  box: { backgroundColor: '#ffecb3', paddingHorizontal: 16, paddingVertical: 8 },
  message: { color: '#000', fontSize: 11, textAlign: 'center' },
});

/** A line below a post that tells in which state it is. */
export function Banner({ message }: { message: string }) {
  return (
    <View style={styles.box}>
      <MText style={styles.message}>{message}</MText>
    </View>
  );
}
