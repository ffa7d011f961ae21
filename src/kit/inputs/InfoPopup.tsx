import { Pressable, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Glyph } from '../icons/Glyph';
import { MText } from '../typography/MText';
import { type PopoverProps, usePopover } from './Popover';

const styles = StyleSheet.create({
  bubble: { justifyContent: 'center', padding: 12 },
  text: { fontSize: 14, lineHeight: 20 },
});

interface InfoPopupProps extends Partial<Pick<PopoverProps, 'width' | 'height'>> {
  info: string;
  /** In the colour of the links, not in its own. */
  isThemed?: boolean;
}

/** An icon that shows and hides an explanation. */
export function InfoPopup({ info, isThemed, width = 350, height = 100 }: InfoPopupProps) {
  const popover = usePopover();
  const { styles: theme } = serviceLocator;
  // Nobody could read white on the pale links of the dark theme.
  const color = isThemed && theme.theme === 1 ? '#000' : '#FFF';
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
        <Glyph color={theme.getColor('Icon')} name="info" size={16} />
      </Pressable>
      {popover.render({
        backgroundColor: isThemed ? theme.getColor('Link') : '#4A90E2',
        children: <MText style={[styles.text, { color }]}>{info}</MText>,
        closesOnPress: true,
        height,
        style: styles.bubble,
        width,
      })}
    </>
  );
}
