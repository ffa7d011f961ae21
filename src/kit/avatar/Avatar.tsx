import { mapValues } from 'es-toolkit/object/mapValues';
import type { ImageSource } from 'expo-image';
import { toJS } from 'mobx';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AVATAR_SIZE, AVATAR_SIZE_DEFAULT, ICON_SIZES } from '@/foundation/styles/tokens';
import { Image } from '@/platform/Image';

import { getHitSlop } from '../buttons/getHitSlop';
import { PressableScale } from '../buttons/PressableScale';
import { IconCircled } from '../icons/IconCircled';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { withSpacer } from '../layout/withSpacer';

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    right: -ICON_SIZES.micro / 2,
    bottom: -ICON_SIZES.micro / 2,
  },
});

/** Faces come back all the time. From the disk alone, each of them would be an empty circle first. */
const CACHE = 'memory-disk';

const getCircle = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
});
const circles = StyleSheet.create(mapValues(AVATAR_SIZE, getCircle));

const ring = { borderWidth: AVATAR_SIZE.border, borderRadius: AVATAR_SIZE.large };

const themed = themedStyleSheet({
  // Shows where the picture will be.
  picture: ['bgTertiaryBackground'],
  active: [ring, 'bcolorAvatarActive'],
  solid: [ring, 'bcolorAvatarCircled'],
  white: [ring, 'bcolorWhite'],
  primary: [ring, 'bcolorPrimaryBackground'],
  transparent: [{ borderWidth: AVATAR_SIZE.border }, 'bcolorTransparent'],
});

export type AvatarSize = Exclude<keyof typeof AVATAR_SIZE, 'border'>;

export interface AvatarProps {
  source?: ImageSource;
  size?: AvatarSize;
  border?: 'active' | 'solid' | 'white' | 'primary' | 'transparent';
  /** Shows that a press opens a menu. */
  icon?: boolean;
  /** A second picture, small, over the edge of the first. */
  subAvatarSource?: ImageSource;
  onPress?: () => void;
  /** What a screen reader calls it when it can be pressed. */
  accessibilityLabel?: string;
  /** Drawn over the picture. */
  children?: ReactNode;
  testID?: string;
  /** Names the entity shown, so that a recycled row does not flash the last one's picture. */
  recyclingKey?: string;
}

function PlainAvatar({
  source,
  size = AVATAR_SIZE_DEFAULT,
  border,
  icon,
  subAvatarSource,
  onPress,
  accessibilityLabel,
  children,
  testID,
  recyclingKey,
}: AvatarProps) {
  const diameter = AVATAR_SIZE[size];
  const outerDiameter = diameter + (border ? 2 * AVATAR_SIZE.border : 0);
  const picture = (
    <Image
      cachePolicy={CACHE}
      recyclingKey={recyclingKey}
      source={toJS(source)}
      style={[themed.picture, circles[size]]}
      testID={testID}
    />
  );
  const isPlain = !border && !icon && !subAvatarSource && !children;
  const avatar = isPlain ? (
    picture
  ) : (
    <View style={[{ width: outerDiameter, height: outerDiameter }, border && themed[border]]}>
      {picture}
      {icon && <IconCircled name="menu" size="micro" style={styles.badge} />}
      {subAvatarSource && (
        <Image
          cachePolicy={CACHE}
          recyclingKey={recyclingKey}
          source={toJS(subAvatarSource)}
          style={getSubAvatarStyle(diameter)}
        />
      )}
      {children}
    </View>
  );
  if (!onPress) return avatar;
  return (
    <PressableScale
      accessibilityLabel={accessibilityLabel}
      hitSlop={getHitSlop(outerDiameter)}
      onPress={onPress}
    >
      {avatar}
    </PressableScale>
  );
}
PlainAvatar.displayName = 'Avatar';

function getSubAvatarStyle(diameter: number) {
  const width = diameter / 1.8;
  return {
    ...getCircle(width),
    position: 'absolute',
    right: -width / 4,
    bottom: -width / 4,
  } as const;
}

/** The round picture of a member, a group or a chat. */
export const Avatar = withSpacer(PlainAvatar);
