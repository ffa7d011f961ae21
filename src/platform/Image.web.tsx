import { Asset } from 'expo-asset';
import type { ImageProps, ImageStyle } from 'expo-image';
import { lazy, Suspense, type SyntheticEvent } from 'react';
import { View } from 'react-native';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';

import { viewStyles } from './web/viewStyles';

const LibraryImage = lazy(async () => ({ default: (await import('expo-image')).Image }));

/** One clear pixel. A browser draws a sign of its own for a picture that it does not get, also for none. */
const CLEAR = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

const styles = StyleSheet.create({
  picture: { backgroundPosition: 'center', backgroundRepeat: 'no-repeat' } as object,
  filling: { width: '100%', height: '100%' },
});

/**
 * A picture that the browser loads and draws by itself: that of the library is drawn four times until it
 * shows, which a scrolling feed has no time for. The library still draws blurs and transitions.
 */
export function Image(props: ImageProps) {
  const {
    source,
    placeholder,
    placeholderContentFit = 'contain',
    contentFit = 'cover',
    recyclingKey,
    style,
    onLoad,
    onLoadEnd,
    onError,
    blurRadius,
    transition,
    accessibilityLabel = '',
    testID,
  } = props;
  const uri = getUri(source);
  const placeholderUri = placeholder && getUri(placeholder);
  const isPlain = uri !== null && placeholderUri !== null && !blurRadius && !transition;
  if (!isPlain) {
    return (
      <Suspense fallback={<View style={style as object} />}>
        <LibraryImage {...props} />
      </Suspense>
    );
  }
  if (!uri && !placeholderUri) return <View style={style as object} testID={testID} />;

  const finishLoading = ({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) => {
    if (image.currentSrc === CLEAR) return;
    // It would show behind a picture that does not fill the box.
    if (placeholderUri) image.style.backgroundImage = 'none';
    const { currentSrc: url, naturalWidth: width, naturalHeight: height } = image;
    onLoad?.({ source: { url, width, height, mediaType: null }, cacheType: 'none' });
    onLoadEnd?.();
  };
  const [className, inlineStyle] = StyleSheet(
    [viewStyles.view$raw, styles.picture, isLayer(style) && styles.filling, style as object],
    { writingDirection: 'ltr' },
  );
  return (
    <img
      // Otherwise a recycled row shows the last picture until the next one is there.
      key={recyclingKey}
      alt={accessibilityLabel}
      className={className}
      data-testid={testID}
      loading="lazy"
      onError={({ currentTarget: image }) => {
        image.src = CLEAR;
        onError?.({ error: `Failed to load image from url: ${uri}` });
        onLoadEnd?.();
      }}
      onLoad={finishLoading}
      src={uri}
      style={{
        ...inlineStyle,
        objectFit: contentFit,
        backgroundImage: placeholderUri ? `url("${placeholderUri}")` : undefined,
        backgroundSize: placeholderUri ? placeholderContentFit : undefined,
      }}
    />
  );
}

/** Held at its edges alone, a picture would keep its own size, unlike any other view. */
function isLayer(style: ImageProps['style']): boolean {
  const { position, width, height } = StyleSheet.flatten(style as object) as ImageStyle;
  return position === 'absolute' && width === undefined && height === undefined;
}

/** Null stands for what only the library can draw. */
function getUri(source: ImageProps['source']): string | undefined | null {
  if (!source) return undefined;
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  if (typeof source === 'string' || Array.isArray(source) || !('uri' in source)) return null;
  return source.uri;
}
