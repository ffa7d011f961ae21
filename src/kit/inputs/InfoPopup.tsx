import { Pressable, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Glyph } from '../icons/Glyph';
import { MText } from '../typography/MText';
import { usePopover } from './Popover';

const styles = StyleSheet.create({
  bubble: { justifyContent: 'center', padding: 12 },
  text: { color: '#FFF', fontSize: 14, lineHeight: 20 },
});

/** An icon that shows and hides an explanation. */
export function InfoPopup({ info }: { info: string }) {
  const popover = usePopover();
  return (
    <>
      <Pressable
        ref={popover.anchor}
        accessibilityLabel={info}
        accessibilityRole="button"
        aria-expanded={popover.isOpen}
        hitSlop={14}
        onPress={popover.open}
      >
        <Glyph color={serviceLocator.styles.getColor('Icon')} name="info" size={16} />
      </Pressable>
      {popover.render({
        backgroundColor: '#4A90E2',
        children: <MText style={styles.text}>{info}</MText>,
        closesOnPress: true,
        height: 100,
        style: styles.bubble,
        width: 350,
      })}
    </>
  );
}
