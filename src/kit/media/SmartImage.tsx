import type { ImageProps, ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useReconnect } from '@/network/connectivity/useReconnect';
import { Image } from '@/platform/Image';

import { Glyph } from '../icons/Glyph';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { useRemade } from '../layout/useRemade';
import { createSmartImageStore, type SmartImageOptions } from './createSmartImageStore';
import { DownloadButton } from './DownloadButton';

const styles = themedStyleSheet({
  offline: [{ alignItems: 'center', justifyContent: 'center' }],
  overlay: ['positionAbsolute', 'centered', { alignSelf: 'auto' }],
});

export interface SmartImageProps
  extends SmartImageOptions, Omit<ImageProps, 'source' | 'onError' | 'onLoadEnd' | 'onProgress'> {
  source?: ImageSource | null;
  withoutDownloadButton?: boolean;
  /** Of the icon that stands for an image that cannot be loaded, in points. */
  iconSize?: number;
}

/**
 * An image that waits for a tap while the data saver is on. The other props are those of the image view;
 * in a list, `recyclingKey` keeps one entity's image from inheriting what happened to another's.
 */
function SmartImage(props: SmartImageProps) {
  const {
    source,
    style,
    ignoreDataSaver,
    locked,
    blurred,
    withoutDownloadButton,
    iconSize = 24,
    ...imageProps
  } = props;
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  const store = useRemade(() => {
    latest.current = props;
    return createSmartImageStore(() => latest.current);
  }, [props.recyclingKey, source?.uri]);
  const { dataSaverEnabled } = serviceLocator.resolve('settings');
  const { error, imageVisible, progress, showOverlay } = store;

  useEffect(() => {
    if (showOverlay && !dataSaverEnabled) store.showImage();
  }, [store, showOverlay, dataSaverEnabled]);

  if (error) {
    return (
      <View style={[styles.offline, style as StyleProp<ViewStyle>]}>
        <OfflineIcon onReconnect={store.retry} size={iconSize} />
      </View>
    );
  }
  const image = (
    <Image
      // An iPhone would go on loading the picture of before while this one waits for its tap.
      key={dataSaverEnabled ? props.recyclingKey : undefined}
      {...imageProps}
      onError={store.setError}
      onLoadEnd={store.onLoadEnd}
      onProgress={store.onProgress}
      source={imageVisible ? source : undefined}
      style={style}
    />
  );
  if (!store.isCovered) return image;
  return (
    <View style={style as StyleProp<ViewStyle>}>
      {image}
      {showOverlay && (
        <View style={styles.overlay}>
          {dataSaverEnabled && !withoutDownloadButton && (
            <DownloadButton onPress={store.onDownload} progress={progress} />
          )}
        </View>
      )}
    </View>
  );
}

function OfflineIcon({ onReconnect, size }: { onReconnect: () => void; size: number }) {
  useReconnect(onReconnect);
  const color = serviceLocator.styles.getColor('TertiaryText');
  return <Glyph color={color} name="cloud-offline" size={size} />;
}

export default observer(SmartImage);
