import { Asset } from 'expo-asset';
import type { ImageProps } from 'expo-image';
import { lazy, Suspense, type SyntheticEvent } from 'react';
import { StyleSheet, View } from 'react-native';

const LibraryImage = lazy(async () => ({ default: (await import('expo-image')).Image }));

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });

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
    ...viewProps
  } = props;
  const uri = getUri(source);
  const placeholderUri = placeholder && getUri(placeholder);
  const isPlain = uri !== null && placeholderUri !== null && !blurRadius && !transition;
  if (!isPlain) {
    return (
      <Suspense fallback={<View style={[styles.box, style as object]} />}>
        <LibraryImage {...props} />
      </Suspense>
    );
  }

  const finishLoading = ({ currentTarget: image }: SyntheticEvent<HTMLImageElement>) => {
    // It would show behind a picture that does not fill the box.
    image.style.backgroundImage = 'none';
    const { currentSrc: url, naturalWidth: width, naturalHeight: height } = image;
    onLoad?.({ source: { url, width, height, mediaType: null }, cacheType: 'none' });
    onLoadEnd?.();
  };
  return (
    <View {...viewProps} style={[styles.box, style as object]}>
      {(uri || placeholderUri) && (
        <img
          // Otherwise a recycled row shows the last picture until the next one is there.
          key={recyclingKey}
          loading="lazy"
          onError={({ currentTarget: image }) => {
            // The browser would draw a sign of its own.
            image.removeAttribute('src');
            onError?.({ error: `Failed to load image from url: ${uri}` });
            onLoadEnd?.();
          }}
          onLoad={finishLoading}
          src={uri}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: contentFit,
            background:
              placeholderUri &&
              `center / ${placeholderContentFit} no-repeat url("${placeholderUri}")`,
          }}
        />
      )}
    </View>
  );
}

/** Null stands for what only the library can draw. */
function getUri(source: ImageProps['source']): string | undefined | null {
  if (!source) return undefined;
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  if (typeof source === 'string' || Array.isArray(source) || !('uri' in source)) return null;
  return source.uri;
}
