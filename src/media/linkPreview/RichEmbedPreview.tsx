/*
 * Draws a row for a link: a square picture, or an icon in its place, then the title with one more
 * text beside it, and a button over the lower left corner. It keeps no state: what it shows comes
 * from `meta`, and a press on the button only calls `onRemove`, so the parent has to take the card
 * away. One length, worked out from the window, is the height of the row and both sides of the
 * square.
 */
import {
  PixelRatio,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import { MText } from '@/kit/typography/MText';
import { mediaProxyUrl } from '@/models/entities/mediaProxyUrl';
import type { LinkPreview } from '@/models/services/RichEmbedService';

import { RemoveButton } from '../attachments/RemoveButton';
import { domain } from '../domain';

/** On tablets a quarter of the window would hide what is written, in points. */
const MAX_SIDE = 120;

const styles = themedStyleSheet({
  box: ['fullWidth', { marginTop: 10 }],
  card: [
    'flexContainer',
    'bgPrimaryBackground',
    'bcolorPrimaryBorder',
    {
      flexDirection: 'row',
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: 8,
      overflow: 'hidden',
    },
  ],
  picture: ['centered', 'bgTertiaryBackground', { alignSelf: 'auto' }],
  text: ['flexContainer', 'paddingHorizontal3x', { justifyContent: 'center' }],
  title: ['fontXL', 'colorPrimaryText'],
  description: ['fontM', 'colorSecondaryText', 'marginTop'],
  remove: [{ position: 'absolute', bottom: 8, left: 8 }],
});

export interface RichEmbedPreviewProps {
  meta: LinkPreview;
  /**
   * Cannot be called while `isEdit` is true, as the button is not drawn then.
   */
  onRemove: () => void;
  /** The link of what is edited cannot be removed. */
  isEdit?: boolean;
  /**
   * Comes last in the list of styles, so it can override the margin and the height of the row, but
   * not the size of the picture.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** The card of a link in a text that is being written. */
export function RichEmbedPreview({
  meta,
  onRemove,
  isEdit = false,
  containerStyle,
}: RichEmbedPreviewProps) {
  // An empty thumbnail gives way to the icon, an empty description to what `domain` makes of the
  // address.
  const { url, title, description, thumbnail } = meta;
  // A window 400 points wide gives 100, and from 480 on the limit of 120 holds. The picture is
  // requested in device pixels: 100 points at a density of 3 are 300.
  const side = Math.min(useWindowDimensions().width / 4, MAX_SIDE);
  return (
    <View style={[styles.box, { height: side }, containerStyle]}>
      <View style={styles.card}>
        {thumbnail ? (
          <SmartImage
            contentFit="cover"
            placeholder={{ uri: mediaProxyUrl(thumbnail, 30) }}
            placeholderContentFit="cover"
            source={{ uri: mediaProxyUrl(thumbnail, PixelRatio.getPixelSizeForLayoutSize(side)) }}
            style={[styles.picture, { width: side, height: side }]}
          />
        ) : (
          <View style={[styles.picture, { width: side, height: side }]}>
            <Icon color="TertiaryText" name="external-link" />
          </View>
        )}
        <View style={styles.text}>
          <MText numberOfLines={1} style={styles.title}>
            {title}
          </MText>
          <MText numberOfLines={2} style={styles.description}>
            {description || domain(url)}
          </MText>
        </View>
      </View>
      {!isEdit && <RemoveButton iconSize={22} onPress={onRemove} size={30} style={styles.remove} />}
    </View>
  );
}
