/*
 * Draws a bordered box with a label and an arrow. It holds no state: the parent passes the label
 * and opens the list in onPress. Its role is button, which together with the label is how the
 * tests find it.
 */
import { TouchableOpacity } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

/**
 * A long label shrinks or wraps, so the arrow keeps its place in the box.
 */
const styles = themedStyleSheet({
  touchable: [{ padding: 5 }],
  box: ['borderHair', 'bcolorPrimaryBorder', { borderRadius: 3, paddingHorizontal: 10 }],
  label: [{ flexShrink: 1 }],
});

interface SelectProps {
  label: string;
  onPress: () => void;
}

/** The box that shows what is chosen, and opens the list to choose from. */
export const Select = ({ label, onPress }: SelectProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    onPress={onPress}
    style={styles.touchable}
  >
    <Row align="centerBetween" containerStyle={styles.box}>
      <B1 containerStyle={styles.label} vertical="S">
        {label}
      </B1>
      <Icon name="arrow-drop-down" size={15} />
    </Row>
  </TouchableOpacity>
);
