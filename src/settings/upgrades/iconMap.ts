/*
 * Looks up icons in a Map, which has no inherited keys that an id could hit by chance.
 */
import type { IconName } from '@/kit/icons/ICON_MAP';

/** The app's icons by the names that editors know. */
const ICONS = new Map<string | undefined, IconName>([
  ['visibility_off', 'eye_off'],
  ['trending_up', 'boost'],
  ['add_to_queue', 'queue'],
  ['/badges/proDark.svg', 'pro'],
  ['/icons/network-pos.svg', 'network'],
  ['/icons/binoculars.svg', 'binoculars'],
  ['palette', 'creator'],
  ['/icons/web-zuro.svg', 'web_zuro'],
  ['/icons/palette-swatch.svg', 'palette_swatch'],
  ['/icons/account-edit.svg', 'account_edit'],
]);

/**
 * Spaces around an id don't matter; a missing, empty or unknown one gives 'boost'.
 */
export const iconMap = (iconId?: string | null): IconName => ICONS.get(iconId?.trim()) ?? 'boost';
