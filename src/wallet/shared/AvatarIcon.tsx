import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';

/** Stands where other rows have an avatar. */
export const AvatarIcon = ({ name }: { name: IconName }) => (
  <Icon name={name} right="M" size={36} />
);
