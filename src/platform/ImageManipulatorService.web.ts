import type * as native from './ImageManipulatorService';

/** The library would resize in a loop of its own, and hold up the page for seconds. */
export const ImageManipulatorService: typeof native.ImageManipulatorService = {
  async resize(uri, width, height) {
    const original = await (await fetch(uri)).blob();
    const bitmap = await createImageBitmap(original, {
      resizeWidth: width,
      resizeHeight: height,
      resizeQuality: 'high',
    });
    const canvas = new OffscreenCanvas(width, height);
    const context = canvas.getContext('2d')!;
    // A JPEG has no transparency, and would show black instead.
    context.fillStyle = 'white';
    context.fillRect(0, 0, width, height);
    context.drawImage(bitmap, 0, 0);
    bitmap.close();
    const file = await canvas.convertToBlob({ type: 'image/jpeg', quality: 1 });
    return { uri: URL.createObjectURL(file), width, height, file };
  },
};
