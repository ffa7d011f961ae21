/*
 * Shows the pictures of a post over the whole screen, with a panel of actions that slides in from
 * below. Whether the post may be opened is asked at every render: a refused post draws nothing and
 * sends the viewer back. One state, `isChromeShown`, moves both the header and the panel; it is
 * set once the screen has opened, and turned off while a picture is enlarged.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { PictureGallery } from '@/media/images/PictureGallery';
import { getPictures } from '@/media/images/pictures';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { BoostCTA } from '../activity/BoostCTA';
import { withPostContexts } from '../contexts/withPostContexts';
import { BottomContent } from '../footer/BottomContent';
import { canOpenPictures } from './canOpenPictures';

/** What stands above and below the pictures, in points. */
const CHROME_HEIGHT = 200;
const HIDDEN_OFFSET = 100;

const styles = themedStyleSheet({ panel: ['bgPrimaryBackground'] });

/**
 * Wrapped once, outside the screen: wrapping during a render would make a new component each time
 * and mount the actions anew.
 */
const PostActions = withPostContexts(({ entity }: { entity: ActivityModel }) => (
  <>
    <BoostCTA entity={entity} />
    <BottomContent entity={entity} />
  </>
));

/** The pictures of a post on the whole screen, and what can be done with the post. */
const ImageGalleryScreen = observer(function ImageGalleryScreen({
  navigation,
  route,
}: RouteScreenProps<'ImageGallery'>) {
  const { entity, initialIndex } = route.params;
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [isChromeShown, showChrome] = useState(false);
  const isOpen = canOpenPictures(entity);

  // Leaving is a side effect and cannot happen during the render. The chrome starts hidden and is
  // shown from here, which is what makes the panel slide in.
  useEffect(() => {
    if (isOpen) showChrome(true);
    else navigation.goBack();
  }, [isOpen, navigation]);
  // The safe area is added to the distance: with 34 points at the bottom the hidden panel sits 134
  // lower.
  const panelStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: withSpring(isChromeShown ? 0 : HIDDEN_OFFSET + bottom, { mass: 0.3 }) },
    ],
  }));
  // This has to stay below the hooks, which must run in the same order at every render.
  if (!isOpen) return null;

  // Old posts have a single picture, and do not tell its size.
  const single = { src: entity.getThumbSource('xlarge').uri ?? '', width: '', height: '' };
  const pictures = getPictures(entity).length > 0 ? getPictures(entity) : [single];

  return (
    <ModalFullScreen back borderless headerHidden={!isChromeShown}>
      <PictureGallery
        entity={entity}
        height={height - CHROME_HEIGHT - top}
        initialIndex={initialIndex}
        onClose={navigation.goBack}
        onZoom={(isEnlarged) => showChrome(!isEnlarged)}
        pictures={pictures}
        width={width}
      />
      <Animated.View style={[styles.panel, panelStyle]}>
        <PostActions entity={entity} />
      </Animated.View>
    </ModalFullScreen>
  );
});

export default ImageGalleryScreen;
