/*
 * Draws one tag as a menu row with its counts below, and opens the search for it on a tap. The
 * query keeps the leading #.
 */
import { useNavigation } from '@react-navigation/native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { MenuItem } from '@/kit/menus/MenuItem';

import type { DiscoveryTag } from './DiscoveryV2Store';

interface DiscoveryTagRowProps {
  tag: DiscoveryTag;
  /** Leads to what only members with the plan see. */
  zuro?: boolean;
}

/** Leads to the posts with the tag. */
export function DiscoveryTagRow({ tag, zuro }: DiscoveryTagRowProps) {
  const navigation = useNavigation<AppNavigation>();
  const title = `#${tag.value}`;
  const open = useSingleTap(
    () => navigation.push('DiscoverySearch', { query: title, zuro }),
    title,
  );
  return <MenuItem noBorderTop onPress={open} subtitle={describe(tag)} title={title} />;
}

/**
 * A count that is zero or missing is left out together with its label, and the dot stands only
 * between two counts: 3 posts and 0 votes give the posts alone, and no counts at all give an empty
 * string.
 */
function describe({ posts_count, votes_count }: DiscoveryTag): string {
  const { i18n } = serviceLocator;
  return [
    posts_count ? `${posts_count} ${i18n.t('discovery.posts')}` : '',
    votes_count ? `${votes_count} ${i18n.t('discovery.votes')}` : '',
  ]
    .filter(Boolean)
    .join(' · ');
}
