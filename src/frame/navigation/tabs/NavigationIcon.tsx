import type { ComponentProps } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';
import { VectorIcon } from '@/kit/icons/VectorIcon';

/** The icons that the app itself puts into the navigation: for them no list of names has to load. */
const CODES: Record<string, number> = {
  home: 0xe88a,
  tag: 0xe9ef,
  group: 0xe7ef,
  'chat-bubble': 0xe0ca,
  'question-mark': 0xeb8b,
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
  const code = CODES[name];
  return code ? (
    <Glyph code={code} color={color} font="material" size={size} />
  ) : (
    <VectorIcon color={color} name={name as MaterialName} size={size} type="material" />
  );
}
