export interface ResizedPicture {
  uri: string;
  width: number;
  height: number;
  /** The file itself, in browsers. */
  file?: Blob;
}

export const ImageManipulatorService = {
  /** Writes the picture in the given size to a new file, as a JPEG of the highest quality. */
  async resize(uri: string, width: number, height: number): Promise<ResizedPicture> {
    const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
    return manipulateAsync(uri, [{ resize: { width, height } }], {
      compress: 1,
      format: SaveFormat.JPEG,
    });
  },
};
