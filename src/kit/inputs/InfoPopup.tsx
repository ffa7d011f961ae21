/*
 * Draws something to press, an info icon or the caller's children, and the popover that it opens.
 * `usePopover` holds the open state: its anchor goes on the pressable, `isOpen` is told to screen
 * readers, and `render` draws the bubble beside the pressable in the tree.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Glyph } from '../icons/Glyph';
import { MText } from '../typography/MText';
import { type PopoverProps, usePopover } from './Popover';

const styles = StyleSheet.create({
  bubble: { justifyContent: 'center', padding: 12 },
  text: { fontSize: 14, lineHeight: 20 },
});

/**
 * Without children `info` has to be a string, because it is also the label that a screen reader
 * speaks. With children it can be any node, and the label is left to them.
 */
type InfoPopupProps = Partial<Pick<PopoverProps, 'width' | 'height'>> & {
  /** In the colour of the links, not in its own. */
  isThemed?: boolean;
  /** Of what is pressed. */
  style?: StyleProp<ViewStyle>;
} & (
    | { info: string; children?: undefined }
    /** The children are pressed in the place of the icon. */
    | { info: ReactNode; children: ReactNode }
  );

/** An icon that shows and hides an explanation. */
export function InfoPopup({
  info,
  isThemed,
  width = 350,
  height = 100,
  style,
  children,
}: InfoPopupProps) {
  const popover = usePopover();
  const { styles: theme } = serviceLocator;
  // The slop of 14 on each side makes the 16 point icon 16 + 2 * 14 = 44 points wide to the
  // finger. Children get no slop.
  return (
    <>
      <Pressable
        ref={popover.anchor}
        accessibilityLabel={children ? undefined : String(info)}
        accessibilityRole="button"
        aria-expanded={popover.isOpen}
        hitSlop={children ? undefined : 14}
        onPress={popover.open}
        style={style}
      >
        {children ?? <Glyph color={theme.getColor('Icon')} name="info" size={16} />}
      </Pressable>
      {popover.render({
        backgroundColor: isThemed ? theme.getColor('Link') : '#4A90E2',
        children: (
          <MText style={[styles.text, { color: isThemed ? theme.getColor('ButtonText') : '#FFF' }]}>
            {info}
          </MText>
        ),
        closesOnPress: true,
        height,
        style: styles.bubble,
        width,
      })}
    </>
  );
}
