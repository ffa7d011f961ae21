import type { ActionResize } from 'expo-image-manipulator';

export type WritableType = 'image/jpeg' | 'image/png' | 'image/webp';

export interface WrittenPicture {
  uri: string;
  width: number;
  height: number;
  /** The file itself, in browsers. */
  file?: Blob;
}

/** Writes pictures to new files, in the highest quality. Nothing goes along that cannot be seen. */
export const ImageManipulatorService = {
  /** The picture in the given size, as a JPEG. Without a height it keeps its shape. */
  resize(uri: string, width: number, height?: number): Promise<WrittenPicture> {
    return write(uri, 'image/jpeg', [{ resize: { width, height } }]);
  },

  /** The picture as it is, without what the camera has noted in it: where and when, and by whose phone. */
  redraw(uri: string, type: WritableType): Promise<WrittenPicture> {
    return write(uri, type, []);
  },
};

let last: Promise<unknown> = Promise.resolve();

/** One after the other: a large photo takes hundreds of megabytes until it is written. */
function write(uri: string, type: WritableType, actions: ActionResize[]): Promise<WrittenPicture> {
  const written = last.then(() => draw(uri, type, actions));
  last = written.catch(() => {});
  return written;
}

async function draw(
  uri: string,
  type: WritableType,
  actions: ActionResize[],
): Promise<WrittenPicture> {
  const { ImageManipulator, manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const format = {
    'image/jpeg': SaveFormat.JPEG,
    'image/png': SaveFormat.PNG,
    'image/webp': SaveFormat.WEBP,
  }[type];
  const options = { compress: 1, format };
  try {
    return await manipulateAsync(uri, actions, options);
  } catch {
    // An iPhone turns every picture upright first, and cannot do so with one in shades of grey, or made for print.
    const context = ImageManipulator.manipulate(uri).reset();
    for (const action of actions) context.resize(action.resize);
    const image = await context.renderAsync();
    const written = await image.saveAsync(options);
    // They hold the whole photo in memory.
    context.release();
    image.release();
    return written;
  }
}
