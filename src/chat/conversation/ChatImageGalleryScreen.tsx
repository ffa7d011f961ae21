/*
 * Opens the pictures handed over in the route's parameters in a full-screen gallery. They are
 * converted to the gallery's own format, and the gallery gets the window's size less what the
 * header and the status bar take.
 */
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ModalFullScreen } from '@/kit/screens/ModalFullScreen';
import { PictureGallery } from '@/media/images/PictureGallery';

import type { ChatPicture } from './ChatImage';

/** What stands around the pictures, in points. */
const CHROME_HEIGHT = 100;

/**
 * The gallery is given sizes as text, so an unknown side becomes an empty string and not the word
 * "null".
 */
const toPicture = ({ url, width, height, blurhash }: ChatPicture) => ({
  src: url,
  width: String(width ?? ''),
  height: String(height ?? ''),
  blurhash: blurhash ?? undefined,
});

/** Pictures of a conversation on the whole screen. */
export default function ChatImageGalleryScreen({
  navigation,
  route,
}: RouteScreenProps<'ChatImageGallery'>) {
  const { width, height } = useWindowDimensions();
  // The top inset differs between devices and comes off in addition to the fixed height: a window
  // of 800 points with an inset of 40 leaves 660 for the pictures.
  const { top } = useSafeAreaInsets();
  return (
    <ModalFullScreen back borderless>
      <PictureGallery
        height={height - CHROME_HEIGHT - top}
        onClose={navigation.goBack}
        pictures={route.params.images.map(toPicture)}
        width={width}
      />
    </ModalFullScreen>
  );
}
