import type { ImageContentFit } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, StyleSheet, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useRecycledState } from '@/kit/lists/useRecycledState';
import SmartImage from '@/kit/media/SmartImage';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { useReconnect } from '@/network/connectivity/useReconnect';

import { domain } from '../domain';
import { PlayButton } from '../video/PlayButton';
import { getPictureShape, type PictureSize } from './getPictureShape';
import { PinchableView } from './PinchableView';
import { getPictureRole, getPictureSource, getPlaceholder } from './pictures';

const styles = themedStyleSheet({
  picture: ['fullWidth'],
  play: [StyleSheet.absoluteFill, 'centered', { alignSelf: 'auto', pointerEvents: 'none' }],
  error: ['fullWidth', 'centered', 'paddingHorizontal4x', 'bgSecondaryBackground', { height: 200 }],
  errorText: ['fontS', 'textCenter', 'colorTertiaryText'],
  host: ['fontMedium'],
});

export interface MediaViewImageProps {
  /** A post or a comment. */
  entity: ActivityModel;
  /** On top of the box that the picture's shape asks for. */
  style?: StyleProp<object>;
  /** Shows tall pictures whole, up to four windows high. */
  autoHeight?: boolean;
  /** Loads although the data saver is on. */
  ignoreDataSaver?: boolean;
  /** How a picture that is not cut fits its box. */
  mode?: Extract<ImageContentFit, 'contain' | 'cover'>;
  /** Says that a video is behind it. */
  showPlayIcon?: boolean;
  /** Has no room to say in words that the picture cannot be loaded. */
  isThumbnail?: boolean;
  onImagePress?: () => void;
  onImageLongPress?: () => void;
}

/** The picture of a post that has one, or of what the post links to. */
export const MediaViewImage = observer(function MediaViewImage({
  entity,
  style,
  autoHeight = false,
  ignoreDataSaver,
  mode = 'contain',
  showPlayIcon,
  isThumbnail = false,
  onImagePress,
  onImageLongPress,
}: MediaViewImageProps) {
  // Unlocking a post replaces its picture, and no other field tells of it.
  const isPaid = Boolean(entity.paywall);
  const [hasFailed, setFailed] = useRecycledState(false, entity);
  const [measured, measure] = useRecycledState<PictureSize | undefined>(undefined, entity);
  if (hasFailed) return <PictureError entity={entity} onReconnect={() => setFailed(false)} />;

  const { aspectRatio, isCut } = getPictureShape(entity, measured, autoHeight);
  const source = getPictureSource(entity, aspectRatio);
  // There is nothing to download, it comes unasked, or it has a button of its own over it.
  const withoutDownloadButton = ignoreDataSaver || isPaid || showPlayIcon || !source.uri;
  return (
    <PinchableView>
      <Pressable
        accessibilityLabel={
          decodeText(entity.link_title || entity.title) || serviceLocator.i18n.t('imageViewer')
        }
        accessibilityRole={withoutDownloadButton ? 'button' : getPictureRole()}
        onLongPress={onImageLongPress}
        onPress={onImagePress}
        testID="Posted Image"
      >
        <SmartImage
          cachePolicy={getCachePolicy(entity)}
          contentFit={isCut ? 'cover' : mode}
          ignoreDataSaver={ignoreDataSaver || isPaid}
          locked={entity.isLocked()}
          onError={(failure) => {
            serviceLocator.log.info('[MediaViewImage]', source, failure);
            if (!isThumbnail) setFailed(true);
          }}
          onLoad={autoHeight ? (event) => measure(event.source) : undefined}
          placeholder={getPlaceholder(entity, source, aspectRatio)}
          placeholderContentFit="cover"
          recyclingKey={entity.urn}
          source={source}
          style={[styles.picture, { aspectRatio }, style]}
          withoutDownloadButton={withoutDownloadButton}
        />
        {showPlayIcon && (
          <View style={styles.play}>
            <PlayButton paused />
          </View>
        )}
      </Pressable>
    </PinchableView>
  );
});

/**
 * A post that is opened has its picture at once if that is kept in memory. Android would let an animation run in one
 * place only, and an iPhone keeps pictures there in their full size.
 */
const getCachePolicy = (post: ActivityModel) => (IS_IOS || post.isGif() ? 'disk' : 'memory-disk');

interface PictureErrorProps {
  entity: ActivityModel;
  onReconnect: () => void;
}

function PictureError({ entity, onReconnect }: PictureErrorProps) {
  useReconnect(onReconnect);
  return (
    <View style={styles.error}>
      <MText style={styles.errorText}>
        {entity.perma_url ? (
          <>
            The media from <MText style={styles.host}>{domain(entity.perma_url)}</MText> could not
            be loaded.
          </>
        ) : (
          serviceLocator.i18n.t('errorMedia')
        )}
      </MText>
    </View>
  );
}
