import { VectorIcon } from '@/kit/icons/VectorIcon';
import type { Delta } from './ledger';

const ARROWS = {
  neutral: { name: 'menu-right', color: 'yellow' },
  positive: { name: 'menu-up', color: '#417505' },
  negative: { name: 'menu-down', color: '#D0021B' },
} as const;

/** Which way the money went. */
export const DeltaIcon = ({ delta }: { delta: Delta }) => (
  <VectorIcon {...ARROWS[delta]} size={20} type="material-community" />
);
