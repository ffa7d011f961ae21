import type { MediaObject } from '@/media/services/MediaObject';
import { ImageManipulatorService, type WrittenPicture } from '@/platform/ImageManipulatorService';
import { discardFile } from '@/platform/localFile';

import { IMAGE_FILTERS } from './IMAGE_FILTERS';
import { openPhoto } from './openPhoto';

/** The longest side, in pixels, that every phone can draw. */
const LONGEST_SIDE = 4096;

/** The photo in a new file, whole and with the filter of that title. Without one it stays as it is. */
export async function applyFilter(media: MediaObject, title?: string): Promise<MediaObject> {
  const { look } = IMAGE_FILTERS.find((filter) => filter.title === title) ?? {};
  if (!look) return media;
  const upright = await toUprightJpeg(media);
  const photo = await openPhoto(upright);
  try {
    const written = await photo.write(look);
    return { ...media, path: undefined, ...written, type: 'image/jpeg' };
  } finally {
    photo.release();
    void discardFile(upright.uri);
  }
}

function toUprightJpeg({ uri, width = 0, height = 0 }: MediaObject): Promise<WrittenPicture> {
  const scale = LONGEST_SIDE / Math.max(width, height);
  return scale < 1
    ? ImageManipulatorService.resize(uri, Math.round(width * scale))
    : ImageManipulatorService.redraw(uri, 'image/jpeg');
}
