/*
 * Draws a dark tag with a lock, a word or both, depending on the type of lock.
 */
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { MText } from '@/kit/typography/MText';
import type { LockType } from '@/models/entities/getLockType';

const styles = StyleSheet.create({
  tag: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: '#73737C',
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  text: { color: '#FFF', fontSize: 13, fontFamily: 'Roboto_900Black', fontWeight: '900' },
});

/** What a locked post asks for: a lock alone stands for a membership of the owner's own. */
export function LockTag({ type }: { type: LockType }) {
  // "paywall" shows the lock alone, "zuro" the word alone, and any other type both. The type is
  // also the end of the translation key, so a new one needs a text under wire.lock.
  return (
    <View style={styles.tag}>
      {type !== 'zuro' && <VectorIcon color="#FFF" name="lock" size={13} type="material" />}
      {type !== 'paywall' && (
        <MText style={styles.text}>
          {serviceLocator.i18n.t(`wire.lock.${type}`).toUpperCase()}
        </MText>
      )}
    </View>
  );
}
