/*
 * Lays out two columns of picture tiles from the pictures of one post. The number of pictures
 * decides which indices go to which column; each index is then drawn as a tile that can be
 * pressed. Presses report the index, long presses the source that the tile shows. On a tenant
 * network, a post for members only shows blurs in place of its pictures.
 */
import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { Spacer } from '@/kit/layout/Spacer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { decodeSmall } from './decodeSmall';
import { getPictureRole, getPictures } from './pictures';

/**
 * The tile and the picture have the same radius: the shadow follows the corners of the one, and
 * the other clips its content to them.
 */
const styles = themedStyleSheet({
  row: [{ height: 220 }],
  tile: ['flexContainer', { borderRadius: 3, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)' }],
  picture: ['flexContainer', { borderRadius: 3, overflow: 'hidden' }],
});

export interface MediaViewMultiImageProps {
  /** A post of several pictures. */
  entity: ActivityModel;
  /** Loads although the data saver is on. */
  ignoreDataSaver?: boolean;
  /**
   * The index counts all pictures of the post, not the tiles: with six pictures, the third tile
   * reports 5.
   */
  onImagePress: (index: number) => void;
  /**
   * For a veiled tile the source holds the blurhash alone.
   */
  onImageLongPress: (source: ImageSource) => void;
}

/** The pictures of a post side by side: two, three or four; of more, the first two and the last. */
export const MediaViewMultiImage = observer(function MediaViewMultiImage({
  entity,
  ignoreDataSaver,
  onImagePress,
  onImageLongPress,
}: MediaViewMultiImageProps) {
  const open = useSingleTap(onImagePress, entity);
  const pictures = getPictures(entity);
  const { length } = pictures;
  // Four pictures read row by row: 0 and 1 on top, 2 and 3 below.
  const left = length === 4 ? [0, 2] : [0];
  // Two pictures give [1], three give [1, 2], four [1, 3] and seven [1, 6]. Index 1 is drawn in
  // any case, so the post must have at least two pictures.
  const right = length > 2 ? [1, length - 1] : [1];
  const covers = IS_TENANT ? {} : { locked: entity.isLocked(), blurred: entity.isCovered() };

  const drawTile = (index: number) => {
    const { src, blurhash } = pictures[index]!;
    // Needs a blurhash: without one, the tile falls back to the picture's own source.
    const isVeiled = IS_TENANT && entity.isOnlyForMembers && blurhash;
    // The veiled source leaves out the address, so the picture is not requested, and the testID
    // below leaves it out too.
    const source = isVeiled
      ? { blurhash }
      : entity.withCacheKey(serviceLocator.api.mediaSource(src));
    return (
      <Pressable
        key={index}
        accessibilityLabel={`Picture ${index + 1} of ${length}`}
        accessibilityRole={ignoreDataSaver ? 'button' : getPictureRole()}
        onLongPress={() => onImageLongPress(source)}
        onPress={() => open(index)}
        style={styles.tile}
        testID={`image-${isVeiled ? '' : src}`}
      >
        <SmartImage
          {...covers}
          contentFit="cover"
          ignoreDataSaver={ignoreDataSaver}
          placeholder={blurhash && !isVeiled ? decodeSmall(blurhash) : undefined}
          placeholderContentFit="cover"
          recyclingKey={`${entity.urn}-${index}`}
          source={source}
          style={styles.picture}
        />
      </Pressable>
    );
  };
  // A column of one index has no second, and its single tile takes the full height.
  const drawColumn = ([first, second]: number[]) => (
    <>
      {drawTile(first!)}
      {second !== undefined && (
        <>
          <Spacer top="S" />
          {drawTile(second)}
        </>
      )}
    </>
  );

  return (
    <Row containerStyle={styles.row} horizontal="M" top="M">
      <Column flex right="XS">
        {drawColumn(left)}
      </Column>
      <Column flex left="XS">
        {drawColumn(right)}
      </Column>
    </Row>
  );
});
