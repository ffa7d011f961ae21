import { Dimensions, Image } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { MediaObject } from '../services/MediaObject';

/** A picture that the keyboard or the clipboard has put into a text field. */
interface InsertedImage {
  uri: string;
  /** Where the picture comes from, if the keyboard has it from elsewhere. */
  linkUri?: string;
  mime: string;
}

/** Makes of a text field's pictures what can be attached. */
export function onImageInput(attach: (media: MediaObject & { mime: string }) => void) {
  return async ({ uri, linkUri, mime }: InsertedImage): Promise<void> => {
    const { log } = serviceLocator;
    if (!uri && !linkUri) {
      log.warn('Something went wrong while uploading the image');
      return;
    }
    const address = linkUri || (uri.includes('://') ? uri : `file://${uri}`);
    const { width, height } = await getSize(address).catch((failure) => {
      log.info("Couldn't get image size", failure);
      return { width: 0, height: 0 };
    });
    const window = Dimensions.get('window');
    attach({
      mime,
      type: mime,
      width: width || window.width,
      height: height || window.width,
      uri: address,
    });
  };
}

function getSize(uri: string): Promise<{ width: number; height: number }> {
  return new Promise((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });
}
