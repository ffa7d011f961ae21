/*
 * Makes the circled icon and the text below it one pressable, so a touch on the text counts too
 * and both shrink together. `color` is a name from the colour tables, whereas `backgroundColor` is
 * a ready value that goes after the circle's own styles.
 */
import type { ColorName } from '@/foundation/styles/colorTables';

import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/ICON_MAP';
import { Column } from '../layout/Column';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { B1 } from '../typography/texts';
import { PressableScale } from './PressableScale';

/**
 * The radius is more than half of 55, so the box comes out fully round. With a margin of 10 on
 * either side it takes up 75 points across.
 */
const styles = themedStyleSheet({
  column: ['alignCenter'],
  circle: [
    'bcolorPrimaryBorder',
    {
      width: 55,
      height: 55,
      marginHorizontal: 10,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 50,
      borderWidth: 1,
    },
  ],
});

export interface IconButtonCircleProps {
  name: IconName;
  title: string;
  color?: ColorName;
  onPress?: () => void;
  /** A colour value. */
  backgroundColor?: string;
}

/** A round icon over its caption, for rows of ways to share or invite. */
export function IconButtonCircle({
  name,
  title,
  color = 'PrimaryText',
  onPress,
  backgroundColor,
}: IconButtonCircleProps) {
  return (
    <PressableScale onPress={onPress}>
      <Column containerStyle={styles.column}>
        <Spacer containerStyle={[styles.circle, backgroundColor ? { backgroundColor } : undefined]}>
          <Icon color={color} name={name} size="medium" />
        </Spacer>
        <B1>{title}</B1>
      </Column>
    </PressableScale>
  );
}
