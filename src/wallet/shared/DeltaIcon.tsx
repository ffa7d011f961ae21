import { StyleSheet } from 'react-native';

import { Glyph } from '@/kit/icons/Glyph';
import type { Delta } from './ledger';

const ARROWS = {
  neutral: { name: 'menu-right', color: 'yellow' },
  positive: { name: 'menu-up', color: '#417505' },
  negative: { name: 'menu-down', color: '#D0021B' },
} as const;

// The amounts stay in their place while the font loads.
const { box } = StyleSheet.create({ box: { width: 20, height: 20 } });

/** Which way the money went. */
export const DeltaIcon = ({ delta }: { delta: Delta }) => (
  <Glyph {...ARROWS[delta]} boxStyle={box} size={20} />
);
