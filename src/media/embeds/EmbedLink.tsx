import { observer } from 'mobx-react-lite';
import { lazy, Suspense } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { cutText } from '@/foundation/text/excerpt';
import { useIsInView } from '@/frame/navigation/useIsInView';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useRecycledState } from '@/kit/lists/useRecycledState';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { domain } from '../domain';
import { MediaViewImage } from '../images/MediaViewImage';
import { FeedStreamPlayer } from '../streams/FeedStreamPlayer';
import { recognizeLink } from './recognizeLink';

const EmbeddedPlayer = lazy(async () => {
  const module = await import('@/platform/EmbeddedPlayer');
  return { default: module.EmbeddedPlayer };
});

const PAUSE = JSON.stringify({ method: 'pause' });

/** In characters. */
const LONGEST_TITLE = 200;

const styles = themedStyleSheet({
  card: [{ minHeight: 20 }],
  picture: ['bgSecondaryBackground'],
  text: ['paddingHorizontal4x', 'paddingVertical3x'],
  title: ['fontL', 'bold'],
  host: ['fontM', 'colorSecondaryText', 'marginTop'],
  smallCard: [
    'rowJustifyStart',
    'alignCenter',
    'bcolorPrimaryBorder',
    { borderWidth: StyleSheet.hairlineWidth, borderRadius: 4, overflow: 'hidden' },
  ],
  smallPicture: ['bgTertiaryBackground', { width: 75, height: 75, borderRadius: 2 }],
  smallText: ['flexContainer', 'paddingHorizontal3x', 'paddingVertical2x'],
  player: ['fullWidth', 'bgSecondaryBackground', { aspectRatio: 16 / 9 }],
});

export interface EmbedLinkProps {
  /** A post or a comment with a link. */
  entity: ActivityModel;
  /** The card of comments. */
  small?: boolean;
  onImagePress?: () => void;
  onImageLongPress?: () => void;
  openLink: () => void;
}

/** What a link leads to: a card, or what the app can play itself. */
export const EmbedLink = observer(function EmbedLink({
  entity,
  small,
  onImagePress,
  onImageLongPress,
  openLink,
}: EmbedLinkProps) {
  const [isPlaying, setPlaying] = useRecycledState(false, entity.guid);
  const url = entity.perma_url ?? '';
  const link = recognizeLink(url);

  if (link?.kind === 'stream') {
    return <FeedStreamPlayer key={entity.guid} entity={entity} id={link.playbackId} />;
  }
  if (link?.kind === 'vimeo' && isPlaying) {
    const query = `h=${link.hash}&title=0&byline=0&portrait=0&autoplay=1`;
    return <VimeoPlayer url={`https://player.vimeo.com/video/${link.videoId}?${query}`} />;
  }

  const play = () => {
    if (link?.kind === 'vimeo') setPlaying(true);
    else if (link) {
      const title = decodeText(entity.link_title);
      serviceLocator.navigation.navigate('YoutubePlayer', { videoId: link.videoId, title });
    }
  };
  const hasPicture = Boolean(entity.getThumbSource('xlarge').uri);
  return (
    <View style={small ? styles.smallCard : styles.card}>
      {(small || hasPicture) && (
        <MediaViewImage
          entity={entity}
          isThumbnail={small}
          // The size of a link's picture is known for few, and a card has no use for bars.
          mode="cover"
          onImageLongPress={onImageLongPress}
          onImagePress={link ? play : onImagePress}
          showPlayIcon={Boolean(link)}
          style={small ? styles.smallPicture : styles.picture}
        />
      )}
      <Pressable
        accessibilityRole="link"
        onPress={link ? play : openLink}
        style={small ? styles.smallText : styles.text}
      >
        <MText numberOfLines={small ? 2 : undefined} style={styles.title}>
          {getTitle(entity)}
        </MText>
        <MText numberOfLines={1} style={styles.host}>
          {domain(url)}
        </MText>
      </Pressable>
    </View>
  );
});

/** Its sound would go on below another screen, and in the background. */
function VimeoPlayer({ url }: { url: string }) {
  const isInView = useIsInView();
  return (
    <View style={styles.player}>
      <Suspense>
        <EmbeddedPlayer command={isInView ? undefined : PAUSE} url={url} />
      </Suspense>
    </View>
  );
}

function getTitle(entity: ActivityModel): string {
  if (entity.link_title) return decodeText(entity.link_title);
  const title = decodeText(entity.title);
  return title.length > LONGEST_TITLE ? `${cutText(title, LONGEST_TITLE)}...` : title;
}
