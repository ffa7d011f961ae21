/*
 * Draws one trend and opens what it is about. What the trend carries decides both: an entity leads
 * to a post or blog, and without one a search is opened, while entity, title and position choose
 * between three layouts. The two layouts with a title share the same text block and thumbnail.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { excerpt } from '@/foundation/text/excerpt';
import type { AppNavigation } from '@/frame/navigation/routes';
import { MPressable } from '@/kit/buttons/MPressable';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import { MText } from '@/kit/typography/MText';

import type { Trend, TrendEntity } from './DiscoveryV2Store';

/** Longer titles are cut. */
export const DISCOVERY_TRENDING_MAX_LENGTH = 140;

const styles = themedStyleSheet({
  row: [
    'rowJustifyStart',
    'alignCenter',
    'padding4x',
    'bcolorPrimaryBorder',
    { borderBottomWidth: 2 * StyleSheet.hairlineWidth },
  ],
  texts: ['flexContainer', 'paddingRight2x'],
  heroTexts: ['padding4x'],
  title: ['bold', 'fontL'],
  details: ['colorSecondaryText'],
  thumbnail: [{ width: 100, height: 100 }],
});

interface DiscoveryTrendsListItemProps {
  data: Trend;
  /** The one that stands above the others. */
  isHero: boolean;
}

/** What the network talks about. Leads to the post, or to all that is written about it. */
export const DiscoveryTrendsListItem = withErrorBoundary(function DiscoveryTrendsListItem({
  data,
  isHero,
}: DiscoveryTrendsListItemProps) {
  const navigation = useNavigation<AppNavigation>();
  const { entity, title, hashtag } = data;

  // Without an entity the title is searched for, or the hashtag if the title is missing or empty.
  // Blogs have a screen of their own, and every other entity opens as an activity.
  const open = useSingleTap(() => {
    if (!entity) navigation.push('DiscoverySearch', { query: title || `#${hashtag}` });
    else if (entity.subtype === 'blog') navigation.push('BlogView', { blog: entity });
    else navigation.push('Activity', { entity });
  }, data);
  // The large layout needs an entity, so a first trend without one is drawn like the rest: as a
  // row with its title, or as a hashtag if it has none.
  const Partial = isHero && entity ? HeroPartial : title ? RichPartial : TrendingHashtagPartial;
  return (
    <MPressable onPress={open} underlayColor="transparent">
      <Partial data={data} />
    </MPressable>
  );
});

interface PartialProps {
  data: Trend;
}

/**
 * This layout is chosen only when there is an entity. The check is there because the type leaves
 * it optional.
 */
const HeroPartial = ({ data }: PartialProps) => (
  <View>
    {data.entity && <RichPartialThumbnail entity={data.entity} isHero />}
    <View style={styles.heroTexts}>
      <Story data={data} />
    </View>
  </View>
);

const RichPartial = ({ data }: PartialProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Story data={data} />
    </View>
    {data.entity && <RichPartialThumbnail entity={data.entity} />}
  </View>
);

/**
 * The creation time is in seconds and the date wants milliseconds: 1700000000 becomes
 * 1700000000000. Without an entity the product is NaN, and a time of 0 stays 0. Both count as
 * false, so the age is left out together with its dash.
 */
function Story({ data: { title = '', volume, entity } }: PartialProps) {
  const time = Number(entity?.time_created) * 1000;
  const age = time ? ` - ${serviceLocator.i18n.date(time, 'friendly')}` : '';
  return (
    <>
      <MText style={styles.title}>{excerpt(title, DISCOVERY_TRENDING_MAX_LENGTH)}</MText>
      <MText style={styles.details}>{`${volume} channels discussing${age}`}</MText>
    </>
  );
}

/**
 * For trends without a title. With a period of 12 and a volume of 3 it reads "Trending 12h - 3
 * posts" above the hashtag.
 */
const TrendingHashtagPartial = ({ data: { hashtag, volume, period } }: PartialProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <MText style={styles.details}>{`Trending ${period}h - ${volume} posts`}</MText>
      <MText style={styles.title}>{`#${hashtag}`}</MText>
    </View>
    <Icon color="TertiaryText" name="chevron-right" size={32} />
  </View>
);

interface RichPartialThumbnailProps {
  entity: TrendEntity;
  isHero?: boolean;
}

/**
 * Draws nothing if the entity has no picture, and the text then stands alone. The large picture
 * takes the full width and a third of the window's height, so 300 points of 900, and follows the
 * window when it is resized or turned.
 */
function RichPartialThumbnail({ entity, isHero = false }: RichPartialThumbnailProps) {
  const { height } = useWindowDimensions();
  const { thumbnail_src: source } = entity;
  if (!source) return null;
  // A source that begins with two slashes names no protocol, which an image address needs here, so
  // https is put before it.
  return (
    <SmartImage
      contentFit="cover"
      recyclingKey={source}
      source={{ uri: source.startsWith('//') ? `https:${source}` : source }}
      style={isHero ? { width: '100%', height: height / 3 } : styles.thumbnail}
    />
  );
}
