import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { GestureViewer, useGestureViewerEvent } from 'react-native-gesture-image-viewer';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import SmartImage from '@/kit/media/SmartImage';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { PictureData } from '@/models/entities/records';

import { decodeSmall } from './decodeSmall';
import { getRatio } from './getPictureShape';

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });

/** What Android can draw, in pixels, with something to spare for the neighbours. */
const LARGEST = 16_000_000;

export interface PictureGalleryProps {
  /** The post that they belong to, if any. */
  entity?: ActivityModel;
  pictures: PictureData[];
  initialIndex?: number;
  width: number;
  height: number;
  /** The member has enlarged a picture, or no longer does. */
  onZoom?: (isEnlarged: boolean) => void;
  /** The member has swiped a picture away. */
  onClose: () => void;
}

/** Pictures to swipe through and to look at closely. */
export function PictureGallery({
  entity,
  pictures,
  onZoom,
  onClose,
  ...viewerProps
}: PictureGalleryProps) {
  // Another gallery may open above this one, and would take its events along when it closes.
  const id = useId();
  useGestureViewerEvent(id, 'zoomChange', ({ scale }) => onZoom?.(scale > 1));
  return (
    <GestureViewer
      {...viewerProps}
      id={id}
      backdropStyle={{ backgroundColor: serviceLocator.styles.getColor('PrimaryBackground') }}
      data={pictures}
      dismiss={{ direction: 'both' }}
      getItemDimensions={getSize}
      maxZoomScale={3}
      onDismiss={onClose}
      pageSpacing={16}
      renderItem={(picture, index) => (
        <Picture
          entity={entity}
          label={`Picture ${index + 1} of ${pictures.length}`}
          picture={picture}
        />
      )}
    />
  );
}

function getSize({ width, height }: PictureData) {
  return { width: Number(width), height: Number(height) };
}

interface PictureProps {
  entity?: ActivityModel;
  picture: PictureData;
  label: string;
}

function Picture({ entity, picture, label }: PictureProps) {
  const { src, blurhash, width, height } = picture;
  const source = serviceLocator.api.mediaSource(src);
  return (
    <SmartImage
      accessibilityLabel={label}
      // A phone would otherwise keep no more of it than fits the screen, and enlarge that.
      allowDownscaling={Number(width) * Number(height) > LARGEST}
      contentFit="contain"
      ignoreDataSaver
      placeholder={blurhash ? decodeSmall(blurhash, getRatio(picture)) : undefined}
      placeholderContentFit="contain"
      source={entity ? entity.withCacheKey(source) : source}
      style={styles.picture}
    />
  );
}
