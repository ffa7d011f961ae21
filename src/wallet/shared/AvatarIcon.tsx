import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import { VectorIcon, type VectorGlyph } from '@/kit/icons/VectorIcon';

const style = { marginRight: UNIT.M };

export type AvatarIconName = VectorGlyph<'material-community'>['name'];

/** Stands where other rows have an avatar. */
export const AvatarIcon = ({ name }: { name: AvatarIconName }) => (
  <VectorIcon
    color={serviceLocator.styles.getColor('Icon')}
    name={name}
    size={36}
    style={style}
    type="material-community"
  />
);
