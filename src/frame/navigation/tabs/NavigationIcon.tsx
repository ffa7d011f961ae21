import type { ComponentProps } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { VectorIcon } from '@/kit/icons/VectorIcon';

/** The icons that the app itself puts into the navigation: for them no list of names has to load. */
const OWN_ICONS: Record<string, IconName> = {
  home: 'house',
  tag: 'tag',
  group: 'people',
  'chat-bubble': 'chat-bubble',
  'question-mark': 'question-mark',
};

type MaterialName = Extract<ComponentProps<typeof VectorIcon>, { type: 'material' }>['name'];

interface NavigationIconProps {
  /** As the network's server names it, with "-" between the words. */
  name: string;
  active: boolean;
  /** In points. */
  size?: number;
}

/** The icon that the network has chosen for one of its sections. */
export function NavigationIcon({ name, active, size = 28 }: NavigationIconProps) {
  const color = serviceLocator.styles.getColor(active ? 'PrimaryText' : 'Icon');
  const ownIcon = OWN_ICONS[name];
  return ownIcon ? (
    <Glyph color={color} name={ownIcon} size={size} />
  ) : (
    <VectorIcon color={color} name={name as MaterialName} size={size} type="material" />
  );
}
