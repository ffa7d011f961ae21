/*
 * Draws profiles as a wrapping row of icons that open their links in the system, with the
 * addresses and icons worked out by `getProfileLinks`.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import { MPressable } from '@/kit/buttons/MPressable';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { SocialProfile } from '@/models/entities/records';
import { getProfileLinks } from './getProfileLinks';

const styles = themedStyleSheet({
  row: ['rowJustifyStart', { flexWrap: 'wrap' }],
  icon: ['marginHorizontal', 'paddingVertical2x'],
});

/** A channel's profiles on other networks, each as the icon of its network. */
export function SocialLinks({ socialLinks }: { socialLinks?: readonly SocialProfile[] }) {
  // Only a missing list ends here; an empty one still renders the row, with nothing in it.
  if (!socialLinks) return null;
  // An icon has no text to read out, so screen readers get the label; `||` falls back to the
  // address for an empty label too.
  return (
    <View style={styles.row}>
      {getProfileLinks(socialLinks).map(({ url, label, icon }, index) => (
        <MPressable
          key={index}
          accessibilityLabel={label || url}
          accessibilityRole="link"
          hitSlop={10}
          onPress={() => openLinkInSystem(url)}
          style={styles.icon}
        >
          <VectorIcon {...icon} color={serviceLocator.styles.getColor('Icon')} size={16} />
        </MPressable>
      ))}
    </View>
  );
}
