/*
 * Draws one entry of a bar: an avatar that can be pressed, with the start of its title beneath, a
 * ring while something is unseen and, if asked for, a badge. A press goes through `useSingleTap`
 * to the caller's `onPress`, or else opens the viewer at the channel with this guid.
 */
import type { ImageSource } from 'expo-image';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { excerpt } from '@/foundation/text/excerpt';
import { Avatar } from '@/kit/avatar/Avatar';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { B3 } from '@/kit/typography/texts';

/**
 * Cuts the visible text alone; the avatar's accessibility label keeps the whole title.
 */
const TITLE_LENGTH = 10;

/**
 * Taken out of the layout, so that the badge lies over the lower right corner and moves nothing.
 */
const styles = StyleSheet.create({ badge: { position: 'absolute', right: 0, bottom: 0 } });

interface PortraitContentBarItemProps {
  avatarUrl: ImageSource;
  title: string;
  /** Puts a ring around the avatar. */
  unseen: boolean;
  /** Of the channel whose moments a press opens. */
  guid: string;
  /** Runs instead. */
  onPress?: () => void;
  withZuro?: boolean;
}

export function PortraitContentBarItem({
  avatarUrl,
  title,
  unseen,
  guid,
  onPress = () => serviceLocator.navigation.push('PortraitViewerScreen', { guid }),
  withZuro = false,
}: PortraitContentBarItemProps) {
  // The guid is read by the default handler alone, so a caller with its own `onPress` decides
  // itself where a press leads.
  const open = useSingleTap(onPress);
  return (
    <Column align="centerBoth" horizontal="XS">
      <Avatar
        accessibilityLabel={title}
        border={unseen ? 'active' : 'transparent'}
        onPress={open}
        size="medium"
        source={avatarUrl}
      >
        {withZuro && <Icon color="Link" name="zuro-circle" size="small" style={styles.badge} />}
      </Avatar>
      <B3 align="center" top="XS">
        {excerpt(title, TITLE_LENGTH)}
      </B3>
    </Column>
  );
}
