/*
 * Draws an icon in a box the size of a tiny avatar, with a margin on its right, so that text
 * beside it lines up with rows that have avatars.
 */
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AVATAR_SIZE, UNIT } from '@/foundation/styles/tokens';
import { Glyph } from '@/kit/icons/Glyph';
import type { IconName } from '@/kit/icons/ICON_MAP';

const SIZE = AVATAR_SIZE.tiny;

const { box } = StyleSheet.create({ box: { width: SIZE, height: SIZE, marginRight: UNIT.M } });

/** Stands where other rows have an avatar. */
export const AvatarIcon = ({ name }: { name: IconName }) => (
  <Glyph boxStyle={box} color={serviceLocator.styles.getColor('Icon')} name={name} size={SIZE} />
);
